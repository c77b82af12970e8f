import type { DisplayNode } from '../../platform/node';
import type { UIModelDragRequest } from './modelDrag';
import { ModelEffects } from './modelEffects';
import type { UI3DPlayer } from './ui3DPlayer';

/** What one screen shows, and how the player has turned it. */
export class ScreenModels {
  m_playerModel: UI3DPlayer | null = null;
  m_playerModel2: UI3DPlayer | null = null;
  /** Puts the main model where it stands on a stage of this size. */
  placeMain: (() => void) | undefined;
  /** Heroes of a group; those of the pantheon by their place. */
  m_playerModelOthers: (UI3DPlayer | null)[] = [];
  readonly effects = new ModelEffects();
  /** A hero plays its show action: further taps wait for its end. */
  m_modelShowing = false;

  /** Degrees, without limit. */
  m_angle = 0;
  _dragEnabled = false;
  m_dragRequestList: UIModelDragRequest[] = [];
  m_dragRequest: UIModelDragRequest | null = null;
  /** In design units. Only moves inside the area turn a model. */
  dragArea = { x: 0, y: 0, width: 720, height: 1280 };

  /** `host` is a part of the screen. */
  constructor(readonly host?: DisplayNode) {}

  clear(): void {
    for (const model of [this.m_playerModel, this.m_playerModel2, ...this.m_playerModelOthers])
      model?.onDelete();
    this.effects.clear();
  }
}

/** The screens that show models. One that is covered keeps its own, and has them when it is in front again. */
export class ModelScreens {
  front = new ScreenModels();
  /** The lowest first. */
  private covered: ScreenModels[] = [];

  /** After the size of the stage has changed. */
  placeAnew(): void {
    for (const screen of [...this.covered, this.front]) screen.placeMain?.();
  }

  /** The screen may be new, or show something already. */
  bringUp(host?: DisplayNode): void {
    if (host === this.front.host) return;
    const own = this.covered.find(screen => screen.host === host);
    this.covered = [...this.covered.filter(screen => screen !== own), this.front];
    this.front = own ?? new ScreenModels(host);
  }

  /** The screen shows something else from now on. */
  begin(host?: DisplayNode): void {
    this.bringUp(host);
    this.front.clear();
    this.front = new ScreenModels(host);
  }

  /** Ends what these screens show. */
  end(isOver: (screen: ScreenModels) => boolean): void {
    const screens = [...this.covered, this.front];
    const left = screens.filter(screen => !isOver(screen));
    for (const screen of screens) if (isOver(screen)) screen.clear();
    this.front = left.pop() ?? new ScreenModels();
    this.covered = left;
  }
}
