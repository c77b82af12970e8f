import { ResPath } from '../../../../core/resPath';
import { lang } from '../../../../framework/utils/lang';
import type { ItemInfo } from '../../../../protocol/itemRecords';
import type { Renewal } from '../../../framework/composite';
import { dialog } from '../../../framework/dialog';
import { ItemClick, setCellTap } from '../../../framework/icons/clicks';
import { itemUInil, showItem } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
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

  /** `food` is what may be put in at once, and `missing` the experience for which it is. */
  protected lookForFood(
    food: readonly Stack[],
    places: readonly (Stack | undefined)[],
    missing: number,
    texts: { enough: string; none: string },
  ): void {
    const fits = ({ itemId }: Stack) => places.some(place => !place || place.itemId === itemId);
    this.whyNoMore =
      (missing <= 0 && texts.enough) || (!food.length && texts.none) || (!food.some(fits) && lang('114020'));
  }

  /** Shows the icon, and lets a tap on it act. */
  protected drawStack(
    icon: ItemIcon,
    stack: Pick<Stack, 'itemModelId' | 'num'> | undefined,
    act: () => void,
  ): void {
    if (stack) {
      showItem(icon, stack.itemModelId, stack.num, ItemClick.none);
    } else itemUInil(icon);
    setCellTap(icon, stack && act);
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
