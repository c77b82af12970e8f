/*
 * Checks that `followedActivity` passes on changes of its own activity and ignores those of
 * another whose detail is known too.
 */
import { expect, test, vi } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import {
  InnerActivityDetailInfo,
  ResInnerActivityDetailInfoMsg,
  ResInnerMissionInfoChangeMsg,
} from '../../../protocol/innerActivities';
import { followedActivity } from './followedActivity';

test('an activity is drawn at its own news: those of another would turn its cards', () => {
  const { tell } = givenPlayer();
  const draw = vi.fn();
  const ids = [4, 6];
  for (const activityId of ids)
    tell(new ResInnerActivityDetailInfoMsg({ detail: new InnerActivityDetailInfo({ activityId }) }));
  followedActivity(4, draw);
  // Following draws at once because the detail has come; that first call must not count.
  draw.mockClear();
  const [own, others] = ids.map(activityId => new ResInnerMissionInfoChangeMsg({ activityId }));
  for (const news of [others, own]) tell(news);
  expect(draw.mock.calls).toEqual([[expect.anything(), own]]);
});
