import { Emitter } from '../emitter';
import type { NodeEvents } from '../events';

/** The pages of a component's layout. Choosing one moves its children at once, through the gears. */
export class Controller extends Emitter<Pick<NodeEvents, 'change'>> {
  /** The page before the last change, to go back to. */
  previousIndex = 0;
  private index = 0;

  constructor(
    readonly name: string,
    readonly pages: readonly string[] = [],
    private readonly turn: () => void = () => {},
  ) {
    super();
  }

  /** Any number may be set; one without a page, as -1, shows the children as they are by themselves. */
  get selectedIndex(): number {
    return this.index;
  }
  set selectedIndex(value: number) {
    const index = Number(value) || 0;
    if (index === this.index) return;
    this.previousIndex = this.index;
    this.index = index;
    this.turn();
    this.emit('change', undefined);
  }

  /** Name of the page; empty when the number has none. An unknown name selects no page. */
  get selectedPage(): string {
    return this.pages[this.index] ?? '';
  }
  set selectedPage(name: string) {
    this.selectedIndex = this.pages.indexOf(name);
  }
}
