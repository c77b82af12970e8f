import { CopyAllProtoManager } from '../../../src/data/config/copyAllProtoManager';
import { GOLD } from '../../../src/data/config/currencies';
import { GUILD_CONTRIBUTION } from '../../../src/data/config/guild/guildTables';
import { q_vip } from '../../../src/data/config/vipProtoManager';
import { q_sglzone_cfg } from '../../../src/data/config/zoneTables';
import { DAY } from '../../../src/framework/utils/durations';
import * as wire from '../../../src/protocol/guildBoss';
import { ResSglZoneCountDownMsg } from '../../../src/protocol/zoneFight';
import { bossPrompts, LAIR } from '../../content/bosses';
import { beganToday, countFights, prepareFight } from '../fights';
import { isFolk } from '../guild/folk';
import {
  type Guild,
  guildOf,
  guildsOf,
  keepInGuild,
  may,
  onMember,
  playersIn,
  roleIn,
  setting,
  tellChange,
} from '../guild/guilds';
import { guildButton } from '../guild/members';
import { on, onSettle, type Turn } from '../handlers';
import { keep, onDay, type Player } from '../player';
import { mailPrize } from '../rankPrizes';
import { refuse } from '../refuse';
import { award } from '../wallet';
import type { World } from '../world';
import {
  bossTroops,
  type Damages,
  goodsOf,
  othersDamage,
  payForEntries,
  ranked,
  showResult,
  showResultAgain,
} from './damage';

// The boss whom a guild wakes with its activity.

const STAY = 2 * DAY;
const Refusal = { tooLittleActivity: 1, notThisJob: 2 } as const;
/** What each fighter gets on top of his rank's prize. */
const SHARE = { contribution: 50, gold: 20_000 };

const lairOf = keepInGuild('lair', () => ({ until: 0, damages: {} as Damages, owesPrizes: false }));
const visits = keep('lair', () => ({ day: 0, used: 0, bought: 0, best: 0, isFighting: false }));
/** The guild whose boss a player fights: he may be expelled before the end. */
const attacking = new WeakMap<Player, Guild>();

function visitsOf(world: World, player: Player) {
  return onDay(world.day, visits(player), { used: 0, bought: 0 });
}

function stateFor(world: World, player: Player) {
  const guild = guildOf(world, player);
  const { used, bought, best } = visitsOf(world, player);
  return new wire.ResGuildBossInfoMsg({
    zoneId: LAIR,
    cleanTime: BigInt(guild ? Math.floor(lairOf(guild).until) : 0),
    challengcnt: used,
    buychallengCnt: bought,
    guildBossActivityValue: guild?.activity,
    sweepState: Number(best > 0),
    maxHurt: BigInt(best),
  });
}

function open(world: World, guild: Guild): void {
  payFighters(world, guild);
  const folk = guild.members.map(({ id }) => id).filter(isFolk);
  const damages = othersDamage(folk, 180_000);
  Object.assign(lairOf(guild), { until: world.now() + STAY, damages, owesPrizes: true });
  for (const player of playersIn(world, guild)) world.tell(player, stateFor(world, player));
}

function mayFight(turn: Turn, guild: Guild): boolean {
  const { used, bought } = visitsOf(turn.world, turn.player);
  if (lairOf(guild).until <= turn.world.now()) refuse(turn, bossPrompts.isGone);
  else if (used >= bought + q_sglzone_cfg.get(LAIR)!.q_enter_num) refuse(turn, bossPrompts.noChallenges);
  else return true;
  return false;
}

/** Notes a fight's damage, and gives the chests that it has earned. */
function book({ player }: Turn, guild: Guild, damage: number): string {
  const own = visits(player);
  const { damages } = lairOf(guild);
  own.best = Math.max(own.best, damage);
  damages[String(player.id)] = (damages[String(player.id)] ?? 0) + damage;
  const chests = CopyAllProtoManager.Instance.getGuildBossRewardsByCopyType(LAIR) ?? [];
  return chests.flatMap(chest => (chest.q_boss_hurted <= damage ? goodsOf(chest.q_box) : [])).join(';');
}

const topsOf = (world: World, guild: Guild) =>
  ranked(world, lairOf(guild).damages).map(
    ({ player, damage }, i) =>
      new wire.GuildBossDamageBean({ rank: i + 1, damage: BigInt(damage), role: roleIn(guild, player) }),
  );

on(wire.ReqGuildBossInfoMsg, ({ world, player, send }) => send(stateFor(world, player)));

onMember(wire.ReqStartActiveBossMsg, ({ world, player, send }, guild) => {
  const answer = (code: number) => send(new wire.ResStartActiveBossMsg({ code }));
  const cost = setting('ACTIVE_BOSS_CONSUME');
  if (lairOf(guild).until > world.now()) return answer(0);
  if (guild.activity < cost) return answer(Refusal.tooLittleActivity);
  if (!may(guild, player, 'q_change_boss')) return answer(Refusal.notThisJob);
  guild.activity -= cost;
  open(world, guild);
  tellChange(world, guild);
  answer(0);
});

onMember(wire.ReqGuildBossEnterMsg, (turn, guild) => {
  if (!mayFight(turn, guild)) return;
  const begin = () => {
    visits(turn.player).isFighting = true;
    attacking.set(turn.player, guild);
    return [new ResSglZoneCountDownMsg()];
  };
  // a defeat is no end: the client goes on to tell the damage
  prepareFight(
    turn,
    { zone: LAIR, place: LAIR, begin, win: () => '', stop: () => {} },
    bossTroops(turn, 'unknownBoss'),
  );
});

on(wire.ReqFbEndRewardMsg, (turn, { hurt }) => {
  const { player, world } = turn;
  const own = visitsOf(world, player);
  const guild = attacking.get(player) ?? guildOf(world, player);
  if (!own.isFighting || !guild) return showResultAgain(turn, LAIR);
  own.isFighting = false;
  if (beganToday(turn)) own.used++;
  showResult(turn, LAIR, book(turn, guild, Math.max(Number(hurt), 0)), { 2: hurt });
});

onMember(wire.ReqGuildBossSweepMsg, (turn, guild, { qid }) => {
  if (!mayFight(turn, guild)) return;
  const own = visits(turn.player);
  own.used++;
  countFights(turn, LAIR, 1);
  award(turn, book(turn, guild, own.best));
  turn.send(new wire.ResGuildBossSweepMsg({ qid }));
});

onMember(wire.ReqBuyChallengeCntMsg, (turn, _guild, { buyCount }) => {
  const own = visitsOf(turn.world, turn.player);
  const limit = q_vip.find(turn.player.vip)?.q_buyGuildBoss ?? 0;
  if (buyCount < 1 || own.bought + buyCount > limit) return refuse(turn, bossPrompts.soldOut);
  if (!payForEntries(turn, LAIR, own.bought, buyCount)) return;
  own.bought += buyCount;
  turn.send(new wire.ResBuyChallengeCntMsg({ buychallengCnt: own.bought, challengcnt: own.used }));
});

onMember(wire.ReqGuildBossHurtTopsMsg, ({ world, player, send }, guild, { qid }) => {
  const tops = topsOf(world, guild);
  const mine =
    tops.find(({ role }) => role.roleId === player.id) ??
    new wire.GuildBossDamageBean({ role: roleIn(guild, player) });
  send(new wire.ResGuildBossHurtTopsMsg({ qid, tops, mine }));
});

onMember(wire.ReqGuildBossFirstHurtPlayerMsg, ({ world, send }, guild, { qid }) =>
  send(new wire.ResGuildBossFirstHurtPlayerMsg({ qid, firstPlayer: topsOf(world, guild)[0], ...SHARE })),
);

function prizeFor(place: number): string {
  const rows = CopyAllProtoManager.Instance.getGuildBossRewardsByCopyType(LAIR) ?? [];
  const { q_rank_reward = 0 } = rows.find(row => row.q_rank <= place && place <= row.q_rank_end) ?? {};
  return `${GUILD_CONTRIBUTION},${SHARE.contribution};${GOLD},${SHARE.gold};${goodsOf(q_rank_reward)}`;
}

/** The boss pays when he leaves: everybody who has fought him, also those who aren't there or in the guild any more. */
function payFighters(world: World, guild: Guild): void {
  const lair = lairOf(guild);
  if (!lair.owesPrizes) return;
  lair.owesPrizes = false;
  for (const [i, { player }] of ranked(world, lair.damages).entries()) {
    const place = i + 1;
    if (!isFolk(player.id))
      world.act(player, turn => mailPrize(turn, 'For your part in the lair', place, prizeFor(place)));
  }
}

onSettle(({ world }) => {
  for (const guild of guildsOf(world)) if (lairOf(guild).until <= world.now()) payFighters(world, guild);
});

guildButton('The lair opens', ({ world }, guild) => open(world, guild));
