import { H5Console } from '../framework/h5Console';
import { JQ_Map } from '../framework/jqMap';
import type { GodInfo } from '../protocol/godRecords';
import type { FightData } from './fighter/fightData';
import type { Player3D } from './fighter/player3D';

/** How a god's fighter is built. */
export class BuildGodParam {
  private static shared: Readonly<BuildGodParam> | undefined;

  /** Off for those who add bonuses first and apply the passive skills themselves. */
  hasPassiveSkill = true;

  static default(): Readonly<BuildGodParam> {
    return (BuildGodParam.shared ??= Object.freeze(new BuildGodParam()));
  }
}

export class FightObjectTag {}

/** Every enemy of the idle fight says whether it came with the boss. */
export class FightObjectTagHook extends FightObjectTag {
  fromBossFight = false;
}

/** One blow or one healing, for the statistics. */
export class FightRecord {
  static readonly TYPE_CURE = 0;
  static readonly TYPE_INJURE = 1;

  /** 0 for healing, anything else for damage. */
  type: number = FightRecord.TYPE_CURE;
  self: Player3D | null = null;
  /** -1 without a source. */
  selfPID = -1;
  target: Player3D | null = null;
  targetPID = -1;
  value = 0;
  /** Such damage doesn't count as the source's largest hit. */
  isPercentInjureFromTargetHp = false;
}

/** A fighter's running total. */
export class TempRecord {
  value = 0;
  /** Left out of the results. */
  clear = false;

  constructor(readonly player: Player3D) {}
}

/** A fighter's line in the results. Shares are of its team's total, from 0 to 1. */
export class ShowRecord {
  pID = 0;
  teamID = 0;
  isMainChar = false;
  godID: bigint | null = null;
  godInfo: GodInfo | null = null;
  monsterID = 0;
  monsterLevel = 0;
  injure = 0;
  injurePercent = 0;
  bearInjure = 0;
  bearInjurePercent = 0;
  cure = 0;
  curePercent = 0;
}

export class DieRecordSkillInfo {
  /** How often each passive skill was used, by the id of its row. */
  readonly skillUseCountDic = new JQ_Map<number, number>();
}

type Bonuses = FightData['geAttr'];

/** What a dead fighter leaves, from which it can be brought back. */
export class PlayerDieRecord {
  pID = 0;
  /** The fighter that it was itself brought back from, else its own id. */
  reliveSourcePID = 0;
  dieX = 0;
  dieZ = 0;
  teamID = 0;
  /** Its place in the team, which it takes again. */
  teamPos = 0;
  skillInfo = new DieRecordSkillInfo();
  geAttr!: Bonuses;
  geHolyAttr!: Bonuses;
  geAchieveAttr!: Bonuses;
  geStatueAttr!: Bonuses;
  geNormalAttr!: Bonuses;
  troopIndex = 0;
  monsterID = 0;
  monsterLevel = 0;
  monsterCopyID = 0;
  /** Null for a monster. */
  godInfo: GodInfo | null = null;
}

export class DieRecordUtil {
  /** The counts go on to the revived fighter, so that a skill's limit outlasts a death. */
  static makeSkillInfo(fighter: Player3D): DieRecordSkillInfo {
    const info = new DieRecordSkillInfo();
    const cpu = fighter.isDeleted ? null : fighter.getCPU();
    if (!cpu) {
      H5Console.log('The fighter was removed while the counts of its passive skills were being saved');
      return info;
    }
    for (const passive of cpu.getWaitStatusList()) {
      if (passive.getCount() > 0)
        info.skillUseCountDic.set(Number(passive.getSkills().q_id), passive.getCount());
    }
    return info;
  }
}

/** A fighter that takes over a part of another's damage. */
export class TransferInjureStruct {
  constructor(
    public transferTarget: Player3D,
    /** The share that is moved, of 10000. */
    public transferPer = 0,
    /** The share of that which the taker really bears, of 10000. */
    public bearPer = 0,
  ) {}
}

export class RefreshMonsterInfo {
  monsterID = 0;
  count = 0;
  copyID = 0;

  /** From "monster,count,copy". */
  static createFromString(text: string): RefreshMonsterInfo {
    const [monster, count, copy] = text.split(',');
    const info = new RefreshMonsterInfo();
    info.monsterID = Number(monster);
    info.count = Number(count);
    info.copyID = Number(copy);
    return info;
  }

  static createArrayFromString(text: string): RefreshMonsterInfo[] {
    return text === '' || text === '0' ? [] : text.split(';').map(RefreshMonsterInfo.createFromString);
  }
}

/** What the battle page shows of one of the player's gods. */
export interface GodCard {
  godInfo: GodInfo;
  hp: number;
  hpMax: number;
  /** One short of the maximum while the god may not cast. */
  sp: number;
  spMax: number;
  buffIcons: string[];
}

/** How many fighters of a team have each element, 1 to 5. */
export interface ElementCounts {
  get(element: number): number | null | undefined;
}

/** The troop bonuses of both teams, as the battle page shows them. */
export interface GodTroopDisplayData {
  dic1: ElementCounts | null;
  dic2: ElementCounts | null;
  team1PicUrl: string;
  team2PicUrl: string;
}
