/*
 * Switches between the tabs of the guild war and keeps the ones already built. WarTabs does the
 * switching in showTab, while its two subclasses decide which page belongs to an index and when to
 * change. Page_GVG follows the index that it is opened with, and Page_GVG_Sub follows the state of
 * the war.
 */
import { ResPath } from '../../../core/resPath';
import { UIMsgType } from '../../../framework/uiMsgType';
import type { Component } from '../../../platform/kit/component';
import { GVGUtils, WarTab } from '../../common/guildWar/gvgUtils';
import type { Composite } from '../../framework/composite';
import { PageArgsVO } from '../../framework/pageArgs';
import { createPage, PageComposite } from '../../framework/pages/pageComposite';
import { Page_GVG_2 } from './knockoutTab';
import { Page_GVG_0 } from './mainTab';
import { Page_GVG_1 } from './matchWindow';

abstract class WarTabs extends PageComposite {
  abstract override getPage(index: number): Composite;

  /**
   * The old view leaves before the new one is added. A tab is created at its first showing and
   * then taken from _pages, but performDisplay runs at each showing, so it must cope with being
   * called again.
   */
  protected showTab(index: number, scene: string): void {
    this._currentIndex = index;
    this._currentPage?.View?.removeSelf();
    this.sendUIMsg(UIMsgType.background, ResPath.GVGPath + scene, { AniBg: true });
    const tab = this._pages.get(index) ?? this.getPage(index);
    this._pages.set(index, tab);
    this._currentPage = tab;
    this.View!.add(tab.View!);
    tab.performDisplay();
  }
}

/** The guild war: the own guild, and the knockout. */
export class Page_GVG extends WarTabs {
  override performDisplay(_data?: unknown, handed?: unknown): void {
    if (this.isDispose) return;
    // The record is filled anew for the next page that anybody opens.
    const args = handed instanceof PageArgsVO ? handed.copy() : null;
    GVGUtils.PageVO = args;
    // A tab that is already open is displayed again in place. The requested index counts only for
    // the first display, where a missing or negative one becomes 0.
    if (this._currentPage) this._currentPage.performDisplay();
    else this.changePage(Math.max(args?.openFootIndex ?? 0, 0));
  }

  override changePage(index: number): void {
    if (index !== this._currentIndex) this.showTab(index, 'gvg_bg1.jpg');
  }

  override getPage(index: number): Composite {
    return createPage(index === WarTab.main ? Page_GVG_0 : Page_GVG_2);
  }
}

const Match = { race: 0, knockout: 1 } as const;

/** Fills a view of somebody else with the match that runs: the points race or the knockout. */
export class Page_GVG_Sub extends WarTabs {
  constructor(view: Component) {
    super();
    this.setView(view);
  }

  override performDisplay(): void {
    if (!this.View?.isOnStage) return;
    // showTab is called directly, without the check for an unchanged index, so the same match is
    // refreshed when the view is displayed again.
    if (GVGUtils.is_race_dieout) this.showTab(Match.knockout, 'gvg_bg2.png');
    else this.showTab(Match.race, 'gvg_bg1.jpg');
  }

  override getPage(index: number): Composite {
    return createPage(index === Match.race ? Page_GVG_1 : Page_GVG_2);
  }
}
