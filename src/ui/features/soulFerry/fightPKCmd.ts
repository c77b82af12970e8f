/*
 * Shows two troops side by side with their players and total power, and plays a bar towards the
 * outcome that the caller passes in. Nothing is fought here: the result is given, and merely
 * selects which animation runs. When the bar has stopped the dialog closes itself if asked to;
 * both that and the close button go through answer, which leads to the caller's callback.
 */
import { CutName } from '../../../core/playerName';
import type { GodWarChooseData } from '../../../data/gods/godWarChooseData';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { TROOP_SIZE } from '../../../data/troops/troopIndex';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { GodInfo } from '../../../protocol/godRecords';
import { drawGod } from '../../common/godIcons';
import { drawRoleHead } from '../../common/players/roleHead';
import { dialog } from '../../framework/dialog';
import { godItemUIType } from '../../framework/icons/heroIcon';
import { layout } from '../../framework/layout';
import { PageSoulFerry } from '../../packages/PageSoulFerry';

const View = layout(PageSoulFerry, 'FightPK', {
  frame: 'm_n10',
  ownLabel: 'm_mtitle',
  enemyLabel: 'm_ttitle',
  enemyGods: 'm_list_1',
  ownGods: 'm_list_2',
  enemyName: 'm_name_1',
  ownName: 'm_name_2',
  enemyPower: 'm_power_1',
  ownPower: 'm_power_2',
  enemyHead: 'm_player_1',
  ownHead: 'm_player_2',
  bar: 'm_hp',
});

export interface fightDataNode {
  /** 0 is titled as a comparison, any other as a quick fight. */
  fightType: number;
  /** 0 when the player has lost. */
  result: number;
  /**
   * When left out, a blank role stands in for the enemy.
   */
  targetCharacet?: RoleInfo;
  targetGods: readonly (GodInfo | null | undefined)[];
  selfGods: readonly (GodWarChooseData | null | undefined)[];
  /** Closes when the bar has stopped. */
  autoClose: boolean;
  /** The caller's way on. Runs once for each opening. */
  closeCakkBack?: (() => void) | null;
}

const STARS_AND_ELEMENT = 3;

/** Stands for a fight that has no scene: both troops, and a bar that tells who wins. */
export class FightPKCmd extends dialog(View) {
  override readonly renewal = 'goesOn';
  override initLogic() {
    const { ownLabel, enemyLabel, ownGods, enemyGods, frame } = this.ui;
    ownLabel.text = lang('310');
    enemyLabel.text = lang('311');
    for (const list of [ownGods, enemyGods])
      list.rows<GodInfo | null | undefined>((god, icon) => {
        drawGod(icon, god);
        // An empty slot is still drawn by drawGod, but has no stars or element to show.
        if (god) godItemUIType(icon, STARS_AND_ELEMENT);
      });
    this.click(frame.m_closeBtn, this.close);
  }

  /**
   * Ends the endless glow and a bar still running when the dialog goes.
   */
  override onRemove() {
    this.stopBar();
  }

  override fill({
    fightType,
    result,
    targetCharacet,
    targetGods,
    selfGods,
    autoClose,
    closeCakkBack,
  }: fightDataNode) {
    const { ui } = this;
    // The player's own side is read from the current data, not from the arguments.
    const self = new RoleInfo(services.data.CharactorInfo);
    const enemy = targetCharacet ?? new RoleInfo();
    // Set at each filling, also to null, so that a callback from an earlier opening cannot run for
    // this one.
    this.callback = closeCakkBack ?? null;
    this.title = lang(fightType ? 'quickfight_1' : '309');
    // Both sides go through the same steps. The player's choices are first reduced to the god
    // within, so that the two lists hold the same kind of entry.
    for (const [role, gods, head, name, list, power] of [
      [enemy, targetGods, ui.enemyHead, ui.enemyName, ui.enemyGods, ui.enemyPower],
      [self, selfGods.map(chosen => chosen?.godInfo), ui.ownHead, ui.ownName, ui.ownGods, ui.ownPower],
    ] as const) {
      drawRoleHead(head, role);
      name.text = CutName(role.name);
      // Short troops are padded with undefined up to TROOP_SIZE, so that empty places are drawn
      // too; a longer list is kept whole.
      list.items = Array.from({ length: Math.max(gods.length, TROOP_SIZE) }, (_, slot) => gods[slot]);
      // Each power is converted to a number before adding, and an empty slot counts as 0.
      const total = gods.reduce((sum: number, god) => sum + Number(god?.abilityInfo.fightPower ?? 0), 0);
      power.m_Power.text = String(Math.floor(total));
    }
    const { m_swrad: glow, m_L, m_R } = ui.bar;
    // The dialog may be filled again while a bar runs, so the old animations are stopped before
    // new ones start.
    this.stopBar();
    glow.visible = true;
    // The glow repeats without end, so the bar's completion has to stop and hide it.
    glow.m_t0.play({ times: Infinity });
    // Any result other than 0 plays m_R; 0, a defeat, plays m_L.
    (result ? m_R : m_L).play(() => {
      glow.m_t0.stop(true);
      glow.visible = false;
      if (autoClose) this.close();
    });
  }

  close() {
    this.answer();
  }

  private stopBar() {
    const { m_L, m_R, m_swrad } = this.ui.bar;
    for (const transition of [m_L, m_R, m_swrad.m_t0]) transition.stop();
  }
}
