/*
 * Offers a daily boss fight whose reward grows with the damage dealt. A press first secures an
 * attempt, then either pays a sweep at once from the best damage so far or prepares a fight. A
 * fight pays nothing by itself: its damage arrives later in ReqActBossEndRewardMsg, and that
 * handler uses up the attempt, raises the best and shows the reward. The two halves are joined by
 * the fighting tally, which begin sets and the handler clears.
 */
import { ReqActBossEndRewardMsg } from '../../../src/protocol/activities';
import { ResSglZoneCountDownMsg } from '../../../src/protocol/zoneFight';
import { FESTIVAL_BOSS_GROUP } from '../../content/boards';
import { Toughness } from '../../content/bosses';
import { buffs } from '../../content/fightBuffs';
import { DIAMONDS, GOLD } from '../../content/items';
import { STORY_POINT } from '../../content/road';
import { zoneId } from '../../content/zones';
import { BEAD, RARE_BEAD, STONE } from '../activities/missions';
import { activity, lasting, tally } from '../activities/running';
import { endsIn, missionButton, rewards, stateOf, text } from '../activities/widgets';
import { bossTroops, showResult, showResultAgain } from '../bosses/damage';
import { beganToday, prepareFight } from '../fights';
import { on, type Turn } from '../handlers';
import { award, pay } from '../wallet';
import { GAMES_TAB } from './common';

const ZONE = zoneId('copyActBoss');
const FREE = 2;
const PRICES = [20, 40, 60];
const Press = { challenge: 1, sweep: 2 } as const;
/** The damage with which each band begins, and what it adds to the reward. */
const BANDS = [
  [0, `${GOLD},5000`],
  [50_000, `${STONE},20`],
  [200_000, `${BEAD},1`],
  [600_000, `${RARE_BEAD},1`],
] as const;
/**
 * Closes the last band on the page and sets the previewed reward; the damage of a fight isn't cut
 * to it.
 */
const CAP = 2_000_000;

/**
 * The day is part of the name, so each day counts from zero without a reset.
 */
const used = (turn: Turn) => tally(turn, `festival boss ${turn.world.day}`);
const bought = (turn: Turn) => tally(turn, `festival boss bought ${turn.world.day}`);
/** 1 during a fight. It is paid though the round ends during it. */
const fighting = (turn: Turn) => tally(turn, lasting('festival boss fight'));
const best = (turn: Turn) => tally(turn, 'festival boss best');
const left = (turn: Turn) => FREE + bought(turn).value - used(turn).value;

/**
 * The bands add up: 250000 damage passes the first three and gives their goods together, and
 * exactly 200000 already counts for the third.
 */
const rewardFor = (damage: number) =>
  BANDS.filter(([from]) => damage >= from)
    .map(([, goods]) => goods)
    .join(';');

/** Buys an attempt if none is left. It is used when its result is there. */
function hasAttempt(turn: Turn): boolean {
  if (left(turn) > 0) return true;
  // The price rises with the number bought: 20, 40, then 60. A fourth purchase finds no price and
  // is refused, which limits a day to five attempts.
  const price = PRICES[bought(turn).value];
  if (!price || !pay(turn, `${DIAMONDS},${price}`)) return false;
  bought(turn).value++;
  return true;
}

function press(turn: Turn, ctrlIndex: number): void {
  // A sweep with no damage on record is refused before hasAttempt runs, because hasAttempt may
  // already take diamonds.
  if ((ctrlIndex === Press.sweep && !best(turn).value) || !hasAttempt(turn)) return;
  if (ctrlIndex === Press.sweep) {
    used(turn).value++;
    award(turn, rewardFor(best(turn).value));
    return;
  }
  // a defeat is no end: the client goes on to tell the damage
  const fight = {
    zone: ZONE,
    place: 0,
    // The mark is set when the fight begins, not when it is prepared, so a fight that never begins
    // can't be paid.
    begin() {
      fighting(turn).value = 1;
      return [new ResSglZoneCountDownMsg()];
    },
    win: () => '',
    stop() {},
  };
  prepareFight(turn, fight, bossTroops(turn, 'unknownBoss'));
}

activity({
  id: 3151,
  name: 'Boss race',
  icon: 'swords',
  tab: GAMES_TAB,
  modelType: 1018,
  widgets: turn => [
    text(1, 'res/ui/activity/scene_boss.jpg'),
    endsIn(2, turn),
    text(3, 30),
    text(4, `${FESTIVAL_BOSS_GROUP},90,${Toughness.guild}`),
    text(5, `50000;${buffs.strength}|200000;${buffs.strength}`),
    rewards(6, rewardFor(CAP)),
    text(8, STORY_POINT),
    text(9, '70,-11.2,0'),
    text(10, 'Boss race'),
  ],
  missions: turn => [
    {
      modelType: 2047,
      widgets: [
        missionButton(Press.challenge, stateOf(true, false), 'Challenge'),
        missionButton(Press.sweep, stateOf(best(turn).value > 0, false), 'Sweep'),
        text(4, bought(turn).value, PRICES.length),
        text(5, 'Attempts left: {0}', left(turn)),
        text(6, DIAMONDS),
        text(7, PRICES.join()),
      ],
      press: ({ ctrlIndex }) => press(turn, ctrlIndex),
    },
    ...BANDS.map(([from], i) => ({
      modelType: 2048,
      widgets: [text(1, from), text(2, BANDS[i + 1]?.[0] ?? CAP)],
    })),
  ],
});

on(ReqActBossEndRewardMsg, (turn, { hurt }) => {
  // Clearing the mark makes each fight pay once; a repeated message only shows the result again.
  if (!fighting(turn).value) return showResultAgain(turn, ZONE);
  fighting(turn).value = 0;
  // The tally is named after the day on which the result arrives, so a fight begun on an earlier
  // day must not use up one of today's attempts.
  if (beganToday(turn)) used(turn).value++;
  best(turn).value = Math.max(best(turn).value, Number(hurt));
  showResult(turn, ZONE, rewardFor(Number(hurt)), {});
});
