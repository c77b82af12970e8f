import { H5Console } from './h5Console';

type Class<T = object> = new () => T;

/** Makes, names and copies objects by their class. */
export class ClassUtil {
  static createClass<T>(type: Class<T>): T {
    return new type();
  }

  static createClassByConstructor<T extends object>(object: T): T {
    return new (object.constructor as Class<T>)();
  }

  static getClassName(type: { name: string }) {
    return type.name;
  }

  static getInstanceClassName(object: object) {
    return object.constructor.name;
  }

  static cast<T>(value: unknown) {
    return value as T;
  }

  /**
   * Copies the source's own fields into the target, lists and records included. Records inside become plain ones;
   * only the target keeps its class.
   */
  static deepCopy<S extends object, T extends object = S>(source: S, target: T = {} as T): T {
    for (const [field, value] of Object.entries(source)) put(target, field, copyOf(value));
    return target;
  }

  /** Like `deepCopy`, but only for the fields that the target has, and logs which of them the source lacks. */
  static copyHas(source: object, target: object) {
    for (const field of Object.keys(target)) {
      const has = Object.hasOwn(source, field);
      H5Console.log(`${has}::${field}`);
      if (has) put(target, field, copyOf(source[field as never]));
    }
  }
}

function copyOf(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  return ClassUtil.deepCopy(value, Array.isArray(value) ? [] : {});
}

/** Sets an own field, whatever its name. */
function put(target: object, field: string, value: unknown) {
  if (field !== '__proto__') return void Reflect.set(target, field, value);
  Object.defineProperty(target, field, { value, writable: true, enumerable: true, configurable: true });
}
