/*
 * Holds what the altar screens share: access to the altar's config and data, the drawing of god
 * cards, coloured texts, and openers for the windows that follow a reply. It keeps no state of its
 * own; data is looked up through altarNode() at each call. Cards are views that may be drawn again
 * with other content, so setGodCard and setNilGodCard both write type, level and icon and then
 * pass through setQulityGodCard for the background and stars.
 */
import { ResPath } from '../../../core/resPath';
import {
  BEADS,
  q_sacrifice_god,
  SacrificeProtoMgr,
  SPIRIT,
} from '../../../data/config/holyLand/sacrificeProtoMgr';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { getGodStars } from '../../../data/text/godStars';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { LvStr, rich } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import type { SimpleItem } from '../../../protocol/itemRecords';
import type { SacrificeGodBean } from '../../../protocol/sacrifice';
import { InnerParamGetGiftTip } from '../../framework/dialogVo';
import { ownId } from '../../framework/icons/clicks';
import { openDialog } from '../../framework/openDialog';
import { GetItemTips } from '../../framework/tips/getItemTips';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import type { PageSacrifice } from '../../packages/PageSacrifice';

type Components = (typeof PageSacrifice)['components'];
/**
 * Gives the view type for a component of the package by its name, so a misspelt name fails to
 * compile.
 */
export type SacrificeView<Name extends keyof Components> = View<Components[Name]>;
export type GodCard = SacrificeView<'GodCard'>;

export const sacrificeUrl = 'ui://PageSacrifice/';
export const sacrificeType = '';

export const Prompt = {
  altarFull: 232001,
  altarEmpty: 232002,
  desksFull: 232004,
  exchangeClosed: 232005,
  thatIsYou: 117003,
} as const;
export const CardType = { god: 0, empty: 1 } as const;
export const CARD_QUALITY = 5;
const STARS_ABOVE = 9;
/** Where a player's card was opened from. */
const FROM_ALTAR = 11;

export const protos = SacrificeProtoMgr.Instance;
/**
 * This and altar are functions, so the service is read at the time of use and not when the module
 * loads.
 */
export const altarNode = () => services.data.SacrificeData;
export const altar = () => altarNode().getData();

/** The seconds that are left of a cooldown which began at this time of the server. */
export function getEnchantingTime(time: bigint): number {
  // The elapsed time is in milliseconds and is rounded up to seconds: 90,500 ms of a 600-second
  // cooldown give 600 - 91 = 509. The result goes below zero once the cooldown has passed, so
  // callers compare with <= 0 and not with 0 itself.
  return (protos.mainCfg?.q_sacrifice_cd ?? 0) - Math.ceil((GameUtils.ServerTime - Number(time)) / 1000);
}

// cards

export function setGodCard(card: GodCard, level: number): void {
  card.m_type.selectedIndex = CardType.god;
  card.m_level.text = LvStr + level;
  card.m_icon.url = getSacrificeIcon(level);
  setQulityGodCard(card, CARD_QUALITY);
}

export function setQulityGodCard(card: GodCard, quality: number): void {
  card.m_quality.url = ResPath.getGodRarityBg(quality);
  // Stars begin at quality 10. For 9 and below the text is emptied as well, so nothing stays from
  // an earlier drawing.
  card.m_stars.visible = quality > STARS_ABOVE;
  card.m_stars.text = quality > STARS_ABOVE ? getGodStars(quality) : '';
}

/**
 * Besides clearing the icon and level it takes off the selection frame, which setGodCard leaves as
 * it is. The mark is touched by neither; that is for setMarkGodCard.
 */
export function setNilGodCard(card: GodCard, quality = 0): void {
  card.m_type.selectedIndex = CardType.empty;
  card.m_icon.url = card.m_level.text = '';
  setQulityGodCard(card, quality);
  setCanCompoundCard(card, false);
}

export function setMarkGodCard(card: GodCard, mark = 0): void {
  card.m_mark.selectedIndex = mark;
}

export function setCanCompoundCard(card: GodCard, on: boolean): void {
  card.m_sel_frame.visible = on;
}

export function getSacrificeIcon(level: number): string {
  const god = q_sacrifice_god.get(level);
  // A level without a row in the config gives an empty address instead of an error.
  return god ? ResPath.getSacrificeHead(god.q_head) : '';
}

// texts

/** Index 0 is spirit, 1 beads, 2 golden beads. */
export function getProduceUnit(index: number, value: number | string): string {
  // All three texts are built and the index picks one; an index outside 0 to 2 gives an empty
  // text.
  return [lang('perHour', value), lang('123001', value), lang('123029', value)][index] ?? '';
}

/** Green, or red when nothing is left. */
export const countColor = (count: number): string =>
  count > 0 ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED;

export const countLeft = (count: number): string => warpColorStr(countColor(count), count);

/**
 * Rounds up, so 1 second is already 1 minute and 61 seconds are 2; 0 stays 0.
 */
export const minutesOf = (seconds: number): number => Math.ceil(seconds / 60);

// windows

export function checkOtherPlayer(id: bigint): void {
  // Ids of zero or below are passed over silently, without the prompt that the player's own id
  // gets.
  if (id <= 0n) return;
  if (id === ownId()) PromptProtoMgr.ShowText(Prompt.thatIsYou);
  else CheckPlayer(id, FROM_ALTAR);
}

/** The window tells who has brought the beads; what came with them floats up. */
export function openGetRewardsDlg(items: readonly SimpleItem[]): void {
  openDialog(DialogWindowType.SacrificeGetRewardDlg, null, { isModal: true });
  // Beads are filtered out here, so a reward of beads and one other item hands a single entry to
  // the floating tips.
  const others = items.filter(({ itemModelId }) => itemModelId !== BEADS);
  GetItemTips.Instance.setItemArr(others.map(({ itemModelId, num }) => [itemModelId, Number(num), 1]));
}

export const openUnlockGodDlg = (level: number) =>
  openDialog(DialogWindowType.SacrificeUnlockingDlg, [level], { isModal: true });

/** The thanks for a help that has saved somebody these seconds. */
export function openGetSpeedUpRewardDlg(items: readonly SimpleItem[], seconds: number): void {
  const minutes = warpColorStr(GlobalConst.DEEP_GREEN, minutesOf(seconds));
  const innerParam = new InnerParamGetGiftTip();
  innerParam.title = lang('123027');
  innerParam.tip = warpColorStr(GlobalConst.ORANGE, rich(lang('123012', rich(minutes))));
  const rewards = items.map(({ itemModelId, num }) => ({ itemModelId, num: Number(num) }));
  openDialog(DialogWindowType.GetGiftTip, rewards, { innerParam });
}

export function showSellGetItem(god: SacrificeGodBean | undefined): void {
  // Shows the spirit price from the god's config row. An undefined god or an unknown model shows
  // nothing.
  const row = god && q_sacrifice_god.get(god.modelId);
  if (row) GetItemTips.Instance.setItemArr([[SPIRIT, row.q_price, 1]]);
}
