import { WMath } from './wMath';

/** List functions of the fights. */
export class WArray {
  static arrayFind<T>(list: readonly T[], test: (element: T, index: number) => boolean): T | null {
    return list.find(test) ?? null;
  }

  /** The first and the last element come up half as often as the others. */
  static randomElement<T>(list: readonly T[]): T | null {
    return list.length ? list[WMath.randomInt(0, list.length - 1)] : null;
  }

  static arrayContain<T>(list: readonly T[], value: T) {
    return list.indexOf(value) >= 0;
  }

  /** Removes the first occurrence of a value, if there is one. */
  static tryRemove<T>(list: T[], value: T) {
    const index = list.indexOf(value);
    if (index >= 0) list.splice(index, 1);
  }

  /** An empty piece gives 0, one that is no number NaN. */
  static splitStringToNumberArray(text: unknown, separator: string) {
    return String(text).split(separator).map(Number);
  }

  static copyArray<T>(list: readonly T[]): T[] {
    return [...list];
  }

  /** The elements in random order. The list that was given is empty afterwards. */
  static randomArray<T>(list: T[]): T[] {
    const shuffled: T[] = [];
    while (list.length > 1) shuffled.push(...list.splice(WMath.randomInt(0, list.length - 1), 1));
    shuffled.push(...list.splice(0));
    return shuffled;
  }
}
