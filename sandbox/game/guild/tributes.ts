/*
 * Lets guild members pay daily tributes and open the chests that the guild's activity of the day
 * has earned. A tribute raises the guild's money and activity and the member's contribution, and
 * the activity in turn unlocks chests for the members. What a member has paid and opened is kept
 * for one day and read through today, which first hands over chests left from an earlier day.
 * Leaving the guild settles the open chests in the same way.
 */
import { DropOutManager } from '../../../src/data/config/copies/dropOutManager';
import { DIAMONDS } from '../../../src/data/config/currencies';
import { GuildConfigManager } from '../../../src/data/config/guild/guildRights';
import { GUILD_CONTRIBUTION, q_guildwater } from '../../../src/data/config/guild/guildTables';
import { GuildRedPoint } from '../../../src/data/nodes/guild/guildDataModel';
import { sum } from '../../../src/framework/mathUtils';
import { numberPairs } from '../../../src/framework/utils/text';
import * as wire from '../../../src/protocol/guild';
import { Journal } from '../../content/guild';
import { badge } from '../badges';
import type { Turn } from '../handlers';
import { leftOver } from '../leftovers';
import { keep, onDay } from '../player';
import { refuse } from '../refuse';
import { award, canPay, giveInPassing, pay } from '../wallet';
import {
  activityOn,
  activityToday,
  type Guild,
  guildOf,
  guildSummary,
  memberInfo,
  memberOf,
  onMember,
  setting,
  tellChange,
  tellGuild,
  writeJournal,
} from './guilds';
import { onLeaveGuild } from './members';

const tributes = keep('guildTributes', () => ({ day: 0, paid: [] as number[], opened: [] as number[] }));

/**
 * Settles the earlier day before onDay clears the lists, because afterwards nobody could tell
 * which chests were still unopened. Reading tributes directly would skip this step.
 */
function today({ world, player }: Pick<Turn, 'world' | 'player'>) {
  const own = tributes(player);
  const guild = guildOf(world, player);
  if (guild && own.day !== world.day)
    leftOver(player, 'Chests of the guild', unopened(own, activityOn(world, guild, own.day)).map(contentsOf));
  return onDay(world.day, own, { paid: [], opened: [] });
}

/** The boxes that the guild's activity of a day has earned, and the member hasn't opened. */
const unopened = ({ opened }: { opened: readonly number[] }, activity: number) =>
  GuildConfigManager.Instance.activityBoxes.filter(
    ({ id, need }) => activity >= need && !opened.includes(id),
  );
const contentsOf = ({ dropId }: { dropId: number }) =>
  DropOutManager.Instance.getDropShow(dropId, true).join(';');

// Who has left, or was expelled, can't open them any more.
onLeaveGuild((world, guild, player) => {
  const own = today({ world, player });
  const earned = unopened(own, sum(Object.values(activityToday(world, guild))));
  leftOver(player, 'Chests of the guild', earned.map(contentsOf));
  // Marks them as opened, so that joining a guild again on the same day doesn't earn them twice.
  own.opened.push(...earned.map(({ id }) => id));
});

/**
 * Each kind of tribute can be paid once a day, and this limit holds for all kinds together.
 */
const tributesLeft = (turn: Turn) => setting('ZM_DAILY_DONATE') - today(turn).paid.length;

onMember(wire.ReqGuildWaterTimeMsg, turn => {
  const { paid, opened } = today(turn);
  turn.send(new wire.ResGuildWaterTimeMsg({ waterMids: paid, doneRewardList: opened }));
});

onMember(wire.ReqGuildWaterMsg, (turn, guild, { waterId }) => {
  const { world, player, send } = turn;
  const tribute = q_guildwater.get(waterId);
  const { paid } = today(turn);
  // All conditions are checked before pay, so a refused tribute costs nothing.
  if (!tribute || paid.includes(waterId) || tributesLeft(turn) <= 0) return refuse(turn);
  if (!pay(turn, tribute.q_cost)) return;
  const { q_guild_gold, q_contribution: contribution, q_activation } = tribute;
  const activity = activityToday(world, guild);
  // This is the stored list, so the push both blocks a second payment today and shows up in the
  // answer below.
  paid.push(waterId);
  guild.money += q_guild_gold;
  guild.activity += q_activation;
  // Kept by member for the day, with the id as text because it is an object key. The sum of these
  // values decides which chests a leaving member is still owed.
  activity[String(player.id)] = (activity[String(player.id)] ?? 0) + q_activation;
  // The contribution is booked twice: here on the membership, and below as currency that the
  // player can spend.
  memberOf(guild, player.id)!.contribution += contribution;
  giveInPassing(turn, `${GUILD_CONTRIBUTION},${contribution}`);
  writeJournal(world, guild, Journal.tribute, player.name, q_guild_gold);
  // Built after the gains are booked, so that the news doesn't describe the member as he was
  // before.
  const news = { guildId: guild.id, memberId: player.id, memberInfo: [memberInfo(world, guild, player)] };
  tellGuild(world, guild, new wire.ResGuildMemberInfoUpdateMsg(news));
  tellChange(world, guild);
  send(new wire.ResGuildWaterMsg({ contribution, waterMids: paid }));
});

const boxesFor = (turn: Turn, guild: Guild) =>
  unopened(today(turn), guildSummary(turn.world, guild, turn.player).guildActivityValue);

onMember(wire.ReqGuildGetBoxMsg, (turn, guild, { boxId }) => {
  // An unknown box, one not yet earned and one already opened all come out as not found and are
  // refused alike.
  const box = boxesFor(turn, guild).find(({ id }) => id === boxId);
  if (!box) return refuse(turn);
  today(turn).opened.push(boxId);
  award(turn, contentsOf(box));
  turn.send(new wire.ResGuildGetBoxMsg({ boxId }));
});

/**
 * A price in several currencies counts as soon as one of them is diamonds.
 */
const isInDiamonds = (price: string) => numberPairs(price).some(([id]) => id === DIAMONDS);

/** Those that the member can pay now. Nobody is called to spend diamonds. */
function tributesFor(turn: Turn) {
  const { paid } = today(turn);
  if (tributesLeft(turn) <= 0) return [];
  return q_guildwater
    .values()
    .filter(
      ({ q_id, q_cost }) => !paid.includes(q_id) && !isInDiamonds(q_cost) && canPay(turn.player, q_cost),
    );
}

// Adds the chests ready to open to the tributes the member can afford. With 2 chests and 1 tribute
// the badge shows 3.
badge(GuildRedPoint.tribute, turn => {
  const guild = guildOf(turn.world, turn.player);
  return guild ? boxesFor(turn, guild).length + tributesFor(turn).length : 0;
});
