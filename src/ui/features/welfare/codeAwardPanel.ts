/*
 * Takes a code typed by the player, picks the request by its last character and shows the server's
 * answer. redeem sorts the code and send orders the request, accepting either kind of reply; the
 * class of the reply then decides which table turns its result into a refusal text. A granted gift
 * opens the reward window instead.
 */
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ReqCardToServerMsg, ResCardToClientMsg } from '../../../protocol/giftCode';
import { ReqUseInvitationCodeMsg, ResUseInvitationCodeMsg } from '../../../protocol/invitation';
import type { WireMessage } from '../../../protocol/wire';
import { welfarePanel } from '../../common/welfarePanel';
import { layout } from '../../framework/layout';
import { showHappyGetDialog } from '../../framework/utils/rewardWindows';
import { PageCodeAward } from '../../packages/PageCodeAward';
import { headPicture } from './parts';

const View = layout(PageCodeAward, 'Main', {
  head: 'm_AdPicture',
  button: 'm_GainBtn',
  tip: 'm_TipText',
  input: 'm_CodeIpt',
});

const ENTER_CODE = '171';
const WRONG_CODE = '187';
/**
 * This result must stay out of the table of gift refusals, because a refusal found there wins over
 * the reward window.
 */
const GRANTED = 1;
/** Texts by the server's result. */
const GIFT_REFUSALS: Readonly<Record<number, string>> = { 0: WRONG_CODE, 2: '188', 3: '189' };
/**
 * The same number means different things for the two kinds of code: 2 is text 190 here but 188 for
 * a gift, so the tables can't be merged.
 */
const INVITATION_REFUSALS: Readonly<Record<number, string>> = { 2: '190', 3: '191', 4: WRONG_CODE, 5: '193' };

/** Redeems a gift code, which ends in a digit, or an invitation, which ends in "y". */
export class CodeAwardPanel extends welfarePanel(View) {
  override initLogic() {
    const { head, button, tip, input } = this.ui;
    head.url = headPicture('CodeReward');
    button.title = lang('172');
    tip.ubb = lang('173');
    input.promptText = lang(ENTER_CODE);
    this.click(button, this.redeem);
  }

  private redeem() {
    const code = this.ui.input.text.trim();
    // "abc7" goes out as a gift code and "abcy" as an invitation. "abcd" or a capital "Y" at the
    // end brings the tip for a wrong code without asking the server, and an empty input the tip to
    // enter one.
    if (code.endsWith('y')) this.send(code, new ReqUseInvitationCodeMsg({ invitationCode: code }));
    else if (/\d$/.test(code)) this.send(code, new ReqCardToServerMsg({ card: code }));
    else services.floatTip(lang(code ? WRONG_CODE : ENTER_CODE));
  }

  private send(code: string, request: WireMessage) {
    this.order(request, [ResCardToClientMsg, ResUseInvitationCodeMsg], reply => {
      const isGift = reply instanceof ResCardToClientMsg;
      const refusal = (isGift ? GIFT_REFUSALS : INVITATION_REFUSALS)[reply.result];
      // A result without an entry is no refusal. For an invitation that means no message at all,
      // and only the input is cleared.
      if (refusal) services.floatTip(lang(refusal));
      else if (isGift && reply.result === GRANTED)
        showHappyGetDialog(reply.itemList.map(({ itemId, itemCount }) => `${itemId},${itemCount}`).join(';'));
      // The next one may be half typed by now.
      if (!this.isDispose && this.ui.input.text.trim() === code) this.ui.input.text = '';
    });
  }
}
