/*
 * Carries one log line as either a text or a duel between winner and loser; each setter also sets
 * the type and returns the line for chaining.
 */
import type { RoleInfo } from '../society/roleInfo';

export const LogType = { text: 0, duel: 1 } as const;

/** One line of the log columns. */
export class BattleRoyaleLog {
  type: number = LogType.text;
  desc = '';
  winRole?: RoleInfo;
  failRole?: RoleInfo;

  setDesc(desc: string): this {
    this.type = LogType.text;
    this.desc = desc;
    return this;
  }

  setRole(winner: RoleInfo, loser: RoleInfo): this {
    this.type = LogType.duel;
    this.winRole = winner;
    this.failRole = loser;
    return this;
  }
}
