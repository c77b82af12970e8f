/*
 * Registers activities 2921 to 2927, which swap goods for goods, sell packs for money or give
 * small presents. trade, pack and claim do the counting and paying, and their results are spread
 * into the missions. Only the farewell to a hero and the sale of stones have a press of their own,
 * with no limit on how often. As elsewhere, a tally name with the day in it starts anew each day.
 */
import { PLAIN_ITEM, WidgetType } from '../../../src/data/nodes/activities/activityKinds';
import { DIAMONDS, GOLD } from '../../content/items';
import type { Turn } from '../handlers';
import { dismiss, unlocked } from '../heroRecycling';
import { refuse } from '../refuse';
import { amountOf, award, pay } from '../wallet';
import { BEAD, claim, FOOD, pack, priceText, RARE_BEAD, STONE, trade } from './missions';
import { activity, type Mission } from './running';
import { endsIn, missionButton, rewards, scene, text, widget } from './widgets';

// Activities that exchange and sell.

const tab = 2;

activity({
  id: 2921,
  name: 'Fair stalls',
  icon: 'coins',
  tab,
  modelType: 1004,
  gives: [BEAD],
  widgets: turn => [
    scene('stalls'),
    endsIn(1, turn),
    text(2, 'Travelling traders have come to town.'),
    text(3, `1,${GOLD}`, `1,${DIAMONDS}`),
  ],
  missions: turn =>
    [
      [`${DIAMONDS},80`, `${BEAD},1`],
      [`${DIAMONDS},240`, `${RARE_BEAD},1`],
      [`${GOLD},3000`, `${STONE},10`],
      [`${GOLD},900`, `${FOOD[1]},1`],
    ].map(([price, goods], i) => {
      const limit = 5;
      // The count is kept by position, so putting the rows in another order would hand one stall's
      // count to another.
      const deal = trade(turn, `stall ${i}`, price, goods, limit);
      const widgets = [
        text(2, 'Left: {0}', limit - deal.left, limit),
        text(3, 'Sold out'),
        rewards(4, price),
        deal.button(5),
        rewards(6, goods),
      ];
      // The spread brings in the press of the trade, which pays, counts and awards in one go.
      return { ...deal, modelType: 2004, widgets };
    }),
});

/**
 * Picks each run of digits out of the request as a bigint, so 12,34 gives 12 and 34; text without
 * digits gives an empty list.
 */
const idsIn = (request: string) => (request.match(/\d+/g) ?? []).map(BigInt);
const FAREWELL = { element: 1, stars: 3 } as const;

function farewell(turn: Turn): Mission {
  const goods = `${BEAD},2`;
  return {
    modelType: 2011,
    widgets: [
      widget(0, WidgetType.mixWanted, `${WidgetType.heroesWanted},${FAREWELL.element},${FAREWELL.stars},1,1`),
      rewards(1, goods),
      missionButton(3, 2, 'Send off'),
      text(10, 'A hero for the caravan'),
    ],
    press({ aParamStr }) {
      // Only the last id in the request counts, so one press sends off one hero at most. When
      // unlocked returns nothing, the empty list leaves hero undefined.
      const [hero] = unlocked(turn, idsIn(aParamStr).slice(-1)) ?? [];
      // This one test turns away both a missing hero and one that does not have exactly three
      // stars.
      if (hero?.stars !== FAREWELL.stars) {
        return refuse(turn);
      }
      // The hero is dismissed while the goods are put together, and what dismiss returns is
      // awarded along with the two beads.
      award(turn, `${goods};${dismiss(turn, [hero])}`);
    },
  };
}

/**
 * Sells a fixed count for a fixed sum, so the request's parameters are not read.
 */
function stonesForGold(turn: Turn): Mission {
  // As much as the stalls ask for it.
  const [count, goods] = [100, `${GOLD},30000`];
  return {
    modelType: 2011,
    widgets: [
      // a stack that is chosen would be sold whole
      widget(0, WidgetType.mixWanted, `${PLAIN_ITEM},${STONE},${count}`),
      rewards(1, goods),
      missionButton(3, 2, `Sell ${count}`),
      text(10, 'The mason pays 300 gold for a stone'),
    ],
    press() {
      // The gold follows only when the stones could be paid; with 99 of them nothing happens.
      if (pay(turn, `${STONE},${count}`)) award(turn, goods);
    },
  };
}

activity({
  id: 2922,
  name: 'Caravan',
  icon: 'bag',
  tab,
  // The forge leads here.
  type: 'ReplaceSuitsItems',
  modelType: 1007,
  widgets: turn => [
    scene('caravan'),
    endsIn(1, turn),
    rewards(2, `${STONE},1`),
    rewards(3, `${BEAD},1;${RARE_BEAD},1;${GOLD},1`),
    text(4, 'Tap what an exchange takes to choose which of yours you give.'),
    text(5, 'What the caravan brings'),
    text(6, 'Caravan'),
  ],
  missions(turn) {
    // What is given and what it costs are kept apart only for the two widgets. The trade joins
    // them into one price, so 5 stones, 2000 gold and 30 diamonds are paid together.
    const [given, costs, goods] = [`${STONE},5`, `${GOLD},2000;${DIAMONDS},30`, `${RARE_BEAD},1`];
    const deal = trade(turn, 'caravan scroll', `${given};${costs}`, goods, 3);
    const widgets = [
      rewards(1, given),
      rewards(2, costs),
      deal.button(3),
      text(4, 'Exchanges left: {0}', deal.left),
      rewards(5, goods),
    ];
    return [farewell(turn), stonesForGold(turn), { ...deal, modelType: 2016, widgets }];
  },
});

activity({
  id: 2923,
  name: 'Weekly packs',
  icon: 'chest',
  tab,
  type: 'WeekGift',
  modelType: 1113,
  widgets: turn => [
    scene('packs'),
    endsIn(1, turn),
    text(2, 'Packed by the shopkeeper herself.'),
    text(3, 'res/ui/activity/icon_diamond.png'),
    text(4, '{0}', amountOf(turn.player, DIAMONDS)),
  ],
  missions(turn) {
    const [small, large, sure] = [
      `${GOLD},2000`,
      `${DIAMONDS},400;${BEAD},5;${STONE},50`,
      `${DIAMONDS},800;${RARE_BEAD},2`,
    ];
    // The name has no day in it, so a new day alone does not bring another sample.
    const free = claim(turn, 'weekly sample', small);
    const paid = pack(turn, 'weekly pack', 499, large, 2);
    const lucky = pack(turn, 'lucky pack', 999, sure, 3);
    // A pack of this kind is sold out in the first state.
    const button = (isLeft: boolean) => missionButton(3, isLeft ? 2 : 1, '');
    // The sample and the market pack use the button made here, while the trunk, which is of
    // another kind, keeps the one from its pack.
    return [
      {
        ...free,
        modelType: 2009,
        widgets: [
          text(0, 'A free sample'),
          text(2, 'Left: {0}', Number(free.isDue)),
          button(free.isDue),
          text(4, 'Free'),
          rewards(5, small),
        ],
      },
      {
        ...paid,
        modelType: 2009,
        widgets: [
          text(0, 'Market pack'),
          text(1, priceText(999)),
          text(2, 'Left: {0}', paid.left),
          button(paid.left > 0),
          text(4, priceText(499)),
          rewards(5, large),
          text(6, '2,1'),
        ],
      },
      {
        ...lucky,
        modelType: 2006,
        widgets: [
          text(0, 'Traveller’s trunk'),
          rewards(3, sure),
          lucky.button(5),
          text(6, `Inside: [item]${DIAMONDS},800[/item]`),
          text(7, 'Left: {0}', lucky.left),
          text(8, priceText(1999)),
          text(9, priceText(999)),
        ],
      },
    ];
  },
});

activity({
  id: 2924,
  name: 'Daily deals',
  icon: 'ticket',
  tab,
  modelType: 1023,
  widgets: turn => [
    scene('deals'),
    endsIn(1, turn),
    text(2, 'New deals every morning, and a present for looking in.'),
  ],
  missions(turn) {
    const { day } = turn.world;
    const present = `${DIAMONDS},10`;
    const free = claim(turn, `deal present ${day}`, present);
    // The constant types keep 99 and 499 as exact prices, which pack needs to look up the product.
    const deals = [
      ['Small deal', 99, `${DIAMONDS},60;${BEAD},1`],
      ['Big deal', 499, `${DIAMONDS},300;${RARE_BEAD},1;${STONE},30`],
    ] as const;
    // The parcel has a tally of its own, so buying it leaves both single deals on sale. Singly
    // they cost 99 + 499 = 598 cents; 549 is about 8 percent less, which is what the label says.
    const bundle = pack(turn, `all deals ${day}`, 549, deals.map(deal => deal[2]).join(';'));
    return [
      { ...free, modelType: 2061, widgets: [text(1, 'Daily present'), rewards(2, present), free.button(3)] },
      ...deals.map(([name, cents, goods]) => {
        // The title is part of the record's name, so changing it would also start a new count. The
        // other price shown is worked out from the real one: 99 cents become 299, and 499 become
        // 1499.
        const deal = pack(turn, `${name} ${day}`, cents, goods);
        return {
          ...deal,
          modelType: 2062,
          widgets: [
            text(1, name),
            rewards(2, goods),
            deal.button(3),
            text(4, priceText(cents * 3 + 2)),
            text(5, '2,1'),
          ],
        };
      }),
      {
        ...bundle,
        modelType: 2063,
        widgets: [text(1, 'Both deals in one parcel'), text(2, '-8%,0'), bundle.button(3)],
      },
    ];
  },
});

activity({
  id: 2925,
  name: 'Supplies',
  icon: 'bread',
  tab,
  modelType: 1025,
  widgets: turn => [
    scene('supplies'),
    endsIn(1, turn),
    text(2, 'Everything for a long road.'),
    text(3, 'res/ui/activity/icon_bag.png'),
  ],
  missions: turn =>
    ([99, 499, 999] as const).map((cents, i) => {
      // The position picks the food and the title, and the price sets the gold: 99 cents bring
      // 9900, 999 bring 99900. A fourth price would need a fourth title as well.
      const goods = `${FOOD[i]},10;${GOLD},${cents * 100}`;
      const deal = pack(turn, `supplies ${cents}`, cents, goods, 3);
      const name = ['For a day', 'For a week', 'For a month'][i];
      return {
        ...deal,
        modelType: 2066,
        widgets: [text(1, name), text(2, 'Left: {0}', deal.left), rewards(4, goods), deal.button(5)],
      };
    }),
});

activity({
  id: 2926,
  name: 'One of a kind',
  icon: 'star',
  tab,
  modelType: 1014,
  widgets: turn => [scene('unique'), endsIn(1, turn), text(2, 'Every player can buy this only once.')],
  missions(turn) {
    const goods = `${RARE_BEAD},5;${DIAMONDS},680`;
    // Leaving out the limit means one, so left is 1 before the purchase and 0 after it.
    const deal = pack(turn, 'one of a kind', 999, goods);
    return [
      {
        ...deal,
        modelType: 2026,
        widgets: [
          rewards(1, goods),
          text(2, 'Left: {0}', deal.left),
          deal.button(3),
          text(1200, deal.missionType),
        ],
      },
    ];
  },
});

activity({
  id: 2927,
  name: 'Fair news',
  icon: 'letter',
  panels: [129, 1290],
  tab,
  modelType: 1000,
  // Plain news: there are no missions and no press, and the widgets do not depend on the player.
  widgets: () => [
    scene('news'),
    text(1, 'The fair is in town'),
    text(2, 'Stalls for gold and diamonds'),
    text(3, 'A caravan that trades heroes'),
    text(4, 'New deals every morning'),
  ],
});
