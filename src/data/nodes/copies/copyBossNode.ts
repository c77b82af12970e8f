/*
 * Keeps what the server last told of the guild's and the VIPs' bosses, and leads the player into
 * the fight with the guild's boss. Answers arrive through the listeners set in init; those about
 * guild bosses land in a map by zone, from which tips, red points and the sweep are worked out
 * against the server's time. While the guild's own boss stays, each answer about it also sets a
 * clock that asks again when its state is due to change. Windows learn of changes through events,
 * so state is stored before an event is sent.
 */
import { closeAll } from '../../../core/dialogs';
import type { GuildBossArguments } from '../../../fight/modes/guildBossFightAdapter';
import type { ShowRecord } from '../../../fight/records';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import { ResVipBossDropsMsg, ResVipBossPanelInfoMsg } from '../../../protocol/copies';
import { ResGuildAloneGuildInfoMsg, ResGuildIdAndNameMsg } from '../../../protocol/guild';
import * as wire from '../../../protocol/guildBoss';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import {
  ResEndPanelItemsGodsMsg,
  ResLeaveSglZoneMsg,
  ResSglZoneCountDownMsg,
} from '../../../protocol/zoneFight';
import { GuildConfigManager } from '../../config/guild/guildRights';
import { VipProtoManager } from '../../config/vipProtoManager';
import { q_guild_boss_reward, q_sglzone_cfg } from '../../config/zoneTables';
import { getEnemyByShowRecord } from '../../enemyInfo';
import { BossInfo } from '../../troops/bossInfo';
import { SelectGodPageParam } from '../../troops/selectGodPageParam';
import { showResultDialog, warResult } from '../../zoneFights/warResult';
import { ZoneFight } from '../../zoneFights/zoneFight';
import { GuildBossDataNode } from '../guild/guildBossDataNode';
import { WorldBosses } from './worldBosses';

/** The boss that a guild opens with its activity: its zone, and its row. */
export const GUILD_BOSS_ZONE = 1019;
export const TOO_LITTLE_TO_SWEEP = 28032;

/** Its boss comes by itself: nobody opens it. */
const UNOPENED_ZONE = 1009;
const USUAL_OPENING_COST = 3000;

/**
 * A function and not a constant, so the configuration is read at each call.
 */
export const guildBossCost = () =>
  GuildConfigManager.Instance.number('ACTIVE_BOSS_CONSUME', USUAL_OPENING_COST);
export const freeChallenges = (zoneId: number) => q_sglzone_cfg.find(zoneId)?.q_enter_num ?? 0;
/**
 * With 2 free challenges, 1 bought and 2 fought, 1 + 2 - 2 leaves 1. A zone without a row has no
 * free ones.
 */
export const challengesLeft = ({ zoneId, buychallengCnt, challengcnt }: wire.ResGuildBossInfoMsg) =>
  buychallengCnt + freeChallenges(zoneId) - challengcnt;
/** Milliseconds for which an opened boss still stays. */
export const stayLeft = ({ cleanTime }: wire.ResGuildBossInfoMsg) => Number(cleanTime) - GameUtils.ServerTime;

/** Milliseconds until the player may fight it again. */
export const waitLeft = ({ allowTimeTick }: wire.ResGuildBossInfoMsg) =>
  Number(allowTimeTick) - GameUtils.ServerTime;
/**
 * Challenges count only while the boss stays and the waiting is over: with 3 left but 5000 ms
 * still to wait, the result is 0.
 */
const usableChallenges = (state: wire.ResGuildBossInfoMsg) =>
  stayLeft(state) > 0 && waitLeft(state) <= 0 ? challengesLeft(state) : 0;

/** The boss that the guild opens, the VIPs' boss, and the world's bosses. */
export class CopyBossNode extends WorldBosses {
  /**
   * Keyed by zone. A missing entry means that nothing has been told yet, and its readers then
   * count no challenges.
   */
  readonly guildBossInfos = new Map<number, wire.ResGuildBossInfoMsg>();
  /**
   * The last answer about whichever zone. It is the same object that the map holds, not a copy.
   */
  GuildBossInfo?: wire.ResGuildBossInfoMsg;
  VipBossInfo?: ResVipBossPanelInfoMsg;
  GuildInfo?: ResGuildAloneGuildInfoMsg;
  BossHurt?: wire.ResGuildBossHurtTopsMsg;

  private readonly guildRoad = new ZoneFight();

  override init(): void {
    super.init();
    this.onQuietly(ResMyPlayerInfoMsg, () => this.beginAnew());
    // Another guild has another boss, and whoever has left his guild has none.
    this.onQuietly(ResGuildIdAndNameMsg, news => {
      this.beginAnew();
      MsgDispatcher.Instance.sendEvent(GuildBossDataNode.UPDATE_GUILD_BOSS_MSG, news);
    });
    // The boss stays over midnight, and a new day brings new challenges.
    MsgDispatcher.Instance.addListener(Message.NEW_DAY, this, this.askAgain);
    this.on(wire.ResGuildBossInfoMsg, message => this.onResGuildBossInfo(message));
    this.on(wire.ResBuyChallengeCntMsg, ({ buychallengCnt, challengcnt }) => {
      if (!this.GuildBossInfo) return;
      // Changed in place, so counts read through the map follow the purchase without a new
      // request.
      Object.assign(this.GuildBossInfo, { buychallengCnt, challengcnt });
      MsgDispatcher.Instance.sendEvent(GuildBossDataNode.UPDATE_GUILD_BOSS_MSG, this.GuildBossInfo);
    });
    this.on(ResVipBossPanelInfoMsg, message => (this.VipBossInfo = message));
    this.on(ResVipBossDropsMsg, () => {});
    this.on(ResGuildAloneGuildInfoMsg, message => (this.GuildInfo = message));
    this.on(wire.ResGuildBossHurtTopsMsg, message => (this.BossHurt = message));
    this.on(ResEndPanelItemsGodsMsg, message =>
      MsgDispatcher.Instance.sendEvent(Message.Guild_Boss_Server_Over, message),
    );
    this.on(ResLeaveSglZoneMsg, message =>
      MsgDispatcher.Instance.sendEvent(Message.Server_ResLeaveSglZoneMsg, message),
    );
  }

  get getGuildBoss() {
    return this.GuildBossInfo;
  }
  get getVipBoss() {
    return this.VipBossInfo;
  }
  get getGuild() {
    return this.GuildInfo;
  }
  get getBossHurt() {
    return this.BossHurt;
  }
  get getNextGuilBoss() {
    return this.GuildBossInfo?.zoneId;
  }

  /** Challenges of the guild's boss that the player may use now. */
  get bossTipNum(): number {
    // Looked up by zone, because GuildBossInfo may be the answer about another one.
    const state = this.guildBossInfos.get(GUILD_BOSS_ZONE);
    return state ? usableChallenges(state) : 0;
  }

  ReqGuildBossInfo(qid: number): void {
    this.send(new wire.ReqGuildBossInfoMsg({ qid }));
  }

  getBossRedPoint(zoneId: number): boolean {
    const state = this.guildBossInfos.get(zoneId);
    if (!state) return false;
    // While the boss stays, a usable challenge is what lights the point. Once it is gone, the
    // point means that this player could open it: the guild has gathered enough activity and he
    // has the right.
    if (stayLeft(state) > 0) return usableChallenges(state) > 0;
    return (
      zoneId !== UNOPENED_ZONE &&
      services.data.GuildData.bossActivity >= guildBossCost() &&
      services.data.GuildNode.getData().may('q_change_boss')
    );
  }

  /** Repeats the player's best fight without fighting it. */
  reqSweep(bossName: string): void {
    const best = this.guildBossInfos.get(GUILD_BOSS_ZONE)?.maxHurt;
    // The smallest damage in the reward table is the floor: rows of 500, 100 and 300 give 100, so
    // a best of 99 is turned away with a prompt. An empty table gives 0. An unknown best is not
    // turned away but reaches the confirmation as an empty text.
    const [floor = 0] = q_guild_boss_reward
      .values()
      .map(row => row.q_boss_hurted)
      .sort((a, b) => a - b);
    if (!VipProtoManager.Instance.canSweep_guild) services.windows.offerVipForGuildSweep();
    else if (best !== undefined && best < floor) services.showPrompt(TOO_LITTLE_TO_SWEEP);
    else
      services.windows.confirmGuildSweep(String(best ?? ''), bossName, () =>
        this.ask(new wire.ReqGuildBossSweepMsg({ qid: GUILD_BOSS_ZONE }), wire.ResGuildBossSweepMsg, () =>
          this.askAgain(),
        ),
      );
  }

  reqFight(monsterId: number, name: string): void {
    const road = this.guildRoad;
    road.join(new wire.ReqGuildBossEnterMsg({ qid: GUILD_BOSS_ZONE }), () => ({
      page: SelectGodPageParam.buildBoss(new BossInfo({ id: monsterId, name, level: 1 })),
      // The answer to the entry and the countdown arrive one after the other, and the fight needs
      // both, so its arguments are put together in the inner callback.
      onEntered: entered => {
        road.check();
        road.clientFight([ResSglZoneCountDownMsg], countdown => {
          // onFinish is called later as a mere field of these arguments, so it is bound to keep
          // this node as its receiver.
          const args: GuildBossArguments = {
            ...entered,
            countdown,
            onFinish: this.onGuildBossFinish.bind(this),
          };
          MsgDispatcher.Instance.sendEvent(Message.GuildBoss_COPY_FIGHT, args);
          closeAll();
        });
      },
    }));
  }

  /**
   * Leaving the result dialog leads back to the guild boss window through onclick.
   */
  onGuildBossFinish(copyType: number, rows: ShowRecord[], panel: ResEndPanelItemsGodsMsg): void {
    const enemy = getEnemyByShowRecord(rows);
    showResultDialog(warResult(copyType, panel, rows, { enemy }), () => this.onclick());
  }

  onclick(): void {
    services.windows.openGuildBoss('copy');
  }

  private beginAnew(): void {
    // Cleared before asking, so that until the answer arrives the tips count 0 instead of showing
    // the former guild's boss.
    this.guildBossInfos.clear();
    this.askAgain();
  }

  private onResGuildBossInfo(state: wire.ResGuildBossInfoMsg): void {
    this.GuildBossInfo = state;
    this.guildBossInfos.set(state.zoneId, state);
    // Other zones are merely stored; the activity, the clock and the event belong to the guild's
    // own boss.
    if (state.zoneId !== GUILD_BOSS_ZONE) return;
    // Set before the event goes out, because getBossRedPoint compares it with the opening cost.
    services.data.GuildData.bossActivity = state.guildBossActivityValue;
    const [left, wait] = [stayLeft(state), waitLeft(state)];
    // The next request is timed for the nearest change. With 30,000 ms to wait and 600,000 ms of
    // stay it goes out after 30,000; with no waiting left, after 600,000. A boss that is gone sets
    // no clock, which ends the cycle.
    if (left > 0) clock.once(wait > 0 ? Math.min(wait, left) : left, this, this.askAgain);
    MsgDispatcher.Instance.sendEvent(GuildBossDataNode.UPDATE_GUILD_BOSS_MSG, state);
  }

  private askAgain(): void {
    this.ReqGuildBossInfo(GUILD_BOSS_ZONE);
  }
}
