import {
  q_d3_preload,
  q_d3_wxcache_map,
  q_expedition_mon_build,
  q_god_default_skin,
  q_guide_bubble,
  q_hook_mon_build,
  q_lvattr_base,
  q_mapbase,
  q_mgroup,
  q_model_effect_pos,
  q_monster_model,
  q_monster_pos_cfg,
  q_sglzone_mon_factor,
  q_stand_pos,
} from './monsterTables';
import {
  q_account_lvpre,
  q_ani_time,
  q_buffinfo,
  q_buffs,
  q_buffs_t,
  q_dragon_fight,
  q_fight_enhance,
  q_godskill,
  q_holy_skill_t,
  q_lvpre,
  q_skill_anievent,
  q_skill_atkevent,
  q_skill_bullet,
  q_skill_cautionboxevent,
  q_skill_display,
  q_skill_effectevent,
  q_skill_moveevent,
  q_skill_shakeevent,
  q_skill_totemevent,
  q_skills,
  q_soundevent,
} from './skillTables';
import type { Id } from './table';

/** What fights and their 3D show read from tables. */
export class D3ProtoManager {
  static readonly Instance = new D3ProtoManager();

  // monsters, maps and places
  readonly monsterGroupProtos = q_mgroup;
  readonly getMonsterGroupProto = q_mgroup.find;
  readonly getMapMonPosProto = q_monster_pos_cfg.find;
  readonly getHookMonBuildProto = q_hook_mon_build.find;
  readonly getExpeditionMonBuildProto = q_expedition_mon_build.find;
  readonly getQStandPos = q_stand_pos.find;
  readonly getQLvattrBaseProto = q_lvattr_base.find;
  readonly getQMonsterModelProto = q_monster_model.find;
  readonly getQSglzoneMonFactorProto = q_sglzone_mon_factor.find;
  readonly getQMapbaseProto = q_mapbase.find;
  readonly getQInstanceSmartTextProtos = () => q_guide_bubble;

  // skills and buffs
  readonly getSkillsProto = q_skills.find;
  readonly getHolySkillTProto = q_holy_skill_t.find;
  readonly getBuffsProto = q_buffs.find;
  readonly getBuffsTProto = q_buffs_t.find;
  readonly getBuffInfoProto = q_buffinfo.find;
  readonly getGodSkillProto = q_godskill.find;
  readonly getQDragonFight = q_dragon_fight.find;
  readonly getQFightEnahnce = q_fight_enhance.find;
  readonly getQLvpre = q_lvpre.find;
  readonly getQLvpreProtos = () => q_lvpre;
  readonly getQAccountLvpre = q_account_lvpre.find;

  // how it looks
  readonly skillDisplayProtos = q_skill_display;
  readonly getSkillDisplayProto = q_skill_display.find;
  readonly getModelEffectPos = q_model_effect_pos.find;
  readonly getGodDefaultSkin = q_god_default_skin.find;
  readonly getQSkillAnieventProtos = q_skill_anievent.find;
  readonly getq_skill_atkeventProtos = q_skill_atkevent.find;
  readonly getq_skill_effecteventProtos = q_skill_effectevent.find;
  readonly getq_skill_moveeventProtos = q_skill_moveevent.find;
  readonly getq_soundeventProtos = q_soundevent.find;
  readonly getq_skill_bulletProtos = q_skill_bullet.find;
  readonly getq_skill_totemProtos = q_skill_totemevent.find;
  readonly getq_skill_cautionboxProtos = q_skill_cautionboxevent.find;
  readonly getq_skill_shakeProtos = q_skill_shakeevent.find;
  readonly getq_ani_timeProtos = q_ani_time.find;
  readonly getq_d3_preloadProtos = () => q_d3_preload;
  readonly getq_d3_wxcache_mapProtos = () => q_d3_wxcache_map;
  readonly getq_d3_wxcache_mapProtosValues = () => q_d3_wxcache_map.values();

  getQStandPosByPeopleNum(count: number) {
    return q_stand_pos.values().find(row => row.q_people_num === count);
  }

  getMonsterStars(level: Id): number | undefined {
    return q_lvattr_base.find(level)?.q_Star;
  }
}
