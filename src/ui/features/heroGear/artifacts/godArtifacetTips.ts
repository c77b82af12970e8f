/*
 * Draws the tip of one artifact and adds a level-up button to the actions it was opened with. The
 * mode steers the details: a bag tip shows the stack's count, a worn one passes the hero on to the
 * level-up dialog, and viewWithoutWays leaves out the ways to get the item.
 */
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { q_god } from '../../../../data/config/godTables';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { lang } from '../../../../framework/utils/lang';
import { itemUICnt } from '../../../framework/icons/itemIcon';
import { openDialog } from '../../../framework/openDialog';
import { PieceTips, TipsMode } from '../equipment/pieceTips';
import { partLine } from '../equipment/slots';
import { writeArtifact } from './artifactTexts';

const gear = GodEquipProtoManager.Instance;

/** Tells about an artifact, and leads to its next level. */
export class GodArtifacetTips extends PieceTips {
  override refresh() {
    const { itemModelId } = this.m_itemInfo;
    const { actions } = this;
    // When no hero row is found this is undefined, and writeArtifact falls back to element 0.
    const element = q_god.find((this.ownGod ?? this.m_godInfo)?.modelId)?.q_troopId;
    writeArtifact(this.beginItem(itemModelId, { part: partLine(this.kind) }), itemModelId, element);
    if (this.mode === TipsMode.bag) itemUICnt(this.ui.icon, this.m_itemInfo.num);
    // A tip opened without actions gets no level-up button either, even below the top level.
    const rises = actions.length > 0 && !gear.artifactIsMaxLevel(itemModelId);
    this.addButtons(rises ? [...actions, { title: lang('LevelUp'), act: () => this.levelUp() }] : actions);
    const isWorn = this.mode === TipsMode.worn;
    this.ui.third.m_redPoint.visible = rises && gear.artifactCanUpLevel(itemModelId, isWorn);
    if (this.mode !== TipsMode.viewWithoutWays) this.addWays(itemModelId);
    this.end();
  }

  private levelUp() {
    const isWorn = this.mode === TipsMode.worn;
    // Leaves before the tip is hidden: a worn artifact can't be raised without knowing its hero.
    if (isWorn && !this.m_godId) return;
    this.onHideSelf();
    const args = { itemModelId: this.m_itemInfo.itemModelId, godId: isWorn ? this.m_godId : undefined };
    openDialog(DialogWindowType.GodArtifactUpLevelDlg, args, { isModal: true });
  }
}
