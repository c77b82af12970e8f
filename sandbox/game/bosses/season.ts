import {
  GuildBossProtoMgr,
  q_guildboss,
  q_guildboss_lv,
} from '../../../src/data/config/guild/guildBossProtoMgr';
import { GUILD_CONTRIBUTION } from '../../../src/data/config/guild/guildTables';
import { GuildAttribute } from '../../../src/data/nodes/guild/guildInfo';
import { endPanelOfReport, toDynamicInfos } from '../../../src/data/zoneFights/endPanels';
import { DAY, HOUR, WEEK } from '../../../src/framework/utils/durations';
import { GetNumArray } from '../../../src/framework/utils/text';
import * as wire from '../../../src/protocol/guildBoss';
import { CrossRankUnitInfo } from '../../../src/protocol/rankings';
import { GuildSimpleAttributeBean, GuildSimpleBean } from '../../../src/protocol/roleRecords';
import { ResEndPanelItemsGodsMsg } from '../../../src/protocol/zoneFight';
import { bossPrompts, SEASON_LEVELS } from '../../content/bosses';
import { zoneId } from '../../content/zones';
import { referee, type Side } from '../../referee';
import { timetable } from '../buttons';
import { crossRanking } from '../crossRankings';
import { prepareFight } from '../fights';
import { isFolk } from '../guild/folk';
import { type Guild, guildsOf, keepInGuild, onMember, roleIn, tellChange, tellGuild } from '../guild/guilds';
import type { Turn } from '../handlers';
import { sideOf, strengthened } from '../matches';
import { keep, onDay } from '../player';
import { storeRecord } from '../recordStore';
import { refuse } from '../refuse';
import { awardsOf, give } from '../wallet';
import type { World } from '../world';
import { bossOf, bossTroops, othersDamage, ranked } from './damage';

// The boss of the season: six days of fights and a day of rest. Whenever he falls, he rises a level higher.

const ZONE = zoneId('crossGuildBoss');
const FIGHTING = 6 * DAY;
const FULL = 10_000;
const SECONDS = 45;
const CHEER = { lasts: HOUR, attributes: '110,2000' };
const RankKey = { players: 'seasonBossPlayers', guilds: 'seasonBossGuilds' } as const;

const tables = GuildBossProtoMgr.Instance;
const kept = keepInGuild('seasonBoss', () => ({
  /** When the first season began, the same for all. */
  begin: 0,
  week: -1,
  level: 1,
  hpRate: FULL,
  cheeredUntil: 0,
  /** Each member's best fight. */
  best: {} as Record<string, number>,
  videos: {} as Record<string, string>,
}));
const tickets = keep('seasonBoss', () => ({ day: 0, left: 0 }));

/** Seasons begin with the day on which a world is first asked, so that a visitor finds one running. Guilds with players keep it. */
function sinceFirst(world: World): number {
  const now = world.now();
  const seasons = guildsOf(world).map(kept);
  const begin = Math.min(world.beginOf(world.dayAt(now)), ...seasons.flatMap(season => season.begin || []));
  for (const season of seasons) season.begin = begin;
  return now - begin;
}
const weekOf = (world: World) => Math.floor(sinceFirst(world) / WEEK);
const timeLeft = (world: World) => Math.max(FIGHTING - (sinceFirst(world) % WEEK), 0);
const bossIdOf = (world: World) => (weekOf(world) % q_guildboss.values().length) + 1;

function seasonOf(world: World, guild: Guild) {
  const season = kept(guild);
  if (season.week === weekOf(world)) return season;
  const best = othersDamage(guild.members.map(({ id }) => id).filter(isFolk), 30_000 * guild.level);
  return Object.assign(season, { week: weekOf(world), level: 1, hpRate: 0.8 * FULL, best, videos: {} });
}

function ticketsOf({ player, world }: Turn) {
  return onDay(world.day, tickets(player), { left: tables.dailyCount });
}

function panelOf(world: World, guild: Guild) {
  const { level, hpRate } = seasonOf(world, guild);
  const bossBean = new wire.GuildSeasonBossBean({ bossMId: bossIdOf(world), lvMid: level, hpRate });
  return { bossBean, seasonStopCd: Math.ceil(timeLeft(world) / 1000) };
}

const cheerOf = (world: World, guild: Guild) =>
  new wire.ResSeasonBossCheerMsg({
    cheerCd: Math.max(Math.ceil((kept(guild).cheeredUntil - world.now()) / 1000), 0),
  });

/** One fight as things stand now, which can be fought again for its record. */
function boutOf(world: World, guild: Guild, team1: Side) {
  const { level, hpRate } = seasonOf(world, guild);
  const [monsterLevel, factor] = GetNumArray(q_guildboss_lv.get(level)!.q_mon_factor);
  const boss = bossOf(q_guildboss.get(bossIdOf(world))!.q_boss_id, monsterLevel, factor);
  const hp = Math.ceil((boss.maxHp * hpRate) / FULL);
  const bout = {
    team1,
    team2: { monsters: [{ ...boss, hp }] },
    zone: ZONE,
    seconds: SECONDS,
    seed: world.roll(1e9),
  };
  const recordId = storeRecord(world, () => {
    const { record, otherMsg } = referee(bout).replay;
    return { record, otherMsg: { ...otherMsg, SeasonBoss: otherMsg.monsters2?.[0] } };
  });
  return { bout, recordId, hp, maxHp: boss.maxHp };
}

function rankingOf(world: World, guild: Guild) {
  const { best, videos } = seasonOf(world, guild);
  return ranked(world, best).map(({ player, damage }) => {
    const videoId = (videos[String(player.id)] ??= boutOf(world, guild, sideOf(player)).recordId);
    return new wire.GuildSeasonBossDmgRankBean({
      facade: roleIn(guild, player),
      dmg: BigInt(damage),
      videoId,
    });
  });
}

function fight(turn: Turn, guild: Guild): void {
  const { world, player } = turn;
  const season = seasonOf(world, guild);
  const id = String(player.id);
  const troop = sideOf(player, bossTroops(turn, 'boss')[0]);
  const side = season.cheeredUntil > world.now() ? strengthened(troop, CHEER.attributes) : troop;
  const { bout, recordId, hp, maxHp } = boutOf(world, guild, side);
  const left = Math.ceil(referee(bout).survivors.find(({ teamID }) => teamID === 2)?.hp ?? 0);
  const damage = Math.max(hp - left, 0);
  if (damage >= (season.best[id] ?? 0)) [season.best[id], season.videos[id]] = [damage, recordId];
  const reward = left ? `${GUILD_CONTRIBUTION},50` : q_guildboss_lv.get(season.level)!.q_kill_reward;
  season.hpRate = left ? Math.ceil((FULL * left) / maxHp) : FULL;
  if (!left) season.level = Math.min(season.level + 1, SEASON_LEVELS);
  give(turn, reward, { shownBy: ResEndPanelItemsGodsMsg });
  turn.send(
    new wire.ResGuildSeasonBossTicketMsg({ challengeCnt: --ticketsOf(turn).left }),
    endPanelOfReport(
      { zoneModelId: ZONE },
      toDynamicInfos({ recordId, 2: damage, 21: season.best[id], 22: damage }),
      awardsOf(reward),
    ),
    new wire.ResGuildSeasonBossDmgRanksMsg({ rankFlg: 1, rankBeans: rankingOf(world, guild) }),
  );
  tellGuild(world, guild, new wire.NotifyBossPanelChangeMsg(panelOf(world, guild)));
}

onMember(wire.ReqGuildSeasonBossMsg, (turn, guild) =>
  turn.send(
    new wire.ResGuildSeasonBossMsg({
      ...panelOf(turn.world, guild),
      playerRankKey: RankKey.players,
      guildRankKey: RankKey.guilds,
    }),
    new wire.ResGuildSeasonBossTicketMsg({ challengeCnt: ticketsOf(turn).left }),
    cheerOf(turn.world, guild),
  ),
);

onMember(wire.ReqGuildSeasonBossDmgRanksMsg, ({ world, send }, guild, { rankFlg, from, cnt }) =>
  send(
    new wire.ResGuildSeasonBossDmgRanksMsg({
      rankFlg,
      from,
      cnt,
      rankBeans: rankingOf(world, guild).slice(from, from + cnt),
    }),
  ),
);

onMember(
  wire.ReqSeasonBossCheerMsg,
  (turn, guild) => {
    const { world } = turn;
    const [, cost] = tables.cheerCost;
    if (kept(guild).cheeredUntil > world.now()) return refuse(turn, bossPrompts.coolingDown);
    if (guild.activity < cost) return refuse(turn);
    guild.activity -= cost;
    kept(guild).cheeredUntil = world.now() + CHEER.lasts;
    tellChange(world, guild);
    tellGuild(world, guild, cheerOf(world, guild));
  },
  'q_change_boss',
);

onMember(wire.ReqJoinSeasonBossSglzoneMsg, (turn, guild) => {
  if (!timeLeft(turn.world)) refuse(turn, bossPrompts.isGone);
  else if (ticketsOf(turn).left < 1) refuse(turn, bossPrompts.noChallenges);
  else
    prepareFight(
      turn,
      { zone: ZONE, place: 0, win: () => '', serve: later => fight(later, guild) },
      bossTroops(turn, 'boss'),
    );
});

crossRanking(RankKey.guilds, ({ world }) =>
  guildsOf(world).map(guild => {
    const attributes = [new GuildSimpleAttributeBean({ type: GuildAttribute.guildName, value: guild.name })];
    const points = BigInt(Object.values(seasonOf(world, guild).best).reduce((sum, one) => sum + one, 0));
    return new CrossRankUnitInfo({
      points,
      guildContent: [new GuildSimpleBean({ guildId: guild.id, attributes })],
    });
  }),
);
crossRanking(RankKey.players, ({ world }) =>
  guildsOf(world).flatMap(guild =>
    ranked(world, seasonOf(world, guild).best).map(
      ({ player, damage }) =>
        new CrossRankUnitInfo({
          unitId: String(player.id),
          points: BigInt(damage),
          unitContent: [roleIn(guild, player)],
        }),
    ),
  ),
);

timetable(
  "the guilds' season",
  world => world.now() + (timeLeft(world) || WEEK - (sinceFirst(world) % WEEK)),
);
