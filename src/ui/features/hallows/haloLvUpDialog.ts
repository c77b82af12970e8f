/*
 * Shows what a halo gives now, what its next level would give and what that costs, and lets the
 * player raise it. The halo's id comes in through fill, while the hallow it belongs to is read
 * from the shared data. Refresh works out texts and costs and then places the parts below one
 * another by their measured heights. The server's answer to a rise plays an effect on the icon,
 * and a change in the data redraws the numbers.
 */
import { playSound, SoundType } from '../../../core/soundType';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { type CostInfo, costsOf } from '../../../data/config/gods/costs';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { LvStr } from '../../../framework/utils/text';
import { ResHaloUpdateMsg } from '../../../protocol/holy';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageHallows } from '../../packages/PageHallows';
import { drawHeldAndNeed, haloIconOf, node, tables } from './parts';

const View = layout(PageHallows, 'HolaLvUpWindow', {
  close: 'm_n1',
  icon: 'm_n2',
  name: 'm_n3',
  kind: 'm_n4',
  current: 'm_n6',
  costs: 'm_n7',
  next: 'm_n8',
  button: 'm_n9',
  effectHolder: 'm_n11',
});

const LEADING = 12;
const GAP = 22;
const MARGIN = 34;

/** What a halo gives, and its next level. */
export class HaloLvUpDialog extends dialog(View) {
  private haloId = 0;
  /**
   * Worked out by refresh and read by both the cost list and the button's offer, so the price
   * shown is the price checked.
   */
  private costs: CostInfo[] = [];
  private scene: UI3DScene | undefined;

  override initLogic(): void {
    const { kind, current, next, costs, button } = this.ui;
    button.title = lang('LevelUp');
    kind.text = lang('102034');
    current.leading = next.leading = LEADING;
    costs.rows<CostInfo>(drawHeldAndNeed);
    // Passed as a function, so that the costs and the halo are those of the latest refresh and not
    // of the moment the window was set up.
    this.offers(button, () => ({
      costs: this.costs,
      does: () => node().ReqHaloUpdate(this.holyId, this.haloId),
    }));
    this.listen(services.data.onChangeHallows, () => this.refresh());
    this.listen(ResHaloUpdateMsg, this.onResHaloUpdateMsg);
  }

  override onRemove(): void {
    this.scene?.clear();
  }

  override fill(haloId: number): void {
    this.haloId = haloId;
    this.refresh();
  }

  override refresh(): void {
    const { ui, holyId, haloId } = this;
    const isUnlocked = node().haloUnLocked(holyId, haloId);
    const level = node().GethaloLv(holyId, haloId);
    const canRise = isUnlocked && level < tables.get_max_halo_lv(haloId);
    const name = tables.get_holyrelic_haloinfo(haloId)?.q_halo_name ?? '';
    // The row of the current level holds the price of leaving it: at level 3, row 3 tells the cost
    // of level 4. A locked halo or one at its highest level has no price.
    this.costs = canRise ? costsOf(tables.get_holyrelic_halo(haloId, level)?.q_cost) : [];

    ui.name.text = level > 0 ? `${name} ${LvStr}${level}` : name;
    ui.icon.url = haloIconOf(haloId);
    ui.costs.items = this.costs;
    ui.costs.visible = ui.button.visible = canRise;
    ui.current.html = tables.get_halo_attrs_desp(haloId, level);
    // At level 3 this reads level 4 and its attributes. At the highest level, or while locked, a
    // note takes its place.
    if (canRise) ui.next.html = `${LvStr}${level + 1}：${tables.get_halo_attrs_desp(haloId, level + 1)}`;
    else ui.next.html = UBB2HTML(isUnlocked ? lang('fullLevel') : this.unlockText());
    // Comes last, as it measures the texts set above.
    this.stack();
  }

  private get holyId(): number {
    return node().curHolyId ?? 0;
  }

  private unlockText(): string {
    // Counts from one, as q_unlock_halo does in the comparison below. A halo that the hallow
    // doesn't have gives -1 + 1 = 0, which skips the search and leads to the general text, as does
    // a place that no stage unlocks.
    const place = tables.get_haloIds(this.holyId).indexOf(this.haloId) + 1;
    const stage = place && tables.holyrelic_break.find(row => row.q_unlock_halo === place)?.q_id;
    return stage ? lang('8007', stage) : lang('8011');
  }

  private stack(): void {
    const { current, next, costs, button } = this.ui;
    // If the current text starts at 100 and is 60 high, the next one starts at 100 + 60 + 22 =
    // 182. Each part relies on the one above, so the order of these lines matters.
    next.y = current.y + current.textHeight + GAP;
    costs.y = next.y + next.textHeight + GAP;
    button.y = costs.y + costs.height + GAP;
    // Without a button the window ends below the text, since the hidden costs and button need no
    // room.
    this.growTo((button.visible ? button.y + button.height : next.y + next.textHeight) + MARGIN);
  }

  private onResHaloUpdateMsg({ holyModelId, haloModelId }: ResHaloUpdateMsg): void {
    // On a slow line the player may look at another one by now.
    if (holyModelId !== this.holyId || haloModelId !== this.haloId) return;
    const { icon, effectHolder } = this.ui;
    // Made on the first success and kept for later ones; onRemove empties it.
    this.scene ??= new UI3DScene(effectHolder);
    this.scene.setAutoClear(true);
    const middle = { x: icon.width / 2, y: icon.height / 2 };
    // The effect may finish loading after the window has closed. It is then destroyed, and no
    // sound plays.
    this.scene.loadEffectWithin('UIEffect_shengwusj', icon, middle, effect => {
      if (this.hasParent) playSound(SoundType.GJUP);
      else effect.destroy();
    });
  }
}
