/*
 * Fills one row of the floor list: its look, first reward, button and buffs. Nearly all of it
 * follows from comparing the floor with Passedfloor, the highest floor beaten in the zone. Each
 * branch writes the same fields, so a view that showed another floor before keeps nothing of it.
 * The button gets no tap handler here; the buff icons do.
 */
import { ResPath } from '../../../core/resPath';
import {
  type AbyssFloor,
  AbyssProtoManager,
  q_abyss_buff,
} from '../../../data/config/copies/abyssProtoManager';
import { DIAMONDS } from '../../../data/config/currencies';
import { VipProtoManager } from '../../../data/config/vipProtoManager';
import { AbyssText } from '../../../data/nodes/copies/abyssUtil';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { GetNumArray } from '../../../framework/utils/text';
import { onTap } from '../../framework/buttonEffects';
import { rollRewards } from '../../framework/icons/rewardList';
import { priceColour } from '../../framework/utils/itemTexts';
import { type AbyssView, diamondHtml, dropOf, getText } from './parts';

const tables = AbyssProtoManager.Instance;

/** Shows a floor of the zone that is open. One that has just been unlocked still looks locked. */
export function drawFloor(view: AbyssView<'AbyssLayerItem'>, row: AbyssFloor): void {
  const { AbyssNode: abyss, arenaSeasonNode } = services.data;
  const floor = row.q_id;
  const isPassed = floor <= abyss.Passedfloor;
  const isNext = floor === abyss.Passedfloor + 1;
  // With Passedfloor 12, floors 1 to 12 are 'passed' and 13 is 'next'. If newFloor is 13 as well,
  // that row stays 'later', though its button below is already visible.
  view.m_c1.selectedPage = isPassed ? 'passed' : isNext && floor !== abyss.newFloor ? 'next' : 'later';
  // Odd and even floors alternate: floor 7 gives index 0, floor 8 gives 1.
  view.m_c2.selectedIndex = 1 - (floor % 2);
  view.m_n0.url = `${ResPath.AbyssPath}${tables.get_q_element_cfg(abyss.curZoneId)?.q_bg}.jpg`;
  view.m_n6.text = getText(AbyssText.floorRewards);
  view.m_n7.text = getText(AbyssText.beforeFloor);
  view.m_n9.text = String(floor);
  view.m_n8.text = getText(AbyssText.afterFloor);
  // A passed floor gets an empty list instead of no call, which clears icons left from an earlier
  // floor.
  rollRewards(view.m_n3, isPassed ? [] : dropOf(row.q_first_reward));

  const button = view.m_n5;
  button.visible = isPassed || isNext;
  const hasFreeSweeps = VipProtoManager.Instance.maxSweepFree > 0;
  if (isPassed) {
    const num = abyss.NowBuyPrice;
    const amount = warpColorStr(priceColour({ id: DIAMONDS, num }, button.m_n2.color), num);
    // The price stands before the label only if maxSweepFree is above 0 and no sweep is left;
    // otherwise the label stands alone.
    const price = hasFreeSweeps && abyss.LeftTimes <= 0 ? `${diamondHtml()}${amount}  ` : '';
    button.m_n2.html = price + getText(AbyssText.sweep);
    button.m_color.selectedPage = 'blue';
  } else {
    button.m_n2.html = isNext ? getText(AbyssText.fight) : '';
    button.m_color.selectedPage = 'gold';
  }
  // the best floor to spend a free sweep on
  button.m_n1.visible = floor === abyss.Passedfloor && abyss.LeftTimes > 0;

  view.m_n12.m_n3.text = lang('107030');
  view.m_n12.m_switch.selectedIndex = arenaSeasonNode.skipSwitch(abyss.curZoneId);
  drawBuffs(view.m_n14, row.q_buffid);
}

function drawBuffs(view: AbyssView<'BuffItem'>, buffIds: string): void {
  // An id without a table row becomes an empty array, which flatMap drops, so the count and the
  // indexes below fit the buffs that were found.
  const buffs = GetNumArray(buffIds).flatMap(id => q_abyss_buff.find(id) ?? []);
  view.visible = buffs.length > 0;
  view.m_n3.text = lang('abyssBuffs');
  // Set before numItems, since the list calls it for each index as it fills.
  view.m_buffs.itemRenderer = (index, icon) => {
    icon.m_icon.url = ResPath.getGoodsIcon(buffs[index].q_icon);
    onTap(icon, () => services.floatTip(buffs[index].q_desc));
  };
  view.m_buffs.numItems = buffs.length;
}
