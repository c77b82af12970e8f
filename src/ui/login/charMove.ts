/*
 * Asks for a code, looks up the roles behind it and starts the transfer. A lone role moves at
 * once; with two, a second dialog first asks which to keep. The answer to the lookup comes later,
 * so it is checked against the tap that asked for it.
 */
import { SDKOperate } from '../../core/shell/sdkOperate';
import { services } from '../../framework/services';
import { GameUtils, type TransferRole } from '../../framework/utils/gameUtils';
import { lang } from '../../framework/utils/lang';
import { UBB2HTML } from '../../framework/utils/markup';
import { dialog } from '../framework/dialog';
import { layout } from '../framework/layout';
import { mustWait } from '../framework/utils/mustWait';
import { openCharMoveSelectDlg } from '../framework/utils/uiOpeners';
import { AppPreload } from '../packages/AppPreload';

const View = layout(AppPreload, 'CharMoveWindow', {
  frame: 'm_n0',
  text: 'm_n3',
  link: 'm_n4',
  code: 'm_n5',
  hint: 'm_n6',
  sure: 'm_n7',
});

/** Brings a role from another game, by the code that the player got there. */
export class CharMove extends dialog(View) {
  /** Of several taps only the last is followed, and none after the dialog was closed: the player has thought better of it. */
  private taps = 0;

  override initLogic() {
    const { text, link, code, hint, sure } = this.ui;
    text.html = UBB2HTML(lang('5722'));
    link.html = UBB2HTML(lang('5709'));
    link.on('link', address => SDKOperate.OpenURL(address));
    hint.text = lang('5710');
    sure.title = lang('sure');
    const showHint = () => {
      // The hint lies in for the empty field, so it goes as soon as the field has the focus or a
      // text.
      hint.visible = !code.focused && !code.text;
    };
    code.on('focus', showHint);
    code.on('change', showHint);
    code.on('blur', showHint);
    this.click(sure, () => this.check(code.text.trim()));
  }

  override onLeave() {
    // `isShowing` alone would let an old answer through if the dialog had been opened again
    // meanwhile.
    this.taps++;
  }

  override fill() {
    this.title = lang('57');
    this.ui.code.text = '';
    this.ui.hint.visible = true;
  }

  private check(code: string) {
    if (!code) {
      services.floatTip(lang('5710'));
      return;
    }
    if (mustWait(GameUtils.isMovingRole)) return;
    const tap = ++this.taps;
    GameUtils.CheckTransferInfo(code, roles => {
      // After two quick taps `taps` is 2, so the answer to tap 1 is dropped.
      if (!this.isShowing || tap !== this.taps) return;
      const move = (kept: TransferRole, givenUp: TransferRole | null) =>
        GameUtils.Transfer2Game(code, kept, givenUp, () => this.answer());
      if (roles.length === 1) move(roles[0], null);
      else if (roles.length === 2) openCharMoveSelectDlg(roles, move);
    });
  }
}
