/*
 * Makes up a hero model and a particle effect in code, sends the model through the game's writer
 * and parser, and times three parts of a frame separately. The parts follow the flow of the data:
 * animators turn the bones, the world matrices follow from that, and the skins' matrices from
 * those. Times are summed under the name of each part once the warm-up is over, and the number of
 * live particles goes into the name of the total.
 */
import { TrackType } from '../../src/engine_ext/animator/animationClip';
import { Animator } from '../../src/engine_ext/animator/animator';
import { AnimatorControllerLayer, AnimatorState } from '../../src/engine_ext/animator/controllerLayer';
import { Model } from '../../src/engine_ext/model/model';
import { type BoneContent, type ModelContent, writeModel } from '../../src/engine_ext/model/write';
import { ShuriKenParticle3D } from '../../src/engine_ext/particle/shuriKenParticle3D';
import { SkinnedMeshSprite3D } from '../../src/engine_ext/scene/meshSprite3D';
import { Scene3D } from '../../src/engine_ext/scene/scene3D';
import { Sprite3D } from '../../src/engine_ext/scene/sprite3D';
import { clock } from '../../src/platform/clock';

const HEROES = 20;
const BONES = 32;
const KEYS = 20;
const EFFECTS = 6;
const SYSTEMS = 3;
const WARM_UP = 300;
const FRAMES = 1000;

/** Script time of one frame of a full fight: twenty animated heroes and six effects, drawing left out. */
export async function run(): Promise<Record<string, number>> {
  const model = Model._parse(writeModel(heroContent()));
  const scene = new Scene3D();
  const heroes = Array.from({ length: HEROES }, () => addHero(scene, model));
  const systems = Array.from({ length: EFFECTS * SYSTEMS }, () => addParticles(scene));

  // The parts run in the order written here, and the frame depends on it: with the skins first,
  // they would use the bone matrices of the frame before.
  const parts = {
    'animators and particles': () => scene.update(0.016),
    'matrices of the scene': () => scene.updateMatrixWorld(),
    'matrices of the skins': () => {
      for (const hero of heroes) hero.skeleton!.update();
    },
  };
  const spent = Object.fromEntries(Object.keys(parts).map(name => [name, 0]));
  // The warm-up of 300 frames at 16 ms lasts 4.8 seconds. A particle lives for one, so their
  // number has levelled off when the timing starts.
  for (let frame = 0; frame < WARM_UP + FRAMES; frame++) {
    // Left out of all three times.
    clock.step(16);
    for (const [name, work] of Object.entries(parts)) {
      const start = performance.now();
      work();
      if (frame >= WARM_UP) spent[name] += performance.now() - start;
    }
  }
  // Counted before the scene is destroyed. A system emits 60 particles a second that live one
  // second, so 18 systems should hold about 1080, and none comes near its limit of 100.
  const live = systems.reduce((sum, node) => sum + node.particleSystem.aliveParticleCount, 0);
  const results = Object.entries(spent).map(([name, ms]) => [name, ms / FRAMES] as const);
  const all = results.reduce((sum, [, ms]) => sum + ms, 0);
  scene.destroy();
  return { [`a frame of ${HEROES} heroes, ${live} particles`]: all, ...Object.fromEntries(results) };
}

/** A chain of bones, each turned by a track of its own, and a mesh that hangs on all of them. */
function heroContent(): ModelContent {
  // Calls itself for the next bone until bone 31, which has no children. In such a chain a turn of
  // one bone moves all that follow, so no world matrix can be worked out before its parent's.
  const bone = (i: number): BoneContent => ({
    name: `bone${i}`,
    position: [0, 0.1, 0],
    children: i + 1 < BONES ? [bone(i + 1)] : [],
  });
  const names = Array.from({ length: BONES }, (_, i) => `bone${i}`);
  const identity = [1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1];
  // Splits the bones into two lists of indices, 0 to 23 and 24 to 31, one for each part of the
  // mesh.
  const groups = [names.slice(0, 24), names.slice(24)].map(group => group.map(name => names.indexOf(name)));
  const tracks = names.map((name, i) => ({
    name,
    type: TrackType.rotation,
    keys: Array.from({ length: KEYS }, (_, key) => {
      // Adding `i` shifts the swing from bone to bone, so they do not all move alike. The first
      // and last keys lie a full period apart and give the same angle, so the looping clip closes
      // without a jump.
      const angle = 0.2 * Math.sin((key / (KEYS - 1)) * 2 * Math.PI + i);
      // A time from 0 to 1, then a quaternion for a turn about z. Half the angle in sine and
      // cosine keeps its length at 1; the first key of bone 0 is 0, 0, 0, 0, 1, which is no turn.
      return [key / (KEYS - 1), 0, 0, Math.sin(angle / 2), Math.cos(angle / 2)];
    }),
  }));
  // The four weights of a vertex add up to 1.
  const triangle = { BLENDINDICES: [0, 1, 2, 3], BLENDWEIGHT: [0.25, 0.25, 0.25, 0.25] };
  const three = (values: number[]) => [...values, ...values, ...values];
  return {
    skinMeshes: [
      {
        name: 'body',
        materials: [],
        mesh: {
          vertices: {
            POSITION: [0, 0, 0, 1, 0, 0, 0, 1, 0],
            BLENDINDICES: three(triangle.BLENDINDICES),
            BLENDWEIGHT: three(triangle.BLENDWEIGHT),
          },
          indices: [0, 1, 2, 0, 1, 2],
          subMeshes: [
            { start: 0, count: 6, parts: groups.map((bones, i) => ({ start: i * 3, count: 3, bones })) },
          ],
          boneNames: names,
          inverseBindPoses: names.map(() => identity),
        },
      },
    ],
    avatar: { name: 'root', position: [0, 0, 0], children: [bone(0)] },
    clips: { run: { duration: 1, looping: true, tracks } },
  };
}

function addHero(scene: Scene3D, model: Model): SkinnedMeshSprite3D {
  const body = new Sprite3D('body');
  const skin = new SkinnedMeshSprite3D();
  skin.meshFilter.sharedMesh = model._skinMeshs.get('body')!._mesh!;
  body.add(skin);
  const animator = new Animator(body);
  // The mesh is shared by all heroes, but the avatar is cloned, so that each animator has bones of
  // its own to turn.
  animator.avatar = model._avatar!.clone();
  const layer = new AnimatorControllerLayer('');
  for (const [name, clip] of model._clips) layer.addState(new AnimatorState(name, clip));
  animator.addControllerLayer(layer);
  body.addComponent(animator);
  scene.add(new Sprite3D('hero').add(body));
  // Comes after the layer is filled, since the state is found by its name, here the key of the
  // clip.
  animator.play('run');
  return skin;
}

function addParticles(scene: Scene3D): ShuriKenParticle3D {
  const pattern = new ShuriKenParticle3D();
  const props = {
    maxParticles: 100,
    renderMode: 0,
    startLifetimeConstant: 1,
    emission: { enable: true, emissionRate: 60 },
    shape: { shapeType: 2, coneAngle: 20, coneRadius: 1, enable: true },
  };
  pattern._parse(props, { find: () => undefined, isScene: false });
  // The parsed system serves only as a pattern; the scene gets a clone, as it does for prefabs.
  const node = pattern.clone();
  scene.add(new Sprite3D('effect').add(node));
  return node;
}
