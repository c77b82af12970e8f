/*
 * Gathers what the page and the dialogs of this feature share: access to the tables and the
 * player's records, the drawing of small widgets, and the calls that open the dialogs. The drawing
 * functions keep no state and set both outcomes of a choice, such as dimmed or not, so a widget
 * can be redrawn for another sign. The opening functions fix the order of a dialog's arguments,
 * which has to match DialogArgs in index.ts and the dialog's fill.
 */
import { ResPath } from '../../../core/resPath';
import { attributeIcon, attributeValueText } from '../../../data/config/gods/attributeTexts';
import { ConstellationProtoMgr } from '../../../data/config/holyLand/constellationProtoMgr';
import type { Sign } from '../../../data/config/holyLand/constellationTables';
import type { SingleCostInfo } from '../../../data/config/holyLand/singleCostInfo';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { q_property } from '../../../data/config/propertyTables';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { GetAttrFontStyle, warpColorStr } from '../../../framework/utils/markup';
import type { Component } from '../../../platform/kit/component';
import type { View } from '../../../platform/kit/package';
import type { DisplayNode } from '../../../platform/node';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { drawByMeans } from '../../framework/drawnByMeans';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI, godItemUInil } from '../../framework/icons/heroIcon';
import { setIconItem3 } from '../../framework/icons/labels';
import { openDialog } from '../../framework/openDialog';
import { SetColorFilter } from '../../framework/utils/styling';
import type { CommonCom } from '../../packages/CommonCom';
import type { PageConstellation } from '../../packages/PageConstellation';

export { openUpgradeSkill } from '../../../data/nodes/holyLand/constellationNode';

type Components = (typeof PageConstellation)['components'];
/**
 * Ties a component's name to the type of its view, so a name that PageConstellation lacks fails to
 * compile.
 */
export type Part<Name extends keyof Components> = View<Components[Name]>;
type SkillIcon = View<(typeof CommonCom)['components']['SkillIconCom']>;

export const tables = ConstellationProtoMgr.Instance;
/**
 * A function, as is signs, so that each use reads the data of that moment instead of what was
 * there at import.
 */
export const node = () => services.data.Constellation;
export const signs = () => node().getData();

const DIMMED = -60;

// drawing

export const pictureOf = (name: string) => ResPath.ConstellationUrl + name;
export const signIconOf = (sign: Sign) => pictureOf(sign.q_sign_icon + ResPath.FileType[0]);
/**
 * Passing false sets the filter back to 0, so callers pass both states rather than call it only to
 * dim.
 */
export const dim = (picture: DisplayNode, isDim: boolean) =>
  SetColorFilter(picture, 0, 0, isDim ? DIMMED : 0);

/**
 * The icon depends on the item alone and is looked up once; the counts depend on what the player
 * has and are worked out inside the callback. With 3 held of 5 needed the text is 3/5, and only
 * the 3 is coloured.
 */
export function setUnlockCostInfo(widget: Component, cost: SingleCostInfo, size = 22): void {
  const icon = ItemProtoManager.Instance.getProto(cost.itemModelId)?.q_icon_id;
  drawByMeans(widget, () => {
    const colour = cost.isEnough() ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED;
    const counts = `${warpColorStr(colour, cost.getHasCount())}/${cost.num}`;
    setIconItem3(widget, icon ? ResPath.getGoodsIcon(icon) : '', counts, size);
  });
}

/**
 * Level 0 hides the number and shows the bare icon.
 */
export function setSkillIcon(widget: SkillIcon, sign: Sign, level = 0): void {
  widget.m_icon.url = ResPath.getGodSkillIcon(sign.q_skill_icon);
  widget.m_level.visible = level > 0;
  widget.m_level.text = level > 0 ? String(level) : '';
}

/**
 * An id without a property gives an empty name instead of an error.
 */
export function setAttrItem(widget: Part<'AttributeItem'>, id: number, value: number): void {
  const property = q_property.get(id);
  const name = warpColorStr(GlobalConst.BLUE_GRAY, GetAttrFontStyle(property?.q_property_name ?? ''));
  widget.m_icon.url = attributeIcon(property);
  widget.m_text.html = `${name} ${attributeValueText(property?.q_isPercent, value)}`;
}

/**
 * Ids are bigints, and 0n stands for no god, hence the comparison with 0n.
 */
export function setContractGod(icon: Component, godId: bigint): void {
  if (godId > 0n) godItemUI(icon, { godId, click: HeroClick.none });
  else godItemUInil(icon);
}

/** A "1" for each stage that is reached, a "0" for the others. */
export const getBreakText = (stage = tables.maxBreak): string =>
  Array.from({ length: tables.maxBreak }, (_, place) => (place < stage ? '1' : '0')).join('');

/**
 * One row that compares the highest level at this stage with that of the next: stage 1 shows the
 * limits of stages 1 and 2.
 */
export const getBreakAttrs = (stage: number) => [
  {
    icon: `${ResPath.sysUrl}tianming_up.png`,
    name: lang('103007'),
    now: tables.getMaxLevelByBreak(stage),
    next: tables.getMaxLevelByBreak(stage + 1),
  },
];

// opening

export const openLockDlg = (id: number) => openDialog(Type.ConstellationLockDlg, [id]);
export const openUpLvDlg = (id: number) => openDialog(Type.ConstellationUpLvDlg, [id]);
/**
 * With level 0 the dialog looks up the sign's own stage.
 */
export const openSkillDlg = (id: number, level = 0) => openDialog(Type.ConstellationSkillDlg, [id, level]);

export const openBreakDlg = (id: number, callback: (id: number) => void) =>
  openDialog(Type.ConstellationBreakDlg, [id], { callback, isModal: true });

/**
 * The refund is worked out here, at opening; the dialog receives the result and the stage, but not
 * the level.
 */
export const openResetDlg = (id: number, level: number, stage: number) =>
  openDialog(Type.ConstellationResetDlg, [id, tables.getResetRewards(id, level, stage), stage]);

/**
 * The callback may get no god at all, which the caller in signDialogs.ts takes as a wish to
 * unbind.
 */
export const openSelectGodDlg = (godId: bigint, callback: (god?: GodPictorialInfo) => void) =>
  openDialog(Type.ConstellationSelectGodDlg, [godId], { callback });
