import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { ScreenConfig } from '../../../core/screenConfig';
import { playSound, SoundType } from '../../../core/soundType';
import { tutorial } from '../../../core/tutorial';
import { Dictionary } from '../../../framework/dictionary';
import { H5Console } from '../../../framework/h5Console';
import { Message } from '../../../framework/message';
import type { PageType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import type { SignalBase } from '../../../framework/signal';
import { UIMsgType } from '../../../framework/uiMsgType';
import type { View as ViewOf } from '../../../platform/kit/package';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { CommonCom } from '../../packages/CommonCom';
import { Composite } from '../composite';
import { layout } from '../layout';
import { neighbours } from '../neighbours';
import { PageArgsVO } from '../pageArgs';
import { pages, rulesOfPage } from '../registry';
import { showFuncOpenTip, showHelpDialog } from '../utils/confirmations';
import { playUIOpenAnimation } from '../utils/openingMotion';
import { getPageMenu } from '../utils/pageMenus';
import { coverHead } from '../utils/placing';
import { uiState } from '../utils/uiState';
import { type ChangeName, type FrameRules, type PageTitle, titleOfTab, USUAL_MONEYS } from './frameRules';
import { drawTitle } from './headTitle';
import { drawMoney, fillMoneys, openMoneySource } from './moneyRow';
import { createPage, PageComposite } from './pageComposite';
import { closedBy, type FootTab, footTabs } from './pageFooter';
import { leavePage } from './pageLeaving';
import { type LeftPage, type Place, wayBackFrom } from './wayBack';

const View = layout(CommonCom, 'PageFrame', { head: 'm_Head', area: 'm_MShow', foot: 'm_Foot' });
type FootRow = ViewOf<(typeof CommonCom)['components']['IconFoot']>;

/** What the tutorial is told when a tab is chosen. */
const guideCodes: Readonly<Record<number, number>> = { 1: 200001, 2: 100074, 3: 200030 };

/** The frame around every page but the main page and the main city: head, moneys, tabs, and the way out. */
export class PageCmd extends Composite<ReturnType<typeof View.parts>> {
  static Instance: PageCmd | null = null;
  /** Shows held items in the head in place of the page's moneys; null brings those back. */
  static readonly updateMoney = 'updateMoney';

  private _displayData: PageType | -1 = -1;
  private _pageArgsVO: PageArgsVO | null = null;
  private readonly _viewPool = new Dictionary<number, Composite>();
  private _currentPage: Composite | null = null;
  /** The tab. Below 0 the first is meant. */
  private _currentPageNum = 0;
  /** The page that was shown last. */
  private closed: LeftPage | null = null;
  private _menuName: readonly string[] = [];
  private _HelpKey = 0;
  /** What the page shows in the place of its moneys. */
  private heldItems: readonly SimpleItem[] | null = null;
  private tabs: readonly FootTab[] = [];

  override init(): void {
    PageCmd.Instance = neighbours.frame = this;
    this.build(View);
  }

  override initLogic(): void {
    const { head, foot } = this.ui;
    this.clickSilently(head.m_LeavePageBox, () => this.CloseView());
    this.click(head.m_wenhaoBox, () => this.showHelp());
    foot.m_FootItems.item = 'CommonCom/IconFoot';
    foot.m_FootItems.arrange({ foldHidden: true });
    foot.m_FootItems.rows<FootTab>((tab, row) => this.renderListItem(tab, row as FootRow));
    foot.m_FootItems.on('itemClick', row => this.onMenuClick(row as FootRow));

    this.MsgDispatcher.addListener(Message.CHANGE_ACCOUNT, this, this.forgetPlayer);
    this.listen('BuySourceData', () => this.getHeadMoneyInfo());
    this.listen(PageCmd.updateMoney, (items: readonly SimpleItem[] | null) => this.showItems(items));
  }

  /** Until the server has answered, the next player would see in the pages what the last one had. */
  private forgetPlayer(): void {
    this.closed = null;
    for (const page of this._viewPool.values()) page.dispose();
    this._viewPool.clear();
  }

  // ---- showing a page

  /** The arguments come first, for they may still name another tab. All else follows from them, the tab and the page. */
  override performDisplay(type?: PageType, args?: unknown): void {
    if (this.isDispose || !this.View?.isOnStage || type === undefined || type === this._displayData) return;
    const page = this.hosted(type);
    if (!page) return;
    this._currentPage?.View?.removeSelf();
    const rules = rulesOfPage(type);
    this._displayData = type;
    this._pageArgsVO = this.withWayBack(type, args instanceof PageArgsVO ? args : null);
    if (this._pageArgsVO) rules.prepare?.(this._pageArgsVO);
    const names = this.tabNames(type);
    this.selectTab(this._pageArgsVO?.openFootIndex ?? 0);
    this._currentPage = page;
    this.ui.head.visible = !rules.hasOwnHead;
    this.footerInit(type, names);
    this.ui.foot.m_FootItems.scrollTo(Math.max(this._currentPageNum, 0));
    this.addNotify(type);
    if (rules.whileShown) this.own(rules.whileShown());
    this.setTitle(type);
    this.setBackground();
    this.followAnswers();
    const show = () => {
      this.ui.area.add(page.View!);
      page.performDisplay(this.getInfo(type), this._pageArgsVO);
    };
    if (this._pageArgsVO?.comeBack) this._pageArgsVO.comeBack(show);
    else show();
    this.getHeadMoneyInfo();
    this._pageArgsVO?.openPageCb?.();
  }

  /** What the page shows may have changed. It stays on the tab that the player has chosen since. See `renew`. */
  showAnew(): void {
    const page = this._currentPage;
    const type = this._displayData;
    if (!page || page.renewal === 'goesOn') return;
    const args = this.ownArgs();
    this.keepTab();
    page.renew(() => page.performDisplay(this.getInfo(type), args));
    this.footerInit(type);
    if (this.rules.changesRedraw?.includes('title')) this.setTitle(type);
  }

  /** What was asked before the page, or a tab of it, opens may still change what it shows. */
  private followAnswers(): void {
    neighbours.followAnswers?.(() => this.showAnew());
  }

  /** The tab that the player has chosen may have gone, as all those of a guild do when he is expelled. */
  private keepTab(): void {
    const { prepare } = this.rules;
    if (!prepare) return;
    const args = this.ownArgs();
    args.openFootIndex = this._currentPageNum;
    prepare(args);
    this.selectTab(args.openFootIndex);
  }

  /** Links and ways to an item lead back to the tab that is shown. */
  private selectTab(index: number): void {
    this._currentPageNum = DisplayLayerManager.Instance.pageInShowUIFoot = index;
  }

  /** Also of a page that was opened without any: what fills it again asks for the tab that stands there. */
  private ownArgs(): PageArgsVO {
    this._pageArgsVO ??= new PageArgsVO(this._currentPageNum);
    return this._pageArgsVO;
  }

  private hosted(type: number): Composite | undefined {
    const known = this._viewPool.get(type);
    if (known) return known;
    const pageClass = pages.get(type);
    if (!pageClass) {
      H5Console.error(`page ${type} has no class`);
      return undefined;
    }
    const page = createPage(pageClass);
    this._viewPool.set(type, page);
    return page;
  }

  getInfo(type: number): unknown {
    const { info } = rulesOfPage(type);
    return info ? info(services.data, this._currentPageNum) : services.data.CharactorInfo;
  }

  private get rules(): FrameRules {
    return rulesOfPage(this._displayData);
  }

  /** What the showing follows ends when the frame leaves, or hosts another page. */
  private addNotify(type: number): void {
    this.follow('onFuncOpenChange', () => this.drawFoot());
    this.follow('onRPDataChange', () => this.drawFoot());
    // Some moneys are items.
    for (const name of ['onChangeCharactorInfo2', 'onChangeBagPack'] as const) {
      this.follow(name, () => this.getHeadMoneyInfo());
    }
    const { changes = [], moneyChanges = [], footEvents = [] } = rulesOfPage(type);
    for (const name of changes) this.follow(name, change => this.updateDisplay(type, change));
    for (const name of moneyChanges) this.follow(name, () => this.getHeadMoneyInfo());
    for (const event of footEvents) this.listen(event, () => this.drawFoot());
  }

  private follow(name: ChangeName, fn: (change?: unknown) => void): void {
    const signal = services.data[name] as unknown as SignalBase<unknown[]> | undefined;
    if (signal) this.listen(signal, fn);
  }

  /** Pages made of tabs have one for each tab, and send it themselves. */
  private setBackground(): void {
    const { background = '', isStill } = this.rules;
    if (background === null || this._currentPage instanceof PageComposite) return;
    this.sendUIMsg(UIMsgType.background, background, { AniBg: !isStill });
  }

  private updateDisplay(type: number, change: unknown): void {
    if (!this._currentPage || type !== this._displayData) return;
    this.keepTab();
    this._currentPage.performDisplay(this.getInfo(type), this._pageArgsVO, change);
    if (this.rules.changesRedraw?.includes('foot')) this.footerInit(type);
    if (this.rules.changesRedraw?.includes('title')) this.setTitle(type);
    this.getHeadMoneyInfo();
  }

  // ---- the foot

  private tabNames(type: number): readonly string[] {
    const names = getPageMenu(type);
    return rulesOfPage(type).tabNames?.(names, this._pageArgsVO) ?? names;
  }

  footerInit(type: number, names = this.tabNames(type)): void {
    this._menuName = names;
    this.drawFoot();
    this.getHeadMoneyInfo();
  }

  private drawFoot(): void {
    const { foot } = this.ui;
    this.tabs = footTabs(this._displayData, this._menuName, this._pageArgsVO);
    foot.visible = foot.touchable = this.tabs.length > 0;
    foot.m_FootItems.items = this.tabs;
  }

  private renderListItem(tab: FootTab, row: FootRow): void {
    row.data = tab.index;
    row.visible = tab.isShown;
    row.m_Choose.visible = tab.index === Math.max(this._currentPageNum, 0);
    row.m_icon.url = tab.icon;
    row.m_menuName.text = tab.name;
    row.m_lock.visible = !tab.isOpen;
    row.m_RP.visible = tab.hasRP;
  }

  private onMenuClick(row: FootRow): void {
    const index = Number(row.data) || 0;
    const tab = this.tabs.find(one => one.index === index);
    if (guideCodes[index]) tutorial.guide?.triggerGuideByCodeModel(guideCodes[index]);
    if (!tab) return;
    const closed = closedBy(this._displayData, tab);
    if (closed === undefined) this.changeTab(index);
    else showFuncOpenTip(closed);
  }

  private changeTab(index: number): void {
    const before = this._currentPageNum;
    const args = this.ownArgs();
    if (index !== before) {
      this.selectTab(index);
      // for the collection of heroes, whichever page this is
      uiState.isInitTopIndex = true;
    }
    args.openFootIndex = index;
    this.followAnswers();
    this.rules.onTabChange?.(before, index, args);
    this.ui.foot.m_FootItems.redraw();
    if (this._currentPage instanceof PageComposite) this._currentPage.changePage(index, args);
    else if (this._currentPage) {
      this._currentPage.isFirstFill = true;
      this._currentPage.performDisplay(this.getInfo(this._displayData), args);
    }
    if (this._currentPage?.View) playUIOpenAnimation(this._currentPage.View, 0);
    this.setTitle(this._displayData);
    this.getHeadMoneyInfo();
    playSound(SoundType.OPEN_PAGE);
  }

  // ---- the head

  setTitle(type: number): void {
    const tab = this._currentPageNum;
    this.setTitleByFuncKey(rulesOfPage(type).title?.(tab, this._pageArgsVO) ?? titleOfTab(type, tab));
  }

  setTitleByFuncKey(title: PageTitle): void {
    this._HelpKey = title.helpkey;
    drawTitle(this.ui.head, title);
  }

  private showHelp(): void {
    if (this.rules.showHelp) this.rules.showHelp();
    else if (this._HelpKey > 0) showHelpDialog(this._HelpKey);
  }

  getHeadMoneyInfo(): void {
    if (this.heldItems) {
      this.fillHead(this.heldItems.map(held => ({ id: held.itemModelId, held })));
      return;
    }
    if (!this._currentPage) return;
    const { moneys = USUAL_MONEYS } = this.rules;
    const shown = typeof moneys === 'function' ? moneys(this._currentPageNum, this._pageArgsVO) : moneys;
    if (shown) this.showMoney(...shown);
  }

  showMoney(...ids: readonly number[]): void {
    this.fillHead(ids.map(id => ({ id })));
  }

  private showItems(items: readonly SimpleItem[] | null): void {
    this.heldItems = items;
    this.getHeadMoneyInfo();
  }

  private fillHead(moneys: readonly { id: number; held?: SimpleItem }[]): void {
    fillMoneys(this.ui.head.m_list_money, moneys, ({ id, held }, row) => {
      drawMoney(row, id, held);
      this.click(row, () => openMoneySource(id));
    });
  }

  // ---- the way out

  /** The leave button. */
  CloseView(): void {
    playSound(SoundType.CLOSE);
    if (!this.rules.keepsPlayer?.(this._currentPageNum, this._currentPage)) leavePage(this._pageArgsVO);
  }

  wayBackFrom(next: PageType, args: PageArgsVO): readonly Place[] | null {
    const { shown } = this;
    return shown && wayBackFrom(next, args, shown);
  }

  /** A page that is shown again after something has closed it, such as a fight, keeps the way back that it had. */
  private withWayBack(type: PageType, args: PageArgsVO | null): PageArgsVO | null {
    // Behind a hero over the town lies the town, not the page that was closed before.
    const before = !args?.cover && this.closed?.type === type ? this.closed : null;
    const wayBack = args?.wayBack ?? wayBackFrom(type, args ?? new PageArgsVO(), before);
    return args || wayBack.length ? Object.assign(args ?? new PageArgsVO(), { wayBack }) : null;
  }

  /** Nothing brings the page again that was closed last. */
  forgetWayBack(): void {
    this.closed = null;
  }

  private get shown(): LeftPage | null {
    const type = this._displayData;
    return type === -1 ? null : { type, args: this.ownArgs() };
  }

  /** Leaves the shown page as the leave button does. */
  closePage(): void {
    if (this._displayData >= 0 && this.hasParent) this.CloseView();
  }

  override onRemove(): void {
    this.closed = this.shown ?? this.closed;
    if (this._pageArgsVO && this._currentPage) this._pageArgsVO.comeBack = this._currentPage.keepVisit();
    this._currentPage?.View?.removeSelf();
    this._currentPage = null;
    this._displayData = -1;
    this._pageArgsVO = null;
    this._currentPageNum = 0;
    this.heldItems = null;
  }

  override onResize(): void {
    const { WINDOW_WIDTH, WINDOW_HIGHT, UIPosX, UIPosY } = ScreenConfig;
    const { head, foot } = this.ui;
    this.View?.setSize(720, WINDOW_HIGHT - UIPosY);
    coverHead(head.m_backBg, head.height);
    foot.m_Bg.x = -UIPosX;
    foot.m_Bg.width = WINDOW_WIDTH;
  }
}
