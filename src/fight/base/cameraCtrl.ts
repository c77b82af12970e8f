import { D3Const } from '../../d3/core/d3Const';
import type { FightCamera } from '../../d3/fight/fightCamera';
import { TEAM_MY } from '../constants';
import type { FightPlayerManager } from '../field/fightPlayerManager';
import { SUMMONED_TOO } from '../field/whoCounts';
import type { Player3D } from '../fighter/player3D';
import { onFightReset } from '../registry';

/** Whom the camera watches. */
export const Watched = { team1: 1, team2: 2, everybody: 3 } as const;

interface WatchedFight {
  readonly field: { getPlayerManager(): FightPlayerManager };
  readonly camera: { readonly m_shakeX: number; readonly m_shakeZ: number };
}

/** Whoever stands farther from the middle of the map is off the field. */
const FIELD = { x: 50, z: 100 };
/** Degrees by which the view widens over `m_maxDis`. */
const WIDENING = 35;
// shares of the way that are gone in one frame
const FIELD_OF_VIEW_EASE = 0.1;
const PITCH_EASE = 0.05;
const POSITION_EASE = 0.1;

const lerp = (from: number, to: number, share: number) => from + (to - from) * share;

/** Keeps the fighters in view: looks at their middle, and widens and flattens the view as they spread. */
export class CameraCtrl {
  private static instance: CameraCtrl | null = null;
  static get Instance(): CameraCtrl {
    return (CameraCtrl.instance ??= new CameraCtrl());
  }
  static reset() {
    CameraCtrl.instance = null;
  }

  m_seePeopleType: number = Watched.team1;
  m_cameraLerp = 0.1;
  /** Up to this spread the view doesn't widen; so much more widens it in full. */
  m_startDis = 15;
  m_maxDis = 60;
  m_baseFView = 35;
  /** The most that is added to the field of view, and to the depth, for the spread. */
  m_maxFView = 45;
  m_fovZOffset = 40;
  m_baseZOffset = 60;
  m_baseEulerX = -45;
  /** The flattest pitch, the stretch into the distance at which it is reached, and the depth added for it. */
  m_farEulerX = -30;
  m_maxFarDis = 50;
  m_farEulerZOffset = 30;
  /** Keeps aiming at the first point that it found. */
  m_isStt = false;
  m_ttx = Number.NaN;
  m_tty = Number.NaN;
  /** The last result; empty before the first. */
  readonly m_cameraData: [lookX?: number, lookZ?: number, fieldOfView?: number, pitch?: number] = [];

  setSPeopleType(type: number) {
    this.m_seePeopleType = type;
  }

  setDis(startDis: number, cameraLerp: number, baseZOffset: number) {
    this.m_startDis = startDis;
    this.m_cameraLerp = cameraLerp;
    this.m_baseZOffset = baseZOffset;
    this.m_ttx = this.m_tty = Number.NaN;
  }

  setFView(baseFView: number, maxFView: number, fovZOffset: number, maxDis: number) {
    this.m_baseFView = baseFView;
    this.m_maxFView = maxFView;
    this.m_fovZOffset = fovZOffset;
    this.m_maxDis = maxDis;
  }

  setEulerX(baseEulerX: number, farEulerX: number, maxFarDis: number, farEulerZOffset: number) {
    this.m_baseEulerX = baseEulerX;
    this.m_farEulerX = farEulerX;
    this.m_maxFarDis = maxFarDis;
    this.m_farEulerZOffset = farEulerZOffset;
  }

  /** Places the camera for this frame. */
  setupCamera(fight: WatchedFight, height: number, zOffset: number, camera: FightCamera) {
    if (camera.destroyed) return;
    const view = this.cameraData(fight, camera.fieldOfView, camera.angleX);
    if (!view) return;
    let x = view[0];
    let z = view[1] + this.m_baseZOffset;
    if (this.m_isStt) {
      if (Number.isNaN(this.m_ttx)) {
        this.m_ttx = x;
        this.m_tty = z;
      }
      x = this.m_ttx;
      z = this.m_tty;
    } else {
      z += zOffset;
    }
    const { position } = camera;
    position.set(
      lerp(position.x, x, POSITION_EASE) + fight.camera.m_shakeX,
      height,
      lerp(position.z, z, POSITION_EASE) + fight.camera.m_shakeZ,
    );
    camera.fieldOfView = view[2];
    camera.setPitch(view[3]);
  }

  /** Where to look, and the next field of view and pitch; null when nobody is watched. */
  cameraData(fight: WatchedFight, fieldOfView: number, pitch: number) {
    const fighters = this.watched(fight.field.getPlayerManager()).filter(isInFight);
    if (!fighters.length) return null;
    let middleX = 0;
    let middleZ = 0;
    let nearest = -999;
    let farthest = 999;
    for (const fighter of fighters) {
      middleX += fighter.getX();
      middleZ += fighter.getZ();
      nearest = Math.max(nearest, fighter.getZ());
      farthest = Math.min(farthest, fighter.getZ());
    }
    middleX /= fighters.length;
    middleZ /= fighters.length;
    let radius = 0;
    for (const fighter of fighters) {
      radius = Math.max(radius, Math.hypot(fighter.getX() - middleX, fighter.getZ() - middleZ));
    }

    const view = this.m_cameraData as [number, number, number, number];
    const spread = (radius - this.m_startDis) / this.m_maxDis;
    let addedDepth = 0;
    view[0] = view[1] = middleX;
    if (radius > this.m_startDis) {
      const stretch = middleZ - farthest > nearest - middleZ ? (middleZ - farthest) / this.m_maxFarDis : 0;
      const flattening = this.m_farEulerX - this.m_baseEulerX;
      const widening = Math.min(WIDENING * spread, this.m_maxFView);
      addedDepth = this.m_fovZOffset * Math.min(spread, 1) + this.m_farEulerZOffset * Math.min(stretch, 1);
      view[2] = lerp(fieldOfView, this.m_baseFView + widening, FIELD_OF_VIEW_EASE);
      view[3] = lerp(
        pitch,
        this.m_baseEulerX + (stretch && Math.min(flattening, flattening * stretch)),
        PITCH_EASE,
      );
    } else {
      view[2] = lerp(fieldOfView, this.m_baseFView, this.m_cameraLerp);
      view[3] = lerp(pitch, this.m_baseEulerX, this.m_cameraLerp);
    }
    view[1] = lerp(middleZ, nearest + addedDepth, 3 * this.m_cameraLerp);
    return view;
  }

  onDelete() {}

  private watched(fighters: FightPlayerManager): Player3D[] {
    if (this.m_seePeopleType === Watched.team1) return fighters.getAllTeamPlayer(TEAM_MY, SUMMONED_TOO);
    if (this.m_seePeopleType === Watched.team2) {
      return fighters.getAllDiffTeamPlayerForCamera(TEAM_MY, SUMMONED_TOO);
    }
    return fighters.members().filter(isOnField);
  }
}

/** Those who wait for their place are parked far off, on either side. */
const isInFight = (fighter: Player3D) =>
  !fighter.isDeleted && !fighter.isDie() && Math.abs(fighter.getX()) < D3Const.PLAYER_FIGHT_X;

const isOnField = (fighter: Player3D) =>
  !fighter.isDeleted &&
  !fighter.isPetBB() &&
  !fighter.isPhantom() &&
  Math.abs(fighter.getX()) <= FIELD.x &&
  Math.abs(fighter.getZ()) <= FIELD.z;

onFightReset(CameraCtrl.reset);
