import { ResPath } from '../../../core/resPath';
import { held } from '../../../data/config/gods/costs';
import { ItemProtoManager, itemIconUrl } from '../../../data/config/itemProtoManager';
import { CERTAIN } from '../../../data/gods/armCompoundParser';
import { getFirstLevelArm } from '../../../data/gods/armUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { shortNumberByUnit } from '../../../framework/utils/text';
import type { Component } from '../../../platform/kit/component';
import type { View } from '../../../platform/kit/package';
import { ItemClick, setCellTap } from '../../framework/icons/clicks';
import { itemOnlyIcon, itemUILv2, itemUInil, showItem } from '../../framework/icons/itemIcon';
import { setIconItem3 } from '../../framework/icons/labels';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { show } from '../../framework/icons/parts';
import { CurAndNeedColorWithShortNum } from '../../framework/utils/itemTexts';
import { CENTRED, TabItemInfo, TabUI } from '../../framework/widgets/tabUI';
import type { PageSmelt } from '../../packages/PageSmelt';

// What the tabs and dialogs of the smelting page share.

export type SmeltView<Name extends keyof (typeof PageSmelt)['components']> = View<
  (typeof PageSmelt)['components'][Name]
>;

const TAB_WIDTH = 74;

export function tabBarOf(view: ConstructorParameters<typeof TabUI>[0]): TabUI {
  const bar = new TabUI(view);
  bar.setListAlign(CENTRED);
  bar.setTabItemWidth(TAB_WIDTH);
  return bar;
}

export const tabOf = (icon: string) => new TabItemInfo(`${ResPath.sysUrl}${icon}.png`);

/** The pictures of the types of arms. */
export const armTypeIcons: Readonly<Record<number, string>> = {
  1: 'emblem_icon_red',
  2: 'emblem_icon_blue',
  3: 'emblem_icon_yellow',
  4: 'emblem_icon_special',
};
export const ARM_TYPES = [1, 2, 3, 4];

/** A chance of 10000, never above certainty. */
export const percent = (rate: number) => `${Math.min(rate, CERTAIN) / 100}%`;

export const rateLine = (rate: number) =>
  `${lang('114014')} ${warpColorStr(GlobalConst.DEEP_GREEN, percent(rate))}`;

/** What the player has over what it takes; coloured against `needed`. */
export function drawCost(view: Component, id: number, count: number, needed = count): void {
  setIconItem3(
    view,
    itemIconUrl(id),
    `${CurAndNeedColorWithShortNum(held(id), needed)}/${shortNumberByUnit(count)}`,
  );
}

/** The server chooses the kind, so the next level has only the sign of its type. Hidden where there is none. */
export function drawNextArm(icon: Component, type: number, level: number): void {
  const next = getFirstLevelArm(level + 1, type);
  icon.visible = !!next;
  if (!next) return;
  const { q_quality } = ItemProtoManager.Instance.getProto(next.q_Id);
  itemOnlyIcon(icon, ResPath.ItemQualityBg(q_quality), ResPath.getArmUnknownIcon(type));
  itemUILv2(icon, next.q_levelDesc);
  show(icon, true, 'm_level2');
}

/** The slot for an item that raises the chance. */
export function drawCharm(icon: Component, itemId: number, choose: () => void): void {
  if (itemId) {
    showItem(icon, itemId, held(itemId), ItemClick.none);
  } else itemUInil(icon);
  itemUIMask(icon, itemId ? Overlay.none : Overlay.add);
  setCellTap(icon, choose);
}
