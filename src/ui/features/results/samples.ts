/*
 * Opens the fight result dialogs and a few related ones with made-up data, so that they can be
 * looked at without a fight. Most samples go through `result`, which has `openResult` build a
 * protocol message, turn it into the result object and open the dialog, and then waits for the
 * banner. The other dialogs are opened directly. Heroes and portraits come from the shared player
 * data, which must be loaded before a sample runs, and two samples also write into that data
 * before they open their dialog.
 */
import { gearId, piecesOf } from '../../../../sandbox/content/gear';
import {
  BREAKTHROUGH_STONE,
  DIAMONDS,
  EXPERIENCE,
  GOLD,
  HERO_EXPERIENCE,
} from '../../../../sandbox/content/items';
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { q_office, q_officeactive } from '../../../data/config/achieveProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { q_monster_model } from '../../../data/config/monsterTables';
import { q_daily_task, q_weekly_task } from '../../../data/config/tasks/taskTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { RoundResult } from '../../../data/replays/replayObject';
import { HurtData, type ModeData } from '../../../data/replays/resultData';
import { TroopGroup } from '../../../data/troops/troopIndex';
import { ShowRecord } from '../../../fight/records';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { CrossArenaPlayerSimple } from '../../../protocol/crossArena';
import { CrossGvgGodInfo, CrossGvgGodTroop, WarReportTroops } from '../../../protocol/crossGuildWar';
import { TopPlayerInfo, TopReportDetail } from '../../../protocol/topArena';
import { TranscendStageInfo } from '../../../protocol/transcend';
import { BaseEndPanelStatus, EndPanelItemsGods, ResEndPanelItemsGodsMsg } from '../../../protocol/zoneFight';
import { DynamicSglZoneInfo, SglZoneAwardItem } from '../../../protocol/zoneRecords';
import { getWarResultVO } from '../../framework/descriptors';
import { openDialog } from '../../framework/openDialog';
import type { WarResultVO } from '../../framework/warResults';
import { monsterSide } from './resultSides';

export interface Fought {
  isLost?: boolean;
  stage?: number;
  /** How many of the usual rewards. */
  rewards?: number;
  /**
   * Sent as key and text pairs, so a number such as 1216 arrives as '1216'.
   */
  values?: Readonly<Record<string, unknown>>;
  others?: ModeData;
  /**
   * Laid over the finished result last, so a field given here replaces the computed one as a
   * whole.
   */
  more?: Partial<WarResultVO>;
}
type Mode = Exclude<keyof typeof CopyTypeName, 'isAbyssZone'>;

const REWARDS = [
  GOLD,
  EXPERIENCE,
  HERO_EXPERIENCE,
  DIAMONDS,
  BREAKTHROUGH_STONE,
  piecesOf(1001),
  gearId(1, 2),
];
/** Until the banner has come. */
const SETTLED = 1800;

/**
 * Ids without god info are dropped, so the list can be shorter than the team. It reads the player
 * data on each call and must not run while the module loads.
 */
const heroes = () =>
  services.data.WarTeamData.getWarTeam(TroopGroup.hookBoss[0]).flatMap(
    id => GodDataCtrl.Instance.getGodInfoByGodId(id) ?? [],
  );

function damageRows(): ShowRecord[] {
  // Damage falls and damage taken rises with i: 48,200 and 6,400 for i = 0, 30,000 and 17,000 for
  // i = 2, which is also the one row with healing. Damage stays above zero up to i = 5, where it
  // is 2,700.
  const row = (facts: Partial<ShowRecord>, i: number) =>
    Object.assign(
      new ShowRecord(),
      { injure: 48_200 - 9100 * i, bearInjure: 6400 + 5300 * i, cure: i === 2 ? 17_500 : 0 },
      facts,
    );
  // Team 1 is the player's heroes, team 2 the first three monsters of the table. Monsters count
  // from i = 2, so the first of them has the healing row and the last deals 11,800.
  return [
    ...heroes().map((godInfo, i) => row({ teamID: 1, godID: godInfo.godId, godInfo }, i)),
    ...q_monster_model
      .keys()
      .slice(0, 3)
      .map((monsterID, i) => row({ teamID: 2, monsterID, monsterLevel: 40 }, i + 2)),
  ];
}

/** Opens the result of a fight that never was. */
export function openResult(
  mode: Mode,
  { isLost, stage = 0, rewards = isLost ? 0 : 3, values = {}, others, more }: Fought = {},
): WarResultVO {
  // The status is 0 for a win and 1 for a defeat, the reverse of what a truthy check would
  // suggest.
  const endStatus = new BaseEndPanelStatus({
    status: isLost ? 1 : 0,
    zoneModelId: CopyTypeName[mode],
    subModelId: stage,
  });
  // Amounts shrink with the cube of the position: the usual three rewards are 2400, 300 and 89,
  // and the seventh is 7. Asking for more than seven still gives seven.
  const awards = REWARDS.slice(0, rewards).map(
    (itemModelId, i) => new SglZoneAwardItem({ itemModelId, num: Math.ceil(2400 / (i + 1) ** 3) }),
  );
  // Whole-number keys come out first and in rising order, however they were written: 2, 10, 9 is
  // sent as 2, 9, 10.
  const dynamicInfos = Object.entries(values).map(
    ([key, value]) => new DynamicSglZoneInfo({ key, value: String(value) }),
  );
  const panel = new ResEndPanelItemsGodsMsg({
    panelInfo: new EndPanelItemsGods({ endStatus, awards }),
    dynamicInfos,
  });
  // `more` is merged into the result object itself before the dialog opens, so the dialog and the
  // caller get the same finished object.
  const result = Object.assign(getWarResultVO(CopyTypeName[mode], panel, damageRows(), others), more);
  openDialog(Type.WarResultCmd, result, { isModal: true });
  return result;
}

/**
 * A function is called only when the sample is played. Use that form for facts that read the
 * player data or have to change it first; a plain object is built while the module loads.
 */
const result = (mode: Mode, fought?: Fought | (() => Fought)) => (player: Sitter) => {
  openResult(mode, typeof fought === 'function' ? fought() : fought);
  return player.wait(SETTLED);
};

/**
 * Needs at least one hero in the team. The damage equals the first row of `damageRows`, so the two
 * figures agree; it is about 32% of the 150,000 total.
 */
const mvp = () => ({ mvpGodId: heroes()[0].godId, mvpGodDmg: 48_200, allDmg: 150_000, mvpGodRank: 7 });
/**
 * Three parts joined by semicolons, each an id from a different table followed by its numbers. The
 * tables need at least two, three and two entries, or the text would contain 'undefined'.
 */
const tasks = () =>
  `${q_officeactive.keys()[1]},0;${q_daily_task.keys()[2]},1,1;${q_weekly_task.keys()[1]},0,2`;
/**
 * One set of damage rows for each of the three rounds, built anew on each call because the rows
 * read the current team.
 */
const series = () => ({ clientFightData: [damageRows(), damageRows(), damageRows()] });
/**
 * Won, lost, won: a series that ends 2 to 1. The index counts from zero.
 */
const results = [1, 0, 1].map((won, index) => ({ index, result: won }));
const rounds = results.map(({ index, result: won }) => ({
  index,
  result: won ? RoundResult.team1Won : RoundResult.team2Won,
}));
/**
 * Borrows the player's own avatar and frame, so a rival differs from the player in name and level
 * alone.
 */
const rival = (playerName: string, level: number) => {
  const { avatar: avatarId, avatarFrame: avFrameId } = services.data.CharactorInfo;
  return { playerName, level, avatarId, avFrameId };
};

/**
 * The size also sets the level and the gods: 5 gives level 45 and models 1006 to 1010, 3 gives
 * level 43 and models 1004 to 1006. Positions count from 1.
 */
function troop(name: string, size: number) {
  const gods = Array.from(
    { length: size },
    (_, i) => new CrossGvgGodInfo({ modelId: 1001 + size + i, level: 60, star: 5, pos: i + 1 }),
  );
  return new CrossGvgGodTroop({ ...rival(name, 40 + size), tuncheonLv: size, gods });
}

const finalist = (name: string, guildName: string) =>
  new TopPlayerInfo({ ...rival(name, 52), guildName, badgeQid: 1, guanzhiLv: 3 });

export const samples: Samples = {
  'a boss is beaten': result('copyExped', () => ({
    rewards: 7,
    values: { ...mvp(), 16: tasks() },
    more: { nextFightState: 2 },
  })),
  'a new office': result('copyExped', () => ({ stage: q_office.values()[0].q_stage })),
  async 'what the new office grants'(player) {
    // Waits for the dialog to settle before the tap, as the button has to be there first.
    await result('copyExped', () => ({ stage: q_office.values()[0].q_stage }))(player);
    await player.tap('n238');
  },
  'a defeat': result('copyExped', { isLost: true, more: { nextFightState: 1 } }),
  'a defeat with rewards': result('copyStar', { isLost: true, rewards: 2 }),
  'a skipped floor': result('copyChasm', {
    values: { skip: 1 },
    more: { nextFightState: 2, nextFightCD: 60 },
  }),
  arena: result('copyAthletics', {
    values: { rankNew: 18, rankChange: 4, pointsOld: 1200, pointsNew: 1216 },
  }),
  'extra rank': result('superWar', { values: { pointsNew: 860, cpoints: 24, newGrade: 3 } }),
  ladder: result('ladderWar', { rewards: 0, values: { oldRank: 15, newRank: 12 } }),
  async 'cross arena'(player) {
    await player.press('Cards of the cross arena');
    // `series()` can be called directly here, because this body runs only when the sample is
    // played.
    await result('troyWar', { rewards: 0, others: { result: { results: rounds } }, more: series() })(player);
  },
  'guild war': result('copyGVG', () => ({
    rewards: 0,
    others: {
      report: new WarReportTroops({ whoWin: 1, troop1: troop('Maren', 5), troop2: troop('Osk', 3) }),
    },
  })),
  'peak arena': result('copyPeakArena', () => ({
    isLost: true,
    others: {
      report: new TopReportDetail({ whoWin: 2 }),
      player1: finalist('Maren', 'Dawn'),
      player2: finalist('Osk', 'Embers'),
    },
  })),
  'a friendly fight': result('copyCompareNotes', { rewards: 0, others: { role: { name: 'Maren' } } }),
  'world boss': result('copyWorldBoss', { values: { 2: 184_000, 10: 800_000, 9: 6 } }),
  'a world boss that still stands': result('copyWorldBoss', {
    isLost: true,
    rewards: 2,
    values: { 2: 184_000, 10: 800_000, 9: 6 },
  }),
  'guild boss': result('copyGuild', { values: { 2: 42_000 } }),
  'guild boss of the season': result('crossGuildBoss', { values: { 2: 1_284_500 } }),
  'activity boss': result('copyActBoss', {
    others: { injury: 1500, rangeParam: [0, 1000, 2000].map(min => ({ min, max: min + 1000 })) },
  }),
  devil: result('copyLowBefall', { isLost: true, rewards: 2 }),
  'a fallen devil': result('copyLowBefall', { rewards: 0 }),
  'daily copy': result('copyGold', () => ({ values: mvp() })),
  adventure: result('copyAdventure', { rewards: 0 }),
  statue: result('copyGbs'),
  'transcend road': result('copyTsr', () => {
    // Runs before `openResult` builds anything, so the stage is already in the shared data when
    // the result is made.
    services.data.transcendRoad.stageInfo = new TranscendStageInfo({ stageId: 7101 });
    return { values: { conditions: '7201,7203' } };
  }),
  'battle royale': result('copyBattleRoyale', { isLost: true }),

  async 'the fights of a series'(player) {
    await player.press('Cards of the cross arena');
    const target = new CrossArenaPlayerSimple({ name: 'Maren', level: 44 });
    // Besides the rounds, this one names an opponent and keeps the usual three rewards.
    await result('troyWar', { others: { result: { results: rounds }, target }, more: series() })(player);
    await player.tap('tongjiBtn');
    await player.see('Details');
  },
  async 'the damage record'(player) {
    player.allow('(fighters/icon/', 'ten heads must fit into one window; a tap shows a hero at full size');
    // The enemy is the same monster at the same level, 40, as the first team 2 row of
    // `damageRows`, so the side and its rows match.
    const data = new HurtData(
      services.data.CharactorInfo,
      monsterSide(q_monster_model.keys()[0], 40),
      damageRows(),
      'a record',
    );
    openDialog(Type.WarResultHurtRcdWind, data, { others: CopyTypeName.copyChasm });
    await player.wait(SETTLED);
  },
  async 'a new level'(player) {
    openDialog(Type.LevelUp, 10, { others: 8, isModal: true });
    await player.wait(SETTLED);
  },
  async 'a new level that opens something'(player) {
    // Put into the shared data before the dialog opens; a later sample in the same session finds
    // it still set.
    services.data.FuncOpenData.tempFuncId = 700;
    openDialog(Type.LevelUp, 8, { others: 7, isModal: true });
    await player.wait(SETTLED);
  },
  'the rewards for coming far': () => openDialog(Type.ExpedRewardsDlg),
};
