/*
 * Opens the counting dialogs on prepared data, taps their plus buttons and checks what follows.
 * The first test counts the sounds sent through MsgDispatcher, the second reads the total price
 * from the text fields.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DIAMONDS } from '../../../data/config/currencies';
import { q_item } from '../../../data/config/itemTables';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import type { Component } from '../../../platform/kit/component';
import { stage } from '../../../platform/node';
import type { TextField } from '../../../platform/text/textField';
import { BuyChallengle, type DescribedOffer } from './buyChallengle';
import { ItemBatchHandleTips } from './itemBatchHandleTips';
import { ItemBatchHandleTips2 } from './itemBatchHandleTips2';

test('with one to choose a tap on plus sounds, but where entries are sold it does nothing', () => {
  givenPlayer();
  const sounds: unknown[] = [];
  MsgDispatcher.Instance.addListener(Message.Play_Sound, sounds, sound => sounds.push(sound));
  const tap = (plus: Component) => {
    // The click goes to whatever the stage finds at the middle of the plus, not straight to the
    // plus, so what can be touched there matters.
    const { x, y } = plus.localToStage(plus.width / 2, plus.height / 2);
    stage.hit(x, y)?.emit('click', undefined as never);
    // Emptying the list while counting lets each tap report its own sounds alone.
    return sounds.splice(0).length;
  };

  const offer = () => ({ maxNum: 1, sureCall: () => {} });
  const usual = givenDialog(ItemBatchHandleTips2, { ...offer(), offer });
  expect(tap(usual.part('count/Add'))).toBe(1);
  // This dialog closes before the next one opens, so it cannot be what the second tap hits.
  usual.dialog.onHideSelf();

  const entry: DescribedOffer = { msg: '', butMsg: '', buyable: 1, moneyType: '{d}', prices: [5] };
  expect(tap(givenDialog(BuyChallengle, entry).part('Add'))).toBe(0);
});

test('who asks how many shows what all together cost', () => {
  givenPlayer();
  given(q_item, [{ q_id: 1, q_name: 'Bead' }]);
  const common = { maxNum: 5, costId: DIAMONDS };
  // The arguments come from functions because the dialogs call offer() for them.
  const item = () => ({ ...common, itemRefID: 1, itemNum: 1, oneCount: 240, call: () => {} });
  const thing = () => ({ ...common, btnSubTitle: 'Buy', btnSubData: 240, sureCall: () => {} });
  const ofItem = givenDialog(ItemBatchHandleTips, { ...item(), offer: item });
  const ofThing = givenDialog(ItemBatchHandleTips2, { ...thing(), offer: thing });
  // Four taps reach the maximum of 5, and 5 × 240 gives 1200.
  for (const { tap } of [ofItem, ofThing]) for (let i = 0; i < 4; i++) tap('count/Add');
  expect(ofItem.part<TextField>('subIconData').text).toBe('1200');
  expect(ofThing.part<TextField>('button/num').text).toBe('1200');
});
