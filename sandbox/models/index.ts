/*
 * Turns a requested path into the bytes of a generated file. modelFile finds which maker owns the
 * path, filesOf runs that maker once and keeps the result, and the wanted file is picked from it.
 * Makers build whole sets: a figure's picture, model and scene, a disc or beam with its mesh and
 * material, or the effects together. Files refer to each other by path, so a key and the paths
 * that point to it must change together.
 */
import { writeMesh, writeModel } from '../../src/engine_ext/model/write';
import type { JsonObject } from '../../src/engine_ext/scene/kinds';
import { activityEffects } from './activityEffects';
import { altarEffects, altarFigures } from './altar';
import { bake } from './bake';
import { avatarOf, meshOf } from './body';
import { corpsEffects, corpsFigures } from './corps';
import { devilEffects } from './devilEffects';
import { dropFiles, drops } from './drops';
import { effectNode, effects } from './effects';
import { exploreEffects, exploreThings } from './explore';
import { figures } from './figures';
import type { Figure } from './figures/base';
import { flyingDragons } from './figures/dragon';
import { luckyCat } from './figures/luckyCat';
import { guildWarEffects } from './guildWarEffects';
import { holyLandEffects } from './holyLandEffects';
import { mapDisposeList, mapFiles } from './maps';
import { landNames, modelOf } from './maps/lands';
import { inPalette, texture } from './material';
import { motionsOf } from './motions';
import { pageEffects } from './pageEffects';
import { Palette } from './palette';
import { drawPicture, type Picture, pictureNames } from './pictures';
import { royaleEffects } from './royaleEffects';
import { summonEffects } from './summonEffects';
import { sweepFigure } from './sweepFigure';
import { voyageEffects } from './voyageEffects';

/** Where the game looks for 3D files on devices that take plain pictures. */
const FOLDER = 'res/d/';

/**
 * Keys are paths below FOLDER. Scenes and materials stay objects here and become text when they
 * are asked for.
 */
type Files = Readonly<Record<string, Uint8Array | JsonObject>>;

/**
 * One maker for all effects, and also the fallback for paths that no other maker claims.
 */
const EFFECTS = 'effects';

/** What makes all files of a model, by the name that they bear. */
const makers: Readonly<Record<string, () => Files>> = {
  ...Object.fromEntries(
    Object.entries({
      ...figures,
      ...flyingDragons,
      ...altarFigures,
      ...corpsFigures,
      zhaocaimao: luckyCat,
    }).map(([name, figure]) => [name, () => figureFiles(name, figure)]),
  ),
  ...Object.fromEntries(
    Object.entries({ ...drops, ...exploreThings }).map(([name, parts]) => [
      name,
      () => dropFiles(name, parts),
    ]),
  ),
  xiaobairen_ui_02: () => dropFiles('xiaobairen_ui_02', sweepFigure),
  [EFFECTS]: effectFiles,
  // shade is declared further down. That works because the arrow runs later, on request; building
  // the files right here would fail at load.
  shadow: () => discFiles('shadow', [shade(2.2)]),
  DragonShadow: () => discFiles('DragonShadow', [shade(6)]),
  UIEffect_GodStand: () => discFiles('UIEffect_GodStand', stand, 12),
  skill_beam: () => beamFiles('skill_beam', [0.6, 0.85, 1, 1]),
  ...Object.fromEntries(landNames.map(land => [modelOf(land), () => mapFiles(land)])),
};

/** What a new player's first fight shows. */
const firstModels = [EFFECTS, modelOf('meadow'), 'M_knight_1', 'M_archer_1', 'X_slime_1', 'X_mushroom_1'];

/**
 * Entries are not removed, so a model costs its making once and its memory from then on.
 */
const made = new Map<string, Files>();

/** A 3D file by the path that the game asks for. A model is made when somebody wants its first file. */
export function modelFile(path: string): Uint8Array | undefined {
  // Cuts by length without a check, so the path has to begin with FOLDER.
  const file = path.slice(FOLDER.length);
  // Takes the last part of the path without its ending and without a dash and one digit: both
  // UIEffect_GodStand.lh and UIEffect_GodStand-1.lmat give UIEffect_GodStand. With two digits the
  // suffix would stay. No match gives an empty name, which falls through to the effects.
  const name = /([^/]*?)(-\d)?\.\w+$/.exec(file)?.[1] ?? '';
  // An exact name wins, then the first map whose name begins the file's name, then the effects.
  // effect_glow.png ends up there, although discs and beams use it too.
  const maker = Object.hasOwn(makers, name)
    ? name
    : (landNames.map(modelOf).find(map => name.startsWith(map)) ?? EFFECTS);
  const files = filesOf(maker);
  // The maker has run by now, even if the file turns out not to exist.
  if (!Object.hasOwn(files, file)) return undefined;
  const content = files[file];
  // Bytes are the stored array itself, so a caller must not change them. Objects are encoded anew
  // for each request.
  return content instanceof Uint8Array ? content : new TextEncoder().encode(JSON.stringify(content));
}

/** It takes more than a second. */
export function makeFirstModels(): void {
  // Fills the cache and drops the results. It runs to its end without a pause, so the caller
  // waits.
  for (const name of firstModels) filesOf(name);
}

/**
 * The name must be a key of makers. If a maker throws, nothing is stored and the next request
 * tries again.
 */
function filesOf(maker: string): Files {
  let files = made.get(maker);
  if (!files) made.set(maker, (files = makers[maker]()));
  return files;
}

/** The files of each map, by its name. */
export const mapDisposeLists = () =>
  Object.fromEntries(landNames.map(land => [modelOf(land), mapDisposeList(land)]));

/**
 * Defaults are worked out from left to right, so style has to stand before motions. A figure with
 * its own motions, like the slime, doesn't use the style.
 */
function figureFiles(
  name: string,
  { parts, bones, size = 1, style = 'swing', motions = motionsOf(style), loose }: Figure,
): Files {
  const palette = new Palette();
  // Has to come before palette.png() below: the mesh is given the palette first, and the picture
  // is drawn from it afterwards.
  const mesh = meshOf(parts, bones, palette);
  const picture = `Assets/Textures/${name}.png`;
  // Baked with the same bones as the mesh and the avatar, so the three agree on the skeleton.
  const clips = Object.fromEntries(
    Object.entries(motions).map(([clip, motion]) => [clip, bake(motion, bones, loose)]),
  );
  const modelPath = `Assets/Modelanimation/${name}.mdl`;
  // the game looks for the animator on the root's first child, and for the body on that one's first
  const body = { type: 'SkinnedMeshSprite3D', props: { name: 'body', modelPath, rootBone: 'Bip001' } };
  const animator = { type: 'Animator', modelPath, avatar: {}, layers: [{ name: 'Base Layer' }] };
  // Size scales this inner node, and the root above it keeps its own scale.
  const props = { name: 'model', scale: [size, size, size] };
  const child = [{ type: 'Sprite3D', props, components: [animator], child: [body] }];
  return {
    [picture]: palette.png(),
    [modelPath]: writeModel({
      skinMeshes: [{ name: 'body', materials: [inPalette(`../../${picture}`)], mesh }],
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
    // Two materials for one picture, differing in renderMode and name.
    for (const solid of [false, true]) {
      const textures = [texture('texture', `../Textures/effect_${picture}.png`)];
      files[effectMaterial(picture, solid)] = {
        props: { type: 'Particle', renderMode: solid ? 2 : 3, textures },
      };
    }
  }
  // On equal names the later table wins, so effects has the last word.
  for (const [name, content] of Object.entries({
    ...pageEffects,
    ...summonEffects,
    ...voyageEffects,
    ...exploreEffects,
    ...devilEffects,
    ...royaleEffects,
    ...holyLandEffects,
    ...altarEffects,
    ...corpsEffects,
    ...activityEffects,
    ...guildWarEffects,
    ...effects,
  })) {
    // Gets the naming function itself, so the materials it refers to bear the same names as those
    // written above.
    files[`${name}.lh`] = effectNode(name, content, effectMaterial);
  }
  return files;
}

/** A picture that lies on the ground. */
interface Disc {
  /**
   * Not drawn with the disc: the material points to a picture from the effects.
   */
  picture: Picture;
  color: readonly [r: number, g: number, b: number, a: number];
  /**
   * Half the side of the square, so shade(6) is 12 units wide.
   */
  half: number;
}

/** The soft dark spot under everyone who stands on the ground. */
const shade = (half: number): Disc => ({ picture: 'glow', color: [0.12, 0.1, 0.25, 0.6], half });

/** Where a hero stands on a page. */
const stand: readonly Disc[] = [
  { picture: 'glow', color: [0.62, 0.5, 1, 0.75], half: 4.6 },
  { picture: 'seal', color: [1, 0.88, 0.6, 0.9], half: 3.5 },
  shade(2.4),
];

/** Discs over each other. Those who are seen straight from the front are tipped forwards, by degrees. */
function discFiles(name: string, discs: readonly Disc[], tilt = 0): Files {
  const files: Record<string, Uint8Array | JsonObject> = {};
  const child = discs.map(({ picture, color, half }, i) => {
    // The first disc keeps the plain name and later ones get -1, -2 before the ending, the suffix
    // that modelFile strips again.
    const [mesh, material] = [`Assets/Modelanimation/${name}.lm`, `Assets/Materials/${name}.lmat`].map(path =>
      path.replace(name, i ? `${name}-${i}` : name),
    );
    // Lifts each disc 0.02 above the one before; in the same plane they would flicker through each
    // other.
    const y = i * 0.02;
    // The corners are ordered so that both triangles face up. Swapping two indices would turn one
    // over.
    files[mesh] = writeMesh({
      vertices: {
        POSITION: [-half, y, -half, half, y, -half, -half, y, half, half, y, half],
        UV: [0, 0, 1, 0, 0, 1, 1, 1],
      },
      indices: [0, 2, 1, 1, 2, 3],
    });
    const textures = [texture('albedoTexture', `../Textures/effect_${picture}.png`)];
    files[material] = { props: { type: 'Unlit', renderMode: 2, albedoColor: [...color], textures } };
    return {
      type: 'MeshSprite3D',
      props: { name: picture, meshPath: mesh, materials: [{ path: material }] },
    };
  });
  // Half the angle in radians, as a quaternion needs: 12 degrees give about 0.105, and no tilt
  // gives 0, 0, 0, 1, which turns nothing.
  const half = (tilt * Math.PI) / 360;
  const ground = {
    type: 'Sprite3D',
    props: { name: 'ground', rotation: [Math.sin(half), 0, 0, Math.cos(half)] },
    child,
  };
  return { ...files, [`${name}.lh`]: { data: { type: 'Sprite3D', props: { name }, child: [ground] } } };
}

/** A band of light at the height of a chest, 10 units long. The game stretches its first child between two fighters. */
function beamFiles(name: string, color: Disc['color']): Files {
  const [mesh, material] = [`Assets/Modelanimation/${name}.lm`, `Assets/Materials/${name}.lmat`];
  // It starts at 0 and is not centred, so stretching its length moves the far end and leaves the
  // near one in place.
  const [half, y, length] = [0.9, 2.6, 10];
  const textures = [texture('albedoTexture', '../Textures/effect_glow.png')];
  const band = {
    type: 'MeshSprite3D',
    props: { name: 'band', meshPath: mesh, materials: [{ path: material }] },
  };
  // The second texture coordinate stays at 0.5, so the picture's middle row runs along the whole
  // band and it doesn't fade towards the ends.
  return {
    [mesh]: writeMesh({
      vertices: {
        POSITION: [-half, y, 0, half, y, 0, -half, y, length, half, y, length],
        UV: [0, 0.5, 1, 0.5, 0, 0.5, 1, 0.5],
      },
      indices: [0, 2, 1, 1, 2, 3],
    }),
    [material]: { props: { type: 'Unlit', renderMode: 2, albedoColor: [...color], textures } },
    [`${name}.lh`]: { data: { type: 'Sprite3D', props: { name }, child: [band] } },
  };
}

/**
 * Used both for the files' keys and inside the effects. A solid glow gives
 * Assets/Materials/effect_glow_solid.lmat.
 */
const effectMaterial = (picture: string, solid: boolean) =>
  `Assets/Materials/effect_${picture}${solid ? '_solid' : ''}.lmat`;
