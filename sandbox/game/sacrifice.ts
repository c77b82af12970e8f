/*
 * Runs a player's altar: gods bought with spirit stand at desks, and the working ones bring spirit
 * by the hour and beads by enchanting. Nothing ticks in the background; `catchUp` books the time
 * gone by when a request comes in. Handlers that spend spirit or move gods are registered through
 * `atAltar`, so they see the values of this moment, and a change of the working gods comes after
 * the old rate is paid. They share the record from `altarOf`. Neighbours' altars are computed anew
 * for an answer, and only the player's own helps to them are stored.
 */
import {
  BEADS,
  DESKS,
  GOLDEN_BEADS,
  Profit,
  q_sacrifice_god,
  SacrificeProtoMgr,
  SPIRIT,
} from '../../src/data/config/holyLand/sacrificeProtoMgr';
import { q_vip } from '../../src/data/config/vipProtoManager';
import { DAY, HOUR } from '../../src/framework/utils/durations';
import * as wire from '../../src/protocol/sacrifice';
import { DIAMONDS } from '../content/items';
import { altarRules as rules } from '../content/sacrifice';
import { playerButton } from './buttons';
import { on, type Turn } from './handlers';
import { handBack } from './heroGear';
import { roleOf } from './people';
import { keep, type Player, passedSince } from './player';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { amountOf, give, pay, stock } from './wallet';

/**
 * `pos` is a desk from 0 to DESKS - 1, and no two gods of a player share one. `go` is 1 while the
 * god works and 0 while it rests.
 */
interface God {
  pos: number;
  modelId: number;
  go: number;
}

const protos = SacrificeProtoMgr.Instance;
const COOLDOWN = rules.q_sacrifice_cd * 1000;
const FIRST_SPIRIT = 600;
const HELP_SECONDS = 600;
const BATCH = 4;
const LOG_LENGTH = 20;

/**
 * A function, so that no two players share one object. `tellAll` spreads these fields into its
 * message, so their names have to be those of the message.
 */
const newDay = () => ({ buyCnt: 0, goldCount: 0, spiritSpeedCnt: 0, potencyCanGet: 1, helpCount: 5 });

const altarOf = keep('sacrifice', () => ({
  gods: [] as God[],
  maxModelId: 0,
  /** Enchantings used up, and since when the next of them is coming back. */
  count: 0,
  since: 0,
  producedUntil: 0,
  day: -1,
  today: newDay(),
  helps: [] as { id: bigint; time: number }[],
}));

/**
 * One model id for each working god, duplicates included: two working gods of the same model count
 * twice in the profits.
 */
const working = (player: Player) => altarOf(player).gods.flatMap(god => (god.go ? god.modelId : []));
const godAt = (player: Player, pos: number) => altarOf(player).gods.find(god => god.pos === pos);
const spiritOf = (player: Player) => ({ spiritNum: amountOf(player, SPIRIT) });
const bean = (god: God) => new wire.SacrificeGodBean(god);

/** Lets the time pass that has passed since the player last asked. */
function catchUp({ player, world }: Turn): void {
  const own = altarOf(player);
  const now = Math.floor(world.now());
  const day = world.dayAt(now);
  // The whole span is paid at the rate of the gods working now, so this has to run before a
  // handler changes who works.
  const perHour = protos.getBeadsProfit(working(player), Profit.spirit);
  const produced = Math.floor((perHour * passedSince(own, 'producedUntil', now)) / HOUR);
  // The day is still -1 on the very first call, which brings the starting spirit. The day is set
  // further down, so this line has to stay above that one.
  player.money[SPIRIT] = amountOf(player, SPIRIT) + produced + (own.day < 0 ? FIRST_SPIRIT : 0);
  // Moves on only by the time the whole spirits took, so the rest counts next time. At 600 an hour
  // a spirit takes 6,000 ms: after 15,000 ms 2 are produced, the mark moves by 12,000, and 3,000
  // are left over. While nobody works the mark follows the clock; otherwise the idle time would be
  // paid once a god starts.
  own.producedUntil = perHour ? own.producedUntil + Math.ceil((produced * HOUR) / perHour) : now;
  if (own.day !== day) Object.assign(own, { day, today: newDay() });
  // Gives back one enchanting per full cooldown and keeps the remainder. With 3 used and two and a
  // half cooldowns gone, 1 stays used and half a cooldown is already waited.
  for (; own.count > 0 && passedSince(own, 'since', now) >= COOLDOWN; own.count--) own.since += COOLDOWN;
}

/** Like `on`, at an altar that is up to date. */
const atAltar: typeof on = (request, answer) =>
  on(request, (turn, message) => {
    // This has to come first: it may replace `today` with a new object, and the handlers read that
    // only afterwards.
    catchUp(turn);
    answer(turn, message);
  });

/**
 * Catches up by itself, which is why it can be registered with plain `on`.
 */
function tellAll(turn: Turn): void {
  catchUp(turn);
  const { gods, count, since, maxModelId, today } = altarOf(turn.player);
  const state = { gods: gods.map(bean), count, sacrifieTime: BigInt(since), maxModelId };
  turn.send(new wire.ResSacrificeInfoMsg({ ...state, ...today, ...spiritOf(turn.player) }));
}

on(wire.ReqSacrificeInfoMsg, tellAll);
atAltar(wire.ReqSpiritNumUpdateMsg, ({ player, send }) =>
  send(new wire.ResSpiritNumUpdateMsg(spiritOf(player))),
);

// the desks

function reach(player: Player, god: God) {
  // Raises the highest model reached and gives the part of the answer that buying and merging
  // share. Selling a god doesn't lower that mark, which also opens the exchange.
  const own = altarOf(player);
  own.maxModelId = Math.max(own.maxModelId, god.modelId);
  return { god: bean(god), maxModelId: own.maxModelId };
}

function takeAway(player: Player, god: God): void {
  const own = altarOf(player);
  own.gods = own.gods.filter(other => other !== god);
}

atAltar(wire.ReqSacrificeGodBuyMsg, (turn, { modelId }) => {
  const { player, send } = turn;
  const kind = q_sacrifice_god.get(modelId);
  // The lowest free desk, or undefined when all are taken. Both refusals come before the payment,
  // so a full altar costs nothing.
  const pos = Array.from({ length: DESKS }, (_, desk) => desk).find(desk => !godAt(player, desk));
  if (!kind || pos === undefined) return refuse(turn);
  if (!pay(turn, `${SPIRIT},${kind.q_price}`)) return;
  const god = { pos, modelId, go: 0 };
  altarOf(player).gods.push(god);
  send(new wire.ResSacrificeGodBuyMsg({ ...reach(player, god), ...spiritOf(player) }));
});

atAltar(wire.ReqSacrificeCompoundMsg, (turn, { toPos, fromPos }) => {
  const { player, send } = turn;
  const [god, used] = [godAt(player, toPos), godAt(player, fromPos)];
  // Two different gods of the same model are needed. An empty source desk fails the comparison
  // too, as its model is undefined, and a god of the highest level can't be merged further.
  if (!god || god === used || god.modelId !== used?.modelId || protos.isMaxLv(god.modelId))
    return refuse(turn);
  takeAway(player, used);
  // Two of model 3 become one of model 4, at the target desk.
  god.modelId++;
  // The merged god works if either did. The other one is gone by now, so the number of working
  // gods can't rise past its limit here.
  god.go ||= used.go;
  send(new wire.ResSacrificeCompoundMsg({ toPos, fromPos, ...reach(player, god) }));
});

atAltar(wire.ReqSacrificeGoMsg, (turn, { pos }) => {
  const god = godAt(turn.player, pos);
  // The limit holds only for a god that rests; sending out one that already works changes nothing
  // and is answered as usual.
  if (!god || (!god.go && working(turn.player).length >= rules.q_people_toplimit)) return refuse(turn);
  god.go = 1;
  turn.send(new wire.ResSacrificeGoMsg({ god: bean(god) }));
});

atAltar(wire.ReqSacrificeBackMsg, (turn, { pos }) => {
  const god = godAt(turn.player, pos);
  if (!god) return refuse(turn);
  god.go = 0;
  turn.send(new wire.ResSacrificeBackMsg({ god: bean(god) }));
});

atAltar(wire.ReqSacrificeMoveMsg, (turn, { fromPos, toPos }) => {
  const [god, other] = [godAt(turn.player, fromPos), godAt(turn.player, toPos)];
  if (!god || toPos < 0 || toPos >= DESKS) return refuse(turn);
  god.pos = toPos;
  // A god on the target desk takes the one that became free, so the two swap and no desk is held
  // twice.
  if (other) other.pos = fromPos;
  turn.send(new wire.ResSacrificeMoveMsg({ gods: altarOf(turn.player).gods.map(bean) }));
});

atAltar(wire.ReqSacrificeSellMsg, (turn, { pos }) => {
  const god = godAt(turn.player, pos);
  if (!god) return refuse(turn);
  takeAway(turn.player, god);
  // Pays back the full price of the god's present model, whether it was bought or merged.
  give(turn, `${SPIRIT},${q_sacrifice_god.get(god.modelId)?.q_price ?? 0}`, {
    shownBy: wire.ResSacrificeSellMsg,
  });
  turn.send(new wire.ResSacrificeSellMsg({ pos, ...spiritOf(turn.player) }));
});

// what the altar brings

atAltar(wire.ReqSacrificeDoMsg, turn => {
  const own = altarOf(turn.player);
  const { today } = own;
  const levels = working(turn.player);
  // Free enchantings are used before bought ones. Only the free ones raise `count` and come back
  // with time; the bought ones are counted in `goldCount` up to `buyCnt`, and both of those begin
  // anew with the day.
  const isFree = own.count < rules.q_sacrifice_times;
  if (!levels.length || (!isFree && today.goldCount >= today.buyCnt)) return refuse(turn);
  // The wait starts with the first one used. A second one used five minutes later leaves it alone,
  // or the first would come back later than promised.
  if (!own.count) own.since = Math.floor(turn.world.now());
  if (isFree) own.count++;
  else today.goldCount++;
  const golden = protos.getBeadsProfit(levels, Profit.goldenBeads);
  const beads = `${BEADS},${protos.getBeadsProfit(levels, Profit.beads)}`;
  const items = handBack(turn, golden ? `${beads};${GOLDEN_BEADS},${golden}` : beads, {
    shownBy: wire.ResSacrificeDoMsg,
  });
  turn.send(
    new wire.ResSacrificeDoMsg({
      sacrifieTime: BigInt(own.since),
      count: own.count,
      goldCount: today.goldCount,
      items,
    }),
  );
});

atAltar(wire.ReqSacrificeBuyCntMsg, (turn, { count }) => {
  const { today } = altarOf(turn.player);
  // The allowance goes by VIP level, and a level without a row has none. A count below 1 has to be
  // refused here, since the sum below has no start value and would throw on an empty list.
  if (count < 1 || today.buyCnt + count > (q_vip.get(turn.player.vip)?.q_sacrifice_recover ?? 0))
    return refuse(turn);
  // The price goes by the place within the day: with 1 bought already and 3 more asked for, the
  // prices for 1, 2 and 3 are added up.
  const prices = Array.from({ length: count }, (_, i) => protos.getRecoverCostCount(today.buyCnt + i));
  if (!pay(turn, `${DIAMONDS},${prices.reduce((sum, price) => sum + price)}`)) return;
  today.buyCnt += count;
  turn.send(new wire.ResSacrificeBuyCntMsg({ buyCnt: today.buyCnt }));
});

atAltar(wire.ReqSacrificeSpeedUpMsg, (turn, { count }) => {
  const { player, send } = turn;
  const { today } = altarOf(player);
  // So many hours' worth of spirit at the present rate. It is 0 when no god works, and then the
  // request is refused before anything is paid.
  const gain = protos.getBeadsProfit(working(player), Profit.spirit) * rules.q_time;
  if (!gain || count < 1 || today.spiritSpeedCnt + count > (q_vip.get(player.vip)?.q_sacrifice2 ?? 0))
    return refuse(turn);
  if (!pay(turn, `${DIAMONDS},${protos.getSpeedCostCount(today.spiritSpeedCnt)}`, count)) return;
  today.spiritSpeedCnt += count;
  give(turn, `${SPIRIT},${gain}`, { shownBy: wire.ResSacrificeSpeedUpMsg }, count);
  send(new wire.ResSacrificeSpeedUpMsg({ spiritSpeedCnt: today.spiritSpeedCnt, ...spiritOf(player) }));
});

atAltar(wire.ReqSacrificeExchangeMsg, (turn, { count }) => {
  if (count < 1 || count > rules.q_max || altarOf(turn.player).maxModelId < rules.q_lv) return refuse(turn);
  if (!pay(turn, `${SPIRIT},${rules.q_exchange}`, count)) return;
  turn.send(
    new wire.ResSacrificeExchangeMsg({
      items: handBack(turn, `${BEADS},${count}`, { shownBy: wire.ResSacrificeExchangeMsg }),
      ...spiritOf(turn.player),
    }),
  );
});

atAltar(wire.ReqSacrificePotencyBallMsg, turn => {
  const { today } = altarOf(turn.player);
  const gods = working(turn.player).length;
  // One ball a day, and only while somebody works: three working gods bring 30 beads.
  if (!today.potencyCanGet || !gods) return refuse(turn);
  today.potencyCanGet = 0;
  const items = handBack(turn, `${BEADS},${10 * gods}`, { shownBy: wire.ResSacrificePotencyBallMsg });
  turn.send(new wire.ResSacrificePotencyBallMsg({ items }));
});

// The neighbours' altars are made up from their ids, and always wait for an enchanting.

function visited({ player, world }: Turn, host: Player): wire.SacrificePlayerBean {
  // The last two digits of the id decide the altar, so a host looks the same on each visit. An id
  // ending in 07 gives 3 + 1 = 4 gods; with ten models to choose from they would be 8, 1, 4 and 7.
  const seed = Number(host.id % 100n);
  const now = Math.floor(world.now());
  // A help counts for one cooldown. `ReqSacrificeHelpSpeedMsg` relies on this to refuse a second
  // help to the same host.
  const wasHelped = altarOf(player).helps.some(
    help => help.id === host.id && passedSince(help, 'time', now) < COOLDOWN,
  );
  return new wire.SacrificePlayerBean({
    role: roleOf(host),
    gods: Array.from(
      { length: 3 + (seed % 3) },
      (_, i) => 1 + ((seed + 3 * i) % protos.sacrificeGods.length),
    ),
    count: 1,
    sacrifieTime: BigInt(now - (now % (COOLDOWN / 2)) - (wasHelped ? HELP_SECONDS * 1000 : 0)),
    playerIds: wasHelped ? [player.id] : [],
  });
}

on(wire.ReqSacrificePlayersMsg, turn => {
  const { neighbours } = turn.world;
  // With 10 neighbours the roll is over 7, the number of starts that leave a full batch of four.
  // With fewer than four it is over 1, and the batch is shorter.
  const first = turn.world.roll(Math.max(neighbours.length - BATCH, 0) + 1);
  const players = neighbours.slice(first, first + BATCH).map(host => visited(turn, host));
  turn.send(new wire.ResSacrificePlayersMsg({ players }));
});

on(wire.ReqSacrificeGotoOtherMsg, (turn, { playerId }) => {
  const host = turn.world.findPlayer(playerId);
  if (host) turn.send(new wire.ResSacrificeGotoOtherMsg({ player: visited(turn, host) }));
  else refuse(turn);
});

atAltar(wire.ReqSacrificeHelpSpeedMsg, (turn, { playerId }) => {
  const own = altarOf(turn.player);
  const host = turn.world.findPlayer(playerId);
  if (!host || !own.today.helpCount || visited(turn, host).playerIds.length) return refuse(turn);
  // The list is more than a log: `visited` looks here for an earlier help. It must therefore hold
  // at least the helps that fit into one cooldown.
  own.helps = [...own.helps, { id: playerId, time: Math.floor(turn.world.now()) }].slice(-LOG_LENGTH);
  const helpCount = --own.today.helpCount;
  // Asked again after the help is noted, so that the time told is already the one moved back by
  // HELP_SECONDS.
  const { sacrifieTime, count } = visited(turn, host);
  const itmes = handBack(turn, `${BEADS},1`, { shownBy: wire.ResSacrificeHelpSpeedMsg });
  turn.send(
    new wire.ResSacrificeHelpSpeedMsg({
      playerId,
      sacrifieTime,
      count,
      helpCount,
      itmes,
      speedupTime: HELP_SECONDS,
    }),
  );
});

on(wire.ReqSacrificeLogMsg, ({ player, world, send }) => {
  // Made-up visits, oldest first: the first neighbour came four hours ago, the fourth one hour
  // ago.
  const logs = world.neighbours.slice(0, BATCH).map(
    (host, i) =>
      new wire.SacrificeLogBean({
        role: roleOf(host),
        time: BigInt(Math.floor(world.now()) - (BATCH - i) * HOUR),
        modelId: 3 + i,
      }),
  );
  // Helps whose host is no longer found are left out.
  const selfLogs = altarOf(player).helps.flatMap(({ id, time }) => {
    const host = world.findPlayer(id);
    return host
      ? new wire.SacrificeLogSelfBean({ role: roleOf(host), time: BigInt(time), speedupTime: HELP_SECONDS })
      : [];
  });
  send(new wire.ResSacrificeLogMsg({ logs, selfLogs }));
});

forVeteran(({ player, world }) => {
  const now = Math.floor(world.now());
  // `producedUntil` is set to now so that no spirit is paid for the time before. `day` is left
  // alone, so a new player still gets the starting spirit at the first catch-up.
  Object.assign(altarOf(player), {
    gods: [5, 5, 4, 3, 2, 2, 1].map((modelId, pos) => ({
      pos,
      modelId,
      go: pos < rules.q_people_toplimit ? 1 : 0,
    })),
    maxModelId: 5,
    count: 1,
    since: now,
    producedUntil: now,
    helps: world.neighbours.slice(0, 1).map(({ id }) => ({ id, time: now - DAY })),
  });
});

playerButton('Give', 'Spirit for the altar', turn => stock(turn, `${SPIRIT},5000`));
playerButton('Give', 'An enchanting before its time', ({ player, send }) => {
  const own = altarOf(player);
  // `since` stays as it is, so the wait for those still used goes on.
  own.count = Math.max(own.count - 1, 0);
  send(new wire.ResSacrificeRecoverMsg({ sacrifieTime: BigInt(own.since) }));
});
