import { guarded } from '../../platform/report';
import { WMap } from './wMap';

/** A named part of a behaviour object, deleted with it. */
export abstract class Component<Owner extends BehaviorObject = BehaviorObject> {
  private owner!: Owner;

  constructor(private readonly comName: string) {}

  getComName() {
    return this.comName;
  }

  setBehaviorObject(owner: Owner) {
    this.owner = owner;
  }

  getBehaviorObject() {
    return this.owner;
  }

  onComponentDelete() {}
}

/** Something large that consists of components, as a fight of its managers. */
export class BehaviorObject {
  private components: Component[] = [];
  private byName: WMap<string, Component> | null = new WMap();

  /** Of two components with one name the later is found, and both are deleted. */
  addComponent<T extends Component>(component: T): T {
    this.components.push(component);
    this.byName?.set(component.getComName(), component);
    component.setBehaviorObject(this);
    return component;
  }

  /** Null when there is none of that name, or no longer one. The caller knows its class. */
  getComponentEx<T extends Component>(name: string): T | null {
    return (this.byName?.get(name) as T | undefined) ?? null;
  }

  /** Deletes the components in the order in which they were added. */
  onBehaviorDelete() {
    for (const component of this.components) {
      guarded(`deletion of ${component.getComName()}`, () => component.onComponentDelete());
    }
    this.components = [];
    this.byName = null;
  }
}
