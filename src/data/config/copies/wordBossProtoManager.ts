import { num, table } from '../table';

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
