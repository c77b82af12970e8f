/*
 * Ties one name label to a scene object and passes text, colour and visibility on to the label's
 * text field. `init` has to run first: before it, and again after `onDelete`, the setters do
 * nothing and what they were given is not kept.
 */
import type { NameText } from '../../../d3/object/scene3DObject';
import type { TextField } from '../../../platform/text/textField';
import type { BaseFight } from '../../base/baseFight';
import { HUDFactory } from './hudFactory';
import { HUDType } from './hudManager';
import type { HUDTextField } from './hudObjects';

/** The name over an object of the scene. */
export class ComNameText implements NameText {
  private label: HUDTextField | null = null;

  init(fight: BaseFight): this {
    this.label = HUDFactory.Instance.createNameText(fight);
    fight.field.getHUDManager().addObject(HUDType.TOP, this.label);
    if (!fight.rules.showName) this.setNameTextVisible(false);
    return this;
  }

  getNameText(): HUDTextField | null {
    return this.label;
  }

  setName(text: string) {
    this.set('text', text);
  }

  setNameTextVisible(visible: boolean) {
    this.set('visible', visible);
  }

  setNameTextStroke(width: number) {
    this.set('stroke', width);
  }

  setNameColor(color: string) {
    this.set('color', color);
  }

  setNameTextAlpha(alpha: number) {
    this.set('alpha', alpha);
  }

  onDelete() {
    this.label?.onDelete();
    this.label = null;
  }

  /**
   * The key decides the type of the value, so a colour can't be given a number. The label may also
   * stand without a field, if no view could be made; the write is then dropped.
   */
  private set<K extends keyof TextField>(key: K, value: TextField[K]) {
    const field = this.label?.getTextField();
    if (field) field[key] = value;
  }
}
