/*
 * Copies the player's data into the header's texts, portrait, experience bar and red point. The
 * constructor sets what stays the same, the currency icons and the red point's registration;
 * `refresh` then writes everything that changes. The smaller methods can be called alone when just
 * their part has changed. Nothing is kept here: values are read from the services at each call.
 */
import { GameConfig } from '../../../core/gameConfig';
import { CutName } from '../../../core/playerName';
import { CRYSTAL, DIAMONDS, EXPEDITION_SCROLLS, GOLD } from '../../../data/config/currencies';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { levelProgress } from '../../../data/config/roleProtoManagers';
import { services } from '../../../framework/services';
import { LvStr, shortNumberByUnit } from '../../../framework/utils/text';
import { qqBlueBySelf } from '../../framework/icons/avatars';
import { itemRoleHead } from '../../framework/icons/portraits';
import { MainRedPointSystem } from '../mainRedPointSystem';
import type { HeaderView } from '../mainView';

/**
 * The red point is registered and updated under this same id; the two uses have to agree.
 */
const PROFILE = 103;
const RECHARGE = 127;

/** The player and his money, at the upper edge. */
export class MainHeader {
  constructor(private readonly view: HeaderView) {
    MainRedPointSystem.Instance.regRedPoint(PROFILE, view.m_leftTopCom.m_headRp);
    view.m_moneyCom.m_gem.url = itemIconUrl(DIAMONDS);
    view.m_moneyCom.m_coin.url = view.m_mapCom.m_coin.url = itemIconUrl(GOLD);
    view.m_mapCom.m_crystal.url = itemIconUrl(CRYSTAL);
    view.m_mapCom.m_scroll.url = itemIconUrl(EXPEDITION_SCROLLS);
  }

  refresh(): void {
    const { m_leftTopCom: player, m_moneyCom: money } = this.view;
    const { diamond, gold, level, name } = services.data.CharactorInfo;
    money.m_DiamondText.text = shortNumberByUnit(diamond, false);
    money.m_GoldText.text = shortNumberByUnit(gold);
    player.m_LvText.text = LvStr + level;
    player.m_Atk_Txt.text = String(services.data.CharactorAllInfo.totalFightPower);
    this.setExp();
    this.setHeadRp();
    this.ChangeCharactorIcon();
    player.m_Name.text = CutName(name);
    this._showDiamondAdd();
  }

  /**
   * Level and VIP level come from `SetInfoData` here, while `refresh` takes the level for its text
   * from `CharactorInfo`.
   */
  ChangeCharactorIcon(): void {
    const { m_leftTopCom: player } = this.view;
    const { avatar, avatarFrame, level, vipLv } = services.data.SetInfoData;
    const { titleId, vipShowState } = services.data.CharactorInfo;
    itemRoleHead(player.m_CharactorIcon, { avatar, avatarFrame, titleId, level, vipLv, vipShowState });
    // This has to follow `itemRoleHead`, which gets the VIP level too: the header shows that level
    // in its own text, as "V3" for 3, and a single space for 0.
    player.m_CharactorIcon.m_vip.visible = false;
    player.m_vip.text = vipLv > 0 ? `V${vipLv}` : ' ';
    qqBlueBySelf(player.m_blue);
  }

  setExp(): void {
    const bar = this.view.m_leftTopCom.m_expBar;
    // With a maximum of 1 the progress is written as a fraction: 0.25 fills a quarter.
    bar.max = 1;
    bar.value = levelProgress(services.data.CharactorInfo);
  }

  /** Diamonds can be bought, where the platform sells. */
  _showDiamondAdd(): void {
    // Both the platform's switch and the opened function are needed; either one missing hides the
    // plus sign.
    const maySell = GameConfig.ios_pay_enabled && funcHasOpen(RECHARGE);
    this.view.m_moneyCom.m_DiaAdd.visible = maySell;
  }

  setHeadRp(): void {
    MainRedPointSystem.Instance.updateRedPoint(PROFILE);
  }
}
