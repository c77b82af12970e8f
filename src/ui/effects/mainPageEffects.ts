/*
 * Sends rewards flying over the main page, lights up the spots where they arrive, and plays
 * fireworks and the refresh effect of the idle rewards. Three streams describe what flies, from
 * where and to where; the flight launches them with staggered timers, and the flashes look up the
 * ends of the same streams. Lights, refresh and fireworks play in scenes that are made on demand
 * for a part of the page and kept by name. Lights return to a shared pool after use, while
 * fireworks are destroyed. If the part that such an effect belongs to isn't there, the effect is
 * skipped.
 */
import { ScreenConfig } from '../../core/screenConfig';
import { D3Const } from '../../d3/core/d3Const';
import { UI3DScene } from '../../d3/ui/ui3DScene';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { HUDPool, HUDPoolType } from '../../fight/fighter/hud/hudPool';
import { showRandom } from '../../fight/showRandom';
import { clock } from '../../platform/clock';
import type { Component } from '../../platform/kit/component';
import type { DisplayNode } from '../../platform/node';
import { gameScreen } from '../../platform/screen';
import { neighbours } from '../framework/neighbours';
import { Drop2DItem, type DropPicture, EndEffect, Fly2DItem } from './flying2DItems';

type Place = readonly [x: number, y: number];

interface Stream {
  picture: DropPicture;
  from: Place;
  /**
   * A function, because the end depends on the size of the stage and has to be worked out when it
   * is needed.
   */
  to: () => Place;
  endEffect: number;
}

/** From the stage's left edge to that of the pages, which are 720 wide. */
const margin = () => (ScreenConfig.WINDOW_WIDTH - 720) / 2;
/**
 * With a stage 1000 wide this is 500 - 360 = 140, so the gold's end at 300 - 140 has an x of 160.
 */
const stageMargin = () => gameScreen.fit.stageWidth / 2 - 360;

const GOLD: Stream = {
  picture: 'Drop2DGold',
  from: [450, 840],
  to: () => [300 - stageMargin(), 0],
  endEffect: EndEffect.gold,
};
const CRYSTALS: Stream = {
  picture: 'Drop2DCrystal',
  from: [360, 640],
  to: () => [200, gameScreen.fit.stageHeight - 40],
  endEffect: EndEffect.crystal,
};
const DIAMONDS: Stream = {
  picture: 'Drop2DDiamond',
  from: [260, 700],
  to: () => [120 - stageMargin(), 0],
  endEffect: EndEffect.diamond,
};

// Times are milliseconds.
const RAIN = { items: 30, apart: 40, markEvery: 3 };
const DROPS = { items: 4, apart: 30 };
const LIGHT_LIFE = 600;
const SMALL_FIREWORKS_AFTER = 1200;
const SMALL_FIREWORKS = [100, 200, 550, 700, 1000, 1200, 1500, 2000];
const FIREWORK_LIFE = 3000;

/** The rewards and the fireworks of the main page. Each plays in a scene on the part of the page that it belongs to. */
export class MainPageEffects {
  /**
   * Stays as it was last set: a flight reads it but doesn't reset it.
   */
  private m_nextHasDiamond = false;
  private readonly scenes = new Map<string, UI3DScene>();
  /** When each stream has last flashed. */
  private readonly flashed = new Map<Stream, number>();

  /** Points of the screen are taken through the camera of `_scene`, the layer over all pages. */
  constructor(protected readonly _scene: UI3DScene) {}

  // things that fly

  setNextHasDiamond(hasDiamond: boolean): void {
    this.m_nextHasDiamond = hasDiamond;
  }

  playManyGoldFlyEff(): void {
    for (const { picture, from, to, endEffect } of this.m_nextHasDiamond
      ? [GOLD, CRYSTALS, DIAMONDS]
      : [GOLD, CRYSTALS]) {
      // The 30 items of a stream start 40 ms apart, the last one after 29 * 40 = 1160 ms. The
      // streams run side by side, as the delay depends on `i` alone.
      for (let i = 0; i < RAIN.items; i++) {
        const item = new Fly2DItem(this);
        item.setBeginXY(from[0] + 50 * showRandom.int(-3, 3), from[1] - 50 * showRandom.int(1, 2));
        item.loadRes(picture);
        item.setToPos(...to());
        item.m_endEffPos = endEffect;
        // Marks items 0, 3, 6 and so on up to 27, so ten of the 30 ask for a light.
        item.m_playLight = i % RAIN.markEvery === 0;
        clock.once(i * RAIN.apart, item, item.fly);
      }
    }
  }

  /** What a monster drops at this place of the screen. */
  player2DUIGoldEffect(x: number, y: number): void {
    if (!neighbours.mainPage?.View) return;
    for (let i = 0; i < DROPS.items; i++) {
      const item = new Drop2DItem();
      item.setBeginXY(x + 30 * showRandom.int(-3, 3), y + 150 - 50 * showRandom.int(1, 2));
      item.loadRes(showRandom.int(1, 2) === 2 ? 'Drop2DGold' : 'Drop2DCrystal');
      clock.once(i * DROPS.apart, item, item.fly);
    }
  }

  // lights

  onPlayUIDropItemEffect(): void {
    const box = boxSprite();
    if (box)
      this.light(
        this.sceneOn('drop', box),
        box.x + margin() + 180,
        box.y + 100 - ScreenConfig.UIPosYForFringe,
      );
  }

  playLightImpl(x: number, y: number): void {
    const box = boxSprite();
    if (box) this.light(this.sceneOn('light', box), x, y);
  }

  onPlayLightGold(): void {
    this.flash(GOLD);
  }

  onPlayLightCrystal(): void {
    this.flash(CRYSTALS);
  }

  onPlayLightDiamond(): void {
    this.flash(DIAMONDS);
  }

  /** It stays until the next one. */
  _onPlayHookRewardRefreshEffect(): void {
    const page = neighbours.mainPage;
    if (!page?.View) return;
    const scene = this.sceneOn('refresh', page.mapInfoParent);
    // Clears the former effect first, since nothing else here takes it away and they would pile
    // up.
    scene.clearEffect();
    const place = this._scene.convertScreenCoord(
      240 + margin(),
      ScreenConfig.WINDOW_HIGHT - 270 + ScreenConfig.iPhoneXOffset,
    );
    scene.loadEffectEx('UIEffect_HookRewardRefresh', place);
  }

  playFireworks(): void {
    const sky = (neighbours.mainCity?.View?.child('n0') as Component | undefined)?.child('effNode');
    if (!sky) return;
    const scene = this.sceneOn('fireworks', sky);
    // The place is worked out when a rocket goes up, so the delayed ones use the window's size at
    // that moment. It is converted through the camera of `_scene`, though the effect is loaded
    // into the scene on the sky.
    const shoot = (name: string, dx: number, dy: number) => {
      const y = ScreenConfig.WINDOW_HIGHT - 640 + ScreenConfig.iPhoneXOffset + dy;
      scene.loadEffectEx(name, this._scene.convertScreenCoord(360 + margin() + dx, y), undefined, effect =>
        clock.once(FIREWORK_LIFE, effect, () => effect.destroy()),
      );
    };
    scene.clearEffect();
    shoot('Effect_trojanFireworksx3', showRandom.int(-200, 200), 0);
    for (const delay of SMALL_FIREWORKS) {
      // The small ones follow the big one after 1300 ms (1200 + 100) at the earliest and 3200 ms
      // (1200 + 2000) at the latest.
      clock.once(SMALL_FIREWORKS_AFTER + delay, this, () =>
        shoot(
          `Effect_trojanFireworksx${showRandom.int(1, 2)}`,
          showRandom.int(-300, 300),
          showRandom.int(-500, -100),
        ),
      );
    }
  }

  /** A stream flashes where it ends, as often as its marked items arrive. */
  private flash(stream: Stream): void {
    // Marked items of a stream start 3 * 40 = 120 ms apart, so a request that comes sooner after
    // the last flash is dropped. A stream that has never flashed counts as -Infinity and passes at
    // once.
    if (clock.now - (this.flashed.get(stream) ?? -Infinity) < RAIN.markEvery * RAIN.apart) return;
    this.flashed.set(stream, clock.now);
    const [x, y] = stream.to();
    // The ends count x from the left edge of the pages, while the light wants a place on the
    // screen.
    this.playLightImpl(x + margin(), y);
  }

  private light(scene: UI3DScene, screenX: number, screenY: number): void {
    const place = scene.convertScreenCoord(screenX, screenY);
    // Runs for new and reused lights alike. The light is switched off before it goes into the
    // pool, and one that was destroyed in the meantime must not get there, or it would be handed
    // out again.
    const putOutSoon = (light: Sprite3D) =>
      clock.once(LIGHT_LIFE, light, () => {
        if (light.destroyed) return;
        light.active = false;
        HUDPool.add(HUDPoolType.UIEffect_DropItemLight, light);
      });
    const free = HUDPool.get<Sprite3D>(HUDPoolType.UIEffect_DropItemLight);
    // A pooled light may have been destroyed while it lay there; then a new one is loaded, as with
    // an empty pool.
    if (!free || free.destroyed) {
      scene.loadEffectEx(D3Const.UIEffect_DropItemLight, place, undefined, putOutSoon);
      return;
    }
    // Undoes what putting it out did, then moves the light to the new place and into this scene,
    // which may differ from the one it last shone in.
    free.active = true;
    free.position.set(place.x, place.y, 0);
    scene.addEffect(free);
    putOutSoon(free);
  }

  /** Another login builds another main page, whose parts need new scenes. */
  private sceneOn(name: string, node: DisplayNode): UI3DScene {
    let scene = this.scenes.get(name);
    // True both when there is no scene of that name and when the known one sits on another node.
    // The new scene replaces the entry, so later calls with the same node share it.
    if (scene?.node !== node) this.scenes.set(name, (scene = new UI3DScene(node)));
    return scene;
  }
}

function boxSprite(): DisplayNode | undefined {
  const page = neighbours.mainPage;
  return page?.View && page.BoxSprite;
}
