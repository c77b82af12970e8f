/*
 * Sets up replays against monsters and registers one adapter for each of three modes. The base
 * class makes the fight through `createFight`, waits for the scene, and meanwhile builds the gods
 * from the record and the enemies through `loadEnemies`. Building runs inside `attempt`, so a
 * thrown error means that the fight never begins. Once the scene is there and the build has
 * worked, `begin` fills in the dragons and starts the fight after a delay.
 */
import { D3Const } from '../../d3/core/d3Const';
import type { ReplayArguments, StatueReplayArguments } from '../../data/replays/replayArguments';
import type { OtherMsg } from '../../data/replays/replayObject';
import { VideoFightUtil } from '../../data/replays/videoFightUtil';
import { H5Console } from '../../framework/h5Console';
import type { GodInfo } from '../../protocol/godRecords';
import type { SglMonWithHpInfo } from '../../protocol/zoneFight';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { BaseFightAdapter } from '../entry/baseFightAdapter';
import { beginFightAfter } from '../entry/fightEnterUtil';
import { fightScreen } from '../ports';
import { registerAdapter } from '../registry';
import { handleSingleGodDisplayEffect } from '../rules/util/effects';
import { CopyUtil } from '../zone/copyUtil';
import { loadTeam2, makeEnemy, standInFormation } from '../zone/enemyTeam';
import { loadGod, logVersion } from './videoFightAdapter';
import { VideoFunc } from './videoFunc';
import {
  firstWave,
  NO_PROMOTION,
  VideoAbyssFight,
  VideoGrabStatueFight,
  type VideoMonsterFight,
  VideoSeasonGuildBossFight,
} from './videoMonsterFight';

declare module '../registry' {
  interface FightArguments {
    videoSeasonGuildBoss: ReplayArguments;
    videoAbyss: ReplayArguments;
    videoGrabStatue: StatueReplayArguments;
  }
}

/**
 * A row of the position table fits this type as well as the fixed point below. `q_pos_y` holds the
 * depth of the ground, hence the Z constant in it.
 */
type Point = { readonly q_pos_x: number; readonly q_pos_y: number };

const TEAM1_BEGIN = { x: -6, z: 20 };
const USUAL_POINT: Point = { q_pos_x: D3Const.ENEMY_BEGIN_X, q_pos_y: D3Const.ENEMY_BEGIN_Z };

/** Makes a replay against monsters: the gods come from the record, the other side from the mode. Nobody marches in. */
export abstract class VideoMonsterFightAdapter<
  Fight extends VideoMonsterFight,
  Arguments extends ReplayArguments = ReplayArguments,
> extends BaseFightAdapter {
  makeFight(args: Arguments): Fight {
    const { replay, outParam, onFinish, showsLoading, canLeave } = args;
    logVersion(replay.otherMsg);
    VideoFunc.showLoadingDoor(showsLoading);
    // Has to set the zone, since `onBeginFight` waits for the scene which that loads.
    const fight = this.createFight(args);
    fight.camera.setTestFightAddCamera();
    fight.setRecord(replay.record);
    fight.setOutParam(outParam);
    fight.setFinish(onFinish);
    fightScreen.page.setLeaveIconShow(canLeave);
    fightScreen.page.setSkipBtnShow(true);
    this.onBeginFight(fight, args);
    return fight;
  }

  onBeginFight(fight: Fight, { replay, onLoaded }: Arguments) {
    const { otherMsg } = replay;
    // The callback looks at this when the scene arrives. It turns true only if everything in
    // `attempt` went through, so half a line-up never starts to fight.
    let isBuilt = false;
    VideoFunc.whenLoaded(fight, () => {
      onLoaded?.();
      if (isBuilt) this.begin(fight, otherMsg);
    });
    isBuilt = fight.attempt(() => {
      // Read inside `attempt`, so that a record with unreadable statistics fails like any other
      // part of the build.
      const statistics = VideoFightUtil.getInjureRecordsFromVideo(replay);
      fight.setOtherMsg(otherMsg.selfName, otherMsg.enemyName, statistics);
      // Ids must match those in the record: numbering restarts here, then come the gods in list
      // order, then the enemies.
      fight.field.getPlayerManager().resetPID();
      fight.scene.setMainCharBeginPos(TEAM1_BEGIN.x, TEAM1_BEGIN.z);
      for (const [index, god] of VideoFightUtil.changeGodInfosFromObj(otherMsg.godInfos1).entries())
        this.loadGodTeam1(fight, god, otherMsg.team1Pos?.[index] ?? index + 1);
      this.loadEnemies(fight, otherMsg);
      // Not reached if the enemies could not be built, so no boss is announced for a fight that
      // won't start.
      CopyUtil.playBossComing();
    });
  }

  loadGodTeam1(fight: Fight, info: GodInfo, place: number) {
    appear(fight, TEAM_MY, info, place);
  }

  /** With its zone set. */
  protected abstract createFight(args: Arguments): Fight;
  /** Throws if somebody can't be built: the record would move the wrong fighters. */
  protected abstract loadEnemies(fight: Fight, otherMsg: OtherMsg): void;

  /**
   * Runs when the scene is there and all fighters are built. The bars are made transparent first,
   * and an error while filling the dragons ends the method before the start is scheduled.
   */
  private begin(fight: Fight, { affectAttInfo1, affectAttInfo2, godInfos2 }: OtherMsg) {
    fight.bars.setAllHpBarAlpha(0);
    // only another player has dragons
    const theirs = godInfos2?.length ? affectAttInfo2 : undefined;
    if (!fight.attempt(() => VideoFunc.fillDragons(affectAttInfo1, theirs))) return;
    // `fillDragons` has left the dragons hidden, so they must be shown here; the replays in which
    // troops march in do this in `enterTroops`.
    beginFightAfter(1, fight, () => fightScreen.page.dragonSkill.showAll());
  }
}

export class VideoSeasonGuildBossFightAdapter extends VideoMonsterFightAdapter<VideoSeasonGuildBossFight> {
  loadTeam2(fight: VideoSeasonGuildBossFight, { monCombinMId: key, maxHp, hp }: SglMonWithHpInfo) {
    const boss = makeEnemy(fight, key.monModelId, key.lvAttrId, key.zoneFactorId, { isBoss: true });
    // The error leaves `isBuilt` false. Going on without the boss would let the record run with
    // nobody to strike.
    if (!boss) throw new Error(`Boss ${key.monModelId} can't be built`);
    boss.teamPos = 1;
    standInFormation(boss, 0, 0, true);
    fight.addPlayer(boss);
    // The boss starts with the hit points of the record, which may be fewer than his maximum. Both
    // are converted to plain numbers first.
    boss.health.setHpSFR(Number(hp), Number(maxHp));
    // The fight reads the enemy's name from here when its record begins.
    fight.m_boss = boss;
  }

  protected createFight({ replay: { otherMsg } }: ReplayArguments) {
    const fight = new VideoSeasonGuildBossFight();
    fight.setZoneModelId(otherMsg.zoneModelId, otherMsg.subModelId);
    return fight;
  }

  protected loadEnemies(fight: VideoSeasonGuildBossFight, otherMsg: OtherMsg) {
    const { SeasonBoss, m_bossHp, m_bossHpMax, m_bossAtk, m_bossDef } = otherMsg;
    H5Console.log(
      `The season's boss: life ${m_bossHp}/${m_bossHpMax}, attack ${m_bossAtk}, defence ${m_bossDef}`,
    );
    // Checked before the conversion, which needs the stored object.
    if (!SeasonBoss) throw new Error('It names no boss');
    this.loadTeam2(fight, VideoFightUtil.objToSglMonWithHpInfo(SeasonBoss));
  }
}

export class VideoAbyssFightAdapter extends VideoMonsterFightAdapter<VideoAbyssFight> {
  /**
   * The shared function as a field. It doesn't use `this`, so calling it through the adapter
   * changes nothing.
   */
  readonly loadTeam2Abyss = loadWave;

  protected createFight({ replay: { otherMsg } }: ReplayArguments) {
    const fight = new VideoAbyssFight();
    fight.setZoneModelId(otherMsg.zoneModelId, otherMsg.subModelId);
    return fight;
  }

  protected loadEnemies(fight: VideoAbyssFight) {
    // The fight already knows its floor, because `createFight` passed the sub zone as the floor's
    // number. If no position row is found and the last argument is undefined, the default of
    // `loadWave` puts the monsters at the usual point.
    this.loadTeam2Abyss(fight, fight.getAbyssCfg()?.q_monster, fight.getMonPosConfig());
  }
}

export class VideoGrabStatueFightAdapter extends VideoMonsterFightAdapter<
  VideoGrabStatueFight,
  StatueReplayArguments
> {
  protected createFight({ replay: { otherMsg }, title, strengthen }: StatueReplayArguments) {
    const fight = new VideoGrabStatueFight();
    // The record's own level goes first, then the caller's, then none. A recorded 0 is kept and
    // means a fight against a player; with nothing in the record and 3 from the caller, it is 3
    // and guardians are built.
    const level = otherMsg.strengthen ?? strengthen ?? NO_PROMOTION;
    fight.setTitle(title);
    fight.setZoneModelId(otherMsg.zoneModelId, otherMsg.subModelId, level);
    return fight;
  }

  protected loadEnemies(fight: VideoGrabStatueFight, { godInfos2, team2Pos }: OtherMsg) {
    // The level set in `createFight` decides where the enemies come from: the monster text of the
    // statue's promotion, or the second list of gods in the record.
    if (!fight.isPVP()) {
      loadWave(fight, fight.getMonster());
      return;
    }
    for (const [index, god] of VideoFightUtil.changeGodInfosFromObj(godInfos2).entries())
      appear(fight, TEAM_ENEMY, god, team2Pos?.[index] ?? index + 1);
  }
}

/**
 * No saved states are passed, so `loadGod` leaves nobody out for lack of hit points.
 */
function appear(fight: VideoMonsterFight, teamID: number, info: GodInfo, place: number) {
  const god = loadGod(fight, teamID, info, place);
  if (god) handleSingleGodDisplayEffect(god, fight, god.getX(), god.getZ(), teamID === TEAM_MY);
}

/**
 * Builds the first wave around the given point, and insists that it is complete.
 */
export function loadWave(fight: VideoMonsterFight, monsterInfo: string | undefined, point = USUAL_POINT) {
  const wave = firstWave(monsterInfo);
  if (!wave) throw new Error('Its monsters have no row');
  const built = loadTeam2(fight, wave.models, wave.level, wave.copyID, point.q_pos_x, point.q_pos_y, true);
  // Empty places don't count. For models 11, 0, 12 two monsters are expected, so a single built
  // one throws, as the ids after a gap would no longer fit the record.
  if (built.length < wave.models.filter(Boolean).length)
    throw new Error(`Group ${wave.groupID} can't be built`);
  return built;
}

// Importing the module is enough to make the three names known to the registry.
registerAdapter('videoSeasonGuildBoss', VideoSeasonGuildBossFightAdapter);
registerAdapter('videoAbyss', VideoAbyssFightAdapter);
registerAdapter('videoGrabStatue', VideoGrabStatueFightAdapter);
