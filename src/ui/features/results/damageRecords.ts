/*
 * Opens the damage record that belongs to a fight result. openRecordDialog chooses the way by the
 * mode: some have a window of their own, the series go through openSeries, and the rest end in
 * openHurtRecord. The rows come from the result itself, from the text sent with the fight, or from
 * a record that loadRecord fetches. What is parsed or fetched is kept on the result or its mode
 * data, where the later steps read it.
 */
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import type { ReplayObject } from '../../../data/replays/replayObject';
import { RoundResult } from '../../../data/replays/replayObject';
import {
  type FightResult,
  type FightSide,
  HurtData,
  type ModeData,
  PeakFightVideos,
} from '../../../data/replays/resultData';
import { VideoFightUtil } from '../../../data/replays/videoFightUtil';
import { damageWindowOf } from '../../../data/zoneFights/damageWindow';
import type { ShowRecord } from '../../../fight/records';
import { getBossCfgFromIDList } from '../../../fight/zone/monsterTexts';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { CrossArenaPlayerSimple } from '../../../protocol/crossArena';
import { BaseEndPanelStatus } from '../../../protocol/zoneFight';
import { openDialog } from '../../framework/openDialog';
import { ModalWait } from '../../framework/utils/uiNav';
import type { WarResultVO } from '../../framework/warResults';
import { Status } from './endPanel';
import { modeDataOf } from './resultContent';
import { enemy, monsterSide, roleInfo } from './resultSides';

const OWN_TEAM = 1;

/** What the record button of a result does. `otherMsg` is the text that came with a fight of the server. */
export function openRecordDialog(result: WarResultVO, otherMsg: string, isShown: () => boolean): void {
  const { copyType } = result;
  const others = modeDataOf(result);
  // The modes with their own windows are asked first. A copyPeakArena result whose data isn't a
  // PeakFightVideos matches none of them and is treated like any ordinary fight.
  if (copyType === CopyTypeName.troyWar) openCrossHurtRecord(result);
  else if (copyType === CopyTypeName.copyPeakArena && others instanceof PeakFightVideos)
    openDialog(Type.PeakHurtRecord, { othersData: others }, { isModal: true });
  else if (copyType === CopyTypeName.sailRob) openSailHurtRecord(others, isShown);
  else if (copyType === CopyTypeName.copyExped) openExpedHurtRecord(result);
  else {
    // The text takes precedence: rows parsed from it replace those the result already had.
    if (otherMsg)
      result.clientFightData = VideoFightUtil.getInjureRecordsFromVideoOtherMsg(
        VideoFightUtil.parseOtherMsg(otherMsg),
      );
    // An empty list counts as no rows. A record is fetched only if there are no rows but there is
    // an id; with neither, openHurtRecord decides what can still be shown.
    const hasRows = !!(result.clientFightData as ShowRecord[] | null)?.length;
    if (hasRows || !others.recordId) openHurtRecord(result);
    else
      loadRecord(others.recordId, isShown, record => {
        // Kept on the result, so the next click finds the rows and needn't fetch them again.
        result.clientFightData = VideoFightUtil.getInjureRecordsFromVideo(record);
        openHurtRecord(result);
      });
  }
}

function loadRecord(recordId: string, isShown: () => boolean, then: (record: ReplayObject) => void): void {
  // The wait is lifted as soon as the answer comes, before it is examined, so that a missing
  // record doesn't leave the screen blocked.
  ModalWait(true);
  services.data.arenaSeasonNode.LoadRecord(recordId, (_, record) => {
    ModalWait(false);
    // Asked only now, because the player may have closed the result during the loading. No window
    // should open then.
    if (record && isShown()) then(record);
  });
}

function openSailHurtRecord(others: ModeData, isShown: () => boolean): void {
  const open = (record: ReplayObject) => {
    // Remembered on the mode data, so a second click takes the direct way. With neither a record
    // nor an id nothing opens.
    others.record = record;
    openDialog(Type.SailHurtRecordDlg, others);
  };
  if (others.record) open(others.record);
  else if (others.recordId) loadRecord(others.recordId, isShown, open);
}

function openHurtRecord(result: WarResultVO): void {
  const { copyType, serverMessageData } = result;
  const rows = result.clientFightData as ShowRecord[] | null;
  const others = modeDataOf(result);
  // Only a missing list stops here. An empty one still opens a window without rows.
  if (!rows) return;
  // Such a mode brings self and target along, so the sides needn't be worked out.
  if (others.EUIWnd === Type.WarResultHurtRcdWind) {
    showNamedSides(result, rows, others);
    return;
  }
  // With no enemy to put opposite the player, the plain statistics are shown instead of the window
  // with two sides.
  const target = enemy(copyType, others);
  const options = { others: copyType };
  if (!target) openDialog(Type.HurtStatisitcs, rows, options);
  else {
    const data = new HurtData(
      roleInfo(copyType, others),
      target,
      rows,
      others.recordId,
      serverMessageData,
      others,
    );
    openDialog(Type.WarResultHurtRcdWind, data, options);
  }
}

/** Of a mode that names both sides itself. Three have more to say. */
function showNamedSides(
  { copyType, serverMessageData }: WarResultVO,
  rows: ShowRecord[],
  others: ModeData,
): void {
  // Three modes go to nodes of their own, and for crossGuildBoss the data alone is passed, without
  // the rows. The others get the window function that damageWindowOf finds for the mode.
  const nodes = services.data;
  const { self, target, recordId, data } = others;
  if (copyType === CopyTypeName.copyStar) nodes.TwelveStarsNode.showHurtDialog(recordId, rows, others);
  else if (copyType === CopyTypeName.copyAthletics)
    nodes.arenaSeasonNode.showHurtDialog(recordId, rows, others);
  else if (copyType === CopyTypeName.crossGuildBoss) nodes.GuildBossNode.showHurtDialog(data);
  else damageWindowOf(copyType)(self, target, rows, recordId, serverMessageData);
}

// series of fights

function openExpedHurtRecord(result: WarResultVO): void {
  const others = modeDataOf(result);
  // The enemy is worked out anew for each fight from its own rows, since the monsters can differ
  // from one to the next.
  openSeries(result, others.results, roleInfo(result.copyType, others), rows => {
    const { target } = others;
    const monsters = rows.filter(row => row.teamID !== OWN_TEAM);
    const boss = getBossCfgFromIDList(monsters.map(row => row.monsterID))?.q_id;
    // The boss stands for the whole side, or the first monster if there is none. Of the monsters
    // 31, 32 and 35 with 35 as boss, 35 is shown. If no row belongs to a monster, the target of
    // the mode data is used, provided that it has a monsterId.
    const leader = monsters.find(row => row.monsterID === boss) ?? monsters[0];
    if (leader) return monsterSide(leader.monsterID, leader.monsterLevel);
    return target && 'monsterId' in target ? monsterSide(target.monsterId, target.level) : undefined;
  });
}

function openCrossHurtRecord(result: WarResultVO): void {
  const others = modeDataOf(result);
  const target = others.target instanceof CrossArenaPlayerSimple ? new RoleInfo(others.target) : undefined;
  // Translated into the form that openSeries reads, where 1 is a victory. Anything but a win of
  // team 1 becomes 0.
  const outcomes = others.result?.results.map(round => ({
    index: round.index,
    result: Number(round.result === RoundResult.team1Won),
  }));
  // The opponent is the same in all rounds, so the rows are ignored here.
  openSeries(result, outcomes, roleInfo(result.copyType, others), () => target);
}

/** The record of a single fight opens at once; of several the player chooses. */
function openSeries(
  result: WarResultVO,
  outcomes: readonly FightResult[] = [],
  self: FightSide | undefined,
  enemyOf: (rows: readonly ShowRecord[]) => FightSide | undefined,
): void {
  const { copyType, serverMessageData } = result;
  const data = (result.clientFightData ?? []) as ShowRecord[] | ShowRecord[][];
  // One flat list of rows is wrapped to look like a series of one. No data at all gives [[]], a
  // single fight without rows.
  const fights = (Array.isArray(data[0]) ? data : [data]) as ShowRecord[][];
  const rounds = fights.map((rows, index) => {
    // Outcomes are matched by position, not by their index field. A fight without one is not
    // marked as won, and its record keeps the status of the server's message.
    const isWon = outcomes[index]?.result === 1;
    const end = outcomes[index]
      ? new BaseEndPanelStatus({ status: isWon ? Status.won : Status.lost })
      : serverMessageData;
    const record = new HurtData(self, enemyOf(rows), rows, undefined, end, modeDataOf(result));
    // The window is opened by a function, so that the list of rounds can open the one that the
    // player picks.
    return { isWon, open: () => openDialog(Type.WarResultHurtRcdWind, record, { others: copyType }) };
  });
  if (rounds.length === 1) rounds[0].open();
  else openDialog(Type.RoundRecordsDlg, rounds);
}
