import { handleMaxInjure } from '../util/statistics';
import * as anger from './anger';
import { dragonKill, handleHpAt0ForDragonKill } from './death';
import { handleBeInjureCut, handleBeInjureCutType2, handlePlayerBeInjure } from './hpCut';
import { addSingleSlideAction } from './reactions';
import { handleInjureShare, handleTeammateInjureShare } from './sharing';
import { handleTransferInjureNormalAttack, handleTransferInjureSkill } from './valueDamage';

/** Anger, the last step of damage, sharing and transfer, under one name. */
export const FightFunc = {
  ...anger,
  dragonKill,
  handleHpAt0ForDragonKill,
  handleBeInjureCut,
  handleBeInjureCutType2,
  handlePlayerBeInjure,
  handleMaxInjure,
  addSingleSlideAction,
  handleTransferInjureNormalAttack,
  handleTransferInjureSkill,
  handleInjureShare,
  handleTeammateInjureShare,
};
