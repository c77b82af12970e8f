/*
 * Reads, shows and asks to change the flag that arenaSeasonNode keeps for copyDga fights. Nothing
 * is stored here: setSwichFlag copies the state into the view at each call, and a flag of exactly
 * 1 means skipping.
 */
import { CopyTypeName } from '../../../../data/config/copyTypeName';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import type { AdvPart } from '../parts';

// The switch by which the dungeon's fights are left to the server.

const flags = () => services.data.arenaSeasonNode;

export const isSkipping = () => flags().GetFightSkipFlg(CopyTypeName.copyDga) === 1;

export function setSwichFlag(view: AdvPart<'SkipSwitch'>) {
  view.visible = true;
  view.m_n3.text = lang('107030');
  view.m_switch.selectedIndex = flags().skipSwitch(CopyTypeName.copyDga);
}

export const changeSwitchFlg = () => flags().ReqBreakFightFlg(CopyTypeName.copyDga);
