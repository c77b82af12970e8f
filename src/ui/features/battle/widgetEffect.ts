import { UI3DScene } from '../../../d3/ui/ui3DScene';
import type { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';

/** An effect that waits, hidden, at a point of a widget. Until it has been loaded nothing is seen of it. */
export class WidgetEffect {
  private readonly scene: UI3DScene;
  private effect: Sprite3D | undefined;
  private isOn = false;

  constructor(
    name: string,
    holder: DisplayNode,
    private readonly widget: DisplayNode,
    private readonly point: { x: number; y: number },
  ) {
    this.scene = new UI3DScene(holder);
    this.scene.loadEffectAtSprite(name, widget, this.offset, undefined, effect => {
      this.effect = effect;
      this.show(this.isOn);
    });
  }

  show(on: boolean): void {
    this.isOn = on;
    if (!this.effect || this.widget.disposed) return;
    if (on) this.place();
    this.effect.active = on;
  }

  /** From its beginning, also while it plays. */
  flash(ms: number): void {
    this.show(false);
    this.show(true);
    clock.once(ms, this, this.hide);
  }

  /** The screen or the widget's place has changed. */
  place(): void {
    if (this.effect) this.scene.setEffectPos(this.effect, this.widget, this.offset);
  }

  private hide() {
    this.show(false);
  }

  /** The scene counts the widget's own place once more. */
  private get offset() {
    return { x: this.point.x - this.widget.x, y: this.point.y - this.widget.y };
  }
}
