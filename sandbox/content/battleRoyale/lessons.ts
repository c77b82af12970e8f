/*
 * Turns a list of lessons into the steps of the tutorial and their texts, adds the tasks with
 * their rewards, and answers questions about the mode. Position links the parts: a lesson's place
 * gives its group, its step ids and its text id, and the tasks pair up in order with the lessons
 * that have no trigger. The tables are filled on load, whereas royaleQuestions translates its
 * answers on each call, for the language it is given.
 */
import * as tables from '../../../src/data/config/battleRoyale/tables';
import { q_battle_royale_desc, q_tasktype_desc } from '../../../src/data/config/modeTextTables';
import { q_tasktype } from '../../../src/data/config/tasks/taskTables';
import { rows } from '../content';
import { DIAMONDS, HONOUR } from '../items';
import { type Language, translator } from '../languages';
import { say } from '../say';
import { FOUNDING_MINUTES } from './season';

// The tutorial of the battle royale, its tasks, and the questions about it.

const { TaskGoal } = tables;
const [HAND, NARRATOR_WITH_HAND] = [1, 4];
/**
 * The lessons' texts take 5000 to 5006 in the same table that the season fills with its
 * descriptions, so this range has to stay free there.
 */
const FIRST_TEXT = 5000;

/** The tap that ends a step, and where its hand points from the middle of the screen. Hands in dialogs block nothing. */
const inDialog = (q_clickEventId: number, q_guideXY: string) => ({
  q_clickEventId,
  q_guideXY,
  q_fitXY: '1,1',
  q_guideUIType: HAND,
  q_isUntouchable: 1,
});
const confirm = (click: number) => inDialog(click, '156,170');
const chooseTroop = inDialog(10005, '156,530');
/**
 * Two steps in a row: the tap on the attack button, then the choice of a troop.
 */
const attackObject = [inDialog(10004, '0,190'), chooseTroop];

/**
 * Lessons without a trigger belong to tasks. They have to stay together at the end, in the order
 * of the tasks: mining, winning fights, plundering.
 */
const lessons = [
  {
    trigger: 1001,
    click: 10001,
    blocks: true,
    rest: [confirm(10002)],
    text: say('Tap here to found your castle.', 'Коснитесь здесь, чтобы построить замок.'),
  },
  {
    trigger: 1002,
    click: 10003,
    blocks: true,
    rest: attackObject,
    text: say('Send a troop to this mine for crystal.', 'Отправьте отряд в шахту за кристаллами.'),
  },
  {
    trigger: 1003,
    click: 10006,
    rest: [inDialog(10007, '0,330'), chooseTroop],
    text: say('An enemy is coming! Set a defence.', 'Враг идёт! Поставьте оборону.'),
  },
  {
    trigger: 1004,
    click: 10008,
    rest: [confirm(10009)],
    text: say('Move inward before the storm comes.', 'Переезжайте к центру, пока нет бури.'),
  },
  {
    click: 10003,
    rest: attackObject,
    text: say('Crystal lies in mines like this.', 'Кристаллы добывают в таких шахтах.'),
  },
  {
    click: 10003,
    rest: attackObject,
    text: say('These rogues are easy prey.', 'Эти разбойники — лёгкая добыча.'),
  },
  {
    click: 10013,
    rest: [chooseTroop],
    text: say('Attack this castle and take its crystal.', 'Атакуйте этот замок и заберите кристаллы.'),
  },
];

rows(
  tables.q_battleroyal_guide,
  lessons.flatMap(({ trigger = 0, click, blocks, rest }, i) => {
    // Only this first step carries a text; the steps after it just move the hand. A lesson that
    // blocks gets q_isUntouchable 0, any other gets 1, even when blocks is left out.
    const first = {
      ...{
        q_clickEventId: click,
        q_guideUIType: NARRATOR_WITH_HAND,
        q_layer: 1,
        q_isUntouchable: Number(!blocks),
      },
      // Where the warning button stands. Steps that point at a tile bring their own place.
      ...{ q_guideXY: '56,818', q_fitXY: '0,0', q_descXY: '60,420', q_descId: FIRST_TEXT + i },
    };
    // Shared by all steps of a lesson. A missing trigger has become 0 by now, which turns q_type
    // into 1.
    const lesson = {
      q_groupId: i + 1,
      q_trigEventId: trigger,
      q_type: Number(!trigger),
      q_clipShapeSize: '110,110',
    };
    // Lesson 2 has the steps 20, 21 and 22. Ten ids are set aside for each lesson, so an eleventh
    // step would collide with the next one.
    return [first, ...rest].map((step, place) => ({ q_id: 10 * (i + 1) + place, ...lesson, ...step }));
  }),
);
rows(
  q_battle_royale_desc,
  lessons.map(({ text }, i) => ({ q_id: FIRST_TEXT + i, q_desc: text })),
);

const tasks = [
  [TaskGoal.mined, 100, say('Mine {0} crystal', 'Добудьте кристаллы: {0}')],
  [TaskGoal.kills, 3, say('Win {0} fights', 'Выиграйте {0} {0/бой/боя/боёв}')],
  [TaskGoal.plundered, 150, say('Plunder {0} crystal', 'Отнимите кристаллы: {0}')],
] as const;
/**
 * Groups count from 1, hence the added 1. The first lesson without a trigger has index 4, so the
 * three tasks point at groups 5, 6 and 7.
 */
const FIRST_TASK_LESSON = lessons.findIndex(lesson => !lesson.trigger) + 1;

// The diamonds rise with the place in the list, 10, 20 and 30, while the honour stays at 50.
rows(
  tables.q_battleroyal_task,
  tasks.map(([q_type, q_num], i) => ({
    q_id: 205_001 + i,
    q_type,
    q_num,
    q_awards: `${DIAMONDS},${10 * (i + 1)};${HONOUR},50`,
    q_guide: FIRST_TASK_LESSON + i,
  })),
);
// A task's type, its description and its sorting share one number, the TaskGoal value, so the
// description is found under the same id in the table below.
rows(
  q_tasktype,
  tasks.map(([q_id]) => ({ q_id, q_descrption: q_id, q_sort: q_id })),
);
rows(
  q_tasktype_desc,
  tasks.map(([q_id, , q_desc]) => ({ q_id, q_desc })),
);

/**
 * Kept as constants so that questions on one subject carry exactly the same heading.
 */
const [CASTLE, STORM] = [say('Your castle', 'Ваш замок'), say('The storm', 'Буря')];
const answered = [
  [
    CASTLE,
    say('When can I found a castle?', 'Когда можно построить замок?'),
    say(
      `Only in the first ${FOUNDING_MINUTES} min of a battle. The map counts them down.`,
      `Только в первые ${FOUNDING_MINUTES} мин битвы. Их отсчёт идёт на карте.`,
    ),
  ],
  [
    CASTLE,
    say('When does my castle fall?', 'Когда мой замок падёт?'),
    say('When its crystal is gone.', 'Когда кончатся кристаллы.'),
  ],
  [
    CASTLE,
    say('Where do I get crystal?', 'Где взять кристаллы?'),
    say('From mines, and from other castles.', 'В шахтах и в чужих замках.'),
  ],
  [
    STORM,
    say('How do I escape it?', 'Как от неё уйти?'),
    say(
      'Tap a free place further in, and pay for the move.',
      'Коснитесь места ближе к центру и оплатите переезд.',
    ),
  ],
];

/** As the login server tells them. */
export function royaleQuestions(language: Language) {
  // Each entry has to keep the order heading, question, answer. The colour is put around the
  // question after translation, so the translator gets the text just as say() returned it.
  return answered.map(texts => {
    const [model, question, answer] = texts.map(text => translator(language)(text));
    return { model, quest: `[color=#ffd97a]${question}[/color]`, answer };
  });
}
