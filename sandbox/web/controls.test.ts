/*
 * Asks a Site for addresses as a browser would, without a network, while Visitors play in the same
 * world. So each test can compare what a page or the login server answers with what the players
 * hear and what the world holds afterwards. The later tests have one thing in common: a player's
 * number is known to everybody, so it must not be enough to act in his name.
 */
import { expect, test } from 'vitest';
import { ReqChatMsg, ResChatMsg } from '../../src/protocol/chat';
import { GmCommandMsg } from '../../src/protocol/connection';
import {
  ReqChangePacketOpenPanelMsg,
  ReqChangePlayerNameMsg,
  ResChangePacketOpenPanelMsg,
  ResGoldChangeMsg,
} from '../../src/protocol/player';
import { ReqAllRedPointInfoMsg, ResRedPointInfoMsg } from '../../src/protocol/redPoint';
import { only, Visitor } from '../../test/visitor';
import { guildOf, guildsOf } from '../game/guild/guilds';
import { tellAccount } from './hostPage';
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

  // With no castle in play the button has nothing to give to, and the page has to say so.
  const { body: told } = await change('do=Crystal for my castle');
  expect(new TextDecoder().decode(told)).toContain('Nobody who plays just now has a castle');
  await change('do=Gold and diamonds');
  expect(anna.hear(ResGoldChangeMsg).at(-1)).toMatchObject({ gold: 100_000, diamond: 5000 });
  // One form may change several things: each field that it holds is applied, and then all players
  // are told.
  await change('redPoints=on&serverState=4');
  // Anna has not asked again; the point comes to her because control lets the world act for all
  // once the switches are set.
  expect(shopPoints()).toEqual([1]);
  await change('language=ru');
  // A form that holds just the language leaves the switches alone. A missing field means
  // unchanged, not off, or the red points would be gone here.
  expect([anna.world.switches.redPoints, anna.world.switches.heartbeats]).toEqual([true, true]);
  await change('redPoints=off');
  expect(shopPoints().at(-1)).toBe(0);

  const { body } = await site.answer(new URL('http://sandbox/login-server/serverList'));
  expect(JSON.parse(new TextDecoder().decode(body)).servers[0]).toMatchObject({ state: 4 });
  const ben = new Visitor(anna.world, '10.0.0.7');
  ben.play('ben');
  // Sends the same command each time, so that only the debug switch can make the difference
  // between the two levels.
  const levelByCommand = () => {
    ben.ask(new GmCommandMsg({ command: 'experience 9999' }));
    return ben.player.level;
  };
  expect(levelByCommand()).toBe(1);
  await change('debug=on');
  expect(levelByCommand()).toBeGreaterThan(1);
  await change('do=Lose the connection');
  expect(anna.isCutOff).toBe(true);
});

test('the operator silences one player, and shuts him out', async () => {
  const anna = new Visitor();
  const { world } = anna;
  const site = new Site(world, '/nowhere');
  anna.play('anna');
  const eve = new Visitor(world);
  eve.play('veteran', '<b>Eve');
  eve.ask(new ReqChangePlayerNameMsg({ newname: '<b>Eve', objType: 2 }));
  const { id } = eve.player;
  const press = async (title: string) => {
    const { body } = await site.answer(new URL(`http://sandbox/sandbox?do=${title}&player=${id}`), true);
    return new TextDecoder().decode(body);
  };
  eve.ask(new ReqChatMsg({ condition: 'Buy my heroes!' }));
  expect(anna.hear(ResChatMsg)).toHaveLength(1);
  const page = await press('Silence for a day');
  // The < of the name comes out as &#60;, so the browser shows the tag as text. The > may stay, as
  // it opens nothing by itself.
  expect(page).toContain(`<option value="${id}">&#60;b>Eve`);
  // Whoever presses a button before he has chosen hits nobody.
  expect(page).toContain('<select name="player"><option value="">');
  eve.ask(new ReqChatMsg({ condition: 'Buy my heroes!' }));
  // Hearing takes the messages away: the first one was counted above, so none may be left now.
  expect(anna.hear(ResChatMsg)).toHaveLength(0);

  // Nobody else is in his guild.
  const guild = guildOf(world, eve.player)!;
  // Makes him the last member, so that shutting him out has to end the guild as well.
  guild.members = guild.members.filter(member => member.id === id);
  await press('Shut him out');
  expect([eve.isCutOff, anna.isCutOff]).toEqual([true, false]);
  // He remains among the players, but his number has taken the place of the name that he chose.
  expect(world.players.map(({ name }) => name)).toEqual(['Anna', String(id)]);
  expect(guildsOf(world)).not.toContain(guild);
  // The same account may come again, but it must not lead back to the role that was shut out.
  new Visitor(world).play('veteran');
  expect(world.playersOf('veteran').map(player => player.id)).not.toContain(id);
});

test('who comes after a pause was announced reads of it before he plays', async () => {
  const site = new Site(new Visitor().world, '/nowhere');
  await site.answer(new URL('http://sandbox/sandbox?do=Announce a pause of the server'), true);
  const { body } = await site.answer(new URL('http://sandbox/login-server/noticeList'));
  const [first, second] = JSON.parse(new TextDecoder().decode(body)).notices;
  expect(first.content).toContain('The server rests');
  // The pause stands first in the list and also leads by time and by sort, so it is ahead by
  // whichever of them a reader orders the notices.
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
  // Anna's number has 18 digits, as the desk demands. Ben's has two, so his request is refused and
  // he must stay unknown.
  await post('realNameAuth', { uid: 'anna', name: 'Anna', idNo: '110101199001011234' });
  await post('realNameAuth', { uid: 'ben', name: 'Ben', idNo: '12' });
  expect(await post('queryRealNamePlayer', { uid: 'anna' })).toMatchObject({ data: { state: 1 } });
  expect(await post('queryRealNamePlayer', { uid: 'ben' })).toMatchObject({ data: { state: 0 } });
});

test('a role moves to another account by its code, once, in the place of the role that was there', async () => {
  const old = new Visitor();
  const { world } = old;
  const site = new Site(world, '/nowhere');
  old.play('old', 'old');
  new Visitor(world).play('new', 'new');
  const [roleId, other] = world.players.map(({ id }) => `${id}`);
  // The account stands for whoever asks, by default the one that is to receive the role.
  const ask = async (command: string, query: string, account = 'new') => {
    const address = `http://sandbox/login-server/transfer/${command}/?account=${account}&${query}`;
    return JSON.parse(new TextDecoder().decode((await site.answer(new URL(address), true)).body));
  };
  const shownCode = () =>
    only(old.ask(new ReqChangePacketOpenPanelMsg()), ResChangePacketOpenPanelMsg)[0].code;
  const code = `code=${shownCode()}`;
  // Opening the panel again must not make a new code, or one already written down would be
  // worthless.
  expect(`code=${shownCode()}`).toBe(code);

  // Everybody sees a player's number.
  for (const guess of ['', roleId, other])
    expect(await ask('checkTransferInfo', `code=${guess}`)).toEqual({ code: 7 });
  // Small letters are taken as well. The answer lists the role that the code belongs to, then the
  // one that the asking account has already.
  expect((await ask('checkTransferInfo', code.toLowerCase())).roleInfo).toMatchObject([
    { roleId },
    { roleId: other },
  ]);
  expect(await ask('transfer2Game', `${code}&selectedRoleId=${roleId}`)).toEqual({ code: 0 });
  // The account ends with one role: the one that moved in has replaced the one named "new".
  expect(world.playersOf('new').map(({ name }) => name)).toEqual(['old']);
  // Who had the role before doesn't get it back by the code that he still knows.
  for (const account of ['new', 'old'])
    expect(await ask('transfer2Game', `${code}&selectedRoleId=${roleId}`, account)).toEqual({ code: 16 });
  // The used code is void for both accounts, so the role that moved shows another one from now on.
  expect(`code=${shownCode()}`).not.toBe(code);
});

test('a player’s number neither shows nor changes whom he sponsors, nor keeps him from complaining', async () => {
  const anna = new Visitor();
  const site = new Site(anna.world, '/nowhere');
  // The slash and the umlaut would break an address that held them as they are, so the account
  // must survive being written into one and read again.
  anna.play('anna/ä');
  const id = String(anna.player.id);
  const post = async (address: string, question: object, visitor?: string) => {
    const url = new URL(address, 'http://sandbox');
    const { body } = await site.answer(url, true, JSON.stringify(question), { visitor });
    return JSON.parse(new TextDecoder().decode(body));
  };
  const sponsor = (account: string, command: string, payCode?: string) => {
    // tellAccount writes an address for the account into devUrl. That address says who asks, while
    // the body names Anna's number whoever it is.
    const siaParam = { devUrl: '' };
    tellAccount(siaParam, () => account);
    return post(`${siaParam.devUrl}sponsor/${command}/`, { sponsorUid: id, payCode });
  };
  expect(await sponsor('anna/ä', 'create', 'OWL-7')).toMatchObject({ resultCode: 1 });
  // Eve gets the same refusal for reading, changing and ending. Anna's code is still OWL-7
  // afterwards, so nothing was changed behind the refusal.
  for (const command of ['get', 'create', 'canceled'])
    expect(await sponsor('eve', command, 'TEA-42')).toEqual({ resultCode: -400 });
  expect(await sponsor('anna/ä', 'get')).toMatchObject({ data: { payCode: 'OWL-7' } });

  const complain = (visitor: string) =>
    post('/login-server/complain', { sendId: id, playerId: '4', flags: [1] }, visitor);
  expect(await complain('10.0.0.6')).toEqual({ code: 0 });
  expect(await complain('10.0.0.7')).toEqual({ code: 0 });
  expect(await complain('10.0.0.7')).toEqual({ code: 1, time: 60 });
});

test('a player’s number buys nothing in his name', async () => {
  const anna = new Visitor();
  const site = new Site(anna.world, '/nowhere');
  anna.play('anna');
  const role_id = String(anna.player.id);
  const buy = async (user_id: string) => {
    const argument = JSON.stringify({ user_id, role_id, productId: '1' });
    const address = `http://sandbox/shell/Recharge?${new URLSearchParams({ argument })}`;
    return JSON.parse(new TextDecoder().decode((await site.answer(new URL(address), true)).body));
  };
  // Both name Anna's role, and just the account differs: Ben's is refused with code 1, her own
  // gets code 0.
  expect([await buy('ben'), await buy('anna')]).toEqual([{ code: 1 }, { code: 0 }]);
});
