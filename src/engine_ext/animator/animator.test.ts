/*
 * Drives animators end to end: clips are written to bytes, parsed back, put into a layer and
 * played by updating a scene, and the tests then read the bones, sprites or play states that
 * result. The clips move in straight lines, so each expected place follows from the elapsed
 * seconds by simple arithmetic. The first group moves bones of a small skeleton, while the second
 * has no skeleton and finds sprites by path.
 */
import { Quaternion, Vector3 } from 'three';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { type ClipContent, writeAvatar, writeClip } from '../model/write';
import { Scene3D } from '../scene/scene3D';
import { Sprite3D } from '../scene/sprite3D';
import { AnimationClip } from './animationClip';
import { Animator } from './animator';
import { Avatar } from './avatar';
import { AnimatorControllerLayer, AnimatorState } from './controllerLayer';

const [PROPERTY, POSITION, ROTATION, SCALE] = [0, 1, 2, 3];
/**
 * Sine and cosine of 45°, the half angle that a quaternion needs for a quarter turn.
 */
const quarter = Math.SQRT1_2;

/** Moves "arm" along x from one place to another, and turns and stretches it. */
const slide = (duration: number, from: number, to: number, looping = true): ClipContent => ({
  duration,
  looping,
  tracks: [
    {
      name: 'arm',
      type: POSITION,
      keys: [
        [0, from, 0, 0],
        [duration, to, 0, 0],
      ],
    },
    { name: 'arm', type: SCALE, keys: [[0, 1 + to, 1, 1]] },
  ],
});

/**
 * The order of the steps matters: `addControllerLayer` looks up at once what each track moves, so
 * the avatar must be set and the layer must hold its states by then.
 */
function makeAnimator(clips: Record<string, ClipContent>) {
  const scene = new Scene3D();
  const animator = new Animator(new Sprite3D('model'));
  animator.avatar = Avatar._parseBin(
    writeAvatar({
      name: 'root',
      position: [0, 0, 0],
      children: [{ name: 'arm', position: [0, 0, 0], children: [{ name: 'hand', position: [0, 2, 0] }] }],
    }),
  );
  const layer = new AnimatorControllerLayer('');
  for (const [name, content] of Object.entries(clips)) {
    // `true` marks the clip as read with a model, so its tracks are bound to bones by name.
    layer.addState(new AnimatorState(name, AnimationClip._parse(writeClip(content), true)));
  }
  layer.defaultState = layer.states.values().next().value!;
  animator.addControllerLayer(layer);
  scene.add(animator.owner);
  animator.owner.addComponent(animator);
  const arm = animator.findNode('arm')!;
  return { scene, animator, layer, arm, playing: () => layer._currentState!.name };
}

describe('an animator', () => {
  let it1: ReturnType<typeof makeAnimator>;
  // Play states and bones change with every update, so each test starts from a new animator.
  beforeEach(() => {
    it1 = makeAnimator({ idle: slide(2, 0, 2), run: slide(1, 10, 20), hit: slide(1, 0, 1, false) });
  });

  it('plays the first clip when it wakes, loops it, and goes on unless a time is given', () => {
    const { scene, animator, arm, playing } = it1;
    // The clip lasts 2 s, so 2.5 s wraps to 0.5 s, where x is 0.5. Playing it again without a time
    // keeps that 0.5 s, and the next half second reaches 1.
    scene.update(2.5);
    expect([playing(), arm.localPosition.x]).toEqual(['idle', 0.5]);
    animator.play('idle');
    scene.update(0.5);
    expect(arm.localPosition.x).toBe(1);
    animator.play('idle', 0, 0);
    scene.update(0.5);
    expect(arm.localPosition.x).toBe(0.5);
    animator.play('nothing');
    expect(playing()).toBe('idle');
  });

  // The factor 5 marks hooks that must not count, as it would stretch the step to 0.25. Mode 2
  // takes the second factor (0.05 × 0.8 = 0.04), no mode takes the first (0.05 × 1.5 = 0.075), and
  // mode 4 leaves the step as it is.
  it.each([
    { mode: 2, factors: [5, 0.8, 5], step: 0.04 },
    { mode: null, factors: [1.5, null, null], step: 0.075 },
    { mode: 4, factors: [5, 5, 5], step: 0.05 },
  ])('runs at its owner’s speed in mode $mode', ({ mode, factors, step }) => {
    const { scene, animator } = it1;
    const [f1, f2, f3] = factors.map(factor => (factor === null ? null : () => factor));
    Object.assign(animator, {
      _jqGetNowSpeedMode: mode === null ? null : () => mode,
      _jqSpeedFunc1: f1,
      _jqSpeedFunc2: f2,
      _jqSpeedFunc3: f3,
    });
    scene.update(0.05);
    expect(animator.getCurrentAnimatorPlayState()!._elapsedTime).toBeCloseTo(step);
  });

  it('tells the end of a one-shot clip once and holds its last pose', () => {
    const { scene, animator, arm } = it1;
    const ended = vi.fn();
    animator.play('hit');
    animator.getCurrentAnimatorPlayState()!._finishCB = ended;
    // The clip lasts 1 s and the time runs 0.4, 0.8, 1.2, so the third update ends it. The fourth
    // finds `_finish` set and leaves the layer alone.
    for (const calls of [0, 0, 1, 1]) {
      scene.update(0.4);
      expect(ended).toHaveBeenCalledTimes(calls);
    }
    expect(arm.localPosition.x).toBe(1);
    expect(animator.getCurrentAnimatorPlayState()).toMatchObject({ _finish: true, _normalizedPlayTime: 1 });
  });

  it('lets the end of a clip start the next one', () => {
    const { scene, animator, arm, playing } = it1;
    animator.play('hit');
    animator.getCurrentAnimatorPlayState()!._finishCB = () => animator.play('run');
    // The 0.2 s beyond the end are not handed on: "run" starts at 0, and half a second later x is
    // 10 + 0.5 × 10 = 15.
    scene.update(1.2);
    scene.update(0.5);
    expect([playing(), arm.localPosition.x]).toEqual(['run', 15]);
  });

  it('fades places over a part of the clip that plays, and sizes not at all', () => {
    const { scene, animator, arm, playing } = it1;
    // The fade lasts 0.1 of the 2 s of "idle", which is 0.2 s. After 0.1 s the weight is one half,
    // between 0.1 from "idle" and 11 from "run". The next update ends the fade, and only then is
    // the size 1 + 20 written.
    animator.crossFade('run', 0.1);
    scene.update(0.1);
    expect(arm.localPosition.x).toBeCloseTo((0.1 + 11) / 2);
    expect(arm.localScale.x).toBe(1);
    scene.update(0.1);
    expect([playing(), arm.localScale.x]).toEqual(['run', 21]);
    expect(arm.localPosition.x).toBeCloseTo(12);
  });

  it('fades from the pose reached when a fade is cut short, whatever the order of the new clip’s tracks', () => {
    const { tracks, ...rest } = slide(1, 30, 30);
    const { scene, animator, arm } = makeAnimator({
      idle: slide(2, 0, 0),
      run: slide(1, 10, 10),
      back: { ...rest, tracks: [...tracks].reverse() },
    });
    scene.update(0);
    animator.crossFade('run', 0.1);
    scene.update(0.1);
    expect(arm.localPosition.x).toBeCloseTo(5);
    // "idle" still counts as the current clip, so this fade lasts 0.2 s too, and 0.05 s give a
    // weight of 1/4 on the way from 5 to 30. "back" has its size track first, so an index kept
    // from "run" would read sizes as places.
    animator.crossFade('back', 0.1);
    scene.update(0.05);
    expect(arm.localPosition.x).toBeCloseTo(5 + 25 / 4);
  });

  it('slows a clip that is shorter than the fade, and still tells its end', () => {
    const { scene, animator, playing } = makeAnimator({ idle: slide(2, 0, 0), hit: slide(0.1, 0, 1, false) });
    const ended = vi.fn();
    scene.update(0);
    // The fade would last 0.2 s but "hit" only 0.1 s, so it runs at half speed and 0.1 s move it
    // by 0.05 s. The callback is set on the current play state and must still be there when the
    // fade hands over.
    animator.crossFade('hit', 0.1);
    animator.getCurrentAnimatorPlayState()!._finishCB = ended;
    scene.update(0.1);
    expect(animator.getControllerLayer()!._crossPlayState._elapsedTime).toBeCloseTo(0.05);
    scene.update(0.1001);
    expect([playing(), ended.mock.calls.length]).toEqual(['hit', 1]);
  });

  it('tells nothing of the end of a clip that fades out', () => {
    const { scene, animator, playing } = makeAnimator({ idle: slide(2, 0, 0), hit: slide(1, 0, 1, false) });
    const ended = vi.fn();
    animator.play('hit');
    scene.update(0.95);
    // The same clip fades into itself over 0.1 s. The outgoing run reaches its end at 1 s during
    // the fade, while the incoming one stands at 0.9 s after 18 steps and ends only with the last
    // update.
    animator.crossFade('hit', 0.1);
    animator.getCurrentAnimatorPlayState()!._finishCB = ended;
    for (let i = 0; i < 18; i++) scene.update(0.05);
    expect([playing(), ended.mock.calls.length]).toEqual(['hit', 0]);
    scene.update(0.2);
    expect(ended).toHaveBeenCalledOnce();
  });

  it('carries sprites on its bones, wherever they stand in the tree, until they are let go', () => {
    const { scene, animator, arm } = it1;
    const sword = scene.add(new Sprite3D('sword')).children.at(-1) as Sprite3D;
    sword.position.set(7, 7, 7);
    animator.owner.position.set(0, 0, 5);
    animator.linkSprite3DToAvatarNode('hand', sword);
    // Turning the arm after the link shows that the bone's matrix is asked for anew. A quarter
    // turn clockwise about z takes the hand from (0, 2, 0) to (2, 0, 0), and the owner adds 5
    // along z. The sword's own 7, 7, 7 counts again once it is unlinked.
    arm.localRotation = new Quaternion(0, 0, -quarter, quarter);
    expect(sword.getWorldPosition(new Vector3()).toArray().map(Math.round)).toEqual([2, 0, 5]);
    animator.unLinkSprite3DToAvatarNode(sword);
    expect(sword.getWorldPosition(new Vector3()).toArray()).toEqual([7, 7, 7]);
    expect(animator.linkSprite3DToAvatarNode('tail', sword)).toBe(false);
  });

  it('gives a clone bones and a clip time of its own', () => {
    const { scene, animator, arm } = it1;
    const copy = animator.owner.clone();
    // The copy is not in the scene yet, so this half second moves the original alone.
    scene.update(0.5);
    scene.add(copy);
    scene.update(0.5);
    const twin = copy.getComponent(Animator)!;
    expect([arm.localPosition.x, twin.findNode('arm')!.localPosition.x]).toEqual([1, 0.5]);
  });
});

describe('a clip without a skeleton', () => {
  it('moves sprites by their path, and numbers by theirs; broken paths are passed over', () => {
    const scene = new Scene3D();
    const owner = new Sprite3D('effect');
    const ring = new Sprite3D('ring');
    owner.add(ring);
    scene.add(owner);
    const keys = [
      [0.5, 0],
      [1, 10],
      [2, 30],
    ];
    const ring0 = { name: '', type: PROPERTY, ownerPath: ['ring'] };
    // Without the second argument and with no avatar, tracks are looked up along `ownerPath` from
    // the owner, so the ring must be its child before the layer is added.
    const clip = AnimationClip._parse(
      writeClip({
        duration: 4,
        looping: true,
        tracks: [
          { ...ring0, propertys: ['userData', 'glow'], keys },
          { ...ring0, propertys: ['userData', 'no', 'way'], keys },
          { name: '', type: ROTATION, ownerPath: ['lost'], keys: [[0, 0, 0, 0, 1]] },
        ],
      }),
    );
    // The member must exist already, since a number is written only where the path holds. Starting
    // at -1 shows that the first 0 was really written.
    ring.userData = { glow: -1 };
    const animator = new Animator(owner);
    const layer = new AnimatorControllerLayer('');
    layer.addState((layer.defaultState = new AnimatorState('glow', clip)));
    animator.addControllerLayer(layer);
    owner.addComponent(animator);
    // The times are 0.2, 1.5 and 2.5 s: before the first key its value 0 holds, halfway between 10
    // and 30 lies 20, and after the last key 30 holds.
    const glow = [0.2, 1.3, 1].map(step => {
      scene.update(step);
      return ring.userData.glow;
    });
    expect(glow).toEqual([0, 20, 30]);
  });

  it('never reaches into the program', () => {
    // The single key is well formed, so it is the member name that makes parsing throw, before any
    // clip exists to be played.
    const track = { name: '', type: PROPERTY, propertys: ['constructor', 'x'], keys: [[0, 1]] };
    expect(() => AnimationClip._parse(writeClip({ duration: 1, looping: true, tracks: [track] }))).toThrow();
  });
});
