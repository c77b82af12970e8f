import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';
import { stopTweens } from '../../../platform/tween';
import { MainRedPointSystem } from '../mainRedPointSystem';
import type { MainIconView, MainView } from '../mainView';
import type { PageState } from '../pageState';
import { renderItems } from './functionEntry';
import { getIconParams, shownFirstFunctions, shownFunctions } from './iconLists';

/** The texts that name the functions of both lists, by mode. */
const rows = [
  ['800', '802'],
  ['801', '803'],
  [null, null],
] as const;

/** Both lists of function icons: on the right below the pay buttons, and in the left column. */
export class IconColumns {
  _rightbuttonKeys: readonly number[] = [];
  _leftbuttonKeys: readonly number[] = [];
  private readonly _leftTopIcons: List<Component>;
  private readonly _leftbuttonlist: List<Component>;

  constructor(
    view: MainView,
    private readonly page: PageState,
  ) {
    this._leftTopIcons = view.m_right.m_rightButton;
    this._leftbuttonlist = view.m_leftButtons.m_LeftButton;
    this._leftTopIcons.itemRenderer = this.renderer(() => this._rightbuttonKeys);
    this._leftbuttonlist.itemRenderer = this.renderer(() => this._leftbuttonKeys);
  }

  private renderer(ids: () => readonly number[]) {
    return (index: number, entry: Component) =>
      renderItems(ids(), index, entry as MainIconView, id => this.page.onClickButton(id));
  }

  /** Builds both anew: other functions are open, or the page has changed its mode. */
  rebuild(): void {
    const [first, left] = rows[this.page.m_Type];
    // Of both at once: a function may stand in the other list from now on.
    for (const id of [...this._rightbuttonKeys, ...this._leftbuttonKeys])
      MainRedPointSystem.Instance.removeRegRedPoint(id);
    this._rightbuttonKeys = shownFirstFunctions(getIconParams(first));
    this._leftTopIcons.items = this._rightbuttonKeys;
    this._leftTopIcons.fitToRows();
    this._leftbuttonKeys = shownFunctions(getIconParams(left));
    this._leftbuttonlist.items = this._leftbuttonKeys;
  }

  /** Draws the icons of both again: the player has seen an offer. */
  refresh(): void {
    this._leftTopIcons.items = this._rightbuttonKeys;
    this._leftbuttonlist.items = this._leftbuttonKeys;
  }

  /** Draws the icon of a function again, if there is one. */
  redraw(functionId: number): void {
    const at = (list: List<Component>, ids: readonly number[]) => list.rowOf(ids.indexOf(functionId));
    const entry =
      at(this._leftbuttonlist, this._leftbuttonKeys) ?? at(this._leftTopIcons, this._rightbuttonKeys);
    if (entry) renderItems([functionId], 0, entry as MainIconView, id => this.page.onClickButton(id));
  }

  /** Icons rest where they are. */
  stopAnimations(): void {
    for (const list of [this._leftTopIcons, this._leftbuttonlist]) {
      stopTweens(list);
      for (const entry of list.children) stopTweens(entry);
    }
  }
}
