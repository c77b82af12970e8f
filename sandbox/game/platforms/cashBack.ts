/*
 * Runs an activity that fills a balance with daily packets and lets the player trade it for goods.
 * The balance, the first day and what has been opened or taken are all tallies, and the missions
 * are built from them with their state fixed at that moment. Nothing runs until begin has noted a
 * first day, by the button or, in the 'hall' edition, on entering or at a new round.
 */
import { ActivityType } from '../../../src/data/nodes/activities/activityKinds';
import { activity, dayFrom, type Mission, onRound, tally } from '../activities/running';
import { endsIn, rewards, stateButton, text } from '../activities/widgets';
import { playerButton } from '../buttons';
import { onEnter, type Turn } from '../handlers';
import { award } from '../wallet';

const CASH_BACK = 1812;
const State = { notYet: 1, due: 2, done: 3, later: 4 } as const;
/** Cents, one packet for each day. */
const PACKETS = [50, 30, 80, 40, 120, 60, 200];
/**
 * `cents` is both the balance needed and the price. The three cost 550 together, and the seven
 * packets bring 580, so a player who opens them all can afford each gear.
 */
const GEARS = [
  { cents: 50, level: 3, goods: '-2,50' },
  { cents: 200, level: 30, goods: '-2,200;-1,20000' },
  { cents: 300, level: 160, goods: '-2,400;1500450202,1' },
];

const money = (cents: number) => (cents / 100).toFixed(2);
const button = (ctrlIndex: number, state: number) => stateButton(ctrlIndex, state, '', '', '', '');
const balance = (turn: Turn) => tally(turn, 'cashBalance');
/** 0 until the activity has begun for the player. */
const firstDay = (turn: Turn) => tally(turn, 'cashFirstDay');
const days = (turn: Turn) => dayFrom(firstDay(turn).value, turn);

function packet(turn: Turn, cents: number, day: number): Mission {
  // Tallied by day, so changing the order of PACKETS changes which amount an opened packet stands
  // for.
  const opened = tally(turn, `cashPacket${day}`);
  // `day` counts from 0: when `days` gives 3, the first three packets are due. A packet missed on
  // its day can still be opened later.
  const isDue = !opened.value && day < days(turn);
  return {
    modelType: 2037,
    isDue,
    widgets: [
      text(1, Number(cents >= 100)),
      text(2, money(cents)),
      button(3, opened.value ? State.done : isDue ? State.due : State.later),
    ],
    press() {
      if (!isDue) return;
      opened.value = 1;
      balance(turn).value += cents;
    },
  };
}

/** No money leaves the sandbox: the amount is gone, and the goods are given. */
function gear(turn: Turn, { cents, level, goods }: (typeof GEARS)[number]): Mission {
  // The amount is part of the tally's name, so two gears must not have the same `cents`.
  const taken = tally(turn, `cashGear${cents}`);
  const isDue = !taken.value && balance(turn).value >= cents && turn.player.level >= level;
  return {
    modelType: 2038,
    isDue,
    widgets: [
      text(1, money(cents)),
      rewards(2, goods),
      text(3, money(cents)),
      text(4, '', `Balance, at level ${level}`, money(balance(turn).value), money(cents)),
      text(5, '', money(balance(turn).value)),
      button(6, taken.value ? State.done : isDue ? State.due : State.notYet),
    ],
    press() {
      if (!isDue) return;
      taken.value = 1;
      balance(turn).value -= cents;
      award(turn, goods);
    },
  };
}

activity({
  id: 18121,
  name: 'Cash-back',
  icon: 'coins',
  type: ActivityType.cashBack,
  panels: [CASH_BACK],
  modelType: 0,
  runs: turn => firstDay(turn).value > 0,
  widgets: turn => [endsIn(2, turn)],
  missions(turn) {
    const packets = PACKETS.map((cents, day) => packet(turn, cents, day));
    const login: Mission = {
      modelType: 2036,
      widgets: [text(1, '', days(turn)), text(2, '', money(balance(turn).value)), button(3, State.due)],
      // Opens the earliest packet that is due, one for each press, and does nothing when none is.
      press: request => packets.find(one => one.isDue)?.press?.(request),
    };
    return [login, ...packets, ...GEARS.map(one => gear(turn, one))];
  },
});

function begin(turn: Turn): void {
  // Keeps a day already noted, so beginning again neither restarts the count nor locks packets.
  // The hooks below rely on this, as they can call it many times.
  firstDay(turn).value ||= turn.world.day;
}

playerButton('Activities', 'Begin the cash-back', begin);

function beginInHall(turn: Turn): void {
  if (turn.world.switches.edition === 'hall') begin(turn);
}

onEnter(beginInHall);
onRound(beginInHall);
