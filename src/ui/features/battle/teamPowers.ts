import { TEAM_MY } from '../../../fight/constants';
import type { GodTroopDisplayData } from '../../../fight/records';
import { onTap } from '../../framework/buttonEffects';
import { openFightHaloTips } from '../../framework/utils/uiOpeners';
import { FightDragonSkill } from './fightDragonSkill';
import type { FightView } from './fightView';
import { HallowWidget } from './hallowWidget';
import { WidgetEffect } from './widgetEffect';

const DRAGON_POINT = { x: 60, y: 60 };
const DRAGON_EFFECT_TIME = 1000;

/** What helps a whole team, on both sides: its dragons, its hallow, and the bonus of its elements. */
export class TeamPowers {
  readonly dragonSkill: FightDragonSkill;

  private readonly hallows: readonly [mine: HallowWidget, theirs: HallowWidget];
  private readonly dragonEffects: readonly [mine: WidgetEffect, theirs: WidgetEffect];
  private _godTroopData: GodTroopDisplayData | null = null;

  constructor(private readonly view: FightView) {
    this.dragonSkill = new FightDragonSkill(view.m_myDragon, view.m_enemyDragon);
    this.dragonEffects = [
      new WidgetEffect('UIEffect_dragon_blue', view, view.m_myDragon, DRAGON_POINT),
      new WidgetEffect('UIEffect_dragon_red', view, view.m_enemyDragon, DRAGON_POINT),
    ];
    this.hallows = [
      new HallowWidget(view.m_holyIcon1, view.m_HallowGrp_2, true),
      new HallowWidget(view.m_holyIcon2, view.m_HallowGrp_1, false),
    ];
    onTap(view.m_ele1Click, () => this.openHaloTips('dic1'));
    onTap(view.m_ele2Click, () => this.openHaloTips('dic2'));
  }

  hallow(isMine: boolean): HallowWidget {
    return this.hallows[isMine ? 0 : 1];
  }

  playDragonEffect(teamID: number): void {
    this.dragonEffects[teamID === TEAM_MY ? 0 : 1].flash(DRAGON_EFFECT_TIME);
  }

  setElement(troops: GodTroopDisplayData | null): void {
    this._godTroopData = troops;
    this.view.m_element1.url = troops?.team1PicUrl ?? '';
    this.view.m_element2.url = troops?.team2PicUrl ?? '';
  }

  clearDragonIcon(): void {
    this.dragonSkill.clearIcons();
    for (const hallow of this.hallows) hallow.clearPicture();
    this.setElement(null);
  }

  /** Nothing of one fight is left for the next, which only tells what it has. */
  clear(): void {
    this.dragonSkill.hideAll();
    for (const hallow of this.hallows) hallow.setActivity(false);
    this.clearDragonIcon();
  }

  placeEffects(): void {
    for (const effect of this.dragonEffects) effect.place();
    for (const hallow of this.hallows) hallow.placeEffects();
  }

  private openHaloTips(side: 'dic1' | 'dic2') {
    const counts = this._godTroopData?.[side];
    if (counts) openFightHaloTips(counts);
  }
}
