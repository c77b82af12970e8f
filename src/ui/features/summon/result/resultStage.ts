import { ScreenConfig } from '../../../../core/screenConfig';
import { playSound, SoundType } from '../../../../core/soundType';
import { CustomDispose3DRes } from '../../../../d3/res/customDispose3DRes';
import { UIMChouKa } from '../../../../d3/ui/chouKa/uimChouKa';
import { with3D } from '../../../../d3/ui/onDemand';
import { point3 } from '../../../../d3/ui/stageCamera';
import { SummonGridEffect } from '../../../../d3/ui/summonGridEffect';
import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import { SUMMONED_GOD } from '../../../../d3/ui/uiDynamicModelManager';
import { q_god } from '../../../../data/config/godTables';
import { Message } from '../../../../framework/message';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import type { DisplayNode } from '../../../../platform/node';
import { UIEffectKind } from '../../../effects/effectKinds';
import type { ViewOf } from '../tabs/drawButtons';
import { dragonEffect, effectsOf, type PlacedEffect, revealEffect } from './resultEffects';
import { isGod, qualityOf, type Result } from './results';

/** Whether the camera's flight takes the place of the short reveals. It needs effects of its own. */
const FLIES_THROUGH_SKY = false;
/** Milliseconds until a card turns. */
const Suspense = { usual: 1620, dragon: 2620, firstFlight: 7500, laterFlight: 2300 } as const;
const PRECIOUS = 5;
/** Gods of so many stars shine in the grid, and those with more shine otherwise. */
const SHINING_STARS = 4;
const MIDDLE = 360;

/** A scene that shows one effect at a time. */
class EffectSlot {
  readonly scene: UI3DScene;

  constructor(node: DisplayNode) {
    this.scene = new UI3DScene(node);
  }

  play(name: string, at: ReturnType<typeof point3>): void {
    this.clear();
    if (!name) return;
    this.scene.loadEffectEx(name, at);
    CustomDispose3DRes.Instance.addTypeRecord(CustomDispose3DRes.Type_JiTanReward, name);
  }

  playInView([name, y]: PlacedEffect): void {
    this.play(name, this.scene.getPos(this.scene.node, { x: MIDDLE, y }));
  }

  clear(): void {
    this.scene.clearEffect();
  }
}

/** All that is light and 3D in the window of results. */
export class ResultStage {
  private readonly godScene: UI3DScene;
  private readonly background: EffectSlot;
  private readonly shake: EffectSlot;
  private readonly reveal: EffectSlot;
  private readonly flight: UIMChouKa;
  private gridLights: SummonGridEffect | undefined;

  constructor(view: ViewOf<'SummonResult'>) {
    this.godScene = new UI3DScene(view.m_scene);
    this.godScene.setFixedCamera(true);
    this.background = new EffectSlot(view.m_bg);
    this.shake = new EffectSlot(view.m_effect);
    const gridScene = new UI3DScene(view.m_lights);
    this.reveal = new EffectSlot(view.m_lights);
    this.flight = new UIMChouKa(view.m_lights);
    with3D(code => {
      // It hears the events of models from now on.
      void code.UIDynamicModelManager.Instance;
      this.gridLights = new SummonGridEffect(gridScene.effectLayer!, gridScene.Camera);
    });
  }

  /** Builds up to a result, and tells how many milliseconds that takes. */
  announce(results: readonly Result[], index: number, isDragonDraw: boolean): number {
    const quality = qualityOf(results[index]);
    if (isDragonDraw) {
      const lowered = (7.3 * (ScreenConfig.WINDOW_HIGHT + ScreenConfig.UIPosYForFringe - 1280)) / 974;
      playSound('jlzh', true);
      this.reveal.play(dragonEffect(quality), point3(0, -10 - lowered, 0));
      return Suspense.dragon;
    }
    playSound(quality < PRECIOUS ? SoundType.CHOUKA1 : SoundType.CHOUKA2, true);
    if (FLIES_THROUGH_SKY) return this.fly(results, index, quality >= PRECIOUS);
    this.reveal.play(revealEffect(quality), point3(0, -6, 0));
    return Suspense.usual;
  }

  setBgEff(result: Result, isDragonDraw: boolean): void {
    const { background, shake } = effectsOf(result, isDragonDraw);
    if (shake) this.shake.playInView(shake);
    this.background.playInView(background);
  }

  showGod(modelId: number): void {
    MsgDispatcher.Instance.sendEvent(Message.Dynamic_UIModel_Show, SUMMONED_GOD, [
      q_god.find(modelId),
      this.godScene,
      point3(0, -12, 5),
    ]);
  }

  clearGod(): void {
    MsgDispatcher.Instance.sendEvent(Message.Dynamic_UIModel_Delete, SUMMONED_GOD);
    this.godScene.clearEffect();
  }

  clearReveal(): void {
    this.reveal.clear();
    this.flight.clear();
  }

  /** Takes away all but the lights of the grid, and gives back the memory of what isn't shown any more. */
  clear(): void {
    this.clearGod();
    this.clearReveal();
    this.background.clear();
    this.shake.clear();
    CustomDispose3DRes.Instance.delayDisposeWithType(CustomDispose3DRes.Type_JiTanReward);
  }

  /** Lets the cells of rare gods shine. */
  showGodEffect(results: readonly Result[], cells: readonly DisplayNode[]): void {
    this.clearGridLights();
    results.forEach((result, i) => {
      if (!isGod(result) || result.star < SHINING_STARS) return;
      if (result.star > SHINING_STARS) this.gridLights?.showEff(cells[i], i);
      else
        MsgDispatcher.Instance.sendEvent(Message.Play_UIEffect, UIEffectKind.drawGrid, 0, 0, [cells[i], i]);
    });
  }

  clearGridLights(): void {
    MsgDispatcher.Instance.sendEvent(Message.Delete_UIEffect, UIEffectKind.drawGrid);
    this.gridLights?.clear();
  }

  private fly(results: readonly Result[], index: number, isHigh: boolean): number {
    if (index > 0) this.flight.playSingleOpen(isHigh);
    else if (results.length === 1) this.flight.playSingle(isHigh);
    else
      this.flight.playTen(
        isHigh,
        results.map(result => Number(qualityOf(result) >= PRECIOUS)),
      );
    return index > 0 ? Suspense.laterFlight : Suspense.firstFlight;
  }
}
