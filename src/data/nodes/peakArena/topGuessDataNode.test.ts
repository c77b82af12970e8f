/*
 * Plays server messages into a fresh player's data to check when the main page's notice gives way
 * to the next.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ResOpenFunPanelMsg } from '../../../protocol/functionOpen';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { GuessNotice } from './topGuessModel';

test('a notice that closed during a lost connection doesn’t keep out the next', () => {
  const { data, tell } = givenPlayer();
  const opens = (funId: number) => new ResOpenFunPanelMsg({ funId, addParam: 'open' });
  tell(opens(GuessNotice.betting), opens(GuessNotice.result));
  expect(data.topGuess.tipType).toBe(GuessNotice.betting);
  // The player info counts as a new login and empties `tipType`, otherwise `betting` would still
  // hold it.
  tell(new ResMyPlayerInfoMsg({ personId: 1n }), opens(GuessNotice.result));
  expect(data.topGuess.tipType).toBe(GuessNotice.result);
});
