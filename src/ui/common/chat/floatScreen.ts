/*
 * Announcements wait in a queue and cross the main page one at a time on a strip. FloatScreen is
 * the single entry point: it owns the view that holds the strip and passes calls on to
 * TitleFloatScreen, which owns the queue. Nothing plays until startTitle has begun the polling and
 * a check has found the main page shown without dialogs. From then on the end of each flight takes
 * the next announcement, and an empty queue hides the strip.
 */
import { GameConfig } from '../../../core/gameConfig';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { q_title } from '../../../data/config/honourProtoManagers';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { UBB2HTML } from '../../../framework/utils/markup';
import { getWidth } from '../../../framework/utils/measure';
import { toNumber } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import { stopTweens, tween } from '../../../platform/tween';
import { itemRoleHead } from '../../framework/icons/portraits';
import { neighbours } from '../../framework/neighbours';
import { UISystem } from '../../framework/system/uiSystem';
import { uiState } from '../../framework/utils/uiState';
import { CommonCom } from '../../packages/CommonCom';

/**
 * Milliseconds. One announcement takes 300 + 900 + 500 + 300 = 2000 from its entry until it is
 * gone.
 */
const Ms = { check: 1000, eagerCheck: 500, enter: 300, drift: 900, rest: 500, leave: 300 } as const;
const ABOVE_THE_BOTTOM = 460;
const OFF_SCREEN = 20;

const makeHolder = () => createView(CommonCom, 'FloatScreen');

/** A player who is announced with his title. */
export class TitleFloatScreenParam {
  readonly id: number;
  readonly titleId: number;
  readonly playerName: string;
  readonly avaterId: number;

  constructor(notice?: { promptIndex: number; values: readonly string[] }) {
    // The values come in the order title, name, avatar. Without a notice the id becomes 0, and
    // show() ignores such a param.
    const [titleId, playerName = '', avatarId] = notice?.values ?? [];
    this.id = notice?.promptIndex ?? 0;
    this.titleId = toNumber(titleId);
    this.playerName = playerName;
    this.avaterId = toNumber(avatarId);
  }

  getTitleIcon(): string {
    const title = this.titleId ? q_title.find(this.titleId) : undefined;
    return title ? ResPath.getTitleIcon(title.q_icon_id) : '';
  }

  getDesc(): string {
    return this.id ? PromptProtoMgr.Instance.wrapText(this.id) : '';
  }

  getPlayerNameText(): string {
    return CutName(this.playerName);
  }
}

/** Lets announcements fly over the main page one after another, once it has been free of dialogs. */
export class TitleFloatScreen {
  private readonly m_params: TitleFloatScreenParam[] = [];
  private m_started = false;
  private m_playing = false;
  private readonly m_slowMoveDist = 100;

  /** `holder` gives another one when the last has gone with its main page. */
  constructor(private readonly holder: () => ReturnType<typeof makeHolder>) {}

  /**
   * Polls once a second, and listens for closing dialogs so that the start comes sooner after one.
   * Both end in setStart.
   */
  onStart(): void {
    clock.loop(Ms.check, this, this._onStart);
    MsgDispatcher.Instance.addListener(UISystem.CLOSE_DIALOG_WINDOW_MSG, this, this._reCheck);
  }

  setStart(isStarted: boolean): void {
    // Either value ends the polling. After false, announcements only gather in the queue until
    // onStart is called again and a check succeeds.
    this.m_started = isStarted;
    this.stopChecking();
  }

  show(param: TitleFloatScreenParam | null | undefined): void {
    if (!param?.id) return;
    this.m_params.push(param);
    // During a flight the param just waits, as the end of that flight fetches it.
    if (this.m_started && !this.m_playing) this._onPlay();
  }

  clear(): void {
    // Asking for the holder makes a new one if the last is disposed, so this works without a main
    // page too. The start flag stays as it is: a later show() can play at once.
    const strip = this.holder().m_title;
    this.m_params.length = 0;
    this.m_playing = strip.visible = false;
    stopTweens(strip);
  }

  private _reCheck(): void {
    // Replaces the slow loop by one of 500 ms, counted anew from the latest closing of a dialog.
    clock.clear(this, this._onStart);
    clock.loop(Ms.eagerCheck, this, this._onStart);
  }

  private _onStart(): void {
    if (services.uiSystem.getOpeningDialogs().length || !uiState.isPageMainShow) return;
    // Must come before the first flight, as the strip is seen only once its holder is on the page.
    neighbours.mainPage?.View?.add(this.holder());
    this.setStart(true);
    if (!this.m_playing) this._onPlay();
  }

  private stopChecking(): void {
    clock.clear(this, this._onStart);
    MsgDispatcher.Instance.removeListener(UISystem.CLOSE_DIALOG_WINDOW_MSG, this, this._reCheck);
  }

  private _onPlay(): void {
    const param = this.m_params.shift();
    // In that battle state the announcement just taken is lost, and clear() drops those still
    // waiting as well.
    if (!param || services.engineState() === GameConfig.StateBattleTemp) {
      this.clear();
      return;
    }
    this.m_playing = true;
    this.fill(param);
    this.fly();
  }

  private fill(param: TitleFloatScreenParam): void {
    const strip = this.holder().m_title;
    itemRoleHead(strip.m_head, { avatar: param.avaterId, avatarFrame: 0 });
    strip.m_title.url = param.getTitleIcon();
    strip.m_desc.width = getWidth(strip.m_desc, UBB2HTML(param.getDesc()));
    strip.m_name.width = getWidth(strip.m_name, UBB2HTML(param.getPlayerNameText()));
    strip.visible = true;
  }

  private fly(): void {
    const { m_title: strip, width } = this.holder();
    // Half of what the window has beyond the holder; strip positions count from the holder's left
    // edge. With a window of 800, a holder of 720 and a strip of 400, the margin is 40: the strip
    // starts at 780, enters to 66, drifts to -34 and leaves to -1180.
    const margin = (ScreenConfig.WINDOW_WIDTH - width) / 2;
    const arrival = -margin + this.m_slowMoveDist + 6;
    const gone = -(width + margin + strip.width + OFF_SCREEN);
    // Completion starts the next announcement, so this callback is what keeps the queue moving.
    const leave = () =>
      tween(strip, { x: gone }, Ms.leave, { delay: Ms.rest, complete: () => this._onPlay() });
    const drift = () => tween(strip, { x: arrival - this.m_slowMoveDist }, Ms.drift, { complete: leave });
    strip.setPosition(width + margin + OFF_SCREEN, ScreenConfig.WINDOW_HIGHT - ABOVE_THE_BOTTOM);
    tween(strip, { x: arrival }, Ms.enter, { complete: drift });
  }
}

/** What flies over the main page. */
export class FloatScreen {
  private static instance: FloatScreen | undefined;
  static get Inst(): FloatScreen {
    return (FloatScreen.instance ??= new FloatScreen());
  }

  private m_screen: ReturnType<typeof makeHolder> | undefined;
  private readonly m_title = new TitleFloatScreen(() => {
    // A disposed holder can't be shown again, so it is replaced here. Callers therefore ask for it
    // each time and don't keep it.
    if (!this.m_screen || this.m_screen.disposed) this.m_screen = makeHolder();
    this.m_screen.touchable = false;
    return this.m_screen;
  });

  private constructor() {
    MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, this, this.clearTitle);
  }

  startTitle(): void {
    this.m_title.onStart();
  }

  showTitle(param: TitleFloatScreenParam): void {
    this.m_title.show(param);
  }

  stopTitle(): void {
    this.m_title.clear();
  }

  clearTitle(): void {
    // Goes first, so that an announcement arriving after the account change waits for a new
    // startTitle.
    this.m_title.setStart(false);
    this.stopTitle();
  }
}
