/** How each dragon looks, in the order of their ids. Models, effects and pictures are named after its kind. */
export const dragonKinds = {
  fire: { scales: '#e8482f', wing: '#ffc23d' },
  frost: { scales: '#5ab4f0', wing: '#e0f6ff' },
  moss: { scales: '#62b850', wing: '#d8ec6a' },
  storm: { scales: '#4a62d8', wing: '#ffe95a' },
  amethyst: { scales: '#9a5ae0', wing: '#ffa8e8' },
  night: { scales: '#4a4068', wing: '#ff5a7a' },
  gold: { scales: '#f5b62e', wing: '#fff3c0' },
  pearl: { scales: '#f2e6ee', wing: '#7fe0d8' },
} as const;

export type DragonKind = keyof typeof dragonKinds;

/** The periods of growth. */
export const DRAGON_AGES = [1, 2, 3] as const;

export const dragonModel = (kind: string, age: number) => `D_${kind}_${age}`;
