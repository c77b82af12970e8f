/*
 * Shows a friend's call for help and lets the player go to the fight, decline, or tick the box
 * against further calls. The tick mark itself holds the choice while the dialog is open: it is set
 * from the reminders on display and written back on removal. Declining without the tick asks the
 * node for the next call.
 */
import { CutName } from '../../../core/playerName';
import { isKiller } from '../../../data/config/devil/devilComingProtoManager';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { LvStr, warpWords } from '../../../framework/utils/text';
import type { BefallEntryInfo } from '../../../protocol/devilBefall';
import { reminders } from '../../common/notices/reminders';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';
import { devils, isDevilGone, tables } from './parts';

const View = layout(CommonCom, 'CheckConfirmDialogCom', {
  frame: 'm_n43',
  form: 'm_type',
  sentence: 'm_n47',
  box: 'm_CheckBox1',
  tick: 'm_Check',
  noMore: 'm_n32',
  cancel: 'm_QX',
  help: 'm_QD',
});

export interface FriendCall {
  devil: BefallEntryInfo;
  friendName: string;
}

/** Where the sentence names the devil's level. */
const LEVEL_MARK = '{1}{2}';

/** A friend asks for help against his devil. */
export class FriendDevilCallDialog extends dialog(View) {
  override initLogic() {
    const { form, box, tick, noMore, cancel, help } = this.ui;
    this.title = lang('102157');
    form.selectedPage = 'diamonds';
    noMore.text = lang('102159');
    cancel.title = lang('cancel');
    help.title = lang('102162');
    this.click(box, () => (tick.visible = !tick.visible));
    this.click(cancel, () => {
      // Read before the dialog hides. A visible tick means no more calls, so only an unticked box
      // leads on to `askFriendTrigger`.
      const wantsMore = !tick.visible;
      this.onHideSelf();
      if (wantsMore) devils().askFriendTrigger();
    });
    this.click(help, () => {
      // Taken from the arguments before the dialog hides itself, since the fight page needs it
      // afterwards.
      const { devil } = this.args;
      this.onHideSelf();
      tables.showDevilFightPage(devil.befallId);
    });
  }

  override onDisplay() {
    this.ui.tick.visible = !reminders.canNotifyFriendDevilCall;
  }

  override onRemove() {
    // Saved on removal and not on each tap, so either button keeps the choice. The tick means the
    // opposite of the stored value, hence the negation.
    reminders.setNotifyFriendDevilCallToday(!this.ui.tick.visible);
  }

  override fill({ devil, friendName }: FriendCall) {
    const level = `${isKiller(devil) ? 'T' : LvStr}${devil.bossLv}`;
    // The text is cut at the mark so that the level can be coloured between the halves. A killer
    // of level 30 reads "T30" there. A text without the mark leaves `after` empty, and the level
    // then ends the sentence.
    const [before, after = ''] = lang('102158').split(LEVEL_MARK);
    this.ui.sentence.ubb = `${warpWords(before, CutName(friendName))}[color=${GlobalConst.DEEP_RED}]${level}[/color]${after}`;
  }

  override hasGone() {
    return isDevilGone(this.args.devil.befallId);
  }
}
