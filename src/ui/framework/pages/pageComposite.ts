import { Dictionary } from '../../../framework/dictionary';
import { Component } from '../../../platform/kit/component';
import { Composite, createCommand } from '../composite';
import type { PageArgsVO } from '../pageArgs';

/** A page that shows one of several tabs. Each time it leaves, it returns to having none. */
export class PageComposite extends Composite {
  /** The tabs made so far, by their number. */
  protected readonly _pages = new Dictionary<number, Composite>();
  protected _currentIndex = -1;
  protected _currentPage: Composite | null = null;

  override init(): void {
    this.setView(pageArea());
  }

  /** -1 while no tab is shown. */
  get currentIndex(): number {
    return this._currentIndex;
  }
  get currentPage(): Composite | null {
    return this._currentPage;
  }

  changePage(_index: number, _args?: PageArgsVO | null): void {}
  getPage(_index: number): Composite | undefined {
    return undefined;
  }

  override onRemove(): void {
    this.View?.removeChildren();
    this._currentIndex = -1;
    this._currentPage = null;
  }

  override onDispose(): void {
    for (const tab of this._pages.values()) tab.dispose();
    this._pages.clear();
  }
}

/** Makes a page or a tab. One that builds no view of its own gets an empty area to fill. */
export function createPage(type: new () => Composite): Composite {
  const page = createCommand(type);
  if (!page.View) page.setView(pageArea());
  return page;
}

function pageArea(): Component {
  const area = new Component();
  area.setSize(720, 1280);
  area.opaque = false;
  return area;
}
