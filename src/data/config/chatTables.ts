/*
 * Looks up emoji icons by their code in texts, through one derived map that the function and the
 * manager's getter both read, and declares the quick phrases.
 */
import { num, table, txt } from './table';

/** Emojis: `q_flag` is their code in texts, "@12@". */
export const q_emoji = table('q_emoji', { q_id: num, q_flag: txt, q_icon: txt });

/**
 * When two rows share a `q_flag`, the later icon wins.
 */
const icons = q_emoji.derive(emojis => new Map(emojis.map(emoji => [emoji.q_flag, emoji.q_icon])));

export const emojiIcon = (code: string): string | undefined => icons().get(code);

export const q_chatquick_text = table('q_chatquick_text', { q_id: num, q_text: txt });

/** Quick phrases and emojis. */
export class ChatProtoMgr {
  static readonly Instance = new ChatProtoMgr();

  readonly getEmoji = emojiIcon;

  get q_emoji_icons(): ReadonlyMap<string, string> {
    return icons();
  }
}
