/*
 * Runs the page of the camp war and ties together its map, its foot panel, its feeds and its
 * buttons. `enterWar` sends the requests, the answers go into the war's data, and the model's
 * events then lead to `refresh` or to one of the smaller redraws, which read that data again.
 * While it is shown, the page borrows the chat's nodes from the main page; `onRemove` has to give
 * them back and tell the server that the player has left. A few fields remember what has already
 * happened, either in this visit or for this account.
 */
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { ResPath } from '../../../core/resPath';
import { running } from '../../../core/running';
import { ScreenConfig } from '../../../core/screenConfig';
import { whenTold } from '../../../core/whenTold';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { whyNoAttack } from '../../../data/nodes/campWar/attackRules';
import { CampArenaModel as Model, Period } from '../../../data/nodes/campWar/campArenaModel';
import { type CampCity, type CampInfo, type CampLog, LogKind } from '../../../data/nodes/campWar/campRecords';
import { CampUtil, campPicture } from '../../../data/nodes/campWar/campUtil';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { secondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import { Window } from '../../../platform/kit/window';
import type { DisplayNode } from '../../../platform/node';
import { ResCrossSvsGetDefendRewardNotifyMsg, ResCrossSvsInfoMsg } from '../../../protocol/campWar';
import { visitShop } from '../../common/visitShop';
import { layout } from '../../framework/layout';
import { neighbours } from '../../framework/neighbours';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { showHappyGetDialog } from '../../framework/utils/rewardWindows';
import { type Borrower, borrowers } from '../../main/mainPageApi';
import { playMapMusic } from '../../main/mapMusic';
import { PagePowerWar } from '../../packages/PagePowerWar';
import { CampComDown } from './campComDown';
import { CampMap } from './campMap';
import { CampLeftLog, SVSPKTip } from './feed';
import { type CampPart, openBuffEvent, war } from './parts';

const View = layout(PagePowerWar, 'CampPage', {
  map: 'm_map',
  camps: 'm_n1',
  smallMap: 'm_n2',
  buttons: 'm_n3',
  feed: 'm_comLeftLog',
  box: 'm_box',
  guardBanner: 'm_kuangAnim',
  streakBanner: 'm_svsPKTip',
  slider: 'm_comDownSlider',
});

/**
 * `id` names the shop to visit, `function` decides whether its button is shown.
 */
const SHOP = { id: 15, function: 1252 } as const;
/**
 * Looked up by the number of the period; one without an entry leaves the label empty.
 */
const PERIOD_TITLES = ['campNextWar', '115201', '115202', '115203'];
/** The widths of what runs along the guards' banner, and how many more of them than fit. */
const Strip = { caution: 112, block: 36, spare: 10 } as const;
/** So long the guards' banner may lie over the cities. They themselves are seen on the map. */
const GUARDS_CALL = 6000;

/** The map of the camp war, and what lies over it. */
export class CampPage extends page(View) implements Borrower {
  /** The war goes on: the player enters it again. */
  override readonly renewal = 'goesOn';
  isShown = false;
  readonly lift = 135;
  readonly hasOwnMusic = true;
  /** Carries the chat, with its icon and ticker, over the page, and over them the panel at the foot. */
  readonly chatWindow = new Window(DisplayLayerManager.Instance.layer_PageUI.sortingOrder + 1);

  private map!: CampMap;
  private m_comDown!: CampComDown;
  private m_comLeftLog!: CampLeftLog;
  private m_sysPKTip!: SVSPKTip;
  /**
   * What was taken from the main page, with its former place among the children, lowest first.
   */
  private borrowed: { node: DisplayNode; index: number }[] = [];
  /**
   * Set when the player leaves for a fight, so that `onRemove` doesn't start the map's music.
   */
  private isEnterFight = false;
  /**
   * Whether the guards' first call has already run in this visit.
   */
  private m_isTrigGuardEvt = false;
  // What happens once for a player. Another account has another model.
  private placedIn: Model | undefined;
  private blessedIn: Model | undefined;

  override initLogic() {
    const { ui } = this;
    this.map = new CampMap(ui.map, ui.smallMap, city => this._onClickCity(city));
    // The panel knows nothing of the map: it reports the chosen city, and the map scrolls there
    // and rings it.
    this.m_comDown = new CampComDown(ui.slider, cityId => this.map.pointOut(cityId));
    this.m_comLeftLog = new CampLeftLog(ui.feed);
    this.m_sysPKTip = new SVSPKTip(ui.streakBanner);
    ui.guardBanner.m_anim.m_content.text = lang('115311');
    this.hideUntilTold(ResCrossSvsInfoMsg, ui.camps, ui.smallMap.m_timePre, ui.smallMap.m_timeLabel);
    ui.camps.rows<CampInfo>((camp, row) => this._renderCamp(camp, row));
    this.click(ui.smallMap, this.announcePeriod);
    this.initButtons();

    for (const event of [
      Model.MSG_UPDATE_INFO,
      Model.MSG_CAMP_BASEINFO,
      Model.MSG_UPDATE_NODE,
      Model.MSG_UPDATE_NODE_PROTECT_TIME,
      Model.MSG_ENCAMP_TEAM,
      Model.MSG_DECAMP_TEAM,
      Model.MSG_SET_PASS_RATIO,
      Model.MSG_UPDATE_MY_TEAMS,
      Model.MSG_UPDATE_PERIOD,
      Model.MSG_UPDATE_GUARD_INFO,
    ])
      this.listen(event, this.refresh);
    // A change of period has two listeners: `refresh` draws what is already known, while this one
    // asks the server for the rest and announces the period.
    this.listen(Model.MSG_UPDATE_PERIOD, this._onNextPeriod);
    this.listen(Model.MSG_UPDATE_GUARD_INFO, this._setKuangAnim);
    this.listen(Model.MSG_NEXT_PERIOD, war().reqCampArenaInfo);
    // The function is handed over rather than its result, because the soonest payment changes as
    // garrisons come and go. Once that time is up, the war's state is asked for again.
    this.whenOver(soonestReward, war().reqCampArenaInfo);
    // Touches only the rows of that city, where a full refresh would redraw the map and both
    // lists.
    this.listen(Model.MSG_UPDATE_REWARD_CD, (city: CampCity) => this.m_comDown.onUpdateRewardCD(city));
    this.listen(Model.MSG_UPDATE_PUSH_LOG, this._onPushLog);
    this.listen(Model.MSG_UPDATE_GET_DEF_REWARD, this.drawRedPoints);
    this.listen(Model.MSG_UPDATE_RED_POINT, this.drawRedPoints);
    this.listen(Model.MSG_UPDATE_TIMER, this._onUpdateTimer);
    this.listen(Model.MSG_UPDATE_IS_ENTER_FIGHT, () => {
      this.isEnterFight = true;
    });
    this.listen(Model.MSG_UPDATE_BUFF_EVENT, this._openBuffEvent);
    // The server forgets who looks on, and nobody has told what happened meanwhile.
    this.listen(Message.RECONNECT_SOCKET, () => this.enterWar());
    // The heroes have rested overnight.
    this.listen(Message.NEW_DAY, () => this.enterWar());
  }

  override onDisplay() {
    // Both flags belong to a single visit, and the page object outlives it.
    this.isEnterFight = this.m_isTrigGuardEvt = false;
    running.process.musicSystem.playMusic('war');
    // The guards may have gone home since the last visit.
    this.ui.guardBanner.visible &&= war().isOnGuard();
    this.borrowChat();
    this.onResize();
    this.enterWar();
    this.m_comDown.initToDown();
    this.ui.buttons.m_n4.visible = funcHasOpen(SHOP.function);
    clock.frameLoop(1, this, this.moveFeeds);
  }

  /**
   * Takes back what `onDisplay` set going: feeds, scrolling and the banner's loop stop, the chat
   * goes home and the server learns that nobody looks on here any more.
   */
  override onRemove() {
    for (const part of [this.m_comLeftLog, this.m_sysPKTip]) part.clear();
    this.map.stop();
    this.ui.guardBanner.m_anim.m_t0.stop();
    this.returnChat();
    war().reqCrossSvsLeave();
    if (!this.isEnterFight) playMapMusic(true);
  }

  override onResize() {
    super.onResize();
    const { map, buttons, feed, smallMap, box, guardBanner, slider } = this.ui;
    const { WINDOW_WIDTH: width, UIPosX } = ScreenConfig;
    for (const wide of [map, guardBanner]) {
      // The page itself starts at `UIPosX` within the window, so the negative offset puts these
      // parts at the window's left edge.
      wide.x = -UIPosX;
      wide.width = width;
    }
    // Both sides follow the map's margin. With a window of 1400, a design width of 1200, a
    // `UIPosX` of 100 and a margin of 50, left is -50 and right is 1250, each 50 inside the
    // window's edges.
    const left = this.map.fitTo(width) - UIPosX;
    const right = ScreenConfig.WINDOW_DESIGN_WIDTH - left;
    buttons.x = feed.x = left;
    smallMap.x = right - smallMap.width;
    box.x = right - box.width - 1;
    slider.y = this.View!.height - slider.height;
    const { m_calition1, m_calition2, m_yellowBlock1, m_yellowBlock2 } = guardBanner.m_anim;
    // At a width of 1400 this gives 13 + 10 = 23 pieces of 112, and below it 39 + 10 = 49 blocks
    // of 36. Rounding up fills the last gap, and the spare ones keep the strip filled while it
    // moves.
    for (const strip of [m_calition1, m_calition2])
      strip.numItems = Math.ceil(width / Strip.caution) + Strip.spare;
    for (const strip of [m_yellowBlock1, m_yellowBlock2])
      strip.numItems = Math.ceil(width / Strip.block) + Strip.spare;
  }

  /**
   * Redraws everything from the war's data. It runs for many events, so it may not change anything
   * that the player has set, such as where the map is scrolled to; only the first placing does
   * that.
   */
  override refresh() {
    const data = war().getData();
    const home = war().getMyCampInfo()?.getHeartNode();
    this.ui.camps.items = data.campInfos;
    this.map.refresh();
    this.m_comDown.display();
    this._refreshPeriodLessTime();
    this.drawRedPoints();
    // The map is centred on the player's camp once for each model. While his camp is still unknown
    // nothing is marked, so a later refresh gets its turn.
    if (!home || this.placedIn === data) return;
    this.placedIn = data;
    this.map._moveCampToCenter(home.id);
  }

  private initButtons() {
    const { buttons, box } = this.ui;
    const titles = langList('campButtons');
    const ways = [
      [buttons.m_n1, 'slz_sjjf', () => openDialog(Type.CampSituationDlg)],
      [buttons.m_n2, 'slz_sr3', () => openDialog(Type.CampRewardDlg)],
      [buttons.m_n3, 'slz_icon_log', () => openDialog(Type.CampJournalDlg)],
      [buttons.m_n4, 'slz_icon_shop', openShop],
      [box, 'slz_box', () => whenTold(ResCrossSvsGetDefendRewardNotifyMsg, () => this._onBox())],
    ] as const;
    // Titles are matched by position, so the order of `ways` and that of the words under
    // `campButtons` have to agree.
    for (const [i, [button, icon, open]] of ways.entries()) {
      button.m_icon.url = campPicture(icon);
      button.m_title.text = titles[i];
      this.click(button, open);
    }
  }

  /**
   * Asks for the whole state and enters as an onlooker. It only sends: the answers come back
   * through the listeners set in `initLogic`. Besides `onDisplay`, a new period, a new day and a
   * restored connection call it.
   */
  private enterWar() {
    const node = war();
    // The arenas' hall asks as well, but links lead here without it.
    node.reqCampArenaInfo();
    node.reqAllMyEncampTeams();
    node.reqCrossSvsGetGodPhysical();
    node.reqGetGodPhysicalCnt();
    node.reqCrossSvsEnter();
    node.reqAttackAttributes();
    node.reqDefendAttributes();
    node.reqBuffEvent();
    node.reqGetGuardCityInfos();
  }

  private _onClickCity(city: CampCity) {
    this.playBtnSound();
    // Until then nobody knows whose city it is.
    whenTold(ResCrossSvsInfoMsg, () => {
      // No refusal means that the city may be attacked. Otherwise the reason carries either the id
      // of a prompt or the key of a tip, and each has its own way of being shown.
      const refusal = whyNoAttack(city, war().front);
      if (!refusal) openDialog(Type.CampCityChallengeDlg, [city]);
      else if ('prompt' in refusal) PromptProtoMgr.ShowText(refusal.prompt);
      else services.floatTip(lang(refusal.tip));
    });
  }

  private _onBox() {
    // Only a state of 1 means that there is something to fetch, the same test that lights the box
    // in `drawRedPoints`.
    if (war().getData().boxState !== 1) services.floatTip(lang('campBoxEmpty'));
    else
      war().reqDefendReward(({ items }) => {
        // The answer may hold nothing, and then no empty window opens.
        if (items.length) showHappyGetDialog(items);
      });
  }

  private _renderCamp({ camp, serverName, nodeNum, killNum }: CampInfo, row: CampPart<'TopCamp'>) {
    row.m_you.selectedIndex = Number(camp === war().getMyCampId());
    row.m_icon.url = ResPath.getCampIcon(camp);
    row.m_name.text = `${CampUtil.getCampName(camp)} ${serverName}`;
    row.m_cities.text = `${nodeNum}`;
    row.m_kills.text = `${killNum}`;
    this.click(row, () => openDialog(Type.CampSimpleDlg));
  }

  private drawRedPoints() {
    const { box, buttons } = this.ui;
    box.m_rp.visible = box.m_glow.visible = war().getData().boxState === 1;
    buttons.m_n2.m_rp.visible = war().getTaskRp();
  }

  // time and events

  private _onUpdateTimer() {
    this._refreshPeriodLessTime();
    this.map.refreshTime();
  }

  private _refreshPeriodLessTime() {
    const { m_timePre, m_timeLabel } = this.ui.smallMap;
    const { period, periodCDTime, periodEndTime } = war().getData();
    m_timePre.text = PERIOD_TITLES[period] ? lang(PERIOD_TITLES[period]) : '';
    // An end at `Number.MAX_VALUE` marks a period without one, so there is no countdown and both
    // labels are hidden.
    m_timePre.visible = m_timeLabel.visible = periodEndTime < Number.MAX_VALUE;
    // A hidden label gets 0, so that the formatter never has to deal with an endless time.
    m_timeLabel.html = ResPath.clockHTMLURL + secondToTimeStr(m_timeLabel.visible ? periodCDTime : 0);
  }

  private _onNextPeriod() {
    // Forgotten before `enterWar`, which asks for the buff event again: in the new period the
    // window may open once more.
    this.blessedIn = undefined;
    this.enterWar();
    if (war().getData().period !== Period.none) this.announcePeriod();
  }

  private announcePeriod() {
    // The final battle has an announcement of its own; the other periods share one.
    const addParam = war().getData().period === Period.finalBattle ? '2' : '1';
    openDialog(Type.CampEnterDlg, [{ addParam }]);
  }

  private _openBuffEvent() {
    const data = war().getData();
    // The comparison with the model lets the window open once for each account and period. Without
    // a buff nothing is marked, so an event that brings one later still opens it.
    if (this.blessedIn === data || data.counterattackBuff <= 0) return;
    this.blessedIn = data;
    openBuffEvent();
  }

  /**
   * Runs at each update of the guards. The first call flashes the background and starts the loop
   * afterwards; later ones start the loop only if neither is playing, so that an update doesn't
   * make a running animation jump back.
   */
  private _setKuangAnim() {
    const { guardBanner: banner } = this.ui;
    const flash = banner.m_bg.m_t0;
    const loop = banner.m_anim.m_t0;
    const _playKuangBg = () => loop.play({ times: Infinity });
    banner.visible = war().isOnGuard();
    if (!banner.visible) {
      loop.stop();
      return;
    }
    // Set for later calls as well as the first, so the banner doesn't stay over the cities as long
    // as the guards are on duty.
    this.later(GUARDS_CALL, this.endGuardsCall);
    // The war tells whether this is the guards' first turn, and the flag keeps further updates in
    // the same visit from repeating the flash.
    const isFirst = war().isOnGuardFirst() && !this.m_isTrigGuardEvt;
    banner.m_c1.selectedIndex = Number(isFirst);
    if (isFirst) {
      this.m_isTrigGuardEvt = true;
      // The endless loop starts from the end of the fourth flash, not alongside it.
      flash.play({ times: 4, end: _playKuangBg });
      banner.m_t2.play();
    } else if (!flash.playing && !loop.playing) _playKuangBg();
  }

  private endGuardsCall() {
    this.ui.guardBanner.visible = false;
    this.ui.guardBanner.m_anim.m_t0.stop();
  }

  private _onPushLog(line: CampLog) {
    this.m_comLeftLog.onPushLog(line);
    // Every event goes into the feed; only a won attack that carries parameters also reaches the
    // streak banner.
    if (line.eventType === LogKind.attackWon && line.params.length) this.m_sysPKTip.onPushLog(line);
  }

  /** What happens while the player looks at a city waits for him. */
  private moveFeeds() {
    const isCovered = services.uiSystem.hasDialogOpening(Type.CampCityChallengeDlg);
    for (const part of [this.m_comLeftLog, this.m_sysPKTip]) {
      // Set before the update, so that opening or closing the city's dialog takes effect in the
      // same frame.
      part.setPause(isCovered);
      part.onUpdate();
    }
  }

  // the chat of the main page

  private borrowChat() {
    const view = neighbours.mainPage?.View;
    this.isShown = true;
    // The check keeps the page from being listed twice. It goes to the front, ahead of earlier
    // borrowers.
    if (!borrowers.includes(this)) borrowers.unshift(this);
    // Without a main page there is nothing to borrow: the slider stays in the page and the window
    // remains hidden.
    if (!view) return;
    // Both places are read before either node moves, and sorted for the way back. Say the nodes
    // stood at 1 and 3 among five children: put back at 1 first, the other fits at 3 again. In the
    // reverse order the one from 3 would end up at 4.
    this.borrowed = [view.m_littleIcons, view.m_dialogueTips]
      .map(node => ({ node, index: view.children.indexOf(node) }))
      .sort((a, b) => a.index - b.index);
    for (const { node } of this.borrowed) this.chatWindow.add(node);
    // Added last, so the panel lies above the chat's nodes.
    this.chatWindow.add(this.ui.slider);
    this.chatWindow.show();
    neighbours.mainPage?.FreshLittleIcons();
  }

  private returnChat() {
    const main = neighbours.mainPage;
    this.isShown = false;
    borrowers.splice(borrowers.indexOf(this), 1);
    // `splice(0)` empties the record while handing it out, so a second call wouldn't move the
    // nodes again. They go back lowest first, as the places assume.
    for (const { node, index } of this.borrowed.splice(0)) main?.View?.add(node, index);
    // The slider belongs to the page and has to leave the window before the next line counts what
    // remains there.
    this.View?.add(this.ui.slider);
    // The borrowed nodes and the slider are gone by now, so anything left is taken for an open
    // chat panel, which is closed before its window is hidden.
    if (this.chatWindow.children.length) main?.showChatPanel(false);
    this.chatWindow.hide();
    main?.FreshLittleIcons();
  }
}

/** Seconds until a garrison is paid; 0 while none waits for its pay. */
function soonestReward(): number {
  const garrisons = [...war().getData().nodeDict.values()].filter(city => city.encampCount > 0);
  // `Math.min` of nothing would be Infinity, hence the separate 0. Garrisons with 40, 15 and 90
  // seconds left give 15.
  return garrisons.length ? Math.min(...garrisons.map(city => city.rewardCDTime)) : 0;
}

function openShop(): void {
  visitShop(SHOP.id);
}
