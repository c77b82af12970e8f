/*
 * Runs one banner that is used again for each offer. A play fills it in, starts the count of
 * seconds and sends it down; the end of the count or a finger makes it leave, which stops the
 * count and plays the same transition backwards. It counts as showing until that way back is over,
 * or until it is hidden at once.
 */
import { GameConfig } from '../../../core/gameConfig';
import { getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import type { Component } from '../../../platform/kit/component';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { ItemClick } from '../../framework/icons/clicks';
import { showItem } from '../../framework/icons/itemIcon';
import { link_Click } from '../../framework/utils/links';
import { PageMain } from '../../packages/PageMain';
import type { TopDropDownInfo } from './fundBanners';
import { MoveEvent } from './moveEvent';

const SECONDS = 10;
/**
 * What `MoveEvent` reports for a way upwards.
 */
const UP = 1;

/** A banner that comes down from the top of the main page, offers a function, and goes by itself. */
export class TopDropDownPanel {
  private readonly view = createView(PageMain, 'TopDropDown');
  private funcId = 0;
  private secondsLeft = 0;

  constructor(parent: Component) {
    const { m_goto, m_rewards } = this.view.m_content;
    m_goto.title = lang('gotodo');
    m_rewards.rows<SimpleItem>(({ itemModelId, num }, icon) => {
      showItem(icon, itemModelId, num, ItemClick.none);
    });
    this.view.visible = false;
    parent.add(this.view);
    new MoveEvent(this.view.m_content).addEvent((_, vertical) => this.swiped(vertical));
  }

  get isShowing(): boolean {
    return this.view.visible;
  }

  play({ funcId, rewards }: TopDropDownInfo): void {
    const { m_content: banner, m_t0: drop } = this.view;
    this.funcId = funcId;
    banner.m_content.html = lang('200001', getFuncName(funcId));
    banner.m_form.selectedIndex = rewards.length ? 0 : 1;
    banner.m_rewards.items = rewards;
    this.secondsLeft = SECONDS;
    // Counts once at the start, so 10 becomes 9 at once. The ninth tick reaches 0 and the tenth
    // sends the banner away: ten seconds in all.
    this.countDown();
    clock.loop(1000, this, this.countDown);
    this.view.visible = true;
    drop.stop();
    drop.play();
  }

  /** Lets the banner go up again, unless it is still on its way. */
  playReverse(): void {
    if (this.view.m_t0.playing) return;
    this.view.m_t0.play({
      backwards: true,
      // Not earlier, or the banner would vanish before it has gone up, and the next could come too
      // soon.
      end: () => {
        this.view.visible = false;
      },
    });
  }

  /** Takes the banner away at once. */
  hide(): void {
    // Without this the count would go on for a hidden banner and play its way up.
    clock.clear(this, this.countDown);
    this.view.m_t0.stop();
    this.view.visible = false;
  }

  private countDown(): void {
    if (this.secondsLeft > 0) this.secondsLeft--;
    else this.leave();
  }

  private leave(): void {
    clock.clear(this, this.countDown);
    this.playReverse();
  }

  /** Up sends the banner away; a tap, or any other way, follows it. */
  private swiped(vertical: number): void {
    // A finger counts only while the banner stands still, so a second tap on its way up opens
    // nothing.
    if (this.view.m_t0.playing || !this.isShowing) return;
    this.leave();
    // In a temporary battle a tap merely sends the banner away.
    if (vertical !== UP && services.engineState() !== GameConfig.StateBattleTemp)
      link_Click(`panel_${this.funcId}`);
  }
}
