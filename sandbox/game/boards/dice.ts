/*
 * Runs a board game in which dice move a piece over the cells of q_monopoly, and the event of the
 * cell it lands on may give goods or push it further. A throw is paid for first; throwDice then
 * picks the faces and counts the throw, and move walks the piece and gathers the steps for the
 * reply. The piece and its records are kept for the round. The same count of throws feeds the
 * tasks, the ranking and its prizes.
 */
import {
  MonopolyEvent,
  q_monopoly,
  q_monopoly_event,
} from '../../../src/data/config/activities/monopolyProtoMgr';
import * as wire from '../../../src/protocol/monopoly';
import { BoardItem, DICE_BOARD, FIRST_CELL } from '../../content/boards';
import { DIAMONDS, GOLD } from '../../content/items';
import { BEAD, STONE } from '../activities/missions';
import { activity, keepForRound, tally } from '../activities/running';
import { endsIn, scene, text } from '../activities/widgets';
import { crossRanking } from '../crossRankings';
import { on, type Turn } from '../handlers';
import { amountOf, give, pay, valueItems } from '../wallet';
import { bandMissions, bandPrizes, banner, dueOf, GAMES_TAB, rivals, type Task, taskMission } from './common';

const ACTIVITY = 3157;
const RANKING = 'DiceBoard';
const THROWS = 'throws';
const FACES = 6;
const KEPT_RECORDS = 5;
const GOAL = 50;
/** How far a cell moves the piece on. */
const MOVES: Readonly<Record<number, number>> = { [MonopolyEvent.twoSteps]: 2, [MonopolyEvent.teleport]: 6 };
/** By the parameter of an event, from 1. */
const PRIZES = [`${GOLD},3000`, `${STONE},15`, `${DIAMONDS},20`, `${BEAD},1`];

const piece = keepForRound('diceBoard', () => ({
  cell: FIRST_CELL,
  records: [] as { eventId: number; goods: string }[],
}));
const eventOn = (cell: number) => q_monopoly_event.get(q_monopoly.get(cell)?.q_event ?? 0);

/**
 * A branch is taken only on the first step, when the piece starts on the fork; a piece that passes
 * over the fork follows q_next_id. Three steps from a fork are thus the branch and two ordinary
 * steps. A branch of 0 means none, and a cell without a row leads to the first cell.
 */
function walk(from: number, steps: number): number {
  let cell = from;
  for (let step = 0; step < steps; step++) {
    const { q_branch_id = 0, q_next_id = FIRST_CELL } = q_monopoly.get(cell) ?? {};
    cell = (step === 0 && q_branch_id) || q_next_id;
  }
  return cell;
}

/** Gives the step of the dice, and those by which cells move the piece on. */
function move(
  turn: Turn,
  steps: number,
  [randStep1, randStep2]: readonly number[] = [],
): wire.MonopolyDiceInfo[] {
  const own = piece(turn.player);
  const startPosId = own.cell;
  // Doubling depends on the cell the piece leaves, so it must be read before own.cell changes.
  const times = eventOn(startPosId)?.q_type === MonopolyEvent.secondDice ? 2 : 1;
  own.cell = walk(startPosId, steps);
  const event = eventOn(own.cell);
  // With two times and a parameter of 2, the second prize is listed twice, joined by a semicolon.
  // Other events fill in empty strings, which the filter drops.
  const goods = Array(times)
    .fill(event?.q_type === MonopolyEvent.item ? PRIZES[Number(event.q_param) - 1] : '')
    .filter(Boolean)
    .join(';');
  give(turn, goods, { shownBy: wire.ResMonopolyThrowDiceMsg });
  // The newest record stands last, so the negative slice drops the oldest beyond five.
  if (event) own.records = [...own.records, { eventId: event.q_id, goods }].slice(-KEPT_RECORDS);
  const items = valueItems(goods);
  const step = new wire.MonopolyDiceInfo({ randStep1, randStep2, startPosId, endPosId: own.cell, items });
  const further = MOVES[event?.q_type ?? 0];
  // A pushed piece lands on another cell whose event counts too, so this goes on until a cell has
  // no entry in MOVES. The cells of the table must not lead each other in a circle. These extra
  // steps carry no dice faces.
  return further ? [step, ...move(turn, further)] : [step];
}

function throwDice(turn: Turn, chosen?: number): wire.MonopolyDiceInfo[] {
  // The second die depends on the cell before the move. A chosen face is always thrown alone, even
  // from such a cell.
  const hasTwo = eventOn(piece(turn.player).cell)?.q_type === MonopolyEvent.firstDice;
  const roll = () => turn.world.roll(FACES) + 1;
  const faces = chosen ? [chosen, 0] : [roll(), hasTwo ? roll() : 0];
  // The undated tally serves the ranking and the board's own tasks; the dated one is what the
  // daily task in pass.ts reads. Two dice at once still count as one throw.
  for (const name of [THROWS, `${THROWS} ${turn.world.day}`]) tally(turn, name).value++;
  return move(turn, faces[0] + faces[1], faces);
}

on(wire.ReqMonopolyThrowDiceMsg, (turn, { activityId, count }) => {
  // All dice are paid for together, so too few dice mean no throw at all. The throws then run in
  // order, each from the cell where the last one ended.
  const isPaid = count > 0 && pay(turn, `${BoardItem.die},${count}`);
  const stepInfos = Array.from({ length: isPaid ? count : 0 }, () => throwDice(turn)).flat();
  turn.send(new wire.ResMonopolyThrowDiceMsg({ activityId, stepInfos }));
});

on(wire.ReqMonopolyChooseDiceMsg, (turn, { activityId, face }) => {
  // The range is checked before paying, so a wrong face costs no die. A refusal is still answered,
  // with an empty list of steps.
  const isPaid = face >= 1 && face <= FACES && pay(turn, `${BoardItem.goldenDie},1`);
  turn.send(new wire.ResMonopolyThrowDiceMsg({ activityId, stepInfos: isPaid ? throwDice(turn, face) : [] }));
});

on(wire.ReqMonopolyGetRecordInfosMsg, ({ player, send }, { activityId }) => {
  const recordInfos = piece(player).records.map(
    ({ eventId, goods }) => new wire.MonopolyDiceRecordInfo({ eventId, items: valueItems(goods) }),
  );
  send(new wire.ResMonopolyGetRecordInfosMsg({ activityId, recordInfos }));
});

function throwTasks(turn: Turn): Task[] {
  const done = tally(turn, THROWS).value;
  return [
    { name: 'dice 10', desc: 'Throw the dice', done, goal: 10, goods: `${BoardItem.goldenDie},1` },
    { name: 'dice goal', desc: 'Throw the dice', done, goal: GOAL, goods: `${BEAD},5` },
  ];
}

// Neighbours start at 60 throws and fall by a fifth each: 60, 48, 38 and so on, but never below 1.
crossRanking(RANKING, turn => rivals(turn, THROWS, 60));
bandPrizes('Dice board', RANKING);

activity({
  id: ACTIVITY,
  name: 'Dice board',
  icon: 'dice',
  tab: GAMES_TAB,
  modelType: 1033,
  gives: [BoardItem.die, BoardItem.goldenDie],
  widgets: turn => [
    scene('dice'),
    endsIn(1, turn),
    text(2, Math.min(tally(turn, THROWS).value, GOAL), GOAL),
    text(3, amountOf(turn.player, BoardItem.die), amountOf(turn.player, BoardItem.goldenDie)),
    text(4, 1, RANKING),
    text(5, DICE_BOARD, piece(turn.player).cell),
    text(6, ...PRIZES.map((goods, i) => `${i + 1},${goods}`)),
    text(7, banner('dice')),
  ],
  missions(turn) {
    const goods = `${BoardItem.die},12;${BoardItem.goldenDie},2`;
    // The goal is met from the start, and the day in the name gives a new claim every day.
    const look = { name: `dice ${turn.world.day}`, desc: 'Look in today', done: 1, goal: 1, goods };
    const tasks = [look, ...throwTasks(turn)];
    return [...tasks.map(task => taskMission(turn, 2135, task)), ...bandMissions(2136)];
  },
  // The dice of a day are for those who look in.
  unclaimed: turn => dueOf(turn, throwTasks(turn)),
});
