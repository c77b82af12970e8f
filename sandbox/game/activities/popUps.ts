/*
 * Sets up four activities that the player switches on with a button: three sell packs, one shows
 * guide messages. `onRequest` keeps a switch and a run number for each as tallies, and the run
 * number goes into the names that packs and wishes are given. Missions are built anew from the
 * player's record for each look and press, so what a press changes in a tally shows when they are
 * next built. `offer` wraps a pack and, where it has a slot, has the player choose an extra item
 * before he can buy.
 */
import { GuideModel } from '../../../src/data/nodes/activities/activityGuideData';
import { ActivityType } from '../../../src/data/nodes/activities/activityKinds';
import { OptionalWidget } from '../../../src/data/nodes/activities/optionalReward';
import type { Cents } from '../../content/activities';
import { OfferFunction } from '../../content/activityOffers';
import { DIAMONDS, GOLD } from '../../content/items';
import { playerButton } from '../buttons';
import type { Turn } from '../handlers';
import { BEAD, FOOD, pack, RARE_BEAD, STONE } from './missions';
import { type Activity, activity, type Mission, tally } from './running';
import { endsIn, missionButton, rewards, text, type Widget } from './widgets';

// Activities that show themselves. Each runs from a press of its button to the next, until it is sold out or the round ends.

const PICTURE = 'res/ui/activity/poster.png';
/**
 * What a slot can be filled with. The player gets 3 of his choice, a count that stands both in the
 * goods `offer` sells and in the widget that lists the choices.
 */
const WISHES = [BEAD, RARE_BEAD, FOOD[2]];

type Pack = Mission & { isSold?: boolean };

/** Adds the activity and its button. Its missions get a name that tells this run from the others. */
function onRequest(
  what: string,
  { missions, ...rest }: Omit<Activity, 'missions'> & { missions(turn: Turn, run: string): readonly Pack[] },
): void {
  const run = (turn: Turn) => tally(turn, `runs of ${what}`);
  const isOn = (turn: Turn) => tally(turn, `${what} is on`);
  const missionsNow = (turn: Turn) => missions(turn, `${what} ${run(turn).value}`);
  // One unsold pack keeps the whole activity running. A mission without `isSold` counts as unsold,
  // so the guide pop-ups end only with the button or the round.
  const runs = (turn: Turn) => !!isOn(turn).value && missionsNow(turn).some(one => !one.isSold);
  activity({ ...rest, runs, missions: missionsNow });
  playerButton('Activities', `Begin or end ${what}`, turn => {
    // This must come before the run number grows, as `runs` looks at the packs of the current run.
    // After a sell-out the switch still stands at 1 but `runs` is false, so the press sets 1 again
    // and the next number brings new packs. With the number raised first, those new packs would
    // make `runs` true and the press would switch off.
    isOn(turn).value = Number(!runs(turn));
    run(turn).value++;
  });
}

interface Offer {
  modelType: number;
  cents: Cents;
  goods: string;
  hasSlot?: boolean;
  /** The control indexes of its rewards and its button. */
  at: readonly [rewards: number, button: number];
}

function offer(
  turn: Turn,
  name: string,
  { modelType, cents, goods, hasSlot, at }: Offer,
  ...widgets: Widget[]
): Pack {
  const wish = tally(turn, `${name} wish`);
  // Before a wish is chosen the goods end in `0,3`, which `press` keeps from being bought. They
  // are fixed here, so a choice enters them when the next request builds the pack again.
  const deal = pack(turn, name, cents, hasSlot ? `${goods};${wish.value},3` : goods);
  const slot = [
    text(OptionalWidget.chosen, `1,${wish.value}`),
    text(OptionalWidget.offered, ...WISHES.map(item => `1,${item},3,1`)),
  ];
  // A sold pack stays in the list, as a press finds its mission by its place there.
  return {
    modelType,
    isSold: deal.left <= 0,
    widgets: [...widgets, rewards(at[0], goods), deal.button(at[1]), ...(hasSlot ? slot : [])],
    // A press on the chooser stores the wish, one on another control buys. With a slot, buying
    // does nothing while the wish is 0. A choice that is not among `WISHES` leaves the old one
    // standing.
    press(request) {
      const chosen = Number(request.aParamStr);
      if (request.ctrlIndex !== OptionalWidget.chosen) {
        if (!hasSlot || wish.value) deal.press(request);
      } else if (WISHES.some(item => item === chosen)) wish.value = chosen;
    },
  };
}

onRequest('pushed packs', {
  id: 2983,
  name: 'Flash packs',
  icon: 'gift',
  type: ActivityType.pushedGift,
  panels: [OfferFunction.packs],
  modelType: 0,
  pushes: 'mission',
  // Only the first pack has a slot. It is also the one sent unasked, since a push of the kind
  // 'mission' carries just the first.
  missions: (turn, run) =>
    (
      [
        ['Wish parcel', 2070, 499, `${DIAMONDS},300;${GOLD},50000`],
        ['Mason’s crate', 2019, 99, `${DIAMONDS},60;${STONE},100`],
        ['Summoner’s chest', 2020, 999, `${DIAMONDS},680;${BEAD},10;${RARE_BEAD},2`],
      ] as const
    ).map(([name, modelType, cents, goods]) =>
      offer(
        turn,
        `${run} ${name}`,
        { modelType, cents, goods, hasSlot: modelType === 2070, at: [4, 5] },
        text(1, 'Only once, and only for a short time.'),
        text(2, name),
        endsIn(3, turn),
        text(12, 'You have come far! I have packed something for the road.'),
      ),
    ),
});

onRequest('the picks of the day', {
  id: 2984,
  name: 'Picks of the day',
  icon: 'star',
  type: ActivityType.achieveGift,
  panels: [OfferFunction.dailyPacks],
  modelType: 0,
  widgets: turn => [endsIn(1, turn)],
  missions: (turn, run) =>
    ['Morning pick', 'Evening pick'].map((name, i) =>
      offer(
        turn,
        `${run} ${name}`,
        { modelType: 2077 + i, cents: 99, goods: `${DIAMONDS},60;${FOOD[i]},5`, hasSlot: i > 0, at: [3, 4] },
        text(5, name),
        text(6, 'Chosen for you by the shopkeeper.'),
        text(7, `res/ui/activity/scene_pick${i}.jpg`),
        text(8, `res/ui/activity/scene_pick${i}.jpg`),
      ),
    ),
});

onRequest('guide pop-ups', {
  id: 2985,
  name: 'Signposts',
  icon: 'map',
  panels: [],
  modelType: GuideModel.activity,
  pushes: 'detail',
  missions: () =>
    [
      [
        text(1, 'Seven days, seven gifts: one waits for you every day.'),
        text(2, OfferFunction.login),
        missionButton(3, 2, 'To the gifts'),
      ],
      [text(2, '129,1'), missionButton(3, 2, 'To the festival')],
    ].map(widgets => ({ modelType: GuideModel.mission, widgets: [text(0, PICTURE), ...widgets] })),
});

onRequest('the great gift pack', {
  id: 2986,
  name: 'The great gift pack',
  icon: 'chest',
  type: ActivityType.greatGiftPack,
  panels: [],
  modelType: 0,
  widgets: turn => [text(0, PICTURE), endsIn(1, turn)],
  // There is one pack to a run, so the run's name is enough for it, and selling it out ends the
  // activity.
  missions: (turn, run) => [
    offer(turn, run, {
      modelType: 0,
      cents: 999,
      goods: `${DIAMONDS},1000;${RARE_BEAD},5;${STONE},200`,
      at: [1, 2],
    }),
  ],
});
