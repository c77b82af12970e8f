import { ScreenConfig } from '../../core/screenConfig';
import { setBrowsScreenLeft, setBrowsScreenRight } from '../framework/utils/placing';
import { borrowers, type MainPageMode } from './mainPageApi';
import type { MainView } from './mainView';

// Where everything stands on screens of any height and width.

/** Between the small icons and the footer, by mode: the fights have their own buttons there. */
const above = [4, 154, 194] as const;
const tickerRow = 54;
const littleIcon = 68;
const wideFooter = 1000;

/** Places what keeps its distance to the lower edge. */
export function placeAtFooter(view: MainView): void {
  const height = ScreenConfig.WINDOW_HIGHT + ScreenConfig.iPhoneXOffset;
  view.setSize(ScreenConfig.WINDOW_DESIGN_WIDTH, height);
  const footer = height - view.m_footerGroup.height;
  view.m_footerGroup.y = footer;
  placeDebugBox(view);
  view.m_bossButton.y = footer - 74;
  view.m_worldMap.y = view.m_quickFightIcon.y = view.m_bossButton.y + 13;
}

export function placeDebugBox({ m_sendGM, m_leftButtons, m_footerGroup }: MainView): void {
  m_sendGM.y = Math.max(m_leftButtons.y + m_leftButtons.height, m_footerGroup.y - 345);
}

/** Places the small icons, and what stands beside them. `chatPlace` is the place of the chat's icon among them. */
export function placeIcons(view: MainView, mode: MainPageMode, chatPlace: number): void {
  const { m_littleIcons: icons, m_dialogueTips: ticker, m_downs: downs, m_down_tops: tops } = view;
  const lift = borrowers.find(borrower => borrower.isShown)?.lift ?? 0;
  icons.y = view.m_footerGroup.y - icons.height - above[mode] - lift;
  ticker.y = icons.y - tickerRow;
  const gap = icons.rules.lineGap;
  ticker.y += chatPlace > 0 ? (littleIcon + gap) * chatPlace - gap + 18 * chatPlace : 15;

  downs.x = icons.x - downs.width - 30;
  downs.y = icons.y + icons.height - downs.height;
  tops.x = icons.x - tops.width - 30;
  tops.y = downs.y - tops.height - 10;
}

/** Lets the groups at the sides keep to the edges of a screen that is wider than the design. */
export function OnNonMobileScreen(view: MainView): void {
  const { m_top: top, m_footerGroup: footer } = view;
  top.m_leftTopCom.m_lefttop_Bg.width = top.m_leftTopCom.m_cap.width = ScreenConfig.WINDOW_WIDTH;
  for (const group of [top.m_lefttop, view.m_leftButtons, view.m_officeCom, view.m_sendGM])
    setBrowsScreenLeft(group);
  for (const group of [top.m_righttop, view.m_right]) setBrowsScreenRight(group);
  setBrowsScreenRight(view.m_littleIcons, -21);
  setBrowsScreenRight(view.m_dialogueTips, -92);
  const { m_footGroupBg: ground } = footer;
  ground.width = ScreenConfig.WINDOW_WIDTH + wideFooter;
  ground.x = (footer.width - ground.width) / 2;
}
