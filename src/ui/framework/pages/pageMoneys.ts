import { GameConfig } from '../../../core/gameConfig';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { ShopProtoManager } from '../../../data/config/shopProtoManager';
import { InnerOpenFuncId } from '../../../data/nodes/functions/innerOpenFuncId';
import { services } from '../../../framework/services';
import { PageUIType } from '../pageUIType';
import { hasGuild } from '../utils/playerState';

type Moneys = readonly number[];

const usual: Moneys = [-2, -1];
const none: Moneys = [];
/** By page type: the same on all tabs, or by tab, with the last list for all further ones. */
const byPage: Readonly<Record<number, Moneys | readonly (Moneys | null)[]>> = {
  38: [-2, -1, -7],
  41: none,
  19: none,
  18: none,
  49: none,
  12: [[-2, -1, 1500500161], usual, usual, [-2, -1, 1500500161]],
  43: [-2, -6],
  6: [-1, -12, 1500450020],
  5: [usual, usual, [-2, -1, -12]],
  30: [-2, -1, -12],
  46: [-1, 1500450030],
  48: [
    [-2, 1500500090],
    [-2, -1, -22],
    [-2, 1500500090],
  ],
  9: [[-17, -2, -1], usual],
  37: [-2, -18],
  54: [-2, -20, 1500500100],
  23: [usual, [1500450100, 1500450110, 1500450120, 1500450130], [-41, 1500450201, 1500450202], usual],
  58: [-2, -26],
  2: [
    [-2, 1500500120, 1500500110],
    [-2, -23],
  ],
  59: [-2, -1, -30],
  71: [-2, -38, -36],
  34: [usual, [-2, -1, 1500500175], usual],
  40: [-2, -39, -40],
  77: none,
  52: none,
  85: none,
  64: [usual, [-2, -1, -45], usual],
  87: [-2, 1500500060],
  86: [-2, -1, -46],
  // The altar's further tabs leave what was shown.
  14: [[-2, 1500500080, 1500500070], [-2, 1500500171, 1500500179], [-2, 1500500220], null],
};
/** What the pages of the seven-day activities show besides, by function. */
const sevenDays: Readonly<Record<number, number>> = { 3005: -500, 3006: -501, 3007: -502 };

/** The moneys in a page's head, or nothing when those before stay. A tab of -1 means that none is chosen. */
export function moneysOf(pageType: number, tab: number): Moneys | undefined {
  if (pageType === 4) return shopMoneys();
  if (pageType === 15 || pageType === 22) return hasGuild() ? [-2, -1, -9] : none;
  if (pageType === 39) return abyssMoneys();
  if (pageType === 75) return sevenDayMoneys();
  const entry = byPage[pageType] ?? usual;
  if (!entry.length || typeof entry[0] === 'number') return entry as Moneys;
  const tabs = entry as readonly (Moneys | null)[];
  const last = tabs.length - 1;
  const index = tab < 0 ? (pageType === PageUIType.altar || pageType === 5 ? 0 : last) : Math.min(tab, last);
  return tabs[index] ?? undefined;
}

function shopMoneys(): Moneys {
  const shopId = services.data.ShopNode?.CurrentShopId;
  const money = ShopProtoManager.Instance.getShopRuleProtos(shopId ?? 0)?.q_money_show ?? -1;
  return [-2, money === -2 ? -1 : money];
}

/** In a zone of the abyss its torches count. */
function abyssMoneys(): Moneys {
  const node = services.data.AbyssNode;
  if (!node?.inSubZone || node.curZoneId <= 0) return usual;
  const { copyChasm, copyChasm6 } = CopyTypeName;
  const torch = node.curZoneId === copyChasm ? -32 : node.curZoneId === copyChasm6 ? -35 : -33;
  return GameConfig.IS_CJK_LANGUAGE ? [-2, -1, torch] : [-2, torch];
}

function sevenDayMoneys(): Moneys {
  const functionId = InnerOpenFuncId();
  const target = services.data.ActivityNode?.ServerTargetTask;
  const money = functionId === 3003 ? target?.moneyType : sevenDays[functionId];
  return money ? [...usual, money] : usual;
}
