import { GetNumArray } from '../../../framework/utils/text';
import { monstersOf } from '../copyAllProtoManager';
import { q_monster_model } from '../monsterTables';
import { loc, num, type Row, table, txt } from '../table';

/** The ids run from 1 without gaps. */
export const q_world_boss_zone = table('q_world_boss_zone', {
  q_id: num,
  q_name: loc,
  q_limit_lv: num,
  /** "group,level" */
  q_boss: txt,
  /** Drops: for the most damage, and for every fight. */
  q_top_damage_reward: num,
  q_fight_reward: num,
  q_bgColor: num,
});
export type WorldBossRow = Row<typeof q_world_boss_zone>;

export const monsterOfBoss = ({ q_boss }: WorldBossRow) =>
  q_monster_model.find(monstersOf(GetNumArray(q_boss)[0])[0]);

/** What it costs to bring a world boss back early, by the seconds that he would still be away. */
export const q_world_boss_renprice = table('q_world_boss_renprice', {
  q_id: num,
  q_timeMin: num,
  q_timeMax: num,
  q_price: num,
});

export class WordBossProtoManager {
  static readonly Instance = new WordBossProtoManager();

  getPrice(secondsLeft: number): number {
    const fits = q_world_boss_renprice
      .values()
      .find(row => row.q_timeMin <= secondsLeft && secondsLeft <= row.q_timeMax);
    return fits?.q_price ?? 0;
  }
}
