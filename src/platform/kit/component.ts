import type { NodeEvents } from '../events';
import { DisplayNode } from '../node';
import type { Controller } from './controller';
import { followSize } from './relations';
import type { ScrollPane } from './scrollPane';
import type { Transition } from './transition';

/**
 * A view that the kit builds from a package: children, controllers and transitions by name and by
 * index. Each is also a member, its name after `m_`.
 */
export class Component extends DisplayNode {
  readonly controllers: Controller[] = [];
  readonly transitions: Transition[] = [];
  /** There when the component scrolls. */
  scrollPane: ScrollPane | undefined;
  /** "ui://Package/Component"; empty when it was made without a package. */
  url = '';
  /** Free text that the package carries for this component. */
  customData = '';

  controller(nameOrIndex: string | number): Controller | undefined {
    return find(this.controllers, nameOrIndex);
  }

  transition(nameOrIndex: string | number): Transition | undefined {
    return find(this.transitions, nameOrIndex);
  }

  /** The child that the package gives this name, also when a screen calls it otherwise. */
  part(name: string): DisplayNode | undefined {
    const member = (this as unknown as Record<string, unknown>)[`m_${name}`];
    return member instanceof DisplayNode ? member : this.child(name);
  }

  /** Runs once everything that the package names stands. Classes of a component's own begin here. */
  onBuilt(): void {}

  /** What the kit's own classes do about an event. No `off` takes it away, as it may take handlers. */
  protected react<K extends keyof NodeEvents>(type: K, event: NodeEvents[K]): void {
    if (type === 'onStage') for (const transition of this.transitions) transition.arrive();
    this.scrollPane?.react(type, event);
  }

  override emit<K extends keyof NodeEvents>(type: K, event: NodeEvents[K]): void {
    this.react(type, event);
    super.emit(type, event);
  }

  override setSize(width: number, height: number): void {
    const { width: oldWidth, height: oldHeight } = this;
    super.setSize(width, height);
    if (this.children.length) followSize(this, oldWidth, oldHeight);
  }
}

function find<T extends { name: string }>(list: readonly T[], nameOrIndex: string | number): T | undefined {
  return typeof nameOrIndex === 'number' ? list[nameOrIndex] : list.find(e => e.name === nameOrIndex);
}
