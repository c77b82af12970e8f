/*
 * Works by being imported: it gives other screens the way to close the news, and passes the
 * server's personal notices on to the fund banners.
 */
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PersonalNoticeMsg } from '../../../protocol/notice';
import { neighbours } from '../../framework/neighbours';
import { openMainTopDropDown } from './fundBanners';
import { GameNoticeMgr } from './gameNoticeMgr';
import { TopDropDownCtrl } from './topDropDownCtrl';

neighbours.closeNotices = GameNoticeMgr.close;
// The server announces funds among its notices.
MsgDispatcher.Instance.addNetListen(TopDropDownCtrl, openMainTopDropDown, PersonalNoticeMsg);
