/*
 * Checks how questions about a god's abilities are matched with the server's answers. Each asker
 * waits under the id of the god, and one answer serves all who wait for it. A god who is already
 * known is answered from memory, without a request.
 */
import { expect, it } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { orders } from '../../../core/orders';
import { ActTrialGodBean, ReqActTrialGodInfoMsg, ResActTrialGodInfoMsg } from '../../../protocol/activities';
import { PlayerAbilityInfo } from '../../../protocol/roleRecords';

it('answers each question about two gods that were asked for at once, and asks for none who is known', () => {
  const { data, tell, asked } = givenPlayer();
  const trial = data.ActivitySglNode.getData();
  const powers: number[] = [];
  const ask = (godId: bigint) => trial.reqAbility(godId, ({ fightPower }) => powers.push(fightPower));
  // Both questions about god 1 are sent, as nothing is known yet, which makes three requests with
  // the one about god 2.
  for (const godId of [1n, 1n, 2n]) ask(godId);
  for (const godId of [1n, 2n]) {
    const abilityInfo = new PlayerAbilityInfo({ fightPower: Number(godId) * 100 });
    tell(new ResActTrialGodInfoMsg({ godAbilityInfos: [new ActTrialGodBean({ godId, abilityInfo })] }));
  }
  // God 1 is known by now, so 100 is heard a fourth time and the requests stay at three.
  ask(1n);
  expect([powers, asked(ReqActTrialGodInfoMsg).length]).toEqual([[100, 100, 200, 100], 3]);
});

it.each([
  ['was told nothing of a god', () => orders.deliver(new ResActTrialGodInfoMsg())],
  ['asked on a connection that was lost, or on none', () => orders.begin()],
])('calls nobody back later who %s', (_, end) => {
  const { data, tell } = givenPlayer();
  const called: string[] = [];
  const ask = (who: string) => data.ActivitySglNode.getData().reqAbility(1n, () => called.push(who));
  ask('first');
  // The first question has to end before the second is asked; otherwise the later answer would
  // call both.
  end();
  ask('second');
  const abilityInfo = new PlayerAbilityInfo();
  tell(new ResActTrialGodInfoMsg({ godAbilityInfos: [new ActTrialGodBean({ godId: 1n, abilityInfo })] }));
  expect(called).toEqual(['second']);
});
