import { numberPairs } from '../../../framework/utils/text';
import { type God, q_god, q_god_star } from '../godTables';
import { ModeTextProtoManager } from '../modeTextProtoManager';
import { groupBy, type Id } from '../table';
import { q_god_channel, q_god_rune, type Rune } from './godGrowthTables';

// What a god's next star takes and brings.

/** Which gods may serve as material. */
export const CostType = { sameModel: 1, specified: 2, sameElement: 3, any: 4 } as const;
export type UpStarCond = readonly [type: number, star: number, count: number];

const GOD_ROW = 1;
const ATTACK = 10;

/** The gods that a rise from this star uses up, slot by slot. */
export const getUpStarConds = (star: number): UpStarCond[] =>
  numberPairs(q_god_star.get(star)?.q_cost_gods).map(([type, stars, count]) => [type, stars, count]);

/** The same for lists in which items stand beside the gods. */
export const getUpStarConds2 = (star: number) =>
  getUpStarConds(star).map(cond => [GOD_ROW, ...cond] as const);

/** The god that a rise of this model from this star asks for by name. */
export function getSpecifiedGodProto(modelId: Id, star: number): God | undefined {
  const named = numberPairs(q_god.find(modelId)?.q_specified_god);
  const entry = named.find(([from]) => from === star) ?? named.find(([from]) => from === 0);
  return entry && q_god.get(entry[1]);
}

/** What this star and the next make of the god's attack, as "130%". */
export function getNextStarAtkUpPercent(_modelId: Id, star: number): [now: string, next: string] {
  const percent = (stars: number) => {
    const factor = numberPairs(q_god_star.get(stars)?.q_attrs_factor).find(([id]) => id === ATTACK)?.[1];
    return factor === undefined ? '' : `${factor / 100}%`;
  };
  return [percent(star), percent(star + 1)];
}

/** Where the gods are found that a material slot asks for. */
export function getGodChennel(
  modelId: Id,
  [kind, star]: readonly number[],
  specifiedStar = 0,
): string | undefined {
  const god = q_god.find(modelId);
  const ofStar = q_god_channel.values().filter(row => row.q_star === star);
  switch (kind) {
    case CostType.sameModel:
      return god?.q_channel;
    case CostType.specified:
      return getSpecifiedGodProto(modelId, specifiedStar)?.q_channel;
    case CostType.sameElement:
      return ofStar.find(row => row.q_troopId === god?.q_troopId)?.q_channel;
    case CostType.any:
      return ofStar.length ? ofStar.map(row => row.q_channel).join('+') : undefined;
    default:
      return undefined;
  }
}

// runes

const runesByStar = q_god_rune.derive(runes => groupBy(runes, rune => rune.q_star));

export const getRunesByStar = (star: number): readonly Rune[] => runesByStar().get(star) ?? [];
export const getDefRune = (star: number): Rune | undefined => getRunesByStar(star)[0];
export const getOpenRuneStar = (runeId: Id): number => q_god_rune.find(runeId)?.q_star ?? 0;

/** Its name and description. */
export const getRuneTexts = (rune: Rune) =>
  ModeTextProtoManager.Instance.getGodRuneDesc(rune.q_textID) ?? rune;
