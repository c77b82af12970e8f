/*
 * Finds, makes and describes the guilds of a world. On first use `allGuilds` gathers them from the
 * records of playing members and fills up with the old guilds; after that everybody works on the
 * same objects. Requests come in through `onMember`, which looks up the guild and checks the right
 * before it answers. What the client sees is built from `guildSummary`, and reading a guild's
 * activity also moves it on to the present day.
 */
import {
  GuildConfigManager,
  GuildJob,
  type GuildRight,
  q_guildpower,
} from '../../../src/data/config/guild/guildRights';
import { sum } from '../../../src/framework/mathUtils';
import { HOUR } from '../../../src/framework/utils/durations';
import * as wire from '../../../src/protocol/guild';
import type { RoleSimpleBean } from '../../../src/protocol/roleRecords';
import type { MessageClass, WireMessage } from '../../../src/protocol/wire';
import { guildPrompts, oldGuilds } from '../../content/guild';
import { mayHaveChanged, sharedFields } from '../changes';
import { on, type Turn } from '../handlers';
import { troopPower } from '../heroes';
import { inRole, onCard, roleOf } from '../people';
import { keep, lastSeen, type Player, partOf } from '../player';
import { inRecord } from '../record';
import { refuse } from '../refuse';
import type { World } from '../world';
import { folkId, isFolk } from './folk';

// The guilds of a world, and how they are told. The records of playing members hold their guild, which is how it lasts.

export interface Member {
  id: bigint;
  /**
   * A GuildJob, which is also the row of `q_guildpower` that holds its rights.
   */
  job: number;
  contribution: number;
  /** The folk and the veteran have always been there. */
  joinedAt?: number;
}

export interface Guild {
  id: bigint;
  name: string;
  level: number;
  badge: number;
  money: number;
  notice: string;
  takesAll: boolean;
  members: Member[];
  applicants: bigint[];
  /** What the bosses are opened with. */
  activity: number;
  /**
   * Oldest first, and no more than the last 50.
   */
  journal: { time: number; id: number; params: string[] }[];
  kept: Record<string, object>;
}

/**
 * Holds the guild itself rather than its id, so that a world can be filled again from its players.
 */
export const membership = keep('guild', () => ({
  guild: undefined as Guild | undefined,
  entered: 0,
  mayJoinAt: 0,
}));

sharedFields.set('guild', 'guild');

/** A feature's own part of a guild, as `keep` gives one of a player. */
export const keepInGuild =
  <T extends object>(name: string, fresh: () => T) =>
  (guild: Guild): T =>
    partOf(guild, name, fresh);

const activityByDay = keepInGuild('activity', () => ({
  day: 0,
  byMember: {} as Record<string, number>,
  /** Of all members together, by days that are over: each may come back after days on which others came. */
  sums: {} as Record<number, number>,
}));
/** For so many days. The guild's record counts towards that of every member. */
const REMEMBERED = 30;

/** What each member has added to the guild's activity today. */
export function activityToday(world: World, guild: Guild): Record<string, number> {
  const today = activityByDay(guild);
  if (today.day !== world.day) {
    // Say the record is of day 40 and it is now day 42: the total of day 40 goes into `sums`, day
    // 41 gets no entry, and sums from before day 12 are dropped.
    const sums = { ...today.sums, [today.day]: sum(Object.values(today.byMember)) };
    for (const day of Object.keys(sums).map(Number)) if (day < world.day - REMEMBERED) delete sums[day];
    Object.assign(today, { day: world.day, byMember: {}, sums });
  }
  // The record's own object, by member id as a string. What is written into it counts for today,
  // but it mustn't be held over a change of day, when a new one takes its place.
  return today.byMember;
}

/** The same of all members together, on a day that is over. */
export function activityOn(world: World, guild: Guild, day: number): number {
  // Moves the record on first, as a day's total enters `sums` only when the day has turned. A day
  // without an entry gives 0, and so does today.
  activityToday(world, guild);
  return activityByDay(guild).sums[day] ?? 0;
}

/** By a world's neighbours, who are new when it starts afresh. */
const worlds = new WeakMap<object, Guild[]>();

function allGuilds(world: World): Guild[] {
  const known = worlds.get(world.neighbours);
  if (known) return known;
  const guilds = new Map<bigint, Guild>();
  // Guilds with playing members come first, so that an old guild which somebody has joined keeps
  // what has happened to it.
  for (const { guild } of world.players.map(membership)) if (guild) guilds.set(guild.id, guild);
  oldGuilds.forEach(({ size, ...facts }, i) => {
    // An old guild's id is its place in the content, counted from 1, so changing their order would
    // give the ids to others.
    const id = BigInt(i + 1);
    if (!guilds.has(id)) guilds.set(id, { ...newGuild(id, facts.name), ...facts, members: folkOf(id, size) });
  });
  worlds.set(world.neighbours, [...guilds.values()]);
  // Now found at the top. Callers share this one array, so a guild added to it is there for all.
  return allGuilds(world);
}

/** For whoever may change any of them. */
export function guildsOf(world: World): Guild[] {
  const guilds = allGuilds(world);
  // Marks every guild, since it can't know which one the caller will change. Mere lookups such as
  // `guildOf` use `allGuilds` and mark none.
  for (const guild of guilds) mayHaveChanged(guild);
  return guilds;
}

export const guildOf = (world: World, { id }: Pick<Player, 'id'>): Guild | undefined =>
  allGuilds(world).find(guild => memberOf(guild, id));
export const memberOf = (guild: Guild | undefined, id: bigint): Member | undefined =>
  guild?.members.find(member => member.id === id);
/**
 * Members whom the world doesn't find are left out, so there may be fewer than `members` has.
 */
export const playersIn = (world: World, guild: Guild): Player[] =>
  guild.members.flatMap(({ id }) => world.findPlayer(id) ?? []);
/**
 * Somebody from outside is looked up as job 0; a missing row or right means no.
 */
export const may = (guild: Guild, player: Player, right: GuildRight): boolean =>
  q_guildpower.get(memberOf(guild, player.id)?.job ?? 0)?.[right] === 1;
export const setting = (key: string): number => GuildConfigManager.Instance.number(key);

export function newGuild(id: bigint, name: string): Guild {
  const empty = { members: [], applicants: [], journal: [], kept: {} };
  return { id, name, level: 1, badge: 1, money: 0, notice: '', takesAll: false, activity: 0, ...empty };
}

const FIRST_JOBS = [GuildJob.leader, GuildJob.viceLeader, GuildJob.elder, GuildJob.elite];

/**
 * The first four hold the offices, the rest are plain members. Of 40, the first has contributed
 * 6000 and the last 150. The count has to stay within 100, or the ids would run into those of the
 * next guild.
 */
export function folkOf(guildId: bigint, count: number): Member[] {
  return Array.from({ length: count }, (_, i) => ({
    id: folkId(guildId, i),
    job: FIRST_JOBS[i] ?? GuildJob.member,
    contribution: 150 * (count - i),
  }));
}

/** Like `on`, for what only a member may ask; with a right, only one whose job has it. */
export function onMember<M extends WireMessage>(
  request: MessageClass<M>,
  answer: (turn: Turn, guild: Guild, message: M) => void,
  right?: GuildRight,
): void {
  on(request, (turn, message) => {
    const guild = guildOf(turn.world, turn.player);
    if (!guild) refuse(turn, guildPrompts.noGuild);
    else if (right && !may(guild, turn.player, right)) refuse(turn, guildPrompts.noRight);
    else answer(turn, guild, message);
  });
}

export function tellGuild(world: World, guild: Guild, ...messages: WireMessage[]): void {
  for (const player of playersIn(world, guild)) world.tell(player, ...messages);
}

/** Tells all members of the guild's new numbers. */
export function tellChange(world: World, guild: Guild): void {
  // Each reader needs a summary of his own, because it holds his part of today's activity. Nobody
  // plays the folk, so none is made for them.
  for (const player of playersIn(world, guild).filter(({ id }) => !isFolk(id))) {
    const simpleInfo = [guildSummary(world, guild, player)];
    world.tell(player, new wire.ResGuildInfoUpdateMsg({ guildId: guild.id, simpleInfo }));
  }
}

export function writeJournal(world: World, guild: Guild, id: number, ...params: unknown[]): void {
  guild.journal = [...guild.journal, { time: world.now(), id, params: params.map(String) }].slice(-50);
}

export function guildSummary(world: World, guild: Guild, reader: Player): wire.GuildSimpleInfo {
  const leader = world.findPlayer(guild.members.find(({ job }) => job === GuildJob.leader)?.id ?? 0n);
  const today = activityToday(world, guild);
  return new wire.GuildSimpleInfo({
    guildId: guild.id,
    guildName: guild.name,
    masterName: leader?.name,
    masterLv: leader?.level,
    guildLevel: guild.level,
    badgeQid: guild.badge,
    guildMoney: guild.money,
    guildContribution: BigInt(sum(guild.members.map(member => member.contribution))),
    memberNum: guild.members.length,
    memberFightPower: BigInt(sum(playersIn(world, guild).map(member => troopPower(member)))),
    guildActivityValue: sum(Object.values(today)),
    guildBossActivity: guild.activity,
    guildBossActivityToday: sum(Object.values(today)),
    guildBossActivityTodayMy: today[String(reader.id)] ?? 0,
  });
}

export function guildDetails(world: World, guild: Guild, reader: Player): wire.GuildInfo {
  // The details call the contribution by another name and leave out the leader's level.
  const { masterLv, guildContribution, ...facts } = guildSummary(world, guild, reader);
  return new wire.GuildInfo({
    ...facts,
    memberContribution: guildContribution,
    guildBulletin: guild.notice,
    autoGuildAgreeAdd: Number(guild.takesAll),
  });
}

const factsOf = (guild: Guild | undefined, { id }: Player) =>
  guild ? { guildName: guild.name, guildBadge: guild.badge, guildJob: memberOf(guild, id)?.job ?? 0 } : {};

/**
 * The facts are handed over because the folk have no guild in their own records.
 */
export const roleIn = (guild: Guild, player: Player): RoleSimpleBean =>
  roleOf(player, [factsOf(guild, player)]);

export function memberInfo(world: World, guild: Guild, player: Player): wire.MemberInfo {
  // Of the folk two in three are there: 770000100 divides by 3 and is away, the next two are at
  // home. Whoever has never been seen is told as gone for five hours.
  const isThere = isFolk(player.id) ? player.id % 3n > 0n : world.isThere(player);
  return new wire.MemberInfo({
    role: roleIn(guild, player),
    contribution: memberOf(guild, player.id)?.contribution,
    addTime: Math.floor((memberOf(guild, player.id)?.joinedAt ?? 0) / 1000),
    online: Number(isThere),
    lastOnlineTime: BigInt(Math.floor(lastSeen(player) || world.now() - 5 * HOUR)),
  });
}

inRecord(player => {
  const { guild, entered } = membership(player);
  return guild ? { guild: guild.id, guildName: guild.name, enterGuildCnt: entered } : {};
});
// Without a world at hand, this goes by the player's own record.
inRole(player => factsOf(membership(player).guild, player));
// The card has the world and searches the guilds' members, which finds the folk as well.
onCard((player, { world }) => factsOf(guildOf(world, player), player));
