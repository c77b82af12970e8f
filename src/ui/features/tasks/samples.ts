/*
 * Ways to bring the task dialogs on screen for a sample, by a tap or by opening them directly; the
 * second argument 1 or 2 picks the week or the achievements.
 */
import type { Samples } from '../../../../test/screens/sample';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';

export const samples: Samples = {
  'the tasks of the day': player => player.tap('icon6'),
  'the tasks of the week': () => openDialog(Type.Daily, 1),
  achievements: () => openDialog(Type.Daily, 2),
  async 'what a box holds'(player) {
    openDialog(Type.Daily);
    await player.tap('box3');
  },
  'the tasks of a chapter': () => openDialog(Type.ChapterTaskDialog),
  'the list without tasks': () => openDialog(Type.TaskDialogCmd),
};
