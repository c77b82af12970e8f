/*
 * Shows the bag as a list of cells, with tabs above the choice of items and buttons that depend on
 * the tab. `refresh` does the drawing: it stores the tab's items in `shown` and sets the number of
 * cells, and `drawCell` then reads `shown` by index. A tap on a tab goes to `choose`, which stores
 * the tab and calls `fill`, and this puts the refresh off to the next frame. `m_choosed` is the
 * one record of the tab, which the tab bar, the buttons and the count follow.
 */
import { fights } from '../../../core/fights';
import { ResPath } from '../../../core/resPath';
import { getItemRedPoint } from '../../../data/nodes/bag/itemRedPoint';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import type { View as ViewOf } from '../../../platform/kit/package';
import type { ItemInfo } from '../../../protocol/itemRecords';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUI, itemUInil } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { getEmpyListTip } from '../../framework/utils/itemTexts';
import { setGListDrag } from '../../framework/utils/listDrag';
import { setTextScale } from '../../framework/utils/styling';
import { TabItemInfo, TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import type { CommonCom } from '../../packages/CommonCom';
import { PageBag } from '../../packages/PageBag';
import { bagTabs, itemsOfTab } from './bagOrder';

const View = layout(PageBag, 'Bag', {
  picture: 'm_HeadBg',
  items: 'm_Items',
  tabs: 'm_tabUI',
  count: 'm_numTxt',
  empty: 'm_empty',
  sellGear: 'm_sellButton',
  sellArtifacts: 'm_sellButton2',
  artifactBook: 'm_godArtifactButton',
  armBook: 'm_godArmBtn',
  buttons: 'm_c1',
});
type Cell = ViewOf<(typeof CommonCom)['components']['ItemIconCom']>;

/**
 * These are positions in `bagTabs`, so a tab that moves there has to move here too.
 */
const Tab = { all: 0, gear: 3, artifacts: 4, arms: 5 } as const;
/** Where the list ends, from the upper edge of the buttons. */
const listEnd = { aboveButtons: -28, withoutButtons: 100 } as const;
/**
 * The first argument of BatchSellDlg, which passes it on to the bag's data as the kind to sell.
 */
const Batch = { gear: 1, artifacts: 2 } as const;

/** What the player has, tab by tab, and what can be done with much of it at once. */
export class BagPage extends page(View) {
  private m_choosed: number = Tab.all;
  private shown: readonly ItemInfo[] = [];
  private tabBar!: TabUI;

  override initLogic() {
    const { picture, items, tabs, sellGear, sellArtifacts, artifactBook, armBook } = this.ui;
    picture.url = `${ResPath.UIPath}beibao_tu1.jpg`;
    items.itemRenderer = (index, cell) => this.drawCell(index, cell as Cell);
    // A cell that the list takes back is emptied, so it doesn't keep its last item.
    items.recycled = (_, cell) => emptyCell(cell as Cell);
    this.tabBar = new TabUI(tabs);
    this.tabBar.setListAlign(1);
    this.tabBar.setTabItemWidth(74);
    this.tabBar.on(TabUI.MSG_ITEM_CHANGED, this, (index: number) => this.choose(index));

    sellGear.title = sellArtifacts.title = lang('103024');
    artifactBook.title = lang('106102');
    setTextScale(artifactBook, 230);
    armBook.title = lang('114001');
    sellArtifacts.m_c1.selectedPage = artifactBook.m_c1.selectedPage = 'blue';
    this.click(sellGear, () => openDialog(DialogWindowType.BatchSellDlg, [Batch.gear]));
    this.click(sellArtifacts, () => openDialog(DialogWindowType.BatchSellDlg, [Batch.artifacts]));
    this.click(artifactBook, () => openDialog(DialogWindowType.GodArtifactPicInfoDialog));
    // The tab is looked at when the button is pressed, so the book opens only while the arms are
    // chosen.
    this.click(armBook, () => {
      if (this.m_choosed === Tab.arms) openDialog(DialogWindowType.GodArmPicInfoDlg);
    });
  }

  override onOpen() {
    this.m_choosed = Tab.all;
  }

  override onDisplay() {
    // At once, and not with the items: the player may choose a tab before those are there.
    this.showTabs();
    this.ui.items.scrollPane.scrollToStart();
    setGListDrag(this.ui.items);
    const { RotateBoxNode } = services.data;
    const box = RotateBoxNode.getData();
    if (box.hasRotateBox()) RotateBoxNode.reqTurntableBoxPanel(box.data.turntableId);
  }

  override fill() {
    this.nextFrame(() => this.refresh());
  }

  override refresh() {
    const { items, empty } = this.ui;
    this.showTabs();
    // Must be stored before the number of cells is set, since the cells are drawn from it. With
    // 100 places and 30 items there are 100 cells, 70 of them empty; with 120 items there are 120.
    this.shown = itemsOfTab(services.data.BagPack, this.m_choosed);
    // Rewards can fill the bag beyond its capacity.
    items.numItems = Math.max(services.data.CharactorAllInfo.cellnum, this.shown.length);
    // The tip goes by the items of the chosen tab, so it can appear although the bag holds other
    // things.
    empty.html = warpColorStr(GlobalConst.DEEP_RED, getEmpyListTip(this.shown.length));
    this.showButtons();
  }

  private showTabs() {
    const tabs = bagTabs.map(({ icon }) => new TabItemInfo(`${ResPath.sysUrl}${icon}.png`));
    this.tabBar.update(new TabUIParam(this.m_choosed, tabs));
  }

  /** Tabs whose items can be sold at once, or have a book, have their buttons. */
  private showButtons() {
    const { buttons, count } = this.ui;
    // Maps a tab to the page of its buttons. Tabs that aren't named here get page 0, which
    // `fitList` takes to mean no buttons.
    const own: Partial<Record<number, number>> = { [Tab.gear]: 1, [Tab.artifacts]: 2, [Tab.arms]: 3 };
    buttons.selectedIndex = own[this.m_choosed] ?? 0;
    // Only after the page was set, because the height of the list depends on it.
    this.fitList();
    const { BagPack, CharactorAllInfo } = services.data;
    // Counts the whole bag and not the tab's items, which is why it is written only on the first
    // tab.
    const held = `${warpColorStr(GlobalConst.DEEP_GREEN, BagPack.length)}/${CharactorAllInfo.cellnum}`;
    count.html =
      this.m_choosed === Tab.all ? `${warpColorStr(GlobalConst.BLUE_GRAY, lang('BagNum'))} ${held}` : '';
  }

  override onResize() {
    super.onResize();
    this.fitList();
  }

  /**
   * With the sell button at 900 and the list at 200, the list is 900 - 200 - 28 = 672 high above
   * buttons, and 900 - 200 + 100 = 800 without them. It has to run again whenever the page of the
   * buttons or the layout changes.
   */
  private fitList() {
    const { items, sellGear, buttons } = this.ui;
    items.height =
      sellGear.y - items.y + (buttons.selectedIndex ? listEnd.aboveButtons : listEnd.withoutButtons);
  }

  private drawCell(index: number, cell: Cell) {
    const item = this.shown[index];
    // Cells beyond the last item are the free places of the bag.
    if (!item) {
      emptyCell(cell);
      return;
    }
    itemUI(cell, item.itemModelId, { itemId: item.itemId, click: ItemClick.inBag });
    cell.m_red_point.visible = getItemRedPoint(item);
    // The cell may have been an empty one before, which `emptyCell` left half faded.
    cell.alpha = 1;
  }

  private choose(tab: number) {
    // A message that only repeats the current tab must not scroll the list back or draw it again.
    if (tab === this.m_choosed) return;
    this.m_choosed = tab;
    this.ui.items.scrollPane.scrollToStart();
    this.fill();
  }

  override onRemove() {
    this.ui.items.numItems = 0;
    this.ui.buttons.selectedIndex = 0;
    // Without a fight centre or a `hookFight` the call is skipped.
    fights.center?.hookFight?.onReSelectGods();
  }
}

function emptyCell(cell: Cell): void {
  itemUInil(cell);
  cell.alpha = 0.6;
}
