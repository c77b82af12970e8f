/*
 * Holds the five places of a side as offsets from a base point, and answers with them in two ways.
 * The static methods reckon plain coordinates for either side. An instance hangs one empty marker
 * per place on a fighter's avatar, so that the scene graph turns and moves them and `getStandPos`
 * need only read where they are. The marker tree is borrowed from a pool and must go back through
 * `onDelete`.
 */
import { PointXZ } from '../../d3/core/pointXZ';
import type { Base3DObject } from '../../d3/object/base3DObject';
import { WSS3DKey, WSSprite3DPool } from '../../d3/res/spritePool';
import { Sprite3D } from '../../engine_ext/scene/sprite3D';

interface Place {
  x: number;
  y: number;
  z: number;
}

/** Where the five of a side stand around their base point. An instance carries those places around one fighter. */
export class DynamicFormation {
  private static readonly m_posList: readonly PointXZ[] = [
    new PointXZ(0, 0),
    new PointXZ(-12, 0),
    new PointXZ(6, -8),
    new PointXZ(-6, -8),
    new PointXZ(-18, -8),
  ];

  private m_sprite3DParent: Sprite3D | null;
  private m_sprite3DList: Sprite3D[];
  private m_peopleNum = 0;
  private m_posDatas = DynamicFormation.m_posList;

  constructor(private readonly m_player: Base3DObject) {
    const parent = WSSprite3DPool.Instance.getFromCache(WSS3DKey.DynamicFormation) ?? buildMarkers();
    // A pooled parent still has the angle of its last user.
    parent.angleY = 0;
    this.m_sprite3DParent = parent;
    this.m_sprite3DList = [...parent.children] as Sprite3D[];
    m_player.addToAvatar(parent);
    // The count starts at 0, so this first call does place the markers.
    this.refresh(DynamicFormation.m_posList.length);
  }

  static getPosList(): readonly PointXZ[] {
    return DynamicFormation.m_posList;
  }

  /** Positions count from 1. */
  static getTeam1Pos(x: number, z: number, position: number): PointXZ {
    // `position` must be 1 to 5. Position 2 has the offset (-12, 0), so around (0, 0) it lies at x
    // = 12. Markers add their offset instead, and match this side once turned by 180 degrees.
    const offset = DynamicFormation.m_posList[position - 1];
    return new PointXZ(x - offset.x, z - offset.z);
  }

  /** The mirror image of the player's side. */
  static getTeam2Pos(x: number, z: number, position: number): PointXZ {
    const offset = DynamicFormation.m_posList[position - 1];
    return new PointXZ(x + offset.x, z + offset.z);
  }

  refresh(count: number) {
    if (count === this.m_peopleNum) return;
    this.m_peopleNum = count;
    this.m_posDatas = DynamicFormation.getPosList();
    for (const [i, { x, z }] of this.m_posDatas.entries()) this.m_sprite3DList[i]?.position.set(x, 0, z);
  }

  getTeam1StandPosWithData(x: number, z: number, position: number): Place {
    return { ...DynamicFormation.getTeam1Pos(x, z, position), y: 0 };
  }

  getTeam2StandPosWithData(x: number, z: number, position: number): Place {
    return { ...DynamicFormation.getTeam2Pos(x, z, position), y: 0 };
  }

  /** In the world. Markers count from 0. */
  getStandPos(index: number): Place {
    // An unknown index falls back to the base point's marker; after `onDelete` there is none, and
    // the origin is returned.
    const marker = this.m_sprite3DList[index] ?? this.m_sprite3DList[0];
    // `getWorldPosition` overwrites the vector it gets: the clone keeps the marker's local place
    // intact.
    return marker ? marker.getWorldPosition(marker.position.clone()) : { x: 0, y: 0, z: 0 };
  }

  /**
   * Counts from 0, unlike `getTeam1Pos`: index 1 here is position 2 there.
   */
  getRelativePos(x: number, z: number, index: number): PointXZ {
    const offset = this.m_posDatas[index];
    return offset ? new PointXZ(x - offset.x, z - offset.z) : new PointXZ();
  }

  setAngle(angle: number) {
    if (this.m_sprite3DParent) this.m_sprite3DParent.angleY = angle;
  }

  onDelete() {
    // A second call must not pool the same parent twice.
    if (!this.m_sprite3DParent) return;
    this.m_player.removeFromAvatar(this.m_sprite3DParent);
    WSSprite3DPool.Instance.recycle(WSS3DKey.DynamicFormation, this.m_sprite3DParent);
    this.m_sprite3DParent = null;
    this.m_sprite3DList = [];
  }
}

function buildMarkers(): Sprite3D {
  return new Sprite3D().add(...DynamicFormation.getPosList().map(() => new Sprite3D()));
}
