import { ResPath } from '../../core/resPath';
import { GlobalConst } from '../../framework/utils/globalConst';
import { q_god, q_god_star } from '../config/godTables';

// What a god's stars say about it.

/** The quality of 0, 1, 2 and more stars, up to the highest one. */
const qualities = [0, 1, 2, 3, 4, 5, 6, 6, 6, 6, 7, 7, 7, 8] as const;

/** 0 to 8, as items have it. */
export function getGodQualityId(star: number): number {
  return qualities[Math.max(Math.min(Math.floor(star) || 0, qualities.length - 1), 0)];
}

export function getQualityColor(star: number): string {
  return GlobalConst.EquiptColor[getGodQualityId(star)];
}
export const getRarityColor = getQualityColor;

export function getRarityName(star: number): string {
  return q_god_star.find(star)?.q_quality_name ?? '';
}

/** The frame of a god's icon. */
export function getGodIconQuality(star: number): string {
  return ResPath.getGodRarityBg(star);
}

/** Few stars are drawn, many are counted. */
export const getGodStars = (star: number): string => (star <= 5 ? '★'.repeat(Math.max(star, 0)) : `${star}★`);

/** The stars that the icon of a monster shows: its own, or those that the god it looks like begins with. */
export function getSpecialStar(modelId: number, star: number): number {
  return star || (q_god.find(modelId)?.q_initStar ?? 0);
}
