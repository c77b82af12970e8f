import { DelayCore, GameDelayTask, GameDelayTaskOri } from '../../d3/core/delayCore';
import { clock } from '../../platform/clock';
import type { BaseFight } from '../base/baseFight';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { handleSingleGodDisplayEffect } from '../rules/util/effects';

/** The steps by which both troops of a duel or a replay appear. Times count from the call, and are stretched. */
export class FightEnterUtil {
  static readonly baseDelay = 1000;
  static readonly singleGodDelay = 250;

  static doTaskTeam1Hide(fight: BaseFight) {
    for (const god of fight.field.getPlayerManager()?.getAllTeamPlayer(TEAM_MY) ?? [])
      god.look.hideForGuide();
  }

  static doTaskTeam1Display(fight: BaseFight) {
    appearInTurn(fight, TEAM_MY, god => god.look.showForGuide());
  }

  static doTaskTeam2Effect(fight: BaseFight) {
    appearInTurn(fight, TEAM_ENEMY);
  }

  static doTaskBeginFight(fight: BaseFight, extraDelay = 0, before?: (() => void) | null) {
    beginFightAfter(FightEnterUtil.baseDelay + extraDelay, fight, before);
  }
}

/** Waits as `afterStretchedTime` does. */
export function beginFightAfter(ms: number, fight: BaseFight, before?: (() => void) | null) {
  afterStretchedTime(ms, fight, () => begin(fight, before));
}

/** The gods' cards come in with the start. A fight that the player has left by then doesn't begin. */
export function begin(fight: BaseFight, before?: (() => void) | null) {
  if (fight.ending.isDecided) return;
  before?.();
  fight.beginFight();
  fightScreen.page.showEnterFightEffect(fight.bars.collectGodInfo());
}

/** Longer than `ms`, as a `GameDelayTask` counts them. Not for a fight that is deleted by then. */
export function afterStretchedTime(ms: number, fight: BaseFight, run: () => void) {
  whileItLives(fight, new GameDelayTask(ms, run));
}

/** The same in plain game time. */
export function afterGameTime(ms: number, fight: BaseFight, run: () => void) {
  whileItLives(fight, new GameDelayTaskOri(ms, run));
}

function whileItLives(fight: BaseFight, task: GameDelayTaskOri) {
  task.owner = { alive: () => !fight.isDeleted };
  DelayCore.Instance.add(task);
}

/** The first two appear together. */
function appearInTurn(fight: BaseFight, teamID: number, appeared?: (god: Player3D) => void) {
  afterStretchedTime(FightEnterUtil.baseDelay, fight, () => {
    for (const [index, god] of fight.field.getPlayerManager().getAllTeamPlayer(teamID).entries()) {
      const appear = () => {
        if (god.isDeleted) return;
        handleSingleGodDisplayEffect(god, fight, god.getX(), god.getZ(), false, null);
        appeared?.(god);
      };
      if (index <= 1) appear();
      else clock.once((index - 1) * FightEnterUtil.singleGodDelay, fight, appear);
    }
  });
}
