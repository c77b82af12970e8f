/*
 * Runs the red packets of a guild, from the moment one is earned or bought until it expires. Live
 * packets are kept with the guild, while a player's record holds the day's grabs and purchases and
 * the tasks already used. Tasks, purchases and the guild button all end in sendPacket, which
 * stores the packet, announces it and lets folk take shares through grab. A player's request goes
 * through the same grab, so both draw on one list of shares. Requests that look up a packet do so
 * through livePackets, which first drops the expired ones.
 */
import { q_red_envelopes, q_redenvel_conditions } from '../../../src/data/config/guild/guildPkgManager';
import { groupBy } from '../../../src/data/config/table';
import { GuildRedPoint } from '../../../src/data/nodes/guild/guildDataModel';
import { DAILY_GRABS, PacketPrompt, PacketStatus } from '../../../src/data/nodes/guild/guildPackets';
import { ChatSubtype } from '../../../src/data/nodes/society/chatChannel';
import { DAY } from '../../../src/framework/utils/durations';
import { GetNumArray } from '../../../src/framework/utils/text';
import { GuildRedBean } from '../../../src/protocol/chat';
import * as wire from '../../../src/protocol/guildHelp';
import { badge } from '../badges';
import { sayInGuild } from '../chat';
import { on, type Turn } from '../handlers';
import { keep, newPlayer, onDay, type Player } from '../player';
import { onPurchase } from '../recharge';
import { refuse } from '../refuse';
import { award, give } from '../wallet';
import type { World } from '../world';
import { isFolk } from './folk';
import { type Guild, guildOf, keepInGuild, onMember, playersIn, roleIn, setting, tellGuild } from './guilds';
import { guildButton } from './members';

// Red packets: earned by reaching a level or bought, and grabbed by players and folk.

interface Packet {
  id: bigint;
  model: number;
  /**
   * Is 0 for a packet that no task earned, as sendPacket tests it like a flag.
   */
  task: number;
  sender: bigint;
  time: number;
  /**
   * In the order taken, with at most one entry for an id. The status and the amount left are
   * derived from this list, so a grab has nothing else to update in the packet.
   */
  grabs: { id: bigint; time: number; num: number }[];
}

/**
 * The counter numbers packets that no task earned. It must not go back, or ids would repeat.
 */
const box = keepInGuild('packets', () => ({ last: 0n, all: [] as Packet[] }));
/**
 * The grabs and sent counts start again each day through today, but tasks is not reset there, so a
 * task pays for one packet in all.
 */
const records = keep('guildPackets', () => ({
  day: 0,
  grabs: 0,
  sent: {} as Record<number, number>,
  tasks: [] as number[],
}));

/** A packet that a task earns has its id before it is sent. */
const earnedId = (player: Player, task: number) => player.id * 100_000n + BigInt(task);
/**
 * The model of a packet must be a key of the table, as the callers read the row without a check.
 */
const modelOf = (packet: Packet) => q_red_envelopes.get(packet.model)!;
/**
 * BigInt throws on a fraction, so the time is rounded down first.
 */
const whole = (time: number) => BigInt(Math.floor(time));

/**
 * Read the daily counts through here and not straight from records, or those of an earlier day
 * would still stand. Callers change the result in place.
 */
function today({ world, player }: Pick<Turn, 'world' | 'player'>) {
  return onDay(world.day, records(player), { grabs: 0, sent: {} });
}

/**
 * Hands out the stored array itself, so a push onto it stores a packet. The next call replaces
 * that array, so don't hold on to it. With a q_time of 60, a packet sent at 0 is still there at
 * 59,999 and gone at 60,000.
 */
function livePackets(world: World, guild: Guild): Packet[] {
  box(guild).all = box(guild).all.filter(packet => packet.time + 1000 * modelOf(packet).q_time > world.now());
  return box(guild).all;
}

const reachedTasks = (player: Player) =>
  q_redenvel_conditions.values().filter(task => player.level >= Number(task.q_value));
const unsentTasks = (player: Player) =>
  reachedTasks(player).filter(task => !records(player).tasks.includes(task.q_id));

function beanOf(world: World, guild: Guild, packet: Packet): wire.GuildRedPacketBean {
  const { q_red_envelopes: content, q_num, q_type } = modelOf(packet);
  // A sender or receiver whom the world doesn't find still needs a role, so a new player is made
  // from the id.
  const role = (id: bigint) => roleIn(guild, world.findPlayer(id) ?? newPlayer(id, String(id), 0));
  // The first number of the content is the item handed out. The second, read in grab, is the
  // amount for all shares together.
  const [modelId] = GetNumArray(content);
  return new wire.GuildRedPacketBean({
    redId: packet.id,
    modelId: packet.model,
    taskId: packet.task,
    type: q_type,
    startTime: whole(packet.time),
    role: role(packet.sender),
    status: packet.grabs.length < q_num ? PacketStatus.open : PacketStatus.emptied,
    receivers: packet.grabs.map(
      ({ id, time, num }) => new wire.ReceiverBean({ role: role(id), time: whole(time), num, modelId }),
    ),
  });
}

on(wire.ReqGuildRedPacketMsg, turn => {
  const { world, player, send } = turn;
  const guild = guildOf(world, player);
  const { grabs, sent } = today(turn);
  send(
    new wire.ResGuildRedPacketMsg({
      receiveCount: grabs,
      sendCounts: Object.entries(sent).map(
        ([model, count]) => new wire.SendCountBean({ modelId: Number(model), count }),
      ),
      guildRedPackets: guild ? livePackets(world, guild).map(packet => beanOf(world, guild, packet)) : [],
    }),
  );
});

on(wire.ReqGuildNoSendRedPacketMsg, ({ world, player, send }) => {
  // The end is counted from the moment of asking, so it moves with each request. What decides
  // whether a packet is listed is unsentTasks, which looks at no time.
  const times = { createTime: whole(world.now()), endTime: whole(world.now() + DAY) };
  const noSendReds = unsentTasks(player).map(
    ({ q_id, q_type }) =>
      new wire.NoSendRedPacketBean({ ...times, type: q_type, taskId: q_id, redId: earnedId(player, q_id) }),
  );
  send(
    new wire.ResGuildNoSendRedPacketMsg({ noSendReds, taskIds: reachedTasks(player).map(task => task.q_id) }),
  );
});

/** Gives the share, unless none is left for this member. */
function grab(world: World, guild: Guild, packet: Packet, id: bigint): wire.ReceiverBean | undefined {
  const { q_red_envelopes: content, q_num } = modelOf(packet);
  const shares = q_num - packet.grabs.length;
  if (shares <= 0 || packet.grabs.some(one => one.id === id)) return undefined;
  // The rest is the total less all earlier grabs: 100 with grabs of 30 and 20 leaves 50. With 5
  // shares to go the roll gets 2 * 50 / 5 - 2 = 18. The last share takes the whole rest, so a
  // packet grabbed to the end pays out exactly its total.
  const left = packet.grabs.reduce((rest, { num }) => rest - num, GetNumArray(content)[1]);
  packet.grabs.push({
    id,
    time: world.now(),
    num: shares === 1 ? left : 1 + world.roll((2 * left) / shares - 2),
  });
  const receive = beanOf(world, guild, packet).receivers.at(-1);
  // A player who grabs is answered by the handler of his request, so he is left out here.
  for (const other of playersIn(world, guild).filter(player => player.id !== id))
    world.tell(other, new wire.ResGuildRedOtherReceiveMsg({ redId: packet.id, receive }));
  return receive;
}

/** The folk are quick, but leave a share for each player. */
function sendPacket(world: World, guild: Guild, sender: Player, model: number, task = 0): void {
  // Player 7 with task 12 gets 700012, the id under which the unsent packet was listed. Other
  // packets count on within the guild: the first of guild 3 is 30001.
  const id = task ? earnedId(sender, task) : guild.id * 10_000n + ++box(guild).last;
  const packet: Packet = { id, model, task, sender: sender.id, time: world.now(), grabs: [] };
  livePackets(world, guild).push(packet);
  // Announced before the folk grab, so members hear of the packet first and then of the shares
  // taken.
  tellGuild(world, guild, new wire.ResGuildRedPacketNewMsg({ redPacket: beanOf(world, guild, packet) }));
  const reds = [new GuildRedBean({ redId: id, modelId: model, taskId: task })];
  sayInGuild(world, guild, sender, { subtype: ChatSubtype.redPacket, reds });
  const folk = guild.members.filter(member => isFolk(member.id));
  const players = guild.members.length - folk.length;
  // With 10 shares and 4 players up to 6 folk grab, and with 10 or more players none do.
  for (const one of folk.slice(0, Math.max(modelOf(packet).q_num - players, 0)))
    grab(world, guild, packet, one.id);
}

/**
 * Takes the first of the folk it finds and the first model in the table. A guild without folk
 * sends nothing.
 */
export function folkSendsPacket(world: World, guild: Guild): void {
  const sender = playersIn(world, guild).find(({ id }) => isFolk(id));
  if (sender) sendPacket(world, guild, sender, q_red_envelopes.keys()[0]);
}

onMember(wire.ReqGuildSendTaskRedMsg, (turn, guild, { redId }) => {
  const { world, player } = turn;
  // The id matches only while its task is reached and unsent. As the task is marked below, a
  // repeated request is refused.
  const task = unsentTasks(player).find(({ q_id }) => earnedId(player, q_id) === redId);
  if (!task) return refuse(turn, PacketPrompt.notEarned);
  records(player).tasks.push(task.q_id);
  sendPacket(world, guild, player, task.q_red_id, task.q_id);
});

onPurchase((turn, product) => {
  const model = q_red_envelopes.values().find(row => row.q_productid === product);
  if (!model) return;
  const guild = guildOf(turn.world, turn.player);
  const { sent } = today(turn);
  const count = sent[model.q_id] ?? 0;
  // The reward belongs to the purchase itself, so it comes before the checks that can stop the
  // packet.
  award(turn, model.q_reward);
  // He was expelled while he paid, or the game offers no more. The guild's record counts towards that of every member.
  if (!guild || count >= model.q_sent_num) return;
  sent[model.q_id] = count + 1;
  sendPacket(turn.world, guild, turn.player, model.q_id);
});

onMember(wire.ReqGuildRedReceiveMsg, (turn, guild, { redId }) => {
  const packet = livePackets(turn.world, guild).find(({ id }) => id === redId);
  if (!packet) return refuse(turn, PacketPrompt.expired);
  // Must come before grab, which takes the share at once and has no way to give it back.
  if (today(turn).grabs >= setting(DAILY_GRABS)) return refuse(turn, PacketPrompt.limit);
  const receive = grab(turn.world, guild, packet, turn.player.id);
  if (!receive) return refuse(turn, PacketPrompt.empty);
  give(turn, `${receive.modelId},${receive.num}`, { shownBy: wire.ResGuildRedReceiveMsg });
  // The count rises only after a share was won, so a refused request uses up none of the day's
  // grabs.
  turn.send(new wire.ResGuildRedReceiveMsg({ redId, receive, receiveCount: ++today(turn).grabs }));
});

onMember(wire.ReqGuildRedClickMsg, (turn, guild, { redId }) => {
  const packet = livePackets(turn.world, guild).find(({ id }) => id === redId);
  if (packet) turn.send(new wire.ResGuildRedClickMsg({ guildRedPacket: beanOf(turn.world, guild, packet) }));
  else refuse(turn, PacketPrompt.expired);
});

onMember(wire.ReqGuildRedRankInfoMsg, ({ world, send }, guild) => {
  // Only live packets count, so a sender's number falls as they expire. Senders with equal counts
  // still get different ranks, since the rank is the position in this list.
  const bySender = [...groupBy(livePackets(world, guild), packet => packet.sender)].sort(
    ([, a], [, b]) => b.length - a.length,
  );
  const ranks = bySender.map(
    ([playerId, sent], i) => new wire.GuildRedRankItem({ rank: i + 1, playerId, sendNum: sent.length }),
  );
  send(new wire.ResGuildRedRankInfoMsg({ ranks }));
});

// Counts packets that the player can send, not those waiting to be grabbed.
badge(GuildRedPoint.packets, ({ world, player }) =>
  guildOf(world, player) ? unsentTasks(player).length : 0,
);
guildButton('A member sends a red packet', ({ world }, guild) => folkSendsPacket(world, guild));
