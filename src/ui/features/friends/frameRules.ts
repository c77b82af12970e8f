import { FRIENDSHIP } from '../../../data/config/currencies';
import { services } from '../../../framework/services';
import type { Composite } from '../../framework/composite';
import type { FrameRules } from '../../framework/pages/frameRules';
import { USUAL_MONEYS } from '../../framework/pages/frameRules';
import { PageComposite } from '../../framework/pages/pageComposite';

const FRIENDS_TAB = 0;
const MAIL_TAB = 1;

/** What the tab of the mails does before it goes back to the list of their kinds. */
interface MailTab {
  doTween(done: () => void): void;
}

export const societyRules: FrameRules = {
  info: data => data.SociInfoData,
  changes: ['onChangeSoci', 'onChangeMail'],
  moneys: tab => (tab === FRIENDS_TAB ? [FRIENDSHIP, ...USUAL_MONEYS] : USUAL_MONEYS),
  keepsPlayer: (tab, page) => tab === MAIL_TAB && closeMailKind(page),
};

/** From the mails of one kind the way leads to the list of kinds. */
function closeMailKind(page: Composite | null): boolean {
  const node = services.data.MailNode;
  if (node.m_type === undefined) return false;
  const clear = () => {
    node.m_type = undefined;
    node.dispatch();
  };
  const tab = page instanceof PageComposite ? (page.currentPage as unknown as Partial<MailTab> | null) : null;
  if (tab?.doTween) tab.doTween(clear);
  else clear();
  return true;
}
