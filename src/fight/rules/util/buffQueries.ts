/*
 * Answers questions about a fighter's buffs: what they permit, whether they seal it, who bears its
 * damage, how much shield is left and how many buffs of a kind there are. The answers are worked
 * out from the current buffs at each call, with nothing stored here. Permissions need the consent
 * of every buff, while protections need only one that grants them. cutPlayerBuffHuDun stands
 * apart, since it uses shields up.
 */
import { buffsOf, sumBuffs } from '../../fighter/buffReads';
import type { Player3D } from '../../fighter/player3D';
import { TransferInjureStruct } from '../../records';
import type { FightBuff } from '../buffs/fightBuff';
import { fightLog } from './fightLog';
import { enemiesOf, isGone } from './people';

/** The types of buffs that a dispel removes. */
export const DISPELLABLE_TYPES: readonly number[] = [1000, 3000];

export { buffsOf };

const count = (fighter: Player3D, counts: (buff: FightBuff) => boolean) =>
  buffsOf(fighter).filter(counts).length;
/**
 * Any value other than 1 makes it a good buff, which getPlayerGoodBuffList relies on.
 */
const isDebuff = (buff: FightBuff) => buff.getBuffs().q_is_debuff === 1;

/**
 * One buff that forbids it is enough. Without buffs, every gives true, so the attack is allowed;
 * the other permissions below work alike.
 */
export const buffCanNormalAttack = (fighter: Player3D) =>
  buffsOf(fighter).every(buff => buff.totals._canUseNormalAttack);
export const buffCanAllSkill = (fighter: Player3D) =>
  buffsOf(fighter).every(buff => buff.totals._canUseAllSkill);
export const buffCanBigSkill = (fighter: Player3D) =>
  buffsOf(fighter).every(buff => buff.totals._canUseBigSkill);
export const buffCanAddHp = (fighter: Player3D) => buffsOf(fighter).every(buff => buff.totals._canBeCure);
export const buffCanBeInjure = (fighter: Player3D) =>
  buffsOf(fighter).every(buff => buff.totals._canBeInjure);
/**
 * The reverse of the permissions: a single buff grants it, and without buffs the answer is false.
 */
export const buffIsIgnorePercentHpInjure = (fighter: Player3D) =>
  buffsOf(fighter).some(buff => buff.totals._ignorePercentHpInjure);
export const buffIgnoreControlAction = (fighter: Player3D) =>
  buffsOf(fighter).some(buff => buff.totals._ignoreControlAction);
export const buffIgnoreCutSp = (fighter: Player3D) => buffsOf(fighter).some(buff => buff.totals._ignoreCutSp);

/** False when the target's buffs seal it against this attacker. */
export function buffCanBeInjureForSeal(attacker: Player3D | null, target: Player3D): boolean {
  // Comes first, so an attacker that ignores seals gets true even for a deleted target. Without an
  // attacker the buffs decide.
  if (attacker?.getFightData().skillData.ignoreSeal) return true;
  // A target that is deleted or has no buff manager cannot be hit.
  if (target.isDeleted || !target.getBuffManager()) return false;
  return buffsOf(target).every(buff => buff.totals._canBeInjureForSeal);
}

/** Whether the other is sealed against the fighter, and so no target for it. */
export function isSeal(fighter: Player3D, other: Player3D): boolean {
  // Needed although buffCanBeInjureForSeal asks the same: otherwise the flag tested next would
  // seal the other even against a fighter that ignores seals.
  if (fighter.getFightData().skillData.ignoreSeal) return false;
  // Either the fighter's own flag or one of its buffs is enough to seal it.
  return !other.comPlayerData.m_selfCanBeTargetForSeal || !buffCanBeInjureForSeal(fighter, other);
}

/** Who takes over the fighter's damage, the largest share first. */
export function buffGetTransferInjureTarget(fighter: Player3D): TransferInjureStruct[] | null {
  const manager = fighter.isDeleted ? null : fighter.getBuffManager();
  // Null means that there are no buffs to ask; an empty list means that nobody takes over damage.
  if (!manager || manager.isDeleted) return null;
  const takers: TransferInjureStruct[] = [];
  for (const buff of manager.buffs) {
    const user = buff.getUser();
    // A buff whose user is missing or gone is passed over, so its share is not transferred.
    if (buff.totals._canTransferInjure && user && !isGone(user))
      takers.push(new TransferInjureStruct(user, buff.totals._transferInjurePer, buff.totals._bearPer));
  }
  // A transferPer of 5000 comes before one of 3000; equal shares keep the order of the buffs.
  return takers.length > 1 ? takers.sort((a, b) => b.transferPer - a.transferPer) : takers;
}

export function isPlayerImmuneBuff(fighter: Player3D, type: number): boolean {
  // Immunity may come from the manager or from a single buff, and either will do.
  const immune =
    fighter.getBuffManager().getImmuneBuffTypes().has(type) ||
    buffsOf(fighter).some(buff => buff.getImmuneBuffTypes().has(type));
  if (immune) fightLog(fighter, () => `is immune to buffs of type ${type}`);
  return immune;
}

/**
 * Gives one id for each buff, so an id appears twice when two such buffs share it.
 */
export const getBeInjureTogetherBuffID = (fighter: Player3D): number[] =>
  buffsOf(fighter)
    .filter(buff => buff.totals._beInjureTogether)
    .map(buff => buff.getBuffs().q_id);

/** Whether the fighter shares damage, and how much of its share is dropped, of 10000. */
export function isPlayerHasInjureShareBuff(fighter: Player3D): [shares: boolean, reducePer: number] {
  // The first sharing buff decides alone; the reductions of further ones are not added.
  const sharing = buffsOf(fighter).find(buff => buff.totals._isInjureShareTag);
  return [!!sharing, sharing?.totals._injureShareReducePer ?? 0];
}

const shieldOf = (buff: FightBuff) => buff._shield;
export const getPlayerBuffShield = (fighter: Player3D) => sumBuffs(fighter, shieldOf);

/** The oldest shield is used up first. */
export function cutPlayerBuffHuDun(fighter: Player3D, amount: number) {
  // Takes off what each shield absorbed before asking the next: 500 against shields of 300 and 400
  // uses up the first and leaves 200 in the second. What no shield absorbs is not reported back.
  for (const buff of buffsOf(fighter)) amount -= buff.cutShield(amount);
}

/**
 * Counts buffs, not their layers: one with an overlap of 3 counts as 1.
 */
export const getPlayerBuffCountByBType = (fighter: Player3D, typeB: number) =>
  count(fighter, buff => buff.getBuffs().q_typeB === typeB);
export const getPlayerBuffCountByType = (fighter: Player3D, type: number) =>
  count(fighter, buff => buff.getBuffs().q_type === type);
export const getPlayerBuffCountByID = (fighter: Player3D, id: number) =>
  count(fighter, buff => buff.getBuffs().q_id === id);

/**
 * Adds up the layers instead: two matching buffs with overlaps of 3 and 1 give 4.
 */
export const getPlayerBuffOverlayByBType = (fighter: Player3D, typeB: number) =>
  buffsOf(fighter).reduce(
    (sum, buff) => sum + (buff.getBuffs().q_typeB === typeB ? buff.getOverlap() : 0),
    0,
  );
/**
 * Sums the layers over the fighter's enemies; its own buffs do not count.
 */
export const countAllTargetBuffBTypeOverLap = (fighter: Player3D, typeB: number) =>
  enemiesOf(fighter).reduce((sum, enemy) => sum + getPlayerBuffOverlayByBType(enemy, typeB), 0);

export const getPlayerDebuffCount = (fighter: Player3D) => count(fighter, isDebuff);
/**
 * Both conditions must hold, so a good buff of a dispellable type is left out.
 */
export const getPlayerDebuffCanBeDispelCount = (fighter: Player3D) =>
  count(fighter, buff => isDebuff(buff) && DISPELLABLE_TYPES.includes(buff.getBuffs().q_type));
export const getPlayerGoodBuffList = (fighter: Player3D) => buffsOf(fighter).filter(buff => !isDebuff(buff));
