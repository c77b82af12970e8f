/*
 * Puts the guide to growing stronger into its tables as soon as the module is imported. The rows
 * cover ways to strengthen heroes, where four resources come from, and two suggested troops; the
 * labels go to the shared texts. Where a resource is found is spelled with the ids of `ways`, so
 * this guide follows that list. Only the ids of the growth ways are exported, for code that has to
 * point at one of them.
 */
import { q_getres_desc, q_steertroop, q_stronger_way } from '../../src/data/config/honourProtoManagers';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';
import { ways } from './ways';

/**
 * The q_id values of the q_stronger_way rows below. Rows and importers both read them from here,
 * so a number can change in one place.
 */
export const GrowthWay = { levels: 1, stars: 2, marks: 3 } as const;

rows(q_stronger_way, [
  {
    q_id: GrowthWay.levels,
    q_Icon: 'bianqiang_way_potion',
    q_modelName: say('Levels of heroes', 'Уровни героев'),
    q_model_descid: say('The cheapest way to hit harder.', 'Самый дешёвый способ бить сильнее.'),
    q_jump: 20002,
  },
  {
    q_id: GrowthWay.stars,
    q_Icon: 'bianqiang_way_star',
    q_modelName: say('Stars of heroes', 'Звёзды героев'),
    q_model_descid: say('Each star lets a hero grow further.', 'Больше звёзд — выше предел уровня.'),
    q_jump: 20003,
  },
  {
    q_id: GrowthWay.marks,
    q_Icon: 'bianqiang_way_crown',
    q_modelName: say('Marks of rank', 'Знаки чина'),
    q_model_descid: say('They help all heroes at once.', 'Помогают всем героям сразу.'),
    q_jump: 107,
  },
]);

/**
 * Writes each source as a pair ending in 1 and joins the pairs with semicolons: sources 5 and 8
 * would give "5,1;8,1", and no sources an empty string. A source that needs another second number
 * has to be appended by hand, as the diamonds row does with its 0.
 */
const from = (...sources: number[]) => sources.map(way => `${way},1`).join(';');

rows(q_getres_desc, [
  {
    q_id: 1,
    q_Icon: 'coins',
    q_itemName: say('Gold', 'Золото'),
    q_item_descid: say('Nearly everything that grows wants some.', 'Нужно почти всему, что растёт.'),
    q_getways: from(ways.campaign, ways.tasks),
  },
  {
    q_id: 2,
    q_Icon: 'crystal',
    q_itemName: say('Hero experience', 'Опыт героев'),
    q_item_descid: say('Raises the levels of heroes.', 'Повышает уровни героев.'),
    q_getways: from(ways.campaign, ways.tasks),
  },
  {
    q_id: 3,
    q_Icon: 'ore',
    q_itemName: say('Rising stones', 'Камни прорыва'),
    q_item_descid: say('Each breakthrough lets a hero grow further.', 'Прорыв повышает предел уровня героя.'),
    // The market has some on few days only.
    q_getways: from(ways.stoneDungeon, ways.campaign, ways.tasks),
  },
  {
    q_id: 4,
    q_Icon: 'diamond',
    q_itemName: say('Diamonds', 'Алмазы'),
    q_item_descid: say('For summons, and for those who can’t wait.', 'Для призыва и для нетерпеливых.'),
    q_getways: `${from(ways.tasks, ways.calendar)};${ways.diamonds},0`,
  },
]);

// In q_gods semicolons part the entries and commas the fields of one entry. Entries have one to
// three fields, so the later ones are optional.
rows(q_steertroop, [
  {
    q_id: 1,
    q_name: say('The wall', 'Стена'),
    q_troop_descid: say('Stands until the enemy gets tired.', 'Стоит, пока враг не устанет.'),
    q_gods: '1001,1,6;1003;1005;1002;1004,1',
  },
  {
    q_id: 2,
    q_name: say('The storm', 'Буря'),
    q_troop_descid: say('Wins quickly or not at all.', 'Побеждает быстро или никак.'),
    q_gods: '1007,1,8;1008;1009;1010;1012',
  },
]);

texts({
  '621': say('Troops', 'Отряды'),
  '622': say('Resources', 'Ресурсы'),
  '624': say('Questions', 'Вопросы'),
  '625': say('Selected:', 'Герой:'),
  '626': say('Score', 'Оценка'),
  '627': say('Core', 'Основа'),
  '628': say('Plan', 'Замысел'),
  atktroop_1: say('Your troop', 'Ваш отряд'),
});
