/*
 * Tests what guide steps set off: opening a page or a dialog, choosing a hero's picture, and
 * running a story fight. Each test gets a new player, whose `tell` delivers server messages and
 * whose `asked` lists the requests sent so far. A story fight is driven by hand through its chain:
 * `triggerCopy` asks to join, the selector and troop answers lead to the request to enter, and the
 * answer to that begins the fight.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { q_god } from '../../../data/config/godTables';
import type { GuideStep } from '../../../data/config/guideTables';
import { q_story_sglzone } from '../../../data/config/zoneTables';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { GameMessageHandler } from '../../../fight/entry/gameMessageHandler';
import { cfg } from '../../../framework/cfg';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GodInfo, GodPictorialInfo } from '../../../protocol/godRecords';
import { ResGodInfoMsg, ResGodPictorialsMsg } from '../../../protocol/gods';
import { ReqSglStoryJoinMsg } from '../../../protocol/story';
import { GodTroopShowGroup, ResEditGodTroopMsg, ResZoneFightSelectorMsg } from '../../../protocol/troops';
import {
  ReqEnterSglZoneMsg,
  ReqSglZoneFailMsg,
  ResEndPanelBaseMsg,
  ResOnEnterSglZoneMsg,
} from '../../../protocol/zoneFight';
import { SglZoneHolyInfo } from '../../../protocol/zoneRecords';
import type { DialogWindowVO } from '../../framework/dialogVo';
import { godShowPicture } from './guideGodShowDlg';
import { GuideOpenUI } from './guideOpenUI';
import { GuideStoryCopy } from './guideStoryCopy';

/** What the UI system was told. */
let told: [code: number, what: unknown][];
let player: ReturnType<typeof givenPlayer>;

beforeEach(() => {
  player = givenPlayer();
  told = [];
  // The dialog's data is copied at the moment of the call, so later changes to the same object
  // can't alter the record.
  services.sendUIMsg = (...[code, first]) =>
    told.push([code, code === UIMsgType.openDialog ? { ...(first as DialogWindowVO) } : first]);
  Object.assign(services.uiSystem, {
    // Page 7 counts as open already, which is why "0,7" opens nothing in the table below.
    hasOpeningPage: (type: number) => type === 7,
    hasDialogOpening: () => false,
  });
});

// A leading 0 opens a page: "0,5" is told as code 2 with page 5. A leading 1 opens a dialog:
// "1,5,2,301" is told as code 5 with dialog type 5 and hero 301 among its arguments.
it.each([
  ['', []],
  ['0,5', [[2, 5]]],
  ['0,7', []],
  ['1,999', []],
  ['1,6', []],
  [
    '1,5,2,301',
    [[5, expect.objectContaining({ type: 5, args: [expect.objectContaining({ id: 301, star: 4 })] })]],
  ],
  ['1,5,2,302', [[5, expect.objectContaining({ args: [expect.objectContaining({ id: 302, star: 3 })] })]]],
])('a step opens "%s"', (q_openUI, opened) => {
  // Hero 301 alone has a row, so his 4 stars come from the table; 302 shows the 3 that are taken
  // without one.
  given(q_god, [{ q_id: 301, q_initStar: 4 }]);
  new GuideOpenUI().open({ q_openUI } as GuideStep);
  expect(told).toEqual(opened);
});

it('shows the picture of a hero by number', () => {
  cfg.firstChargeType = '3';
  // Asks for one number more than there are heroes to show; the sixth ends in an empty file name.
  const files = [1, 2, 3, 4, 5, 6].map(type => godShowPicture(type).split('/').at(-1));
  expect(files).toEqual(['zy_ts3.png', 'zy_ts2.png', 'zy_ts3.png', 'zy_ts2.png', 'zy_ts5.png', '']);
});

it('a story fight begins when both answers are there; a lost one shows its result, too', () => {
  given(q_story_sglzone, [{ q_id: 4, q_mon_info: '1,1,1' }]);
  // Keeps the real fight from starting and records its argument, whose `onFinish` the test calls
  // itself.
  const begin = vi.spyOn(GameMessageHandler.Instance, 'onGuideStoryFight').mockImplementation(() => {});
  new GuideStoryCopy().triggerCopy(2);
  expect(player.asked(ReqSglStoryJoinMsg)).toMatchObject([{ zoneId: 4 }]);
  player.tell(new ResZoneFightSelectorMsg());
  // One answer of the two isn't enough: nothing is asked yet, though the player already counts as
  // about to fight.
  expect([player.asked(ReqEnterSglZoneMsg).length, WarTeamMsg.aboutToFight]).toEqual([0, true]);
  player.tell(new ResEditGodTroopMsg());
  player.tell(new ResOnEnterSglZoneMsg({ subModelId: 4 }));
  expect(WarTeamMsg.aboutToFight).toBe(false);

  // Ends the fight as lost. The loss has to be reported first; the result dialog, type 53, is
  // expected once the server has answered.
  begin.mock.calls[0][0].onFinish(false, 31, []);
  expect(player.asked(ReqSglZoneFailMsg)).toMatchObject([{ typeValue: 1 }]);
  player.tell(new ResEndPanelBaseMsg());
  expect(told.at(-1)).toEqual([5, expect.objectContaining({ type: 53, isModal: true })]);
  begin.mockRestore();
});

it('a story fight waits for the details of its heroes', () => {
  given(q_story_sglzone, [{ q_id: 4, q_mon_info: '1,1,1' }]);
  const begin = vi.spyOn(GameMessageHandler.Instance, 'onGuideStoryFight').mockImplementation(() => {});
  player.tell(new ResGodPictorialsMsg({ pictorialInfos: [new GodPictorialInfo({ godId: 7n, modelId: 1 })] }));
  new GuideStoryCopy().triggerCopy(2);
  // Both answers are there, yet the request is held back, because hero 7 is known from the
  // pictorial without his details.
  player.tell(new ResEditGodTroopMsg({ index: 152, godIds: [7n] }), new ResZoneFightSelectorMsg());
  expect(player.asked(ReqEnterSglZoneMsg)).toEqual([]);
  player.tell(new ResGodInfoMsg({ godInfo: new GodInfo({ godId: 7n, modelId: 1 }) }));
  player.tell(new ResOnEnterSglZoneMsg({ subModelId: 4 }));
  expect(begin.mock.calls[0][0].gods).toMatchObject([{ godInfo: { godId: 7n } }]);
  begin.mockRestore();
});

it('a story fight waits for its own troop, not for one that the player has just saved', () => {
  new GuideStoryCopy().triggerCopy(2);
  // Troop 101 comes with the same kind of message, so the index has to tell it from the story's
  // troop, 152.
  player.tell(new ResEditGodTroopMsg({ index: 101, godIds: [7n] }), new ResZoneFightSelectorMsg());
  expect(player.asked(ReqEnterSglZoneMsg)).toEqual([]);
  player.tell(new ResEditGodTroopMsg({ index: 152, godIds: [7n] }));
  // No pictorial names hero 7 here, and the request goes out without his details.
  expect(player.asked(ReqEnterSglZoneMsg)).toHaveLength(1);
});

it('a story fight begins without a hero whose details never come, unless its player has left', () => {
  player.tell(new ResGodPictorialsMsg({ pictorialInfos: [new GodPictorialInfo({ godId: 7n, modelId: 1 })] }));
  // Brings a story fight to the point where nothing but the details of hero 7 is lacking.
  const join = () => {
    new GuideStoryCopy().triggerCopy(2);
    player.tell(new ResEditGodTroopMsg({ index: 152, godIds: [7n] }), new ResZoneFightSelectorMsg());
  };
  join();
  // Leaving during the wait has to cancel it: six seconds later nothing was asked, and nobody is
  // about to fight.
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  player.pass(6000, 1000);
  expect([player.asked(ReqEnterSglZoneMsg).length, WarTeamMsg.aboutToFight]).toEqual([0, false]);
  join();
  player.pass(6000, 1000);
  // Details that come after the wait has run out must not lead to a second request.
  player.tell(new ResGodInfoMsg({ godInfo: new GodInfo({ godId: 7n, modelId: 1 }) }));
  expect(player.asked(ReqEnterSglZoneMsg)).toHaveLength(1);
});

it("the monsters of a story fight don't carry the hallow of the player's last opponent", () => {
  given(q_story_sglzone, [{ q_id: 4, q_mon_info: '1,1,1' }]);
  const begin = vi.spyOn(GameMessageHandler.Instance, 'onGuideStoryFight').mockImplementation(() => {});
  const duel = { troopIndex: 108, holyInfo: [new SglZoneHolyInfo({ modelId: 3 })] };
  player.tell(new ResZoneFightSelectorMsg({ groups: [new GodTroopShowGroup(duel)] }));
  WarTeamMsg.fightTroops = [108];
  // Looks up the first troop anew at each call, so the same question can be put before and after
  // the story fight.
  const hallow = () => services.data.HallowsNode.GetTroopHolyId(WarTeamMsg.fightTroops[0], false);
  expect(hallow()).toBe(3);

  new GuideStoryCopy().triggerCopy(2);
  player.tell(
    new ResZoneFightSelectorMsg(),
    new ResEditGodTroopMsg(),
    new ResOnEnterSglZoneMsg({ subModelId: 4 }),
  );
  // The fight has begun once, and the question that was answered with 3 before now gives 0.
  expect([begin.mock.calls.length, hallow()]).toEqual([1, 0]);
  begin.mockRestore();
});

it('nobody is about to fight when the connection breaks before the answers', () => {
  new GuideStoryCopy().triggerCopy(1);
  MsgDispatcher.Instance.sendEvent(Message.SOCKET_CLOSED);
  expect(WarTeamMsg.aboutToFight).toBe(false);
});
