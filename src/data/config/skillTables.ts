import { num, table, txt } from './table';

/** Skills as fights play them. Hallows and dragons write into these rows. */
export const q_skills = table('q_skills', {
  q_id: num,
  q_type: num,
  /** The status that the skill sets, 0 for none. */
  q_main_effect: num,
  q_condition: txt,
  q_condition_target: txt,
  /** "skill;skill" */
  q_conditionskill: txt,
  /** Chance, of 10000. */
  q_conditionP: num,
  /** "skill;skill", or "" or "0" */
  q_lowRank: txt,
  q_skill_target: num,
  /** Milliseconds. */
  q_cd: num,
  /** "" or "0" for no limit */
  q_limit: txt,
  /** Milliseconds between two runs of a timed passive skill. */
  q_ratio: num,
  /** 1 fixed, 2 base x value / 10000 taken down, 3 base x value */
  q_effectFormula: num,
  q_fixed: num,
  /** Whose value the base is (`ValueSubject`), and which (`valueTypes.ts`). */
  q_valueObject: num,
  q_valueType: num,
  /** "{self.hp/self.hpMax<0.5};{target.job=2}": all must hold. */
  q_if: txt,
  /** "buff;buff", for the status that adds buffs */
  q_buffIds: txt,
  /** "{command:value|value,command:value};{...}" */
  q_doScript: txt,
  /** The row of `q_skill` that grows with this skill. */
  q_growSID: num,
});

/** Fills `q_skills` rows with the values that a hallow skill has reached. */
export const q_holy_skill_t = table('q_holy_skill_t', {
  q_id: num,
  /** With "@1" to "@10" for the values; "" keeps the skill's own. */
  q_doScript: txt,
  /** Which value to take, from 1; -1 keeps the skill's own. */
  q_fixed_index: num,
  /** Which value to take, from 1; 0 keeps the skill's own. */
  q_ratio: num,
  q_conditionP: num,
  /** "skill;skill" */
  q_skill_template_ids: txt,
  /** "buff;buff", 0 is passed over */
  q_buff_template_ids: txt,
});

/** Buffs as fights play them. Hallows and dragons write into these rows. */
export const q_buffs = table('q_buffs', {
  q_id: num,
  /** 1000 and 3000 can be dispelled. */
  q_type: num,
  /** 1, 2 and 7 act over time, 11 seals. */
  q_typeB: num,
  q_is_debuff: num,
  /** Seconds. */
  q_Tvalue: num,
  /** Seconds between two effects. */
  q_loopTime: num,
  q_main_effect: num,
  /** 2 for no effect at the start */
  q_first_trigger: num,
  q_action: num,
  q_effectFormula: num,
  q_fixed: num,
  q_valueObject: num,
  q_valueType: num,
  q_conditionP: num,
  /** "buff;buff", or "" or "0" */
  q_lowRank: txt,
  /** 1 stacks, 3 replaces the older one; else the newer is refused. */
  q_overlapMode: num,
  q_overlapMax: num,
  q_doScript: txt,
  q_time_script: txt,
  q_additional_script: txt,
  q_overlap_full_script: txt,
  q_end_script: txt,
  q_target_die_script: txt,
  q_target_use_skill_script: txt,
  q_trigger: txt,
  /** 2 for whoever carries the buff */
  q_triggerTarget: num,
  q_headicon: txt,
  /** The word that floats up. */
  q_piaozi: txt,
  /** What shows while it lasts; "left;right" for both hands. */
  q_effect: txt,
  /** Where: an `EffectLocation`. */
  q_effectlocation: num,
  /** What shows as it ends. */
  q_over_effect: txt,
  q_buffinfo_id: num,
});

export const q_buffs_t = table('q_buffs_t', {
  q_id: num,
  q_Tvalue_index: num,
  q_fixed_index: num,
  q_loopTime: num,
  q_doScript: txt,
});

export const q_buffinfo = table('q_buffinfo', { q_id: num, q_name: txt, q_buffDes: txt, q_iconRes: txt });

/** What a god's model does in fights. */
export const q_godskill = table('q_godskill', {
  q_id: num,
  q_show_skillId: num,
  /** "skill;skill" */
  q_passive_skill: txt,
  q_pre_option: txt,
  /** Rows of `q_skills`. */
  q_big_skill: num,
  q_sp_skill1: num,
  q_sp_skill2: num,
  q_sp_skill3: num,
  /** "action,event;action,event" */
  q_animation_shaft: txt,
  /** 1: three normal attacks, 3: two, else one */
  q_cpu_type: num,
  /** "link,skill;link,skill", links from 1 */
  q_chain_skill: txt,
});

/** Keyed by 1000 x shown skill + number. */
export const q_skill_display = table('q_skill_display', { q_id: num, q_use_range: num });

/** Skills as the hero screens list them. */
export const q_skill = table('q_skill', {
  q_id: num,
  q_name: txt,
  q_type: num,
  q_type2: num,
  /** The text's number. */
  q_desc: num,
  q_icon: txt,
  /** 1 for a skill that has levels */
  q_lvUpSwicth: num,
});

/** What happens during an action. Every list is "event,seconds;event,seconds" from the action's start. */
export const q_skill_anievent = table('q_skill_anievent', {
  q_id: num,
  q_atk_event: txt,
  q_effect_event: txt,
  q_move_event: txt,
  q_sound_event: txt,
  q_cautionbox: txt,
  q_shake: txt,
  /** A big skill holds the fight until then. */
  q_unpause: txt,
});

export const q_skill_atkevent = table('q_skill_atkevent', {
  q_id: num,
  q_shootBulletID: num,
  q_totemID: num,
  /** "totem;totem" */
  q_randomTotemID: txt,
  q_targetMoveEvent: num,
  /** "击退" (pushed back), "击飞" (thrown up) */
  q_targetInjureActionTrigger: txt,
  q_targetInjureEffectEvent: num,
  /** Whom an area holds: 1 enemies, 2 the own side, 3 both, and these show no hit. */
  q_campType: num,
  q_skillIndex: num,
  /** Whom an event without bullet or totem reaches: a `RangeType`. */
  q_rangeType: num,
  q_frontOffset: num,
  q_rectangleLong: num,
  q_rectangleWidth: num,
  /** Of a circle or a sector. */
  q_radius: num,
  q_sectorAngle: num,
  /** 0 for everybody in the area */
  q_maxTargets: num,
});

export const q_skill_effectevent = table('q_skill_effectevent', {
  q_id: num,
  q_effect: txt,
  /** "skin effect,name;skin effect,name" */
  q_skinEffect: txt,
  /** 1 on the caster, 2 at its place, 3 to totems, 4 nowhere */
  q_effectPos: num,
  q_posParam: num,
});

export const q_skill_moveevent = table('q_skill_moveevent', { q_id: num, q_distance: num, q_speed: num });

export const q_soundevent = table('q_soundevent', { q_id: num, q_sound: txt });

export const q_skill_bullet = table('q_skill_bullet', {
  q_id: num,
  /** How it is shot: an `EmitterType`. */
  q_emitterType: num,
  q_effectID: num,
  q_effectID2: num,
  q_targetInjureEffectEvent: num,
  q_targetMoveEvent: num,
  q_atkID: num,
  q_beginDelay: num,
  q_emitterBeginDelay: num,
  q_speed: num,
  q_injureRadius: num,
  q_maxDistance: num,
  q_penetrateCount: num,
  q_amount: num,
  q_amountType: num,
  q_angle: num,
});

export const q_skill_totemevent = table('q_skill_totemevent', {
  q_id: num,
  q_posType: num,
  q_move: num,
  q_countType: num,
  q_countParam1: num,
  q_lastTime: num,
  q_index: num,
  q_effectID: num,
  q_endEffectID: num,
  /** The area attack that it makes where it stands, 0 for none. */
  q_atkID: num,
  /** Milliseconds between two of them; with 0 it attacks once, as it goes. */
  q_interval: num,
});

export const q_skill_cautionboxevent = table('q_skill_cautionboxevent', {
  q_id: num,
  q_open: num,
  /** 1 to 6 */
  q_boxType: num,
  q_frontOffset: num,
  q_rectangleLong: num,
  q_rectangleWidth: num,
  q_circleRadius: num,
  q_sectorRadius: num,
  q_sectorAngle: num,
  q_targetType: num,
});

export const q_skill_shakeevent = table('q_skill_shakeevent', {
  q_id: num,
  q_degree: num,
  q_times: num,
  damping: num,
  /** Frames. */
  period: num,
});

/** Milliseconds of every action of a god's model. */
export const q_ani_time = table('q_ani_time', {
  q_id: num,
  q_atk1: num,
  q_atk1_lock: num,
  q_atk2: num,
  q_atk2_lock: num,
  q_atk3: num,
  q_atk3_lock: num,
  q_skill3: num,
  q_spatk1: num,
  q_spatk1_lock: num,
  q_spatk2: num,
  q_spatk2_lock: num,
  q_spatk3: num,
  q_spatk3_lock: num,
  q_sp1: num,
  q_sp2: num,
  q_sp3: num,
  q_strike: num,
  q_strikeup: num,
  q_atk1_interval: num,
  q_atk2_interval: num,
  q_atk3_interval: num,
  q_spatk1_interval: num,
  q_spatk2_interval: num,
  q_spatk3_interval: num,
  q_skill3_interval: num,
  q_sp1_interval: num,
  q_sp2_interval: num,
  q_sp3_interval: num,
});

/** Keyed by 100 x dragon + 1, 2 or 3 for 1, 2 to 3 and 4 to 5 stars. */
export const q_dragon_fight = table('q_dragon_fight', {
  q_id: num,
  q_showVoice: txt,
  q_main_effect: txt,
  q_run_effect: txt,
  /** The part of the model that the flight follows. */
  q_pos: txt,
  q_fly_y: num,
  /** "effect,effect" */
  q_effect1_Out: txt,
});

export const q_fight_enhance = table('q_fight_enhance', { q_id: num });
export const q_lvpre = table('q_lvpre', { q_id: num, q_lvdif_factor: num });
export const q_account_lvpre = table('q_account_lvpre', { q_id: num, q_lvdif_factor: num });
