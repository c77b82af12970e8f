import { Resource } from '../scene/resource';
export class Model extends Resource {
  protected override _disposeResource() {}
}
