import { num, table, txt } from './table';

/** Rewards and limits of sharing, by kind. */
export const q_share = table('q_share', {
  q_id: num,
  /** "item,count;item,count", or a level */
  q_value: txt,
});

export const ShareEntry = {
  /** A drop. */
  pinning: 1001,
  shortcut: 1003,
  share: 1004,
  like: 1005,
  bind: 1006,
  group: 1008,
} as const;

/** One row each: "item,count;item,count" for moving to the app, and for downloading it. */
export const q_transfer_app = table('q_transfer_app', { q_id: num, q_reward: txt });
export const q_download_app = table('q_download_app', { q_id: num, q_reward: txt });
