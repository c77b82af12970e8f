import { services } from '../../../framework/services';
import { ownClock } from '../../../framework/utils/calendar';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang, langList } from '../../../framework/utils/lang';
import { timeOfDay } from '../../../framework/utils/times';
import { BRSeasonBean } from '../../../protocol/battleRoyale';
import { bigStageEnd, bigStageOf, Stage, settingNumbers } from '../../config/battleRoyale/rules';
import { q_battleroyale_main, q_battleroyale_stage, Setting } from '../../config/battleRoyale/tables';

/** The start of a season that isn't planned. */
const NEVER = 2n ** 63n - 1n;

/** The season, its stage and its countdowns. */
export class BattleRoyaleSeason {
  private m_season = new BRSeasonBean({ stageMId: Stage.unknown });
  private m_stageEndTime = 0;

  get hasSeason(): boolean {
    return this.getStageId() !== Stage.unknown && this.m_season.startTime !== NEVER;
  }

  get isSeasonBegin(): boolean {
    return this.hasSeason && this.getStageId() >= Stage.opening;
  }

  get isStageBegin(): boolean {
    return this.hasSeason && this.getStageId() > Stage.opening;
  }

  /** Whether an earlier season has left a ranking. */
  get hasHistory(): boolean {
    return this.m_season.hadPreRank === 1;
  }

  /** Whether the season waits for its first stage of play. */
  get isBeforePlay(): boolean {
    return this.getStageId() === Stage.announced || this.getStageId() === Stage.opening;
  }

  setSeason(season: BRSeasonBean): void {
    this.m_season = season;
    this.computeStageEnd();
  }

  setStageMId(id: number): void {
    const hasGrown = id > this.m_season.stageMId;
    this.m_season.stageMId = id;
    if (hasGrown) this.computeStageEnd();
  }

  getStageId(): number {
    return this.m_season.stageMId;
  }

  getBigStageId(): number {
    return bigStageOf(this.getStageId());
  }

  getStartTime(): bigint {
    return this.m_season.startTime;
  }

  /** Milliseconds until play starts. */
  getBeginSeasonCd(): number {
    return this.hasSeason ? Number(this.m_season.startTime) - GameUtils.ServerTime : 0;
  }

  /** Milliseconds until play starts, and from then on until it ends. */
  getSeasonCd(): number {
    return this.isBeforePlay ? this.getBeginSeasonCd() : Number(this.m_season.endTime) - GameUtils.ServerTime;
  }

  /** Seconds since play started. */
  getProgressTime(): number {
    return (GameUtils.ServerTime - Number(this.m_season.startTime)) / 1000;
  }

  /** Seconds until the big stage ends. */
  getStageCd(): number {
    return (this.m_stageEndTime - GameUtils.ServerTime) / 1000;
  }

  getStartWeek(): string {
    const weekdays = settingNumbers(Setting.weekdays).filter(weekday => weekday > 0);
    return weekdays.map(weekday => langList('week')[weekday]).join('、');
  }

  /** It begins with a blank where days are written so. */
  getStartHM(): string {
    return q_battleroyale_main.get(Setting.timeOfDay)?.q_value ?? '';
  }

  getStartTimeTxt(): string {
    return this.getStartWeek() + this.getStartHM();
  }

  tipOpenSeasonTime(): void {
    let [day, time] = [this.getStartWeek(), this.getStartHM().trim()];
    if (this.hasSeason) {
      const { startTime } = this.m_season;
      day = langList('111003')[ownClock(Number(startTime)).weekday];
      time = timeOfDay(startTime);
    }
    services.floatTip(lang('205501', lang('205503', day) + time));
  }

  private computeStageEnd(): void {
    const row = q_battleroyale_stage.get(this.getStageId());
    if (row) this.m_stageEndTime = Number(this.m_season.startTime) + 1000 * bigStageEnd(row.q_main_stage);
  }
}
