import {
  ChatInfoBean,
  ReqChatMsg,
  ReqGetChatRecordsMsg,
  ReqQuickRemainTimeMsg,
  ResChatMsg,
  ResGetChatRecordsMsg,
  ResQuickRemainTimeMsg,
} from '../../src/protocol/chat';
import { neighbours } from '../content/neighbours';
import { on } from './handlers';
import { roleOf } from './people';
import type { Player } from './player';
import type { World } from './world';

const WORLD = 0;
const PRIVATE = 3;
const LONGEST = 200;
/** So many lines of a channel are remembered and sent at once. */
const PAGE = 100;
/** Neighbours answer after so long. */
const THINKING = 3000;

type Words = Partial<Pick<ChatInfoBean, 'condition' | 'shorcutId' | 'values'>>;

/** What was said in a world, by channel. */
const spoken = new WeakMap<World, { lastId: bigint; channels: Map<number, ChatInfoBean[]> }>();

function talkIn(world: World) {
  let talk = spoken.get(world);
  if (!talk) {
    talk = { lastId: 0n, channels: new Map() };
    spoken.set(world, talk);
    neighbours.forEach(({ says }, i) => lineOf(world, WORLD, world.neighbours[i], { condition: says }));
  }
  return talk;
}

/** Writes a line down, unless it is private. */
function lineOf(world: World, channel: number, sender: Player, words: Words, receiver?: Player) {
  const talk = talkIn(world);
  talk.lastId++;
  const line = new ChatInfoBean({
    ...words,
    cid: talk.lastId,
    sender: [roleOf(sender)],
    receiver: receiver ? [roleOf(receiver)] : [],
    time: Math.floor(world.now() / 1000),
  });
  if (channel !== PRIVATE) {
    talk.channels.set(channel, [...(talk.channels.get(channel) ?? []), line].slice(-PAGE));
  }
  return new ResChatMsg({ chattype: channel, chatInfos: [line] });
}

/** Everybody hears everything, but for private lines, which two people hear. */
on(ReqChatMsg, ({ player, world }, { chattype, targetId, condition, shorcutId, values }) => {
  const words = { condition: condition.slice(0, LONGEST), shorcutId, values };
  if (chattype !== PRIVATE) {
    world.tellAll(lineOf(world, chattype, player, words));
    return;
  }
  const receiver = world.findPlayer(targetId);
  if (!receiver) return;
  const told = lineOf(world, PRIVATE, player, words, receiver);
  for (const one of new Set([player, receiver])) world.tell(one, told);
  const neighbour = neighbours[world.neighbours.indexOf(receiver)];
  if (!neighbour) return;
  world.machine.after(THINKING, () =>
    world.tell(player, lineOf(world, PRIVATE, receiver, { condition: neighbour.says }, player)),
  );
});

/** Both ids are 0 for the newest lines. */
on(ReqGetChatRecordsMsg, ({ send, world }, { chattype, fromId, toId }) => {
  const lines = talkIn(world).channels.get(chattype) ?? [];
  const chatInfos = toId ? lines.filter(({ cid }) => cid >= fromId && cid <= toId) : lines;
  send(new ResGetChatRecordsMsg({ chattype, fromId, toId, chatInfos }));
});

on(ReqQuickRemainTimeMsg, ({ send }) => send(new ResQuickRemainTimeMsg()));
