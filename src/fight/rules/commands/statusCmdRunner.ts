import { reportOnce } from '../statuses/reportOnce';
import type { Status901 } from '../statuses/status901';
import type { Command, Scripted, StatusScript } from './command';
import { COMMANDS } from './statusCmdKey';

/** Commands start buffs and hits, whose scripts run commands. No sound row leads as deep as this. */
const MAX_DEPTH = 32;

const commandsByKey = new Map<string, Command>(Object.entries(COMMANDS));

/** Carries out the commands of scripts. A broken one is reported once and ends its group. */
export class StatusCmdRunner {
  static readonly Instance = new StatusCmdRunner();

  private depth = 0;
  /** A script has kept starting itself: nothing runs until the outermost command has returned. */
  private runaway = false;

  /** Whether the group goes on. */
  runCmd(status: Status901, { scriptName, param }: StatusScript): boolean {
    if (!scriptName || !status.getSelf() || this.runaway) return false;
    const command = commandsByKey.get(scriptName);
    if (!command) {
      reportOnce(`${rowOf(status)} has the unknown command "${scriptName}"`);
      return false;
    }
    if (this.depth >= MAX_DEPTH) {
      reportOnce(`${rowOf(status)} starts itself without end`);
      this.runaway = true;
      return false;
    }
    this.depth++;
    try {
      return command(status as Scripted, param)?.result ?? true;
    } catch (cause) {
      reportOnce(`${rowOf(status)} failed at "${scriptName}:${param ?? ''}"`, cause);
      return false;
    } finally {
      if (--this.depth === 0) this.runaway = false;
    }
  }
}

function rowOf(status: Status901): string {
  const skills = status.getSkills();
  return skills
    ? `The script of skill ${skills.q_id}`
    : `The script of buff ${status.getBuffs()?.q_id ?? 'time'}`;
}
