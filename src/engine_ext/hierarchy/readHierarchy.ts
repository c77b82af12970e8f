import { readAnimator } from '../animator/readAnimator';
import { ShuriKenParticle3D } from '../particle/shuriKenParticle3D';
import {
  type Json,
  type JsonObject,
  objectIn,
  objectsIn,
  type ParseContext,
  spriteKinds,
} from '../scene/kinds';
import { MeshSprite3D, SkinnedMeshSprite3D } from '../scene/meshSprite3D';
import { Scene3D } from '../scene/scene3D';
import { Sprite3D } from '../scene/sprite3D';

/** A node of a prefab or a scene: `props` of its kind, components such as an animator, and children. */
export interface HierarchyNode {
  type: string;
  props: JsonObject;
  components: JsonObject[];
  child: HierarchyNode[];
}

spriteKinds.set('Sprite3D', Sprite3D);
spriteKinds.set('Scene3D', Scene3D);
spriteKinds.set('MeshSprite3D', MeshSprite3D);
spriteKinds.set('SkinnedMeshSprite3D', SkinnedMeshSprite3D);
spriteKinds.set('ShuriKenParticle3D', ShuriKenParticle3D);

/** The node tree of a hierarchy file. Its properties are those of the file itself: what is changed in them counts. */
export function hierarchyNodes(file: Json): HierarchyNode {
  return nodeOf(objectIn(objectIn(file)?.data));
}

function nodeOf(data: JsonObject | null): HierarchyNode {
  if (typeof data?.type !== 'string') throw new Error('a node without type');
  return {
    type: data.type,
    props: objectIn(data.props) ?? {},
    components: objectsIn(data.components),
    child: objectsIn(data.child).map(nodeOf),
  };
}

/** Builds the sprites of a node and of all below it. A node of an unknown kind only carries its children. */
export function readHierarchy(node: HierarchyNode, context: ParseContext): Sprite3D {
  const Kind = spriteKinds.get(node.type) ?? Sprite3D;
  const sprite = new Kind();
  sprite._parse(node.props, context);
  for (const child of node.child) sprite.add(readHierarchy(child, context));
  for (const component of node.components) {
    if (component.type === 'Animator') readAnimator(component, sprite, context);
  }
  return sprite;
}
