/*
 * Shows the tips of a wearable thing, given either as an item the player holds or as a row of the
 * item table. Filling resolves both to a table row, writes the texts, and then places the blocks
 * from top to bottom, each position resting on the one above, until the dialog is grown to its
 * final height. The button uses a held item, and a way to get the thing closes the dialog and
 * follows its link.
 */
import { ResPath } from '../../../core/resPath';
import type { GetWay } from '../../../data/config/itemGetWayProtoManager';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import type { Item } from '../../../data/config/itemTables';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { SECOND } from '../../../framework/utils/durations';
import { lang } from '../../../framework/utils/lang';
import { secondsUntil, toDateTime } from '../../../framework/utils/times';
import type { ItemInfo } from '../../../protocol/itemRecords';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUI } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { _sendItemUseResult } from '../../framework/utils/itemDialogs';
import { attributeLines, itemType2Desc, warpColorStrByQuality } from '../../framework/utils/itemTexts';
import { isKeptByFight, link_Click } from '../../framework/utils/links';
import { drawGetWay } from '../../framework/widgets/getWayCom';
import { PageGodSkin } from '../../packages/PageGodSkin';

export type WearFashionTipsArgs = ItemInfo | Item;

const View = layout(PageGodSkin, 'WearFashionTips', {
  close: 'm_Close',
  icon: 'm_Item',
  quality: 'm_Quality',
  name: 'm_ItemName',
  kindLabel: 'm_itemType',
  kind: 'm_topDesc',
  useTitle: 'm_MUse',
  useText: 'm_MUse2',
  about: 'm_Des',
  aboutBlock: 'm_Describ',
  attributes: 'm_Basic',
  use: 'm_QD',
  waysTitle: 'm_GetWayDes',
  ways: 'm_getWayList',
});

const ATTRIBUTE_LINE = 28;
const ATTRIBUTES_MARGIN = 60;
const ABOUT_HEIGHT = 113;
const WAY_HEIGHT = 100;
const MOST_WAYS = 3;
const BELOW_WAYS = 14;
const WITHOUT_WAYS = -6;
const BUTTON_ROOM = 90;
const TITLE_ROOM = 36;

/** Tells about something that the player himself can wear, and puts it on. */
export class WearFashionTips extends dialog(View) {
  override initLogic() {
    const { kindLabel, useTitle, waysTitle, ways, use } = this.ui;
    kindLabel.text = lang('106016');
    useTitle.text = lang('useDesc');
    waysTitle.text = lang('GetWay');
    use.title = lang('Use');
    ways.rows<GetWay>((way, row) => drawGetWay(way, row, () => this.go(way)));
    this.click(use, () => {
      // The check narrows the arguments to a held item, the only kind with an itemId to send; one
      // piece is used.
      if ('itemId' in this.args) _sendItemUseResult(this.args.itemId, 1);
      this.onHideSelf();
    });
  }

  override fill(args: WearFashionTipsArgs) {
    const { icon, quality, name, kind, useText, about, aboutBlock, attributes, use } = this.ui;
    // Only a held item has itemModelId, which leads to its table row. A table row is taken as it
    // is.
    const item = 'itemModelId' in args ? ItemProtoManager.Instance.getProto(args.itemModelId) : args;
    if (!item) return;
    const texts = ModeTextProtoManager.Instance;
    itemUI(icon, item.q_id, { click: ItemClick.none });
    quality.url = ResPath.ItemColor(item.q_quality);
    name.html = warpColorStrByQuality(item.q_quality, item.q_name);
    kind.text = itemType2Desc(item.q_type);
    // Table rows have no end, so they count as 0, which leaves the term empty. The filter below
    // then drops it, and no blank line follows the use text.
    const lostTime = 'itemId' in args ? args.lostTime : 0;
    const term = lostTime ? lang('endsIn', toDateTime(secondsUntil(lostTime * SECOND), false)) : '';
    useText.text = [texts.get_q_item_desc(item.q_use_descid, 1), term].filter(Boolean).join('\n');
    about.text = texts.get_q_item_desc(item.q_descid);

    const lines = attributeLines(item);
    attributes.visible = lines.length > 0;
    attributes.m_text.ubb = lines.join('\n');
    // Three lines give 3 * 28 + 60 = 144. With no lines the && yields 0, margin included, so the
    // description moves up into the space.
    attributes.height = lines.length && lines.length * ATTRIBUTE_LINE + ATTRIBUTES_MARGIN;
    // The height above must be set first. With attributes at y 100 and 144 high, this block starts
    // at 244, its text at 258 and the button at 244 + 113 + 14 = 371.
    aboutBlock.y = attributes.y + attributes.height;
    aboutBlock.height = ABOUT_HEIGHT;
    about.y = aboutBlock.y + BELOW_WAYS;
    use.y = aboutBlock.y + ABOUT_HEIGHT + BELOW_WAYS;
    // A row of the table is nothing that could be used.
    use.visible = 'itemId' in args;
    // The button's position counts even while it is hidden, so the ways start at the same place
    // for both kinds of arguments.
    this.showWays(ItemProtoManager.Instance.getItemGetWays(item.q_id), use.y + BUTTON_ROOM);
  }

  /**
   * With top 461 the title stands at 447 and the list at 483. Two ways make the list 200 high and
   * the dialog reaches to 697; with none it ends at 477, cutting off the space of the hidden
   * title.
   */
  private showWays(found: readonly GetWay[], top: number) {
    const { waysTitle, ways } = this.ui;
    waysTitle.visible = ways.visible = found.length > 0;
    waysTitle.y = top - BELOW_WAYS;
    ways.y = waysTitle.y + TITLE_ROOM;
    // More than three ways don't make the list any taller.
    ways.height = WAY_HEIGHT * Math.min(found.length, MOST_WAYS);
    ways.items = found;
    this.growTo(ways.y + (found.length ? ways.height + BELOW_WAYS : WITHOUT_WAYS));
  }

  private go({ q_typeId }: GetWay) {
    // During such a fight the tap does nothing and the dialog stays open.
    if (isKeptByFight()) return;
    this.onHideSelf();
    link_Click(`Panel_${q_typeId}`);
  }
}
