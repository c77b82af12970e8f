import { expect, test } from 'vitest';
import { ResGoldChangeMsg } from '../../src/protocol/player';
import { ReqAllRedPointInfoMsg, ResRedPointInfoMsg } from '../../src/protocol/redPoint';
import { Visitor } from '../../test/visitor';
import { newPlayer } from '../game/player';
import { moveCodeOf } from '../game/profile';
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

  const { body: told } = await change('do=Crystal for my castle');
  expect(new TextDecoder().decode(told)).toContain('Nobody who plays just now has a castle');
  await change('do=Gold and diamonds');
  expect(anna.hear(ResGoldChangeMsg).at(-1)).toMatchObject({ gold: 100_000, diamond: 5000 });
  await change('redPoints=on&serverState=4');
  expect(shopPoints()).toEqual([1]);
  await change('language=ru');
  expect([anna.world.switches.redPoints, anna.world.switches.heartbeats]).toEqual([true, true]);
  await change('redPoints=off');
  expect(shopPoints().at(-1)).toBe(0);

  const { body } = await site.answer(new URL('http://sandbox/login-server/serverList'));
  expect(JSON.parse(new TextDecoder().decode(body)).servers[0]).toMatchObject({ state: 4 });
  await change('do=Lose the connection');
  expect(anna.isCutOff).toBe(true);
});

test('who comes after a pause was announced reads of it before he plays', async () => {
  const site = new Site(new Visitor().world, '/nowhere');
  await site.answer(new URL('http://sandbox/sandbox?do=Announce a pause of the server'), true);
  const { body } = await site.answer(new URL('http://sandbox/login-server/noticeList'));
  const [first, second] = JSON.parse(new TextDecoder().decode(body)).notices;
  expect(first.content).toContain('The server rests');
  expect(first.startTime).toBeGreaterThan(second.startTime);
  expect(first.sort).toBeGreaterThan(second.sort);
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

test('a role moves to another account by its code, in the place of the role that was there', async () => {
  const { world } = new Visitor();
  const site = new Site(world, '/nowhere');
  world.players = ['old', 'new'].map((account, i) => ({ ...newPlayer(BigInt(i + 1), account, 0), account }));
  const ask = async (command: string, query: string) => {
    const address = new URL(`http://sandbox/login-server/transfer/${command}/?account=new&${query}`);
    return JSON.parse(new TextDecoder().decode((await site.answer(address, true)).body));
  };
  const code = `code=${moveCodeOf(world.players[0])}`;

  expect(await ask('checkTransferInfo', 'code=1')).toEqual({ code: 7 });
  expect((await ask('checkTransferInfo', code)).roleInfo).toMatchObject([{ roleId: '1' }, { roleId: '2' }]);
  expect(await ask('transfer2Game', `${code}&selectedRoleId=1`)).toEqual({ code: 0 });
  expect(world.playersOf('new').map(({ name }) => name)).toEqual(['old']);
  expect(await ask('checkTransferInfo', code)).toEqual({ code: 16 });
});
