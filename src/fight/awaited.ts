/**
 * What fights ask of features that haven't come yet, answered as for a player who has nothing. Whoever builds one
 * lets its callers import the real thing, and takes it out of here.
 */
export const awaited = {
  /** The statue that the player holds, and a statue's row. */
  statues: {
    titleModelId: (): number => 0,
    getStatue: (_id: number): { q_attr: string } | undefined => undefined,
  },
};
