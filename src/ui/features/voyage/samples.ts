/*
 * Describes the voyage screens that the screen tests bring up, each under a readable name. Every
 * sample first opens the voyage page and waits for the player's own ship, then opens a dialog or
 * taps its way on from there. Events, ship parts and reports come from the voyage data, so a
 * sample works only if that data holds what it needs.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { EShipPartType } from '../../../data/config/voyage/sailRobProtoMgr';
import type { SailFightContext } from '../../../data/nodes/voyage/sailFights';
import { ESailEventType } from '../../../data/nodes/voyage/sailRecords';
import type { DialogType } from '../../../framework/dialogTypes';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import {
  opBoatDetail,
  opBossDlg,
  opBoxReward,
  opPartDetail,
  opRecordDlg,
  opRewardDlg,
  opRobDetail,
  opTreasureDlg,
} from '../../framework/utils/uiOpeners';

const voyage = () => services.data.sailRob;
/**
 * Takes the first event of the type. The sea must hold one, as the result is used without a check.
 */
const eventOf = (type: number) =>
  voyage()
    .getData()
    .sailEvents.find(event => event.type === type)!;
const isOpen = (type: DialogType) => services.uiSystem.hasDialogOpening(type);

async function putToSea(player: Sitter) {
  player.allow('(gods/icon/', 'Six troops have to fit on one screen; a tap shows a hero at full size.');
  openPage(PageUIType.voyage);
  // The pause after the ship has appeared gives the page time to settle before anything is opened
  // over it.
  await player.see('ownShip');
  await player.wait(600);
}
/**
 * Turns a step into a sample that starts at sea. The step runs only after putToSea has finished,
 * and a promise it returns is awaited.
 */
const atSea = (then: (player: Sitter) => unknown) => async (player: Sitter) => {
  await putToSea(player);
  await then(player);
};
/**
 * The part is looked up when the sample runs, not when the table of samples is built, as the
 * ship's parts may not be loaded by then.
 */
const partSheet = (type: number) => atSea(() => opPartDetail(voyage().getShipPart(type)!));

export const samples: Samples = {
  'the sea': putToSea,
  'the ship': atSea(() => opBoatDetail()),
  'its figurehead': partSheet(EShipPartType.HEAD),
  'its cannon': partSheet(EShipPartType.CANNON),
  'its sail, with the defence': partSheet(EShipPartType.SAIL),
  'a ship to plunder': atSea(() => opRobDetail(eventOf(ESailEventType.BATTLE_ROB))),
  'the order of the troops': atSea(async player => {
    opRobDetail(eventOf(ESailEventType.BATTLE_ROB));
    await player.wait(600);
    // This is the name that RobDlg gives its button, so the two must change together.
    await player.tap('plunder');
  }),
  reports: atSea(() => opRecordDlg()),
  tasks: atSea(() => opRewardDlg()),
  'a sea boss': atSea(() => opBossDlg(eventOf(ESailEventType.BATTLE_BOSS))),
  'a box': atSea(() => opBoxReward(eventOf(ESailEventType.TREASURE_BOX))),
  'the treasure map': atSea(() => opTreasureDlg()),
  'the rounds of a plunder': atSea(async player => {
    opRecordDlg();
    // A replay button appears only when a report row has been drawn, so from here on robReports
    // has a first entry.
    await player.see('Replay');
    const [report] = voyage().getData().robReports;
    services.data.arenaSeasonNode.LoadRecord(report.videoId, (_, record) => {
      // Without a record the dialog stays closed, and the wait below is not fulfilled.
      if (!record) return;
      const context: SailFightContext = {
        record,
        report,
        enemy: report.efacade,
        roleInfo: voyage().roleInfo,
      };
      openDialog(DialogWindowType.SailHurtRecordDlg, context);
    });
    // The record is loaded through a callback, so the sample has to wait for the dialog itself.
    await player.until(() => isOpen(DialogWindowType.SailHurtRecordDlg), 'the rounds');
  }),
  'the fight with a sea boss': atSea(async player => {
    opBossDlg(eventOf(ESailEventType.BATTLE_BOSS));
    await player.wait(700);
    await player.tap('Challenge');
    await player.wait(1000);
    // Taps through to the fight in two steps; the long pause after it lets the fight get under
    // way.
    await player.tap('fight');
    await player.wait(6000);
  }),
};
