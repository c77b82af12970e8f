import { GameConfig } from '../../../core/gameConfig';
import { cfg, isOn } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray, split, toNumber } from '../../../framework/utils/text';

// Which functions stand in the icon lists of the main page.

const FunctionId = { firstRecharge: 117, recharge: 127, godhood: 901 } as const;

/** The functions of a list. Type 0 shows those that are open, type 1 all of them. */
export interface IconParams {
  type: number;
  keys: readonly number[];
}

/** Reads "type|function,function" of a text. */
export function getIconParams(key: string | null): IconParams {
  const [type, keys] = key ? split(lang(key), '|') : [];
  return { type: toNumber(type), keys: GetNumArray(keys).filter(id => id > 0) };
}

const sharing = () => String(cfg.enableShare || '0');
/** Functions that a platform may have switched off, and when they show. */
const switches: Readonly<Record<number, () => boolean>> = {
  118: () => GameConfig.ios_pay_enabled && services.data.refreshGiftWeekNode.isNoviceGift,
  109: () => isOn(cfg.enableInvite),
  1806: () => isOn(cfg.enableAuthorize),
  1807: () => !['0', '3'].includes(sharing()),
  1809: () => ['2', '3'].includes(sharing()),
  1812: () => isOn(cfg.enableRedPack),
};

/** Whether a function must not show because its platform doesn't offer it. */
export function checkWXFBState(functionId: number): boolean {
  const isOffered = switches[functionId];
  return !!isOffered && !isOffered();
}

/** The functions of a list that show now, each once and in the list's order. */
export function shownFunctions({ type, keys }: IconParams): number[] {
  const { FuncOpenData } = services.data;
  const shown = keys.filter(id => (type === 1 || FuncOpenData.funcHasOpen(id)) && !checkWXFBState(id));
  return [...new Set(shown)];
}

/** The same for the first list, where the first recharge stands for every other way to pay. */
export function shownFirstFunctions(params: IconParams): number[] {
  const shown = shownFunctions(params);
  if (!shown.includes(FunctionId.firstRecharge)) return shown;
  const hidden: readonly number[] = [FunctionId.recharge, FunctionId.godhood];
  return shown.filter(id => !hidden.includes(id));
}
