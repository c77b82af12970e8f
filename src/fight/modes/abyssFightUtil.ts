/*
 * The buffs of a floor are passive skills that some of the fighters learn. `handleBuff` reads the
 * floor's list of ids, `handleOneBuff` finds each row, and the row's target type picks one or two
 * lessons from a table. A lesson chooses its fighters at the moment it is taught, so both teams
 * must be in the field by then.
 */
import { q_abyss_buff } from '../../data/config/copies/abyssProtoManager';
import { H5Console } from '../../framework/h5Console';
import { GetNumArray } from '../../framework/utils/text';
import type { BaseFight } from '../base/baseFight';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { EVERYBODY } from '../field/whoCounts';
import type { Player3D } from '../fighter/player3D';
import type { AbyssFight } from './abyssFight';

type Lesson = (fight: BaseFight, skill: number) => void;

const wholeTeam = (fight: BaseFight, teamID: number) =>
  fight.field.getPlayerManager().getAllTeamPlayer(teamID, EVERYBODY);

/**
 * Ties a choice of fighters to a text for the log and gives back the function that teaches them.
 */
const lesson =
  (group: string, pick: (fight: BaseFight) => Player3D[]): Lesson =>
  (fight, skill) => {
    H5Console.log(`In the abyss ${group} learn the skill ${skill}`);
    // A fighter without a CPU is passed over.
    for (const fighter of pick(fight)) fighter.getCPU()?.learnPassiveSkill(skill, true);
  };

const learnSkill1 = lesson('the gods', fight => wholeTeam(fight, TEAM_MY));
const learnSkill2 = lesson('the enemies', fight => wholeTeam(fight, TEAM_ENEMY));
/**
 * The leader is whoever comes first in the team's list. A slice gives an empty list for an empty
 * team, where an index would give undefined.
 */
const learnSkill3 = lesson('the leader of the gods', fight => wholeTeam(fight, TEAM_MY).slice(0, 1));
const learnSkill4 = lesson('the leader of the enemies', fight => wholeTeam(fight, TEAM_ENEMY).slice(0, 1));
/**
 * A god without info or without a level counts as 0 and is left out.
 */
const learnSkill5 = lesson('the gods with divine fire', fight =>
  wholeTeam(fight, TEAM_MY).filter(god => (god.identity.getGodInfo()?.reincarnateLv ?? 0) > 0),
);

/** By a buff's `q_targetType`. */
const lessons: Readonly<Record<number, readonly Lesson[] | undefined>> = {
  1: [learnSkill1],
  2: [learnSkill2],
  3: [learnSkill3],
  4: [learnSkill4],
  5: [learnSkill1, learnSkill2],
  6: [learnSkill3, learnSkill4],
  7: [learnSkill5],
};

/** Gives the fighters the buffs of their floor. */
export const AbyssFightUtil = {
  learnSkill1,
  learnSkill2,
  learnSkill3,
  learnSkill4,
  learnSkill5,

  handleBuff(fight: AbyssFight) {
    const buffs = fight.GetAbyssCfg()?.q_buffid;
    // An id of 0 in the list is skipped without a word in the log.
    if (!buffs) H5Console.log('This floor of the abyss has no buff');
    else for (const buffId of GetNumArray(buffs)) if (buffId) AbyssFightUtil.handleOneBuff(fight, buffId);
  },

  handleOneBuff(fight: BaseFight, buffId: number) {
    // A target type of 5 teaches the same skill to all of both teams, and 6 only to the two
    // leaders. A type that `lessons` doesn't know teaches nobody.
    const buff = q_abyss_buff.find(buffId);
    if (!buff) H5Console.log(`The abyss buff ${buffId} has no row`);
    else for (const teach of lessons[buff.q_targetType] ?? []) teach(fight, buff.q_skills);
  },
};
