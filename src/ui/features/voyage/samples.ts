import type { Samples, Sitter } from '../../../../test/screens/sample';
import { EShipPartType, SailGoods } from '../../../data/config/voyage/sailRobProtoMgr';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import type { GodWarChooseData } from '../../../data/gods/godWarChooseData';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import type { SailFightContext } from '../../../data/nodes/voyage/sailFights';
import { ESailEventType } from '../../../data/nodes/voyage/sailRecords';
import { closeDialog } from '../../../data/zoneFights/warResult';
import { services } from '../../../framework/services';
import { ItemInfo } from '../../../protocol/itemRecords';
import type { WarshipFacadeBean } from '../../../protocol/voyage';
import { DialogWindowType } from '../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { PageUIType } from '../../framework/pageUIType';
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
const eventOf = (type: number) =>
  voyage()
    .getData()
    .sailEvents.find(event => event.type === type)!;
const isOpen = (type: number) => services.uiSystem.hasDialogOpening(type);

async function putToSea(player: Sitter) {
  player.allow('(gods/icon/', 'Six troops have to fit on one screen; a tap shows a hero at full size.');
  openPage(PageUIType.voyage);
  await player.see('ownShip');
  await player.wait(600);
}
const atSea = (then: (player: Sitter) => unknown) => async (player: Sitter) => {
  await putToSea(player);
  await then(player);
};
const partSheet = (type: number) => atSea(() => opPartDetail(voyage().getShipPart(type)!));
const plunder = (isWon: boolean) => () =>
  openDialog(
    DialogWindowType.GrabResultWindow,
    isWon ? [new ItemInfo({ itemModelId: SailGoods.pearl, num: 120 })] : [],
  );

export const samples: Samples = {
  'the sea': putToSea,
  'the ship': atSea(() => opBoatDetail()),
  'its cannon': partSheet(EShipPartType.CANNON),
  'its sail, with the defence': partSheet(EShipPartType.SAIL),
  'a ship to plunder': atSea(() => opRobDetail(eventOf(ESailEventType.BATTLE_ROB))),
  'the order of the troops': atSea(async player => {
    opRobDetail(eventOf(ESailEventType.BATTLE_ROB));
    await player.wait(600);
    await player.tap('plunder');
  }),
  reports: atSea(() => opRecordDlg()),
  tasks: atSea(() => opRewardDlg()),
  'a sea boss': atSea(() => opBossDlg(eventOf(ESailEventType.BATTLE_BOSS))),
  'a box': atSea(() => opBoxReward(eventOf(ESailEventType.TREASURE_BOX))),
  'the treasure map': atSea(() => opTreasureDlg()),
  'a plunder that is won': plunder(true),
  'a plunder that is lost': plunder(false),
  'two troops are measured': atSea(async player => {
    opRobDetail(eventOf(ESailEventType.BATTLE_ROB));
    await player.wait(600);
    closeDialog(DialogWindowType.RobDetailDlg);
    const [{ godElfs }] = voyage().getData().robPreview.defGods;
    const targetGods = godElfs.map(god => GodDataCtrl.Instance.changeGodInfo(god));
    const selfGods = targetGods.slice(2).map(godInfo => ({ godInfo }) as GodWarChooseData);
    const targetCharacet = new RoleInfo(
      (eventOf(ESailEventType.BATTLE_ROB).info as WarshipFacadeBean).ownerFacade,
    );
    openDialog(DialogWindowType.FightPKCmd, {
      fightType: 0,
      result: 1,
      targetCharacet,
      targetGods,
      selfGods,
      autoClose: false,
    });
  }),
  'the rounds of a plunder': atSea(async player => {
    opRecordDlg();
    await player.see('Replay');
    const [report] = voyage().getData().robReports;
    services.data.arenaSeasonNode.LoadRecord(report.videoId, (_, record) => {
      const context: SailFightContext = {
        record,
        report,
        enemy: report.efacade,
        roleInfo: voyage().roleInfo,
      };
      openDialog(DialogWindowType.SailHurtRecordDlg, context);
    });
    await player.until(() => isOpen(DialogWindowType.SailHurtRecordDlg), 'the rounds');
  }),
  'the fight with a sea boss': atSea(async player => {
    opBossDlg(eventOf(ESailEventType.BATTLE_BOSS));
    await player.wait(700);
    await player.tap('Challenge');
    await player.wait(1000);
    await player.tap('fight');
    await player.wait(6000);
  }),
};
