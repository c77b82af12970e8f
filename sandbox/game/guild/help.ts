/*
 * Lets guild members ask for hero pieces and give them to one another. A request goes through ask,
 * which stores a wish in the guild's record and posts it in the guild's chat. A gift goes through
 * grant, which raises the wish's count, hands the pieces to the asker and tells the guild. Wishes
 * belong to the guild, while the time of the next request and the day of the last greeting belong
 * to the player. The folk use the same two functions.
 */
import { q_god_debris } from '../../../src/data/config/godLookTables';
import { GuildHelpManager } from '../../../src/data/config/guild/guildTables';
import { HelpPrompt, HelpStatus } from '../../../src/data/nodes/guild/guildHelpData';
import { ChatSubtype } from '../../../src/data/nodes/society/chatChannel';
import { HOUR } from '../../../src/framework/utils/durations';
import { encodeBean } from '../../../src/protocol/beanBytes';
import * as wire from '../../../src/protocol/guildHelp';
import { say } from '../../content/say';
import { countItems } from '../bag';
import { sayInGuild } from '../chat';
import type { Turn } from '../handlers';
import { sendMail } from '../mail';
import { keep, type Player } from '../player';
import { refuse } from '../refuse';
import { giveInPassing, goodsOf, pay } from '../wallet';
import type { World } from '../world';
import { isFolk } from './folk';
import { type Guild, keepInGuild, memberOf, onMember, playersIn, tellGuild } from './guilds';
import { folkWantsHero } from './lending';
import { FOLK_THINKS, guildButton } from './members';
import { folkSendsPacket } from './packets';

// Members ask one another for hero pieces.

const PIECES_ASKED = 5;
const OPEN_FOR = 8 * HOUR;

const helped = {
  title: say('Your guild helps', 'Гильдия помогает'),
  text: say('You had asked for these.', 'Вы просили об этом.'),
};

interface Wish {
  helpId: bigint;
  roleId: bigint;
  closeTime: bigint;
  itemId: number;
  itemNum: number;
  nowNum: number;
}

const wishes = keepInGuild('help', () => [] as Wish[]);
const helper = keep('guildHelp', () => ({ mayAskAt: 0n, greetedOn: 0 }));

/**
 * The status depends on whether the asker is still a member; the closing time plays no part here.
 */
const stateOf = (guild: Guild, { helpId, nowNum, roleId }: Wish) =>
  new wire.GuildHelpSimpleBean({
    helpId,
    nowNum,
    status: memberOf(guild, roleId) ? HelpStatus.open : HelpStatus.closed,
  });

function ask(world: World, guild: Guild, asker: Player, itemId: number): Wish {
  const all = wishes(guild);
  // Ids go up from the last wish, so it is read before the splice. The newest wish stays listed
  // until the next one comes, even when it is over, which keeps the ids from starting again. A
  // guild with id 3 begins at 30_001.
  const helpId = (all.at(-1)?.helpId ?? guild.id * 10_000n) + 1n;
  const closeTime = BigInt(Math.floor(world.now() + OPEN_FOR));
  const wish = { helpId, roleId: asker.id, closeTime, itemId, itemNum: PIECES_ASKED, nowNum: 0 };
  // Each stays in the guild's record, which counts towards that of every member.
  all.splice(0, all.length, ...all.filter(one => one.closeTime > world.now()), wish);
  // The chat line carries a copy with a count of 0; later counts reach the guild through grant.
  sayInGuild(world, guild, asker, {
    subtype: ChatSubtype.guildHelp,
    beanBytes: encodeBean(new wire.GuildHelpBean(wish)),
  });
  return wish;
}

function grant(world: World, guild: Guild, wish: Wish, count: number): void {
  wish.nowNum += count;
  // For a wish of the folk only the count goes up, as nobody needs the pieces.
  const asker = !isFolk(wish.roleId) && world.findPlayer(wish.roleId);
  const pieces = `${wish.itemId},${count}`;
  // Runs as the asker's own turn, so that the pieces go to him and not to the giver. If he isn't
  // there, they go by mail.
  if (asker)
    world.act(asker, turn =>
      world.isThere(asker) ? giveInPassing(turn, pieces) : sendMail(turn, helped.title, helped.text, pieces),
    );
  tellGuild(world, guild, new wire.ResGuildHelpNumChangeMsg({ helpSimpleInfos: [stateOf(guild, wish)] }));
}

/** He asks for what the player can give, if there is such a thing. */
function folkAsks({ world, player }: Turn, guild: Guild): void {
  const asker = playersIn(world, guild).findLast(({ id }) => isFolk(id));
  // Only pieces that reward their giver qualify. The first one the player holds is chosen, or else
  // the first of the list.
  const pieces = q_god_debris.keys().filter(id => GuildHelpManager.Instance.getItemRewards(id).length);
  if (asker) ask(world, guild, asker, pieces.find(id => countItems(player, id)) ?? pieces[0]);
}

const personalInfoOf = (player: Player) =>
  new wire.ResGuildHelpPersonalInfoMsg({
    personalInfo: new wire.GuildHelpPersonalInfo({
      helpCdTime: helper(player).mayAskAt,
      giveLeftCnt: PIECES_ASKED,
    }),
  });

/** The guild's home asks this: the folk come to life with the day's first visit. */
onMember(wire.ReqGuildHelpPersonalInfoMsg, (turn, guild) => {
  const { world, player, send } = turn;
  send(personalInfoOf(player));
  if (helper(player).greetedOn === world.day) return;
  // Marked before the folk act, so further requests on the same day get just the reply.
  helper(player).greetedOn = world.day;
  folkAsks(turn, guild);
  folkSendsPacket(world, guild);
  folkWantsHero(turn, guild);
});

onMember(wire.ReqGetGuildHelpInfosMsg, ({ send }, guild, { helpIds }) => {
  const asked = wishes(guild).filter(({ helpId }) => helpIds.includes(helpId));
  send(new wire.ResGetGuildHelpInfosMsg({ helpSimpleInfos: asked.map(wish => stateOf(guild, wish)) }));
});

onMember(wire.ReqAddGuildHelpInfosMsg, (turn, guild, { itemId }) => {
  const { world, player, send } = turn;
  if (helper(player).mayAskAt > world.now() || !q_god_debris.containsKey(itemId)) return refuse(turn);
  if (guild.level < GuildHelpManager.Instance.levelToAskFor(itemId))
    return refuse(turn, HelpPrompt.guildTooLow);
  const wish = ask(world, guild, player, itemId);
  // The next request has to wait until this wish closes, so a player has one open wish at a time.
  helper(player).mayAskAt = wish.closeTime;
  send(new wire.ResAddGuildHelpInfosMsg({ helpInfo: new wire.GuildHelpBean(wish) }));
  // The count is read when the timer fires, so gifts made meanwhile matter: with 4 of 5 pieces
  // given, min(2, 5 - 4) adds 1.
  if (guild.members.some(({ id }) => isFolk(id)))
    world.machine.after(FOLK_THINKS, () =>
      grant(world, guild, wish, Math.min(2, wish.itemNum - wish.nowNum)),
    );
});

onMember(wire.ReqGiveGuildHelpMsg, (turn, guild, { helpId, count }) => {
  const { world, player, send } = turn;
  const wish = wishes(guild).find(one => one.helpId === helpId && one.closeTime > world.now());
  // A gift may fill a wish but not overfill it: with 3 of 5 given, a count of 2 passes and 3 is
  // refused.
  if (!wish || wish.roleId === player.id || count < 1 || wish.nowNum + count > wish.itemNum)
    return refuse(turn);
  // Payment comes first; if it fails, neither the thanks nor the pieces are handed out.
  if (!pay(turn, `${wish.itemId},${count}`)) return;
  const thanks = GuildHelpManager.Instance.getItemRewards(wish.itemId);
  giveInPassing(turn, goodsOf(thanks), count);
  grant(world, guild, wish, count);
  send(new wire.ResGiveGuildHelpMsg({ helpSimpleInfo: stateOf(guild, wish) }));
});

guildButton('A member asks for pieces', folkAsks);
