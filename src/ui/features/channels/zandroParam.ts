import { cfg } from '../../../framework/cfg';

/** The settings of the publishing channel: the names of its shell's operations, and what it knows of the account. */
type ZandroParam = Partial<
  Record<'accountBindFunc' | 'likeFunc' | 'shareFunc' | 'lineFunc' | 'vipLine', string>
> & {
  accountBind?: unknown;
};

export const zandroParam = (): ZandroParam => (cfg.zandroParam ?? {}) as ZandroParam;

/** The shell answers in texts, so that its "no" may be "0" or "false". */
export const isYes = (answer: unknown): boolean =>
  !!answer && !['0', 'false', 'null'].includes(String(answer));
