import type { GodPictorialInfo } from '../../protocol/godRecords';

type Owner = Pick<GodPictorialInfo, 'godId' | 'modelId' | 'breakcnt' | 'reincarnateLv'>;

/** A skill as one god has it, for the dialog that tells about skills. */
export class SkillInfoPanelStruct {
  /** 0 for a boss, nothing for any god of the model. */
  godId?: bigint;
  /** He has neither breakthroughs nor stars: what he can do, he does. */
  isBoss = false;

  private constructor(
    public skillMid: number,
    public skillLvl: number,
    public godMid: number,
    public breachCnt: number,
    public reincarnateLv: number,
  ) {}

  static creatFromInfo(skillId: number, level: number, modelId: number, breach = 0, fireLv = 0) {
    return new SkillInfoPanelStruct(skillId, level, modelId, breach, fireLv);
  }

  static creatFromGodInfo(skillId: number, level: number, god: Owner) {
    const skill = new SkillInfoPanelStruct(skillId, level, god.modelId, god.breakcnt, god.reincarnateLv);
    skill.godId = god.godId;
    return skill;
  }

  static readonly creatFromGodPicInfo = SkillInfoPanelStruct.creatFromGodInfo;

  static creatFromGuildBossInfo(skillId: number, level: number, modelId: number) {
    const boss = { godId: 0n, modelId, breakcnt: 0, reincarnateLv: 0 };
    return Object.assign(SkillInfoPanelStruct.creatFromGodInfo(skillId, level, boss), { isBoss: true });
  }
}
