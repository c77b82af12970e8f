/*
 * Opens the offer of an order, lets the server unlock this very order, and taps its price if it is
 * still there. The native shell is replaced by one that notes each payment in `paid`, which must
 * stay empty.
 */
import { expect, test } from 'vitest';
import { hostPage } from '../src/core/hostPage';
import { OrderKey } from '../src/data/config/secretOrderMgr';
import { OrderType } from '../src/data/nodes/activities/secretDataNode';
import { showMoneyTxtById } from '../src/data/text/prices';
import * as wire from '../src/protocol';
import { buySecretOrderDlg } from '../src/ui/framework/utils/uiOpeners';
import { outside } from './headless';
import { payingShell } from './payingShell';
import { newVeteran } from './stories';

test('an order that the server has unlocked is sold no more', async () => {
  const player = await newVeteran();
  await player.settle();
  const paid: string[] = [];
  hostPage.native = payingShell(async (_operation: string, argument: string) => {
    paid.push(argument);
    return '{}';
  }) as never;
  buySecretOrderDlg(OrderKey.god, 0);
  await player.until(() => player.find(showMoneyTxtById(80100)), 'the offer');
  outside.world.tell(player.record, new wire.ResSecretLockUpdateMsg({ type: OrderType.god, page: 0 }));
  await player.wait(5000);
  // The offer may close or stay open; only a payment would fail the test.
  if (player.find(showMoneyTxtById(80100))) await player.tap(showMoneyTxtById(80100));
  await player.wait(1000);
  // `hostPage` is shared, so the replaced shell must not stay behind.
  delete hostPage.native;
  expect(paid).toEqual([]);
});
