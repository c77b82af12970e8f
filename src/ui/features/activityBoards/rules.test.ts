/*
 * Checks small rules of several activity boards: the way of a piece over the dice board, the
 * height of its records, the sliding of ranks, and how many floors a press builds. The board tests
 * fill the config tables first and then build cells or views from them. The last test instead runs
 * a whole panel against a played server and looks at the message that it sends.
 */
import { expect, test } from 'vitest';
import { given, givenClient } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import {
  MonopolyEvent,
  q_monopoly,
  q_monopoly_event,
} from '../../../data/config/activities/monopolyProtoMgr';
import { parseItems } from '../../../data/nodes/activities/activityRecords';
import { createView } from '../../../platform/kit/build';
import { stage } from '../../../platform/node';
import {
  ActivityDetailInfo,
  ActivityMissionInfo,
  ReqMissionDoMsg,
  ResActivityDetailInfoMsg,
  WidgetInfo,
} from '../../../protocol/activities';
import { CrossRankUnitInfo } from '../../../protocol/rankings';
import type { ActivityView } from '../../common/activities/activityView';
import { createCommand } from '../../framework/composite';
import { offerAfterLogin } from '../../framework/system/offerAfterLogin';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { pathOf, Title33Cell } from './dice/title33Cell';
import { Title33Record } from './dice/title33Record';
import { getSortRanks } from './rankings/flowerTitle';
import { TowerBuildPanel } from './tower/towerBuildPanel';
import { TowerData } from './tower/towerData';

/** A ring from 1 to 4, whose second cell forks into 5. */
function givenBoard(): Title33Cell[] {
  // Cell 2 leads on to 3 and branches to 5, and both roads meet again in 4, which closes the ring
  // to 1.
  given(q_monopoly, [
    { q_key: 1, q_pos: '3,5', q_next_id: 2 },
    { q_key: 2, q_pos: '1,1', q_next_id: 3, q_branch_id: 5, q_cell_type: 3 },
    { q_key: 3, q_pos: '1,2', q_next_id: 4 },
    { q_key: 4, q_pos: '2,2', q_next_id: 1 },
    { q_key: 5, q_pos: '0,1', q_next_id: 4 },
  ]);
  return [1, 2, 3, 4, 5].map(id => new Title33Cell(q_monopoly.get(id)!));
}

// From 1 to 4 the piece comes through the fork and stays on the main road by 3. Starting on the
// fork itself, it goes by 5, although 3 would lead to 1 as well. Cell 5 is not met from 3, so that
// path ends after one round, back at 3; an unknown cell 9 gives an empty path.
test.each([
  ['passes a fork on the main road', 1, 4, [2, 3, 4]],
  ['takes the side road from the fork', 2, 1, [5, 4, 1]],
  ['goes round only once for a cell that it cannot reach', 3, 5, [4, 1, 2, 3]],
  ['stays where it has no cell', 9, 1, []],
])('a piece %s', (_, from, to, path) => {
  expect(pathOf(givenBoard(), from, to).map(({ id }) => id)).toEqual(path);
});

test('what a piece has met is told whole, however long it is', () => {
  givenClient();
  given(q_monopoly, [{ q_key: 1, q_event: 1 }]);
  const lines = (q_notice: string) => {
    given(q_monopoly_event, [{ q_id: 1, q_type: MonopolyEvent.teleport, q_notice }]);
    const view = createView(PageNewActivity, 'Title33Record');
    new Title33Record(view).addRecord(1, []);
    const [row] = view.m_records.children as ActivityView<'Title33RecordRow'>[];
    // The first value tells whether the row has grown beyond 36, the second whether its text fits.
    // The short notice must not grow the row, the long one must, and both have to fit.
    return [row.height > 36, row.m_content.textHeight <= row.height];
  };
  expect([lines('A gate'), lines('A magic gate that leads you far. '.repeat(3))]).toEqual([
    [false, true],
    [true, true],
  ]);
});

test('cells stand by row and column, and a fork points both ways', () => {
  const [first, fork] = givenBoard();
  // The pages of the fork's controllers are read after `update`; the position of the first cell is
  // checked without it.
  fork.update();
  expect([first.com.x, first.com.y]).toEqual([155, 505]);
  expect([fork.com.m_event.selectedIndex, fork.com.m_arrow_dir.selectedIndex]).toEqual([5, 3]);
});

// 80 misses the 100 for the first place, so 80 and 60 move to the second and third. In the next
// case 49 is below 50, which leaves two places vacant and puts 49 and 10 behind all rewarded ones.
// Without players the three places remain, all vacant.
test.each([
  [
    [80, 60],
    [undefined, 80, 60],
  ],
  [
    [100, 49, 10],
    [100, undefined, undefined, 49, 10],
  ],
  [[], [undefined, undefined, undefined]],
])('the points %j take the places that they are enough for', (points, places) => {
  const units = points.map((one, i) => new CrossRankUnitInfo({ rank: i + 1, points: BigInt(one) }));
  // The units go in backwards, so the result also proves that they are sorted by rank.
  expect(getSortRanks(units.toReversed(), [100, 50, 50]).map(unit => unit && Number(unit.points))).toEqual(
    places,
  );
});

// The same materials allow three floors at a threshold of 3 but a single one at 4. With a
// threshold of 0 the result is still 1, even without materials.
test.each([
  [['1,5', '2,3'], 3, 3],
  [['1,5', '2,3'], 4, 1],
  [['1,5', '2,0'], 0, 1],
  [[], 0, 1],
])('with the materials %j and a threshold of %i, one press builds %i', (held, oneKeyNum, floors) => {
  expect(Object.assign(new TowerData(), { hasItems: parseItems(held), oneKeyNum }).attachParam).toBe(floors);
});

test('a press builds one floor while it is free', () => {
  const { tell, pass, asked } = givenPlayer();
  offerAfterLogin();
  const text = (ctrlIndex: number, ...params: string[]) => new WidgetInfo({ ctrlIndex, params });
  const build = new ActivityMissionInfo({
    modelType: 2095,
    widgets: [text(1, '7,1'), text(2, '1', '2_Build')],
  });
  const activityWidgets = [text(6, '2,0,5'), text(1006, '', '', '', '', '1', '7,8')];
  const detail = new ActivityDetailInfo({ activityId: 1n, activityWidgets, missions: [build] });
  const panel = createCommand(TowerBuildPanel);
  tell(new ResActivityDetailInfoMsg({ detail }));
  stage.add(panel.View!);
  panel.SetData(1n, activityWidgets);
  pass(1000);
  (panel.View as ActivityView<'TowerBuildCom'>).m_n7.m_n3.emit('click', undefined as never);
  // Matching against a list of one also proves that the press sent no second request.
  expect(asked(ReqMissionDoMsg)).toMatchObject([{ attachParam: 1 }]);
});
