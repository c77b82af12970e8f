/*
 * Shows a fighter's state in a view that comes from the pool and goes back there. The setters turn
 * a value and its maximum into a share from which `fill` makes a width. `setValue` also starts a
 * frame loop, `followLoss`, that draws the lost part down and ends itself once it has caught up.
 * Everything drawn goes through `view`, which is null where no view could be made.
 */
import { ResPath } from '../../../core/resPath';
import { clock } from '../../../platform/clock';
import type { View } from '../../../platform/kit/package';
import type { D3 } from '../../../ui/packages/D3';
import type { BaseFight } from '../../base/baseFight';
import { TEAM_MY } from '../../constants';
import type { BuffIcon } from '../../rules/buffs/buffIcon';
import { removeFrom } from '../managers';
import { HUDFactory } from './hudFactory';
import { HUDType } from './hudManager';
import type { HUDComponent } from './hudObjects';

type BarView = View<(typeof D3)['components']['HpBar']>;

/** What was lost stays in sight for a moment, and then runs after the bar: a whole bar in so many milliseconds. */
const LOSS_WAITS = 250;
const LOSS_RUNS = 900;
/** The newest ones are shown. */
const MOST_ICONS = 4;
/** Between a bar and the rim of its track. */
const RIM = 2;

/** Hit points, shield, anger and buffs over a fighter's head. Where nobody looks, it does nothing. */
export class HpBar {
  private readonly hud: HUDComponent;
  private readonly icons: BuffIcon[] = [];
  private share = 0;
  /**
   * Never below `share`: `setValue` lifts it when the bar grows, and `followLoss` stops it at the
   * bar.
   */
  private lossShare = 0;
  private lossWait = 0;

  constructor(fight: BaseFight) {
    this.hud = HUDFactory.Instance.createHPBar(fight);
    fight.field.getHUDManager().addObject(HUDType.TOP, this.hud);
    this.visible = true;
    // A view from the pool may still show the state of an earlier fighter, so anger, shield and
    // icons are reset along with the visibility.
    this.setSpValue(0, 1);
    this.setShield(0, 1);
    this.showIcons();
  }

  get isDrawn(): boolean {
    return this.view !== null;
  }

  get visible(): boolean {
    return this.view?.visible ?? false;
  }
  set visible(visible: boolean) {
    if (this.view) this.view.visible = visible;
  }

  /** Whether the anger is shown. */
  set lanVisible(visible: boolean) {
    const bars = this.view?.m_hp;
    if (bars) bars.m_nlan.visible = bars.m_nlandi.visible = visible;
  }

  set3DPos(x: number, y: number, z: number) {
    this.hud.set3DPos(x, y, z);
  }

  setAlpha(alpha: number) {
    if (this.view) this.view.alpha = alpha;
  }

  /** Green for the player's side, red for the enemy. */
  setBarColor(teamID: number) {
    const bars = this.view?.m_hp;
    if (!bars) return;
    bars.m_nlv.visible = teamID === TEAM_MY;
    bars.m_nhong.visible = teamID !== TEAM_MY;
  }

  setValue(value: number, max: number) {
    if (!this.view) return;
    const share = shareOf(value, max);
    // The wait starts only when the lost part had caught up with the bar. Further blows while it
    // waits or runs don't restart it; they just set a lower goal. A fall from 1 to 0.5 waits 250
    // ms and then runs for 0.5 × 900 = 450 ms.
    if (share < this.share && this.lossShare <= this.share) this.lossWait = LOSS_WAITS;
    this.share = share;
    this.lossShare = Math.max(this.lossShare, share);
    this.fill('m_nlv', share);
    this.fill('m_nhong', share);
    this.fill('m_nhuang', this.lossShare);
    if (this.lossShare > share) clock.frameLoop(1, this, this.followLoss);
  }

  setSpValue(value: number, max: number) {
    this.fill('m_nlan', shareOf(value, max));
  }

  /**
   * Measured against the hit points, not against a maximum of its own, so a shield larger than
   * `hpMax` just fills the bar. At 0 both the bar and its background vanish.
   */
  setShield(value: number, hpMax: number) {
    const bars = this.view?.m_hp;
    if (!bars) return;
    bars.m_ndun.visible = bars.m_ndundi.visible = value > 0;
    if (value > 0) this.fill('m_ndun', shareOf(value, hpMax));
  }

  addBuffIcon(icon: BuffIcon) {
    this.icons.push(icon);
    this.showIcons();
  }

  removeBuffIcon(icon: BuffIcon) {
    removeFrom(this.icons, icon);
    this.showIcons();
  }

  onDelete() {
    clock.clearAll(this);
    // The view goes back to the pool first and is then taken out of `hud`, so that deleting `hud`
    // can't reach a view which another bar may use.
    HUDFactory.Instance.recycleHpBar(this.hud.getComponent());
    this.hud.setComponent(null).onDelete();
  }

  private get view(): BarView | null {
    return this.hud.getComponent() as BarView | null;
  }

  private fill(name: 'm_nlv' | 'm_nhong' | 'm_nhuang' | 'm_nlan' | 'm_ndun', share: number) {
    const bars = this.view?.m_hp;
    // The rim is taken off on both sides. A track 76 wide leaves 72, so a share of 0.5 is 36 wide.
    if (bars) bars[name].width = Math.round(share * (bars.width - 2 * RIM));
  }

  private followLoss() {
    this.lossWait -= clock.delta;
    if (this.lossWait > 0) return;
    this.lossShare = Math.max(this.share, this.lossShare - clock.delta / LOSS_RUNS);
    this.fill('m_nhuang', this.lossShare);
    // The comparison may be exact, because `Math.max` returns `share` itself once the lost part
    // would drop below it.
    if (this.lossShare === this.share) clock.clear(this, this.followLoss);
  }

  private showIcons() {
    const slots = this.view?.m_buff;
    if (!slots) return;
    // Of six icons, the third to the sixth are shown, the oldest of them first. With fewer than
    // four, the slots left over are hidden below.
    const shown = this.icons.slice(-MOST_ICONS);
    for (const [i, slot] of [slots.m_n0, slots.m_n1, slots.m_n2, slots.m_n3].entries()) {
      const icon = shown[i];
      slot.visible = icon !== undefined;
      if (!icon) continue;
      slot.m_icon.url = ResPath.getBuff(icon.getMVName());
      slot.m_count.text = icon.getOverlap() > 1 ? String(icon.getOverlap()) : '';
    }
  }
}

/**
 * A maximum of 0 gives an empty bar instead of a division by zero.
 */
const shareOf = (value: number, max: number) => (max > 0 ? Math.min(value / max, 1) : 0);
