import { sameValue } from './long';

/** Removes every item equal to the value, or only the first identical one. True when any was removed. */
export function removeValue<T>(list: T[], value: unknown, all = true): boolean {
  const before = list.length;
  const only = all ? -1 : list.indexOf(value as T);
  removeWhere(list, (item, i) => (all ? sameValue(item, value) : i === only));
  return list.length < before;
}

/** Removes items in place and gives them in their former order. */
export function removeWhere<T>(list: T[], matches: (item: T, index: number) => boolean) {
  const removed: T[] = [];
  const kept = list.filter((item, i) => !(matches(item, i) && removed.push(item)));
  if (removed.length) list.splice(0, list.length, ...kept);
  return removed;
}
