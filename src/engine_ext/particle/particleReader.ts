/*
 * Turns the loosely typed entry of a particle node into settings on its system and renderer. Small
 * coercing helpers stand between the parsed data and the settings, so an absent branch reads as an
 * empty object or list and falls back to a default. Control runs from the renderer's material and
 * mesh through the start properties and the modules to the particle limit and render mode.
 * Gradients pass through one key reader and are packed by the module classes, while shapes are
 * picked from a table by their number.
 */
import { Mesh } from '../model/mesh';
import { type Json, type JsonObject, objectIn, type ParseContext } from '../scene/kinds';
import { BaseMaterial } from '../shader/baseMaterial';
import {
  type Burst,
  ColorOverLifetime,
  type GradientKey,
  NumberOverLifetime,
  type TextureSheetAnimation,
} from './modules';
import type { ParticleSettings } from './particleSettings';
import { type BaseShape, BoxShape, CircleShape, ConeShape, HemisphereShape, SphereShape } from './shapes';
import type { ShuriKenParticle3D } from './shuriKenParticle3D';
import { RenderMode } from './shurikenParticleRenderer';

const RADIANS = Math.PI / 180;
/** The buffers are as large as a file says. So many still have their corners numbered in 16 bits. */
const MOST_PARTICLES = 16_000;

/**
 * Stands in an empty object for what is missing, so nested reads such as object(object(a).b).c end
 * in undefined instead of throwing.
 */
const object = (value: Json | undefined): JsonObject => objectIn(value) ?? {};
const list = (value: Json | undefined): Json[] => (Array.isArray(value) ? value : []);
/**
 * A missing list becomes an empty one, not a default, so callers that want to keep a default must
 * test for the property first.
 */
const numbers = (value: Json | undefined): number[] => list(value).map(Number);
/**
 * Only undefined takes the fallback. A null in the file becomes 0, and text that is no number
 * becomes NaN.
 */
const number = (value: Json | undefined, fallback = 0) => (value === undefined ? fallback : Number(value));

/** Fills a particle node from its entry in a hierarchy file. What the game doesn't use of it is passed over. */
export function readParticleNode(node: ShuriKenParticle3D, props: JsonObject, context: ParseContext) {
  const { particleSystem: system, particleRenderer: renderer } = node;
  const material = object(props.material).path;
  renderer.sharedMaterial = material ? context.find(material, BaseMaterial) : undefined;
  // Null is passed both when no mesh is named and when the lookup yields nothing.
  renderer.holdMesh((props.meshPath && context.find(props.meshPath, Mesh)) || null);
  renderer.stretchedBillboardLengthScale = number(props.stretchedBillboardLengthScale, 1);
  renderer.sortingFudge = number(props.sortingFudge);

  readStart(system, props);
  readModules(system, props);
  if (props.autoRandomSeed !== undefined) system.autoRandomSeed = Boolean(props.autoRandomSeed);
  // The shift wraps the seed into an unsigned 32-bit integer: -1 becomes 4294967295, and NaN
  // becomes 0.
  if (props.randomSeed !== undefined) system.randomSeed = number(props.randomSeed) >>> 0;

  // A number that matches none of the known modes ends as NONE instead of reaching the renderer.
  const renderMode =
    Object.values(RenderMode).find(mode => mode === number(props.renderMode)) ?? RenderMode.NONE;
  // Rounds down and clamps: 12.7 gives 12, a negative count gives 0, and 50000 gives 16000. The
  // "|| 0" catches NaN, which Math.max and Math.min would otherwise pass on into the buffer size.
  const maxParticles = Math.min(
    Math.max(Math.floor(number(props.maxParticles, 1000)) || 0, 0),
    MOST_PARTICLES,
  );
  if (context.isScene) {
    system.maxParticles = maxParticles;
    renderer.renderMode = renderMode;
  } else {
    // This field counts places in the ring, not particles, and the buffers are sized by it. A
    // limit of 1000 therefore gives 1001 places, and the top limit gives 16001, whose 64004 quad
    // corners still fit 16-bit indices.
    system._bufferMaxParticles = maxParticles + 1;
    renderer._renderMode = renderMode;
  }
}

function readStart(system: ParticleSettings, props: JsonObject) {
  // A missing type counts as 0, so a property without one is read as constant.
  const constant = (type: Json | undefined) => number(type) === 0;
  system.duration = number(props.duration, system.duration);
  system.looping = Boolean(props.looping ?? system.looping);
  system.gravityModifier = number(props.gravityModifier);
  system.simulationSpace = number(props.simulationSpace, system.simulationSpace);
  system.playOnAwake = Boolean(props.playOnAwake ?? system.playOnAwake);
  system.randomizeRotationDirection = number(props.randomizeRotationDirection);

  system.sDType = number(props.startDelayType);
  // The pattern for the start properties below: a constant goes into the Max field alone, since
  // that is where type 0 is looked up, and other types fill both ends of the range.
  if (constant(props.startDelayType)) system.sDMax = number(props.startDelay);
  else {
    system.sDMin = number(props.startDelayMin);
    system.sDMax = number(props.startDelayMax);
  }

  system.sLType = number(props.startLifetimeType);
  if (constant(props.startLifetimeType)) system.sLCMax = number(props.startLifetimeConstant, system.sLCMax);
  else {
    system.sLCMin = number(props.startLifetimeConstantMin);
    system.sLCMax = number(props.startLifetimeConstantMax, system.sLCMax);
  }
  // Must follow both branches, because either may have changed the upper limit that is copied
  // here.
  system._maxStartLifetime = system.sLCMax;

  system.sSpType = number(props.startSpeedType);
  if (constant(props.startSpeedType)) system.sSpCMax = number(props.startSpeedConstant, system.sSpCMax);
  else {
    system.sSpCMin = number(props.startSpeedConstantMin);
    system.sSpCMax = number(props.startSpeedConstantMax, system.sSpCMax);
  }

  system.threeDStartSize = Boolean(props.threeDStartSize);
  system.sSType = number(props.startSizeType);
  // Chooses between one size and a list per axis, in step with the flag by which the record is
  // later filled. Setting the flag without the matching lists would leave the single size unused.
  const each = system.threeDStartSize;
  if (constant(props.startSizeType)) {
    if (each) system.sSCMaxSeparate = numbers(props.startSizeConstantSeparate);
    else system.sSCMax = number(props.startSizeConstant, system.sSCMax);
  } else if (each) {
    system.sSCMinSeparate = numbers(props.startSizeConstantMinSeparate);
    system.sSCMaxSeparate = numbers(props.startSizeConstantMaxSeparate);
  } else {
    system.sSCMin = number(props.startSizeConstantMin);
    system.sSCMax = number(props.startSizeConstantMax, system.sSCMax);
  }

  system.sRType = number(props.startRotationType);
  // The file's angles are multiplied into radians here, so 90 is stored as about 1.571. Without a
  // value the rotation becomes 0.
  if (constant(props.startRotationType)) system.sRCMax = number(props.startRotationConstant) * RADIANS;
  else {
    system.sRCMin = number(props.startRotationConstantMin) * RADIANS;
    system.sRCMax = number(props.startRotationConstantMax) * RADIANS;
  }

  system.sCType = number(props.startColorType);
  if (constant(props.startColorType)) {
    // Tested first because numbers() would turn a missing colour into an empty list and so replace
    // the system's white.
    if (props.startColorConstant) system.sCCMax = numbers(props.startColorConstant);
  } else {
    system.sCCMin = numbers(props.startColorConstantMin);
    system.sCCMax = numbers(props.startColorConstantMax);
  }
}

/** Except for emission, shape and sheet, a module applies whenever the file has it, whatever its "enable" says. */
function readModules(system: ParticleSettings, props: JsonObject) {
  const emission = object(props.emission);
  // Without an emission entry the module is switched off, overriding the default of true; the rate
  // and the bursts then become 0 and empty.
  system.emission.enbale = props.emission !== undefined && Boolean(emission.enable);
  system.emission.emissionRate = number(emission.emissionRate);
  // Emission expects its bursts by rising time. The map has already made a new array, so sorting
  // leaves the parsed data in its own order, and bursts of equal time keep theirs.
  system.emission.bursts = list(emission.bursts)
    .map(readBurst)
    .sort((a, b) => a.time - b.time);

  system.shape = props.shape ? readShape(object(props.shape)) : null;
  const { constant } = object(object(props.velocityOverLifetime).velocity);
  if (constant) system.velocityOverLifetime = numbers(constant);

  // The nested reads tolerate a module without a gradient: alphas then become one opaque key and
  // colours one white key, which leaves the particle's start colour unaltered if the two are
  // multiplied.
  const color = object(object(object(props.colorOverLifetime).color).gradient);
  if (props.colorOverLifetime) {
    system.colorOverLifetime = new ColorOverLifetime(
      readKeys(color.alphas, [1]),
      readKeys(color.rgbs, [1, 1, 1]),
    );
  }
  const { size } = object(props.sizeOverLifetime);
  if (size) system.sizeOverLifetime = new NumberOverLifetime(readKeys(object(size).gradient, [1]));
  const { angularVelocity } = object(props.rotationOverLifetime);
  if (angularVelocity) {
    // Only the value is converted, not the key, which is a time of life. A key of 0.5 with the
    // value 180 becomes 0.5 with about 3.142.
    const keys = readKeys(object(angularVelocity).gradient, [0]);
    system.rotationOverLifetime = new NumberOverLifetime(keys.map(([key, v]) => [key, v * RADIANS]));
  }
  if (props.textureSheetAnimation) {
    system.textureSheetAnimation = readSheet(object(props.textureSheetAnimation));
  }
}

function readBurst(entry: Json): Burst {
  const { time, min, max } = object(entry);
  return { time: number(time), min: number(min), max: number(max) };
}

/** A list of {key, value}, where a value is a number or a list of them. */
function readKeys(gradient: Json | undefined, fallback: number[]): GradientKey[] {
  // Flattens each entry to the key followed by its values: key 0.5 with the value [1, 0, 0]
  // becomes [0.5, 1, 0, 0], and a plain value 2 at key 1 becomes [1, 2].
  const keys = list(gradient).map((entry): GradientKey => {
    const { key, value } = object(entry);
    return [number(key), ...(Array.isArray(value) ? numbers(value) : [number(value)])];
  });
  // Never returns an empty list, because packGradient slices the last key and would throw without
  // one. A single key at 0 is repeated there up to time 1, so the fallback holds for the whole
  // life.
  return keys.length ? keys : [[0, ...fallback]];
}

function readSheet(sheet: JsonObject): TextureSheetAnimation {
  // The cell size follows from the tiles: 4 across and 2 down make cells of 0.25 by 0.5. The
  // enable flag is only carried along here and is tested when a birth writes its cell.
  const [across, down] = numbers(sheet.tiles);
  const startFrame = object(sheet.startFrame);
  return {
    enable: Boolean(sheet.enable),
    tiles: [across, down],
    cellSize: [1 / across, 1 / down],
    type: number(sheet.type),
    randomRow: Boolean(sheet.randomRow),
    rowIndex: number(sheet.rowIndex),
    cycles: number(sheet.cycles, 1),
    frame: new NumberOverLifetime(readKeys(object(sheet.frame).overTime, [0])),
    startFrame: {
      type: number(startFrame.type),
      constant: number(startFrame.constant),
      constantMin: number(startFrame.constantMin),
      constantMax: number(startFrame.constantMax),
    },
  };
}

function readShape(props: JsonObject): BaseShape {
  // A missing shapeType reads as 0 and gives a sphere, whereas a number without an entry in the
  // table gives a circle. The enable flag is set afterwards for whichever shape came out.
  const shape = SHAPES[number(props.shapeType)]?.(props) ?? readCircle(props);
  shape.enable = Boolean(props.enable);
  return shape;
}

/**
 * Builders by shapeType, each reading properties with its own prefix. The table may stand below
 * its user because readShape looks it up only when called, after the module has loaded.
 */
const SHAPES: Record<number, (props: JsonObject) => BaseShape> = {
  0: props =>
    Object.assign(new SphereShape(), {
      radius: number(props.sphereRadius),
      emitFromShell: Boolean(props.sphereEmitFromShell),
      randomDirection: Boolean(props.sphereRandomDirection),
    }),
  1: props =>
    Object.assign(new HemisphereShape(), {
      radius: number(props.hemiSphereRadius),
      emitFromShell: Boolean(props.hemiSphereEmitFromShell),
      randomDirection: Boolean(props.hemiSphereRandomDirection),
    }),
  2: props =>
    Object.assign(new ConeShape(), {
      angle: number(props.coneAngle),
      radius: number(props.coneRadius),
      length: number(props.coneLength),
      emitType: number(props.coneEmitType),
      randomDirection: Boolean(props.coneRandomDirection),
    }),
  3: props =>
    Object.assign(new BoxShape(), {
      x: number(props.boxX),
      y: number(props.boxY),
      z: number(props.boxZ),
      randomDirection: Boolean(props.boxRandomDirection),
    }),
};

/**
 * Has no number of its own in the table; readShape falls back to it for 4 and for other unlisted
 * numbers.
 */
const readCircle = (props: JsonObject) =>
  Object.assign(new CircleShape(), {
    radius: number(props.circleRadius),
    arc: number(props.circleArc),
    emitFromEdge: Boolean(props.circleEmitFromEdge),
    randomDirection: Boolean(props.circleRandomDirection),
  });
