import { CopyTypeName } from '../../data/config/copyTypeName';
import { H5Console } from '../../framework/h5Console';
import { guarded } from '../../platform/report';
import { type EndEntry, RecordedFight } from './recordedFight';

interface Kind {
  /** It opens the result of this copy itself, and tells the caller when it is deleted. Else it hands its end to him. */
  resultOf?: number;
  /** The enemy's big skills are shown as the player's are. */
  showsEnemySkills?: boolean;
}

/** The replay of one fight. Its kinds differ in what follows the end. */
export abstract class VideoFight extends RecordedFight {
  private readonly resultOf: number | undefined;

  constructor({ resultOf, showsEnemySkills = false }: Kind = {}) {
    super();
    this.resultOf = resultOf;
    this.rules.team2BigSkillSpShow = showsEnemySkills;
  }

  override onSFREndFight(entry: EndEntry) {
    this.stopRecord();
    this.endBy(entry);
  }

  onEndFightVideoHandle(entry: EndEntry) {
    this.showEnd(entry);
  }

  override onBtnLeaveVideoHandle() {
    this.showEnd(this.recordedEnd);
  }

  override onDelete() {
    if (this.isDeleted && this.resultOf === CopyTypeName.copyPeakArena)
      H5Console.log('巅峰录像 重复onDelete 返回');
    const { m_onFinish: onFinish } = this;
    if (onFinish && this.resultOf !== undefined) {
      this.m_onFinish = null;
      guarded('what follows a replay', onFinish);
    }
    super.onDelete();
  }

  protected endBy(entry: EndEntry) {
    this.end(() => this.onEndFightVideoHandle(entry));
  }

  protected beginRecord() {
    this.bars.countHpMaxTeam1();
    this.bars.countHpMaxTeam2();
    this._initSFRRun();
  }

  private showEnd(entry: EndEntry | undefined) {
    if (this.resultOf === undefined) this.m_onFinish?.();
    else this._openRaward(this.resultOf, entry);
  }
}

export class VideoStarFight extends VideoFight {}

export class VideoArenaFight extends VideoFight {
  constructor() {
    super({ showsEnemySkills: true });
  }
}

export class VideoSVSFight extends VideoFight {
  constructor() {
    super({ showsEnemySkills: true });
  }
}

export class VideoGVGFight extends VideoFight {
  constructor() {
    super({ resultOf: CopyTypeName.copyGVG });
  }
}

/** Of the peak arena. */
export const TOP_KIND: Kind = { resultOf: CopyTypeName.copyPeakArena, showsEnemySkills: true };

export class VideoTopFight extends VideoFight {
  constructor() {
    super(TOP_KIND);
  }
}
