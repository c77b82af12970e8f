/*
 * Turns chapter rules into deductions from the fighters' additions or direct losses of hit points,
 * and packs the health of both teams for saving. handleSceneType4 checks q_type itself; the two
 * attack rules leave that choice to their caller. They subtract from whatever the additions
 * already hold, so applying one twice to the same fighters weakens them twice.
 */
import { WHOLE } from '../../../data/config/shares';
import { ChapterRule, type TsrChapter } from '../../../data/config/voyage/tsrProtoMgr';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { MonElfShowAbility } from '../../../protocol/transcend';
import type { BaseFight } from '../../base/baseFight';
import { TEAM_ENEMY, TEAM_MY } from '../../constants';
import { SUMMONED_TOO } from '../../field/whoCounts';
import type { Player3D } from '../../fighter/player3D';
import { FightMessageHandler } from '../../rules/damage/fightMessageHandler';
import { BeInjureType, ValueStruct } from '../../rules/damage/hitRecords';
import { abilityOf, lastingFighters, logSaved, setPlayersHp } from '../../zone/savedHealth';

type Fighters = readonly Player3D[];
type Rule = Pick<TsrChapter, 'q_type' | 'q_param'>;

/** The rules of the transcend road's chapters, and what its fights leave to the next. */
export const OverRoadFightUtil = {
  /** Nobody crits more often than the one who does it least. */
  handleAttrCrit(fighters: Fighters) {
    const rateOf = (fighter: Player3D) => fighter.fightDataGetter?.getGodCritRate() ?? 0;
    // With rates of 500, 300 and 450 the lowest is 300, and the three lose 200, 0 and 150. For an
    // empty list Math.min gives Infinity, but then the loop has nobody to change.
    const lowest = Math.min(...fighters.map(rateOf));
    for (const fighter of fighters)
      fighter.getFightData().additions.addCritRatePer -= rateOf(fighter) - lowest;
  },

  handleAttrReduce(fighters: Fighters, rule: Rule) {
    for (const fighter of fighters) {
      const { tsLongID } = fighter.getFightData();
      const uses = services.data.transcendRoad.getGodUseCount(tsLongID);
      H5Console.log(`The god ${tsLongID} has fought ${uses} times in this chapter`);
      weaken(fighter, uses * rule.q_param);
    }
  },

  handleAttrReduceType5(fighters: Fighters, rule: Rule) {
    // Elements 1, 1 and 2 make a set of 2, so each fighter is weakened by twice q_param. Fighters
    // without a data getter add one shared entry, undefined.
    const elements = new Set(fighters.map(fighter => fighter.fightDataGetter?.getElement())).size;
    H5Console.log(`The troop has ${elements} elements`);
    for (const fighter of fighters) weaken(fighter, elements * rule.q_param);
  },

  /** All who stand with one of the player's gods lose a share of their hit points. */
  handleSceneType4(fight: BaseFight, fighter: Player3D, rule: Rule) {
    if (rule.q_type !== ChapterRule.sharedLoss || fighter.teamID !== TEAM_MY) return;
    for (const mate of fight.field.getPlayerManager().getAllTeamPlayerButSelf(fighter, SUMMONED_TOO)) {
      // The share is taken from the maximum, not from what the mate has left, and fractions are
      // dropped.
      const amount = Math.floor((mate.health.getHpMax() * rule.q_param) / WHOLE);
      const loss = new ValueStruct(amount, null, BeInjureType.Skill, true);
      loss.canCrit = loss.canBeReboundInjure = loss.canBeTriggerBeInjureTogether = false;
      FightMessageHandler.Instance.handleValueStructSingleLoseHp(loss, mate, mate);
    }
  },

  setPlayersHp,

  /** Who fell before this fight is named again: what is saved of a stage may take the place of what was. */
  uploadGodHpInfo(fight: BaseFight, fallenBefore: readonly MonElfShowAbility[] = []) {
    const gods = lastingFighters(fight, TEAM_MY).map(god => abilityOf(god, god.getFightData().tsLongID));
    const fought = lastingFighters(fight, TEAM_ENEMY).map(monster => {
      // A monster without a configuration row is saved under the id 0; its place in the team still
      // tells it apart.
      const ability = abilityOf(monster, BigInt(monster.identity.getMonsterCfg()?.q_id ?? 0));
      return new MonElfShowAbility({ id: monster.teamPos, pos: monster.teamPos, ability });
    });
    const monsters = [...fallenBefore, ...fought];
    logSaved(gods, monsters);
    services.data.transcendRoad.reqSaveAbility(gods, monsters);
  },
};

/**
 * One call takes at most WHOLE: if q_param is 30% of WHOLE, four uses would make 120% and are cut
 * to 100%.
 */
function weaken(fighter: Player3D, parts: number) {
  fighter.getFightData().additions.addAttackPer -= Math.min(parts, WHOLE);
}
