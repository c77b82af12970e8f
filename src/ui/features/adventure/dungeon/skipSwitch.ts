import { DgaProtoMgr, DgaSetting } from '../../../../data/config/adventure/dgaProtoMgr';
import { CopyTypeName } from '../../../../data/config/copyTypeName';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import type { AdvPart } from '../parts';
import { dungeon } from './dgaUtils';

// The switch by which the dungeon's fights are left to the server.

const NOT_YET = 170015;

export const isSkipping = () => services.data.arenaSeasonNode.GetFightSkipFlg(CopyTypeName.copyDga) === 1;

export function setSwichFlag(view: AdvPart<'SkipSwitch'>) {
  view.visible = true;
  view.m_n3.text = lang('107030');
  view.m_switch.selectedIndex = Number(isSkipping());
}

export function changeSwitchFlg() {
  const { arenaSeasonNode, CharactorInfo: player } = services.data;
  const needs = [DgaSetting.skipLevel, DgaSetting.skipVip, DgaSetting.skipFloor].map(id =>
    DgaProtoMgr.Instance.setting(id),
  );
  const [level, vip, floor] = needs;
  const mayTurn =
    player.level >= level && player.vipLv >= vip && (dungeon().dgaInfo?.historyMaxId ?? 0) > floor;
  if (mayTurn) arenaSeasonNode.ReqBreakFightFlg(CopyTypeName.copyDga);
  else services.showPrompt(NOT_YET, needs);
}
