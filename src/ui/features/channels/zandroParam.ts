import { cfg, type Setting } from '../../../framework/cfg';

/** The settings of the publishing channel: the names of its shell's operations, and what it knows of the account. */
type ZandroParam = Partial<
  Record<'accountBindFunc' | 'likeFunc' | 'shareFunc' | 'lineFunc' | 'vipLine', string>
> & {
  accountBind?: Setting;
};

export const zandroParam = (): ZandroParam => (cfg.zandroParam ?? {}) as ZandroParam;
