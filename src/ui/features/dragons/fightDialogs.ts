/*
 * Draws the dragons that fight on a side, and lets the player choose their own. The preview dialog
 * only displays the places it is given. The choice dialog works on a list of dragon ids, one per
 * place with 0 for an empty one, taken from the server's data until the first tap and from the
 * player's own list afterwards. A tap on a card or a slot changes that list through put, and the
 * button sends it. The answer to that request closes the dialog.
 */
import { DragonDataModel, FIGHT_PLACES } from '../../../data/nodes/holyLand/dragonDataModel';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { type DragonBean, ResDragonFightSetMsg } from '../../../protocol/dragons';
import * as DragonUtils from '../../common/dragons/dragonUtils';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageDragon } from '../../packages/PageDragon';
import { node, owned, tables } from './parts';

type Place = DragonUtils.ShownDragon | null | undefined;
const { normal, selected } = DragonUtils.DragonItemType;

const PreviewView = layout(PageDragon, 'SkillPreDlg', {
  frame: 'm_bgCom',
  dragons: 'm_items',
  skillTitle: 'm_title1',
  skills: 'm_skills',
  first: 'm_num0',
  second: 'm_num1',
  third: 'm_num2',
});

/** The dragons that fight on one side, and their main skills. */
export class DragonSkillPreDlg extends dialog(PreviewView) {
  override initLogic(): void {
    const { ui } = this;
    this.title = lang('128030');
    ui.skillTitle.text = lang('128011');
    [ui.first, ui.second, ui.third].forEach((number, place) => {
      number.text = String(place + 1);
    });
    ui.dragons.rows<DragonUtils.ShownDragon>(({ dragonId, level, stars }, card) =>
      DragonUtils.setDragonItem(card, dragonId, normal, level, stars),
    );
    // An empty place goes through the same steps with id 0 and skill level 0, and its click
    // handler then does nothing. The name by place lets a slot be found from outside.
    ui.skills.rows<Place>((dragon, slot, place) => {
      const id = dragon?.dragonId ?? 0;
      const [skillId] = DragonUtils.getFightSkillIds([id]);
      const level = dragon?.skillInfos.find(skill => skill.skillId === skillId)?.level ?? 0;
      slot.name = `place${place}`;
      DragonUtils.setSkillItem(slot, id, level);
      this.click(slot, () => {
        // The || also turns zero stars into one, which ?? would let through.
        if (id) DragonUtils.openSkillUpLvDlg(id, skillId, level, 1, dragon?.stars || 1);
      });
    });
  }

  /**
   * The two lists treat gaps differently. The cards leave out empty places, while the skills keep
   * them: for [A, null, B] there are two cards, but B's skill stays in the third slot, above the
   * number 3.
   */
  override fill([places]: [readonly Place[]]): void {
    this.ui.dragons.items = places.filter(dragon => dragon?.dragonId);
    // A short list is filled up, so that each skill stands over the number of its place.
    this.ui.skills.items = Array.from(
      { length: Math.max(places.length, FIGHT_PLACES) },
      (_, at) => places[at],
    );
  }
}

export interface FightDragonArgs {
  troopIds: readonly number[];
  copyType: number;
}

const ChoiceView = layout(PageDragon, 'FightDragonDlg', {
  frame: 'm_bgCom',
  skillTitle: 'm_title1',
  skills: 'm_skills',
  dragons: 'm_dragons',
  tips: 'm_tips',
  button: 'm_button',
});
const TOO_YOUNG_ALPHA = 0.5;

/** Chooses the dragons that fight with the troops. */
export class FightDragonDlg extends dialog(ChoiceView) {
  override readonly renewal = 'showsAnew';
  /** Nothing until the player changes what the server tells, perhaps some seconds after a login. */
  private chosen: readonly number[] | undefined;
  /** A login tells the dragons as well, and the player goes on choosing. */
  private isSaving = false;

  override initLogic(): void {
    const { ui } = this;
    this.title = lang('128030');
    ui.skillTitle.text = lang('128011');
    ui.tips.text = lang('dragonFightTip');
    ui.button.title = lang('sure');
    ui.skills.rows<number>((id, slot, place) => {
      slot.name = `place${place}`;
      // The id may be 0 here, for an empty place. A tap on such a slot puts 0 over 0, which leaves
      // the places as they were but counts as a choice.
      DragonUtils.setSkillItem(slot, id, owned().getMainSkillLv(id));
      this.click(slot, () => this.put(place, 0));
    });
    ui.dragons.rows<DragonBean>((dragon, card) => {
      const { dragonId, level, stars } = dragon;
      const isPlaced = this.places.includes(dragonId);
      DragonUtils.setDragonItem(card, dragonId, isPlaced ? selected : normal, level, stars);
      // A dragon that already has a place is drawn in full even if its stars don't open its
      // skills. The faded cards stay tappable, and toggle then tells the player why the dragon
      // can't be placed.
      card.alpha = isPlaced || tables.isOpenSkillCom(stars) ? 1 : TOO_YOUNG_ALPHA;
      this.click(card, () => this.toggle(dragon));
    });
    this.click(ui.button, () => {
      // Before the server has told who fights, an unchanged choice would send them all away.
      if (!this.chosen && !owned().fightDragons.length) return this.onHideSelf();
      // Set before the request goes out, so that its answer finds the dialog waiting.
      this.isSaving = true;
      node().reqFightSet(this.args.troopIds, this.places);
    });
    // A request whose connection is lost may get no answer. Without this reset, the message that
    // comes with the next login would be taken for the answer and would close the dialog.
    this.listen(Message.SOCKET_CLOSED, () => {
      this.isSaving = false;
    });
    // A message that isn't awaited just redraws. The places then follow the server if the player
    // hasn't chosen yet, and stay with the choice otherwise.
    this.listen(ResDragonFightSetMsg, () => {
      if (this.isSaving) this.onHideSelf();
      else this.refresh();
    });
    // They are told some seconds after a login.
    this.listen(DragonDataModel.DRAGON_UPDATE_INFO, () => this.refresh());
  }

  override fill(_args: FightDragonArgs): void {
    this.isSaving = false;
    // A later fill keeps the player's unsent choice, while a first one starts again from what the
    // server tells.
    if (this.isFirstFill) this.chosen = undefined;
    this.refresh();
  }

  override refresh(): void {
    this.ui.skills.items = this.places;
    // The strongest dragons come first.
    this.ui.dragons.items = owned().dragons.sort((a, b) => b.fightPower - a.fightPower);
  }

  /** 0 for an empty place. */
  private get places(): readonly number[] {
    return (
      this.chosen ?? Array.from({ length: FIGHT_PLACES }, (_, place) => owned().fightDragons[place] ?? 0)
    );
  }

  private toggle({ dragonId, stars }: DragonBean): void {
    // Taking out is tested first, so it works for a dragon that is too young and when no place is
    // free. With [4, 0, 7], a tap on 7 gives [4, 0, 0], and a tap on a grown dragon 9 gives [4, 9,
    // 7].
    const [own, free] = [this.places.indexOf(dragonId), this.places.indexOf(0)];
    if (own >= 0) this.put(own, 0);
    else if (!tables.isOpenSkillCom(stars)) services.floatTip(lang('dragonTooYoung'));
    else if (free < 0) services.floatTip(lang('dragonPlacesFull'));
    else this.put(free, dragonId);
  }

  private put(place: number, dragonId: number): void {
    // with() makes a copy, so the server's list isn't touched. From the first call on, chosen is
    // set and data events no longer change the places.
    this.chosen = this.places.with(place, dragonId);
    this.ui.skills.items = this.places;
    // The same cards are redrawn for their new marks and alpha. The list isn't sorted again, so no
    // card moves under the player's finger.
    this.ui.dragons.redraw();
  }
}
