/*
 * Runs the contest for the statues: it stores what the server tells of holders, tickets, tasks and
 * reports, and carries a challenge from the formation to its replay and result. Answers go into
 * the shared GrabStatueModel first and are then announced by events. A challenge passes from
 * _enterFight through reqGbsSvrFight into a replay, and a report enters the same replay from
 * playReportVideo. Both hand over a StatueFight, which comes back with the watched record, and
 * showResult builds the dialog from the two.
 */
import { closerOf } from '../../../core/dialogs';
import { hasTold } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import type { ShowRecord } from '../../../fight/records';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { GodPictorialInfo } from '../../../protocol/godRecords';
import type { StatueReport } from '../../../protocol/roleRecords';
import * as wire from '../../../protocol/statue';
import type { ResZoneFightSelectorMsg } from '../../../protocol/troops';
import { GbsProtoMgr, q_statue_title } from '../../config/copies/gbsProtoMgr';
import { CopyTypeName } from '../../config/copyTypeName';
import { q_monster_model } from '../../config/monsterTables';
import { EnemyInfo } from '../../enemyInfo';
import type { FightSide } from '../../replays/resultData';
import { VideoFightUtil } from '../../replays/videoFightUtil';
import { SelectGodPageParam } from '../../troops/selectGodPageParam';
import { WarTeamMsg } from '../../troops/warTeamMsg';
import { type EndPanelMsg, EndStatus, endPanelOfReport, recordIdOf } from '../../zoneFights/endPanels';
import { ReplayRoad, type Watched } from '../../zoneFights/replayRoad';
import { ofReport, showResultDialog, warResult } from '../../zoneFights/warResult';
import { ZoneFight } from '../../zoneFights/zoneFight';
import { DataNode } from '../dataNode';
import { PlayerInfo } from '../player/playerInfo';
import { RoleInfo } from '../society/roleInfo';
import { GrabStatueModel, StatueTaskState } from './grabStatueModel';

/** A challenge of the player's, or the one of a report. */
interface StatueFight {
  statueId: number;
  /** The promotion of its guardians. */
  level: number;
  /**
   * The side shown as the player's own: his in a challenge, the winner's in a report.
   */
  self?: FightSide;
  /** Who held the statue before. */
  target?: RoleInfo;
  panel: EndPanelMsg;
  /**
   * Set when a report is watched. Its presence makes showResult lead back to the report dialogs.
   */
  report?: StatueReport;
}

const tables = GbsProtoMgr.Instance;
/**
 * A statue without a holder still bears a role, with an empty id, and that must not appear as an
 * opponent.
 */
const ifSomebody = (role?: RoleInfo) => (role?.id ? role : undefined);

export const statueTitleUrl = (statueId: number) => `${ResPath.sysUrl}zsgh_title_${statueId}.png`;

/** The statues that players take from one another. */
export class GrabStatueDataNode extends DataNode {
  private readonly data = new GrabStatueModel();
  private readonly road = new ZoneFight();
  private readonly replays = new ReplayRoad<StatueFight>({
    play: (handler, args, fight) => {
      // The arguments are spread first, so the title and the promotion of this fight win over
      // fields of the same name.
      const named = { ...args, title: titleOf(fight), strengthen: fight.level };
      handler.onPlayFightVideoGrabStatue(named);
    },
    flags: () => ({ showsLoading: false, canLeave: true }),
    showResult: watched => this.showResult(watched),
  });

  init(): void {
    const { data } = this;
    const changed = () => MsgDispatcher.Instance.sendEvent(GrabStatueModel.MSG_UPDATE_INFO);
    this.on(wire.ResStatueInfoMsg, ({ cdTime, statueList, tasks }) => {
      // A second way to the same statue objects, by modelId, so a lookup needs no search through
      // the list.
      const statueDict = new Map(statueList.map(statue => [statue.modelId, statue]));
      Object.assign(data, { challengeTime: Number(cdTime), statueList, statueDict, tasks });
      // The title may have been told only when it last changed, on another connection.
      if (!hasTold(wire.ResStatueTitleChanageMsg)) data.titleId = ownStatueIn(statueList);
      changed();
      // Apart from the general update, because this is the one answer here that sets
      // challengeTime.
      MsgDispatcher.Instance.sendEvent(GrabStatueModel.MSG_UPDATE_TIME);
    });
    this.on(wire.ResStatueReportMsg, ({ modelId, reportList }) => {
      // The arrival is taken in server time, since reqStatueReport measures the age of the list by
      // the same clock.
      data.reportDict.set(modelId, { reports: reportList, arrival: GameUtils.ServerTime });
      MsgDispatcher.Instance.sendEvent(GrabStatueModel.MSG_UPDATE_REPORT);
    });
    this.on(wire.ResStatueTitleChanageMsg, ({ titleId }) => {
      data.titleId = titleId;
      changed();
    });
    this.on(wire.ResStatueBuyInfoMsg, ({ ticket, buyCnt }) => {
      Object.assign(data, { tickets: ticket, boughtTickets: buyCnt });
      changed();
    });
    this.on(wire.ResStatueTaskFinishMsg, ({ task }) => {
      // Replaces the task or adds it if it was unknown, so no id stands twice. With tasks 1, 2 and
      // 3, a finished 2 gives the order 1, 3, 2.
      data.tasks = [...data.tasks.filter(other => other.taskId !== task.taskId), task];
      changed();
    });
    this.on(wire.ResStatueTaskRewardMsg, ({ taskId }) => {
      const task = this.taskOf(taskId);
      if (task) task.state = StatueTaskState.rewarded;
      changed();
    });
    this.on(wire.ResStatueHeadInfoMsg, ({ statueList }) => {
      data.threeStatueInfo = statueList;
    });
  }

  override getData(): GrabStatueModel {
    return this.data;
  }

  // statues and titles

  reqStatueInfo(): void {
    this.send(new wire.ReqStatueInfoMsg());
  }

  reqStatueHeadInfo(): void {
    this.send(new wire.ReqStatueHeadInfoMsg());
  }

  reqBuyTickets(count: number): void {
    this.send(new wire.ReqStatueBuyInfoMsg({ count }));
  }

  /**
   * Undefined means that the statue itself is unknown. One without a holder still gives a
   * RoleInfo, which ifSomebody sorts out where an opponent is needed.
   */
  getStatueRoleInfo(statueId: number): RoleInfo | undefined {
    const statue = this.data.statueDict.get(statueId);
    return statue && new RoleInfo(statue.owner.role);
  }

  getMyTitleId(): number {
    return this.data.titleId;
  }

  /** The picture of the title that the player's statue gives him. */
  getMyTitleUrl(): string {
    return this.data.titleId ? statueTitleUrl(this.data.titleId) : '';
  }

  openStatueDlg(statueId: number): void {
    services.openDialog(DialogWindowType.GbsChallengeDlg, { args: [statueId], isModal: true });
  }

  // tasks

  /** The statues' entry is marked while a reward waits. */
  hasRp(zoneId: number): boolean {
    return (
      zoneId === CopyTypeName.copyGbs && this.data.tasks.some(task => task.state === StatueTaskState.finished)
    );
  }

  hasTaskReward(taskId: number): boolean {
    // True from finished on, and thus also after the reward has been taken; isGotReward tells the
    // two apart. An unknown task counts as open.
    return (this.taskOf(taskId)?.state ?? StatueTaskState.open) !== StatueTaskState.open;
  }

  isGotReward(taskId: number): boolean {
    return this.taskOf(taskId)?.state === StatueTaskState.rewarded;
  }

  reqTaskReward(taskId: number): void {
    this.send(new wire.ReqStatueTaskRewardMsg({ taskId }));
  }

  // reports

  reqStatueReport(statueId: number): void {
    const kept = this.data.reportDict.get(statueId);
    // A list younger than reportOverTime is announced again without a request. With the usual
    // 60,000 ms, one that arrived at 100,000 still serves at 159,999 and is asked for anew at
    // 160,000.
    if (kept && GameUtils.ServerTime - kept.arrival < this.data.reportOverTime)
      MsgDispatcher.Instance.sendEvent(GrabStatueModel.MSG_UPDATE_REPORT);
    else this.send(new wire.ReqStatueReportMsg({ modelId: statueId }));
  }

  getReportList(statueId: number): readonly StatueReport[] {
    return this.data.reportDict.get(statueId)?.reports ?? [];
  }

  openReportDlg(statueId: number): void {
    services.openDialog(DialogWindowType.GbsRecordDlg, { args: [statueId], isModal: true });
  }

  /** Every report is that of a win. */
  getServerData(_report: StatueReport): EndPanelMsg {
    return endPanelOfReport({ zoneModelId: CopyTypeName.copyGbs, status: EndStatus.won });
  }

  playReportVideo(report: StatueReport, statueId: number): void {
    // The sides follow the report and not the viewer: the winner is shown as self even when the
    // viewer is the one who lost.
    const sides = {
      self: winnerOf(report),
      target: ifSomebody(new RoleInfo(report.loser.role)),
    };
    this.replays.PlayVideoRecord(report.recordId, {
      statueId,
      level: report.evolCnt,
      ...sides,
      panel: this.getServerData(report),
      report,
    });
  }

  // fights

  _enterFight(selector: ResZoneFightSelectorMsg, request: object, statueId: number, level: number): void {
    // A statue and promotion without guardians cannot be fought, so nothing is sent and no
    // formation opens.
    const guardians = tables.getEnemyInfos(statueId, level);
    if (!guardians) return;
    // Read before the fight, because a later ResStatueInfoMsg may already name the new holder.
    const target = ifSomebody(this.getStatueRoleInfo(statueId));
    const onEntered = () => {
      this.road.check();
      this.reqGbsSvrFight({ statueId, level, self: this.road.self, target });
    };
    this.road.form(selector, { page: SelectGodPageParam.buildEnemyInfo(guardians), onEntered }, request);
  }

  /**
   * The panel is left out of the parameter because it is not known until the fight has been
   * decided; show adds it.
   */
  private reqGbsSvrFight(fight: Omit<StatueFight, 'panel'>): void {
    const { statueId } = fight;
    const leaveStatue = closerOf(DialogWindowType.GbsChallengeDlg);
    // Both ways to an outcome end here: the panel of the fight itself, from which the record id is
    // read, and a report found afterwards, which brings its own id.
    const show = (panel: EndPanelMsg, recordId = recordIdOf(panel)) => {
      leaveStatue();
      MsgDispatcher.Instance.sendEvent(GrabStatueModel.MSG_CHALLENGE);
      // A win of the player's own is looked up at once.
      this.data.reportDict.delete(statueId);
      // The formation stays over the page, which knows who holds the statue now, until the fight is there.
      if (recordId) this.replays.PlayVideoRecord(recordId, { ...fight, panel });
      else WarTeamMsg.Instance.closeFormation();
    };
    this.road.serverFight(show, since => {
      // The time matters as much as the owner, or an earlier win over the same statue would be
      // taken for this one. With since at 5000, a report of 4999 is passed over and one of 5000
      // fits.
      const isOwn = ({ owner, time }: StatueReport) =>
        owner.role.roleId === services.data.CharactorInfo.personId && time >= since;
      this.ask(
        new wire.ReqStatueReportMsg({ modelId: statueId }),
        wire.ResStatueReportMsg,
        ({ reportList }) => {
          const report = reportList.find(isOwn);
          // A report stands for a win, so getServerData can supply the panel that did not come
          // from the fight. Without a fitting report this lookup shows nothing.
          if (report) show(this.getServerData(report), report.recordId);
        },
      );
    });
  }

  private showResult({ recordId, record, context: fight }: Watched<StatueFight>): void {
    const { statueId, self, panel, report } = fight;
    // The dialog opens even without a record. The damage is then empty, and enemyOf falls back to
    // the former holder.
    const damage = record ? VideoFightUtil.getInjureRecordsFromVideo(record) : [];
    const others = {
      recordId,
      report,
      EUIWnd: DialogWindowType.WarResultHurtRcdWind,
      self,
      target: enemyOf(fight, damage),
    };
    showResultDialog(ofReport(report, warResult(CopyTypeName.copyGbs, panel, damage, others)), () => {
      // The page is opened first and the dialogs after it, with the list of reports last. After a
      // challenge of the player's own the page alone is opened.
      services.sendUIMsg(UIMsgType.openPage, PageUIType.grabStatue);
      if (!report) return;
      this.openStatueDlg(statueId);
      this.openReportDlg(statueId);
    });
  }

  private taskOf(taskId: number): wire.StatueTask | undefined {
    return this.data.tasks.find(task => task.taskId === taskId);
  }
}

/** The best that the player holds, 0 for none. */
const ownStatueIn = (statues: readonly wire.StatueInfo[]): number =>
  statues.findLast(({ owner }) => owner.role.roleId === services.data.CharactorInfo.personId)?.modelId ?? 0;

/** A report tells who he is, not how he decorates himself: his portrait bears no VIP level. */
function winnerOf({ owner }: StatueReport): PlayerInfo {
  const role = new RoleInfo(owner.role);
  // The role's values are copied under the names that PlayerInfo uses, so the winner can stand
  // where the player's own info is expected.
  return Object.assign(new PlayerInfo(), {
    personId: role.id,
    name: role.name,
    level: role.level,
    avatar: role.avatarid,
    avatarFrame: role.avatarFrameMid,
    guanzhiLv: role.officeRank,
    guildName: role.guildName,
    badgeQid: role.guildBadge,
  });
}

function titleOf({ statueId, level }: StatueFight): string {
  // An unknown statue gives an empty title rather than a promotion without a name.
  const statue = q_statue_title.find(statueId);
  return statue ? statue.q_bot_name + lang('116013', level) : '';
}

/** The statue's own guardian stands for the other side, or else who held it. */
function enemyOf(fight: StatueFight, damage: readonly ShowRecord[]): EnemyInfo {
  const guardian = q_statue_title.find(fight.statueId)?.q_guardian_model;
  // The damage list may hold several monsters. The one wanted is tied to the statue through its
  // model's q_addgod, and its row also tells the level to show.
  const row = damage.find(
    ({ monsterID }) => monsterID > 0 && q_monster_model.find(monsterID)?.q_addgod === guardian,
  );
  const player = row
    ? new GodPictorialInfo({ modelId: row.monsterID, level: row.monsterLevel })
    : fight.target;
  // The same field takes a guardian or a player, and type tells which: 1 for the guardian, 0 for
  // the former holder, who may be undefined.
  return Object.assign(new EnemyInfo(), { type: row ? 1 : 0, name: titleOf(fight), player });
}
