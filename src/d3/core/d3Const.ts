import { D3ProtoManager } from '../../data/config/d3ProtoManager';
import { q_mapbase } from '../../data/config/monsterTables';
import { q_ani_time } from '../../data/config/skillTables';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import {
  getDisposeResGod,
  getDisposeResImpl,
  getDisposeResMap,
  getDisposeResOther,
  getDisposeResSkill,
} from '../res/disposeLists';
import { getClothNameGod, getClothNameMonster } from '../res/resourceNames';

/** The columns of `q_ani_time`, by kind. */
const ANI_TIME_FIELDS = [
  'q_atk1',
  'q_atk1_lock',
  'q_atk2',
  'q_atk2_lock',
  'q_atk3',
  'q_atk3_lock',
  'q_skill3',
  'q_spatk1',
  'q_spatk1_lock',
  'q_spatk2',
  'q_spatk2_lock',
  'q_spatk3',
  'q_spatk3_lock',
  'q_sp1',
  'q_sp2',
  'q_sp3',
  'q_strike',
  'q_strikeup',
  'q_atk1_interval',
  'q_atk2_interval',
  'q_atk3_interval',
  'q_spatk1_interval',
  'q_spatk2_interval',
  'q_spatk3_interval',
  'q_skill3_interval',
  'q_sp1_interval',
  'q_sp2_interval',
  'q_sp3_interval',
] as const;

/** Milliseconds of an action of a model without times of its own. */
const UNKNOWN_ANI_TIME = 500;

/** Fixed numbers and names of fights. Lengths are in units of the scene, times in milliseconds. */
export class D3Const {
  /** From a fight's entry until its fighters act. Whoever waits says by which clock: the gods often act first. */
  static readonly INIT_FSM_DELAY = 2500;
  static readonly INIT_FSM_DELAY_SORT = 2000;
  /** From a fight's decision until its end. */
  static readonly OVER_FIGHT_DELAY = 2000;

  static readonly ENEMY_BEGIN_X = 6;
  static readonly ENEMY_BEGIN_Z = -20;
  /** In boss fights. */
  static readonly ENEMY_BEGIN_Z_16 = -16;
  static readonly FIRST_PLAYER_OFFSET_X = -6;
  static readonly FIRST_PLAYER_OFFSET_Z = 20;
  /** Whoever stands at this x or beyond isn't in the fight yet: camera and dragons pass him over. */
  static readonly PLAYER_FIGHT_X = 150;
  static readonly moveSpeed = 13;
  /** Levels that a reincarnation counts for. */
  static readonly ReincarnateLvTo = 330;
  static readonly ARENA_MAP = '0420';
  static readonly VIDEO_DOOR_TIPS_KEY = 812;

  static readonly BIT_1 = 1;
  static readonly BIT_2 = 2;
  static readonly BIT_3 = 4;
  static readonly BIT_4 = 8;
  static readonly R_BIT_1 = ~1;
  static readonly R_BIT_2 = ~2;
  static readonly R_BIT_3 = ~4;
  static readonly R_BIT_4 = ~8;

  static readonly SkillType0 = 0;
  static readonly SkillType1 = 1;
  static readonly SkillType2 = 2;
  static readonly SkillType3 = 3;
  static readonly SkillType4 = 4;
  static readonly SkillType5 = 5;
  static readonly SkillType6 = 6;
  static readonly SkillType7 = 7;
  static readonly EffPos1 = 1;
  static readonly EffPos2 = 2;
  static readonly EffPos3 = 3;
  static readonly EffPos4 = 4;
  static readonly monsterType1 = 1;
  static readonly monsterType2 = 2;
  static readonly monsterType3 = 3;
  static readonly monsterType4 = 4;
  static readonly job1 = 1;
  static readonly job2 = 2;
  static readonly job3 = 3;
  static readonly job4 = 4;
  static readonly job5 = 5;

  static readonly itemIDGold = -1;
  static readonly itemIDExp = -4;
  static readonly itemIDGodExp = -12;
  /** Kinds of buffs that cost hit points over time. */
  static readonly DEBUFF_CUT_HP_BTYPE: readonly number[] = [1, 2, 7];

  // what doesn't count in fights against the game
  static readonly DISABLE_ELEMENT_ATTR_ON_PVE: boolean = false;
  static readonly DISABLE_ARM_ATTR_ON_PVE: boolean = false;
  static readonly DISABLE_TALENT_ATTR_ON_PVE: boolean = false;
  static readonly DISABLE_SKIN_ATTR_ON_PVE: boolean = true;
  static readonly BASE_REDUCE_TO_HPMAX: boolean = true;
  static readonly OPEN_TEST_JQALIGHT: boolean = false;

  /** The hit spark that all share; it never leaves the pools. */
  static readonly InjureEffectName = 'injure';
  static readonly ShadowName = 'shadow';
  static readonly DragonShadowName = 'DragonShadow';
  static readonly DragonAreaEff = 'zijinglong_204';
  static readonly DieEffect = 'SceneEffect_Die3';
  static readonly SceneEffectGodDisplay = 'UIEffect_birth0';
  static readonly SceneEffectGodDisplay2 = 'SceneEffect_GodDisplay2';
  static readonly SceneEffectGodOut = 'SceneEffect_GodOut';
  static readonly SceneEffectGodSmallOut = 'SceneEffect_GodDisplayL';
  static readonly UIEffect_DropItemLight = 'UIEffect_DropItemLight';
  static readonly mouseMoveTargetEffect = 'UIEffect_MoveTarget';
  static readonly mouseMoveClickTarget = 'SceneEffect_ClickTarget';
  /** The lucky cat of the guild tree. */
  static readonly clothNameZhaoCaiMao = 'zhaocaimao';
  /** Names a skill without an effect. */
  static readonly normalAttackName = 'normalattack';
  static readonly bigSkillName = 'bigskill';

  static readonly KTX = '.ktx';
  static readonly PVR = '.pvr';
  static readonly JPG = '.jpg';
  static readonly PNG = '.png';

  // what `getAniTime` can be asked for
  static readonly ANI_TIME_ATK1 = 0;
  static readonly ANI_TIME_ATK1_LOCK = 1;
  static readonly ANI_TIME_ATK2 = 2;
  static readonly ANI_TIME_ATK2_LOCK = 3;
  static readonly ANI_TIME_ATK3 = 4;
  static readonly ANI_TIME_ATK3_LOCK = 5;
  static readonly ANI_TIME_SKILL3 = 6;
  static readonly ANI_TIME_SPATK1 = 7;
  static readonly ANI_TIME_SPATK1_LOCK = 8;
  static readonly ANI_TIME_SPATK2 = 9;
  static readonly ANI_TIME_SPATK2_LOCK = 10;
  static readonly ANI_TIME_SPATK3 = 11;
  static readonly ANI_TIME_SPATK3_LOCK = 12;
  static readonly ANI_TIME_SP1 = 13;
  static readonly ANI_TIME_SP2 = 14;
  static readonly ANI_TIME_SP3 = 15;
  static readonly ANI_TIME_STRIKE = 16;
  static readonly ANI_TIME_STRIKE_UP = 17;
  static readonly ANI_TIME_ATK1_INTERVAL = 18;
  static readonly ANI_TIME_ATK2_INTERVAL = 19;
  static readonly ANI_TIME_ATK3_INTERVAL = 20;
  static readonly ANI_TIME_SPATK1_INTERVAL = 21;
  static readonly ANI_TIME_SPATK2_INTERVAL = 22;
  static readonly ANI_TIME_SPATK3_INTERVAL = 23;
  static readonly ANI_TIME_SKILL3_INTERVAL = 24;
  static readonly ANI_TIME_SP1_INTERVAL = 25;
  static readonly ANI_TIME_SP2_INTERVAL = 26;
  static readonly ANI_TIME_SP3_INTERVAL = 27;
  static readonly ANI_TIME_MAX = 27;

  static readonly getDisposeResImpl = getDisposeResImpl;
  static readonly getDisposeResSkill = getDisposeResSkill;
  static readonly getDisposeResGod = getDisposeResGod;
  static readonly getDisposeResMap = getDisposeResMap;
  static readonly getDisposeResOther = getDisposeResOther;
  static readonly getClothNameGod = getClothNameGod;
  static readonly getClothNameMonster = getClothNameMonster;

  /** How long an action of a god's model takes. */
  static getAniTime(modelId: number, kind: number): number | undefined {
    if (!(kind in ANI_TIME_FIELDS)) return undefined;
    const times = q_ani_time.find(modelId);
    return times ? times[ANI_TIME_FIELDS[kind]] : UNKNOWN_ANI_TIME;
  }

  /** Hides the parts of a model that only its big skill shows. */
  static defaultModelHide(root: Sprite3D, model = root.name) {
    if (model !== 'M_nezha_5' && model !== 'M_nezha@pf1_5') return;
    const body = root.getChildByName('nezha_h') ?? root.getChildByName('nezha_pf');
    for (const name of ['d2', 'd', 'j', 'j2', 'sh']) {
      const part = body?.getChildByName(name);
      if (part) part.active = false;
    }
  }

  /** Models whose actions would look broken in between. */
  static isNoCrossFade(name: string): boolean {
    return name === 'M_nvwa_5' || name === 'M_nvwa@pf1_5';
  }

  /** Models that keep the material of their file: none so far. */
  static donotChangeUnlitMaterial(_name: string): boolean {
    return false;
  }

  /** The scene of the idle fight that an account without a character sees. */
  static getNoCharHookFightSceneResName(): string | null {
    const map = preloads(1).at(-1);
    return q_mapbase.find(map)?.modelId ?? null;
  }

  /** The gods of that fight. */
  static getNoCharHookGodModelIDList(): number[] {
    return preloads(2);
  }
}

/** Ids of a kind of resource to load ahead, in the order of the table's keys. */
function preloads(kind: number): number[] {
  const rows = [...D3ProtoManager.Instance.getq_d3_preloadProtos().values()];
  return rows.filter(row => Number(row.q_res_type) === kind).map(row => Number(row.q_res_id));
}
