import type { Component } from './component';

/**
 * Makes views by address, for lists and loaders. `build.ts` fills it in, because it knows them all;
 * without it there are no packages.
 */
export const factory: {
  create(url: string): Component | undefined;
  /** Whether a package holds a component of this address. */
  knows(url: string): boolean;
} = {
  create: () => undefined,
  knows: () => false,
};
