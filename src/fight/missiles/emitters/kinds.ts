/*
 * Chooses the class that carries out a bullet's emitter type and creates it on request. The
 * classes come from the chains, single shots and volleys modules, but the result is typed as their
 * common base, so the user goes on with `setParam` and then `emit`, whatever the kind.
 */
import { EmitterType } from '../rows';
import { EmitterChain, EmitterChainLoop, EmitterChainTeammate, EmitterChainTeammateLowHpPer } from './chains';
import type { Emitter } from './emitter';
import {
  Emitter14,
  Emitter15,
  Emitter17,
  Emitter18,
  Emitter21,
  Emitter22,
  EmitterBounce,
  EmitterLockTarget,
  EmitterLockTargetScaleChain,
  EmitterTargetPos,
  EmitterTargetPosRandomSp1,
} from './singleShots';
import {
  Emitter19,
  EmitterDirect,
  EmitterLowHp,
  EmitterPaper,
  EmitterRandomPath,
  EmitterRandomTarget,
  EmitterRangeMulTarget,
  EmitterSkillSelectTarget,
} from './volleys';

/**
 * The `Record` type demands an entry for each member of `EmitterType`, so a new member doesn't
 * compile until it has a class here.
 */
const KINDS: Record<EmitterType, new () => Emitter> = {
  [EmitterType.LockTarget]: EmitterLockTarget,
  [EmitterType.Direct]: EmitterDirect,
  [EmitterType.TargetPos]: EmitterTargetPos,
  [EmitterType.Bounce]: EmitterBounce,
  [EmitterType.Chain]: EmitterChain,
  [EmitterType.RangeMulTarget]: EmitterRangeMulTarget,
  [EmitterType.LowHp]: EmitterLowHp,
  [EmitterType.RandomTarget]: EmitterRandomTarget,
  [EmitterType.RandomPath]: EmitterRandomPath,
  [EmitterType.Paper]: EmitterPaper,
  [EmitterType.ChainLoop]: EmitterChainLoop,
  [EmitterType.ChainTeammate]: EmitterChainTeammate,
  [EmitterType.LockTargetScaleChain]: EmitterLockTargetScaleChain,
  [EmitterType.Nearest]: Emitter14,
  [EmitterType.Farthest]: Emitter15,
  [EmitterType.SkillSelectTarget]: EmitterSkillSelectTarget,
  [EmitterType.LowestHpShare]: Emitter17,
  [EmitterType.HighestHpShare]: Emitter18,
  [EmitterType.SkillSelectTargetPos]: Emitter19,
  [EmitterType.TargetPosRandomSp1]: EmitterTargetPosRandomSp1,
  [EmitterType.EnemyCenter]: Emitter21,
  [EmitterType.HighestAttack]: Emitter22,
  [EmitterType.ChainTeammateLowHpPer]: EmitterChainTeammateLowHpPer,
};

/** A new emitter by a bullet's `q_emitterType`; none for a type that there is not. */
export function makeEmitter(type: number): Emitter | undefined {
  // The `in` test keeps an unknown number from reaching `new`, which would throw. Each shot needs
  // a fresh instance, since emitters hold that shot's parameters and some also remember whom they
  // have aimed at.
  return type in KINDS ? new KINDS[type as EmitterType]() : undefined;
}
