/*
 * Runs the weekly event around the devils: it announces the event, refills the killer pool, hands
 * out the day's chests and sells goods in a shop. The pool and the switch that ends the event live
 * in the player's `hunt`, while the shop keeps its purchases in tallies. The shop goes round by
 * round: buying all priced goods of a round earns its final one, and only then can `nextRound`
 * open the next.
 */
import { DEVIL_COIN, DevilParam } from '../../../src/data/config/devil/devilTables';
import { ActivityType } from '../../../src/data/nodes/activities/activityKinds';
import { PoolRefresh } from '../../../src/data/nodes/devil/devilComingNode';
import { GoodsWidget, REFRESH_MISSION, ShopWidget, SOLD_OUT } from '../../../src/data/nodes/devil/devilShop';
import { TroopIndex } from '../../../src/data/troops/troopIndex';
import { numberPairs } from '../../../src/framework/utils/text';
import * as wire from '../../../src/protocol/devilBefall';
import * as content from '../../content/devils';
import { DIAMONDS } from '../../content/items';
import { activity, lasting, type Mission, tally } from '../activities/running';
import { text } from '../activities/widgets';
import { playerButton } from '../buttons';
import { on, onPeriod, onReport, type Turn } from '../handlers';
import { readyTroop } from '../heroes';
import { refuse } from '../refuse';
import { award, type Goods, pay } from '../wallet';
import { dismiss, dueTargets, entryOf, hunt, isKiller, newDevil, tables, today } from './devils';

// The event: the killer pool, the day's targets and the shop. Each week is a new one.

const POOL_PAUSE = 300;
const FOUND_AT_ONCE = 2;
const ITEM = 1;
/**
 * Marks goods that are for sale in whatever round the player is. It also keeps their tallies apart
 * from those of the rounds.
 */
const NO_ROUND = 999;
const ON_SALE = 1;

export const awardsOf = (goods: Goods) =>
  numberPairs(goods).map(([itemMId, num]) => new wire.AwardItemInfo({ type: ITEM, itemMId, num }));

export function tellEvent(turn: Turn): void {
  // Once the event is over, the client hears only that, and nothing about the pool.
  if (hunt(turn.player).isEventOver) {
    turn.send(new wire.ResDevilBefallActClosedMsg());
    return;
  }
  const { begin, end } = turn.world.period(7);
  const targets = content.DAILY_TARGETS.map(
    ([point, goods]) => new wire.ProgressAwardInfo({ point, awards: awardsOf(goods) }),
  );
  turn.send(
    new wire.ResDevilBefallActivityMsg({
      begin: BigInt(begin),
      end: BigInt(end),
      actGod: content.FAVOURED.god,
      currencyUpRate: content.FAVOURED.coins,
      specialAttr: new wire.ActSpecialAttrInfo({ attParams: [content.FAVOURED.damage] }),
      dailyTarget: new wire.ProgressDescInfo({ progressMax: targets.at(-1)?.point, targets }),
      befallTLvInfo: content.KILLER_TIERS.map(
        monGroupReplaceMid => new wire.BefallTLvInfo({ monGroupReplaceMid }),
      ),
    }),
    new wire.NotifyBeKillerMsg({ isKiller: 1 }),
  );
  tellPool(turn);
}

onPeriod(
  ({ world }) => world.period(7).number,
  turn => turn.player.level >= content.DEVILS_LEVEL && tellEvent(turn),
);

const poolOf = ({ player }: Turn) => hunt(player).devils.filter(isKiller);

function tellPool(turn: Turn): void {
  const infos = poolOf(turn).map(devil => entryOf(turn, devil));
  // Rounded up to whole seconds, so that 1500 ms show as 2 and the client doesn't come too early.
  // A moment that has passed gives 0.
  const reflashCD = Math.max(Math.ceil((hunt(turn.player).poolFreeAt - turn.world.now()) / 1000), 0);
  turn.send(new wire.ResRemoteBefallPoolMsg({ reflashCD, befallIds: infos.map(one => one.befallId), infos }));
}

on(wire.ReqRemoteBefallPoolMsg, (turn, { reflash }) => {
  const { player, world } = turn;
  const own = hunt(player);
  if (own.isEventOver) return refuse(turn);
  readyTroop(turn, TroopIndex.devil);
  const isFree = own.poolFreeAt <= world.now();
  const room = tables.number(DevilParam.mostKillers) - poolOf(turn).length;
  // A function and not a value, because calling it takes the diamonds. It runs only if there is
  // room and no free refresh is due.
  const isPaid = () =>
    reflash === PoolRefresh.paid && pay(turn, `${DIAMONDS},${tables.number(DevilParam.refreshPrice)}`);
  if (room > 0 && (isFree || isPaid())) {
    // Only a free refresh starts the pause anew. A paid one leaves the running pause as it is.
    if (isFree) own.poolFreeAt = world.now() + 1000 * POOL_PAUSE;
    // With room for one devil only one is added, so the pool stays within its limit.
    for (let i = 0; i < Math.min(FOUND_AT_ONCE, room); i++) {
      const strangers = world.neighbours.slice(-3);
      // `lastId` grows with each new devil, so the tiers take turns: with 4 tiers, a `lastId` of 5
      // gives tier 2 and the next one tier 3.
      const tier = 1 + (own.lastId % content.KILLER_TIERS.length);
      // The owner is a neighbour, so the devil arrives with a third of its life gone.
      newDevil(turn, strangers[world.roll(strangers.length)], { tier });
    }
  }
  // Sent even if nothing was added, so the client always gets an answer with the current pool.
  tellPool(turn);
});

onReport(wire.ReqInformCloseRemotePoolMsg);

// The client asks at every look into a box.
on(wire.ReqDevilDailyTargetGetMsg, (turn, { targetIdx }) => {
  const day = today(turn);
  const target = content.DAILY_TARGETS[targetIdx];
  // An index outside the list gives no target, which is never among those due. A chest already
  // taken or not yet earned also ends here, without a refusal.
  if (!dueTargets(day).includes(target)) return;
  // One bit for each chest: taking the one at index 2 after that at index 0 turns 1 into 5. The
  // next day starts from 0.
  day.claimed |= 1 << targetIdx;
  award(turn, target[1]);
});

playerButton('Devils', 'The event of the devils ends or begins', turn => {
  const own = hunt(turn.player);
  own.isEventOver = !own.isEventOver;
  // Clears the pool at either turn of the switch. `poolOf` returns a list of its own, so
  // dismissing inside the loop skips none.
  for (const devil of poolOf(turn)) dismiss(turn, devil);
  tellEvent(turn);
});

// the shop

const roundsLeftBehind = (turn: Turn) => tally(turn, lasting('devilRound'));
/**
 * The round is part of the name, so the same goods in two rounds are bought separately.
 */
const boughtOf = (turn: Turn, round: number, goods: Goods) =>
  tally(turn, lasting(`devilGoods ${round} ${goods}`));

/** One without a price is the final one of its round. */
function offer(turn: Turn, round: number, goods: Goods, price = 0): Mission {
  const bought = boughtOf(turn, round, goods);
  // Looks up the round's row, so goods outside the rounds must have a price.
  const isEarned = () =>
    content.SHOP_ROUNDS[round - 1].goods.every(([other]) => boughtOf(turn, round, other).value);
  return {
    modelType: 0,
    widgets: [
      text(GoodsWidget.goods, `${ITEM},${goods}`),
      text(GoodsWidget.round, round),
      text(GoodsWidget.isFinal, Number(!price)),
      text(GoodsWidget.state, bought.value ? SOLD_OUT : ON_SALE),
      text(GoodsWidget.price, `${ITEM},${DEVIL_COIN},${price}`),
    ],
    press() {
      // With 2 rounds left behind, only goods of round 3 can be bought, though the others are
      // listed too.
      const isOffered = round === NO_ROUND || round === roundsLeftBehind(turn).value + 1;
      // The payment stands last, so nothing is taken for goods that are sold out or not on offer.
      if (bought.value || !isOffered || !(price ? pay(turn, `${DEVIL_COIN},${price}`) : isEarned())) return;
      bought.value = 1;
      award(turn, goods);
    },
  };
}

function nextRound(turn: Turn): void {
  const done = roundsLeftBehind(turn);
  // Having left `done` rounds behind, the player is in the one at that index. To move on he needs
  // a price there, the final goods of the round, and the diamonds, which are taken last.
  const price = content.ROUND_PRICES[done.value];
  const isFinished = boughtOf(turn, done.value + 1, content.SHOP_ROUNDS[done.value].final).value;
  if (price && isFinished && pay(turn, `${DIAMONDS},${price}`)) done.value++;
}

activity({
  id: 3701,
  name: 'Devil shop',
  icon: 'lantern',
  modelType: 0,
  type: ActivityType.devilShop,
  panels: [],
  runs: ({ player }) => player.level >= content.DEVILS_LEVEL && !hunt(player).isEventOver,
  widgets: turn => [
    text(ShopWidget.finalItems, ...content.SHOP_ROUNDS.map(({ final }) => `${ITEM},${final}`)),
    text(ShopWidget.rounds, roundsLeftBehind(turn).value + 1, content.SHOP_ROUNDS.length),
    text(ShopWidget.refreshPrices, content.ROUND_PRICES.join()),
  ],
  // Lists every round at once. Whether something can be bought is decided in `press`.
  missions: turn => [
    { modelType: REFRESH_MISSION, widgets: [], press: () => nextRound(turn) },
    ...content.SHOP_ROUNDS.flatMap(({ goods, final }, i) => [
      ...goods.map(([one, price]) => offer(turn, i + 1, one, price)),
      offer(turn, i + 1, final),
    ]),
    ...content.OTHER_GOODS.map(([goods, price]) => offer(turn, NO_ROUND, goods, price)),
  ],
});
