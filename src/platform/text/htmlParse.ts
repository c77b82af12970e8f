/*
 * Fills an owner with child elements read from markup, and rewrites bracket tags as such markup.
 * The two steps don't call each other: a text with bracket tags can pass through the rewriting
 * first, and its result is then fit for parsing. Rewriting works on the string alone, by ordered
 * replacements, while parsing leaves the reading to StringParser and makes one element for each
 * item.
 */
import { HTMLBrElement, HTMLElement, HTMLImageElement } from './htmlElement';
import { hardSpace, StringParser } from './stringParser';

/**
 * The closing bracket must follow in both patterns, so `b` may stand before `blockquote`: on
 * [blockquote] the short one fails and the long one is tried.
 */
const tags = 'sub|sup|u|i|strike|b|blockquote|li';

/**
 * A quote would end the attribute: `a" size="99` has to stay one value. Must run after the rule
 * for "&", which would escape `&quot;` again.
 */
const quoted = (value: string) => `"${value.replaceAll('"', '&quot;')}"`;
/**
 * Left without its end, so that the rule with five values can still add a href.
 */
const picture = (source: string, width: string, height: string, border: string, align: string) =>
  `<img src=${quoted(source)} width=${quoted(width)} height=${quoted(height)} border=${quoted(border)} align=${quoted(align)}`;
/**
 * The text goes in unescaped: its special characters are replaced by then, and tags that earlier
 * rules wrote within the link must stay tags.
 */
const link = (target: string, text: string) => `<a href=${quoted(target)}>${text}</a>`;

type Replacement = readonly [found: RegExp, written: string | ((...found: string[]) => string)];

/** In this order, each over the whole text. */
const ubbToHtml: readonly Replacement[] = [
  [/\f/g, ''],
  [/&/g, '&amp;'],
  [/ /g, '&nbsp;'],
  [/\u3000/g, '&nbsp;&nbsp;'],
  [/</g, '&lt;'],
  [/>/g, '&gt;'],
  [/\n/g, '<br/>'],
  [/\\n/g, '<br/>'],
  [/\r/g, '&nbsp;&nbsp;&nbsp;&nbsp;'],
  [/\[size=(\d+)\]/gi, (_, size) => `<font size=${quoted(size)}>`],
  [/\[color=([^[<\]]*)\]/gi, (_, color) => `<font color=${quoted(color)}>`],
  [/\[font=([^[<\]]*)\]/gi, (_, face) => `<font face=${quoted(face)}>`],
  [/\[backcolor=([^[<\]]*)\]/gi, (_, color) => `<font style=${quoted(`background-color:${color}`)}>`],
  [/\[\/(?:size|color|font|backcolor)\]/gi, '</font>'],
  [new RegExp(`\\[(${tags})\\]`, 'gi'), '<$1>'],
  [new RegExp(`\\[/(${tags})\\]`, 'gi'), '</$1>'],
  [/\[img\]([^[]*)\[\/img\]/gi, (_, source) => `<img src=${quoted(source)} border="0"/>`],
  [
    /\[img=([^,[\]]*),([^,[\]]*),([^,[\]]*),([^,[\]]*),([^,[\]]*)\]([^[]*)\[\/img\]/gi,
    (_, w, h, border, align, href, source) =>
      `${picture(source, w, h, border, align)} href=${quoted(href)}/>`,
  ],
  [
    /\[img=([^,[\]]*),([^,[\]]*),([^,[\]]*),([^,[\]]*)\]([^[]*)\[\/img\]/gi,
    (_, w, h, border, align, source) => `${picture(source, w, h, border, align)}/>`,
  ],
  [/\[url=([^\]]*)\]\[\/url\]/gi, (_, target) => link(target, '')],
  // A link's words may have brackets that open no tag, as players' names do.
  [/\[url=([^\]]*)\]((?:[^[]|\[(?=\u200b|S?\d))*)\[\/url\]/gi, (_, target, text) => link(target, text)],
  [/\[url\]([^[]*)\[\/url\]/gi, (_, target) => link(target, target)],
];

export class HTMLParse {
  /** Adds an element to the owner for every text, picture and line break of the markup. */
  static parse(owner: HTMLElement, markup: string): void {
    // Elements are appended, so an owner that is filled again must empty its children first, as
    // HTMLDivElement does.
    for (const item of StringParser.parse(markup.replace(/&nbsp;|&#160;/g, hardSpace))) {
      if (item.type === 'br') {
        owner.children.push(new HTMLBrElement());
      } else if (item.type === 'img') {
        owner.children.push(new HTMLImageElement(item.attributes));
      } else {
        const element = new HTMLElement();
        // Never undefined, because `inherit` takes the tag's style apart.
        element.tagStyle = item.style ?? {};
        element.innerTEXT = item.text;
        owner.children.push(element);
      }
    }
  }

  /** Turns [tags] into <tags>, and everything else into text that stays text. */
  static UBB2HTML(text: string): string {
    // Order matters: "&" goes before the rules that write entities, and spaces go before the rules
    // that write tags, whose own spaces must stay plain. A missing text gives an empty string.
    return ubbToHtml.reduce((html, [found, written]) => html.replace(found, written as string), text || '');
  }
}
