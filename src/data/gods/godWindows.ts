import type { GodInfo } from '../../protocol/godRecords';
import type { ResDrawResultMsg } from '../../protocol/luckyDraw';
import type { GodSkinBean } from '../../protocol/roleRecords';
import type { SkillInfoPanelStruct } from './skillInfoPanelStruct';

/** What the gods' data shows the player. The UI brings these with `services.windows`. */
export interface GodWindows {
  showPowerGain(gain: number): void;
  /** Shows gods and items as if they had been drawn. */
  showSimulatedDraw(result: ResDrawResultMsg, isLast: boolean, onClose: () => void): void;
  showAutoDecomposed(items: readonly { itemModelId: number; num: number }[]): void;
  openGodDetailDlg(god: GodInfo): void;
  openSkillInfoPanel(skill: SkillInfoPanelStruct, descriptionId: number): void;
  openGetGodSkinDlg(skins: readonly GodSkinBean[]): void;
  openAssisGodsDlg(key: string, skey?: number): void;
  openPotenLvUpDlg(change: { godId: bigint; pos: number; oldLevel: number; nowLevel: number }): void;
  openPotenSkillActDlg(skillId: number): void;
  closePotenSwitchDlg(): void;
}
