/*
 * Brings the login screen's news board into the running game and takes it away again. One
 * instance, made when it is first asked for, keeps one board; showing asks for the news, puts the
 * board on the notice layer and gives it its size. Whoever may not read the news has the board
 * removed instead, and a change of the account removes it too.
 */
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { ScreenConfig } from '../../../core/screenConfig';
import { GlobalProto } from '../../../data/config/globalProto';
import { cfg } from '../../../framework/cfg';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { NoticeCtrl } from '../../login/noticeCtrl';

/**
 * The id of the row in the global table that holds the least level, not the level itself.
 */
const LEAST_LEVEL = 1031002;

/**
 * Compared as text, since the setting may come as 0 or '0'. A missing one counts as being in
 * review.
 */
const isInReview = () => String(cfg.auditState) !== '0';

/** The login screen's news, for players in the game. */
export class GameNoticeMgr {
  private static instance?: GameNoticeMgr;
  static get Inst(): GameNoticeMgr {
    return (GameNoticeMgr.instance ??= new GameNoticeMgr());
  }

  // Neither makes a board for a player who has never opened it.
  static readonly close = () => {
    // Asked before the board goes, so that the caller learns whether there was anything to close.
    const wasOpen = !!GameNoticeMgr.instance?.board.View?.isOnStage;
    GameNoticeMgr.instance?.showNotice(false);
    return wasOpen;
  };
  static readonly resize = () => GameNoticeMgr.instance?.resizeNotice();

  private readonly board = NoticeCtrl.create();

  private readonly hide = () => this.showNotice(false);

  /** Whether the player may open them. */
  static get isOpenFun(): boolean {
    const { level } = services.data.CharactorInfo;
    return (
      !isInReview() &&
      Number(cfg.showNoticeIcon) === 1 &&
      level >= GlobalProto.Instance.getValueByNumber(LEAST_LEVEL)
    );
  }

  showNotice(show = true): void {
    if (!show || !GameNoticeMgr.isOpenFun) {
      this.board.onRemove();
      return;
    }
    // The news is asked for at each showing, even if the board is already open.
    this.board.onHttpRequest();
    const { layer_Notice } = DisplayLayerManager.Instance;
    if (!this.board.View?.isOnStage) {
      layer_Notice.show();
      this.board.open(layer_Notice);
      // It is no dialog, which would close by itself.
      MsgDispatcher.Instance.addListenerOnce(Message.CHANGE_ACCOUNT, this, this.hide);
    }
    this.resizeNotice();
  }

  /** Covers the screen below a notch. */
  resizeNotice(): void {
    const { View } = this.board;
    if (!View?.isOnStage) return;
    const { WINDOW_WIDTH, WINDOW_HIGHT, WINDOW_DESIGN_WIDTH, iPhoneXOffset } = ScreenConfig;
    const height = WINDOW_HIGHT + iPhoneXOffset;
    View.setSize(WINDOW_WIDTH, height);
    // With a window 800 wide and a design width of 640, x is -80: the board reaches 80 beyond the
    // design on either side.
    View.setPosition(-(WINDOW_WIDTH - WINDOW_DESIGN_WIDTH) / 2, (height - View.height) / 2);
  }
}
