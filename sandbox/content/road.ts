import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_monster_pos_cfg } from '../../src/data/config/monsterTables';
import { q_sglzone_cfg, q_story_sglzone } from '../../src/data/config/zoneTables';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

// The fight on the road, its bosses, and the fights of the story.

/** Where packs wait: along the way through the meadow, and at the rim of its round place. */
const points = [
  [5001, -4, 14],
  [5002, -3, -22],
  [5003, -8, -38],
  [5004, -12, 0],
  [5005, 7, 32],
  [5006, 11, -4],
] as const;
/** Across from the player's troop. */
export const STORY_POINT = 5401;

rows(q_monster_pos_cfg, [
  ...points.map(([q_id, q_pos_x, q_pos_y]) => ({ q_id, q_pos_x, q_pos_y })),
  { q_id: STORY_POINT, q_pos_x: 6, q_pos_y: -16 },
]);

rows(q_sglzone_cfg, [{ q_zoneid: 0, q_auto_relive_time: -1 }]);

rows(
  q_globalcfg,
  Object.entries({
    1400002: points.map(([id]) => id).join(';'),
    1000614: '10001,1000;0;500|10002,500;1000', // the first bosses soon meet a big skill
    1000615: '20001,5', // the second land takes a player of level 5
    1000619: '110,2000;102,2000', // attack and life for whoever is stuck
    1001406: 20002, // from here on boss follows boss, without a look at the troop
  }).map(([q_id, value]) => ({ q_id, q_val: String(value) })),
);

/** The tutorial knows the stories 1 to 4. */
rows(
  q_story_sglzone,
  [1, 2, 3, 4].map(q_id => ({
    q_id,
    q_mon_info: `${100 + q_id},1,1`,
    q_mon_pos: STORY_POINT,
    q_limit_time: 90,
    q_rage: '0,1000;2,500',
    q_show_lv: 1,
  })),
);

texts({
  zz101: say('Your heroes rest for another {0} s.', 'Герои отдыхают ещё {0} с.'),
  zz102: say('This boss waits until you are level {0}.', 'Этот босс ждёт, пока вы достигнете уровня {0}.'),
  zz103: say('You have beaten every boss there is!', 'Все боссы уже побеждены!'),
  1300: say('Against this boss, tap the cards yourself.', 'Против этого босса нажимайте на карты сами.'),
});
