/*
 * Lists the applications and accepts or refuses the ticked ones together. Since whoever is new
 * should be ticked at once, each refresh ticks everybody and then takes away the ticks that the
 * player has removed, which `unticked` remembers.
 */
import { type RelationInfo, RelationType } from '../../../data/nodes/society/relationInfo';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { View } from '../../../platform/kit/package';
import { setFittingTitle } from '../../common/buttonTitle';
import type { PageSociety } from '../../packages/PageSociety';
import { AbstractTab } from './abstractTab';
import type { PlayerRow } from './playerRow';

/** Those who want to be the player's friends. All are ticked, but for those whose tick he has taken away. */
export class PreApplyTab extends AbstractTab {
  protected readonly type = RelationType.applications;
  protected readonly source = 43;
  private readonly unticked = new Set<string>();

  constructor(panel: View<(typeof PageSociety)['components']['ApplyListPanel']>) {
    super(panel.m_applyList, panel.m_hadApply);
    panel.m_noText.text = lang('2410');
    panel.m_shenTip.text = lang('2406');
    setFittingTitle(panel.m_AllAgree, lang('2416'));
    setFittingTitle(panel.m_AllRefuse, lang('2415'));
    const { SociData } = services.data;
    this.forChosen(panel.m_AllAgree, ids => SociData.ReqAddRelation(RelationType.friends, ids));
    this.forChosen(panel.m_AllRefuse, ids => SociData.ReqDeleteRelation(this.type, ids));
  }

  override refreshSelf(withEffect = false, clears = false): void {
    // Cleared before the base refresh, whose call of `prepare` already reads it.
    if (clears) this.unticked.clear();
    super.refreshSelf(withEffect, clears);
  }

  protected override prepare(infos: RelationInfo[]): RelationInfo[] {
    // With 5 and 7 in the list and 7 unticked, a refresh that brings 9 ticks 5, 7 and 9 and then
    // drops 7, so 5 and 9 stay. This has to happen before the rows are drawn, because they read
    // `chooseDic`.
    this.selectAll();
    for (const id of this.unticked) this.chooseDic.delete(id);
    return infos;
  }

  protected override chooseItem(info: RelationInfo, row: PlayerRow): void {
    super.chooseItem(info, row);
    const { idStr } = info.roleInfo;
    // The base class has already switched the tick, so this sees the new state.
    if (this.chooseDic.has(idStr)) this.unticked.delete(idStr);
    else this.unticked.add(idStr);
  }
}
