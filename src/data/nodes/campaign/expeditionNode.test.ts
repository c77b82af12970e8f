/*
 * Drives ExpeditionNode with server messages and checks what it then reports about the fight wait,
 * the one-key pass and the players on the map. Each test starts from its own givenPlayer: tell
 * hands over messages, pass lets time run, and opened holds the dialogs. ResMyPlayerInfoMsg stands
 * for the login after a lost connection, at which the node forgets what it knew of the chapters.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import * as chapter from '../../../protocol/chapter';
import { ResExpedGetStageIdMsg, ResExpedOneKeyPassMsg } from '../../../protocol/expedition';
import { ValueItemInfo } from '../../../protocol/itemRecords';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { ChapterStagePassInfo, ScenceRoleInfo } from '../../../protocol/roleRecords';
import { chapterOf, q_expedition_stage } from '../../config/campaignTables';
import { ExpeditionNode, type SweepStep } from './expeditionNode';

test('the wait for the next stage goes on while the device sleeps', () => {
  const { data, tell } = givenPlayer();
  tell(new ResExpedGetStageIdMsg({ nStageId: 10001, nLeftTime: 60 }));
  // Only the server time moves here, no timer runs, so the wait must come from the stored end
  // time. After 20.5 s, 39.5 s are left and count as 40; after 80.5 s the result stays at 0
  // instead of going negative.
  const waits = [0, 20_500, 60_000].map(slept => {
    GameUtils.ServerTime += slept;
    return data.ExpeditonNode.NeextFightCDTime;
  });
  expect(waits).toEqual([60, 40, 0]);
});

test("a stage without a wait stays open when the server's clock is set back", () => {
  const { data, tell } = givenPlayer();
  tell(new ResExpedGetStageIdMsg({ nStageId: 10001, nLeftTime: 0 }));
  // Had the node stored the current time as the end of the wait, setting the clock back would
  // leave 2 seconds to wait.
  GameUtils.ServerTime -= 2000;
  expect(data.ExpeditonNode.NeextFightCDTime).toBe(0);
});

test('a sweep to the last stage of all ends in its chapter', () => {
  const { tell, pass } = givenPlayer();
  // No row has the id -1, so the hop from 50010 stays on 50010 and its chapter is still 5.
  given(q_expedition_stage, [
    { q_stageId: 50009, q_nextStage: 50010 },
    { q_stageId: 50010, q_nextStage: -1 },
  ]);
  // The node walks stage by stage only while the campaign map is open; otherwise it lands at once
  // and sends no steps.
  services.uiSystem.hasOpeningPage = () => true;
  const chapters: number[] = [];
  MsgDispatcher.Instance.addListener(ExpeditionNode.MSG_SWEEP_UPDATE_STAGEID, chapters, (step: SweepStep) =>
    chapters.push(step.chapterId),
  );
  tell(new ResExpedOneKeyPassMsg({ stageIds: [50009, 50010] }));
  // The walk takes 200 ms before the first hop and 650 ms for each of the two, 1500 ms in all.
  pass(10_000);
  expect(chapters).toEqual([5, 5]);
});

test('who leaves the map before the server has answered has the whole sweep behind him at once', () => {
  const { data, tell, opened } = givenPlayer();
  given(q_expedition_stage, [
    { q_stageId: 50008, q_nextStage: 50009 },
    { q_stageId: 50009, q_nextStage: 50010 },
  ]);
  // The landing writes its result only into stage data that is already held, so this message has
  // to come first.
  tell(new ResExpedGetStageIdMsg({ nStageId: 50008 }));
  // Without the map only the last stage, 50009, is landed on, and its q_nextStage makes 50010 the
  // next one. The items still come up in a single gift dialog.
  tell(new ResExpedOneKeyPassMsg({ stageIds: [50008, 50009], items: [new ValueItemInfo({ itemMId: 1 })] }));
  expect(data.getExpeditonData()).toMatchObject({ nStageId: 50010, doneStageId: 50009 });
  expect(opened.map(([what]) => what)).toEqual([DialogWindowType.GetGiftTip]);
});

test('other players stand once on the map, however often they are told of, and move, change and leave', () => {
  const { data, tell } = givenPlayer();
  const at = (stageMId: number, roleId: bigint) =>
    new ChapterStagePassInfo({ stageMId, roleInfo: new ScenceRoleInfo({ roleId }) });
  const map = () =>
    [10001, 20001, 20002].map(stage =>
      data.ExpeditonNode.GetPlayerInfos(chapterOf(stage), stage).map(one => one.roleId),
    );
  for (const _ of [1, 2]) tell(new chapter.ResChpaterPassInfoMsg({ infos: [at(10001, 1n), at(10001, 2n)] }));
  // Player 2 already stands on 10001, so this move must neither double nor drop him.
  tell(new chapter.ResChapterStagePassInfoUpdateMsg({ playerId: 2n, toChapterStageId: 10001 }));
  expect(map()).toEqual([[1n, 2n], [], []]);
  // A list can also move a player: 1 turns up on 20001 and must vanish from 10001 without a delete
  // message.
  tell(new chapter.ResChpaterPassInfoMsg({ infos: [at(20001, 1n)] }));
  expect(map()).toEqual([[2n], [1n], []]);
  tell(new chapter.ResChapterStagePassInfoUpdateMsg({ playerId: 1n, toChapterStageId: 20002 }));
  tell(new chapter.ResChapterStagePassInfoDelMsg({ playerIds: [2n] }));
  expect(map()).toEqual([[], [], [1n]]);

  // The position in the list is the key, from 0 for the name to 4 for vipShowState. Numbers arrive
  // as text and must be held as numbers; the expectation names no field for key 5.
  const params = ['Ann', '7', '8', '3', '1', 'x'].map(
    (value, key) => new chapter.ScenceRoleInfoParam({ key, value }),
  );
  tell(new chapter.ResRoleInfoUpdateMsg({ playerId: 1n, params }));
  expect(data.ExpeditonNode.GetPlayerInfos(2, 20002)).toMatchObject([
    { roleName: 'Ann', avatarMId: 7, avatarFMId: 8, vip: 3, vipShowState: 1 },
  ]);
});

test('that nobody stands on a stage is known when its own chapter has been told, and no more after a lost connection', () => {
  const { data, tell } = givenPlayer();
  const { ExpeditonNode: node } = data;
  const known = () => [1, 2].map(id => node.knowsPlayersOf(id));
  node.ReqChpaterPassInfo(1);
  // The answer doesn't name its chapter, so the node credits it to the chapter it asked for. Even
  // an empty answer counts as told.
  tell(new chapter.ResChpaterPassInfoMsg({}));
  expect(known()).toEqual([true, false]);
  // Asking alone must not count as knowing, or the map would show a stage as empty before the
  // answer.
  node.ReqChpaterPassInfo(2);
  expect(known()).toEqual([true, false]);
  tell(new chapter.ResChpaterPassInfoMsg({}));
  expect(known()).toEqual([true, true]);
  tell(new ResMyPlayerInfoMsg());
  expect(known()).toEqual([false, false]);
});

test('how much of a chapter is passed is unknown again after a lost connection', () => {
  const { data, tell } = givenPlayer();
  const { ExpeditonNode: node } = data;
  const shares = () => [node.mProgress, node.GetPropInfo(1)];
  // Shares are in hundredths of a per cent: 2500 is 25 %, 700 is 7 %.
  tell(new chapter.ResChpaterPassInfoMsg({ progress: 2500 }));
  tell(new chapter.ResChapterPassSvrProportionMsg({ chapterIdx: 1, proportion: 700 }));
  expect(shares()).toEqual([2500, 700]);
  tell(new ResMyPlayerInfoMsg());
  expect(shares()).toEqual([0, 0]);
});
