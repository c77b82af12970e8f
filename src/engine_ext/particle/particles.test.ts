/*
 * Plays particle effects in a scene without drawing them, and checks what is born, what dies and
 * what the geometry then holds. The tests build a node with show, then either advance it with
 * frame, which moves the platform clock and the scene together, or put particles into the ring
 * with birth. Within a test each step builds on the time and ring left by the one before. The
 * clock and cfg are shared between tests and are set back before each.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { cfg } from '../../framework/cfg';
import { clock } from '../../platform/clock';
import { report } from '../../platform/report';
import { Mesh } from '../model/mesh';
import { VertexMesh } from '../model/vertexMesh';
import type { JsonObject } from '../scene/kinds';
import { Scene3D } from '../scene/scene3D';
import type { SpeedHooks } from '../scene/speedHooks';
import type { InstancedShurikenParticleSystem } from './instancedShurikenParticleSystem';
import { RecordField } from './particleStartData';
import { ShuriKenParticle3D } from './shuriKenParticle3D';
import { RenderMode } from './shurikenParticleRenderer';

/**
 * Stops births by rate and burst only: play() still marks the system as emitting, so it counts as
 * alive and its time goes on.
 */
const still = { emission: { enable: false } };
const context = { find: () => undefined, isScene: false };

/** A prefab's particle node, copied into a shown scene and played. */
function show(props: JsonObject, sceneIs = new Scene3D()) {
  const pattern = new ShuriKenParticle3D();
  pattern._parse({ maxParticles: 10, renderMode: 0, ...props }, context);
  const node = pattern.clone();
  sceneIs.add(node);
  const frame = (seconds: number) => {
    // The clock has to step before the update, because a system counts no time in the clock frame
    // in which play() ran.
    clock.step(seconds * 1000);
    sceneIs.update(seconds);
  };
  return { pattern, node, system: node.particleSystem as InstancedShurikenParticleSystem, frame };
}

/**
 * Bypasses emission and shape. A time before the current one stands for a birth that was due
 * earlier.
 */
const birth = (system: InstancedShurikenParticleSystem, time = system._currentTime) =>
  system.addParticle({ x: 0, y: 0, z: 0 }, { x: 0, y: 0, z: 1 }, time);

beforeEach(() => {
  clock.reset();
  // Read while a node is constructed, so a value left behind would change the kind of system in
  // the next test.
  delete cfg.disableGPUInstance;
});

test('only copies of a prefab have buffers, and they play when they come into view', () => {
  const { pattern, node, system } = show({ ...still, autoRandomSeed: false, randomSeed: 5 });
  expect(pattern.geometry).toBeNull();
  expect(pattern.particleSystem.autoRandomSeed).toBe(false);
  expect(node.geometry).not.toBeNull();
  // cloneTo leaves the seed settings behind, so the copy has the default true in spite of the
  // pattern's false.
  expect(system).toMatchObject({ _isPlaying: true, maxParticles: 10, autoRandomSeed: true });
  node.destroy();
  expect(node.geometry).toBeNull();
});

test('an effect that is shown again begins anew', () => {
  const { node, system, frame } = show({ emission: { enable: true, bursts: [{ time: 0, min: 3, max: 3 }] } });
  frame(0.1);
  expect(system.aliveParticleCount).toBe(3);
  node.active = false;
  // Showing the node again empties the ring and rewinds the bursts, hence 3 particles below and
  // not 6.
  node.active = true;
  frame(0.1);
  expect(system.aliveParticleCount).toBe(3);
});

test.each<[string, Partial<SpeedHooks>, number]>([
  ['no hooks', {}, 0.1],
  ['the owner at normal speed', { _jqGetNowSpeedMode: () => 2, _jqSpeedFunc2: () => 0.8 }, 0.08],
  ['an unknown mode', { _jqGetNowSpeedMode: () => 5, _jqSpeedFunc1: () => 9 }, 0.1],
  ['a frozen game', { _jqSpeedFunc1: () => 0 }, 0],
])('time runs with the owner: %s', (_, hooks, seconds) => {
  const { system, frame } = show(still);
  Object.assign(system, hooks);
  frame(0.1);
  expect(system._currentTime).toBeCloseTo(seconds);
});

test('a long frame is cut before the speed counts, and the frame of play is none', () => {
  const { system, frame } = show(still);
  // The clock hasn't stepped since play(), so these 0.1 seconds count as 0.
  system._updateEmission(0.1);
  expect(system._currentTime).toBe(0);
  system._jqSpeedFunc1 = () => 1.5;
  // 20 seconds are cut to 1/3, then multiplied by 1.5 to give 0.5. Cutting after the speed would
  // give 1/3.
  frame(20);
  expect(system._currentTime).toBeCloseTo(0.5);
});

test('births come by rate and in bursts, and end with the cycle', () => {
  const emission = { enable: true, emissionRate: 10, bursts: [{ time: 0.25, min: 3, max: 3 }] };
  const { system, frame } = show({ emission, duration: 0.5, looping: false, maxParticles: 50 });
  // The rate makes a birth due every 0.1 seconds from 0 on: here those at 0 and 0.1.
  frame(0.1);
  expect(system.aliveParticleCount).toBe(2);
  // Time 0.3 adds the births due at 0.2 and 0.3 and the burst of 3 at 0.25: 2 + 2 + 3 = 7.
  frame(0.2);
  expect(system.aliveParticleCount).toBe(7);
  // Time 0.6 lies 0.1 beyond the cycle, so only the births due at 0.4 and 0.5 still come.
  frame(0.3);
  expect(system).toMatchObject({ aliveParticleCount: 9, _isEmitting: false });
  for (let i = 0; i < 20; i++) frame(0.3);
  expect(system.isAlive).toBe(false);
});

test('a looping effect starts over after a minute and goes on', () => {
  const { system, frame } = show({ emission: { enable: true, emissionRate: 2 }, maxParticles: 100 });
  system._currentTime = 59.9;
  // Must move along with the time, or the next frame would make up for births missed during the
  // last lifetime.
  system._frameRateTime = 59.9;
  frame(0.1);
  expect(system._currentTime).toBe(60);
  expect(system.aliveParticleCount).toBeGreaterThan(0);
  // 60.1 is past the limit of 60, so the ring is emptied and this frame gives no births. The next
  // one was due at 60.4 and moves to 0.3.
  frame(0.1);
  expect(system).toMatchObject({ _currentTime: 0, aliveParticleCount: 0 });
  // One more second covers the births due at 0.3 and 0.8.
  for (let i = 0; i < 10; i++) frame(0.1);
  expect(system.aliveParticleCount).toBe(2);
});

test('a full ring takes no more until the oldest is dead', () => {
  const { system, frame } = show({ ...still, maxParticles: 3, startLifetimeConstant: 0.2 });
  // Three particles need a ring of four places, as one stays free to tell full from empty.
  expect([birth(system), birth(system), birth(system), birth(system)]).toEqual([true, true, true, false]);
  system.addNewParticlesToVertexBuffer();
  frame(0.1);
  expect(system.aliveParticleCount).toBe(3);
  // At age 0.2 the lifetime is reached. The small margin in the age test absorbs rounding.
  frame(0.1);
  expect(system.aliveParticleCount).toBe(0);
  // Due 1.2 seconds ago with a lifetime of 0.2, it is dead already: that is a success, but nothing
  // is stored.
  expect(birth(system, -1)).toBe(true);
  expect(system.aliveParticleCount).toBe(0);
});

test('the live particles lie at the start of what the GPU gets', () => {
  const { system } = show({ ...still, maxParticles: 7 });
  // An empty ring of 8 places that starts at place 6, so that four births wrap around into 6, 7, 0
  // and 1.
  Object.assign(system, {
    _firstActiveElement: 6,
    _firstNewElement: 6,
    _firstFreeElement: 6,
    _currentTime: 4,
  });
  for (const time of [1, 2, 3, 4]) birth(system, time);
  expect(system._firstFreeElement).toBe(2);
  system.addNewParticlesToVertexBuffer();
  system._render();
  const times = system.geometry!.getAttribute('a_DirectionTime');
  // In order of birth from index 0, although the ring holds them in two pieces.
  expect([0, 1, 2, 3].map(i => times.getW(i))).toEqual([1, 2, 3, 4]);
  expect(system.geometry).toMatchObject({ instanceCount: 4 });
});

test('a file gives degrees for rotations and cones, and cells of a sheet', () => {
  const { system } = show({
    ...still,
    startRotationConstant: 90,
    shape: { shapeType: 2, coneAngle: 30, enable: true },
    textureSheetAnimation: { enable: true, tiles: [4, 2], startFrame: { type: 0, constant: 5 } },
  });
  expect(system.sRCMax).toBeCloseTo(Math.PI / 2);
  expect(system.shape).toMatchObject({ angle: 30 });
  birth(system);
  const cell = RecordField.SHEET_CELL;
  // Counted from 0, cell 5 of a 4 by 2 sheet is column 1 of row 1, at 1/4 and 1/2. A cell also
  // measures 1/4 by 1/2, so both pairs are equal.
  expect([...system._instanceVertex.slice(cell, cell + 4)]).toEqual([0.25, 0.5, 0.25, 0.5]);
});

test('without instances, every vertex bears the record and 16 bits must number them all', () => {
  cfg.disableGPUInstance = '1';
  const { node, system, frame } = show({ ...still, maxParticles: 2, startLifetimeConstant: 0.25 });
  // Each particle outlives one frame of 0.2 but not two, so the three births take places 0, 1 and
  // 2 and only the last one is left.
  for (let i = 0; i < 3; i++) {
    expect(birth(system)).toBe(true);
    frame(0.2);
  }
  const times = system.geometry!.getAttribute('a_DirectionTime');
  // 3 places of 4 corners each; place 2 owns vertices 8 to 11, which repeat its birth time 0.4.
  expect(times.count).toBe(12);
  expect([8, 9, 10, 11].map(i => times.getW(i))).toEqual(Array(4).fill(expect.closeTo(0.4)));
  // Place 2 starts at index 2 * 6 = 12. The ring's free end is back at 0, so there is no second
  // group.
  expect(system.geometry!.groups).toMatchObject([{ start: 12, count: 6 }]);

  const vertices = new Float32Array(15 * 3);
  const mesh = Mesh.fromCode(VertexMesh.getVertexDeclaration('POSITION'), vertices, Uint16Array.of(0, 1, 2));
  node.particleRenderer.mesh = mesh;
  // Set raw to avoid a build. Then 4368 * 15 = 65520 vertices still fit when the mode changes,
  // while the setter below asks for 4369 places, and 65535 is refused.
  system._bufferMaxParticles = 4368;
  node.particleRenderer.renderMode = RenderMode.MESH;
  expect(() => (system.maxParticles = 4368)).toThrow('large than 65535');
});

// The number is how many errors are reported in three frames. The bad cone throws when a particle
// is born, yet is reported once.
test.each<[JsonObject, number]>([
  [{ shape: { shapeType: 2, coneEmitType: 9, enable: true } }, 1],
  [{ renderMode: 9 }, 0],
  [{ maxParticles: 1e12 }, 0],
  [{ maxParticles: -5 }, 0],
])('an effect with %j holds up no other', (odd, failures) => {
  // Nothing here restores the spy between rows, so mockClear drops the calls counted for the row
  // before.
  const failed = vi
    .spyOn(report, 'error')
    .mockImplementation(() => {})
    .mockClear();
  const scene = new Scene3D();
  const emission = { enable: true, emissionRate: 10 };
  show({ emission, ...odd }, scene);
  const { system, frame } = show({ emission }, scene);
  for (let i = 0; i < 3; i++) frame(0.1);
  // The second effect shares the scene with the odd one and must have had its full three frames.
  expect(system._currentTime).toBeCloseTo(0.3);
  expect(failed).toHaveBeenCalledTimes(failures);
});
