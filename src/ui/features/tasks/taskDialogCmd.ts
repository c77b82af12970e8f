/*
 * Shows the shared task view with a fixed header, caption and empty text, all set once in
 * initLogic.
 */
import { ResPath } from '../../../core/resPath';
import { lang } from '../../../framework/utils/lang';
import { Form } from './parts';
import { TaskDialogBase } from './taskDialogBase';

/** A list of tasks that no family feeds. */
export class TaskDialogCmd extends TaskDialogBase {
  override initLogic() {
    super.initLogic();
    const { form, header, caption, empty } = this.ui;
    form.selectedIndex = Form.tasks;
    header.url = `${ResPath.UIPath}Customs_logo.png`;
    caption.text = lang('tasks_title');
    empty.text = lang('tasks_none');
  }

  override onDisplay() {
    this.drawTasks();
  }

  protected drawTasks() {
    // Nothing here gives the list items, so slideRowsIn returns at its first check.
    this.slideRowsIn();
  }
}
