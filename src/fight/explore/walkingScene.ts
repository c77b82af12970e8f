import { DelayCore, DelayTask } from '../../d3/core/delayCore';
import { H5Console } from '../../framework/h5Console';
import { clock } from '../../platform/clock';
import { TEAM_ENEMY } from '../constants';
import { GameCenter } from '../entry/gameCenter';
import { fightScreen } from '../ports';
import { CopyFight } from '../zone/copyFight';
import type { MapObject } from './mapObject';
import { playTPOutEffect } from './sceneEffects';
import { makeMainGod } from './walkingGod';

export const GameType = { EXPLORE: 0, FIGHT: 1 } as const;

/** The controls over a scene. */
export interface SceneHost {
  /** The map has come, or a fight is over: the god walks. */
  closeFight(): void;
  enterFight(): void;
  /** The scene is deleted, by whomever. */
  onSceneGone(): void;
}

export type Done = () => void;

/** So near the god touches a thing. */
const REACH = 4;
/** Milliseconds after which the mask hides the scene. */
const MASK_DELAY = 250;
/** Milliseconds after which a thing that has vanished comes back, if the server hasn't taken it. */
const COLLECT_PATIENCE = 5000;

/** A map over which one god walks, and the things that he touches. `ExploreScene` adds the fights. */
export abstract class WalkingScene<Thing extends MapObject, Host extends SceneHost> extends CopyFight {
  m_gameType: number = GameType.EXPLORE;
  m_adcSceneObjectList: Thing[] = [];

  protected m_touchTag: unknown = null;
  protected m_firstTouchNoEffect = false;
  /** An event plays: the god neither walks nor touches anything. */
  private isHeld = false;

  constructor(readonly host: Host) {
    super();
  }

  protected abstract walkerLook(): { modelId: number; skinModelId: number };
  /** Makes the objects that are to be seen now. */
  protected abstract _refreshSceneObject(): void;
  /** The god has come to a thing, and stands still. */
  protected abstract onTouch(thing: Thing): void;
  /** The god is there for the first time. */
  protected abstract onArrival(): void;

  protected _willTouch(_thing: Thing): boolean {
    return true;
  }

  override isFighting(): boolean {
    return this.m_gameType === GameType.FIGHT;
  }

  get canWalk(): boolean {
    return !this.isFighting() && !this.isHeld && !!this.gods.getMainGod();
  }

  /** The map has come. Hallows and dragons wait for a real fight. */
  beginExploring() {
    this.buildWalker();
    this.lookAtGod();
    this.host.closeFight();
    this.onArrival();
  }

  override onUpdate() {
    super.onUpdate();
    if (!this.isDeleted && this.canWalk) this._onCheckTouchImpl();
  }

  onSetMainPos(x: number, z: number) {
    if (this.isFighting()) return;
    this.haltGod();
    this.gods.getMainGod()?.setPosition(x, 0, z);
    this.lookAtGod();
  }

  onCloseDialog() {
    if (!this.isFighting()) this.hold(false);
  }

  onFinishListUpdate() {
    if (!this.isFighting() && this.gods.getMainGod()) this._refreshSceneObject();
  }

  override onDelete() {
    if (this.isDeleted) return;
    this._clearSceneObject();
    GameCenter.restoreAutoUseBigSkill();
    super.onDelete();
    this.host.onSceneGone();
  }

  // events

  /** The object of this very record. Without one the event goes on at once. */
  protected withObject(tag: unknown, done: Done, play: (thing: Thing, done: Done) => void) {
    const thing = this.m_adcSceneObjectList.find(one => one.getTag() === tag && !one.isDeleted);
    if (thing) play(thing, this.holdUntil(done));
    else {
      H5Console.log('The object of an event is not on the map');
      done();
    }
  }

  /** Holds the god until the function that it gives is called. */
  protected holdUntil(done: Done): Done {
    this.hold(true);
    return () => {
      this.hold(false);
      clock.once(COLLECT_PATIENCE, this, this.onFinishListUpdate);
      done();
    };
  }

  /** `done` runs while a mask covers the scene. */
  protected leaveAt(x: number, z: number, done: Done) {
    playTPOutEffect(this, x, z, () => {
      fightScreen.effects.showAdvSceneMask();
      DelayCore.Instance.add(new DelayTask(MASK_DELAY, done, { alive: () => !this.isDeleted }));
    });
  }

  // the god and the objects

  protected buildWalker() {
    const { modelId, skinModelId } = this.walkerLook();
    const god = makeMainGod(modelId, skinModelId, this);
    if (god) this.addPlayer(god);
    this.hold(false);
  }

  protected lookAtGod() {
    const god = this.gods.getMainGod();
    if (god) this.camera.cameraLookPlayer(god, true);
  }

  protected _clearAllGod() {
    this.gods.clearGod();
    this.field.getPlayerManager().clearTeamPlayer(TEAM_ENEMY);
  }

  protected _clearSceneObject() {
    for (const thing of this.m_adcSceneObjectList.splice(0)) thing.onDelete();
  }

  private hold(isHeld: boolean) {
    this.isHeld = isHeld;
    this.rules.canClickOperate = !isHeld;
    if (isHeld) this.haltGod();
  }

  private haltGod() {
    const god = this.gods.getMainGod();
    god?.getCPU()?.setCommandMovePoint(null);
    god?.mind.onIdle();
  }

  /** A thing fires once, until the god has left it or touched another. */
  private _onCheckTouchImpl() {
    const [thing] = this._getTouchList();
    const tag = thing ? thing.getTag() : null;
    if (thing && tag === this.m_touchTag) return;
    const isIgnored = this.m_firstTouchNoEffect;
    this.m_touchTag = tag;
    this.m_firstTouchNoEffect = false;
    if (!thing || isIgnored || !this._willTouch(thing)) return;
    this.haltGod();
    this.onTouch(thing);
  }

  /** The nearest first, but scenery never before a thing that reacts. */
  private _getTouchList(): Thing[] {
    const [x, z] = this.gods.getMainGod()!.motion.getPositionXZ();
    const order = (thing: Thing) => thing.distanceTo(x, z) + (this._willTouch(thing) ? 0 : REACH);
    return this.m_adcSceneObjectList
      .filter(thing => !thing.isHidden && thing.distanceTo(x, z) < REACH)
      .sort((a, b) => order(a) - order(b));
  }
}
