/*
 * Turns the map's configuration tables into decorations grouped by block, and gives each
 * decoration an image on demand. makeAdorns runs through the blocks and shifts their positions by
 * the map's corner, so that the boxes of blocks and decorations share one pixel space. A MapAdorn
 * keeps its data for good but borrows its image from MapAssetMgr in recoverUI and returns it in
 * recycleUI.
 */
import { BattleRoyaleProtoMgr } from '../../../../data/config/battleRoyale/battleRoyaleProtoMgr';
import { parseNumbers } from '../../../../data/config/battleRoyale/rules';
import type { Area } from '../../../../platform/box';
import type { Loader } from '../../../../platform/kit/loader';
import { mapCorner } from './geometry';
import { MapAssetMgr } from './mapAssetMgr';
import type { BattleRoyaleScene } from './scene';

const LOWER_LAYER = 1;

export interface AdornAsset {
  imgName: string;
  pixelX: number;
  pixelY: number;
  pixelW: number;
  pixelH: number;
  scale: number;
  alpha: number;
  layer: number;
}

/** A block of the map with its decorations, so that most of them are passed over at once. */
export interface MapAdornTemplate {
  bbox: Area;
  adornList: readonly MapAdorn[];
}

/** A decoration. It has a picture only while it is on the screen. */
export class MapAdorn {
  readonly bbox: Area;
  canSee = false;
  private ui?: Loader;

  constructor(
    private readonly scene: BattleRoyaleScene,
    readonly asset: AdornAsset,
  ) {
    this.bbox = { x: asset.pixelX, y: asset.pixelY, width: asset.pixelW, height: asset.pixelH };
  }

  recoverUI(): void {
    if (this.ui) return;
    const { imgName, pixelX, pixelY, scale, alpha, layer } = this.asset;
    this.ui = MapAssetMgr.inst.allocAdornUI(imgName);
    // An empty image name yields no image, and the decoration then simply stays without one.
    if (!this.ui) return;
    this.ui.setPosition(pixelX, pixelY);
    this.ui.setScale(scale);
    this.ui.alpha = alpha;
    // Only a new image needs a parent, because the pool hides a returned one without taking it out
    // of its layer.
    if (!this.ui.parent)
      (layer === LOWER_LAYER ? this.scene.layerAdorn : this.scene.layerAdorn2).add(this.ui, 0);
  }

  recycleUI(): void {
    if (this.ui) MapAssetMgr.inst.freeAdornUI(this.ui);
    this.ui = undefined;
  }
}

export function makeAdorns(scene: BattleRoyaleScene): MapAdornTemplate[] {
  const tables = BattleRoyaleProtoMgr.Instance;
  const corner = mapCorner();
  return tables
    .getMapBlockDict()
    .values()
    .map(block => {
      const [x, y] = parseNumbers(block.q_block_position);
      const [width, height] = parseNumbers(block.q_block_size);
      // With the corner at (10, 20) and a block at (300, 400), the box starts at (310, 420), and a
      // decoration placed at (5, 6) in it lands at (315, 426).
      const bbox = { x: corner.x + x, y: corner.y + y, width, height };
      const adornList = tables.getBlockAdorns(block.q_block_id).flatMap(placed => {
        const kind = tables.getAdornInfo(placed.q_adorn_id);
        // The empty array makes flatMap drop a placement whose kind is not in the tables.
        if (!kind) return [];
        const [left, top] = parseNumbers(placed.q_adorn_position);
        const [pixelW, pixelH] = parseNumbers(kind.q_adorn_size);
        return new MapAdorn(scene, {
          imgName: kind.q_adorn_icon,
          pixelX: bbox.x + left,
          pixelY: bbox.y + top,
          pixelW,
          pixelH,
          scale: placed.q_adorn_scale || 1,
          alpha: placed.q_adorn_alpha || 1,
          layer: kind.q_adorn_layer || LOWER_LAYER,
        });
      });
      return { bbox, adornList };
    });
}
