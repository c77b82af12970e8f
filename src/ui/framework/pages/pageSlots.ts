import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { ScreenConfig } from '../../../core/screenConfig';
import { Dictionary } from '../../../framework/dictionary';
import { Observable } from '../../../framework/engine';
import { H5Console } from '../../../framework/h5Console';
import type { PageType } from '../../../framework/pageUIType';
import { PageUIType } from '../../../framework/pageUIType';
import { Component } from '../../../platform/kit/component';
import { GetAnimationBG } from '../backgrounds/getAnimationBG';
import { type Composite, createCommand } from '../composite';
import { neighbours } from '../neighbours';
import type { PageArgsVO } from '../pageArgs';
import { pages, rulesOfPage } from '../registry';
import { playUIOpenAnimation } from '../utils/openingMotion';
import { backPageMain } from '../utils/uiNav';

const { main, frame, mainCity } = PageUIType;

/**
 * The three places of pages: the main page, the main city below it, and the common frame, which covers both with
 * whatever page it hosts. Notices for pages go to those that are shown.
 */
export class PageSlots extends Observable<Composite> {
  /** One command for each place, for the whole run. */
  readonly _viewPool = new Dictionary<number, Composite>();
  /** Rolls behind the main city. */
  private readonly m_animationBg = new GetAnimationBG();
  /** The city begins at the screen's upper edge, and the rolling background places itself from the design area's. */
  private readonly behindCity = new Component();

  /** Puts a page into its place. Its class must be loaded. */
  addComponent(type: PageType, args: PageArgsVO | null): void {
    const layers = DisplayLayerManager.Instance;
    const slot = type === main || type === mainCity ? type : frame;
    if (slot === frame) {
      layers.pageInShowUIType = type;
      if (args) layers.pageInShowUIFoot = args.openFootIndex;
    }
    const command = this.commandOf(slot);
    if (!command?.View) {
      H5Console.error(`page ${type} has no view`);
      return;
    }
    this.detach(command);
    const layer = this.layerOf(slot);
    layer.removeChildren();
    layer.setPosition(0, 0);
    layer.setScale(1);
    command.View.setPosition(0, 0);
    command.View.setScale(1);
    if (slot === mainCity) {
      this.placeCity();
      layer.add(this.behindCity).add(this.m_animationBg.getAnimationBg());
      this.m_animationBg.showAniBg(true, 0);
    }
    layer.add(command.View);
    if (slot === frame) this.cover(command, type);
    command.performDisplay(type, args);
    this.attach(command);
  }

  /** Whoever unfolds his phone or splits its screen plays on without the notch. */
  placeCity(): void {
    this.behindCity.y = ScreenConfig.UIPosYForFringe;
    this.layerOf(mainCity).y = -ScreenConfig.UIPosYForFringe;
  }

  /** Takes out the main page, the main city, or whatever page the frame shows. */
  removeComponent(type: number): void {
    if (type === main || type === mainCity) {
      this.detach(this._viewPool.get(type));
      this.layerOf(type).removeChildren();
      return;
    }
    const layers = DisplayLayerManager.Instance;
    const shown = this.shownPage;
    layers.Layer_UIBackground.visible = false;
    this.detach(shown);
    shown?.View?.removeSelf();
    layers.pageUI_InShow = null;
    if (neighbours.mainPage?.View) neighbours.mainPage.View.visible = true;
    neighbours.mainPage?.changeKFButton_TTGAME();
    backPageMain();
    neighbours.mainCity?.setCovered(false);
  }

  /** The common frame while it is shown. */
  get shownPage(): Composite | undefined {
    return (DisplayLayerManager.Instance.pageUI_InShow as Composite | null) ?? undefined;
  }

  private commandOf(slot: number): Composite | undefined {
    const known = this._viewPool.get(slot);
    if (known) return known;
    const type = pages.get(slot);
    if (!type) return undefined;
    const command = createCommand<Composite>(type);
    this._viewPool.set(slot, command);
    return command;
  }

  private layerOf(slot: number): Component {
    const layers = DisplayLayerManager.Instance;
    if (slot === main) return layers.layer_UI_Scene;
    return slot === mainCity ? layers.layer_UI_Scene_back : layers.layer_PageUI;
  }

  private cover(page: Composite, type: number): void {
    DisplayLayerManager.Instance.pageUI_InShow = page;
    playUIOpenAnimation(page.View!);
    // The page before may have hidden what this one shows.
    const { showsWorld = false } = rulesOfPage(type);
    if (neighbours.mainPage?.View) neighbours.mainPage.View.visible = showsWorld;
    neighbours.mainCity?.setCovered(!showsWorld);
    neighbours.mainPage?.changeKFButton_TTGAME();
  }
}
