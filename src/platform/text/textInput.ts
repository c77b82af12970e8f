import type { NodeEvents, PointerNotice } from '../events';
import { pointer } from '../pointer';
import type { TextRun, TextStyle } from './run';
import { TextField } from './textField';

/** Lays the device's own input over a field while the player writes. The browser side fills it. */
export interface TextEditor {
  /** Show an input at the field's place, holding its text; what is written goes to `field.enter`. */
  open(field: TextInput): void;
  close(field: TextInput): void;
}

export const textEditor: { slot: TextEditor | undefined } = { slot: undefined };

/** A press anywhere else ends the writing before it does anything. */
function endWriting(type: keyof NodeEvents, { target }: PointerNotice): void {
  if (type === 'press' && target !== TextInput.focused) TextInput.focused?.blur();
}

/**
 * A text that the player writes. Raises "focus", "change" with everything written, and "blur".
 * Texts set by code raise nothing.
 */
export class TextInput extends TextField {
  /** The field that is being written into. */
  static focused: TextInput | undefined;

  override touchable = true;
  /** Off: shows its text, but can't be written into. */
  editable = true;
  /** Characters that fit; 0 for no limit. */
  maxLength = 0;
  /** Gives the text in bracket markup as it stands there while nobody writes, with pictures in place of codes. */
  dress: ((text: string) => string) | undefined;
  private _promptText = '';
  private _promptColor = '#888888';
  private _password = false;

  constructor(text = '') {
    super(text);
    this.singleLine = true;
    this.widthCache = false;
  }

  /** Stands in the field while it is empty. */
  get promptText(): string {
    return this._promptText;
  }
  set promptText(value: string) {
    this._promptText = value;
    this.invalidate();
  }
  get promptColor(): string {
    return this._promptColor;
  }
  set promptColor(value: string) {
    this._promptColor = value;
    this.invalidate();
  }
  /** Shows dots in place of the text. */
  get password(): boolean {
    return this._password;
  }
  set password(value: boolean) {
    this._password = value;
    this.invalidate();
  }

  get focused(): boolean {
    return TextInput.focused === this;
  }

  focus(): void {
    if (this.focused || !this.editable || this.disposed) return;
    TextInput.focused?.blur();
    TextInput.focused = this;
    pointer.watchers.add(endWriting);
    this.invalidate();
    textEditor.slot?.open(this);
    this.emit('focus', undefined);
  }

  blur(): void {
    if (!this.focused) return;
    TextInput.focused = undefined;
    pointer.watchers.delete(endWriting);
    this.invalidate();
    textEditor.slot?.close(this);
    this.emit('blur', undefined);
  }

  /** The player changed the whole text to this. */
  enter(value: string): void {
    const lines = this.singleLine ? value.replace(/[\r\n]+/g, ' ') : value;
    const text = this.maxLength ? [...lines].slice(0, this.maxLength).join('') : lines;
    if (text === this.text) return;
    this.text = text;
    this.emit('change', undefined);
  }

  /** Writes at the end, as a player does; for tests and for panels with emojis. */
  type(text: string): void {
    this.focus();
    if (this.focused) this.enter(this.text + text);
  }

  /** Nothing while the device's own input lies over the field. */
  override get runs(): readonly TextRun[] {
    return this.focused && textEditor.slot ? [] : super.runs;
  }

  override emit<K extends keyof NodeEvents>(type: K, event: NodeEvents[K]): void {
    if (type === 'click') this.focus();
    if (type === 'offStage') this.blur();
    super.emit(type, event);
  }

  protected override shown(): { text: string; style: TextStyle } {
    const { text, style } = super.shown();
    if (!text) return { text: this._promptText, style: { ...style, color: this._promptColor } };
    if (this.dress) return { text: this.dress(text), style };
    return { text: this._password ? '●'.repeat([...this.text].length) : text, style };
  }
}
