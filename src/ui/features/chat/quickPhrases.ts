/*
 * Fills a panel of eight slots with phrases from a table and adds it, closed, to its host. A tap
 * on a slot closes the panel and hands the phrase's q_id to the callback. Whether the panel may
 * open is copied from GlobalConst.shortCoolTime by setQuickEnable, which therefore has to be
 * called again for the lock and the label to follow that time.
 */
import { q_chatquick_text } from '../../../data/config/chatTables';
import { getFaceHtmlText } from '../../../data/text/icons';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { secondToTimeStr } from '../../../framework/utils/times';
import { createView } from '../../../platform/kit/build';
import type { Component } from '../../../platform/kit/component';
import type { DisplayNode } from '../../../platform/node';
import type { TextField } from '../../../platform/text/textField';
import { onTap } from '../../framework/buttonEffects';
import { PageMain } from '../../packages/PageMain';

/**
 * Rounded up, so that 1200 ms count as 2 seconds and a last 300 ms still as 1, not 0.
 */
const timeLeft = () => secondToTimeStr(Math.ceil(GlobalConst.shortCoolTime / 1000));

/** Ready-made lines. After one of them the player waits a while for the next. */
export class QuickPhrases {
  readonly panel = createView(PageMain, 'QuickChat');
  _quickChatenable = true;

  /** `openers` show and hide the panel; `label` stands on the first of them. */
  constructor(
    host: Component,
    private readonly openers: readonly DisplayNode[],
    private readonly label: TextField,
    onQuickChatClickHandler: (key: number) => void,
  ) {
    const { panel } = this;
    const phrases = q_chatquick_text.values().toSorted((a, b) => a.q_id - b.q_id);
    const slots = [
      panel.m_n0,
      panel.m_n1,
      panel.m_n2,
      panel.m_n3,
      panel.m_n4,
      panel.m_n5,
      panel.m_n6,
      panel.m_n7,
    ];
    slots.forEach((slot, i) => {
      // With five phrases, slots 0 to 4 are filled and 5 to 7 hidden, and the return below keeps
      // phrases[i] from being read past the end. Phrases after the eighth get no slot.
      slot.visible = i < phrases.length;
      if (!slot.visible) return;
      slot.m_n1.html = UBB2HTML(getFaceHtmlText(phrases[i].q_text));
      onTap(slot, () => {
        this.close();
        onQuickChatClickHandler(phrases[i].q_id);
      });
    });
    host.add(panel).name = 'QuickChat';
    this.close();
    this.setQuickEnable();
  }

  toggle(): void {
    if (this._quickChatenable) this.panel.visible = !this.panel.visible;
    else services.floatTip(lang('chatWait', timeLeft()));
  }

  close(): void {
    this.panel.visible = false;
  }

  setQuickEnable(): void {
    this._quickChatenable = GlobalConst.shortCoolTime <= 0;
    this.label.text = this._quickChatenable ? lang('102134') : timeLeft();
    if (!this._quickChatenable) this.close();
  }

  /** A tap anywhere else closes the panel. */
  _stageClickHandler(target: DisplayNode): void {
    // The openers count as part of the panel, since a tap on one could otherwise close it here and
    // have toggle open it again.
    if (![this.panel, ...this.openers].some(own => target.isWithin(own))) this.close();
  }
}
