import { CrossArenaProtoManager } from '../../data/config/arenas/crossArenaProtoManager';
import { EgoWallProtoManager } from '../../data/config/honourProtoManagers';
import { GlobalConst } from '../../framework/utils/globalConst';
import { lang } from '../../framework/utils/lang';
import { warpColorStr } from '../../framework/utils/markup';
import type { View } from '../../platform/kit/package';
import { setTextScale } from '../framework/utils/styling';
import type { CommonCom } from '../packages/CommonCom';
import { ExRankUtils } from './arenas/exRankUtils';

// What a player has reached, as small signs on his page and on his card.

export type HonourItem = View<(typeof CommonCom)['components']['HonourItemCom']>;

const Style = { medal: 0, place: 1, none: 2, arenaGrade: 3, trophies: 4, leagueGrade: 5 } as const;
const MEDALS = 4;

/** A place in a ranking, 0 for none. The first ones have medals. */
export function drawPlace(item: HonourItem, title: string, place = 0): void {
  const isFront = place > 0 && place <= MEDALS;
  draw(item, title, isFront ? Style.medal : place > 0 ? Style.place : Style.none);
  item.m_rank.selectedIndex = isFront ? place : 0;
  item.m_n4.text = lang('honourPlace', place);
  item.m_n5.text = lang('nomingci');
  for (const text of [item.m_n4, item.m_n5]) setTextScale(text, item.width - 6);
}

/** A grade in the arena between servers; 0 for none. */
export function drawArenaGrade(item: HonourItem, title: string, grade: number): void {
  const { icon, name, level } = CrossArenaProtoManager.Instance.GetGradeParam(grade);
  drawGrade(item, title, Style.arenaGrade, grade > 0 ? icon : '', `${name} ${level}`);
}

/** A grade in the league; 0 for none. */
export function drawLeagueGrade(item: HonourItem, title: string, grade: number): void {
  const sign = { title: '', icon: '', m_n1: { text: '' }, m_n2: { text: '' } };
  if (grade > 0) ExRankUtils.SetGradeIcon(sign, grade, '', true);
  drawGrade(item, title, Style.leagueGrade, sign.title && sign.icon, `${sign.title} ${sign.m_n1.text}`);
}

/** A grade without a badge, such as one of a newer server, counts as none. */
function drawGrade(item: HonourItem, title: string, style: number, badge: string, name: string): void {
  draw(item, title, badge ? style : Style.none);
  item.m_n10.url = badge;
  item.m_n5.text = badge ? name.trim() : lang('111023');
  setTextScale(item.m_n5, item.width - 6);
}

export function drawTrophies(item: HonourItem, title: string, count: number): void {
  draw(item, title, Style.trophies);
  item.m_n7.html = `${warpColorStr(GlobalConst.DEEP_GREEN, count)}/${EgoWallProtoManager.Instance.maxCupNum}`;
  item.m_n9.visible = count > 0;
}

/** Whether it says that nothing has been reached. */
export const isNone = (item: HonourItem): boolean => item.m_type.selectedIndex === Style.none;

function draw(item: HonourItem, title: string, style: number): void {
  item.m_n6.text = title;
  setTextScale(item.m_n6, item.width - 6);
  item.m_type.selectedIndex = style;
  item.m_n8.visible = item.m_n9.visible = false;
}
