/*
 * Runs a wheel that is spun once a day for free and otherwise for tickets, with boxes that open at
 * certain numbers of spins. The state kept for the round holds the count of spins, the last stops,
 * the day of the last free spin and the opened boxes. A press changes that state and gives the
 * prizes, and the mission draws its widgets from it.
 */
import { ButtonState } from '../../../src/data/nodes/activities/activityKinds';
import { type ReqMissionDoMsg, ResWidgetParamsChangeMsg } from '../../../src/protocol/activities';
import { Token } from '../../content/activityDraws';
import type { Turn } from '../handlers';
import { amountOf, award, give, pay } from '../wallet';
import { BEAD } from './missions';
import { asItem, PRIZES, times } from './prizes';
import { activity, keepForRound } from './running';
import { endsIn, missionButton, scene, text, widget } from './widgets';

const WHEEL_WIDGET = 60;
const Control = { one: 4, ten: 5, boxes: 7 } as const;
const TEN_PRICE = 9;
/**
 * From 1 bead at 5 draws up to 5 beads at 80. The kept list of opened boxes goes by position, so
 * the order matters.
 */
const boxes = [5, 10, 20, 40, 80].map((draws, i) => ({ draws, goods: `${BEAD},${i + 1}` }));

const wheel = keepForRound('luckyWheel', () => ({
  draws: 0,
  stops: [] as number[],
  freeOn: -1,
  opened: boxes.map(() => 0),
}));

function press(turn: Turn, { ctrlIndex, attachParam }: ReqMissionDoMsg): void {
  const own = wheel(turn.player);
  if (ctrlIndex === Control.boxes) {
    const box = boxes[attachParam];
    // Turns down an unknown box, an opened one and one that needs more draws. Opening uses up no
    // draws.
    if (!box || own.opened[attachParam] || own.draws < box.draws) return;
    own.opened[attachParam] = 1;
    award(turn, box.goods);
    return;
  }
  const isTen = ctrlIndex === Control.ten;
  // Ten spins cost 9 tickets and leave the free spin alone. Every control that isn't the boxes or
  // the ten counts as a single spin. Payment comes before the roll, so a failed one changes
  // nothing.
  if (!isTen && own.freeOn !== turn.world.day) own.freeOn = turn.world.day;
  else if (!pay(turn, `${Token.wheel},${isTen ? TEN_PRICE : 1}`)) return;
  // Stops are places in PRIZES, and ten spins add 10 to the draws.
  own.stops = times(isTen ? 10 : 1, () => turn.world.roll(PRIZES.length));
  own.draws += own.stops.length;
  for (const stop of own.stops) give(turn, PRIZES[stop], { shownBy: ResWidgetParamsChangeMsg });
}

const priced = (count: number) => `[item]1,${Token.wheel},${count}[/item]Spin`;

activity({
  id: 3101,
  name: 'Festive wheel',
  icon: 'sun',
  tab: 3,
  // The wheel is all that there is to see: it has no title.
  modelType: 0,
  missions(turn) {
    const { draws, stops, freeOn, opened } = wheel(turn.player);
    const isFree = freeOn !== turn.world.day;
    const hasBox = boxes.some((box, index) => !opened[index] && draws >= box.draws);
    const widgets = [
      scene('wheel'),
      endsIn(1, turn),
      text(2, 'Free spins today: {0}', Number(isFree)),
      text(3, 'Tickets: {0}   Spins: {1}', amountOf(turn.player, Token.wheel), draws),
      missionButton(Control.one, ButtonState.ready, isFree ? 'Free' : priced(1)),
      missionButton(Control.ten, ButtonState.ready, priced(TEN_PRICE)),
      // Only a draw changes it, and every draw does.
      widget(6, WHEEL_WIDGET, [draws, ...stops].join(), ...PRIZES.map(asItem)),
      text(
        Control.boxes,
        draws,
        boxes.at(-1)!.draws,
        opened.join(),
        ...boxes.map(box => `${box.draws},${box.goods}`),
      ),
    ];
    return [{ modelType: 2007, widgets, isDue: isFree || hasBox, press: request => press(turn, request) }];
  },
  unclaimed({ player }) {
    const { draws, opened } = wheel(player);
    // The same condition as in press, so just the boxes that he could have opened are listed.
    return boxes.flatMap((box, index) => (!opened[index] && draws >= box.draws ? box.goods : []));
  },
});
