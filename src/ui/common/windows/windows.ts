import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { tellWithResult } from '../../../core/whereabouts';
import { AchieveProtoManager } from '../../../data/config/achieveProtoManager';
import { DialogWindowType } from '../../../framework/dialogTypes';
import type { AttributeChange } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { UIEffectManager } from '../../effects/uiEffectManager';
import { getDialogWindowVO, getWarResultVO } from '../../framework/descriptors';
import { neighbours } from '../../framework/neighbours';
import { takeUp } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { GetItemTips } from '../../framework/tips/getItemTips';
import { RiseTextTip } from '../../framework/tips/riseTextTip';
import { SrcollTextTips } from '../../framework/tips/srcollTextTips';
import { confirmDialog } from '../../framework/utils/confirmations';
import { serverOpenPanel } from '../../framework/utils/links';
import { openDailyFirstCharge, showVipLevelTip } from '../../framework/utils/openings';
import { showHappyGetDialog } from '../../framework/utils/rewardWindows';
import * as openers from '../../framework/utils/uiOpeners';
import { openBattleRoyale } from '../battleRoyale/entry';
import { editorFightTeamTips } from '../battleRoyale/troopEditor';
import { godWindows } from '../gods/godWindows';
import { bossWindows } from './bossWindows';
import { chatWindows } from './chatWindows';
import { crossWindows } from './crossWindows';
import { devilWindows } from './devilWindows';
import { guildWindows } from './guildWindows';
import { mineWindows } from './mineWindows';

/** The windows that the player's data opens when the server tells news. */
export const windows = {
  ...openers,
  ...godWindows,
  ...chatWindows,
  ...bossWindows,
  ...crossWindows,
  ...devilWindows,
  ...guildWindows,
  ...mineWindows,
  openBattleRoyale,
  editorFightTeamTips,
  getWarResultVO,
  showVipLevelTip,
  takeUp,
  /** Covers the screen for a moment; `onCovered` runs behind the cover. */
  changeScene: (onCovered: () => void, order = DisplayLayerManager.Instance.layer_UI3DEffect.sortingOrder) =>
    UIEffectManager.Instance.showHookSceneMask(true, onCovered, undefined, order),
  openDailyFirstCharge,
  serverOpenPanel,
  showHappyGetDialog,
  /** Opens by itself when its function does, which it learns from `others`. */
  showFirstRecharge: () => openDialog(DialogWindowType.FirstRe, null, { isModal: true, others: true }),
  /** The packs that are offered for a while, with this one first. */
  openGiftPacks: (id: number) => openDialog(DialogWindowType.GiftPackWindow, id, { isModal: true }),
  confirmDialog,
  /** The notice that the player's office has risen, to be opened after the fight that runs. */
  officeRise: (oldLevel: number, newLevel: number) =>
    Object.assign(getDialogWindowVO(DialogWindowType.GMLevelUpWindow), {
      args: oldLevel,
      others: newLevel,
      isModal: true,
    }).copy(),
  /** Lets the hand on the road point at the boss's button. */
  pointAtBoss: () => neighbours.mainPage?.changeBossGuideActivity(true),
  /** Tips that show what the player got. */
  showItems: (items: readonly (readonly [itemModelId: number, count: number, type: 1])[]) =>
    GetItemTips.Instance.setItemArr(items),
  /** Lets news for everybody run over the main page. */
  broadcast: (text: string) => SrcollTextTips.Instance.performDisplay(text),
  /** Lets changes of the player's attributes float up. */
  showAttributes: tellWithResult((changes: readonly (readonly AttributeChange[])[]) =>
    RiseTextTip.Instance.createAttributePrompt(attributeLines(changes.flat())),
  ),
};

/** "Attack +12", for each attribute that has changed, be it once or several times. */
function attributeLines(changes: readonly AttributeChange[]): [text: string, color: string][] {
  const gains = new Map<number, number>();
  for (const { property, from = 0, to = 0 } of changes)
    gains.set(property.q_property_id, (gains.get(property.q_property_id) ?? 0) + (to - from));
  return [...gains].flatMap(([id, gain]) => {
    if (!gain) return [];
    const { title, desp } = AchieveProtoManager.Instance.get_format_attdata(id, gain);
    return [[`${title} ${gain > 0 ? '+' : ''}${desp}`, gain > 0 ? GlobalConst.GREEN : GlobalConst.RED]];
  });
}
