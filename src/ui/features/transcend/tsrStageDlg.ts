/*
 * Shows one stage before the fight: monsters with their remaining health, star conditions and the
 * first-win reward. Tables supply what the stage contains, and the shared node supplies what the
 * player has done there. Filling the dialog draws it at once from the tables and asks the server
 * for the rest; the reply runs the same refresh again.
 */
import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { type TsrCondition, TsrProtoMgr, type TsrStage } from '../../../data/config/voyage/tsrProtoMgr';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { ResTranscendStageInfoMsg } from '../../../protocol/transcend';
import { drawHealth } from '../../common/godIcons';
import { dialog } from '../../framework/dialog';
import { monsterHead } from '../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { showReward } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageTranscendRoad } from '../../packages/PageTranscendRoad';

const View = layout(PageTranscendRoad, 'TsrStageDlgCom', {
  frame: 'm_bgCom',
  enemyTitle: 'm_enemyTitle',
  enemies: 'm_enemies',
  starTitle: 'm_starTitle',
  conditions: 'm_conditions',
  rewardTitle: 'm_rewardTitle',
  rewards: 'm_rewards',
  fight: 'm_fight',
});

const tables = TsrProtoMgr.Instance;

/** A stage: what is left of its monsters, its stars and its reward. From here the player goes to fight. */
export class TsrStageDlg extends dialog(View) {
  override readonly renewal = 'showsAnew';
  private readonly node = services.data.transcendRoad;
  /**
   * The row drawers read this when they run, so it must be set before any list gets its items.
   */
  private stage!: TsrStage;

  override initLogic() {
    const { ui, node } = this;
    ui.enemyTitle.text = lang('enemytroop');
    ui.starTitle.text = lang('transcendStars');
    ui.rewardTitle.text = lang('transcendFirstWin');
    ui.fight.title = lang('transcendFight');
    ui.enemies.rows<{ monster: GodPictorialInfo; place: number }>(({ monster, place }, icon) => {
      monsterHead(icon, monster.modelId, monster.level, true);
      drawHealth(icon, node.monsterHealth(this.stage.q_key, place));
    });
    ui.conditions.rows<TsrCondition>(({ q_key, q_desc }, row) => {
      row.m_desc.text = q_desc;
      // Conditions are matched by key, so their order in the table does not matter.
      row.m_star.m_color.selectedIndex = Number(node.metConditions(this.stage.q_key).includes(q_key));
    });
    ui.rewards.rows<number[]>(([itemModelId, num], icon) => {
      // The node holds the info of a single stage. Without comparing the id, the claimed mark of
      // another stage could appear here.
      const isTaken = node.stageInfo?.stageId === this.stage.q_key && node.stageInfo.rewardFlag === 1;
      showReward(icon, { itemModelId, num });
      itemUIMask(icon, isTaken ? Overlay.ticked : Overlay.none);
    });
    this.click(ui.fight, () => {
      this.answer();
      node.fightStage(this.stage);
    });
    this.listen(ResTranscendStageInfoMsg, this.refresh);
  }

  override fill([stage]: readonly [TsrStage]) {
    // Must come first, since refresh and the rows it draws all work on this field.
    this.stage = stage;
    this.node.reqStageInfo(stage.q_key);
    this.refresh();
  }

  override refresh() {
    const { ui, node, stage } = this;
    // Until then its monsters would seem to be unhurt, and its reward to be there.
    const isKnown = node.stageInfo?.stageId === stage.q_key || this.hasHeard(ResTranscendStageInfoMsg);
    // The lists are still filled while the info is awaited; they are merely transparent, so the
    // reply only has to make them visible.
    ui.enemies.alpha = ui.rewards.alpha = Number(isKnown);
    const { monsters } = CopyAllProtoManager.Instance.getEnemys(stage.q_mon_info);
    // Players count from 1: the third stage has index 2 and is titled 3. A chapter missing from
    // the dictionary gives 1.
    this.title = lang('transcendStage', (tables.chapterDic.get(stage.q_chapter)?.indexOf(stage) ?? 0) + 1);
    // Empty places are dropped, but the others keep their number: a monster, a gap and a monster
    // give places 1 and 3. The health is looked up by that place, so numbering after the filtering
    // would show the wrong wounds.
    ui.enemies.items = monsters.flatMap((monster, i) => (monster ? { monster, place: i + 1 } : []));
    ui.conditions.items = tables.conditionsOf(stage);
    ui.rewards.items = numberPairs(stage.q_reward);
  }
}
