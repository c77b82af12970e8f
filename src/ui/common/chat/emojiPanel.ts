/*
 * One panel is built on first use, kept in module state and shown as a popup beside whichever
 * component asks for it. Each call hands the clicks to the newest caller. Opening raises a flag,
 * and only the delayed check that begins when the panel leaves the stage lowers it.
 */
import { ResPath } from '../../../core/resPath';
import { q_emoji } from '../../../data/config/chatTables';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import type { Component } from '../../../platform/kit/component';
import type { View } from '../../../platform/kit/package';
import { showPopup } from '../../../platform/kit/window';
import type { DisplayNode } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import type { PageMain } from '../../packages/PageMain';

export { setChatCD } from '../../../data/chatCooldown';

type Emojis = (typeof PageMain)['components']['emojiPanel'];
let emojiPanel: View<Emojis> | undefined;
/** Also for some frames after it has left, or for as long as that tap lasts, which shall not open it again. */
let emojiInShow = false;
const closingFrames = 10;

/** Lets the player pick an emoji. The handler gets the cell, whose `data` is the emoji's code. */
export function showEmojiPanel(
  caller: object | null,
  handler: (cell: DisplayNode) => void,
  target: Component,
  downward = false,
  x?: number,
  y?: number,
): void {
  emojiPanel ??= makePanel();
  const panel = emojiPanel;
  if (!panel) return;
  // While the flag is up the popup isn't opened again, yet the position and the handler below
  // still change.
  if (!emojiInShow) {
    showPopup(panel, { at: target, side: downward ? 'below' : 'above' });
    emojiInShow = true;
  }
  if (typeof x === 'number') panel.x = x;
  if (typeof y === 'number') panel.y = y;
  // The panel is shared, so without this the handlers of earlier callers would also run on a
  // click.
  panel.m_emojiList.off('itemClick');
  panel.m_emojiList.on('itemClick', cell => handler.call(caller, cell));
}

function makePanel(): View<Emojis> | undefined {
  const panel = createView('PageMain', 'emojiPanel') as View<Emojis> | undefined;
  if (!panel) return undefined;
  panel.m_emojiList.rows<{ q_flag: string; q_icon: string }>((emoji, cell) => {
    cell.data = emoji.q_flag;
    cell.m_img.url = ResPath.getEmoji(emoji.q_icon);
  });
  panel.m_emojiList.items = q_emoji.values();
  // Looks again each frame while the pointer is down. A tap released 4 frames after the panel left
  // frees it at frame 10; one held for 25 frames frees it at the first check after its release.
  const endClosing = () => {
    if (pointer.pressed) clock.frameOnce(1, panel, endClosing);
    else emojiInShow = false;
  };
  panel.on('offStage', () => clock.frameOnce(closingFrames, panel, endClosing));
  return panel;
}
