/*
 * A named set of screens that a test player can bring up. Most entries open an activity by its
 * link and may tap things in it; others follow a panel link or open a dialog directly with
 * arguments made up here. The shared item ids and gem offers keep those arguments short.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { ActSimProbability } from '../../../data/nodes/activities/activityRecords';
import { ButtonInfo } from '../../../data/nodes/activities/buttonInfo';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';
import { link_Click } from '../../framework/utils/links';

const STONE = 1500450020;
const BEAD = 1500450201;

/** Opens an activity and taps these things in it. */
const showing =
  (id: number, ...taps: string[]) =>
  async (player: Sitter) => {
    // The pause gives the page time to come up before the first tap. Taps are awaited one after
    // the other, so 'gouBg' is tapped only when the tap on 'Claim' has ended.
    link_Click(`activity_${id}`);
    await player.wait(1500);
    for (const what of taps) await player.tap(what);
  };

const gems = {
  exchangeText: 'Left: 3',
  exchangeCount: 3,
  costs: [{ mid: STONE, num: 10 }],
  items: [{ mid: BEAD, num: 1 }],
  button: { buttonInfo: new ButtonInfo(['Exchange', 2]) },
};
/**
 * Takes over the text, count and button of gems and replaces only the costs and items, four of
 * each.
 */
const dearGems = {
  ...gems,
  costs: [10, 200, 3000, 40].map(num => ({ mid: STONE, num })),
  items: [1, 2, 3, 4].map(num => ({ mid: BEAD, num })),
};

/**
 * Arguments keep the text formats the dialogs take: a set joins "item,count" pairs with
 * semicolons, and a record for STONE reads "1,1500450020,2,50".
 */
export const samples: Samples = {
  'tasks with bars': showing(2901),
  'rewards with a choice': showing(2902),
  'heroes to collect': showing(2903),
  'presents of the day': showing(2904),
  'day by day': showing(2905),
  'a poster': showing(2906),
  'a button of its own': showing(2907),
  'a word to say': showing(2908),
  'heroes to summon': showing(2909),
  'a way to a function': showing(2910),
  stalls: showing(2921),
  exchanges: showing(2922),
  packs: showing(2923),
  deals: showing(2924),
  'rows of offers': showing(2925),
  'one offer': showing(2926),
  news: showing(2927),
  'the capsule machine': showing(2941),
  'the odds of capsules': showing(2941, 'preview'),
  'the rewards of all days': showing(2905, 'checkRewards'),
  'a choice for the basket': showing(2902, 'Claim', 'gouBg'),
  'the second hub': () => link_Click('panel_1290'),
  'the hub of the server': () => link_Click('panel_1298'),
  'a choice of records': () =>
    openDialog(Type.ActOptionalGift2, [1, [STONE, BEAD].map(id => new ActSimProbability(`1,${id},2,50`))]),
  'a choice of sets': () =>
    openDialog(Type.ActSelEquipDlg, [[`${STONE},1;${BEAD},1`, `${BEAD},1`], () => {}]),
  'the gem counter': () =>
    openDialog(Type.ActGemExchangeDlg, [
      () => ['Gems', 'res/ui/activity/advert.png', [gems, dearGems], [{ item: { mid: STONE, num: 25 } }]],
      () => true,
    ]),
  'heroes to offer': () =>
    openDialog(Type.ExchangeActivityWindow, {
      exchangeType: 2,
      type: 71,
      id: 1,
      star: 3,
      needNum: 1,
      num: 0,
      selectType: 1,
      widgetId: 1,
    }),
  // Has no link of its own: it presses a named control and then waits to see the advert's text.
  async 'an advert'(player) {
    await player.press('Begin or end an advert');
    await player.see('Have a look');
  },
};
