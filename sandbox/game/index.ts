// Every file of this folder and its subfolders teaches the server something, so none has to be named anywhere. A new
// feature is a new file or folder: it answers its requests with `on`, remembers things with `keep`, trades with `give`
// and `pay`, and shows a red point with `badge`. shop.ts and mail.ts are good ones to begin with. What nobody answers
// is logged where the sandbox runs.
import.meta.glob(['./**/*.ts', '!./**/*.test.ts', '!./index.ts'], { eager: true });

export { type Machine, thisMachine } from './machine';
export { inMemory, type Records } from './records';
export { type Switches, World } from './world';
