import type { NodeEvents } from '../events';
import { GREY } from '../node';
import { Label } from './label';
import { SkinShape, skins } from './skins';

/** What a tap does besides the click: nothing, switch on and off, or only switch on. */
export type ButtonMode = 'push' | 'check' | 'radio';

/**
 * A label that is pressed. A controller named "button" turns to its pages "up", "down" and
 * "disabled" by itself; "down" is also the look of a selected button.
 */
export class Button extends Label {
  mode: ButtonMode = 'push';
  /** Whether a controller of its own gives "bg" its skin. Selection, as by a tap on a list's row, then leaves it alone. */
  dressesItself = false;

  private _selected = false;
  private _enabled = true;
  private pressed = false;

  get selected(): boolean {
    return this._selected;
  }
  set selected(value: boolean) {
    this._selected = value;
    this.showState();
  }

  /** A disabled button is grey and takes no taps. */
  get enabled(): boolean {
    return this._enabled;
  }
  set enabled(value: boolean) {
    this._enabled = value;
    this.touchable = value;
    this.saturation = value ? 0 : GREY;
    this.showState();
  }

  /** The drawn look of its child "bg", when that is a shape. */
  get skin(): string {
    return this.back?.skin ?? '';
  }
  set skin(value: string) {
    if (this.back) this.back.skin = value;
    this.showState();
  }

  private get back(): SkinShape | undefined {
    const back = this.child('bg');
    return back instanceof SkinShape ? back : undefined;
  }

  protected override react<K extends keyof NodeEvents>(type: K, event: NodeEvents[K]): void {
    super.react(type, event);
    if (type === 'press') this.press(true);
    else if (type === 'release' || type === 'leave') this.press(false);
    else if (type === 'click') this.toggle();
  }

  private press(down: boolean): void {
    if (down === this.pressed) return;
    this.pressed = down;
    this.showState();
  }

  private toggle(): void {
    if (this.mode === 'push' || (this.mode === 'radio' && this._selected)) return;
    this.selected = !this._selected;
    this.emit('change', undefined);
  }

  private showState(): void {
    const down = this.pressed || this._selected;
    const look = this.controller('button');
    if (look) look.selectedPage = !this._enabled ? 'disabled' : down ? 'down' : 'up';
    const { back } = this;
    if (!back) return;
    const { shape, pressed } = skins.get(back.skin);
    const isPressed = this.dressesItself ? this.pressed : down;
    back.style = (isPressed ? pressed : shape) ?? shape ?? {};
  }
}
