/*
 * Names the states in which the item dialogs are shown as samples, each with a function that
 * brings its state about. Some open a dialog directly with made-up data, others open an item as if
 * from the bag and then tap their way on. The helpers `open` and `inBag` share that path, and the
 * item ids above the list decide which dialog comes up.
 */
import type { Sample, Samples } from '../../../../test/screens/sample';
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import {
  BatchTips3Param,
  batchHandleTips00,
  batchHandleTips01,
  batchHandleTips03,
} from '../../framework/alerts';
import { getBuyBoxVO } from '../../framework/buyBoxVo';
import { openDialog } from '../../framework/openDialog';
import { getItemDialogShow00, ItemOrigin, openItemsPreviewDlg } from '../../framework/utils/itemDialogs';
import { openProRewardPreview } from '../../framework/utils/uiOpeners';

const BREAD = 1500460001;
const NAME_TAG = 1500500180;
const HAT = 1500471020;
/**
 * `smiths` leads to the choice of items and `heroes` to the choice of heroes, so these two can't
 * be swapped for just any box.
 */
const Box = {
  lucky: 1500471001,
  smiths: 1500471003,
  heroes: 1500471004,
  wheel: 1500471005,
  idle: 1500471006,
};
const Pieces = {
  ardan: 1500701001,
  stranger: 1500471011,
  any: 1500471012,
  amulet: 1500471013,
  dragon: 1500630026,
  skin: 1500471014,
};

/**
 * The `!` takes for granted that the item has its `item_s`, so an id used here must be one that
 * the item data knows. Samples that pass 0 as the origin show the item without coming from the
 * bag.
 */
const open = (item: number, origin: number = ItemOrigin.bag) =>
  getItemDialogShow00(ItemProtoManager.Instance.getItemByMId(item).item_s!, { origin });
/** Opens an item of the bag, and taps on. */
const inBag =
  (item: number, ...taps: string[]): Sample =>
  async player => {
    open(item);
    // One tap after the other, each awaited, because a later name can belong to a dialog that an
    // earlier tap opens: `choice1` exists only after `QD`.
    for (const what of taps) await player.tap(what);
  };
/**
 * Given to the batch dialogs as their callback, so that confirming in a sample has no effect.
 */
const nothing = () => {};
/**
 * Written as `PreItem`, which `RewardPreDlg` takes as it is; the plain list of rewards wants
 * `itemModelId` and gets it by a mapping.
 */
const rewards = [
  { mid: GOLD, num: 5000 },
  { mid: BREAD, num: 3 },
];

/**
 * The keys are the names of the samples. Some numbers are picked for the case they show: progress
 * 60 among 10, 20 and 100 ticks two rewards and ends the bar between the second and the third, and
 * product 1201 isn't among the lesser cards, so the great one appears. The choices stop after a
 * pick and don't confirm it, which leaves the tick in view.
 */
export const samples: Samples = {
  'an item that is only shown': () => open(BREAD, 0),
  'an item with values': () => open(HAT, 0),
  'an item that is used elsewhere': inBag(NAME_TAG),
  'what a box holds': () => open(Box.lucky, 0),
  'a box of the bag': inBag(Box.lucky),
  'the odds of a box': inBag(Box.lucky, 'preview'),
  'a box whose prizes are drawn': inBag(Box.wheel),
  'a card of idle time': inBag(Box.idle),
  'pieces of a hero': inBag(Pieces.ardan),
  'selling pieces': inBag(Pieces.ardan, 'Sell'),
  'pieces of some hero': inBag(Pieces.stranger),
  'who they may become': inBag(Pieces.stranger, 'preview'),
  'pieces of any hero': inBag(Pieces.any),
  'who may be chosen': inBag(Pieces.any, 'preview'),
  'pieces of an artifact': inBag(Pieces.amulet),
  'the shell of a dragon': () => open(Pieces.dragon, 0),
  'the skins of some pieces': inBag(Pieces.skin, 'preview'),
  'a choice of items': inBag(Box.smiths, 'QD', 'choice1'),
  'a choice for several boxes': inBag(Box.smiths, 'Add', 'Add', 'Add', 'QD', 'choice1'),
  'a choice of heroes': inBag(Box.heroes, 'QD', 'choice0'),
  'a hero for several boxes': inBag(Box.heroes, 'Add', 'QD', 'choice0'),
  'how many to use': () =>
    batchHandleTips00(() => ({
      itemRefID: BREAD,
      itemNum: 1,
      maxNum: 25,
      call: nothing,
      title: 'Use',
      oneCount: 20,
      costId: DIAMONDS,
    })),
  'how many at one price': () =>
    batchHandleTips01(() => ({
      maxNum: 10,
      sureCall: nothing,
      subDesc: 'Room for heroes',
      btnSubTitle: 'Buy',
      costId: DIAMONDS,
      btnSubData: 25,
    })),
  'how many at rising prices': () =>
    batchHandleTips03(() => ({
      ...new BatchTips3Param(),
      max: 5,
      prices: [10, 20, 50],
      btnTitle: 'Buy',
      costId: DIAMONDS,
    })),
  'some rewards': () =>
    openItemsPreviewDlg(
      null,
      rewards.map(({ mid, num }) => ({ itemModelId: mid, num })),
    ),
  'rewards day by day': () =>
    openDialog(Type.RewardPreDlg, [
      { title: 'Gifts', items: [1, 2, 3].map(day => ({ title: `Day ${day}`, reward: rewards })) },
    ]),
  'rewards along a bar': () =>
    openProRewardPreview(
      'Gifts',
      'Each draw is a step.',
      [10, 20, 100].map(progress => ({ itemModelId: BREAD, itemCount: 2, progress })),
      60,
    ),
  'a month card': () => openDialog(Type.RssTipWindow, 1201),
  'more entries': () =>
    openDialog(Type.BuyChallengle, {
      msg: 'Three tickets are left.',
      butMsg: '',
      buyable: 3,
      moneyType: '{d}',
      prices: [10, 20, 40],
    }),
  'a boss comes back early': () =>
    openDialog(
      Type.BuyBox,
      Object.assign(getBuyBoxVO(3, 'World boss', 'Buy'), {
        othersArgs: { timer: 900, qid: 1 },
        // Left empty, as the sample is about the look of the dialog and not about a purchase.
        callBackFun() {},
      }),
    ),
  'a box with a wheel': async player => {
    // `inBag` only returns a sample, so it has to be called with the player to run.
    await inBag(Box.wheel, 'QD')(player);
    // Awaited after the taps, so that the sample doesn't end before the button for the free reward
    // is there.
    await player.see('freeButton');
  },
};
