/*
 * Stores the record or table row behind a fighter and derives its god, ability and body radius
 * from them. Most setters only store, and the god's row is looked up anew at each call, so answers
 * follow whatever was set last. A monster can also be given a record of the heroes' kind, built
 * from its row and level, which therefore have to be set before.
 */
import { q_globalcfg } from '../../data/config/globalProto';
import { type God, q_god } from '../../data/config/godTables';
import { q_lvattr_base, type q_monster_model } from '../../data/config/monsterTables';
import { q_godskill } from '../../data/config/skillTables';
import type { Row } from '../../data/config/table';
import { H5Console } from '../../framework/h5Console';
import { GodInfo } from '../../protocol/godRecords';
import type { PlayerAbilityInfo } from '../../protocol/roleRecords';
import { getAbility } from '../rules/util/attributeBonus';
import type { Player3D } from './player3D';

const COLLIDER_RANGE_VALUE = 1000602;
const USUAL_COLLIDER_RANGE = 1.2;

export type MonsterRow = Row<typeof q_monster_model>;

/** Whom a fighter was built from: a hero's record, or a monster's row with its levels. */
export class FighterIdentity {
  /** The skills of the fighter's model. */
  m_battleSkill: Row<typeof q_godskill> | undefined;

  private m_godInfo: GodInfo | null = null;
  private m_monsterCfg: MonsterRow | null = null;
  private m_monsterAccountLevel = 0;
  private m_monsterLevel = 1;
  private m_monsterCopyID = 1;

  constructor(private readonly fighter: Pick<Player3D, '_fight' | 'teamPos' | 'getFightData'>) {}

  setGodInfo(info: GodInfo | null) {
    this.m_godInfo = info;
  }

  getGodInfo(): GodInfo | null {
    return this.m_godInfo;
  }

  /** Of a monster: the god that it stands for. */
  getGodCfg(): God | undefined {
    const { tsModelID } = this.fighter.getFightData();
    // The model in the fight data goes first, then the monster's god, then the record's. With `||`
    // an id of 0 counts as not set and passes on to the next.
    return q_god.find(tsModelID || this.m_monsterCfg?.q_addgod || this.m_godInfo?.modelId);
  }

  getAbility(): PlayerAbilityInfo | null {
    return this.m_godInfo && getAbility(this.m_godInfo, this.fighter._fight.rules.isPVEFight);
  }

  safeGetReincarnateLv(): number {
    return this.m_godInfo?.reincarnateLv ?? 0;
  }

  initBattleSkill(modelId: number) {
    this.m_battleSkill = q_godskill.find(modelId);
  }

  setMonsterCfg(row: MonsterRow) {
    this.m_monsterCfg = row;
  }

  getMonsterCfg(): MonsterRow | null {
    return this.m_monsterCfg;
  }

  setMonsterLevel(level: number) {
    this.m_monsterLevel = level;
  }

  getMonsterLevel(): number {
    return this.m_monsterLevel;
  }

  setMonsterCopyID(id: number) {
    this.m_monsterCopyID = id;
  }

  getMonsterCopyID(): number {
    return this.m_monsterCopyID;
  }

  setAccountLevelMonster(level: number) {
    this.m_monsterAccountLevel = level;
  }

  getAccountLevelMonster(): number {
    return this.m_monsterAccountLevel;
  }

  getColliderRangeFromCfg(): number {
    const monster = this.m_monsterCfg;
    // The scale is in percent: a radius of 2 at scale 150 gives 3. Without a monster row the
    // factor is 1, so the god's radius alone decides.
    const radius = monster ? (monster.q_body_r * monster.q_scale) / 100 : 1;
    return radius * (this.getGodCfg()?.q_body_r ?? 1);
  }

  /** The radius of the body. */
  getColliderRange(): number {
    const radius = this.getColliderRangeFromCfg();
    // A radius of 0 falls through to the global setting, and to the constant if that row is absent
    // too.
    if (radius) return radius;
    const row = q_globalcfg.find(COLLIDER_RANGE_VALUE);
    if (row) return Number(row.q_val);
    H5Console.warn("can't find global data colliderRange in 1000602!!!");
    return USUAL_COLLIDER_RANGE;
  }

  /** Lets a monster be listed like a hero. */
  buildMonsterGodInfo() {
    const level = this.m_monsterLevel;
    // The place in the team serves as id. Stars come from the level's row, else from the god's
    // initial stars, else 0; a 0 in the level's row is kept. The god is looked up before the new
    // record replaces the old one.
    this.m_godInfo = new GodInfo({
      godId: BigInt(this.fighter.teamPos),
      modelId: this.m_monsterCfg?.q_addgod ?? 0,
      level,
      starCnt: q_lvattr_base.find(level)?.q_Star ?? this.getGodCfg()?.q_initStar ?? 0,
    });
  }
}
