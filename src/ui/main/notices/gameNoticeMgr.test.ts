/*
 * Checks who may read the news, and that the notice layer holds one board at most. Each row sets
 * the configuration and a level, against a least level of 5, then opens twice, closes, opens again
 * and reports a change of the account.
 */
import { expect, test } from 'vitest';
import { given, givenCfg } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { q_globalcfg } from '../../../data/config/globalProto';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { transport } from '../../../platform/resources/httpRequest';
import { GameNoticeMgr } from './gameNoticeMgr';

test.each([
  [{ auditState: '0', showNoticeIcon: '1' }, 5, true],
  [{ auditState: '0', showNoticeIcon: 1 }, 5, true],
  [{ auditState: '0', showNoticeIcon: 1 }, 4, false],
  [{ auditState: '0' }, 5, false],
  [{ auditState: '1', showNoticeIcon: 1 }, 5, false],
])('with %o a player of level %i may read the news: %s', (settings, level, isOpen) => {
  givenPlayer({ level });
  givenCfg({ ...settings, dataUrl: 'http://sandbox' });
  given(q_globalcfg, [{ q_id: '1031002', q_val: '5' }]);
  // Each request fails with 404, so the board has to come up without an answer from the server.
  transport.send = async () => ({ status: 404, data: undefined });
  GameNoticeMgr.Inst.showNotice();
  // The board is on the stage by now if it may be, and a second call must not add another.
  GameNoticeMgr.Inst.showNotice();
  const { layer_Notice } = DisplayLayerManager.Instance;
  expect([GameNoticeMgr.isOpenFun, layer_Notice.children.length]).toEqual([isOpen, isOpen ? 1 : 0]);
  GameNoticeMgr.Inst.showNotice(false);
  expect(layer_Notice.children.length).toBe(0);
  GameNoticeMgr.Inst.showNotice();
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  expect(layer_Notice.children.length, 'for the next player').toBe(0);
});
