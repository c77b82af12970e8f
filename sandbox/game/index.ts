// Every file of this folder teaches the server something, so none has to be named anywhere.
import.meta.glob(['./*.ts', '!./*.test.ts', '!./index.ts'], { eager: true });

export { type Machine, thisMachine } from './machine';
export { inFile, inMemory } from './records';
export { type Switches, World } from './world';
