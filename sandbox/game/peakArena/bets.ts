/*
 * Runs the betting of the peak arena and tells players where the season stands. Bets are placed in
 * chips on side 1 or 2 of the current period's featured match, one per period. The timed handler
 * acts when the season's state changes: it pays bets whose period is over, drops those of past
 * seasons, and turns leftover chips into crystals by mail when a season has ended. Outcomes aren't
 * stored but computed from the draw when needed, so messages and payments agree. Free chips come
 * once a period, when the client reports their notice panel.
 */
import { CHIP, PEAK_COIN } from '../../../src/data/config/peakArena/topArenaProtoMgr';
import { GuessNotice } from '../../../src/data/nodes/peakArena/topGuessModel';
import { ReqPanelOpenReportMsg } from '../../../src/protocol/connection';
import { ResOpenFunPanelMsg } from '../../../src/protocol/functionOpen';
import * as wire from '../../../src/protocol/topArena';
import { peakSettings } from '../../content/peakArena';
import { say } from '../../content/say';
import { playerButton } from '../buttons';
import { on, onEnter, onTime, type Turn } from '../handlers';
import { sendMail } from '../mail';
import { keep, type Player } from '../player';
import { refused } from '../refuse';
import { forVeteranAtLast } from '../veteran';
import { amountOf, giveInPassing, pay, stock } from '../wallet';
import { type Draw, entrant, OWN_SEAT, OWN_ZONE, shown, takesPart, ZONES } from './entrants';
import { PERIODS, type Season, seasonOf } from './season';
import { groupsOf, pairOf, rankOf, reportId, winnerOf, winsOf } from './tournament';

// The season as a player is told of it, and his bets on its featured matches: the first match of each period.

interface Bet {
  season: number;
  period: number;
  side: number;
  chips: number;
  /**
   * Settled, whether won or lost.
   */
  isPaid: boolean;
}

const FEATURED = 0;
const REFUSED = 1;
const NO_BETS_NOW = 111007;
/** The general handling of panels leaves those with this flag alone. */
const NOTICE_FLAG = 2;

const chipsOver = {
  title: say('Chips of the peak arena', 'Фишки арены вершины'),
  text: say(
    'The season is over, and your chips have become peak crystals. The peak shop takes them.',
    'Сезон окончен, и ваши фишки стали кристаллами вершины. Их принимает лавка вершины.',
  ),
};

/**
 * freeChipsOf holds a round as roundOf writes it, such as 3/2 for period 2 of season 3. told holds
 * the season as JSON, as it was last handled.
 */
const betting = keep('peakBets', () => ({
  bets: [] as Bet[],
  freeChipsOf: '',
  told: '',
  /** The last season that was over when he played, 0 before he has. */
  lastOver: 0,
}));

const drawOf = (viewer: Player, { number, fought }: Season, zone = OWN_ZONE): Draw => ({
  viewer,
  season: number,
  zone,
  fought,
});
const roundOf = ({ number, period }: Season) => `${number}/${period}`;
/**
 * The two rates add up to 4.25 in each period: 1.625 and 2.625 in period 1, 2.125 for both in
 * period 5, 2.25 and 2 in period 6.
 */
const oddsOf = (period: number) => ({ rate1: 1.5 + period / 8, rate2: 2.75 - period / 8 });
const betOf = (player: Player, season: Season, period: number) =>
  betting(player).bets.find(bet => bet.season === season.number && bet.period === period);

/**
 * Sets fought to the asked period, so it names a winner even for a match that is still to come.
 * Callers must hold the answer back until the period is fought. indexOf gives 0 or 1, which
 * becomes side 1 or 2.
 */
function winningSide(viewer: Player, season: number, period: number): number {
  const draw = { viewer, season, zone: OWN_ZONE, fought: period };
  return pairOf(draw, period, FEATURED).indexOf(winnerOf(draw, period, FEATURED)) + 1;
}

/**
 * The whole payout with the stake in it, or 0 for a lost bet. 100 chips on side 1 in period 1 make
 * 162.5 and pay 162.
 */
function winnings(player: Player, { season, period, side, chips }: Bet): number {
  const { rate1, rate2 } = oddsOf(period);
  return side === winningSide(player, season, period) ? Math.floor(chips * (side === 1 ? rate1 : rate2)) : 0;
}

/**
 * The rank is 0 before period 1 and for a player who doesn't take part, and guessId is 0 without a
 * bet on the current period. BigInt throws on a fraction, so season.begins must fall on a whole
 * second.
 */
function seasonInfo({ player, world }: Turn): wire.ResTopArenaInfoMsg {
  const season = seasonOf(world);
  const draw = drawOf(player, season);
  const bet = betOf(player, season, season.period);
  const backed = bet && entrant(draw, pairOf(draw, bet.period, FEATURED)[bet.side - 1]);
  const myRank = takesPart(player) && season.period > 0 ? rankOf(draw, OWN_SEAT) : 0;
  return new wire.ResTopArenaInfoMsg({
    period: season.period,
    seasonCnt: season.number,
    time: Math.floor(world.now() / 1000),
    stime: BigInt(season.begins / 1000),
    myRank,
    bestRank: myRank,
    myZone: OWN_ZONE,
    showZone: OWN_ZONE,
    showIndex: takesPart(player) ? OWN_SEAT >> 3 : 0,
    guessId: backed?.id ?? 0n,
    zoneList: ZONES.map(zone => new wire.TopArenaZone(zone)),
    groupList: season.period > 0 ? groupsOf(draw) : [],
  });
}

function guessInfo({ player, world }: Turn): wire.ResTopGuessInfoMsg {
  const season = seasonOf(world);
  const draw = drawOf(player, season);
  const recordList = Array.from({ length: Math.min(season.period, PERIODS) }, (_, i) => {
    const period = i + 1;
    const bet = betOf(player, season, period);
    const staked = (side: number) => (bet?.side === side ? bet.chips : 0);
    const [player1, player2] = pairOf(draw, period, FEATURED).map((seat, index) =>
      shown(entrant(draw, seat), index, winsOf(draw, seat)),
    );
    const outcome = period <= season.fought && {
      whoWin: winningSide(player, season.number, period),
      reportId: reportId(draw, period, FEATURED),
      balance: bet ? winnings(player, bet) - bet.chips : 0,
    };
    // Their shares are those of the odds, which the client's bar shows.
    const stakes = { bet1: 800 * (10 - period) + staked(1), bet2: 800 * period + staked(2) };
    // outcome comes last so that its balance replaces the one above. Until the period is fought it
    // is false and spreads to nothing. 200 chips on side 1 in period 2 show -200 at first, then
    // 350 - 200 = 150 if they win.
    return new wire.TopGuessRecord({
      period,
      player1,
      player2,
      guessWin: bet?.side ?? 0,
      balance: bet ? -bet.chips : 0,
      ...oddsOf(period),
      ...stakes,
      ...outcome,
    });
  });
  return new wire.ResTopGuessInfoMsg({ recordList });
}

function tellNotices({ player, world, send }: Turn): void {
  const season = seasonOf(world);
  const hasBet = !!betOf(player, season, season.period);
  const notices = [
    [GuessNotice.betting, season.takesBets && !hasBet],
    [GuessNotice.result, season.fought === season.period && hasBet],
    [GuessNotice.freeChip, betting(player).freeChipsOf !== roundOf(season)],
  ] as const;
  // One that is open keeps the other from opening.
  for (const [funId, isOpen] of notices.toSorted((a, b) => Number(a[1]) - Number(b[1])))
    send(new ResOpenFunPanelMsg({ funId, addParam: isOpen ? 'open' : 'close', panelFlg: NOTICE_FLAG }));
}

/** What a chip is worth stands above the matches. */
function exchangeChips(turn: Turn): void {
  const chips = amountOf(turn.player, CHIP);
  if (!chips) return;
  pay(turn, `${CHIP},${chips}`);
  // The ratio is in ten-thousandths, and a part of a crystal is rounded up: at 5000, 2501 chips
  // make 1251.
  const crystals = Math.ceil((chips * peakSettings.subscriptionRatio) / 10_000);
  sendMail(turn, chipsOver.title, chipsOver.text, `${PEAK_COIN},${crystals}`);
}

// After this the timed handler takes the stage as new even if the season hasn't moved, which
// repeats the notices for this login.
onEnter(({ player }) => {
  betting(player).told = '';
});

// The order matters: winnings of the last period have to be in before exchangeChips empties the
// stock, and bets of past seasons can be dropped just because the loop has paid them by then.
onTime(turn => {
  const own = betting(turn.player);
  const season = seasonOf(turn.world);
  const stage = JSON.stringify(season);
  if (!takesPart(turn.player) || own.told === stage) return;
  // The client asks for it after a login.
  if (own.told) turn.send(seasonInfo(turn), guessInfo(turn));
  own.told = stage;
  // In period 3 the bets of 1 and 2 are settled and that of 3 waits. Unpaid bets of an earlier
  // season are settled whatever their period.
  for (const bet of own.bets) {
    // Before the period is over, the winnings would tell who wins.
    if (bet.isPaid || (bet.season === season.number && bet.period >= season.period)) continue;
    bet.isPaid = true;
    const won = winnings(turn.player, bet);
    if (won) giveInPassing(turn, `${CHIP},${won}`);
  }
  own.bets = own.bets.filter(bet => bet.season === season.number);
  // The first run just notes lastOver. Later a rise means that a season has ended since, and
  // several ended seasons after a long absence still make one exchange.
  if (own.lastOver && own.lastOver < season.lastOver) exchangeChips(turn);
  own.lastOver = season.lastOver;
  tellNotices(turn);
});

on(wire.ReqTopArenaInfoMsg, turn => turn.send(seasonInfo(turn)));
on(wire.ReqTopGuessInfoMsg, turn => turn.send(guessInfo(turn)));
on(wire.ReqTopOpenUIMsg, ({ send }, { type }) => send(new wire.ResTopOpenUIMsg({ type })));
on(wire.ReqTopGuessRateMsg, ({ send }, { period }) =>
  send(new wire.ResTopGuessRateMsg({ period, ...oddsOf(period) })),
);

on(wire.ReqTopArenaGroupMsg, ({ player, world, send }, { zoneId }) =>
  send(
    new wire.ResTopArenaGroupMsg({
      showZone: zoneId,
      groupList: groupsOf(drawOf(player, seasonOf(world), zoneId)),
    }),
  ),
);

on(wire.ReqTopGuessBetMsg, (turn, { period, guessWin, betMoney }) => {
  const { player, world, send } = turn;
  const season = seasonOf(world);
  const isOpen = season.takesBets && period === season.period && !betOf(player, season, period);
  // pay stands last, so nothing is taken for a closed period, a stake of 0 or less, or a side
  // other than 1 and 2. refused is reached just when this bet isn't open.
  const isTaken =
    (isOpen || refused(turn, NO_BETS_NOW)) &&
    betMoney > 0 &&
    [1, 2].includes(guessWin) &&
    pay(turn, `${CHIP},${betMoney}`);
  if (isTaken)
    betting(player).bets.push({
      season: season.number,
      period,
      side: guessWin,
      chips: betMoney,
      isPaid: false,
    });
  send(new wire.ResTopGuessBetMsg({ errCode: isTaken ? 0 : REFUSED, period, guessWin, betMoney }));
  tellNotices(turn);
});

// What is reported of other panels changes nothing here.
on(ReqPanelOpenReportMsg, (turn, { funId }) => {
  const own = betting(turn.player);
  const round = roundOf(seasonOf(turn.world));
  // One grant per round: the round is noted below before the chips are given, and a second report
  // stops here.
  if (funId !== GuessNotice.freeChip || own.freeChipsOf === round) return;
  own.freeChipsOf = round;
  giveInPassing(turn, `${CHIP},${peakSettings.freeChip}`);
  tellNotices(turn);
});

// His own matches follow from his heroes.
forVeteranAtLast(({ player, world }) => {
  const { number: season, fought } = seasonOf(world);
  // Odd periods back the winner and even ones side 1, with 100 chips in period 1, 200 in period 2
  // and so on. isPaid is set, so the timed handler won't pay them out.
  for (let period = 1; period <= fought; period++)
    betting(player).bets.push({
      season,
      period,
      side: period % 2 ? winningSide(player, season, period) : 1,
      chips: 100 * period,
      isPaid: true,
    });
});

playerButton('Give', '2500 chips for bets', turn => stock(turn, `${CHIP},2500`));
