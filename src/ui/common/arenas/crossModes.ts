/*
 * Wires the buttons and the background that several pages share. The pages hand in their parts,
 * their own `click` and what differs between the modes, and nothing is kept here between calls.
 * `wireColumn` and `layTiles` finish their work at once, whereas `wireSecretOrder` returns a
 * function that the page has to call whenever the button's state may have changed.
 */
import { sysPicture } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { funcHasOpen, getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { langList } from '../../../framework/utils/lang';
import type { List } from '../../../platform/kit/list';
import type { View } from '../../../platform/kit/package';
import type { DisplayNode } from '../../../platform/node';
import { openPage } from '../../framework/openPage';
import { link_Click } from '../../framework/utils/links';
import type { AppPreload } from '../../packages/AppPreload';
import type { PageCrossLadder } from '../../packages/PageCrossLadder';
import { visitShop } from '../visitShop';

// What the pages of the modes between servers share.

export type LadderPart<Name extends keyof (typeof PageCrossLadder)['components']> = View<
  (typeof PageCrossLadder)['components'][Name]
>;
type Button = View<(typeof AppPreload)['components']['Button']>;
type Click = (node: DisplayNode, fn: () => void) => void;

const RANK_TAB = 1;
/**
 * In the order of the buttons, as are the titles in 'crossColumn' and the actions in `wireColumn`.
 * All three are matched by index.
 */
const COLUMN_ICONS = ['cross_champion', 'jinji_icon_jiangli', 'cross_ranking', 'cross_shop', 'cross_reports'];

export interface SideColumn {
  rankKind: number;
  shop: number;
  champions(): void;
  rewards(): void;
  reports(): void;
}

/** Champions, rewards, ranking, shop and reports. */
export function wireColumn(column: LadderPart<'RightBtns'>, click: Click, mode: SideColumn): void {
  // The three methods are passed on without their object, so they must not rely on `this`.
  // `rankKind` and `shop` are read only at the tap.
  const actions = [
    mode.champions,
    mode.rewards,
    () => openPage(PageUIType.rank, RANK_TAB, { args: mode.rankKind }),
    () => visitShop(mode.shop),
    mode.reports,
  ];
  for (const [i, button] of [column.m_n5, column.m_n6, column.m_n7, column.m_n8, column.m_n9].entries()) {
    button.title = langList('crossColumn')[i] ?? '';
    button.icon = sysPicture(COLUMN_ICONS[i]);
    click(button, actions[i]);
  }
}

/** Leads to the mode's secret order. Gives the function that shows the button as things stand. */
export function wireSecretOrder(button: Button, click: Click, functionId: number): () => void {
  button.title = getFuncName(functionId);
  click(button, () => link_Click(`Panel_128_${functionId}_2`));
  return () => {
    button.visible = funcHasOpen(functionId);
    button.m_rp.visible = services.data.RPData.hasRP(functionId);
  };
}

/** Lays an odd number of tiles across the window, the middle one in the middle. Neighbours mirror each other: no seam shows. */
export function layTiles(tiles: List<LadderPart<'Di'>>, url: string): void {
  const { WINDOW_WIDTH, WINDOW_DESIGN_WIDTH } = ScreenConfig;
  const needed = Math.ceil(WINDOW_WIDTH / WINDOW_DESIGN_WIDTH);
  // An even number is raised by one so that there is a middle tile. A window 1.5 times the design
  // width needs 2 tiles and gets 3.
  const count = needed % 2 ? needed : needed + 1;
  tiles.itemRenderer = (index, tile) => {
    tile.m_n0.url = url;
    // Counted from the middle tile, which is never mirrored: three tiles get -1, 1, -1. The
    // remainder may be -1 on the left side, which counts as true just as 1 does.
    tile.m_n0.scaleX = (index - (count - 1) / 2) % 2 ? -1 : 1;
  };
  tiles.numItems = count;
  tiles.width = count * WINDOW_DESIGN_WIDTH;
  // Moves the list left by the tiles before the middle one, so that the middle tile starts at 0.
  // With three tiles that is one design width.
  tiles.x = (-(count - 1) / 2) * WINDOW_DESIGN_WIDTH;
}
