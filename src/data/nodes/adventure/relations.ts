import { GetNumArray } from '../../../framework/utils/text';
import type { AdvEvent } from '../../config/adventure/advTables';

/** Whether all that comes before an event is done. Without a relation it is. */
export const isRelationFinished = (event: AdvEvent, collected: readonly number[]): boolean =>
  GetNumArray(event.q_things_relation).every(key => !key || collected.includes(key));

/** Whether each of the keys was collected as often as it is listed. An empty list is never complete. */
export function isCompleteId(collected: readonly number[], keys: string): boolean {
  const left = [...collected];
  const take = (key: number) => left.includes(key) && left.splice(left.indexOf(key), 1).length > 0;
  return !!keys && GetNumArray(keys).every(take);
}

/** Whether an event stands on the map: it is neither done nor hidden. */
export const isPresent = (event: AdvEvent, collected: readonly number[]): boolean =>
  !collected.includes(event.q_key) && (event.q_hide !== 1 || isRelationFinished(event, collected));
