import { clock } from '../clock';
import { stage } from '../node';
import { textSettings } from '../text/measure';
import type { TextEditor, TextInput } from '../text/textInput';

/** Height of a line, in sizes of its letters. */
const LINE = 1.2;
/** How much of the spare height is above the text. */
const aboveText = { top: 0, middle: 0.5, bottom: 1 } as const;

/** Lays the browser's own input over a text field of the stage while the player writes. */
export class WebTextEditor implements TextEditor {
  private element: HTMLInputElement | HTMLTextAreaElement | undefined;
  private isComposing = false;
  /** The words for whose lines there is room. */
  private fitted: string | undefined;

  constructor(private readonly canvas: HTMLCanvasElement) {}

  open(field: TextInput): void {
    const element = document.createElement(field.singleLine && !field.wordWrap ? 'input' : 'textarea');
    this.element = element;
    if (field.password) (element as HTMLInputElement).type = 'password';
    if (field.maxLength) element.maxLength = field.maxLength;
    let shown = '';
    /** The field may hold less than was written, and code may change it meanwhile. */
    const follow = () => {
      if (field.text !== shown) element.value = shown = field.text;
    };
    follow();
    element.placeholder = field.promptText;
    const write = (event: Event) => {
      // A word that is still being put together, as Korean and Chinese ones are, must be left alone.
      this.isComposing = event instanceof InputEvent && event.isComposing;
      if (this.isComposing) return;
      shown = element.value;
      field.enter(shown);
      follow();
    };
    element.addEventListener('input', write);
    element.addEventListener('compositionend', write);
    element.onblur = () => field.blur();
    element.addEventListener('keydown', event => {
      const { key, isComposing } = event as KeyboardEvent;
      if (key === 'Enter' && field.singleLine && !isComposing) element.blur();
    });
    Object.assign(element.style, {
      position: 'fixed',
      left: '0',
      top: '0',
      margin: '0',
      padding: '0',
      border: '0 solid transparent',
      outline: 'none',
      resize: 'none',
      background: 'transparent',
      transformOrigin: '0 0',
      fontFamily: `"${(field.font || textSettings.defaultFont).replace(/["\\]/g, '')}", sans-serif`,
      fontSize: `${field.fontSize}px`,
      fontWeight: field.bold ? 'bold' : 'normal',
      color: field.color,
      textAlign: field.align,
    });
    document.body.append(element);
    this.fitted = undefined;
    this.place(element, field);
    clock.frameLoop(1, element, () => {
      follow();
      this.place(element, field);
    });
    element.focus({ preventScroll: true });
  }

  close(field: TextInput): void {
    const { element } = this;
    if (!element) return;
    this.element = undefined;
    if (this.isComposing) field.enter(element.value);
    this.isComposing = false;
    clock.clearAll(element);
    element.onblur = null;
    element.remove();
  }

  private place(element: HTMLInputElement | HTMLTextAreaElement, field: TextInput): void {
    const box = this.canvas.getBoundingClientRect();
    const scaleX = box.width / stage.width;
    const scaleY = box.height / stage.height;
    const { a, b, c, d, tx, ty } = field.stageMatrix;
    const numbers = [
      a * scaleX,
      b * scaleY,
      c * scaleX,
      d * scaleY,
      box.left + tx * scaleX,
      box.top + ty * scaleY,
    ];
    element.style.transform = `matrix(${numbers.join()})`;
    element.style.width = `${field.width}px`;
    if (element instanceof HTMLInputElement) element.style.height = `${field.height}px`;
    else if (element.value !== this.fitted) this.fitLines(element, field);
  }

  /** Lines stand where the field shows them. More than fit are scrolled as whole lines, so that none is cut. */
  private fitLines(element: HTMLTextAreaElement, field: TextInput): void {
    const { style } = element;
    const line = Math.round(LINE * field.fontSize);
    this.fitted = element.value;
    style.lineHeight = style.height = `${line}px`;
    const lines = Math.min(Math.round(element.scrollHeight / line), Math.floor(field.height / line));
    const height = line * Math.max(lines, 1);
    const spare = Math.max(field.height - height, 0);
    const above = spare * aboveText[field.valign];
    style.height = `${height}px`;
    style.borderWidth = `${above}px 0 ${spare - above}px`;
  }
}
