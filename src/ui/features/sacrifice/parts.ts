/*
 * Draws pieces that several altar screens share: a player's head with the office beside it, the
 * three produce lines of one god level, and the share that each god of a list adds to a total.
 * Both list functions set the row drawer first and then hand over the items, so a later call with
 * another level replaces the drawer too. Amounts come from `protos.getBeadsProfitById`, whose
 * second argument counts from 1, while `PRODUCED` is indexed from 0.
 */
import { BEADS, GOLDEN_BEADS, SPIRIT } from '../../../data/config/holyLand/sacrificeProtoMgr';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { warpColorStr } from '../../../framework/utils/markup';
import { shortNumberByUnit } from '../../../framework/utils/text';
import type { Component } from '../../../platform/kit/component';
import type { DisplayNode } from '../../../platform/node';
import type { RoleSimpleBean } from '../../../protocol/roleRecords';
import { drawRoleHead } from '../../common/players/roleHead';
import { setIconItem3 } from '../../framework/icons/labels';
import { setGMIcon } from '../../framework/icons/portraits';
import { SetProcessRect } from '../../framework/utils/styling';
import { checkOtherPlayer, getProduceUnit, protos, type SacrificeView, setGodCard } from './sacrificeUtils';

// What several of the altar's screens draw.

/** In the order of a kind's profits. */
const PRODUCED = [SPIRIT, BEADS, GOLDEN_BEADS];

/** Somebody's portrait, which opens their card, and their office. */
export function drawPlayer(head: Component, office: DisplayNode, bean: RoleSimpleBean): RoleInfo {
  // The record is returned as well, so that the caller can go on with it without building it a
  // second time.
  const role = new RoleInfo(bean);
  drawRoleHead(head, role, () => checkOtherPlayer(role.id));
  setGMIcon(office, role.officeRank, role.totalMarkLv);
  return role;
}

/** The three lines of what a kind produces. */
export function drawProduce(
  list: SacrificeView<'UnlockingDlg'>['m_rewards'],
  level: number,
  isKnown = true,
): void {
  // Row 0 asks for profit 1, row 1 for profit 2 and row 2 for profit 3, so the order of `PRODUCED`
  // must follow the profit numbers.
  list.rows<number>((itemId, row, index) => {
    const amount = shortNumberByUnit(protos.getBeadsProfitById(level, index + 1));
    const text = isKnown ? getProduceUnit(index, amount) : '??';
    setIconItem3(row, itemIconUrl(itemId), warpColorStr(GlobalConst.DEEP_GREEN, text));
  });
  list.items = PRODUCED;
}

/** What each of these gods adds to a total; see `Profit`. */
export function drawShares(
  list: SacrificeView<'GetRewardDlg'>['m_rewards'],
  levels: readonly number[],
  profit: number,
  total: number,
): void {
  list.rows<number>((level, { m_card, m_item, m_process }) => {
    const share = protos.getBeadsProfitById(level, profit);
    setGodCard(m_card, level);
    // With `profit` 2 this takes index 1, the icon of `BEADS`, so `profit` has to lie between 1
    // and 3.
    setIconItem3(m_item, itemIconUrl(PRODUCED[profit - 1]), share);
    SetProcessRect(m_process.m_fg, share, total);
  });
  list.items = levels;
}
