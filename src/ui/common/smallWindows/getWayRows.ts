import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { type GetWay, q_getways } from '../../../data/config/itemGetWayProtoManager';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import type { PageType } from '../../../framework/pageUIType';
import { UBB2HTML } from '../../../framework/utils/markup';
import { getHeight } from '../../../framework/utils/measure';
import type { View } from '../../../platform/kit/package';
import { layout } from '../../framework/layout';
import { getWaysIcon } from '../../framework/utils/itemTexts';
import { CommonCom } from '../../packages/CommonCom';

// What the dialogs share that tell a player where he finds what he lacks.

export const WaysView = layout(CommonCom, 'InsufficientWindow', {
  frame: 'm_bg',
  about: 'm_desp',
  list: 'm_list',
  offer: 'm_rewardCom',
  hasOffer: 'm_c1',
});
type Ui = ReturnType<typeof WaysView.parts>;

const TEXT_WIDTH = 700;
const LEADING = 10;
const ROW = 56;
const GAP = 20;

/** The ways with these numbers, as far as there are such ways. */
export const waysOf = (ids: readonly number[]): GetWay[] => ids.flatMap(id => q_getways.find(id) ?? []);

/** The page in front of the player and its tab. The page is -1 while he is on the main page. */
export function pageInShow(): readonly [page: PageType | -1, tab: number] {
  const { pageUI_InShow, pageInShowUIType, pageInShowUIFoot } = DisplayLayerManager.Instance;
  return [pageUI_InShow ? pageInShowUIType : -1, pageInShowUIFoot];
}

export function drawWay(way: GetWay, row: View<(typeof CommonCom)['components']['InsufficientItem']>): void {
  row.m_icon.url = getWaysIcon(way.q_Icon);
  row.m_desp.text = ModeTextProtoManager.Instance.get_q_getways_desc(way.q_descid);
}

/** Shows a text with bracket markup and ways below it. Gives the height that the dialog needs for them. */
export function showWays({ about, list }: Ui, text: string, ways: readonly GetWay[]): number {
  about.height = getHeight(about, UBB2HTML(text), TEXT_WIDTH, 0, LEADING);
  list.y = about.y + about.height * about.scaleY + GAP;
  list.items = ways;
  list.height = ROW + (list.rules.lineGap + ROW) * ways.length;
  return list.y + list.height;
}
