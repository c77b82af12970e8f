import { num, table, txt } from '../table';

/** By level. */
export const q_levelup_gift = table('q_levelup_gift', {
  q_id: num,
  /** "item,count;item,count" */
  q_reward: txt,
});

/** What the player gets for reaching a level. */
export class LevelUpGiftProtoManager {
  static readonly Instance = new LevelUpGiftProtoManager();
  readonly getProto = q_levelup_gift.find;
}
