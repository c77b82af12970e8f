import type { clientRankData } from '../../../data/nodes/arenas/clientRankData';
import { ranksOfPage } from '../../../data/nodes/arenas/rankKind';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';
import type { TextField } from '../../../platform/text/textField';
import { itemRoleHead } from '../../framework/icons/portraits';
import { Pager } from '../../framework/widgets/pager';

// What all lists of ranked players share.

const ROWS_AHEAD = 10;
const LAST_WITH_LOOK = 4;
const FONT = { ranked: 40, unranked: 30 };

/** The first four ranks have a look of their own. */
export const rankLook = (rank: number): number => (rank >= 1 && rank <= LAST_WITH_LOOK ? rank : 0);

export function writeRank(field: TextField, rank: number, unranked = lang('nomingci')): void {
  field.fontSize = rank > 0 ? FONT.ranked : FONT.unranked;
  field.text = rank > 0 ? String(rank) : unranked;
}

/** Asks for more of a ranking when its list has been scrolled near to the end of what has come. */
export function rankPager(list: List, kind: () => number): Pager {
  const { RankNode } = services.data;
  return new Pager(list, {
    held: () => RankNode.pageOf(kind()) * ranksOfPage(),
    ahead: ROWS_AHEAD,
    ask: () => RankNode.ReqRankData(kind(), RankNode.pageOf(kind()) + 1),
  });
}

export function drawRankHead(head: Component, data: clientRankData): void {
  itemRoleHead(head, {
    avatar: data.headId,
    avatarFrame: data.frameId,
    titleId: data.titleId,
    level: data.roleLevel,
    vipLv: data.vipLv,
    vipShowState: data.vipShowState,
  });
}
