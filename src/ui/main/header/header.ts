import { CutName } from '../../../core/playerName';
import { services } from '../../../framework/services';
import { LvStr, shortNumberByUnit } from '../../../framework/utils/text';
import { itemRoleHead } from '../../framework/icons/portraits';
import type { HeaderView } from '../mainView';

/** The player and his money, at the upper edge. */
export class MainHeader {
  constructor(private readonly view: HeaderView) {}

  refresh(): void {
    const { m_leftTopCom: player, m_moneyCom: money } = this.view;
    const { diamond, gold, level, name } = services.data.CharactorInfo;
    money.m_DiamondText.text = shortNumberByUnit(diamond, false);
    money.m_GoldText.text = shortNumberByUnit(gold);
    player.m_LvText.text = LvStr + level;
    player.m_Atk_Txt.text = shortNumberByUnit(services.data.CharactorAllInfo.totalFightPower, false);
    this.ChangeCharactorIcon();
    player.m_Name.text = CutName(name);
  }

  ChangeCharactorIcon(): void {
    const { m_leftTopCom: player } = this.view;
    const { avatar, avatarFrame, level, vipLv, titleId, vipShowState } = services.data.SetInfoData;
    itemRoleHead(player.m_CharactorIcon, avatar, avatarFrame, titleId, level, vipLv, vipShowState);
    player.m_vip.text = vipLv > 0 ? `V${vipLv}` : ' ';
  }
}
