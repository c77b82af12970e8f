/*
 * Reads the rows of exchange widgets into entries, finds what the player owns for them, and writes
 * the request text. `requirementsOf` and `rewardsOf` make the entries, and `idsFor` lists the
 * heroes or stacks that fit a requirement. The caller then fills in `LongId` and `num` on the
 * entries, and `exchangeText` reads them from there.
 */
import { q_god_debris } from '../../../data/config/godLookTables';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { getGodProto, isGodFire } from '../../../data/gods/godRules';
import { PLAIN_ITEM, RewardType, WidgetType } from '../../../data/nodes/activities/activityKinds';
import { services } from '../../../framework/services';
import { GetNumArray } from '../../../framework/utils/text';
import type { WidgetInfo } from '../../../protocol/activities';

export const ExchangeType = { oneKind: 1, mixed: 2 } as const;
/** Of a requirement: one model, or any of an element. */
export const SelectType = { reward: -1, model: 0, element: 1 } as const;
const HERO_SHARD = 15;

/** Something that an exchange takes or gives. */
export interface ExchangeEntry {
  exchangeType: number;
  /** A requirement's `WidgetType` or `PLAIN_ITEM`; a reward's `RewardType`. */
  type: number;
  /** A model, or an element. */
  id: number;
  /**
   * Zero for a reward.
   */
  needNum: number;
  /** How many are chosen, or given. */
  num: number;
  star: number;
  /** The stacks or heroes that are chosen. */
  LongId?: bigint[];
  /**
   * One of `SelectType`; it decides whether `id` is compared with a model or an element.
   */
  selectType: number;
  widgetId: number;
}

/**
 * A star below 1 stands for the hero's highest; if the hero has no such entry, the star stays as
 * given.
 */
export const starOrMost = (heroId: number, star = 0): number =>
  star < 1 ? (getGodProto(heroId)?.q_star_max ?? star) : star;

function requirement(
  type: number,
  numbers: readonly number[],
  exchangeType: number,
  widgetId: number,
): ExchangeEntry {
  const isHero = type === WidgetType.heroesWanted;
  // Only hero rows carry a star. For the others a 0 is put in its place, so "7,2" is read as id 7,
  // star 0, need 2.
  const [id = 0, star = 0, needNum = 0, selectType = 0] = isHero ? numbers : numbers.toSpliced(1, 0, 0);
  return {
    ...{ exchangeType, type, id, needNum, widgetId, num: 0 },
    star: isHero ? starOrMost(id, star) : 0,
    selectType: exchangeType === ExchangeType.mixed ? selectType : SelectType.model,
  };
}

export function requirementsOf({ type, params, widgetId }: WidgetInfo): ExchangeEntry[] {
  const isChosen = (kind: number) => kind === WidgetType.itemsWanted || kind === WidgetType.heroesWanted;
  const rows = params.map(GetNumArray);
  if (isChosen(type)) return rows.map(numbers => requirement(type, numbers, ExchangeType.oneKind, widgetId));
  if (type !== WidgetType.mixWanted) return [];
  // Of another kind, only a plain item says more than its kind.
  const said = (kind: number, numbers: number[]) => (isChosen(kind) || kind === PLAIN_ITEM ? numbers : []);
  // A mixed row starts with its kind, and the numbers after it are laid out as in a row of that
  // kind, plus the select type at the end.
  return rows.map(([kind, ...numbers]) =>
    requirement(kind, said(kind, numbers), ExchangeType.mixed, widgetId),
  );
}

export function rewardsOf({ type: widgetType, params, widgetId }: WidgetInfo): ExchangeEntry[] {
  if (widgetType !== WidgetType.rewards) return [];
  // A reward row has the order type, id, count, star, unlike a requirement's.
  return params.map(GetNumArray).map(([type, id, num = 0, star = 0]) => ({
    ...{
      exchangeType: ExchangeType.oneKind,
      type,
      id,
      num,
      widgetId,
      needNum: 0,
      selectType: SelectType.reward,
    },
    star: type === RewardType.hero ? starOrMost(id, star) : star,
  }));
}

/** Those that the player has chosen to give. */
export const heroesIn = (entries: readonly ExchangeEntry[]): bigint[] =>
  entries.flatMap(({ type, LongId = [] }) => (type === WidgetType.heroesWanted ? LongId : []));

/** What the request says of the choices; nothing while one is missing. */
export function exchangeText(entries: readonly ExchangeEntry[]): string | undefined {
  const oneKind = entries.filter(({ exchangeType }) => exchangeType === ExchangeType.oneKind);
  const mixed = entries.filter(({ exchangeType }) => exchangeType === ExchangeType.mixed);
  // With something chosen, the count decides. With nothing chosen, only a plain item passes, since
  // it needs no choice.
  const isShort = ({ LongId, num, needNum, type }: ExchangeEntry) =>
    LongId?.length ? num < needNum : type !== PLAIN_ITEM;
  if (entries.some(isShort)) return undefined;
  // Only the ids are sent here, without their models: choices of 5 and of 6 and 7 become "5,6,7".
  if (oneKind.length) return oneKind.flatMap(({ LongId }) => LongId).join(',');
  // Each choice is led by its model, or by element and star in one number: element 2 with star 3
  // gives 203. With heroes 5 and 6 that part reads "203,5,6"; parts are joined by semicolons
  // behind the widget's id and a bar.
  const parts = mixed
    .filter(({ LongId }) => LongId?.length)
    .map(
      ({ selectType, id, star, LongId }) =>
        `${selectType === SelectType.element ? id * 100 + star : id},${LongId}`,
    );
  // An empty text means that nothing is missing though nothing was chosen, as with plain items
  // alone. Callers must tell it from `undefined`.
  return parts.length ? `${mixed.at(-1)!.widgetId}|${parts.join(';')}` : '';
}

/**
 * For an element, only items of the shard type count, and their debris row has to name that
 * element.
 */
export const stacksFor = ({ id, selectType }: ExchangeEntry) =>
  services.data.BagData.getData().filter(({ itemModelId }) =>
    selectType === SelectType.element
      ? ItemProtoManager.Instance.isItemType(itemModelId, HERO_SHARD) &&
        q_god_debris.find(itemModelId)?.q_troopId === id
      : itemModelId === id,
  );

/** The heroes or stacks that can be offered for it. */
export const idsFor = (entry: ExchangeEntry): readonly bigint[] =>
  entry.type === WidgetType.heroesWanted
    ? heroesFor(entry).map(({ godId }) => godId)
    : stacksFor(entry).map(({ itemId }) => itemId);

/**
 * The star must match exactly; a hero with more stars isn't offered.
 */
export const heroesFor = ({ id, star, selectType }: ExchangeEntry) =>
  GodDataCtrl.Instance.GodPicInfos.filter(
    god =>
      !isGodFire(god) &&
      god.starCnt === star &&
      (selectType === SelectType.element ? getGodProto(god.modelId)?.q_troopId : god.modelId) === id,
  );
