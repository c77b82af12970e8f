import { DisplayLayerManager } from '../../core/displayLayerManager';
import { UpdateCore } from '../../d3/core/updateCore';
import { showRandom } from '../../fight/showRandom';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { clock } from '../../platform/clock';
import { createView } from '../../platform/kit/build';
import type { Component } from '../../platform/kit/component';
import { neighbours } from '../framework/neighbours';

export type DropPicture = 'Drop2DGold' | 'Drop2DCrystal' | 'Drop2DDiamond';

/** Which light an item sets off as it arrives. */
export const EndEffect = { none: 0, gold: 1, crystal: 2, diamond: 3 } as const;

/** Units a millisecond that it gains with every frame. */
const ACCELERATION = 0.06;
const LONGEST_FRAME = 100;
/** So near is near enough. */
const ARRIVAL = 50;
const BOX_MOUTH = { x: 150, y: 100 };

/** An icon that recoils from its target, and then rushes into it. It ends by itself. */
abstract class Mover2D {
  isDeleted = false;
  protected readonly to = { x: 0, y: 0 };
  private readonly now = { x: 0, y: 0 };
  private readonly speed = { x: 0, y: 0 };
  private item: Component | undefined;
  private isFlying = false;

  constructor() {
    UpdateCore.Instance.add(this);
  }

  setBeginXY(x: number, y: number): void {
    Object.assign(this.now, { x, y });
  }

  /** It waits, hidden, until it is told to fly. */
  loadRes(picture: DropPicture): void {
    this.speed.x = -showRandom.number(0.5, 1.3);
    this.speed.y = -showRandom.number(0.5, 0.7);
    this.item = createView('D3', picture);
    if (!this.item) return;
    DisplayLayerManager.Instance.layer_Game3DUITop.add(this.item);
    this.item.setPosition(this.now.x, this.now.y);
    this.item.visible = this.item.touchable = false;
  }

  fly(): void {
    if (this.item) this.item.visible = true;
    this.isFlying = true;
  }

  onUpdate(): void {
    if (!this.isFlying) return;
    const { now, to, speed } = this;
    const [dx, dy] = [to.x - now.x, to.y - now.y];
    const way = Math.hypot(dx, dy);
    const time = Math.min(clock.delta, LONGEST_FRAME);
    const [stepX, stepY] = [(dx / way) * speed.x * time, (dy / way) * speed.y * time];
    speed.x += ACCELERATION;
    speed.y += ACCELERATION;
    // in long frames it would leap back and forth over its target for ever
    const passesTarget = !way || (stepX * dx + stepY * dy) / way >= way;
    if (passesTarget || Math.hypot(dx - stepX, dy - stepY) <= ARRIVAL) {
      this.onDelete();
      return;
    }
    now.x += stepX;
    now.y += stepY;
    this.item?.setPosition(now.x, now.y);
  }

  onDelete(): void {
    if (this.isDeleted) return;
    this.isDeleted = true;
    this.arrive();
    UpdateCore.Instance.remove(this);
    this.item?.dispose();
  }

  protected abstract arrive(): void;
}

/** Springs from a monster into the treasure box of the main page, which lights up. */
export class Drop2DItem extends Mover2D {
  override loadRes(picture: DropPicture): void {
    super.loadRes(picture);
    const box = neighbours.mainPage?.BoxSprite;
    Object.assign(this.to, { x: (box?.x ?? 0) + BOX_MOUTH.x, y: (box?.y ?? 0) + BOX_MOUTH.y });
  }

  /** A boss fight hides the box, and nothing shall fly across it. */
  override onUpdate(): void {
    if (neighbours.mainPage?.BoxSprite.isShown) super.onUpdate();
    else this.onDelete();
  }

  protected arrive(): void {
    MsgDispatcher.Instance.sendEvent(Message.Play_UIDropItemEffect);
  }
}

export interface ArrivalLights {
  onPlayLightGold(): void;
  onPlayLightCrystal(): void;
  onPlayLightDiamond(): void;
}

/** Flies to wherever its maker wants it. */
export class Fly2DItem extends Mover2D {
  m_endEffPos: number = EndEffect.none;
  /** A mark of its maker's. */
  m_playLight = false;

  constructor(private readonly lights: ArrivalLights) {
    super();
  }

  setToPos(x: number, y: number): void {
    Object.assign(this.to, { x, y });
  }

  protected arrive(): void {
    if (this.m_endEffPos === EndEffect.gold) this.lights.onPlayLightGold();
    else if (this.m_endEffPos === EndEffect.crystal) this.lights.onPlayLightCrystal();
    else if (this.m_endEffPos === EndEffect.diamond) this.lights.onPlayLightDiamond();
  }
}
