/*
 * Puts a summoned god and an activity's boss into 3D scenes handed in by pages and keeps one of
 * each at most. Show and delete messages lead to the god's methods, while the boss is shown by a
 * direct call. A god enters invisible, fades in when its load event arrives, strikes its pose
 * after a short wait and then turns with the finger. Both kinds share one progress display and one
 * drag area, so each new model first goes through `clearGod`, which resets that shared state.
 */
import { ScreenConfig } from '../../core/screenConfig';
import { playSound } from '../../core/soundType';
import type { q_god } from '../../data/config/godTables';
import { q_monster_model } from '../../data/config/monsterTables';
import type { Row } from '../../data/config/table';
import { H5Console } from '../../framework/h5Console';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { clock } from '../../platform/clock';
import { type DisplayNode, stage } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { stopTweens, tween } from '../../platform/tween';
import { D3Cfg } from '../core/d3Cfg';
import { D3Const } from '../core/d3Const';
import { ModelReferenceCounter } from '../res/referenceCounters';
import { getClothNameMonster } from '../res/resourceNames';
import { dressModel, enterScene, playOnce } from './dressModel';
import { GetGodModelDisplayId, godShowPosToAnimation, skinEffectsOf } from './godLook';
import { ModelEffects } from './modelEffects';
import { type Point3, point3 } from './stageCamera';
import type { UI3DPlayer } from './ui3DPlayer';
import type { UI3DScene } from './ui3DScene';

type God = Row<typeof q_god>;
/**
 * The order matches the parameters of `showGodChouJiang`, because the message handler spreads the
 * tuple into that call.
 */
type SummonedGod = readonly [god: God | undefined, scene: UI3DScene, at: Point3];

export interface ActivityBoss {
  monsterID: number | string;
  scale: number;
  offsetY: number;
  angle_y: number;
}

/** The kind of model in the events that show and delete one. */
export const SUMMONED_GOD = 1;

const GOD_SCALE = 1.3;
const POSE_DELAY = 350;
const FADE_TIME = 700;
/**
 * Must stay longer than `FADE_TIME`, or the model would jump to full alpha in the middle of its
 * fade.
 */
const SURELY_FADED = 750;
const LONGEST_PROGRESS = 3000;

/** Shows the god that a summon has brought, and the boss of an activity, over whose page the summon's window may open. */
export class UIDynamicModelManager {
  /** Degrees for each move of the finger, however far it goes. */
  static _dragSpeed = 8;

  private static instance?: UIDynamicModelManager;
  static get Instance(): UIDynamicModelManager {
    UIDynamicModelManager.instance ??= new UIDynamicModelManager();
    return UIDynamicModelManager.instance;
  }

  private model: UI3DPlayer | null = null;
  private boss: UI3DPlayer | null = null;
  private readonly effects = new ModelEffects();
  private showPose: (() => void) | undefined;
  /**
   * The tween runs on this plain object, and each update copies its alpha to the model through
   * `setAlpha`.
   */
  private readonly fade = { alpha: 0 };
  private progress: { read: () => number; x: number; y: number; parent?: DisplayNode | null } | undefined;
  private angle = 0;
  private dragEnabled = false;
  private isTouchDown = false;
  /**
   * Undefined until the first move after a press, which has no earlier position to compare with.
   */
  private lastX: number | undefined;
  private area = { x: 0, y: 0, width: 720, height: 1280 };

  /**
   * Listening starts when `Instance` is first read, so a show message sent earlier does not reach
   * this class.
   */
  private constructor() {
    stage.on('press', this.onMouseDown, this);
    stage.on('release', this.onMouseUp, this);
    stage.on('move', this.onMouseMove, this);
    MsgDispatcher.Instance.addListener(Message.Dynamic_UIModel_Show, this, this.onModelShow);
    MsgDispatcher.Instance.addListener(Message.Dynamic_UIModel_Delete, this, this.onModelDelete);
  }

  onModelShow(kind: number, shown: SummonedGod): void {
    if (kind === SUMMONED_GOD) this.showGodChouJiang(...shown);
  }

  onModelDelete(kind: number): void {
    if (kind === SUMMONED_GOD) this.clearGod();
  }

  /**
   * A missing god returns before anything is cleared, so the god already on show stays. A boss
   * stays in either case.
   */
  showGodChouJiang(god: God | undefined, scene: UI3DScene, { x, y, z }: Point3): void {
    if (!god) {
      H5Console.log('godInfo是空的');
      return;
    }
    this.clearGod();
    scene.setJQALight(true);
    const player = (this.model = enterScene(scene));
    const model = GetGodModelDisplayId(god.q_id);
    // The table's offset is in hundredths of a scene unit: with y = 2 and an offset of 50, the god
    // stands at 2.5.
    const at = point3(x, y + Number(god.q_ui_model_offset) / 100, z);
    const crossFades = !D3Const.isNoCrossFade(model);
    // Registered before `dressModel` starts the load, because the model begins at alpha 0 and this
    // event starts its fade.
    player.on('EventLoad3Over', this.testModelAlphaAnimation, this);
    this.beginLoadModelProgress(() => player.getProgress(), 285, 500);
    this.showPose = () => this.pose(god, scene, at.y, crossFades);
    dressModel(player, {
      model,
      at,
      scale: GOD_SCALE,
      alpha: 0,
      ownPace: true,
      skinEffects: skinEffectsOf(god.q_id),
      onLoaded: () => clock.once(crossFades ? POSE_DELAY : 1, this, () => this.showPose?.()),
    });
    // Has to follow `clearGod`, which switches dragging off and sets the angle back to 0.
    this.dragEnabled = true;
    this.setDragArea(0, 0, 720, 1280);
  }

  showActivityBoss(boss: ActivityBoss, scene: UI3DScene, onLoaded?: () => void): void {
    // Removes a summoned god as well, and ends the old progress before the new one begins below.
    this.clear();
    const monster = q_monster_model.find(Number(boss.monsterID));
    const player = (this.boss = enterScene(scene));
    this.beginLoadModelProgress(() => player.getProgress(), 287, 300);
    const model = monster ? getClothNameMonster(monster) : '';
    dressModel(player, {
      model,
      at: point3(0, boss.offsetY, 0),
      scale: boss.scale,
      angle: boss.angle_y,
      onLoaded,
    });
    this.setDragArea(200, 200, 400, 400);
  }

  clear(): void {
    this.boss?.onDelete();
    this.boss = null;
    this.clearGod();
  }

  /** The wait for a pose runs out by itself. */
  private clearGod(): void {
    H5Console.log('动态模型清理');
    this.effects.clear();
    this.model?.onDelete();
    this.model = null;
    this.dragEnabled = false;
    this.angle = 0;
    stopTweens(this.fade);
    this.endProgress();
    ModelReferenceCounter.GC();
  }

  /** `x` counts from the left edge of the design area. */
  setDragArea(x: number, y: number, width: number, height: number): void {
    this.area = { x, y, width, height };
  }

  /**
   * Holds one display at a time. It ends when `read` returns 1 or more, after `LONGEST_PROGRESS`,
   * or with `clearGod`, whichever comes first.
   */
  beginLoadModelProgress(read: () => number, x: number, y: number, parent?: DisplayNode | null): void {
    this.progress = { read, x, y, parent };
    clock.frameLoop(1, this, this.playProgress);
    clock.once(LONGEST_PROGRESS, this, this.endProgress);
  }

  onMouseMove(): void {
    if (!this.dragEnabled || !this.isTouchDown) return;
    const { x, y } = pointer;
    if (this.lastX === undefined) {
      this.lastX = x;
      return;
    }
    const { area } = this;
    // Pointer positions count from the window's edge, so half the extra width is added. With a
    // window of 920, a design width of 720 and `area.x` = 200, the area starts at 300.
    const left = area.x + (ScreenConfig.WINDOW_WIDTH - ScreenConfig.WINDOW_DESIGN_WIDTH) / 2;
    // Leaving the area keeps `lastX`, so a finger that comes back turns the model by one step at
    // most.
    if (x <= left || x >= left + area.width || y <= area.y || y >= area.y + area.height) return;
    // Only the direction counts: going from 100 to 140 adds 8 degrees, and a purely vertical move
    // adds none.
    this.angle += Math.sign(x - this.lastX) * UIDynamicModelManager._dragSpeed;
    this.model?.setAngle(this.angle);
    this.effects.turn(this.angle);
    this.lastX = x;
  }

  private onMouseDown(): void {
    this.isTouchDown = true;
  }

  private onMouseUp(): void {
    this.isTouchDown = false;
    // Without this, the first move of the next drag would be compared with where the last one
    // ended.
    this.lastX = undefined;
  }

  private pose(god: God, scene: UI3DScene, height: number, crossFades: boolean): void {
    const { model } = this;
    const action = godShowPosToAnimation(god.q_showPose);
    // The timer that leads here is not cancelled by `clearGod`, so the model may be gone by now.
    if (!model || !action) return;
    playSound(D3Cfg.getGodUIBigSkillSound(god), false, true);
    model.setAnimationCrossFade(crossFades);
    playOnce(model, action);
    // The angle goes in as a function, so that it can be read later, after the finger has turned
    // the model further.
    this.effects._playOnceGodShowEff(scene, god.q_showEff, height, () => this.angle);
  }

  private testModelAlphaAnimation(): void {
    H5Console.log('天神抽奖 模型监听 回调');
    // Sets full alpha even if the tween is stopped or falls short of its end.
    clock.once(SURELY_FADED, this, this.showFully);
    stopTweens(this.fade);
    this.fade.alpha = 0;
    this.changeModelAlpha();
    tween(this.fade, { alpha: 1 }, FADE_TIME, { update: () => this.changeModelAlpha() });
  }

  private changeModelAlpha(): void {
    this.model?.setAlpha(this.fade.alpha);
  }

  private showFully(): void {
    this.model?.setAlpha(1);
  }

  private playProgress(): void {
    const { read, x, y, parent } = this.progress!;
    const share = read();
    if (share >= 1) this.endProgress();
    else MsgDispatcher.Instance.sendEvent(Message.Play_LoadModelProgress, share, x, y, parent);
  }

  private endProgress(): void {
    // Both timers go together, since a leftover time limit would cut short the progress of the
    // next model.
    clock.clear(this, this.playProgress);
    clock.clear(this, this.endProgress);
    MsgDispatcher.Instance.sendEvent(Message.Delete_LoadModelProgress);
  }
}
