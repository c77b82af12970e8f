/*
 * Carries a fallen item from the ground to whoever picks it up. Its model and light come from a
 * pool or a loader, perhaps after it has begun to move, and go back to the pool when it is
 * deleted. Frame loops slide it to its resting place, let it hop, and fly it to the leader or to
 * the box of the main page; slide and flight share one stepping method, its speed and its backing
 * count. Flight and time limit end in the same method, which has the drop manager delete the item.
 */
import { center } from '../../d3/core/center';
import { DelayCore, DelayTask } from '../../d3/core/delayCore';
import { PlayerUtil } from '../../d3/core/playerUtil';
import { UpdateCore } from '../../d3/core/updateCore';
import { DropPicture } from '../../d3/fight/dropPicture';
import { Scene3DObject } from '../../d3/object/scene3DObject';
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import { ItemProtoManager } from '../../data/config/itemProtoManager';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { GlobalConst } from '../../framework/utils/globalConst';
import { clock } from '../../platform/clock';
import type { BaseFight } from '../base/baseFight';
import { HUDPool, HUDPoolType } from '../fighter/hud/hudPool';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import {
  checkDropItemIsSpecialItem,
  getDropItem3DHUDPoolType,
  getDropItem3DResName,
  getDropItemLightResName,
} from '../rules/util/dropLooks';

const NAME_HEIGHT = 5;
/** Radians in each frame. */
const CHEST_TURN = -0.05;
/** Milliseconds on the ground. */
const PAUSE = { coins: 600, chest: 1000, perUnit: 30 };
const LONGEST_LIFE = 3000;
/** Units of the ground in a millisecond. */
const SPEED = { first: 0.005, gain: 0.006, top: 0.06 };
/**
 * Spent once in a drop's life: a slide of four frames or more leaves none for the flight.
 */
const BACKING_FRAMES = 4;
const ARRIVED = 1;
const SMALLEST_SCALE = 0.5;
/**
 * Rise and sink are per millisecond: up to 2 in about 200 ms, then down to 0.5 in about 500.
 */
const BOB = { rise: 0.01, top: 2, sink: 0.003, bottom: 0.5 };
const PICK_UP = { effect: 'UIEffect_GodBaoDian', y: 2.5, z: 1.5, life: 2000 };

/** A model or a light, and the pool to which it goes back. */
interface Piece {
  key: string;
  sprite: Sprite3D;
}

/** Something on the ground: coins, or a chest with the name of its item. It waits, hops, and flies to be picked up. */
export class DropItem extends Scene3DObject {
  declare readonly _fight: BaseFight;
  m_itemID = 0;
  m_num = 0;
  m_dropGroup = 0;
  m_showBaseItemTips = false;

  private m_speedAdd = 0;
  private m_cutCount = BACKING_FRAMES;
  private _up = true;
  private _yy = 0;
  private isFlying = false;
  private m_FlyOver = false;
  private m_dropItem3DGoldExp: Piece | null = null;
  private m_dropItemBaoXiang: Piece | null = null;
  private m_light: Piece | null = null;
  private m_meshSprite3D: DropPicture | null = null;
  private readonly slideGoal = { x: 0, z: 0 };

  constructor(fight: BaseFight) {
    super(fight);
    // An item that is deleted already must not join the update list, since onDelete would return
    // early and not take it out.
    if (this.isDeleted) return;
    this._nameTextYOffset = NAME_HEIGHT;
    this._shadow.hide();
    UpdateCore.Instance.add(this);
  }

  setShowTips(show: boolean) {
    this.m_showBaseItemTips = show;
  }
  setNum(count: number) {
    this.m_num = count;
  }
  setDropGroup(group: number) {
    this.m_dropGroup = group;
  }

  /** An item without a row is unseen, and flies all the same. */
  setItemID(id: number) {
    // Set before the fetches, because isCoins reads it and a pooled model arrives within the call.
    this.m_itemID = id;
    const row = ItemProtoManager.Instance.getProto(id);
    if (!row) return;
    this.fetch(getDropItem3DHUDPoolType(id), getDropItem3DResName(id), model => {
      // Coins shrink in flight and go back to the pool at that size.
      model.sprite.scale.set(1, 1, 1);
      this.addToComponentLow(model.sprite);
      if (this.isCoins) this.m_dropItem3DGoldExp = model;
      else this.m_dropItemBaoXiang = model;
    });
    if (this.isCoins) return;
    this.setNameColor(GlobalConst.EquiptColor[row.q_quality]);
    const lightName = getDropItemLightResName(row.q_quality);
    this.fetch(HUDPoolType.DropItemLight + lightName, lightName, light => {
      light.sprite.position.set(0, 0, 0);
      // A light that arrives during the flight stays dark, like one that was there before.
      light.sprite.active = !this.isFlying;
      this.addToAvatar(light.sprite);
      this.m_light = light;
    });
  }

  /** Shows a flat picture in the place of a model. */
  _init(pictureName: string) {
    if (this.isDeleted) return;
    this.m_meshSprite3D?.destroy();
    this.m_meshSprite3D = new DropPicture(pictureName);
    this.addToComponentLow(this.m_meshSprite3D.sprite);
  }

  onUpdate() {
    this.m_dropItemBaoXiang?.sprite.rotateY(CHEST_TURN);
  }

  /**
   * Comes after delayToFly if the pause is to be measured from the resting place, because this
   * moves the item back to its starting point.
   */
  playSlideAni(fromX: number, fromZ: number, x: number, z: number) {
    this.setPosition(fromX, 0, fromZ);
    Object.assign(this.slideGoal, { x, z });
    clock.frameLoop(1, this, this.slide);
  }

  delayToFly(toUI: boolean) {
    this.updateComponentPos(this.getX(), this.getY(), this.getZ());
    // At 10 units from the leader, coins wait 600 + 30 * 10 = 900 ms and a chest 1300.
    const pause = (this.isCoins ? PAUSE.coins : PAUSE.chest) + PAUSE.perUnit * this.getDistanceToMainChar();
    clock.once(pause, this, () => {
      this.isFlying = true;
      if (this.m_light) this.m_light.sprite.active = false;
      // A slide still under way would pull the item back towards its old goal.
      clock.clear(this, this.slide);
      clock.frameLoop(1, this, this.bob);
      clock.frameLoop(1, this, toUI ? this.flyToUI : this.flyToLeader);
    });
  }

  autoDelete() {
    // This may cut a flight short. Even one to the page then ends with the effect on the leader,
    // as false is passed.
    const task = new DelayTask(LONGEST_LIFE, () => this._onFlyOver(false), { alive: () => !this.isDeleted });
    DelayCore.Instance.add(task);
  }

  playUIDropItem() {
    const camera = this._fight.getCamera();
    if (!camera || camera.destroyed) return;
    const { x, y } = camera.project({ x: this.getX(), y: 0, z: this.getZ() }, { x: 0, y: 0, z: 0 });
    const quality = ItemProtoManager.Instance.getProto(this.m_itemID)?.q_quality ?? 0;
    MsgDispatcher.Instance.sendEvent(Message.Play_UIDropItemEffect, [quality, x, y]);
  }

  getDistanceToMainChar(): number {
    const leader = this._fight.gods.getAliveLeader();
    return leader ? PlayerUtil.distance(this.getX(), this.getZ(), leader.getX(), leader.getZ()) : 0;
  }

  _checkShowTips(): boolean {
    return this.m_showBaseItemTips || !this.isCoins;
  }

  override onDelete() {
    if (this.isDeleted) return;
    // Stops the pause and the frame loops, which would otherwise go on moving a deleted item.
    clock.clearAll(this);
    UpdateCore.Instance.remove(this);
    this.m_meshSprite3D?.destroy();
    for (const piece of [this.m_light, this.m_dropItem3DGoldExp, this.m_dropItemBaoXiang])
      if (piece) giveBack(piece);
    this.m_meshSprite3D = this.m_light = this.m_dropItem3DGoldExp = this.m_dropItemBaoXiang = null;
    super.onDelete();
  }

  private get isCoins(): boolean {
    return checkDropItemIsSpecialItem(this.m_itemID);
  }

  /**
   * The piece arrives at once from the pool, or later from the loader. If the item has been
   * deleted by then, the piece goes straight to the pool.
   */
  private fetch(key: string, resource: string, use: (piece: Piece) => void) {
    const arrive = (sprite: Sprite3D) => {
      // A light that was switched off for a flight went back to the pool that way.
      sprite.active = true;
      if (this.isDeleted) giveBack({ key, sprite });
      else use({ key, sprite });
    };
    const pooled = HUDPool.get<Sprite3D>(key);
    if (pooled && !pooled.destroyed) arrive(pooled);
    else Other3DResLoader.Instance.load(resource, arrive);
  }

  private slide() {
    if (!this.stepTowards(this.slideGoal.x, this.slideGoal.z, false)) clock.clear(this, this.slide);
  }

  /**
   * Changes only the height, which takes effect with the next step of the flight.
   */
  private bob() {
    this._yy += (this._up ? BOB.rise : -BOB.sink) * clock.delta;
    if (this._up) this._up = this._yy < BOB.top;
    else if (this._yy <= BOB.bottom) clock.clear(this, this.bob);
  }

  private flyToLeader() {
    // Read anew in each frame, so the flight follows a leader who walks.
    const leader = this._fight.gods.getAliveLeader();
    if (!leader || !this.stepTowards(leader.getX(), leader.getZ(), true)) this._onFlyOver(false);
  }

  private flyToUI() {
    const camera = this._fight.getCamera();
    const box = this._fight.isDeleted || camera.destroyed ? undefined : fightScreen.mainPage.boxPoint();
    const goal = box && camera.groundPointAt(box.x, box.y);
    if (!goal || !this.stepTowards(goal.x, goal.z, true)) this._onFlyOver(true);
  }

  /** Tells whether there is more of the way. The first steps of a drop's life lead away from the goal. */
  private stepTowards(goalX: number, goalZ: number, isFlying: boolean): boolean {
    const distance = PlayerUtil.distance(this.getX(), this.getZ(), goalX, goalZ);
    // In a frame of 16 ms the first step is 0.005 * 16 = 0.08 units. The gain is per call, not per
    // millisecond: the top speed holds from the eleventh step on, and sooner for flying coins,
    // which gain twice.
    const length = Math.min(SPEED.first + this.m_speedAdd, SPEED.top) * clock.delta;
    this.m_speedAdd += SPEED.gain;
    const coins = isFlying ? this.m_dropItem3DGoldExp?.sprite : undefined;
    if (coins) {
      this.m_speedAdd += SPEED.gain;
      // Shrinks faster as the speed grows: coins that haven't slid go from 1 to 0.997 in their
      // first frame of flight, by 0.012 / 4.
      coins.scale.setScalar(Math.max(coins.scale.x - this.m_speedAdd / 4, SMALLEST_SCALE));
    }
    // A negative step lengthens the distance left and moves the item away from the goal.
    const step = this.m_cutCount > 0 ? -length : length;
    if (this.m_cutCount > 0) this.m_cutCount--;
    // a slow frame's step may be longer than the way: that is an arrival too
    if (!distance || distance - step <= ARRIVED) return false;
    const share = step / distance;
    const x = this.getX() + (goalX - this.getX()) * share;
    const z = this.getZ() + (goalZ - this.getZ()) * share;
    this.setPosition(x, this._yy, z);
    return true;
  }

  private _onFlyOver(toUI: boolean) {
    // Both the flight and the time limit can lead here; only the first counts.
    if (this.m_FlyOver) return;
    this.m_FlyOver = true;
    // This deletes the item, so its timers are gone and its pieces are back in the pool from here
    // on.
    this._fight.field.getDropItemManager()?.onPickItem(this, this.m_dropGroup);
    const leader = this._fight.gods.getAliveLeader();
    if (toUI) MsgDispatcher.Instance.sendEvent(Message.Play_UIDropItemEffect);
    else if (leader) showPickUp(leader);
  }
}

/**
 * The key has to be the one used to fetch the piece, or the next fetch won't find it.
 */
function giveBack({ key, sprite }: Piece) {
  sprite.removeFromParent();
  center.layerPool?.add(sprite);
  HUDPool.add(key, sprite);
}

function showPickUp(leader: Player3D) {
  Other3DResLoader.Instance.load(PICK_UP.effect, effect => {
    leader.addToAvatar(effect);
    effect.position.set(0, PICK_UP.y, PICK_UP.z);
    effect.scale.set(1, 1, 1);
    // Timed under the effect, because the item is already deleted.
    clock.once(PICK_UP.life, effect, () => effect.destroy());
  });
}
