/*
 * Shows a change of fight power as a number that counts up or down, then fades away. Each call of
 * performDisplay adds its change to the total that can still be read, places the view on the tips
 * layer and counts on towards the new total. When the count is done, the sum rests for 800 ms,
 * fades within a second, and the view leaves the layer. Every new change first ends all running
 * timers and tweens, so just one such run is alive.
 */
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { ScreenConfig } from '../../../core/screenConfig';
import { playSound, SoundType } from '../../../core/soundType';
import { UNIT } from '../../../d3/ui/stageCamera';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { clamp } from '../../../platform/clamp';
import { clock } from '../../../platform/clock';
import { stopTweens, tween } from '../../../platform/tween';
import { CommonCom } from '../../packages/CommonCom';
import { Composite, createCommand } from '../composite';
import type { DialogView } from '../dialogs/dialogView';
import { layout } from '../layout';
import { centreOnScreen } from '../utils/placing';
import { arrowPicture } from '../widgets/gainList';

const powerUpEffect = 2;
const View = layout(CommonCom, 'AttackTipCom', { arrow: 'm_ArrowIcon', number: 'm_Num' });

/** Counts up by how much the fight power has changed. What comes while the last change can be read is added to it. */
export class AttackTip extends Composite<ReturnType<typeof View.parts>> {
  private static instance?: AttackTip;
  static get Instance(): AttackTip {
    return (AttackTip.instance ??= createCommand(AttackTip));
  }

  /** The number that the tweens count. */
  private readonly counter = { numValue: 0 };
  /** What can be read. */
  private told = 0;

  override init(): void {
    this.build(View);
    this.View!.touchable = false;
  }

  override performDisplay(change: unknown): void {
    const tip = this.View;
    if (!tip) return;
    // Must be read before the total grows: zero means that no earlier change is on view.
    const isNew = !this.told;
    // What isn't a number adds zero. With 5 still on view, a change of 7 makes the total 12.
    const by = (this.told += Number(change) || 0);
    const layer = DisplayLayerManager.Instance.layer_Tip;
    layer.add(tip);
    layer.show();
    centreOnScreen(tip);
    // A gain that joins one on view has no second effect or sound.
    if (by > 0 && isNew) {
      // Behind the banner where it first stands; a window may move that down.
      const y = -(tip.y + tip.height / 2) / UNIT;
      this.MsgDispatcher.sendEvent(Message.Play_UIEffect, powerUpEffect, 0, y);
      playSound(SoundType.POWERUP);
    }
    // Has to come before the loop and the tweens, as it would end those too. It also drops a fade
    // that was already due.
    this.stop();
    clock.frameLoop(1, this, this.leaveWindow);
    if (isNew) tip.alpha = this.counter.numValue = 0;
    tween(tip, { alpha: 1 }, 1000);
    this.ui.arrow.url = arrowPicture(by > 0 ? 1 : 2);
    this.count(by);
  }

  /** In the middle of the screen may stand a window that tells what has grown. */
  private leaveWindow(): void {
    const windows = services.uiSystem.getOpeningDialogs() as readonly DialogView[];
    // The window opened last counts; without a content height, its full height is taken.
    const { View: front, contentHeight: height = front?.height } = windows.at(-1)?.getDialog() ?? {};
    const tip = this.View;
    if (!front || !height || !tip) return;
    const { WINDOW_DESIGN_HEIGHT, WINDOW_HIGHT, UIPosY } = ScreenConfig;
    const below = front.y + height;
    const hasRoom = height < WINDOW_DESIGN_HEIGHT && below + tip.height <= WINDOW_HIGHT - UIPosY;
    // Only ever moves the tip down: a window at 400 with a height of 480 takes it from 605 to 880.
    if (hasRoom) tip.y = Math.max(tip.y, below);
  }

  private count(change: number): void {
    const { counter } = this;
    const write = () => {
      // Rounding up lets a loss reach its last number only when the tween ends.
      const number = Math.ceil(counter.numValue) || 0;
      this.ui.number.text = number >= 0 ? `+${number}` : String(number);
    };
    write();
    // Ten ms a point within limits: 5 takes 100 ms, 30 takes 300, 250 takes 1000.
    tween(counter, { numValue: change }, clamp(10 * Math.abs(change), 100, 1000), {
      update: write,
      complete: () => clock.once(800, this, this.fade),
    });
  }

  private fade(): void {
    const tip = this.View;
    // Reset as the fade begins, so a change that comes during it starts from zero.
    this.told = 0;
    if (!tip) return;
    tween(tip, { alpha: 0 }, 1000, {
      complete: () => {
        this.stop();
        tip.removeSelf();
      },
    });
  }

  private stop(): void {
    clock.clearAll(this);
    stopTweens(this.counter);
    if (this.View) stopTweens(this.View);
  }
}
