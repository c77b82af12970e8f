/*
 * Both items stay in one place: they wait out the bullet's delay, strike once, and remain for the
 * afterglow before `onFlyOver` ends them. They differ in what they hit and in their timekeeping.
 * One starts a frame loop when it flies and needs a delay, while the other listens to `UpdateCore`
 * from its construction to its deletion and idles until `fly`.
 */
import { GameDelayTask } from '../../d3/core/delayCore';
import { UpdateCore } from '../../d3/core/updateCore';
import { WSTimer } from '../../d3/core/wsTimer';
import { clock } from '../../platform/clock';
import type { BaseFight } from '../base/baseFight';
import type { Player3D } from '../fighter/player3D';
import { SingleFlyItem } from './singleFlyItem';

/** Milliseconds for which an item is still seen after its strike. */
const AFTERGLOW = 1000;

/** Strikes one fighter at the spot where he stood when it was made. */
export class FlyItemTargetPos extends SingleFlyItem {
  private m_flyItemTarget: Player3D | null = null;
  private _delayTime = 0;

  setFlyItemTarget(target: Player3D | null | undefined) {
    this.m_flyItemTarget = target ?? null;
  }

  getFlyItemTarget() {
    return this.m_flyItemTarget;
  }

  fly() {
    if (this.isDeleted) return;
    // Without a delay the strike falls within this very call, so the target must be set before it.
    if (this.m_bulletCfg.q_beginDelay > 0) clock.frameLoop(1, this, this.count);
    else this.strike();
  }

  private count() {
    this._delayTime += WSTimer.delta();
    // With a delay of 100 and frames of 40 the sums are 40, 80 and 120, so the third frame
    // strikes.
    if (this._delayTime < this.m_bulletCfg.q_beginDelay) return;
    // The loop ends before the strike; otherwise each later frame would strike again.
    clock.clear(this, this.count);
    this.strike();
  }

  private strike() {
    // With no target nobody is hurt, but the item still runs through its afterglow and ends.
    if (this.m_flyItemTarget) this.testMakeInjure(this.m_flyItemTarget);
    this.waitFor(new GameDelayTask(AFTERGLOW, () => this.onFlyOver()));
  }
}

/** Strikes the area around a point. */
export class FlyItemPos extends SingleFlyItem {
  private m_delaying = false;
  private m_delay = 0;

  constructor(fight: BaseFight) {
    super(fight);
    UpdateCore.Instance.add(this);
  }

  fly() {
    this.m_delaying = true;
    // Even a delay of 0 waits for the next update, since only `onUpdate` strikes.
    this.m_delay = this.m_bulletCfg.q_beginDelay;
  }

  onUpdate() {
    if (!this.m_delaying) return;
    this.m_delay -= WSTimer.delta();
    if (this.m_delay > 0) return;
    // Cleared first, so that the updates during the afterglow do nothing.
    this.m_delaying = false;
    this.makeRangeInjure();
    this.waitFor(new GameDelayTask(AFTERGLOW, () => this.onFlyOver()));
  }

  override onDelete() {
    // `UpdateCore` was given this item in the constructor and would go on updating it after its
    // end.
    UpdateCore.Instance.remove(this);
    super.onDelete();
  }
}
