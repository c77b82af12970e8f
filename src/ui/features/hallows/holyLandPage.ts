/*
 * Hosts the tabs of the holy land page: a tab number picks the view by name and decides its
 * background and whether the page starts its drawing. performDisplay turns the handed arguments
 * into a number and gives it to changePage, which passes it on to the base class.
 */
import { ResPath } from '../../../core/resPath';
import type { Composite } from '../../framework/composite';
import { PageArgsVO } from '../../framework/pageArgs';
import { TabbedPage } from '../../framework/pages/tabbedPage';

/** The page of one hallow has no button in the foot. Its number also stands for no tab at all. */
export const HolyLandTab = { hallow: -1, hallows: 0, constellation: 1, dragons: 2 } as const;

const TABS: Readonly<Record<number, string | undefined>> = {
  [HolyLandTab.hallow]: 'HallowsInfo',
  [HolyLandTab.hallows]: 'HallowsCmd',
  [HolyLandTab.constellation]: 'ConstellationPage',
  [HolyLandTab.dragons]: 'DragonEnter',
};

/** Hallows, constellations and dragons. */
export class Page_HolyLand extends TabbedPage {
  protected override readonly fillsAtOnce = true;
  protected tabName = (index: number) => TABS[index];
  protected override opensAnew = (index: number) => index === HolyLandTab.hallow;

  protected override rolls(index: number): boolean {
    return index !== HolyLandTab.constellation && index !== HolyLandTab.dragons;
  }

  protected override background(index: number): string {
    // Number 0 gets hallows_bg1.jpg and -1 gets hallows_bg2.jpg; constellations and dragons get
    // none.
    if (!this.rolls(index)) return '';
    return `${ResPath.HallowsPath}hallows_bg${index === HolyLandTab.hallows ? 1 : 2}.jpg`;
  }

  /** The hallows draw themselves when their list arrives. */
  protected override feed(tab: Composite, _args: PageArgsVO | null, index: number): void {
    if (index !== HolyLandTab.hallows) tab.performDisplay();
  }

  override performDisplay(_data?: unknown, handed?: unknown): void {
    if (this.isDispose) return;
    const args = handed instanceof PageArgsVO ? handed : null;
    // `??` replaces just null and undefined, so -1 for a single hallow gets through.
    this.changePage(args?.openFootIndex ?? HolyLandTab.hallows, args);
  }

  override changePage(index: number, args: PageArgsVO | null = null): void {
    // Going from one hallow to another keeps the number at -1, so the old view is taken off first.
    if (this.opensAnew(index)) this._currentPage?.View?.removeSelf();
    super.changePage(index, args);
  }
}
