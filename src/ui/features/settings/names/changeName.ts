/*
 * Asks for a name in one of two ways. With kind 0 it renames the player, paid for with a card or
 * with diamonds, and closes once the game reports the changed name. With another kind it hands the
 * typed name back as the dialog's answer. fill shows the button that suits the kind, and both
 * buttons end in confirm.
 */
import { DIAMONDS } from '../../../../data/config/currencies';
import { type CostInfo, held } from '../../../../data/config/gods/costs';
import { Message } from '../../../../framework/message';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { CommonCom } from '../../../packages/CommonCom';
import { checkedName } from './nameRule';

const View = layout(CommonCom, 'ChangeName', {
  frame: 'm_n12',
  input: 'm_NewName',
  prompt: 'm_prompt',
  pay: 'm_QD',
  sure: 'm_sure',
});

/** [0] renames the player. Any other kind asks for a name, which goes to the callback. */
export type ChangeNameArgs = readonly [kind: number, title?: string, placeholder?: string];

const RENAME = 0;
const RENAME_CARD = 1500500180;
const DIAMOND_PRICE = 1018001;
const Payment = { card: 0, diamonds: 1 } as const;

/** Asks for a name. */
export class ChangeName extends dialog(View) {
  override readonly renewal = 'showsAnew';
  protected override answersFirst = true;
  private nameBefore = '';

  override initLogic() {
    const { input, prompt, pay, sure } = this.ui;
    input.color = '#FFFFFF';
    sure.title = lang('sure');
    for (const event of ['focus', 'blur'] as const)
      input.on(event, () => {
        // The prompt lies over an empty input and must give way as soon as the player starts to
        // write.
        prompt.visible = !input.text && !input.focused;
      });
    this.click(sure, this.confirm);
    // The costs come from a function, so the price can be worked out afresh from the cards then
    // held.
    this.offers(pay, () => ({ title: lang('sure'), costs: [this.price], does: () => this.confirm() }));
    this.listen(Message.Fight_ChangeMainCharName, () => {
      // A dialog that asks for some other name stays open when the player's own name changes.
      if (this.args[0] === RENAME) this.onHideSelf();
    });
  }

  override onOpen() {
    this.nameBefore = services.data.CharactorInfo.name;
  }

  /** The server's word may have been lost with the connection, and the same name would be paid for again. */
  override hasGone() {
    return this.args[0] === RENAME && services.data.CharactorInfo.name !== this.nameBefore;
  }

  override fill([kind, title, placeholder = '']: ChangeNameArgs) {
    const { input, prompt, pay, sure } = this.ui;
    const renames = kind === RENAME;
    input.text = '';
    pay.visible = renames;
    sure.visible = !renames;
    this.title = renames ? lang('ChangeName') : title;
    prompt.text = renames ? lang('2206') : placeholder;
    prompt.visible = true;
  }

  private get price(): CostInfo {
    // A card goes before diamonds: with one or more held the price is a single card, with none it
    // is the configured sum.
    return held(RENAME_CARD) > 0
      ? { id: RENAME_CARD, num: 1 }
      : { id: DIAMONDS, num: Number(services.globalValue(DIAMOND_PRICE) ?? 0) };
  }

  private confirm() {
    const name = checkedName(this.ui.input.text);
    if (name === undefined) return;
    if (this.args[0] !== RENAME) {
      this.answer(name);
      return;
    }
    // Payment follows the price at this moment, so the server is told of a card just when one is
    // held.
    services.data.CharactorNode.reqChangeName(
      name,
      this.price.id === DIAMONDS ? Payment.diamonds : Payment.card,
    );
  }
}
