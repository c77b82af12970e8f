/*
 * Small helpers shared by the dungeon's screens: texts and dialogs for gains, a god's health down
 * there, the troop in list order, and the drawing of items. Goods arrive as one string, are split
 * into number pairs, and go to the floating tips or to the gift dialog. No state is kept here;
 * what the functions return is read from the data services when they are called.
 */
import { ResPath } from '../../../../core/resPath';
import { q_dungeon_item } from '../../../../data/config/adventure/dgaProtoMgr';
import { CopyTypeName } from '../../../../data/config/copyTypeName';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { dgaFightGodId, dgaTeam } from '../../../../data/nodes/adventure/dgaTroops';
import type { Health } from '../../../../data/troops/health';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { numberPairs } from '../../../../framework/utils/text';
import type { Component } from '../../../../platform/kit/component';
import type { DungeonItemBean } from '../../../../protocol/dungeon';
import type { GodPictorialInfo } from '../../../../protocol/godRecords';
import { askFirst } from '../../../common/askFirst';
import { itemOnlyIcon } from '../../../framework/icons/itemIcon';
import { partsOf, write } from '../../../framework/icons/parts';
import { openDialog } from '../../../framework/openDialog';
import { GetItemTips } from '../../../framework/tips/getItemTips';

export const ShopKind = { dungeon: 0, merchant: 1 } as const;
/** Of both items of the dungeon. */
export const ITEM_QUALITY = 4;
const AS_ITEM = 1;

/** What the screens of the dungeon share. Goods are "item,count;...". */
export const DgaUtils = {
  dgaTeam,
  dgaFightGodId,
  getDgaTitle: (floor: number): string => lang('110208', floor),
  openEnterNextTips: (goOn: () => void) => askFirst(lang('110214'), goOn),

  // Each pair grows into a triple for the tips, so "5,2;7,1" gives [5, 2, 1] and [7, 1, 1]; goods
  // without pairs show nothing.
  floatGetItems(goods: string) {
    const gains = numberPairs(goods).map(([id, count]) => [id, count, AS_ITEM] as const);
    if (gains.length) GetItemTips.Instance.setItemArr(gains);
  },

  openHappyGets(goods: string) {
    const rewards = numberPairs(goods).map(([itemModelId, num]) => ({ itemModelId, num }));
    if (rewards.length) openDialog(DialogWindowType.GetGiftTip, rewards);
  },
};

/**
 * A function and not a constant, so the data node is looked up at the time of use instead of when
 * the module loads.
 */
export const dungeon = () => services.data.DgaData;

/**
 * Hp and anger are both asked for under the dungeon's copy type, the one under which its wounds
 * are saved.
 */
export function healthOf(godId: bigint): Health {
  const { GodData } = services.data;
  return {
    hp: GodData.getGodHP(CopyTypeName.copyDga, godId),
    anger: GodData.getGodAnger(CopyTypeName.copyDga, godId),
  };
}

/**
 * An id without a record, undefined included, becomes an empty array that flatMap drops. The
 * result can therefore be shorter than the ids, and its indexes needn't match theirs.
 */
export const ownGods = (ids: readonly (bigint | undefined)[]): GodPictorialInfo[] =>
  ids.flatMap(id => GodDataCtrl.Instance.getGodPicByGodId(id) ?? []);

/** The gods of the dungeon's troop, as lists show them. */
export const listedTroop = (): GodPictorialInfo[] =>
  ownGods(dgaTeam()).sort(
    (a, b) =>
      b.level - a.level || b.starCnt - a.starCnt || b.fightPower - a.fightPower || b.modelId - a.modelId,
  );

export const itemIconOf = (modelId: number) =>
  ResPath.getGoodsIcon(q_dungeon_item.find(modelId)?.q_icon ?? '');

/** With how many are held, also if that is none. */
export function drawDgaItem(icon: Component, { modelId, num }: DungeonItemBean) {
  const { m_item_num: count } = partsOf(icon);
  itemOnlyIcon(icon, ResPath.ItemQualityBg(ITEM_QUALITY), itemIconOf(modelId));
  write(count, String(num));
  if (count) count.visible = true;
}
