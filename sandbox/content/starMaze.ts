/*
 * Builds the star mazes: their stages, nodes and rewards, the events that wait on the nodes, the
 * blessings and the texts. One loop goes over the mazes and, within each, over the stages, and
 * works out ids from the maze's number, so that rows in different tables find each other. The
 * exported ids, id functions and map let other modules name the same stages, nodes and events. All
 * mazes share one map and one set of stage names; levels, rules, weekdays and rewards set them
 * apart.
 */
import { q_adventures } from '../../src/data/config/entranceTables';
import { q_starmaze_buff_desc } from '../../src/data/config/modeTextTables';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import * as maze from '../../src/data/config/stars/starCopyMgr';
import { rows } from './content';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD } from './items';
import { say } from './say';
import { texts } from './texts';

/**
 * Both are taken from the namespace import, which also supplies the tables, so the ids of settings
 * and most kinds of fights come from the program's own constants.
 */
const { EventType, MazeSetting } = maze;

/**
 * The mazes are numbered from here in the order of their list: 8501, 8502 and 8503. Putting a new
 * one anywhere but at the end shifts the ids of those behind it.
 */
export const FIRST_MAZE = 8501;
/**
 * Must equal the number of stage names, as the last stage is the one that has no next.
 */
export const BOSS_STAGE = 3;
/**
 * Adds one digit for the stage: the second stage of maze 8501 is 85012. Stages must stay between 1
 * and 9, or the ids of neighbouring mazes would collide.
 */
export const stageIdOf = (fb: number, stage: number) => 10 * fb + stage;
/**
 * Adds one more digit for the place, counted from 1: place 3 of stage 85012 is 850123. A map with
 * ten places or more would run into the next stage's ids.
 */
export const nodeIdOf = (stageId: number, place: number) => 10 * stageId + place;
export const BEAT_THE_ELITE = 8701;
export const MazeBuffs = { attack: 8711, guard: 8712 } as const;
/**
 * The ids of the event rows below, which the map uses to say what waits at a node. They are not
 * the types: those are given separately to each event.
 */
export const Ev = {
  monster: 8601,
  unseen: 8602,
  blocker: 8603,
  mimic: 8604,
  elite: 8605,
  boss: 8606,
  box: 8610,
  stone: 8611,
  fog: 8612,
  health: 8620,
  anger: 8621,
} as const;

/** The map of an ordinary stage: each node's place, its neighbours, and what waits there. */
export const MAP: readonly (readonly [pos: string, nears: number[], events: number[]])[] = [
  ['110,290', [2, 3], []],
  ['270,120', [1, 4], [Ev.stone]],
  ['290,420', [1, 4, 5], [Ev.monster, Ev.box]],
  ['440,250', [2, 3, 6], [Ev.blocker, Ev.stone]],
  ['520,470', [3, 6], [Ev.mimic, Ev.unseen]],
  ['630,110', [4, 5], [Ev.elite]],
];

/** With their weekdays. A maze without any is always open. */
const mazes = [
  [say('The Great Bear', 'Большая Медведица'), []],
  [say('The Swan', 'Лебедь'), [1, 3, 5, 7]],
  [say('The Dragon', 'Дракон'), [2, 4, 6, 7]],
] as const;
/**
 * Stage numbers are the places in this list, counted from 1.
 */
const STAGES = [
  say('The outer stars', 'Внешние звёзды'),
  say('The inner stars', 'Внутренние звёзды'),
  say('The heart', 'Сердце'),
];

// The number i counts mazes from 0 and index counts stages from 0, while the ids and stage numbers
// start at 1. Each pass adds its own rows to the same tables.
for (const [i, [q_name, days]] of mazes.entries()) {
  const q_fb = FIRST_MAZE + i;
  // Each weekday becomes a span from its first second to its last: 1 gives 1,0,0,0;1,23,59,59.
  // Spans are joined by a bar.
  const q_open_time = days.map(day => `${day},0,0,0;${day},23,59,59`).join('|');
  rows(maze.q_stars_maze_main, [{ q_id: q_fb, q_name, q_pic: `card${i}`, q_bg: `sky${i}`, q_open_time }]);
  for (const [index, q_stage_name] of STAGES.entries()) {
    const q_stage = index + 1;
    const q_id = stageIdOf(q_fb, q_stage);
    const isBoss = q_stage === BOSS_STAGE;
    // Each stage adds 4 levels and each maze 3. The first stage of the first maze has 10, with 13
    // for the elite and 15 for the boss; the last stage of the third has 10 + 8 + 6 = 24, with 27
    // and 29.
    const level = 10 + 4 * index + 3 * i;
    // The next stage is simply the next id, which works because the stage is the last digit. Only
    // the second stage has a rule, and not in the first maze: the others get 8721 and 8722, which
    // must exist among the rules below.
    rows(maze.q_stars_maze_stage, [
      {
        q_id,
        q_stage,
        q_stage_name,
        q_next_stage: isBoss ? 0 : q_id + 1,
        q_boss_stage: Number(isBoss),
        q_stage_icon: `mazeSign${i}`,
        q_rule: i && q_stage === 2 ? 8720 + i : 0,
        q_normal_mon_lv: level,
        q_normal_mon_lv_show: level,
        q_elit_mon_lv: level + 3,
        q_elit_mon_lv_show: level + 3,
        q_boss_lv: level + 5,
        q_boss_lv_show: level + 5,
      },
    ]);
    // The boss stage keeps only the first place and drops its links, since its neighbours have no
    // rows there. Elsewhere the whole map is used, and places become node ids: in stage 85011 the
    // first node connects to 850112,850113.
    rows(
      maze.q_stars_maze_node,
      MAP.slice(0, isBoss ? 1 : undefined).map(([q_pos, nears], place) => ({
        q_id: nodeIdOf(q_id, place + 1),
        q_fb,
        q_stage,
        q_pos,
        q_connect: isBoss ? '' : nears.map(near => nodeIdOf(q_id, near)).join(),
      })),
    );
  }
  // The first maze gives diamonds and the others gold, beside the stones. On difficulty 3 that is
  // 90 stones with 150 diamonds or with 60000 gold.
  rows(
    maze.q_stars_maze_difficulty,
    [1, 2, 3].map(q_difficulty => ({
      q_id: 100 * q_fb + q_difficulty,
      q_fb,
      q_difficulty,
      q_reward_show: `${BREAKTHROUGH_STONE},${30 * q_difficulty};${i ? GOLD : DIAMONDS},${(i ? 20000 : 50) * q_difficulty}`,
    })),
  );
}

rows(maze.q_stars_maze_cfg, [
  { q_id: MazeSetting.freeEntries, q_param: '2' },
  { q_id: MazeSetting.ticketPrices, q_param: '20,50,100' },
  { q_id: MazeSetting.ticketsForSale, q_param: '1,2,2,3,3,4' },
]);
// These ids are the 8720 + i of the stage rows, so they follow the order of the mazes.
rows(maze.q_stars_maze_rule, [
  { q_id: 8721, q_troops: '2' },
  { q_id: 8722, q_jobs: '1' },
]);
rows(maze.q_stars_maze_pass, [{ q_id: BEAT_THE_ELITE, q_desc: say('beat {0}', 'победить врага «{0}»') }]);

/**
 * The extras are spread last, so they add fields such as q_param or an icon, and would also win
 * over the four fixed ones.
 */
const event = (q_id: number, q_type: number, q_name: string, q_desc: string, more = {}) => ({
  q_id,
  q_type,
  q_name,
  q_desc,
  ...more,
});

// Fights carry a q_param, while the chest and the stone need no extras. In the fog's attributes,
// 110,-1000 goes with the text of -10%: a hundred units make one per cent.
rows(maze.q_stars_maze_event, [
  event(
    Ev.monster,
    1,
    say('Stargazers', 'Звездочёты'),
    say('They leave you in peace.', 'Они вас не трогают.'),
    { q_param: '1' },
  ),
  event(
    Ev.unseen,
    EventType.unseenMonster,
    say('A shadow', 'Тень'),
    say('Nobody knows how strong.', 'Её сила неизвестна.'),
    { q_param: '2' },
  ),
  event(
    Ev.blocker,
    EventType.blocker,
    say('Sentries', 'Часовые'),
    say('They let nobody pass.', 'Никого не пропускают.'),
    { q_param: '3' },
  ),
  event(
    Ev.mimic,
    EventType.boxMonster,
    say('An ambush', 'Засада'),
    say('That was no chest!', 'Это был не сундук!'),
    { q_param: '4' },
  ),
  event(
    Ev.elite,
    EventType.elite,
    say('The Warden', 'Хранитель'),
    say('He holds the way on.', 'Он стережёт путь.'),
    { q_param: '5' },
  ),
  event(
    Ev.boss,
    EventType.boss,
    say('The Star Eater', 'Пожиратель звёзд'),
    say('He sits on the chest.', 'Он сидит на сундуке.'),
    { q_param: '101', q_param2: '101' },
  ),
  event(Ev.box, EventType.box, say('A chest', 'Сундук'), say('Somebody has lost it.', 'Кто-то его потерял.')),
  event(Ev.stone, 200, say('A star stone', 'Звёздный камень'), say('It hums softly.', 'Он тихо гудит.')),
  event(
    Ev.fog,
    300,
    say('Star fog', 'Звёздный туман'),
    say('Attack -10% on this stage.', 'Атака -10% на этом этапе.'),
    { q_icon: 'moon', q_attrs: '110,-1000' },
  ),
  event(
    Ev.health,
    10000,
    say('Star dew', 'Звёздная роса'),
    say('Heals one hero fully.', 'Полностью лечит героя.'),
    { q_itemicon: 'potion-green' },
  ),
  event(
    Ev.anger,
    10001,
    say('Comet pepper', 'Перец кометы'),
    say('Fills the anger of one hero.', 'Наполняет ярость героя.'),
    { q_itemicon: 'potion-orange' },
  ),
]);
// The same scale as the fog's: 1500 is the 15% and 1000 the 10% of the texts below. The q_textID
// leads to those texts, so numbers and words must be changed together.
rows(maze.q_stars_maze_buff, [
  { q_id: MazeBuffs.attack, q_icon: 'sword', q_textID: 1, q_attrs: '110,1500' },
  { q_id: MazeBuffs.guard, q_icon: 'shield', q_textID: 2, q_attrs: '115,1000' },
]);
rows(q_starmaze_buff_desc, [
  { q_id: 1, q_desc: say('Attack +15%.', 'Атака +15%.') },
  { q_id: 2, q_desc: say('Damage taken -10%.', 'Получаемый урон -10%.') },
]);

rows(q_adventures, [{ q_id: 3, q_openid: 1614, q_bg: 'mode_maze' }]);

// In the first two prompts {0} leaves room for the forbidden element or job; the rest are shown as
// they stand.
rows(q_prompt_def, [
  { q_id: 236001, q_text: say('This stage forbids the element {0}.', 'Здесь запрещена стихия: {0}.') },
  { q_id: 236002, q_text: say('This stage forbids the job {0}.', 'Здесь запрещён класс: {0}.') },
  { q_id: 236004, q_text: say('That star is too far from here.', 'Эта звезда слишком далеко.') },
  { q_id: 236005, q_text: say('This hero is angry enough.', 'Его ярость уже полна.') },
  { q_id: 170001, q_text: say('Choose whom it is for.', 'Выберите, для кого это.') },
  { q_id: 170003, q_text: say('This hero has fallen.', 'Этот герой пал.') },
  { q_id: 170006, q_text: say('You have none left.', 'Больше не осталось.') },
  { q_id: 170007, q_text: say('This hero is unhurt.', 'Этот герой невредим.') },
]);

texts({
  101067: say('Entries', 'Попытки'),
  110218: say('Enter', 'Войти'),
  127002: say('Blessings', 'Дары'),
  127004: say('Next stage', 'Дальше'),
  127005: say('Nothing waits here. Tap a bright star.', 'Здесь пусто. Коснитесь яркой звезды.'),
  127008: say('Go on', 'Продолжить'),
  127009: say('Open: {0}', 'Вход: {0}'),
  127010: say('Open', 'Открыть'),
  127011: say('Touch', 'Коснуться'),
  127012: say('Pouch', 'Сумка'),
  127013: say('Tap to open the chest.', 'Коснитесь, чтобы открыть сундук.'),
  127014: say('To go on:', 'Чтобы пройти:'),
  127015: say('Scanning', 'Поиск'),
  127016: say('Choose a hero.', 'Выберите героя.'),
  127017: say('To the boss', 'К боссу'),
  127019: say('The stage is passed!', 'Этап пройден!'),
});
