import type { BaseFight } from '../base/baseFight';
import type { FightRules } from '../base/fightRules';
import type { Player3D } from '../fighter/player3D';
import { onFightReset } from '../registry';

/** What follows a result, as its window says. */
export const NextFight = { none: 0, again: 1, nextStage: 2 } as const;

const nothingPending = () => ({
  /** Another challenge begins by itself with the return to the road. Nothing pops up meanwhile. */
  autoFightBossOnce: false,
  /** A `NextFight`. */
  enterFightState: NextFight.none as number,
});

const atStart = () => ({
  ...nothingPending(),
  /** For long tests: boss follows boss, without a window. */
  gameMemoryTest: false,
});

/** What outlasts the idle fight of one map. */
export const hookStatics = atStart();
onFightReset(() => Object.assign(hookStatics, atStart()));

/** The challenge that was to begin by itself, or begins now, doesn't begin again. */
export function dropPendingContinue() {
  Object.assign(hookStatics, nothingPending());
}

/** What a boss is worth, or the page over his fight offers, and the endless fight on the road does without. */
const costly = (on: boolean) => ({
  canUseBigSkill: on,
  canFreeCamera: on,
  needDieRecord: on,
  needHpRecord: on,
  enableKillAddSp: on,
  enableUpdateElementUI: on,
  playSound: on,
  usesHallows: on,
});
const rules = (isBoss: boolean) => ({
  isLockGameSpeed: !isBoss,
  enableCutHpPer: isBoss,
  pauseAddDragonTime: !isBoss,
  team2ElementTroop: isBoss,
});

/** The switches of the fight, as each phase sets them. Those that it doesn't name stay. */
export const Phase = {
  created: {
    ...costly(false),
    recordFightInjure: false,
    isPVEFight: true,
    showName: false,
    enableAccountLvRestrain: true,
  },
  idle: { ...costly(false), ...rules(false) },
  boss: { ...costly(true), ...rules(true), recordFightInjure: true },
} satisfies Record<string, Partial<FightRules>>;

export function setPhaseFlags(fight: BaseFight, flags: (typeof Phase)[keyof typeof Phase]) {
  Object.assign(fight.rules, flags);
}

/** Every enemy of the idle fight has one. */
export const tagOf = (fighter: Player3D) => fighter.getFightData().fightObjectTag;
