/*
 * Measures in milliseconds how long an alert takes to open and close, once cold and then as a mean
 * over many warm rounds. The client, the stubs and the dialog's code are made ready before timing
 * starts, so none of that is counted.
 */
import { GameConfig } from '../../src/core/gameConfig';
import { DialogWindowType } from '../../src/framework/dialogTypes';
import { services } from '../../src/framework/services';
import { UIMsgType } from '../../src/framework/uiMsgType';
import { clock } from '../../src/platform/clock';
import '../../src/ui/common';
import { alert } from '../../src/ui/framework/alerts';
import { dialogs } from '../../src/ui/framework/registry';
import { offerUI } from '../../src/ui/framework/system/offerUI';
import { givenClient } from '../given';

/** Opens an alert and closes it, with its code at hand and without drawing. */
export async function run(): Promise<Record<string, number>> {
  givenClient();
  services.engineState = () => GameConfig.StateGameing;
  services.loginScreen = { current: null, open() {} };
  offerUI();
  await dialogs.load(111);

  const openAndClose = () => {
    alert('Do you want to leave the fight?');
    clock.step(16);
    services.sendUIMsg(UIMsgType.closeDialog, DialogWindowType.AlertDialog);
  };
  // Nothing may open an alert before this, or the first figure would no longer be a cold one.
  const start = performance.now();
  openAndClose();
  const first = performance.now() - start;
  const rounds = 2000;
  // Untimed rounds let the engine optimise the code, so slow early runs don't raise the mean.
  for (let i = 0; i < 200; i++) openAndClose();
  const warm = performance.now();
  for (let i = 0; i < rounds; i++) openAndClose();
  return { 'first opening': first, 'each further one': (performance.now() - warm) / rounds };
}
