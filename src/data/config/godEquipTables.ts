import { num, table } from './table';

/** God equipment, by item. */
export const q_godequip = table('q_godequip', {
  q_Id: num,
  /** How good it is, to compare pieces of a part. */
  q_grade: num,
});
