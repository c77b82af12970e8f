/*
 * Finds, adds, removes and shuffles items of plain arrays. The searches by field all rest on
 * fieldIs, and the plural and object forms build on the index searches. Apart from randSort and
 * the searches, the methods change the list they are given.
 */
import { sameValue } from './long';
import { random } from './random';
import { removeValue, removeWhere } from './removal';

type Field<T> = keyof NonNullable<T>;

/**
 * Searches and changes of lists. A field's value is found whether it is a number, a 64-bit integer or their
 * decimal text. Items without a value there are passed over.
 */
export class ArrUtils {
  static getIdx<T>(list: readonly T[], field: Field<T>, value: unknown, start = 0) {
    for (let i = start; i < list.length; i++) if (fieldIs(list[i], field, value)) return i;
    return -1;
  }

  static getIdxs<T>(list: readonly T[], field: Field<T>, value: unknown, start = 0) {
    const found: number[] = [];
    for (let i = start; i < list.length; i++) if (fieldIs(list[i], field, value)) found.push(i);
    return found;
  }

  /**
   * When nothing is found, the index is -1, and reading list[-1] gives undefined.
   */
  static getObj<T>(list: readonly T[], field: Field<T>, value: unknown, start = 0): T | undefined {
    return list[ArrUtils.getIdx(list, field, value, start)];
  }

  static getObjs<T>(list: readonly T[], field: Field<T>, value: unknown, start = 0): T[] {
    return ArrUtils.getIdxs(list, field, value, start).map(i => list[i]);
  }

  /**
   * Compares with includes, so objects count as equal only by identity, and 1 and 1n are different
   * items.
   */
  static addUnique<T>(list: T[], item: T) {
    if (list.includes(item)) return false;
    list.push(item);
    return true;
  }

  static addArr<T>(list: T[], items: readonly T[], unique = false) {
    // The copy lets a list be added to itself: [1, 2] becomes [1, 2, 1, 2] instead of growing
    // without end.
    for (const item of [...items]) {
      if (unique) ArrUtils.addUnique(list, item);
      else list.push(item);
    }
  }

  /**
   * As with splice, a negative index counts from the end, and one beyond the end appends.
   */
  static insert<T>(list: T[], item: T, index: number) {
    list.splice(index, 0, item);
  }

  static delVal<T>(list: T[], value: unknown, all = true) {
    return removeValue(list, value, all);
  }

  static delObj<T>(list: T[], field: Field<T>, value: unknown): T | undefined {
    const index = ArrUtils.getIdx(list, field, value);
    return index < 0 ? undefined : list.splice(index, 1)[0];
  }

  static delObjs<T>(list: T[], field: Field<T>, value: unknown): T[] {
    return removeWhere(list, item => fieldIs(item, field, value));
  }

  static notEmpty<T>(list: readonly T[] | null | undefined): list is readonly T[] {
    return !!list && list.length > 0;
  }

  static isEmpty(list: readonly unknown[] | null | undefined) {
    return !ArrUtils.notEmpty(list);
  }

  /** A new list with the same items in random order. */
  static randSort<T>(list: readonly T[]): T[] {
    const left = [...list];
    // Each draw takes an item out of the copy, so none comes twice. With three left, a random 0.5
    // takes index 1.
    return list.map(() => left.splice(Math.floor(random() * left.length), 1)[0]);
  }

  static swap<T>(list: T[], i: number, j: number) {
    // Refuses indices outside the list, which would otherwise make it longer, and holes.
    if (!(i in list && j in list)) return false;
    [list[i], list[j]] = [list[j], list[i]];
    return true;
  }
}

/**
 * A null item or an absent field never matches, not even when null is searched for.
 */
function fieldIs<T>(item: T, field: Field<T>, value: unknown) {
  const own = item?.[field];
  return own !== null && own !== undefined && sameValue(own, value);
}
