import { num, table, txt } from './table';

/** Rewards and limits of sharing, by kind. */
export const q_share = table('q_share', {
  q_id: num,
  /** "item,count;item,count", or a level */
  q_value: txt,
});
