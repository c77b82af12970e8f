import type { DialogType } from '../../framework/dialogTypes';

/** Parts within parts of what a dialog is opened with. */
const MOST_NESTED = 4;

/** Where a dialog stands, in design units. */
export class DialogPosition {
  constructor(
    public x: number,
    public y: number,
  ) {}
}

/** A further, typed parameter of dialogs that take one. */
export class DialogWindowVOInnerParam {}

/** For the reward dialog: another title, and one more line. */
export class InnerParamGetGiftTip extends DialogWindowVOInnerParam {
  title = '';
  tip = '';
}

/** One opening of a dialog: what it shows, how its window looks, what follows. */
export class DialogWindowVO {
  type!: DialogType;
  args: unknown;
  others: unknown;
  /** Where the opening came from; item dialogs choose their variant by it. */
  from!: string;
  /** Whether item dialogs list the ways to get the item. */
  showGetWays!: boolean;
  /** The dialog's answer. */
  callback!: ((...answer: never[]) => void) | null;
  /** 1 closes the topmost dialog first, 2 closes all. */
  isCloseOther!: 0 | 1 | 2;
  /** Whether nothing behind the dialog takes the pointer. */
  isModal!: boolean;
  bgType!: number;
  lucency: boolean | undefined;
  bgAlpha!: number;
  isNotMask!: boolean;
  /** -1, or the number of the rolling background behind the dialog. */
  aniBgNum = -1;
  realXY!: DialogPosition | null;
  offSetXY!: { x: number; y: number } | null;
  isFullScreen!: boolean;
  hasD3effect!: boolean;
  scaleTween!: boolean;
  /** Slides up from the lower edge. */
  upTween!: boolean;
  /** Stays above dialogs that open later. */
  sortingTop!: boolean;
  /** Runs when the dialog closes; `skip` tells that it left for another screen. */
  hideHandler!: ((skip?: boolean) => void) | null;
  /** The hide handler runs however the dialog is closed. */
  forceRunHandler!: boolean;
  performDisplayLater!: boolean;
  innerParam!: DialogWindowVOInnerParam | null;
  /** Called with the window's sorting order once it stands. */
  displayCall!: ((sortingOrder: number) => void) | null;
  /** Opens at once, though its type waits in the queue as a rule. */
  skipOrderOpen!: boolean;
  /** Brings the player back to where he came from: it doesn't open when he goes on to a page instead. */
  leadsBack!: boolean;

  /** For whoever keeps an opening: the original is filled anew for the next of its type. */
  copy(): DialogWindowVO {
    return Object.assign(new DialogWindowVO(), this);
  }

  /**
   * Whether both openings are about the same. One without any subject is like no other.
   */
  isLike(other: unknown): boolean {
    if (this === other) return true;
    if (!(other instanceof DialogWindowVO) || this.type !== other.type) return false;
    const { args } = this;
    return args !== null && args !== undefined && hasSubject(args) && isSame(args, other.args);
  }

  /** Back to how every opening begins. */
  reset(type: DialogType): this {
    return Object.assign(this, {
      type,
      args: null,
      others: null,
      from: '',
      showGetWays: true,
      callback: null,
      isCloseOther: 0,
      isModal: false,
      bgType: 0,
      lucency: undefined,
      bgAlpha: 0,
      isNotMask: false,
      aniBgNum: -1,
      realXY: null,
      offSetXY: null,
      isFullScreen: true,
      hasD3effect: false,
      scaleTween: true,
      upTween: false,
      sortingTop: false,
      hideHandler: null,
      forceRunHandler: false,
      performDisplayLater: false,
      innerParam: null,
      displayCall: null,
      skipOrderOpen: false,
      leadsBack: false,
    });
  }
}

const isObject = (part: unknown): part is object => typeof part === 'object' && part !== null;

const hasSubject = (part: unknown): boolean =>
  isObject(part) ? Object.values(part).some(hasSubject) : typeof part !== 'function';

/** Records and lists are made anew for each opening, so their parts are compared, but for the callbacks. */
export function isSame(one: unknown, other: unknown, depth = MOST_NESTED): boolean {
  if (one === other || (typeof one === 'function' && typeof other === 'function')) return true;
  if (!depth || !isObject(one) || !isObject(other) || one.constructor !== other.constructor) return false;
  const [parts, others] = [new Map(Object.entries(one)), new Map(Object.entries(other))];
  return (
    parts.size === others.size &&
    [...parts].every(([name, part]) => isSame(part, others.get(name), depth - 1))
  );
}
