import { clock } from '../../platform/clock';
import { TEAM_MY } from '../constants';
import { GameCenter } from '../entry/gameCenter';
import { GameMessageHandler } from '../entry/gameMessageHandler';
import type { BaseFight } from './baseFight';

/** How a fight is over for the player. */
export type Outcome = 'won' | 'lost' | 'timeOver' | 'left';

/**
 * The one place that decides that a fight is over. It asks the fight's rule, `outcome`, after each death, and hears of
 * the time limit and of a player who leaves. The first decision counts; `onDecided` does what follows, and at its end
 * `onFightOver` has everybody stand still.
 */
export class FightEnding {
  private hasOutcome = false;

  constructor(private readonly fight: BaseFight) {}

  check() {
    const outcome = !this.isDecided && this.fight.outcome();
    if (outcome) this.decide(outcome);
  }

  decide(outcome: Outcome) {
    if (this.isDecided) return;
    this.hasOutcome = true;
    this.fight.onDecided(outcome);
  }

  /** The server has decided it, or will. */
  leaveToServer() {
    this.hasOutcome = true;
  }

  /** Ends the temporary fight after so many milliseconds, in a later frame at least. */
  delayFightOver(restoreState: boolean, delay: number) {
    const { fight } = this;
    if (fight.isDeleted) return;
    clock.once(delay, fight, () => {
      if (GameCenter.tempFight === fight) GameMessageHandler.Instance.onTempFightOver(restoreState);
    });
  }

  /** For another battle on the same scene. */
  restart() {
    this.hasOutcome = false;
  }

  /** In whichever way: nothing that happens now changes who has won, and nobody begins anything. */
  get isDecided(): boolean {
    return this.hasOutcome || this.fight.m_checkedFightOver || this.fight.isDeleted;
  }
}

/** The usual rule: whoever is left has won. If both sides fall at once, the player has lost. */
export function lastTeamStanding(fight: Pick<BaseFight, 'field'>): Outcome | undefined {
  const teams = fight.field.getPlayerManager().teamIDArray;
  if (teams.length > 1) return undefined;
  return teams[0] === TEAM_MY ? 'won' : 'lost';
}
