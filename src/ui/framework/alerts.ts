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
  buttonColor: 'gold' | 'blue' | 'grey' = 'gold';
  buttonTouchable = true;
  /** 1 closed, 2 the button. */
  call?: Answer;

  constructor(public contentTxt: string) {}
}

/**
 * Who asks how many of something computes what he offers in a function. It is asked anew whenever the player holds more or
 * less: an earlier order may be answered while he chooses.
 */
export type Offered<Param> = Param & { readonly offer: () => Param };

/** An item of the table that is bought, sold or used. */
export interface ItemBatchHandleTipsArgs {
  itemRefID: number;
  itemNum: number;
  maxNum: number;
  call: (count: number) => void;
  title?: Text;
  /** The price of one: the window shows what all together cost. */
  oneCount?: number;
  /** What is paid with. */
  costId?: number;
  subIconTitle?: Text;
  subDesc1?: Text;
  subDesc2?: Text;
  btnTitle?: Text;
  /** How many are chosen at first: 2, if nothing is said. */
  defaultTimes?: number;
  content?: string;
}

/** How many of something that has one price, or none. */
export interface BatchTips2Args {
  maxNum: number;
  sureCall: (count: number) => void;
  changeCall?: ((dialog: unknown, count: number) => void) | null;
  title?: Text;
  subDesc?: Text;
  btnFullTitle?: Text;
  btnSubTitle?: Text;
  /** What is paid with. */
  costId?: number;
  /** The price of one. */
  btnSubData?: number | null;
}

/** A purchase whose price rises with those already made. */
export class BatchTips3Param {
  max = 0;
  boughtCount = 0;
  /** Of the first purchase, the second and so on; the last holds for all further ones. */
  prices: number[] = [];
  btnTitle?: string;
  /** What is paid with. Without it no price is shown. */
  costId?: number;
  title?: string;
  /** It may depend on the count. */
  subDesc?: string | ((count: number) => string);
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
  /** What is paid with. */
  costId?: number;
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

type Look = Partial<
  Pick<DialogWindowVO, 'isModal' | 'sortingTop' | 'others' | 'hideHandler' | 'forceRunHandler'>
>;
type AlertOptions = Look & Omit<AlertArgs, 'msg' | 'call'>;
type AlertOKOptions = Look & Omit<AlertOKArgs, 'msg' | 'call'>;

export function alert(
  msg: string,
  call?: Answer | null,
  { isModal = true, sortingTop = false, ...args }: AlertOptions = {},
): void {
  openDialog(AlertDialog, { msg, call, ...args }, { isModal, sortingTop });
}

export function alertOK(msg: string, call?: Answer | null, options?: AlertOKOptions): void {
  openDialog(AlertOKDialog, ...withOneButton(msg, call, options));
}

export function alert3(msg: string, call?: Answer | null, options?: AlertOKOptions): void {
  openDialog(AlertOKDialog3, ...withOneButton(msg, call, options));
}

function withOneButton(
  msg: string,
  call: Answer | null | undefined,
  {
    isModal = true,
    sortingTop = false,
    others = null,
    hideHandler = null,
    forceRunHandler = false,
    ...options
  }: AlertOKOptions = {},
): [AlertOKArgs, Look] {
  const { buttonType = 1, showClose = true } = options;
  return [
    { msg, call, ...options, buttonType, showClose },
    { isModal, sortingTop, others, hideHandler, forceRunHandler },
  ];
}

export function alert4(param: Alert4Param): void {
  openDialog(DialogWindowType.Alert4Dlg, [param]);
}

interface ItemQuestion {
  title?: Text;
  cancelTitle?: Text;
  okTitle?: Text;
  isModal?: boolean;
}

/** Asks about an item, of which it shows how many the player has. 0 cancels, 1 confirms. */
export function alertOK2(
  itemId: number,
  msg: string,
  call?: Answer | null,
  { title = null, cancelTitle = null, okTitle = null, isModal = false }: ItemQuestion = {},
): void {
  openDialog(AlertOKDialog2, [itemId, title, msg, cancelTitle, okTitle, call], { isModal });
}

export function norTips(param: NorTipsParam, isModal = false): void {
  openDialog(DialogWindowType.NorTips, [param], { isModal });
}

export function alertItemList1(
  itemDatas: ItemListArgs['itemDatas'],
  options?: Omit<ItemListArgs, 'itemDatas'>,
): void {
  openDialog(DialogWindowType.AlertItemList1, { itemDatas, ...options }, { isModal: true });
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
  offer: () => ItemBatchHandleTipsArgs,
  look: Look = { isModal: true },
): void {
  openDialog(ItemBatchHandleTips, offered(offer), look);
}

/** Asks for a number. */
export function batchHandleTips01(offer: () => BatchTips2Args): void {
  openDialog(ItemBatchHandleTips2, offered(offer), { isModal: true });
}

export function batchHandleTips03(offer: () => BatchTips3Param, look: Look = {}): void {
  const param = offered(offer);
  const { subDesc } = param;
  // Only these words may tell one exchange from another, and functions aren't compared.
  const about = typeof subDesc === 'function' ? subDesc(1) : undefined;
  openDialog(ItemBatchHandleTips3, Object.assign(param, { about }), look);
}

export function batchHandleTips04(offer: () => BatchTips4Param, look: Look = {}): void {
  openDialog(ItemBatchHandleTips4, offered(offer), look);
}

/** A plain record, whose parts show whether the same is asked again: see `isLike` of an opening. */
const offered = <Param extends object>(offer: () => Param): Offered<Param> => ({ ...offer(), offer });
