import { playButtonSound } from '../../core/soundType';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { sayWhy } from '../../framework/sayWhy';
import { clock } from '../../platform/clock';
import type { DisplayNode } from '../../platform/node';
import { stopTweens, tween } from '../../platform/tween';
import { isPayment, type WireMessage } from '../../protocol/wire';

/** So much smaller is a button while it is held. */
const pressedScale = 0.94;
const pressTime = 60;
/** A second tap this soon after one that has paid or claimed something is a slip of the finger. */
const slipTime = 400;

const hub = MsgDispatcher.Instance;
const effects = new WeakMap<DisplayNode, { restScale: number; scale: number }>();
const lastPayment = new WeakMap<DisplayNode, number>();

/** Gives a button the look of being pressed, not the sound. Safe to call again, as rows of lists do at each drawing. */
export function addButtonEffects(
  button: DisplayNode,
  restScale = effects.get(button)?.restScale ?? button.scaleX,
): void {
  removeButtonEffect(button);
  if (restScale === 1 && !button.anchored) button.setPivot(0.5, 0.5);
  // The button's own tweens go on meanwhile.
  const effect = { restScale, scale: restScale };
  const shrink = (scale: number) => {
    stopTweens(effect);
    tween(effect, { scale }, pressTime, { update: () => button.setScale(effect.scale) });
  };
  effects.set(button, effect);
  button.on('press', () => shrink(restScale * pressedScale), effect);
  const swell = () => {
    // A finger that has come down on its edge is lifted from it, too, though the picture grows only from the next frame on.
    button.setScale(restScale);
    shrink(restScale);
  };
  button.on('release', swell, effect);
  button.on('leave', () => shrink(restScale), effect);
}

/** Takes the press effect away. */
export function removeButtonEffect(button: DisplayNode): void {
  const effect = effects.get(button);
  if (!effect) return;
  button.offOwner(effect);
  stopTweens(effect);
  if (effect.scale !== effect.restScale) button.setScale(effect.restScale);
  effects.delete(button);
}

/** Runs `fn` at each tap, in place of all that the node's taps did before. It makes no sound, as `onPress` does. */
export function onTap(node: DisplayNode, fn: () => void): void {
  node.off('click');
  node.on('click', () => tap(node, fn));
}

/**
 * Does what a tap on this does. A second one right after one that has paid does nothing: nobody buys twice by a slip. One that
 * only asks for what the screen shows next, such as an arrow, may be as quick as the finger.
 */
export function tap(node: DisplayNode, fn: () => void): void {
  if (clock.now - (lastPayment.get(node) ?? -slipTime) < slipTime) {
    sayWhy('tap', 'the last one there has paid or claimed something just now');
    return;
  }
  const notePayment = (message: WireMessage) => {
    if (isPayment(message)) lastPayment.set(node, clock.now);
  };
  hub.addListener(Message.SEND_NET_DATA, node, notePayment);
  try {
    fn();
  } finally {
    hub.removeListener(Message.SEND_NET_DATA, node, notePayment);
  }
}

/** The button, row or icon, or what else does something at a tap on this. */
export const takerOf = (touched: DisplayNode): DisplayNode | undefined =>
  touched.lineage.find(one => one.has('click') || one.parent?.has('itemClick'));

/** Makes a button of a node that belongs to no screen of its own, such as a row's: it moves, sounds and acts. */
export function onPress(node: DisplayNode, fn: () => void): void {
  addButtonEffects(node);
  onTap(node, () => {
    playButtonSound();
    fn();
  });
}
