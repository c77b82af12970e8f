/*
 * Rolls queued texts through a clipped strip. performDisplay adds a text, and showNext starts it
 * unless another is under way. After a hold, the roll and a pause, onRolled frees the strip and
 * asks for the next. A tap drops the whole queue and makes the strip refuse texts for a while.
 */
import { q_globalcfg } from '../../../../data/config/globalProto';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { getWidth } from '../../../../framework/utils/measure';
import { clock } from '../../../../platform/clock';
import { createView } from '../../../../platform/kit/build';
import type { DisplayNode } from '../../../../platform/node';
import { stopTweens, tween } from '../../../../platform/tween';
import { onTap } from '../../../framework/buttonEffects';
import { PageMain } from '../../../packages/PageMain';

const USUAL_Y = 127;
/**
 * Milliseconds. A pixel takes 13.2, so a text 400 pixels wide rolls for 5280.
 */
const Time = { hold: 2000, perPixel: 33 / 2.5, pause: 800, fade: 300, usualCoolDown: 1500 };
/** The global value that tells for how long a ticker that was tapped away takes no texts. */
const COOL_DOWN = 1019001;

/** Scrolls broadcasts over the top of the screen, one after the other. */
export class BroadcastComp {
  private readonly view = createView(PageMain, 'BroadCastCom');
  private readonly text = this.view.m_RollTextTip.m_Text;
  private m_list: string[] = [];
  private m_tweening = false;
  private deafUntil = 0;

  constructor() {
    this.view.m_RollTextTip.clip = true;
    onTap(this.view, () => {
      this.clear();
      this.deafUntil = clock.now + Number(q_globalcfg.find(COOL_DOWN)?.q_val ?? Time.usualCoolDown);
    });
  }

  get m_receiveMsg(): boolean {
    return clock.now >= this.deafUntil;
  }

  setParent(parent: DisplayNode, y = USUAL_Y): void {
    parent.add(this.view);
    this.view.visible = false;
    this.view.width = Math.min(this.view.width, parent.width);
    this.view.setPosition((parent.width - this.view.width) / 2, y);
  }

  performDisplay(text: string): void {
    // Texts that come during the cool-down are dropped, not kept for later.
    if (!this.m_receiveMsg) return;
    this.m_list.push(text);
    this.showNext();
  }

  setBroadCastVsb(show: boolean): void {
    const { view } = this;
    stopTweens(view);
    if (show) Object.assign(view, { alpha: 1, visible: true });
    else tween(view, { alpha: 0 }, Time.fade, { complete: () => Object.assign(view, { visible: false }) });
  }

  clear(): void {
    // The flag must fall with the queue. If it stayed set, showNext would turn away every later
    // text.
    this.view.visible = this.m_tweening = false;
    this.m_list = [];
    // The hold and the pause run on the clock and the roll is a tween, so both have to be stopped.
    clock.clearAll(this);
    stopTweens(this.text);
  }

  destroy(): void {
    this.clear();
    stopTweens(this.view);
    this.view.dispose();
  }

  private showNext(): void {
    const { text } = this;
    if (this.m_tweening || !this.m_list.length) return;
    this.m_tweening = true;
    this.setBroadCastVsb(true);
    text.width = getWidth(text, UBB2HTML(this.m_list.shift()!));
    text.x = 0;
    const complete = () => clock.once(Time.pause, this, this.onRolled);
    clock.once(Time.hold, this, () =>
      tween(text, { x: -text.width }, Time.perPixel * text.width, { complete }),
    );
  }

  private onRolled(): void {
    this.m_tweening = false;
    // If another text waits, showNext stops this fade at once and sets alpha back to 1, so the
    // strip stays up between texts.
    this.setBroadCastVsb(false);
    this.showNext();
  }
}
