/*
 * Hands out rewards of three independent kinds: one for signing in on a day of the month, benefits
 * that can be taken again after a pause, and goods for codes. Signed days are kept per month,
 * while benefits and codes use lasting tallies, one for the time a benefit is next due and one for
 * whether a code was used. What is taken is noted before the goods are given.
 */
import { q_online_benefit, q_sign_reward } from '../../src/data/config/giftPackProtoManager';
import { plainClock } from '../../src/framework/utils/calendar';
import { numberPairs } from '../../src/framework/utils/text';
import * as wire from '../../src/protocol/benefits';
import * as codes from '../../src/protocol/giftCode';
import { ReqUseInvitationCodeMsg, ResUseInvitationCodeMsg } from '../../src/protocol/invitation';
import { DIAMONDS } from '../content/items';
import { GIFT_CODE, INVITATION_CODE } from '../content/onlineRewards';
import { welfare } from '../content/welfare';
import { lasting, tally } from './activities/running';
import { badge } from './badges';
import { on, type Turn } from './handlers';
import { keep } from './player';
import { award, give, pay } from './wallet';

// What is there for the taking: the month's sign-in, benefits that come again, codes.

const MAKE_UP_PRICE = 20;
const DAYS_TO_MAKE_UP = 3;

/** By month since year 0. */
const signed = keep('signIn', () => ({}) as Record<number, number[]>);

function monthOf({ player, world }: Turn): wire.SignInfo {
  const { year, month, day: nowday } = plainClock(world.now() + world.zone);
  // Counts months without a gap between years: March 2024 is 2024 * 12 + 2 = 24290. A new month
  // thus starts with an empty list.
  const key = year * 12 + month - 1;
  signed(player)[key] ??= [];
  // This is the stored list itself, and it goes out on the info. The sign-in handler pushes to it,
  // and that is what saves the day; a copy would lose it.
  const donedays = signed(player)[key];
  const info = new wire.SignInfo({
    month,
    nowday,
    remedydays: Array.from({ length: DAYS_TO_MAKE_UP }, (_, i) => nowday - i - 1).filter(
      day => day > 0 && !donedays.includes(day),
    ),
    remedymoney: MAKE_UP_PRICE,
    leftUpdateSec: Math.ceil((world.beginOf(world.day + 1) - world.now()) / 1000),
  });
  return Object.assign(info, { donedays });
}

on(wire.ReqSignInfoMsg, turn => turn.send(new wire.ResSignInfoMsg({ SignInfo: monthOf(turn) })));

on(wire.ReqClickSignToClientMsg, (turn, { dayOfMonth: day }) => {
  const { donedays, remedydays, nowday } = monthOf(turn);
  // Today is free and the days before it cost diamonds. `pay` is reached only for a day that can
  // be made up, so a day already signed or too long ago costs nothing. On the 2nd only the 1st can
  // be made up, as the list doesn't reach into the last month.
  const isToday = day === nowday && !donedays.includes(day);
  if (isToday || (remedydays.includes(day) && pay(turn, `${DIAMONDS},${MAKE_UP_PRICE}`))) {
    donedays.push(day);
    // The reward goes by the day of the month, not by how many days were signed.
    award(turn, q_sign_reward.get(day)?.q_reward ?? '');
  }
  turn.send(new wire.ResSignWageResultMsg({ SignInfo: monthOf(turn) }));
});

badge(welfare.signIn.id, turn => {
  // Days that could be made up don't light the badge.
  const { donedays, nowday } = monthOf(turn);
  return donedays.includes(nowday) ? 0 : 1;
});

// benefits

/** Times the benefit's number. */
const PAUSE = 600_000;

/**
 * The tally's value is not a count here but the moment from which the benefit may be taken again.
 */
const nextTime = (turn: Turn, benefitId: number) => tally(turn, lasting(`benefit ${benefitId}`));

badge(welfare.benefits.id, turn => {
  const isDue = (benefitId: number) => nextTime(turn, benefitId).value <= turn.world.now();
  return q_online_benefit.keys().filter(isDue).length;
});

on(wire.ReqOnlineBenefitsMsg, turn => {
  const onlineStatus = q_online_benefit.keys().map(benefitId => {
    // Rounded up, so that 0.4 seconds still show as 1 and the status doesn't say ready before the
    // benefit can be taken.
    const remainTime = Math.max(Math.ceil((nextTime(turn, benefitId).value - turn.world.now()) / 1000), 0);
    return new wire.OBLevelDetail({ benefitId, status: Number(!remainTime), remainTime });
  });
  turn.send(new wire.ResOnlineBenefitsMsg({ onlineStatus }));
});

on(wire.ReqGetOnlineBenefitsMsg, (turn, { benefitId }) => {
  const benefit = q_online_benefit.find(benefitId);
  const next = nextTime(turn, benefitId);
  if (benefit && next.value <= turn.world.now()) {
    // Benefit 1 pauses for 10 minutes, benefit 3 for 30.
    next.value = turn.world.now() + PAUSE * benefitId;
    award(turn, benefit.q_reward);
    turn.send(new wire.ResGetOnlineBenefitsMsg({ benefitId }));
  }
});

// codes

const CODE_GOODS = '-2,200;1500450202,2';
/**
 * Both kinds of code share the numbers for granted and used, and have one each for a code that
 * doesn't exist.
 */
const Result = { noSuchGift: 0, granted: 1, used: 2, noSuchInvitation: 4 } as const;

/** The result for a code that exists. */
const useOnce = (turn: Turn, code: string) =>
  tally(turn, lasting(`code ${code}`)).value++ ? Result.used : Result.granted;

on(codes.ReqCardToServerMsg, (turn, { card }) => {
  // Letter case doesn't matter for a gift code, whereas an invitation code has to match exactly.
  // The tally is touched only for the right code, so wrong guesses leave nothing behind.
  const result = card.toUpperCase() === GIFT_CODE ? useOnce(turn, GIFT_CODE) : Result.noSuchGift;
  const goods = result === Result.granted ? CODE_GOODS : '';
  give(turn, goods, { shownBy: codes.ResCardToClientMsg });
  const itemList = numberPairs(goods).map(([itemId, itemCount]) => new codes.CardItem({ itemId, itemCount }));
  turn.send(new codes.ResCardToClientMsg({ result, itemList }));
});

on(ReqUseInvitationCodeMsg, (turn, { invitationCode: code }) => {
  const result = code === INVITATION_CODE ? useOnce(turn, code) : Result.noSuchInvitation;
  if (result === Result.granted) award(turn, CODE_GOODS);
  turn.send(new ResUseInvitationCodeMsg({ result }));
});
