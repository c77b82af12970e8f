/**
 * What the formation window asks of the tables and rules of modes that haven't come yet, answered as for a player who
 * has nothing there. Whoever builds one lets the callers import the real thing, and takes it out of here.
 */
export const awaited = {
  DevilComingProtoManager: {
    getTickMax: (): number => 0,
    getFightProperty: (_id: number): { q_property_name: string } | undefined => undefined,
    getBossByPool: (_poolId: number): { q_enemy_god: string } | undefined => undefined,
  },
};
