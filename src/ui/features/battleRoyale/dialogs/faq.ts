/*
 * Gives the shared question dialog its command, and a floating tip for when it fails.
 */
import { FaqDialog } from '../../../common/faq/faqDialog';
import { tip } from '../battleRoyaleUtils';

/** The questions about the battle royale. */
export class BattleRoyaleFAQ extends FaqDialog {
  protected readonly command = 'login-server/battleRoyaleFaq';

  protected override onFailed(): void {
    tip('royaleNoAnswers');
  }
}
