/** The row of `q_dragon_fight` that tells how a dragon with so many stars fights and looks. */
export function getFightKey(dragonId: number, stars: number): number {
  const grade = stars === 2 || stars === 3 ? 2 : stars === 4 || stars === 5 ? 3 : 1;
  return 100 * dragonId + grade;
}
