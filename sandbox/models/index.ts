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

type Files = Map<string, Uint8Array>;

const encoder = new TextEncoder();
const json = (data: JsonObject) => encoder.encode(JSON.stringify(data));

/** Every 3D file of the sandbox: the path that the game asks for, and its content. */
export function generateModels(): Files {
  const files: Files = new Map();
  for (const [name, figure] of Object.entries(figures)) addFigure(files, name, figure);
  addEffects(files);
  addShadow(files, 'shadow', 2.2);
  addShadow(files, 'DragonShadow', 6);
  for (const [path, content] of Object.entries(meadowFiles('map_meadow'))) {
    files.set(FOLDER + path, content instanceof Uint8Array ? content : json(content));
  }
  return files;
}

function addFigure(
  files: Files,
  name: string,
  { parts, bones, style = 'swing', motions = motionsOf(style), loose }: Figure,
) {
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
  files.set(FOLDER + texture, palette.png());
  files.set(
    FOLDER + modelPath,
    writeModel({
      skinMeshes: [{ name: 'body', materials: [material], mesh }],
      avatar: avatarOf(bones),
      clips,
    }),
  );
  // the game looks for the animator on the root's first child, and for the body on that one's first
  const body = { type: 'SkinnedMeshSprite3D', props: { name: 'body', modelPath, rootBone: 'Bip001' } };
  const animator = { type: 'Animator', modelPath, avatar: {}, layers: [{ name: 'Base Layer' }] };
  const child = [{ type: 'Sprite3D', props: { name: 'model' }, components: [animator], child: [body] }];
  files.set(`${FOLDER}${name}.lh`, json({ data: { type: 'Sprite3D', props: { name }, child } }));
}

function addEffects(files: Files) {
  for (const picture of pictureNames) {
    files.set(`${FOLDER}Assets/Textures/effect_${picture}.png`, drawPicture(picture));
    for (const solid of [false, true]) {
      files.set(
        FOLDER + effectMaterial(picture, solid),
        json({
          props: {
            type: 'Particle',
            renderMode: solid ? 2 : 3,
            textures: [
              {
                name: 'texture',
                path: `../Textures/effect_${picture}.png`,
                propertyParams: { wrapModeU: 1, wrapModeV: 1 },
              },
            ],
          },
        }),
      );
    }
  }
  for (const [name, content] of Object.entries(effects)) {
    files.set(`${FOLDER}${name}.lh`, json(effectNode(name, content, effectMaterial)));
  }
}

/** The soft dark spot under everyone who stands on the ground. */
function addShadow(files: Files, name: string, half: number) {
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
  files.set(`${FOLDER}Assets/Modelanimation/${name}.lm`, mesh);
  files.set(`${FOLDER}Assets/Materials/shadow.lmat`, json(material));
  files.set(`${FOLDER}${name}.lh`, json({ data: { type: 'Sprite3D', props: { name }, child: [spot] } }));
}

const effectMaterial = (picture: string, solid: boolean) =>
  `Assets/Materials/effect_${picture}${solid ? '_solid' : ''}.lmat`;
