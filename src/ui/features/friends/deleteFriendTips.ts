/*
 * Names the people about to be removed and sends the request once the player agrees. `fill` writes
 * the question from the arguments, while the button for yes reads `args` when it is tapped, so
 * both speak of the same people. Either button closes the dialog.
 */
import { CutName } from '../../../core/playerName';
import type { RelationInfo } from '../../../data/nodes/society/relationInfo';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageSociety } from '../../packages/PageSociety';

const View = layout(PageSociety, 'DeleteFriendTips', {
  frame: 'm_n43',
  sure: 'm_sureBtn',
  cancel: 'm_cancerBtn',
  question: 'm_friendName',
});

export interface DeleteFriendArgs {
  /** The list from which they go. */
  type: number;
  roleInfos: readonly RelationInfo[];
  /** How many were deleted today. Only the server minds. */
  delFriends: number;
}

const NAME_COLOR = '#FF00C8';

/** Asks before friends part. */
export class DeleteFriendTips extends dialog(View) {
  override initLogic() {
    const { sure, cancel } = this.ui;
    this.title = lang('delfriend');
    sure.title = lang('sure');
    cancel.title = lang('cancel');
    this.click(cancel, () => this.onHideSelf());
    this.click(sure, () => {
      const { type, roleInfos } = this.args;
      services.data.SociData.ReqDeleteRelation(
        type,
        roleInfos.map(({ roleInfo }) => roleInfo.id),
      );
      // Closes without waiting for the answer; the lists change when the data does.
      this.onHideSelf();
    });
  }

  override fill({ roleInfos }: DeleteFriendArgs) {
    // The colour goes around the name after `CutName`, since the whole text is set as html and a
    // name may hold markup of its own.
    const names = roleInfos.map(({ roleInfo }) => warpColorStr(NAME_COLOR, CutName(roleInfo.name)));
    this.ui.question.m_Tip.html = `${lang('539')}&nbsp;${names.join(', ')}&nbsp;${lang('412')}`;
  }
}
