/*
 * Runs a timed attempt at a guild boss in which the damage done is the result. Each hit on the
 * boss raises m_tempInjure, which then fires the buff and reward rows it has reached and, at the
 * highest reward row, wins the fight. A loop meanwhile shows the progress and a ranking made of
 * the server's answer plus this attempt's damage. At the end tellDamage uploads the total, and the
 * answer goes to the finish callback.
 */
import { askServer } from '../../core/orders';
import { q_sgl_zone_drop } from '../../data/config/copies/dropOutManager';
import { CopyAllProtoManager } from '../../data/config/copyAllProtoManager';
import { ModeTextProtoManager } from '../../data/config/modeTextProtoManager';
import type { Row } from '../../data/config/table';
import { type q_guild_boss_reward, type q_guild_buff, q_guild_zone } from '../../data/config/zoneTables';
import { H5Console } from '../../framework/h5Console';
import { lang } from '../../framework/utils/lang';
import { GetNumArray, numberPairs, split } from '../../framework/utils/text';
import { clock } from '../../platform/clock';
import {
  GuildBossDamageBean,
  ReqFbEndRewardMsg,
  ReqGuildBossHurtTopsMsg,
  ResGuildBossHurtTopsMsg,
} from '../../protocol/guildBoss';
import { ResEndPanelItemsGodsMsg, type ResSglZoneCountDownMsg } from '../../protocol/zoneFight';
import { TEAM_ENEMY } from '../constants';
import { DropFuncParam, DropItemParam } from '../field/dropItemManager';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import type { ShowRecord } from '../records';
import { showRandom } from '../showRandom';
import { DamageFight } from './damageFight';

export type OnGuildBossFinish = (
  bossId: number,
  injuries: ShowRecord[],
  panel: ResEndPanelItemsGodsMsg,
) => void;
type Reward = Row<typeof q_guild_boss_reward>;

const zones = CopyAllProtoManager.Instance;

const PROGRESS_PERIOD = 1000;
const DROP_GROUP = 1;
/** Rewards land so far from the boss at most along each axis, and so far at least. */
const Landing = { reach: 12, distance: 5, tries: 100 } as const;

/** One attempt at the guild's boss. What counts is the damage: it earns rewards, and makes the boss stronger. */
export class GuildBossFight extends DamageFight {
  m_config: Row<typeof q_guild_zone> | undefined;
  /** The damage that ends the fight; 0 for none. */
  m_bossMaxHurt = 0;
  /** The rows that haven't fired yet. */
  private m_buffCfgList: Row<typeof q_guild_buff>[] | undefined;
  private m_rewardCfgList: Reward[] | undefined;
  /** What the guild has done to the boss before this attempt. */
  private ranking: ResGuildBossHurtTopsMsg | null = null;
  private m_onFinish: OnGuildBossFinish | null = null;

  /** "item,count;item,count" of a drop's text, without its flags. */
  static analyzeReward(text: string | undefined): string {
    // Empty entries, as a closing semicolon leaves them, are dropped, and so is everything after
    // the second value: "12,3,1;15,2;" becomes "12,3;15,2".
    return split(text, ';')
      .filter(Boolean)
      .map(entry => split(entry, ',').slice(0, 2).join(','))
      .join(';');
  }

  setCopyInfo(_countdown: ResSglZoneCountDownMsg, onFinish: OnGuildBossFinish) {
    this.m_onFinish = onFinish;
  }

  override beginFight() {
    const { page } = fightScreen;
    // This comes first because it finds m_config, from which the boss id for the ranking and the
    // time limit below are taken.
    this.refreshRound();
    this.bars.updateGodInfo(false);
    this.bars.startUpdateUIHp();
    // Clears the ranking until the server has answered.
    page.setInjureRankByName(null);
    this.askRanking();
    const description = ModeTextProtoManager.Instance.get_q_cfgzone_desc(this.getZoneRow()?.q_desc_id ?? 0);
    page.setListTitle(lang('hurtRank'), description ?? '');
    // The loop belongs to this fight and is stopped in tellDamage with the same owner and method;
    // both have to match.
    clock.loop(PROGRESS_PERIOD, this, this._updateUIGuildBossInfo);
    this.countdown.beginUILimitTime(this.m_config?.q_limit_time ?? 0);
    page.handlerGuildBoss();
    this._updateUIGuildBossInfo();
    page.dragonSkill.showAll();
    super.beginFight();
  }

  refreshRound() {
    this.bars.countHpMaxTeam1();
    this.m_config = q_guild_zone.find(this._zoneMessage?.subModelId);
    this.makeBoss(this.m_config?.q_boss, this.m_config?.q_mon_pos);
  }

  // damage

  private askRanking() {
    askServer(this, new ReqGuildBossHurtTopsMsg({ qid: this.bossId }), ResGuildBossHurtTopsMsg, ranking => {
      this.ranking = ranking;
      // The answer may come after the fight has been deleted, and then the page must not be
      // touched.
      if (!this.isDeleted) this.showRanking();
    });
  }

  /** The server hears of this attempt's damage at its end only. */
  private showRanking() {
    // The progress loop calls this too, possibly before the server has answered.
    if (!this.ranking) return;
    const { qid, tops, mine } = this.ranking;
    // A fraction has to go before BigInt, which throws on one. With 1000 from before and 250.7
    // now, the row shows 1250.
    const damage = mine.damage + BigInt(Math.floor(this.m_tempInjure));
    const own = new GuildBossDamageBean({ ...mine, damage });
    const isMine = ({ role }: GuildBossDamageBean) => role.roleId === mine.role.roleId;
    // The server's row for the player is taken out, as the newer one replaces it; otherwise the
    // player would be listed twice.
    const others = tops.filter(top => !isMine(top));
    // A player without any damage isn't put in the list, but is still passed as mine.
    fightScreen.page.setInjureRankByName(
      new ResGuildBossHurtTopsMsg({ qid, tops: damage ? [...others, own] : others, mine: own }),
    );
  }

  override onPeopleBeInjure(fighter: Player3D, damage: number) {
    super.onPeopleBeInjure(fighter, damage);
    // Hits on the player's own team or on enemies other than the boss don't count, nor does
    // anything after the end.
    if (this.m_end || fighter.teamID !== TEAM_ENEMY || !fighter.isBoss) return;
    this.m_tempInjure += damage;
    this._handleInjureBuff(fighter);
    this._handleInjureReward(fighter);
    // This has to follow _handleInjureReward: the limit is worked out there, on the first hit that
    // counts. Before that it is 0, which would read as no limit.
    if (!this.m_bossMaxHurt || this.m_tempInjure < this.m_bossMaxHurt) return;
    H5Console.log(`The guild's boss has taken all that counts: ${this.m_tempInjure}`);
    this.ending.decide('won');
  }

  _handleInjureBuff(boss: Player3D) {
    this.m_buffCfgList ??= this._initBuffCfg();
    // The reached rows have left the list before the first buff is given, so a hit that a buff
    // might cause can't fire them again.
    for (const row of this.takeReached(this.m_buffCfgList))
      this._handleBuffToBoss(GetNumArray(row.q_buff), boss);
  }

  _handleInjureReward(boss: Player3D) {
    this.m_rewardCfgList ??= this._initDropRewardCfg();
    for (const row of this.takeReached(this.m_rewardCfgList)) this._dropReward(row, boss);
  }

  _initBuffCfg() {
    // A copy, because takeReached removes rows from it; the array that the manager hands out stays
    // whole.
    return [...(zones.getGuildBossBuffsByCopyType(this.bossId) ?? [])];
  }

  _initDropRewardCfg() {
    const rows = [...(zones.getGuildBossRewardsByCopyType(this.bossId) ?? [])];
    // The largest reward threshold ends the fight, whatever the order of the rows. The leading 0
    // covers a boss without rewards, for which Math.max would otherwise give -Infinity.
    this.m_bossMaxHurt = Math.max(0, ...rows.map(row => row.q_boss_hurted));
    H5Console.log(`Damage to the guild's boss counts up to ${this.m_bossMaxHurt}`);
    return rows;
  }

  _dropReward({ q_box }: Reward, boss: Player3D) {
    const drops = this.field.getDropItemManager();
    const [fromX, fromZ] = [boss.getX(), boss.getZ()];
    const staying = { showMapItem: true, needFly: false, autoDelete: false, playSlideAni: true };
    const items = GuildBossFight.analyzeReward(q_sgl_zone_drop.get(q_box)?.q_show);
    // Each item is prepared and dropped by itself, so that it gets a landing point of its own.
    for (const [id, count] of numberPairs(items)) {
      drops.setDropItemInfoWithParam([new DropItemParam(id, count)], DROP_GROUP);
      drops.prepareDrop(1, DROP_GROUP);
      const landing = this._randomDropItemPos(fromX, fromZ);
      drops.drop(new DropFuncParam({ ...staying, ...landing, fromX, fromZ, dropGroup: DROP_GROUP }));
    }
  }

  _randomDropItemPos(x: number, z: number) {
    const near = (middle: number) =>
      Math.round(showRandom.number(middle - Landing.reach, middle + Landing.reach));
    for (let tries = 1; ; tries++) {
      const point = { x: near(x), z: near(z) };
      // Points too near are thrown again: from a boss at 0,0 the point 2,2 is about 2.8 away and
      // is refused, while 4,3 is exactly 5 away and will do. The last try is taken however near it
      // is, so the loop is sure to end.
      if (tries === Landing.tries || Math.hypot(point.x - x, point.z - z) >= Landing.distance) return point;
    }
  }

  _updateUIGuildBossInfo() {
    fightScreen.page.handlerProcess(this.bossId, Math.floor(this.m_tempInjure));
    this.showRanking();
  }

  // the end

  override onServerTimeOver() {
    this.ending.decide('timeOver');
  }

  protected tellDamage(injuries: ShowRecord[]) {
    this.uploadBossInjureOnEnd(injuries);
    // Shows the final damage once more before the loop stops, since its last run may lie up to a
    // period back.
    this._updateUIGuildBossInfo();
    clock.clear(this, this._updateUIGuildBossInfo);
  }

  uploadBossInjureOnEnd(injuries: ShowRecord[]) {
    const hurt = BigInt(Math.floor(this.m_tempInjure));
    H5Console.log(`The guild's boss ${this.bossId} has taken ${hurt}`);
    // The request is built outside the closure, so that it carries the damage as it stood at the
    // end, whenever the closure runs.
    const request = new ReqFbEndRewardMsg({ qid: this.bossId, hurt });
    this.telling.tell(() =>
      askServer(this, request, ResEndPanelItemsGodsMsg, panel =>
        this.m_onFinish?.(this.bossId, injuries, panel),
      ),
    );
  }

  /** Known before the boss is made, for a player who leaves at once. */
  private get bossId(): number {
    // Falls back on the zone message's id while refreshRound hasn't found the config row, and on 0
    // without either.
    return this.m_config?.q_id ?? this._zoneMessage?.subModelId ?? 0;
  }

  /** Takes the rows whose damage has been done out of the list. */
  private takeReached<R extends { q_boss_hurted: number }>(rows: R[]): R[] {
    // The rows are gathered first and removed after, as removing them during the walk would skip
    // some. At 600 damage, rows for 100 and 500 are returned and one for 900 stays.
    const reached = rows.filter(row => row.q_boss_hurted <= this.m_tempInjure);
    for (const row of reached) rows.splice(rows.indexOf(row), 1);
    return reached;
  }
}
