/*
 * Drives the battle page through replays and duels, so that each can be seen in the middle and at
 * its end. Records are fetched by testReplay and handed to the fight handler, and untilFighting
 * then waits for the cards. Some samples go on from the state that an earlier one left, so their
 * order matters.
 */
import { after, type Samples, type Sitter } from '../../../../test/screens/sample';
import { closeAll } from '../../../core/dialogs';
import { fights } from '../../../core/fights';
import { hostPage } from '../../../core/hostPage';
import { SFRecord } from '../../../data/replays/entries';
import type { ReplayObject } from '../../../data/replays/replayObject';
import { GameCenter } from '../../../fight/entry/gameCenter';
import { VideoDebug } from '../../../fight/videos/videoDebug';
import type { VideoPVPFight } from '../../../fight/videos/videoPVPFight';
import { services } from '../../../framework/services';
import { HttpRequest } from '../../../platform/resources/httpRequest';
import { CheckPlayer } from '../../framework/utils/playerLookup';

// Replays and duels have no windows of their own: they are shown on the battle page.

const NEIGHBOUR = 1n;
const FROM_THE_CHAT = 3;
const report = {
  showsLoading: true,
  canLeave: true,
  onLoaded: closeAll,
  // The handler is looked up when the replay ends, not when this object is built, as it may not
  // exist by then.
  onFinish: () => fights.handler!.onTempFightOver(true),
};

async function testReplay(player: Sitter, name: string): Promise<ReplayObject> {
  let replay: unknown;
  // Not awaited here: the answer lands in the variable, and the player's wait below watches that
  // together with the fight handler.
  void HttpRequest.send(hostPage.cfg?.testReplayUrl + name, null, 'get', 'json').then(got => (replay = got));
  await player.until(() => replay && fights.handler, 'the record');
  return replay as ReplayObject;
}

async function untilFighting(player: Sitter) {
  await player.see('card0');
  // The first card is seen before the fight is in full swing, hence the extra 2.5 seconds.
  await player.wait(2500);
}

export const samples: Samples = {
  async 'a replay'(player) {
    fights.handler!.onPlayFightVideoArena({ ...report, replay: await testReplay(player, 'sample') });
    await untilFighting(player);
  },
  async 'the second round of a replay'(player) {
    const replay = await testReplay(player, 'bestOf');
    fights.handler!.onPlayFightVideoPVP({ ...report, replay });
    // Read after the replay has been started above. The cast holds only for a fight of that kind.
    const fight = GameCenter.tempFight as VideoPVPFight;
    await untilFighting(player);
    // An entry of the record starts with its time, followed by its type. Jumping to 1000 before
    // the end of the round, from 45000 to 44000 say, spares the wait for the whole round.
    const [roundEnd] = replay.record.find(([, type]) => type === SFRecord.TYPE_PVP_NEXT_ROUND)!;
    fight.m_SFRRunLogic.setRuntime(Number(roundEnd) - 1000);
    await player.until(() => fight.m_nowRound === 2, 'the second round');
  },
  'its fight': player => player.wait(3000),
  async 'the end of a test replay'(player) {
    // Ends the fight that an earlier sample left running before another one starts.
    fights.handler!.onTempFightOver(true);
    VideoDebug.debugMoNiVersion1('sample');
    await untilFighting(player);
    await player.tap('skipBt');
    await player.until(() => services.uiSystem.hasDialogOpening(), 'the result');
    await player.wait(1500);
  },
  async 'a duel'(player) {
    fights.handler!.onTempFightOver(true);
    await player.wait(200);
    CheckPlayer(NEIGHBOUR, FROM_THE_CHAT);
    await player.tap('Duel');
    await player.tap('fight');
    await untilFighting(player);
  },
  'the end of a duel': after('a duel', async player => {
    // The fight has to be decided before the result can open, so the two waits come in this order.
    await player.until(() => GameCenter.tempFight?.m_checkedFightOver, 'the last blow');
    await player.until(() => services.uiSystem.hasDialogOpening(), 'the result');
    await player.wait(1500);
  }),
};
