/*
 * Brings pets, copies of fighters and dead teammates into the fight when a script asks for them.
 * Earlier commands of the script leave their values in the status's run map; the commands here
 * read them when they run, so a setting has to stand before the command that uses it. Both pet
 * commands share one builder set-up, and both phantom commands share one function that differs
 * only in who is copied. Two commands tie the owner to its healthiest phantom, and the saved place
 * lives on the status between the command that stores it and the one that jumps back.
 */
import { PetBBBuilder } from '../../companions/petBBBuilder';
import { PhantomBuilder } from '../../companions/phantomBuilder';
import { TEAM_MY } from '../../constants';
import type { Player3D } from '../../fighter/player3D';
import { SkillParamEx } from '../damage/hitRecords';
import { RunMapKey } from '../statuses/scriptKeys';
import { fightOf, isGone, tellEveryone } from '../util/people';
import { reliveTeam1Clear, reliveWithDieRecordGodInfo, reliveWithDieRecordMonster } from '../util/revival';
import { numberOf, type Param, type Scripted } from './command';
import { jump } from './forcedMoves';
import { giveBuff, heal, hpShareOf, shareOf, skillDataOf, sortBy } from './steps';

// Commands that bring pets, phantoms and the dead into the fight. Their settings come from the run map.

/** count; 0 means 1 */
export function makeBB(status: Scripted, param: Param) {
  if (isGone(status.getSelf())) return;
  const settings = status.getRunMap();
  const builder = petBuilder(status);
  builder.setBBAlibeTime(settings.get(RunMapKey.bbAliveTime));
  builder.setBeginPosType(settings.get(RunMapKey.bbBeginPosType));
  builder.setOtherPercent(settings.get(RunMapKey.bbOtherAttrPercent));
  builder.setSkillLv(settings.get(RunMapKey.bbSkillLv));
  // A missing list becomes an empty one, while the other settings reach the builder as undefined
  // when the script has not set them.
  builder.setPassiveSkill(settings.get(RunMapKey.bbPassiveSkill) ?? []);
  // No parameter and 0 both give one pet, and 3 gives three. With a negative number the loop does
  // not start, so no pet comes.
  const given = Number(param ?? 0);
  const count = given === 0 ? 1 : given;
  for (let i = 0; i < count; i++) builder.build();
}

/** One pet for each of the owner's tags. */
export function makeBBSelfTagNum(status: Scripted) {
  const self = status.getSelf();
  if (self.isDeleted) return;
  const builder = petBuilder(status);
  // Read once before the loop, so a tag gained or lost while pets are built does not change how
  // many come.
  const count = self.getFightData().selfTagCounter;
  for (let i = 0; i < count; i++) builder.build();
}

/** count of copies of the owner */
export function makePhantom(status: Scripted, count: Param) {
  makePhantomImpl(status, count, status.getSelf(), status.getSelf());
}

/** count of copies of the target, which fight for the owner */
export function makeTargetPhantom(status: Scripted, count: Param) {
  const target = status.getTarget();
  if (target) makePhantomImpl(status, count, target, status.getSelf());
}

/** The share of the owner's maximum HP with which one of its dead teammates comes back. */
export function randomReliveWithHp(status: Scripted, param: Param) {
  const self = status.getSelf();
  // The amount is measured by the reviver's maximum HP, not by that of the one who returns: with
  // 8000 and a rate of half of WHOLE, 4000 is healed.
  _innerRandomReliveWithHp(self, shareOf(self.health.getHpMax(), numberOf(param)), status);
}

/** The owner's share of HP becomes that of its healthiest phantom. */
export function setSelfHpSpecialType1(status: Scripted) {
  const self = status.getSelf();
  const phantom = healthiestPhantom(self);
  // A phantom at 0.4 of its HP sets an owner with a maximum of 5000 to 2000. A best share of 0 is
  // skipped, as it would take the owner's last hit points.
  if (phantom && hpShareOf(phantom) > 0) self.health.setHp(self.health.getHpMax() * hpShareOf(phantom));
}

/** Keeps the owner's place for `flashToSpecialPosType1`. */
export function saveSelfPos(status: Scripted) {
  status.savedPos.set(status.getSelf().getX(), status.getSelf().getZ());
}

/** The owner jumps to its healthiest phantom, or else to the saved place. */
export function flashToSpecialPosType1(status: Scripted) {
  const self = status.getSelf();
  const phantom = healthiestPhantom(self);
  // Uses `??`, so a phantom at coordinate 0 still counts. The fallback needs `saveSelfPos` to have
  // run on this same status.
  jump(self, phantom?.getX() ?? status.savedPos.x, phantom?.getZ() ?? status.savedPos.z);
}

/**
 * Sets what both pet commands need. Life time, start place, other attributes, skill level and
 * passive skills are added by `makeBB` alone, so they do not affect pets made by the number of
 * tags.
 */
function petBuilder(status: Scripted): PetBBBuilder {
  const settings = status.getRunMap();
  const builder = new PetBBBuilder();
  builder.setSource(status.getSelf());
  builder.setBBModelID(settings.get(RunMapKey.bbModelID));
  builder.setAttackPercent(settings.get(RunMapKey.bbAttackPercent));
  builder.setHpPercent(settings.get(RunMapKey.bbHpPercent));
  return builder;
}

function makePhantomImpl(status: Scripted, countText: Param, copied: Player3D, controller: Player3D) {
  if (copied.isDeleted || controller.isDeleted) return;
  const skills = status.getSkills();
  // Extra copies are booked on the copied fighter by skill id, so a script without a skill row
  // gets 0.
  const extra = (skills && skillDataOf(copied).extraPhantomNumMap.get(skills.q_id)) ?? 0;
  const given = numberOf(countText);
  const settings = status.getRunMap();

  const offer = new SkillParamEx();
  offer.inputPhantomLearnGodSkill = settings.get(RunMapKey.phantomLearnGodSkill) ?? 0;
  // The output starts equal to the input: unless a hook of the controller changes it, the builder
  // gets the script's own setting.
  offer.outputPhantomLearnGodSkill = offer.inputPhantomLearnGodSkill;
  controller.getCPU()?.onPrepareToMakePhantomLearnGodSkill(offer);

  const builder = new PhantomBuilder();
  builder.setCopyPlayer(copied);
  builder.setControlPlayer(controller);
  builder.setColor(settings.get(RunMapKey.phantomColor));
  builder.setPhantomAttackPercent(settings.get(RunMapKey.phantomAttackPercent));
  builder.setHpPercent(settings.get(RunMapKey.phantomHpPer));
  builder.setPhantomBeInjurePlus(settings.get(RunMapKey.phantomBeInjurePlus));
  builder.setPhantomAliveTime(settings.get(RunMapKey.phantomAliveTime));
  builder.setPhantomBeginPosType(settings.get(RunMapKey.phantomBeginPosType));
  builder.setPhantomLearnGodSkill(offer.outputPhantomLearnGodSkill);
  builder.setPhantomHasSp(settings.get(RunMapKey.phantomHasSp));
  builder.setPhantomSkillList(settings.get(RunMapKey.phantomPassiveSkill));
  // A count of 2 with 1 extra builds 3; a count of 0 or less is taken as 1, so with 1 extra it
  // builds 2.
  builder.build((given > 0 ? given : 1) + extra);
}

function _innerRandomReliveWithHp(reviver: Player3D, hp: number, status: Scripted) {
  const fight = fightOf(reviver);
  const record = fight?.field.getFightDieManager().getRandomOne(reviver.teamID);
  if (!fight || !record) return;
  const revived = record.godInfo
    ? reliveWithDieRecordGodInfo(fight, record)
    : reliveWithDieRecordMonster(fight, record);
  if (!revived) return;
  // Counted only once somebody has really come back; a failed revival has returned above.
  fight.scene.sceneData.getTeamData(revived.teamID).limitRelive++;
  fight.recorder?.onRelive(record.pID, revived);
  if (record.godInfo && revived.teamID === TEAM_MY) reliveTeam1Clear(fight, revived);
  // Puts the fighter above 0 before its mind starts. The forced heal below then adds the real
  // amount on top of this 1.
  revived.health.setHp(1);
  revived.mind.initLogicFSM();

  const settings = status.getRunMap();
  revived.anger.setSp(settings.get(RunMapKey.reliveSp) ?? 0);
  revived.setPosition(record.dieX, 0, record.dieZ);
  revived.getFightData().reliveSourcePID = record.reliveSourcePID;
  heal(reviver, revived, hp, { forceAdd: true });
  const buffId = settings.get(RunMapKey.buffEffectID1);
  if (buffId) giveBuff(status, buffId, revived, { user: reviver });
  // Comes last, so listeners meet the fighter with its HP, anger, place and buff already set.
  tellEveryone(revived, cpu => cpu.onReliveEvent(reviver, revived));
}

/**
 * Compares shares, not amounts: 90 of 100 beats 300 of 1000. `sortBy` puts the lowest key first,
 * so the share is negated. Equal shares keep the manager's order, and without phantoms the result
 * is undefined.
 */
function healthiestPhantom(self: Player3D): Player3D | undefined {
  if (self.isDeleted) return undefined;
  const phantoms = self
    .getPhantomManager()
    .getAll()
    .flatMap(phantom => phantom.getPlayer() ?? []);
  return sortBy(phantoms, phantom => -hpShareOf(phantom))[0];
}
