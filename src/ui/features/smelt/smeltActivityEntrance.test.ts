/*
 * Tells a forge view on stage that an activity runs and then that it has closed, and checks that
 * its entrance appears and goes.
 */
import { expect, test } from 'vitest';
import { givenStage } from '../../../../test/givenStage';
import { stage } from '../../../platform/node';
import { ActivityInfo, ResActivitiesClosedMsg, ResActivitiesInfoMsg } from '../../../protocol/activities';
import { createCommand } from '../../framework/composite';
import { Smelt } from './smelt';

test('the way to an activity stands in the forge while that runs', () => {
  const { tell } = givenStage();
  const view = createCommand(Smelt).View!;
  stage.add(view);
  const entrance = view.child('actEntrance')!;
  const seen = [entrance.visible];
  const caravan = new ActivityInfo({ activityId: 5n, activityType: 'ReplaceSuitsItems' });
  tell(new ResActivitiesInfoMsg({ activities: [caravan] }));
  seen.push(entrance.visible);
  // Closing goes by id, so this must be the 5n announced above. The entrance is hidden at first,
  // shown between, and hidden again.
  tell(new ResActivitiesClosedMsg({ activityIds: [5n] }));
  expect([...seen, entrance.visible]).toEqual([false, true, false]);
});
