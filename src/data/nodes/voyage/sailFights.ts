/*
 * Runs the fights of the voyage from the request to the result window. Plunder and revenge first
 * wait for the server's consent in `ResWarInfoMsg`, then go through `reqSvrFightSglZone`, which
 * turns the end panel into a context for the replay road; a stored report enters that road
 * directly. The replay road comes back to `showResultDialog` with the same context. The sea boss
 * takes another way: the client fights it after the formation and a countdown. Formation windows
 * for attack and defence all open through `arrange`.
 */
import { closeAll, closeDialogByType } from '../../../core/dialogs';
import { fights } from '../../../core/fights';
import { I18nMgr } from '../../../core/i18nMgr';
import { askServer } from '../../../core/orders';
import { ifStillHere } from '../../../core/whereabouts';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import type { RoleSimpleBean } from '../../../protocol/roleRecords';
import { GodTroopShowInfo, type ResZoneFightSelectorMsg } from '../../../protocol/troops';
import {
  BossBean,
  ReqUWPlunderMsg,
  ReqUWReportsMsg,
  ReqUWRevengeMsg,
  ResUWReportsMsg,
  ResWarInfoMsg,
  type UWReportBean,
  WarshipFacadeBean,
} from '../../../protocol/voyage';
import { ResSglZoneCountDownMsg } from '../../../protocol/zoneFight';
import { SglZoneAwardItem, type SglZoneGodElfGroup } from '../../../protocol/zoneRecords';
import { CopyTypeName } from '../../config/copyTypeName';
import { superMonsterConfigToMaxHp } from '../../config/monsterGroups';
import { SailGoods } from '../../config/voyage/sailRobProtoMgr';
import { EnemyInfo, getEnemyByShowRecord } from '../../enemyInfo';
import type { ReplayObject } from '../../replays/replayObject';
import { BossInfo } from '../../troops/bossInfo';
import { type EnemyTeams, SelectGodPageParam } from '../../troops/selectGodPageParam';
import { OpeningType } from '../../troops/selectGodParam';
import { WarTeamMsg } from '../../troops/warTeamMsg';
import { mustWaitForFight } from '../../zoneFights/confirmedFight';
import {
  dynamicInfo,
  type EndPanelMsg,
  EndStatus,
  endPanelOfReport,
  isWon,
  recordIdOf,
  toDynamicInfos,
} from '../../zoneFights/endPanels';
import { ReplayRoad } from '../../zoneFights/replayRoad';
import { ofReport, showResultDialog, warResult } from '../../zoneFights/warResult';
import { type OnEnd, ZoneFight } from '../../zoneFights/zoneFight';
import { DataNode } from '../dataNode';
import { RoleInfo } from '../society/roleInfo';
import {
  FULL_HP,
  isDefenceReport,
  nameAttribute,
  Revenge,
  type RobPreviewInfo,
  type SailEvent,
  seaBossOf,
  WarInfoKind,
} from './sailRecords';
import { SailRobModel } from './sailRobModel';
import { SailRobUtils } from './sailRobUtils';

/** What travels from a plunder, a revenge or a report to its replay and its result. */
export interface SailFightContext {
  /** Left out for a fight without a record. */
  recordId?: string;
  /**
   * Contexts made here begin without it; the replay road's `showResult` adds it before the result
   * is shown.
   */
  record?: ReplayObject;
  enemy: RoleSimpleBean;
  roleInfo: RoleInfo;
  /**
   * Present from the start when a fight has just ended. For a stored report it is filled in by
   * `showResultDialog`.
   */
  serverMsg?: EndPanelMsg;
  revenge?: boolean;
  /**
   * Set only when a stored report is played. It decides the names, the flags of the replay and
   * whether the list of reports opens again afterwards.
   */
  report?: UWReportBean;
}

/**
 * The arguments of the window in which a plunder is prepared. Without `warInfo` the loot and the
 * defenders aren't known yet.
 */
export interface SailFightTeamParam {
  role: RoleInfo;
  event: SailEvent;
  ship: WarshipFacadeBean;
  warInfo?: RobPreviewInfo;
}

const ALREADY_AVENGED = 210002;

const backToSea = () => services.sendUIMsg(UIMsgType.openPage, PageUIType.voyage);

/** The fights of the voyage: plunder and revenge, which the server fights, and the sea boss. */
export abstract class SailFights extends DataNode {
  /**
   * Created once with the node and shared with the subclass, which fills it from the server's
   * messages.
   */
  protected readonly _data = new SailRobModel();
  private readonly road = new ZoneFight();
  private readonly replays = new ReplayRoad<SailFightContext>({
    play(handler, args, context) {
      closeDialogByType(DialogWindowType.BoatRecordDlg);
      WarTeamMsg.Instance.closeFormation();
      handler.onPlayFightVideoOcean({ ...args, enemyName: defenderName(context) });
    },
    // A plunder just fought gets neither flag, a revenge may be left early, and a stored report
    // may be left and shows loading as well.
    flags: ({ report, revenge }) => ({ showsLoading: !!report, canLeave: !!(report || revenge) }),
    // The context is copied here, so a `serverMsg` filled in later doesn't reach the original.
    showResult: ({ record, context }) => this.showResultDialog({ ...context, record }),
  });

  /** The player as he is now. */
  get roleInfo(): RoleInfo {
    return new RoleInfo(services.data.CharactorInfo);
  }

  // plunder and revenge

  openFightTeamDlg(
    role: RoleInfo,
    event: SailEvent,
    ship: WarshipFacadeBean,
    warInfo?: RobPreviewInfo,
  ): void {
    const args: SailFightTeamParam = { role, event, ship, warInfo };
    services.openDialog(DialogWindowType.SailFightTeamDlg, { args, isModal: true });
  }

  /** Plunders a ship with the troops as they stand. */
  ReqSvrFight({ id, info }: SailEvent): void {
    // Boxes and bosses also come as `SailEvent`, but only a ship has an owner to fight.
    if (!(info instanceof WarshipFacadeBean) || mustWaitForFight()) return;
    const fight = () => this.reqSvrFightSglZone(info.ownerFacade, null);
    // On a slow line the ship's preview may still be on its way.
    const isAgreed = ({ flg }: ResWarInfoMsg) => flg === WarInfoKind.plunder;
    // The fight is requested only once the server has agreed to the plunder of this event. No
    // `onEnd` goes with it, since there is no report to mark.
    askServer(this, new ReqUWPlunderMsg({ eId: id }), ResWarInfoMsg, fight, isAgreed);
  }

  /**
   * Avenges an attack from a report: checks the report's state, asks for consent, lets the player
   * order his troops if need be, and marks the report once the revenge is won.
   */
  reqRobRevenge(report: UWReportBean): void {
    const { revenge, reportId, enemyId, enemyShipId, efacade } = report;
    // A revenge already taken is explained with a prompt and then stopped by the next line; one
    // that isn't allowed at all ends there silently.
    if (revenge === Revenge.taken) services.showPrompt(ALREADY_AVENGED);
    if (revenge !== Revenge.open || mustWaitForFight()) return;
    // Only a victory uses up the revenge; after a defeat the report stays open here. The report
    // itself is changed, so the message is needed to tell the views that hold it.
    const onEnd: OnEnd = panel => {
      if (!isWon(panel)) return;
      report.revenge = Revenge.taken;
      this._data.raise(SailRobModel.MSG_UPDATE_ROB_REPORT);
    };
    // The defenders come with the consent itself, so the formation window can show them without
    // another request.
    const form = ifStillHere(({ warInfoBean }: ResWarInfoMsg) =>
      this.onFightHandler(efacade, warInfoBean.groupInfo, onEnd, true),
    );
    // Previews and plunders are answered with the same message class, so only the kind tells that
    // this reply belongs to the revenge.
    const isRevenge = ({ flg }: ResWarInfoMsg) => flg === WarInfoKind.revenge;
    askServer(this, new ReqUWRevengeMsg({ reportId, enemyId, enemyShipId }), ResWarInfoMsg, form, isRevenge);
  }

  /** Lets the player order his troops first, unless nobody defends. */
  onFightHandler(
    enemy: RoleSimpleBean,
    groups: readonly SglZoneGodElfGroup[],
    onEnd: OnEnd | null,
    revenge = false,
  ): void {
    // Both ways end in this same request: at once, or after the troops are saved.
    const fight = () => this.reqSvrFightSglZone(enemy, onEnd, revenge);
    // An undefended enemy isn't enough to skip the window: a player without a god in his own team
    // must still choose one first.
    if (!SailRobUtils.hasGodInGroup(groups) && SailRobUtils.hasGodInTeam()) fight();
    else this.editAttackTroops(enemy, groups, fight, true);
  }

  /**
   * Has the server fight and shows the outcome. The result arrives as an end panel, or is looked
   * up among the reports and made into such a panel, so that `take` handles both alike.
   */
  reqSvrFightSglZone(enemy: RoleSimpleBean, onEnd: OnEnd | null, revenge = false): void {
    const take = (serverMsg: EndPanelMsg) => {
      // Panels that carry no `recordId` are ignored. The panel built from a report below is given
      // one for this reason.
      if (dynamicInfo(serverMsg, 'recordId') === undefined) return;
      // Runs before the replay, so a won revenge is marked even if the replay is never watched to
      // its end.
      onEnd?.(serverMsg);
      const recordId = recordIdOf(serverMsg);
      // An empty `recordId` is left out altogether instead of being stored as an empty value.
      const context = { ...(recordId && { recordId }), enemy, roleInfo: this.roleInfo, serverMsg, revenge };
      // The player's wish to skip counts for a plunder only; a revenge passes false whatever the
      // setting says.
      const isSkipped = !revenge && services.data.arenaSeasonNode.GetFightSkipFlg(CopyTypeName.sailRob) === 1;
      this.replays.showFight(recordId, context, isSkipped);
    };
    this.road.serverFight(take, since => {
      // Starts at 0, where the newest reports are, and asks for one page of them.
      const request = new ReqUWReportsMsg({ from: 0, cnt: this._data.reportSpan });
      askServer(this, request, ResUWReportsMsg, ({ reports }) => {
        // The same enemy may have been attacked before, so the time must not lie before `since`.
        // Attacks by that enemy on the player are defence reports and don't count.
        const report = reports.find(
          one => !isDefenceReport(one) && one.efacade.roleId === enemy.roleId && one.time >= since,
        );
        // Without a matching report nothing is shown and `onEnd` isn't called.
        if (!report) return;
        const panel = this.getServerData(report);
        panel.dynamicInfos = toDynamicInfos({ recordId: report.videoId });
        take(panel);
      });
    });
  }

  // troops

  /** The enemy's troops, by the attack troop that meets each. */
  getEnemyInfo(enemy: RoleSimpleBean, groups: readonly SglZoneGodElfGroup[] = []): EnemyTeams {
    const sideOf = ({ godElfs }: SglZoneGodElfGroup) =>
      Object.assign(new EnemyInfo(), {
        name: nameAttribute(enemy)?.value ?? '',
        player: new RoleInfo(enemy),
        gods: godElfs.map(elfInfo => new GodTroopShowInfo({ elfInfo, pos: elfInfo.index })),
      });
    // This relies on consecutive ids of the attack troops. If the first were 10, the enemy's group
    // with index 2 would stand under 12. Without groups the map is empty.
    return new Map(groups.map(group => [SailRobUtils.atkTeamIds[0] + group.index, sideOf(group)]));
  }

  /** Opens the formation window, which stays open when the troops are saved. */
  editAttackTroops(
    enemy: RoleSimpleBean,
    groups: readonly SglZoneGodElfGroup[],
    onSaved: () => void,
    beginsFight = false,
  ): void {
    // `beginsFight` is true when the window comes before a fight and false when troops are merely
    // rearranged.
    const options = new SelectGodPageParam({ enemys: this.getEnemyInfo(enemy, groups), beginsFight });
    arrange(SailRobUtils.mFightTeamIds, 0, options, onSaved);
  }

  /** The defence, beginning with one of its troops. */
  reqEditTroop(troop: number, onSaved?: () => void): void {
    // An unknown troop gives -1 from `indexOf`, which is raised to 0, so the window begins with
    // the first defence troop.
    const troops = SailRobUtils.mDefTeamIds;
    arrange(troops, Math.max(troops.indexOf(troop), 0), SelectGodPageParam.buildDefault(), onSaved);
  }

  // replays and results

  playReport(report: UWReportBean): void {
    // An empty `videoId` and the text '0' both mean that there is no replay.
    const recordId = report.videoId && report.videoId !== '0' ? report.videoId : undefined;
    this.replays.showFight(
      recordId,
      { recordId, enemy: report.efacade, roleInfo: this.roleInfo, report },
      false,
    );
  }

  /** The end panel that a report stands for. Only an attack that was won has brought something. */
  getServerData(report: UWReportBean): EndPanelMsg {
    // Even types are won and odd ones lost, seen from the player's side: 0 and 10 (attack won,
    // defence held) give won, 1 and 11 give lost.
    const status = report.type % 2 ? EndStatus.lost : EndStatus.won;
    const loot = status === EndStatus.won && !isDefenceReport(report) ? report.resources.resources : [];
    // The loot has no item ids, only positions, so the order of `SailGoods` must match that of the
    // resources. Loot of [0, 20] yields a single award: 20 of the second good.
    const awards = Object.values(SailGoods).flatMap((itemModelId, i) =>
      loot[i] ? new SglZoneAwardItem({ itemModelId, num: loot[i] }) : [],
    );
    return endPanelOfReport({ status, zoneModelId: CopyTypeName.sailRob }, [], awards);
  }

  /**
   * Shows the result of a plunder, a revenge or a stored report, after closing the windows that
   * led to it.
   */
  showResultDialog(context: SailFightContext): void {
    for (const type of [
      DialogWindowType.SailFightTeamDlg,
      DialogWindowType.SailHurtRecordDlg,
      DialogWindowType.WarResultCmd,
      DialogWindowType.BoatRecordDlg,
    ])
      closeDialogByType(type);
    const { report } = context;
    // A panel that came from the server is kept; only a stored report without one gets a panel
    // made from its own data.
    if (report) context.serverMsg ??= this.getServerData(report);
    showResultDialog(
      ofReport(report, warResult(CopyTypeName.sailRob, context.serverMsg, null, context)),
      () => {
        backToSea();
        // The list was closed for the replay and again above, so a player who came from it gets it
        // back.
        if (report) services.openDialog(DialogWindowType.BoatRecordDlg, { isModal: true });
      },
    );
  }

  // the sea boss

  onResZoneFightSelector({ info }: SailEvent, selector: ResZoneFightSelectorMsg): void {
    // Selectors for other kinds of fights, and events that aren't bosses, are left alone.
    if (selector.zoneModelId !== CopyTypeName.sailBoss || !(info instanceof BossBean)) return;
    const boss = seaBossOf(info.mId);
    // Ends here for a boss missing from the table and also for one without a monster group, whose
    // `monster` is 0.
    if (!boss?.monster) return;
    const { row, monster: id, name, level } = boss;
    const { hpRate } = info;
    const maxHp = superMonsterConfigToMaxHp(row.q_boss) ?? 0;
    // The server tells health as a share of `FULL_HP`. With 333 at most and a rate of 5000 the
    // half is 166.5, shown as 167; rounding up keeps a barely living boss from showing 0.
    const hp = Math.ceil((maxHp * hpRate) / FULL_HP);
    this.road.form(selector, {
      page: SelectGodPageParam.buildBoss(new BossInfo({ id, name, level, maxHp, hp })),
      onEntered: ({ entry, fighters }) => {
        this.road.check();
        // The client plays this fight itself, and it starts only with the countdown message, which
        // is handed on to the handler.
        this.road.clientFight([ResSglZoneCountDownMsg], countdown => {
          closeAll();
          fights.handler?.onOceanBossCopyFight({
            fighters,
            entry,
            countdown,
            bossText: row.q_boss,
            hpRate,
            // The opponent is taken from the record of injuries. Hiding the result window leads
            // back to the sea.
            onFinish(copyType, injuries, panel) {
              const enemy = getEnemyByShowRecord(injuries);
              const args = warResult(copyType, panel, injuries, { enemy });
              const how = { isModal: true, others: copyType, hideHandler: backToSea };
              services.openDialog(DialogWindowType.WarResultCmd, { args, ...how });
            },
          });
        });
      },
    });
  }
}

/** Tells when the order is saved. */
function arrange(troops: number[], index: number, options: SelectGodPageParam, onSaved?: () => void): void {
  // The common way into the formation window; several troops switch it to `multiple`.
  const warTeams = WarTeamMsg.Instance;
  warTeams.OpenSelectGodPage(
    { troopIndex: troops, index, multiple: troops.length > 1, zoneModelId: CopyTypeName.sailRob },
    null,
    chosen => {
      // Only a map of troops is sent to be saved. With another choice nothing is sent from here
      // and `onSaved` isn't passed on.
      if (chosen instanceof Map) warTeams.ReqEditGodTroopGroup(warTeams.editsOf(chosen), onSaved);
    },
    OpeningType.fight,
    options,
  );
}

/** The attacker of a record always stands on the left, so in a defence the player is the opponent. */
function defenderName({ report, roleInfo, enemy }: SailFightContext): string {
  // In a defence the other side attacked, so the player's own name belongs to the defender.
  if (report && isDefenceReport(report)) return roleInfo.name;
  return I18nMgr.Instance.parseLocName(nameAttribute(enemy)?.value);
}
