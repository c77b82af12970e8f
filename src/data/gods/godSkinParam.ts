import { services } from '../../framework/services';
import type { GodInfo, SkillInfo } from '../../protocol/godRecords';
import type { Skin } from '../config/godLookTables';

const OWN_GOD = 0;

/** Whose skins the skin dialog shows: those of an own god, or of a model's picture. */
export class GodSkinParam {
  constructor(
    /** 0 for an own god. */
    readonly m_type: number,
    readonly m_god: GodInfo | null,
    readonly m_godModelId: number,
    readonly m_star: number,
    readonly m_selectSkin: Skin | null,
  ) {}

  isOwned(): boolean {
    return !!this.getGodInfo();
  }

  /** Nothing for a picture. The server may have sent a newer record since the dialog opened. */
  getGodInfo(): GodInfo | null {
    if (this.m_type !== OWN_GOD || !this.m_god) return null;
    return services.data.GodData.getGodInfo(this.m_god.godId) ?? this.m_god;
  }

  getGodId(): bigint {
    return this.getGodInfo()?.godId ?? 0n;
  }
  getGodModelId(): number {
    return this.getGodInfo()?.modelId ?? this.m_godModelId;
  }
  getGodStar(): number {
    return this.getGodInfo()?.starCnt ?? this.m_star;
  }
  getGodBreach(): number {
    return this.getGodInfo()?.breakcnt ?? 0;
  }
  getGodLevel(): number {
    return this.getGodInfo()?.level ?? 0;
  }
  getGodKeepLevel(): number {
    return this.getGodInfo()?.keepLvl ?? 0;
  }
  getWearSkinModelId(): number {
    return this.getGodInfo()?.skinModelId ?? 0;
  }
  getSkills(): readonly SkillInfo[] {
    return this.getGodInfo()?.skills ?? [];
  }
  getGodPower(): number {
    return this.getGodInfo()?.abilityInfo.fightPower ?? 0;
  }

  /** What the god wears goes before what the opener wants. */
  getSelectedSkin(skins: readonly Skin[]): Skin | undefined {
    return skins.find(skin => skin.q_id === this.getWearSkinModelId()) ?? this.m_selectSkin ?? skins.at(0);
  }
}
