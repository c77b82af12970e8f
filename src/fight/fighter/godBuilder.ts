/*
 * Builds a fighter from a hero's record and later brings it up to date when the hero's skin or
 * growth changes. `buildGod` is the full path: it has `buildGodWithInfo` assemble the fighter,
 * gives it a place, applies passive skills and hands it to the fight. Building and re-dressing
 * share `handleCloth`, which chooses a model without putting it on; `dressTryOnCloth` does that as
 * a separate step. Building and growth share `maxHpOf`, so both reckon hit points in the same way.
 */
import { D3Cfg } from '../../d3/core/d3Cfg';
import { D3Const } from '../../d3/core/d3Const';
import { skinEffectIds } from '../../d3/object/skinModule';
import { GetGodModelDisplayId } from '../../d3/ui/godLook';
import { q_skin } from '../../data/config/godLookTables';
import { type God, q_god } from '../../data/config/godTables';
import { q_god_default_skin } from '../../data/config/monsterTables';
import { getQualityColor } from '../../data/text/godStars';
import type { GodInfo } from '../../protocol/godRecords';
import type { BaseFight } from '../base/baseFight';
import { TEAM_MY } from '../constants';
import { BuildGodParam } from '../records';
import { CPUBaseTS } from '../rules/control/cpuBaseTS';
import { getAbility } from '../rules/util/attributeBonus';
import { StateMachineBuilder } from './animation/stateMachineBuilder';
import { DynamicFormation } from './dynamicFormation';
import { FightDataGetterGod } from './getters/fightDataGetterGod';
import { Player3D } from './player3D';

/** Where a hero waits, out of sight, until it is given its place. */
const PARKING_X = -999;

/** Turns the data of a hero into a fighter. */
export class GodBuilder {
  /** The fighter is in the fight. Unless it leads, the caller has yet to place it; and to dress it, if it is the player's. */
  static buildGod(
    fight: BaseFight,
    info: GodInfo,
    teamPos: number,
    teamID: number,
    options?: BuildGodParam,
  ): Player3D;
  static buildGod(
    fight: BaseFight,
    info: GodInfo | null | undefined,
    teamPos: number,
    teamID: number,
    options?: BuildGodParam,
  ): Player3D | null;
  static buildGod(
    fight: BaseFight,
    info: GodInfo | null | undefined,
    teamPos: number,
    teamID: number,
    options = BuildGodParam.default(),
  ): Player3D | null {
    // No record gives null and leaves the fight untouched, which lets callers pass an empty slot
    // straight in.
    if (!info) return null;
    const god = GodBuilder.buildGodWithInfo(fight, info, teamID);
    // The first hero built for the player's team becomes the main one and stands at the scene's
    // starting point, moved by its place in the formation. Later heroes of that team skip this.
    if (teamID === TEAM_MY && !fight.gods.getMainGod()) {
      fight.gods.setMainGod(god);
      const start = fight.scene.getMainCharBeginPos();
      const { x, z } = DynamicFormation.getTeam1Pos(start.x, start.z, teamPos);
      god.setPosition(x, 0, z);
      god.setAngle(fight.scene.getMainCharBeginAngle());
    }
    god.teamPos = teamPos;
    // This overrides any position set above: whoever is not the living leader is parked, whichever
    // team it belongs to.
    if (god !== fight.gods.getAliveLeader()) god.setPosition(PARKING_X, 0, 0);
    if (options.hasPassiveSkill) god.appleCPUPassiveSkill();
    if (teamID === TEAM_MY) god.look.getFootLight().showTeam1Light();
    else god.look.dressTryOnCloth();
    // Comes last, so the fight receives a fighter that already has its place in the team and its
    // passive skills.
    fight.addPlayer(god);
    return god;
  }

  /** Neither placed nor added to the fight. Throws for a model that has no row. */
  static buildGodWithInfo(fight: BaseFight, info: GodInfo, teamID: number): Player3D {
    const { modelId } = info;
    const row = q_god.find(modelId);
    // Checked before a `Player3D` is made or an ID is drawn, so a failed build leaves nothing
    // behind.
    if (!row) throw new Error(`构建天神找不到配置 modelId:${modelId} 天神表长度:${q_god.values().length}`);
    const god = new Player3D(fight);
    god.pID = fight.field.getPlayerManager().getNextID();
    const getter = new FightDataGetterGod(god);
    // Must come before `getInitAngle` below, which reads the hero's row and abilities through the
    // identity.
    god.identity.setGodInfo(info);
    god.fightDataGetter = getter;
    god.setName(row.q_name);
    god.setNameColor(getQualityColor(info.starCnt));

    const data = god.getFightData();
    data.tsModelID = modelId;
    god.identity.initBattleSkill(modelId);
    data.tsLongID = info.godId;
    god.health.setHpData(maxHpOf(info, fight));
    god.anger.setSpData(row.q_maxAnger);
    // The maximum is set first, then the starting value.
    god.anger.setSp(getter.getInitAngle());
    god.anger.setSpAdd(row.q_angerSpeed);

    god.motion.setStateMachine(StateMachineBuilder.buildStateMachine(god));
    god.setCPU(new CPUBaseTS(modelId).setPlayer(god));
    GodBuilder.handleCloth(god, info, row);
    god.motion.setMoveSpeed(D3Const.moveSpeed);
    god.look.getAvatarRenderer()?.setClothBaseColor(1, 1, 1);
    god.teamID = teamID;
    god.init();
    return god;
  }

  /** Chooses the model and its effects. A skin without a row counts as none. */
  static handleCloth(god: Player3D, info: GodInfo, row: God) {
    const skin = skinOf(info);
    god.look.tryOnCloth(skin ? D3Cfg.getSkinModelName(skin, false) : D3Const.getClothNameGod(row));
    // The effect falls back to the model's default skin when the hero wears none. If neither has a
    // row, the effect is not touched.
    const look = skin ?? q_god_default_skin.find(info.modelId);
    if (look) god.look.getSkinModule().setSkinEffect(skinEffectIds(look.q_effect1_scene));
  }

  /**
   * A model without a row leaves the fighter dressed as it was, where `buildGodWithInfo` would
   * throw. The old model comes off before the new one is chosen and put on.
   */
  static updatePlayerSkin(god: Player3D, info: GodInfo) {
    const row = q_god.find(info.modelId);
    if (!row) return;
    god.look.undressCloth();
    GodBuilder.handleCloth(god, info, row);
    god.look.dressTryOnCloth();
  }

  /** After the hero has grown. The dead stay dead. */
  static updateGodPlayer(god: Player3D, info: GodInfo) {
    // Read before the new hit points are set, since those could change the answer.
    const wasDead = god.isDie();
    god.identity.setGodInfo(info);
    god.health.setHpData(maxHpOf(info, god.getFight()));
    god.appleCPUPassiveSkill();
    // A living hero is filled up to the new maximum, whatever it had lost. The maximum is read
    // after the passive skills are applied, so whatever they change in it counts.
    god.health.setHp(wasDead ? 0 : god.health.getHpMax());
  }

  /** The model that the hero would wear. */
  static getRealCloth(info: GodInfo): string {
    const skin = skinOf(info);
    return skin ? D3Cfg.getSkinModelName(skin, false) : GetGodModelDisplayId(info.modelId);
  }
}

const skinOf = (info: GodInfo) => (info.skinModelId ? q_skin.find(info.skinModelId) : undefined);
/**
 * Depends on the kind of fight, so the same hero can have different hit points in PVE and
 * elsewhere.
 */
const maxHpOf = (info: GodInfo, fight: BaseFight) => Number(getAbility(info, fight.rules.isPVEFight).maxHp);
