import { expect, test } from 'vitest';
import { ResGoldChangeMsg } from '../../src/protocol/player';
import { ReqAllRedPointInfoMsg, ResRedPointInfoMsg } from '../../src/protocol/redPoint';
import { Visitor } from '../../test/visitor';
import { Site } from './site';

const SHOP = 104;

test("a tester's changes reach whoever plays at once", async () => {
  const anna = new Visitor();
  const site = new Site(anna.world, '/nowhere');
  const change = (form: string) => site.answer(new URL(`http://sandbox/sandbox?${form}`), true);
  anna.play();
  anna.ask(new ReqAllRedPointInfoMsg());
  const shopPoints = () =>
    anna.hear(ResRedPointInfoMsg).flatMap(({ redPoint }) => (redPoint.funcId === SHOP ? [redPoint.num] : []));

  await change('do=Gold and diamonds');
  expect(anna.hear(ResGoldChangeMsg).at(-1)).toMatchObject({ gold: 100_000, diamond: 5000 });
  await change('redPoints=on&serverState=4');
  expect(shopPoints()).toEqual([1]);
  await change('language=ru');
  expect(shopPoints()).toEqual([0]);

  const { body } = await site.answer(new URL('http://sandbox/login-server/serverList'));
  expect(JSON.parse(new TextDecoder().decode(body)).servers[0]).toMatchObject({ state: 4 });
  await change('do=Lose the connection');
  expect(anna.isCutOff).toBe(true);
});

test('the login server remembers who has told a real name', async () => {
  const site = new Site(new Visitor().world, '/nowhere');
  const post = async (command: string, question: object) => {
    const { body } = await site.answer(
      new URL(`http://sandbox/login-server/${command}`),
      true,
      JSON.stringify(question),
    );
    return JSON.parse(new TextDecoder().decode(body));
  };
  await post('realNameAuth', { uid: 'anna', name: 'Anna', idNo: '110101199001011234' });
  await post('realNameAuth', { uid: 'ben', name: 'Ben', idNo: '12' });
  expect(await post('queryRealNamePlayer', { uid: 'anna' })).toMatchObject({ data: { state: 1 } });
  expect(await post('queryRealNamePlayer', { uid: 'ben' })).toMatchObject({ data: { state: 0 } });
});
