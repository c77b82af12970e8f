import { SoundType } from '../../../core/soundType';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import type { DisplayNode } from '../../../platform/node';
import { addButtonEffects, onTap } from '../../framework/buttonEffects';

export const playButtonSound = () => MsgDispatcher.Instance.sendEvent(Message.Play_Sound, SoundType.BUTTON);

/** The battle page is no screen of the frame, whose buttons get their look and sound from it. */
export function onButton(button: DisplayNode, act: () => void): void {
  addButtonEffects(button);
  onTap(button, () => {
    playButtonSound();
    act();
  });
}
