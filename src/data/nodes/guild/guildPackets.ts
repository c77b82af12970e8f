/*
 * Keeps the guild's red packets and sends the player's requests about them. What the server sends
 * arrives through follow, which lets a handler change the state and then raises an update event.
 * Lookups use the server's last list or, until there is one, the announced packets. A login or
 * another guild empties the state and asks for the list again. Timers set for the next expiry ask
 * anew or drop announced packets.
 */
import { closerOf } from '../../../core/dialogs';
import { ifStillHere } from '../../../core/whereabouts';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { type MessageClass, MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import { ResGuildIdAndNameMsg } from '../../../protocol/guild';
import * as wire from '../../../protocol/guildHelp';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { q_red_envelopes } from '../../config/guild/guildPkgManager';
import { GuildConfigManager } from '../../config/guild/guildRights';
import { DataNode } from '../dataNode';
import { listUnsent, type NoSendRedPacketInfo } from './unsentPackets';

/** A packet is `emptied` once the server has told the player that nothing is left of it. */
export const PacketStatus = { open: 0, emptied: 1 } as const;
export const PacketPrompt = {
  limit: 28033,
  empty: 28034,
  expired: 28036,
  notEarned: 28037,
  sent: 106029,
} as const;
/** The setting with the number of packets that a player may grab in a day. */
export const DAILY_GRABS = 'ZM_RED_DAILY_RECEIVE';

type Packet = wire.GuildRedPacketBean;

/**
 * The subtraction is done in bigint and just the difference becomes a number, so large times lose
 * no precision.
 */
const newestFirst = (a: Packet, b: Packet) => Number(b.startTime - a.startTime);
/** What expires first is offered first. */
const oldestFirst = (a: Packet, b: Packet) => newestFirst(b, a);
const byGrabTime = (a: wire.ReceiverBean, b: wire.ReceiverBean) => Number(a.time - b.time);
/**
 * Milliseconds by the server's clock, negative once the time has passed.
 */
const timeUntil = (time: bigint) => Number(time) - GameUtils.ServerTime;

/** The part of the guild's node that keeps its red packets. */
export abstract class GuildPackets extends DataNode {
  pkgInfo: wire.ResGuildRedPacketMsg | undefined;
  /**
   * Stays 0n until the login message. Receivers are compared with it to find the player's own
   * grabs, so it must be set before a list is read.
   */
  playerId = 0n;
  /** The packets that the player has grabbed, and those announced since the login. */
  readonly getPkgId = new Set<string>();
  readonly newPkgId = new Set<string>();
  newPkgs: Packet[] = [];
  pkgRanks: wire.GuildRedRankItem[] = [];
  noSendReds: NoSendRedPacketInfo[] = [];

  private guildId = 0n;

  init(): void {
    this.follow(ResMyPlayerInfoMsg, ({ personId, guild }) => {
      this.playerId = personId;
      this.beginIn(guild);
    });
    // What a player may grab and send counts for a day.
    MsgDispatcher.Instance.addListener(Message.NEW_DAY, this, () => this.guildId && this.ReqGuildRedPacket());
    this.follow(ResGuildIdAndNameMsg, ({ guildId }) => {
      // The same guild may be told again. Restarting then would wipe the packets for nothing.
      if (guildId !== this.guildId) this.beginIn(guildId);
    });
    this.follow(wire.ResGuildRedPacketMsg, message => this.takeList(message));
    this.follow(wire.ResGuildRedReceiveMsg, ({ redId, receive, receiveCount }) => {
      if (this.pkgInfo) this.pkgInfo.receiveCount = receiveCount;
      this.takeGrab(redId, receive);
    });
    this.follow(wire.ResGuildRedOtherReceiveMsg, ({ redId, receive }) => this.takeGrab(redId, receive));
    this.follow(wire.ResGuildRedRankInfoMsg, ({ ranks }) => {
      this.pkgRanks = ranks.toSorted((a, b) => a.rank - b.rank);
    });
    this.follow(wire.ResGuildRedPacketNewMsg, ({ redPacket }) => this.takeNew(redPacket));
    this.follow(wire.ResGuildRedClickMsg, ({ guildRedPacket }) => this.store(guildRedPacket));
    this.follow(wire.ResGuildNoSendRedPacketMsg, ({ noSendReds, taskIds }) => {
      // Expired ones are left out, and a timer asks again when the first of the rest runs out.
      const earned = noSendReds.filter(({ endTime }) => timeUntil(endTime) > 0);
      this.atFirstOf(
        earned.map(({ endTime }) => timeUntil(endTime)),
        this.ReqGuildNoSendRedPacket,
      );
      this.noSendReds = listUnsent(earned, taskIds);
    });
  }

  get canGetPkgs(): Packet[] {
    // Being full removes a packet only together with the emptied status. With 10 receivers of 10
    // and status open it is still offered, and the player learns on opening it that nothing is
    // left.
    const canGet = (packet: Packet) =>
      this.getDisTime(packet) > 0 &&
      !this.pkgIsGeted(packet.redId) &&
      (this.hasLeftCnt(packet) || packet.status !== PacketStatus.emptied) &&
      !this.outLimitCnt;
    return this.packets.filter(canGet).sort(oldestFirst);
  }

  GetPkg(redId: bigint): Packet | undefined {
    return this.packets.find(packet => packet.redId === redId);
  }

  pkgIsGeted(redId: bigint): boolean {
    return this.getPkgId.has(String(redId));
  }

  /** Milliseconds until it expires. */
  getDisTime({ startTime, modelId }: Packet): number {
    // Started 60 seconds ago with a q_time of 3600, it has -60000 + 3600000 = 3540000 ms left. A
    // model without a row counts as 0 seconds and so expires as it starts.
    return timeUntil(startTime) + 1000 * (q_red_envelopes.get(modelId)?.q_time ?? 0);
  }

  hasLeftCnt({ receivers, modelId }: Packet): boolean {
    return receivers.length < (q_red_envelopes.get(modelId)?.q_num ?? 0);
  }

  get outLimitCnt(): boolean {
    // Reaching the limit already blocks. Before the first list the count is taken as 0.
    return (this.pkgInfo?.receiveCount ?? 0) >= GuildConfigManager.Instance.number(DAILY_GRABS, Infinity);
  }

  GetSendCount(modelId: number): number {
    return this.pkgInfo?.sendCounts.find(sent => sent.modelId === modelId)?.count ?? 0;
  }

  // requests

  ReqGuildRedReceive(offered: Packet, autoOpenNext = false): void {
    const { redId } = offered;
    // The list may have come anew since it was offered, and others may have emptied the packet.
    const packet = this.GetPkg(redId) ?? offered;
    // The order matters: a packet that was grabbed is just looked at, even if it is full or the
    // day's limit is reached. A full one with status open gets a prompt and a question to the
    // server; a full one known as emptied is shown without asking.
    if (this.pkgIsGeted(redId)) {
      this.ReqGuildRedClick(packet, autoOpenNext);
    } else if (!this.hasLeftCnt(packet) && packet.status === PacketStatus.open) {
      services.showPrompt(PacketPrompt.empty);
      this.ReqGuildRedClick(packet, autoOpenNext);
    } else if (!this.hasLeftCnt(packet)) {
      resultWindow(autoOpenNext)(redId, false);
    } else if (this.outLimitCnt) {
      services.showPrompt(PacketPrompt.limit);
      services.windows.closeRedPkgTip();
    } else {
      // Made before the request goes out, because closerOf runs here, at the tap, and not when the
      // reply comes.
      const show = resultWindow(autoOpenNext);
      this.ask(new wire.ReqGuildRedReceiveMsg({ redId }), wire.ResGuildRedReceiveMsg, reply =>
        show(reply.redId, true),
      );
    }
  }

  /** Asks about a packet that the player can't grab, and shows who did. */
  ReqGuildRedClick({ redId }: Pick<Packet, 'redId'>, autoOpenNext = false): void {
    const show = resultWindow(autoOpenNext);
    // A reply about another packet has the same class, so the id decides whether it answers this
    // request.
    const isIt = ({ guildRedPacket }: wire.ResGuildRedClickMsg) => guildRedPacket.redId === redId;
    this.ask(
      new wire.ReqGuildRedClickMsg({ redId }),
      wire.ResGuildRedClickMsg,
      ifStillHere(() => show(redId, false)),
      isIt,
    );
  }

  /** A packet in the chat was tapped. */
  GrabRedPkg(redId: bigint): void {
    const packet = this.GetPkg(redId);
    // An unknown packet can't be judged here, so the server is asked. For a grabbed or full one
    // ReqGuildRedReceive ends in showing the result; the others get the window with the offer.
    if (!packet) this.ReqGuildRedClick({ redId });
    else if (this.pkgIsGeted(redId) || !this.hasLeftCnt(packet)) this.ReqGuildRedReceive(packet);
    else services.windows.openRedPkgTip(packet);
  }

  ReqGuildRedPacket(): void {
    this.send(new wire.ReqGuildRedPacketMsg());
  }

  ReqGuildNoSendRedPacket(): void {
    this.send(new wire.ReqGuildNoSendRedPacketMsg());
  }

  ReqGuildRedRankInfo(): void {
    this.send(new wire.ReqGuildRedRankInfoMsg());
  }

  ReqGuildSendTaskRed({ redId }: NoSendRedPacketInfo): void {
    this.send(new wire.ReqGuildSendTaskRedMsg({ redId }));
  }

  // what comes in

  protected forgetPackets(): void {
    // A timer left running would ask or drop on behalf of the guild that was just left.
    for (const timer of [this.dropExpired, this.ReqGuildRedPacket, this.ReqGuildNoSendRedPacket])
      clock.clear(this, timer);
    this.pkgInfo = undefined;
    this.getPkgId.clear();
    this.newPkgId.clear();
    this.newPkgs = [];
    this.pkgRanks = [];
    this.noSendReds = [];
  }

  private beginIn(guildId: bigint): void {
    this.guildId = guildId;
    this.forgetPackets();
    this.ReqGuildRedPacket();
  }

  private follow<C extends MessageClass>(type: C, take: (message: InstanceType<C>) => void): void {
    this.onQuietly(type, message => {
      // The handler goes first, so that listeners to the update find the new state.
      take(message);
      MsgDispatcher.Instance.sendEvent(Message.GUILD_REDPKG_UPDATE, message);
    });
  }

  private get packets(): Packet[] {
    return this.pkgInfo?.guildRedPackets ?? this.newPkgs;
  }

  private takeList(message: wire.ResGuildRedPacketMsg): void {
    this.pkgInfo = message;
    // Sorts the message's own array, which pkgInfo now holds, and notes the packets that the
    // player is among the receivers of.
    for (const packet of message.guildRedPackets.sort(newestFirst)) this.readReceivers(packet);
    this.atFirstOf(
      this.packets.map(packet => this.getDisTime(packet)),
      this.ReqGuildRedPacket,
    );
  }

  private readReceivers({ redId, receivers }: Packet): void {
    receivers.sort(byGrabTime);
    if (receivers.some(({ role }) => role.roleId === this.playerId)) this.getPkgId.add(String(redId));
  }

  private takeGrab(redId: bigint, grab: wire.ReceiverBean): void {
    // Noted even if the packet itself isn't known here.
    if (grab.role.roleId === this.playerId) this.getPkgId.add(String(redId));
    const packet = this.GetPkg(redId);
    if (!packet) return;
    // An earlier entry of the same role is replaced. A grab that is told twice thus takes one
    // place, not two, when hasLeftCnt counts the receivers.
    const others = packet.receivers.filter(({ role }) => role.roleId !== grab.role.roleId);
    packet.receivers = [...others, grab].sort(byGrabTime);
  }

  private store(packet: Packet): void {
    this.readReceivers(packet);
    if (!this.pkgInfo) return;
    this.pkgInfo.guildRedPackets = [...without(this.packets, packet), packet].sort(newestFirst);
  }

  private takeNew(packet: Packet): void {
    this.store(packet);
    this.newPkgId.add(String(packet.redId));
    // Once the day's limit is reached, a new packet still enters the list through store but is no
    // longer kept among the announced ones.
    if (!this.outLimitCnt) this.newPkgs = [...without(this.newPkgs, packet), packet].sort(oldestFirst);
    this.noSendReds = without(this.noSendReds, packet);
    this.dropExpired();
    if (packet.role.roleId !== this.playerId) return;
    services.showPrompt(PacketPrompt.sent);
    // How many the player has sent today stands there.
    this.ReqGuildRedPacket();
  }

  private dropExpired(): void {
    const before = this.newPkgs.length;
    this.newPkgs = this.newPkgs.filter(packet => this.getDisTime(packet) > 0);
    // Sets itself up again for the next expiry, and stops when no announced packet is left.
    this.atFirstOf(
      this.newPkgs.map(packet => this.getDisTime(packet)),
      this.dropExpired,
    );
    if (this.newPkgs.length < before) MsgDispatcher.Instance.sendEvent(Message.GUILD_REDPKG_UPDATE);
  }

  /** Sets a timer for the first of these waits that hasn't run out. */
  private atFirstOf(waits: readonly number[], timer: () => void): void {
    // Waits of -200, 5000 and 8000 give a timer of 5000 ms. If all have run out, no timer is set,
    // which keeps an expired packet from firing it again and again.
    const running = waits.filter(ms => ms > 0);
    if (running.length) clock.once(Math.min(...running), this, timer);
  }
}

/** Shows what has become of a packet in place of the window in which it was tapped. */
function resultWindow(autoOpenNext: boolean) {
  const leaveOffer = closerOf(DialogWindowType.RedPkgTipDialog);
  return (redId: bigint, gotNow: boolean) => {
    leaveOffer();
    services.windows.showGuildPkgResult(redId, gotNow, autoOpenNext);
  };
}

/**
 * Gives a new array. A task still to be earned has no redId, and undefined never equals a packet's
 * id, so such entries stay.
 */
const without = <T extends { redId?: bigint }>(list: readonly T[], { redId }: Packet) =>
  list.filter(one => one.redId !== redId);
