import type { DisplayNode } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { D3Cfg } from '../../core/d3Cfg';
import { GetGodModelDisplayId, GROUND, getGodModelOffset, skinEffectsOf } from '../godLook';
import { ModelDrag } from '../modelDrag';
import { SingleModelView, type WornSkin } from './models';

/** The hero's feet stand so far down its background. */
const FEET = 0.86;

/** A hero in a skin, before the background of the skin window. A finger turns it. */
export class UIMGodSkin extends SingleModelView {
  private godId = 0;
  private angle = 0;
  private lastX: number | undefined;

  /** The scene is drawn over `host`; the hero stands before `background`, and `touched` takes the drags. */
  constructor(
    host: DisplayNode,
    private readonly background: DisplayNode,
    touched: DisplayNode = background,
  ) {
    super(host);
    const follow = (x?: number) => {
      this.lastX = x;
    };
    touched.on('press', () => follow(pointer.x));
    touched.on('move', () => this.turn());
    touched.on('release', () => follow());
    touched.on('leave', () => follow());
  }

  showModel(godId: number, skin: WornSkin): void {
    const model = skin ? D3Cfg.getSkinModelName(skin, true) : GetGodModelDisplayId(godId);
    this.godId = godId;
    this.angle = 0;
    this.show({ model, fades: true, ownPace: true, skinEffects: skinEffectsOf(godId, skin) });
  }

  protected place() {
    const { background, scene } = this;
    const at = scene.placeWithin(background, { x: background.width / 2, y: background.height * FEET });
    at.y += getGodModelOffset(this.godId) - GROUND;
    return at;
  }

  private turn(): void {
    if (this.lastX === undefined) return;
    this.angle += (pointer.x - this.lastX) * ModelDrag.dragSpeed;
    this.lastX = pointer.x;
    this.model?.setAngle(this.angle);
  }
}
