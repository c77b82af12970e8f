/*
 * Labels two input boxes and hands what was typed to `antiAddictionSystem` when the send button is
 * tapped. The dialog neither checks the input nor closes itself after sending. The close button
 * goes through `answer()` without a value.
 */
import { running } from '../../core/running';
import { langList } from '../../framework/utils/lang';
import { UBB2HTML } from '../../framework/utils/markup';
import { dialog } from '../framework/dialog';
import { layout } from '../framework/layout';
import { AppPreload } from '../packages/AppPreload';

const View = layout(AppPreload, 'NameAuthenDialog', {
  frame: 'm_n0',
  explanation: 'm_n7',
  name: 'm_n4',
  number: 'm_n5',
  send: 'm_n6',
});

/**
 * Positions in the text list 107705. Moving an entry in that list puts a wrong caption on the
 * form.
 */
const Text = { title: 0, explanation: 1, name: 2, number: 3, send: 6 } as const;

/** Takes the player's name and the number of his identity card. Whoever checks them closes it. */
export class RealNameAuthDlg extends dialog(View) {
  protected override answersFirst = true;

  override initLogic() {
    const { frame, explanation, name, number, send } = this.ui;
    const texts = langList('107705');
    this.title = texts[Text.title];
    explanation.html = UBB2HTML(texts[Text.explanation]);
    send.title = texts[Text.send];
    // Both keys exist in `ui` and in `Text`, so one name finds the box as well as its prompt.
    for (const box of ['name', 'number'] as const) {
      Object.assign(this.ui[box].m_n1, {
        promptText: texts[Text[box]],
        promptColor: '#7B7B7B',
        color: '#FFFFFF',
      });
    }
    this.click(frame.m_closeBtn, () => this.answer());
    this.click(send, () =>
      running.process.antiAddictionSystem.reqRealNameAuth(name.m_n1.text, number.m_n1.text),
    );
  }

  /** The next one at this device shall not read them. */
  override onRemove() {
    this.ui.name.m_n1.text = this.ui.number.m_n1.text = '';
  }
}
