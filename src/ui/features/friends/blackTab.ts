/*
 * Shows the black list and lets the player take the ticked people off it. Ticking, drawing and
 * refreshing come from `AbstractTab`; the constructor adds the texts and the button that sends the
 * ids.
 */
import { RelationType } from '../../../data/nodes/society/relationInfo';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { View } from '../../../platform/kit/package';
import { setFittingTitle } from '../../common/buttonTitle';
import type { PageSociety } from '../../packages/PageSociety';
import { AbstractTab } from './abstractTab';

/** Those of whom the player wants to hear nothing. */
export class BlackTab extends AbstractTab {
  protected readonly type = RelationType.blackList;
  protected readonly source = 42;

  constructor(panel: View<(typeof PageSociety)['components']['BlackListPanel']>) {
    super(panel.m_blackList, panel.m_hadBlackList);
    panel.m_noText.text = lang('102102');
    panel.m_blackTip.text = lang('2405');
    setFittingTitle(panel.m_delBtn, lang('102233'));
    // `type` is set only after `super` returns, so the base constructor must not read it.
    this.forChosen(panel.m_delBtn, ids => services.data.SociData.ReqDeleteRelation(this.type, ids));
  }
}
