import type { IFight } from '../types';
import { Base3DObject } from './base3DObject';
import { SceneObjectShadow3D } from './sceneObjectShadow3D';

/** The label with an object's name, which follows its place on the screen. */
export interface NameText {
  getNameText(): { set3DPos(x: number, y: number, z: number): void } | null | undefined;
  setName(text: string): void;
  setNameColor(color: string): void;
  setNameTextVisible(visible: boolean): void;
  setNameTextStroke(width: number): void;
  setNameTextAlpha(alpha: number): void;
  onDelete(): void;
}

const NO_TEXT: NameText = {
  getNameText: () => null,
  setName() {},
  setNameColor() {},
  setNameTextVisible() {},
  setNameTextStroke() {},
  setNameTextAlpha() {},
  onDelete() {},
};

/** An object that lives in a fight, with a name and a shadow. Made for a deleted fight, it is deleted from the start. */
export class Scene3DObject extends Base3DObject {
  /** Makes the label. The head-up display, which knows labels, enters itself here. */
  static makeNameText: (fight: IFight) => NameText = () => NO_TEXT;

  /** Its number within the fight, given by whoever makes it. */
  pID = 0;
  /** How high the name stands above the object. */
  _nameTextYOffset = 0;
  _shadow!: SceneObjectShadow3D;
  private _nameText: NameText = NO_TEXT;
  private refreshOnce = true;

  constructor(readonly _fight: IFight) {
    super();
    if (_fight.isDeleted) {
      super.onDelete();
      return;
    }
    this._nameText = Scene3DObject.makeNameText(_fight);
    this._shadow = new SceneObjectShadow3D(this);
  }

  getFight(): IFight {
    return this._fight;
  }

  getComNameText(): NameText {
    return this._nameText;
  }

  setName(text: string) {
    this._nameText.setName(text);
  }
  setNameColor(color: string) {
    this._nameText.setNameColor(color);
  }
  setNameShow(show = true) {
    this._nameText.setNameTextVisible(show);
  }
  setNameTextStroke(width: number) {
    this._nameText.setNameTextStroke(width);
  }

  /** Name and shadow follow at once. */
  override setPosition(x: number, y: number, z: number) {
    const moved = x !== this.getX() || y !== this.getY() || z !== this.getZ();
    super.setPosition(x, y, z);
    if (moved || this.refreshOnce) this.updateComponentPos(x, y, z);
  }

  /** The next `setPosition` also places the name of an object that hasn't moved. */
  setRefreshComponentOnce() {
    this.refreshOnce = true;
  }

  updateComponentPos(x: number, y: number, z: number) {
    this.refreshOnce = false;
    this._nameText.getNameText()?.set3DPos(x, y + this._nameTextYOffset, z);
  }

  relive() {
    this._shadow.show();
    this.setNameShow();
    this.setRefreshComponentOnce();
  }

  override onDelete() {
    if (this.isDeleted) return;
    this._nameText.onDelete();
    this._shadow.onDelete();
    super.onDelete();
  }
}
