import { ResPath } from '../../../core/resPath';
import { funcHasOpen, getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { services } from '../../../framework/services';
import type { Composite } from '../../framework/composite';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import type { PageArgsVO } from '../../framework/pageArgs';
import { numberIn } from '../../framework/screenArgs';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { InnerActivityParam, InnerIcon, InnerIconList } from './innerIcons';

const View = layout(PageNewActivity, 'InnerActivityMain', { icons: 'm_iconList', panel: 'm_panel' });

/** The icons of those functions that are open. */
export const openIcons = (functions: readonly (readonly [id: number, icon: string])[]): InnerIcon[] =>
  functions
    .filter(([id]) => funcHasOpen(id))
    .map(([id, icon]) => new InnerIcon(id, ResPath.getActivityIcon(icon), getFuncName(id)));

/** A row of the functions that are open, and below it the page of the chosen one. Each player has his choice. */
export abstract class IconHub extends page(View) {
  protected abstract makeIcons(): InnerIcon[];
  protected abstract makePage(functionId: number): Composite | undefined;

  private iconList!: InnerIconList;
  private readonly param = new InnerActivityParam();
  /** The function whose page is shown though it has no icon. */
  private unlisted?: number;
  private readonly pages = new Map<number, Composite>();

  override initLogic() {
    this.iconList = new InnerIconList(this.ui.icons);
    this.listen(services.data.onFuncOpenChange, () => this._setCommon());
    this.listen(services.data.onRPDataChange, () => this.iconList.redraw());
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
    this._setCommon(this.isFirstFill ? numberIn(opening?.args) : undefined);
  }

  /** Goes on with the chosen function if `wanted` isn't there. */
  private _setCommon(wanted?: number): void {
    const { param, unlisted } = this;
    const chosen = param.icons[param.selectedIndex]?.funcId;
    param.icons = this.makeIcons();
    const placeOf = (id?: number) => param.icons.findIndex(icon => icon.funcId === id);
    const place = placeOf(wanted);
    param.selectedIndex = Math.max(place < 0 ? placeOf(chosen) : place, 0);
    this.iconList.setDefualIndex(unlisted ? -1 : param.selectedIndex);
    this.iconList.setData(param.icons, (index, icon) => {
      param.selectedIndex = index;
      this.unlisted = undefined;
      this.openPage(icon.funcId);
    });
    const shown = unlisted ?? param.icons[param.selectedIndex]?.funcId;
    if (shown === undefined) this.ui.panel.removeChildren();
    else this.openPage(shown);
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
