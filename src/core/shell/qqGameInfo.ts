import { H5Console } from '../../framework/h5Console';
import { GameConfig } from '../gameConfig';

/** The platform refused to tell, because it was asked too often. */
const TOO_OFTEN = -6;

/** What the QQ game hall tells of an account's membership. */
export interface QQExtension {
  ret?: number;
  is_blue_vip?: number;
  is_blue_year_vip?: number;
  is_super_blue_vip?: number;
  blue_vip_level?: number;
}

/** Takes the membership from the login's result. Players from elsewhere have none. */
export function setQQGameInfo({ extension }: { extension?: QQExtension }): void {
  GameConfig.isQQGame = false;
  if (!extension || (extension.ret !== 0 && extension.ret !== TOO_OFTEN)) return;
  const isKnown = extension.ret === 0;
  GameConfig.blueInfo = {
    isBlueVip: (isKnown && extension.is_blue_vip) || 0,
    isBlueYearVip: (isKnown && extension.is_blue_year_vip) || 0,
    isSuperBlueVip: (isKnown && extension.is_super_blue_vip) || 0,
    blueVipLv: (isKnown && extension.blue_vip_level) || 0,
  };
  GameConfig.isQQGame = true;
  H5Console.log('QQ membership', GameConfig.blueInfo);
}
