/*
 * Sets the player's attack troops against the defenders, row by row, before a plunder begins. The
 * data given to fill names the event, the ship and its owner; the defenders may follow later in a
 * preview message, which fills the dialog anew. The player's own rows are read from SailRobUtils
 * and can be dragged, edited or sent to fight. The dialog closes once its event is gone.
 */
import { commonPicture } from '../../../core/resPath';
import { CrossArenaProtoManager } from '../../../data/config/arenas/crossArenaProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import type { SailFightTeamParam } from '../../../data/nodes/voyage/sailFights';
import type { RobPreviewInfo } from '../../../data/nodes/voyage/sailRecords';
import { SailRobModel } from '../../../data/nodes/voyage/sailRobModel';
import { SailRobUtils, voyage } from '../../../data/nodes/voyage/sailRobUtils';
import { hasSpareGod } from '../../../data/troops/fightingGods';
import { TROOP_SIZE } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { warpWords } from '../../../framework/utils/text';
import type { SglZoneGodElfGroup } from '../../../protocol/zoneRecords';
import { askFirst } from '../../common/askFirst';
import { OwnTroops, powerWithHallow } from '../../common/ownTroops/ownTroops';
import { dialog } from '../../framework/dialog';
import { _godShowTips, ownId } from '../../framework/icons/clicks';
import { layout } from '../../framework/layout';
import { PageOnePiece } from '../../packages/PageOnePiece';
import { drawCaptain } from './captains';
import type { Part } from './shipParts';
import { drawEnemies, headRow } from './troopRows';

const View = layout(PageOnePiece, 'FightTeamDialogCom', {
  swords: 'm_n0',
  enemy: 'm_n2',
  self: 'm_n3',
  enemyTroops: 'm_n4',
  ownTroops: 'm_n5',
  close: 'm_n6',
  edit: 'm_n7',
  fight: 'm_n8',
  line: 'm_n9',
  hint: 'm_n10',
});

const DRAG_DISTANCE = 60;
const NAME_LENGTH = 6;
/**
 * The prompt shown when a swap is refused because one of the rows has locked places.
 */
const ONLY_FULL_TROOPS_SWAP = 210007;

/**
 * Takes a position counted from 0 and shows it counted from 1. Both sides use it, so rows that
 * face each other have the same title.
 */
const rowTitle = (index: number) => warpWords(CrossArenaProtoManager.Instance.Lang109006(1) ?? '', index + 1);

/** The last step before a plunder: the player's troops against the defenders, in the order in which they meet. */
export class SailFightTeamDlg extends dialog(View) {
  private data?: SailFightTeamParam;
  private troops!: OwnTroops<Part<'TroopRow'>>;

  override initLogic() {
    const { swords, enemyTroops, ownTroops, close, edit, fight, hint } = this.ui;
    swords.url = commonPicture('buzhen_vsdi.png');
    close.title = lang('back');
    edit.title = lang('109032');
    fight.title = lang('atkfight_1');
    hint.text = lang('101037');
    enemyTroops.rows<SglZoneGodElfGroup>((group, row, index) => {
      headRow(row, rowTitle(index), String(SailRobUtils.getTargetFightPower(group)));
      drawEnemies(row, group);
    });
    this.troops = new OwnTroops(ownTroops, {
      distance: DRAG_DISTANCE,
      // Troops and limits are given as functions, so that they are read when needed and not frozen
      // at the state they had when the dialog was built.
      troops: () => SailRobUtils.mFightTeamIds,
      limits: () => SailRobUtils.teamGodLimit,
      drawRow: (row, troop, position, gods) => {
        const power = powerWithHallow(troop, gods, CopyTypeName.sailRob);
        headRow(row, rowTitle(position), String(Math.floor(power)));
      },
      // A tap on a hero shows his details; a tap on an empty place opens the formation instead.
      onSlot: (_, god) => (god ? _godShowTips(god.modelId, ownId(), god.godId) : this.editTroops()),
      mayExchange(...rows) {
        // Every row in the exchange must have all its places open. If TROOP_SIZE is 6, rows with
        // limits 6 and 6 may swap, rows with 6 and 4 may not, as a full troop wouldn't fit into
        // the smaller row.
        const areFull = rows.every(row => SailRobUtils.teamGodLimit[row] >= TROOP_SIZE);
        if (!areFull) services.showPrompt(ONLY_FULL_TROOPS_SWAP);
        return areFull;
      },
    });
    this.clickSilently(edit, this.editTroops);
    this.click(fight, this.fight);
    this.listen(SailRobModel.MSG_ROB_PREVIEW, (warInfo: RobPreviewInfo) => {
      // Keeps the event, ship and role and replaces only the defenders. A preview that comes
      // before the first fill is dropped.
      if (this.data) this.refill({ ...this.data, warInfo });
    });
    this.closeWhenGone(...SailRobModel.EVENTS_MAY_BE_GONE);
  }

  override hasGone() {
    return !!this.data && !voyage().getSailEvent(this.data.event.id);
  }

  override fill(data: SailFightTeamParam) {
    this.data = data;
    drawCaptain(this.ui.enemy, data.role, NAME_LENGTH);
    drawCaptain(this.ui.self, voyage().roleInfo, NAME_LENGTH);
    // Stays empty until a preview has come.
    this.ui.enemyTroops.items = data.warInfo?.defGods ?? [];
    this.troops.draw();
    // With a single troop there is no order to change, so the hint and its line are hidden.
    this.ui.line.visible = this.ui.hint.visible = SailRobUtils.mFightTeamIds.length > 1;
  }

  /** Only the reply to this edit closes the formation window, not that to a swap. */
  private editTroops() {
    // While a row is being dragged, a tap on an empty place must not open the formation as well.
    if (!this.data || this.troops.isDragged) return;
    this.playBtnSound();
    const { ship, warInfo } = this.data;
    voyage().editAttackTroops(ship.ownerFacade, warInfo?.defGods ?? [], () =>
      WarTeamMsg.Instance.closeFormation(),
    );
  }

  private fight() {
    const { data } = this;
    if (!data) return;
    // True if at least one troop has fewer heroes than its row allows. Empty places are filtered
    // out before counting: four heroes in a row with limit 6 make it short. The index i pairs each
    // troop with the limit of its row.
    const isShort = SailRobUtils.mFightTeamIds.some(
      (troop, i) =>
        WarTeamMsg.Instance.getWarTeam(troop).filter(Boolean).length < SailRobUtils.teamGodLimit[i],
    );
    // Over the question the event may go.
    const begin = this.ifStillThis(() => {
      voyage().ReqSvrFight(data.event);
    });
    // The question is put only if a troop is short and a spare hero could fill it. Otherwise the
    // first argument is false, and there is nothing to ask.
    askFirst(isShort && hasSpareGod(SailRobUtils.mFightTeamIds) && lang('109019'), begin);
  }
}
