import { ResPath } from '../../../core/resPath';
import { JiTanCostProtoManager } from '../../../data/config/holyLand/jiTanCostProtoManager';

export const VipTab = { recharge: 0, vip: 1 } as const;
export const VIP_LINK = 'Panel_116';

export const diamondIcon = () => ResPath.getMoneySmallIcon('money_2');
export const vipPicture = (name: string) => `${ResPath.vipAtlas}${name}.png`;

/** The tier of the black card that a VIP level brings, if it brings one. */
export const blackTierOf = (level: number): number | undefined =>
  JiTanCostProtoManager.Instance.vip_blackId.get(level);
