import { H5Console } from '../../../framework/h5Console';
import { UIMsgType } from '../../../framework/uiMsgType';
import type { Composite } from '../composite';
import { PageArgsVO } from '../pageArgs';
import { afterLoad, tabPages } from '../registry';
import { createPage, PageComposite } from './pageComposite';

/**
 * A page of the common frame whose tabs are screens of features. A subclass names them, and says where it differs:
 * in the tab it begins with, the background, what its tabs get.
 */
export abstract class TabbedPage extends PageComposite {
  /** Whether a tab is filled at once, and not with the next frame. */
  protected readonly fillsAtOnce: boolean = false;

  /** The class of a tab, as its feature registers it; nothing for a tab that doesn't exist. */
  protected abstract tabName(index: number): string | undefined;

  /** Tabs with the same key are one object. */
  protected tabKey(index: number): number {
    return index;
  }
  protected startTab(args: PageArgsVO | null): number {
    return Math.max(args?.openFootIndex ?? 0, 0);
  }
  /** Whether a tab that is open opens anew when it is asked for again. */
  protected opensAnew(_index: number): boolean {
    return false;
  }
  /** The picture behind a tab; nothing for pages that leave the background alone. */
  protected background(_index: number): string | null | undefined {
    return '';
  }
  /** Whether tiles roll behind it. */
  protected rolls(_index: number): boolean {
    return true;
  }
  /** Fills a tab, when it opens and at each change. */
  protected feed(tab: Composite, args: PageArgsVO | null, _index: number, _opens: boolean): void {
    tab.performDisplay(this.display, args);
  }

  override performDisplay(data?: unknown, handed?: unknown): void {
    if (this.isDispose) return;
    const args = handed instanceof PageArgsVO ? handed : null;
    this.display = data;
    if (this._currentIndex < 0) this.changePage(this.startTab(args), args);
    else if (this._currentPage) this.feed(this._currentPage, args, this._currentIndex, false);
  }

  override changePage(index: number, args: PageArgsVO | null = null): void {
    if (index === this._currentIndex && !this.opensAnew(index)) return;
    this._currentIndex = index;
    const picture = this.background(index);
    if (picture !== undefined) this.sendUIMsg(UIMsgType.background, picture, { AniBg: this.rolls(index) });
    const known = this.getPage(index);
    if (known) this.showTab(known, index, args);
    else this.loadTab(index, args);
  }

  override getPage(index: number): Composite | undefined {
    const key = this.tabKey(index);
    const known = this._pages.get(key);
    const tabClass = known ? undefined : tabPages.get(this.tabName(index) ?? '');
    if (!tabClass) return known;
    const made = createPage(tabClass);
    this._pages.set(key, made);
    return made;
  }

  private loadTab(index: number, args: PageArgsVO | null): void {
    const name = this.tabName(index);
    this.clearArea();
    if (!name || !tabPages.has(name)) {
      H5Console.log(`The page has no tab ${index}`);
      return;
    }
    afterLoad(tabPages.load(name), `tab ${name}`, () => {
      const made = this._currentIndex === index && !this.isDispose && this.getPage(index);
      if (made) this.showTab(made, index, args);
    });
  }

  private showTab(tab: Composite, index: number, args: PageArgsVO | null): void {
    if (tab !== this._currentPage || !tab.hasParent) {
      this.clearArea();
      this.View!.add(tab.View!);
    }
    this._currentPage = tab;
    const fill = () => {
      if (!tab.isDispose && this._currentPage === tab) this.feed(tab, args, index, true);
    };
    if (this.fillsAtOnce) fill();
    else this.nextFrame(fill);
  }

  private clearArea(): void {
    this.View?.removeChildren();
    this._currentPage = null;
  }
}

/** A `startTab` that begins with the tab that was asked for, and shows none when there is no such tab. */
export const oneOf = (tabs: number) => (args: PageArgsVO | null) => {
  const tab = args?.openFootIndex ?? 0;
  return tab < tabs ? tab : -1;
};
