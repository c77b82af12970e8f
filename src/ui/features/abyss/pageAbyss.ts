/*
 * A tabbed page with the single tab name 'AbyssPanel', starting at index 0.
 */
import { TabbedPage } from '../../framework/pages/tabbedPage';

export class Page_Abyss extends TabbedPage {
  protected tabName = () => 'AbyssPanel';
  protected override startTab = () => 0;
}
