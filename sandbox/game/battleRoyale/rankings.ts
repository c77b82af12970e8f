/*
 * Answers requests for the rankings of a season and, at its end, hands out the honours and prizes.
 * Both uses start from an ordered list of castles, from which guildRanking adds up the scores of
 * the guilds. A request gets one page of entries and the asker's own rank; crown walks the whole
 * list and mails the players, passing over the robots.
 */
import { parseNumbers, RankFlag } from '../../../src/data/config/battleRoyale/rules';
import {
  q_battleroyal_lengio_rank_award,
  q_battleroyal_single_rank_award,
  type RankAward,
} from '../../../src/data/config/battleRoyale/tables';
import * as wire from '../../../src/protocol/battleRoyale';
import { encodeBean } from '../../../src/protocol/beanBytes';
import type { WireRecord } from '../../../src/protocol/wire';
import { on } from '../handlers';
import { sendMail } from '../mail';
import { recordOf } from '../record';
import type { World } from '../world';
import { robotGuild, robotLords } from './robots';
import { Castle, type Season, seasonOf } from './season';
import { facadeOf, playInfoOf } from './views';

/** Until a season has been played here, robots have won the last. */
function rankingOf(world: World): Castle[] {
  const played = seasonOf(world)?.ranking;
  if (played?.length) return played;
  return robotLords().map((lord, i) =>
    Object.assign(new Castle(lord, { x: 0, y: 0 }, robotGuild(i), 0, true), {
      mined: 3100 - 100 * i,
      kills: 9 - (i >> 2),
    }),
  );
}

function guildRanking(castles: readonly Castle[]): wire.BRGuildRankBean[] {
  const guilds = new Map<bigint, wire.BRGuildRankBean>();
  for (const { guild, score } of castles) {
    if (!guild) continue;
    const entry = guilds.get(guild.guildId) ?? new wire.BRGuildRankBean({ facade: guild });
    entry.rankScore += BigInt(score);
    guilds.set(guild.guildId, entry);
  }
  // The scores are bigints, but a sort needs a number. Guilds with equal scores stay in the order
  // of their best castles.
  return [...guilds.values()].sort((a, b) => Number(b.rankScore - a.rankScore));
}

function entriesOf(castles: readonly Castle[], flag: number): { id: bigint; record(): WireRecord }[] {
  if (flag === RankFlag.guilds || flag === RankFlag.guildSituation)
    return guildRanking(castles).map(guild => ({ id: guild.facade.guildId, record: () => guild }));
  return castles.map(castle => ({
    id: castle.id,
    // Built on demand, so that only the entries of the page and the asker's own are encoded.
    record: () =>
      flag === RankFlag.score
        ? new wire.BRRoleRankBean({ facade: facadeOf(castle), gamePlayScore: castle.score })
        : new wire.BRRoleRKDRankBean({
            facade: facadeOf(castle),
            resource: BigInt(castle.resource),
            killCnt: castle.kills,
            eliminateCnt: castle.eliminations,
          }),
  }));
}

on(wire.ReqBRRankMsg, ({ world, player, send }, { flg, from, cnt }) => {
  const entries = entriesOf(rankingOf(world), flg);
  // Ranks count from 1, and a smaller start is taken as 1. From 11 with a count of 10, the page is
  // the entries 10 to 19 of the array.
  const first = Math.max(from, 1);
  const page = entries.slice(first - 1, first - 1 + Math.max(cnt, 0));
  // In the rankings of guilds the asker's own entry is that of his guild.
  const ownId = flg === RankFlag.score || flg === RankFlag.situation ? player.id : recordOf(player).guild;
  const own = entries.findIndex(({ id }) => id === ownId);
  send(
    new wire.ResBRRankMsg({
      flg,
      from: first,
      cnt: page.length,
      rankBeans: page.map(entry => new wire.BRRankBean({ beanBytes: encodeBean(entry.record()) })),
      myRankBean:
        own < 0
          ? []
          : [new wire.BRRankBeanWithRank({ rank: own + 1, beanBytes: encodeBean(entries[own].record()) })],
    }),
  );
});

function prizeFor(rank: number, awards: readonly RankAward[]): string[] {
  const award = awards.find(({ q_rank }) => {
    const [first, last] = parseNumbers(q_rank);
    // Both ends belong to the range: one from 2 to 3 covers the ranks 2 and 3. The first award
    // that fits is taken, and a rank outside all ranges gets none.
    return rank >= first && rank <= last;
  });
  return award ? [award.q_awards] : [];
}

/** Tells the winners, and mails every player his prize. */
export function crown(season: Season): void {
  const { ranking, world } = season;
  const guilds = guildRanking(ranking);
  for (const [place, castle] of ranking.entries()) {
    if (castle.isRobot) continue;
    // Becomes 0 for a castle whose guild isn't in the ranking, as findIndex then gives -1.
    const guildRank = guilds.findIndex(({ facade }) => facade.guildId === castle.guildId) + 1;
    if (place === 0 || guildRank === 1)
      season.tell(
        castle,
        new wire.NotifyTopOneMsg({ type: Number(place > 0), playInfo: playInfoOf(season, castle) }),
      );
    // The prizes for his own place and for his guild's go into one mail, which is sent even when
    // both are missing.
    const prize = [
      ...prizeFor(place + 1, q_battleroyal_single_rank_award.values()),
      ...prizeFor(guildRank, q_battleroyal_lengio_rank_award.values()),
    ];
    world.act(castle.lord, turn =>
      sendMail(turn, 'Battle of islands', `You took place ${place + 1}.`, prize.join(';')),
    );
  }
}
