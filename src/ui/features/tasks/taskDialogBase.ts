import { playSound, SoundType } from '../../../core/soundType';
import { services } from '../../../framework/services';
import { dialog } from '../../framework/dialog';
import { showGListEffect } from '../../framework/utils/listEffects';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { REDRAW_DELAY, View } from './parts';

/** What the three dialogs of tasks have in common. */
export abstract class TaskDialogBase extends dialog(View) {
  protected readonly node = services.data.taskNode;
  /** What the rows said when they last slid in. */
  private lastLines = '';

  protected abstract drawTasks(): void;

  override initLogic() {
    this.clickSilently(this.ui.closeButton, this.close);
    this.listen(services.data.onTaskChange, () => this.later(REDRAW_DELAY, this.drawTasks));
  }

  override onOpen() {
    this.lastLines = '';
  }

  override onRemove() {
    RewardListRollCtrl.Inst.remove(this);
  }

  protected close() {
    playSound(SoundType.CLOSE);
    this.onHideSelf();
  }

  /** After a login and on a new day the server tells much that changes no row. */
  protected slideRowsIn() {
    const { items } = this.ui.list;
    const lines = JSON.stringify(items);
    if (!items.length || lines === this.lastLines) return;
    this.lastLines = lines;
    showGListEffect(this.ui.list);
  }
}
