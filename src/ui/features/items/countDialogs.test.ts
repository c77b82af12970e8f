import { expect, test } from 'vitest';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import type { Component } from '../../../platform/kit/component';
import { stage } from '../../../platform/node';
import { BuyChallengle, type DescribedOffer } from './buyChallengle';
import { ItemBatchHandleTips2 } from './itemBatchHandleTips2';

test('with one to choose a tap on plus sounds, but where entries are sold it does nothing', () => {
  givenPlayer();
  const sounds: unknown[] = [];
  MsgDispatcher.Instance.addListener(Message.Play_Sound, sounds, sound => sounds.push(sound));
  const tap = (plus: Component) => {
    const { x, y } = plus.localToStage(plus.width / 2, plus.height / 2);
    stage.hit(x, y)?.emit('click', undefined as never);
    return sounds.splice(0).length;
  };

  const offer = () => ({ maxNum: 1, sureCall: () => {} });
  const usual = givenDialog(ItemBatchHandleTips2, { ...offer(), offer });
  expect(tap(usual.part('count/Add'))).toBe(1);
  usual.dialog.onHideSelf();

  const entry: DescribedOffer = { msg: '', butMsg: '', buyable: 1, moneyType: '{d}', prices: [5] };
  expect(tap(givenDialog(BuyChallengle, entry).part('Add'))).toBe(0);
});
