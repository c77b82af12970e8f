import type { Place } from '../../platform/kit/package';
import type { TransitionStep } from '../../platform/kit/transition';

/** Children that differ only in their names, or also stand in a row: each a `step` further than the last. */
export function alike<const Kind extends string, const Names extends readonly string[], const At extends Place>(
  kind: Kind,
  names: Names,
  place: At,
  step?: readonly [x: number, y: number],
) {
  const { x = 0, y = 0 } = place;
  const at = (i: number) => (step ? { ...place, x: x + step[0] * i, y: y + step[1] * i } : place);
  return names.map((name, i) => [name, kind, at(i)]) as unknown as {
    readonly [I in keyof Names]: readonly [Names[I], Kind, At];
  };
}

/** The back of a button or a tab, and the title that fills it. */
export function titled<const Back extends string, const Title extends string>(back: Back, title: Title, skin = 'button') {
  const titleSkin = skin === 'tab' ? 'name' : 'buttonText';
  return [
    [back, 'shape', { fill: true, skin }],
    [title, 'text', { fill: true, skin: titleSkin, align: 'center' }],
  ] as const;
}

/** A movement and its way back, which begins when the first is done, or later. */
export function thereAndBack(step: TransitionStep, at = step.ms, ms = step.ms): TransitionStep[] {
  const back = Object.entries(step).map(([key, value]) => [key, Array.isArray(value) ? value.toReversed() : value]);
  return [step, { ...Object.fromEntries(back), at, ms }];
}

/** An attribute as it was, and as it is now. */
export const attributeRise = {
  size: [600, 46],
  children: [
    ['bg', 'shape', { fill: true, skin: 'label' }],
    ['arrow', 'shape', { x: 390, y: 9, w: 28, h: 28, skin: 'arrow' }],
    ['attrName', 'text', { x: 20, y: 0, w: 200, h: 46, skin: 'soft' }],
    ['lastValue', 'text', { x: 226, y: 0, w: 150, h: 46, align: 'right' }],
    ['curValue', 'text', { x: 440, y: 0, w: 150, h: 46, skin: 'good' }],
  ],
} as const;
