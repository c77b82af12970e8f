/*
 * Plays the server for a flower ranking of 100 rewarded places and checks what the list says
 * before and after the pages further down have come. The title is given its data and one round of
 * answers, then the list jumps to row 60. Until more is answered the rows there must stay silent,
 * and afterwards they must hold points.
 */
import { expect, onTestFinished, test } from 'vitest';
import { givenPlayer } from '../../../../../test/givenPlayer';
import { stage } from '../../../../platform/node';
import {
  ActivityDetailInfo,
  ActivityMissionInfo,
  ResActivityDetailInfoMsg,
  WidgetInfo,
} from '../../../../protocol/activities';
import {
  CrossRankUnitInfo,
  type ReqCrossRankingInfoMsg,
  ResCrossRankingInfoMsg,
} from '../../../../protocol/rankings';
import { createCommand } from '../../../framework/composite';
import { NewActivity_Flower } from './flowerTitle';

const PLACES = 100;
const ranking = (params: string[]) => new WidgetInfo({ ctrlIndex: 1006, params });

test('whoever scrolls far down finds the players there, and no place that is called vacant meanwhile', () => {
  const { sent, tell, pass } = givenPlayer();
  // A least of 0 points for places 1 to 100 gives the list 100 rows, however few players have
  // come.
  const band = new ActivityMissionInfo({ modelType: 2034, widgets: [ranking(['', `1,${PLACES},0`])] });
  const detail = new ActivityDetailInfo({
    activityId: 7n,
    activityWidgets: [ranking(['', 'Flowers'])],
    missions: [band],
  });
  const answer = () => {
    // `splice(0)` empties the record, so a request is answered once, and an empty `sent` at the
    // end proves that the paging has stopped.
    for (const { rankKey, from, cnt } of sent.splice(0) as ReqCrossRankingInfoMsg[]) {
      const ranks = Array.from({ length: cnt }, (_, i) => from + i);
      const units = ranks.map(rank => new CrossRankUnitInfo({ rank, unitId: `${rank}`, points: 500n }));
      tell(new ResCrossRankingInfoMsg({ rankKey, from, units }));
    }
    pass(100);
  };
  const title = createCommand(NewActivity_Flower);
  onTestFinished(() => title.dispose());
  tell(new ResActivityDetailInfoMsg({ detail }));
  stage.add(title.View!);
  title.SetData(7n, detail.activityWidgets, true, detail);
  answer();

  const list = (title as unknown as { ui: { m_n4: typeof stage & { scrollTo(i: number): void } } }).ui.m_n4;
  const rows = () =>
    list.children.filter(row => row.visible) as unknown as Record<'m_n10' | 'm_n11', { text: string }>[];
  list.scrollTo(60);
  pass(100);
  expect(
    rows()
      .map(row => row.m_n11.text)
      .join(''),
  ).toBe('');
  // An answer can set off the request for a further page, so several rounds are needed.
  for (let i = 0; i < 10; i++) answer();
  expect(rows().map(row => row.m_n10.text)).not.toContain('');
  expect(sent).toEqual([]);
});
