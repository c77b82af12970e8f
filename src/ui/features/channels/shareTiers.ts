export const TierState = { open: 0, claimable: 1, claimed: 2 } as const;

/**
 * The rewards for sharing that the window shows, at most `most`: from the first that is claimable or still ahead. At
 * the end of the table those before it fill the list up.
 */
export function shownTiers<Tier extends { q_id: number; q_count: number }>(
  tiers: readonly Tier[],
  states: ReadonlyMap<number, number>,
  shares: number,
  most: number,
): Tier[] {
  const isPending = ({ q_id, q_count }: Tier) => states.get(q_id) === TierState.claimable || q_count > shares;
  const first = tiers.findIndex(isPending);
  if (first <= 0) return tiers.filter(isPending).slice(0, most);
  const start = Math.max(Math.min(first, tiers.length - most), 0);
  return tiers.slice(start, start + most);
}
