/*
 * Holds what the server tells of the world bosses, counts their revival times down, and leads the
 * player into a fight. The list and the map share the same objects, so a change found by `qid`
 * shows in the list, too. Each new list or revival time restarts a loop that ticks every second
 * and stops by itself when no boss is waiting. A fight runs through one `ZoneFight`, from the
 * choice of the troop to the result dialog.
 */
import { closeAll, closeDialogByType } from '../../../core/dialogs';
import type { WorldBossArguments } from '../../../fight/modes/worldBossFightAdapter';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { PassedSeconds } from '../../../framework/utils/passedSeconds';
import { clock } from '../../../platform/clock';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import * as wire from '../../../protocol/worldBoss';
import { ResGenSglMonWithHpMsg } from '../../../protocol/zoneFight';
import { monsterOfBoss, q_world_boss_zone } from '../../config/copies/wordBossProtoManager';
import { CopyTypeName } from '../../config/copyTypeName';
import { BossInfo } from '../../troops/bossInfo';
import { SelectGodPageParam } from '../../troops/selectGodPageParam';
import { showResultDialog, warResult } from '../../zoneFights/warResult';
import { ZoneFight } from '../../zoneFights/zoneFight';
import { DataNode } from '../dataNode';

/** The bosses whom all players of a server fight together: a part of `CopyBossNode`. */
export abstract class WorldBosses extends DataNode {
  worldBossArr: wire.WorldBossPanelInfoBean[] = [];
  worldBossDataDic = new Map<number, wire.WorldBossPanelInfoBean>();

  /** Whether the list was asked for since the login. Changes come by themselves. */
  private m_isInit = false;
  private readonly worldRoad = new ZoneFight();
  private readonly passed = new PassedSeconds();

  init(): void {
    // The list itself stays until the next answer replaces it; just the right to ask once more
    // comes back.
    this.onQuietly(ResMyPlayerInfoMsg, () => (this.m_isInit = false));
    this.on(wire.ResBossInfoMsg, ({ bossInfos }) => {
      // The time gone by belongs to the old list. Left in, the first tick would take it off the
      // new revival times.
      this.passed.take();
      this.worldBossArr = bossInfos;
      this.worldBossDataDic = new Map(bossInfos.map(boss => [boss.qid, boss]));
      this.restartTick();
    });
    this.on(wire.ResWorldBossInfoUpdateMsg, ({ listBossUpdate }) => {
      for (const { qid, hp, fightcnt } of listBossUpdate) this.change(qid, { hp, fightcnt });
      MsgDispatcher.Instance.sendEvent(Message.WorldBoss_RefreshData, 0);
    });
    this.on(wire.ResWorldBossDeadReliveStateMsg, ({ bossStateInfo: { qid, reviveTime } }) => {
      // What has passed by now isn't taken off the new time.
      this.tick();
      // A time above 0 means that the boss is dead, so its hp become 0; with 0 it is back at full
      // hp. Example: `reviveTime` 30 gives hp 0n, `reviveTime` 0 gives `maxHp`.
      this.change(qid, { reviveTime, hp: reviveTime > 0 ? 0n : this.worldBossDataDic.get(qid)?.maxHp });
      this.restartTick();
    });
    this.on(wire.ResReviveInformMsg, ({ qid, reviveInform }) => this.change(qid, { reviveInform }));
    this.on(wire.ResBossReviveWorldBossMsg, message => {
      closeDialogByType(DialogWindowType.ReviveBoss);
      MsgDispatcher.Instance.sendEvent(Message.WroldBoss_Revive, message);
    });
  }

  get getSoloBossData(): readonly wire.WorldBossPanelInfoBean[] {
    return this.worldBossArr;
  }

  askWorldBossesOnce(): void {
    // The flag is set on sending, not on the answer, so that several pages opened in a row ask
    // once between them.
    if (!this.m_isInit)
      this.send(new wire.ReqBossInfoMsg({ qids: q_world_boss_zone.values().map(row => row.q_id) }));
    this.m_isInit = true;
  }

  ReqWorldBossPanelInfo(qid: number, callback?: (panel: wire.ResWorldBossPanelInfoMsg) => void): void {
    this.ask(new wire.ReqWorldBossPanelInfoMsg({ qids: [qid] }), wire.ResWorldBossPanelInfoMsg, callback);
  }

  /** The road is the node's: the page from which it begins closes with the fight. */
  joinWorldBoss(bossId: number): void {
    const road = this.worldRoad;
    // The ranking is asked for only when the fight has ended the regular way for `isEnded`; the
    // result dialog is shown in both cases.
    const onFinish: WorldBossArguments['onFinish'] = (isEnded, rows, panel) => {
      if (isEnded) this.send(new wire.ReqDamageRankingWorldBossMsg({ qid: bossId }));
      showResultDialog(warResult(CopyTypeName.copyWorldBoss, panel, rows), services.windows.openWorldBosses);
    };
    // The page is described by a function, so the boss's hp are read when the road calls it and
    // not when this method is entered.
    road.join(new wire.ReqJoinWorldBossMsg({ qid: bossId }), () => ({
      page: SelectGodPageParam.buildBoss(this.bossInfoOf(bossId)),
      onEntered: entered => {
        road.check();
        // The fight can't start on entering alone: its arguments need the monsters, which come
        // with a message of their own.
        road.clientFight([ResGenSglMonWithHpMsg], monsters => {
          MsgDispatcher.Instance.sendEvent(Message.WorldBoss_COPY_FIGHT, {
            ...entered,
            monsters,
            bossId,
            onFinish,
          } satisfies WorldBossArguments);
          closeAll();
        });
      },
    }));
  }

  private bossInfoOf(bossId: number): BossInfo {
    const row = q_world_boss_zone.find(bossId);
    // A boss the server hasn't told of yet shows 0 of 0 hp. Without a table row there is neither
    // name nor level to give, and hp are all that is passed.
    const { hp = 0n, maxHp = 0n } = this.worldBossDataDic.get(bossId) ?? {};
    if (!row) return new BossInfo({ hp, maxHp });
    return new BossInfo({
      id: monsterOfBoss(row)?.q_id ?? 0,
      name: row.q_name,
      level: row.q_limit_lv,
      hp,
      maxHp,
    });
  }

  private change(qid: number, facts: Partial<wire.WorldBossPanelInfoBean>): void {
    // Writes into the shared object instead of replacing it, as a new object in the map would
    // leave the list with the old one. Unknown ids are ignored.
    const boss = this.worldBossDataDic.get(qid);
    if (boss) Object.assign(boss, facts);
  }

  private restartTick(): void {
    // Started even if nobody waits for a revival; the first tick then ends it.
    clock.loop(SECOND, this, this.tick);
    MsgDispatcher.Instance.sendEvent(Message.WorldBoss_RefreshData, 0);
  }

  private tick(): void {
    // Takes off the seconds that really passed, as a tick may come late. With 2 seconds left and 3
    // passed, `reviveTime` becomes 0, not -1, and the boss's panel is asked for. The filter leaves
    // out those already at 0, so each revival asks once.
    const passed = this.passed.take();
    for (const boss of this.worldBossArr.filter(({ reviveTime }) => reviveTime > 0)) {
      boss.reviveTime = Math.max(boss.reviveTime - passed, 0);
      if (!boss.reviveTime) this.ReqWorldBossPanelInfo(boss.qid);
    }
    // Must name the same owner and method as `clock.loop`. An empty list also ends the loop, since
    // `every` is true for it.
    if (this.worldBossArr.every(boss => boss.reviveTime <= 0)) clock.clear(this, this.tick);
  }
}
