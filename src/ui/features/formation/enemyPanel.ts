/*
 * Fills the upper half of the window. refresh asks panelOf what kind of opening it is, shows or
 * hides the parts accordingly, and takes the foes from foesOf. The icons, the element bonus and
 * the power are derived from that one list, so it has to be set before they are read. A team that
 * is marked as hidden gets a picture over its icons and no power.
 */
import { ResPath } from '../../../core/resPath';
import { changeGodInfo } from '../../../data/gods/godRecordCopies';
import { getSpecialStar } from '../../../data/text/godStars';
import type { BossInfo } from '../../../data/troops/bossInfo';
import { TroopGroup } from '../../../data/troops/troopIndex';
import type { ElementCounts } from '../../../fight/records';
import { services } from '../../../framework/services';
import { LvStr } from '../../../framework/utils/text';
import type { Component } from '../../../platform/kit/component';
import { drawGod, drawHealth } from '../../common/godIcons';
import { setCellTap } from '../../framework/icons/clicks';
import { godItemUInil, monsterHead } from '../../framework/icons/heroIcon';
import { openGodDetailDlg } from '../../framework/utils/heroDialogs';
import { SetProcessRect } from '../../framework/utils/styling';
import { openFightHaloTips } from '../../framework/utils/uiOpeners';
import { type Foe, foesOf } from './foes';
import { Panel, panelOf } from './panels';
import { elementBonus } from './powers';
import { WindowPart } from './windowPart';

const SLOTS = [0, 1, 2, 3, 4] as const;
const UNKNOWN = '?????';

export const showElementBonus = (counts: ElementCounts): void => openFightHaloTips(counts);

/** The upper half of the window: a boss, a team, or only a picture where nobody waits yet. */
export class EnemyPanel extends WindowPart {
  private foes: readonly (Foe | undefined)[] = [];

  override initLogic(): void {
    this.ui.m_bigIcon.url = `${ResPath.UIPath}buzhen_icon_boss.png`;
    this.click(this.ui.m_element2, () => showElementBonus(this.bonus.counts));
  }

  /**
   * Drawing nobody goes through drawFoe, which also takes the tap off the icon.
   */
  override onRemove(): void {
    for (const icon of this.icons) this.drawFoe(icon, undefined);
  }

  refresh(): void {
    const { opening, ui } = this;
    const panel = panelOf(opening);
    const hasTeam = panel === Panel.team || panel === Panel.exploration;
    const hasBoss = panel === Panel.boss || panel === Panel.devil;
    const isHidden = !!opening.enemy?.isHide;
    ui.m_team2.visible = ui.m_element2.visible = hasTeam;
    ui.m_boss.visible = hasBoss && !!opening.args.boss;
    ui.m_enemyPower.visible = hasTeam || hasBoss;
    ui.m_bigIcon.visible = !hasTeam && !hasBoss;
    ui.m_unknown.visible = panel === Panel.ownTroop;
    ui.m_unknowGr.visible = hasBoss || panel === Panel.unknownMaze || (hasTeam && isHidden);

    this.foes = foesOf(opening);
    this.icons.forEach((icon, slot) => {
      // A hidden foe is drawn as nobody first, so that a god from an earlier refresh doesn't stay
      // under the picture.
      this.drawFoe(icon, isHidden ? undefined : this.foes[slot]);
      if (isHidden) godItemUInil(icon, `${ResPath.sysUrl}gvg_icon_h.png`);
    });
    ui.m_element2.url = this.bonus.icon;
    // A total of 1234.7 is shown as 1234; a boss gets question marks, and a hidden team an empty
    // text.
    ui.m_enemyPower.m_num.text = hasBoss ? UNKNOWN : isHidden ? '' : String(Math.floor(this.power));
    if (opening.args.boss) this.drawBoss(opening.args.boss);
  }

  private drawFoe(icon: Component, foe: Foe | undefined): void {
    // Icons are used again, so the tap of the former foe is cleared first. Of the cases below,
    // just the last one, a god outside the twelve stars mode, sets a new one.
    setCellTap(icon);
    if (!foe) drawGod(icon, undefined);
    else if ('monsterId' in foe) monsterHead(icon, foe.monsterId, foe.level, true, foe.reincarnateLv);
    else if (this.opening.mode.isTwelveStars)
      drawGod(icon, { ...foe.god, starCnt: getSpecialStar(foe.god.modelId, foe.god.starCnt) });
    else {
      drawGod(icon, foe.god);
      setCellTap(icon, () => openGodDetailDlg(changeGodInfo(foe.god)));
    }
    drawHealth(icon, foe?.health);
  }

  private drawBoss({ id, name, level, hp, maxHp }: BossInfo): void {
    const { m_bossName, m_bossItem, m_level, m_barText, m_barJInDu, m_c1 } = this.ui.m_boss;
    const isKnown = !TroopGroup.unknownBoss.includes(this.opening.troop);
    m_bossName.text = name;
    monsterHead(m_bossItem, id, level);
    m_level.text = isKnown ? LvStr + level : '';
    m_barText.text = isKnown ? `${hp}/${maxHp}` : UNKNOWN;
    // An unknown boss gets a full bar, 1 of 1, so that its length tells nothing about his health.
    SetProcessRect(m_barJInDu, isKnown ? Number(hp) : 1, isKnown ? Number(maxHp) : 1);
    m_c1.selectedIndex = isKnown ? 0 : 1;
  }

  private get power(): number {
    const { HallowsNode } = services.data;
    const { troop, mode } = this.opening;
    const hallow = HallowsNode.getHolyPower(HallowsNode.GetTroopHolyId(troop, false), false, mode.isPeak);
    // The hallow's power is the start of the sum: 500, with foes of 1000 and 700 and three empty
    // slots, makes 2200.
    return this.foes.reduce((sum, foe) => sum + (foe?.power ?? 0), hallow);
  }

  private get bonus() {
    return elementBonus(this.foes.map(foe => foe?.godModel));
  }

  private get icons() {
    // Slot 3 is m_icon23: the 2 belongs to the name, the last digit is the slot.
    return SLOTS.map(slot => this.ui.m_team2[`m_icon2${slot}`].m_item);
  }
}
