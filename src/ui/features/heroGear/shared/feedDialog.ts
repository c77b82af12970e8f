import { ResPath } from '../../../../core/resPath';
import { lang } from '../../../../framework/utils/lang';
import type { ItemInfo } from '../../../../protocol/itemRecords';
import { dialog } from '../../../framework/dialog';
import { ItemClick, setCellTap } from '../../../framework/icons/clicks';
import { itemUInil, showItem } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import type { Offer } from '../../../framework/offers';
import type { Renewal } from '../../../framework/showing';
import { PageGodGear } from '../../../packages/PageGodGear';
import type { ItemIcon } from './parts';

const View = layout(PageGodGear, 'FeedDlg', {
  frame: 'm_frame',
  current: 'm_curIcon',
  next: 'm_nextIcon',
  currentText: 'm_curText',
  nextText: 'm_nextText',
  progressTitle: 'm_progressTitle',
  progress: 'm_progress',
  costTitle: 'm_costTitle',
  places: 'm_costs',
  tabBackground: 'm_tabBg',
  tabIcon: 'm_tabIcon',
  tabName: 'm_tabName',
  bag: 'm_bag',
  none: 'm_none',
  price: 'm_price',
  putInAll: 'm_onekeyInput',
  go: 'm_upLevelButton',
});

/** Some of a stack of the bag. */
export type Stack = Pick<ItemInfo, 'itemId' | 'itemModelId' | 'num'>;

/** What is put in so far. */
interface Meal {
  places: readonly (Stack | undefined)[];
  /** The experience that is still needed, and what the player is told when there is enough. */
  missing: number;
  enough: string;
}

/** Why no more of a stack can be put in. */
export function whyFull({ itemId }: Stack, { places, missing, enough }: Meal): string | false {
  const fits = places.some(place => !place || place.itemId === itemId);
  return (missing <= 0 && enough) || (!fits && lang('114020'));
}

/**
 * Gear grows by using up other gear, which the player puts from the bag into a row of places. What the bag offers is read
 * in `refresh`: on a slow line an earlier order may use it up, and what is put in, meanwhile. What is put in begins in
 * `onOpen`, so it stays when the dialog is shown anew.
 */
export abstract class FeedDialog extends dialog(View) {
  /** Once what is put in is being used, the answer closes the dialog, or the lost connection in its place. */
  override renewal: Renewal = 'showsAnew';
  /** Why no more can be put in at once. The whole bag tells that, so `refresh` looks there, and the button asks for this. */
  protected whyNoMore: string | false = false;

  override onOpen() {
    this.renewal = 'showsAnew';
  }

  /** `food` is what may be put in at once. */
  protected lookForFood(food: readonly Stack[], meal: Meal, none: string): void {
    const reasons = food.map(stack => whyFull(stack, meal));
    this.whyNoMore =
      (meal.missing <= 0 && meal.enough) || (!food.length && none) || (reasons.every(Boolean) && reasons[0]);
  }

  /** Shows the icon, and lets a tap on it act. */
  protected drawStack(
    icon: ItemIcon,
    stack: Pick<Stack, 'itemModelId' | 'num'> | undefined,
    act: () => void,
  ): void {
    if (stack) showItem(icon, stack.itemModelId, stack.num, ItemClick.none);
    else itemUInil(icon);
    setCellTap(icon, stack && act);
  }

  /** The same in the bag, from where it may not be put in. */
  protected drawFood(
    icon: ItemIcon,
    { itemModelId, num }: Pick<Stack, 'itemModelId' | 'num'>,
    offer: () => Offer,
  ): void {
    showItem(icon, itemModelId, num, ItemClick.none);
    this.offers(icon, offer);
  }

  protected showTab(picture: string, name: string): void {
    this.ui.tabBackground.url = `${ResPath.sysUrl}jinji_erjicaidan2.png`;
    this.ui.tabIcon.url = `${ResPath.sysUrl}${picture}.png`;
    this.ui.tabName.text = name;
  }

  protected showBag(stacks: readonly unknown[]): void {
    this.ui.bag.items = stacks;
    this.ui.none.visible = !stacks.length;
  }

  protected showProgress(value: number, max: number): void {
    const { progress } = this.ui;
    progress.max = Math.max(max, 1);
    progress.value = Math.min(value, max);
    progress.m_amount.text = `${value}/${max}`;
  }
}
