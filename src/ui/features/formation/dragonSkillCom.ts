/*
 * Shows which dragon skills either side brings, and opens the matching window on a tap. The own
 * side is read from the player's data at each drawing and redrawn when news of the dragons
 * arrives. The enemy side is handed in by refresh and kept for the tap.
 */
import { DragonDataModel } from '../../../data/nodes/holyLand/dragonDataModel';
import { DragonRedPointCtrl } from '../../../data/nodes/holyLand/dragonRedPointCtrl';
import type { SelectGodPageParam } from '../../../data/troops/selectGodPageParam';
import { services } from '../../../framework/services';
import { ResDragonFightSetMsg } from '../../../protocol/dragons';
import type { SglZoneDragonBean } from '../../../protocol/zoneRecords';
import * as DragonUtils from '../../common/dragons/dragonUtils';
import { setFightDragonSkill } from '../../framework/icons/gearIcons';
import { WindowPart } from './windowPart';

const MOST_DRAGONS = 3;
const Side = { own: 0, enemy: 1 } as const;

/** The skills of the dragons that fight on either side. */
export class DragonSkillCom extends WindowPart {
  /**
   * Kept as drawn, so that the tap opens the same dragons that the icons were made from.
   */
  private enemyDragons: readonly SglZoneDragonBean[] = [];

  override initLogic(): void {
    this.click(this.ui.m_myDragon, () => {
      const { args, zone } = this.opening;
      DragonUtils.openFightDragonDlg(args.troopIndexs, zone);
    });
    this.click(this.ui.m_enemyDragon, () => DragonUtils.openDragonSkillPreDlg(this.enemyDragons));
    this.listen(ResDragonFightSetMsg, () => this.setMySkill());
    // The dragons that could fight are told some seconds after a login.
    this.listen(DragonDataModel.DRAGON_UPDATE_INFO, () => this.setMySkill());
  }

  refresh(): void {
    const { selectMsg, enemyDragons } = this.opening.args;
    const ofSelector = selectMsg?.groups[0]?.dragons;
    this.setMySkill();
    // The selector's list wins if it has entries; an empty one counts as missing.
    this.setEnemySkill(ofSelector?.length ? ofSelector : enemyDragons);
  }

  setMySkill(): void {
    const { m_myDragon } = this.ui;
    const { DragonNode } = services.data;
    m_myDragon.visible = this.opening.mode.hasHelpers && DragonUtils.canHaveDragons();
    m_myDragon.m_rp.visible = DragonRedPointCtrl.Instance.getFightDragonRp();
    setFightDragonSkill(
      m_myDragon,
      Side.own,
      DragonUtils.getFightSkillIds(DragonNode.getData().fightDragons),
      true,
    );
  }

  setEnemySkill(dragons: SelectGodPageParam['enemyDragons'] = []): void {
    const { m_enemyDragon } = this.ui;
    // Cut before the gaps are dropped: of [a, undefined, b, c] a and b remain, and c isn't shown.
    this.enemyDragons = dragons.slice(0, MOST_DRAGONS).filter(dragon => !!dragon);
    const ids = this.enemyDragons.map(dragon => dragon.dragonId);
    // Dragons whose ids are all 0 hide the whole part.
    m_enemyDragon.visible = ids.some(Boolean);
    setFightDragonSkill(m_enemyDragon, Side.enemy, DragonUtils.getFightSkillIds(ids));
  }
}
