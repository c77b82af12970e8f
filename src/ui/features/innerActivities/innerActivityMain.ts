import { services } from '../../../framework/services';
import { InnerActivityParam, InnerActivityUtils, InnerIconList } from '../../common/activities/innerIcons';
import { type Composite, createCommand } from '../../framework/composite';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import type { PageArgsVO } from '../../framework/pageArgs';
import { TabbedPage } from '../../framework/pages/tabbedPage';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { MonthlyTargetPage } from './monthlyTargetPage';

const View = layout(PageNewActivity, 'InnerActivityMain', { icons: 'm_iconList', panel: 'm_panel' });

const PAGES: Readonly<Record<number, (new () => Composite) | undefined>> = { 3010: MonthlyTargetPage };

/** The inner activities that have no entrance of their own: their icons, and the page of the chosen one. */
export class InnerActivityMain extends page(View) {
  private iconList!: InnerIconList;
  private built?: InnerActivityParam;
  private readonly pages = new Map<number, Composite>();

  private get param(): InnerActivityParam {
    this.built ??= InnerActivityParam.getCommonParam(InnerActivityUtils.getInnerIcons());
    return this.built;
  }

  initLogic() {
    this.iconList = new InnerIconList(this.ui.icons);
    this.listen(services.data.onFuncOpenChange, () => this._setCommon());
    this.listen(services.data.onRPDataChange, () => this.iconList.redraw());
  }

  onRemove() {
    this.ui.panel.removeChildren();
  }

  onDispose() {
    for (const one of this.pages.values()) one.dispose();
    this.pages.clear();
  }

  /** The first argument names a function. */
  fill(_data: unknown, opening?: PageArgsVO | null) {
    const [wanted] = Array.isArray(opening?.args) ? opening.args : [];
    if (!this.built) {
      const index = this.param.icons.findIndex(icon => icon.funcId === wanted);
      this.param.selectedIndex = Math.max(index, 0);
    }
    this._setCommon();
  }

  private _setCommon(): void {
    const { param } = this;
    this.iconList.setDefualIndex(param.selectedIndex);
    this.iconList.setData(param.icons, (index, icon) => {
      param.selectedIndex = index;
      this.openPage(icon.funcId);
    });
    if (param.icons.length) this.openPage(param.icons[param.selectedIndex].funcId);
  }

  private openPage(functionId: number): void {
    const type = PAGES[functionId];
    if (!type) return;
    const chosen = this.pages.get(functionId) ?? createCommand(type);
    this.pages.set(functionId, chosen);
    if (chosen.hasParent) return;
    this.ui.panel.removeChildren();
    this.ui.panel.add(chosen.View!);
  }
}

export class Page_InnerActivityMain extends TabbedPage {
  protected tabName = (index: number) => (index === 0 ? 'InnerActivityMain' : undefined);
  protected override startTab = () => 0;
}
