import { q_bot_base, q_bot_facade, q_bot_name, q_botlv_attbase } from '../../src/data/config/botTables';
import { rows } from './content';
import { heroes } from './heroes';
import { portraits } from './portraits';
import { say } from './say';

// What the robots of all arenas are made of.

/** Rows 1 to 24. */
export const robotNames = [
  say('Ashwalker', 'Пеплоход'),
  say('Briar', 'Терновник'),
  say('Copperhand', 'Медная Рука'),
  say('Dawnsong', 'Песнь Зари'),
  say('Elmshade', 'Тень Вяза'),
  say('Frostbell', 'Иней'),
  say('Gale', 'Шквал'),
  say('Hazelnut', 'Орешек'),
  say('Ironleaf', 'Железный Лист'),
  say('Juniper', 'Можжевельник'),
  say('Kestrel', 'Пустельга'),
  say('Lantern', 'Фонарь'),
  say('Mossback', 'Мшистый'),
  say('Nettle', 'Крапива'),
  say('Owlet', 'Совёнок'),
  say('Pebble', 'Камешек'),
  say('Quill', 'Перо'),
  say('Redwing', 'Краснокрыл'),
  say('Saffron', 'Шафран'),
  say('Thistle', 'Чертополох'),
  say('Umber', 'Умбра'),
  say('Vesper', 'Вечерний'),
  say('Wren', 'Крапивник'),
  say('Yarrow', 'Тысячелистник'),
];
export const ROBOT_TOP_LEVEL = 120;
export const robotStars = (level: number) => 3 + Math.floor(level / 30);
export const portraitOf = (hero: number) => portraits.find(portrait => portrait.hero === hero)?.id ?? 0;

rows(
  q_bot_name,
  robotNames.map((q_robot_name, i) => ({ q_id: i + 1, q_robot_name })),
);

// A robot's god and a robot's look both have the id of a hero.
rows(
  q_bot_base,
  heroes.map(({ id }) => ({ q_id: id, q_modelId: id })),
);
rows(
  q_bot_facade,
  heroes.map(({ id, woman }) => ({ q_id: id, q_avatarId: portraitOf(id), q_gender: woman ? 2 : 1 })),
);

// By level.
rows(
  q_botlv_attbase,
  Array.from({ length: ROBOT_TOP_LEVEL }, (_, i) => ({
    q_id: i + 1,
    q_show_lv: i + 1,
    q_god_star: robotStars(i + 1),
  })),
);
