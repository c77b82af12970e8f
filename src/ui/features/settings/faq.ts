import { FaqDialog } from '../../common/faq/faqDialog';

/** The questions about the game as a whole. */
export class FAQ extends FaqDialog {
  protected readonly command = 'login-server/faq';
}
