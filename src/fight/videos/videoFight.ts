import { CopyTypeName } from '../../data/config/copyTypeName';
import { H5Console } from '../../framework/h5Console';
import { guarded } from '../../platform/report';
import { TEAM_MY } from '../constants';
import { CopyUtil } from '../zone/copyUtil';
import { type EndEntry, RecordedFight } from './recordedFight';

/** The replay of one fight. Its kinds differ in what follows the end. */
export abstract class VideoFight extends RecordedFight {
  protected abstract onEndFightVideoHandle(entry: EndEntry): void;

  override onSFREndFight(entry: EndEntry) {
    this.stopRecord();
    this.endBy(entry);
  }

  protected endBy(entry: EndEntry) {
    const end = () => this.end(() => this.onEndFightVideoHandle(entry));
    if (entry.winTeam === TEAM_MY) CopyUtil.playEndFightCamera(this, end);
    else end();
  }

  protected beginRecord() {
    this.bars.countHpMaxTeam1();
    this.bars.countHpMaxTeam2();
    this._initSFRRun();
  }
}

/** Hands its end to the caller, who shows the result. */
export class VideoStarFight extends VideoFight {
  onEndFightVideoHandle() {
    this.m_onFinish?.();
  }

  override onBtnLeaveVideoHandle() {
    this.m_onFinish?.();
  }
}

/** The same, and the enemy's big skills are shown as the player's are. */
export class VideoArenaFight extends VideoStarFight {
  constructor() {
    super();
    this.rules.team2BigSkillSpShow = true;
  }
}

export class VideoSVSFight extends VideoArenaFight {}

/** Opens the result itself, and tells the caller when it is deleted. */
export class VideoGVGFight extends VideoFight {
  protected readonly copyType: number = CopyTypeName.copyGVG;

  onEndFightVideoHandle(entry: EndEntry) {
    this._openRaward(this.copyType, entry);
  }

  override onBtnLeaveVideoHandle() {
    this._openRaward(this.copyType, this.recordedEnd);
  }

  override onDelete() {
    const { m_onFinish: onFinish } = this;
    this.m_onFinish = null;
    if (onFinish) guarded('what follows a replay', onFinish);
    super.onDelete();
  }
}

export class VideoTopFight extends VideoGVGFight {
  protected override readonly copyType: number = CopyTypeName.copyPeakArena;
  private m_topIsdeleted = false;

  constructor() {
    super();
    this.rules.team2BigSkillSpShow = true;
  }

  override onDelete() {
    if (this.m_topIsdeleted) {
      H5Console.log('巅峰录像 重复onDelete 返回');
      return;
    }
    this.m_topIsdeleted = true;
    super.onDelete();
  }
}
