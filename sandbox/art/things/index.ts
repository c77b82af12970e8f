import { gear } from './gear';
import { nature } from './nature';
import { tools } from './tools';
import { treasure } from './treasure';

/** Things that items, currencies and functions show. */
export const things = { ...gear, ...nature, ...tools, ...treasure };

export type ThingName = keyof typeof things;
export const thingNames = Object.keys(things) as ThingName[];
