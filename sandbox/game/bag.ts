/*
 * Keeps each player's items as stacks and sends the client a message when one changes. addItems
 * puts more of an item onto the stack that is there, so an item has one stack, while removals go
 * through takeFrom, which also drops empty stacks. A stack may have a term in milliseconds; when a
 * turn settles, those whose term is over are taken out the same way.
 */
import { q_item } from '../../src/data/config/itemTables';
import { ItemInfo } from '../../src/protocol/itemRecords';
import {
  ResItemAddMsg,
  ResItemChangeMsg,
  ResItemListRemoveMsg,
  ResItemRemoveMsg,
} from '../../src/protocol/items';
import { onSettle, type Turn } from './handlers';
import { keep, type Player } from './player';
import { inRecord } from './record';

interface Stack {
  id: bigint;
  item: number;
  count: number;
  /** When it goes again, if it isn't the player's for good. */
  until?: number;
}

const CELLS = 200;

const bag = keep('bag', () => ({ stacks: [] as Stack[], lastId: 0n }));

/**
 * The client gets seconds, rounded down: an end at 90500 is sent as 90, and 0 stands for no term.
 */
const infoOf = ({ id, item, count, until = 0 }: Stack) =>
  new ItemInfo({ itemId: id, itemModelId: item, num: count, lostTime: Math.floor(until / 1000) });

/** The stack that a request names, when it holds as many as are wanted. */
export function findStack(player: Player, id: bigint, count: number): Stack | undefined {
  const stack = bag(player).stacks.find(one => one.id === id);
  return stack && count > 0 && count <= stack.count ? stack : undefined;
}

export const itemName = (item: number) => q_item.get(item)?.q_name ?? `item ${item}`;

export const countItems = (player: Player, item: number) =>
  bag(player).stacks.reduce((sum, stack) => sum + (stack.item === item ? stack.count : 0), 0);

const stackOf = (player: Player, item: number) => bag(player).stacks.find(one => one.item === item);

export function addItems({ player, send }: Turn, item: number, count: number): void {
  const held = bag(player);
  const stack = stackOf(player, item);
  if (stack) {
    stack.count += count;
    // More of an item makes the whole stack permanent, also what was there on a term.
    delete stack.until;
    send(new ResItemChangeMsg({ item: infoOf(stack) }));
  } else {
    // Ids count up and aren't used again after a stack is gone.
    held.lastId++;
    const added = { id: held.lastId, item, count };
    held.stacks.push(added);
    send(new ResItemAddMsg({ item: infoOf(added) }));
  }
}

export function isKeptForGood(player: Player, item: number): boolean {
  const stack = stackOf(player, item);
  return !!stack && !stack.until;
}

/** Says how long the player keeps what he has: for so much longer than before, or for good without a term. */
export function keepFor(turn: Turn, item: number, term?: number): void {
  const stack = stackOf(turn.player, item);
  if (!stack) return;
  // Without a term this clears the end. Otherwise a running term is prolonged: an end at 5000 and
  // a term of 3000 give 8000, whatever the time is now.
  stack.until = term && (stack.until ?? turn.world.now()) + term;
  turn.send(new ResItemChangeMsg({ item: infoOf(stack) }));
}

onSettle(turn => {
  const now = turn.world.now();
  const over = bag(turn.player).stacks.filter(({ until }) => until && until <= now);
  if (over.length)
    takeFrom(
      turn,
      over.map(stack => [stack, stack.count]),
    );
});

export function removeItems(turn: Turn, item: number, count: number): void {
  let left = count;
  // The filter makes its own list to loop over, as takeFrom replaces the one in the bag. Asking
  // for more than there is empties the stack without an error.
  for (const stack of bag(turn.player).stacks.filter(one => one.item === item)) {
    const taken = Math.min(left, stack.count);
    takeFrom(turn, [[stack, taken]]);
    left -= taken;
  }
}

/** Takes so many of each stack. What is used up goes at once. */
export function takeFrom({ player, send }: Turn, taken: readonly (readonly [Stack, number])[]): void {
  for (const [stack, count] of taken) {
    stack.count -= count;
    if (stack.count > 0) send(new ResItemChangeMsg({ item: infoOf(stack) }));
  }
  const held = bag(player);
  // All counts are lowered before this, so stacks that are used up together go in one message.
  const itemIds = held.stacks.filter(({ count }) => count <= 0).map(({ id }) => id);
  held.stacks = held.stacks.filter(({ count }) => count > 0);
  if (itemIds.length > 1) send(new ResItemListRemoveMsg({ itemIds }));
  else if (itemIds.length) send(new ResItemRemoveMsg({ itemId: itemIds[0] }));
}

export const itemsOf = (player: Player) => bag(player).stacks.map(infoOf);

inRecord(player => ({ cellnum: CELLS, items: itemsOf(player) }));
