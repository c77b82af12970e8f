import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { UBB2HTML } from '../../../framework/utils/markup';
import { getWidth } from '../../../framework/utils/measure';
import { clock } from '../../../platform/clock';
import type { Component } from '../../../platform/kit/component';
import type { DisplayNode } from '../../../platform/node';
import type { TextField } from '../../../platform/text/textField';
import { stopTweens, tween } from '../../../platform/tween';
import { neighbours } from '../neighbours';

/** The bar on the main page: a background that can be tapped, and the strip with the text. */
export type BroadcastBar = Component & {
  readonly m_BroadCastTipBg: DisplayNode;
  readonly m_RollTextTip: Component & { readonly m_Text?: TextField };
};

/** Where a broadcast is shown. */
const Layer = { mainPage: 0, tips: 1 } as const;

interface Broadcast {
  desc: string;
  layer: number;
}

const restTime = 2000;
const endTime = 800;
const fadeTime = 300;
/** Milliseconds for each unit of the text's width. */
const pace = 33 / 2.5;
/** How long the player has peace after he has closed the bar. */
const muteSetting = 1019001;
const usualMute = 1500;

/** News for everybody, which run through a bar one after the other. */
export class SrcollTextTips {
  private static instance?: SrcollTextTips;
  static get Instance(): SrcollTextTips {
    return (SrcollTextTips.instance ??= new SrcollTextTips());
  }

  private bar: BroadcastBar | undefined;
  private readonly waiting: Broadcast[] = [];
  private isReceiving = true;
  private isScrolling = false;

  private constructor() {
    MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, this, () => this.clearSrcollTextData());
  }

  setView(bar: BroadcastBar): void {
    this.bar = bar;
    bar.m_RollTextTip.clip = true;
    bar.m_BroadCastTipBg.off('click');
    bar.m_BroadCastTipBg.on('click', () => this.clearSrcollTextData(true));
  }

  performDisplay(text: string, layer: number = Layer.mainPage): void {
    if (!this.isReceiving) return;
    this.waiting.push({ desc: text, layer });
    this.next();
  }

  /** Empties the bar. When the player does it, nothing comes for a while. */
  clearSrcollTextData(byPlayer = false): void {
    this.isScrolling = false;
    this.waiting.length = 0;
    clock.clearAll(this);
    if (this.field) stopTweens(this.field);
    this.hide();
    if (!byPlayer) return;
    this.isReceiving = false;
    const mute = Number(services.globalValue(muteSetting) ?? usualMute);
    // A plain timeout, which clearing the bar's timers doesn't end.
    setTimeout(() => {
      this.isReceiving = true;
    }, mute);
  }

  private get field(): TextField | undefined {
    return this.bar?.disposed ? undefined : this.bar?.m_RollTextTip?.m_Text;
  }

  private next(): void {
    const { bar, field } = this;
    if (this.isScrolling || !bar || !field) return;
    const news = this.waiting.shift();
    if (!news) return;
    this.isScrolling = true;
    stopTweens(bar);
    bar.alpha = 1;
    bar.visible = true;
    this.putOn(bar, news.layer);
    field.width = getWidth(field, UBB2HTML(news.desc), 0);
    field.x = 0;
    clock.once(restTime, this, this.scroll);
  }

  private putOn(bar: BroadcastBar, layer: number): void {
    if (layer === Layer.mainPage) neighbours.mainPage?.View?.add(bar);
    else {
      const { layer_Tip } = DisplayLayerManager.Instance;
      layer_Tip.add(bar);
      layer_Tip.show();
    }
  }

  private scroll(): void {
    const { field } = this;
    if (!field) return;
    const complete = () => clock.once(endTime, this, this.ended);
    tween(field, { x: -field.width }, pace * field.width, { complete });
  }

  private ended(): void {
    if (this.field) stopTweens(this.field);
    this.isScrolling = false;
    if (this.waiting.length) this.next();
    else this.hide();
  }

  private hide(): void {
    const { bar } = this;
    if (!bar || bar.disposed) return;
    stopTweens(bar);
    const complete = () => {
      if (bar.m_RollTextTip) bar.visible = false;
    };
    tween(bar, { alpha: 0 }, fadeTime, { complete });
  }
}
