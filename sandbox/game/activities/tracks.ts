/*
 * Runs two activities whose rewards are opened by progress and, in part, by payment. On the track,
 * level and deeds add up to verses, verses open chapters, and each chapter has one column for
 * everybody and one for patrons. The login opens one free gift a day and sells an extra one beside
 * it. Both keep what was taken in tallies found by name, so the name strings must stay the same
 * wherever they are used.
 */
import { ActivityType, ButtonState } from '../../../src/data/nodes/activities/activityKinds';
import { OfferFunction } from '../../content/activityOffers';
import { DAYS, prizesOf } from '../../content/innerActivities';
import { DIAMONDS } from '../../content/items';
import { boxOfTale } from '../../content/tasks';
import type { Turn } from '../handlers';
import { deedsOf } from '../tasks/deeds';
import { forVeteranAtLast } from '../veteran';
import { award } from '../wallet';
import { BEAD, claim, pack, priceText, RARE_BEAD } from './missions';
import { activity, dayOf, onRound, tally } from './running';
import { endsIn, missionButton, rewards, stateButton, stateOf, text } from './widgets';

// The level track and the seven-day login.

const CHAPTERS = [1, 2, 3, 4, 5, 6, 7, 8];
const VERSES = { perChapter: 150, perLevel: 10, perDeed: 5, icon: -13 } as const;
const TASKS = 230;
const PATRON = 'the bard’s patron';

/**
 * A total over all rounds: level 20 with 30 deeds gives 10 * 20 + 5 * 30 = 350.
 */
function versesEver({ player, world }: Turn): number {
  const deeds = Object.values(deedsOf(player, world).ever).reduce((sum, count) => sum + count, 0);
  return VERSES.perLevel * player.level + VERSES.perDeed * deeds;
}

const versesBefore = (turn: Turn) => tally(turn, 'verses of earlier rounds');
/**
 * What was earned since the baseline was last set, which is why the total itself needs no reset.
 */
const verses = (turn: Turn) => versesEver(turn) - versesBefore(turn).value;
// Raises the baseline to the present total, so that verses starts again from 0.
onRound(turn => {
  versesBefore(turn).value = versesEver(turn);
});

/**
 * Chapter 3 needs 450 verses and gives patrons 150 diamonds and 3 beads. Column 0 ignores
 * isPatron. Column i puts its goods at control 2i + 1 and its state at 2i + 2, and the press of a
 * chapter counts on that numbering.
 */
function chapter(turn: Turn, number: number, isPatron: boolean) {
  const target = number * VERSES.perChapter;
  const columns = [prizesOf(1)[number % 4], `${DIAMONDS},${50 * number};${BEAD},${number}`].map(
    (goods, i) => {
      const taken = tally(turn, `chapter ${number} ${i}`);
      return { goods, taken, state: stateOf(verses(turn) >= target && (isPatron || !i), !!taken.value) };
    },
  );
  const widgets = columns.flatMap(({ goods, state }, i) => [
    rewards(2 * i + 1, goods),
    text(2 * i + 2, state),
  ]);
  return { columns, widgets: [text(0, `${number}|${target}`), ...widgets] };
}

type Columns = ReturnType<typeof chapter>['columns'];
const dueOf = (columns: Columns) => columns.filter(({ state }) => state === ButtonState.ready);

/**
 * Marks the columns as taken before it awards them together in one go. The states were worked out
 * when the chapter was built and don't follow the tallies, so build the chapter anew before taking
 * from it again.
 */
function take(turn: Turn, columns: Columns): void {
  const due = dueOf(columns);
  for (const { taken } of due) taken.value = 1;
  if (due.length) award(turn, due.map(({ goods }) => goods).join(';'));
}

activity({
  id: 2981,
  name: 'Bard’s tale',
  icon: 'book',
  type: ActivityType.homer,
  panels: [OfferFunction.track],
  modelType: 0,
  widgets(turn) {
    // With 430 verses 2 chapters are reached and the next goal is 450. From 1200 on it stays at 8,
    // and the goal is given as 0.
    const reached = Math.min(Math.floor(verses(turn) / VERSES.perChapter), CHAPTERS.length);
    return [
      text(3, 'Chapter {0}', reached),
      endsIn(5, turn, 'Ends&nbsp;in {0}'),
      text(6, verses(turn), reached < CHAPTERS.length ? (reached + 1) * VERSES.perChapter : 0),
      text(7, 'The left reward is for everybody, the right ones are for the bard’s patrons.'),
      text(11, VERSES.icon),
      text(12, TASKS),
      text(9000, `${boxOfTale.key}:${boxOfTale.goods}`),
    ];
  },
  missions(turn) {
    const goods = `${DIAMONDS},600;${RARE_BEAD},3`;
    const unlock = pack(turn, PATRON, 999, goods);
    // Nothing left to buy means that it has been bought.
    const isPatron = unlock.left <= 0;
    const chapters = CHAPTERS.map(number => chapter(turn, number, isPatron));
    const all = chapters.flatMap(one => one.columns);
    const isDue = (columns: Columns) => dueOf(columns).length > 0;
    const offer = [
      text(1, 'Become the bard’s patron: these at once, and two more rewards in every chapter.'),
      rewards(2, goods),
      endsIn(3, turn, 'Ends in {0}'),
      stateButton(4, isPatron ? 4 : 2, '', `Unlock|${priceText(999)}`, '', ''),
    ];
    return [
      { missionType: 1, widgets: [stateButton(1, stateOf(true, isPatron), '', 'Become a patron', '')] },
      {
        missionType: 2,
        widgets: [stateButton(1, stateOf(isDue(all), false), 'Earn verses', 'Claim all'), text(2, TASKS)],
        // Takes from the columns of all chapters at once; take itself leaves out those that aren't
        // ready.
        press: () => take(turn, all),
      },
      { missionType: 3, widgets: offer, press: unlock.press },
      ...chapters.map(({ columns, widgets }) => ({
        missionType: 4,
        widgets,
        isDue: isDue(columns),
        // Turns the control back into a column: 2 is the first and 4 the second. Any other control
        // matches none, and take then does nothing.
        press: ({ ctrlIndex }: { ctrlIndex: number }) =>
          take(
            turn,
            columns.filter((_, i) => 2 * i + 2 === ctrlIndex),
          ),
      })),
    ].map(mission => ({ ...mission, modelType: 0 }));
  },
  unclaimed(turn) {
    // Reads the tally under the name that the pack was given, so both must go on using PATRON. For
    // a player who isn't a patron just the free columns can be due.
    const isPatron = !!tally(turn, PATRON).value;
    return dueOf(CHAPTERS.flatMap(number => chapter(turn, number, isPatron).columns)).map(
      ({ goods }) => goods,
    );
  },
});

const LOGIN_BUTTON = 4;
const EXTRA_BUTTON = 5;
/** On the second tab the first state means that it can be bought. */
const OUT_OF_REACH = 0;

/** It is paid for first, and claimed then. */
function extraGift(turn: Turn, day: number) {
  // Skips the first three prizes and turns the rest around: a list a to f would leave f;e;d.
  const goods = prizesOf(2 * day)
    .slice(3)
    .reverse()
    .join(';');
  const payment = pack(turn, `extra gift paid ${day}`, 99, '');
  // Purchase and claim are recorded under separate names. The claim gets ready when no purchase is
  // left, and has a press of its own.
  return { goods, payment, paid: claim(turn, `extra gift ${day}`, goods, payment.left <= 0) };
}

activity({
  id: 2982,
  name: 'Seven gifts',
  icon: 'gift',
  type: ActivityType.sevenDayLogin,
  panels: [OfferFunction.login],
  modelType: 0,
  widgets: turn => [text(0), text(1), endsIn(2, turn)],
  missions: turn =>
    DAYS.map(day => {
      const prizes = prizesOf(day);
      // The remainder keeps both places within the first six prizes, and they always differ: day 5
      // takes places 0 and 5, day 7 takes 2 and 1.
      const free = `${prizes[(day + 1) % 6]};${prizes[day % 6]}`;
      // Earlier days stay open: on day 3 the gifts of days 1 to 3 can be had.
      const hasCome = day <= dayOf(turn);
      const login = claim(turn, `login gift ${day}`, free, hasCome);
      const { goods: extra, payment, paid } = extraGift(turn, day);
      const unpaid = hasCome
        ? ([ButtonState.notYet, priceText(99)] as const)
        : ([OUT_OF_REACH, 'Not yet'] as const);
      return {
        modelType: 0,
        missionType: day,
        isDue: login.isDue || paid.isDue,
        widgets: [
          text(1, `The gifts of day ${day}`),
          rewards(2, free),
          rewards(3, extra),
          login.button(LOGIN_BUTTON),
          payment.left > 0 ? missionButton(EXTRA_BUTTON, unpaid[0], unpaid[1]) : paid.button(EXTRA_BUTTON),
        ],
        // Any control but the login button stands for the extra gift. It claims what is paid for,
        // and otherwise starts the payment, though not for a day that is still to come.
        press(request) {
          if (request.ctrlIndex === LOGIN_BUTTON) login.press();
          else if (payment.left <= 0) paid.press();
          else if (hasCome) payment.press(request);
        },
      };
    }),
  // The free ones are for those who take them.
  unclaimed: turn =>
    DAYS.map(day => extraGift(turn, day))
      .filter(({ paid }) => paid.isDue)
      .map(({ goods }) => goods),
});

// He has read on, and has been here every day.
forVeteranAtLast(turn => {
  // The track's free columns are really awarded, as far as his verses reach, while the login gifts
  // are just marked as taken.
  for (const number of CHAPTERS) take(turn, chapter(turn, number, false).columns);
  for (const day of DAYS.slice(0, dayOf(turn))) tally(turn, `login gift ${day}`).value = 1;
});
