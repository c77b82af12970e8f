// Rules of arms that several screens share: `import * as ArmUtils`.

/** The types of arms in the order in which screens show them: blue, yellow, red. The special ones come last. */
const SHOWN_ORDER = [2, 3, 1];

export function getArmIndex(type: number): number {
  const index = SHOWN_ORDER.indexOf(type);
  return index < 0 ? SHOWN_ORDER.length : index;
}
