import { closeDialogByType } from '../../../core/dialogs';
import { commonPicture } from '../../../core/resPath';
import { CrossArenaProtoManager } from '../../../data/config/arenas/crossArenaProtoManager';
import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import type { SailFightTeamParam } from '../../../data/nodes/voyage/sailFights';
import { SailRobUtils, voyage } from '../../../data/nodes/voyage/sailRobUtils';
import { TROOP_SIZE } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { selfForResults } from '../../../data/zoneFights/warResult';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { warpWords } from '../../../framework/utils/text';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { ResEditGodTroopGroupMsg } from '../../../protocol/troops';
import type { SglZoneGodElfGroup } from '../../../protocol/zoneRecords';
import { askFirst } from '../../common/askFirst';
import { ReplyGuard } from '../../common/replyGuard';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { openGodDetailDialog } from '../../framework/utils/heroDialogs';
import { PageOnePiece } from '../../packages/PageOnePiece';
import { drawCaptain } from './captains';
import { DraggedTroops, drawEnemyTroop, drawOwnTroop } from './troopRows';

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
const ONLY_FULL_TROOPS_SWAP = 210007;

const rowTitle = (index: number) => warpWords(CrossArenaProtoManager.Instance.Lang109006(1) ?? '', index + 1);

/** The last step before a plunder: the player's troops against the defenders, in the order in which they meet. */
export class SailFightTeamDlg extends dialog(View) {
  private data?: SailFightTeamParam;
  private _drag!: DraggedTroops;
  private readonly guard = new ReplyGuard();

  override initLogic() {
    const { swords, enemyTroops, ownTroops, close, edit, fight, hint } = this.ui;
    swords.url = commonPicture('buzhen_vsdi.png');
    close.title = lang('back');
    edit.title = lang('109032');
    fight.title = lang('atkfight_1');
    hint.text = lang('101037');
    enemyTroops.rows<SglZoneGodElfGroup>((group, row, index) =>
      drawEnemyTroop(
        row,
        { title: rowTitle(index), power: String(SailRobUtils.getTargetFightPower(group)) },
        group,
      ),
    );
    this._drag = new DraggedTroops(ownTroops, SailRobUtils.atkTeamIds, DRAG_DISTANCE);
    this._drag.onCanChange((...rows) => {
      const areFull = rows.every(row => SailRobUtils.teamGodLimit[row] >= TROOP_SIZE);
      if (!areFull) services.showPrompt(ONLY_FULL_TROOPS_SWAP);
      return areFull;
    });
    this.clickSilently(edit, this.editTroops);
    this.click(fight, this.fight);
    this.listen(ResEditGodTroopGroupMsg, this.updateMyTeam);
  }

  override onDisplay() {
    this._drag.addDragEvent();
    this.guard.end();
  }

  override onRemove() {
    this._drag.removeDragEvent();
  }

  override fill(data: SailFightTeamParam) {
    this.data = data;
    drawCaptain(this.ui.enemy, data.role, NAME_LENGTH);
    drawCaptain(this.ui.self, voyage().roleInfo, NAME_LENGTH, selfForResults().badgeQid);
    this.ui.enemyTroops.items = data.warInfo?.defGods ?? [];
    this.updateMyTeam();
  }

  private updateMyTeam() {
    const { mFightTeamIds: troops, teamGodLimit } = SailRobUtils;
    const hallows = services.data.HallowsNode;
    for (const [i, row] of this._drag.troopRows.entries()) {
      row.visible = i < troops.length;
      if (!row.visible) continue;
      const ids = WarTeamMsg.Instance.getWarTeam(troops[i]);
      const gods = Array.from({ length: teamGodLimit[i] }, (_, slot) =>
        GodDataCtrl.Instance.getGodPicByGodId(ids[slot]),
      );
      const power = gods.reduce(
        (sum, god) => sum + (god ? CopyAllProtoManager.Instance.getFightPower(CopyTypeName.sailRob, god) : 0),
        hallows.getHolyPower(hallows.GetTroopHolyId(troops[i])),
      );
      const heading = { title: rowTitle(i), power: String(Math.floor(power)) };
      drawOwnTroop(row, heading, gods, { onSlot: god => this.onSlot(god) });
    }
    this.ui.line.visible = this.ui.hint.visible = troops.length > 1;
  }

  private onSlot(god?: GodPictorialInfo) {
    if (!god) this.editTroops();
    else if (!this._drag.isDraged)
      openGodDetailDialog(services.data.CharactorInfo.personId, god.godId, god.modelId);
  }

  /** Only the reply to this edit closes the formation window, not that to a swap. */
  private editTroops() {
    if (!this.data || this._drag.isDraged) return;
    this.playBtnSound();
    const { ship, warInfo } = this.data;
    voyage().editAttackTroops(ship.ownerFacade, warInfo?.defGods ?? [], () =>
      closeDialogByType(DialogWindowType.SelectGodPage),
    );
  }

  private fight() {
    const { data, guard } = this;
    if (!data || guard.waits) return;
    const isShort = SailRobUtils.mFightTeamIds.some(
      (troop, i) =>
        WarTeamMsg.Instance.getWarTeam(troop).filter(Boolean).length < SailRobUtils.teamGodLimit[i],
    );
    askFirst(isShort && lang('109019'), () => {
      guard.begin();
      voyage().ReqSvrFight(data.event);
    });
  }
}
