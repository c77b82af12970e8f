import { challenges } from './challenges';
import { dice } from './dice';
import { pass } from './pass';
import { rankings } from './rankings';
import { shared } from './shared';
import { targets } from './targets';
import { tower } from './tower';

/** Activities that are a page of their own: fights, rankings, the pass and the boards. */
export const boards = { ...shared, ...challenges, ...rankings, ...targets, ...pass, ...dice, ...tower } as const;
