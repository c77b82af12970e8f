/*
 * Sets up four hero summons, the hub's entry to the comet, and a stock of event tokens. A press on
 * a summon takes the price first and then goes to one shared draw, which rolls heroes or items,
 * adds them to the player and sends a single result for the whole batch. The events differ in
 * their legends, their prices and their pages. Named tallies hold the state between presses:
 * summons since the last legend, the chosen hero, and the miracle's draws and claims.
 */
import { Rolled } from '../../src/data/config/holyLand/jiTanCostProtoManager';
import { ButtonState } from '../../src/data/nodes/activities/activityKinds';
import { GetNumArray } from '../../src/framework/utils/text';
import { LuckyDrawRollItem, ResDrawResultMsg } from '../../src/protocol/luckyDraw';
import { DrawPanel, TOKEN_PRICE, Token } from '../content/activityDraws';
import { BoardItem } from '../content/boards';
import { DIAMONDS } from '../content/items';
import { pack, RARE_BEAD, trade } from './activities/missions';
import { anyOf, asItem, LEGENDS, PRIZES, payEither, picture, times } from './activities/prizes';
import { activity, lasting, type Mission, tally } from './activities/running';
import { endsIn, missionButton, rewards, scene, stateOf, text, type Widget } from './activities/widgets';
import { playerButton } from './buttons';
import type { Turn } from './handlers';
import { addHero } from './heroes';
import { forVeteran } from './veteran';
import { award, type Goods, give, pay, stock } from './wallet';

// The activities that summon heroes: three rows of the altar, and the comet with a page of its own.

const FEATURED = 1012;
const RARE_HEROES = [1004, 1010];
/** In hundredths of a percent; the items share what is left. */
const Rate = { legend: 200, rare: 1400, all: 10_000 } as const;
/**
 * 10,000 - 200 - 1,400 leaves 8,400, so an ordinary roll brings an item in 84 of 100 cases.
 */
const ITEM_RATE = Rate.all - Rate.legend - Rate.rare;
/** The legend comes with this draw at the latest. */
const PITY = 30;
const SURE_HERO = `The hero comes within ${PITY} summons.\nThe count stays for the next event.`;
const COUNTS = [1, 10];

/**
 * Each event name has a tally of its own, so summons at the feast do not bring the wish's legend
 * nearer.
 */
const sinceLegend = (turn: Turn, name: string) => tally(turn, lasting(`${name} since the legend`));

/**
 * Rolls `count` times and sends all results together. A roll below 200 brings a legend, one from
 * 200 to 1,599 a rare hero, and a higher one an item. Nothing is charged here: the caller must
 * have taken the price, and must pass at least one legend.
 */
function summon(turn: Turn, name: string, count: number, legends: readonly number[]): void {
  const waited = sinceLegend(turn, name);
  const hero = (id: number) =>
    new LuckyDrawRollItem({ type: Rolled.god, id, num: 1, star: addHero(turn, id).stars });
  const rollItems = times(count, () => {
    const roll = turn.world.roll(Rate.all);
    // The count goes up before it is compared: after 29 draws without a legend the next is the
    // 30th, and sure. A legend that comes by luck starts the count anew as well.
    if (++waited.value >= PITY || roll < Rate.legend) {
      waited.value = 0;
      return hero(anyOf(turn, legends));
    }
    if (roll < Rate.legend + Rate.rare) return hero(anyOf(turn, RARE_HEROES));
    const goods = anyOf(turn, PRIZES);
    const [id, num] = GetNumArray(goods);
    give(turn, goods, { shownBy: ResDrawResultMsg });
    return new LuckyDrawRollItem({ type: Rolled.item, id, num });
  });
  turn.send(new ResDrawResultMsg({ count, rollItems }));
}

/**
 * One entry per prize, with the share of its group divided evenly: two legends get 100 each, the
 * two rare heroes 700 each. `summon` uses the same rates and lists, so a change to its groups must
 * be made here, too.
 */
const odds = (legends: readonly number[]) =>
  [
    ...legends.map(id => `2,${id},1,${Rate.legend / legends.length}`),
    ...RARE_HEROES.map(id => `2,${id},1,${Rate.rare / RARE_HEROES.length}`),
    ...PRIZES.map(goods => `${asItem(goods)},${ITEM_RATE / PRIZES.length}`),
  ].join('|');

const rowWidgets = (turn: Turn, banner: string, token: number, legends: readonly number[]) => [
  text(2, `res/ui/${banner}.jpg`),
  text(3, odds(legends)),
  text(4, asItem(`${token},1`)),
  { ...endsIn(10, turn), params: ['Ends in {0}', endsIn(10, turn).params[1]] },
];

const pity = (turn: Turn, name: string, ctrlIndex: number, words: string) =>
  text(ctrlIndex, words, sinceLegend(turn, name).value, PITY);

/**
 * A `legend` of 0 means that none is chosen yet. The press then stops before `pay`, so no token is
 * spent.
 */
const starDraws = (turn: Turn, name: string, legend: number): Mission[] =>
  COUNTS.map(count => ({
    modelType: 2028,
    widgets: [rewards(1, `${Token.wish},${count}`), text(2, count)],
    press() {
      if (legend && pay(turn, `${Token.wish},${count}`)) summon(turn, name, count, [legend]);
    },
  }));

activity({
  id: 3121,
  name: 'Feast summon',
  icon: 'flame',
  type: 'LotteryDraw',
  panels: [DrawPanel.ordinary],
  modelType: 0,
  widgets: turn => [
    ...rowWidgets(turn, 'zh_feast_bg', Token.wish, [FEATURED]),
    text(20, FEATURED),
    pity(turn, 'feast', 28, SURE_HERO),
  ],
  missions: turn => starDraws(turn, 'feast', FEATURED),
});

const wished = (turn: Turn) => tally(turn, 'wished hero');

activity({
  id: 3122,
  name: 'Wish summon',
  icon: 'star',
  type: 'LotteryChooseDraw',
  panels: [DrawPanel.wish],
  modelType: 0,
  // Without a wish the odds are spread over all legends; with one, that hero has the whole 200.
  widgets: turn => [
    ...rowWidgets(turn, 'zh_wish_bg', Token.wish, wished(turn).value ? [wished(turn).value] : LEGENDS),
    text(8, '', wished(turn).value),
    text(9, ...LEGENDS.map(id => `2,${id},1`)),
    pity(turn, 'wish', 28, SURE_HERO),
  ],
  missions: turn => [
    ...starDraws(turn, 'wish', wished(turn).value),
    {
      modelType: 2029,
      widgets: [],
      // The wish is kept as a hero's id. An id that is no legend sets it back to 0, which blocks
      // summoning until another is chosen.
      press({ aParamStr }) {
        wished(turn).value = LEGENDS.find(id => id === Number(aParamStr)) ?? 0;
      },
    },
  ],
});

const MIRACLE_HEROES = [1006, 1011];
/**
 * The prizes grow with the steps: 10 draws bring 1 bead, 30 bring 2 and 60 bring 3.
 */
const miracles = [10, 30, 60].map((draws, i) => ({ draws, goods: `${RARE_BEAD},${i + 1}` }));
const eitherPrice = (token: number, count: number) =>
  [`${token},${count}`, `${DIAMONDS},${TOKEN_PRICE * count}`] as const;

activity({
  id: 3123,
  name: 'Miracle summon',
  icon: 'moon',
  type: 'LotteryMiracleDraw',
  panels: [DrawPanel.miracle],
  modelType: 0,
  widgets: turn => [
    ...rowWidgets(turn, 'zh_miracle_bg', Token.miracle, MIRACLE_HEROES),
    text(20, MIRACLE_HEROES.join()),
  ],
  missions(turn) {
    const [draws, taken] = [tally(turn, 'miracle draws'), tally(turn, 'miracles taken')];
    // `taken` doubles as the index of the next miracle, so they are claimed in order. With 35
    // draws and one claimed, the miracle of 30 is due. After the third, `next` is undefined, the
    // comparison below is false and the goal shown stays at 60.
    const next = miracles[taken.value];
    const isDue = draws.value >= next?.draws;
    const goal = (next ?? miracles.at(-1)).draws;
    return [
      ...COUNTS.map((count): Mission => {
        const [first, second] = eitherPrice(Token.miracle, count);
        return {
          modelType: 2042,
          widgets: [rewards(1, first), text(2, count), rewards(4, second)],
          press() {
            if (!payEither(turn, first, second)) return;
            draws.value += count;
            summon(turn, 'miracle', count, MIRACLE_HEROES);
          },
        };
      }),
      {
        modelType: 2040,
        isDue,
        widgets: [text(1, stateOf(isDue, !next)), text(2, Math.min(draws.value, goal), goal)],
        press() {
          // `isDue` can be true only if `next` exists, so the award below needs no check of its
          // own.
          if (!isDue) return;
          taken.value++;
          award(turn, next.goods);
        },
      },
      ...miracles.map((miracle, i) => ({
        modelType: 2041,
        widgets: [
          text(1, miracle.draws),
          rewards(2, miracle.goods),
          text(3, stateOf(draws.value >= miracle.draws, i < taken.value)),
        ],
      })),
    ];
  },
  // Lists what is reached but not claimed: 35 draws with none claimed give the beads for 10 and
  // for 30.
  unclaimed: turn =>
    miracles
      .slice(tally(turn, 'miracles taken').value)
      .flatMap(({ draws, goods }) => (tally(turn, 'miracle draws').value >= draws ? goods : [])),
});

/**
 * Holds a place in `LEGENDS` counted from 1, not an id as the wish does. 0 means no choice yet and
 * is read as the first place.
 */
const cometChoice = (turn: Turn) => tally(turn, 'comet hero');

function cometGifts(turn: Turn): Mission[] {
  const [few, many] = [`${Token.limited},1`, `${Token.limited},10`];
  const price = `${DIAMONDS},${TOKEN_PRICE - 20}`;
  const traded = trade(turn, 'comet trade', price, few, 3);
  const sold = pack(turn, 'comet pack', 499, many, 2);
  // Both offers have a button, a number left and a press, so one builder serves them. Only the
  // last widget differs: a price or a mission type.
  const gift = (name: string, goods: Goods, offer: typeof traded | typeof sold, last: Widget): Mission => ({
    modelType: 2086,
    widgets: [offer.button(1), text(2, name), text(3, 'Left: {0}', offer.left), rewards(4, goods), last],
    press: offer.press,
  });
  return [
    gift('A spark', few, traded, rewards(5, price)),
    gift('The whole tail', many, sold, text(1200, sold.missionType)),
  ];
}

activity({
  id: 3124,
  name: 'Comet',
  icon: 'star',
  type: 'LimitDraw',
  panels: [DrawPanel.limited],
  modelType: 1031,
  widgets: turn => [
    picture(0, 'comet'),
    endsIn(1, turn),
    text(2, `1,${Rate.legend},5`, `2,${Rate.rare},4`, `3,${ITEM_RATE},3`),
    text(3, ...RARE_HEROES.map(id => `2,${id},1,1,2`), ...PRIZES.map(goods => `${asItem(goods)},1,3`)),
    text(4, ...LEGENDS),
    text(5, cometChoice(turn).value || 1),
    pity(turn, 'comet', 6, 'Sure to come: {0}/{1}. The count stays for the next comet.'),
    text(7, 'Comet packs'),
    text(8, 'res/ui/activity/advert.png'),
  ],
  press(turn, { attachParam }) {
    // Place 0, or one beyond the list, finds no hero, and the earlier choice stays.
    if (LEGENDS[attachParam - 1]) cometChoice(turn).value = attachParam;
  },
  missions: turn => [
    ...COUNTS.map((count): Mission => {
      const [first, second] = eitherPrice(Token.limited, count);
      return {
        modelType: 2085,
        widgets: [
          text(1, count),
          rewards(2, first),
          rewards(3, second),
          missionButton(4, ButtonState.ready, 'Summon'),
        ],
        press() {
          if (payEither(turn, first, second))
            summon(turn, 'comet', count, [LEGENDS[(cometChoice(turn).value || 1) - 1]]);
        },
      };
    }),
    ...cometGifts(turn),
  ],
});

// The hub's way to that page.
activity({
  id: 3125,
  name: 'Comet',
  icon: 'scroll',
  tab: 3,
  sort: 3100,
  modelType: 1115,
  widgets: turn => [
    scene('comet'),
    text(5, 'A comet is passing, and it brings the hero of your choice.'),
    endsIn(10, turn),
  ],
  // The second widget names the panel under which the comet is registered above, so the two must
  // stay the same.
  missions: () => [
    {
      modelType: 2027,
      widgets: [missionButton(1, ButtonState.ready, 'To the comet'), text(2, DrawPanel.limited)],
    },
  ],
});

const TOKENS = [
  ...[Token.wheel, Token.reels, Token.darts, Token.wish, Token.limited].map(id => `${id},25`),
  `${Token.cards},150;${Token.miracle},12`,
].join(';');
forVeteran(turn => stock(turn, TOKENS));
// The boards' own tasks give the veteran his first dice and bricks.
const BOARD_TOKENS = `${BoardItem.die},25;${BoardItem.goldenDie},5;${BoardItem.brick},25`;
playerButton('Give', 'Tokens for the games of events', turn => stock(turn, `${TOKENS};${BOARD_TOKENS}`));
