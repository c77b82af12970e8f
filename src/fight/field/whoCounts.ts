import type { Player3D } from '../fighter/player3D';

/** Who is meant by a question about fighters: the living real ones, and of these whoever is said to count too. */
export interface WhoCounts {
  dead?: boolean;
  phantoms?: boolean;
  pets?: boolean;
}

export const DEAD_TOO: WhoCounts = { dead: true };
export const SUMMONED_TOO: WhoCounts = { phantoms: true, pets: true };
export const EVERYBODY: WhoCounts = { dead: true, phantoms: true, pets: true };

/** The deleted never count. */
export function counts(fighter: Player3D, who?: WhoCounts): boolean {
  if (fighter.isDeleted || (!who?.dead && fighter.isDie())) return false;
  return (!!who?.phantoms || !fighter.isPhantom()) && (!!who?.pets || !fighter.isPetBB());
}
