import { HTMLElement, type HTMLHitRect } from './htmlElement';
import { HTMLParse } from './htmlParse';
import { Layout, type RichText } from './layout';
import type { Align } from './plainText';
import type { TextRun, TextStyle } from './run';

/** A text with tags: coloured words, links, pictures and line breaks. */
export class HTMLDivElement extends HTMLElement implements RichText {
  width = 0;
  wordWrap = false;
  align: Align = 'left';
  leading = 0;
  lineHeight = 0;
  /** How far down everything is drawn. */
  offy = 0;
  /** Where links can be tapped, as last drawn. */
  _recList: HTMLHitRect[] = [];

  set innerHTML(markup: string) {
    this.children.length = 0;
    HTMLParse.parse(this, markup);
  }

  /** Lays the text out and returns its size. */
  layOut(style: TextStyle): [width: number, height: number] {
    this.style = style;
    for (const child of this.children) child.inherit(style);
    return Layout.layout(this);
  }

  /** What is to be drawn, with the first line at `y`. */
  render(y: number): TextRun[] {
    this.offy = y;
    const runs: TextRun[] = [];
    this._recList = [];
    this.renderSelfToGraphic(runs, 0, this.offy, this._recList);
    return runs;
  }
}
