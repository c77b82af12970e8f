/*
 * Leads a hero's trial through a chain of callbacks: join request, formation page, enter request,
 * fight, closing request and result dialog. When that dialog is hidden, the page from before the
 * fight opens again, followed by the hero's panel. The single instance is the owner under which
 * requests and the timer are filed. WarTeamMsg.aboutToFight goes up with each step towards the
 * fight, and comes down when the player gives up or the fight has been handed over.
 */
import { closeAll } from '../../../../core/dialogs';
import { fights } from '../../../../core/fights';
import { askServer, orders } from '../../../../core/orders';
import { ifStillHere } from '../../../../core/whereabouts';
import { CopyAllProtoManager } from '../../../../data/config/copyAllProtoManager';
import { CopyTypeName } from '../../../../data/config/copyTypeName';
import { q_god } from '../../../../data/config/godTables';
import type { StorySglzone } from '../../../../data/config/zoneTables';
import { q_story_sglzone } from '../../../../data/config/zoneTables';
import type { EnemyInfo } from '../../../../data/enemyInfo';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { GodIntroduceParam, IntroduceType } from '../../../../data/gods/godIntroduceParam';
import { AssistKey } from '../../../../data/nodes/gods/assisGodsDataNode';
import { nameEnemies } from '../../../../data/troops/nameEnemies';
import { SelectGodPageParam } from '../../../../data/troops/selectGodPageParam';
import { OpeningType } from '../../../../data/troops/selectGodParam';
import { TroopIndex } from '../../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../../data/troops/warTeamMsg';
import { FightVerifyLogic } from '../../../../fight/zone/fightVerifyLogic';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { clock } from '../../../../platform/clock';
import { ReqReincarnateJoinFBMsg, ReqReincarnateWinFBMsg } from '../../../../protocol/gods';
import { ResZoneFightSelectorMsg } from '../../../../protocol/troops';
import type { MessageClass, WireMessage } from '../../../../protocol/wire';
import {
  ReqEnterSglZoneMsg,
  ReqSglZoneFailMsg,
  ResEndPanelBaseMsg,
  ResEndPanelBecomeStrongMsg,
  ResEndPanelItemsGodsMsg,
  ResOnEnterSglZoneMsg,
} from '../../../../protocol/zoneFight';
import { openGodFireCopyDlg, openGodFireDlg, openGodInfoPanel } from '../../../common/gods/godDialogs';
import { pageInShow } from '../../../common/smallWindows/getWayRows';
import { getWarResultVO } from '../../../framework/descriptors';
import { openDialog } from '../../../framework/openDialog';
import { openPage } from '../../../framework/openPage';

const ctrl = GodDataCtrl.Instance;

const LOST = 1;
/**
 * Milliseconds between reopening the earlier page and opening the hero's panel over it.
 */
const BACK_MS = 650;
/**
 * The constant tuple lets the reply type be derived as a union of these three classes.
 */
const END_PANELS = [ResEndPanelBaseMsg, ResEndPanelItemsGodsMsg, ResEndPanelBecomeStrongMsg] as const;

/** The road of a trial: formation, fight, result, and back to the hero, over the page from which the player came. */
export class GodFireCopyMgr {
  private static instance?: GodFireCopyMgr;
  static get Inst(): GodFireCopyMgr {
    return (GodFireCopyMgr.instance ??= new GodFireCopyMgr());
  }

  /**
   * The join message serves twice: it is sent here, and then handed to the formation page along
   * with the zone and troop.
   */
  openGodFightPage(godId: bigint): void {
    const zoneModelId = CopyTypeName.copyGodFire;
    const join = new ReqReincarnateJoinFBMsg({ zoneModelId, godId });
    const form = () => {
      const trial = trialOf(godId);
      const options = SelectGodPageParam.buildEnemyInfo(trial && enemyOf(trial));
      options.mustGodId = godId;
      // Closing the page without an answer gives up, and so does a hero whose model leads to no
      // trial.
      const onChosen = (answer: unknown) => (answer && trial ? this.enter(godId, trial) : this.giveUp());
      WarTeamMsg.Instance.OpenSelectGodPage(
        { zoneModelId, troopIndex: TroopIndex.godFire },
        join,
        onChosen,
        OpeningType.fight,
        options,
      );
    };
    const leave = () => this.giveUp();
    // The second callback is the way out when the formation is not to open; it lowers the flag
    // that ask has raised.
    this.ask(join, ResZoneFightSelectorMsg, ifStillHere(form, leave));
  }

  private enter(godId: bigint, config: StorySglzone): void {
    const { copyGodFire } = CopyTypeName;
    // Read from the same troop index with which the formation page was opened, so the line-up is
    // the one set there. The same list is checked below and later handed to the fight.
    const gods = ctrl.warpChooseGodInfos(
      WarTeamMsg.Instance.getWarTeam(TroopIndex.godFire),
      AssistKey.mercenary,
    );
    FightVerifyLogic.handleHookBeginFightCheck(
      copyGodFire,
      gods,
      CopyAllProtoManager.Instance.isPVEFight(copyGodFire),
    );
    this.ask(new ReqEnterSglZoneMsg(), ResOnEnterSglZoneMsg, zone => {
      // This has to be read before closeAll, or the page to return to would no longer be in show.
      const [page, tab] = pageInShow();
      const goBack = (isWon: boolean) => {
        // A page of -1 means there is none to reopen; the hero's panel still follows after the
        // delay.
        if (page !== -1) openPage(page, tab);
        clock.once(BACK_MS, this, () => backToHero(godId, isWon));
      };
      // The windows are closed only once the server has let the player in, so a missing answer
      // leaves them standing.
      closeAll();
      fights.handler?.onGodFireFight({
        gods,
        zone,
        config,
        // The fight's outcome is needed twice: finish reports it to the server, and goBack later
        // chooses the hero's dialog by it.
        onFinish: (isWon, zoneId, injuries) =>
          this.finish(config, isWon, zoneId, injuries, () => goBack(isWon)),
      });
      WarTeamMsg.aboutToFight = false;
    });
  }

  private finish(
    trial: StorySglzone,
    isWon: boolean,
    zoneId: number,
    injuries: unknown,
    hideHandler: () => void,
  ): void {
    // A win and a loss send different requests, but both wait for the same set of end panels.
    const request = isWon ? new ReqReincarnateWinFBMsg() : new ReqSglZoneFailMsg({ typeValue: LOST });
    askServer<(typeof END_PANELS)[number]>(this, request, END_PANELS, reply => {
      const others = {
        enemy: nameEnemies(enemyOf(trial)),
        monsterShowLv: trial.q_show_lv,
        monsterShowFireLv: trial.q_show_godfire,
      };
      // The way back hangs on hiding this dialog, so the player sees the result before any page
      // returns.
      openDialog(DialogWindowType.WarResultCmd, getWarResultVO(zoneId, reply, injuries, others), {
        isModal: true,
        hideHandler,
      });
    });
  }

  /** One step on the way into the fight. */
  private ask<C extends MessageClass>(
    request: WireMessage,
    reply: C,
    goOn: (reply: InstanceType<C>) => void,
  ): void {
    // Raised before the request goes out, so that it already holds while the server is answering.
    WarTeamMsg.aboutToFight = true;
    askServer(this, request, reply, goOn);
  }

  private giveUp(): void {
    // Uses the same owner that ask gives to askServer, so it concerns this manager's requests.
    orders.leave(this);
    WarTeamMsg.aboutToFight = false;
  }
}

/**
 * Goes from the hero's id to its model row, and from there by q_fire_fb to the trial. An unknown
 * model ends in undefined, which makes the formation give up instead of entering.
 */
function trialOf(godId: bigint): StorySglzone | undefined {
  const model = q_god.find(ctrl.getGodPicByGodId(godId)?.modelId);
  return model && q_story_sglzone.find(model.q_fire_fb);
}

function enemyOf(trial: StorySglzone): EnemyInfo {
  const enemy = CopyAllProtoManager.Instance.getEnemys(trial.q_mon_info);
  for (const monster of enemy.monsters) {
    // Places in the line-up can be empty. Each monster present takes the trial's level and fire in
    // place of its own.
    if (monster) Object.assign(monster, { level: trial.q_show_lv, reincarnateLv: trial.q_show_godfire });
  }
  return enemy;
}

function backToHero(godId: bigint, isWon: boolean): void {
  const god = ctrl.getGodPicByGodId(godId);
  // A hero that is no longer among the player's records opens neither the panel nor a dialog.
  if (!god) return;
  ctrl.lastIndex = 0;
  ctrl.godCardsData = [];
  openGodInfoPanel(GodIntroduceParam.getGodCardsParam(IntroduceType.ownGod, god.modelId, godId));
  // A win leads to the dialog of divine fire, a loss back to the invitation for another try.
  ctrl.getGodInfo(godId, isWon ? openGodFireDlg : openGodFireCopyDlg);
}
