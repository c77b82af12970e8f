import { closeDialogByType } from '../../../core/dialogs';
import { GameConfig } from '../../../core/gameConfig';
import type { UniversalDebris } from '../../../data/config/gods/godGrowthTables';
import { isFullGodStar } from '../../../data/config/gods/godLevels';
import type { GodCardInfo } from '../../../data/gods/godCards';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodIntroduceParam, IntroduceType } from '../../../data/gods/godIntroduceParam';
import { getGodGrowUpTagRedPoint, getGodUpStarTagRedPoint } from '../../../data/gods/growthRedPoints';
import { namesOfAttributes } from '../../../data/gods/precious';
import type { SkillInfoPanelStruct } from '../../../data/gods/skillInfoPanelStruct';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { AffixAttribute, GodInfo } from '../../../protocol/godRecords';
import type { GodSkinBean } from '../../../protocol/roleRecords';
import { getDialogPosition } from '../../framework/descriptors';
import { InnerParamGetGiftTip } from '../../framework/dialogVo';
import { RewardKind } from '../../framework/icons/rewardList';
import { openDialog } from '../../framework/openDialog';
import { openGodSkinDlg } from '../../framework/utils/uiOpeners';
import { GodTab } from './godPage';

// The dialogs about gods that several features open.

const modal = { isModal: true };
const SKIN_OF_A_MODEL = 1;

export function openGodInfoPanel(param: GodIntroduceParam): void {
  if (services.engineState() === GameConfig.StateBattleTemp) services.floatTip(lang('1301'));
  else if (param.skinCfg) openGodSkinDlg(SKIN_OF_A_MODEL, null, param.godMid ?? 0, param.star, param.skinCfg);
  else openDialog(Type.GodInfoPage, [param], { realXY: getDialogPosition(0, 0), aniBgNum: 0, isModal: true });
}

/** Who can grow on a tab now, and who could one day. */
const growing: Readonly<Record<number, readonly ((card: GodCardInfo) => boolean)[]>> = {
  [GodTab.UpLvl]: [({ godId }) => getGodGrowUpTagRedPoint(godId)],
  [GodTab.UpStar]: [
    ({ godId }) => getGodUpStarTagRedPoint(godId),
    ({ modelId, star }) => !isFullGodStar(modelId, star),
  ],
};

/** Opens the page of a hero on a `GodTab`: of the strongest who can grow there, else of the strongest of all. */
export function openGodInfoPage(tab?: number): void {
  const gods = GodDataCtrl.Instance;
  const cards = gods.godCardInfos.sort((a, b) => b.power - a.power);
  const rules = growing[tab ?? -1] ?? [];
  const index = rules.map(rule => cards.findIndex(rule)).find(found => found >= 0) ?? 0;
  gods.godCardsData = cards;
  gods.lastIndex = index;
  if (!cards.length) return;
  const { modelId, godId } = cards[index];
  openGodInfoPanel(GodIntroduceParam.getGodCardsParam(IntroduceType.ownGod, modelId, godId, null, tab));
}

// growth

export const GrowthKind = { breach: 0, star: 1, pantheon: 2, maxLevel: 3 } as const;

/** Shows a god before and after. The callback runs when that closes. */
export const onSuccess = (kind: number, godId: bigint, callback?: (() => void) | null) =>
  openDialog(Type.GodEvolutionDialog, [kind, godId], { isModal: true, callback: callback ?? null });

/** Kind 0 one skill is unlocked, 1 its level has risen, 2 those of the list are unlocked. */
export const openGodSkillUpLvlDialog = (
  kind: number,
  skillId = 0,
  level = 0,
  skills: readonly SkillInfoPanelStruct[] = [],
) => openDialog(Type.GodSkillUpLvlDialog, [kind, skillId, level, skills], modal);

export const openGetGodRuneDlg = (god: GodInfo) => openDialog(Type.GetGodRuneDlg, [god], modal);
export const openGodFireDlg = (god: GodInfo) => openDialog(Type.GodFireDlg, [god], modal);
export const openGodFireCopyDlg = (god: GodInfo) => openDialog(Type.GodFireCopyDlg, [god.godId], modal);
export const openGodEquipStrength = (godId: bigint, slot?: number) =>
  openDialog(Type.EquipStrengthDlg, [godId, slot], modal);

// choosing

/** Says so when there is none. */
export function hasChoice(modelIds: readonly number[]): boolean {
  if (!modelIds.length) services.floatTip(lang('noChoice'));
  return modelIds.length > 0;
}

export function openSelectGod(
  modelIds: readonly number[],
  tip: string,
  callback: (modelId: number) => void,
  kind = 0,
): void {
  if (hasChoice(modelIds))
    openDialog(Type.SelectGodDialog, [modelIds, tip, kind], { isModal: true, callback });
}

export const openUniversalGodPre = (debris: UniversalDebris) =>
  openDialog(Type.UniversalGodPre, [debris], modal);

// what the player has got

/** A weapon that the hero had already has others than these attributes now. */
export function openGetMagicWeaponDlg(god: GodInfo, before?: readonly AffixAttribute[]): void {
  const innerParam = new InnerParamGetGiftTip();
  if (before) {
    const [had, has] = [before, god.magicweapon.attrs].map(attrs => namesOfAttributes(attrs).join(', '));
    innerParam.title = lang('weaponChanged');
    innerParam.tip = `${lang('weaponHad', had)}<br>${lang('weaponHas', has)}`;
  }
  openDialog(Type.GetGiftTip, [{ type: RewardKind.magicWeapon, god, num: 1 }], { ...modal, innerParam });
}

export const openGetSecretWeaponDlg = (god: GodInfo) =>
  openDialog(Type.GetGiftTip, [{ type: RewardKind.secretWeapon, god, num: 1 }], modal);

export function openGetGodSkinDlg(skins: readonly GodSkinBean[]): void {
  const rewards = skins.map(({ modelId, num }) => ({ type: RewardKind.skin, itemModelId: modelId, num }));
  if (rewards.length) openDialog(Type.GetGiftTip, rewards, modal);
}

/** What came of composing: kind 0 after a failure, 1 after a success, any other for the usual title. */
export function compGetRewardsDlg(
  items: readonly { itemModelId: number; num: number | bigint }[],
  kind?: number,
  tip?: string | false | null,
): void {
  const innerParam = new InnerParamGetGiftTip();
  if (kind === 0) innerParam.title = lang('114023');
  if (kind === 1) innerParam.title = lang('114022');
  if (tip) innerParam.tip = tip;
  const rewards = items.map(({ itemModelId, num }) => ({ itemModelId, num: Number(num) }));
  openDialog(Type.GetGiftTip, rewards, { innerParam });
}

/** Shows a kind of hero as the picture book does: at a star, else at his highest. */
export function introduceGod(modelId: number, star?: number | null): void {
  const param = GodIntroduceParam.getCommon(modelId);
  openGodInfoPanel(star ? Object.assign(param, { star }) : param);
}

export const closeGodPage = (): void => closeDialogByType(Type.GodInfoPage);
