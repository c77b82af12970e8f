/*
 * Offers a player who has been away a fixed gift at login and hands it over on request. The kept
 * number of days is the whole state: above 0 the gift waits, and taking it sets the number back to
 * 0.
 */
import {
  ItemCountPairBG,
  ReqGetBackGiftMsg,
  ResBackGiftMsg,
  ResGetBackGiftMsg,
} from '../../src/protocol/benefits';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD, HERO_EXPERIENCE } from '../content/items';
import { playerButton } from './buttons';
import { on, onEnter, type Turn } from './handlers';
import { keep } from './player';
import { award, valueItems } from './wallet';

// A gift for a player who comes back. It is offered at each login until he takes it.

const GIFT = `${DIAMONDS},300;${GOLD},50000;${HERO_EXPERIENCE},20000;${BREAKTHROUGH_STONE},30`;
const Result = { given: 1, takenAlready: 2 } as const;

const absence = keep('backGift', () => ({ days: 0 }));

function offer({ player, send }: Turn): void {
  const { days } = absence(player);
  const rewards = valueItems(GIFT).map(
    ({ itemMId, num }) => new ItemCountPairBG({ itemId: itemMId, itemCount: num }),
  );
  if (days) send(new ResBackGiftMsg({ offlineDays: days, rewards }));
}

onEnter(offer);

on(ReqGetBackGiftMsg, turn => {
  const own = absence(turn.player);
  // The days are cleared last, since both the award and the result depend on them. A second
  // request finds 0 and gets takenAlready.
  if (own.days) award(turn, GIFT);
  turn.send(new ResGetBackGiftMsg({ isSuccess: own.days ? Result.given : Result.takenAlready }));
  own.days = 0;
});

playerButton('Give', 'A gift for coming back', turn => {
  absence(turn.player).days = 30;
  offer(turn);
});
