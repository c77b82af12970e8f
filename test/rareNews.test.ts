import { beforeAll, expect, test, vi } from 'vitest';
import { fights } from '../src/core/fights';
import { SDKOperate } from '../src/core/shell/sdkOperate';
import { MercArea, MercFlag, MercKey } from '../src/data/nodes/guild/mercenary';
import { services } from '../src/framework/services';
import { SECOND } from '../src/framework/utils/durations';
import { Loader } from '../src/platform/kit/loader';
import { type DisplayNode, stage } from '../src/platform/node';
import * as wire from '../src/protocol';
import type { WireMessage } from '../src/protocol/wire';
import { outside, type Player, play } from './headless';
import { samplesOf } from './screens/features';
import { Sitting } from './screens/sitting';
import { shownNodes } from './shownNodes';
import { failOnLoggedErrors } from './stories';

/*
 * What another server may tell at any time, and this sandbox never does: each message with believable contents, and
 * what a player sees of it on a screen that is open.
 */

interface News {
  /** A feature, and those of its samples that lead to the screen. */
  on: readonly [feature: string, ...samples: string[]];
  /** A button of the page /sandbox that comes first. */
  press?: string;
  /** What must have been told before. */
  before?: () => WireMessage;
  /** A message, or a button of the page /sandbox whose press it tells of. */
  told: string | (() => WireMessage);
  /** A text or a picture that comes into view, or whatever else is then true, and wasn't before. */
  seen: string | (() => unknown);
}

let player: Player;
let sitting: Sitting;
const data = () => services.data;

const isShown = (picture: string) =>
  shownNodes(stage).some(node => node instanceof Loader && node.url === picture);
/** Whether one text stands before another one. */
const comesBefore = (first: string, second: string) => {
  const text = player.text();
  return text.includes(first) && text.indexOf(first) < text.indexOf(second);
};
const hasPart = (name: string, part: string) =>
  shownNodes(stage).some(node => node.name === part && node.parent?.name === name);

const passer = new wire.ScenceRoleInfo({ roleId: 77n, roleName: 'Marlo', avatarMId: 1101 });
const arrival = () =>
  new wire.ResChapterStagePassInfoAddMsg({
    infos: [new wire.ChapterStagePassInfo({ stageMId: 50005, roleInfo: passer })],
  });

const news: Record<string, News> = {
  // what this sandbox tells too, when a button is pressed
  'the tide turns earlier': {
    on: ['voyage', 'the sea'],
    told: 'The tide turns in half a minute',
    seen: () => /New tide in 00:00:\d\d/.test(player.text()),
  },
  'neighbours hurt the same devil': {
    on: ['devil', 'the ranking'],
    told: 'Neighbours hurt my devils',
    seen: 'Tim the Tall',
  },
  // the player
  'diamonds that were paid for outside of the game': {
    on: ['main', 'the city'],
    told: () => new wire.ResMoneyChangeMsg({ money: 12_345 }),
    seen: '12345',
  },
  'things that were melted down': {
    on: ['main', 'the city'],
    told: () =>
      new wire.ResRonglianResultMsg({
        success: 1,
        items: [new wire.ItemInfo({ itemModelId: 1500460001, num: 3 })],
      }),
    seen: () => player.text().includes('Honey bread +3'),
  },
  'another look': {
    on: ['settings', 'the profile'],
    told: () => new wire.ResPlayerAvatarInfoMsg({ avatar: 1103, avatarFrame: 2001 }),
    seen: 'res/icon/headframe/clover.png',
  },
  'a frame that has run out': {
    on: ['settings', 'frames'],
    before: () =>
      new wire.ResPlayerAvatarFrameChangeMsg({ avatarFrameInfos: [new wire.AvatarFrameInfo({ mid: 2002 })] }),
    told: () => new wire.ResPlayerAvatarFrameChangeMsg(),
    seen: () => hasPart('portrait2002', 'n3'),
  },
  'the share of the chapter that lies behind': {
    on: ['campaign', 'the map'],
    told: () => new wire.ResProgressUpdateMsg({ progress: 4321 }),
    seen: 'Your progress: 43.21%',
  },
  'rewards of a day online that were claimed together': {
    press: 'Two hours online',
    on: ['welfare', 'a day online'],
    told: () => new wire.ResOnlineLoopRewardAgainMsg({ rewardIds: [20, 21, 22] }),
    seen: () => {
      const isClaimed = ({ name, parent }: DisplayNode) => name === 'mask' && parent?.parent?.name === 'n4';
      return shownNodes(stage).filter(isClaimed).length === 3;
    },
  },
  // heroes
  'a preset troop that was changed elsewhere': {
    on: ['formation', 'the editor of presets'],
    told: () =>
      new wire.ResPreGodTroopChangeInfosMsg({
        troops: [new wire.PreGoodTroop({ ...data().GodData.godTroops[0], name: 'Night watch' })],
      }),
    seen: 'Night watch',
  },
  // other players
  'somebody reaches the stage': {
    on: ['campaign', 'a stage'],
    told: arrival,
    seen: 'Marlo',
  },
  'he takes another name': {
    on: ['campaign', 'a stage'],
    before: arrival,
    told: () =>
      new wire.ResRoleInfoUpdateMsg({
        playerId: 77n,
        params: [new wire.ScenceRoleInfoParam({ key: 0, value: 'Dora' })],
      }),
    seen: 'Dora',
  },
  'he goes on to the next stage': {
    on: ['campaign', 'a stage'],
    before: arrival,
    told: () => new wire.ResChapterStagePassInfoUpdateMsg({ playerId: 77n, toChapterStageId: 50006 }),
    seen: 'Nobody yet. Be the first!',
  },
  'he is taken off the map': {
    on: ['campaign', 'a stage'],
    before: arrival,
    told: () => new wire.ResChapterStagePassInfoDelMsg({ playerIds: [77n] }),
    seen: 'Nobody yet. Be the first!',
  },
  'a rival has attacked': {
    on: ['ladder', 'the ladder'],
    before: () => new wire.ResCrossLadderChallEventMsg({ beChalled: 0 }),
    told: () => new wire.ResCrossLadderChallEventMsg({ beChalled: 1 }),
    seen: () => hasPart('n9', 'rp'),
  },
  // the guild
  'a guild breaks up': {
    on: ['guild', 'all guilds'],
    told: () => new wire.ResGuildDeleteInfoRoundMsg({ guildId: data().GuildData.guildList.at(-1)!.guildId }),
    seen: () => !player.find('Comets'),
  },
  'those who wanted a hero have found others': {
    press: 'A member wants a hero',
    on: ['guild', 'who wants my heroes'],
    told: () => new wire.ResApplicantChangeMsg({ flg: MercFlag.cleared, gId: -1n }),
    seen: 'Nobody is asking for your heroes.',
  },
  'the borrowed hero has grown': {
    on: ['guild', 'who lends a hero', 'the helpers', 'the borrowed hero'],
    told: () =>
      new wire.ResMercInfoChangeMsg({
        optArea: MercArea.borrowed,
        gId: data().guildAssGodsNode.myLentMerc!.gId,
        changeInfos: [new wire.MercDynInfo({ key: MercKey.level, value: '99' })],
      }),
    seen: '99',
  },
  // modes
  'the peak arena rests': {
    on: ['peakArena', 'the featured match'],
    told: () => new wire.PushTopArenaActiveMsg({ active: 0 }),
    seen: 'Your best place',
  },
  'one of those who hurt a devil takes another name': {
    on: ['devil', 'the ranking'],
    told: () =>
      new wire.ResMemInfoParamChangeMsg({
        playerId: data().DevilNode.getNormalBoss()[0].belongRoleId,
        paramChange: [new wire.MemInfoParam({ key: 0, value: 'Olga' })],
      }),
    seen: 'Olga',
  },
  'friends still call for help': {
    on: ['main', 'the city'],
    told: () => {
      const [devil] = data().DevilNode.getNormalBoss();
      const befallInfo = new wire.BefallEntryInfo({ ...devil, befallId: 555n });
      const role = new wire.RoleSimpleBean({ roleId: devil.belongRoleId });
      return new wire.ResAskForHelpListMsg({ helpCalls: [new wire.BefallHelpCall({ befallInfo, role })] });
    },
    seen: () => hasPart('prompt0', 'bg'),
  },
  'a task of the statues is done': {
    on: ['statues', 'the tasks'],
    told: () =>
      new wire.ResStatueTaskFinishMsg({ task: new wire.StatueTask({ taskId: 3, progress: 10, state: 1 }) }),
    seen: () => comesBefore('Statues taken: 10', 'Statues taken: 3'),
  },
  'an enchanting is over before its time': {
    on: ['sacrifice', 'the altar'],
    told: () => new wire.ResSacrificeRecoverMsg(),
    seen: () => !/ \d\d:\d\d /.test(player.text()),
  },
  'the run through the maze has ended': {
    on: ['starMaze', 'a stage', 'the mazes'],
    told: () => new wire.ResStarsMazeNowStageIdChangeMsg({ fbId: data().starCopyNode.getData().fbId }),
    seen: 'Enter',
  },
  'an activity puts its tasks into another order': {
    on: ['activities', 'tasks with bars'],
    told: () => {
      const activityId = 2901n;
      const tasks = data().ActivityNode.GetActivityInfoByID(activityId)!.missions;
      const missions = tasks.map(({ index }) => new wire.ActivityMissionInfo({ index, sortIndex: -index }));
      return new wire.ResMissionSortChangeMsg({ activityId, missions });
    },
    seen: () => comesBefore('Reach level 200', 'Reach level 10'),
  },
  'the price for a cure is the first one again': {
    on: ['campWar', 'the hurt'],
    before: () => {
      const hurt = data().campArena.getData().reviveAtkGods;
      return new wire.ResCrossSvsReviveGodListMsg({
        attackGodList: hurt.map(({ id }) => new wire.CrossSvsGodInfo({ godId: id, hp: 5000, reviveCd: 600 })),
        attackGodsReliveCnt: hurt.map(({ id }) => new wire.CrossSvsGodReliveCnt({ godId: id, reliveCnt: 2 })),
      });
    },
    told: () =>
      new wire.ResCrossSvsResetReviveCntMsg({
        godIds: data()
          .campArena.getData()
          .reviveAtkGods.map(({ id }) => id),
      }),
    seen: '10 Recover',
  },
  'the operator announces a pause': {
    on: ['main', 'the campaign'],
    told: 'Announce a pause of the server',
    seen: 'The server rests tonight from 2 to 3.',
  },
  // The clock goes on by days.
  'the guild war has cost strength': {
    on: ['guildWar', 'before signing up', 'the points race', 'an opponent'],
    told: () =>
      new wire.PushCrossGvgVitMsg({ gvgVit: 1, refresh: Math.floor(outside.world.now() / SECOND) + 600 }),
    seen: "<font color ='#00FF00'>1</font>/5",
  },
};

beforeAll(async () => {
  player = await play({ account: 'veteranWhoHearsNews' });
  await player.until(() => fights.handler, 'the code of fights');
});
failOnLoggedErrors(() => sitting.end());

test.each(Object.entries(news))('%s', async (_, { press, on: [feature, ...names], before, told, seen }) => {
  sitting = new Sitting(player);
  if (press) await player.press(press);
  const samples = await samplesOf(feature);
  for (const [i, name] of names.entries()) {
    if (i > 0) await sitting.end();
    await sitting.run(samples[name]);
  }
  const tell = async (news: string | WireMessage) => {
    if (typeof news === 'string') await player.press(news);
    else outside.world.tell(player.record, news);
    await player.wait(SECOND);
  };
  if (before) await tell(before());
  const isSeen = () => {
    if (typeof seen === 'function') return !!seen();
    return seen.startsWith('res/') ? isShown(seen) : player.text().split(' | ').includes(seen);
  };
  expect(isSeen()).toBe(false);
  await tell(typeof told === 'string' ? told : told());
  expect(isSeen(), player.text()).toBe(true);
});

test('what no screen reads disturbs none', async () => {
  sitting = new Sitting(player);
  await sitting.run((await samplesOf('heroDetail'))['a young hero']);
  // Behind the window heroes fight on, above the footer.
  const inFront = () => player.text().split('To the').at(-1);
  const before = inFront();
  const item = new wire.ItemInfo({ itemId: 1n, itemModelId: 1500460001, num: 1 });
  const { personId } = data().CharactorInfo;
  outside.world.tell(
    player.record,
    new wire.WearEquipItemMsg({ item }),
    new wire.UnwearEquipItemMsg({ item }),
    new wire.ResPlayerAttributeChangeMsg({ personId }),
    new wire.ResPlayerMaxSpChangeMsg({ maxSp: 100 }),
    new wire.ResGodStarExpChangeMsg({ godId: 1n, starExp: 5 }),
    new wire.ResCompoundMsg(),
    new wire.ResProhibitMsg({ proleId: 77n }),
    new wire.ResTaskStageMsg({ taskStage: 3 }),
    new wire.ResResourceInfoMsg(),
    new wire.ResVipBossPanelInfoMsg({ challengcnt: 1 }),
    new wire.ResVipBossDropsMsg(),
    new wire.ResReviveInformMsg({ qid: 1, reviveInform: 1 }),
    new wire.ResSglZonePlayerAbilityMsg(),
    new wire.ResAvatarDragonChangeMsg({ avatarDragonMid: 1 }),
    new wire.ResInvitationInfoMsg({ invitationCode: 'abcy' }),
    new wire.ResBeInvitedRoleInfoMsg({ from: 1 }),
    new wire.ResSglMeetNtfyMsg(),
    new wire.ChangeFacadeMsg({ playerId: 77n }),
    new wire.ResSglByeNtfyMsg({ meetObjId: [77n] }),
  );
  await player.wait(SECOND);
  expect(inFront()).toBe(before);
});

test('whose draw the server liked is asked to rate the game when he leaves the altar', async () => {
  sitting = new Sitting(player);
  const asks = vi.spyOn(SDKOperate, 'scoreHandle').mockImplementation(() => {});
  await sitting.run((await samplesOf('summon'))['ten heroes']);
  outside.world.tell(player.record, new wire.ResSystemDotMsg({ dotPoint: 2 }));
  await player.wait(SECOND);
  expect(asks).not.toHaveBeenCalled();
  await sitting.end();
  expect(asks).toHaveBeenCalledOnce();
});
