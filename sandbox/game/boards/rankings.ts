/*
 * Sets up three rankings among neighbours and the players of the same round: by troop power, by
 * campaign progress and by flowers. For the first two, podium ties a ranking, its prizes and its
 * activity together under one key and adds likes. A like is written into the giver's own tallies,
 * and the likes of a unit are summed over all players when asked for. Likes come in by the
 * activity's press or by their own message, and both end in like.
 */
import { RankValue } from '../../../src/data/nodes/activities/crossRankInfo';
import { CrossRankDynBean, ReqCrossLikeRankMsg, ResCrossLikeRankMsg } from '../../../src/protocol/rankings';
import { GOLD } from '../../content/items';
import { activity, tally } from '../activities/running';
import { endsIn, rewards, scene, text } from '../activities/widgets';
import { waitingStage } from '../campaign';
import { crossRanking } from '../crossRankings';
import { on, type Turn } from '../handlers';
import { troopPower } from '../heroes';
import type { Player } from '../player';
import { giveInPassing } from '../wallet';
import { BANDS, bandPrizes, iconUrl, isOfSameRound, tallyOf, unitOf } from './common';

const LIKES_A_DAY = 3;
const BAND_MISSION = 2034;

/**
 * Counts one giver's likes for one unit, while given counts all his likes in a ranking on one day.
 */
const liked = (key: string, unitId: string) => `likes ${key} ${unitId}`;
const given = (turn: Turn, key: string) => tally(turn, `likes ${key} on ${turn.world.day}`);
/**
 * Players of another round add 0, so old likes vanish without being cleared. Each call walks
 * through all players, and the ranking makes one call per unit.
 */
const likesOf = (turn: Turn, key: string, unitId: string) =>
  turn.world.players.reduce((sum, player) => sum + tallyOf(turn, player, liked(key, unitId)), 0);
/** The keys of the rankings in which one is liked. */
const podiums = new Set<string>();
const everybody = (turn: Turn) => [
  ...turn.world.neighbours,
  ...turn.world.players.filter(one => isOfSameRound(turn, one)),
];

function like(turn: Turn, key: string, unitId: string): void {
  // Both names come from the client, so a ranking or unit that doesn't exist is refused before it
  // can become the name of a tally.
  if (!podiums.has(key) || !everybody(turn).some(({ id }) => String(id) === unitId)) return;
  // Checked before either count is raised, so a fourth like in a day changes nothing and brings no
  // gold.
  if (given(turn, key).value >= LIKES_A_DAY) return;
  given(turn, key).value++;
  tally(turn, liked(key, unitId)).value++;
  giveInPassing(turn, `${GOLD},1000`);
}

interface Podium {
  id: number;
  name: string;
  icon: string;
  /** It is also the ranking's key. */
  type: string;
  about: string;
  points(player: Player): number;
}

function podium({ about, points, ...named }: Podium): void {
  const key = named.type;
  podiums.add(key);
  crossRanking(key, turn =>
    everybody(turn).map(player => {
      // The likes belong to the unit in the row, but the likes left to give are those of the
      // player who looks, the same in every row.
      const values = [
        [RankValue.likes, likesOf(turn, key, String(player.id))],
        [RankValue.likesToGive, LIKES_A_DAY - given(turn, key).value],
      ];
      // Here key is the kind of value and hides the ranking's key from the outer scope.
      const dynDatas = values.map(([key, value]) => new CrossRankDynBean({ key, value: String(value) }));
      return Object.assign(unitOf(player, points(player)), { dynDatas });
    }),
  );
  bandPrizes(named.name, key);
  activity({
    ...named,
    modelType: 1024,
    widgets: turn => [
      scene(key),
      endsIn(1, turn),
      text(2, about),
      text(4, 'Rank,Reward,Player'),
      text(5, 131),
      text(6, 1),
      text(1006, '', key, 50),
    ],
    missions: () =>
      BANDS.map(([first, last, goods]) => ({
        modelType: BAND_MISSION,
        widgets: [text(0, `${first}-${last}`), rewards(1, goods), text(1006, '', `${first},${last}`)],
      })),
    // The string parameter carries the id of the unit that is liked.
    press: (turn, { aParamStr }) => like(turn, key, aParamStr),
  });
}

podium({
  id: 3153,
  name: 'Mightiest',
  icon: 'crown',
  type: 'RankShowLocalFightPower',
  about: 'The strongest troops of this server.',
  points: player => troopPower(player),
});
podium({
  id: 3154,
  name: 'Pioneers',
  icon: 'flag',
  type: 'CrossRankShowMainChapter',
  about: 'Who has come the furthest on all servers?',
  points: waitingStage,
});

on(ReqCrossLikeRankMsg, (turn, { rankKey, unitId }) => {
  like(turn, rankKey, unitId);
  // The count is sent even if the like was refused, so the client gets the true number either way.
  turn.send(new ResCrossLikeRankMsg({ rankKey, unitId, likeCnt: likesOf(turn, rankKey, unitId) }));
});

// Ten flowers for each level. Nobody has enough for the first place.

const FLOWERS = 'FlowerRanking';
/**
 * These belong to the first three of BANDS by index; the fourth band asks for no points. The first
 * player with 600 flowers misses the 9000 for rank 1 and gets the reward of ranks 2 to 3 instead.
 */
const LEAST_FLOWERS = [9000, 600, 100];

crossRanking(FLOWERS, turn => everybody(turn).map(player => unitOf(player, 10 * player.level)));
bandPrizes('Flowers', FLOWERS, LEAST_FLOWERS);

activity({
  id: 3155,
  name: 'Flowers',
  icon: 'flower',
  modelType: 1037,
  widgets: turn => [
    scene('flowers'),
    endsIn(1, turn),
    text(2, 'Every level brings ten flowers. The best places need enough of them.'),
    text(3, 'Ranking,Rewards'),
    text(4, 'Rank,Player,Flowers;Rank,Reward,Needs'),
    text(5, iconUrl('flower')),
    text(1006, '', FLOWERS),
  ],
  missions: () =>
    LEAST_FLOWERS.map((least, i) => {
      // Needs at least as many bands as there are entries in LEAST_FLOWERS.
      const [first, last, goods] = BANDS[i];
      return {
        modelType: BAND_MISSION,
        widgets: [
          text(0, first === last ? first : `${first}-${last}`),
          rewards(1, goods),
          text(2, 'At least'),
          text(1006, '', `${first},${last},${least}`),
        ],
      };
    }),
});
