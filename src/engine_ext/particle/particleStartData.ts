/*
 * Draws the start values of a newborn particle and lays them out as a flat record of 30 floats, in
 * the order of the shader attributes. The system's settings decide for each property between a
 * constant and a draw from its own seed slot. The record is a shared array, one for each
 * simulation space, so the caller must add the missing fields and copy it out before the next
 * birth in that space overwrites it.
 */
import { SimulationSpace } from './particleSettings';
import { SeedSlot } from './rand';
import { RenderMode, type ShurikenParticleRenderer } from './shurikenParticleRenderer';
import type { ShurikenParticleSystem } from './shurikenParticleSystem';

interface Place {
  x: number;
  y: number;
  z: number;
}

interface Turn extends Place {
  w: number;
}

/** Floats of one record. */
export const RECORD_SIZE = 30;

/** Where each value of a record begins. */
export const RecordField = {
  POSITION: 0,
  LIFETIME: 3,
  DIRECTION: 4,
  BIRTH_TIME: 7,
  COLOR: 8,
  SIZE: 12,
  ROTATION: 15,
  SPEED: 18,
  SHEET_CELL: 19,
  WORLD_POSITION: 23,
  WORLD_ROTATION: 26,
} as const;

/** A lifetime of a kind that nobody knows: such particles stay until the simulation starts over. */
const ENDLESS = 10000;

/** All that the GPU has to know of a particle for its whole life. */
export class ParticleStartData {
  /** The record of the latest birth, one for all systems of a space. What a birth doesn't write stays from the last. */
  static readonly dataSim = new Float32Array(RECORD_SIZE);
  /**
   * For systems that don't simulate in the world. create leaves its last seven floats, from
   * WORLD_POSITION on, untouched.
   */
  static readonly data = new Float32Array(RECORD_SIZE);

  /** Draws everything but place, direction and birth time, which the system adds. */
  static create(
    system: ShurikenParticleSystem,
    renderer: ShurikenParticleRenderer,
    position: Place,
    rotation: Turn,
  ): Float32Array {
    const inWorld = system.simulationSpace === SimulationSpace.WORLD;
    const record = inWorld ? ParticleStartData.dataSim : ParticleStartData.data;
    const { COLOR, SIZE, ROTATION, LIFETIME, SPEED, WORLD_POSITION, WORLD_ROTATION } = RecordField;
    // Linear between the two ends, with one draw for each call: a draw of 0.25 between 2 and 6
    // gives 3.
    const between = (slot: number, min: number, max: number) => min + (max - min) * system.draw(slot);

    if (system.sCType === 0) record.set(system.sCCMax, COLOR);
    else if (system.sCType === 2) {
      // One draw serves all four channels, so the result lies on the straight line between the two
      // colours. Red to blue at 0.5 gives [0.5, 0, 0.5], and separate draws could give colours off
      // that line.
      const share = system.draw(SeedSlot.START_COLOR);
      for (let i = 0; i < 4; i++) {
        record[COLOR + i] = system.sCCMin[i] + (system.sCCMax[i] - system.sCCMin[i]) * share;
      }
    }

    if (system.sSType === 0) {
      if (system.threeDStartSize) record.set(system.sSCMaxSeparate, SIZE);
      else record.fill(system.sSCMax, SIZE, SIZE + 3);
    } else if (system.sSType === 2) {
      if (system.threeDStartSize) {
        // Draws anew for each axis, so the proportions can vary; the single size below uses one
        // draw for all three floats and keeps them equal.
        for (let i = 0; i < 3; i++) {
          record[SIZE + i] = between(SeedSlot.START_SIZE, system.sSCMinSeparate[i], system.sSCMaxSeparate[i]);
        }
      } else record.fill(between(SeedSlot.START_SIZE, system.sSCMin, system.sSCMax), SIZE, SIZE + 3);
    }

    // Stretched particles take no rotation and use up no draw for it. For the others only the
    // first of the three rotation floats is written.
    if (renderer.renderMode !== RenderMode.STRETCHED) {
      if (system.sRType === 0) record[ROTATION] = _randomInvertRoation(system, system.sRCMax);
      else if (system.sRType === 2) {
        const angle = between(SeedSlot.START_ROTATION, system.sRCMin, system.sRCMax);
        record[ROTATION] = _randomInvertRoation(system, angle);
      }
    }

    // Unlike the other properties, lifetime has a branch for unknown types, so a record never
    // keeps the lifetime of the birth before.
    if (system.sLType === 0) record[LIFETIME] = system.sLCMax;
    else if (system.sLType === 2) {
      record[LIFETIME] = between(SeedSlot.START_LIFETIME, system.sLCMin, system.sLCMax);
    } else record[LIFETIME] = ENDLESS;

    if (system.sSpType === 0) record[SPEED] = system.sSpCMax;
    else if (system.sSpType === 2) {
      record[SPEED] = between(SeedSlot.START_SPEED, system.sSpCMin, system.sSpCMax);
    }

    writeSheetCell(system, record);

    // Particles in the world keep the place and rotation passed in at birth, whatever the emitter
    // does later, so both go into the record.
    if (inWorld) {
      record[WORLD_POSITION] = position.x;
      record[WORLD_POSITION + 1] = position.y;
      record[WORLD_POSITION + 2] = position.z;
      record[WORLD_ROTATION] = rotation.x;
      record[WORLD_ROTATION + 1] = rotation.y;
      record[WORLD_ROTATION + 2] = rotation.z;
      record[WORLD_ROTATION + 3] = rotation.w;
    }
    return record;
  }
}

/** That share of the particles turns the other way. */
function _randomInvertRoation(system: ShurikenParticleSystem, angle: number): number {
  // The test for 0 comes first, so a system without inversion makes no draw here. With a share of
  // 0.3, a draw of 0.2 flips the sign and 0.5 keeps it.
  const share = system.randomizeRotationDirection;
  return share > 0 && system.draw(SeedSlot.ROTATION_INVERSION) < share ? -angle : angle;
}

function writeSheetCell(system: ShurikenParticleSystem, record: Float32Array) {
  const at = RecordField.SHEET_CELL;
  const sheet = system.textureSheetAnimation;
  // Without an active sheet the cell is the whole picture: offset 0, 0 and size 1, 1.
  if (!sheet?.enable) {
    record[at] = record[at + 1] = 0;
    record[at + 2] = record[at + 3] = 1;
    return;
  }
  const [across, down] = sheet.tiles;
  const { type, constant, constantMin, constantMax } = sheet.startFrame;
  const frame =
    type === 1
      ? constantMin + (constantMax - constantMin) * system.draw(SeedSlot.SHEET_START_FRAME)
      : constant;
  // Frames count along the rows. With 4 by 2 tiles, frame 6 lies in row 1 and column 2, so the
  // record gets offset 0.5, 0.5 and size 0.25, 0.5.
  let row = Math.floor(frame / across);
  if (sheet.type === 1) {
    // A single-row sheet replaces only the row; the column still comes from the frame. A draw of
    // 0.6 with 2 rows gives row 1.
    row = sheet.randomRow ? Math.floor(system.draw(SeedSlot.SHEET_ROW) * down) : sheet.rowIndex;
  }
  // A random frame can be fractional, so the column is rounded down to start on a cell's edge: 6.7
  // with 4 across gives column 2.
  record[at] = Math.floor(frame % across) / across;
  record[at + 1] = row / down;
  record[at + 2] = 1 / across;
  record[at + 3] = 1 / down;
}
