/*
 * Moves players into and out of guilds and carries out the requests of those who run them. An
 * application goes through apply into the guild's list of applicants, and from there through
 * answer to join; a guild that takes everybody skips the list while it has room. A departure goes
 * through leave, which runs the registered steps, removes the member and then drops an empty guild
 * or finds a new leader. The guild's record holds members and applicants, while a player's
 * membership holds his guild and the time from which he may join another.
 */
import { GuildJob, type GuildRight, q_guildpower } from '../../../src/data/config/guild/guildRights';
import { GuildInfoManager, q_guildbadge } from '../../../src/data/config/guild/guildTables';
import { GuildNotify } from '../../../src/data/nodes/guild/guildChanges';
import { GuildRedPoint } from '../../../src/data/nodes/guild/guildDataModel';
import { HOUR } from '../../../src/framework/utils/durations';
import * as wire from '../../../src/protocol/guild';
import { PersonalNoticeMsg } from '../../../src/protocol/notice';
import type { MessageClass, WireMessage } from '../../../src/protocol/wire';
import { folkNames, guildPrompts, Journal } from '../../content/guild';
import { DIAMONDS } from '../../content/items';
import { prompts } from '../../content/prompts';
import { say } from '../../content/say';
import { badge } from '../badges';
import { playerButton } from '../buttons';
import { announceInGuild, speaks } from '../chat';
import { on, onEnter, onLeave, type Turn } from '../handlers';
import { tidyName } from '../login';
import { sendMail } from '../mail';
import { roleOf } from '../people';
import type { Player } from '../player';
import { refuse } from '../refuse';
import { forVeteran } from '../veteran';
import { pay } from '../wallet';
import type { World } from '../world';
import { folkId, isFolk } from './folk';
import {
  folkOf,
  type Guild,
  guildDetails,
  guildOf,
  guildSummary,
  guildsOf,
  type Member,
  may,
  memberInfo,
  memberOf,
  membership,
  newGuild,
  onMember,
  playersIn,
  setting,
  tellChange,
  tellGuild,
  writeJournal,
} from './guilds';

// Founding, joining and leaving a guild, and what its officers do.

/** The folk make up their minds after so long. */
export const FOLK_THINKS = 4000;
const NAME_LENGTH = { min: 2, max: 16 } as const;
/**
 * Names the setting that limits each job. A job that isn't listed here has no limit of seats.
 */
const SEATS: Readonly<Record<number, string>> = {
  [GuildJob.viceLeader]: 'VICE_LEADER_MAX_CNT',
  [GuildJob.elder]: 'ELDER_MAX_CNT',
  [GuildJob.elite]: 'ELITE_MAX_CNT',
};

const farewell = {
  title: say('Your guild has let you go', 'Гильдия простилась с вами'),
  text: say(
    'An officer has taken you off its list. Other guilds are looking for members.',
    'Офицер вычеркнул вас из списка. Другие гильдии ищут участников.',
  ),
};

/**
 * Lets other code tidy up after a member without being imported here. The steps run in the order
 * in which they were added.
 */
const leaving: ((world: World, guild: Guild, player: Player) => void)[] = [];

/** Runs before somebody leaves his guild. */
export function onLeaveGuild(step: (typeof leaving)[number]): void {
  leaving.push(step);
}

const hasRoom = (guild: Guild) => guild.members.length < GuildInfoManager.Instance.maxMemberNum(guild.level);
const applicationOf = (player: Player) => new wire.GuildApplyInfo({ role: roleOf(player) });
const membersOf = (world: World, guild: Guild) =>
  new wire.ResGuildGetMemberListMsg({
    guildId: guild.id,
    memberList: playersIn(world, guild).map(player => memberInfo(world, guild, player)),
  });
const aboutOwnGuild = (world: World, guild: Guild, player: Player) =>
  new wire.ResGuildAloneGuildInfoMsg({ guildInfo: guildDetails(world, guild, player) });

/**
 * Leaves the checks for room and for another guild to its callers. The job is passed only for a
 * founder, who isn't announced, as there is nobody to greet him.
 */
function join(world: World, guild: Guild, player: Player, job: number = GuildJob.member): void {
  // Withdraws his applications everywhere, this guild's included. A later answer from another
  // guild then finds no applicant, which keeps him from ending up in two guilds.
  for (const other of guildsOf(world)) other.applicants = other.applicants.filter(id => id !== player.id);
  // While he is no member yet: it asks the others to greet him.
  if (job === GuildJob.member) announceInGuild(world, guild, guildPrompts.joined, player.name, player.id);
  guild.members.push({ id: player.id, job, contribution: 0, joinedAt: world.now() });
  // The folk have no membership to update. For a player the number of guilds entered goes up, and
  // leave uses it to decide about the waiting time.
  if (!isFolk(player.id))
    Object.assign(membership(player), { guild, entered: membership(player).entered + 1 });
  const { id: guildId, name: guildName } = guild;
  // The messages below describe him as a member, so they are built after he has been added to the
  // list.
  world.tell(
    player,
    new wire.ResGuildIdAndNameMsg({ guildId, guildName }),
    aboutOwnGuild(world, guild, player),
  );
  const news = { notifyType: GuildNotify.added, guildId, memberId: player.id };
  tellGuild(
    world,
    guild,
    new wire.ResGuildMemberInfoUpdateMsg({ ...news, memberInfo: [memberInfo(world, guild, player)] }),
  );
  writeJournal(world, guild, Journal.joined, player.name);
  tellChange(world, guild);
}

export function leave(world: World, guild: Guild, player: Player): void {
  // The steps run while he is still a member, so they can look up his guild and tell him things
  // through it.
  for (const step of leaving) step(world, guild, player);
  // Sent before he is taken off the list, so that he hears it along with the others.
  tellGuild(world, guild, new wire.ResGuildQuitMsg({ userId: player.id }));
  guild.members = guild.members.filter(({ id }) => id !== player.id);
  // Whoever joined an empty one would have no leader.
  if (!guild.members.length) guildsOf(world).splice(guildsOf(world).indexOf(guild), 1);
  else if (!guild.members.some(({ job }) => job === GuildJob.leader)) findLeader(world, guild);
  // With one guild entered he may join the next at once; from the second on he waits the
  // configured number of hours.
  const own = membership(player);
  own.guild = undefined;
  // Who leaves his first guild may go on at once.
  own.mayJoinAt = own.entered > 1 ? world.now() + setting('QUIT_APPLY_CD') * HOUR : 0;
  world.tell(player, new wire.ResGuildIdAndNameMsg());
  writeJournal(world, guild, Journal.left, player.name);
  tellChange(world, guild);
}

function expel(world: World, guild: Guild, player: Player): void {
  leave(world, guild, player);
  // The folk get no letter. The mail needs a turn of the expelled player, since the running turn
  // may be that of the officer.
  if (!isFolk(player.id)) world.act(player, turn => sendMail(turn, farewell.title, farewell.text));
}

/** Only a button of /sandbox expels a leader. The next in rank follows him: a player, if there is one, as the folk decide nothing. */
function findLeader(world: World, guild: Guild): void {
  // Players sort as 0 and folk as 1, so a player with the lowest job still goes before a high
  // officer of the folk. Within each group the smaller job number ranks higher. The sorted array
  // is a copy, but its entries are the guild's own, so the new job sticks.
  const [next] = guild.members.toSorted(
    (a, b) => Number(isFolk(a.id)) - Number(isFolk(b.id)) || a.job - b.job,
  );
  next.job = GuildJob.leader;
  tellGuild(world, guild, new wire.ResGuildJobChangeMsg({ userId: next.id, newJob: next.job }));
}

/**
 * Makes a guild without members; the callers have to add a leader.
 */
function found(world: World, name: string): Guild {
  const guilds = guildsOf(world);
  // One above the highest id in the list: after 1, 2 and 5 comes 6, and gaps aren't filled. The
  // list has to hold at least one guild for this.
  const guild = newGuild(BigInt(Math.max(...guilds.map(({ id }) => Number(id))) + 1), name);
  guilds.push(guild);
  return guild;
}

/** Refuses, if not. */
function mayJoin(turn: Turn): boolean {
  const isFree = !guildOf(turn.world, turn.player) && membership(turn.player).mayJoinAt <= turn.world.now();
  if (!isFree) refuse(turn);
  return isFree;
}

/**
 * Returns true only when the price has been paid, so callers make their other checks first and use
 * the name right after. The name is compared with those of all guilds, so renaming a guild to the
 * name it has is refused as taken.
 */
function buyName(turn: Turn, name: string, price: string): boolean {
  const { min, max } = NAME_LENGTH;
  if (name.length < min || name.length > max) refuse(turn, prompts.nameLength, min, max);
  else if (guildsOf(turn.world).some(guild => guild.name === name)) refuse(turn, guildPrompts.nameTaken);
  else return pay(turn, `${DIAMONDS},${setting(price)}`);
  return false;
}

function apply(world: World, guild: Guild, player: Player): void {
  // Whoever joins this way never becomes an applicant, and no officer is asked.
  if (guild.takesAll && hasRoom(guild)) {
    join(world, guild, player);
    return;
  }
  // Applying twice leaves one entry, though the player and the officers are told again.
  if (!guild.applicants.includes(player.id)) guild.applicants.push(player.id);
  world.tell(player, new wire.ResGuildApplyAddMsg({ guildId: guild.id }));
  for (const officer of playersIn(world, guild).filter(one => may(guild, one, 'q_auditing')))
    world.tell(officer, new wire.ResGuildApplyInfoMsg({ applyInfo: applicationOf(player) }));
}

function answer(world: World, guild: Guild, id: bigint, agrees: boolean): void {
  // Gives false or nothing for somebody who isn't on the list, so an answer that comes after he
  // cancelled or joined elsewhere has no effect.
  const player = guild.applicants.includes(id) && world.findPlayer(id);
  // Done for a yes as well as a no, and by replacing the array, so callers may loop over the old
  // one.
  guild.applicants = guild.applicants.filter(one => one !== id);
  if (!player) return;
  if (agrees) join(world, guild, player);
  else world.tell(player, new wire.ResGuildCancelApplyMsg({ guildId: guild.id }));
}

function strangerApplies(world: World, guild: Guild): void {
  // The folk of a guild have ids made from the guild's id and a number from 1 on. The first who is
  // neither member nor applicant applies; if all are taken, 0n stands for nobody.
  const ids = folkNames.map((_, i) => folkId(guild.id, i + 1));
  const stranger = world.findPlayer(
    ids.find(id => !memberOf(guild, id) && !guild.applicants.includes(id)) ?? 0n,
  );
  // The guild may have lost its last member while a timer was running, and then nobody applies.
  if (stranger && guild.members.length) apply(world, guild, stranger);
}

onEnter(({ world, player, send }) => {
  const guild = guildOf(world, player);
  if (!guild) return;
  send(aboutOwnGuild(world, guild, player));
  tellGuild(world, guild, new wire.ResGuildMemberOnlineMsg({ memberId: player.id }));
});

onLeave(({ world, player }) => {
  const guild = guildOf(world, player);
  if (!guild) return;
  const { lastOnlineTime } = memberInfo(world, guild, player);
  tellGuild(world, guild, new wire.ResGuildMemberOfflineMsg({ memberId: player.id, lastOnlineTime }));
});

on(wire.ReqGuildGetGuildListMsg, ({ world, player, send }) => {
  const guildList = guildsOf(world).map(guild => guildSummary(world, guild, player));
  // Strongest guild first. The difference is turned into a number because sort can't use a bigint.
  guildList.sort((a, b) => Number(b.memberFightPower - a.memberFightPower));
  send(new wire.ResGuildGetGuildListMsg({ guildList }));
});
on(wire.ReqGuildApplyGuildsMsg, ({ world, player, send }) => {
  const applied = guildsOf(world).filter(guild => guild.applicants.includes(player.id));
  send(
    new wire.ResGuildApplyGuildsMsg({
      guildShortInfos: applied.map(({ id }) => new wire.GuildShortInfo({ guildId: id })),
    }),
  );
});
on(wire.ReqGuildQuitTimeMsg, ({ world, player, send }) => {
  const { mayJoinAt, entered: enterCnt } = membership(player);
  // Seconds still to wait, rounded up: 1500 ms give 2, and a time that has passed gives 0.
  const quitTime = Math.max(Math.ceil((mayJoinAt - world.now()) / 1000), 0);
  send(new wire.ResGuildQuitTimeMsg({ quitTime, enterCnt }));
});
onMember(wire.ReqGuildGetMemberListMsg, ({ world, send }, guild) => send(membersOf(world, guild)));

on(wire.ReqGuildCreateMsg, (turn, { guildName: written }) => {
  const { world, player, send } = turn;
  const guildName = tidyName(written);
  // The order matters: buyName takes the diamonds, so it runs only for somebody who may join.
  if (!mayJoin(turn) || !buyName(turn, guildName, 'CREATE_NEED_DIAMOND')) return;
  const guild = found(world, guildName);
  // The founder joins before the summary and the details are built, so that both show him as
  // leader.
  join(world, guild, player, GuildJob.leader);
  const simpleInfo = [guildSummary(world, guild, player)];
  world.tellAll(
    new wire.ResGuildInfoUpdateMsg({ notifyType: GuildNotify.added, guildId: guild.id, simpleInfo }),
  );
  send(new wire.ResGuildCreateMsg({ guildInfo: guildDetails(world, guild, player) }));
  world.machine.after(FOLK_THINKS, () => strangerApplies(world, guild));
});

on(wire.ReqGuildApplyAddMsg, (turn, { guildId }) => {
  const { world, player } = turn;
  const guild = guildsOf(world).find(({ id }) => id === guildId);
  // A guild that no longer exists gets the same answer as one without a free seat.
  if (!guild || !hasRoom(guild)) return refuse(turn, guildPrompts.full);
  if (!mayJoin(turn)) return;
  apply(world, guild, player);
  // Where all members are folk, no officer will answer, so the player is accepted after 5 * 4000
  // ms, or 20 seconds. If he has cancelled by then, answer does nothing.
  if (guild.members.every(({ id }) => isFolk(id)))
    world.machine.after(5 * FOLK_THINKS, () =>
      world.act(player, () => answer(world, guild, player.id, true)),
    );
});

on(wire.ReqGuildCancelApplyMsg, ({ world, player }, { guildId }) => {
  const guild = guildsOf(world).find(({ id }) => id === guildId);
  // Cancelling takes the same path as a refusal: he is taken off the list and told so.
  if (guild) answer(world, guild, player.id, false);
});

onMember(wire.ReqGuildQuitMsg, (turn, guild) => {
  if (memberOf(guild, turn.player.id)?.job === GuildJob.leader) refuse(turn, guildPrompts.leaderStays);
  else leave(turn.world, guild, turn.player);
});

onMember(wire.ReqGuildDelGuildMsg, (turn, guild) => {
  const { world, player, send } = turn;
  // Only the last member can dissolve a guild; leave then takes the empty guild off the world's
  // list.
  if (guild.members.length > 1) return refuse(turn, guildPrompts.leaderStays);
  leave(world, guild, player);
  send(new wire.ResGuildDelGuildMsg({ guildId: guild.id }));
  world.tellAll(new wire.ResGuildDeleteGuildMsg({ guildId: guild.id }));
});

// what officers do

const onOfficer = <M extends WireMessage>(
  right: GuildRight,
  request: MessageClass<M>,
  act: (turn: Turn, guild: Guild, message: M) => void,
) => onMember(request, act, right);

onOfficer('q_auditing', wire.ReqGuildApplyPlayersMsg, ({ world, send }, guild) => {
  // Ids for which no player is found are left out.
  const applicants = guild.applicants.flatMap(id => world.findPlayer(id) ?? []);
  send(new wire.ResGuildApplyPlayersMsg({ applyInfos: applicants.map(applicationOf) }));
});

onOfficer('q_auditing', wire.ReqGuildProccessApplyMsg, (turn, guild, { userId, argee }) => {
  // Room matters only for a yes; a refusal works in a full guild, too.
  if (argee && !hasRoom(guild)) return refuse(turn, guildPrompts.full);
  answer(turn.world, guild, userId, argee === 1);
  tellGuild(turn.world, guild, new wire.ResGuildProccessApplyMsg({ userId, argee }));
});

onOfficer('q_auditing', wire.ReqGuildAgreeAllApplyMsg, (turn, guild) => {
  // Takes the earliest applicants for the free seats. With 30 seats, 28 members and 5 applicants,
  // two join and three stay on the list.
  const userIds = guild.applicants.slice(
    0,
    GuildInfoManager.Instance.maxMemberNum(guild.level) - guild.members.length,
  );
  for (const id of userIds) answer(turn.world, guild, id, true);
  tellGuild(turn.world, guild, new wire.ResGuildAgreeAllApplyMsg({ userIds }));
  // Those who joined stay members; this only tells the officer that others had to be left out.
  if (guild.applicants.length) refuse(turn, guildPrompts.full);
});

onOfficer('q_auditing', wire.ReqGuildDenyAllApplyMsg, ({ world }, guild) => {
  // Keeps hold of the old array: answer puts a new one into the guild each time, so the loop and
  // the message below still have all the ids.
  const userIds = guild.applicants;
  for (const id of userIds) answer(world, guild, id, false);
  tellGuild(world, guild, new wire.ResGuildDenyAllApplyMsg({ userIds }));
});

onOfficer('q_guildrecruit', wire.ReqGuildRecruitMsg, (turn, guild) => {
  const { world, send } = turn;
  // If speaks says no, nothing is announced and no stranger is sent for.
  if (!speaks(turn)) return refuse(turn);
  world.tellAll(new PersonalNoticeMsg({ promptIndex: guildPrompts.recruiting, values: [guild.name] }));
  send(new wire.ResGuildRecruitMsg());
  world.machine.after(FOLK_THINKS, () => strangerApplies(world, guild));
});

onOfficer('q_rename', wire.ReqGuildRenameMsg, (turn, guild, { guildName: written }) => {
  const guildName = tidyName(written);
  // Last check and payment in one, so the name changes only once it has been paid for.
  if (!buyName(turn, guildName, 'CHANGE_GUILD_NAME_NEED_DIAMOND')) return;
  guild.name = guildName;
  const named = { guildId: guild.id, guildName };
  tellGuild(turn.world, guild, new wire.ResGuildIdAndNameMsg(named), new wire.ResGuildRenameMsg(named));
});

onOfficer('q_revise_bulletin', wire.ReqGuildChangeBulletinMsg, ({ world }, guild, { guildBulletin }) => {
  // Too long a text is cut, not refused, and the guild is sent the shortened one.
  guild.notice = guildBulletin.slice(0, setting('NOTICE_MAX_LEN_EN'));
  tellGuild(
    world,
    guild,
    new wire.ResGuildChangeBulletinMsg({ guildId: guild.id, guildBulletin: guild.notice }),
  );
});

onOfficer('q_revise_bulletin', wire.ReqChangeGuildBadgeMsg, (turn, guild, { badgeQid }) => {
  // An unknown badge needs an infinite level and so is refused for every guild.
  if (guild.level < (q_guildbadge.get(badgeQid)?.q_level ?? Infinity)) return refuse(turn);
  guild.badge = badgeQid;
  tellGuild(turn.world, guild, new wire.ResChangeGuildBadgeMsg({ guildId: guild.id, badgeQid }));
});

onOfficer('q_revise_bulletin', wire.ReqGuildAutoArgeeApplyMsg, ({ world }, guild, { autoArgeeAddGuild }) => {
  guild.takesAll = autoArgeeAddGuild === 1;
  tellGuild(world, guild, new wire.ResGuildAutoArgeeApplyMsg({ autoArgeeAddGuild }));
});

onOfficer('q_guildup', wire.ReqGuildUpMsg, (turn, guild) => {
  const cost = GuildInfoManager.Instance.lvUpNeedGold(guild.level);
  // A level without a price can't be raised, so no cost is a refusal and not a free step.
  if (!cost || guild.money < cost) return refuse(turn);
  guild.money -= cost;
  // The level goes up inside this call, so the journal and the message below both name the new
  // one.
  writeJournal(turn.world, guild, Journal.levelUp, ++guild.level);
  tellGuild(turn.world, guild, new wire.ResGuildUpMsg({ guildLevel: guild.level, guildMoney: guild.money }));
});

/** The member, if his job is lower than the player's. */
function below({ player }: Turn, guild: Guild, id: bigint): Member | undefined {
  const member = memberOf(guild, id);
  // A larger number is a lower job. The comparison is strict, so equals are out of reach, and so
  // is the player himself.
  return member && member.job > memberOf(guild, player.id)!.job ? member : undefined;
}

onOfficer('q_remove', wire.ReqGuildKickMsg, (turn, guild, { userId }) => {
  // Here below serves only as the check of rank; the right to remove members is named in the
  // registration above.
  if (below(turn, guild, userId)) expel(turn.world, guild, turn.world.findPlayer(userId)!);
  else refuse(turn, guildPrompts.noRight);
});

onMember(wire.ReqGuildJobChangeMsg, (turn, guild, { userId, newJob }) => {
  const { world, player } = turn;
  const own = memberOf(guild, player.id)!;
  const member = below(turn, guild, userId);
  const handsOver = newJob === GuildJob.leader;
  // One request covers three actions, each with its own right: handing over the lead, raising a
  // member and lowering him. A smaller job number means a rise.
  const right = handsOver ? 'q_attorn_president' : newJob < (member?.job ?? 0) ? 'q_upjob' : 'q_downjob';
  // Apart from handing over the lead, nobody can give a job equal to or above his own, so an
  // officer can't create a rival of his rank.
  if (
    !member ||
    !q_guildpower.containsKey(newJob) ||
    !may(guild, player, right) ||
    (!handsOver && newJob <= own.job)
  )
    return refuse(turn, guildPrompts.noRight);
  // Counts those who already hold the job, so the change is refused when the last seat is taken.
  if (newJob in SEATS && guild.members.filter(({ job }) => job === newJob).length >= setting(SEATS[newJob]))
    return refuse(turn, guildPrompts.noSeat);
  member.job = newJob;
  if (handsOver) {
    // The old leader becomes a plain member in the same step, so that the guild doesn't have two
    // leaders.
    own.job = GuildJob.member;
    tellGuild(world, guild, new wire.ResGuildDemiseMsg({ oldMasterId: player.id, newMasterId: userId }));
  }
  tellGuild(world, guild, new wire.ResGuildJobChangeMsg({ userId, newJob }));
  writeJournal(world, guild, Journal.newJob, world.findPlayer(userId)?.name);
});

onMember(wire.ReqGuildWaterLogsMsg, ({ send }, guild) => {
  // The journal's times may have fractions, which BigInt doesn't accept, so they are rounded down
  // first.
  const logs = guild.journal.map(
    line => new wire.GuildWaterLogBean({ ...line, time: BigInt(Math.floor(line.time)) }),
  );
  send(new wire.ResGuildWaterLogsMsg({ logs }));
});

badge(GuildRedPoint.applicants, ({ world, player }) => {
  const guild = guildOf(world, player);
  // Shown only to those who may decide about applicants; others get 0.
  return guild && may(guild, player, 'q_auditing') ? guild.applicants.length : 0;
});

forVeteran(({ world, player }) => {
  // The guild is named after the player with one word swapped; a name without that word is used as
  // it is.
  const guild = found(world, player.name.replace('Aldric', 'Dawn Watch'));
  Object.assign(guild, {
    level: 4,
    badge: 3,
    money: 26_000,
    activity: 12_000,
    notice: 'Tribute first, boss after supper!',
  });
  // The first of the seven folk is left out, and the veteran joins as leader instead.
  guild.members = folkOf(guild.id, 7).slice(1);
  join(world, guild, player, GuildJob.leader);
  // Sorting by job puts the leader in front, here the veteran, who then gets his contribution and
  // an early date of joining.
  const [leader] = guild.members.sort((a, b) => a.job - b.job);
  Object.assign(leader, { contribution: 4200, joinedAt: 0 });
  // Each call passes over those who have applied already, so three different strangers come.
  for (let i = 0; i < 3; i++) strangerApplies(world, guild);
});

/** Adds a button of /sandbox that does something for everybody who plays and has a guild. */
export function guildButton(title: string, step: (turn: Turn, guild: Guild) => void): void {
  playerButton('Guild', title, turn => {
    const guild = guildOf(turn.world, turn.player);
    if (guild) step(turn, guild);
  });
}

guildButton('Somebody applies to the guild', ({ world }, guild) => strangerApplies(world, guild));
// Works for a leader as well, unlike the request to quit; leave then finds somebody to follow him.
guildButton('Be expelled from the guild', ({ world, player }, guild) => expel(world, guild, player));

for (const job of ['leader', 'elder', 'member'] as const) {
  guildButton(`Guild job: ${job}`, ({ world, player }, guild) => {
    // The entry in the guild's own list, so changing its job below changes the guild.
    const own = memberOf(guild, player.id)!;
    // A guild keeps exactly one leader.
    const other = guild.members.find(one => one !== own && (job !== 'leader' || one.job === GuildJob.leader));
    // Has to run before the player's own job is overwritten. When he becomes leader, the old
    // leader gets his former job; when he steps down, another member gets the lead.
    if (other && (job === 'leader' || own.job === GuildJob.leader)) other.job = own.job;
    own.job = GuildJob[job];
    tellGuild(world, guild, membersOf(world, guild));
    tellChange(world, guild);
  });
}
