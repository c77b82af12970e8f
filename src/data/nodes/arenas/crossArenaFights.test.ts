/*
 * Plays server messages into a made-up player and checks what the cross arena asks for and opens
 * in return. The tests follow a fight from its request to the result window and back to the page,
 * and the count of free fights through a renewed login. The messages are told in the order in
 * which the code waits for them.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { ResServerParamMsg } from '../../../protocol/connection';
import {
  CrossArenaReport,
  ReqCrossArenaInfoMsg,
  ReqCrossArenaMatchMsg,
  ResCrossArenaInfoMsg,
} from '../../../protocol/crossArena';
import { ResGodInfosMsg } from '../../../protocol/gods';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { ResEndPanelBaseMsg } from '../../../protocol/zoneFight';
import { q_troy } from '../../config/arenas/crossArenaProtoManager';
import { toDynamicInfos } from '../../zoneFights/endPanels';
import { CrossArenaFoot } from './crossArenaFights';

// A panel is passed over when it lacks the field, so an empty id and a "0" must both still lead to
// the window.
test.each(['', '0'])('a fight whose record has the id "%s" still has a result', recordId => {
  const { data, tell, asked, opened } = givenPlayer();
  data.crossArenaNode.ReqEnterSglZone();
  // The god infos let the fight begin, and its end panel is awaited from then on, so the order of
  // the two counts.
  tell(new ResGodInfosMsg(), new ResEndPanelBaseMsg({ dynamicInfos: toDynamicInfos({ recordId }) }));
  expect(opened.filter(([what]) => what === DialogWindowType.WarResultCmd)).toHaveLength(1);
  // The page may be open already, and the result is never shown if its window is called off.
  expect([asked(ReqCrossArenaMatchMsg).length, asked(ReqCrossArenaInfoMsg).length]).toEqual([1, 1]);
});

test('a fight that ends while the player watches an earlier one leads back to the opponents', () => {
  const { data, tell, opened } = givenPlayer();
  tell(new ResServerParamMsg({ recDlUrl: 'records' }));
  data.crossArenaNode.ReqEnterSglZone();
  tell(new ResGodInfosMsg());
  data.crossArenaNode.PlayReportVideo(new CrossArenaReport({ recordId: 'earlier' }));
  tell(new ResEndPanelBaseMsg({ dynamicInfos: toDynamicInfos({ recordId: '' }) }));
  const [, result] = opened.find(([what]) => what === DialogWindowType.WarResultCmd)!;
  // Hiding the window runs the way back that was handed over with the result.
  (result as { hideHandler(): void }).hideHandler();
  expect(opened.slice(-2).map(([what, , foot]) => [what, foot])).toEqual([
    ['openCrossPage', CrossArenaFoot.challenge],
    [DialogWindowType.CrossOpponentsDlg, undefined],
  ]);
});

test('the free fights are known while the server is asked for them again after a lost connection', () => {
  const { data, tell, asked } = givenPlayer();
  const { crossArenaNode: node } = data;
  given(q_troy, [{ q_id: 1, q_free: 5 }]);
  // Of 5 free fights 2 are used, so 3 must still be left after the player's info has come.
  tell(new ResCrossArenaInfoMsg({ challCnt: 2 }));
  tell(new ResMyPlayerInfoMsg());
  expect([node.freeFightCnt, asked(ReqCrossArenaInfoMsg).length]).toEqual([3, 1]);
  // Another account must not inherit the count, so it falls to 0.
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  expect(node.freeFightCnt).toBe(0);
});
