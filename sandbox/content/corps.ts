/*
 * Fills the legion's tables as the module loads: thirty levels, the goods it accepts, two prompts
 * and the page's labels. The levels are computed from their number, so `lands` and `TIER` together
 * decide how many there are, and one more land adds ten levels.
 */
import { q_goods, q_legion } from '../../src/data/config/honourProtoManagers';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

/** Ten levels to each tier of soldiers, and a land for each tier. */
const lands = ['meadow', 'dunes', 'snow'];
const TIER = 10;
export const LEGION_LEVELS = lands.length * TIER;

rows(
  q_legion,
  Array.from({ length: LEGION_LEVELS }, (_, i) => {
    const level = i + 1;
    // Counts finished tiers, while the land goes by `i`. Level 10 is thus still meadow but already
    // earns `;122,150`, and level 9 has no 122 part. Level 30 gets 450 and stays in snow; with
    // `level` instead of `i` it would reach past the end of `lands`.
    const tiers = Math.floor(level / TIER);
    // Level 29 has a q_reward_max of 2900, the last level 0. The daily maximum climbs by 100 every
    // fifth level: 300 at level 4, 400 at 5, 900 at 30.
    return {
      q_id: level,
      q_map_name: lands[Math.floor(i / TIER)],
      q_atrrs: `10,${15 * level};2,${200 * level};12,${5 * level}${tiers ? `;122,${150 * tiers}` : ''}`,
      q_reward_max: level < LEGION_LEVELS ? 100 * level : 0,
      q_reward_daily_max: 300 + 100 * Math.floor(level / 5),
    };
  }),
);

/** Soldiers like bread better than mushrooms, and are glad of what the mines yield. */
rows(q_goods, [
  { q_id: 1, q_goods_id: 1500460001, q_quantity: 1, q_obtain: 20 },
  { q_id: 2, q_goods_id: 1500460004, q_quantity: 1, q_obtain: 5 },
  { q_id: 3, q_goods_id: 1500450100, q_quantity: 10, q_obtain: 10 },
  { q_id: 4, q_goods_id: 1500450110, q_quantity: 10, q_obtain: 15 },
  { q_id: 5, q_goods_id: 1500450120, q_quantity: 5, q_obtain: 15 },
  { q_id: 6, q_goods_id: 1500450130, q_quantity: 3, q_obtain: 15 },
]);

rows(q_prompt_def, [
  {
    q_id: 235001,
    q_text: say('That is more than the legion takes today.', 'Столько легион сегодня не примет.'),
  },
  { q_id: 235002, q_text: say('The legion has had enough for today.', 'На сегодня легиону хватит.') },
]);

texts({
  125001: say('My legion', 'Ваш легион'),
  125002: say('Experience today: {0}', 'Опыт за сегодня: {0}'),
  125004: say('Now', 'Сейчас'),
  125006: say('Next', 'Далее'),
  125007: say('Supplies', 'Припасы'),
  125008: say('Hand over', 'Отдать'),
  125009: say('Each share gives {0} experience.', 'Каждая доля даёт {0} опыта.'),
  125010: say('Experience +{0}', 'Опыт +{0}'),
  125011: say('A new level!', 'Новый уровень!'),
  125012: say('A new rank!', 'Новый ранг!'),
  125013: say('Experience a day', 'Опыт в день'),
});
