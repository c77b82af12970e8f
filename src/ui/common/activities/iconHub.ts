import { ResPath } from '../../../core/resPath';
import { funcHasOpen, getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { services } from '../../../framework/services';
import type { Composite } from '../../framework/composite';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import type { PageArgsVO } from '../../framework/pageArgs';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { InnerActivityParam, InnerIcon, InnerIconList } from './innerIcons';

const View = layout(PageNewActivity, 'InnerActivityMain', { icons: 'm_iconList', panel: 'm_panel' });

/** The icons of those functions that are open. */
export const openIcons = (functions: readonly (readonly [id: number, icon: string])[]): InnerIcon[] =>
  functions
    .filter(([id]) => funcHasOpen(id))
    .map(([id, icon]) => new InnerIcon(id, ResPath.getActivityIcon(icon), getFuncName(id)));

/** A row of functions, and below it the page of the chosen one. Each player has his icons. */
export abstract class IconHub extends page(View) {
  protected abstract makeIcons(): InnerIcon[];
  protected abstract makePage(functionId: number): Composite | undefined;

  private iconList!: InnerIconList;
  private built?: InnerActivityParam;
  /** The function whose page is shown though it has no icon. */
  private unlisted?: number;
  private readonly pages = new Map<number, Composite>();

  private get param(): InnerActivityParam {
    this.built ??= InnerActivityParam.getCommonParam(this.makeIcons());
    return this.built;
  }

  override initLogic() {
    this.iconList = new InnerIconList(this.ui.icons);
    this.listen(services.data.onFuncOpenChange, () => this._setCommon());
    this.listen(services.data.onRPDataChange, () => this.iconList.redraw());
    // Other functions are open for the next player.
    this.forEachPlayer(() => {
      this.built = undefined;
    });
  }

  override onOpen() {
    this.unlisted = undefined;
  }

  override onRemove() {
    this.ui.panel.removeChildren();
  }

  override onDispose() {
    for (const one of this.pages.values()) one.dispose();
    this.pages.clear();
  }

  /** The first argument names a function. */
  override fill(_data: unknown, opening?: PageArgsVO | null) {
    const [wanted] = Array.isArray(opening?.args) ? opening.args : [];
    if (!this.built) {
      const index = this.param.icons.findIndex(icon => icon.funcId === wanted);
      this.param.selectedIndex = Math.max(index, 0);
    }
    this._setCommon();
  }

  private _setCommon(): void {
    const { param, unlisted } = this;
    this.iconList.setDefualIndex(unlisted ? -1 : param.selectedIndex);
    this.iconList.setData(param.icons, (index, icon) => {
      param.selectedIndex = index;
      this.unlisted = undefined;
      this.openPage(icon.funcId);
    });
    if (unlisted) this.openPage(unlisted);
    else if (param.icons.length) this.openPage(param.icons[param.selectedIndex].funcId);
  }

  /** Shows a page that has no icon. Any icon leads back from it. */
  protected openUnlisted(functionId: number): void {
    this.unlisted = functionId;
    this._setCommon();
  }

  private openPage(functionId: number): void {
    const chosen = this.pages.get(functionId) ?? this.makePage(functionId);
    if (!chosen) return;
    this.pages.set(functionId, chosen);
    if (chosen.hasParent) return;
    this.ui.panel.removeChildren();
    this.ui.panel.add(chosen.View!);
  }
}
