/*
 * Steps the clock by hand and runs each mover until it reports its end, then looks at the camera
 * and the number of frames. The limit on frames keeps a mover that never ends from hanging the
 * test.
 */
import { Group, PerspectiveCamera } from 'three';
import { expect, test } from 'vitest';
import { clock } from '../../../platform/clock';
import { ChouKaFlyIn, ChouKaShake, ChouKaZoomPulse } from './cameraMovers';

const FRAME = 16;
const MOST_FRAMES = 1000;

/** Runs a mover to its end, and counts the frames. */
function run(start: (camera: PerspectiveCamera, onDone: () => void) => void) {
  const camera = new PerspectiveCamera(30);
  // Without a parent the shake would end on its first frame.
  new Group().add(camera);
  camera.position.set(0, 15, 60);
  let [frames, isDone] = [0, false];
  start(camera, () => (isDone = true));
  for (; !isDone && frames < MOST_FRAMES; frames++) clock.step(FRAME);
  return { camera, frames };
}

test('a shake and a zoom leave the camera as they found it', () => {
  const shake = run((camera, onDone) => new ChouKaShake().runIt(camera, 8, 30, 0, 2, onDone));
  // 31 shakes of 2 frames make 62, and one more frame puts the camera back.
  expect([shake.frames, shake.camera.position.toArray()]).toEqual([63, [0, 15, 60]]);
  const zoom = run((camera, onDone) => new ChouKaZoomPulse().runIt(camera, onDone));
  // Five frames from 30 down to 15, five up again.
  expect([zoom.frames, zoom.camera.fov]).toEqual([10, 30]);
});

test('the flight ends, tilted and far ahead', () => {
  const { camera, frames } = run((camera, onDone) => new ChouKaFlyIn().runIt(camera, onDone));
  expect(frames).toBeLessThan(MOST_FRAMES);
  expect((camera.rotation.x * 180) / Math.PI).toBeCloseTo(2.8);
  expect(camera.position.z).toBeLessThan(0);
});
