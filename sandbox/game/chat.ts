import { GlobalProto } from '../../src/data/config/globalProto';
import { Channel } from '../../src/data/nodes/society/chatChannel';
import { DAY, MINUTE } from '../../src/framework/utils/durations';
import {
  ChatInfoBean,
  type GoodsInfoReq,
  GoodsInfoRes,
  ReqChatMsg,
  ReqGetChatRecordsMsg,
  ReqQuickRemainTimeMsg,
  ResChatMsg,
  ResCrossChatSwitchStateMsg,
  ResGetChatRecordsMsg,
  ResQuickRemainTimeMsg,
} from '../../src/protocol/chat';
import { PersonalNoticeMsg } from '../../src/protocol/notice';
import { chatPrompts, HORN, QUICK_PHRASE_REST } from '../content/chat';
import { guildPrompts } from '../content/guild';
import { neighbours } from '../content/neighbours';
import { PAUSE } from '../content/notices';
import { Latest } from '../latest';
import { itemsOf } from './bag';
import { button, chosenButton, playerButton } from './buttons';
import { type Guild, guildOf, tellGuild } from './guild/guilds';
import { on, onEnter, type Turn } from './handlers';
import { details, findHero } from './heroes';
import { roleOf } from './people';
import { keep, type Player, passedSince } from './player';
import { inRecord, recordOf } from './record';
import { refuse } from './refuse';
import { Announcement } from './spoken';
import { forVeteran } from './veteran';
import { pay, stock } from './wallet';
import type { World } from './world';

const LONGEST = 200;
/** So many lines of a channel are sent at once, and so many remembered. */
const PAGE = 100;
const REMEMBERED = 3 * PAGE;
/** So many of them one visitor may have written, with all his accounts: others' lines stay in sight. */
const MOST_OF_ONE = PAGE / 2;
/** Milliseconds that a visitor takes to write a line, and by which he may be ahead: a slow line brings several at once. */
const WRITING = 1000;
const MOST_AHEAD = 10 * WRITING;
/** So many visitors are held to that. */
const MOST_WRITERS = 1000;
/** So long a player whose line broke may ask whether his private lines were heard. Devices keep them, not the chat. */
const IN_DOUBT = 2 * MINUTE;
/** Neighbours answer after so long. */
const THINKING = 3000;
const Shown = { item: 0, hero: 1, trophy: 2 } as const;
const writable: readonly number[] = Object.values(Channel).filter(channel => channel < Channel.system);

type Words = Partial<Omit<ChatInfoBean, 'sender' | 'receiver'>>;

/** What was said in a world, by room. */
const spoken = new WeakMap<World, Map<number | bigint, ChatInfoBean[]>>();
/** By which address a line has come, or who wrote it if there is none. */
const sources = new WeakMap<ChatInfoBean, string | bigint>();
/** Up to when each of these has used his time to write. */
const pace = new WeakMap<World, Latest<string | bigint, number>>();
let lastId = BigInt(neighbours.length);

const talker = keep('chat', () => ({ silentUntil: 0, lastQuickPhrase: 0 }));

inRecord(() => ({ chatLastId: lastId }));

function channelsOf(world: World) {
  let channels = spoken.get(world);
  if (!channels) {
    spoken.set(world, (channels = new Map()));
    // Devices keep private lines by their ids, so a sandbox that starts again must not use old ones.
    if (lastId < world.now()) lastId = BigInt(world.now());
    neighbours.forEach(({ says }, i) =>
      lineOf(world, Channel.world, world.neighbours[i], {
        condition: says,
        cid: BigInt(i + 1),
        time: Math.floor(world.now() / 1000) - 60 * (neighbours.length - i),
      }),
    );
  }
  return channels;
}

/** Each guild talks in a room of its own, and who whispers hears himself; any other channel is one room. */
function roomOf(world: World, channel: number, player: Player) {
  if (channel === Channel.private) return player.id;
  return channel === Channel.guild ? -Number(guildOf(world, player)?.id ?? Infinity) : channel;
}

function linesIn(world: World, channel: number, player: Player): ChatInfoBean[] {
  const lines = channelsOf(world).get(roomOf(world, channel, player)) ?? [];
  const isInDoubt = ({ time }: ChatInfoBean) => 1000 * time > world.now() - IN_DOUBT;
  return channel === Channel.private ? lines.filter(isInDoubt) : lines;
}

export function sayInGuild(world: World, guild: Guild, sender: Player, words: Words): void {
  tellGuild(world, guild, lineOf(world, Channel.guild, sender, words));
}

/** A notice for the members who are there. */
export function announceInGuild(world: World, guild: Guild, promptIndex: number, ...values: unknown[]): void {
  tellGuild(world, guild, new PersonalNoticeMsg({ promptIndex, values: values.map(String) }));
}

const sourceOf = (world: World, player: Player) => world.visitorOf(player) || player.id;

function lineOf(world: World, channel: number, sender: Player, words: Words, receiver?: Player) {
  const lines = linesIn(world, channel, sender);
  const line = new ChatInfoBean({
    ...words,
    cid: words.cid ?? ++lastId,
    sender: [roleOf(sender)],
    receiver: receiver ? [roleOf(receiver)] : [],
    time: words.time ?? Math.floor(world.now() / 1000),
  });
  const source = sourceOf(world, sender);
  sources.set(line, source);
  const own = lines.filter(one => sources.get(one) === source);
  const spared = own.length < MOST_OF_ONE ? lines : lines.filter(one => one !== own[0]);
  channelsOf(world).set(roomOf(world, channel, sender), [...spared, line].slice(-REMEMBERED));
  return new ResChatMsg({ chattype: channel, chatInfos: [line] });
}

/** A player shows only what he has. */
function vouchFor(player: Player, { godId, itemId, index, cupId }: GoodsInfoReq): GoodsInfoRes[] {
  const hero = findHero(player, godId);
  if (hero) return [new GoodsInfoRes({ queryType: Shown.hero, godInfo: details(hero), index })];
  const item = itemsOf(player).find(one => one.itemId === itemId);
  if (item) return [new GoodsInfoRes({ queryType: Shown.item, ItemInfo: item, index })];
  return cupId ? [new GoodsInfoRes({ queryType: Shown.trophy, cupId })] : [];
}

function whisper(world: World, player: Player, receiver: Player, words: Words): void {
  const told = lineOf(world, Channel.private, player, words, receiver);
  for (const one of new Set([player, receiver])) world.tell(one, told);
  const neighbour = neighbours[world.neighbours.indexOf(receiver)];
  if (neighbour)
    world.machine.after(THINKING, () => whisper(world, receiver, player, { condition: neighbour.says }));
}

/** Counts one more thing that a player tells others, unless he floods them, be it with several accounts. */
export function speaks({ player, world }: Turn): boolean {
  const now = world.now();
  const source = sourceOf(world, player);
  const all = pace.get(world) ?? new Latest(MOST_WRITERS);
  const before = all.get(source) ?? 0;
  // One that is still to come was counted while the machine's clock ran ahead.
  const until = Math.max(before > now ? 0 : before, now - MOST_AHEAD) + WRITING;
  if (until > now || now < talker(player).silentUntil) return false;
  pace.set(world, all.set(source, until));
  return true;
}

/** Milliseconds until a player may use a quick phrase again. */
const phraseRest = ({ player, world }: Turn) =>
  Math.max(1000 * QUICK_PHRASE_REST - passedSince(talker(player), 'lastQuickPhrase', world.now()), 0);

const cut = (text: string) => text.slice(0, LONGEST);

/**
 * Everybody hears everything, but for private lines, which two people hear, and those of a guild. A negative number
 * names a text of the server. No player may speak for it, except to welcome a new member, as its notice offers.
 */
on(ReqChatMsg, (turn, { chattype, targetId, condition, shorcutId, other }) => {
  const { player, world, send } = turn;
  const receiver = world.findPlayer(targetId);
  const guild = chattype === Channel.guild ? guildOf(world, player) : undefined;
  const isAllowed =
    writable.includes(chattype) &&
    (shorcutId >= 0 || (guild && shorcutId === -guildPrompts.welcome)) &&
    (chattype !== Channel.guild || guild) &&
    (chattype !== Channel.private || receiver) &&
    (shorcutId > 0 ? !phraseRest(turn) : player.level >= GlobalProto.Instance.chatLvlLimit(chattype));
  if (!isAllowed || !speaks(turn)) {
    refuse({ send });
    return;
  }
  if (chattype === Channel.horn && !pay(turn, `${HORN},1`)) return;
  if (shorcutId > 0) talker(player).lastQuickPhrase = world.now();
  // The words name one thing, the last that was chosen.
  const shown = other.slice(-1).flatMap(thing => vouchFor(player, thing));
  const words = { condition: cut(condition), shorcutId, other: shown };
  if (chattype === Channel.private) whisper(world, player, receiver!, words);
  else if (guild) sayInGuild(world, guild, player, words);
  else world.tellAll(lineOf(world, chattype, player, words));
});

/** Both ids are 0 for the newest lines. */
on(ReqGetChatRecordsMsg, ({ send, world, player }, { chattype, fromId, toId }) => {
  const lines = linesIn(world, chattype, player);
  const asked = toId ? lines.filter(({ cid }) => cid >= fromId && cid <= toId) : lines;
  const chatInfos = asked.slice(-PAGE);
  send(new ResGetChatRecordsMsg({ chattype, fromId, toId, chatInfos }));
});

on(ReqQuickRemainTimeMsg, turn => {
  turn.send(new ResQuickRemainTimeMsg({ remainTime: BigInt(Math.ceil(phraseRest(turn))) }));
});

onEnter(({ send }) => send(new ResCrossChatSwitchStateMsg({ crossChatSwitchState: 1 })));

forVeteran(turn => stock(turn, `${HORN},20`));

chosenButton('Silence for a day', ({ player, world }) => {
  talker(player).silentUntil = world.now() + DAY;
});

const GROUP = 'Other players';

/** Passes over every page, as a horn that nobody blows. Whoever comes later reads it before he logs in. */
button('The operator', 'Announce a pause of the server', world => {
  world.pauseAnnounced = world.now();
  const line = new Announcement({ cid: ++lastId, condition: PAUSE, time: Math.floor(world.now() / 1000) });
  world.tellAll(new ResChatMsg({ chattype: Channel.horn, chatInfos: [line] }));
});

button(GROUP, 'A long talk in the chat', world => {
  for (let i = 0; i < 2.5 * PAGE; i++) {
    const condition = `${i + 1} ... ${neighbours[i % neighbours.length].says}`;
    world.tellAll(lineOf(world, Channel.world, world.neighbours[i % neighbours.length], { condition }));
  }
});

playerButton(GROUP, 'A private line', ({ world, player }) =>
  whisper(world, world.neighbours[0], player, { condition: neighbours[0].says }),
);

button(GROUP, 'A neighbour blows a horn', world =>
  world.tellAll(lineOf(world, Channel.horn, world.neighbours[5], { condition: neighbours[5].says })),
);

button(GROUP, 'News runs over the main page', world =>
  world.tellAll(new PersonalNoticeMsg({ promptIndex: chatPrompts.news, values: [world.neighbours[2].name] })),
);

button(GROUP, 'A famous player arrives', world => {
  const famous = world.neighbours[3];
  const values = ['1', famous.name, String(recordOf(famous).avatar)];
  world.tellAll(
    new PersonalNoticeMsg({ promptIndex: chatPrompts.titleArrives, values }),
    new PersonalNoticeMsg({ promptIndex: chatPrompts.welcome, values: [famous.name] }),
  );
});
