/*
 * Turns ship types, scenery names and outcomes into picture paths, and names the view type of each
 * component in the ferry's package for the windows.
 */
import { ResPath } from '../../../core/resPath';
import { ferryShip } from '../../../data/nodes/voyage/ferryRules';
import type { View } from '../../../platform/kit/package';
import type { PageSoulFerry } from '../../packages/PageSoulFerry';

type Components = (typeof PageSoulFerry)['components'];
export type FerryPart<Name extends keyof Components> = View<Components[Name]>;

/**
 * A type without a configured ship gives an empty path.
 */
export function shipPicture(type: number): string {
  const ship = ferryShip(type);
  return ship ? ResPath.UIPath + ship.q_texture + ResPath.FileType[0] : '';
}

export const scenery = (name: string): string => ResPath.UIPath + name + ResPath.FileType[1];

export const outcomePicture = (isWon: boolean): string =>
  `${ResPath.sysUrl}jinji_icon_${isWon ? 'win' : 'lose'}${ResPath.FileType[0]}`;
