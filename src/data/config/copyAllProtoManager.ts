import { numberPairs } from '../../framework/utils/text';
import { GodPictorialInfo } from '../../protocol/godRecords';
import { EnemyInfo } from '../enemyInfo';
import { _calculatePower, attributePower } from './fightPower';
import { q_lvattr_base, q_mgroup, q_monster_model, q_sglzone_mon_factor } from './monsterTables';
import { groupBy, type Id } from './table';
import { q_guild_boss_reward, q_guild_buff, q_sglzone_cfg, q_special_troop } from './zoneTables';

const DAILY_COPY = 1;
const STATUE_ENTRY = 4;
/** Gods of a troop without rules of its own. */
const TROOP_SIZE = 5;
/** Monsters that a preview has places for. */
const PREVIEW_SIZE = 5;

/** The zones and copies: where fights happen, and who waits there. */
export class CopyAllProtoManager {
  static readonly Instance = new CopyAllProtoManager();

  /** The zones on the tab of daily copies, in the order in which it shows them. */
  get sglzone_cfg_daily() {
    return dailyZones();
  }

  isPVEFight(zoneId: Id): boolean {
    return q_sglzone_cfg.find(zoneId)?.q_is_pvp === 0;
  }

  /** A god's fight power as it counts in a zone. */
  getFightPower(zoneId: Id, god: Pick<GodPictorialInfo, 'fightPower' | 'fightPowerPve'>): number {
    return this.isPVEFight(zoneId) ? god.fightPowerPve : god.fightPower;
  }

  get_max_fight_god_num(troopIndex: Id): number {
    return q_special_troop.find(troopIndex)?.q_god_max_cnt || TROOP_SIZE;
  }

  getGuildBossReward(zoneId: Id) {
    return this.getGuildBossRewardsByCopyType(zoneId)?.[0];
  }

  getGuildBossRewardsByCopyType(zoneId: Id) {
    return rewardsByZone().get(Number(zoneId));
  }

  getGuildBossBuffsByCopyType(zoneId: Id) {
    return buffsByZone().get(Number(zoneId));
  }

  /** The first monsters of "group,level,factor", with the fight power that players see. */
  getEnemys(text: string): EnemyInfo {
    const [group, level, factor] = text.split(',').map(Number);
    const models = monstersOf(group);
    const monsters = Array.from({ length: PREVIEW_SIZE }, (_, place) => {
      if (!models[place]) return undefined;
      const fightPower = CopyAllProtoManager.getMonsterPower(models[place], level, factor);
      return new GodPictorialInfo({ modelId: models[place], level, fightPower });
    });
    return Object.assign(new EnemyInfo(), { type: 1, monsters });
  }

  static readonly _calculatePower = _calculatePower;

  /** The fight power that players see of a monster, 0 when a row of it is missing. */
  static getMonsterPower(modelId: Id, level: Id, factorId: Id): number {
    const model = q_monster_model.find(modelId);
    const base = q_lvattr_base.find(level);
    const factor = q_sglzone_mon_factor.find(factorId);
    if (!model || !base || !factor) return 0;

    const amount = (base: number, ofModel: number, ofZone: number) => (base * ofModel * ofZone) / 10000 ** 2;
    let power =
      attributePower(2, amount(base.q_maxhp, model.q_r_maxhp, factor.q_r_maxhp_show)) +
      attributePower(10, amount(base.q_attack, model.q_r_attack, factor.q_r_attack_show)) +
      attributePower(12, amount(base.q_defence, model.q_r_defence, factor.q_r_defence));
    for (const [id, rate] of RATES) {
      power += attributePower(id, base[`q_${rate}`] + model[`q_r_${rate}`] + factor[`q_r_${rate}`]);
    }
    return Math.ceil(power);
  }
}

/** The rates that count for a monster's fight power, by attribute id. */
const RATES = [
  [121, 'hitRate'],
  [120, 'dodgeRate'],
  [122, 'critRate'],
  [123, 'antiCritRate'],
  [124, 'critdmgRate'],
  [114, 'dmgAddRate'],
  [115, 'dmgReduceRate'],
  [150, 'antiNegRate'],
] as const;

/** The models of a group, each as often as it stands there. */
export const monstersOf = (group: Id): number[] => placesOfGroup(q_mgroup.find(group)?.q_monGroup);

/** The same from the group's text. */
export const placesOfGroup = (text: string | null | undefined): number[] =>
  numberPairs(text).flatMap(([model, count = 1]) =>
    Array<number>(model ? count : Math.max(count, 1)).fill(model),
  );

const dailyZones = q_sglzone_cfg.derive(zones => [
  ...zones
    .filter(zone => zone.q_zonetype === DAILY_COPY)
    .sort((a, b) =>
      a.q_order > 0 || b.q_order > 0 ? b.q_order - a.q_order : a.q_limit_level - b.q_limit_level,
    ),
  ...zones.filter(zone => zone.q_zonetype === STATUE_ENTRY),
]);

const rewardsByZone = q_guild_boss_reward.derive(rewards => groupBy(rewards, reward => reward.q_type));
const buffsByZone = q_guild_buff.derive(buffs => groupBy(buffs, buff => buff.q_type));
