import { ResPath } from '../../../core/resPath';
import { ferryShip } from '../../../data/nodes/voyage/ferryRules';
import type { List } from '../../../platform/kit/list';
import type { View } from '../../../platform/kit/package';
import type { PageSoulFerry } from '../../packages/PageSoulFerry';

type Components = (typeof PageSoulFerry)['components'];
export type FerryPart<Name extends keyof Components> = View<Components[Name]>;

/** So many rewards and records stand still in their lists. */
export const FITTING = 6;

export function shipPicture(type: number): string {
  const ship = ferryShip(type);
  return ship ? ResPath.UIPath + ship.q_texture + ResPath.FileType[0] : '';
}

export const scenery = (name: string): string => ResPath.UIPath + name + ResPath.FileType[1];

export const outcomePicture = (isWon: boolean): string =>
  `${ResPath.sysUrl}jinji_icon_${isWon ? 'win' : 'lose'}${ResPath.FileType[0]}`;

/** Lets a finger move a list only when it has more rows than fit. */
export function scrollPast(fitting: number, list: Pick<List, 'scrollPane' | 'numItems'>): void {
  if (list.scrollPane) list.scrollPane.touch = list.numItems > fitting;
}
