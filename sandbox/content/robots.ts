import { q_bot_base, q_bot_facade, q_bot_name, q_botlv_attbase } from '../../src/data/config/botTables';
import { rows } from './content';
import { heroes } from './heroes';
import { portraits } from './portraits';
import { say } from './say';

// What the robots of all arenas are made of.

/** Rows from 1 on: enough that no two robots of the arena share a name. */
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
  say('Acorn', 'Жёлудь'),
  say('Birch', 'Берёза'),
  say('Cinder', 'Уголёк'),
  say('Dewdrop', 'Росинка'),
  say('Echo', 'Эхо'),
  say('Flint', 'Кремень'),
  say('Gorse', 'Дрок'),
  say('Heron', 'Цапля'),
  say('Icicle', 'Сосулька'),
  say('Jackdaw', 'Галка'),
  say('Kelp', 'Ламинария'),
  say('Lark', 'Жаворонок'),
  say('Minnow', 'Пескарь'),
  say('Newt', 'Тритон'),
  say('Otter', 'Выдра'),
  say('Plover', 'Ржанка'),
  say('Quartz', 'Кварц'),
  say('Rowan', 'Рябина'),
  say('Sorrel', 'Щавель'),
  say('Tansy', 'Пижма'),
  say('Urchin', 'Ёжик'),
  say('Violet', 'Фиалка'),
  say('Willow', 'Ива'),
  say('Yew', 'Тис'),
  say('Zephyr', 'Зефир'),
  say('Alder', 'Ольха'),
  say('Badger', 'Барсук'),
  say('Cricket', 'Сверчок'),
  say('Drizzle', 'Морось'),
  say('Finch', 'Зяблик'),
  say('Garnet', 'Гранат'),
  say('Heather', 'Вереск'),
  say('Ivy', 'Плющ'),
  say('Lynx', 'Рысь'),
  say('Magpie', 'Сорока'),
  say('Nutmeg', 'Мускат'),
];
/**
 * The level of those at the top of each ranking, whose heroes have all gone through the divine fire. A veteran doesn't beat
 * them before his have done the same.
 */
export const CHAMPION_LEVEL = 150;
export const CHAMPIONS = 3;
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

rows(
  q_botlv_attbase,
  Array.from({ length: CHAMPION_LEVEL }, (_, i) => ({
    q_id: i + 1,
    q_show_lv: i + 1,
    q_god_star: robotStars(i + 1),
  })),
);
