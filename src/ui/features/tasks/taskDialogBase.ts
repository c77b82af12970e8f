import { playSound, SoundType } from '../../../core/soundType';
import { services } from '../../../framework/services';
import { dialog } from '../../framework/dialog';
import { showGListEffect } from '../../framework/utils/listEffects';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { REDRAW_DELAY, View } from './parts';
import type { TaskLine } from './taskLines';

const NO_FORM = -1;

/** What the three dialogs of tasks have in common. */
export abstract class TaskDialogBase extends dialog(View) {
  protected readonly node = services.data.taskNode;
  /** Whose rows have slid in. */
  private slidForm = NO_FORM;

  protected abstract drawTasks(): void;

  override initLogic() {
    this.clickSilently(this.ui.closeButton, this.close);
    this.ui.list.steadyBy = ({ key }: TaskLine) => key;
    this.listen(services.data.onTaskChange, () => this.later(REDRAW_DELAY, this.drawTasks));
  }

  override onOpen() {
    this.slidForm = NO_FORM;
  }

  override onRemove() {
    RewardListRollCtrl.Inst.remove(this);
  }

  protected close() {
    playSound(SoundType.CLOSE);
    this.onHideSelf();
  }

  /** Only when they are first seen: whoever claims one taps on the next at once. */
  protected slideRowsIn() {
    const { list, form } = this.ui;
    if (!list.items.length || form.selectedIndex === this.slidForm) return;
    this.slidForm = form.selectedIndex;
    showGListEffect(list);
  }
}
