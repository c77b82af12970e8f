/*
 * Sets up replays that run over several rounds and builds the troops of each round when the fight
 * asks for them. The fight gets `roundFightEnter` as a callback: `setUp` hands it the lists from
 * the record and triggers the first round, and later rounds come from the fight itself as its
 * record goes on. Each round builds its gods, waits for the scene, opens with camera or round
 * banner, and lets the troops enter. The ocean variant leaves out gods who don't fight in a round
 * and gives survivors the values they had left.
 */
import type { OceanReplayArguments, ReplayArguments } from '../../data/replays/replayArguments';
import { VideoFightUtil } from '../../data/replays/videoFightUtil';
import type { GodInfo } from '../../protocol/godRecords';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { BaseFightAdapter } from '../entry/baseFightAdapter';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { registerAdapter } from '../registry';
import type { Callback } from './recordedFight';
import { loadGod, logVersion } from './videoFightAdapter';
import { runArenaCamera, VideoFunc } from './videoFunc';
import { type RoundTeam, VideoOceanFight, VideoPVPFight } from './videoPVPFight';

declare module '../registry' {
  interface FightArguments {
    videoPVP: ReplayArguments;
    videoOcean: OceanReplayArguments;
  }
}

/** Makes a replay in rounds, and builds each of its rounds. */
export class VideoPVPFightAdapter extends BaseFightAdapter {
  makeFight(args: ReplayArguments): VideoPVPFight {
    // The callback uses `fight` before it is assigned. This works because the constructor only
    // stores it and the first call comes later, from `setUp`. The written type is needed as well,
    // since the variable occurs in its own initializer.
    const fight: VideoPVPFight = new VideoPVPFight((...round) => this.roundFightEnter(fight, ...round));
    return this.setUp(fight, args, args.replay.otherMsg.enemyName);
  }

  /**
   * Doesn't restart the numbering of ids, which in such a record runs on through the rounds. Team
   * 1 must be built before team 2 for the same reason.
   */
  roundFightEnter(fight: VideoPVPFight, team1: RoundTeam, team2: RoundTeam, onLoaded: Callback) {
    for (const [index, god] of team1.gods.entries())
      this.loadGodTeam1(fight, god, team1.places[index] ?? index + 1);
    for (const [index, god] of team2.gods.entries())
      this.loadGodTeam2(fight, god, team2.places[index] ?? index + 1);
    // The scene of a later round is there, but the call still takes a frame.
    for (const god of fight.field.getPlayerManager().getAllTeamPlayer(TEAM_MY)) god.look.hideForGuide();
    VideoFunc.whenLoaded(fight, () => {
      onLoaded?.();
      this.openRound(fight);
      // Before `enterTroops`, which shows the dragons that are only filled in here.
      fight.attempt(() => VideoFunc.fillDragons(team1.bonuses, team2.bonuses));
      VideoFunc.enterTroops(fight);
    });
  }

  loadGodTeam1(fight: VideoPVPFight, info: GodInfo, place: number) {
    return this.loadGod(fight, TEAM_MY, info, place);
  }

  loadGodTeam2(fight: VideoPVPFight, info: GodInfo, place: number) {
    return this.loadGod(fight, TEAM_ENEMY, info, place);
  }

  /**
   * The camera's effect is replaced by the banner of the current round.
   */
  override onCustomCameraAction(fight: VideoPVPFight) {
    runArenaCamera(fight, () => fight.onBeginEffect());
  }

  protected loadGod(fight: VideoPVPFight, teamID: number, info: GodInfo, place: number) {
    return loadGod(fight, teamID, info, place);
  }

  /**
   * The round number has already gone up when a later round is built, so 1 means the very first.
   * That one shows its banner through the camera; the others call it directly.
   */
  protected openRound(fight: VideoPVPFight) {
    if (fight.m_nowRound === 1) this.onCustomCameraAction(fight);
    else fight.onBeginEffect();
  }

  protected setUp<F extends VideoPVPFight>(
    fight: F,
    args: ReplayArguments,
    enemyName: string | undefined,
  ): F {
    const { replay, onFinish, onLoaded, showsLoading } = args;
    const { otherMsg, record } = replay;
    logVersion(otherMsg);
    VideoFunc.showLoadingDoor(showsLoading);
    fight.setZoneModelId(otherMsg.zoneModelId);
    // Set ahead of `attempt`, because `setFightBaseInfo2` sets it again only if the lists before
    // it could be read.
    fight.setFinish(onFinish);
    const isBuilt = fight.attempt(() => {
      // Must come before `setFightBaseInfo2`, which joins the statistics of these lists.
      fight.setFightBaseInfo({
        gods1: VideoFightUtil.changeGodInfosListFromObj(otherMsg.godInfosList1),
        gods2: VideoFightUtil.changeGodInfosListFromObj(otherMsg.godInfosList2),
        places1: otherMsg.team1PosList ?? [],
        places2: otherMsg.team2PosList ?? [],
        statistics: VideoFightUtil.getInjureRecordListFromVideo(replay),
      });
      const results = VideoFightUtil.getRoundResults(replay);
      fight.setFightBaseInfo2(otherMsg.selfName, enemyName, record, onFinish, onLoaded, results);
      // The bonuses are handed out with each round, so they have to be there before the first is
      // triggered.
      fight.setAffectAttInfo(otherMsg.affectAttInfo1, otherMsg.affectAttInfo2);
      fight.refreshNextRound();
    });
    // Normally the callback in `roundFightEnter` opens the door. A build that fails earlier never
    // registers it, and the door would stay shut.
    if (!isBuilt) fightScreen.hideDoor();
    VideoFunc.showControls(args);
    return fight;
  }
}

/** The same for a plunder. The camera swings in for every round. */
export class VideoOceanFightAdapter extends VideoPVPFightAdapter {
  override makeFight(args: OceanReplayArguments): VideoOceanFight {
    const { replay, enemyName } = args;
    const fight: VideoOceanFight = new VideoOceanFight((...round) => this.roundFightEnter(fight, ...round));
    // Both lists must be set before `setUp`, which builds the first round and already asks who
    // fights in it.
    fight.roundFightLongIDTeam1 = replay.otherMsg.roundFightLongIDTeam1;
    fight.roundFightLongIDTeam2 = replay.otherMsg.roundFightLongIDTeam2;
    fight.setRecordTeamIndex(VideoFightUtil.getOceanFightRecordTeamIndex(replay));
    return this.setUp(fight, args, enemyName);
  }

  /**
   * The values are stored under the new id while the god is added to the fight, so he must be
   * built first. One who ended the last round with 300 of 1000 gets exactly that pair; in the
   * first round nothing is stored and he stays as built.
   */
  loadHpSp(fight: VideoOceanFight, god: Player3D) {
    const [hp, sp] = [fight.saveSFRHp.get(god.pID), fight.saveSFRSp.get(god.pID)];
    if (hp) god.health.setHpSFR(...hp);
    if (sp) god.anger.setSpSFR(...sp);
  }

  protected override loadGod(fight: VideoOceanFight, teamID: number, info: GodInfo, place: number) {
    // Asked before building, so that a god left out never joins the field. The others keep their
    // places, which go by index: without the second god, the third still stands at place 3.
    if (!fight.isGodFightOnRound(teamID, fight.m_nowRound, info.godId)) return undefined;
    const god = super.loadGod(fight, teamID, info, place);
    if (god) this.loadHpSp(fight, god);
    return god;
  }

  protected override openRound(fight: VideoPVPFight) {
    // The round's banner still appears, as the camera calls it.
    this.onCustomCameraAction(fight);
  }
}

registerAdapter('videoPVP', VideoPVPFightAdapter);
registerAdapter('videoOcean', VideoOceanFightAdapter);
