/*
 * Lists the entrances of the adventure hub, each with the function that opens it and its picture;
 * number 3 is not used.
 */
import { q_adventures } from '../../../src/data/config/entranceTables';
import { rows } from '../content';

rows(q_adventures, [
  { q_id: 1, q_openid: 1601, q_bg: 'mode_ruins' },
  { q_id: 2, q_openid: 1602, q_bg: 'mode_dungeon' },
  { q_id: 4, q_openid: 1604, q_bg: 'mode_voyage' },
  { q_id: 5, q_openid: 156, q_bg: 'mode_ferry' },
  { q_id: 6, q_openid: 1605, q_bg: 'mode_road' },
]);
