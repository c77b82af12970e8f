import { Sprite3D } from '../../engine_ext/scene/sprite3D';
import type { DisplayNode } from '../../platform/node';
import { Other3DResLoader } from '../res/other3DResLoader';
import { placeOverGridCell } from './overGridCell';
import type { StageCamera } from './stageCamera';

/** One for each result of a tenfold summon. */
const PREPARED = 10;

/** Lights up the best of a summon's results. */
export class SummonGridEffect {
  static readonly EFF_NAME = 'UIEffect_ChouKaSS';

  private readonly layer = new Sprite3D();
  private effects: Sprite3D[] = [];

  /** Takes the effect layer and the camera of a `UI3DScene`. */
  constructor(
    layer: Sprite3D,
    private readonly camera: StageCamera,
  ) {
    layer.add(this.layer);
    Other3DResLoader.Instance.prepare(SummonGridEffect.EFF_NAME, PREPARED);
  }

  showEff(item: DisplayNode, index: number): void {
    const { effects } = this;
    Other3DResLoader.Instance.load(SummonGridEffect.EFF_NAME, effect => {
      if (effects !== this.effects) {
        Other3DResLoader.Instance.recycle(SummonGridEffect.EFF_NAME, effect);
        return;
      }
      this.layer.add(effect);
      effects.push(effect);
      this.adjustPos(item, index, effect);
    });
  }

  adjustPos(item: DisplayNode, index: number, effect: Sprite3D): void {
    placeOverGridCell(effect, item, index, this.camera);
  }

  /** Those that are still loading don't come any more. */
  clear(): void {
    for (const effect of this.effects) {
      effect.removeFromParent();
      Other3DResLoader.Instance.recycle(SummonGridEffect.EFF_NAME, effect);
    }
    this.effects = [];
  }
}
