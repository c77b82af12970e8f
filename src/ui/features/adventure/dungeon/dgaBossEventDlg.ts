import { closeAll } from '../../../../core/dialogs';
import { ResPath } from '../../../../core/resPath';
import { CopyTypeName } from '../../../../data/config/copyTypeName';
import type { GodWarChooseData } from '../../../../data/gods/godWarChooseData';
import type { DgaMonsterInfo } from '../../../../data/nodes/adventure/dgaTroops';
import { formForExploring } from '../../../../data/zoneFights/exploreEntry';
import { DgaSceneMsg } from '../../../../fight/explore/dungeon/dgaSceneMsg';
import { DgaSceneUtil } from '../../../../fight/explore/dungeon/dgaSceneUtil';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import type { DungeonBossBean } from '../../../../protocol/dungeon';
import { ResBreakFightFlgMsg, type ResOnEnterSglZoneMsg } from '../../../../protocol/zoneFight';
import { dialog } from '../../../framework/dialog';
import { godItemUInil, godItemUIProcess, monsterHead } from '../../../framework/icons/heroIcon';
import { layout } from '../../../framework/layout';
import { PageAdventure } from '../../../packages/PageAdventure';
import { dungeon, healthOf } from './dgaUtils';
import { changeSwitchFlg, setSwichFlag } from './skipSwitch';

const View = layout(PageAdventure, 'AdvEventDlg2', {
  close: 'm_Close',
  heading: 'm_title',
  scene: 'm_picture',
  name: 'm_name',
  desc: 'm_desc',
  power: 'm_atk',
  slots: 'm_list',
  skip: 'm_switch',
  fight: 'm_fight',
});

/** A boss's troop, with what earlier fights have left of it. */
export class DgaBossEventDlg extends dialog(View) {
  initLogic() {
    const { ui } = this;
    ui.scene.url = `${ResPath.advUrl}explore_event_icon_1.png`;
    ui.heading.text = lang('enemytroop');
    ui.name.text = lang('110212');
    ui.desc.html = lang('110213');
    ui.fight.title = lang('fight');
    ui.slots.rows<DgaMonsterInfo>(({ monsterId, level, hp, anger }, icon) => {
      if (monsterId) monsterHead(icon, monsterId, level, true);
      else godItemUInil(icon);
      godItemUIProcess(icon, !!monsterId, hp, GlobalConst.maxHp, anger, GlobalConst.maxSp);
    });
    this.click(ui.skip, changeSwitchFlg);
    this.click(ui.fight, this.join);
    this.listen(ResBreakFightFlgMsg, () => setSwichFlag(ui.skip));
  }

  fill(boss: DungeonBossBean) {
    dungeon().setDagTempMons(boss);
    const monsters = dungeon().dgaTempMonsters;
    this.ui.slots.items = monsters;
    this.ui.power.m_Power.text = String(monsters.reduce((sum, { power }) => sum + power, 0));
    setSwichFlag(this.ui.skip);
  }

  private join() {
    const boss = this.args;
    if (!dungeon().dgaTempMonsters.length) return;
    dungeon().reqDgaJoinFB(CopyTypeName.copyDga, boss.pos, (selector, request) =>
      formForExploring(
        selector,
        request,
        (zone, gods) => startFight(boss, zone, gods),
        () => dungeon().reqDgaJumpFight(),
      ),
    );
  }
}

function startFight(foe: DungeonBossBean, zone: ResOnEnterSglZoneMsg, chosen: readonly GodWarChooseData[]) {
  const godsHp = chosen.map(({ godInfo: { godId: id } }) => ({ id, ...healthOf(id) }));
  const gods = DgaSceneUtil.filterGodNoHp(chosen, godsHp);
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
