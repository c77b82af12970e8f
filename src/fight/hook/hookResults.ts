import { askServer, orders } from '../../core/orders';
import { running } from '../../core/running';
import { SDKOperate } from '../../core/shell/sdkOperate';
import { tutorial } from '../../core/tutorial';
import { q_expedition_stage } from '../../data/config/campaignTables';
import { CopyTypeName } from '../../data/config/copyTypeName';
import { getEnemyByShowRecord } from '../../data/enemyInfo';
import { EndStatus, endPanelOfReport } from '../../data/zoneFights/endPanels';
import { H5Console } from '../../framework/h5Console';
import { sum } from '../../framework/mathUtils';
import { Message } from '../../framework/message';
import { type MessageClass, MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { clamp } from '../../platform/clamp';
import { clock } from '../../platform/clock';
import { ResWingDiffInfoUpdateMsg } from '../../protocol/copies';
import { ReqExpedGetStageIdMsg, ReqExpedWinMsg, ResExpedGetStageIdMsg } from '../../protocol/expedition';
import type { WireMessage } from '../../protocol/wire';
import {
  ReqLeaveSglZoneMsg,
  ReqSglZoneFailMsg,
  ResEndPanelBaseMsg,
  ResEndPanelBecomeStrongMsg,
  ResEndPanelItemsGodsMsg,
  ResEndPanelItemsMsg,
  ResLeaveSglZoneMsg,
} from '../../protocol/zoneFight';
import type { WarResultVO } from '../../ui/framework/warResults';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { DisplayEffect } from '../entry/godPlacing';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import type { ShowRecord } from '../records';
import { waitForResult } from '../zone/awaitResult';
import { STATUS_LEFT } from '../zone/copyFight';
import { NO_STAGE } from './hookCampaign';
import type { HookFight } from './hookFight';
import { HookFightHelper } from './hookFightHelper';
import { hookStatics, NextFight } from './hookPhases';
import { tellGuideOfNewStage } from './hookStages';

type Records = readonly (readonly ShowRecord[])[];

const END_PANELS = [ResEndPanelBaseMsg, ResEndPanelItemsGodsMsg, ResEndPanelItemsMsg];
const DEFEATED = 1;
const PASS_STAGE = 11;
/** The leave tip's word for the campaign's stage. */
const ANY_STAGE = 1000;
/** From this stage on a win leads to the next boss by itself: a global value, and the stage without it. */
const GO_ON_FROM = { global: 1001406, usual: 30001 };
/** After the first stages, a server that has not answered in so many milliseconds is asked whether it is there. */
const NET_CHECK = { afterStage: 10006, ms: 4000 };

const hub = MsgDispatcher.Instance;

/** The end of a boss challenge: its report to the server, the window of its result, and leaving it. */
export class HookResults {
  m_isWin = false;

  /** The server has been asked for the result. */
  m_checking = false;

  /** Puts the open question to the server again, after the connection was lost. */
  private askAgain: (() => void) | null = null;

  private isResultShown = false;

  /** The player has skipped the fight: the server decides it. */
  isSkipped = false;

  constructor(private readonly fight: HookFight) {}

  _onFightFinish(isWon: boolean) {
    const records = [...this.fight.rounds.m_records];
    this.fight.rules.pauseAddDragonTime = true;
    this.fight.stages.clearDragons();
    this.m_checking = true;
    if ((this.fight.campaign.m_bossConfig?.q_id ?? 0) > NET_CHECK.afterStage)
      clock.once(NET_CHECK.ms, this, this._delayToCheckNet);
    tutorial.guide?.forceCloseGuide();
    this.m_isWin = isWon;
    const request = isWon ? new ReqExpedWinMsg() : new ReqSglZoneFailMsg({ typeValue: DEFEATED });
    const replies = [...END_PANELS, isWon ? ResWingDiffInfoUpdateMsg : ResEndPanelBecomeStrongMsg];
    this.insist(request, replies, reply => {
      clock.clear(this, this._delayToCheckNet);
      this.m_checking = false;
      const stageId = isWon ? stageOfPanel(reply) : 0;
      if (stageId > 0) SDKOperate.fireBaseNotify(PASS_STAGE, 'pass_stage', stageId);
      this.showResult(reply instanceof ResWingDiffInfoUpdateMsg ? this.plainPanel() : reply, records, isWon);
    });
  }

  /**
   * Stands in for an end panel that hasn't come. A win may first be heard of by what it opens: a window of that would
   * tell of a defeat.
   */
  private plainPanel() {
    const status = this.m_isWin ? EndStatus.won : EndStatus.lost;
    const zoneModelId = this.fight.rounds.zoneId;
    const subModelId = this.fight.campaign.m_bossCopy;
    return endPanelOfReport({ status, zoneModelId, subModelId });
  }

  /** Learns where the campaign stands now, and opens the result window on an end panel. */
  showResult(endPanel: object, records: Records, isWon: boolean) {
    const others = {
      results: this._getResults(records.length, isWon),
      target: this._getTaget(records),
      bossConfig: this.fight.campaign.m_bossConfig,
    };
    this.insist(new ReqExpedGetStageIdMsg(), [ResExpedGetStageIdMsg], ({ nLeftTime }) => {
      const result = fightScreen.results.getWarResultVO(CopyTypeName.copyExped, endPanel, records, others);
      if (result && isWon && this.leadsOn()) result.nextFightState = NextFight.nextStage;
      if (result && !isWon && nLeftTime <= 0) result.nextFightState = NextFight.again;
      this._openRaward(result);
    });
  }

  /** By round: all are won, 1, but the last of a lost challenge. */
  _getResults(count: number, isWon: boolean) {
    return Array.from({ length: count }, (_, index) => ({
      index,
      result: isWon || index < count - 1 ? 1 : 0,
    }));
  }

  _getTaget(records: Records) {
    const enemy = records[0]?.find(row => row.teamID === TEAM_ENEMY);
    return { monsterId: enemy?.monsterID ?? 0, level: enemy?.monsterLevel ?? 0 };
  }

  _openRaward(result: WarResultVO | undefined) {
    this.isResultShown = true;
    if (hookStatics.gameMemoryTest || !result) {
      hub.sendNetData(new ReqLeaveSglZoneMsg());
      hub.sendEvent(Message.Copy_Reward_Panel_Close);
      return;
    }
    fightScreen.results.openWarResult(result, () => {
      if (result.nextFightState !== NextFight.none && !services.isGuiding())
        this.wantToContinueFightBoss(result);
    });
  }

  /** The next challenge begins with the return to the road. */
  wantToContinueFightBoss({ nextFightState }: Pick<WarResultVO, 'nextFightState'>) {
    hookStatics.autoFightBossOnce = true;
    hookStatics.enterFightState = nextFightState;
  }

  _sendToServerLeave() {
    this.m_isWin = false;
    this.breakOff();
    this.insist(new ReqLeaveSglZoneMsg(), [ResLeaveSglZoneMsg], () => {
      // while the enemies are there: one who has done nothing yet has a row, too
      const record = this.fight.reports.buildInjureRecord();
      this.fight.bars.stopUIMsg();
      this.fight.stages.clearField();
      this.isResultShown = true;
      const result = fightScreen.results.LeaveCopyTipWindow(
        CopyTypeName.copyExped,
        ANY_STAGE,
        STATUS_LEFT,
        record,
        () => {
          if (result?.nextFightState) this.wantToContinueFightBoss(result);
        },
      );
      if (!result) this.fight.onCopyRewardPanelClose();
      else
        result.othersData = {
          proto: { q_mon_info: this.fight.rounds.getNowBossGroup() },
          enemy: getEnemyByShowRecord(record),
        };
    });
  }

  /** The server decides the fight from now on. */
  onChangeToVideoFight() {
    if (!this.fight.m_fightingBoss) return;
    this.breakOff();
    this.isSkipped = true;
  }

  /** `showResult` follows. */
  setServerFightResult(isWon: boolean, records: Records = []) {
    this.isSkipped = false;
    this.m_isWin = isWon;
    // Those who have lost would stand unhurt behind the news of it, and the others as they were at the skip.
    if (isWon) this.fight.stages.clearField();
    else {
      for (const god of this.fight.fightersOf(TEAM_MY)) {
        god.health.setHp(0);
        god.onDie();
      }
      const { bars, rounds } = this.fight;
      // The enemies of a later round aren’t here: they count as whole.
      const isHere = records.length === rounds.m_nowBossRound;
      bars.enemyHpLeft = isHere ? hpLeft(rounds.m_bossList, records.at(-1)) : bars.getTeam2HpMax();
    }
  }

  /** A line that has died in silence is made anew; the question is then put again. */
  private _delayToCheckNet() {
    H5Console.log('The server has not told the result of the boss fight');
    running.process.connectSystem?.heartCheck();
  }

  /** Asks, and again with each new connection, until the first of these replies has come. */
  private insist<C extends MessageClass>(
    request: WireMessage,
    replies: readonly C[],
    take: (reply: InstanceType<C>) => void,
  ) {
    this.askUntilTold(() =>
      askServer(this.fight, request, replies, reply => {
        this.askAgain = null;
        clock.clear(this, this.goOnUnanswered);
        take(reply);
      }),
    );
  }

  /** Asks, and again with each new connection, until the result is shown. Without one the player gets back to the road. */
  askUntilTold(ask: () => void) {
    this.askAgain = () => {
      waitForResult(this, this.goOnUnanswered);
      ask();
    };
    this.askAgain();
  }

  /** The server has been silent for too long. */
  private goOnUnanswered() {
    if (this.m_checking || this.isSkipped) this.showWithoutPanel();
    else this.giveUp();
  }

  /**
   * The end panel was lost with the connection, or the server has forgotten the fight or won't take a skipped one. A win that
   * it has counted shows in the next boss.
   */
  showWithoutPanel() {
    this.m_isWin ||= this.isSkipped;
    this.m_checking = this.isSkipped = false;
    orders.leave(this.fight);
    this.insist(new ReqExpedGetStageIdMsg(), [ResExpedGetStageIdMsg], ({ nStageId }) => {
      if (!this.m_isWin || nStageId !== this.fight.campaign.m_bossCopy)
        this.showResult(this.plainPanel(), [...this.fight.rounds.m_records], this.m_isWin);
      else {
        this.giveUp();
        services.floatTip(lang('fightNotCounted'));
      }
    });
  }

  /** No result will come. If the server has counted a win, the road follows its stage afterwards. */
  giveUp() {
    this.breakOff();
    clock.clear(this, this.goOnUnanswered);
    clock.clear(this, this._delayToCheckNet);
    orders.leave(this.fight);
    this.askAgain = null;
    this.m_checking = this.isResultShown = this.isSkipped = false;
    this.fight.stages._returnToHook();
    this.fight.campaign._getNewStage();
  }

  private breakOff() {
    this.fight.rounds.m_lockLeaveBtn = true;
    this.fight.rounds.cancelClosing();
    this.fight.rounds.haltRound();
    this.fight.countdown.stopUILimitTime();
  }

  /** Whether the window of a win goes on to the next boss by itself. */
  private leadsOn(): boolean {
    const stage = this.fight.campaign.getExpedStageCfg();
    const next = stage?.q_nextStage !== NO_STAGE && q_expedition_stage.find(stage?.q_nextStage);
    if (!stage || !next || !HookFightHelper.checkCharLevel(next, false) || this.fight.campaign.isBigChange())
      return false;
    if (tutorial.lessons?.isExpedTrigger() || tutorial.lessons?.isTrigLevel()) return false;
    return stage.q_stageId >= Number(services.globalValue(GO_ON_FROM.global) ?? GO_ON_FROM.usual);
  }

  /** The last window of the result has closed. */
  onCopyRewardPanelClose() {
    if (!this.isResultShown) return;
    this.isResultShown = false;
    const { campaign, stages } = this.fight;
    const stageId = services.data.ExpeditonNode.HookStageId;
    if (stageId && stageId !== campaign.m_nowCopy) {
      if (campaign.isBigChange()) stages._handleBigChange(stageId);
      else stages._handleSmallChangeEx(stageId);
      return;
    }
    campaign._getNewStage();
    if (hookStatics.gameMemoryTest) this.wantToContinueFightBoss({ nextFightState: NextFight.again });
    if (hookStatics.autoFightBossOnce) stages._toFightMonster(DisplayEffect.together);
    else stages._returnToHook();
    if (this.m_isWin) tellGuideOfNewStage();
  }

  onSocketClosed() {
    clock.clear(this, this.goOnUnanswered);
  }

  onReconnect() {
    const { campaign, m_fightingBoss } = this.fight;
    if (this.askAgain) this.askAgain();
    else if (!m_fightingBoss && !campaign.m_expeditionStageCfgForBoss) campaign._getNewStage();
  }

  onDelete() {
    clock.clearAll(this);
  }
}

function stageOfPanel(panel: object): number {
  if (panel instanceof ResEndPanelBaseMsg) return panel.panelInfo.subModelId;
  const hasItems = panel instanceof ResEndPanelItemsMsg || panel instanceof ResEndPanelItemsGodsMsg;
  return hasItems ? panel.panelInfo.endStatus.subModelId : 0;
}

/** What enemies have after a fight of which these are the statistics; nothing when they tell of others. */
function hpLeft(enemies: readonly Player3D[], rows: Records[number] = []): number | undefined {
  const left = rows.flatMap(({ monsterID, bearInjure, cure }) => {
    const enemy = enemies.find(({ identity }) => identity.getMonsterCfg()?.q_id === monsterID);
    if (!enemy) return [];
    const max = enemy.health.getHpMax();
    return clamp(max - bearInjure + cure, 0, max);
  });
  return left.length === enemies.length ? sum(left) : undefined;
}
