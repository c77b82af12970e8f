import { EgoWallProtoManager } from '../../data/config/honourProtoManagers';
import { GlobalConst } from '../../framework/utils/globalConst';
import { lang } from '../../framework/utils/lang';
import { warpColorStr } from '../../framework/utils/markup';
import type { View } from '../../platform/kit/package';
import { setTextScale } from '../framework/utils/styling';
import type { CommonCom } from '../packages/CommonCom';

// What a player has reached, as small signs on his page and on his card.

export type HonourItem = View<(typeof CommonCom)['components']['HonourItemCom']>;

const Style = { medal: 0, place: 1, none: 2, arenaGrade: 3, trophies: 4, leagueGrade: 5 } as const;
const MEDALS = 4;

/** A place in a ranking, 0 for none. The first ones have medals. */
export function drawPlace(item: HonourItem, title: string, place = 0): void {
  const isFront = place > 0 && place <= MEDALS;
  draw(item, title, isFront ? Style.medal : place > 0 ? Style.place : Style.none);
  item.m_rank.selectedIndex = isFront ? place : 0;
  item.m_n4.text = String(place);
  item.m_n5.text = lang('nomingci');
}

/** A grade in the arena between servers or in the league, with its picture; 0 for none. */
export function drawGrade(
  item: HonourItem,
  title: string,
  kind: 'arenaGrade' | 'leagueGrade',
  grade: number,
  icon: string,
): void {
  const isArena = kind === 'arenaGrade';
  draw(item, title, isArena || grade > 0 ? Style[kind] : Style.none);
  item.m_n10.url = grade > 0 ? icon : '';
  item.m_n5.text = isArena && grade > 0 ? String(grade) : lang('111023');
}

export function drawTrophies(item: HonourItem, title: string, count: number): void {
  draw(item, title, Style.trophies);
  item.m_n7.html = `${warpColorStr(GlobalConst.DEEP_GREEN, count)}/${EgoWallProtoManager.Instance.maxCupNum}`;
  item.m_n9.visible = count > 0;
}

function draw(item: HonourItem, title: string, style: number): void {
  item.m_n6.text = title;
  setTextScale(item.m_n6, item.width - 6);
  item.m_type.selectedIndex = style;
  item.m_n8.visible = item.m_n9.visible = false;
}
