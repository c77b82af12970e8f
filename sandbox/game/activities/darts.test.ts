/*
 * Throws far more darts than the targets need and checks that the bar of the last target stops at
 * 600 of 600.
 */
import { expect, test } from 'vitest';
import { allWidgets } from '../../../src/data/nodes/activities/widgetParams';
import {
  ReqActivityDetailInfoMsg,
  ReqMissionDoMsg,
  ResActivityDetailInfoMsg,
} from '../../../src/protocol/activities';
import { only, Visitor } from '../../../test/visitor';
import { Token } from '../../content/activityDraws';
import { stock } from '../wallet';

const activityId = 3106n;
/**
 * Missions count from 1: three targets, then the single dart as 4 and the ten darts as 5.
 */
const [LAST_TARGET, TEN_DARTS] = [3, 5];

test('the bar of the last target ends where it is full', () => {
  const veteran = new Visitor();
  veteran.play('veteran');
  veteran.world.act(veteran.player, turn => stock(turn, `${Token.darts},200`));
  const press = (index: number) => veteran.ask(new ReqMissionDoMsg({ activityId, index, aParamStr: '1' }));
  // Twenty handfuls use up the 200 darts. At 10 points or more a dart they score at least 2000,
  // and the first two targets take only 400 of that.
  for (let i = 0; i < 20; i++) {
    press(TEN_DARTS);
    for (let target = 1; target < LAST_TARGET; target++) press(target);
  }
  const [{ detail }] = only(
    veteran.ask(new ReqActivityDetailInfoMsg({ activityId })),
    ResActivityDetailInfoMsg,
  );
  expect(allWidgets(detail).map(({ params }) => params)).toContainEqual(['600', '600']);
});
