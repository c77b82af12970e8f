/** Texts that outlive the game, by key. */
export interface TextStore {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
  /** Whether this text will be gone with the page, as the device doesn't keep it. */
  isFleeting?(key: string): boolean;
}

export class MemoryStore implements TextStore {
  private readonly texts = new Map<string, string>();

  getItem(key: string): string | null {
    return this.texts.get(key) ?? null;
  }
  setItem(key: string, value: string): void {
    this.texts.set(key, value);
  }
  removeItem(key: string): void {
    this.texts.delete(key);
  }
}

/** The browser side sets its own store here; without one, and in tests, texts live as long as the page. */
export const storage: { store: TextStore } = { store: new MemoryStore() };
