/*
 * Shows what is left of a boss's troop and leads from there into the fight. Filling the dialog
 * stores the boss in the shared dungeon node, and the drawing, the check before joining and the
 * fight itself read the monsters back from that node. The answer to the join request goes on
 * either to `startFight`, with the zone and the chosen gods, or to a request that skips the fight.
 */
import { closeAll } from '../../../../core/dialogs';
import { CopyTypeName } from '../../../../data/config/copyTypeName';
import type { GodWarChooseData } from '../../../../data/gods/godWarChooseData';
import { formForExploring } from '../../../../data/zoneFights/exploreEntry';
import { DgaSceneMsg } from '../../../../fight/explore/dungeon/dgaSceneMsg';
import { DgaSceneUtil } from '../../../../fight/explore/dungeon/dgaSceneUtil';
import { lang } from '../../../../framework/utils/lang';
import type { DungeonBossBean } from '../../../../protocol/dungeon';
import type { ResZoneFightSelectorMsg } from '../../../../protocol/troops';
import { ResBreakFightFlgMsg, type ResOnEnterSglZoneMsg } from '../../../../protocol/zoneFight';
import { dialog } from '../../../framework/dialog';
import { setUpTroopView, showTroop, TroopView } from '../dialogs/enemyTroop';
import { dungeon, healthOf } from './dgaUtils';
import { changeSwitchFlg, setSwichFlag } from './skipSwitch';

/** A boss's troop, with what earlier fights have left of it. */
export class DgaBossEventDlg extends dialog(TroopView) {
  override initLogic() {
    const { ui } = this;
    setUpTroopView(ui);
    ui.name.text = lang('110212');
    ui.desc.html = lang('110213');
    this.click(ui.skip, changeSwitchFlg);
    this.click(ui.fight, this.join);
    this.listen(ResBreakFightFlgMsg, () => setSwichFlag(ui.skip));
  }

  override fill(boss: DungeonBossBean) {
    // Has to come before `showTroop`, which draws the list that the node holds after this call.
    dungeon().setDagTempMons(boss);
    showTroop(this.ui, dungeon().dgaTempMonsters);
    setSwichFlag(this.ui.skip);
  }

  private join() {
    const boss = this.args;
    if (!dungeon().dgaTempMonsters.length) return;
    // The node holds the troop of the boss who was touched last.
    const form = this.ifStillThis((selector: ResZoneFightSelectorMsg, request: object) =>
      formForExploring(
        selector,
        request,
        (zone, gods) => startFight(boss, zone, gods),
        () => dungeon().reqDgaJumpFight(boss.pos),
      ),
    );
    dungeon().reqDgaJoinFB(CopyTypeName.copyDga, boss.pos, form);
  }
}

function startFight(foe: DungeonBossBean, zone: ResOnEnterSglZoneMsg, chosen: readonly GodWarChooseData[]) {
  // Covers each chosen god, while `gods` is what `filterGodNoHp` leaves of them, so the two lists
  // can differ in length.
  const godsHp = chosen.map(({ godInfo: { godId: id } }) => ({ id, ...healthOf(id) }));
  const gods = DgaSceneUtil.filterGodNoHp(chosen, godsHp);
  // Entries with a zero or absent `monsterId` are dropped before the scene gets the troop.
  const monsters = dungeon().dgaTempMonsters.filter(({ monsterId }) => monsterId);
  closeAll();
  DgaSceneMsg.onEnterFight({
    zone,
    gods,
    godsHp,
    monsters,
    onFinish: DgaSceneMsg.onRefreshAdvAfterFight,
    foe,
  });
}
