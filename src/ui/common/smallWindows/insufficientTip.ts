/*
 * Explains a lack, be it of items, of a VIP level or of something with given ways, and leads the
 * player to a remedy. `fill` chooses the form by `others`, and all forms end in `show`, which lays
 * out text and ways and hides any former offer. For items an offer of the weekly pack may follow
 * later, when its data arrives. Clicks on a way or on the offer tell the opener and then leave,
 * unless a fight holds the player.
 */
import { GameConfig } from '../../../core/gameConfig';
import { q_globalcfg } from '../../../data/config/globalProto';
import type { GetWay } from '../../../data/config/itemGetWayProtoManager';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { q_item } from '../../../data/config/itemTables';
import { q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import {
  type InsufficientRewardCom,
  isOnDevEveryWeekPack,
  reqRewardsData,
} from '../../../data/nodes/activities/devEveryWeekUtils';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray, split } from '../../../framework/utils/text';
import { dialog } from '../../framework/dialog';
import { textQuality } from '../../framework/icons/itemIcon';
import { rollRewards } from '../../framework/icons/rewardList';
import { savingText } from '../../framework/utils/itemTexts';
import {
  HandlerClickEventWithCloseAndOpenOther,
  isKeptByFight,
  openItemGetWay,
  uncoverPage,
} from '../../framework/utils/links';
import { drawWay, pageInShow, showWays, WaysView, waysOf } from './getWayRows';

/** Openers say by `others` what the arguments are. */
/** A text for the VIP form, "way,way" for the form with given ways, else the items that are missing. */
export type InsufficientTipArgs = string | readonly number[];

const Form = { vip: 'vip', ways: 1 } as const;
const FROM_KEY_CALLBACK = 'callback';

const VIP_WAYS = 1001800;
const WEEKLY_PACK = 9002;
const TAG_SIZE = 18;

/** Tells what the player lacks and where he finds it, and offers the weekly pack if that holds it. */
export class InsufficientTip extends dialog(WaysView) {
  /**
   * The list last shown, empty in the other two forms. Its identity tells a late answer whether it
   * still belongs here.
   */
  private itemIds: readonly number[] = [];

  override initLogic() {
    const { list, offer } = this.ui;
    list.rows<GetWay>((way, row) => {
      drawWay(way, row);
      this.click(row, () => this.clickHandler(way));
    });
    offer.m_title.text = lang('190003');
    offer.m_button.title = lang('gotodo');
    this.click(offer.m_button, () => this.goToPack());
  }

  override fill(args: InsufficientTipArgs) {
    const { others, from } = this.dataVO!;
    // Cleared first, so that an answer still under way for former items is dropped.
    this.itemIds = [];
    if (others === Form.vip) this.show(String(args), vipWays());
    else if (others === Form.ways)
      this.show(lang(from === 'fate' ? '106810' : 'GetWay2'), waysOf(GetNumArray(String(args))));
    else this.showItems(args as readonly number[]);
  }

  private showItems(ids: readonly number[]) {
    const items = ItemProtoManager.Instance;
    const names = ids.map((id, i) => {
      const item = q_item.find(id);
      // The separator depends on the place in the list, not on whether the next item is known.
      return item ? textQuality(item.q_quality, item.q_name) + (i < ids.length - 1 ? '、' : '') : '';
    });
    this.itemIds = ids;
    this.show(
      names.join('') + lang('lacktips_5'),
      ids.flatMap(id => items.getItemGetWays(id)),
    );
    // The first item found in the pack decides; there is one offer at most.
    const packed = ids.find(id => isOnDevEveryWeekPack([id]));
    const { CharactorInfo, FuncOpenData } = services.data;
    if (packed === undefined || CharactorInfo.vipLv < 1 || !FuncOpenData.funcHasOpen(WEEKLY_PACK)) return;
    reqRewardsData(packed, offer => {
      // The dialog may speak of something else by now.
      if (!this.isDispose && this.itemIds === ids) this.showOffer(offer);
    });
  }

  private show(text: string, ways: readonly GetWay[]) {
    this.ui.hasOffer.selectedIndex = 0;
    // A text pattern replaces the first match only, so one mark of each kind goes: "missing!!"
    // becomes "missing!".
    this.growTo(showWays(this.ui, text.replace('!', '').replace('！', ''), ways));
  }

  private showOffer({ ctrlIndex, rewards, discount }: InsufficientRewardCom) {
    const { hasOffer, offer, list } = this.ui;
    const { m_title } = offer.m_tag;
    m_title.fontSize = TAG_SIZE;
    m_title.text = savingText(discount);
    hasOffer.selectedIndex = ctrlIndex;
    rollRewards(offer.m_rewards, rewards);
    // Measured from the list that `show` has laid out. With the list ending at 300 and an offer
    // 200 high this gives 536, or 300 if the index is 0.
    this.growTo(list.y + list.height + (ctrlIndex ? offer.height + ROOM_BELOW_OFFER : 0));
  }

  private clickHandler(way: GetWay) {
    // Here the opener wants the way itself and decides what to do with it.
    if (this.dataVO?.from === FROM_KEY_CALLBACK) {
      this.answer(way);
      return;
    }
    // Comes before the check for a fight, so the opener hears of the click even if the player
    // stays.
    this.tellOpener();
    if (isKeptByFight()) return;
    // The texts are "function" or "function_value_value".
    const isPath = way.q_typeId.indexOf('_') > 0;
    // Whichever window lacks the item would cover the page.
    if (isShown(Number(isPath ? way.q_typeId.split('_')[0] : way.q_typeId))) uncoverPage();
    else openItemGetWay(this.itemIds, way);
    this.onHideSelf();
  }

  private goToPack() {
    this.tellOpener();
    if (isKeptByFight()) return;
    if (q_funcopen.find(WEEKLY_PACK)) HandlerClickEventWithCloseAndOpenOther(`Panel_${WEEKLY_PACK}`);
  }

  private tellOpener() {
    (this.callback as (() => void) | null)?.();
  }
}

const ROOM_BELOW_OFFER = 36;

/** Payment may be switched off, and the ways to a higher VIP level with it. */
const vipWays = () =>
  GameConfig.ios_pay_enabled ? waysOf(split(q_globalcfg.find(VIP_WAYS)?.q_val, '|').map(Number)) : [];

/**
 * True only if both page and tab match, so another tab of the same page still counts as a way to
 * go.
 */
function isShown(functionId: number): boolean {
  const row = q_funcopen.find(functionId);
  const [page, tab] = pageInShow();
  // Functions without a page have -1 as well.
  return page >= 0 && row?.q_ui_type === page && row.q_page_foot === tab;
}
