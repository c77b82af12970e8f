import { ButtonState } from '../../../src/data/nodes/activities/activityKinds';
import { BoardItem } from '../../content/boards';
import { DIAMONDS, GOLD } from '../../content/items';
import { BEAD, STONE } from '../activities/missions';
import { activity, type Mission, tally } from '../activities/running';
import { endsIn, missionButton, text } from '../activities/widgets';
import { crossRanking } from '../crossRankings';
import type { Turn } from '../handlers';
import { amountOf, giveInPassing, pay } from '../wallet';
import {
  bandMissions,
  bandPrizes,
  banner,
  dueOf,
  GAMES_TAB,
  iconUrl,
  rivals,
  type Task,
  tallyOf,
  taskMission,
  unitOf,
} from './common';

const Ranking = { floors: 'TowerFloors', builders: 'TowerBuilders' } as const;
const BUILT = 'tower floors';
const FREE = 2;
const ROUNDS = 7;
/** From so many bricks on, one press uses them all. */
const AT_ONCE = 5;
/** The neighbours have built the lowest floors. */
const FIRST_FLOORS = 14;
const PRICE = `${BoardItem.brick},1`;
/** Each is as likely as its weight. */
const PRIZES = [
  [`${GOLD},4000`, 4],
  [`${STONE},20`, 3],
  [`${DIAMONDS},30`, 2],
  [`${BEAD},1`, 1],
] as const;
const LOTS = PRIZES.flatMap(([goods, weight]) => Array<string>(weight).fill(goods));

const heightOf = (turn: Turn) =>
  turn.world.players.reduce((sum, player) => sum + tallyOf(turn, player, BUILT), FIRST_FLOORS);
const round = (turn: Turn) => tally(turn, 'tower rounds');

/** The floors of whoever looks are the newest. */
crossRanking(Ranking.floors, turn => {
  const { neighbours, players } = turn.world;
  const builders = [
    ...Array.from({ length: FIRST_FLOORS }, (_, i) => neighbours[i % neighbours.length]),
    ...[...players.filter(player => player !== turn.player), turn.player].flatMap(player =>
      Array.from({ length: tallyOf(turn, player, BUILT) }, () => player),
    ),
  ];
  return builders.map((builder, i) => Object.assign(unitOf(builder, i + 1), { unitId: `floor ${i + 1}` }));
});
crossRanking(Ranking.builders, turn => rivals(turn, BUILT, 3));
bandPrizes('Builders of the tower', Ranking.builders);

function build(turn: Turn, wanted: number): void {
  const built = tally(turn, BUILT);
  const isFree = built.value < FREE;
  const times = isFree ? 1 : Math.max(wanted, 1);
  if (!isFree && !pay(turn, PRICE, times)) return;
  built.value += times;
  giveInPassing(turn, Array.from({ length: times }, () => LOTS[turn.world.roll(LOTS.length)]).join(';'));
}

const buildTask = (turn: Turn): Task => ({
  name: 'tower 5',
  desc: 'Build floors ',
  done: tally(turn, BUILT).value,
  goal: 5,
  goods: `${BEAD},2`,
});

/** Claiming the day's bricks ends a round. */
function dailyTask(turn: Turn): Mission {
  const name = `tower ${turn.world.day}`;
  const done = Number(round(turn).value < ROUNDS || !!tally(turn, name).value);
  const task = taskMission(turn, 2096, {
    name,
    desc: 'Look in today ',
    done,
    goal: 1,
    goods: `${BoardItem.brick},6`,
  });
  return {
    ...task,
    press(request) {
      if (task.isDue) round(turn).value++;
      task.press?.(request);
    },
  };
}

activity({
  id: 3158,
  name: 'The tower',
  icon: 'castle',
  tab: GAMES_TAB,
  modelType: 1034,
  gives: [BoardItem.brick],
  widgets(turn) {
    const held = `${BoardItem.brick},${amountOf(turn.player, BoardItem.brick)}`;
    const built = tally(turn, BUILT).value;
    return [
      endsIn(1, turn),
      text(6, `${FREE},${ROUNDS},${AT_ONCE}`),
      text(7, banner('hammer')),
      text(8, iconUrl('scroll')),
      text(9, banner('castle')),
      text(10, iconUrl('chest')),
      text(11, iconUrl('cup')),
      text(13, 'Together'),
      text(1006, '', Ranking.floors, Ranking.builders, heightOf(turn), built, held, round(turn).value),
    ];
  },
  missions(turn) {
    const [height, built] = [heightOf(turn), tally(turn, BUILT).value];
    const together = (goal: number) => {
      const desc = `The tower reaches ${goal} floors`;
      return taskMission(turn, 2097, {
        name: desc,
        desc,
        done: height,
        goal,
        goods: `${DIAMONDS},${5 * goal}`,
      });
    };
    return [
      {
        modelType: 2095,
        widgets: [
          text(0, ...PRIZES.map(([goods, weight]) => `1,${goods},${weight}`)),
          text(1, PRICE),
          missionButton(2, ButtonState.ready, 'Build'),
          text(3, 'The tower has {0} floors', height),
          text(4, 'You have built {0} of them', built),
        ],
        press: ({ attachParam }) => build(turn, attachParam),
      },
      dailyTask(turn),
      taskMission(turn, 2096, buildTask(turn)),
      ...[15, 20, 40].map(together),
      ...bandMissions(2098),
    ];
  },
  // How high the tower was, nobody can tell when others build the next one.
  unclaimed: turn => dueOf(turn, [buildTask(turn)]),
});
