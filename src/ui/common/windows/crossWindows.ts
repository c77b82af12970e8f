/*
 * Fills the `CrossWindows` interface, which is declared beside the data and imported here only as
 * a type. Some members are openers passed on unchanged; the others add button texts or the
 * settings of a player's card.
 */
import type { CrossWindows } from '../../../data/nodes/arenas/crossWindows';
import { RobotKind } from '../../../data/nodes/player/robots';
import { lang } from '../../../framework/utils/lang';
import { alert } from '../../framework/alerts';
import { openPage } from '../../framework/openPage';
import { CheckPlayer, PlayerInfoParam, ShowPlayerInfoDlg } from '../../framework/utils/playerLookup';
import { openExRankReportDlg, openLadderReportDlg } from '../../framework/utils/uiOpeners';
import { ifConfirmed } from '../askFirst';

/**
 * These two numbers travel differently: this one goes into the card's `reqType`, the next is the
 * second argument of `CheckPlayer`, whose own `reqType` is a `RobotKind`.
 */
const FROM_CROSS_ARENA = 4;
const FROM_EXTRA_RANK = 3;

export const crossWindows: CrossWindows = {
  openLadderReportDlg,
  openExRankReportDlg,
  askToConfirm: (text, onConfirmed) =>
    alert(text, ifConfirmed(onConfirmed), { okTitle: lang('sure'), cancelTitle: lang('cancel') }),
  openCrossPage: openPage,
  showCrossArenaPlayer(data) {
    const param = new PlayerInfoParam(data.playerInfo.playerId, data.playerInfo.serverId);
    const shown = {
      showTroy: true,
      showTab: true,
      showBtn: false,
      skipRobot: true,
      rTitle: lang('deftroop'),
    };
    // `Object.assign` writes into `param` and returns it, so the dialog gets the `PlayerInfoParam`
    // instance itself and not a plain copy without its prototype.
    ShowPlayerInfoDlg(Object.assign(param, shown, { data, reqType: FROM_CROSS_ARENA }));
  },
  // Only the ids and the entry are at hand here, so it goes through `CheckPlayer`. The tab is
  // shown only if the caller asks for troops.
  showExtraRankPlayer: (roleId, serverId, entry, withTroops) =>
    CheckPlayer(roleId, FROM_EXTRA_RANK, {
      record: entry,
      serverId,
      showBtn: false,
      reqType: RobotKind.extraRank,
      showTab: withTroops,
      rTitle: lang('deftroop'),
    }),
};
