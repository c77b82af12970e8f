import { DialogWindowType } from '../../framework/dialogTypes';
import type { DialogWindowVO } from './dialogVo';
import { openDialog } from './openDialog';

// The dialogs that any screen opens: messages, questions, and how many of something.

/** Tells which button ended a dialog. */
export type Answer = (code: number) => void;
type Text = string | null;

export interface AlertArgs {
  msg: string;
  /** 0 closed, 1 cancelled, 2 confirmed. */
  call?: Answer | null;
  title?: Text;
  okTitle?: Text;
  cancelTitle?: Text;
  /** Puts the confirming button to the left. */
  changeBtnPos?: boolean;
  /** One more line below the message. */
  tip?: Text;
}

export interface AlertOKArgs {
  msg: string;
  /** 1 closed, 2 confirmed. */
  call?: Answer | null;
  title?: Text;
  okTitle?: Text;
  /** The button's colour: 0 and 1 stand for each other's. */
  buttonType?: number;
  showClose?: boolean;
  btnWidth?: number | null;
  fontSize?: number | null;
  tip?: string;
}

/** A question whose message may need much room. */
export class Alert4Param {
  title?: string;
  content?: string;
  /** 0 closed, 1 cancelled, 2 confirmed. */
  call?: Answer;
  cancelText?: string;
  sureText?: string;
}

/** A text of any length, with a button or without. */
export class NorTipsParam {
  hasButton = true;
  buttonTitle = '';
  buttonColor = 0;
  buttonTouchable = true;
  /** 1 closed, 2 the button. */
  call?: Answer;

  constructor(public contentTxt: string) {}
}

/** A purchase whose price rises with those already made. */
export class BatchTips3Param {
  max = 0;
  boughtCount = 0;
  /** Of the first purchase, the second and so on; the last holds for all further ones. */
  prices: number[] = [];
  btnTitle?: string;
  btnIcon?: string;
  btnShowCost = true;
  title?: string;
  subDesc?: string;
  /** Where the slider begins. */
  defBuyCount?: number;
  changeCb?: (dialog: unknown, count: number, price: number) => void;
  sureCb?: (count: number, price: number) => void;
}

/** A purchase, or a sale, of an item that the dialog shows. */
export class BatchTips4Param {
  num = 0;
  curCount?: number;
  max = 0;
  name?: string;
  quality?: number;
  icon?: string;
  isBtnSell?: boolean;
  sellIcon?: string;
  sellTitle?: string;
  btnTitle?: string;
  prices: number[] = [];
  title?: string;
  subDesc1?: string;
  subDesc2?: string;
  subDesc3?: string;
  /** Gives a line that changes, such as a countdown. */
  getTimer?: () => string;
  changeCb?: (count: number, price: number) => void;
  sureCb?: (count: number) => void;
}

/** Items by number, with how many of each. */
interface ShownItems {
  title?: Text;
  call?: (() => void) | null;
  itemDatas?: readonly (readonly [itemId: number, count: number])[] | null;
}

export interface ItemListArgs extends ShownItems {
  subDesc?: Text;
  /** Seconds until it closes by itself; never without them. */
  autoCloseSec?: number;
}

export interface ItemListArgs2 extends ShownItems {
  subTitle?: Text;
  okTitle?: Text;
}

const { AlertDialog, AlertOKDialog, AlertOKDialog2, AlertOKDialog3, BigEventDialog } = DialogWindowType;
const { ItemBatchHandleTips, ItemBatchHandleTips2, ItemBatchHandleTips3, ItemBatchHandleTips4 } =
  DialogWindowType;

type Look = Partial<Pick<DialogWindowVO, 'isModal' | 'sortingTop' | 'others'>>;

export function alert(
  msg: string,
  call?: Answer | null,
  title: Text = null,
  okTitle: Text = null,
  cancelTitle: Text = null,
  isModal = true,
  sortingTop = false,
  changeBtnPos = false,
  tip: Text = null,
): void {
  const args: AlertArgs = { title, msg, call, okTitle, cancelTitle, changeBtnPos, tip };
  openDialog(AlertDialog, args, { isModal, sortingTop });
}

export function alertOK(
  msg: string,
  call?: Answer | null,
  title: Text = null,
  okTitle: Text = null,
  isModal = true,
  buttonType = 1,
  sortingTop = false,
  showClose = true,
  others: unknown = null,
  btnWidth: number | null = null,
  fontSize: number | null = null,
): void {
  const args: AlertOKArgs = { title, msg, call, okTitle, buttonType, showClose, btnWidth, fontSize };
  openDialog(AlertOKDialog, args, { isModal, sortingTop, others });
}

export function alert3(
  msg: string,
  call?: Answer | null,
  title: Text = null,
  tip = '',
  okTitle: Text = null,
  isModal = true,
  buttonType = 1,
  sortingTop = false,
  showClose = true,
  others: unknown = null,
  btnWidth: number | null = null,
): void {
  const args: AlertOKArgs = { title, msg, call, okTitle, buttonType, showClose, btnWidth, tip };
  openDialog(AlertOKDialog3, args, { isModal, sortingTop, others });
}

export function alert4(param: Alert4Param): void {
  openDialog(DialogWindowType.Alert4Dlg, [param]);
}

/** Asks about an item, of which it shows how many the player has. 0 cancels, 1 confirms. */
export function alertOK2(
  itemId: number,
  msg: string,
  call?: Answer | null,
  title: Text = null,
  cancelTitle: Text = null,
  okTitle: Text = null,
  isModal = false,
): void {
  openDialog(AlertOKDialog2, [itemId, title, msg, cancelTitle, okTitle, call], { isModal });
}

export function norTips(param: NorTipsParam, isModal = false): void {
  openDialog(DialogWindowType.NorTips, [param], { isModal });
}

export function alertItemList1(
  itemDatas: ItemListArgs['itemDatas'],
  title: Text = null,
  subDesc: Text = null,
  call: (() => void) | null = null,
  autoCloseSec = 0,
): void {
  const args: ItemListArgs = { itemDatas, title, subDesc, call, autoCloseSec };
  openDialog(DialogWindowType.AlertItemList1, args, { isModal: true });
}

/** An event with a picture. The callback gets 0 or 1, and closes the dialog itself. */
export function openBigEventWind(
  msg: string,
  firstTitle: string,
  secondTitle: string,
  call: Answer,
  picture?: string,
  scale?: number,
): void {
  openDialog(BigEventDialog, [msg, firstTitle, secondTitle, call, picture, scale], { isModal: true });
}

/** Asks how often an item is to be used or bought. */
export function batchHandleTips00(
  itemRefID: number,
  itemNum: number,
  maxNum: number,
  call: (times: number) => void,
  title: Text = null,
  oneCount = 0,
  isChangeCount = false,
  costId: number | null = null,
  subIconTitle: Text = null,
  subDesc1: Text = null,
  subDesc2: Text = null,
  btnTitle: Text = null,
  isModal = true,
  defaultTimes = 2,
  subIconUrl = '',
  subTotla = 0,
  htmlBtn = false,
  content = '',
): void {
  const item = { itemRefID, itemNum, maxNum, call, isChangeCount, oneCount, costId, defaultTimes };
  const texts = { subIconTitle, title, subDesc1, subDesc2, btnTitle, subIconUrl, subTotla, htmlBtn, content };
  openDialog(ItemBatchHandleTips, { ...item, ...texts }, { isModal });
}

/** Asks for a number. */
export function batchHandleTips01(
  maxNum: number,
  sureCall: (count: number) => void,
  changeCall: ((dialog: unknown, count: number) => void) | null = null,
  title: Text = null,
  subDesc: Text = null,
  btnFullTitle: Text = null,
  isChangeBtnData = false,
  btnSubTitle: Text = null,
  btnSubIconUrl: Text = null,
  btnSubData: number | null = null,
  isModal = true,
): void {
  const button = { btnFullTitle, isChangeBtnData, btnSubTitle, btnSubIconUrl, btnSubData };
  openDialog(ItemBatchHandleTips2, { maxNum, sureCall, changeCall, title, subDesc, ...button }, { isModal });
}

export function batchHandleTips03(param: BatchTips3Param, look: Look = {}): void {
  openDialog(ItemBatchHandleTips3, param, look);
}

export function batchHandleTips04(param: BatchTips4Param, look: Look = {}): void {
  openDialog(ItemBatchHandleTips4, param, look);
}
