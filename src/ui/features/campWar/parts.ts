/*
 * Small helpers that the war's screens share: access to the war's data, texts about cities, the
 * reasons that forbid an action, and the drawing of gods, troops and prices. The drawing functions
 * build on each other, from a whole troop through one god down to its health. They keep no state;
 * each call reads the data node or its arguments afresh.
 */
import { hasTold } from '../../../core/orders';
import { CampSetting } from '../../../data/config/campWar/campArenaProtoMgr';
import { DIAMONDS } from '../../../data/config/currencies';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { AT_PEACE } from '../../../data/nodes/campWar/attackRules';
import { Period } from '../../../data/nodes/campWar/campArenaModel';
import type { CampCity } from '../../../data/nodes/campWar/campRecords';
import { CampUtil } from '../../../data/nodes/campWar/campUtil';
import type { Health } from '../../../data/troops/health';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { secondToTimeStr } from '../../../framework/utils/times';
import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';
import type { View } from '../../../platform/kit/package';
import { type CrossSvsGodInfo, type CrossSvsGodTroop, ResCrossSvsInfoMsg } from '../../../protocol/campWar';
import { drawGod } from '../../common/godIcons';
import { godItemUIDead, godItemUIProcess } from '../../framework/icons/heroIcon';
import { openDialog } from '../../framework/openDialog';
import type { PagePowerWar } from '../../packages/PagePowerWar';

type Components = (typeof PagePowerWar)['components'];
export type CampPart<Name extends keyof Components> = View<Components[Name]>;

const GREEN_BAR = 1;
const TOO_MANY_TROOPS = 115021;

/**
 * A function rather than a constant, so the service is looked up at each use and not while modules
 * are still loading.
 */
export const war = () => services.data.campArena;

// cities

export const cityName = (city: CampCity | undefined, between = ''): string =>
  city ? city.row.q_name + between + city.row.q_name2 : '';

/** A home base has room for everybody. */
export const troopsIn = ({ isHeart, encampCount, row }: CampCity): string =>
  isHeart ? `${encampCount}` : `${encampCount}/${row.q_teamnum}`;

/** Seconds between two rewards. */
export const rewardInterval = ({ row }: CampCity): number =>
  war().getData().period === Period.finalBattle ? row.q_battleDefprofitCd : row.q_defprofitCd;

/**
 * When no countdown runs, the full interval is shown instead of zero.
 */
export const timeToReward = (city: CampCity): string =>
  secondToTimeStr(city.rewardCDTime > 0 ? city.rewardCDTime : rewardInterval(city));

// troops

export const mostTroops = () => CampUtil.setting(CampSetting.mostTroops);

/** Why nobody stations, attacks, rests or is cured now: the next war begins with all of them well. */
export const whyNoWar = () =>
  hasTold(ResCrossSvsInfoMsg) && war().getData().period === Period.none && AT_PEACE;
/**
 * Gives false when a troop may be stationed, else a code for the reason. Peace is tested first and
 * wins over a full count: with a limit of 3 and 3 troops out during the war the answer is
 * TOO_MANY_TROOPS.
 */
export const whyNotStation = () =>
  whyNoWar() || (war().getData().allEncampTeams.length >= mostTroops() && TOO_MANY_TROOPS);

/**
 * Life of 0 or less also puts the mark of the dead on the icon; any other value takes it off
 * again, which matters when icons are reused.
 */
export function drawHealth(icon: Component, { hp, anger }: Health): void {
  godItemUIProcess(icon, true, hp, GlobalConst.maxHp, anger, GlobalConst.maxSp, GREEN_BAR);
  godItemUIDead(icon, hp <= 0);
}

export function drawTroopGod(icon: Component, god: CrossSvsGodInfo): void {
  // The icon code reads the stars as starCnt, while the message calls them star.
  drawGod(icon, { ...god, starCnt: god.star });
  drawHealth(icon, god);
}

export function drawGods(list: List<Component>, { gods }: CrossSvsGodTroop): void {
  // The renderer is set before the number of items, so that the rows are drawn from this troop's
  // gods and not by an earlier renderer.
  list.itemRenderer = (index, icon) => drawTroopGod(icon, gods[index]);
  list.numItems = gods.length;
}

/**
 * Names just the three parts that drawWithdrawal touches, so any row that has them will do.
 */
type Withdrawal = Pick<CampPart<'TeamItem'>, 'm_button' | 'm_time' | 'm_timeIcon'>;

export const isOwnTroop = ({ playerInfo }: CrossSvsGodTroop): boolean =>
  playerInfo.playerId === services.data.CharactorInfo.personId;

/** A troop that has just come can't be withdrawn yet. Another player's has no button. */
export function drawWithdrawal(row: Withdrawal, { encampCd }: CrossSvsGodTroop, isOwn: boolean): void {
  row.m_button.visible = isOwn;
  row.m_button.title = lang('115017');
  // At exactly 0 the wait is over: the button works and the clock is hidden.
  row.m_button.enabled = encampCd <= 0;
  row.m_time.visible = row.m_timeIcon.visible = isOwn && encampCd > 0;
  row.m_time.text = secondToTimeStr(encampCd);
}

/**
 * A price of 50 with the label "Cure" reads "50 Cure" beside the diamond icon. A price of 0 leaves
 * the label alone, without the icon.
 */
export function drawPrice(button: CampPart<'IconBtn'>, price: number, label: string): void {
  const { m_icon: icon, m_text: text } = button.m_iconText;
  button.m_c1.selectedPage = price > 0 ? 'price' : 'free';
  icon.visible = price > 0;
  icon.url = itemIconUrl(DIAMONDS);
  text.text = price > 0 ? `${price} ${label}` : label;
}

/**
 * The background is almost clear because the dialog draws a shade of its own.
 */
export const openBuffEvent = (): void =>
  openDialog(Type.EventNodeDlg, undefined, { isModal: true, bgAlpha: 0.01 });
export const openCampEnergyBuyDlg = (): void => openDialog(Type.CampEnergyBuyDlg);
