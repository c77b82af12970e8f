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

const membershipOf = (told: QQExtension) => ({
  isBlueVip: told.is_blue_vip ?? 0,
  isBlueYearVip: told.is_blue_year_vip ?? 0,
  isSuperBlueVip: told.is_super_blue_vip ?? 0,
  blueVipLv: told.blue_vip_level ?? 0,
});

/** The player's membership on the QQ platform. */
export class QQGameUtils {
  /** Takes the membership from the login's result. Players from elsewhere have none. */
  static setQQGameInfo({ extension }: { extension?: QQExtension }): void {
    const known = GameConfig.blueInfo;
    GameConfig.isQQGame = false;
    GameConfig.blueInfo = null;
    if (!extension || (extension.ret !== 0 && extension.ret !== TOO_OFTEN)) return;
    GameConfig.blueInfo = extension.ret === 0 ? membershipOf(extension) : (known ?? membershipOf({}));
    GameConfig.isQQGame = true;
    // An answer stands out in the log.
    H5Console[extension.ret === 0 ? 'error' : 'log']('QQ membership', GameConfig.blueInfo);
  }

  static updateQQGameInfo(data: QQExtension): void {
    if (data.ret === 0) GameConfig.blueInfo = Object.assign(GameConfig.blueInfo ?? {}, membershipOf(data));
  }

  static get qqBlueLv(): number {
    return GameConfig.blueInfo?.blueVipLv ?? 0;
  }
  static get isBlueVip(): boolean {
    return GameConfig.blueInfo?.isBlueVip === 1;
  }
  static get isSuperVip(): boolean {
    return GameConfig.blueInfo?.isSuperBlueVip === 1;
  }
  static get isYearVip(): boolean {
    return GameConfig.blueInfo?.isBlueYearVip === 1;
  }
}
