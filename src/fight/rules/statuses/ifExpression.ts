/**
 * Cuts a short condition text into two sides and a comparison sign, then tests it against a
 * context. The cutting is done once, when the expression is made, so that one expression can be
 * tested with many contexts. Each operand goes through the reader given to setGetPlayerValueFunc,
 * which has to be set before the test if operands are more than plain numbers.
 */
type Pair<Result> = (left: number, right: number) => Result;

/** In the order in which a text is searched for them. */
const COMPARISONS: Readonly<Record<string, Pair<boolean>>> = {
  '<=': (left, right) => left <= right,
  '>=': (left, right) => left >= right,
  '!=': (left, right) => left !== right,
  '<': (left, right) => left < right,
  '=': (left, right) => left === right,
  '>': (left, right) => left > right,
};

const OPERATORS: Readonly<Record<string, Pair<number>>> = {
  '+': (left, right) => left + right,
  '-': (left, right) => left - right,
  '*': (left, right) => left * right,
  '/': (left, right) => left / right,
};

type OperandReader<Context> = (operand: string, context: Context) => number | undefined;

/** One comparison, such as "{self.hp/self.hpMax<0.5}". Each side is worked out strictly from left to right. */
export class IFExpression<Context> {
  private _getPlayerValueFunc: OperandReader<Context> = Number;
  /** Operands and operators by turns. */
  private readonly left: string[];
  private readonly right: string[];

  private constructor(
    readonly _leftStr: string,
    readonly _compareChar: string,
    readonly _rightStr: string,
  ) {
    // The capturing group keeps the operators in the list: "self.hp/self.hpMax" becomes self.hp, /
    // and self.hpMax, with operators at the odd places.
    this.left = _leftStr.split(/([-+*/])/);
    this.right = _rightStr.split(/([-+*/])/);
  }

  /** A text without a comparison sign always holds. */
  static createFromIFStr<Context>(text: string): IFExpression<Context> {
    // The signs of two characters come first, since "a<=b" also contains "<" and would be cut
    // there into a and =b.
    const sign = Object.keys(COMPARISONS).find(candidate => text.includes(candidate));
    if (!sign) return new IFExpression('', '', '');
    const [left, right = ''] = text.replace('{', '').replace('}', '').replace(/\s/g, '').split(sign);
    return new IFExpression(left, sign, right);
  }

  setGetPlayerValueFunc(read: OperandReader<Context>): this {
    this._getPlayerValueFunc = read;
    return this;
  }

  isResultTrue(context: Context): boolean {
    if (!this._compareChar) return true;
    return COMPARISONS[this._compareChar](
      this.compute(this.left, context),
      this.compute(this.right, context),
    );
  }

  private compute(side: readonly string[], context: Context): number {
    // An operand that the reader does not know becomes NaN and makes the whole side NaN; of the
    // comparisons only != then holds.
    let value = this._getPlayerValueFunc(side[0], context) ?? Number.NaN;
    for (let i = 1; i < side.length; i += 2) {
      // There is no precedence: 2+3*4 gives 20, not 14.
      value = OPERATORS[side[i]](value, this._getPlayerValueFunc(side[i + 1], context) ?? Number.NaN);
    }
    return value;
  }
}
