import type { Composite } from '../../framework/composite';
import { PageArgsVO } from '../../framework/pageArgs';
import { TabbedPage } from '../../framework/pages/tabbedPage';

/** The altar: gods, arms and dragons, each on a tab. */
export class Page_JiTan extends TabbedPage {
  /** The kind of draw that the opener wants to be seen. */
  private wanted: unknown;

  protected tabName = (index: number) => ['JiTanMainCmd', 'GodArmJitan', 'DragonSummon'][index];

  override performDisplay(data?: unknown, handed?: unknown): void {
    if (handed instanceof PageArgsVO && Array.isArray(handed.args)) this.wanted = handed.args[0];
    super.performDisplay(data, handed);
  }

  protected override feed(tab: Composite): void {
    tab.performDisplay(this.wanted);
  }
}
