/*
 * Gives each dialog or tip a name and a function that brings it up with invented content. The
 * entries go through the same helpers and dialog types as the rest of the program, and share a few
 * texts and one list of goods, so a change to these shows in several samples. An entry is a plain
 * call, or an async function where a second step has to wait for the first.
 */
import type { Samples } from '../../../test/screens/sample';
import { closeDialogByType } from '../../core/dialogs';
import { ResPath } from '../../core/resPath';
import { DIAMONDS } from '../../data/config/currencies';
import { q_funcopen } from '../../data/config/qFuncopenProtoManger';
import { DialogWindowType } from '../../framework/dialogTypes';
import {
  alert,
  alert3,
  alert4,
  alertItemList1,
  alertOK,
  alertOK2,
  NorTipsParam,
  norTips,
  openBigEventWind,
} from '../framework/alerts';
import { openDialog } from '../framework/openDialog';
import { AttackTip } from '../framework/tips/attackTip';
import { confirmDialog, spendDiamondConfirm } from '../framework/utils/confirmations';

const STONE = 1500450020;
const CHEST = 1500470001;
const GREAT_ARENA = 700;
/**
 * Pairs of item id and count, in the order in which the item lists take them apart. Where a dialog
 * wants strings, each pair is joined by a comma, as in '1500450020,1200'.
 */
const goods = [
  [DIAMONDS, 300],
  [STONE, 1200],
  [CHEST, 2],
] as const;
const question = 'Do you really want to send this hero home? His gear goes back into your bag.';
const news = 'The arena closes for the night. Its rewards come by mail.';
/**
 * Stands where a callback is required but the sample has nothing to do afterwards.
 */
const nothing = () => {};

/**
 * Turns the pairs into objects with itemModelId and num. It is a function of its own because two
 * samples begin with it.
 */
const receive = () =>
  openDialog(
    DialogWindowType.GetGiftTip,
    goods.map(([itemModelId, num]) => ({ itemModelId, num })),
  );

/**
 * The key is the sample's name, so it has to be unique here. The values are functions, and nothing
 * opens until one is called.
 */
export const samples: Samples = {
  'a question': () => alert(question),
  'a long question': () => alert4({ title: 'Send home', content: `${question} ${question}` }),
  'a message': () => alertOK(news),
  'a message with a tip': () => alert3(news, null, { tip: 'It opens again at eight.' }),
  'a question about an item': () => alertOK2(STONE, 'Use ten stones to break through?'),
  'a long text': () =>
    norTips(Object.assign(new NorTipsParam(Array(4).fill(news).join(' ')), { buttonTitle: 'OK' })),
  'an event': () =>
    openBigEventWind(
      'A stranger offers you a riddle.',
      'Walk on',
      'Listen',
      () => closeDialogByType(DialogWindowType.BigEventDialog),
      ResPath.getGoodsIcon('scroll'),
    ),
  'a confirmation': () => confirmDialog(question),
  'a confirmation with a price': () => confirmDialog('on one more fight', null, true, DIAMONDS, 50),
  'spending diamonds': () =>
    spendDiamondConfirm(20, 'shopRefresh', nothing, 'Spend 20 diamonds on other goods?'),
  'things received': receive,
  // The gifts open first and the display of fight power follows while their window may still be
  // up, which shows how the two look together.
  async 'things received, and fight power with them'(player) {
    receive();
    await player.wait(1500);
    AttackTip.Instance.performDisplay(300);
    // Keeps the sample running after the display has started, so that it doesn't end at once.
    await player.wait(1200);
  },
  'rewards to take': () =>
    openDialog(DialogWindowType.GetRewards, [goods.map(String), 'Take', true], {
      others: { title: 'Rewards', desp: 'For ten wins in a row' },
    }),
  'a list of items': () => alertItemList1(goods, { title: 'Refund', subDesc: 'All this comes back to you.' }),
  'a list of items with a button': () =>
    openDialog(DialogWindowType.AlertItemList2, {
      title: 'Refund',
      subTitle: 'All this comes back to you.',
      itemDatas: goods,
    }),
  'too few of something': () => openDialog(DialogWindowType.InsufficientTip, [STONE]),
  'where to go': () =>
    openDialog(DialogWindowType.GoToDlg, ['Your troop is too weak for this stage.', '2,3']),
  'a function opens': () => openDialog(DialogWindowType.NewFuncOpenDlg, q_funcopen.get(GREAT_ARENA)),
};
