import { afterEach, beforeEach, expect, type MockInstance, vi } from 'vitest';
import { fights } from '../src/core/fights';
import type { DialogType } from '../src/framework/dialogTypes';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { H5Console } from '../src/framework/h5Console';
import { services } from '../src/framework/services';
import type { Hand } from './hand';
import { type Player, play, startAfresh } from './headless';

/* What the stories of many features have in common. */

/** No fight lasts longer, in milliseconds of the game. */
export const A_FIGHT = 200_000;

let veterans = 0;

/** Someone who has come far, of whom neither the server nor the client knows anything from the tests before. */
export async function newVeteran(): Promise<Player> {
  startAfresh();
  const player = await play({ account: `veteran${++veterans}` });
  await player.until(() => fights.handler, 'the code of fights');
  return player;
}

export const isOpen = (dialog: DialogType): boolean => services.uiSystem.hasDialogOpening(dialog);

/** Watches a fight to its end, and leaves by the button of its result. Gives the fight as it has ended. */
export async function confirmResult<Fight = unknown>(player: Hand): Promise<Fight> {
  await player.until(() => isOpen(DialogWindowType.WarResultCmd), 'the result', A_FIGHT);
  const fight = fights.center?.tempFight as Fight;
  await player.wait(2000);
  await player.taps('sureBtn');
  await player.until(() => !fights.center?.tempFight, 'the way back');
  return fight;
}

/** An error that is only logged fails its test. After each test the mocks are taken back and `tidyUp` runs. */
export function failOnLoggedErrors(tidyUp: () => Promise<void>): void {
  let errors: MockInstance;
  beforeEach(() => {
    errors = vi.spyOn(H5Console, 'error');
  });
  afterEach(async () => {
    const logged = errors.mock.calls;
    vi.restoreAllMocks();
    await tidyUp();
    expect(logged).toEqual([]);
  });
}
