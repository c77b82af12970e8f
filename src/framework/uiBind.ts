import { createView, registerClass } from '../platform/kit/build';
import type { Component } from '../platform/kit/component';

/** A class for one component of a package, whose parts are members with names of their own. */
export interface GeneratedClass<T extends Component = Component> {
  new (): T;
  /** The component's address, "ui://" and the ids of package and item. */
  readonly URL: string;
  /** An object of this class, once the package is bound. */
  createInstance(): T | undefined;
}

/** Makes the class of a component. The names stand in the order of its children, controllers and transitions. */
export function _gu<T extends Component>(
  base: new () => T,
  packageName: string,
  componentName: string,
  url: string,
  children?: readonly string[],
  controllers?: readonly string[],
  transitions?: readonly string[],
): GeneratedClass<T> {
  class Generated extends (base as new () => Component) {
    static readonly URL = url;

    static createInstance() {
      return createView(packageName, componentName);
    }

    override onBuilt() {
      super.onBuilt();
      _setUIProps(this, children);
      _setUICtrls(this, controllers);
      _setUITrans(this, transitions);
    }
  }
  return Generated as unknown as GeneratedClass<T>;
}

/** Makes the binder of a package. Components that are created before it has run lack their members. */
export function _gb(classes?: readonly GeneratedClass[]) {
  return class {
    static bindAll() {
      for (const type of classes ?? []) registerClass(type.URL, type);
    }
  };
}

export function _setUIProps(component?: Component | null, names?: readonly string[]) {
  if (component) setMembers(component, names, component.children);
}

export function _setUICtrls(component?: Component | null, names?: readonly string[]) {
  if (component) setMembers(component, names, component.controllers);
}

export function _setUITrans(component?: Component | null, names?: readonly string[]) {
  if (component) setMembers(component, names, component.transitions);
}

function setMembers(component: Component, names: readonly string[] = [], parts: readonly object[]) {
  for (const [i, name] of names.entries()) Object.assign(component, { [name]: parts[i] });
}
