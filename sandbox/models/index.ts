import { writeMesh, writeModel } from '../../src/engine_ext/model/write';
import type { JsonObject } from '../../src/engine_ext/scene/kinds';
import { bake } from './bake';
import { avatarOf, meshOf } from './body';
import { effectNode, effects } from './effects';
import { figures } from './figures';
import type { Figure } from './figures/base';
import { meadowFiles } from './meadow';
import { motionsOf } from './motions';
import { Palette } from './palette';
import { drawPicture, pictureNames } from './pictures';

/** Where the game looks for 3D files on devices that take plain pictures. */
const FOLDER = 'res/d/';

type Files = Readonly<Record<string, Uint8Array | JsonObject>>;

const PLACE = 'map_meadow';
const EFFECTS = 'effects';

/** What makes all files of a model, by the name that they bear. */
const makers: Readonly<Record<string, () => Files>> = {
  ...Object.fromEntries(
    Object.entries(figures).map(([name, figure]) => [name, () => figureFiles(name, figure)]),
  ),
  [EFFECTS]: effectFiles,
  shadow: () => shadowFiles('shadow', 2.2),
  DragonShadow: () => shadowFiles('DragonShadow', 6),
  [PLACE]: () => meadowFiles(PLACE),
};

const made = new Map<string, Files>();

/** A 3D file by the path that the game asks for. A model is made when somebody wants its first file. */
export function modelFile(path: string): Uint8Array | undefined {
  const file = path.slice(FOLDER.length);
  const name = /([^/]*)\.\w+$/.exec(file)?.[1] ?? '';
  const maker = Object.hasOwn(makers, name) ? name : name.startsWith(PLACE) ? PLACE : EFFECTS;
  let files = made.get(maker);
  if (!files) made.set(maker, (files = makers[maker]()));
  if (!Object.hasOwn(files, file)) return undefined;
  const content = files[file];
  return content instanceof Uint8Array ? content : new TextEncoder().encode(JSON.stringify(content));
}

function figureFiles(
  name: string,
  { parts, bones, style = 'swing', motions = motionsOf(style), loose }: Figure,
): Files {
  const palette = new Palette();
  const mesh = meshOf(parts, bones, palette);
  const texture = `Assets/Textures/${name}.png`;
  const material = {
    props: {
      type: 'Unlit',
      textures: [
        { name: 'albedoTexture', path: `../../${texture}`, propertyParams: { wrapModeU: 1, wrapModeV: 1 } },
      ],
    },
  };
  const clips = Object.fromEntries(
    Object.entries(motions).map(([clip, motion]) => [clip, bake(motion, bones, loose)]),
  );
  const modelPath = `Assets/Modelanimation/${name}.mdl`;
  // the game looks for the animator on the root's first child, and for the body on that one's first
  const body = { type: 'SkinnedMeshSprite3D', props: { name: 'body', modelPath, rootBone: 'Bip001' } };
  const animator = { type: 'Animator', modelPath, avatar: {}, layers: [{ name: 'Base Layer' }] };
  const child = [{ type: 'Sprite3D', props: { name: 'model' }, components: [animator], child: [body] }];
  return {
    [texture]: palette.png(),
    [modelPath]: writeModel({
      skinMeshes: [{ name: 'body', materials: [material], mesh }],
      avatar: avatarOf(bones),
      clips,
    }),
    [`${name}.lh`]: { data: { type: 'Sprite3D', props: { name }, child } },
  };
}

function effectFiles(): Files {
  const files: Record<string, Uint8Array | JsonObject> = {};
  for (const picture of pictureNames) {
    files[`Assets/Textures/effect_${picture}.png`] = drawPicture(picture);
    for (const solid of [false, true]) {
      const texture = {
        name: 'texture',
        path: `../Textures/effect_${picture}.png`,
        propertyParams: { wrapModeU: 1, wrapModeV: 1 },
      };
      files[effectMaterial(picture, solid)] = {
        props: { type: 'Particle', renderMode: solid ? 2 : 3, textures: [texture] },
      };
    }
  }
  for (const [name, content] of Object.entries(effects)) {
    files[`${name}.lh`] = effectNode(name, content, effectMaterial);
  }
  return files;
}

/** The soft dark spot under everyone who stands on the ground. */
function shadowFiles(name: string, half: number): Files {
  const mesh = writeMesh({
    vertices: {
      POSITION: [-half, 0, -half, half, 0, -half, -half, 0, half, half, 0, half],
      UV: [0, 0, 1, 0, 0, 1, 1, 1],
    },
    indices: [0, 2, 1, 1, 2, 3],
  });
  const material = {
    props: {
      type: 'Unlit',
      renderMode: 2,
      albedoColor: [0.12, 0.1, 0.25, 0.6],
      textures: [{ name: 'albedoTexture', path: '../Textures/effect_glow.png' }],
    },
  };
  const spot = {
    type: 'MeshSprite3D',
    props: {
      name: 'spot',
      meshPath: `Assets/Modelanimation/${name}.lm`,
      materials: [{ path: 'Assets/Materials/shadow.lmat' }],
    },
  };
  return {
    [`Assets/Modelanimation/${name}.lm`]: mesh,
    'Assets/Materials/shadow.lmat': material,
    [`${name}.lh`]: { data: { type: 'Sprite3D', props: { name }, child: [spot] } },
  };
}

const effectMaterial = (picture: string, solid: boolean) =>
  `Assets/Materials/effect_${picture}${solid ? '_solid' : ''}.lmat`;
