/*
 * Builds a complete fighter model in code: a body of three boxes, a coloured material, and an
 * animator with bones and clips. The mesh is built once and shared, while nodes, animator and
 * material are new for each model. The clips hold the figure still and matter only for their
 * names, their length and whether they loop. Texture and mesh fit together through the height of a
 * vertex, which picks its shade.
 */
import { DataTexture } from 'three';
import { AnimationClip, TrackType } from '../../engine_ext/animator/animationClip';
import { AnimationNode } from '../../engine_ext/animator/animationNode';
import { Animator } from '../../engine_ext/animator/animator';
import { Avatar } from '../../engine_ext/animator/avatar';
import { AnimatorControllerLayer, AnimatorState } from '../../engine_ext/animator/controllerLayer';
import { Mesh } from '../../engine_ext/model/mesh';
import { VertexMesh } from '../../engine_ext/model/vertexMesh';
import { SkinnedMeshSprite3D } from '../../engine_ext/scene/meshSprite3D';
import { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { Texture2D } from '../../engine_ext/scene/texture2D';
import { UnlitMaterial } from '../../engine_ext/shader/materials';

/** Bones that effects and weapons are linked to, and how high they are. */
const BONES: Record<string, number> = {
  HeadPoint: 4.6,
  BodyPoint: 2.6,
  LHandPoint: 2.4,
  RHandPoint: 2.4,
  Spine1: 2.8,
  'Bip001 Prop1': 2.4,
  Prop1: 2.4,
  Prop2: 2.4,
};

/**
 * These never come to an end by themselves; the actions in ONCE do, after SECONDS.
 */
const LOOPING = ['idle', 'run', 'sleep', 'stun'];
const ONCE = [
  ...['die', 'strike', 'strikeup', 'showpose', 'atk105'],
  ...['atk100', 'atk101', 'atk102', 'atk110', 'atk111', 'atk112', 'atk201', 'atk202', 'atk203'],
];
const SECONDS = 0.8;

/** Boxes from the feet up: half width, bottom, top. */
const BODY = [
  [0.35, 0, 1.6],
  [0.65, 1.6, 3.4],
  [0.4, 3.6, 4.5],
];

let figure: Mesh | undefined;

/**
 * A plain figure in the place of a model that could not be had. It plays all actions of a fighter, so that
 * whoever waits for their end goes on. Each name has a colour of its own.
 */
export function makeStandInModel(name: string): Sprite3D {
  const body = new Sprite3D('body');
  const skin = new SkinnedMeshSprite3D();
  skin.name = 'skin';
  figure ??= buildFigure();
  skin.meshFilter.sharedMesh = figure;
  skin.meshRenderer.sharedMaterial = paint(name);
  body.add(skin);
  body.addComponent(makeAnimator(body));

  const root = new Sprite3D(name);
  // For these names the body sits one level deeper, under a node without a name.
  if (name.includes('export')) root.add(new Sprite3D().add(body));
  else root.add(body);
  return root;
}

function makeAnimator(owner: Sprite3D): Animator {
  const avatar = new Avatar();
  for (const [name, height] of Object.entries(BONES)) {
    const bone = new AnimationNode(true);
    bone.name = name;
    bone.localPosition = bone.localPosition.set(0, height, 0);
    // Every bone hangs directly on the root, so the heights in BONES don't add up.
    avatar._rootNode.addChild(bone);
  }
  const animator = new Animator(owner);
  animator.avatar = avatar;
  const layer = new AnimatorControllerLayer('');
  for (const name of [...LOOPING, ...ONCE]) layer.addState(new AnimatorState(name, makeClip(name)));
  // The state exists because 'idle' is in LOOPING; without it there the assertion would hide an
  // undefined.
  layer.defaultState = layer.states.get('idle')!;
  animator.addControllerLayer(layer);
  return animator;
}

function makeClip(name: string): AnimationClip {
  const clip = new AnimationClip();
  clip.duration = SECONDS;
  clip.islooping = LOOPING.includes(name);
  // The single key holds time 0 and then the position 0, 2.6, 0. That is where makeAnimator has
  // put the bone, so nothing moves.
  clip.addNode({
    name: 'BodyPoint',
    type: TrackType.position,
    propertys: [],
    propertyOwner: '',
    ownerPath: [],
    keyFrames: Float32Array.of(0, 0, BONES.BodyPoint, 0),
  });
  return clip;
}

function buildFigure(): Mesh {
  const vertices: number[] = [];
  const indices: number[] = [];
  for (const [half, bottom, top] of BODY) {
    // Each row is one wall, given by its two lower corners as x1, z1, x2, z2 in units of the half
    // width. The walls follow each other around the box.
    const sides = [
      [-1, 1, 1, 1],
      [1, 1, 1, -1],
      [1, -1, -1, -1],
      [-1, -1, -1, 1],
    ].map(([x1, z1, x2, z2]) => [
      [x1 * half, bottom, z1 * half],
      [x2 * half, bottom, z2 * half],
      [x2 * half, top, z2 * half],
      [x1 * half, top, z1 * half],
    ]);
    // The fourth corner of each wall is its upper first one, so the four together make the top
    // face, in an order that faces upwards. There is no bottom face.
    const lid = sides.map(side => side[3]);
    for (const face of [...sides, lid]) {
      // A vertex takes five numbers, so the length divided by 5 is the index of the next one.
      // Corners aren't shared between faces: three boxes of five faces give 60 vertices.
      const first = vertices.length / 5;
      // The texture is one pixel wide, hence 0.5 across. Down the figure, 4.5 (top of the head)
      // gives 0, the brightest row, and the feet give 1.
      for (const [x, y, z] of face) vertices.push(x, y, z, 0.5, 1 - y / 4.5);
      indices.push(first, first + 1, first + 2, first, first + 2, first + 3);
    }
  }
  const layout = VertexMesh.getVertexDeclaration('POSITION,UV');
  return Mesh.fromCode(layout, Float32Array.from(vertices), Uint16Array.from(indices));
}

/** Darker towards the feet. */
function paint(name: string): UnlitMaterial {
  let hue = 0;
  // The remainder keeps the hue within 0 to 359, and the same name gives the same hue. For 'ab':
  // 97, then (97 * 31 + 98) % 360 = 225.
  for (const letter of name) hue = (hue * 31 + letter.charCodeAt(0)) % 360;
  const shades = 8;
  const pixels = new Uint8Array(shades * 4);
  for (let row = 0; row < shades; row++) {
    const light = 1 - (0.6 * row) / shades;
    // Stays between 60 and 240, so the bytes can't overflow. The last row has light 0.475.
    const part = (shift: number) => 150 + 90 * Math.cos(((hue + shift) * Math.PI) / 180);
    pixels.set([part(0) * light, part(240) * light, part(120) * light, 255], row * 4);
  }
  const material = new UnlitMaterial();
  material.albedoTexture = new Texture2D(new DataTexture(pixels, 1, shades), 1, shades, { wrapModeV: 1 });
  return material;
}
