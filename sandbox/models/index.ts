import { writeModel } from '../../src/engine_ext/model/write';
import type { JsonObject } from '../../src/engine_ext/scene/kinds';
import { bake } from './bake';
import { avatarOf, meshOf } from './body';
import { figures } from './figures';
import type { Figure } from './figures/base';
import { motionsOf } from './motions';
import { Palette } from './palette';

/** Where the game looks for 3D files on devices that take plain pictures. */
const FOLDER = 'res/d/';
const encoder = new TextEncoder();
const json = (data: JsonObject) => encoder.encode(JSON.stringify(data));

/** Every 3D file of the sandbox: the path that the game asks for, and its content. */
export function generateModels(): Map<string, Uint8Array> {
  const files = new Map<string, Uint8Array>();
  for (const [name, figure] of Object.entries(figures)) addFigure(files, name, figure);
  return files;
}

function addFigure(
  files: Map<string, Uint8Array>,
  name: string,
  { parts, bones, style = 'swing', motions = motionsOf(style), loose }: Figure,
) {
  const palette = new Palette();
  const mesh = meshOf(parts, bones, palette);
  const material = {
    props: {
      type: 'Unlit',
      textures: [
        {
          name: 'albedoTexture',
          path: `../Textures/${name}.png`,
          propertyParams: { wrapModeU: 1, wrapModeV: 1 },
        },
      ],
    },
  };
  const clips = Object.fromEntries(
    Object.entries(motions).map(([clip, motion]) => [clip, bake(motion, bones, loose)]),
  );
  const model = writeModel({
    skinMeshes: [{ name: 'body', materials: [material], mesh }],
    avatar: avatarOf(bones),
    clips,
  });
  const modelPath = `Assets/Modelanimation/${name}.mdl`;
  files.set(`${FOLDER}Assets/Textures/${name}.png`, palette.png());
  files.set(FOLDER + modelPath, model);
  files.set(
    `${FOLDER}${name}.lh`,
    json({
      data: {
        type: 'Sprite3D',
        props: { name },
        child: [
          {
            type: 'Sprite3D',
            props: { name: 'model' },
            components: [{ type: 'Animator', modelPath, avatar: {}, layers: [{ name: 'Base Layer' }] }],
            child: [{ type: 'SkinnedMeshSprite3D', props: { name: 'body', modelPath, rootBone: 'Bip001' } }],
          },
        ],
      },
    }),
  );
}
