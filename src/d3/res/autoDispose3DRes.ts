import { clock } from '../../platform/clock';
import { releaseEffect } from './other3DResLoader';

/** Would free recorded effects every few seconds. It is off: effects go when a fight or a page says so. */
export class AutoDispose3DRes {
  static enable = false;
  private readonly names = new Set<string>();

  constructor() {
    if (AutoDispose3DRes.enable) clock.loop(5000, this, this.disposeAll);
  }

  addRecord(name: string) {
    if (AutoDispose3DRes.enable) this.names.add(name);
  }

  private disposeAll() {
    for (const name of this.names) releaseEffect(name);
    this.names.clear();
  }
}
