/*
 * Maps a status number to a fresh status object. Two numbers have classes of their own; the others
 * share one class that runs a rule from STATUS_RULES. An unknown number is reported and answered
 * with the status for nothing.
 */
import { BaseStatus } from './baseStatus';
import { reportOnce } from './reportOnce';
import { Status706 } from './status706';
import { Status901 } from './status901';
import { StatusId } from './statusId';
import { StatusResult } from './statusResult';
import { STATUS_RULES, type StatusRule } from './statusTable';

export type MakeStatus = typeof makeStatus;

/** A new status of that number. One that there is not does nothing. */
export function makeStatus(id: typeof StatusId.Script): Status901;
export function makeStatus(id: number): BaseStatus;
export function makeStatus(id: number): BaseStatus {
  if (id === StatusId.Script) return new Status901();
  if (id === StatusId.AddBuffs) return new Status706();
  const rule = STATUS_RULES[id];
  if (rule) return new TableStatus(rule);
  reportOnce(`There is no status ${id}`);
  // The table must hold a rule for StatusId.Nothing, or this call would repeat itself without end.
  return makeStatus(StatusId.Nothing);
}

class TableStatus extends BaseStatus {
  constructor(private readonly rule: StatusRule) {
    super();
  }

  extra() {
    this.reset();
    const { test, fill } = this.rule;
    // Without a test the status keeps the success that reset has left.
    if (test) this.statusSucceed = test(this);
    if (!this.statusSucceed || !fill) return;
    const result = new StatusResult();
    fill(result, this);
    this._result = result;
  }
}
