// A troop has five places. Where it may hold fewer gods, they stand on any of the five.

/** So many places, with all gods that stand: empty ones are left out, the last first, or added. */
export function inPlaces<God>(standing: readonly (God | null | undefined)[], places: number) {
  const shown = [...standing];
  while (shown.length < places) shown.push(undefined);
  for (let i = shown.length - 1; i >= 0 && shown.length > places; i--) if (!shown[i]) shown.splice(i, 1);
  return shown;
}

/** The gods up to the last whom a troop with this limit may take. */
export function firstGods(godIds: readonly bigint[], limit: number): bigint[] {
  let gods = 0;
  const tooMany = godIds.findIndex(godId => godId && ++gods > limit);
  return tooMany < 0 ? [...godIds] : godIds.slice(0, tooMany);
}
