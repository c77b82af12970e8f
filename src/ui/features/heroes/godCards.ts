/*
 * Shows a grid of god cards that can be filtered by element, and leads from a card to its detail
 * page. `fill` sets the tab and then collects the cards; a change of element, order or data goes
 * the same way. `collectCards` filters and sorts into `gods.godCardsData`, and `showCards` hands
 * that list to the grid. The list and `gods.lastIndex` live in a singleton beyond this page, so an
 * index is only good for the list as last collected.
 */
import { tutorial } from '../../../core/tutorial';
import { ALL_ELEMENTS } from '../../../data/config/godTables';
import { q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import { CardSort, type GodCardInfo, GodCardList } from '../../../data/gods/godCards';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodIntroduceParam, IntroduceType } from '../../../data/gods/godIntroduceParam';
import { GodRedPointCtrl } from '../../../data/gods/godRedPointCtrl';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import type { View as ViewOf } from '../../../platform/kit/package';
import * as GodUtils from '../../common/gods/godUtils';
import { HeroClick, setCellTap } from '../../framework/icons/clicks';
import { godItemUI, godItemUIType } from '../../framework/icons/heroIcon';
import { itemUIRedPoint } from '../../framework/icons/marks';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import type { PageArgsVO } from '../../framework/pageArgs';
import { getGodEleIcons } from '../../framework/utils/functionIcons';
import { getEmpyListTip } from '../../framework/utils/itemTexts';
import { link_Click } from '../../framework/utils/links';
import { setGListDrag } from '../../framework/utils/listDrag';
import { uiState } from '../../framework/utils/uiState';
import { CENTRED, TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import { GuideUtils } from '../../main/guide/guideUtils';
import { PageGod } from '../../packages/PageGod';
import { markOwned } from './ownedMark';

const View = layout(PageGod, 'GodCards', {
  tabs: 'm_tabUI',
  cards: 'm_godCardsList',
  sort: 'm_sortCom',
  room: 'm_numClick',
  roomCount: 'm_numTxt',
  unlockedCount: 'm_activitynum',
  link: 'm_icon',
  linkCaption: 'm_iconTxt',
  empty: 'm_empty',
  pantheon: 'm_pantheon',
  mode: 'm_c1',
});
type Cell = ViewOf<(typeof PageGod)['components']['GodCardCell']>;

const TAB_WIDTH = 68;
const FRAMES_BEFORE_DETAIL = 3;
/** The look of an icon that also tells the hero's name. */
const WITH_NAME = 0;
/** What the guide is told when one of the first cards is tapped. */
const GUIDE_CODES = [100016, 100036, 200017, 200018];

const gods = GodDataCtrl.Instance;
const redPoints = GodRedPointCtrl.Instance;

/** The collection: the player's own gods on the page's first tab, the pictures of all gods on its second. */
export class GodCards extends page(View) {
  static readonly REFRESH_GOD_CARDS_PAGE = 'REFRESH_GOD_CARDS_PAGE_MSG';

  /** See `IntroduceType`. */
  private selectPageIndex: number = IntroduceType.ownGod;
  /** The element that is listed. */
  private selectTopIndex = ALL_ELEMENTS;
  /**
   * Used for the player's own gods only; the pictures are put in order by `godCardsSort`, which
   * doesn't get it.
   */
  private m_sortIndex: number = CardSort.level;
  private m_sortTxt = '';
  private tabBar!: TabUI;

  private get showsOwn(): boolean {
    return this.selectPageIndex === IntroduceType.ownGod;
  }

  override initLogic() {
    const { tabs, cards, sort, room, link, linkCaption } = this.ui;
    this.tabBar = new TabUI(tabs);
    this.tabBar.setListAlign(CENTRED);
    this.tabBar.setTabItemWidth(TAB_WIDTH);
    this.tabBar.on(TabUI.MSG_ITEM_CHANGED, this, (element: number) => this.chooseElement(element));
    cards.rows<GodCardInfo>((card, cell, index) => this.drawCard(card, cell, index));
    this.click(sort.m_selectClick, () => this.showSortMenu(!sort.m_sortSelectCom.visible));
    setCellTap(sort.m_sortSelectCom.m_bgOnClick, () => this.showSortMenu(false));
    GodUtils.onRenSortBtn(sort.m_sortSelectCom, (label, kind) => this.chooseSort(label, kind));
    this.click(room, () => GodUtils.openBuyGodBagDlg(() => this.showCount()));
    linkCaption.text = lang('623');
    this.click(link, () => link_Click('panel_401'));
    // Keeps the tab and passes no page arguments, so a refresh never opens a detail page.
    this.listen(GodCards.REFRESH_GOD_CARDS_PAGE, () => this.fill(this.display, this.selectPageIndex));
    this.listen(services.data.onRPDataChange, this.leadToPantheon);
    // What was done elsewhere may be answered only now. The detail page pages through the cards as they are.
    this.listen(services.data.onChangGod, () => {
      if (!services.uiSystem.hasDialogOpening(DialogWindowType.GodInfoPage))
        this.nextFrame(this.selectGodCards);
    });
  }

  /**
   * Kind and label belong together: `collectCards` sorts by the one and writes the other, so both
   * are reset here, just as `chooseSort` sets both.
   */
  override onOpen() {
    this.m_sortIndex = CardSort.level;
    this.m_sortTxt = lang('idealv');
  }

  override onDisplay() {
    this.leadToPantheon();
  }

  private leadToPantheon() {
    this.leadTo(this.ui.pantheon, PageUIType.pantheon, 0);
  }

  /** Makes a button the way to the function that lives on a tab of a page, if the game has one. */
  private leadTo(button: typeof this.ui.pantheon, pageType: number, tab: number) {
    // Without an entry in the config the button disappears. With one it shows even while the
    // function is still closed, and only the red point waits until it is open.
    const target = q_funcopen_ProtoManger.Instance.getProtobyType(pageType, tab);
    button.visible = !!target;
    if (!target) return;
    const { FuncOpenData, RPData } = services.data;
    button.title = target.q_title;
    button.m_rp.visible = FuncOpenData.funcHasOpen(target.q_id) && RPData.hasRP(target.q_id);
    this.click(button, () => link_Click(`panel_${target.q_id}`));
  }

  override fill(_data?: unknown, tab?: number, pageArgs?: PageArgsVO | null) {
    // A call without a tab changes nothing, so what was shown last stays.
    if (tab === undefined) return;
    const { mode, cards, sort, room } = this.ui;
    // The tab's number is also the index of the view's mode and is compared with `IntroduceType`,
    // so the three numberings have to agree.
    this.selectPageIndex = mode.selectedIndex = tab;
    setGListDrag(cards);
    sort.touchable = room.touchable = this.showsOwn;
    // The flag works once: whoever sets it gets all elements at the next fill. Otherwise the
    // chosen element stays, also when the player goes from one tab to the other.
    if (uiState.isInitTopIndex) this.selectTopIndex = ALL_ELEMENTS;
    uiState.isInitTopIndex = false;
    this.tabBar.update(new TabUIParam(this.selectTopIndex, getGodEleIcons()));
    this.showSortMenu(false);
    this.selectGodCards();
    if (pageArgs) this.followArguments(pageArgs);
  }

  /**
   * Only the grid is emptied; `gods.godCardsData` stays as it was collected.
   */
  override onRemove() {
    this.ui.cards.items = [];
  }

  /** The opener may name a card, and the tab on which its detail page is to open. */
  private followArguments(pageArgs: PageArgsVO) {
    // `[3]` opens the fourth card and `[3, 1]` does so on tab 1 of its detail page. `[-1]`, or
    // anything that isn't an array, opens nothing.
    const [index, target]: unknown[] = Array.isArray(pageArgs.args) ? pageArgs.args : [];
    if (typeof index !== 'number' || index < 0) return;
    // Taken out of the shared object, so that another fill with the same arguments doesn't open
    // the detail page again.
    pageArgs.args = null;
    // `selectGodCards` leaves filling the grid to the next frame, so the detail page waits a
    // little longer than that.
    clock.frameOnce(FRAMES_BEFORE_DETAIL, this, () =>
      this._showGodDetailByIndex(index, typeof target === 'number' ? target : undefined),
    );
  }

  private chooseElement(element: number) {
    this.selectTopIndex = element;
    this.ui.cards.scrollPane.scrollToStart();
    this.showSortMenu(false);
    this.selectGodCards();
  }

  private chooseSort(label: string, kind: number) {
    this.m_sortTxt = label;
    this.m_sortIndex = kind;
    this.showSortMenu(false);
    // A new order changes neither which cards are listed nor how many, so the count is left alone
    // and the grid is filled at once.
    this.collectCards();
    this.showCards();
  }

  private showSortMenu(isOpen: boolean) {
    const { m_sortSelectCom: menu, m_selectArrow: arrow } = this.ui.sort;
    menu.visible = isOpen;
    arrow.rotation = isOpen ? 180 : 0;
  }

  private selectGodCards() {
    this.collectCards();
    this.nextFrame(this.showCards);
    // Reads the list that `collectCards` has just stored, so it must come after it, but it needn't
    // wait for the grid.
    this.showCount();
  }

  /** The detail page pages through the same cards. */
  private collectCards() {
    const cards = this.getSelectJobData(this.showsOwn ? gods.godCardInfos : gods.godPics);
    gods.godCardsData = this.showsOwn
      ? GodCardList.godSort(cards, this.m_sortIndex)
      : GodCardList.godCardsSort(cards);
    this.ui.sort.m_selectTxt.text = this.m_sortTxt;
  }

  private getSelectJobData(cards: readonly GodCardInfo[]): GodCardInfo[] {
    return cards.filter(({ modelId }) => {
      const model = GodUtils.getGodProto(modelId);
      // A card whose model the config doesn't know is dropped on both tabs. A model with `q_lock`
      // 1 is hidden among the pictures only; a player who owns such a god still finds him on the
      // first tab.
      if (!model || (!this.showsOwn && model.q_lock === 1)) return false;
      return this.selectTopIndex === ALL_ELEMENTS || this.selectTopIndex === model.q_troopId;
    });
  }

  private showCards() {
    GuideUtils.handleGodCardsPos(gods.godCardsData);
    this.ui.cards.items = gods.godCardsData;
    this.ui.empty.text = getEmpyListTip(gods.godCardsData.length);
  }

  private showCount() {
    const cards = gods.godCardsData;
    if (this.showsOwn) {
      this.ui.roomCount.text = `${cards.length}/${gods.godBagMax}`;
      return;
    }
    const unlocked = cards.filter(card => gods.hasGods.includes(card.modelId)).length;
    // Green from the first unlocked model on: 3 of 40 gives a green 3 before the /40, and 0 of 40
    // a white 0.
    const color = unlocked ? '00FF00' : 'FFFFFF';
    this.ui.unlockedCount.ubb = `${lang('unlock_2')}\u00a0[color=#${color}]${unlocked}[/color]/${cards.length}`;
  }

  private drawCard(card: GodCardInfo, cell: Cell, index: number) {
    const { m_item: icon, m_lock: lock, m_fights: fights } = cell;
    // A card whose `godId` is 0 is drawn like a picture even on the first tab: from the card's own
    // level and star, and without the marks for locked and fighting.
    const isOwn = this.showsOwn && card.godId > 0n;
    lock.visible = isOwn && card.isLock === 1;
    fights.visible = isOwn && services.data.WarTeamData.fighters.includes(card.godId);
    if (isOwn) {
      godItemUI(icon, { modelId: card.modelId, godId: card.godId, click: HeroClick.none });
      godItemUIType(icon, WITH_NAME);
      itemUIRedPoint(icon, redPoints.getGodIconRedPoint(gods.getGodPicByGodId(card.godId)));
    } else {
      godItemUI(icon, {
        modelId: card.modelId,
        click: HeroClick.none,
        level: card.level,
        starCnt: card.star,
      });
      godItemUIType(icon, WITH_NAME);
      markOwned(icon, !card.grayed);
      itemUIRedPoint(icon, redPoints.hasGodIntroducePicRp(card.modelId));
    }
    // The name follows the place in the list, not the god: after another sorting `card0` is
    // whoever comes first then.
    cell.name = `card${index}`;
    setCellTap(cell, () => {
      this.playBtnSound();
      gods.lastIndex = index;
      this.showGodDetail(card);
      // Only the first four places have a code, so a tap on index 3 still tells the guide and one
      // on index 4 doesn't. It goes by place, whichever god stands there.
      if (index < GUIDE_CODES.length) tutorial.guide?.triggerGuideByCodeModel(GUIDE_CODES[index]);
    });
  }

  private showGodDetail({ godId, modelId, star }: GodCardInfo) {
    // The picture of a single god may have been shown meanwhile.
    if (!gods.godCardsData.length) this.collectCards();
    // A picture has no god of the player behind it, so the detail page gets the model and the star
    // instead of an id.
    if (!this.showsOwn) {
      GodUtils.openGodInfoPanel(
        GodIntroduceParam.getGodCardsParam(IntroduceType.picture, modelId, null, star),
      );
      return;
    }
    // Looked up anew, because the card may be older than the player's list of gods. If the god has
    // gone since, the tap opens nothing.
    const god = gods.getGodPicByGodId(godId);
    if (god)
      GodUtils.openGodInfoPanel(GodIntroduceParam.getGodCardsParam(IntroduceType.ownGod, god.modelId, godId));
  }

  /**
   * The index is resolved when the delay is over, against the list as it is then, and one past its
   * end opens nothing. Unlike a tap, this makes no sound and tells the guide nothing, but it can
   * name the tab of the detail page.
   */
  private _showGodDetailByIndex(index: number, target?: number) {
    const card = gods.godCardsData[index];
    if (!card) return;
    gods.lastIndex = index;
    GodUtils.openGodInfoPanel(
      GodIntroduceParam.getGodCardsParam(this.selectPageIndex, card.modelId, card.godId, null, target),
    );
  }
}
