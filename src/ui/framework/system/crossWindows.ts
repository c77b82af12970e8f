/*
 * Fulfils an interface of the data nodes with the windows of the UI, so that callers there need
 * only name a player or a page. The methods add the fixed settings and hand everything on to the
 * shared openers, keeping no state.
 */
import type { CrossWindows } from '../../../data/nodes/arenas/crossWindows';
import { RobotKind } from '../../../data/nodes/player/robots';
import { lang } from '../../../framework/utils/lang';
import { alert } from '../alerts';
import { openPage } from '../openPage';
import { PageUIType } from '../pageUIType';
import { CheckPlayer, PlayerInfoParam, ShowPlayerInfoDlg } from '../utils/playerLookup';
import { openExRankReportDlg, openLadderReportDlg } from '../utils/uiOpeners';

const CONFIRMED = 2;
const FROM_CROSS_ARENA = 4;
const FROM_EXTRA_RANK = 3;

export const crossWindows: CrossWindows = {
  openLadderReportDlg,
  openExRankReportDlg,
  // Only the answer 2 runs `onConfirmed`; with another answer nothing happens, and the caller
  // isn't told.
  askToConfirm: (text, onConfirmed) =>
    alert(text, answer => answer === CONFIRMED && onConfirmed(), null, lang('sure'), lang('cancel')),
  openCrossPage: (type, tab) =>
    openPage(type, tab, { isCloseAndOpenOtherPage: true, closeAndOpenPageType: PageUIType.crossSports }),
  showCrossArenaPlayer(data) {
    const param = new PlayerInfoParam(data.playerInfo.playerId, data.playerInfo.serverId);
    const shown = {
      showTroy: true,
      showTab: true,
      showBtn: false,
      skipRobot: true,
      rTitle: lang('deftroop'),
    };
    // Writes onto `param` itself, so the ids from its constructor and these settings travel in one
    // object.
    ShowPlayerInfoDlg(Object.assign(param, shown, { data, reqType: FROM_CROSS_ARENA }));
  },
  showExtraRankPlayer: (roleId, serverId, entry, withTroops) =>
    CheckPlayer(
      roleId,
      FROM_EXTRA_RANK,
      entry,
      0,
      serverId,
      false,
      null,
      RobotKind.extraRank,
      withTroops,
      lang('deftroop'),
    ),
};
