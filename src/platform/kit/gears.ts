import type { Component } from './component';
import { looks } from './look';
import type { Gear } from './package';

type Key = keyof Gear['set'];

/**
 * Moves the children of a component when a controller turns its page. On pages without a gear a child
 * has its own values again: those that it had, or was given, before a gear took hold of it.
 */
export class Gears {
  /** Own values of the children that a gear holds, by child and key. */
  private readonly held = new Map<string, { own: unknown; now: unknown }>();

  constructor(
    private readonly view: Component,
    private readonly gears: readonly Gear[],
  ) {}

  turn(): void {
    if (!this.gears.length) return;
    const wanted = new Map<string, unknown>();
    for (const gear of this.gears) {
      const index = this.view.controller(gear.on)?.selectedIndex;
      if (index === undefined || ![gear.page].flat().includes(index)) continue;
      for (const child of [gear.child].flat())
        for (const key in gear.set) wanted.set(`${key} ${child}`, gear.set[key as Key]);
    }
    for (const [id, { own }] of this.held) {
      if (wanted.has(id)) continue;
      this.held.delete(id);
      this.write(id, () => own);
    }
    for (const [id, now] of wanted) {
      const held = this.held.get(id);
      if (held?.now === now) continue;
      this.write(id, before => {
        this.held.set(id, { own: held ? held.own : before, now });
        return now;
      });
    }
  }

  private write(id: string, next: (before: unknown) => unknown): void {
    const [key] = id.split(' ', 1) as [Key];
    const child = this.view.part(id.slice(key.length + 1));
    if (!child) return;
    const look = looks[key] as {
      get(node: typeof child): unknown;
      set(node: typeof child, value: unknown): void;
    };
    look.set(child, next(look.get(child)));
  }
}
