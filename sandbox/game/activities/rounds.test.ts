/*
 * Plays a veteran through the end of a round and checks what activities show afterwards. Both
 * tests speak to the game by messages, as a client does, and move the world's clock by a week to
 * bring on the next round.
 */
import { expect, test } from 'vitest';
import { WidgetType } from '../../../src/data/nodes/activities/activityKinds';
import { allWidgets } from '../../../src/data/nodes/activities/widgetParams';
import { WEEK } from '../../../src/framework/utils/durations';
import {
  ReqActivityDetailInfoMsg,
  ReqMissionDoMsg,
  ResActivityDetailInfoMsg,
} from '../../../src/protocol/activities';
import { only, Visitor } from '../../../test/visitor';

const [CARDS, VOTE, WHEEL] = [3104n, 3108n, 3101n];

test('when its countdown ends, an activity begins anew with all that it counts, and whoever looks at it is shown so', () => {
  const veteran = new Visitor();
  veteran.play('veteran');
  const look = (activityId: bigint) => {
    const [{ detail }] = only(
      veteran.ask(new ReqActivityDetailInfoMsg({ activityId })),
      ResActivityDetailInfoMsg,
    );
    // Countdowns are left out, as their times move with the clock and would spoil the comparison.
    return allWidgets(detail)
      .filter(({ type }) => type !== WidgetType.countdown)
      .map(({ widgetId, params }) => `${widgetId} ${params}`);
  };
  const press = (activityId: bigint, index: number, change: Partial<ReqMissionDoMsg>) =>
    veteran.ask(new ReqMissionDoMsg({ activityId, index, ...change }));
  // These looks also make the game note which details the player has seen. Only those are sent
  // again unasked when a round begins.
  const fresh = [CARDS, VOTE, WHEEL].map(look);

  press(VOTE, 1, { aParamStr: '1&2|2&1' });
  press(WHEEL, 1, { ctrlIndex: 4 });
  press(CARDS, 8, { ctrlIndex: 3, aParamStr: '1' });
  press(CARDS, 8, { ctrlIndex: 1 });
  const played = [CARDS, VOTE, WHEEL].map(look);
  // Had a press changed nothing, finding the fresh look again at the end would prove nothing.
  for (const [i, before] of fresh.entries()) expect(played[i]).not.toEqual(before);

  veteran.world.moveClock(WEEK);
  expect(veteran.hear(ResActivityDetailInfoMsg).map(({ detail }) => detail.activityId)).toEqual(
    expect.arrayContaining([CARDS, VOTE, WHEEL]),
  );
  expect([CARDS, VOTE, WHEEL].map(look)).toEqual(fresh);
});

test('the cash-back of the game hall begins anew with each round, too', () => {
  const veteran = new Visitor().switch({ edition: 'hall' });
  veteran.play('veteran');
  veteran.world.moveClock(WEEK);
  const answers = veteran.ask(new ReqActivityDetailInfoMsg({ activityId: 18121n }));
  // An activity that does not run is answered with a closing message instead of its detail.
  expect(only(answers, ResActivityDetailInfoMsg)).toHaveLength(1);
});
