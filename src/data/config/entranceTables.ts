import { num, table, txt } from './table';

/** The ways into the arenas. */
export const q_arena_entrance = table('q_arena_entrance', {
  q_id: num,
  /** The function behind it. */
  q_key: num,
  /** The hall in which it stands: function 700 or 702. */
  q_belong: num,
  q_sort: num,
  q_ui: num,
  q_bg: txt,
  q_bg_small: txt,
});

/** The ways into the adventures. */
export const q_adventures = table('q_adventures', {
  q_id: num,
  /** The function behind it. */
  q_openid: num,
  q_bg: txt,
});
