/*
 * Gives the smelting page its tab names and background pictures by index, so the order of `tabs`
 * fixes the tab numbers used elsewhere; an index beyond it yields undefined.
 */
import { ResPath } from '../../../core/resPath';
import { TabbedPage } from '../../framework/pages/tabbedPage';

const tabs = [
  { name: 'Smelt', picture: 'hecheng_bg.jpg' },
  { name: 'ArmCompound', picture: 'emblem_bg_synthesis.jpg' },
  { name: 'SkinCompound', picture: 'tianshen_hc_bg.jpg' },
];

/** Where equipment, arms and skins are made of lesser ones. */
export class Page_Smelt extends TabbedPage {
  protected tabName = (index: number) => tabs[index]?.name;
  protected override background = (index: number) =>
    tabs[index] && ResPath.CommonUIPath + tabs[index].picture;
}
