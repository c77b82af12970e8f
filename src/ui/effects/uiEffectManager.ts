/*
 * Listens for requests for effects over the pages and passes them to the helpers that play them.
 * The constructor makes one scene on the effect layer, which the base class and the numbered
 * effects share; masks and idle tips have helpers of their own. A boss arrival flashes a mask and
 * sends a further event, which comes back here as a numbered effect. Masks show up only after
 * `prepareRes` has built them. The listeners are added when the instance is first asked for, so
 * events sent before that don't reach it.
 */
import { announce } from '../../core/announcements';
import { DisplayLayerManager } from '../../core/displayLayerManager';
import { showProgressOn } from '../../d3/ui/loadModelProgress';
import { UI3DScene } from '../../d3/ui/ui3DScene';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { createView } from '../../platform/kit/build';
import type { Component } from '../../platform/kit/component';
import type { DisplayNode } from '../../platform/node';
import { UIEffectKind } from './effectKinds';
import { getHookRewardPreview, HookTips } from './hookTips';
import { MainPageEffects } from './mainPageEffects';
import { NumberedEffects } from './numberedEffects';
import { showRoundBanner } from './roundBanner';
import { ScreenMasks } from './screenMasks';

const Arrival = { boss: 1, devil: 2 } as const;
/** Where announcements stand on the effect layer. */
const BANNER_Y = -9;

/**
 * Plays what lies over the pages: numbered effects, the main page's rewards, masks. Most are asked for by events:
 *
 *     sendEvent(Message.Play_UIEffect, UIEffectKind.unlock, x, y);
 *
 * Places on its layer are those of a `UI3DScene`.
 */
export class UIEffectManager extends MainPageEffects {
  private static instance: UIEffectManager | undefined;
  static get Instance(): UIEffectManager {
    return (UIEffectManager.instance ??= new UIEffectManager());
  }

  /**
   * Fields are set in the order they are written, after the base constructor has stored `_scene`.
   * The bound functions below therefore have to stay under `numbered` and `masks`.
   */
  private readonly numbered = new NumberedEffects(this._scene);
  private readonly masks = new ScreenMasks();
  private readonly _hookTips = new HookTips();
  private _loadModelProgress: Component | undefined;

  /**
   * Bound to the helper, so that it can be called as a method of the manager or passed on by
   * itself.
   */
  readonly showTestEffect = this.numbered.show.bind(this.numbered);
  readonly prepareRes = this.masks.prepareRes.bind(this.masks);
  readonly showHookSceneMask = this.masks.showHookSceneMask.bind(this.masks);
  readonly showDragonShadow = this.masks.showDragonShadow.bind(this.masks);
  readonly getHookRewardPreview = getHookRewardPreview;

  private constructor() {
    super(new UI3DScene(DisplayLayerManager.Instance.layer_UI3DEffect));
    const events = MsgDispatcher.Instance;
    events.addListener(Message.Play_UIEffect, this, this.onPlayUIEffect);
    events.addListener(Message.Delete_UIEffect, this, this.onDeleteUIEffect);
    events.addListener(Message.Play_UIDropItemEffect, this, this.onPlayUIDropItemEffect);
    events.addListener(Message.HookRewardRefresh, this, this._onPlayHookRewardRefreshEffect);
    events.addListener(Message.Show_HookTips, this, this._onShowHookTips);
    events.addListener(Message.Play_LoadModelProgress, this, this.onPlayLoadModelProgress);
    events.addListener(Message.Delete_LoadModelProgress, this, this.onDeleteLoadModelProgress);
    events.addListener(Message.Play_UIGoldEffect, this, this.onPlayUIGoldEffect);
    events.addListener(Message.Play_PKBeginEffect, this, this.onPlayPKFightBeginEffect);
    events.addListener(Message.Play_FightBeginEffect, this, showRoundBanner);
    events.addListener(Message.Play_BossArriveEffect, this, this.onPlayBossArriveEffect);
    events.addListener(Message.Play_DevilBossArriveEffect, this, this.onPlayDevilBossArriveEffect);
  }

  /** From here on the layer follows the size of the stage. */
  init(): void {
    MsgDispatcher.Instance.addListener(Message.STAGE_RESIZE, this, this.onResize);
  }

  onResize(): void {
    this._scene.onResize();
  }

  /** The framing that an effect asks for holds for the whole layer, until the next one asks. */
  onPlayUIEffect(kind: number, x = 0, y = 0, extra?: unknown, fixedCamera = false): void {
    // A request that leaves out `fixedCamera` switches a fixed framing off again, because the
    // default is false.
    this._scene.setFixedCamera(fixedCamera);
    this.numbered.play(kind, x, y, extra);
  }

  onDeleteUIEffect(kind: number): void {
    this.numbered.delete(kind);
  }

  // fights

  _onShowHookTips(title: string, stageA: number, stageB: number): void {
    // Gives back a check of whether the tip is still up, or nothing if the tip is out of date. For
    // a tip about stage 12, a player at stage 12 still sees it, and one at stage 13 doesn't.
    const show = () => {
      // The player may have passed the next one before he was free to read this.
      if (services.data.ExpeditonNode.HookStageId > stageB) return;
      this._hookTips.show(title, stageA, stageB);
      return () => this._hookTips.isShown;
    };
    announce('stage', show, this._hookTips);
  }

  deleteHookTips(): void {
    this._hookTips.remove();
  }

  showAdvSceneMask(): void {
    this.masks.flash('AdvSceneMask');
  }

  onPlayUIGoldEffect(): void {
    this.playManyGoldFlyEff();
  }

  onPlayPKFightBeginEffect(): void {
    this.showTestEffect('UIEffect_zhangdoukaishi', 0, BANNER_Y, true);
  }

  onPlayBossArriveEffect(): void {
    this.masks.flash('BossArriveMask');
    this._playBossArriveEffect2(null, Arrival.boss);
  }

  onPlayDevilBossArriveEffect(): void {
    this.masks.flash('BossArriveMask');
    this._playBossArriveEffect2(null, Arrival.devil);
  }

  _playBossArriveEffect2(_first: unknown, arrival: number): void {
    // Other values are ignored, so the choice of kind below has just two cases to tell apart.
    if (arrival !== Arrival.boss && arrival !== Arrival.devil) return;
    const kind = arrival === Arrival.boss ? UIEffectKind.bossArrives : UIEffectKind.devilArrives;
    // Goes through the event to `onPlayUIEffect` instead of calling `numbered` directly, so the
    // camera's framing is set for it as well.
    MsgDispatcher.Instance.sendEvent(Message.Play_UIEffect, kind, 0, BANNER_Y);
  }

  // models that load

  /** A bar that is there already stays with its parent. */
  onPlayLoadModelProgress(progress: number, x: number, y: number, parent?: DisplayNode | null): void {
    // A bar may have been disposed from outside, for instance along with its parent, so the
    // reference alone doesn't prove that it can still be used.
    if (!this._loadModelProgress || this._loadModelProgress.disposed) {
      this._loadModelProgress = createView('D3', 'LoadModelProgress');
      // Without a view the field stays empty, and the next progress report tries again.
      if (!this._loadModelProgress) return;
      (parent ?? DisplayLayerManager.Instance.layer_UI3DEffect).add(this._loadModelProgress);
    }
    showProgressOn(this._loadModelProgress, progress);
    this._loadModelProgress.setPosition(x, y);
  }

  onDeleteLoadModelProgress(): void {
    this._loadModelProgress?.dispose();
    // Forgetting the bar makes the next report build a new one, which may then go to another
    // parent.
    this._loadModelProgress = undefined;
  }
}
