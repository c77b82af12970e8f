/*
 * Gathers the openers and the groups of windows into one object for the player's data to call.
 * Functions that are spread or named alone take the caller's arguments as they are; the arrow
 * functions fix some arguments, or fetch a singleton only when called. When two spreads share a
 * key, the later one wins.
 */
import { AchieveProtoManager } from '../../../data/config/achieveProtoManager';
import type { GodWindows } from '../../../data/gods/godWindows';
import type { AttributeChange, Services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { UIEffectManager } from '../../effects/uiEffectManager';
import { getDialogWindowVO, getWarResultVO } from '../descriptors';
import { DialogWindowType } from '../dialogTypes';
import { neighbours } from '../neighbours';
import { openDialog } from '../openDialog';
import { GetItemTips } from '../tips/getItemTips';
import { RiseTextTip } from '../tips/riseTextTip';
import { SrcollTextTips } from '../tips/srcollTextTips';
import { confirmDialog } from '../utils/confirmations';
import { serverOpenPanel } from '../utils/links';
import { openDailyFirstCharge, showFirstRecharge, showVipLevelTip } from '../utils/openings';
import { showHappyGetDialog } from '../utils/rewardWindows';
import { closeDialogByType } from '../utils/uiNav';
import * as openers from '../utils/uiOpeners';
import { bossWindows } from './bossWindows';
import { crossWindows } from './crossWindows';
import { devilWindows } from './devilWindows';
import { guildWindows } from './guildWindows';
import { mineWindows } from './mineWindows';

/** The windows that the player's data opens when the server tells news. */
export const windows: Omit<Services['windows'], keyof GodWindows> = {
  ...openers,
  ...bossWindows,
  ...crossWindows,
  ...devilWindows,
  ...guildWindows,
  ...mineWindows,
  getWarResultVO,
  showVipLevelTip,
  // `undefined` keeps the third parameter at its default, so that `order` arrives as the fourth.
  changeScene: (onCovered, order) =>
    UIEffectManager.Instance.showHookSceneMask(false, onCovered, undefined, order),
  openDailyFirstCharge,
  serverOpenPanel,
  showHappyGetDialog,
  closeBlackCardTip: () => closeDialogByType(DialogWindowType.BlackCardTip),
  showFirstRecharge: () => showFirstRecharge(),
  openGiftPacks: id => openDialog(DialogWindowType.GiftPackWindow, id, { isModal: true }),
  confirmDialog,
  // Opens nothing: the caller gets a filled descriptor, the old level in `args`, the new one in
  // `others`. It is a copy, as descriptors may be filled anew for the next dialog.
  officeRise: (oldLevel, newLevel) =>
    Object.assign(getDialogWindowVO(DialogWindowType.GMLevelUpWindow), {
      args: oldLevel,
      others: newLevel,
      isModal: true,
    }).copy(),
  // Does nothing while no main page is registered.
  pointAtBoss: () => neighbours.mainPage?.changeBossGuideActivity(true),
  showItems: items => GetItemTips.Instance.setItemArr(items),
  broadcast: text => SrcollTextTips.Instance.performDisplay(text),
  // Unchanged attributes give an empty array, which `flatMap` drops.
  showAttributes: changes => RiseTextTip.Instance.createAttributePrompt(changes.flatMap(attributeLine)),
};

/** "Attack +12", for an attribute that has changed. */
function attributeLine({ property, from = 0, to = 0 }: AttributeChange): [text: string, color: string][] {
  // A missing end counts as 0: from 5 to nothing is a gain of -5.
  const gain = to - from;
  if (!gain) return [];
  const { title, desp } = AchieveProtoManager.Instance.get_format_attdata(property.q_property_id, gain);
  // From 10 to 22 gives a plus and green; from 22 to 10 gives red, and any minus must come from
  // `desp`. The outer array keeps the pair whole in `flatMap`.
  return [[`${title} ${gain > 0 ? '+' : ''}${desp}`, gain > 0 ? GlobalConst.GREEN : GlobalConst.RED]];
}
