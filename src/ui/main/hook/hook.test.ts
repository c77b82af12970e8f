/*
 * Checks the gains, the journey bar, the enemy troops and the screen recording against small
 * config tables that are laid down before each test. givenHook tells the player's stage and builds
 * the main view, and the tests then mostly read what the nodes of that view show. The recording
 * test watches prompts and dialogs instead.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { GameConfig } from '../../../core/gameConfig';
import { q_expedition_main, q_expedition_stage } from '../../../data/config/campaignTables';
import { GOLD } from '../../../data/config/currencies';
import { q_globalcfg } from '../../../data/config/globalProto';
import { q_expedition_mon_build, q_mgroup } from '../../../data/config/monsterTables';
import { q_vip } from '../../../data/config/vipProtoManager';
import { services } from '../../../framework/services';
import { createView } from '../../../platform/kit/build';
import { stage } from '../../../platform/node';
import { ResExpedGetStageIdMsg } from '../../../protocol/expedition';
import { getHookRewardPreview } from '../../effects/hookTips';
import { PageMain } from '../../packages/PageMain';
import type { PageState } from '../pageState';
import { getEnemyInfo } from './enemyTeam';
import { HookWidgets } from './hookWidgets';
import { Recording } from './recording';

/**
 * isDispose has to be false, since HookWidgets does nothing on a page that is disposed of.
 */
const page = { m_Type: 1, m_setGuide: false, isDispose: false } as PageState;
const stageId = 30002;

beforeEach(() => {
  given(q_expedition_main, [{ q_key: 3 }]);
  given(q_expedition_stage, [
    { q_stageId: stageId, q_hookGold: 7, q_hookExp: 10, q_hookGodExp: 3, q_hookFarWar: 2 },
  ]);
  given(q_globalcfg, [{ q_id: '1000617', q_val: '5' }]);
  given(q_expedition_mon_build, [{ q_id: stageId, q_mon_info: '1,10,1;2,20,2', q_show_lv: 8 }]);
  given(q_mgroup, [{ q_id: 2, q_monGroup: '71,2;72,1' }]);
});

function givenHook() {
  const player = givenPlayer();
  // This comes before any widget is used, for _setMapInfo returns early while the stage id is 0.
  player.tell(new ResExpedGetStageIdMsg({ nStageId: stageId, nHookStageId: stageId }));
  const view = stage.add(createView(PageMain, 'Main'));
  return { ...player, view };
}

// Each gain is twelve times the stage's own figure: 7 gives 84 and 10 gives 120. Both values of
// the flag must agree, because the fade changes only the alpha while the text is set at once.
test.each([false, true])('the stage tells at once what the idle fight earns in a minute (new: %s)', isNew => {
  const { view } = givenHook();
  GameConfig.isUpdataMapInfo = isNew;
  new HookWidgets(view, page)._setMapInfo();
  const { m_gold, m_exp, m_godExp, m_farWar } = view.m_top.m_mapCom;
  expect(view.m_worldMap.m_n2.text).toBe('3-2');
  expect([m_gold, m_exp, m_godExp, m_farWar].map(gain => gain.text)).toEqual(['+84', '+120', '+36', '+24']);
});

test('a risen VIP level shows in what the idle fight earns, without news of the stage, and in what the next one will', () => {
  given(q_vip, [{ q_id: 2, q_hook_pro: 5000 }]);
  const { view, data } = givenHook();
  const widgets = new HookWidgets(view, page);
  widgets._setMapInfo();
  data.CharactorInfo.vipLv = 2;
  // Uses the stage id that _setMapInfo stored above. The VIP row adds half: 84 becomes 126.
  widgets.setFightProfit();
  expect(view.m_top.m_mapCom.m_gold.text).toBe('+126');
  expect(getHookRewardPreview(0, stageId)[0]).toEqual({ itemId: GOLD, amount: 0, rate: 126 });
});

test('the way to the next reward of the journey rises step by step, and falls at once', () => {
  const { view, data, pass } = givenHook();
  const widgets = new HookWidgets(view, page);
  const show = (expeditionRate: number, ms = 0) => {
    vi.spyOn(data.MainData, 'expeditionRate', 'get').mockReturnValue(expeditionRate);
    widgets._delaySetExpedition();
    pass(ms);
    return view.m_top.m_expeditionCom.m_bar.value;
  };
  // The first value, 80, is set directly, and 40 is a fall. 1.004 rounds to 100, but no time
  // passes, so the bar stays at 40 until 200 ms outlast the tween of 100 ms. -0.2 is clamped to 0.
  expect([show(0.8), show(0.4), show(1.004), show(1.004, 200), show(-0.2)]).toEqual([80, 40, 40, 100, 0]);
});

// Index 1 picks group 2, whose "71,2;72,1" fills three of the five places.
test('a troop of monsters keeps its places', () => {
  givenHook();
  expect(getEnemyInfo(1)?.monsters.map(monster => monster?.modelId)).toEqual([
    71,
    71,
    72,
    undefined,
    undefined,
  ]);
  // The level is the build's q_show_lv, not the 20 of the troop.
  expect(getEnemyInfo(1)?.monsters[0]?.level).toBe(8);
});

const host = globalThis as { ttVideoInfo?: object; native?: object };
afterEach(() => {
  // Both live on globalThis and would otherwise outlast the test.
  host.ttVideoInfo = host.native = undefined;
});

test.each([
  [2500, 'film.mp4', [[234001, [3]]], 0],
  [4000, '', [], 0],
  [4000, 'film.mp4', [], 1],
])(
  'a film of %i ms at "%s" is shared only when it is long enough and there',
  (duration, videoPath, prompts, questions) => {
    const { view } = givenHook();
    const shown: unknown[] = [];
    const asked: unknown[] = [];
    vi.spyOn(services, 'showPrompt').mockImplementation((...prompt) => shown.push(prompt));
    services.sendUIMsg = (...[code, dialog]) => asked.push([code, dialog]);
    const recording = new Recording(view, page);
    // The film is judged only on the change from recording to idle, so both states are played.
    for (const recState of [1, 0]) {
      host.ttVideoInfo = { recState, duration, videoPath };
      recording.setRcdBtn();
    }
    expect([shown, asked.length]).toEqual([prompts, questions]);
  },
);
