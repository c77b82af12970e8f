/*
 * Holds the cases that the test of rare news plays, under the titles they run by. A case names the
 * way to a screen, what is told there and how one knows that it has arrived. Most messages are
 * made by functions, because they need ids and objects from the data of the player who is then in
 * the game. The helpers above the table look up such objects or search the nodes on show.
 */
import { DgaEventType } from '../src/data/config/adventure/dgaProtoMgr';
import { GOLD } from '../src/data/config/currencies';
import { MercArea, MercFlag, MercKey } from '../src/data/nodes/guild/mercenary';
import { dgaScene } from '../src/fight/explore/dungeon/dgaSceneMsg';
import { services } from '../src/framework/services';
import { SECOND } from '../src/framework/utils/durations';
import { type DisplayNode, stage } from '../src/platform/node';
import * as wire from '../src/protocol';
import type { WireMessage } from '../src/protocol/wire';
import { GodInfoPage } from '../src/ui/common/gods/godPage';
import { listedSkills } from '../src/ui/features/heroDetail/parts';
import { outside, type Player } from './headless';
import { shownNodes } from './shownNodes';

/**
 * A case holds only if `seen` is false right up to the moment of `told`. Where the screen might
 * show it already, `before` has to take it away first.
 */
export interface News {
  /** A button of the page /sandbox that comes first. */
  press?: string;
  /** A feature, and those of its samples that lead to the screen. */
  on: readonly [feature: string, ...samples: string[]];
  /** What must have been told before. */
  before?: () => WireMessage;
  /** A message, or a button of the page /sandbox whose press it tells of. */
  told: string | (() => WireMessage);
  /** A text or a picture that then comes into view, or whatever else becomes true. */
  seen: string | ((player: Player) => unknown);
}

/**
 * A function, so that each case reads the data when it runs and not when this module is loaded.
 */
const data = () => services.data;

/** Whether one text stands before another one. */
const comesBefore = (text: string, first: string, second: string) =>
  text.includes(first) && text.indexOf(first) < text.indexOf(second);
const countOf = (part: string) => shownNodes(stage).filter(({ name }) => name === part).length;
/**
 * The part must be a direct child of the node with that name; a grandchild doesn't count.
 */
const hasPart = (name: string, part: string) =>
  shownNodes(stage).some(node => node.name === part && node.parent?.name === name);

/** The hero whose page is open, and the first skill that he hasn't learnt yet. */
function pupil() {
  // Works only while the page of a hero is open; otherwise there is nothing to take apart and the
  // case fails here.
  const { godId, modelId, skills } = GodInfoPage.Instance!.godInfo!;
  return { godId, skills, lesson: listedSkills(modelId)[0].row.q_id };
}
/**
 * The hero is looked up when the message is told, not when the table is built. His present skills
 * go along with the new one. The level is chosen to be found again in the text.
 */
const learns = (level: number) => () => {
  const { godId, skills, lesson } = pupil();
  return new wire.ResGodSkillsMsg({
    godId,
    skills: [...skills, new wire.SkillInfo({ mid: lesson, level })],
  });
};

/** Where the dungeon's merchant stands. */
function merchant() {
  // Finds first the place that has a trade among its events, then the trade itself. Fails where
  // the dungeon has no merchant.
  const { pos, events } = data().DgaData.dgaEvents.find(({ events }) => events.some(isTrade))!;
  const event = events.find(isTrade)!;
  // `pos` and `qid` are for the message; `event` is there to find the merchant in the scene.
  return { pos, qid: event.qid, event };
}
const isTrade = ({ eventType }: wire.DungeonTriggerEvent) => eventType === DgaEventType.shop;

/**
 * The cases below that rename him, move him or take him away find him by this id, 77.
 */
const passer = new wire.ScenceRoleInfo({ roleId: 77n, roleName: 'Marlo', avatarMId: 1101 });
const arrival = () =>
  new wire.ResChapterStagePassInfoAddMsg({
    infos: [new wire.ChapterStagePassInfo({ stageMId: 50005, roleInfo: passer })],
  });

/** One player hears it all, in this order. */
export const news: Readonly<Record<string, News>> = {
  // what this sandbox tells too, when a button is pressed
  'the tide turns earlier': {
    on: ['voyage', 'the sea'],
    told: 'The tide turns in half a minute',
    // Only a time below one minute fits: `00:00:29` does, `00:12:40` doesn't.
    seen: player => /New tide in 00:00:\d\d/.test(player.text()),
  },
  'neighbours hurt the same devil': {
    on: ['devil', 'a devil comes', 'the ranking'],
    told: 'Neighbours hurt my devils',
    seen: 'Tim the Tall',
  },
  'an enchanting comes back before its time': {
    on: ['sacrifice', 'the altar'],
    told: 'An enchanting before its time',
    // The altar shows a time at first, or the check before the telling would fail; its absence is
    // the news.
    seen: player => !/ \d\d:\d\d /.test(player.text()),
  },
  'the operator announces a pause': {
    on: ['shop', 'the market'],
    told: 'Announce a pause of the server',
    // The sentence may be a part of a longer piece of text, which a plain string wouldn't find.
    seen: player => player.text().includes('The server rests tonight from 2 to 3.'),
  },
  'a notice for those in the town': {
    on: ['main', 'the campaign'],
    told: () => new wire.ResSystemNoticeMsg({ types: [7], content: 'The moon is full.' }),
    seen: 'The moon is full.',
  },
  // the player
  'diamonds that were paid for outside of the game': {
    on: ['main', 'the city'],
    // The amount is shown without a separator, hence the plain digits in `seen`.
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
    seen: player => player.text().includes('Honey bread +3'),
  },
  'another look': {
    on: ['settings', 'the profile'],
    told: () => new wire.ResPlayerAvatarInfoMsg({ avatar: 1103, avatarFrame: 2001 }),
    seen: 'res/icon/headframe/clover.png',
  },
  'a frame that has run out': {
    on: ['settings', 'frames'],
    // Gives him the frame 2002, so that there is one to lose.
    before: () =>
      new wire.ResPlayerAvatarFrameChangeMsg({ avatarFrameInfos: [new wire.AvatarFrameInfo({ mid: 2002 })] }),
    // The message carries the whole list of frames: an empty one means that 2002 is no longer his.
    told: () => new wire.ResPlayerAvatarFrameChangeMsg(),
    seen: () => hasPart('portrait2002', 'n3'),
  },
  'the share of the chapter that lies behind': {
    on: ['campaign', 'the map'],
    // The share comes in hundredths of a percent: 4321 is shown as 43.21%.
    told: () => new wire.ResProgressUpdateMsg({ progress: 4321 }),
    seen: 'Your progress: 43.21%',
  },
  'rewards of a day online that were claimed together': {
    press: 'Two hours online',
    on: ['welfare', 'a day online'],
    told: () => new wire.ResOnlineLoopRewardAgainMsg({ rewardIds: [20, 21, 22] }),
    // Three ids are told, so exactly three rewards must bear a mask. The grandparent is checked as
    // well, since other nodes may be called `mask`, too.
    seen: () => {
      const isClaimed = ({ name, parent }: DisplayNode) => name === 'mask' && parent?.parent?.name === 'n4';
      return shownNodes(stage).filter(isClaimed).length === 3;
    },
  },
  'gold that is told in the way of items': {
    on: ['main', 'the city'],
    told: () =>
      new wire.ResValueItemChangeMsg({ info: new wire.ValueItemInfo({ itemMId: GOLD, num: 7654 }) }),
    seen: '7654',
  },
  'packs come with the adverts': {
    on: ['main', 'the campaign'],
    // Switches off all adverts first, or the picture might be there before it is told.
    before: () => new wire.ResAdvertisementsMsg(),
    told: () => new wire.ResAdvertisementsMsg({ enabledAds: [4, 5] }),
    seen: 'res/comui/main/zjm_icon_yangchenglibao.png',
  },
  // heroes
  'a hero learns a skill': {
    on: ['heroDetail', 'a young hero'],
    told: learns(77),
    seen: '77',
  },
  'a hero forgets a skill': {
    on: ['heroDetail', 'a young hero'],
    before: learns(77),
    // `before` has taught him the lesson by now. `pupil` still names the same one, as it takes the
    // first skill of the list whether he knows it or not.
    told: () => new wire.ResGodSkillUnloadMsg({ godId: pupil().godId, skillId: pupil().lesson }),
    // Compares whole pieces, as the plain `77` above does, so that another number with 77 in it
    // does no harm.
    seen: player => !player.text().split(' | ').includes('77'),
  },
  'a preset troop that was changed elsewhere': {
    on: ['formation', 'the editor of presets'],
    // A copy of the first troop in which only the name differs, so the editor can take it for the
    // same troop.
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
    // Key 0 stands for the name here; the value is text.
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
    // He was the only one on stage 50005, so his going to 50006 leaves its list empty.
    told: () => new wire.ResChapterStagePassInfoUpdateMsg({ playerId: 77n, toChapterStageId: 50006 }),
    seen: 'Nobody yet. Be the first!',
  },
  'he is taken off the map': {
    on: ['campaign', 'a stage'],
    before: arrival,
    // Ends with the same words as the case above, but here he is gone from the map and not merely
    // a stage further.
    told: () => new wire.ResChapterStagePassInfoDelMsg({ playerIds: [77n] }),
    seen: 'Nobody yet. Be the first!',
  },
  'a rival has attacked': {
    on: ['ladder', 'the ladder'],
    // Puts the mark out first; otherwise an attack the veteran already knows of might show it too
    // early.
    before: () => new wire.ResCrossLadderChallEventMsg({ beChalled: 0 }),
    told: () => new wire.ResCrossLadderChallEventMsg({ beChalled: 1 }),
    seen: () => hasPart('n9', 'rp'),
  },
  // the guild
  'a guild breaks up': {
    on: ['guild', 'all guilds'],
    // Takes the last guild of the list. The case counts on that being the Comets, whose name must
    // then be gone.
    told: () => new wire.ResGuildDeleteInfoRoundMsg({ guildId: data().GuildData.guildList.at(-1)!.guildId }),
    seen: player => !player.find('Comets'),
  },
  'those who wanted a hero have found others': {
    press: 'A member wants a hero',
    on: ['guild', 'who wants my heroes'],
    told: () => new wire.ResApplicantChangeMsg({ flg: MercFlag.cleared, gId: -1n }),
    seen: 'Nobody is asking for your heroes.',
  },
  'the borrowed hero has grown': {
    on: ['guild', 'who lends a hero', 'the helpers', 'the borrowed hero'],
    // The change is told for the hero he has borrowed, so the sample must have brought him one.
    // The level travels as text.
    told: () =>
      new wire.ResMercInfoChangeMsg({
        optArea: MercArea.borrowed,
        gId: data().guildAssGodsNode.myLentMerc!.gId,
        changeInfos: [new wire.MercDynInfo({ key: MercKey.level, value: '99' })],
      }),
    seen: '99',
  },
  // modes
  'the bosses of the world, the last one first': {
    on: ['worldBoss', 'the bosses'],
    // The bosses are copies with full health, and `map` makes a new array, so `reverse` leaves the
    // order in the data alone.
    told: () =>
      new wire.ResBossInfoMsg({
        bossInfos: data()
          .BossNode.worldBossArr.map(boss => new wire.WorldBossPanelInfoBean({ ...boss, hp: boss.maxHp }))
          .reverse(),
      }),
    // Both must have changed, health and order. `comesBefore` is false if either name is missing:
    // the first is looked for by itself, and a missing second one has the position -1.
    seen: player =>
      player.text().includes('100%') && comesBefore(player.text(), 'Great Toadstool', 'Great Goblin'),
  },
  "a city's share is set, and its guards are paid": {
    on: ['campWar', 'a city of the camp'],
    // Sends the city as it is, but with a rate of 0, so that no pay is announced yet.
    before: () => {
      const { info } = data().campArena.getCampNode(14)!;
      return new wire.ResCrossSvsCitySimpleChangeMsg({
        cityInfo: new wire.CrossSvsCitySimple({ ...info, changeRate: 0 }),
      });
    },
    // Must name the same city, 14, as the message before it.
    told: () => new wire.ResCrossSvsRateMsg({ cityId: 14, rate: 10 }),
    seen: player => player.text().includes('Next pay in'),
  },
  'a devil leaves the pool': {
    on: ['devil', 'the killer pool'],
    // The first devil of the pool is the one that leaves. Its id is read now, as the sandbox
    // chooses it.
    told: () => {
      const [{ befallId }] = data().DevilNode.getKillerBoss();
      return new wire.ResEntryInfoFlagChangeMsg({ befallId, befallFlag: 1 });
    },
    // The devil stays in the data and only its picture goes, so there must be fewer pictures than
    // devils.
    seen: () => countOf('logo') < data().DevilNode.getKillerBoss().length,
  },
  'what a boss has left is taken': {
    on: ['adventure', "the dungeon's troop", 'a floor of the dungeon', 'a merchant'],
    told: () => new wire.ResClearDungeonEventMsg(merchant()),
    // The scene's object bears the very event as its tag, so the two are compared as objects. The
    // data must keep the event after the message, or `merchant` would fail here.
    seen: () => !dgaScene()!.m_adcSceneObjectList.some(thing => thing.getTag() === merchant().event),
  },
  'the peak arena rests': {
    on: ['peakArena', 'the featured match'],
    told: () => new wire.PushTopArenaActiveMsg({ active: 0 }),
    seen: 'Your best place',
  },
  'one of those who hurt a devil takes another name': {
    on: ['devil', 'a devil comes', 'the ranking'],
    // Renames the one to whom the first devil belongs. Key 0 is the name, as with the players on a
    // stage.
    told: () =>
      new wire.ResMemInfoParamChangeMsg({
        playerId: data().DevilNode.getNormalBoss()[0].belongRoleId,
        paramChange: [new wire.MemInfoParam({ key: 0, value: 'Olga' })],
      }),
    seen: 'Olga',
  },
  'friends still call for help': {
    press: 'A devil comes',
    on: ['main', 'the city'],
    // The button has brought a devil, which serves as the pattern. The copy gets an id of its own,
    // 555, so that it isn't taken for the devil he already has.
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
    // Looks at nothing but the order of the two lines.
    seen: player => comesBefore(player.text(), 'Statues taken: 10', 'Statues taken: 3'),
  },
  'the run through the maze has ended': {
    on: ['starMaze', 'a stage', 'the mazes'],
    // Names the maze he is in and sets nothing else; the missing stage is what ends the run.
    told: () => new wire.ResStarsMazeNowStageIdChangeMsg({ fbId: data().starCopyNode.getData().fbId }),
    seen: 'Enter',
  },
  'an activity puts its tasks into another order': {
    on: ['activities', 'tasks with bars'],
    told: () => {
      const activityId = 2901n;
      const tasks = data().ActivityNode.GetActivityInfoByID(activityId)!.missions;
      // Turns the order round: the indexes 1, 2 and 3 get -1, -2 and -3, so the highest now comes
      // first.
      const missions = tasks.map(({ index }) => new wire.ActivityMissionInfo({ index, sortIndex: -index }));
      return new wire.ResMissionSortChangeMsg({ activityId, missions });
    },
    // `Reach level 10` would also be found at the start of `Reach level 100`, so it stands for the
    // first line that begins like this.
    seen: player => comesBefore(player.text(), 'Reach level 200', 'Reach level 10'),
  },
  'an activity is over while its window is open': {
    on: ['activityBoards', 'the tasks of the board'],
    told: () => new wire.ResActivitiesClosedMsg({ activityIds: [3157n] }),
    // The tasks must be gone as well; a note above a list that still stands isn't enough.
    seen: player => player.text().includes('This event is over.') && !player.text().includes('Look in today'),
  },
  'the price for a cure is the first one again': {
    on: ['campWar', 'the hurt'],
    // Counts two cures for each of the hurt, which makes the next one dearer. Otherwise the first
    // price would be on show from the start.
    before: () => {
      const hurt = data().campArena.getData().reviveAtkGods;
      return new wire.ResCrossSvsReviveGodListMsg({
        attackGodList: hurt.map(({ id }) => new wire.CrossSvsGodInfo({ godId: id, hp: 5000, reviveCd: 600 })),
        attackGodsReliveCnt: hurt.map(({ id }) => new wire.CrossSvsGodReliveCnt({ godId: id, reliveCnt: 2 })),
      });
    },
    // Names all the hurt, so it doesn't matter whose price the screen shows.
    told: () =>
      new wire.ResCrossSvsResetReviveCntMsg({
        godIds: data()
          .campArena.getData()
          .reviveAtkGods.map(({ id }) => id),
      }),
    seen: '10 Recover',
  },
  // The clock goes on by days, so this one stays the last.
  'the guild war has cost strength': {
    on: ['guildWar', 'before signing up', 'the points race', 'an opponent'],
    // The world counts in milliseconds and the message in whole seconds: the fraction is cut off,
    // and 600 seconds make it ten minutes from now.
    told: () =>
      new wire.PushCrossGvgVitMsg({ gvgVit: 1, refresh: Math.floor(outside.world.now() / SECOND) + 600 }),
    seen: "<font color ='#00FF00'>1</font>/5",
  },
};
