/*
 * Keeps three lists of people for each player, along with the daily presents among friends, and
 * answers the client's requests about both. The ids in a request first pass through `known`, which
 * turns them into players; `put` and `drop` then change the lists and tell the client at once.
 * Friendship has two sides, so what happens to the other person runs through `world.act` as a turn
 * of his own. Whatever depends on the day is read through `today`.
 */
import { RoleAttribute } from '../../src/data/nodes/society/roleAttribute';
import { HOUR } from '../../src/framework/utils/durations';
import {
  RelationInfoBean,
  ReqAddRelationMsg,
  ReqDeleteRelationMsg,
  ReqGetFpCntMsg,
  ReqGetFpPointsMsg,
  ReqGiveFpPointsMsg,
  ReqOneKeyGetGiveMsg,
  ReqRecommendsMsg,
  ReqRelationListMsg,
  ResAddRelationMsg,
  ResDeleteRelationMsg,
  ResGaveFpPointsMsg,
  ResGetFpCntMsg,
  ResGetFpPointsMsg,
  ResRecommendsMsg,
  ResRelationListMsg,
  ResUpdateAttributMsg,
} from '../../src/protocol/relations';
import { RoleSimpleAttributeBean, type RoleSimpleBean } from '../../src/protocol/roleRecords';
import { MOST_FRIENDS } from '../content/friends';
import { FRIENDSHIP } from '../content/items';
import { badge } from './badges';
import { speaks } from './chat';
import { on, onEnter, onLeave, type Turn } from './handlers';
import { roleOf } from './people';
import { keep, lastSeen, onDay, type Player } from './player';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { amountOf, giveInPassing } from './wallet';

/** The lists of people, and the asking that leads into them. */
const list = { friends: 1, blocked: 2, applications: 3 } as const;
/**
 * A request to ask somebody, which is no list: it stays out of `list`, so that loops over the
 * lists don't meet it.
 */
const APPLY = 4;
type List = (typeof list)[keyof typeof list];

/** How much somebody gives a friend each day, and from how many a player may take it. */
const GIFT = 10;
const MOST_GIFTS = 20;
/** Neighbours think for so long before they accept. */
const THINKING = 2000;
const SHOWN = 6;
/** As many as a world has players. */
const MOST_LISTED = 1000;
const FRIENDS = 145;
const POINTS_WAIT = 1450;

interface Friendships {
  /** Ids by list. Who stands in one stands in no other. */
  lists: Record<List, bigint[]>;
  /** The players whose presents wait for him. */
  presents: bigint[];
  /** The day of what follows. */
  day: number;
  /** To whom the player gave something today, and from whom he took it. */
  given: bigint[];
  /**
   * Its length counts against MOST_GIFTS.
   */
  taken: bigint[];
}

const friendships = keep(
  'friends',
  (): Friendships => ({ lists: { 1: [1n], 2: [], 3: [6n] }, presents: [], day: 0, given: [], taken: [] }),
);

export const hasBlocked = (player: Player, id: bigint) =>
  friendships(player).lists[list.blocked].includes(id);

/**
 * Names only `given` and `taken` as what a day begins afresh; lists and waiting presents outlast
 * it. Callers write into what this returns, so it has to be the player's own record.
 */
function today({ player, world }: Turn): Friendships {
  return onDay(world.day, friendships(player), { given: [], taken: [] });
}

/** Neighbours give each day, players when they want to: that waits until it is taken. */
function hasPresent(turn: Turn, friend: Player): boolean {
  // An account tells a player from a neighbour. Taking a neighbour's present puts him in `taken`,
  // which ends it for the day; a player's present leaves `presents` instead.
  const { presents, taken } = today(turn);
  return friend.account ? presents.includes(friend.id) : !taken.includes(friend.id);
}

/** Every second neighbour is at home; the others left some hours ago. */
function presenceOf({ world }: Turn, other: Player): RoleSimpleAttributeBean[] {
  const isOnline = other.account ? world.isThere(other) : other.id % 2n === 1n;
  // Neighbour 6 left six hours ago, for example. The client gets the time in seconds.
  const left = other.account ? lastSeen(other) : world.now() - Number(other.id) * HOUR;
  return [
    new RoleSimpleAttributeBean({ type: RoleAttribute.isOnline, value: isOnline ? '1' : '0' }),
    new RoleSimpleAttributeBean({ type: RoleAttribute.offline, value: String(Math.floor(left / 1000)) }),
  ];
}

/** Somebody as the lists show him. */
function withPresence(turn: Turn, other: Player): RoleSimpleBean {
  const role = roleOf(other);
  // The bean itself is added to, so `roleOf` has to give a new one each time, or the attributes
  // would pile up.
  role.attributes.push(...presenceOf(turn, other));
  return role;
}

/** Those who have the player on a list see him come and go, and what he has become. */
function tellPresence(turn: Turn): void {
  const { player, world } = turn;
  const { attributes: attributs } = withPresence(turn, player);
  const news = new ResUpdateAttributMsg({ playerId: player.id, attributs });
  for (const { player: other, send } of world.connections) {
    // A connection may have no player yet. It is the other's lists that count here, not those of
    // the player who comes or goes.
    const isKnown = other && Object.values(friendships(other).lists).some(ids => ids.includes(player.id));
    if (isKnown) send(news);
  }
}
onEnter(tellPresence);
onLeave(tellPresence);

function entry(turn: Turn, other: Player): RelationInfoBean {
  const { given } = today(turn);
  return new RelationInfoBean({
    role: withPresence(turn, other),
    addTime: Math.floor(turn.world.now() / 1000),
    fpPointsFrom: hasPresent(turn, other) ? GIFT : 0,
    fpPointsTo: given.includes(other.id) ? 1 : 0,
  });
}

/** Each once, however often he is named, and nobody whose place in the world another has got. */
const known = (turn: Turn, ids: readonly bigint[]) =>
  [...new Set(ids)].flatMap(id => (id === turn.player.id ? [] : (turn.world.findPlayer(id) ?? [])));

/** Whoever comes onto one list leaves the others. */
function put(turn: Turn, people: readonly Player[], where: List): void {
  const { lists } = today(turn);
  const ids = people.map(({ id }) => id);
  // The list that they are going to is cleared of them as well, so whoever is put there twice
  // moves to its end and stands there once.
  for (const other of Object.values(list)) lists[other] = lists[other].filter(id => !ids.includes(id));
  // Beyond MOST_LISTED the oldest fall out at the front.
  lists[where] = [...lists[where], ...ids].slice(-MOST_LISTED);
  turn.send(new ResAddRelationMsg({ type: where, roles: people.map(one => entry(turn, one)) }));
}

function drop({ player, send }: Turn, people: readonly Player[], from: List): void {
  const { lists } = friendships(player);
  // Only those who really stand in the list are told as gone; if there are none, the client hears
  // nothing.
  const roleIds = people.map(({ id }) => id).filter(id => lists[from].includes(id));
  if (!roleIds.length) return;
  lists[from] = lists[from].filter(id => !roleIds.includes(id));
  send(new ResDeleteRelationMsg({ type: from, roleIds }));
}

on(ReqRelationListMsg, turn => {
  for (const type of Object.values(list)) {
    // Ids that the world no longer finds stay in the record, but aren't sent.
    const relationInfos = known(turn, today(turn).lists[type]).map(one => entry(turn, one));
    turn.send(new ResRelationListMsg({ type, relationInfos }));
  }
});

on(ReqAddRelationMsg, (turn, { type, roleIds }) => {
  const { player, send, world } = turn;
  const { lists } = today(turn);
  const people = known(turn, roleIds);
  if (type === list.blocked) {
    // Has to come before `put`, which takes them off the friends list where `leaveFriends` looks
    // for them.
    leaveFriends(turn, roleIds);
    put(turn, people, list.blocked);
  } else if (type === list.friends) {
    // Only those who asked can be accepted, as far as there is room. The floor of 0 matters: two
    // friends too many would make it slice(0, -2), which lets in all but the last two.
    const welcome = people
      .filter(({ id }) => lists[list.applications].includes(id))
      .slice(0, Math.max(MOST_FRIENDS - known(turn, lists[list.friends]).length, 0));
    put(turn, welcome, list.friends);
    for (const other of welcome) world.act(other, theirs => put(theirs, [player], list.friends));
  } else if (type === APPLY) {
    if (!speaks(turn)) return refuse(turn);
    send(new ResAddRelationMsg({ type }));
    const strangers = people.filter(({ id }) => !lists[list.friends].includes(id));
    for (const other of strangers.slice(0, MOST_FRIENDS)) apply(turn, other);
  }
});

/** Asks somebody to be the player's friend. */
function apply({ player, world }: Turn, other: Player): void {
  // Whoever is blocked isn't told so: the request just ends here.
  if (hasBlocked(other, player.id)) return;
  // A player finds the application in his list and decides for himself; a neighbour accepts after
  // the wait. By then the turn that asked is over, so the player gets a new one.
  if (other.account) world.act(other, theirs => put(theirs, [player], list.applications));
  else world.machine.after(THINKING, () => world.act(player, turn => put(turn, [other], list.friends)));
}

on(ReqDeleteRelationMsg, (turn, { type, roleIds }) => {
  // The type comes from the client as a plain number; whatever is none of the three lists is
  // ignored.
  const from = Object.values(list).find(one => one === type);
  if (!from) return;
  // Before `drop`, for the same reason as with blocking: the friends are found through the list
  // that is about to lose them.
  if (from === list.friends) leaveFriends(turn, roleIds);
  drop(turn, known(turn, roleIds), from);
});

/** They lose the player as a friend, too. */
function leaveFriends(turn: Turn, ids: readonly bigint[]): void {
  for (const friend of friendsAmong(turn, ids))
    turn.world.act(friend, theirs => drop(theirs, [turn.player], list.friends));
}

on(ReqRecommendsMsg, (turn, { troleId }) => {
  const { player, world } = turn;
  const { lists } = friendships(player);
  const strangers = [...world.players, ...world.neighbours].filter(
    ({ id }) => id !== player.id && !lists[list.friends].includes(id),
  );
  // The roll chooses where a row of six begins. Of 20 strangers it can begin at 15 places, 0 to
  // 14, so that it is always full; with six or fewer there is one place.
  const from = world.roll(Math.max(strangers.length - SHOWN, 0) + 1);
  // With an id, the client is searching for one person, who may be a friend already; the player's
  // own id finds nobody.
  const found = troleId ? known(turn, [troleId]) : strangers.slice(from, from + SHOWN);
  turn.send(new ResRecommendsMsg({ roles: found.map(one => withPresence(turn, one)) }));
});

// presents among friends

on(ReqGetFpCntMsg, turn => {
  const leftFpCnt = MOST_GIFTS - today(turn).taken.length;
  const fpPoint = BigInt(amountOf(turn.player, FRIENDSHIP));
  turn.send(new ResGetFpCntMsg({ leftFpCnt, fpPoint, maxGiveCnt: 1 }));
});

const friendsAmong = (turn: Turn, ids: readonly bigint[]) =>
  known(turn, ids).filter(({ id }) => today(turn).lists[list.friends].includes(id));

function giveTo(turn: Turn, ids: readonly bigint[]): void {
  const { given } = today(turn);
  // Whoever got something today is left out, so a second request on the same day gives nothing.
  // This has to be worked out before `given` grows.
  const toRoleId = friendsAmong(turn, ids).flatMap(({ id }) => (given.includes(id) ? [] : [id]));
  given.push(...toRoleId);
  for (const friend of known(turn, toRoleId))
    turn.world.act(friend, theirs => {
      const own = today(theirs);
      // A friend who doesn't collect for three days still has one present from this player, not
      // three.
      own.presents = [...new Set([...own.presents, turn.player.id])];
      theirs.send(new ResGetFpPointsMsg({ oRoleId: [turn.player.id], fpPointsFrom: [GIFT] }));
    });
  // Answered even when nobody got anything, with empty lists.
  turn.send(new ResGaveFpPointsMsg({ toRoleId, fpPointsTo: toRoleId.map(() => 1) }));
}

function takeFrom(turn: Turn, ids: readonly bigint[]): void {
  const own = today(turn);
  // With 18 taken today and five waiting, the first two are taken and three presents stay. As this
  // cut guards each addition to `taken`, the rest never falls below 0.
  const oRoleId = friendsAmong(turn, ids)
    .filter(one => hasPresent(turn, one))
    .slice(0, MOST_GIFTS - own.taken.length)
    .map(({ id }) => id);
  own.taken.push(...oRoleId);
  own.presents = own.presents.filter(id => !oRoleId.includes(id));
  if (oRoleId.length) giveInPassing(turn, `${FRIENDSHIP},${GIFT}`, oRoleId.length);
  // The 0 tells the client that nothing from these friends waits any longer.
  turn.send(new ResGetFpPointsMsg({ oRoleId, fpPointsFrom: oRoleId.map(() => 0) }));
}

on(ReqGiveFpPointsMsg, (turn, { toRoleId }) => giveTo(turn, [toRoleId]));
on(ReqGetFpPointsMsg, (turn, { oRoleId }) => takeFrom(turn, [oRoleId]));
on(ReqOneKeyGetGiveMsg, turn => {
  const all = today(turn).lists[list.friends];
  giveTo(turn, all);
  takeFrom(turn, all);
});

badge(FRIENDS, turn => known(turn, friendships(turn.player).lists[list.applications]).length);
// Goes out once the day's twenty are taken, even if more presents wait.
badge(POINTS_WAIT, turn => {
  const { lists, taken } = today(turn);
  const waiting = known(turn, lists[list.friends]).filter(one => hasPresent(turn, one));
  return Math.min(waiting.length, MOST_GIFTS - taken.length);
});

forVeteran(({ player }) => {
  friendships(player).lists = { 1: [1n, 2n, 5n], 2: [], 3: [6n] };
});
