/*
 * Names the view types of the fight page and fits its widgets to the actual screen. `placeAtEdges`
 * first sizes the view itself, then sets the widgets against the left, right and lower edges, and
 * last stretches the backgrounds over the whole window, beyond the view's own area. It keeps no
 * state, so it can be run again whenever the screen changes.
 */
import { ScreenConfig } from '../../../core/screenConfig';
import type { View } from '../../../platform/kit/package';
import { setBrowsScreenBottom, setBrowsScreenLeft, setBrowsScreenRight } from '../../framework/utils/placing';
import type { PageMain } from '../../packages/PageMain';

type Components = (typeof PageMain)['components'];
export type ViewOf<Name extends keyof Components> = View<Components[Name]>;
export type FightView = ViewOf<'FightPageCom'>;

/** Where these two stand on a screen of the design's width. */
const SKIP_X = 448;
const SPEED_X = 538;

/** Places the widgets against the edges of the screen. Without a distance, one keeps that of its layout. */
export function placeAtEdges(view: FightView): void {
  const { WINDOW_WIDTH, WINDOW_HIGHT, WINDOW_DESIGN_WIDTH, UIPosX, UIPosY } = ScreenConfig;
  // The buttons above the cards follow the view's lower edge.
  view.setSize(WINDOW_DESIGN_WIDTH, WINDOW_HIGHT - UIPosY);
  // Pairs of widget and distance from the left edge; 0 puts a widget right at the edge, which
  // differs from giving no distance.
  const fromLeft = [
    [view.m_LeftCom],
    [view.m_copyinfo],
    [view.m_holyIcon1],
    [view.m_HallowGrp_2],
    [view.m_ele1Click],
    [view.m_element1, 0],
    [view.m_xiaokuang11, 28],
    [view.m_xiaokuang12, 28],
    [view.m_element11, 34],
    [view.m_element12, 34],
    [view.m_myName, 98],
    [view.m_buffBt, 6],
    [view.m_btnLockCamera, 105],
    [view.m_myDragon, 3],
    [view.m_fightTeamWordA3, 70],
    [view.m_fightTeamWordA2, 99],
    [view.m_fightTeamWordA1, 128],
  ] as const;
  // Distances from the right edge are negative towards the middle. The skip button's follows from
  // its design position: were the design 640 wide and the button 60, 448 + 60 - 640 would give
  // -132.
  const fromRight = [
    [view.m_holyIcon2],
    [view.m_HallowGrp_1],
    [view.m_ele2Click],
    [view.m_EnemyName],
    [view.m_LeaveIcon],
    [view.m_skipBt, SKIP_X + view.m_skipBt.width - WINDOW_DESIGN_WIDTH],
    [view.m_speedBt, SPEED_X + view.m_speedBt.width - WINDOW_DESIGN_WIDTH],
    [view.m_fightTeamWordB3, -70],
    [view.m_fightTeamWordB2, -99],
    [view.m_fightTeamWordB1, -128],
    [view.m_autoFightIcon, -6],
    [view.m_element2, 0],
    [view.m_xiaokuang21, -28],
    [view.m_xiaokuang22, -28],
    [view.m_element21, -34],
    [view.m_element22, -34],
    [view.m_EnemyHpCount, -88],
    [view.m_enemyDragon, -10],
  ] as const;
  for (const [widget, distance] of fromLeft) setBrowsScreenLeft(widget, distance);
  for (const [widget, distance] of fromRight) setBrowsScreenRight(widget, distance);
  setBrowsScreenBottom(view.m_bottomCom);

  // The band also lies behind a phone's notch.
  const above = view.parent?.localToStage().y ?? 0;
  for (const band of [view.m_topBg, view.m_topBg0]) {
    // Moves the band up to the top of the stage and makes it taller by the same amount, so its
    // lower edge stays put. With 40 above and a top part 100 high, it runs from -40 to 100.
    band.setPosition(-UIPosX, -above);
    band.setSize(WINDOW_WIDTH, view.m_topCom.height + above);
  }
  // Shifted back by the view's offset so that it covers the full window and not only the view.
  view.m_redImgFg.setPosition(-UIPosX, -UIPosY);
  view.m_redImgFg.setSize(WINDOW_WIDTH, WINDOW_HIGHT);
}
