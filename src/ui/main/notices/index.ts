import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PersonalNoticeMsg } from '../../../protocol/notice';
import { neighbours } from '../../framework/neighbours';
import { openMainTopDropDown } from '../../framework/utils/fundBanners';
import { GameNoticeMgr } from './gameNoticeMgr';
import { TopDropDownCtrl } from './topDropDownCtrl';

// Both are made when somebody first needs them.

let board: GameNoticeMgr | undefined;

neighbours.notices = {
  get isOpenFun() {
    return GameNoticeMgr.isOpenFun;
  },
  showNotice(show) {
    if (show) board = GameNoticeMgr.Inst;
    board?.showNotice(show);
  },
  resizeNotice: () => board?.resizeNotice(),
};
neighbours.topBanners = { addTopInfo: info => TopDropDownCtrl.Inst.addTopInfo(info) };
// The server announces funds among its notices.
MsgDispatcher.Instance.addNetListen(neighbours.topBanners, openMainTopDropDown, PersonalNoticeMsg);
