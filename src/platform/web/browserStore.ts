import { report } from '../report';
import { MemoryStore, type TextStore } from '../storage';

/** The browser may refuse its store, have none, or no room: what isn't kept there lives as long as the page. */
export function browserStore(): TextStore {
  const unkept = new MemoryStore();
  let store: Storage | null = null;
  try {
    store = localStorage;
  } catch {
    // The player has forbidden it.
  }
  if (!store) return Object.assign(unkept, { isFleeting: () => true });
  const kept = store;
  return {
    isFleeting: key => unkept.getItem(key) !== null,
    getItem: key => unkept.getItem(key) ?? kept.getItem(key),
    removeItem(key) {
      unkept.removeItem(key);
      kept.removeItem(key);
    },
    setItem(key, value) {
      unkept.removeItem(key);
      try {
        kept.setItem(key, value);
      } catch (cause) {
        report.error(`"${key}" can't be stored`, cause);
        unkept.setItem(key, value);
      }
    },
  };
}
