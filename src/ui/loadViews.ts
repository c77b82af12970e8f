import { loadCode } from '../platform/lateLoads';

// This list grows with every package, so it is loaded only when one is wanted that the login screen hasn't brought.
const views = import.meta.glob(['./packages/*.ts', '!./packages/{parts,places,*.test}.ts']);

/** Brings a package with those that it stands on, and tells whether there is one of this name. */
export async function loadViews(name: string): Promise<boolean> {
  const load = views[`./packages/${name}.ts`];
  if (load) await loadCode(load);
  return !!load;
}
