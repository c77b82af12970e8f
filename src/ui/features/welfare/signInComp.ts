/*
 * Holds one day of the month's sign-in without drawing it. The owner calls init, sets its handlers
 * and passes taps to onClickItem, which signs in, offers to make up a missed day or shows the
 * item, depending on the status. When the server confirms the day, the status changes and the
 * owner gets the new SignInfo through the reload handler. A handler that isn't set is passed over
 * silently.
 */
import { askServer } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { H5Console } from '../../../framework/h5Console';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { ReqClickSignToClientMsg, ResSignWageResultMsg, type SignInfo } from '../../../protocol/benefits';

export const SignStatus = { closed: 1, signed: 2, today: 3, missed: 4 } as const;
type SignStatus = (typeof SignStatus)[keyof typeof SignStatus];

const SIGNED_IN = 33;

/** One day of the month's sign-in: its reward, and what a tap on it does. */
export class SignInComp {
  private _day = 0;
  private _itemId = 0;
  private _num = 0;
  private _status: SignStatus = SignStatus.closed;
  /**
   * The price from the latest SignInfo, given to the remedy handler for a missed day.
   */
  private _costMoney = 0;
  private onItem?: (itemId: number) => void;
  private onRemedy?: (cost: number, confirm: () => void) => void;
  private onReload?: (day: number, info: SignInfo) => void;

  /**
   * With signsAtOnce a day that is due today is signed right here, as if tapped. The other states
   * are left alone, so no question or item window opens by itself.
   */
  init(day: number, itemId: number, num: number, info: SignInfo, signsAtOnce = false): void {
    this._day = day;
    this._itemId = itemId;
    this._num = num;
    this.loadNewStatus(info);
    if (signsAtOnce && this._status === SignStatus.today) this.onClickItem();
  }

  /**
   * The lists are asked before the date, so a present day that is already done counts as signed.
   * With donedays [1, 2], remedydays [3] and nowday 4, day 2 is signed, day 3 missed, day 4 today
   * and day 5 closed.
   */
  loadNewStatus({ donedays, remedydays, nowday, remedymoney }: SignInfo): void {
    if (donedays.includes(this._day)) this._status = SignStatus.signed;
    else if (remedydays.includes(this._day)) this._status = SignStatus.missed;
    else this._status = this._day === nowday ? SignStatus.today : SignStatus.closed;
    this._costMoney = remedymoney;
  }

  setClickEvent(handler: (itemId: number) => void): void {
    this.onItem = handler;
  }
  setRemedyEvent(handler: (cost: number, confirm: () => void) => void): void {
    this.onRemedy = handler;
  }
  setReloadEvent(handler: (day: number, info: SignInfo) => void): void {
    this.onReload = handler;
  }

  onClickItem(): SignStatus {
    if (this._status === SignStatus.today) this.signIn();
    else if (this._status === SignStatus.missed) this.onRemedy?.(this._costMoney, () => this.signIn());
    else this.onItem?.(this._itemId);
    return this._status;
  }

  get getStatus(): SignStatus {
    return this._status;
  }
  get getItemId(): number {
    return this._itemId;
  }
  get getNum(): number {
    return this._num;
  }
  get getItemName(): string {
    return this.item.q_name;
  }
  get getItemIcon(): string {
    return ResPath.getGoodsIcon(this.item.q_icon_id);
  }
  get ItemQuality(): number {
    return this.item.q_quality;
  }
  get getItemColor(): string {
    return GlobalConst.EquiptColor[this.ItemQuality];
  }

  /**
   * Looked up at each read, so the getters for name, icon and quality follow the latest init.
   */
  private get item() {
    return ItemProtoManager.Instance.getProto(this._itemId);
  }

  private signIn(): void {
    // Held apart from the field, which init may change before the answer comes; request, check and
    // reload then all mean the same day.
    const day = this._day;
    askServer(
      this,
      new ReqClickSignToClientMsg({ dayOfMonth: day }),
      ResSignWageResultMsg,
      ({ SignInfo }) => {
        H5Console.log('signed in', SignInfo);
        // An answer that doesn't list the day as done changes nothing here.
        if (!SignInfo.donedays.includes(day)) return;
        this._status = SignStatus.signed;
        this.onReload?.(day, SignInfo);
      },
    );
    SDKOperate.fireBaseNotify(SIGNED_IN, 'everydaySign', day);
  }
}
