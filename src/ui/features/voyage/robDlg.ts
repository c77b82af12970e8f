/*
 * Shows another player's ship before a plunder. Filling the dialog draws at once what the event
 * itself carries, then asks for the defenders and the loot, which are drawn when the answer comes.
 * Target and warInfo hold these two halves, and the plunder button passes both on to the troop
 * dialog. Later event changes either redraw the ship or close the dialog.
 */
import { commonPicture, ResPath } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { SailRobProtoMgr } from '../../../data/config/voyage/sailRobProtoMgr';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { type RobPreviewInfo, type SailEvent, WarInfoKind } from '../../../data/nodes/voyage/sailRecords';
import { SailRobModel } from '../../../data/nodes/voyage/sailRobModel';
import { SailRobUtils, voyage } from '../../../data/nodes/voyage/sailRobUtils';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { countInColour, UBB2HTML } from '../../../framework/utils/markup';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import { type ResUWEventsChangeMsg, ResWarInfoMsg, WarshipFacadeBean } from '../../../protocol/voyage';
import { ResBreakFightFlgMsg } from '../../../protocol/zoneFight';
import type { SglZoneGodElfGroup, SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { openGodDetailDialog } from '../../framework/utils/heroDialogs';
import { PageOnePiece } from '../../packages/PageOnePiece';
import { drawCaptain, ShowPlayer } from './captains';
import { showAmounts, showDialogShip } from './shipParts';
import { drawEnemies, headRow } from './troopRows';

const View = layout(PageOnePiece, 'RobDlgCom', {
  frame: 'm_n0',
  backdrop: 'm_n1',
  ship: 'm_n2',
  captain: 'm_captain',
  power: 'm_n5',
  troops: 'm_n11',
  loot: 'm_n12',
  plunder: 'm_n13',
  caption: 'm_n14',
  troopsLabel: 'm_n16',
  lootLabel: 'm_n17',
  undefended: 'm_n18',
  time: 'm_n19',
  skip: 'm_n20',
  plundersLeft: 'm_n21',
});

const tables = SailRobProtoMgr.Instance;

/** Another player's ship: who defends it, and what its plunder would bring. */
export class RobDlg extends dialog(View) {
  /**
   * Unset until fill has accepted an event, so whatever reads it must cope with undefined.
   */
  private target?: { event: SailEvent; ship: WarshipFacadeBean; role: RoleInfo };
  /**
   * The defenders and loot of the shown ship, undefined while the answer is awaited.
   */
  private warInfo?: RobPreviewInfo;
  private scene!: UI3DScene;

  override initLogic() {
    const { backdrop, ship, captain, troops, plunder, troopsLabel, lootLabel, undefended, skip } = this.ui;
    this.title = plunder.title = lang('117018');
    backdrop.url = commonPicture('dhh_bg2.jpg');
    troopsLabel.text = lang('117019');
    lootLabel.text = lang('117020');
    undefended.text = lang('117031');
    skip.m_n3.text = lang('107030');
    plunder.name = 'plunder';
    // Built once here and used again for each ship that setData draws.
    this.scene = new UI3DScene(ship);
    troops.rows<SglZoneGodElfGroup>((group, row) => {
      // The index of a group counts from 0, so group 0 is titled with a 1.
      const power = shortNumberByUnit(SailRobUtils.getTargetFightPower(group));
      headRow(row, lang('115055', group.index + 1), power);
      drawEnemies(row, group, god => this.showGod(god));
    });
    this.click(skip, () => services.data.arenaSeasonNode.ReqBreakFightFlg(CopyTypeName.sailRob));
    this.clickSilently(
      captain.m_head,
      () => this.target && ShowPlayer(this.target.role, this.target.ship.fightPower, this.warInfo?.defGods),
    );
    // Works before the preview has come, too: warInfo is then undefined, and the troop dialog gets
    // it later through MSG_ROB_PREVIEW.
    this.click(plunder, () => {
      const { target } = this;
      if (target) voyage().openFightTeamDlg(target.role, target.event, target.ship, this.warInfo);
    });
    this.listen(ResBreakFightFlgMsg, this.drawSwitch);
    this.listen(SailRobModel.MSG_UPDATE_TIMER, this.drawTime);
    this.closeWhenGone(...SailRobModel.EVENTS_MAY_BE_GONE);
    this.listen(SailRobModel.MSG_UPDATE_SAIL_EVTS, this.onEventsChanged);
  }

  /**
   * Before the first fill there is no target, and that doesn't count as gone.
   */
  override hasGone() {
    return !!this.target && !voyage().getSailEvent(this.target.event.id);
  }

  override onDisplay() {
    voyage().startTimer();
    this.drawSwitch();
  }

  override onRemove() {
    this.scene.clearEffect();
  }

  override fill(event: SailEvent) {
    // Events of other kinds, such as a boss or a box, leave the dialog as it was.
    if (!(event.info instanceof WarshipFacadeBean)) return;
    // Clears the defenders and loot of the ship shown before, which would otherwise stand beside
    // the new one until the answer comes.
    this.drawPreview(undefined);
    this.setData(event, event.info);
    // A preview doesn't name its ship: only the answer to this question is about the one that is shown.
    const show = this.ifStillThis(() => {
      const { robPreview } = voyage().getData();
      // The model holds one preview for several purposes; one of another kind must not be drawn as
      // this ship's defence.
      if (robPreview.type !== WarInfoKind.preview) return;
      // Comes before the message is raised, because it also sorts the defenders: the troop dialog
      // receives the same array, already in order.
      this.drawPreview(robPreview);
      // The player may have gone on to his troops.
      voyage().getData().raise(SailRobModel.MSG_ROB_PREVIEW, robPreview);
    });
    voyage().reqDoEvent(event.id, this, show, ResWarInfoMsg);
  }

  private setData(event: SailEvent, ship: WarshipFacadeBean) {
    const { captain, power, plundersLeft } = this.ui;
    const role = new RoleInfo(ship.ownerFacade);
    // Replaces the whole target, so that a later tap on plunder passes on the newest event. The
    // preview isn't touched: after an event change the defenders stay in view.
    this.target = { event, ship, role };
    showDialogShip(this.ui, this.scene, ship.warship.parts, true);
    drawCaptain(captain, role);
    power.m_Power.text = String(ship.fightPower);
    // Never below zero. With a maximum of 3, a ship plundered once shows 2/3, and a count of 4
    // still shows 0/3.
    const left = Math.max(tables.plunderMax - ship.plunderCnt, 0);
    plundersLeft.html = UBB2HTML(`${lang('117106')} ${countInColour(left)}/${tables.plunderMax}`);
    this.drawTime();
  }

  private drawPreview(preview: RobPreviewInfo | undefined) {
    // Sorts the preview's own array by index. Without a preview the list is empty.
    const groups = preview?.defGods.sort((a, b) => a.index - b.index) ?? [];
    this.warInfo = preview;
    this.ui.troops.items = groups;
    // An empty list alone isn't enough: only a preview without groups means that nobody defends
    // the ship, while no preview means that nobody knows yet.
    this.ui.undefended.visible = !!preview && !groups.length;
    showAmounts(this.ui.loot, preview ? [preview.woods, preview.pearls] : []);
  }

  private drawTime() {
    const left = this.target?.event.cdExpire ?? 0;
    // Runs on each timer message; the line is emptied when cdExpire is zero or less, or when there
    // is no target.
    this.ui.time.html = left > 0 ? UBB2HTML(`${ResPath.clockURL} ${lang('117105', toDateTime(left))}`) : '';
  }

  private drawSwitch() {
    this.ui.skip.m_switch.selectedIndex = services.data.arenaSeasonNode.GetFightSkipFlg(CopyTypeName.sailRob);
  }

  private showGod(god: SglZoneGodElfInfo) {
    this.playBtnSound();
    const info = GodDataCtrl.Instance.changeGodInfo(god);
    // The server is that of the ship's owner, as the hero's own record isn't asked for one here.
    openGodDetailDialog({
      ownerId: god.ownerId,
      godId: god.godId,
      modelId: god.modelId,
      god: info,
      serverId: this.target?.role.serverId,
    });
  }

  private onEventsChanged({ uwevents }: ResUWEventsChangeMsg) {
    // The message may be about other events only, and then nothing is redrawn.
    const changed = uwevents.find(({ eId }) => eId === this.target?.event.id);
    if (!changed) return;
    const event = voyage().getSailEvent(changed.eId);
    // The event is read again from the model, not from the message. If it is missing there, no
    // longer a ship, or plundered as often as allowed, the dialog closes.
    if (event?.info instanceof WarshipFacadeBean && event.info.plunderCnt < tables.plunderMax)
      this.setData(event, event.info);
    else this.onHideSelf();
  }
}
