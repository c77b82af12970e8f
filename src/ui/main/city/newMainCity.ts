/*
 * Puts together the town behind the main page and hands its moving parts to helpers. `initLogic`
 * builds everything and subscribes to the player's data, whose signals lead through
 * `FuncOpenChange` to each building in turn. `onDisplay` draws what changed in the meantime and
 * starts the movement; `onRemove` has to end what it started. The place to which the player has
 * scrolled is static and so outlasts a display, until a change of account clears it.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { tutorial } from '../../../core/tutorial';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { SailRobModel } from '../../../data/nodes/voyage/sailRobModel';
import { cfg, isOn } from '../../../framework/cfg';
import { Dictionary } from '../../../framework/dictionary';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { device } from '../../../platform/device';
import { createView } from '../../../platform/kit/build';
import type { View } from '../../../platform/kit/package';
import { ResAbyssSglPanelInfoMsg } from '../../../protocol/abyss';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { GVGUtils } from '../../common/guildWar/gvgUtils';
import { UIEffectManager } from '../../effects/uiEffectManager';
import { Composite } from '../../framework/composite';
import { neighbours } from '../../framework/neighbours';
import { getMainCityBgUrl, getMainCityBgUrlByPc } from '../../framework/utils/uiNav';
import { uiState } from '../../framework/utils/uiState';
import { PageMainCity } from '../../packages/PageMainCity';
import { onClickButton } from '../buttons/openFunction';
import { ActivityEffect } from './activityEffect';
import { Birds } from './birds';
import { type BuildingView, buildingsIn, FESTIVAL, HALL_OF_WARS, setUp, showState } from './buildings';
import { CityBackground } from './cityBackground';
import { CityDragEffect } from './cityDragEffect';
import { Clouds } from './clouds';
import { GuildWarPlate } from './guildWarPlate';

const TOWN = 166;
/** What shows a red point at the town's main building. */
const townFunctions = [120, 121, 122, 123, 125, 1250, 202, 901, 169, 423, 1210, 1253, 1254, 1255, 2053];

const WIDE_PICTURE = 2500;
/**
 * Milliseconds for which `scrollToView` takes touch away; an animated scroll needs longer.
 */
const HOLD = { animated: 600, atOnce: 10 } as const;

const isPhone = () => device.onMobile && !device.onIPad;

/** The town behind the main page. Its buildings lead to the functions of the game. */
export class NewMainCity extends Composite<View<(typeof PageMainCity)['components']['PortraitCityMain']>> {
  static Instance: NewMainCity | null = null;
  /** Where the player has scrolled to, from 0 at the top to 1. Each login begins without it. */
  static percY: number | null = null;

  /**
   * Filled in `initLogic`, by function id. Before that `getIcon` finds nothing.
   */
  private readonly buildings = new Dictionary<number, BuildingView>();
  private background!: CityBackground;
  private birds!: Birds;
  private clouds!: Clouds;
  private guildWar!: GuildWarPlate;
  private activity!: ActivityEffect;
  /**
   * Set with the fireworks and reset at a change of account, so each login can be greeted.
   */
  private hasGreeted = false;

  override init(): void {
    NewMainCity.Instance = neighbours.mainCity = this;
    this.ui = createView(PageMainCity, 'PortraitCityMain');
    this.setView(this.ui);
  }

  override initLogic(): void {
    const { data } = services;
    const content = this.ui.m_n0;
    const layer = content.m_n3;
    // Runs now for the present player and again at each change of account.
    const begin = () => {
      data.RPData.setSubKeys(TOWN, townFunctions);
      NewMainCity.percY = null;
      this.hasGreeted = false;
    };
    begin();
    this.MsgDispatcher.addListener(Message.CHANGE_ACCOUNT, NewMainCity, begin);

    // A jpg has no transparency, so its loader adds its colours to what lies beneath, where black
    // leaves no trace. A png brings its own alpha and is drawn normally.
    const isJpg = isOn(cfg.cityJpg);
    const artOf = (name: string) => `${ResPath.mainCityPath}${name}.${isJpg ? 'jpg' : 'png'}`;
    layer.m_n1.url = artOf('zjm_city1');
    for (const building of buildingsIn(layer)) {
      const { id, view, art, loader = view.m_n1 } = building;
      this.buildings.set(id, view);
      setUp(building);
      // Without `art` the package's picture stays, but the loader still gets its blending below.
      if (art) loader.url = artOf(art);
      loader.additive = isJpg;
      this.click(view, () => this.iconClick(id));
    }
    for (const loader of [layer.m_n1, content.m_n4, content.m_n5]) loader.additive = isJpg;

    // Phones have one pair of loaders and everything else, iPads included, another. `onDisplay`
    // picks the picture by the same test, and the two have to agree.
    this.background = new CityBackground(
      isPhone() ? [content.m_n0, content.m_n7] : [content.m_n1, content.m_n8],
    );
    this.birds = new Birds(content.m_n6);
    this.clouds = new Clouds(content.m_n2);
    // This and the next line rely on the loop above, which has filled `buildings`.
    this.guildWar = new GuildWarPlate(this.getIcon(HALL_OF_WARS)!.m_n4.m_n5);
    this.activity = new ActivityEffect(this.getIcon(FESTIVAL)!);
    // No field is needed: it signs up with the clock by itself and works on from there.
    new CityDragEffect(this.ui, content, layer);
    this.listenToAll();
  }

  private listenToAll(): void {
    const { data } = services;
    // One answer for all signals: it goes through every building, whichever of them has changed.
    const refresh = () => this.FuncOpenChange();
    for (const signal of [
      data.onFuncOpenChange,
      data.onRPDataChange,
      data.onSoulFerryChange,
      data.onTwelveStarsChange,
      data.onChangeDailyCopy,
      data.onChangeJiTan,
      data.onChangeArenaEnterCnt,
      data.onChangeCrossArena,
    ])
      this.listen(signal, refresh);
    this.listen(ResAbyssSglPanelInfoMsg, refresh);
    this.listen(SailRobModel.MSG_UPDATE_REDPOINT, refresh);
    // The city scrolls by itself, too, and that has no end of which it would hear.
    this.ui.on('scroll', () => this.scrolled(!!this.ui.scrollPane?.inUse));
    this.ui.on('scrollEnd', () => this.scrolled(false));
  }

  override onDisplay(): void {
    this.nextFrame(() => this.firstFly());
    this.background.show(isPhone() ? getMainCityBgUrl() : getMainCityBgUrlByPc());
    // `GameDataChange` does nothing off the stage, so changes from that time are drawn now.
    this.FuncOpenChange();
    this.scrollToView();
    this.clouds.drift();
    this.activity.follow();
    this.greet();
    this.addGVGListener();
    // For a new player the request waits until the player's data have come.
    if (GameConfig.newPlayer) this.listen(ResMyPlayerInfoMsg, () => this.sendNetDates());
    else this.sendNetDates();
    // Keeps the guide from being started again at the next display.
    if (!tutorial.isCreatedMainCity) {
      tutorial.isCreatedMainCity = true;
      tutorial.guide?.startGuide();
    }
    this.askForModes();
  }

  /** A town whose festival square is open welcomes the player with fireworks, once. */
  private greet(): void {
    // While the square is closed the flag stays unset, so a later display can still greet.
    if (this.hasGreeted || !funcHasOpen(FESTIVAL)) return;
    this.hasGreeted = true;
    UIEffectManager.Instance.playFireworks();
  }

  override onRemove(): void {
    this.activity.clear();
    this.clouds.rest();
    this.birds.stop();
    this.removeGVGListener();
    // Stores the place and brings back the usual frame rate, even if the finger was still on the
    // town.
    this.scrolled(false);
    // It may leave while `scrollToView` holds it.
    this.ui.touchable = true;
  }

  /** The view is as large as the screen, with the town in its middle. */
  override onResize(): void {
    const { UIPosX, WINDOW_WIDTH, WINDOW_HIGHT } = ScreenConfig;
    const content = this.ui.m_n0;
    // The view begins `UIPosX` to the left and its content is moved right by as much, so the town
    // stays where it was: with 100, -100 + 100 = 0.
    this.ui.setPosition(-UIPosX, 0);
    this.ui.setSize(WINDOW_WIDTH, WINDOW_HIGHT);
    content.x = UIPosX;
    // Enlarges the picture just for windows wider than itself: 3000 gives 3000 / 2500 = 1.2, while
    // 2000 would give 0.8 and stays at 1.
    for (const wide of [content.m_n1, content.m_n8]) wide.setScale(Math.max(WINDOW_WIDTH / WIDE_PICTURE, 1));
  }

  // ---- the buildings

  getIcon(functionId: number): BuildingView | undefined {
    return this.buildings.get(functionId);
  }

  private iconClick(functionId: number): void {
    onClickButton(functionId);
  }

  FuncOpenChange(): void {
    for (const id of this.buildings.keys()) this.GameDataChange(id);
  }

  GameDataChange(functionId: number): void {
    const building = this.getIcon(functionId);
    // Signals may come while the city is away, and an id may have no building. Both are passed
    // over, and `onDisplay` catches up later.
    if (this.isDispose || !this.ui.isOnStage || !building) return;
    showState(functionId, building);
    if (functionId === HALL_OF_WARS) this.guildWar.refresh();
    if (functionId === FESTIVAL) this.activity.show(funcHasOpen(FESTIVAL));
  }

  addGVGListener(): void {
    this.guildWar.addGVGListener();
  }
  removeGVGListener(): void {
    this.guildWar.removeGVGListener();
  }

  /** Asks for what the buildings tell. */
  private sendNetDates(): void {
    GVGUtils.reqCrossGvgInfo();
  }
  private askForModes(): void {
    services.data.BattleRoyaleNode.getReq().reqBRRSeason();
    services.data.GodData.reqReincarnateSglPass();
  }

  askAnew(): void {
    // A city off the stage sends these requests when it is displayed.
    if (!this.ui.isOnStage) return;
    this.sendNetDates();
    this.askForModes();
  }

  // ---- scrolling

  scrollToView(animated = false): void {
    const { scrollPane } = this.ui;
    if (this.isDispose || !scrollPane) return;
    const { cityFoucsKey } = uiState;
    // The remembered place gives way to a building that is asked for. With neither, the town's
    // main building is the goal.
    if (cityFoucsKey === null && NewMainCity.percY !== null) {
      scrollPane.shareY = NewMainCity.percY;
      return;
    }
    // Keeps the finger from working against the scroll until the timer below gives touch back.
    this.ui.touchable = false;
    // The city goes to one of its two ends, not to the building itself. An id without a building
    // leads to the end.
    const isAbove = this.getIcon(cityFoucsKey ?? TOWN)?.parent === this.ui.m_n0.m_n3.m_top;
    if (isAbove) scrollPane.scrollToStart(animated);
    else scrollPane.scrollToEnd(animated);
    this.later(animated ? HOLD.animated : HOLD.atOnce, () => {
      this.ui.touchable = true;
      // It has been seen: the next time the city comes up where the player left it.
      uiState.cityFoucsKey = null;
    });
  }

  setCovered(isCovered: boolean): void {
    // `visible` is the opposite of covered, so if the two differ the state is already right, and
    // the timer is not started or stopped twice.
    if (!this.View || this.View.visible !== isCovered) return;
    this.View.visible = !isCovered;
    if (isCovered) services.data.gvgMatch.stopTimer();
    else services.data.gvgMatch.startTimer();
  }

  setScrolling(on: boolean): void {
    if (this.ui.scrollPane) this.ui.scrollPane.touch = on;
  }

  /** The town moves as smoothly as it can under the player's finger. */
  private scrolled(isMoving: boolean): void {
    // Stored for scrolls by finger and by code alike, so `percY` is the latest place in either
    // case.
    NewMainCity.percY = this.ui.scrollPane.shareY;
    if (isMoving) GameUtils.setFrameRate('fast');
    else services.setFrameRate(GameUtils.gameFrameRate);
  }

  // ---- the birds

  private firstFly(): void {
    this.birds.fly();
  }
  playNPCFlyAnim(): void {
    // `fly` stops the flight under way, so a call from outside replaces it with a new one.
    this.birds.fly();
  }
}
