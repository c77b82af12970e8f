import { closeDialogByType, closeSome } from '../../../core/dialogs';
import { DIAMONDS } from '../../../data/config/currencies';
import { GlobalProto } from '../../../data/config/globalProto';
import { held } from '../../../data/config/gods/costs';
import { q_vip, VipProtoManager } from '../../../data/config/vipProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { getGodTroopNames, isGodInTroops } from '../../../data/gods/godRules';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang, langList } from '../../../framework/utils/lang';
import { Alert4Param, alert4, batchHandleTips01 } from '../../framework/alerts';
import { openDialog } from '../../framework/openDialog';
import type { Question } from '../confirmDialog';

// What stands in the way of getting a god, or of spending one.

/** Global values: the most room for gods that there can be, and the diamonds for one more. */
const MOST_ROOM = 1000112;
const ROOM_PRICE = 1000114;
const RECYCLING = 139;

export const TroopWarning = { inNoTroop: -1, closed: 0, cancelled: 1, sure: 2 } as const;

/** Sells room for more gods. What higher VIP levels will bring is not for sale. */
export function openBuyGodBagDlg(callback?: (() => void) | null): void {
  const gods = GodDataCtrl.Instance;
  const vip = VipProtoManager.Instance;
  const ownGift = q_vip.find(services.data.CharactorAllInfo.vipLv)?.q_godbag_add ?? 0;
  const giftsToCome = (vip.lastVipCfg?.q_godbag_add ?? 0) - ownGift;
  const left = () => GlobalProto.Instance.getValueByNumber(MOST_ROOM) - gods.godBagMax - giftsToCome;
  if (left() <= 0) {
    services.floatTip(lang('121'));
    return;
  }
  const price = GlobalProto.Instance.getValueByNumber(ROOM_PRICE);
  const buy = (count: number) => gods.sendBuyGodBag(count, callback && (() => callback()));
  batchHandleTips01(() => ({
    maxNum: Math.min(left(), Math.floor(held(DIAMONDS) / price)) || 1,
    sureCall: buy,
    title: lang('godpkg_2'),
    btnSubTitle: lang('buyItem'),
    costId: DIAMONDS,
    btnSubData: price,
  }));
}

/** Goes on when there is room for so many more gods; else offers ways to make room. */
export function openGodBagFullTips(count: number, callback?: (() => void) | null): void {
  const gods = GodDataCtrl.Instance;
  if (count + gods.GodNnum <= gods.godBagMax) {
    callback?.();
    return;
  }
  const [content, buyTitle, recycleTitle] = langList('120');
  const recycle = () => {
    // Whichever has asked for room would cover the page.
    closeSome([]);
    services.openLink(`Panel_${RECYCLING}`);
  };
  const buy = () => {
    closeDialogByType(Type.ConfirmDialog);
    openBuyGodBagDlg();
  };
  const [forSale] = gods.buyParam;
  const others: Question = {
    title: lang('201'),
    content,
    bt_left: { title: recycleTitle, callback: recycle },
  };
  if (forSale > 0) others.bt_right = { title: buyTitle };
  openDialog(Type.ConfirmDialog, null, { others, callback: forSale > 0 ? buy : null });
}

/** Asks before a god is taken out of its troops. The callback gets a `TroopWarning`. */
export function openGodInTeamsTips(
  godId: bigint | null | undefined,
  callback: (answer: number) => void,
): void {
  if (!godId || !isGodInTroops(godId)) {
    callback(TroopWarning.inNoTroop);
    return;
  }
  const names = getGodTroopNames(godId).map(name => `[color=${GlobalConst.DEEP_GREEN}]${name}[/color]`);
  const content = [lang('128027'), ...names, lang('128029')].join('\n');
  alert4(Object.assign(new Alert4Param(), { content, call: callback }));
}
