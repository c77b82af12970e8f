import { DgaProtoMgr, DgaSetting } from '../../../../data/config/adventure/dgaProtoMgr';
import { CopyTypeName } from '../../../../data/config/copyTypeName';
import { SkipSwitch } from '../../../../data/nodes/arenas/skipFlags';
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
  const unticked = mayTurn() ? SkipSwitch.off : SkipSwitch.locked;
  view.m_switch.selectedIndex = isSkipping() ? SkipSwitch.on : unticked;
}

export function changeSwitchFlg() {
  if (mayTurn()) services.data.arenaSeasonNode.ReqBreakFightFlg(CopyTypeName.copyDga);
  else services.showPrompt(NOT_YET, needs());
}

const needs = () =>
  [DgaSetting.skipLevel, DgaSetting.skipVip, DgaSetting.skipFloor].map(id =>
    DgaProtoMgr.Instance.setting(id),
  );

function mayTurn(): boolean {
  const { level, vipLv } = services.data.CharactorInfo;
  const [fromLevel, fromVip, floor] = needs();
  return level >= fromLevel && vipLv >= fromVip && (dungeon().dgaInfo?.historyMaxId ?? 0) > floor;
}
