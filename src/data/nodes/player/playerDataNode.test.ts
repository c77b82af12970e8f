/*
 * Drives the player's data node from outside: a case sets up a player, delivers server messages
 * with `tell`, and then reads the records, the requests that went out or the windows that were
 * opened. Config tables have to be filled through `given` before the code that reads them runs.
 * Requests take callbacks, so several cases collect answers in an array, whose order is part of
 * what they check. The last two cases need no player and test PlayerInfo and SglAttributeInfo
 * directly.
 */
import { describe, expect, it, onTestFinished } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { GameConfig } from '../../../core/gameConfig';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import {
  ReqAvatarOpenLabelMsg,
  ResAvatarOpenPanelMsg,
  ResPlayerAvatarCartoonSkinChangeMsg,
} from '../../../protocol/appearance';
import { ArenaRankDefGodInfo } from '../../../protocol/arena';
import { ResGuildIdAndNameMsg } from '../../../protocol/guild';
import { HonorWallCupBean, ResHonorWallInfoMsg, ResHonorWallUnlockMsg } from '../../../protocol/honorWall';
import { ValueItemInfo } from '../../../protocol/itemRecords';
import { ResLoginAllValueItemsMsg, ResValueItemChangeMsg } from '../../../protocol/items';
import {
  ClientRoleParam,
  ResChangePlayerNameToClientMsg,
  ResChangePlayerSexToClientMsg,
  ResClientRoleParamsMsg,
  ResCurrencyChangeMsg,
  ResGoldChangeMsg,
  ResLegionInfoMsg,
  ResMyPlayerInfoMsg,
  ResPlayerLevelUpMsg,
  ResSetClientRoleParamStatusMsg,
  ResTruncheonUpdateInfoMsg,
} from '../../../protocol/player';
import { ReqPlayerInfoMsg, ResPlayerInfoMsg } from '../../../protocol/playerInfo';
import { ResRechargeMonenyChangeMsg } from '../../../protocol/recharge';
import {
  q_arena_bot,
  q_bot_base,
  q_bot_facade,
  q_bot_name,
  q_botlv_attbase,
  q_ladder_bot,
} from '../../config/botTables';
import { currencyAmount } from '../../config/currencies';
import { q_god } from '../../config/godTables';
import { q_property } from '../../config/propertyTables';
import { q_character } from '../../config/roleProtoManagers';
import { q_vip_service } from '../../config/vipProtoManager';
import { PlayerDataNode } from './playerDataNode';
import { PlayerInfo } from './playerInfo';
import { SglAttributeInfo } from './sglAttributeInfo';

describe('the records', () => {
  it('follow the messages that change them, and tell which it was', () => {
    const { data, tell } = givenPlayer({ name: 'Anna', money: 50, crystal: 5n });
    const heard: string[] = [];
    data.onChangeCharactorInfo2.add(null, message => heard.push(message.constructor.name));
    expect(data.CharactorInfo).toMatchObject({ name: 'Anna', diamond: 50 });

    // Two of these must be ignored: the level of person 5, who is somebody else, and the name with
    // result 0. Currency -12 has a field, crystal, while -77 has none and goes to the map behind
    // getItemCount.
    tell(
      new ResGoldChangeMsg({ gold: 7, diamond: 8 }),
      new ResCurrencyChangeMsg({ currencyId: -12, num: 9n }),
      new ResCurrencyChangeMsg({ currencyId: -77, num: 3n }),
      new ResPlayerLevelUpMsg({ personId: 1n, currentLevel: 2 }),
      new ResPlayerLevelUpMsg({ personId: 5n, currentLevel: 90 }),
      new ResChangePlayerNameToClientMsg({ playerId: 1n, result: 0, newname: 'Refused' }),
      new ResGuildIdAndNameMsg({ guildId: 4n, guildName: 'Owls' }),
    );
    expect(data.CharactorInfo).toMatchObject({ name: 'Anna', level: 2, gold: 7, diamond: 8, guild: 4n });
    // The same amount is `diamond` in one record and `money` in the other; `write` copies it
    // across. Crystal stays a bigint, where other currencies become numbers.
    expect(data.CharactorAllInfo).toMatchObject({
      level: 2,
      gold: 7,
      money: 8,
      crystal: 9n,
      guildName: 'Owls',
    });
    expect(data.CharactorNode.getItemCount(-77)).toBe(3);
    // One notice for each message told, including those that leave both records as they were,
    // since `follow` dispatches whatever was written. The login isn't counted, because the
    // listener was added after it.
    expect(heard).toHaveLength(7);
    expect(heard[0]).toBe('ResGoldChangeMsg');
  });

  it('take currencies that are told in the way of items', () => {
    const { data, tell } = givenPlayer();
    const count = (itemMId: number, num: number) => new ValueItemInfo({ itemMId, num });
    // Each item is delivered again as a ResCurrencyChangeMsg, so -6 reaches the field `honour`
    // like any other currency. An amount is a total, not a difference: -77 goes from 3 to 4, not
    // to 7.
    tell(
      new ResLoginAllValueItemsMsg({ infos: [count(-77, 3), count(-6, 40), count(-17, 5)] }),
      new ResValueItemChangeMsg({ info: count(-77, 4) }),
    );
    expect([-77, -6, -17].map(currencyAmount)).toEqual([4, 40, 5]);
    expect(data.CharactorAllInfo.honour).toBe(40);
  });

  it('forget currencies that a new login no longer lists', () => {
    const { tell } = givenPlayer();
    tell(new ResLoginAllValueItemsMsg({ infos: [new ValueItemInfo({ itemMId: -77, num: 3 })] }));
    // The empty list clears the map of currencies without a field, and nothing fills -77 again.
    // Currencies that have a field in the records aren't touched by this clearing.
    tell(new ResLoginAllValueItemsMsg());
    expect(currencyAmount(-77)).toBe(0);
  });

  it('keep what others wrote when the same player is connected again', () => {
    const { data, tell } = givenPlayer();
    data.CharactorInfo.titleId = 6;
    // Person 1 is already known, so takeRecord doesn't reset the record, and copyKnown writes just
    // what the message carries. The title survives beside the new level.
    tell(new ResMyPlayerInfoMsg({ personId: 1n, level: 4 }));
    expect(data.CharactorInfo).toMatchObject({ titleId: 6, level: 4 });
  });

  it('announce a higher office and what a new level brings', () => {
    const { data, tell, opened } = givenPlayer({ job: 2 });
    given(q_property, [
      { q_property_id: 2, q_property_goodskey: 'q_life' },
      { q_property_id: 10, q_property_goodskey: 'q_attack' },
    ]);
    // Rows are found by 10000 * job + level, so job 2 needs 20001 and 20002. Attack stands before
    // life here, the reverse of the property table, to show that the row's columns decide the
    // order in which attributes float up.
    given(q_character, [
      { q_id: 20001, q_attack: 3, q_life: 10 },
      { q_id: 20002, q_attack: 4, q_life: 15 },
    ] as object[]);
    tell(
      new ResTruncheonUpdateInfoMsg({ guanzhiLv: 3 }),
      new ResPlayerLevelUpMsg({ personId: 1n, currentLevel: 2 }),
    );
    expect(data.CharactorNode.GMLvUpVO).toBeTruthy();
    // The office goes from 0 to 3 and opens the first window; the level goes from 1 to 2 and opens
    // the second. The column q_id matches no property and is left out.
    expect(opened).toMatchObject([
      ['officeRise', 0, 3],
      [
        'showAttributes',
        [
          { from: 3, to: 4, property: { q_property_id: 10 } },
          { from: 10, to: 15, property: { q_property_id: 2 } },
        ],
      ],
    ]);
    // One that the lost connection should have told comes with the next login.
    tell(new ResMyPlayerInfoMsg({ personId: 1n, job: 2, level: 2, guanzhiLv: 4 }));
    // The level is still 2, so the office alone is announced. Where the notice starts depends on
    // `args` of the one still pending in GMLvUpVO, hence the loose match.
    expect(opened.slice(2)).toMatchObject([['officeRise', expect.anything(), 4]]);
  });
});

it('a new name is taken when the server has taken the player’s own, not that of somebody on his scene', () => {
  const { data, tell } = givenPlayer();
  const accepted: string[] = [];
  data.CharactorNode.reqChangeName('Anna', 0, () => accepted.push('name'));
  data.CharactorNode.reqChangeSex(2, 0, () => accepted.push('sex'));
  const answer = (playerId: bigint, result: number) =>
    tell(
      new ResChangePlayerNameToClientMsg({ playerId, result }),
      new ResChangePlayerSexToClientMsg({ playerId, result }),
    );
  // The answer is an acceptance, but for player 5. `isOwn` turns it down and both requests go on
  // waiting for the answer to player 1.
  answer(5n, 1);
  expect(accepted).toEqual([]);
  answer(1n, 1);
  expect(accepted).toEqual(['name', 'sex']);
});

it.each([0, 30])('of two players asked about at once each is told, heartbeats: %i', heartBeatTimeout => {
  const { data, tell } = givenPlayer();
  const usual = GameConfig.heartBeatTimeout;
  // GameConfig is shared by all cases of the file. Registering this before the change restores the
  // value even when an expectation fails.
  onTestFinished(() => {
    GameConfig.heartBeatTimeout = usual;
  });
  GameConfig.heartBeatTimeout = heartBeatTimeout;
  const heard: string[] = [];
  // Both requests are of the same type and open together, so the player's id alone tells which
  // callback an answer belongs to. That has to hold with either heartbeat setting.
  for (const id of [7n, 8n])
    data.CharactorNode.ReqPlayerInfo(id, 1, 1, null, info => heard.push(`${id}: ${info.playerId}`));
  tell(new ResPlayerInfoMsg({ playerId: 7n }), new ResPlayerInfoMsg({ playerId: 8n }));
  expect(heard).toEqual(['7: 7', '8: 8']);
});

it('what the server tells of the player before his record stays, but not that of another player', () => {
  const { data, tell } = givenPlayer();
  // A personId of 0 means that no player is known yet. The skin is then written straight into the
  // record, ahead of the first real login.
  tell(
    new ResMyPlayerInfoMsg({ personId: 0n }),
    new ResPlayerAvatarCartoonSkinChangeMsg({ cartoonSkinId: 5 }),
  );
  // The first login finds personId 0 and the second finds the same person, so neither resets the
  // record and the skin stays 5. The third brings person 2 in place of 1, and the record starts
  // afresh with skin 0.
  const skins = [1n, 1n, 2n].map(personId => {
    tell(new ResMyPlayerInfoMsg({ personId }));
    return data.CharactorInfo.cartoonSkinId;
  });
  expect(skins).toEqual([5, 5, 0]);
});

it('parameters of the client count as 0 until the server has accepted one', () => {
  const { data, tell } = givenPlayer();
  const read = () => [5, 6, 7].map(key => data.CharactorNode.getClientRoleParams(key));
  const param = (key: number, value: string) => new ClientRoleParam({ key, value });
  // Status 0 means accepted here, whereas a change of name is accepted with result 1. Key 6
  // therefore becomes 3, key 5 keeps 2 because its 9 was refused, and key 7 was never told and
  // reads 0.
  tell(
    new ResClientRoleParamsMsg({ params: [param(5, '2')] }),
    new ResSetClientRoleParamStatusMsg({ status: 0, key: 6, param: param(6, '3') }),
    new ResSetClientRoleParamStatusMsg({ status: 1, key: 5, param: param(5, '9') }),
  );
  expect(read()).toEqual([2, 3, 0]);
});

it('a cup of the honor wall counts once', () => {
  const { data, tell } = givenPlayer();
  const cup = new HonorWallCupBean({ cupId: 3 });
  tell(new ResHonorWallUnlockMsg({ cup }));
  // Without a wall to add it to, an unlocked cup is dropped. It counts later because the wall's
  // own list contains it.
  expect(data.CharactorInfo.cupSize).toBe(0);
  tell(new ResHonorWallInfoMsg({ cups: [cup] }), new ResHonorWallUnlockMsg({ cup }));
  // Cup 3 was in the list already, so its second unlocking added nothing; cup 4 is new and makes
  // two.
  tell(new ResHonorWallUnlockMsg({ cup: new HonorWallCupBean({ cupId: 4 }) }));
  expect([data.CharactorInfo.cupSize, data.CharactorAllInfo.cupSize]).toEqual([2, 2]);
});

it('a tab of the avatar panel that was looked at has nothing new any more', () => {
  const { data, tell, asked } = givenPlayer();
  tell(new ResAvatarOpenPanelMsg({ avatarRedNum: 2, avatarFrameRedNum: 1 }));
  let notices = 0;
  data.onChangeSet.add(null, () => notices++);
  data.CharactorNode.ReqAvatarOpenLabel(1);
  // The request goes out, but tab 3 had no red count, so no notice follows. That is why `notices`
  // ends at 1 after two calls.
  data.CharactorNode.ReqAvatarOpenLabel(3);
  expect(asked(ReqAvatarOpenLabelMsg)).toMatchObject([{ labelType: 1 }, { labelType: 3 }]);
  // Tab 1 drops from 2 to 0, which leaves the 1 of the frames.
  expect([data.CharactorNode.avatarRedCount, notices]).toEqual([1, 1]);
  // It was asked for before the player looked.
  tell(new ResAvatarOpenPanelMsg({ avatarRedNum: 2, avatarFrameRedNum: 1 }));
  // The late panel says 2 again, but the 0 noted in seenTabs replaces it. This relies on `??`,
  // which accepts 0 as a value.
  expect(data.CharactorNode.avatarRedCount).toBe(1);
});

it('who comes to have paid much is offered help, but not by the first message', () => {
  const { tell, pass, opened } = givenPlayer();
  given(q_vip_service, [{ q_id: 1, q_need_recharge: 100 }]);
  const pay = (...totals: number[]) => {
    for (const rechargeMoney of totals) tell(new ResRechargeMonenyChangeMsg({ rechargeMoney }));
    pass(1000);
  };
  // 150 is the first total and has nothing to be compared with. The step from 90 to 100 reaches
  // the limit and makes the offer; from 100 to 200 nothing is crossed. The closing 90 prepares the
  // next check.
  pay(150, 90, 100, 200, 90);
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  // Had the old total of 90 outlived the change of account, 200 would cross the limit again and
  // open a second window.
  pay(200);
  expect(opened.filter(([what]) => what === 'openVIPServiceDlg')).toHaveLength(1);
});

it('gifts raise the legion', () => {
  const { data, tell, opened } = givenPlayer();
  const events: unknown[][] = [];
  MsgDispatcher.Instance.addListener(PlayerDataNode.MSG_UPDATE_LEGION_INFO, null, (...flags) =>
    events.push(flags),
  );
  data.CharactorNode.ReqLegionReward(7, 2);
  tell(new ResLegionInfoMsg({ level: 2, rewardValue: 30, todayValue: 10 }));
  expect(data.CharactorInfo).toMatchObject({ legionLv: 2, legionExp: 30, todayLegionExp: 10 });
  const [[window, oldLevel, newLevel, onClose]] = opened;
  expect([window, oldLevel, newLevel]).toEqual(['openCorpsLvUpDlg', 0, 2]);
  // The new level is shown only once the window is closed, so the test closes it by hand. The
  // first event, [true], was sent before the window opened; closing adds [false, true].
  (onClose as () => void)();
  expect(events).toEqual([[true], [false, true]]);
});

describe('other players', () => {
  it('are asked for once in five seconds', () => {
    const { data, tell, pass, asked } = givenPlayer();
    const answers: bigint[] = [];
    const ask = (id: bigint, force = false) =>
      data.CharactorNode.ReqPlayerInfo(id, 1, 0, null, info => answers.push(info.playerId), force);
    ask(8n);
    tell(new ResPlayerInfoMsg({ playerId: 8n }));
    ask(8n);
    // The second question is answered at once from the stored answer: two callbacks, one request.
    expect([answers, asked(ReqPlayerInfoMsg).length]).toEqual([[8n, 8n], 1]);
    ask(8n, true);
    // An answer counts as fresh for less than 5000 ms, so at exactly 5000 it no longer serves.
    // With the forced question that makes three requests.
    pass(5000);
    ask(8n);
    expect(asked(ReqPlayerInfoMsg)).toHaveLength(3);
    // Expiry concerns only whether to ask again; the last known record can still be read.
    expect(data.CharactorNode.getPlayerInfo(8n)?.playerId).toBe(8n);
  });

  it('are told to whoever has asked about them, each with his own answer', () => {
    const { data, tell } = givenPlayer();
    const answers: unknown[] = [];
    for (const [id, type] of [
      [8n, 0],
      [8n, 1],
      [9n, 0],
    ] as const)
      data.CharactorNode.ReqPlayerInfo(id, 1, type, null, info =>
        answers.push([id, type, info.playerId, info.titleModelId]),
      );
    const answerTo = (playerId: bigint, titleModelId = 0) => new ResPlayerInfoMsg({ playerId, titleModelId });
    // An answer doesn't say which type was asked for. Player 9 is matched by id although he was
    // asked about last; the two answers for player 8 go to his two requests in the order of
    // asking.
    tell(answerTo(9n), answerTo(8n), answerTo(8n, 1));
    expect(answers).toEqual([
      [9n, 0, 9n, 0],
      [8n, 0, 8n, 0],
      [8n, 1, 8n, 1],
    ]);
  });

  // Two gods are named, 5 and 6, but q_bot_base below has a row for 5 alone, so a robot ends up
  // with one god.
  const bot = { q_god_fightpower: 100, q_botlv: 2, q_god_bot_id1: 5, q_god_bot_id3: 6 };
  function givenBots() {
    given(q_arena_bot, [
      { ...bot, q_id: 40, q_facade_id: 1 },
      { ...bot, q_id: 41 },
    ]);
    // Rows 0 to 9 only. Ids 23 and 24 lie beyond them and are expected to lead to rows 3 and 4,
    // what remains after full tens.
    given(
      q_ladder_bot,
      Array.from({ length: 10 }, (_, i) => ({ ...bot, q_id: i, q_name_id: i })),
    );
    given(
      q_bot_name,
      Array.from({ length: 10 }, (_, i) => ({ q_id: i + 1, q_robot_name: `Name ${i + 1}` })),
    );
    given(q_bot_facade, [{ q_id: 1, q_avatarId: 77, q_gender: 2, q_avatarFrameId: 8 }]);
    given(q_botlv_attbase, [{ q_id: 2, q_show_lv: 30, q_god_star: 9 }]);
    given(q_bot_base, [{ q_id: 5, q_modelId: 500 }]);
    // The robot's level asks for 9 stars, but q_star_max holds the god at 6. Skills are pairs
    // parted by semicolons, giving 11 and 12, and '10,70' becomes an attack of 70.
    given(q_god, [{ q_id: 500, q_initStar: 2, q_star_max: 6, q_skillId: '11,1;12,1', q_godAttrId: '10,70' }]);
  }

  it.each([
    ['an arena robot without a name of its own', 0, 40n, undefined, 'Name 10'],
    ['the next one', 0, 41n, undefined, 'Name 1'],
    ['a ladder robot by its id', 2, 23n, undefined, 'Name 3'],
    ['a ladder robot by its id, where its number is 0', 2, 24n, { botModelId: 0 }, 'Name 4'],
    ['a ladder robot by its number', 2, 23n, { botModelId: 7 }, 'Name 7'],
  ])('may be made up: %s', (_, kind, id, from, name) => {
    const { data } = givenPlayer();
    givenBots();
    const robot = data.CharactorNode.getRoBotPlayer(kind, id, 3, from);
    expect(robot?.roleInfo.attributes[1]).toMatchObject({ type: 2, value: name });
    // The very same object comes back, even without `from`: a robot is made once for each list and
    // then reused, so `from` matters only at the first call.
    expect(data.CharactorNode.getRoBotPlayer(kind, id, 3)).toBe(robot);
  });

  it('are known as the server has told of them last, in whichever list they were met', () => {
    const { data, tell } = givenPlayer();
    const levels = [8, 0].map((list, level) => {
      // Answers are stored by player and type, so list 0 sends a request of its own although list
      // 8 was just answered. getPlayerInfo ignores the list and returns the newer one.
      data.CharactorNode.getOtherPlayerInfoSync(null, 7n, 3, () => {}, list);
      tell(new ResPlayerInfoMsg({ playerId: 7n, titleModelId: level }));
      return data.CharactorNode.getPlayerInfo(7n)?.titleModelId;
    });
    expect(levels).toEqual([0, 1]);
  });

  it('have gods and a look, though they are robots', () => {
    const { data, sent } = givenPlayer();
    givenBots();
    const defGodInfo = [new ArenaRankDefGodInfo({ godModelId: 500, level: 12, godStarCnt: 4 })];
    const answers: ResPlayerInfoMsg[] = [];
    const ask = (id: bigint, from?: object) =>
      data.CharactorNode.getOtherPlayerInfoSync(null, id, 3, info => answers.push(info), 0, from);
    ask(40n);
    ask(41n, { teamFightPower: 999n, defGodInfo });
    ask(42n);
    // Robots 40 and 41 are answered on the spot. There is no row for 42, so that question goes to
    // the server.
    expect(sent).toHaveLength(1);

    const [first, second] = answers;
    const looks = (info: ResPlayerInfoMsg) => info.roleInfo.attributes.map(({ value }) => value).join();
    expect(looks(first)).toBe('40,Name 10,0,77,2,,0,1,0,0,0,0,0,,500,8,1,-1');
    // Robot 41 has no facade, which leaves gaps where 40 shows 77, 2 and 8, and the 999 handed
    // over stands where 40 has 500. `join` prints undefined as nothing, so a gap may be either
    // that or an empty string.
    expect(looks(second)).toBe('41,Name 1,0,,,,0,1,0,0,0,0,0,,999,,1,-1');
    expect(first.arenaGods).toMatchObject([
      {
        troopPos: 1,
        godDetailInfo: {
          level: 30,
          starCnt: 6,
          abilityInfo: { attack: 70, fightPower: 100 },
          skills: [{ mid: 11 }, { mid: 12 }],
        },
      },
    ]);
    // What the caller knows of the god, level 12 and 4 stars, goes before the 30 and 6 of the
    // tables.
    expect(second.arenaGods[0].godDetailInfo).toMatchObject({ level: 12, starCnt: 4 });
  });
});

it.each([
  [7, 'S0000000000042'],
  [8, 'E0000000000042'],
  [6, '20000000000042'],
])('black card %i has the number %s', (blackId, number) => {
  const player = Object.assign(new PlayerInfo(), { blackCardNo: 42n, blackId });
  // The card's kind changes the first character of `blackIds` only; `blackAdId` begins with 2 for
  // all three. Both fill the 42 up with zeros.
  expect([player.blackIds, player.blackAdId]).toEqual([number, '20000000000042']);
  expect(new PlayerInfo().blackIds).toBe('');
});

it('rates raise the main attributes, rounded up', () => {
  const info = new SglAttributeInfo([
    { key: 2, value: '1001' },
    { key: 102, value: '500' },
    { key: 100000, value: '7' },
    { key: 999, value: '1' },
  ]);
  info.finalRateAttCalc();
  // A rate counts in ten-thousandths: 1001 * (1 + 500 / 10000) = 1051.05, rounded up to 1052.
  // Values arrive as strings and are stored as numbers, the fight power isn't raised, and the
  // unknown key 999 leaves no trace.
  expect(info).toEqual({ maxHp: 1052, attack: 0, maxHpAddRate: 500, attackAddRate: 0, fightPower: 7 });
});
