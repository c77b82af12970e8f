import { createView } from '../../../platform/kit/build';
import type { Component } from '../../../platform/kit/component';
import { D3 } from '../../packages/D3';

const SHOWN_FOR = 3000;
const SPARE = 8;

/** There is one at a time. */
let shown: ReturnType<typeof makeBubble> | undefined;

const makeBubble = (style: 0 | 1) => createView(D3, style === 0 ? 'PlayerTalk' : 'PlayerTalkRight');

/** Lets a bubble say something over a part of a screen, for a short time. */
export function ShowPlayerTalk(
  parent: Component,
  at: { readonly x: number; readonly y: number },
  text: string,
  style: 0 | 1 = 0,
): void {
  shown?.m_alphaShow.stop();
  shown?.m_alphaHide.stop();
  shown?.dispose();
  const bubble = makeBubble(style);
  shown = bubble;
  bubble.name = 'playerTalk';
  const { m_word } = bubble;
  m_word.text = text;
  // The text keeps its distance from the edge.
  bubble.setSize(
    bubble.width - Math.max(m_word.width - m_word.textWidth - SPARE, 0),
    bubble.height - Math.max(m_word.height - m_word.textHeight - SPARE, 0),
  );
  bubble.setPosition(at.x, at.y);
  parent.add(bubble);
  bubble.m_alphaShow.play();
  bubble.m_alphaHide.play({ delay: SHOWN_FOR, passes: true });
}
