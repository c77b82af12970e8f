import { vi } from 'vitest';
import { clock } from '../src/platform/clock';
import { codeSource } from '../src/platform/lateLoads';
import { dialogs, type LazyClasses, pages, tabPages, warResults } from '../src/ui/framework/registry';

type Load = () => Promise<unknown>;

const classes = [dialogs, pages, tabPages, warResults] as unknown as LazyClasses<number, unknown>[];

/** The client's code on its way, which takes no time of the game unless a test says so. */
export class LateCode {
  /** Frames. */
  delay = 0;
  private readonly brought = new WeakSet<Load>();
  private onItsWay = 0;

  constructor() {
    codeSource.bring = async load => {
      this.brought.add(load);
      this.onItsWay++;
      const code = await load().finally(() => this.onItsWay--);
      if (this.delay) await new Promise<void>(done => clock.frameOnce(this.delay, {}, done));
      return code;
    };
  }

  /** Lets promises run on, and files of code arrive, however long this machine takes for them. */
  async breathe(): Promise<void> {
    if (this.onItsWay) await vi.dynamicImportSettled();
    else await new Promise(done => setImmediate(done));
  }

  /** From now on each screen opens for the first time once more, as after a start. */
  forget(): void {
    // biome-ignore-start lint/complexity/useLiteralKeys: they are private
    for (const one of classes)
      for (const [key, made] of one['loaded']) {
        // Others are there from the start.
        if (!this.brought.has(one['loaders'].get(key)!)) continue;
        const load = async () => made;
        this.brought.add(load);
        one['loaders'].set(key, load);
        one['loaded'].delete(key);
      }
    // biome-ignore-end lint/complexity/useLiteralKeys: they are private
  }
}
