/*
 * Builds the missions of one round of an activity on top of lasting tallies, one for each key
 * under the round's name. Rewards mark in their tally that they were taken, and tasks add points
 * to a shared tally when theirs is handed over. The missions hold the state of the moment they
 * were built, so they are built anew to show a change.
 */
import type { InnerTask } from '../../../src/data/config/activities/innerActivityTables';
import { InnerWidgetType, POINTS_MISSION } from '../../../src/data/nodes/activities/innerActivityInfo';
import { chores, TASK_POINTS } from '../../content/innerActivities';
import { lasting, tally } from '../activities/running';
import type { Turn } from '../handlers';
import { award, type Goods } from '../wallet';
import { progressOf } from './calendar';
import { counter, type InnerMission, innerState } from './running';

export const midnight = ({ world }: Turn) => world.beginOf(world.day + 1);

/** What a player has earned and taken in one round of an activity, until it ends. The name tells the round from all others. */
export function ledger(turn: Turn, name: string, end: number) {
  const count = (key: string | number) => tally(turn, lasting(`${name} ${key}`));
  const points = count('points');

  // The key tells apart rewards that share an id. Two with the same key would count as taken
  // together.
  function reward(type: number, id: number, goods: Goods, isEarned: boolean, key: string | number = id) {
    const taken = count(key);
    return {
      type,
      id,
      widget: { type: InnerWidgetType.button as number, state: innerState(isEarned, !!taken.value) },
      until: end,
      press(handOver = (all: Goods) => award(turn, all)): boolean {
        if (!isEarned || taken.value) return false;
        // Marked before the goods go out, and read anew at each press, so a second press of the
        // same mission gives nothing.
        taken.value = 1;
        handOver(goods);
        return true;
      },
    };
  }

  return {
    count,
    points,
    reward,
    pointsMission: () => counter(POINTS_MISSION, points.value),

    /** A daily one counts the deeds of the day, and can be done again on the next. */
    task(
      type: number,
      { q_id, q_reward, q_target_values }: InnerTask,
      isOpen: boolean,
      isDaily = false,
    ): InnerMission {
      // A task that isn't open shows no progress, whatever the player has done.
      const value = isOpen ? progressOf(turn, chores.get(q_id)!, isDaily) : 0;
      // With the day in the key, task 12 on day 300 is kept as `12 300`, and has a fresh tally on
      // day 301.
      const key = isDaily ? `${q_id} ${turn.world.day}` : q_id;
      const { widget, press } = reward(type, q_id, q_reward, value >= q_target_values, key);
      return {
        type,
        id: q_id,
        widget: { ...widget, type: InnerWidgetType.buttonProgress, value },
        until: isDaily ? midnight(turn) : end,
        press(handOver) {
          // Points come only with a reward that was really given. They are added here even when
          // `handOver` puts the goods aside.
          if (press(handOver)) points.value += TASK_POINTS;
        },
      };
    },
  };
}
