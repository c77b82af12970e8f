/*
 * Runs the instruments over the map. A showing registers the listeners, draws what the model
 * knows, asks for warnings and lessons, and waits for the season, after which the map is loaded or
 * a fall is told. Messages and a loop of one second then redraw from the shared model. Results
 * take a longer way: their type is noted, the rankings are asked for, and the dialogs open when
 * both rankings have come. What a showing starts, its removal must stop, since the same object can
 * be shown again.
 */
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { onceTold } from '../../../core/whenTold';
import { CastleState, RankFlag, Stage, transferFrom } from '../../../data/config/battleRoyale/rules';
import { TASK_LESSON } from '../../../data/config/battleRoyale/tables';
import type { BattleRoyaleLog } from '../../../data/nodes/battleRoyale/log';
import { InfoEvent, MapEvent } from '../../../data/nodes/battleRoyale/mapEvent';
import { ResState } from '../../../data/nodes/battleRoyale/myCastleInfo';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang, langList } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { millisecondToTimeStr, secondToTimeStr, toDateTime } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/battleRoyale';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { openRoyaleLobby } from '../../common/battleRoyale/entry';
import { onPress } from '../../framework/buttonEffects';
import { openDialog } from '../../framework/openDialog';
import { setBrowsScreenBottom, setBrowsScreenLeft, setBrowsScreenRight } from '../../framework/utils/placing';
import { SetProcessRect } from '../../framework/utils/styling';
import { BattleRoyaleUtils } from './battleRoyaleUtils';
import { BattleRoyaleGuideMgr } from './guide/guideMgr';
import { BroadcastComp } from './headUp/broadcastComp';
import { ChatHandler } from './headUp/chatHandler';
import { LeftLog } from './headUp/leftLog';
import { MiniScene } from './headUp/miniScene';
import { PageDown } from './headUp/pageDown';
import { ResourceEffect } from './headUp/resourceEffect';
import { TaskCom } from './headUp/taskCom';
import { TopLogTips } from './headUp/topLogTips';
import { royaleData, royaleReq } from './map/mapUtils';
import type { BattleRoyaleScene } from './map/scene';
import type { ViewOf } from './map/views';
import { Menu, MenuInfo } from './menu';

const { DEEP_GREEN, DEEP_RED, ORANGE } = GlobalConst;
/**
 * In milliseconds, as is the stay of the second log below, which comes to two minutes.
 */
const RESYNC_DELAY = 1000;
const BUTTON_MARGIN = 18;
const SECOND_LOG_STAY = 120_000;
const CHAMPIONS = 3;
/**
 * The numbers are indexes into `menuEntries`, and the titles in the language list follow the same
 * order, so a new entry has to go to the same place in all three.
 */
const MenuKey = { situation: 0, records: 1, gains: 2, ranks: 3, rewards: 4 };

/** By `MenuKey`. */
const menuEntries: readonly (readonly [icon: string, open: () => void])[] = [
  ['cs_icon_zk', () => openDialog(Type.BattleRoyaleSituationDlg)],
  ['cs_icon_jl', BattleRoyaleUtils.openRecordDlg],
  ['cs_icon_zy', () => openDialog(Type.BattleRoyaleGainDlg)],
  ['cs_icon_grpm', openRanks],
  ['cs_icon_jiangli', () => BattleRoyaleUtils.openRewardDlg(0)],
];

type ResultDialog = typeof Type.BattleRoyaleResultDlg | typeof Type.BattleRoyaleResult2Dlg;

/** The instruments that lie over the map. */
export class BattleRoyalePage {
  private readonly hub = MsgDispatcher.Instance;
  private readonly m_menu: Menu;
  private readonly guide = BattleRoyaleGuideMgr.Instance;
  private readonly m_broadcast = new BroadcastComp();
  private readonly m_topLogTip = new TopLogTips();
  private readonly m_resEffect: ResourceEffect;
  private readonly m_leftLog: LeftLog;
  private readonly m_leftLog2: LeftLog;
  private readonly m_down: PageDown;
  private readonly m_chat: ChatHandler;
  private readonly m_task: TaskCom;
  private readonly m_miniScene: MiniScene;
  /**
   * Set when a result is asked for, not when it opens, so that a second notice of elimination in
   * the same showing asks for nothing. The champion's result sets it too, but opens without
   * looking at it.
   */
  private m_isDisplayedResult = false;
  /** The results that open when the rankings have come. */
  private readonly awaitedResults = new Set<ResultDialog>();
  /** Stands for the showing that lasts: answers to the questions of another are dropped. */
  private showing?: object;
  /**
   * Calls off the waiting for the season. Until the first showing there is nothing to call off, so
   * it does nothing.
   */
  private endWait = () => {};

  /** What the model and the map raise. */
  private readonly events: Readonly<Record<string, (...args: never[]) => void>> = {
    [InfoEvent.BR_LOG_MSG]: (log: BattleRoyaleLog) => this.m_leftLog.onPushLog(log),
    [InfoEvent.BR_LOG2_MSG]: (log: BattleRoyaleLog) => this.m_leftLog2.onPushLog(log),
    [InfoEvent.BR_LOG_TIPS_MSG]: (log: BattleRoyaleLog) => this.m_topLogTip.onPushLog(log),
    [InfoEvent.BR_BROADCAST_MSG]: (text: string) => this.m_broadcast.performDisplay(text),
    [InfoEvent.BR_RES_EFFECT_MSG]: (change: number) => this.m_resEffect.play(change),
    [MapEvent.RESET_GUIDE_CHECK]: this._resetGuide,
    [MapEvent.GUIDE_CLICK]: (click: number) => this.guide.trigGuide(click),
    [InfoEvent.BR_WARMING_EFFECT_MSG]: this._playWarming,
    [InfoEvent.BR_NEW_FIGHT_RECORD_RP_MSG]: this._setMenu,
    [InfoEvent.BR_ADD_BUFF_RP_MSG]: this._setMenu,
    [InfoEvent.BR_ADD_DEL_CASTLE_MSG]: this._setStage,
    [MapEvent.DELETE_CITY]: this._setStage,
    [MapEvent.CLICK_NANO_MAP]: this._onMiniMap,
    [Message.STAGE_RESIZE]: this._resize,
  };

  constructor(
    readonly view: ViewOf<'BattleRoyalePage'>,
    private readonly scene: BattleRoyaleScene,
  ) {
    view.m_miniMap.m_map.url = `${ResPath.BattleRoyaleUrl}cs_sys_map.png`;
    scene.nanoMap.initUI(view.m_miniMap);
    onPress(view.m_stage, () => this._onStage());
    onPress(view.m_location, () => this._onLocation());
    onPress(view.m_warning, openWarnings);

    this.m_broadcast.setParent(view.m_news, 0);
    this.m_topLogTip.setParent(view);
    this.m_resEffect = new ResourceEffect(view.m_purpleCrystal);
    this.m_leftLog = new LeftLog(view.m_leftLog);
    this.m_leftLog2 = new LeftLog(view.m_leftLog2);
    this.m_leftLog2.setDelay(SECOND_LOG_STAY);
    // Its lines stay so long that they would cover the map.
    view.m_leftLog2.clip = true;
    this.m_down = new PageDown(view.m_downPanel);
    this.m_chat = new ChatHandler(view, view.m_downPanel);
    this.m_task = new TaskCom(view.m_task);
    // One object with two holders: the page shows and removes it, and the scene reaches it through
    // `miniFight`.
    this.m_miniScene = scene.miniFight = new MiniScene(view.m_miniScene);
    // The guide is shared and outlives this page, so `dispose` has to take the page back from it.
    this.guide.setPage(this, scene);

    const titles = langList('royaleMapMenu');
    this.m_menu = new Menu(view.m_menu);
    this.m_menu.setMenu(
      menuEntries.map(([icon], key) => new MenuInfo(key, BattleRoyaleUtils.atlasUrl + icon, titles[key])),
    );
    // The key, not the position of the button, finds the entry, as it was given out from the index
    // in `menuEntries`.
    this.m_menu.addOnClick((_index, { key }) => menuEntries[key][1]());
  }

  getChatWnd() {
    return this.m_chat.window;
  }

  onDisplay(): void {
    const { hub } = this;
    const data = royaleData();
    // A new object for each showing. `loadMap` compares by identity, so an answer to a question
    // from an earlier showing is dropped even if the page is being shown again by then.
    this.showing = {};
    BattleRoyaleUtils.openJoinTips();
    this.m_isDisplayedResult = false;
    this.awaitedResults.clear();
    for (const part of [this.m_task, this.m_chat, this.m_down, this.m_miniScene]) part.onDisplay();
    data.setEnterRp(false);

    // Every net listener is registered under this page, which lets `onRemove` take them all off
    // with one call.
    hub.addNetListen(this, this._setCommon, wire.ResBRMyCastleInfoMsg, wire.NotifyBRCastleInfoChangeMsg);
    hub.addNetListen(this, this._stageChange, wire.NotifyBRStageMsg);
    hub.addNetListen(this, this._checkResult, wire.NotifyBeenEliminateMsg);
    hub.addNetListen(this, this._showChampion, wire.NotifyTopOneMsg);
    hub.addNetListen(this, this.onRanking, wire.ResBRRankMsg);
    hub.addNetListen(this, this._setWarn, wire.ResAttackWarningMsg, wire.NotifyAttackWarningMsg);
    hub.addNetListen(this, this._startGuide, wire.ResBRGuideInfoMsg);
    hub.addNetListen(this, this._refreshMap, ResMyPlayerInfoMsg);
    for (const [event, handler] of Object.entries(this.events)) hub.addListener(event, this, handler);

    // Draws at once from what the model holds, and starts the loop of one second. The answers to
    // the requests below bring redraws of their own.
    this._setCommon();
    royaleReq().reqAttackWarning();
    royaleReq().reqBRGuideInfo();
    this._resize();
    this.endWait = onceTold(wire.ResBRSeasonInfoMsg, () => this.onSeason());
  }

  /** What the player finds on his arrival follows from the season, which the server may still be telling. */
  private onSeason(): void {
    const { season, mapInfo } = royaleData();
    if (!season.isStageBegin) BattleRoyaleUtils.openProcessDlg();
    // A link, or the way back from another page, opens the map without having asked for it.
    if (season.isStageBegin && !mapInfo.hasView) this.loadMap();
    else this.tellFall();
  }

  /**
   * The counterpart of `onDisplay`. With `showing` emptied first, answers still on their way to
   * `loadMap` lead to nothing, and with the wait, the listeners and the timers gone nothing
   * redraws a page that is no longer seen.
   */
  onRemove(): void {
    this.showing = undefined;
    this.endWait();
    this.m_task.onRemove();
    this.m_chat.onRemove();
    this.m_down.onRemvoe();
    this.m_broadcast.clear();
    this.m_topLogTip.clear();
    this.m_miniScene.onRemove();
    this.m_resEffect.stop();
    this.hub.removeNetListen(this);
    // The handlers are kept in one table so that the functions taken off here are the same objects
    // that were added.
    for (const [event, handler] of Object.entries(this.events)) this.hub.removeListener(event, this, handler);
    // Ends the loop of `_setCd` and also a resynchronisation that is still waiting. `_setCommon`
    // finds no loop at the next showing and starts it again.
    clock.clearAll(this);
    royaleData().clearData();
    royaleData().rankInfo.init();
    this.guide.removeCheck();
    this.guide.removeGuide();
  }

  /**
   * For good, unlike `onRemove`: ends the parts that the constructor made and that last from one
   * showing to the next.
   */
  dispose(): void {
    this.m_leftLog.dispose();
    this.m_leftLog2.dispose();
    this.m_broadcast.destroy();
    this.m_chat.dispose();
    this.guide.forgetPage(this);
  }

  /** A lesson may have begun before the server told which ones the player knows. */
  private _startGuide(): void {
    this.guide.removeGuide();
    this._resetGuide();
  }

  /**
   * Called without a kind when lessons are told or the stage changes, and with that of the task
   * lesson when the screen is resized.
   */
  private _resetGuide(kind?: number): void {
    this.guide.resetGuide(kind);
  }

  /**
   * The redraw that messages about the castle, the stage and a result have in common. Since it
   * runs so often, it looks whether the loop is there already before it starts one.
   */
  private _setCommon(): void {
    this._purpleCrystal();
    this._setStage();
    this._setMenu();
    this._setCd();
    if (!clock.has(this, this._setCd)) clock.loop(1000, this, this._setCd);
  }

  /**
   * The bar belongs to a standing castle. The button beside it is also there while a castle can
   * still be founded, because `_onLocation` serves both cases.
   */
  private _purpleCrystal(): void {
    const { myCastle, isCanCreateBase } = royaleData();
    const bar = this.view.m_purpleCrystal;
    const transfer = transferFrom(myCastle.pos);
    bar.visible = myCastle.getState() === CastleState.standing;
    this.view.m_location.visible = bar.visible || isCanCreateBase;
    // Where no transfer belongs to the castle's place there is no cost to draw, and the bar keeps
    // its former contents.
    if (!transfer) return;
    const { q_need_resources: cost, q_progress_bar: full } = transfer;
    // The arrow marks the cost on the bar: with a cost of 30, a full bar of 120 and a width of 200
    // it stands 30 / 120 * 200 = 50 to the right of the bar's start.
    bar.m_arrow.x = bar.m_fg.x + (cost / full) * bar.m_fg.width;
    bar.m_icon.url = BattleRoyaleUtils.purpleIcon;
    bar.m_num.html = `${warpColorStr(DEEP_GREEN, myCastle.getResource())}/${full}`;
    SetProcessRect(bar.m_fg, myCastle.getResource(), full);
  }

  private _setCd(): void {
    const { season } = royaleData();
    // Both branches must give seconds. The time until the season begins comes in milliseconds and
    // is divided, the progress of a stage is taken as it is.
    const seconds = season.isStageBegin ? season.getProgressTime() : season.getBeginSeasonCd() / 1000;
    // A countdown that has run out stays at zero until the server tells something new, and without
    // a season the field is empty.
    this.view.m_stage.m_cd.m_title.text = season.hasSeason ? toDateTime(Math.max(seconds, 0)) : '';
    this.view.m_purpleCrystal.m_cdDesc.html = _getResDesc();
    // Drawn with every tick as well as on messages, so that a change in the model that no message
    // announced is seen within a second.
    this._setWarn();
    const warning = getWarning();
    this.view.m_tips.visible = !!warning;
    this.view.m_tips.m_title.ubb = warning;
  }

  /**
   * The name has three cases: the stage while one is running, a word that it comes soon when a
   * season is known but has not begun, and nothing without a season. The count of castles and
   * guilds stays empty until the view of the map has come.
   */
  private _setStage(): void {
    const { season, mapInfo } = royaleData();
    const { m_name, m_sides } = this.view.m_stage;
    const soon = season.hasSeason ? lang('royaleSoon') : '';
    m_name.text = season.isStageBegin ? lang('royaleStage', season.getBigStageId()) : soon;
    m_sides.text = mapInfo.hasView
      ? lang('royaleSides', mapInfo.mapCastle.size, mapInfo.getGuildCount())
      : '';
  }

  private _setMenu(): void {
    this.m_menu.updateRp(MenuKey.records, royaleData().m_newFightRecordRp);
    this.m_menu.updateRp(MenuKey.gains, royaleData().m_addBuffRp);
  }

  /**
   * Attacks under way or a castle left open show the button. `openWarnings` picks the window from
   * the same list of attacks, which goes before the open castle.
   */
  private _setWarn(): void {
    const { attackwarnings, myCastle } = royaleData();
    this.view.m_warning.visible = attackwarnings.length > 0 || myCastle.isLeftOpen;
  }

  private _playWarming(): void {
    this.view.m_warmingEff.m_t0.play();
  }

  /**
   * Runs at each showing as well as on a change of size, since the screen may have changed while
   * the page was away.
   */
  private _resize(): void {
    const { view } = this;
    for (const button of [view.m_location, view.m_warning]) setBrowsScreenLeft(button, BUTTON_MARGIN);
    for (const part of [view.m_leftLog, view.m_leftLog2, view.m_task]) setBrowsScreenLeft(part);
    for (const part of [view.m_stage, view.m_menu, view.m_miniMap]) setBrowsScreenRight(part);
    setBrowsScreenBottom(view.m_downPanel);
    // The effect has to fill the whole window although the page is set off from its corner. An
    // offset of 30 gives a place of -30, and the two cancel out.
    view.m_warmingEff.setPosition(-ScreenConfig.UIPosX, -ScreenConfig.UIPosY);
    view.m_warmingEff.setSize(ScreenConfig.WINDOW_WIDTH, ScreenConfig.WINDOW_HIGHT);
    // What a lesson points at, also that of a task, stands elsewhere now.
    this._resetGuide(TASK_LESSON);
  }

  private _onStage(): void {
    openDialog(Type.BattleRoyaleStageDlg);
  }

  /** Who has no castle yet is told how to get one. */
  private _onLocation(): void {
    const { myCastle } = royaleData();
    if (myCastle.getState() === CastleState.standing)
      MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, myCastle.pos.x, myCastle.pos.y);
    else openDialog(Type.BattleRoyaleCreateDlg);
  }

  private _onMiniMap(): void {
    openDialog(Type.BattleRoyaleMiniMapDlg);
  }

  private _stageChange({ stageMId }: wire.NotifyBRStageMsg): void {
    this._setCommon();
    // What a lesson points at may be closed now.
    this.guide.removeGuide();
    this._resetGuide();
    // A page that was opened before play has no view yet, so the first notice of a stage after the
    // opening one fetches it. With a view at hand no reload is needed.
    if (stageMId > Stage.opening && !royaleData().mapInfo.hasView) this.loadMap();
    if (stageMId === Stage.announced) this.endSeason();
  }

  /** A result that is open leads to the lobby by itself. */
  private endSeason(): void {
    // Who still stands at the end is shown his result here, while those who fell were shown theirs
    // at the fall. Anyone else goes to the lobby at once, but not while a result is awaited or
    // open, as that would take it from him.
    if (royaleData().myCastle.getState() === CastleState.standing) this._checkResult();
    else if (!this.awaitedResults.size && !isResultOpen()) openRoyaleLobby();
  }

  /** The castle may have fallen while the player was elsewhere. */
  private tellFall(): void {
    const { m_outFlg: falls, myCastle } = royaleData();
    // A noted fall counts only while the castle is still out, so one that has been founded anew
    // brings up no old result.
    if (falls.length && myCastle.getState() === CastleState.out) this._checkResult();
  }

  /**
   * Opens the player's own result at most once in a showing. The redraw is done in either case, as
   * the notice has changed what the instruments tell.
   */
  private _checkResult(): void {
    this._setCommon();
    if (!this.m_isDisplayedResult) this.openResult(Type.BattleRoyaleResultDlg);
  }

  private _showChampion(): void {
    this.openResult(Type.BattleRoyaleResult2Dlg);
  }

  /** The notices tell no places, so the rankings are asked for first. */
  private openResult(type: ResultDialog): void {
    // Nothing opens yet: the type is only noted, and `onRanking` opens it later. As the types form
    // a set, asking twice for the same one still opens one dialog.
    this.m_isDisplayedResult = true;
    this.awaitedResults.add(type);
    this.askPlaces();
  }

  private askPlaces(): void {
    // Without this the rankings fetched earlier would count as told, and `onRanking` would open
    // the result with old places after the first of the two answers.
    royaleData().rankInfo.init();
    for (const flag of [RankFlag.score, RankFlag.guilds]) royaleReq().reqBRRRank(flag, 1, CHAMPIONS);
  }

  /**
   * Hears every page of a ranking, also those that another dialog asked for. With no result
   * awaited the loop has nothing to open.
   */
  private onRanking(): void {
    const { rankInfo } = royaleData();
    // A page of the one that was asked for earlier may come before the other.
    if (!rankInfo.hasTold(RankFlag.score) || !rankInfo.hasTold(RankFlag.guilds)) return;
    // 0 tells the dialog that the player has no place in the ranking.
    const place = rankInfo.getMyPersonalRank(RankFlag.score)?.rank ?? 0;
    for (const type of this.awaitedResults)
      openDialog(type, [place, rankInfo.getMyGuildRankIndex(RankFlag.guilds)]);
    // Otherwise the next ranking to arrive would open the same dialogs again.
    this.awaitedResults.clear();
  }

  /** The season may have ended while the connection was lost. */
  private _refreshMap(): void {
    // The player's own data arriving during a showing is taken for a new connection. The season is
    // asked for first and judged a second later, because until its answer comes the model may
    // still hold the stage from before the loss.
    royaleReq().reqBRRSeason();
    clock.once(RESYNC_DELAY, this, () => {
      const { season, mapInfo } = royaleData();
      const hasEnded = season.getStageId() === Stage.announced && mapInfo.hasView;
      if (!hasEnded) this.loadMap();
      else if (this.awaitedResults.size) this.askPlaces();
      else this.endSeason();
    });
  }

  /**
   * Asks for the view and the own castle, and draws the map anew. The player goes on looking where he looked, unless
   * his castle was unknown until now.
   */
  private loadMap(): void {
    // Kept before anything is asked, to be compared when the answers come.
    const { showing } = this;
    const { myCastle } = royaleData();
    // Has to be read now, as the answers below change the model.
    const knewHome = !!myCastle.getMapMyCastle();
    // Wraps a step so that it runs only if the showing that asked for it still lasts.
    const whileShown = (step: () => void) => () => this.showing === showing && step();
    const redraw = () => {
      royaleReq().reqBRGuideInfo();
      royaleReq().reqAttackWarning();
      // The answer to what a result asks may have been lost with the connection.
      if (this.awaitedResults.size) this.askPlaces();
      else this.tellFall();
      BattleRoyaleUtils.openJoinTips();
      // The place in the middle of the screen must be read before the scene is taken down and
      // built again, since it is gone afterwards.
      const { x, y } = this.scene.screenCentreToTilePos();
      this.scene.onRemove();
      this.scene.onDisplay();
      // With the castle known before, or still unknown, the map returns to the tile that was in
      // the middle. Only when the castle has just become known is that left out, and the scene
      // stays where its own `onDisplay` has put it.
      if (knewHome || !myCastle.getMapMyCastle()) this.hub.sendEvent(MapEvent.LOCATION, x, y);
    };
    // One after the other: the castle is asked for when the view has come, and the map is drawn
    // when both are there. Each step checks the showing anew.
    royaleReq().reqBRView(whileShown(() => royaleReq().reqBRMyCastleInfo(whileShown(redraw))));
  }
}

/** Either window leads to a defence. */
function openWarnings(): void {
  if (royaleData().attackwarnings.length) openDialog(Type.BattleRoyaleWarnDlg);
  else BattleRoyaleUtils.openCityDlg();
}

/** During play the places change, so those that were fetched before are forgotten. */
function openRanks(): void {
  royaleData().rankInfo.init();
  BattleRoyaleUtils.openRankDlg(0);
}

const isResultOpen = () =>
  [Type.BattleRoyaleResultDlg, Type.BattleRoyaleResult2Dlg].some(type =>
    services.uiSystem.hasDialogOpening(type),
  );

/** What the player should see to now. */
function getWarning(): string {
  // The order is the order of urgency: the time left to found a castle, then the hint of the
  // stage, then the undefended castle. An empty text makes `_setCd` hide the tip.
  const data = royaleData();
  if (data.isCanCreateBase) return lang('royaleTimeToFound', secondToTimeStr(data.season.getStageCd()));
  return data.getStageTipsText() || (data.myCastle.isLeftOpen ? lang('royaleUndefended') : '');
}

/**
 * Too little resource and readiness to move have a text each. Any other state counts as waiting
 * and shows the time until the next move, taken in milliseconds.
 */
function _getResDesc(): string {
  const { myCastle } = royaleData();
  const state = myCastle.getResState();
  if (state === ResState.lacking) return warpColorStr(ORANGE, lang('205004'));
  if (state === ResState.ready) return warpColorStr(DEEP_GREEN, lang('205005'));
  return (
    warpColorStr(DEEP_RED, lang('205003')) +
    ResPath.clockHTMLURL +
    millisecondToTimeStr(myCastle.getMoveCityCd())
  );
}
