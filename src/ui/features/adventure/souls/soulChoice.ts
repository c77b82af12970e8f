/*
 * Offers several soul cards in a row and sends the player's pick to the server. The base class
 * creates and lays out the cards and handles selection, while subclasses decide which cards get a
 * button and how a pick is sent. Data runs from fill to offer, which stores the ids, and on to
 * select, which redraws every card. In the adventure dialog a tap selects a card and the offer
 * comes from a request; in the dungeon dialog the offer comes with the arguments and a timer may
 * pick without the player.
 */
import { EVENT_DONE } from '../../../../data/config/adventure/dgaProtoMgr';
import type { ThingReply } from '../../../../data/nodes/adventure/adventureNode';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { clock } from '../../../../platform/clock';
import type { DisplayNode } from '../../../../platform/node';
import { stopTweens, tween } from '../../../../platform/tween';
import {
  type DungeonBossBean,
  type DungeonTriggerEvent,
  ResDungeonSceneMsg,
} from '../../../../protocol/dungeon';
import {
  ResGodAdventureChooseBuffPanelMsg,
  ResGodAdventureEnterChapterMsg,
} from '../../../../protocol/godAdventure';
import { onTap } from '../../../framework/buttonEffects';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageAdventure } from '../../../packages/PageAdventure';
import { AdvFightCtrl } from '../advFightCtrl';
import { type BigCard, CardGlow, detailsOf, fillBigCard, newBigCard } from './soulCard';
import { adventureSouls, dungeonSouls, type SoulMode } from './soulModes';

export interface DgaBuffEventArgs {
  boss: Pick<DungeonBossBean, 'pos'>;
  event: DungeonTriggerEvent;
  /** Lets the card that was picked fly. */
  playBuffEffect(id: number, card: DisplayNode): void;
}

const View = layout(PageAdventure, 'AdvSoulSelDlg', {
  heading: 'm_title',
  row: 'm_cards',
  details: 'm_details',
  close: 'm_close',
});

/**
 * Equals what indexOf and findLastIndex return when they find nothing, so their results can be
 * passed on or compared directly.
 */
const NONE = -1;
const GAP = 8;
const SELECTED = { scale: 1 / 0.86, ms: 50 };
const AUTO_PICK_DELAY = 500;

/** Several cards, of which the player takes one. */
abstract class SoulChoice extends dialog(View) {
  protected abstract readonly mode: SoulMode;
  protected readonly cards: BigCard[] = [];
  protected ids: readonly number[] = [];
  protected selected = NONE;
  private readonly glow = new CardGlow();

  protected abstract offersGet(index: number): boolean;
  protected abstract sendPick(id: number, card: BigCard): void;
  /**
   * Does nothing unless overridden, so in the dungeon dialog a tap on the card's face has no
   * effect.
   */
  protected onCardTap(_index: number) {}

  override initLogic() {
    const { heading, details } = this.ui;
    heading.text = lang('110020');
    details.m_title.text = lang('110018');
  }

  override onRemove() {
    this.calm();
  }

  protected offer(ids: readonly number[]) {
    this.ids = ids;
    // Cards are added but never removed. Those beyond the current ids find no soul in draw and are
    // hidden, which is how an empty offer clears the row.
    while (this.cards.length < ids.length) this.addCard();
    this.select(NONE);
  }

  protected select(index: number) {
    const { details } = this.ui;
    const text = index === NONE ? '' : detailsOf(this.ids[index]);
    // Must come before the drawing, which starts the tween of the newly selected card.
    this.calm();
    this.selected = index;
    for (const [i, card] of this.cards.entries()) this.draw(card, i);
    details.visible = !!text;
    details.m_desc2.html = text;
  }

  protected pick(index: number) {
    this.sendPick(this.ids[index], this.cards[index]);
  }

  private addCard() {
    const card = this.ui.row.add(newBigCard());
    // The handlers keep the index, not an id, so a reused card acts on whatever soul now stands at
    // its place.
    const index = this.cards.push(card) - 1;
    card.name = `soul${index}`;
    card.m_n0.name = `face${index}`;
    card.m_get.title = lang('132');
    onTap(card, () => this.onCardTap(index));
    this.click(card.m_get, () => this.pick(index));
  }

  /** More cards than the row has room for are smaller. Any of them may be the selected one, which is larger. */
  private draw(card: BigCard, index: number) {
    const soul = this.mode.find(this.ids[index]);
    const isSelected = index === this.selected;
    card.visible = !!soul;
    if (!soul) return;
    fillBigCard(card, soul);
    const { width } = this.ui.row;
    const { length } = this.ids;
    const usual = card.width + GAP;
    // The step shrinks until the row fits even with an enlarged card at its end. With a row of
    // 640, cards of 200 and four souls, usual is 208 and the step 640 / 4.118, about 155.4. Three
    // steps plus the selected card's width of 173.7 make up the 640.
    const step = Math.min(usual, width / (length - 1 + (SELECTED.scale * card.width) / usual));
    card.x = (width - card.width) / 2 + (index - (length - 1) / 2) * step;
    // The selected card is sorted above its neighbours, which it overlaps once enlarged.
    card.m_c1.selectedIndex = card.sortingOrder = Number(isSelected);
    card.m_get.visible = this.offersGet(index);
    card.setScale(step / usual);
    const scale = SELECTED.scale * card.scaleX;
    // The sparkle waits until the card has reached its full size.
    if (isSelected)
      tween(card, { scaleX: scale, scaleY: scale }, SELECTED.ms, { complete: () => this.glow.play(card) });
  }

  private calm() {
    for (const card of this.cards) stopTweens(card);
    this.glow.clear();
  }
}

export class AdvSoulSelDlg extends SoulChoice {
  protected readonly mode = adventureSouls;
  /**
   * Outlives a renewed request, so the player's selection can be restored when the offer arrives
   * again.
   */
  private chosenId: number | undefined;

  override initLogic() {
    super.initLogic();
    // After a lost connection the chapter is entered anew.
    this.listen(ResGodAdventureEnterChapterMsg, this.ask);
  }

  override onOpen() {
    this.chosenId = undefined;
  }

  override hasGone() {
    return services.data.AdventureData.isDone(this.args);
  }

  override fill(_thingKey: number) {
    this.ask();
  }

  private ask() {
    if (this.hasGone()) {
      this.onHideSelf();
      return;
    }
    // Empties the row while the request is under way, so that no card of the old offer can be
    // picked.
    this.offer([]);
    const show = this.ifStillThis((reply: ThingReply) => {
      if (!(reply instanceof ResGodAdventureChooseBuffPanelMsg)) return;
      this.offer(reply.buffIdList);
      // If the remembered soul is no longer offered, indexOf gives -1 and nothing is selected.
      if (this.chosenId) this.select(this.ids.indexOf(this.chosenId));
    });
    services.data.AdventureData.reqAdvProcessThing(this.args, [], show);
  }

  protected offersGet(index: number) {
    return index === this.selected;
  }

  protected override onCardTap(index: number) {
    this.chosenId = this.ids[index];
    if (index !== this.selected) this.select(index);
  }

  protected sendPick(id: number, card: BigCard) {
    const close = this.closesThis;
    services.data.AdventureData.reqAdvChooseBuff(this.args, id, () => {
      // Called before the dialog closes, because the flight takes its starting point from the
      // card's place on the stage.
      AdvFightCtrl.Instace.playBuffEffect(id, card);
      close();
    });
  }
}

/** A card that is held already is picked by itself. */
export class DgaBuffEventDlg extends SoulChoice {
  protected readonly mode = dungeonSouls;

  override initLogic() {
    super.initLogic();
    this.closeWhenGone(ResDungeonSceneMsg);
  }

  override hasGone() {
    return this.args.event.step === EVENT_DONE;
  }

  override fill({ event }: DgaBuffEventArgs) {
    this.offer(event.subIds.map(Number));
    if (this.ids.length) this.select(0);
    // A repeated fill would otherwise leave the earlier timer running beside the new one.
    clock.clear(this, this.pickHeld);
    this.later(AUTO_PICK_DELAY, this.pickHeld);
  }

  protected offersGet(index: number) {
    // A held soul gets no button, since pickHeld chooses it.
    return !this.mode.held().includes(this.ids[index]);
  }

  protected sendPick(id: number, card: BigCard) {
    const { boss, event, playBuffEffect } = this.args;
    const show = this.ifStillThis(() => {
      playBuffEffect(id, card);
      this.onHideSelf();
    });
    // Once a pick is being sent, the timer must not send a second one.
    clock.clear(this, this.pickHeld);
    services.data.DgaData.reqDgaEventDo(boss.pos, event.qid, event.eventType, [String(id)], () => {
      show();
    });
  }

  private pickHeld() {
    // Takes the last known soul that is held: if just the second of three is held, the index is 1.
    // If none is held, nothing happens and the choice stays with the player.
    const index = this.ids.findLastIndex((id, i) => this.mode.find(id) && !this.offersGet(i));
    if (index !== NONE) this.pick(index);
  }
}
