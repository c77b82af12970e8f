import { DIAMONDS } from '../../../data/config/currencies';
import { held } from '../../../data/config/gods/costs';
import { q_god_lv } from '../../../data/config/godTables';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { getGodResetCount, hasGodResetCount } from '../../../data/gods/godRules';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import { confirmDialog } from '../../framework/utils/confirmations';
import type { PageGodView } from './parts';

// What the tab and the dialog of resets share.

const TOO_FEW_DIAMONDS = 103212;

/** In diamonds, whatever item the row names. */
const resetPrice = (level: number): number => GetNumArray(q_god_lv.get(level)?.q_reset_cost)[1] ?? 0;

export function drawResetButton(button: PageGodView<'resetButton'>, level: number): void {
  button.m_icon.url = itemIconUrl(DIAMONDS);
  button.m_txt.text = `${resetPrice(level)}  ${lang('ReSet')}`;
}

export const resetsLeftText = (): string => getGodResetCount() && lang('resetsLeft', getGodResetCount());

export function askToReset(god: { level: number } | undefined, reset: () => void): void {
  if (!hasGodResetCount()) services.floatTip(lang('106813'));
  else if (!god) services.floatTip(lang('106802'));
  else {
    const price = resetPrice(god.level);
    confirmDialog(lang('106803', price), () => {
      if (price > held(DIAMONDS)) PromptProtoMgr.ShowText(TOO_FEW_DIAMONDS);
      else reset();
    });
  }
}

/** On a slow line the player may ask again before he sees that it is done. */
export function sendReset(godId: bigint): void {
  const ctrl = GodDataCtrl.Instance;
  if ((ctrl.getGodPicByGodId(godId)?.level ?? 0) > 1) ctrl.sendGodResetMsg(godId);
}
