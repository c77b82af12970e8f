/*
 * Decides from the state of the page and its windows whether the runtime's own service button may
 * be seen, and tells the shell only when the answer changes. The state is read anew at each call,
 * so whoever opens or closes something has to call again. The place goes along only when the
 * button appears; a change in the icon row doesn't move a button that is already shown.
 */
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { ScreenConfig } from '../../../core/screenConfig';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import type { HeaderView } from '../mainView';
import type { PageState } from '../pageState';

/** The button for the customer service that a runtime draws itself, beside the platform's icons. */
export class CustomerButton {
  /** What the runtime was told last. */
  private isTTKFButtonShow: boolean | undefined;

  constructor(
    private readonly view: HeaderView,
    private readonly page: PageState,
  ) {}

  /** Shows it while nothing covers the city. */
  setKFButton_TTGAME(): void {
    const { uiSystem } = services;
    const show =
      this.view.isOnStage &&
      this.page.m_Type === 0 &&
      !GameUtils.ChatShow &&
      !uiSystem.getOpeningDialogs().length &&
      !DisplayLayerManager.Instance.pageUI_InShow &&
      !uiSystem.maskUIisShow;
    // The field starts undefined, so the first call gets through even if the answer is false.
    if (show === this.isTTKFButtonShow) return;
    this.isTTKFButtonShow = show;
    if (show) SDKOperate.showKFButton_TTGAME(this.place());
    else SDKOperate.hideKFButton_TTGAME();
  }

  private place() {
    const { m_icons: row } = this.view.m_leftTopCom;
    const { WINDOW_WIDTH, WINDOW_HIGHT, UIPosYForFringe } = ScreenConfig;
    const last = row.children.at(-1);
    const { x, y } = row.localToStage();
    // With icons in the row, x is 24 left of the last one's right edge: an edge at 300 gives 276.
    // An empty row gives its own left edge.
    return {
      x: last ? last.localToStage(last.width).x - 24 : x,
      y,
      stageW: WINDOW_WIDTH,
      stageH: WINDOW_HIGHT,
      offsetY: UIPosYForFringe,
    };
  }
}
