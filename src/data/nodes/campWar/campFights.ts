/*
 * Sends an attack on a city's troop to the server, plays the recorded fight and then shows its
 * result. The target and the server's end panel travel with the replay as its context, so the
 * result is built from the attack it belongs to. The panel of the war's end is kept in one field,
 * which showEnd fills and _checkEndVo shows and empties. That check is reached from showEnd, at
 * once or through the announcement, and from the callback of the result dialog, so whichever comes
 * first shows the panel and the others find nothing.
 */
import { announce } from '../../../core/announcements';
import { closerOf } from '../../../core/dialogs';
import { fights } from '../../../core/fights';
import { askServer } from '../../../core/orders';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import * as wire from '../../../protocol/campWar';
import { CopyTypeName } from '../../config/copyTypeName';
import { VideoFightUtil } from '../../replays/videoFightUtil';
import { END_PANELS, recordIdOf } from '../../zoneFights/endPanels';
import { ReplayRoad, type Watched } from '../../zoneFights/replayRoad';
import { showResultDialog, warResult } from '../../zoneFights/warResult';
import { RoleInfo } from '../society/roleInfo';
import { CampEvents } from './campEvents';
import type { CampCity } from './campRecords';

interface Attack {
  readonly target: RoleInfo | undefined;
  readonly panel: unknown;
}

/** The attacks of the camp war, from the request to the result, and the war's end, which waits for them. */
export class CampFights {
  /**
   * Set while the war's end is still to be shown. A later panel replaces one that is still
   * waiting.
   */
  private endPanel: wire.ResCrossSvsEndPanelInfoMsg | undefined;

  private readonly replays = new ReplayRoad<Attack>({
    play(handler, args) {
      MsgDispatcher.Instance.sendEvent(CampEvents.MSG_UPDATE_IS_ENTER_FIGHT);
      handler.onPlayFightVideoSVS(args);
    },
    flags: () => ({ showsLoading: false, canLeave: false }),
    showResult: watched => this.onPlayVideoFinish(watched),
  });

  /**
   * Guards are searched before encamped teams. If the troop is in neither list, the request still
   * goes out, but the target stays undefined and the result dialog gets no data for comparing the
   * two sides.
   */
  reqEnterFight(city: CampCity, troopId: bigint): void {
    const enemy = [...city.guardTroops, ...city.encampTeams].find(({ id }) => id === troopId);
    const target = enemy && roleOfFighter(enemy.playerInfo);
    const request = new wire.ReqCrossSvsAttackMsg({ cityId: city.id, troopId });
    const leaveCity = closerOf(DialogWindowType.CampCityChallengeDlg);
    askServer(this, request, END_PANELS, panel => {
      leaveCity();
      this.replays.showFight(recordIdOf(panel), { target, panel }, isSkipped());
    });
  }

  /** The war is over. The player hears it when he has seen his fight out, be it in this war or elsewhere. */
  showEnd(panel: wire.ResCrossSvsEndPanelInfoMsg): void {
    this.endPanel = panel;
    // The panel opens directly only when no fight or result is in progress and the camp war page
    // is open. In any other case it is queued as news, and the field may be empty again by the
    // time its turn comes.
    const isFighting = fights.center?.tempFight || services.uiSystem.inCopyResuiting;
    if (!isFighting && services.uiSystem.hasOpeningPage(PageUIType.campWar)) this._checkEndVo();
    else announce('news', () => this._checkEndVo(), DialogWindowType.CampFinalsResult);
  }

  _clearEndVo(): void {
    this.endPanel = undefined;
  }

  private _checkEndVo(): void {
    if (this.endPanel)
      services.openDialog(DialogWindowType.CampFinalsResult, { args: this.endPanel, isModal: true });
    this._clearEndVo();
  }

  private onPlayVideoFinish({ recordId, record, context: { target, panel } }: Watched<Attack>): void {
    const others = target && {
      recordId,
      EUIWnd: DialogWindowType.WarResultHurtRcdWind,
      self: services.data.CharactorInfo,
      target,
    };
    // Without a record there are no injuries to count, so the dialog is given null instead.
    const damage = record ? VideoFightUtil.getInjureRecordsFromVideo(record) : null;
    showResultDialog(warResult(CopyTypeName.copyCampArena, panel, damage, others), () => {
      // A skipped fight has left the page open, unless its replay was watched after all.
      if (!services.uiSystem.hasOpeningPage(PageUIType.campWar))
        services.sendUIMsg(UIMsgType.openPage, PageUIType.campWar);
      // Comes after the page has been asked to open, so that the war's end follows the player's
      // own result.
      this._checkEndVo();
    });
  }
}

const isSkipped = () => services.data.arenaSeasonNode.GetFightSkipFlg(CopyTypeName.copyCampArena) === 1;

/**
 * Copies a fighter into a fresh RoleInfo under that class's field names, which differ in places:
 * truncheonLv becomes officeRank, and officeMarkCnt becomes totalMarkLv.
 */
export function roleOfFighter(info: wire.CrossSvsPlayerInfo): RoleInfo {
  const role = new RoleInfo();
  role.write({
    id: info.playerId,
    name: info.playerName,
    level: info.level,
    avatarid: info.avatarId,
    avatarFrameMid: info.avFrameId,
    officeRank: info.truncheonLv,
    totalMarkLv: info.officeMarkCnt,
    titleId: info.titleId,
    viptype: info.vipLv,
    vipShowState: info.vipShowState,
    guildName: info.guildName,
    guildBadge: info.guildBadgeId,
    fightPower: info.totalfightPower,
  });
  return role;
}
