/*
 * Answers requests for a zone's best players, sets the prizes by rank and counts the likes a
 * player gives. The handlers go through lastDraw, which describes the ended season as fully
 * fought; standings then orders its seats and winsOf tells how far each one came. Only the likes
 * are stored here, while places are worked out anew for each request.
 */
import { q_peakedness_award } from '../../../src/data/config/peakArena/topArenaProtoMgr';
import * as wire from '../../../src/protocol/topArena';
import { peakSettings } from '../../content/peakArena';
import { RANKS_A_PAGE } from '../../content/rankings';
import { on, type Turn } from '../handlers';
import { keep, onDay } from '../player';
import { rankPrizes, rowOfRank } from '../rankPrizes';
import { type Draw, entrant, infoOf, OWN_SEAT, OWN_ZONE, shown, takesPart, ZONES } from './entrants';
import { PERIODS, seasonOf } from './season';
import { rankOf, standings, winsOf } from './tournament';

// The honour hall and the ranking, both of the last season that has ended.

const HONOURED = 8;

/**
 * `given` counts this player's likes under keys such as "3/1", zone before rank.
 */
const likes = keep('peakLikes', () => ({ day: 0, today: 0, given: {} as Record<string, number> }));
const zoneList = () => ZONES.map(zone => new wire.TopArenaZone(zone));

function lastDraw({ player: viewer, world }: Turn, zone: number): Draw {
  return { viewer, season: seasonOf(world).lastOver, zone, fought: PERIODS };
}

function likesOf({ player, world }: Turn) {
  return onDay(world.day, likes(player), { today: 0 });
}

rankPrizes({
  title: 'Prize of the peak arena',
  period: turn => lastDraw(turn, OWN_ZONE).season,
  // His troops fight on without him, but not for ever.
  most: 4,
  // Places count from 1, so 0 stands for a player who has none.
  rank: turn => (takesPart(turn.player) ? rankOf(lastDraw(turn, OWN_ZONE), OWN_SEAT) : 0),
  prize: place => rowOfRank(q_peakedness_award.values(), place)?.q_reward,
});

/**
 * The base falls with the rank, 240 for the first and 34 for the seventh, and the viewer's own
 * likes come on top.
 */
const likeCount = (turn: Turn, zone: number, rank: number) =>
  Math.floor(240 / rank) + (likesOf(turn).given[`${zone}/${rank}`] ?? 0);

function hall(turn: Turn, zone: number) {
  const draw = lastDraw(turn, zone);
  // Seats with equal wins stay in seat order, because the sort behind standings is stable.
  const best = standings(draw).slice(0, HONOURED);
  return {
    playerList: best.map((seat, index) => shown(entrant(draw, seat), index, winsOf(draw, seat))),
    rankLikeInfo: best.map(
      (_, i) => new wire.TopArenaRankLikeBean({ rank: i + 1, likeCnt: likeCount(turn, zone, i + 1) }),
    ),
  };
}

function ranking(turn: Turn, showZone: number, page: number) {
  const draw = lastDraw(turn, showZone);
  const all = standings(draw).map((seat, i) => {
    // Six wins mean the final was won too, so only the champion gets a bestCnt of 1.
    const bestPeriod = winsOf(draw, seat);
    const info = infoOf(entrant(draw, seat));
    const time = BigInt(seasonOf(turn.world).begins / 1000);
    return new wire.TopRankItem({
      rank: i + 1,
      info,
      bestPeriod,
      bestCnt: Number(bestPeriod === PERIODS),
      time,
    });
  });
  // Pages count from 1, and a page past the last seat gives an empty list.
  return {
    showZone,
    seasonCnt: draw.season,
    rankList: all.slice((page - 1) * RANKS_A_PAGE, page * RANKS_A_PAGE),
  };
}

on(wire.ReqTopHonorInfoMsg, turn =>
  turn.send(
    new wire.ResDayLikeCntMsg({ likeCnt: likesOf(turn).today }),
    new wire.ResTopHonorInfoMsg({ myZoneId: OWN_ZONE, prevZoneList: zoneList(), ...hall(turn, OWN_ZONE) }),
  ),
);
on(wire.ReqTopHonorZoneMsg, (turn, { zoneId }) =>
  turn.send(new wire.ResTopHonorZoneMsg({ zoneId, ...hall(turn, zoneId) })),
);

on(wire.ReqTopArenaLikeRankMsg, (turn, { zoneId, likeRank }) => {
  const own = likesOf(turn);
  const key = `${zoneId}/${likeRank}`;
  // Once the day's likes are used up nothing is counted, but both answers still go out with the
  // unchanged numbers. The count must rise before they are built, as likeCount reads `given`.
  if (own.today < peakSettings.maxLickCnt) {
    own.today++;
    own.given[key] = (own.given[key] ?? 0) + 1;
  }
  turn.send(
    new wire.ResTopArenaLikeRankMsg({ zoneId, likeRank, likeCnt: likeCount(turn, zoneId, likeRank) }),
    new wire.ResDayLikeCntMsg({ likeCnt: own.today }),
  );
});

on(wire.ReqTopRankInfoMsg, turn =>
  turn.send(new wire.ResTopRankInfoMsg({ zoneList: zoneList(), ...ranking(turn, OWN_ZONE, 1) })),
);
// fromIndex is used as a page number: 2 asks for the second page, not for the second row.
on(wire.ReqTopRankZoneMsg, (turn, { zoneId, fromIndex }) =>
  turn.send(new wire.ResTopRankZoneMsg({ fromIndex, ...ranking(turn, zoneId, fromIndex) })),
);
