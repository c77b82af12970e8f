import type { SeriesArguments } from '../../data/replays/replayArguments';
import type { ReplayObject } from '../../data/replays/replayObject';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { fightScreen } from '../ports';
import { registerAdapter } from '../registry';
import { CopyUtil } from '../zone/copyUtil';
import { type EndEntry, ROUND_MARKERS } from './recordedFight';
import { TOP_KIND, VideoFight } from './videoFight';
import { VideoTeamsAdapter } from './videoFightAdapter';
import { runArenaCamera, VideoFunc } from './videoFunc';

declare module '../registry' {
  interface FightArguments {
    videoTopContinuous: SeriesArguments;
  }
}

/** The records of a match of the peak arena, one after the other in one scene. The result is that of the last. */
export class VideoTopContinuous extends VideoFight {
  override m_useSglZoneTitle = true;
  /** The index of the record that is played. */
  m_round = 0;
  /** The team that has won, for each finished record. */
  readonly m_fightResult: number[] = [];
  private m_datas: readonly ReplayObject[] = [];

  constructor(private readonly enterNext: (replay: ReplayObject) => void) {
    super(TOP_KIND);
  }

  setDatas(replays: readonly ReplayObject[]) {
    this.m_datas = replays;
  }

  onBeginEffect() {
    CopyUtil.playerRound(this.m_round + 1);
  }

  /** What stands behind the end entry never runs: it would hit the next record's fighters, who have the same ids. */
  override onSFREndFight(entry: EndEntry) {
    this.stopRecord();
    this.clearField();
    this.clearAllGod();
    this.m_fightResult.push(entry.winTeam === TEAM_MY ? TEAM_MY : TEAM_ENEMY);
    this.m_round++;
    this._tryNext(entry);
  }

  _tryNext(last: EndEntry) {
    const next = this.m_datas[this.m_round];
    if (next) this.enterNext(next);
    else this.endBy(last);
  }

  protected override beginRecord() {
    fightScreen.page.refreshFightTeamWord(ROUND_MARKERS, ROUND_MARKERS, this.m_fightResult, true);
    // each record numbers its missiles from the start, too
    this.missiles.m_flyItemLockTargetNextID = this.missiles.m_flyItemRandomPathNextID = 1;
    // it names its hallows, if there are any: those of the record before are no longer there
    for (const isTeam1 of [true, false]) fightScreen.page.setHallowComActivity(isTeam1, false);
    super.beginRecord();
  }
}

export class VideoTopContinuousAdapter extends VideoTeamsAdapter {
  makeFight({ replays, outParam, onFinish, onLoaded }: SeriesArguments): VideoTopContinuous {
    VideoFunc.showLoadingDoor(false);
    const fight: VideoTopContinuous = new VideoTopContinuous(next =>
      this.refreshNextRound(fight, next, false),
    );
    fight.setDatas(replays);
    fight.setZoneModelId(replays[0]?.otherMsg.zoneModelId);
    fight.setOutParam(outParam);
    fight.setFinish(onFinish);
    VideoFunc.whenLoaded(fight, () => {
      onLoaded?.();
      fightScreen.page.setLeaveIconShow(true);
      this.refreshNextRound(fight, replays[0], true);
    });
    return fight;
  }

  refreshNextRound(fight: VideoTopContinuous, replay: ReplayObject, isFirst: boolean) {
    if (!this.loadReplay(fight, replay)) return;
    if (isFirst) this.onCustomCameraAction(fight);
    else fight.onBeginEffect();
    VideoFunc.enterTroops(fight);
  }

  override onCustomCameraAction(fight: VideoTopContinuous) {
    runArenaCamera(fight, () => fight.onBeginEffect());
  }
}

registerAdapter('videoTopContinuous', VideoTopContinuousAdapter);
