import { playSound, SoundType } from '../../../core/soundType';
import { services } from '../../../framework/services';
import { dialog } from '../../framework/dialog';
import { showGListEffect } from '../../framework/utils/listEffects';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { REDRAW_DELAY, View } from './parts';

/** What the three dialogs of tasks have in common. */
export abstract class TaskDialogBase extends dialog(View) {
  protected readonly node = services.data.taskNode;

  protected abstract drawTasks(): void;

  override initLogic() {
    this.clickSilently(this.ui.closeButton, this.close);
    this.listen(services.data.onTaskChange, () => this.later(REDRAW_DELAY, this.drawTasks));
  }

  override onRemove() {
    RewardListRollCtrl.Inst.remove(this);
  }

  protected close() {
    playSound(SoundType.CLOSE);
    this.onHideSelf();
  }

  protected slideRowsIn() {
    showGListEffect(this.ui.list);
  }
}
