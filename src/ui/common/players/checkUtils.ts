/*
 * Prepares what cards show of a player's dragons and gods, and opens the dragon card. The player's
 * own records are reduced to the shape in which others are shown, so one card can serve both. A
 * dragon goes from its id through `getDragonOtherBean` into a `CheckDragonParam`, which
 * `openCheckDragonDlg` hands to the dialog.
 */
import { ResPath } from '../../../core/resPath';
import { q_dragon_main } from '../../../data/config/godLookTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { LvStr } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import type { DragonTrainBean } from '../../../protocol/dragons';
import { DragonOtherBean, DragonTrainOtherBean, SimpleGodShowBean } from '../../../protocol/shownRecords';
import { openDialog } from '../../framework/openDialog';
import type { CommonCom } from '../../packages/CommonCom';
import { changeGodStar, getGodHeadUrl, setStars } from '../dragons/dragonUtils';

// For cards that show what somebody has. Screens take it whole: `import * as CheckUtils`.

export { ShowPlayerTalk } from '../../framework/tips/playerTalk';

export type DragonHead = View<(typeof CommonCom)['components']['DragonHeadCom']>;

/** The dragon that is looked at. */
export class CheckDragonParam {
  /**
   * Undefined when the player has no dragon with the id asked for, so readers must allow for that.
   */
  dragon: DragonOtherBean | undefined;

  static getParam(dragon: DragonOtherBean | undefined): CheckDragonParam {
    return Object.assign(new CheckDragonParam(), { dragon });
  }

  static getSelfInfoParam(dragonId: number): CheckDragonParam {
    return CheckDragonParam.getParam(CheckDragonParam.getDragonOtherBean(dragonId));
  }

  /** One of the player's own dragons, as others see it. */
  static getDragonOtherBean(dragonId: number): DragonOtherBean | undefined {
    // Only the fields named below are passed on, and the trains are converted with them.
    const own = services.data.DragonNode.getData().getDragonInfo(dragonId);
    if (!own) return undefined;
    const { level, stars, fightPower, skillInfos } = own;
    const trainInfos = CheckDragonParam.changeTrains(own.trainInfos);
    return new DragonOtherBean({ dragonId, level, stars, fightPower, skillInfos, trainInfos });
  }

  /**
   * Keeps the order and number of the trains. One whose god isn't found stays in the list with an
   * empty `godSimple`.
   */
  static changeTrains(trains: readonly DragonTrainBean[]): DragonTrainOtherBean[] {
    return trains.map(
      ({ trainId, godId }) => new DragonTrainOtherBean({ trainId, godSimple: getSimpleGodShowBean(godId) }),
    );
  }
}

/** One of the player's gods as others see it, or none. */
export function getSimpleGodShowBean(godId: bigint): SimpleGodShowBean[] {
  const god = GodDataCtrl.Instance.getGodPicByGodId(godId);
  // None is an empty array and not undefined, since the records hold the god as a list of at most
  // one.
  if (!god) return [];
  const { modelId, level, starCnt, breakcnt, reincarnateLv } = god;
  return [new SimpleGodShowBean({ godId, modelId, level, starCnt, breakcnt, reincarnateLv })];
}

/**
 * The background comes from the dragon's configured quality, while level and stars are the
 * caller's. A level of 0 or less leaves the text blank, which also clears what a reused head
 * showed before.
 */
export function setDragonIcon(head: DragonHead, dragonId: number, level: number, stars: number): void {
  head.m_n0.url = ResPath.getGodRarityBg(changeGodStar(q_dragon_main.drawn(dragonId).q_quality));
  head.m_n1.url = getGodHeadUrl(dragonId);
  head.m_n2.text = level > 0 ? LvStr + level : '';
  setStars(head.m_n3, stars);
}

export function openCheckDragonDlg(param: CheckDragonParam): void {
  openDialog(DialogWindowType.CheckDragonDlg, [param], { isModal: true });
}
