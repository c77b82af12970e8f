import { UBB2HTML } from '../../../framework/utils/markup';
import type { Component } from '../../../platform/kit/component';
import type { TextField } from '../../../platform/text/textField';
import { stopTweens, tween } from '../../../platform/tween';

/** Milliseconds in which a long title moves on by a pixel. */
const TITLE_SPEED = 50;

/** A title that is too long for its box passes through it, again and again, while its entry is open. In a closed one it is fitted in. */
export function rollTitle(
  box: Component & { readonly m_text: TextField },
  title: string,
  isOpen: boolean,
): void {
  const text = box.m_text;
  stopTweens(text);
  box.clip = true;
  text.html = UBB2HTML(title);
  if (!isOpen) {
    text.autoSize = 'shrink';
    text.valign = 'middle';
    text.setPosition(0, 0);
    text.setSize(box.width, box.height);
    return;
  }
  text.autoSize = 'both';
  const { width } = text;
  text.setPosition(0, (box.height - text.height) / 2);
  if (width <= box.width) return;
  const roll = () => {
    text.x = box.width;
    tween(text, { x: -width }, TITLE_SPEED * width, { complete: roll });
  };
  roll();
}
