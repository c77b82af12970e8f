/*
 * Registers a tower of card floors, with its state kept for each player in the tower record. The
 * player chooses a grand prize, has the cards dealt and then pays for each card he turns, until
 * the grand prize turns up and lets him climb. pressButton handles choosing, dealing and climbing,
 * while the floor missions lead to flip. Choosing must come before dealing, since a deal without a
 * choice does not take effect.
 */
import { ButtonState } from '../../../src/data/nodes/activities/activityKinds';
import { type ReqMissionDoMsg, ResWidgetParamsChangeMsg } from '../../../src/protocol/activities';
import { Token } from '../../content/activityDraws';
import { DIAMONDS } from '../../content/items';
import type { Turn } from '../handlers';
import { give, pay } from '../wallet';
import { RARE_BEAD, STONE } from './missions';
import { anyOf, asItem, PRIZES, picture, times } from './prizes';
import { activity, keepForRound, type Mission } from './running';
import { endsIn, missionButton, text } from './widgets';

const FLOORS = 3;
const CARDS = 25;
/**
 * The grid that stands for the chosen grand prize; grids 2 to 25 hold the ordinary prizes.
 */
const BEST_GRID = 1;
const Button = { start: 1, enterNext: 2, select: 3 } as const;
/** They are the first missions. */
const grandPrizes = [
  { goods: `${RARE_BEAD},2`, from: 1, most: 2 },
  { goods: `${DIAMONDS},300`, from: 1, most: 1 },
  { goods: `${STONE},400`, from: 2, most: 2 },
  { goods: `${RARE_BEAD},8`, from: 3, most: 1 },
];

const tower = keepForRound('cardTower', () => ({
  floor: 1,
  /** The mission of the grand prize, 0 for none. */
  best: 0,
  isDealt: false,
  /** Card and grid. */
  flipped: [] as [number, number][],
  won: grandPrizes.map(() => 0),
}));

/**
 * Each floor shifts the list by one and the remainder wraps it round: grid 2 is entry 3 on floor 1
 * and entry 4 on floor 2, if the list is that long.
 */
const prizeAt = (floor: number, grid: number) => PRIZES[(grid + floor) % PRIZES.length];
const costOf = (floor: number) => `${Token.cards},${floor}`;

function flip(turn: Turn, floor: number, card: number): void {
  const own = tower(turn.player);
  const isHidden = card >= 1 && card <= CARDS && !own.flipped.some(([other]) => other === card);
  // Payment comes last in the condition, so a card that is already turned, out of range or on
  // another floor costs nothing.
  if (!own.isDealt || floor !== own.floor || !isHidden || !pay(turn, costOf(floor))) return;
  // The card does not decide the prize. A grid is drawn from those not yet used, so no grid comes
  // twice on a floor and the 25th card takes the last one.
  const grid = anyOf(
    turn,
    times(CARDS, i => i + 1).filter(id => !own.flipped.some(([, other]) => other === id)),
  );
  own.flipped.push([card, grid]);
  // While cards are dealt, best is at least 1, because dealing requires a choice and the choice is
  // locked until the next floor. The index best - 1 therefore always finds a grand prize.
  if (grid === BEST_GRID) own.won[own.best - 1]++;
  give(turn, grid === BEST_GRID ? grandPrizes[own.best - 1].goods : prizeAt(floor, grid), {
    shownBy: ResWidgetParamsChangeMsg,
  });
}

function pressButton(turn: Turn, { ctrlIndex, aParamStr }: ReqMissionDoMsg): void {
  const own = tower(turn.player);
  const index = Number(aParamStr);
  const prize = grandPrizes[index - 1];
  if (ctrlIndex === Button.start) own.isDealt = own.best > 0;
  else if (ctrlIndex === Button.select) {
    // The choice can change until the deal. The fourth prize, for example, can be chosen only on
    // floor 3 and only until it has been won once.
    if (!own.isDealt && prize && prize.from <= own.floor && own.won[index - 1] < prize.most) own.best = index;
  } else if (own.floor < FLOORS && own.flipped.some(([, grid]) => grid === BEST_GRID))
    Object.assign(own, { floor: own.floor + 1, best: 0, isDealt: false, flipped: [] });
}

function floorMission(turn: Turn, floor: number): Mission {
  const own = tower(turn.player);
  // Only the current floor has turned cards to show, since climbing empties the list.
  const flipped = floor === own.floor ? own.flipped : [];
  return {
    modelType: 2045,
    widgets: [
      text(1, `Floor ${floor} of ${FLOORS}`),
      text(2, floor),
      text(3, asItem(costOf(floor))),
      text(4, ...times(CARDS - 1, i => `${asItem(prizeAt(floor, i + 2))},0,${i + 2}`)),
      missionButton(5, ButtonState.ready, 'Turn'),
      text(6, '', flipped.join(';')),
      text(7, '', flipped.at(-1)?.join() ?? ''),
    ],
    press: ({ aParamStr }) => flip(turn, floor, Number(aParamStr)),
  };
}

activity({
  id: 3104,
  name: 'Card tower',
  icon: 'castle',
  tab: 3,
  modelType: 1017,
  widgets(turn) {
    const { floor, best, isDealt } = tower(turn.player);
    return [
      picture(1, 'cards'),
      endsIn(2, turn),
      text(3, asItem(costOf(floor))),
      text(4, '', best),
      text(5, '', floor),
      text(6, '', floor < FLOORS ? floor + 1 : 0),
      text(7, '', Number(isDealt)),
      text(
        8,
        `${floor < FLOORS ? 'Find the grand prize to go up.' : 'This is the top of the tower.'} Lanterns for a card: ${floor}.`,
      ),
      text(9, 'Tap a card to turn it.'),
      text(10, 'Found! Tap the arrow to go up.'),
      text(11, 'You have found the last grand prize.'),
    ];
  },
  // The order matters: the number a player sends to choose a prize is its place among these first
  // missions, counted from 1.
  missions: turn => [
    ...grandPrizes.map(({ goods, from, most }, i) => ({
      modelType: 2044,
      widgets: [
        text(1, times(FLOORS - from + 1, k => from + k).join()),
        text(2, asItem(goods)),
        text(3, tower(turn.player).won[i], most),
      ],
    })),
    ...times(FLOORS, i => floorMission(turn, i + 1)),
    {
      modelType: 2046,
      widgets: ['Deal', 'Go up', 'Choose'].map((title, i) => missionButton(i + 1, ButtonState.ready, title)),
      press: request => pressButton(turn, request),
    },
  ],
});
