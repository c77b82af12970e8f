/*
 * Shows the lines of horns on one banner that is reused for each of them. A message from the hub
 * starts performDisplay, which takes a line from the node's queue, fills the banner and lets its
 * text stand, scroll out to the left and pause. Then the next line follows, or the banner fades
 * and leaves the stage. The `inAnim` flag keeps new messages from cutting a running line short;
 * they stay in the queue. A closed connection or a change of account empties the queue and stops
 * everything.
 */
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { CutName } from '../../../core/playerName';
import { ScreenConfig } from '../../../core/screenConfig';
import { playButtonSound } from '../../../core/soundType';
import type { ChatEntry } from '../../../data/nodes/society/chatChannel';
import { ChatDataNode } from '../../../data/nodes/society/chatDataNode';
import type { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { getFaceHtmlText } from '../../../data/text/icons';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { getWidth } from '../../../framework/utils/measure';
import { plain } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import { stopTweens, tween } from '../../../platform/tween';
import { onTap } from '../../framework/buttonEffects';
import { itemRoleHeadnil, setGMIcon } from '../../framework/icons/portraits';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { PageMain } from '../../packages/PageMain';
import { drawRoleHead } from '../players/roleHead';
import { FROM_CHAT } from './chatRows';

/**
 * Milliseconds. Scrolling costs 13.2 per pixel, so the speed is the same for each text: one 500
 * wide takes 6600.
 */
const Ms = { still: 2000, perPixel: 33 / 2.5, pause: 800, fade: 300 } as const;
const ABOVE_THE_BOTTOM = 231;
const HORN_COLOR = 7;
/**
 * Finds coloured stretches so that only their words are kept: `[color=#fff]hi[/color]` becomes
 * `hi`. The whole line gets the horn's colour afterwards.
 */
const COLORED = /\[color=#[^\]]*\]([^[]*)\[\/color\]/gi;

/** The banner on which the lines of horns pass by, one after another. */
export class HornBroadCast {
  readonly View = createView(PageMain, 'HornBroadCastCom');
  private inAnim = false;

  constructor(private readonly node: ChatDataNode) {
    const hub = MsgDispatcher.Instance;
    hub.addListener(Message.STAGE_RESIZE, this, this.resize);
    for (const end of [Message.SOCKET_CLOSED, Message.CHANGE_ACCOUNT])
      hub.addListener(end, this, this.onClosed);
    hub.addListener(ChatDataNode.MSG_HORNCHAT, this, this.performDisplay);
    this.View.name = 'HornBroadCastCom';
    this.View.m_n7.text = lang('speakerchat2');
    this.View.m_n4.clip = true;
  }

  private get text() {
    return this.View.m_n4.m_Text;
  }

  performDisplay(): void {
    // Both conditions count: if the banner has lost its place on the stage during a run, the next
    // message starts it anew.
    if (this.View.isOnStage && this.inAnim) return;
    const line = this.node.hornChatMsgs.shift();
    if (!line) return;
    // Everybody shall see the banner, also who opens a page while it passes by.
    DisplayLayerManager.Instance.layer_TopUI.add(this.View);
    // Has to follow the adding, because resize() does nothing while the banner is off the stage.
    this.resize();
    this.setDate(line);
    this.doTween();
  }

  private setDate({ condition, Sender: sender, sendCityName }: ChatEntry): void {
    const { m_n1: head, m_n2: office, m_n5: name, m_n8: city } = this.View;
    const { text } = this;
    const words = plain(condition.replace(COLORED, '$1'));
    const markup = getFaceHtmlText(`[color=${GlobalConst.EquiptColor[HORN_COLOR]}]${words}[/color]`);
    // Fixes the width to the measured text; onWaitComp uses this width as both the distance and
    // the duration of the scroll.
    text.autoSize = 'none';
    text.width = getWidth(text, UBB2HTML(markup), text.letterSpacing, text.leading);
    // Without this, a line with no sender would leave the head opening the previous sender.
    head.off('click');
    name.text = CutName(sender?.name);
    city.text = sendCityName;
    office.visible = !!sender;
    if (!sender) {
      itemRoleHeadnil(head);
      return;
    }
    drawRoleHead(head, sender);
    setGMIcon(office.m_n0, sender.officeRank);
    onTap(head, () => this.roleClick(sender));
  }

  private roleClick({ id, serverId }: RoleInfo): void {
    playButtonSound();
    if (id !== services.data.CharactorInfo.personId) CheckPlayer(id, FROM_CHAT, { serverId, showBtn: false });
  }

  private doTween(): void {
    // A line may come while the banner is fading, when `inAnim` is already false. Stopping that
    // fade keeps it from removing the banner under the new line, and the alpha is set back to
    // full.
    this.stop();
    this.View.alpha = 1;
    this.text.x = 0;
    this.inAnim = true;
    clock.once(Ms.still, this, this.onWaitComp);
  }

  private onWaitComp(): void {
    const { text } = this;
    // The text moves left by its own width, so its end has just passed the left edge when the
    // pause begins.
    tween(text, { x: -text.width }, text.width * Ms.perPixel, { complete: () => this.onTweenComp() });
  }

  private onTweenComp(): void {
    clock.once(Ms.pause, this, this.onRollComplete);
  }

  private onRollComplete(): void {
    // Must be cleared before the next call: the banner is still on the stage, and performDisplay
    // would return at once.
    this.inAnim = false;
    if (this.node.hornChatMsgs.length) this.performDisplay();
    else tween(this.View, { alpha: 0 }, Ms.fade, { complete: () => this.onHide() });
  }

  private onHide(): void {
    this.View.removeSelf();
  }

  private onClosed(): void {
    // Emptied first, so that no line of the old session is shown later. Then timers and tweens
    // end, and the banner goes without a fade.
    this.node.hornChatMsgs.length = 0;
    this.stop();
    this.inAnim = false;
    this.onHide();
  }

  private stop(): void {
    clock.clearAll(this);
    stopTweens(this.View);
    stopTweens(this.text);
  }

  private resize(): void {
    if (!this.View.isOnStage) return;
    const { WINDOW_WIDTH, WINDOW_HIGHT, WINDOW_DESIGN_WIDTH } = ScreenConfig;
    this.View.width = WINDOW_WIDTH;
    // Centres the banner on the design width: with a design of 720 and a window of 800 it starts
    // at -40.
    this.View.setPosition((WINDOW_DESIGN_WIDTH - WINDOW_WIDTH) / 2, WINDOW_HIGHT - ABOVE_THE_BOTTOM);
  }
}
