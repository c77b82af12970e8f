/*
 * Checks the window of received things: the timing of its icons, its closing, its sound and
 * effects, the reward from the devils and the bar of experience. Each test starts with a fresh
 * clock and small tables, and moves time by hand, so nothing depends on real waiting. Several
 * tests fill or show one dialog again, because what the last showing left behind is the thing to
 * catch.
 */
import { beforeEach, expect, test } from 'vitest';
import { given, givenClient } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { q_god_debris } from '../../../data/config/godLookTables';
import { q_god_rdebris } from '../../../data/config/gods/godGrowthTables';
import { q_item } from '../../../data/config/itemTables';
import { q_character } from '../../../data/config/roleProtoManagers';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { clock } from '../../../platform/clock';
import type { List } from '../../../platform/kit/list';
import { type DisplayNode, stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { AwardItemInfo, NotifyAwardReciverPanelMsg } from '../../../protocol/devilBefall';
import { GetGiftTip } from './getGiftTip';
import type { RewardIcon } from './giftIcon';

beforeEach(() => {
  clock.reset();
  // Holds just the few data nodes that the tests need, hence the cast.
  givenClient({ GiftPackNode: {}, WXNode: { onMsgPush() {} } } as object);
  // Items 2, 3 and 4 are pieces of type 15. Item 2 needs 30 and item 3 needs 31, while the need of
  // item 4 stands in a second table.
  given(q_item, [
    { q_id: -99 },
    { q_id: 1, q_name: 'Ore' },
    { q_id: 2, q_type: 15 },
    { q_id: 3, q_type: 15 },
    { q_id: 4, q_type: 15 },
  ]);
  given(q_god_debris, [
    { q_id: 2, q_needDebrisNum: 30 },
    { q_id: 3, q_needDebrisNum: 31 },
  ]);
  given(q_god_rdebris, [{ q_id: 4, q_needDebrisNum: 30 }]);
});

const rowsOf = (list: List) => list.children as unknown as RewardIcon[];

test('rewards appear one after the other, and the opener goes on once', () => {
  const told: string[] = [];
  const rewards = [1, 1, 1].map(itemModelId => ({ itemModelId, num: 5 }));
  const { part, tap } = givenDialog(GetGiftTip, rewards, { callback: () => told.push('gone') });
  // Two short frames let the list build its rows before the counting begins.
  for (let frame = 0; frame < 2; frame++) clock.step(1);
  const seen = () => rowsOf(part<List>('Items')).filter(row => row.visible).length;
  const counts = [0, 1, 2].map(() => {
    // The icons come 100 ms apart. The looks fall at about 92, 182 and 272 ms, so each finds one
    // more than the last.
    clock.step(90);
    return seen();
  });
  expect([counts, rowsOf(part<List>('Items')).length]).toEqual([[1, 2, 3], 3]);
  tap('clickBg');
  // The second tap hits a window that is already closing, and the callback must not run again.
  tap('clickBg');
  expect(told).toEqual(['gone']);
});

test.each([1, 30])('a tap beside its rewards closes it, of which there are %i', count => {
  const rewards = Array.from({ length: count }, () => ({ itemModelId: 1, num: 5 }));
  const { dialog, part } = givenDialog(GetGiftTip, rewards);
  for (let frame = 0; frame < 3; frame++) clock.step(1);
  const list = part<List>('Items');
  // A point just inside the lower right corner of the list, so that the tap lands within the
  // list's bounds but beside the icons.
  const { x, y } = list.localToStage(list.width - 2, list.height - 2);
  pointer.tap(x, y);
  expect(dialog.hasParent).toBe(false);
});

test('it plays at every showing, and its effects share a scene', () => {
  const sounds: unknown[] = [];
  MsgDispatcher.Instance.addListener(Message.Play_Sound, sounds, sound => sounds.push(sound));
  const { dialog, part } = givenDialog(GetGiftTip, []);
  for (let showing = 1; showing <= 3; showing++) {
    stage.add(dialog.View!);
    // Gives each showing 600 ms, enough for a sound or effect that starts late to be counted.
    for (let frame = 0; frame < 6; frame++) clock.step(100);
    // The sounds grow by one with each showing, while the layer keeps a single overlay instead of
    // gathering one each time.
    expect([sounds.length, part('kuang/layer2').overlays.length]).toEqual([showing, 1]);
    dialog.View!.removeSelf();
  }
});

test('what the devils brought: the rank if there is one, and a mark on pieces that make a hero', () => {
  // All four come 30 at a time, so only the needs in the tables make the difference.
  const reciverItems = [1, 2, 3, 4].map(itemMId => new AwardItemInfo({ type: 1, itemMId, num: 30 }));
  const award = new NotifyAwardReciverPanelMsg({ rank: 0, baseCoin: 10, attempCoin: 5, reciverItems });
  const { part } = givenDialog(GetGiftTip, award);
  clock.step(1);
  clock.step(1);
  // The two coin amounts are shown as their sum, 10 + 5. A rank of 0 means that there is none to
  // show.
  expect([part('Rank').visible, part<{ text: string }>('rewardNum').text]).toEqual([false, '15']);
  // Item 1 is no piece, and item 3 is one short of its 31. Items 2 and 4 reach their 30, each by
  // its own table.
  expect(rowsOf(part<List>('Items')).map(row => row.m_lucky.visible)).toEqual([false, true, false, true]);
});

test('the rank of a devils’ reward is gone from the next window', () => {
  const ranked = new NotifyAwardReciverPanelMsg({ rank: 1, baseCoin: 10 });
  const { dialog, part } = givenDialog(GetGiftTip, ranked);
  expect(part('Rank').visible).toBe(true);
  // Plain rewards carry no rank, so the filling itself has to hide the one from before.
  dialog.fill([{ itemModelId: 1, num: 5 }]);
  expect(part('Rank').visible).toBe(false);
});

test('the experience of who earned something while away is full at the highest level, and stays at an unknown one', () => {
  given(q_character, [
    { q_id: 1, q_exp: 100 },
    { q_id: 2, q_exp: 0 },
  ]);
  const player = { level: 1, exp: 25n };
  givenClient({ CharactorInfo: player, GiftPackNode: {}, WXNode: {} } as object);
  const { dialog, part } = givenDialog(GetGiftTip, [], { others: 'hookreward_60' });
  const bar = part<DisplayNode>('n43');
  // 25 of the 100 that level 1 asks for.
  expect(bar.scaleX).toBe(0.25);
  // Level 2 asks for 0, which counts as full instead of dividing by it. Level 3 has no row, so the
  // bar keeps the 1 it had. The order matters, as level 3 relies on what level 2 left.
  for (const level of [2, 3]) {
    player.level = level;
    dialog.fill([]);
    expect(bar.scaleX).toBe(1);
  }
});
