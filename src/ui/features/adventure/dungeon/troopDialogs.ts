/*
 * The window that shows the troop before the dungeon, and the one in which its gods are chosen.
 * The first hands its gods over as a map from id to model; the second edits that map and saves its
 * keys as the troop. The fight god is saved after the troop, because he is picked from the team on
 * record. Entering checks both again and mends a missing fight god before asking for the floor.
 */
import { ResPath } from '../../../../core/resPath';
import { CopyTypeName } from '../../../../data/config/copyTypeName';
import { q_god } from '../../../../data/config/godTables';
import { q_special_troop } from '../../../../data/config/zoneTables';
import { isCanFight } from '../../../../data/gods/godRules';
import { getCanFightTroop } from '../../../../data/troops/fightingGods';
import { TROOP_SIZE, TroopIndex } from '../../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../../data/troops/warTeamMsg';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { GetNumArray } from '../../../../framework/utils/text';
import type { GodPictorialInfo } from '../../../../protocol/godRecords';
import { drawGod } from '../../../common/godIcons';
import { dialog } from '../../../framework/dialog';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { layout } from '../../../framework/layout';
import { CommonCom } from '../../../packages/CommonCom';
import { PageDungeon } from '../../../packages/PageDungeon';
import { AdvUtils } from '../advUtils';
import { DgaUtils, dungeon, ownGods } from './dgaUtils';

/** The models of the chosen gods by their ids, in the order of their choice. */
export type GodSelection = Map<bigint, number>;

const TeamView = layout(PageDungeon, 'DgaTeamDlg', {
  scene: 'm_n0',
  heading: 'm_title',
  slots: 'm_n1',
  enter: 'm_n2',
  about: 'm_n3',
  close: 'm_n4',
});
const SelectView = layout(CommonCom, 'SelectGodDialogCom', {
  frame: 'm_n0',
  gods: 'm_godList',
  sure: 'm_sure',
});

const TOO_MANY = 170014;

const rules = () => q_special_troop.find(TroopIndex.dungeonTeam);
/**
 * Without a row of rules the usual troop size is the limit.
 */
const mostGods = () => rules()?.q_god_max_cnt ?? TROOP_SIZE;

/** The troop with which the player enters the dungeon. */
export class DgaTeamDlg extends dialog(TeamView) {
  override readonly renewal = 'showsAnew';
  private slots: (GodPictorialInfo | null)[] = [];

  override initLogic() {
    const { scene, heading, slots, enter, about } = this.ui;
    scene.url = `${ResPath.advUrl}yjdl_cq_bg2.jpg`;
    heading.text = lang('dgaTroop');
    about.html = lang('110217');
    enter.title = lang('110218');
    slots.scrollPane.touch = false;
    slots.rows<GodPictorialInfo | null>((god, icon, index) => {
      icon.name = `slot${index}`;
      // An empty slot shows the add mark; a click on any slot opens the same choice for the whole
      // troop.
      drawGod(icon, god, Overlay.add);
      this.click(icon, this.choose);
    });
    this.click(enter, this.enter);
  }

  override refresh() {
    // This is also handed to the selection as a callback, which may run after the window has
    // closed.
    if (!this.hasParent) return;
    const troop = getCanFightTroop(TroopIndex.dungeonTeam);
    // The list always has the full number of slots: with a limit of 5, a troop of 2 gives two gods
    // and three nulls.
    this.slots = Array.from({ length: mostGods() }, (_, i) => troop[i] ?? null);
    this.ui.slots.items = this.slots;
  }

  private choose() {
    // Empty slots are left out, and the order of the others is kept. The map is made anew, so
    // edits in the selection don't touch the slots.
    const chosen = this.slots.flatMap(god => (god ? [[god.godId, god.modelId] as const] : []));
    AdvUtils.openSelectGodDlg(this, this.refresh, new Map(chosen));
  }

  private enter() {
    // A late answer doesn't send down who has closed the window meanwhile: from there on the troop can't be changed.
    const arrive = this.ifStillThis(() => this.callback?.());
    // Asks for the chapter the player is in, or 0 while no dungeon info is there.
    const goDown = this.ifStillThis(() => dungeon().reqDgaScene(dungeon().dgaInfo?.chapterId ?? 0, arrive));
    // A troop without an own god has nobody to lead it, so the player is sent to the selection
    // instead of down.
    if (!canLead(this.slots.map(god => god?.godId))) this.choose();
    else if (DgaUtils.dgaTeam().includes(DgaUtils.dgaFightGodId())) goDown();
    // The line may have broken between the saving of the troop and that of its fight god.
    else saveFightGod(goDown);
  }
}

/** Picks the gods of the troop. The strongest becomes the fight god. */
export class DgaSelectGodDlg extends dialog(SelectView) {
  override readonly renewal = 'showsAnew';
  private selection: GodSelection = new Map();

  override initLogic() {
    const { gods, sure } = this.ui;
    this.title = lang('107218');
    sure.title = lang('sure');
    gods.rows<GodPictorialInfo>((god, icon, index) => {
      const barred = this.hasModelOf(god) ? Overlay.locked : Overlay.none;
      icon.name = `god${index}`;
      drawGod(icon, god);
      // The tick is tested first: a chosen god has a chosen model too, and would otherwise look
      // locked himself.
      itemUIMask(icon, this.selection.has(god.godId) ? Overlay.ticked : barred);
      this.click(icon, () => this.pick(god));
    });
    this.click(sure, this.save);
    this.listen(services.data.onChangGod, this.showGods);
  }

  override fill(selection: GodSelection) {
    this.selection = selection;
    this.showGods();
  }

  /** An earlier order may give a chosen one up only now. */
  private showGods() {
    const gods = candidates();
    const godIds = new Set(gods.map(({ godId }) => godId));
    // A god who is no longer a candidate would have no row left to unpick him by, yet would still
    // be saved and counted against the limit.
    for (const godId of this.selection.keys()) if (!godIds.has(godId)) this.selection.delete(godId);
    this.ui.gods.items = gods;
  }

  private hasModelOf({ modelId }: GodPictorialInfo): boolean {
    return [...this.selection.values()].includes(modelId);
  }

  /**
   * Giving up a god is tested first, so it works even with a full troop. Two gods of one model are
   * refused before the size is looked at.
   */
  private pick(god: GodPictorialInfo) {
    const { selection } = this;
    if (selection.has(god.godId)) selection.delete(god.godId);
    else if (this.hasModelOf(god)) services.floatTip(lang('102220'));
    else if (selection.size >= mostGods()) services.showPrompt(TOO_MANY);
    else selection.set(god.godId, god.modelId);
    this.ui.gods.redraw();
  }

  private save() {
    // At least one god is needed if the rules name no minimum.
    const fewest = rules()?.q_god_min_cnt ?? 1;
    if (this.selection.size < fewest) services.floatTip(lang('troopnull', fewest));
    else if (!canLead([...this.selection.keys()])) services.floatTip(lang('dgaNoLeader'));
    else {
      const close = this.closesThis;
      // The fight god waits for this callback, since saveFightGod reads the saved team and not the
      // selection; the window closes after his own order is answered.
      WarTeamMsg.Instance.sendEditGodTeam(TroopIndex.dungeonTeam, [...this.selection.keys()], () =>
        saveFightGod(close),
      );
    }
  }
}

/** Borrowed gods can't be the fight god, and the troop stays until the dungeon begins anew. */
const canLead = (godIds: readonly (bigint | undefined)[]) => ownGods(godIds).length > 0;

/** The strongest of the troop. */
function saveFightGod(done: () => void) {
  // Powers of 300, 500 and 400 leave the god with 500. The slice keeps a list, so a team without
  // own gods sends an empty one instead of failing.
  const strongest = ownGods(DgaUtils.dgaTeam())
    .sort((a, b) => b.fightPower - a.fightPower)
    .slice(0, 1);
  WarTeamMsg.Instance.sendEditGodTeam(
    TroopIndex.dungeonGod,
    strongest.map(({ godId }) => godId),
    done,
  );
}

/** Those who suit the troop's rules, borrowed gods first. */
function candidates(): GodPictorialInfo[] {
  const { GodData, AssisGodsNode } = services.data;
  const row = rules();
  // Zeros are dropped, and an empty list admits every element. A god without a row counts as 0
  // below and so fails once elements are named.
  const elements = GetNumArray(row?.q_god_element ?? '').filter(Boolean);
  const suits = (god: GodPictorialInfo) =>
    (!row || isCanFight(god, row.q_god_min_lv, row.q_god_max_lv)) &&
    (!elements.length || elements.includes(q_god.find(god.modelId)?.q_troopId ?? 0));
  // Each key decides only when those before it are equal: at the same reincarnateLv, level 90
  // stands before level 80 whatever their power. The lower model id comes last, to keep equals in
  // a steady order.
  const listed = (gods: readonly GodPictorialInfo[]) =>
    gods
      .filter(suits)
      .sort(
        (a, b) =>
          b.reincarnateLv - a.reincarnateLv ||
          b.level - a.level ||
          b.starCnt - a.starCnt ||
          b.fightPower - a.fightPower ||
          a.modelId - b.modelId,
      );
  // The two groups are sorted apart, so even a weak borrowed god stands before the strongest own
  // one.
  return [
    ...listed(AssisGodsNode.getWarTeamAssisGods(CopyTypeName.copyDga)),
    ...listed(GodData.getPicData().values()),
  ];
}
