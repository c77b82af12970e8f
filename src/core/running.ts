import type { GameProcess } from './gameProcess';

/** The running client, for the parts that it is made of. All others ask `GameProcess.Instance`. */
export const running = {} as { process: GameProcess };
