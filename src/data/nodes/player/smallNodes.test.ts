/*
 * Drives a whole test player with server messages and checks what small data nodes and the prompts
 * make of them. Each test sends its messages through `tell`, then reads the nodes, the toasts in
 * `tips` or the dialogs in `opened`.
 */
import { expect, it, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { UBB2HTML } from '../../../framework/utils/markup';
import {
  CardFrameBean,
  ResCardFrameChangeMsg,
  ResCardFrameOpenPanelMsg,
  ResTitleChangeMsg,
  ResTitleOpenPanelMsg,
  TitleBean,
} from '../../../protocol/appearance';
import { PersonalNoticeMsg } from '../../../protocol/notice';
import { ResStoryTriggerByServerMsg } from '../../../protocol/story';
import { PromptProtoMgr, q_prompt_def } from '../../config/promptProtoMgr';

it('taking off a title keeps it', () => {
  const { data, tell } = givenPlayer();
  // The change message carries only an id, so the list from the panel message stays: title 5 is
  // still active while 0 is worn.
  tell(new ResTitleOpenPanelMsg({ titleId: 5, titleInfos: [new TitleBean({ titleId: 5 })] }));
  expect(data.CharactorInfo.titleId).toBe(5);
  tell(new ResTitleChangeMsg({ titleId: 0 }));
  const titles = data.TitleNode.getData();
  expect([titles.curTitleId, data.CharactorInfo.titleId, titles.isActive(5)]).toEqual([0, 0, true]);
});

it('portraits hear of the worn title, which is told some seconds after a login', () => {
  const { data, tell } = givenPlayer();
  const draw = vi.fn();
  data.onChangeSet.add({}, draw);
  // The first 5 is a change and draws, the second 5 is none, and 0 is a change again: two draws
  // for three messages.
  for (const titleId of [5, 5, 0]) tell(new ResTitleOpenPanelMsg({ titleId }));
  expect(draw).toHaveBeenCalledTimes(2);
});

it('card frames may run out', () => {
  const { data, tell, pass } = givenPlayer();
  // Frame 0 ended a second ago and frame 1 ends in a minute, so only frame 1 can still count down.
  const cardFrames = [-1000, 60_000].map(
    (ms, i) => new CardFrameBean({ cardFrameId: i, endTime: BigInt(GameUtils.ServerTime + ms) }),
  );
  tell(new ResCardFrameOpenPanelMsg({ cardFrames }), new ResCardFrameChangeMsg({ cardFrameId: 1 }));
  expect([data.CharactorInfo.cardFrameId, data.CharactorAllInfo.cardFrameId]).toEqual([1, 1]);
  expect(data.CardFrame.getData().hasCd()).toBe(true);
  pass(60_000);
  expect(data.CardFrame.getData().hasCd()).toBe(false);
});

it('triggers of the tutorial are held once', () => {
  const { data, tell } = givenPlayer();
  tell(
    new ResStoryTriggerByServerMsg({ triggerType: [3, 4] }),
    new ResStoryTriggerByServerMsg({ triggerType: [3] }),
  );
  // Type 7 was never told, so removing it must leave the list alone.
  data.GuideDataNode.removeType(7);
  data.GuideDataNode.removeType(3);
  expect([data.GuideDataNode.hasTriggerType(3), data.GuideDataNode.getData()]).toEqual([false, [4]]);
});

it('prompts float up unless they are lines of the chat, or news', () => {
  const { data, tell, tips, opened } = givenPlayer();
  given(q_prompt_def, [
    { q_id: 1, q_text: 'Hello {0}' },
    { q_id: 2, q_text: 'In the chat', q_type: '4,8' },
    { q_id: 3, q_text: 'Both', q_type: '2,4' },
    { q_id: 4, q_text: '{0} has won', q_type: '21,8' },
  ]);
  const filed: number[] = [];
  // Stands in for the chat to note what is handed to it. The four entries come from ShowText; the
  // server's own notice floats up as well but adds no fifth.
  data.ChatNode.PersonalNotice = notice => filed.push(notice.promptIndex);
  for (const id of [1, 2, 3, 4]) PromptProtoMgr.ShowText(id, ['[1001]Anna']);
  tell(new PersonalNoticeMsg({ promptIndex: 1, values: ['Ben'] }));
  expect([tips, filed]).toEqual([
    ['Hello Anna', 'Both', 'Hello Ben'],
    [1, 2, 3, 4],
  ]);
  expect(opened).toEqual([['broadcast', 'Anna has won']]);
});

// The values hide markup in different ways. In the fourth, taking out the inner [7] would join the
// rest to a new [size=90]; the last splits the tag's name with a form feed.
it.each([
  '[size=90]Ben',
  '<img src="x.png"/>',
  '[1001][url=1]Ben[/url]',
  '[1001][si[7]ze=90]Ben',
  '[si\fze=90]Ben',
])('the value %j of a prompt makes no markup in the toast', value => {
  const { tell, tips } = givenPlayer();
  given(q_prompt_def, [{ q_id: 1, q_text: 'Hello {0}' }]);
  tell(new PersonalNoticeMsg({ promptIndex: 1, values: [value] }));
  // Checked after the conversion to HTML, since a tag written in square brackets becomes an
  // element only there.
  expect(UBB2HTML(String(tips[0]))).not.toMatch(/<(font|img|a|span)/);
});
