/** What the dialog 43 asks to be paid for. */
export class BuyBoxVO {
  callBackFun: ((argument?: unknown) => void) | null = null;
  callbackArgs: unknown = null;
  /** For a revival {timer, qid}; for others [amount, text]. */
  othersArgs: unknown = null;
  needMoney = 0;

  constructor(
    /** 1, 2, 3 (early revival of a world boss), 4 or 6 */
    readonly windowType: number,
    readonly title: string,
    readonly btnTxt: string,
  ) {}
}

export function getBuyBoxVO(windowType: number, title: string, btnTxt: string): BuyBoxVO {
  return new BuyBoxVO(windowType, title, btnTxt);
}
