import { Quaternion, Vector3 } from 'three';
import { FormatBuffer } from '../model/formatBuffer';
import { Resource } from '../scene/resource';
import { AnimationNode } from './animationNode';

/** Scales this near to 1 are what the exporter left over, not what an artist meant. */
const LEAST_SCALE = 0.9;
const MOST_SCALE = 1.1;

/** A model's skeleton. Each shown copy of the model moves its own clone. */
export class Avatar extends Resource {
  _rootNode = new AnimationNode(true);

  /** Reads the bytes of an avatar; throws when they are cut off. */
  static _parseBin(bytes: Uint8Array): Avatar {
    const avatar = new Avatar();
    const file = new FormatBuffer(bytes);
    if (file.RU2B()) avatar._parseNodeBin(file, avatar._rootNode);
    return avatar;
  }

  _parseNodeBin(file: FormatBuffer, node: AnimationNode) {
    node.name = file.readText();
    node.localPosition = new Vector3(file.RF(), file.RF(), file.RF());
    node.localRotation = new Quaternion(file.RF(), file.RF(), file.RF(), file.RF());
    const scale = [file.RF(), file.RF(), file.RF()] as const;
    if (scale.some(value => value < Math.fround(LEAST_SCALE) || value > Math.fround(MOST_SCALE))) {
      node.localScale = new Vector3(...scale);
    }
    for (let count = file.RU2B(); count > 0; count--) {
      const child = new AnimationNode(true);
      node.addChild(child);
      this._parseNodeBin(file, child);
    }
  }

  cloneTo(target: Avatar) {
    target._rootNode = this._rootNode.clone();
  }

  clone(): Avatar {
    const copy = new Avatar();
    this.cloneTo(copy);
    return copy;
  }

  protected override _disposeResource() {
    this._rootNode.cleanNode();
  }
}
