import { dialogs, pages, tabPages, warResults } from '../../src/ui/framework/registry';
import { featureOf } from './features';

/** Something that is registered to be opened. */
export interface Screen {
  name: string;
  /** Gives its class. */
  load(): Promise<{ name: string } | undefined>;
}

const indexes = import.meta.glob('../../src/ui/**/index.ts');

export const registered = (): Screen[] => [
  ...dialogs.keys.map(key => ({ name: `dialog ${key}`, load: () => dialogs.load(key) })),
  ...pages.keys.map(key => ({ name: `page ${key}`, load: () => pages.load(key) })),
  ...tabPages.keys.map(key => ({ name: `tab ${key}`, load: () => tabPages.load(key) })),
  ...warResults.keys.map(key => ({ name: `war result ${key}`, load: () => warResults.load(key) })),
];

/** The screens that each feature registers. It finds that out by loading them, so it must run before the client is. */
export async function screensByFeature(): Promise<Map<string, Screen[]>> {
  const owned = new Map<string, Screen[]>();
  for (const [file, load] of Object.entries(indexes)) {
    const before = new Set(registered().map(screen => screen.name));
    await load();
    const added = registered().filter(screen => !before.has(screen.name));
    if (added.length) owned.set(featureOf(file), added);
  }
  return owned;
}
