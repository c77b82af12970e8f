import { type Json, type JsonObject, objectIn, objectsIn } from '../scene/kinds';
import type { HierarchyNode } from './readHierarchy';

/** A file that a prefab, a model or a material needs. */
export interface Need {
  url: string;
  type: string;
  /** What the file that names a texture wants of it. */
  propertyParams?: Json;
}

/** The four levels on which the files of a prefab are loaded, from the one that is loaded last. */
export type Levels = [first: Need[], second: Need[], third: Need[], fourth: Need[]];

/**
 * Makes addresses of the paths that a file names: they start in its folder and carry its version,
 * which is what follows "?" in its own address.
 */
export function addressesBeside(file: string): (path: string) => string {
  const [plain, ...version] = file.split(/(?=\?)/);
  const folder = plain.slice(0, plain.lastIndexOf('/') + 1);
  return path => (isAbsolute(path) ? path : withoutDots(folder + path)) + version.join('');
}

const isAbsolute = (path: string) => path.startsWith('/') || path.startsWith('~') || path.indexOf(':') > 0;

function withoutDots(path: string): string {
  const steps: string[] = [];
  for (const step of path.split('/')) {
    if (step === '..' && steps.length && steps.at(-1) !== '..') steps.pop();
    else if (step !== '.') steps.push(step);
  }
  return steps.join('/');
}

/** Lists what the nodes need, each file once, and puts the files' addresses into the nodes in place of their paths. */
export function gatherNeeds(root: HierarchyNode, prefab: string): Levels {
  const levels: Levels = [[], [], [], []];
  const seen = new Set<string>();
  const address = addressesBeside(prefab);

  const need = (level: number, type: string, holder: JsonObject | null | undefined, key = 'path') => {
    const path = holder?.[key];
    if (!holder || typeof path !== 'string' || !path) return;
    const url = address(path);
    holder[key] = url;
    if (seen.has(url)) return;
    seen.add(url);
    levels[level - 1].push({ url, type, propertyParams: holder.propertyParams });
  };

  const visit = ({ type, props, components, child }: HierarchyNode) => {
    if (type === 'Scene3D') {
      for (const lightmap of objectsIn(props.lightmaps)) need(4, 'TEXTURE2D', lightmap);
      need(2, 'MATERIAL', objectIn(objectIn(props.sky)?.material));
    } else if (type === 'Camera') {
      need(2, 'MATERIAL', objectIn(props.skyboxMaterial));
    } else if (type === 'MeshSprite3D' || type === 'SkinnedMeshSprite3D') {
      need(1, 'MESH', props, 'meshPath');
      for (const material of objectsIn(props.materials)) need(2, 'MATERIAL', material);
      if (typeof props.modelPath === 'string' && props.modelPath) props.modelPath = address(props.modelPath);
    } else if (type === 'ShuriKenParticle3D') {
      need(1, 'MESH', props, 'meshPath');
      need(2, 'MATERIAL', objectIn(props.material));
    }
    for (const component of components) {
      if (component.type !== 'Animator') continue;
      need(4, 'AVATAR', objectIn(component.avatar));
      needClips(component);
      need(3, 'MODEL', component, 'modelPath');
    }
    child.forEach(visit);
  };

  /** The states name their clips too, and are what the animator reads. */
  const needClips = (animator: JsonObject) => {
    const paths = animator.clipPaths;
    const states = objectsIn(animator.layers).flatMap(layer => objectsIn(layer.states));
    for (const state of states) {
      if (!Array.isArray(paths)) need(4, 'ANIMATIONCLIP', state, 'clipPath');
      else if (typeof state.clipPath === 'string') state.clipPath = address(state.clipPath);
    }
    if (Array.isArray(paths)) {
      for (const path of paths) need(4, 'ANIMATIONCLIP', { path });
    }
  };

  visit(root);
  return levels;
}
