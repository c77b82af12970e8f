/*
 * Lists the hallows that a troop can be given and sends the player's choice. The troop is stored
 * first, then the list is built, and each row asks the hallow data whether this troop carries it.
 * A tap only sends a request; the two messages listened for redraw the list.
 */
import { HallowsProtoManager } from '../../../data/config/holyLand/hallowsProtoManager';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { LvStr } from '../../../framework/utils/text';
import { ResHolyInfoMsg } from '../../../protocol/holy';
import { ResGodTroopEditHolyMsg } from '../../../protocol/troops';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageWarTeam } from '../../packages/PageWarTeam';
import { type HallowFacts, hallowFacts } from './hallowFacts';

const View = layout(PageWarTeam, 'HallowSelect', { frame: 'm_n0', hallows: 'm_n2' });
const Row = layout(PageWarTeam, 'HallowCom', {
  icon: 'm_n1',
  button: 'm_n2',
  level: 'm_n3',
  name: 'm_n4',
  skill: 'm_n5',
  done: 'm_done',
  selected: 'm_select',
});

/** Gives a troop its hallow, or takes it away. */
export class HolySelectDialog extends dialog(View) {
  /**
   * The row drawing and the tap handlers read this, so fill has to set it before it refreshes.
   */
  private troop = 0;

  override initLogic(): void {
    this.title = lang('8009');
    for (const news of [ResHolyInfoMsg, ResGodTroopEditHolyMsg]) this.listen(news, () => this.refresh());
    this.ui.hallows.rows<HallowFacts>((hallow, row) => {
      const { HallowsNode } = services.data;
      const { icon, button, level, name, skill, done, selected } = Row.parts(row);
      const isCarried = HallowsNode.isHolySlected(this.troop, hallow.id);
      icon.url = hallow.icon;
      level.text = LvStr + hallow.level;
      name.text = hallow.name;
      skill.m_n0.html = UBB2HTML(hallow.skill);
      // False selects page 0 and true page 1.
      selected.selectedIndex = Number(isCarried);
      done.text = lang('chosenNow');
      // With one chosen, nothing is left to do.
      button.m_color.selectedPage = HallowsNode.GetTroopHolyId(this.troop) ? 'blue' : 'gold';
      button.title = lang(isCarried ? '106426' : '106423');
      // The same request goes out whether the hallow is carried or not; only the title of the
      // button differs.
      this.click(button, () => HallowsNode.ReqGodTroopEditHoly(this.troop, hallow.id));
    });
  }

  override fill(troopIndex: number): void {
    this.troop = troopIndex;
    this.refresh();
  }

  override refresh(): void {
    const { HallowsNode } = services.data;
    // A peak team takes its ids from the config tables, any other troop from the player's hallow
    // data.
    const isPeak = HallowsNode.isPeakTeam(this.troop);
    const { holyIds } = isPeak ? HallowsProtoManager.Instance : HallowsNode;
    // toSorted leaves the shared id array in its own order. An id without facts turns into an
    // empty array, which flatMap drops.
    this.ui.hallows.items = holyIds
      .toSorted((a, b) => a - b)
      .flatMap(id => hallowFacts(id, true, isPeak) ?? []);
  }
}
