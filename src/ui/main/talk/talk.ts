/*
 * Runs one talk at a time as a stack of speech bubbles over the game. Starting it clears the
 * bubbles of the talk before; each line is told to the caller, put into a bubble and slid into
 * place, and a tap moves on to the next id until none is found. Closing takes the view away and
 * then tells whoever waits. If the connection is lost, that callback is kept, and a talk set up to
 * go on calls it after the new login.
 */
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { H5Console } from '../../../framework/h5Console';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { warpWords, warpWords2 } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import { stopTweens, tween } from '../../../platform/tween';
import { getPlayerIconId } from '../../framework/icons/avatars';
import { PageMain } from '../../packages/PageMain';
import type { TalkInfo, TalkParam } from './talkInfo';

const fadeTime = 500;
const slideTime = 250;
/** The newest line comes in while the others have nearly arrived. */
const newestAfter = 200;
const slideDistance = 218;
/** In units of the design's height. */
const startHeight = 370;
const sides = { left: 16, right: 150 } as const;
/**
 * Counts the line that is fading out at the top, so two remain readable once the slide is over.
 */
const mostLines = 3;

const makeLine = () => createView(PageMain, 'talkDesCom');
type Line = ReturnType<typeof makeLine>;

/** A talk over the game: lines in speech bubbles that slide upwards. A tap anywhere shows the next one. */
export class Talk {
  private readonly view = createView(PageMain, 'TalkCom');
  /** The oldest first. */
  private readonly lines: Line[] = [];
  /**
   * Bubbles of earlier talks, used again before new ones are made.
   */
  private readonly pool: Line[] = [];
  private newest: Line | undefined;

  /**
   * The id of the line on show. An id of 0 or one without a row ends the talk in `showCurrent()`.
   */
  private currentId = -1;
  private talks: TalkParam['talks'] | undefined;
  private singleTalkCb: TalkParam['singleTalkCb'];
  private completeTalkCb: TalkParam['completeTalkCb'];
  /** Whose talk ended with the connection. */
  private interrupted: TalkParam['completeTalkCb'];
  /** The lines slide: taps don't count. */
  private playing = false;

  /** `goesOn`: whoever waits for a talk that a lost connection has ended goes on after the new login. */
  constructor({ goesOn }: { goesOn: boolean }) {
    const { m_diEmpty, m_skinTxt, m_skinBtn, m_n14 } = this.view;
    this.view.visible = false;
    m_skinTxt.text = lang('556');
    m_skinTxt.visible = m_n14.visible = m_skinBtn.visible = m_skinBtn.touchable = false;
    m_diEmpty.on('click', () => this.next());
    this.fit();
    const hub = MsgDispatcher.Instance;
    hub.addListener(Message.STAGE_RESIZE, this, this.fit);
    hub.addListener(Message.BACK_LONGIN_PAGE, this, this.onClose);
    hub.addListener(Message.SOCKET_CLOSED, this, this.onSocketClosed);
    if (goesOn) hub.addListener(Message.RECONNECT_SOCKET, this, this.onReconnect);
  }

  get isOnStage(): boolean {
    return !!this.view.parent;
  }

  showTalkCom(show: boolean): void {
    if (this.isOnStage) this.view.visible = show;
  }

  /** Takes the place of a talk that still runs here, whose end nobody is told. */
  startTalk({ talkId, talks, singleTalkCb, completeTalkCb }: TalkParam): void {
    // Written this way round, the test also catches NaN. A talk already running here is left
    // alone.
    if (!(talkId > 0)) {
      completeTalkCb?.();
      return;
    }
    // The view may still be fading in, and goes on with it.
    this.stopLines();
    this.talks = talks;
    // `splice(0)` empties the list while handing over its lines; closing a talk leaves them in
    // place until this point.
    for (const line of this.lines.splice(0)) {
      line.removeSelf();
      this.pool.push(line);
    }
    this.currentId = talkId;
    this.singleTalkCb = singleTalkCb;
    this.completeTalkCb = completeTalkCb;
    // A new talk gives up the callback still waiting for a login.
    this.interrupted = null;
    this.showCurrent();
  }

  /** Ends the talk without telling whoever started it. */
  onClose(): void {
    this.close(false);
  }

  private onSocketClosed(): void {
    // After a first loss `completeTalkCb` is null, so a second one falls back to the callback
    // already kept. It is stored again after `close()`, which clears it.
    const waiting = this.completeTalkCb ?? this.interrupted;
    this.close(false);
    this.interrupted = waiting;
  }

  private onReconnect(): void {
    // Cleared before the call, so that a repeated login event tells nobody twice.
    const { interrupted } = this;
    this.interrupted = null;
    interrupted?.();
  }

  private next(): void {
    if (this.playing) return;
    if (!this.currentId) {
      this.close();
      return;
    }
    const current = this.talks?.get(this.currentId);
    if (!current) {
      H5Console.error(`2.剧情对话表没有 talkid = ${this.currentId}`);
      return;
    }
    this.currentId = current.nextID;
    this.showCurrent();
  }

  private showCurrent(): void {
    const talk = this.currentId > 0 ? this.talks?.get(this.currentId) : undefined;
    if (!talk) {
      this.close();
      return;
    }
    // Comes before the bubble is filled, so the caller hears of a line before it can be seen.
    this.singleTalkCb?.(this.currentId);
    this.newest = this.takeLine();
    this.fill(this.newest, talk);
    // On a view already on stage the hint to go on appears at once; otherwise it waits for the end
    // of the fade.
    if (this.isOnStage) this.tellToGoOn();
    else this.show();
    this.slide();
  }

  private takeLine(): Line {
    const line = this.lines.length < mostLines ? (this.pool.pop() ?? makeLine()) : this.lines.shift()!;
    line.touchable = false;
    this.lines.push(line);
    return line;
  }

  private fill(line: Line, { pos, isHero, icon, name, desc }: TalkInfo): void {
    const { m_desBg, m_icon, m_name, m_contentTxt, m_timer, m_c2 } = line;
    // Below the other lines, over the shade.
    if (line.parent !== this.view) this.view.add(line, this.view.children.indexOf(this.view.m_diEmpty) + 1);
    // Scales the starting height with the window: at the design's height it is 370, at one and a
    // half times that 555.
    const { WINDOW_HIGHT, WINDOW_DESIGN_HEIGHT } = ScreenConfig;
    line.setPosition(
      pos === 0 ? sides.left : sides.right,
      (WINDOW_HIGHT * startHeight) / WINDOW_DESIGN_HEIGHT,
    );
    line.visible = true;
    line.alpha = 1;
    m_c2.selectedIndex = pos;
    // A reused bubble still holds the hint of its former line.
    m_timer.text = '';
    const player = services.data.CharactorInfo;
    const playerName = CutName(player?.name);
    m_icon.m_Icon.url = isHero === 0 ? getPlayerIconId(player?.avatar ?? 0) : ResPath.get_God_Head(icon);
    m_name.text = name.includes('{0}') ? warpWords(name, playerName) : name;
    m_contentTxt.html = warpWords2(desc, playerName);
    // The bubble's background is mirrored for speakers on the right.
    m_desBg.scaleX = pos === 1 ? -1 : 1;
  }

  private show(): void {
    const { view } = this;
    const layer = DisplayLayerManager.Instance.layer_Popup;
    layer.show();
    layer.add(view);
    view.alpha = 0;
    view.visible = true;
    tween(view, { alpha: 1 }, fadeTime, { complete: () => this.tellToGoOn() });
  }

  private tellToGoOn(): void {
    if (this.newest) this.newest.m_timer.text = lang('102088');
  }

  private slide(): void {
    this.playing = true;
    this.lines.forEach((line, i) => {
      // Tweens left from before would pull a reused bubble away from its new place.
      stopTweens(line);
      const isNewest = line === this.newest;
      if (!isNewest) {
        line.alpha = 1;
        // From 370 a line moves to 152 and then to -66, fading out on that second move if it is
        // the oldest of three.
        tween(line, { y: line.y - slideDistance }, slideTime);
      } else if (i > 0) {
        line.alpha = 0;
        // Starts after 200 ms and takes the remaining 50, so it ends together with the slide. The
        // first line of a talk has no fade of its own, as the whole view fades in.
        tween(line, { alpha: 1 }, slideTime - newestAfter, { delay: newestAfter });
      }
      if (i === 0 && this.lines.length === mostLines) tween(line, { alpha: 0 }, slideTime);
    });
    clock.once(slideTime, this, this.slideEnded);
  }

  private readonly slideEnded = (): void => {
    this.playing = false;
  };

  private close(tells = true): void {
    // The callback is copied here because the field is cleared before the call. Telling comes
    // last, so a talk started from the callback isn't wiped by the rest of this method.
    const { view, completeTalkCb } = this;
    view.visible = view.m_talkCom0.visible = view.m_talkCom1.visible = false;
    view.removeSelf();
    // Whoever is told may start the next talk here at once.
    this.stopLines();
    stopTweens(view);
    this.completeTalkCb = this.singleTalkCb = this.interrupted = null;
    if (tells) completeTalkCb?.();
  }

  private stopLines(): void {
    // This also drops the pending end of the slide, so `playing` has to be reset by hand or taps
    // would stay blocked.
    clock.clearAll(this);
    for (const line of this.lines) stopTweens(line);
    this.playing = false;
  }

  /** The whole screen takes the taps. */
  private fit(): void {
    const { UIPosX, UIPosY, WINDOW_WIDTH, WINDOW_HIGHT } = ScreenConfig;
    // Offsets of 40 and 20 put the tap area at -40, -20, which makes up for the shift of the
    // interface within the window.
    this.view.m_diEmpty.setPosition(-UIPosX, -UIPosY);
    this.view.m_diEmpty.setSize(WINDOW_WIDTH, WINDOW_HIGHT);
  }
}
