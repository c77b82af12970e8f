import { expect, test } from 'vitest';
import { amountOf } from '../sandbox/game/wallet';
import { CHIP } from '../src/data/config/peakArena/topArenaProtoMgr';
import { services } from '../src/framework/services';
import { ReqTopGuessBetMsg } from '../src/protocol/topArena';
import { PeakUtils } from '../src/ui/common/peakArena/peakUtils';
import { PageUIType } from '../src/ui/framework/pageUIType';
import { type Player, play } from './headless';

const NEXT_STAGE = 'Next stage of the peak arena';
const FIGHTS = 600_000;

const see = (player: Player, text: string, patience?: number) =>
  player.until(() => player.text().includes(text), text, patience);

/** The veteran lost the semi-final; the final takes bets. */
async function atTheFinal() {
  const player = await play({ account: 'veteran' });
  await player.press("Bets on the peak arena's final");
  await player.until(() => services.data.topArena.hasMatchStarted, 'the season');
  await player.open(PageUIType.peakArena);
  await player.tap('To the matches');
  await see(player, 'Who will win?');
  await player.wait(2000);
  return player;
}

test('he claims free chips, bets once, and his comment flies by', async () => {
  const player = await atTheFinal();
  await player.tap('300');
  await player.until(() => amountOf(player.record, CHIP) === 800, 'the free chips');
  await player.tap('Bet');
  await see(player, 'You have 800');
  await player.tap('Reduce');
  await player.tap('n9');
  await player.until(() => services.data.topGuess.hasGuessWin(6), 'the bet');
  expect(player.sent(ReqTopGuessBetMsg)).toMatchObject([{ period: 6, betMoney: 799 }]);
  expect(services.data.topArena.getData().redpoint_guess).toBe(0);
  await player.tap('Bet');
  await see(player, 'You have bet in this round already.');

  await player.tap('Comment');
  await player.tap('Send');
  await see(player, 'Say something first.');
  Object.assign(player.find('n2')!, { text: 'Go for it' });
  await player.tap('Send');
  await player.until(() => !player.text().includes('Your comment'), 'the dialog to close');
  await see(player, 'Go for it');
  await player.tap('Mute');
  await see(player, 'Unmute');
  expect(player.text()).not.toContain('Go for it');
});

test('a bet that is left open takes nothing once the fights have begun, and the match plays by itself', async () => {
  const player = await atTheFinal();
  await player.tap('Bet');
  await see(player, 'You have 500');
  await player.press(NEXT_STAGE);
  await player.tap('n9');
  await see(player, 'No bets are taken now.');
  expect(player.sent(ReqTopGuessBetMsg)).toEqual([]);

  await player.until(() => PeakUtils.inAutoFighting, 'the replay');
  await see(player, 'Touch to go on', FIGHTS);
  console.log(player.text());
  await player.tap('closeTip');
  await see(player, 'You made no bet on this match.');
  expect(PeakUtils.inAutoFighting).toBe(false);
}, 120_000);

test('he follows the bracket to a report, watches a fight and comes back', async () => {
  const player = await atTheFinal();
  await player.tap('Groups');
  await see(player, 'Aldric');
  await player.tap('1');
  await player.until(() => !player.text().includes('Aldric'), 'another group');
  await player.tap('Finals');
  await player.tap('state_1');
  await see(player, 'Watch');
  await player.tap('Watch');
  await see(player, 'Touch to go on', FIGHTS);
  await player.tap('closeTip');
  await see(player, 'The last eight');
}, 120_000);

test('once he is out he may arrange his troops in any stage', async () => {
  const player = await atTheFinal();
  await player.tap('Mine');
  await player.tap('Peak troops');
  await player.tap('Change');
  await player.tap('gods#0');
  console.log(player.text());
  for (let troop = 0; troop < 3; troop++) await player.tap('fight');
  await player.until(() => !services.data.topArena.emptyTeam, 'the troop');
  await player.tap('Hidden');
  await player.tap('Save');
  await player.until(
    () => services.data.WarTeamData.getTroopHide(125) + services.data.WarTeamData.getTroopHide(127),
    'a hidden troop',
  );
});
