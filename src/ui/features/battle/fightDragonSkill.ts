/*
 * Shows the dragon skills of the player's side and the enemy's in two widgets, and opens a dialog
 * about the dragons when one is tapped. What a fight tells is first cut to the shown places and
 * copied into `FightDragonSkillInfo`, where an empty place has dragon id 0. The setters note in
 * two flags whether a side has a dragon, and `showAll` turns these flags into visibility. So a
 * caller sets both sides first and then shows them.
 */
import { getFightSkillIds } from '../../../data/nodes/holyLand/dragonUtils';
import type { DragonSkillBar, FightingDragons } from '../../../fight/ports';
import { openDragonSkillPreDlg, type ShownDragon } from '../../common/dragons/dragonDialogs';
import { onTap } from '../../framework/buttonEffects';
import { setFightDragonSkill } from '../../framework/icons/gearIcons';
import type { ViewOf } from './fightView';

type Widget = ViewOf<'FightDragonCom'>;

const PLACES = 3;
const Style = { own: 0, enemy: 1 };

/** A dragon that fights along, or an empty place. */
export class FightDragonSkillInfo implements ShownDragon {
  dragonId = 0;
  level = 0;
  stars = 0;
  skillInfos: ShownDragon['skillInfos'] = [];

  static getEmpty(): FightDragonSkillInfo {
    return new FightDragonSkillInfo();
  }

  /** Copies, one for each place. */
  static changeInfos(dragons: FightingDragons): FightDragonSkillInfo[] {
    return Array.from(dragons, dragon => {
      if (!dragon) return FightDragonSkillInfo.getEmpty();
      const { dragonId, level, stars } = dragon;
      // Each skill is copied too, so replacing a field of a copied skill doesn't change the
      // fight's own record.
      const skillInfos = dragon.skillInfos.map(skill => ({ ...skill }));
      return Object.assign(new FightDragonSkillInfo(), { dragonId, level, stars, skillInfos });
    });
  }

  /** The server's record of a fight tells the same of its dragons. */
  static readonly changeInfosBySglZone = FightDragonSkillInfo.changeInfos;
}

/** The skills of both sides' dragons. They are seen from `showAll` on, for a side that has a dragon. */
export class FightDragonSkill implements DragonSkillBar {
  private m_self_show = false;
  private m_enemy_show = false;

  constructor(
    private readonly m_self: Widget,
    private readonly m_enemy: Widget,
  ) {
    this.hideAll();
  }

  hideAll(): void {
    // With both flags down, `showAll` hides both widgets.
    this.m_self_show = this.m_enemy_show = false;
    this.showAll();
  }

  showAll(): void {
    this.m_self.visible = this.m_self_show;
    this.m_enemy.visible = this.m_enemy_show;
  }

  /**
   * Draws the icons and sets the flag, but leaves the visibility as it is until `showAll`.
   */
  setMySkill(dragons: FightingDragons): void {
    const shown = firstOf(dragons);
    this.m_self_show = shown.some(isThere);
    draw(this.m_self, Style.own, shown);
  }

  setEnemySkill(dragons: FightingDragons): void {
    // The enemy's widget goes out of sight and loses its click handlers before anything new is
    // drawn; it comes back with `showAll`.
    this.m_enemy.visible = false;
    this.m_enemy.off('click');
    if (!dragons.length) return;
    const shown = firstOf(dragons);
    this.m_enemy_show = shown.some(isThere);
    if (this.m_enemy_show) draw(this.m_enemy, Style.enemy, shown);
  }

  clearIcons(): void {
    setFightDragonSkill(this.m_self, Style.own, []);
    setFightDragonSkill(this.m_enemy, Style.enemy, []);
  }
}

/**
 * Places beyond the third are dropped. Empty ones among the first three stay, so the dragons keep
 * their positions.
 */
const firstOf = (dragons: FightingDragons) => FightDragonSkillInfo.changeInfos(dragons.slice(0, PLACES));
const isThere = (dragon: ShownDragon) => dragon.dragonId !== 0;

function draw(widget: Widget, style: number, dragons: readonly ShownDragon[]) {
  // Empty places hand on their id 0 as well, so the ids stay in the order of the places.
  setFightDragonSkill(widget, style, getFightSkillIds(dragons.map(dragon => dragon.dragonId)));
  onTap(widget, () => openDragonSkillPreDlg(dragons));
}
