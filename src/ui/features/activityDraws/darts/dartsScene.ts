import { ResPath } from '../../../../core/resPath';
import { clock } from '../../../../platform/clock';
import { createView } from '../../../../platform/kit/build';
import { stopTweens, tween } from '../../../../platform/tween';
import type { ActivityView } from '../../../common/activities/activityView';
import { PageNewActivity } from '../../../packages/PageNewActivity';
import { DartsFly, FLIGHT_TIME } from './dartsFly';

export const BalloonColor = { BULE: 1, RED: 2, ORANGE: 3 } as const;
/** What a throw reports that has hit no balloon. */
export const MISSED = -1;

export interface Title21BalloonLayout {
  /** From 1, row by row. */
  pos: number;
  /** Its colour. */
  id: number;
}

const COLUMNS = 5;
const FIRST = { x: 76, y: 78 };
const PITCH = { x: 112, y: 124 };
const HIT_RADIUS = 62;
/** The aim sways over the wall: how far, and the milliseconds of one swing. */
const SWAY = { x: 236, xTime: 4300, y: 132, yTime: 2900 } as const;
const POP = { scale: 1.5, time: 180 } as const;

const placeOf = (pos: number) => ({
  x: FIRST.x + PITCH.x * ((pos - 1) % COLUMNS),
  y: FIRST.y + PITCH.y * Math.floor((pos - 1) / COLUMNS),
});

/** The wall of balloons. A dart flies to where the swaying aim stands, and reports the position that it hits. */
export class DartsScene {
  private readonly flight: DartsFly;
  private readonly balloons = new Map<number, ActivityView<'Balloon'>>();
  private isThrowing = false;
  /** For so long the aim has swayed. */
  private swayed = 0;

  constructor(
    private readonly view: ActivityView<'DartsTarget'>,
    private readonly afterEffect: (ms: number, report: () => void) => void,
  ) {
    this.flight = new DartsFly(view.m_darts);
    this.flight.setDefaultXY(view.m_darts.x, view.m_darts.y);
  }

  setBalloonInfo(balloons: readonly Title21BalloonLayout[]): void {
    if (this.isThrowing) return;
    this.clear();
    for (const { pos, id } of balloons) {
      const balloon = this.view.m_balloons.add(createView(PageNewActivity, 'Balloon'));
      const { x, y } = placeOf(pos);
      balloon.m_picture.url = `${ResPath.activityUrl}balloon_${id}.png`;
      balloon.setPivot(0.5, 0.5);
      balloon.setPosition(x - balloon.width / 2, y - balloon.height / 2);
      this.balloons.set(pos, balloon);
    }
    clock.frameLoop(1, this, this.sway);
  }

  /** While another dart is on its way there is nothing to report. */
  launch(report: (value: number | null) => void): void {
    if (this.isThrowing) {
      report(null);
      return;
    }
    const { x, y } = this.view.m_shadow;
    const isNear = (pos: number) => Math.hypot(placeOf(pos).x - x, placeOf(pos).y - y) <= HIT_RADIUS;
    const hit = [...this.balloons.keys()].find(isNear) ?? MISSED;
    this.isThrowing = true;
    this.flight.fly(x, y, () => {
      const balloon = this.balloons.get(hit);
      if (balloon) tween(balloon, { scaleX: POP.scale, scaleY: POP.scale, alpha: 0 }, POP.time);
    });
    this.afterEffect(FLIGHT_TIME + (hit === MISSED ? 0 : POP.time), () => {
      this.isThrowing = false;
      report(hit);
    });
  }

  clear(): void {
    this.isThrowing = false;
    this.flight.onDelete();
    clock.clearAll(this);
    for (const balloon of [...this.view.m_balloons.children]) {
      stopTweens(balloon);
      balloon.dispose();
    }
    this.balloons.clear();
  }

  private sway(): void {
    if (this.isThrowing) return;
    const { m_shadow, width, height } = this.view;
    const swing = (time: number) => Math.sin((2 * Math.PI * this.swayed) / time);
    this.swayed += clock.delta;
    m_shadow.setPosition(width / 2 + SWAY.x * swing(SWAY.xTime), height / 2 + SWAY.y * swing(SWAY.yTime));
  }
}
