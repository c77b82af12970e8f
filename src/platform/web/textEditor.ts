import { clock } from '../clock';
import { stage } from '../node';
import { textSettings } from '../text/measure';
import type { TextEditor, TextInput } from '../text/textInput';

/** Lays the browser's own input over a text field of the stage while the player writes. */
export class WebTextEditor implements TextEditor {
  private element: HTMLInputElement | HTMLTextAreaElement | undefined;

  constructor(private readonly canvas: HTMLCanvasElement) {}

  open(field: TextInput): void {
    const element = document.createElement(field.singleLine ? 'input' : 'textarea');
    this.element = element;
    if (field.password) (element as HTMLInputElement).type = 'password';
    if (field.maxLength) element.maxLength = field.maxLength;
    element.value = field.text;
    element.placeholder = field.promptText;
    element.oninput = () => {
      field.enter(element.value);
      if (element.value !== field.text) element.value = field.text;
    };
    element.onblur = () => field.blur();
    element.onkeydown = event => {
      if ((event as KeyboardEvent).key === 'Enter' && field.singleLine) element.blur();
    };
    Object.assign(element.style, {
      position: 'fixed',
      left: '0',
      top: '0',
      margin: '0',
      padding: '0',
      border: 'none',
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
    this.place(element, field);
    clock.frameLoop(1, element, () => this.place(element, field));
    element.focus({ preventScroll: true });
  }

  close(): void {
    const { element } = this;
    if (!element) return;
    this.element = undefined;
    clock.clearAll(element);
    element.onblur = null;
    element.remove();
  }

  private place(element: HTMLElement, field: TextInput): void {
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
    element.style.height = `${field.height}px`;
  }
}
