/*
 * Shows a hallow's picture, charge bar and effects, and turns presses on a separate area into its
 * use or a short description. setActivity chooses the hallow and starts its charge at 0, so a
 * known charge has to be set after it. The effects are created when the widget is first shown and
 * kept from then on; until then the calls that concern them do nothing.
 */
import { HallowsProtoManager } from '../../../data/config/holyLand/hallowsProtoManager';
import { GameCenter } from '../../../fight/entry/gameCenter';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { SetProcessRect } from '../../framework/utils/styling';
import { LongPressEvent } from '../../framework/widgets/pressEvents';
import type { ViewOf } from './fightView';
import { WidgetEffect } from './widgetEffect';

/** Milliseconds. */
const HOLD = { after: 300, every: 100 };
const USE_EFFECT_TIME = 500;
/** What a hold tells stays so long after it. */
const INFO_TIME = 400;

/** One side's hallow with its charge. Holding it tells what it is; a tap uses the player's own when it is full. */
export class HallowWidget {
  private holyId = 0;
  private charge = 0;
  private effects: { full: WidgetEffect; use: WidgetEffect } | undefined;

  constructor(
    private readonly icon: ViewOf<'HolyIconCom'>,
    private readonly pressArea: DisplayNode,
    private readonly isMine: boolean,
  ) {
    // The other side's hallow gets no tap, but holding works on both.
    const tap = isMine ? () => this.onHallowComClick() : null;
    // A hold repeats its call every 100 ms, less than INFO_TIME, so the description stays up while
    // the finger does.
    new LongPressEvent(pressArea, HOLD.every, HOLD.after, tap, () => this.checkHallowInfo());
    this.setActivity(false);
  }

  /** Without an id it is the hallow of the troop. */
  setActivity(show: boolean, hallowId?: number, troopIndex = 0): void {
    const { icon, pressArea } = this;
    pressArea.visible = pressArea.touchable = icon.visible = show;
    // An id of 0 counts as none and also falls back to the troop's.
    this.holyId = show ? hallowId || services.data.HallowsNode.GetTroopHolyId(troopIndex, this.isMine) : 0;
    icon.m_icon_2.url = (show && HallowsProtoManager.Instance.get_HolyImg(this.holyId)) || '';
    if (show) this.effects ??= this.loadEffects();
    // Before the bar is filled below, because this empties it. It also ends the full effect of the
    // previous hallow.
    this.setCharge(0);
    // Where nobody tells a charge the bar stands full, but the hallow can't be used.
    SetProcessRect(icon.m_process_orange_2, 1, 1);
  }

  setCharge(share: number): void {
    // The effect is switched only when the charge crosses 1: from 0.8 to 1 it appears, from 1 to
    // 1.2 nothing happens, from 1 to 0.3 it goes.
    const wasFull = this.charge >= 1;
    this.charge = share;
    SetProcessRect(this.icon.m_process_orange_2, share, 1);
    if (share >= 1 !== wasFull) this.effects?.full.show(share >= 1);
  }

  playUse(): void {
    this.icon.m_t0.play();
    this.effects?.use.flash(USE_EFFECT_TIME);
  }

  clearPicture(): void {
    this.icon.m_icon_2.url = '';
  }

  placeEffects(): void {
    this.effects?.full.place();
    this.effects?.use.place();
  }

  private loadEffects() {
    const { icon } = this;
    const point = { x: 60, y: this.isMine ? 80 : 70 };
    return {
      full: new WidgetEffect('ui_sw_man', icon.m_bgEffect, icon, point),
      use: new WidgetEffect('ui_sw_shifan', icon, icon, point),
    };
  }

  /**
   * Does nothing without a displayed fight, after its deletion, or where the rules forbid casting
   * by tap. The charge isn't looked at here.
   */
  private onHallowComClick() {
    const fight = GameCenter.displayFight;
    if (fight?.rules.enableUIClickBigSkill && !fight.isDeleted) fight.hallows.useHallowTeam1();
  }

  private checkHallowInfo() {
    const hallow = HallowsProtoManager.Instance.get_holyrelic(this.holyId);
    if (!hallow) return;
    const { m_info: info } = this.icon;
    const skill = HallowsProtoManager.Instance.get_q_holyrelic_desc(hallow.q_skill_name);
    info.m_name.text = hallow.q_name;
    // The cooldown is divided by 1000 for the text: 12000 is told as 12.
    info.m_about.text = lang('fightHallowInfo', skill, hallow.q_skill_cd / 1000);
    // The box opens to the right of the player's own icon and to the left of the other one.
    info.x = this.isMine ? this.icon.width : -info.width;
    info.visible = true;
    clock.once(INFO_TIME, this, this.hideInfo);
  }

  private hideInfo() {
    this.icon.m_info.visible = false;
  }
}
