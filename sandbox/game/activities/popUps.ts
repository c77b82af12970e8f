import { GuideModel } from '../../../src/data/nodes/activities/activityGuideData';
import { ActivityType } from '../../../src/data/nodes/activities/activityKinds';
import { OptionalWidget } from '../../../src/data/nodes/activities/optionalReward';
import type { Cents } from '../../content/activities';
import { OfferFunction } from '../../content/activityOffers';
import { DIAMONDS, GOLD } from '../../content/items';
import { playerButton } from '../buttons';
import type { Turn } from '../handlers';
import { BEAD, FOOD, pack, RARE_BEAD, STONE } from './missions';
import { activity, type Mission, tally } from './running';
import { endsIn, missionButton, rewards, text, type Widget } from './widgets';

// Activities that show themselves. Each runs only between two presses of its button.

const PICTURE = 'res/ui/activity/poster.png';
const WISHES = [BEAD, RARE_BEAD, FOOD[2]];

/** Adds the button. The count of its presses tells one run from the next. */
function onRequest(what: string) {
  const presses = (turn: Turn) => tally(turn, `presses for ${what}`);
  playerButton('Activities', `Begin or end ${what}`, turn => {
    presses(turn).value++;
  });
  return {
    runs: (turn: Turn) => presses(turn).value % 2 === 1,
    named: (turn: Turn, key: string) => `${what} ${presses(turn).value} ${key}`,
  };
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
): Mission {
  const wish = tally(turn, `${name} wish`);
  const deal = pack(turn, name, cents, hasSlot ? `${goods};${wish.value},3` : goods);
  const slot = [
    text(OptionalWidget.chosen, `1,${wish.value}`),
    text(OptionalWidget.offered, ...WISHES.map(item => `1,${item},3,1`)),
  ];
  return {
    modelType,
    widgets: [...widgets, rewards(at[0], goods), deal.button(at[1]), ...(hasSlot ? slot : [])],
    press(request) {
      const chosen = Number(request.aParamStr);
      if (request.ctrlIndex !== OptionalWidget.chosen) {
        if (!hasSlot || wish.value) deal.press(request);
      } else if (WISHES.some(item => item === chosen)) wish.value = chosen;
    },
  };
}

const flash = onRequest('pushed packs');
activity({
  id: 2983,
  name: 'Flash packs',
  icon: 'gift',
  type: ActivityType.pushedGift,
  panels: [OfferFunction.packs],
  modelType: 0,
  runs: flash.runs,
  pushes: 'mission',
  missions: turn =>
    (
      [
        ['Wish parcel', 2070, 499, `${DIAMONDS},300;${GOLD},50000`],
        ['Mason’s crate', 2019, 99, `${DIAMONDS},60;${STONE},100`],
        ['Summoner’s chest', 2020, 999, `${DIAMONDS},680;${BEAD},10;${RARE_BEAD},2`],
      ] as const
    ).map(([name, modelType, cents, goods]) =>
      offer(
        turn,
        flash.named(turn, name),
        { modelType, cents, goods, hasSlot: modelType === 2070, at: [4, 5] },
        text(1, 'Only once, and only for a short time.'),
        text(2, name),
        endsIn(3, turn),
        text(12, 'You have come far! I have packed something for the road.'),
      ),
    ),
});

const daily = onRequest('the picks of the day');
activity({
  id: 2984,
  name: 'Picks of the day',
  icon: 'star',
  type: ActivityType.achieveGift,
  panels: [OfferFunction.dailyPacks],
  modelType: 0,
  runs: daily.runs,
  widgets: turn => [endsIn(1, turn)],
  missions: turn =>
    ['Morning pick', 'Evening pick'].map((name, i) =>
      offer(
        turn,
        daily.named(turn, name),
        { modelType: 2077 + i, cents: 99, goods: `${DIAMONDS},60;${FOOD[i]},5`, hasSlot: i > 0, at: [3, 4] },
        text(5, name),
        text(6, 'Chosen for you by the shopkeeper.'),
        text(7, `res/ui/activity/scene_pick${i}.jpg`),
        text(8, `res/ui/activity/scene_pick${i}.jpg`),
      ),
    ),
});

activity({
  id: 2985,
  name: 'Signposts',
  icon: 'map',
  panels: [],
  modelType: GuideModel.activity,
  runs: onRequest('guide pop-ups').runs,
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

const great = onRequest('the great gift pack');
activity({
  id: 2986,
  name: 'The great gift pack',
  icon: 'chest',
  type: ActivityType.greatGiftPack,
  panels: [],
  modelType: 0,
  runs: great.runs,
  widgets: turn => [text(0, PICTURE), endsIn(1, turn)],
  missions: turn => [
    offer(turn, great.named(turn, 'pack'), {
      modelType: 0,
      cents: 999,
      goods: `${DIAMONDS},1000;${RARE_BEAD},5;${STONE},200`,
      at: [1, 2],
    }),
  ],
});
