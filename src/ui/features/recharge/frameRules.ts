/*
 * Holds the frame rules of the recharge and VIP pages: the VIP rules take over the recharge ones
 * and add a bar on opening and data for the VIP tab.
 */
import { GameConfig } from '../../../core/gameConfig';
import { cfg, isOn } from '../../../framework/cfg';
import { VIP_TAB } from '../../../framework/pageUIType';
import type { FrameRules } from '../../framework/pages/frameRules';

export const rechargeRules: FrameRules = {
  sells: true,
  changes: ['onChangeRecharge', 'onChangeVip', 'onChangeBagPack'],
  changesRedraw: ['foot'],
};

export const vipRules: FrameRules = {
  ...rechargeRules,
  isBarred: () => GameConfig.IS_IOS_FB_MINIGAME && isOn(cfg.iosFbShield),
  info: (data, tab) => (tab === VIP_TAB ? data.VipData : null),
};
