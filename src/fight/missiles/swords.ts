import { AttackEvent } from '../../framework/gamelib/machineEvents';
import type { Player3D } from '../fighter/player3D';
import { reportOnce } from '../rules/statuses/reportOnce';
import { bulletOf } from './flyItem';
import { FlyItemSword } from './hoveringItems';

// The flying swords that a fighter keeps, in fights and in their replays.

export const SWORD_ATTACK_EVENT = 250102012;
export const SWORD_SKILL = 250105101;

/** One more hovers behind him, at a place from 0 to 4. */
export function addSword(owner: Player3D, place: number) {
  const fight = owner.getFight();
  if (!bulletOf(SWORD_ATTACK_EVENT))
    return reportOnce(`The swords' attack event ${SWORD_ATTACK_EVENT} has no bullet`);
  const sword = FlyItemSword.make(fight, new AttackEvent(SWORD_ATTACK_EVENT, 1), owner, SWORD_SKILL, place);
  owner.getFightData().skillData.lingfudaozhangSwordList.push(sword);
  fight.recorder?.onSwordAdded(owner, place);
}

/** Without a target they vanish. */
export function letSwordsFly(owner: Player3D, target: Player3D | null | undefined) {
  owner.getFight().recorder?.onSwordsGone(owner, target ?? null);
  const { skillData } = owner.getFightData();
  skillData.lingfudaozhangFeiJian = 0;
  for (const sword of skillData.lingfudaozhangSwordList.splice(0)) {
    if (target) {
      sword.setFlyItemTarget(target);
      sword.fly();
    } else {
      sword.onDelete();
    }
  }
}
