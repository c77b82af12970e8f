/*
 * Shows what an item is: its head, values, texts, use button, gift contents and the ways to get
 * it, stacked from top to bottom. Each block is placed where the one above it ends, so fill must
 * run them in that order, and the last one gives the height of the window. The use button appears
 * only for an item opened from the bag, and leads to the place named in q_useways. The item is
 * kept for that tap and for hasGone.
 */
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import type { Item } from '../../../data/config/itemTables';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import type { ItemInfo } from '../../../protocol/itemRecords';
import { openGodInfoPage } from '../../common/gods/godDialogs';
import { GodTab } from '../../common/gods/godPage';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { ItemOrigin } from '../../framework/utils/itemDialogs';
import { attributeLines } from '../../framework/utils/itemTexts';
import { HandlerClickEventWithCloseAndOpenOther, link_Click } from '../../framework/utils/links';
import { openHornChatDlg } from '../../framework/utils/uiOpeners';
import { CommonCom } from '../../packages/CommonCom';
import { drawGiftEntry, type GiftEntry, giftContents, giftTypes } from './giftContents';
import { BLOCK_GAP, showHead, showTexts, showWays, TEXTS_TOP } from './itemCard';
import { previewOf } from './itemPreviews';

const Tips = layout(CommonCom, 'UseItemShow', { card: 'm_Part', close: 'm_Close' });

/**
 * One line of values takes this much height. Two lines make the block 2 * 28 + 60 = 116 high.
 */
const VALUE_LINE = 28;
const VALUES_MARGIN = 60;
const BELOW_VALUES = 5;
const GIFT_TITLE = 40;
/** Of the tips of a box that can't be found anywhere, unless there is much to say about it. */
const GIFT_HEIGHT = 674;
const NEEDS_GUILD = 27024;
const OWN_NAME = 0;

/** Tells what an item is. Opened from the bag, it may lead to where the item is used. */
export class ItemInfoShowTips extends dialog(Tips) {
  private item!: Item;
  private oldName = '';

  override initLogic() {
    const { m_QD, m_basicText, m_preText, m_preItems } = this.ui.card;
    // Leading is the space between lines, so the font size is taken off to bring each line to
    // VALUE_LINE. Without it the height worked out in ShowValue wouldn't match the text.
    m_basicText.leading = VALUE_LINE - m_basicText.fontSize;
    m_preText.text = lang('112009');
    m_preItems.rows<GiftEntry>((entry, icon) => drawGiftEntry(icon, entry));
    this.click(m_QD, () => this._onUseButtonClick());
    this.closeWhenGone(Message.Fight_ChangeMainCharName);
  }

  override onOpen() {
    // hasGone compares with this name, so it must be taken before the player can change it.
    this.oldName = services.data.CharactorInfo.name;
  }

  override hasGone() {
    // Only a renaming item is used up here by a new name; for others a changed name means nothing.
    return this.item.q_useways === 'rolerename' && services.data.CharactorInfo.name !== this.oldName;
  }

  override fill(args: ItemInfo | Item) {
    const { card } = this.ui;
    // An ItemInfo is told from a table row by its itemModelId, and is then exchanged for its row.
    const item = 'itemModelId' in args ? ItemProtoManager.Instance.getProto(args.itemModelId) : args;
    const inBag = this.dataVO?.others === ItemOrigin.bag;
    const isGift = giftTypes.includes(item.q_type);
    // Must be set before the blocks below, as ShowValue, _setButton and _setGiftInfo read it.
    this.item = item;
    showHead(card, item, previewOf(item));
    // ShowValue runs first, as an argument, and gives the top of the texts.
    const textsEnd = showTexts(card, item, this.ShowValue());
    const bottom = this._setGiftInfo(isGift && !inBag, this._setButton(inBag, textsEnd));
    const height = showWays(card, item.q_id, bottom, this.dataVO?.showGetWays);
    // A gift without ways to get it is at least GIFT_HEIGHT high: 600 becomes 674, while 700
    // stays.
    this.growTo(isGift && !card.m_getWayList.visible ? Math.max(GIFT_HEIGHT, height) : height);
  }

  // Each of the blocks gives where the next may begin.

  private ShowValue(): number {
    const { m_Basic, m_basicText } = this.ui.card;
    const lines = attributeLines(this.item).map(line => `${line}\n`);
    m_Basic.visible = m_basicText.visible = lines.length > 0;
    // Without lines this is 0, with no margin added.
    m_Basic.height = lines.length && lines.length * VALUE_LINE + VALUES_MARGIN;
    if (!lines.length) return TEXTS_TOP;
    m_basicText.html = UBB2HTML(lines.join(''));
    return m_basicText.y + m_basicText.height + BELOW_VALUES;
  }

  private _setButton(inBag: boolean, top: number): number {
    const { m_QD } = this.ui.card;
    const { q_useButton } = this.item;
    const title = q_useButton ? ModeTextProtoManager.Instance.get_q_item_desc(q_useButton, 0) : '';
    m_QD.title = title;
    m_QD.visible = inBag && !!title;
    m_QD.y = top + BLOCK_GAP;
    // A hidden button takes no room: the next block then starts at the same top.
    return m_QD.visible ? m_QD.y + m_QD.height : top;
  }

  private _setGiftInfo(shown: boolean, top: number): number {
    const { m_preText, m_preItems } = this.ui.card;
    m_preText.visible = m_preItems.visible = shown;
    m_preText.y = top + BLOCK_GAP;
    m_preItems.y = m_preText.y + GIFT_TITLE;
    m_preItems.items = shown ? giftContents(this.item) : [];
    // When hidden, the block hands on the top it was given, so the ways move up.
    return shown ? m_preItems.y + m_preItems.height : top;
  }

  private _onUseButtonClick() {
    const place = this.item.q_useways;
    switch (place) {
      case 'rolerename':
        openDialog(Type.ChangeName, [OWN_NAME], { offSetXY: { x: 0, y: -58 } });
        // Returns without hiding the tips. They go once the name differs from oldName, which
        // hasGone checks.
        return;
      case 'guildrename':
        if (!services.data.CharactorAllInfo.guild) {
          services.showPrompt(NEEDS_GUILD);
          // Without a guild the player gets a prompt and the tips stay open.
          return;
        }
        link_Click('panel_140_rename');
        break;
      case 'usehorn':
        openHornChatDlg();
        break;
      case 'godequip':
        openGodInfoPage(GodTab.Equip);
        break;
      default:
        // Other places share one scheme: a q_useways of "x" leads to "panel_x". The return skips
        // onHideSelf below.
        HandlerClickEventWithCloseAndOpenOther(`panel_${place}`, 2);
        return;
    }
    this.onHideSelf();
  }
}
