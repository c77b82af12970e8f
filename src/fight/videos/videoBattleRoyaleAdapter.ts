/*
 * Opens battle royale replays, against players or monsters, on the battle page or in a small view.
 * An adapter makes the fight, and onBeginFight then gives it the record, builds the teams at once
 * and lets them enter when the scene is loaded. Building runs under the fight's attempt, so a
 * record that can't be read ends the replay instead of leaving it half built. The small views skip
 * the loading door, the controls and the dragons, and play only the record's last seconds.
 */
import type { MiniReplayArguments, ReplayArguments } from '../../data/replays/replayArguments';
import type { OtherMsg, ReplayObject } from '../../data/replays/replayObject';
import { VideoFightUtil } from '../../data/replays/videoFightUtil';
import type { BaseFight } from '../base/baseFight';
import { BaseFightAdapter } from '../entry/baseFightAdapter';
import { afterStretchedTime, beginFightAfter, FightEnterUtil } from '../entry/fightEnterUtil';
import { fightScreen } from '../ports';
import { registerAdapter } from '../registry';
import { CopyUtil } from '../zone/copyUtil';
import type { RecordedFight } from './recordedFight';
import { VideoBattleRoyaleUtil as Util } from './videoBattleRoyaleUtil';
import { VideoArenaFight } from './videoFight';
import { logVersion } from './videoFightAdapter';
import { runArenaCamera, VideoFunc } from './videoFunc';
import { leaderName, VideoMonsterFight } from './videoMonsterFight';

/**
 * Ties each key to its arguments, so the registrations at the end are checked against them.
 */
declare module '../registry' {
  interface FightArguments {
    videoBattleRoyalePVP: ReplayArguments;
    videoBattleRoyalePVE: ReplayArguments;
    miniVideoBattleRoyalePVP: MiniReplayArguments;
    miniVideoBattleRoyalePVE: MiniReplayArguments;
  }
}

/** What the battle page and the small view both hand over. */
type Replaying = Omit<MiniReplayArguments, 'target'>;

/**
 * Takes the place of the begin position that RecordedFight sets for all replays.
 */
const TEAM1_BEGIN = { x: -6, z: 20 };

/** Against the guards of a mine or a rogue camp. */
export class VideoBattleRoyalePVEFight extends VideoMonsterFight {
  /**
   * The raw text from the replay, filled in by makePVEFight. The name shown for the enemy is
   * derived from it.
   */
  q_monster = '';

  /**
   * Once deleted, the replay must not move its record on.
   */
  override onUpdate() {
    if (!this.isDeleted) super.onUpdate();
  }

  _showCopyName() {}

  _showMonsterName() {
    fightScreen.page.setEnemyName(leaderName(this.q_monster));
  }
}

export class VideoBattleRoyalePVPAdapter extends BaseFightAdapter {
  makeFight(args: ReplayArguments): VideoArenaFight {
    const { affectAttInfo1, affectAttInfo2 } = args.replay.otherMsg;
    VideoFunc.showLoadingDoor(args.showsLoading);
    const fight = makePVPFight(args);
    VideoFunc.showControls(args);
    // Only handed over here: it runs inside attempt, so bad dragon data ends the replay just as
    // bad teams do.
    const build = () => {
      VideoFunc.fillDragons(affectAttInfo1, affectAttInfo2);
      loadPVPTeams(fight, args.replay);
    };
    onBeginFight(fight, args, build, () => {
      this.onCustomCameraAction(fight);
      VideoFunc.enterTroops(fight);
    });
    return fight;
  }

  override onCustomCameraAction(fight: BaseFight) {
    runArenaCamera(fight);
  }
}

export class MiniVideoBattleRoyalePVPAdapter extends BaseFightAdapter {
  makeFight(args: MiniReplayArguments): VideoArenaFight {
    const fight = inSmall(makePVPFight(args), args);
    onBeginFight(
      fight,
      args,
      () => loadPVPTeams(fight, args.replay),
      () => {
        this.onCustomCameraAction(fight);
        // Hidden during the entry. The tasks below then hide team 1, bring it in and give team 2
        // its effect before the record starts.
        fight.bars.setAllHpBarAlpha(0);
        FightEnterUtil.doTaskTeam1Hide(fight);
        FightEnterUtil.doTaskTeam1Display(fight);
        FightEnterUtil.doTaskTeam2Effect(fight);
        // The battle page isn't shown, so it gets no entry effect.
        afterStretchedTime(FightEnterUtil.baseDelay, fight, () => fight.beginFight());
      },
    );
    return fight;
  }

  override onCustomCameraAction(fight: BaseFight) {
    runArenaCamera(fight, () => {});
  }
}

export class VideoBattleRoyalePVEAdapter extends BaseFightAdapter {
  makeFight(args: ReplayArguments): VideoBattleRoyalePVEFight {
    const { page } = fightScreen;
    VideoFunc.showLoadingDoor(args.showsLoading);
    const fight = makePVEFight(args);
    // Deleting the fight shows the icon again, so a replay that forbids leaving doesn't affect the
    // next fight.
    page.setLeaveIconShow(args.canLeave);
    page.setSkipBtnShow(true);
    const build = () => {
      loadPVETeams(fight, args.replay);
      CopyUtil.playBossComing();
    };
    onBeginFight(fight, args, build, () => {
      fight.bars.setAllHpBarAlpha(0);
      // This runs long after the building, outside its attempt, and so needs one of its own. If it
      // fails the replay is already ending and must not begin.
      if (!fight.attempt(() => VideoFunc.fillDragons(args.replay.otherMsg.affectAttInfo1, undefined))) return;
      beginFightAfter(1, fight, () => page.dragonSkill.showAll());
    });
    return fight;
  }
}

export class MiniVideoBattleRoyalePVEAdapter extends BaseFightAdapter {
  makeFight(args: MiniReplayArguments): VideoBattleRoyalePVEFight {
    const fight = inSmall(makePVEFight(args), args);
    onBeginFight(
      fight,
      args,
      () => loadPVETeams(fight, args.replay),
      () => {
        fight.bars.setAllHpBarAlpha(0);
        // If the view is closed during this delay, beginFight does nothing, as it checks for a
        // deleted or ended fight.
        afterStretchedTime(1, fight, () => fight.beginFight());
      },
    );
    return fight;
  }
}

function makePVPFight({ replay }: Replaying): VideoArenaFight {
  const fight = new VideoArenaFight();
  fight.setZoneModelId(replay.otherMsg.zoneModelId);
  return fight;
}

function makePVEFight({ replay: { otherMsg } }: Replaying): VideoBattleRoyalePVEFight {
  const fight = new VideoBattleRoyalePVEFight();
  // Replaces the PVP camera that the constructor of RecordedFight has chosen.
  fight.camera.setTestFightAddCamera();
  fight.setZoneModelId(otherMsg.zoneModelId, otherMsg.subModelId);
  fight.q_monster = otherMsg.q_monster ?? '';
  return fight;
}

function inSmall<Fight extends VideoArenaFight | VideoBattleRoyalePVEFight>(
  fight: Fight,
  { target }: MiniReplayArguments,
): Fight {
  // Must be set before the fight begins, because the record is shortened when it is started.
  fight.quickPlayVideo = true;
  // Comes after the zone is set: that writes titles on the battle page, and connecting to the
  // small view empties them again.
  fight.connectToMini(target.displayObject, target.x, target.y, target.width, target.height);
  return fight;
}

/** Builds the teams now, and lets them enter when the scene has come. A record that can't be built ends at once. */
function onBeginFight(fight: RecordedFight, args: Replaying, build: () => void, enter: () => void) {
  const { replay, outParam, onFinish, onLoaded } = args;
  const { otherMsg } = replay;
  logVersion(otherMsg);
  // Record and callback are set before anything can fail, since a failed attempt ends the replay
  // through the usual way of leaving, which may need both.
  fight.setRecord(replay.record);
  fight.setOutParam(outParam);
  fight.setFinish(onFinish);
  // Stays false when building fails. The caller then still hears that the scene is loaded, but no
  // troops enter.
  let isBuilt = false;
  VideoFunc.whenLoaded(fight, () => {
    onLoaded?.();
    if (isBuilt) enter();
  });
  isBuilt = fight.attempt(() => {
    fight.setOtherMsg(
      otherMsg.selfName,
      otherMsg.enemyName,
      VideoFightUtil.getInjureRecordsFromVideo(replay),
    );
    // Has to precede build: the record refers to fighters by id, so the count must start afresh
    // before the first one is made.
    fight.field.getPlayerManager().resetPID();
    fight.scene.setMainCharBeginPos(TEAM1_BEGIN.x, TEAM1_BEGIN.z);
    build();
  });
}

/**
 * Gods come before monsters, and team 1 before team 2. Ids are given out in the order of building,
 * so changing it would make the record move the wrong fighters. Both kinds take their saved state
 * from the same rows.
 */
function loadTeam1(fight: BaseFight, { godInfos1, team1Pos, MonCombinMId1, saveData1 }: OtherMsg) {
  Util.loadGodTeam1Player(fight, VideoFightUtil.changeGodInfosFromObj(godInfos1), team1Pos, saveData1);
  if (MonCombinMId1) Util.loadTeam1Monster(fight, VideoFightUtil.objToMonCombinMId(MonCombinMId1), saveData1);
}

function loadPVPTeams(fight: BaseFight, { otherMsg }: ReplayObject) {
  const { godInfos2, team2Pos, MonCombinMId2, saveData2 } = otherMsg;
  loadTeam1(fight, otherMsg);
  Util.loadGodTeam2Player(fight, VideoFightUtil.changeGodInfosFromObj(godInfos2), team2Pos, saveData2);
  if (MonCombinMId2)
    Util.loadTeam2MonsterMachine(fight, VideoFightUtil.objToMonCombinMId(MonCombinMId2), saveData2);
}

/**
 * The enemy comes from the monster text here, not from gods and a monster key as in PVP.
 */
function loadPVETeams(fight: VideoBattleRoyalePVEFight, { otherMsg }: ReplayObject) {
  loadTeam1(fight, otherMsg);
  Util.loadTeam2Monster(fight, otherMsg.q_monster, otherMsg.saveData2);
}

// Registered when the module is loaded, so it has to be imported before such a replay is opened.
registerAdapter('videoBattleRoyalePVP', VideoBattleRoyalePVPAdapter);
registerAdapter('videoBattleRoyalePVE', VideoBattleRoyalePVEAdapter);
registerAdapter('miniVideoBattleRoyalePVP', MiniVideoBattleRoyalePVPAdapter);
registerAdapter('miniVideoBattleRoyalePVE', MiniVideoBattleRoyalePVEAdapter);
