/** An opponent defends with one troop, and the player attacks it with another: by the defender's, the attacker's. */
export const troopIndexDic: ReadonlyMap<number, number> = new Map([
  [100, 105],
  [118, 115],
  [119, 116],
  [120, 117],
]);
