/*
 * Answers what players ask of the battle royale. Questions are answered from the running season,
 * with an empty or default reply when there is none. The three orders, which found a castle, move
 * it or direct a troop, go through tryFounding, tryMoving and tryOrder: each runs its checks
 * first, returns a state number at the first that fails, and touches the season after the last has
 * passed. The handler sends that number back. Beside the season, a guide record is kept for each
 * player, and founding and marching update it.
 */
import * as rules from '../../../src/data/config/battleRoyale/rules';
import { TroopGroup } from '../../../src/data/troops/troopIndex';
import * as wire from '../../../src/protocol/battleRoyale';
import { playerButton } from '../buttons';
import { on, type Turn } from '../handlers';
import { camp, MAIN_TROOP, oneOfEachKind } from '../heroes';
import { keep } from '../player';
import { forVeteran } from '../veteran';
import { currentSeason, seasonInfo } from './course';
import { found, move, sendHome, sendTroop, station } from './marches';
import { playersGuild, settleBeside } from './robots';
import { Castle, seasonOf } from './season';
import * as views from './views';

const { TaskKind, TroopJob } = rules;
const DONE = 0;
const NO_SEASON = 1;
const OUT = 3;
/**
 * From 2 on, apart from the shared 3, a number has its meaning within one reply: 2 is tooLate for
 * founding, locked for moving and busy for a troop.
 */
const Founding = { tooLate: 2, taken: 4, closed: 5, full: 6 };
const Moving = { locked: 2, taken: 4, outOfReach: 5, tooPoor: 6, tooSoon: 7, troopReturning: 9 };
const Order = { busy: 2, empty: 4, noTarget: 5, closed: 6, outOfReach: 7 };
const MOST_CASTLES = 100;

/**
 * A function, so that each record gets its own guideGroupIds array. With one shared object, a push
 * for one player would show up for all.
 */
const newcomer = () => ({ joinTimes: 0, dispatched: 0, guideGroupIds: [] as number[] });
const guide = keep('royaleGuide', newcomer);

forVeteran(({ player }) => {
  const { troops } = camp(player);
  const [first, second, ...rest] = TroopGroup.battleRoyale;
  const spare = oneOfEachKind(player)
    .map(hero => hero.id)
    .filter(id => !troops[MAIN_TROOP].includes(id));
  troops[first] = [...troops[MAIN_TROOP]];
  // The formation window saves only when no troop is empty.
  for (const index of rest) troops[index] = spare.splice(-1);
  // Filled after the loop, so that no hero here already stands in one of the other troops. With
  // eight spare heroes and two troops in rest, the loop takes the last two and this one gets the
  // first five of the six left.
  troops[second] = spare.slice(0, 5);
  Object.assign(guide(player), { joinTimes: 3, dispatched: 1 });
});

playerButton('Battle of islands', 'Teach me the battle of islands anew', ({ player, send }) =>
  send(new wire.ResBRGuideInfoMsg(Object.assign(guide(player), newcomer()))),
);

on(wire.ReqBRSeasonMsg, ({ world, send }) => send(seasonInfo(world)));

on(wire.ReqBRViewMsg, ({ world, send }) => {
  const season = currentSeason(world);
  send(season ? views.viewOf(season) : new wire.ResBRViewMsg());
});

on(wire.ReqBRMyCastleInfoMsg, ({ world, player, send }) =>
  send(views.ownCastleOf(currentSeason(world), player)),
);

on(wire.ReqAttackWarningMsg, ({ world, player, send }) => {
  const season = currentSeason(world);
  const attackwarnings = [...(season?.troops ?? [])].flatMap(troop =>
    season && troop.march && views.threatened(season, troop)?.id === player.id
      ? views.warningOf(troop.march)
      : [],
  );
  send(new wire.ResAttackWarningMsg({ attackwarnings }));
});

// The count starts at 1: from 11 with cnt 10 gives indexes 10 to 19, newest first, and from 0 is
// read like 1. The reply's cnt is how many were found. A fallen castle stays in castles, so its
// lord can still read his records.
on(wire.ReqBRRecordsMsg, ({ world, player, send }, { from, cnt }) => {
  const first = Math.max(from - 1, 0);
  const records =
    seasonOf(world)
      ?.castles.get(player.id)
      ?.records.slice(first, first + cnt) ?? [];
  send(new wire.ResBRRecordsMsg({ from, cnt: records.length, records }));
});

on(wire.ReqBRViewObjDetailMsg, ({ world, send }, { viewObjId }) => {
  const season = currentSeason(world);
  const mId = season?.mines.get(viewObjId)?.mId ?? 0;
  const miners = season
    ?.troopsAt(viewObjId)
    .map(troop => new wire.BRMineDTroopBean({ troopFacade: [views.showOf(troop)] }));
  // A mine where no troop stays is shown with a bot troop made from its mId. Troops still on the
  // march don't count, as troopsAt leaves them out.
  const defenceTroops = miners?.length
    ? miners
    : [new wire.BRMineDTroopBean({ botTroop: [new wire.BotTroopBean({ mId })] })];
  const detial = views.packed(rules.ViewChange.mineDetail, new wire.BRMineDetailBean({ mId, defenceTroops }));
  send(new wire.ResBRViewObjDetailMsg({ viewObjId, detial }));
});

on(wire.ReqBRGuideInfoMsg, ({ player, send }) => send(new wire.ResBRGuideInfoMsg(guide(player))));

on(wire.ReqBRSaveGuideGroupIdMsg, ({ player }, { groupId }) => {
  const done = guide(player).guideGroupIds;
  if (!done.includes(groupId)) done.push(groupId);
});

/**
 * Merges the change into the kept record and sends both counters, even if one of them stayed as it
 * was.
 */
function changeGuide({ player, send }: Turn, change: { joinTimes?: number; dispatched?: number }): void {
  const { joinTimes, dispatched } = Object.assign(guide(player), change);
  send(new wire.ResBRGuideInfoChangeMsg({ joinTimes, dispatched }));
}

function tryFounding(turn: Turn, tile: rules.Tile): number {
  const { world, player } = turn;
  const season = currentSeason(world);
  if (!season?.isPlaying) return NO_SEASON;
  // Fallen castles remain in the map, so a lord founds once in a season: with a standing castle he
  // gets taken, after its fall OUT.
  if (season.castles.has(player.id)) return season.standingCastle(player.id) ? Founding.taken : OUT;
  if (!rules.isCanCreateBaseStage(season.stage)) return Founding.tooLate;
  if (!rules.isOpenArea(tile, season.stage)) return Founding.closed;
  if (!season.isFree(tile)) return Founding.taken;
  // The size counts robots and fallen castles too, not just the players who still stand.
  if (season.castles.size >= MOST_CASTLES) return Founding.full;
  const castle = new Castle(player, tile, playersGuild(season.world, player), season.now);
  found(season, castle);
  settleBeside(season, castle);
  changeGuide(turn, { joinTimes: guide(player).joinTimes + 1 });
  return DONE;
}

on(wire.ReqBREnterMap2PlayMsg, (turn, { enterPoint }) =>
  turn.send(new wire.ResBREnterMap2PlayMsg({ state: tryFounding(turn, enterPoint) })),
);

function tryMoving({ world, player }: Turn, to: rules.Tile): number {
  const season = currentSeason(world);
  if (!season?.isPlaying) return NO_SEASON;
  const castle = season.standingCastle(player.id);
  if (!castle) return OUT;
  // The price depends on where the castle stands now, not on where it goes. Without a row for that
  // place the move is free.
  const cost = rules.transferFrom(castle.point)?.q_need_resources ?? 0;
  if (!rules.isOpenArea(to, season.stage)) return Moving.locked;
  if (!season.isFree(to)) return Moving.taken;
  if (!rules.mayMoveTo(castle.point, to)) return Moving.outOfReach;
  if (castle.resource < cost) return Moving.tooPoor;
  if (world.now() < castle.movedAt + rules.MOVE_COOL_DOWN) return Moving.tooSoon;
  // A troop on its way home blocks the move. One that marches out or stays at its target doesn't.
  if (season.troopsOf(castle).some(troop => troop.march?.isReturn)) return Moving.troopReturning;
  castle.resource -= cost;
  move(season, castle, to);
  // Built after the payment and the move, so that the player is told the balance that is left and
  // the movedAt that then holds.
  const change = { resource: BigInt(castle.resource), moveCityTime: BigInt(castle.movedAt) };
  views.tellChange(season, castle, rules.CastleChange.move, new wire.BRMoveCityCastleChangeBean(change));
  return DONE;
}

on(wire.ReqBRMoveCityMsg, (turn, { point }) =>
  turn.send(new wire.ResBRMoveCityMsg({ state: tryMoving(turn, point) })),
);

function tryOrder(turn: Turn, { jobFlg, troopIdx: index, targetId }: wire.ReqBRTroopOptMsg): number {
  const season = currentSeason(turn.world);
  if (!season?.isPlaying) return NO_SEASON;
  const owner = season.standingCastle(turn.player.id);
  if (!owner) return OUT;
  const busy = season.troopsOf(owner).find(troop => troop.index === index);
  // Recall comes before the busy check, since it is the one order that needs a troop with a task.
  // A troop already on its way home can't be recalled again.
  if (jobFlg === TroopJob.recall) {
    if (!busy || busy.march?.isReturn) return Order.noTarget;
    sendHome(season, busy);
    return DONE;
  }
  if (busy) return Order.busy;
  if (!views.heroesOf({ owner, index }).length) return Order.empty;
  // An order against one's own castle counts as defence, whatever jobFlg says. The troop is
  // stationed at once, without a march or a check of reach.
  if (jobFlg === TroopJob.defend || targetId === owner.id) {
    station(season, { owner, index, task: TaskKind.defending, targetId: owner.id }, TaskKind.defending);
    return DONE;
  }
  const place = season.placeOf(targetId);
  // placeOf finds standing castles, rogues and mines, so a target that has fallen or gone since
  // the player saw it ends here.
  if (!place) return Order.noTarget;
  if (rules.getAreaState(rules.getAreaId(place.x, place.y), season.stage) === rules.AreaState.locked)
    return Order.closed;
  // Castles and other targets have different rules of reach. A fallen castle can't get this far,
  // though castles still holds it.
  const reaches = season.castles.has(targetId) ? rules.canFightCastle : rules.canFightTarget;
  if (!reaches(owner.point, place)) return Order.outOfReach;
  sendTroop(season, owner, index, targetId, place);
  changeGuide(turn, { dispatched: 1 });
  return DONE;
}

on(wire.ReqBRTroopOptMsg, (turn, order) =>
  turn.send(new wire.ResBRTroopOptMsg({ state: tryOrder(turn, order) })),
);
