/*
 * Fights one attempt at a boss whose hit points the server keeps. Damage gathers in unreported,
 * and tellDamage sends it at the start, then periodically, and once more at the end. In return the
 * server's updates lower the boss's hit points here. However the fight is decided, askForResult
 * stops it and sends a request; the result comes as an end panel, which onEndPanel passes to
 * onFinish.
 */
import { D3Const } from '../../d3/core/d3Const';
import { END_PANELS, type EndPanelMsg, endStatusOf } from '../../data/zoneFights/endPanels';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { lang } from '../../framework/utils/lang';
import { clock } from '../../platform/clock';
import {
  ReqDamageRankingWorldBossMsg,
  ReqDamageWorldBossMsg,
  ResDamageRankingWorldBossMsg,
  ResWorldBossInfoUpdateMsg,
} from '../../protocol/worldBoss';
import { ReqLeaveSglZoneMsg, ReqSglZoneFailMsg, type SglMonWithHpInfo } from '../../protocol/zoneFight';
import type { Outcome } from '../base/fightEnding';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import type { ShowRecord } from '../records';
import { CopyFight } from '../zone/copyFight';
import { CopyUtil } from '../zone/copyUtil';
import { EndType } from '../zone/endRecord';
import { makeEnemy, standInFormation } from '../zone/enemyTeam';

/** `isEnded` is off for a player who has left. */
export type OnWorldBossFinish = (isEnded: boolean, injuries: ShowRecord[], panel: EndPanelMsg) => void;

const LIMIT_SECONDS = 60;
/** Milliseconds between two reports of damage. */
const REPORT_PERIOD = 2000;
/** What one report can carry. */
const MOST_DAMAGE = 2 ** 31 - 1;

const hub = MsgDispatcher.Instance;

/** One attempt at a boss of the world. The server keeps his hit points, and tells the result. */
export class WorldBossFight extends CopyFight {
  protected override readonly endsByDeaths = true;
  m_boss: Player3D | null = null;
  /**
   * Set by stop and not taken back: from then on blows aren't counted and no further request for a
   * result goes out.
   */
  m_end = false;
  /**
   * Damage to the boss since the last report. It may hold a fraction, which tellDamage rounds up.
   */
  private unreported = 0;
  private hasLeft = false;
  private injuries: ShowRecord[] = [];

  constructor(
    private readonly bossId: number,
    private readonly monster: SglMonWithHpInfo | undefined,
    private readonly onFinish: OnWorldBossFinish,
  ) {
    super();
    this.rules.team2IgnorePerInjure = true;
    // Listening starts with the constructor, before the fight begins, and ends with the result or
    // in onDelete.
    hub.addNetListen(this, this.onEndPanel, ...END_PANELS);
    hub.addNetListen(this, this.onRanking, ResDamageRankingWorldBossMsg);
    hub.addNetListen(this, this.onOthersDamage, ResWorldBossInfoUpdateMsg);
  }

  override beginFight() {
    const { page } = fightScreen;
    this.bars.countHpMaxTeam1();
    this.makeBoss();
    this.bars.updateGodInfo(true);
    this.bars.startUpdateUIHp();
    page.setInjureRankByName(null);
    this.keepsDamage();
    page.setListTitle(lang('hurtRank'), '');
    page.dragonSkill.showAll();
    // No damage has gathered yet, so this call just fetches the ranking without waiting for the
    // first period.
    this.tellDamage();
    clock.loop(REPORT_PERIOD, this, this.tellDamage);
    this.countdown.beginUILimitTime(LIMIT_SECONDS);
    super.beginFight();
  }

  override onPeopleBeInjure(fighter: Player3D, damage: number) {
    if (fighter === this.m_boss && !this.m_end) this.unreported += damage;
  }

  override onDecided(outcome: Outcome) {
    if (outcome === 'left') {
      // Leaving after the fight has stopped doesn't count as having left: if the time ran out
      // first, onFinish still gets true.
      this.hasLeft = !this.m_end;
      this.askForResult(new ReqLeaveSglZoneMsg());
    } else if (outcome === 'timeOver') this.giveUp();
    // with the next frame: the blow that has ended it may not be counted yet
    else clock.once(1, this, this.giveUp);
  }

  override onDelete() {
    if (this.isDeleted) return;
    hub.removeNetListen(this);
    this.m_boss?.onDelete();
    super.onDelete();
  }

  private makeBoss() {
    if (!this.monster) return;
    const { monCombinMId: key, hp, maxHp } = this.monster;
    const boss = makeEnemy(this, key.monModelId, key.lvAttrId, key.zoneFactorId, { isBoss: true });
    if (!boss) return;
    boss.teamPos = 1;
    standInFormation(boss, D3Const.ENEMY_BEGIN_X, D3Const.ENEMY_BEGIN_Z, true);
    // The boss starts as wounded as the server says: with maxHp 1000 and hp 400 he gets a maximum
    // of 1000, then 400 as his present value.
    boss.health.setHpData(Number(maxHp));
    boss.health.setHp(Number(hp));
    boss.look.getFootLight().showFootLightBoss();
    boss.mind.initLogicFSM();
    this.addPlayer(boss);
    this.m_boss = boss;
    this.bars.setFightMaxHpCountByHp(boss.health.getHpMax());
    this.bars.setHpMaxTeam2(boss.health.getHpMax());
    fightScreen.page.setEnemyName(boss.identity.getMonsterCfg()?.q_name ?? '');
    CopyUtil.playBossComing();
  }

  private tellDamage() {
    const bossId = this.monster?.monsterId;
    // Splits what is too large for one message: 3000000000 goes out as 2147483647 and 852516353.
    // Without damage nothing is sent.
    for (let left = Math.ceil(this.unreported); left > 0; left -= MOST_DAMAGE)
      hub.sendNetData(new ReqDamageWorldBossMsg({ bossId, damage: Math.min(left, MOST_DAMAGE) }));
    this.unreported = 0;
    if (!this.m_end) hub.sendNetData(new ReqDamageRankingWorldBossMsg({ qid: this.bossId }));
  }

  private onRanking(ranking: ResDamageRankingWorldBossMsg) {
    if (ranking.qid === this.bossId) fightScreen.page.setInjureRankByName(ranking);
  }

  /** Whether their blows have killed him, the server tells with the result. */
  private onOthersDamage({ listBossUpdate }: ResWorldBossInfoUpdateMsg) {
    const state = listBossUpdate.find(({ qid }) => qid === this.bossId);
    const boss = this.m_boss;
    if (!state || !boss || this.m_end || boss.isDie()) return;
    // The server doesn't know the unreported damage yet, so it is taken off its value: with 800
    // there and 50 unreported, a boss at 900 here falls to 750, while one at 700 stays, as this
    // never heals him. The floor of 1 keeps him from dying by others' blows.
    boss.health.setHp(Math.min(boss.health.getHp(), Math.max(Number(state.hp) - this.unreported, 1)));
  }

  private giveUp() {
    this.askForResult(new ReqSglZoneFailMsg());
  }

  private askForResult(request: object) {
    if (this.m_end) return;
    // Comes before the request, so that the last damage is sent ahead of it.
    this.stop();
    this.telling.tell(() => hub.sendNetData(request));
  }

  private stop() {
    // Set first, so that the closing tellDamage sends the remaining damage but asks for no
    // ranking.
    this.m_end = true;
    clock.clear(this, this.tellDamage);
    this.countdown.stopUILimitTime();
    this.injuries = this.reports.buildInjureRecord();
    this.sendEndRecord(EndType.other);
    this.sendFightEndCheckInfoOnCopy();
    this.tellDamage();
    this.onFightOver();
  }

  private onEndPanel(panel: EndPanelMsg) {
    if (endStatusOf(panel).zoneModelId !== this.zoneModelId) return;
    hub.removeNetListen(this);
    this.telling.stopTelling();
    // The server may end the fight unasked. Then it is stopped here, which also fills the injuries
    // that onFinish gets.
    if (!this.m_end) this.stop();
    this.onFinish(!this.hasLeft, this.injuries, panel);
  }
}
