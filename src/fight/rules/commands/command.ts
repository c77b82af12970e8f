import { WArray } from '../../../framework/gamelib/wArray';
import type { Player3D } from '../../fighter/player3D';
import type { Status901 } from '../statuses/status901';

/** The text after a command's ":", if it has one. */
export type Param = string | undefined;

/** A scripted status as commands get it: the runner runs none without an owner. */
export type Scripted = { getSelf(): Player3D } & Status901;

/** A command that only acts answers nothing, and its group goes on. */
// biome-ignore lint/suspicious/noConfusingVoidType: most commands have no return statement
export type Command = (status: Scripted, param?: Param) => StatusCmdResult | void;

/** One command of a script. */
export class StatusScript {
  constructor(
    readonly scriptName: string,
    readonly param?: Param,
  ) {}
}

/** The answer of a checking command: false ends the rest of its group. */
export class StatusCmdResult {
  constructor(readonly result: boolean) {}
}

/**
 * The numbers of "1|2|3", of which there must be at least `needed`. Anything else breaks the command off, and the
 * runner reports it: one NaN in a fighter's HP or position would spoil the whole fight.
 */
export function numbersOf(param: Param, needed = 0): number[] {
  const numbers = param ? WArray.splitStringToNumberArray(param, '|') : [];
  if (numbers.length < needed || !numbers.every(Number.isFinite)) {
    throw new Error(`The command takes numbers, at least ${needed}`);
  }
  return numbers;
}

/** 0 without a parameter. */
export const numberOf = (param: Param): number => numbersOf(param)[0] ?? 0;
