import { D3Const } from '../../d3/core/d3Const';
import { DelayCore, DelayTask } from '../../d3/core/delayCore';
import { WSTimer } from '../../d3/core/wsTimer';
import { q_god } from '../../data/config/godTables';
import type { GodWarChooseData } from '../../data/gods/godWarChooseData';
import { AssistKey } from '../../data/nodes/gods/assisGodsDataNode';
import { warpChooseGodInfos } from '../../data/troops/fightingGods';
import { H5Console } from '../../framework/h5Console';
import { services } from '../../framework/services';
import { guarded } from '../../platform/report';
import type { GodInfo } from '../../protocol/godRecords';
import type { BaseFight } from '../base/baseFight';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { GodBuilder } from '../fighter/godBuilder';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { BuildGodParam } from '../records';
import { CopyUtil } from '../zone/copyUtil';
import { afterStretchedTime, beginFightAfter } from './fightEnterUtil';
import { FightPrepareInput, FightPrepareUtil, type HallowAttributes } from './fightPrepareUtil';
import { DisplayEffect, handleGodsPos, loadNextGodCloth } from './godPlacing';

type Hallow = HallowAttributes | null | undefined;

/** What an enemy player has that makes his troop stronger. */
export interface EnemyBonuses {
  guanzhiLv?: number;
  hallowAttr?: Hallow;
  titleModelId?: number;
  titleId?: number;
}

const FULL_TROOP = 5;
const ENEMY_FSM_DELAY = 6000;
/** The enemy's leader has the first place. */
const FIRST_FOLLOWER = 2;

/** Leads both teams into a fight. Each mode's adapter goes on from here, and brings its own `makeFight`. */
export class BaseFightAdapter {
  static readonly handleGodElementAttr = FightPrepareUtil.applyElementAttr;
  static readonly handleGodHallowAttr = FightPrepareUtil.applyHallowAttr;
  static readonly handleAchieveAttr = FightPrepareUtil.applyRights;
  static readonly handleStatueAttr = FightPrepareUtil.applyStatueAttr;
  static readonly handleTitleAttr = FightPrepareUtil.applyTitleAttr;
  static readonly handleGodsPos = handleGodsPos;
  static readonly loadNextGodCloth = loadNextGodCloth;

  showUIDoor() {
    fightScreen.showDoor();
  }
  hideUIDoor() {
    fightScreen.hideDoor();
  }
  onHideUIDoorOver() {}
  onCustomCameraAction(_fight: BaseFight) {}
  onGetDisplayEffect(): number {
    return DisplayEffect.inTurn;
  }
  /** From the scene's arrival until the fight begins, in stretched time: see `beginFightAfter`. */
  onGetBeginFightDelay(): number {
    return D3Const.INIT_FSM_DELAY;
  }

  /** The usual way into a fight: door, scene, the player's gods and dragons, and the start. */
  autoLoadAndEnterFight(
    fight: BaseFight,
    troop: { readonly gods: readonly bigint[]; readonly assistKey?: string },
    hallowAttr: Hallow,
    scaleByGameSpeed = false,
  ) {
    const enter = () => {
      // whatever goes wrong here, the door opens
      guarded("the entry of the player's gods", () => {
        const choices = warpChooseGodInfos(troop.gods, troop.assistKey ?? AssistKey.mercenary);
        const effect = this.onGetDisplayEffect();
        BaseFightAdapter.godEnter(
          fight,
          choices,
          D3Const.INIT_FSM_DELAY,
          effect,
          hallowAttr,
          scaleByGameSpeed,
        );
        fight.bars.setAllHpBarAlpha(0);
      });
      this.hideUIDoor();
      this.onHideUIDoorOver();
      this.onCustomCameraAction(fight);
      letDragonsEnter(fight);
      beginFightAfter(this.onGetBeginFightDelay(), fight);
    };
    this.showUIDoor();
    fight.scene.awaitForSceneLoaded(enter, () => this.hideUIDoor());
  }

  /** The player's gods appear, and begin to act after `delay` milliseconds of real time, or so many times the game's speed. */
  static godEnter(
    fight: BaseFight,
    choices: readonly GodWarChooseData[],
    delay: number,
    displayEffect: number,
    hallowAttr: Hallow,
    scaleByGameSpeed = false,
  ): Player3D[] {
    const gods = enterWithHonours(fight, choices, displayEffect, hallowAttr);
    afterRealTime(scaleByGameSpeed ? delay * WSTimer.getGameSpeed() : delay, fight, () => {
      if (!fight.rules.disableAutoFSM) fight.onStandardInitFSM();
      if (!fight.rules.disableTeam1FSM) letAct(gods);
    });
    return gods;
  }

  /** The same for the idle fight. A quick entry waits only for as many gods as there are. */
  static godEnterHook(
    fight: BaseFight,
    choices: readonly GodWarChooseData[],
    quick: boolean,
    displayEffect: number,
    troopIndex: number,
  ): Player3D[] {
    fight.hallows.m_troopIndex = troopIndex;
    const gods = enterWithHonours(fight, choices, displayEffect, CopyUtil.getHallowAttr(troopIndex));
    const whole = D3Const.INIT_FSM_DELAY * WSTimer.getGameSpeed();
    const isInstant = displayEffect === DisplayEffect.none || displayEffect === DisplayEffect.together;
    const delay = quick ? (whole / FULL_TROOP) * gods.length : whole;
    afterRealTime(isInstant ? 1 : delay, fight, () => {
      fight.onStandardInitFSM();
      letAct(gods);
    });
    return gods;
  }

  /** Builds team 1, with all its bonuses, and places it. */
  static handleGodInfos(
    fight: BaseFight,
    choices: readonly GodWarChooseData[],
    displayEffect: number,
    hallowAttr: Hallow,
    titleModelId: number,
    titleId: number,
  ): Player3D[] {
    const gods: Player3D[] = [];
    for (const { godInfo, pos, troopIndex } of choices) {
      const god = godInfo && buildWithoutPassives(fight, godInfo, pos, TEAM_MY);
      if (!god) continue;
      god.getFightData().troopIndex = troopIndex ?? 0;
      gods.push(god);
    }
    const guanzhiLv = services.data.CharactorInfo?.guanzhiLv;
    prepareGods(gods, { hallowAttr, guanzhiLv, titleModelId, titleId });
    const { x, z } = fight.scene.getMainCharBeginPos();
    handleGodsPos(gods, displayEffect, x, z);
    return gods;
  }

  /** The enemy's gods gather around their leader, who is built already. He comes last in the result. */
  enemyGodEnterScene(
    fight: BaseFight,
    godInfos: readonly GodInfo[],
    startFSM: boolean,
    leader: Player3D,
    bonuses: EnemyBonuses = {},
  ): Player3D[] {
    const gods = this.handleEnemyGodInfos(fight, godInfos, leader);
    gods.push(leader);
    if (startFSM) afterStretchedTime(ENEMY_FSM_DELAY * WSTimer.getGameSpeed(), fight, () => letAct(gods));
    prepareGods(gods, bonuses);
    return gods;
  }

  handleEnemyGodInfos(fight: BaseFight, godInfos: readonly GodInfo[], leader: Player3D): Player3D[] {
    const gods = godInfos.flatMap(
      (info, index) => buildWithoutPassives(fight, info, index + FIRST_FOLLOWER, TEAM_ENEMY) ?? [],
    );
    handleGodsPos([...gods], DisplayEffect.inTurn, leader.getX(), leader.getZ());
    return gods;
  }
}

/** Facing the other side. A god who can't be built is left out, with a line in the log. */
export function buildWithoutPassives(fight: BaseFight, info: GodInfo, position: number, teamID: number) {
  if (!q_god.find(info.modelId)) {
    H5Console.error(`The god model ${info.modelId} has no row: he stays out of the fight`);
    return null;
  }
  const options = new BuildGodParam();
  options.hasPassiveSkill = false;
  let god: Player3D | null = null;
  guarded(`the building of god ${info.modelId}`, () => {
    god = GodBuilder.buildGod(fight, info, position, teamID, options);
    if (teamID === TEAM_MY) god?.motion.setAngleForTeam1();
    else god?.motion.setAngleForTeam2();
  });
  return god as Player3D | null;
}

/** Bonuses first: passive skills work on what they have added. */
export function prepareGods(gods: readonly Player3D[], bonuses: EnemyBonuses) {
  addBonuses(gods, bonuses);
  for (const god of gods) god.appleCPUPassiveSkill();
}

export function addBonuses(gods: readonly Player3D[], bonuses: EnemyBonuses) {
  const input = new FightPrepareInput(bonuses.titleId ?? 0);
  input.gods = gods;
  input.hallowAttrDic = bonuses.hallowAttr ?? null;
  input.guanzhiLv = bonuses.guanzhiLv ?? 0;
  input.titleModelId = bonuses.titleModelId ?? 0;
  FightPrepareUtil.applyAttrAuto(input);
}

export function letAct(gods: readonly Player3D[]) {
  for (const god of gods) if (!god.isDeleted) god.mind.initLogicFSM();
}

function enterWithHonours(
  fight: BaseFight,
  choices: readonly GodWarChooseData[],
  displayEffect: number,
  hallow: Hallow,
) {
  const title = services.data.CharactorInfo?.titleId ?? 0;
  return BaseFightAdapter.handleGodInfos(
    fight,
    choices,
    displayEffect,
    hallow,
    services.data.grabStatue.getMyTitleId(),
    title,
  );
}

export function letDragonsEnter(fight: BaseFight) {
  const dragons = services.data.DragonNode.getData().getFightDragons();
  fight.field.getDragonFightManager().onRestartFight();
  fight.field.getDragonFightManager().team1DragonEnter(dragons);
  fightScreen.page.dragonSkill.hideAll();
  fightScreen.page.dragonSkill.setMySkill(dragons);
}

function afterRealTime(ms: number, fight: BaseFight, run: () => void) {
  DelayCore.Instance.add(new DelayTask(ms, run, { alive: () => !fight.isDeleted }));
}
