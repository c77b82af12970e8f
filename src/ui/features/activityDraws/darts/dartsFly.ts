import { clock } from '../../../../platform/clock';
import type { DisplayNode } from '../../../../platform/node';
import { stopTweens, tween } from '../../../../platform/tween';

/** Milliseconds. */
export const FLIGHT_TIME = 350;
/** Of the shrinking and the turn. */
const m_otherTime = 300;
/** Units in `SPEED_TIME` milliseconds, upwards. */
const m_addSpeedDefault = -20;
const SPEED_TIME = 33;
const FAR_AWAY = { scaleX: 0.4, scaleY: 0.4, rotation: 90 };

/** Lets a dart fly in an arc. */
export class DartsFly {
  private m_beginX = 0;
  private m_beginY = 0;
  private m_addSpeed = 0;
  /** How far the dart is from its straight way; above it, this is negative. */
  private m_downY = 0;
  private readonly point = { x: 0, y: 0 };

  constructor(private readonly sprite: DisplayNode) {}

  setDefaultXY(x: number, y: number): void {
    this.m_beginX = x;
    this.m_beginY = y;
  }

  fly(x: number, y: number, onLanding: () => void): void {
    const complete = () => {
      this.onDelete();
      onLanding();
    };
    this.onDelete();
    this.m_addSpeed = m_addSpeedDefault - 1;
    this.m_downY = 0;
    this.sprite.visible = true;
    Object.assign(this.point, { x: this.m_beginX, y: this.m_beginY });
    clock.frameLoop(1, this, this.update);
    tween(this.point, { x, y }, FLIGHT_TIME, { complete });
    tween(this.sprite, FAR_AWAY, m_otherTime);
  }

  /** Ends the flight without a landing. */
  onDelete(): void {
    const { sprite } = this;
    stopTweens(this.point);
    stopTweens(sprite);
    clock.clearAll(this);
    sprite.visible = false;
    sprite.setPosition(this.m_beginX, this.m_beginY);
    sprite.setScale(1);
    sprite.rotation = 0;
  }

  private update(): void {
    this.m_addSpeed -= (clock.delta * 2 * m_addSpeedDefault) / FLIGHT_TIME;
    this.m_downY = Math.min(this.m_downY + (clock.delta / SPEED_TIME) * this.m_addSpeed, 0);
    this.sprite.setPosition(this.point.x, this.point.y + this.m_downY);
  }
}
