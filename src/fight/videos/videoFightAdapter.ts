/*
 * Replays one stored fight between two teams of gods and registers an adapter for each named mode.
 * `makeFight` creates the fight class for its mode, sets zone, handlers and controls, then hands
 * over to `onBeginFight`. That first queues what happens once the scene has come, then builds both
 * teams from the record, and the troops enter only if both have worked. `loadGod` builds a single
 * god and, where saved states are given, decides whether he takes part and with what hit points.
 */
import type { ReplayArguments } from '../../data/replays/replayArguments';
import type { HitPoints, OtherMsg, ReplayObject, SavedState } from '../../data/replays/replayObject';
import { VideoFightUtil } from '../../data/replays/videoFightUtil';
import { H5Console } from '../../framework/h5Console';
import type { GodInfo } from '../../protocol/godRecords';
import type { BaseFight } from '../base/baseFight';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { BaseFightAdapter } from '../entry/baseFightAdapter';
import type { Player3D } from '../fighter/player3D';
import { registerAdapter } from '../registry';
import { lineUp } from '../replay/lineUp';
import { setPlayerHpSp } from '../rules/util/attributeBonus';
import type { Callback, RecordedFight } from './recordedFight';
import {
  VideoArenaFight,
  type VideoFight,
  VideoGVGFight,
  VideoStarFight,
  VideoSVSFight,
  VideoTopFight,
} from './videoFight';
import { runArenaCamera, VideoFunc } from './videoFunc';

/**
 * Merged into the registry's own interface, so that each name here is tied to the arguments its
 * fight takes.
 */
declare module '../registry' {
  interface FightArguments {
    videoGVG: ReplayArguments;
    videoArena: ReplayArguments;
    videoTop: ReplayArguments;
    videoStar: ReplayArguments;
    videoSVS: ReplayArguments;
  }
}

type Saved = readonly SavedState[] | undefined;

export const VideoMode = { videoGVG: 1, videoArena: 2, videoTop: 3, videoStar: 4, videoSVS: 5 } as const;

/**
 * The numbers 6 and 7 also lead to the arena's class. `VideoMode` has no name for them, so the
 * loop at the end registers nothing for them and a caller must pass the number to the constructor.
 */
const FIGHTS = {
  1: VideoGVGFight,
  2: VideoArenaFight,
  3: VideoTopFight,
  4: VideoStarFight,
  5: VideoSVSFight,
  6: VideoArenaFight,
  7: VideoArenaFight,
} as const;
const NAMED_BY_ZONE: readonly number[] = [VideoMode.videoTop, VideoMode.videoSVS];
/** What the test simulator calls its zone, and where its records are shown. */
const SIMULATOR = { says: -1, zone: 2000 };

/** Builds the teams of one stored fight. */
export class VideoTeamsAdapter extends BaseFightAdapter {
  /** Nothing for a god who has fallen before. */
  loadGodTeam1(fight: BaseFight, info: GodInfo, place: number, saved?: Saved) {
    return loadGod(fight, TEAM_MY, info, place, saved);
  }

  loadGodTeam2(fight: BaseFight, info: GodInfo, place: number, saved?: Saved) {
    return loadGod(fight, TEAM_ENEMY, info, place, saved);
  }

  /** Gives the fight its record, and builds both teams with the ids by which the record knows them. */
  protected loadReplay(fight: RecordedFight, replay: ReplayObject): boolean {
    // The boolean that comes back is what `onBeginFight` keeps as `isBuilt`, so an error while
    // building keeps the troops from entering.
    return fight.attempt(() => {
      const { record, otherMsg } = replay;
      logVersion(otherMsg);
      fight.setRecord(record);
      fight.setOtherMsg(
        otherMsg.selfName,
        otherMsg.enemyName,
        VideoFightUtil.getInjureRecordsFromVideo(replay),
      );
      VideoFunc.fillDragons(otherMsg.affectAttInfo1, otherMsg.affectAttInfo2);
      // The record knows fighters by id, so numbering starts afresh before the first god. Team 1
      // is then built before team 2, each in the order of its list, and changing that order would
      // make the record move the wrong fighters.
      fight.field.getPlayerManager().resetPID();
      // A god without an entry in the list of places takes his position in the team: the third
      // one, at index 2, gets place 3. An entry of 0 is kept, since `??` replaces only null and
      // undefined.
      for (const [index, god] of VideoFightUtil.changeGodInfosFromObj(otherMsg.godInfos1).entries())
        this.loadGodTeam1(fight, god, otherMsg.team1Pos?.[index] ?? index + 1, otherMsg.saveData1);
      for (const [index, god] of VideoFightUtil.changeGodInfosFromObj(otherMsg.godInfos2).entries())
        this.loadGodTeam2(fight, god, otherMsg.team2Pos?.[index] ?? index + 1, otherMsg.saveData2);
    });
  }
}

/** Makes the replay of one fight. */
export class VideoFightAdapter extends VideoTeamsAdapter {
  constructor(private readonly mode: keyof typeof FIGHTS = VideoMode.videoArena) {
    super();
  }

  makeFight(args: ReplayArguments): VideoFight {
    const { replay, outParam, onFinish, onLoaded, showsLoading } = args;
    let zone = replay.otherMsg.zoneModelId;
    if (zone === SIMULATOR.says) {
      H5Console.log('模拟器录像id转换');
      zone = SIMULATOR.zone;
    }
    VideoFunc.showLoadingDoor(showsLoading);
    const fight = new FIGHTS[this.mode]();
    fight.setUseSglZoneTitle(NAMED_BY_ZONE.includes(this.mode));
    fight.setZoneModelId(zone);
    fight.setOutParam(outParam);
    fight.setFinish(onFinish);
    VideoFunc.showControls(args);
    // Comes last, because a scene that has loaded calls back into a fight that must already have
    // its zone and finish handler.
    this.onBeginFight(fight, replay, onLoaded);
    return fight;
  }

  onBeginFight(fight: RecordedFight, replay: ReplayObject, onLoaded: Callback) {
    // Read by the callback when the scene arrives, not when the callback is made. It stays false
    // until `loadReplay` has returned, so after a failed build neither camera nor troops start.
    let isBuilt = false;
    VideoFunc.whenLoaded(fight, () => {
      onLoaded?.();
      if (!isBuilt) return;
      this.onCustomCameraAction(fight);
      VideoFunc.enterTroops(fight);
    });
    isBuilt = this.loadReplay(fight, replay);
  }

  override onCustomCameraAction(fight: BaseFight) {
    runArenaCamera(fight);
  }

  /**
   * Stored ids are objects, so each is turned into a bigint before it is compared. The result is
   * undefined both without rows and without a match; `loadGod` tells the two apart by looking at
   * `rows` itself.
   */
  static getSaveData(rows: Saved, godId: bigint): [hp: number, sp: number] | undefined {
    const row = rows?.find(([id]) => VideoFightUtil.changeLongFromobj(id) === godId);
    return row && [VideoFightUtil.changeHpFromObj(row[1]), row[2]];
  }

  /** For rows that begin with a place in the team. */
  static getSaveDataWithTeamPos(
    rows: readonly (readonly [teamPos: number | string, hp: HitPoints, sp: number])[] | undefined,
    teamPos: number,
  ): [hp: number, sp: number] | undefined {
    if (!rows) return undefined;
    H5Console.log(`试图查找teamPos=[${teamPos}]的血量信息`);
    // A place may be stored as text, so '3' and 3 both match place 3.
    const row = rows.find(([place]) => Number(place) === teamPos);
    H5Console.log(`获取保存数据，${row ? '找到' : '没有'}目标teamPos=${teamPos}`);
    return row && [VideoFightUtil.changeHpFromObj(row[1]), row[2]];
  }
}

export const logVersion = ({ version }: OtherMsg) => H5Console.log(`录像传递信息版本[${version}]`);

/** Builds a god where his place is. With saved states, only one who has hit points among them. */
export function loadGod(
  fight: BaseFight,
  teamID: number,
  info: GodInfo,
  place: number,
  saved?: Saved,
): Player3D | undefined {
  const state = VideoFightAdapter.getSaveData(saved, info.godId);
  if (saved && !state) H5Console.log(`队伍${teamID} 有data 但是没有info 则这个人死了`);
  // Without saved states every god is built. With them, a god is left out if he has no row or if
  // his row holds 0 hit points: [0, 50] gives nobody, while [1200, 50] gives a god with 1200 and
  // 50.
  if (saved && !state?.[0]) return undefined;
  const [god] = lineUp(fight, teamID, { gods: [info], places: [place], monsters: [] });
  god.teamPos = place + 1;
  if (state) setPlayerHpSp(god, ...state);
  return god;
}

// `name` is bound anew in each turn, so each class keeps its own mode and can be constructed
// without arguments.
for (const name of Object.keys(VideoMode) as (keyof typeof VideoMode)[]) {
  registerAdapter(
    name,
    class extends VideoFightAdapter {
      constructor() {
        super(VideoMode[name]);
      }
    },
  );
}
