/*
 * Runs a box with a fixed list of prizes that are drawn one at a time, the first for free and the
 * others for diamonds at a rising price. Opening spends the item and starts an empty list of drawn
 * places, from which slot states, price and places left are worked out. The box closes when the
 * last place is drawn or the player gives up.
 */
import { TurntableDraw } from '../../src/data/nodes/welfare/rotateBoxDataNode';
import {
  ReqTurntableBoxGiveUpMsg,
  ReqTurntableBoxPanelMsg,
  ReqTurntableBoxRewardMsg,
  ResTurntableBoxIdMsg,
  ResTurntableBoxPanelMsg,
  ResTurntableBoxRewardMsg,
  ResTurntableBoxUpdateIdMsg,
  TurntableBox,
  TurntableConsume,
} from '../../src/protocol/turntable';
import { WHEEL_PRICE, wheelPrizes } from '../content/boxes';
import { DIAMONDS } from '../content/items';
import { on, onEnter, type Turn } from './handlers';
import { keep, type Player } from './player';
import { refuse } from './refuse';
import { give, pay } from './wallet';

// The box whose prizes are drawn one by one. A player has one open at most.

const DRAWN = 2;
/**
 * The place of the free prize, which is kept out of the paid random draws.
 */
const FREE = 0;

/** The item is 0 while no box is open. */
const wheel = keep('turntable', () => ({ id: 0n, item: 0, drawn: [] as number[] }));

const slotOf = (player: Player, index: number) =>
  new TurntableBox({
    index,
    itemId: wheelPrizes[index][0],
    itemNum: wheelPrizes[index][1],
    state: wheel(player).drawn.includes(index) ? DRAWN : 0,
  });
const openPlaces = (player: Player) =>
  [...wheelPrizes.keys()].filter(index => index !== FREE && !wheel(player).drawn.includes(index));
/**
 * The free draw counts as drawn, so the first paid draw costs WHEEL_PRICE and the next twice that.
 * The minimum of 1 shows a full price before the free draw.
 */
const priceOf = (player: Player) => WHEEL_PRICE * Math.max(wheel(player).drawn.length, 1);

function offerOf(player: Player) {
  const leftCnt = openPlaces(player).length;
  return {
    leftCnt,
    consumes: leftCnt ? [new TurntableConsume({ itemId: DIAMONDS, itemNum: priceOf(player), count: 1 })] : [],
  };
}

/** A box that is still open comes first, and the new one stays in the bag. */
export function openWheel(turn: Turn, item: number): void {
  const box = wheel(turn.player);
  // While a box is open, no second item is paid. The id goes up with each box and is kept after
  // closing, so no two boxes of a player share one.
  if (!box.item && pay(turn, `${item},1`)) Object.assign(box, { id: box.id + 1n, item, drawn: [] });
  turn.send(new ResTurntableBoxIdMsg({ turntableId: box.id }));
}

function closeWheel({ player, send }: Turn): void {
  wheel(player).item = 0;
  send(new ResTurntableBoxUpdateIdMsg({ turntableId: 0n }));
}

onEnter(({ player, send }) => {
  if (wheel(player).item) send(new ResTurntableBoxUpdateIdMsg({ turntableId: wheel(player).id }));
});

on(ReqTurntableBoxPanelMsg, turn => {
  const { player } = turn;
  const { id, item } = wheel(player);
  if (!item) return closeWheel(turn);
  const infos = wheelPrizes.map((_, index) => slotOf(player, index));
  turn.send(new ResTurntableBoxPanelMsg({ turntableId: id, itemModelId: item, infos, ...offerOf(player) }));
});

on(ReqTurntableBoxRewardMsg, (turn, { type }) => {
  const { player, world } = turn;
  const { item, drawn } = wheel(player);
  const isFree = type === TurntableDraw.free;
  // Refuses a second free draw (both sides true) and a paid draw before the free one (both sides
  // false).
  if (!item || isFree === drawn.includes(FREE)) return refuse(turn);
  if (!isFree && !pay(turn, `${DIAMONDS},${priceOf(player)}`)) return;
  // Not empty for a paid draw, because the box closes as soon as the last place is drawn.
  const open = openPlaces(player);
  const index = isFree ? FREE : open[world.roll(open.length)];
  // Stored before the reply, so that the reply shows the place as drawn and the price of the next
  // draw.
  drawn.push(index);
  give(turn, wheelPrizes[index].join(','), { shownBy: ResTurntableBoxRewardMsg });
  turn.send(new ResTurntableBoxRewardMsg({ addInfos: [slotOf(player, index)], ...offerOf(player) }));
  if (!openPlaces(player).length) closeWheel(turn);
});

// Giving up leaves the undrawn prizes behind, and the item spent on the box is not returned.
on(ReqTurntableBoxGiveUpMsg, closeWheel);
