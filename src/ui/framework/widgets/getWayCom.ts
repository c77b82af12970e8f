/*
 * Lists the ways to get one item and opens the way whose button is tapped. `setData` looks the
 * ways up by item id and fills the list; each row is drawn by `drawGetWay`, which takes the tap
 * action as a callback and so works without the class too. A tap comes back to `go`, which adds
 * the remembered item id.
 */
import { ResPath } from '../../../core/resPath';
import type { GetWay } from '../../../data/config/itemGetWayProtoManager';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { lang } from '../../../framework/utils/lang';
import type { View } from '../../../platform/kit/package';
import type { CommonCom } from '../../packages/CommonCom';
import { onPress } from '../buttonEffects';
import { itemOnlyIcon } from '../icons/itemIcon';
import { getWaysIcon } from '../utils/itemTexts';
import { isKeptByFight, openItemGetWay } from '../utils/links';

type Views = (typeof CommonCom)['components'];

const buttonScale = 0.75;

/** Where an item can be had, with a way there. */
export class GetWayCom {
  /**
   * Stays 0 until `setData`, and `go` opens nothing for 0.
   */
  private itemId = 0;

  constructor(private readonly view: View<Views['GetWayCom']>) {
    view.m_getWayTitle.text = lang('GetWay');
    // The callback reads `itemId` when the button is tapped, not when the row is drawn, so one
    // drawer serves whichever item is set.
    view.m_getWayList.rows<GetWay>((way, row) => drawGetWay(way, row, () => this.go(way)));
  }

  setData(itemModelId: number): void {
    this.itemId = itemModelId;
    this.view.m_getWayList.items = ItemProtoManager.Instance.getItemGetWays(itemModelId);
  }

  private go(way: GetWay): void {
    // The fight check comes first, at the moment of the tap, so a fight that began after drawing
    // still counts.
    if (!isKeptByFight() && this.itemId) openItemGetWay([this.itemId], way);
  }
}

/** One way, with the button that leads there. */
export function drawGetWay(way: GetWay, row: View<Views['GetWayItemCom']>, go: () => void): void {
  row.m_title.text = ModeTextProtoManager.Instance.get_q_getways_desc(way.q_descid);
  itemOnlyIcon(row.m_icon, ResPath.ItemQualityBg(1), getWaysIcon(way.q_Icon));
  row.m_goBtn.title = lang('gotodo');
  row.m_goBtn.setPivot(0.5, 0.5);
  row.m_goBtn.setScale(buttonScale);
  onPress(row.m_goBtn, go);
}
