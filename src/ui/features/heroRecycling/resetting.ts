import { DIAMONDS } from '../../../data/config/currencies';
import { GodProtoManager } from '../../../data/config/gods/godProtoManager';
import { q_god_lv } from '../../../data/config/godTables';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { getGodResetCount, hasGodResetCount } from '../../../data/gods/godRules';
import { skillsLost } from '../../../data/gods/precious';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import type { GodInfo } from '../../../protocol/godRecords';
import type { Offer } from '../../framework/offers';
import { type PageGodView, withPantheon } from './parts';

// What the tab and the dialog of resets share.

/** In diamonds, whatever item the row names. */
const resetPrice = (level: number): number => GetNumArray(q_god_lv.get(level)?.q_reset_cost)[1] ?? 0;

export function drawResetButton(button: PageGodView<'resetButton'>, level: number): void {
  button.m_icon.url = itemIconUrl(DIAMONDS);
  button.m_txt.text = `${resetPrice(level)}  ${lang('ReSet')}`;
}

export const resetsLeftText = (): string => getGodResetCount() && lang('resetsLeft', getGodResetCount());

export function resetOffer(
  god: Pick<GodInfo, 'godId' | 'level' | 'talents'> | undefined,
  reset: () => void,
): Offer {
  const price = god ? resetPrice(god.level) : 0;
  const record = GodDataCtrl.Instance.getGodPicByGodId(god?.godId);
  // The pantheon may lend him all his levels, and what he wears comes off for nothing.
  const isNew =
    record &&
    GodProtoManager.Instance.getGodResetItemList(record).every(({ itemModelId }) =>
      record.equips.includes(itemModelId),
    );
  return {
    whyNot:
      (!hasGodResetCount() && lang('106813')) || (!god && lang('106802')) || (isNew && lang('resetsNothing')),
    costs: [{ id: DIAMONDS, num: price }],
    loses: skillsLost(god?.talents ?? []),
    question: withPantheon(god?.godId ?? 0n, lang('106803', price)),
    does: reset,
  };
}

/** On a slow line the player may ask again before he sees that it is done. */
export function sendReset(godId: bigint): void {
  const ctrl = GodDataCtrl.Instance;
  if ((ctrl.getGodPicByGodId(godId)?.level ?? 0) > 1) ctrl.sendGodResetMsg(godId);
}
