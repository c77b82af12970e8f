/*
 * Turns server messages about dragons, and fight messages that carry an opponent's dragons, into
 * changes of the data model, and sends the player's requests. The handlers for the player's own
 * dragons write to the model first and announce afterwards, so a listener that reads `getData`
 * finds the new state. Those for fight line-ups only store. A request changes nothing here; its
 * effect shows once a message comes back.
 */
import { hasTold } from '../../../core/orders';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import * as wire from '../../../protocol/dragons';
import { ResZoneFightSelectorMsg } from '../../../protocol/troops';
import { ResSglGodElfsMsg, ResSglGodElfsSglZoneFightInfoMsg } from '../../../protocol/zoneFight';
import { DataNode } from '../dataNode';
import { DragonDataModel } from './dragonDataModel';

/** The player's dragons. Screens listen to the events that `DragonDataModel` names. */
export class DragonDataNode extends DataNode {
  private readonly m_data = new DragonDataModel();

  init(): void {
    const data = this.m_data;
    this.onQuietly(wire.ResDragonGetInfosMsg, ({ dragonInfos }) => {
      data.setDragonInfos(dragonInfos);
      announce();
    });
    this.onQuietly(wire.ResDragonActivateMsg, ({ dragonId, dragonInfo }) => {
      // Activation brings a whole record and so can add a dragon. News of feeding, stars, skills
      // or power only alters one that is held, and has no effect before this or the full list has
      // come.
      data.setDragonInfo(dragonId, dragonInfo);
      announce(DragonDataModel.DRAGON_UNLOCK, dragonId);
    });
    this.onQuietly(wire.ResDragonFeedMsg, ({ dragonId, exp, level }) => {
      data.setDragonFeed(dragonId, exp, level);
      announce(DragonDataModel.DRAGON_UP_LEVEL, dragonId);
    });
    this.onQuietly(wire.ResDragonStarsUpMsg, ({ dragonId, exp, level, stars }) => {
      data.setDragonStarUp(dragonId, exp, level, stars);
      // The model already has the new stars when the dialog opens, so what is read from it agrees
      // with the arguments.
      openUpStarSuccessDlg(dragonId, stars);
      announce();
    });
    this.onQuietly(wire.ResDragonSkillUpMsg, ({ dragonId, skillInfos }) => {
      data.setDragonSkillUp(dragonId, skillInfos);
      announce();
    });
    this.onQuietly(wire.ResDragonActivateTrainMsg, ({ trainInfo }) => {
      // A single slot takes the same path as a list of changes: one not known yet is appended to
      // its dragon, which is what makes it open.
      data.setActveTrains([trainInfo]);
      announce();
    });
    this.onQuietly(wire.ResDragonTrainChangeMsg, ({ trainInfos }) => {
      data.setActveTrains(trainInfos);
      announce();
      // One slot with a god is enough. News that leaves all its slots empty ends with the general
      // event.
      if (data.isPushTrain(trainInfos))
        MsgDispatcher.Instance.sendEvent(DragonDataModel.DRAGON_ON_TRAIN, [trainInfos]);
    });
    this.onQuietly(wire.ResDragonFightPowerChangeMsg, ({ dragonId, fightPower }) => {
      data.setPower(dragonId, fightPower);
      announce();
    });
    // This and the handlers below store line-ups without announcing them; readers fetch them
    // through `getData`.
    this.onQuietly(wire.ResDragonFightSetMsg, ({ fightDragons }) => data.setFightDragons(fightDragons));
    this.onQuietly(ResSglGodElfsSglZoneFightInfoMsg, ({ affectAttInfo }) =>
      data.setEnemyFightDragons(affectAttInfo.dragons),
    );
    this.onQuietly(ResSglGodElfsMsg, ({ groups }) => data.setEnemyFightDragons2(groups));
    this.onQuietly(ResZoneFightSelectorMsg, ({ groups }) => data.setEnemyFightDragons3(groups));
  }

  override getData(): DragonDataModel {
    return this.m_data;
  }

  /** Whether the server has told which dragons the player has. */
  get knowsDragons(): boolean {
    // A player may have no dragons at all, so an empty model counts as known only after the list
    // has come.
    return this.m_data.hasDragonActive() || hasTold(wire.ResDragonGetInfosMsg);
  }

  reqOpenPanel(): void {
    this.send(new wire.ReqDragonOpenPanelMsg());
  }

  reqActivate(dragonId: number): void {
    this.send(new wire.ReqDragonActivateMsg({ dragonId }));
  }

  reqFeed(dragonId: number, modelId: number, num: number): void {
    this.send(new wire.ReqDragonFeedMsg({ dragonId, modelId, num }));
  }

  /** A star may open a training slot, which the reply doesn't tell. */
  reqStarsUp(dragonId: number): void {
    this.send(new wire.ReqDragonStarsUpMsg({ dragonId }));
    this.reqOpenPanel();
  }

  reqSkillUp(dragonId: number, skillId: number): void {
    this.send(new wire.ReqDragonSkillUpMsg({ dragonId, skillId }));
  }

  reqActivateTrain(trainId: number): void {
    this.send(new wire.ReqDragonActivateTrainMsg({ trainId }));
  }

  reqDragonTrain(trainId: number, godId: bigint): void {
    this.send(new wire.ReqDragonTrainMsg({ trainInfo: new wire.DragonTrainBean({ trainId, godId }) }));
  }

  reqFightSet(troopIds: readonly number[], fightDragons: readonly number[]): void {
    // The message gets its own copies, so later edits of the caller's lists don't reach it.
    this.send(new wire.ReqDragonFightSetMsg({ troopId: [...troopIds], fightDragons: [...fightDragons] }));
  }
}

export function openUpStarSuccessDlg(dragonId: number, stars: number): void {
  services.openDialog(DialogWindowType.UpStarSuccessDlg, { args: [dragonId, stars], isModal: true });
}

/** Tells that dragons have changed, and then what is special about the change of one. */
function announce(special?: string, dragonId?: number): void {
  MsgDispatcher.Instance.sendEvent(DragonDataModel.DRAGON_UPDATE_INFO, null);
  if (special) MsgDispatcher.Instance.sendEvent(special, dragonId);
}
