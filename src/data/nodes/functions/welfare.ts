import { GameConfig } from '../../../core/gameConfig';
import { cfg } from '../../../framework/cfg';
import { langList } from '../../../framework/utils/lang';
import { CARD_FUNCTIONS } from './functionLists';

/** The group of the ways to grow, which has an entrance of its own: function 1294. */
export const GROWTH = 2;
export const GROWTH_PAGE = 1294;

/** An entry of the welfare page. */
export class WelfareFuncInfo {
  funcId = 0;
  funcIcon = '';
  isPay = false;
  /** The group on the page. */
  belong = 0;
  /** Whether activities run in its panel. */
  isActivity = false;
  /** Set where the entry stands for a single activity. */
  activityId = 0n;

  /** From "function,icon,paid,group,activity". */
  constructor(text?: string) {
    if (!text) return;
    const [funcId, funcIcon, isPay, belong, isActivity] = text.split(',');
    this.funcId = Number.parseInt(funcId, 10) || 0;
    this.funcIcon = funcIcon ?? '';
    this.isPay = isPay === '1';
    this.belong = Number.parseInt(belong, 10) || 0;
    this.isActivity = isActivity === '1';
  }
}

/** Whether the player may have what an entry offers. */
export function isOffered({ funcId, isPay }: WelfareFuncInfo): boolean {
  if (funcId <= 0 || (isPay && !GameConfig.ios_pay_enabled)) return false;
  return String(cfg.cardType) !== '0' || !CARD_FUNCTIONS.includes(funcId);
}

/** The entries of the welfare page, in its order. */
export function welfareEntries(): WelfareFuncInfo[] {
  return langList(String(cfg.cardType) === '2' ? '809' : '808').map(text => new WelfareFuncInfo(text));
}
