/*
 * Registers a darts booth where thrown darts win prizes at once and also score points towards
 * three targets, taken in order. The booth record holds the current target, the points and the
 * colours of the balloons. throwDarts adds points, and claiming a target in targetMission
 * subtracts its bar and moves on to the next. Rewards that were earned but not taken are worked
 * out by unclaimed.
 */
import { ButtonState } from '../../../src/data/nodes/activities/activityKinds';
import { Token } from '../../content/activityDraws';
import { DIAMONDS, GOLD } from '../../content/items';
import type { Turn } from '../handlers';
import { award, pay } from '../wallet';
import { BEAD, claim, RARE_BEAD } from './missions';
import { anyOf, asItem, PRIZES, picture, times } from './prizes';
import { activity, keepForRound, type Mission, tally } from './running';
import { endsIn, missionButton, rewards, text } from './widgets';

const BALLOONS = 15;
/** By colour, from 1. */
const scores = [10, 20, 50];
const CONSOLATION = `${GOLD},500`;
const targets = [
  { name: 'Steady hand', score: 100, goods: `${BEAD},3`, prizes: PRIZES.slice(1, 7) },
  { name: 'Sharp eye', score: 300, goods: `${RARE_BEAD},2`, prizes: PRIZES.slice(4, 10) },
  { name: 'Terror of balloons', score: 600, goods: `${DIAMONDS},500`, prizes: PRIZES.slice(6) },
];

const booth = keepForRound('darts', () => ({
  target: 0,
  score: 0,
  colors: times(BALLOONS, i => (i % 7 === 0 ? 3 : 1 + (i % 2))),
}));

/** The player aims the first dart; the others of a handful all hit something. */
function throwDarts(turn: Turn, count: number, aimedAt: number): void {
  const own = booth(turn.player);
  // The whole handful is paid for in one go, so a player with nine darts cannot throw ten.
  if (!pay(turn, `${Token.darts},${count}`)) return;
  const goods = times(count, i => {
    const place = i ? turn.world.roll(BALLOONS) : aimedAt - 1;
    // An aim outside 1 to 15, or one that is not a number, finds no colour here and earns the
    // consolation without points.
    if (!own.colors[place]) return CONSOLATION;
    own.score += scores[own.colors[place] - 1];
    // A new balloon takes the place at once, so no place is ever empty and a later dart of the
    // same handful may hit it. Half of the new ones are colour 1, a third colour 2 and a sixth
    // colour 3.
    own.colors[place] = anyOf(turn, [1, 1, 1, 2, 2, 3]);
    return anyOf(turn, targets[own.target].prizes);
  });
  // The last target has none after it to begin.
  if (own.target === targets.length - 1) own.score = Math.min(own.score, targets[own.target].score);
  award(turn, goods.join(';'));
}

function targetMission(turn: Turn, index: number): Mission {
  const own = booth(turn.player);
  const { name, score, goods, prizes } = targets[index];
  const { button, isDue, press } = claim(
    turn,
    `darts ${index}`,
    goods,
    own.target === index && own.score >= score,
  );
  return {
    modelType: 2056,
    isDue,
    widgets: [
      text(1, name),
      rewards(2, prizes.join(';')),
      rewards(3, goods),
      text(4, own.score, score),
      button(5),
    ],
    // The claim pays out first. isDue was settled when the mission was built, so it still tells
    // here whether the reward was really handed over.
    press() {
      press();
      // The last target stays current after its claim, which keeps the index within the list.
      if (!isDue || index + 1 === targets.length) return;
      own.target++;
      // What a handful of darts has won beyond the bar begins the next one.
      own.score -= score;
    },
  };
}

activity({
  id: 3106,
  name: 'Darts',
  icon: 'bow',
  tab: 3,
  modelType: 1021,
  widgets: turn => [
    picture(0, 'darts'),
    endsIn(1, turn),
    text(2, asItem(`${Token.darts},1`)),
    text(3, scores.map((score, i) => `${i + 1},${score}`).join(';')),
    text(4, '', booth(turn.player).target + 1),
    text(
      5,
      '',
      booth(turn.player)
        .colors.map((color, i) => `${i + 1},${color}`)
        .join(';'),
    ),
    text(7, 'In the balloons'),
    text(8, 'Darts'),
    text(
      9,
      'Throw when the aim is on a balloon. Each balloon holds a prize, and its points fill the bar of the target until the event ends.',
    ),
    text(10, '{0} points'),
  ],
  missions: turn => [
    ...targets.map((_, index) => targetMission(turn, index)),
    ...[1, 10].map(
      (count): Mission => ({
        modelType: 2057,
        widgets: [
          text(1, count),
          rewards(2, `${Token.darts},${count}`),
          missionButton(3, ButtonState.ready, `Throw ×${count}`),
        ],
        press: ({ aParamStr }) => throwDarts(turn, count, Number(aParamStr)),
      }),
    ),
  ],
  unclaimed(turn) {
    const own = booth(turn.player);
    // A local copy is counted down, so the booth itself stays unchanged.
    let { score } = own;
    return targets.flatMap((target, i) => {
      if (i < own.target || tally(turn, `darts ${i}`).value) return [];
      const isReached = score >= target.score;
      // With target 0 and 450 points, the first bar leaves 350, the second leaves 50 and the third
      // is not reached, so two rewards are returned. Once a bar is missed the rest is negative,
      // and no later target can pass.
      score -= target.score;
      return isReached ? target.goods : [];
    });
  },
});
