import { keysOf } from '../statuses/scriptKeys';
import * as checks from './checks';
import type { Command } from './command';
import * as composite from './composite';
import * as effects from './effects';
import * as events from './events';
import * as heroCompanions from './heroCompanions';
import * as heroStrikes from './heroStrikes';
import * as lists from './lists';
import * as moves from './moves';
import * as owner from './owner';
import { settings } from './settings';
import * as summons from './summons';

/** The scripted status does the waiting. */
const waited = () => {};

/** All commands by their key. To add one, export a function of that name from the file of its family. */
export const COMMANDS = {
  delay: waited,
  fixedDelay: waited,
  ...settings,
  ...lists,
  ...checks,
  ...effects,
  ...events,
  ...owner,
  ...moves,
  ...summons,
  ...composite,
  ...heroStrikes,
  ...heroCompanions,
} satisfies Record<string, Command>;

/** The keys that scripts use. */
export const StatusCmdKey = keysOf(Object.keys(COMMANDS) as (keyof typeof COMMANDS)[]);
