import { GameConfig } from '../../core/gameConfig';
import { running } from '../../core/running';
import { ScreenConfig } from '../../core/screenConfig';
import { services } from '../../framework/services';
import { createView } from '../../platform/kit/build';
import { onTap } from '../framework/buttonEffects';
import { Composite } from '../framework/composite';
import { neighbours } from '../framework/neighbours';
import { PageMain } from '../packages/PageMain';
import { MainFooter } from './buttons/footer';
import { renderItems } from './buttons/functionEntry';
import { getIconParams, shownFirstFunctions, shownFunctions } from './buttons/iconLists';
import { LeftColumn } from './buttons/leftColumn';
import { onClickButton, openWithoutPage } from './buttons/openFunction';
import { MainHeader } from './header/header';
import type { MainPageMode } from './mainPageApi';
import { MainRedPointSystem } from './mainRedPointSystem';
import type { MainIconView, MainView } from './mainView';

const mainCity = 45;

/** The screen to which every other one returns. */
export class PageMainCmd extends Composite<MainView> {
  static Instance: PageMainCmd | null = null;

  m_setGuide = false;
  private m_type: MainPageMode | undefined;
  private header!: MainHeader;
  private footer!: MainFooter;
  private leftColumn!: LeftColumn;

  override init(): void {
    this.ui = createView(PageMain, 'Main');
    this.setView(this.ui);
    PageMainCmd.Instance = this;
    neighbours.mainPage = this as never;
  }

  override initLogic(): void {
    const { m_top, m_footerGroup, m_leftButtons, m_right } = this.ui;
    this.header = new MainHeader(m_top);
    this.footer = new MainFooter(m_footerGroup, onClickButton);
    this.leftColumn = new LeftColumn(m_leftButtons);
    for (const list of [m_leftButtons.m_LeftButton, m_right.m_rightButton]) {
      list.itemRenderer = (index, row) =>
        renderItems(list.items as number[], index, row as MainIconView, onClickButton);
    }
    onTap(m_leftButtons.m_arrow, () => this.leftColumn._onAddIcon());
    this.click(m_footerGroup.m_n322, () => {
      this.m_Type = this.m_Type === 0 ? 1 : 0;
    });
    this.footer.initMainButton();
    const { data } = services;
    this.listen(data.onFuncOpenChange, () => this.onFuncOpenChange());
    this.listen(data.onRPDataChange, () => MainRedPointSystem.Instance.setAllRegRp());
    this.listen(data.onChangeCharactorInfo2, () => this.header.refresh());
    this.listen(data.onChangeSet, () => this.header.refresh());
  }

  override onDisplay(): void {
    running.process?.changeState(GameConfig.StateGameing);
    this.onResize();
    this.m_Type = this.m_type ?? 0;
    this.header.refresh();
  }

  override onRemove(): void {
    this.m_type = undefined;
  }

  get m_Type(): MainPageMode {
    return this.m_type ?? 0;
  }
  set m_Type(mode: MainPageMode) {
    if (mode === this.m_type) return;
    this.m_type = mode;
    this.ui.m_type.selectedIndex = mode;
    this.sendUIMsg(mode === 0 ? 2 : 3, mainCity, mode === 0 ? this.getPageArgsVO() : undefined);
    for (const name of ['officeCom', 'rewardBox', 'bossButton', 'worldMap', 'quickFightIcon'] as const)
      this.ui[`m_${name}`].visible = mode === 1;
    this.onFuncOpenChange();
  }

  onFuncOpenChange(): void {
    const { m_leftButtons, m_right } = this.ui;
    const lists = [
      ['800', '802'],
      ['801', '803'],
      [null, null],
    ][this.m_Type];
    m_right.m_rightButton.items = shownFirstFunctions(getIconParams(lists[0]));
    m_leftButtons.m_LeftButton.items = shownFunctions(getIconParams(lists[1]));
    this.footer.refresh();
    this.leftColumn._setLeftBtnHeight();
  }

  override onResize(): void {
    this.ui.setSize(720, ScreenConfig.WINDOW_HIGHT + ScreenConfig.iPhoneXOffset);
  }

  openWithoutPage(functionId: number): void {
    openWithoutPage(functionId);
  }
  showHookFight(): void {
    this.m_Type = 1;
  }
  showChatPanel(): void {}
  changeKFButton_TTGAME(): void {}
  changeBossGuideActivity(): void {}
  chageMainCityAttackGuide(): void {}
}
