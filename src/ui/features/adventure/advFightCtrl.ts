/*
 * Runs the screen over an explored chapter and links the scene, the data node, the little map and
 * the server. The scene calls in through triggerAdvEvent, and _triggerAdvEvent picks the handler,
 * which may come back through _handDoor or closeTrigger. Doors, keys and a repeated entry all meet
 * in changeScene, which keeps node, server and map on the same scene. enterScene sets a chapter
 * up, exitScene leaves it, and catchUp squares the shown state with what the server knows.
 * shownScene and followUsedKey hold what the player has done but the server may not have
 * confirmed.
 */
import { fights } from '../../../core/fights';
import { ResPath } from '../../../core/resPath';
import { AdvProtoMgr, wayOf } from '../../../data/config/adventure/advProtoMgr';
import {
  type AdvEvent,
  type AdvSceneRow,
  type AdvThing,
  q_adventure,
  q_advmain,
  q_advmajor,
  q_advscene,
  ThingType,
} from '../../../data/config/adventure/advTables';
import { Arrival } from '../../../data/nodes/adventure/adventureNode';
import type { AdvHost } from '../../../fight/explore/adventure/advScene';
import { AdvSceneMsg, portalOf } from '../../../fight/explore/adventure/advSceneMsg';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { DisplayNode } from '../../../platform/node';
import * as wire from '../../../protocol/godAdventure';
import { onTap } from '../../framework/buttonEffects';
import { createCommand } from '../../framework/composite';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { showHelpDialog } from '../../framework/utils/confirmations';
import { setBrowsScreenBottom, setBrowsScreenLeft, setBrowsScreenRight } from '../../framework/utils/placing';
import type { JoystickInfo } from '../../framework/widgets/joystickCtrl';
import { PageAdventure } from '../../packages/PageAdventure';
import { _triggerAdvEvent } from './advEvents';
import { AdvLittleMap } from './advLittleMap';
import { AdvUtils } from './advUtils';
import { ExploreCtrl } from './exploreCtrl';
import { chapterTexts, drawItem } from './parts';
import { AdvSoulBuffEffect } from './souls/flyingSouls';
import { SOULS_LOOK, SoulView } from './souls/soulModes';

const View = layout(PageAdventure, 'AdvFight', {
  headBack: 'm_backBg',
  name: 'm_Name',
  leave: 'm_LeavePageBox',
  help: 'm_wenhaoBox',
  menu: 'm_menu',
  souls: 'm_soul_force',
  gods: 'm_god',
  joystick: 'm_joystick',
  map: 'm_map',
  items: 'm_items',
  totems: 'm_totems',
  mapBuffs: 'm_mapBuffs',
  head: 'm_HeadLeftCom',
});

const HELP = 61;
const FROM_BOTTOM = { souls: -133, gods: -137, joystick: -99, items: -378 };
const MENU_FROM_RIGHT = 2;

const tables = AdvProtoMgr.Instance;
/**
 * Events without a thing in the tables drop out, so the result may be shorter than the input.
 */
const thingsOf = (events: readonly AdvEvent[]) => events.flatMap(event => tables.thingOf(event) ?? []);

/** The controls over a chapter that is explored. */
export class AdvFightCtrl extends ExploreCtrl<ReturnType<typeof View.parts>> implements AdvHost {
  private static instance?: AdvFightCtrl;

  /**
   * Made at the first use and kept, so all callers share one set of controls.
   */
  static get Instace(): AdvFightCtrl {
    return (AdvFightCtrl.instance ??= createCommand(AdvFightCtrl));
  }

  /**
   * Asks the field and not Instace, because the question alone must not create the controls.
   */
  static get isActive(): boolean {
    return !!AdvFightCtrl.instance?.isActive;
  }

  readonly advNode = services.data.AdventureData;
  protected readonly homePage = PageUIType.adventure;
  private littleMap!: AdvLittleMap;
  private soulFlight!: AdvSoulBuffEffect;
  /** The scene that is shown. The server may not have heard of it yet. */
  private shownScene = 0;
  /** Leads on if the last key that was offered is gone: the answer to its use may have been lost. */
  private followUsedKey?: () => void;

  init() {
    this.build(View);
  }

  override initLogic() {
    super.initLogic();
    const { ui, advNode } = this;
    this.littleMap = new AdvLittleMap(ui.map.m_scene);
    this.soulFlight = new AdvSoulBuffEffect(this.View!, ui.souls);
    this.joystick.on('update', this.turnArrow, this);
    this.click(ui.leave, this.close);
    this.click(ui.help, () => showHelpDialog(HELP));
    for (const [button, text, act] of [
      [ui.menu.m_menu, 'advChapter', this.showChapter],
      [ui.menu.m_diary, '110011', () => openDialog(Type.AdvJournalDlg)],
      [ui.souls, '110015', () => openDialog(Type.AdvSoulDetailDlg, [SoulView.plain, []], SOULS_LOOK)],
      [ui.gods, 'jitanylTitle', () => openDialog(Type.AdvGodBagDlg)],
    ] as const) {
      button.title = lang(text);
      this.click(button, act);
    }
    // Each item event is taken to have a thing in the tables; drawItems relies on this as well.
    ui.items.rows<AdvEvent>((event, icon) => {
      const thing = tables.thingOf(event)!;
      icon.name = `item${thing.q_type}`;
      drawItem(icon, thing);
      this.click(icon, () => this._onItem(thing, event));
    });
    for (const list of [ui.totems, ui.mapBuffs])
      list.rows<AdvThing>((thing, row) => {
        row.m_icon.url = ResPath.getAdvTotemIcon(thing.q_bufficon);
        // The list is read at the tap, so the dialog gets what drawTotems put there last.
        onTap(row, () => openDialog(Type.AdvTotemsDlg, list.items as readonly AdvThing[]));
      });
    // Tells the story of a completed event as it happens. catchUp tells those whose completion was
    // not heard of.
    this.listen(advNode.onCompleted, event => AdvUtils.advCompleteTalk(event));
    this.listen(advNode.onFinishListUpdate, this.onCollected);
    // The counts behind the item bar come from this info, so a change may add or remove icons.
    this.listen(wire.ResGodAdventureExInfoChangeMsg, this.drawItems);

    setBrowsScreenLeft(ui.head);
    setBrowsScreenRight(ui.menu, MENU_FROM_RIGHT);
    setBrowsScreenRight(ui.map);
    for (const part of ['souls', 'gods', 'joystick'] as const)
      setBrowsScreenBottom(ui[part], FROM_BOTTOM[part]);
  }

  override onRemove() {
    // Souls may still be in flight and a talk still open when the controls go.
    this.soulFlight.clear();
    AdvUtils.closeTalk();
  }

  // what the scene asks

  getSceneCfg(): AdvSceneRow | undefined {
    return q_advscene.find(this.advNode.nowSceneId);
  }

  getAdvZone() {
    return q_advmajor.find(1);
  }

  advSceneTalk() {
    AdvUtils.advSceneTalk(this.getSceneCfg());
  }

  advWinTalk() {
    AdvUtils.advWinTalk();
  }

  // events

  triggerAdvEvent(event: AdvEvent) {
    // The stick is let go first, so that the god does not walk on during the talk. The event
    // follows when the talk ends, and only if the controls are still active by then.
    this.joystick.cancel();
    AdvUtils.advBeforeTalk(event, () => this.isActive && _triggerAdvEvent(event, this));
  }

  closeTrigger() {
    AdvSceneMsg.onAdvCloseDialog();
  }

  playBuffEffect(id: number, card: DisplayNode) {
    if (this.isActive) this.soulFlight.play(id, card);
  }

  /**
   * The way in q_things_param names the target: '2;0,0' leads to scene 2. The new scene is entered
   * before the door is reported as processed, and the scene is refreshed last.
   */
  _handDoor(door: AdvEvent) {
    this.changeScene(wayOf(door.q_things_param).scene, Arrival.door);
    this.advNode.reqAdvProcessThing(door.q_key);
    AdvSceneMsg.onAdvSceneRefresh(door);
  }

  /**
   * Names, items and totems are drawn from the node's chapter info. The scene is saved as entered
   * before the map is built, because the map reads the same info. The fight handler comes last,
   * when the controls are ready to answer it.
   */
  protected enterScene() {
    const { advNode } = this;
    const { nowAdvId, chaterInfo } = advNode;
    this.ui.name.text = chapterTexts(q_advmain.find(nowAdvId))?.q_chapter_name ?? '';
    this.drawItems();
    this.drawTotems();
    this.shownScene = chaterInfo.nowScene;
    // A key offered on an earlier visit must not lead anywhere in this one.
    this.followUsedKey = undefined;
    advNode.saveEnteredScId(chaterInfo.nowScene);
    this.littleMap.init(nowAdvId);
    AdvUtils.enterSceneTip(nowAdvId, chaterInfo.nowScene);
    advNode.reqAdvEnterScene(chaterInfo.nowScene, Arrival.opening);
    fights.handler?.onEnterAdvScene(this);
  }

  protected exitScene() {
    this.advNode.reqAdvLeaveChapter();
    fights.handler?.onExitAdvScene();
  }

  /** The chapter may have been ended; things may be taken up already, or a door unheard of. */
  protected catchUp() {
    const { advNode } = this;
    // The collected keys known so far are needed below, to tell which of those in the reply are
    // new.
    const { nowAdvId: chapterId, chaterInfo: before } = advNode;
    const enter = new wire.ReqGodAdventureEnterChapterMsg({ chapterId });
    // The panel is asked first: if the server is in another chapter by now, the controls close and
    // do not enter the old one again.
    this.request(new wire.ReqGodAdventurePanelMsg(), wire.ResGodAdventurePanelMsg, ({ nowChapterId }) => {
      if (nowChapterId !== chapterId) this.close();
      else
        this.request(enter, wire.ResGodAdventureEnterChapterMsg, ({ nowScene, collectList }) => {
          // The shown scene wins. If the server says 2 while 3 is shown, it is asked to enter 3,
          // and the player is not sent back.
          if (nowScene !== this.shownScene) this.changeScene(this.shownScene, Arrival.opening);
          this.onCollected();
          this.drawItems();
          // Comes after the scenes have been matched, because following a key changes the scene
          // once more.
          this.followUsedKey?.();
          // Nobody has told the story of what the server did and couldn't say.
          for (const key of collectList.filter(one => !before.collectList.includes(one))) {
            const event = q_adventure.find(key);
            if (event) AdvUtils.advCompleteTalk(event);
          }
        });
    });
  }

  /**
   * The node learns the scene before the map is updated, since littleMap reads the current scene
   * from it. The request goes out without waiting for an answer, and shownScene remembers the step
   * for catchUp.
   */
  private changeScene(scene: number, arrival: number) {
    const { advNode, littleMap } = this;
    this.shownScene = scene;
    advNode.setNowScene(scene);
    advNode.reqAdvEnterScene(scene, arrival);
    littleMap.updateCurScene();
    littleMap.updateScene();
    littleMap.updateHideDoor();
    AdvUtils.enterSceneTip(advNode.nowAdvId, scene);
    H5Console.log(`进入章节：${advNode.nowAdvId}  场景 ：${scene}`);
    this.drawTotems();
  }

  /**
   * Newly collected things can change which doors are present and which totems count, so scene,
   * map and totem lists all follow.
   */
  private onCollected() {
    AdvSceneMsg.onAdvFinishListUpdate();
    this.littleMap.updateHideDoor();
    this.drawTotems();
  }

  // the item bar

  private _onItem(thing: AdvThing, foundAt: AdvEvent) {
    if (thing.q_type === ThingType.item) this._onCheckItem(foundAt);
    else if (thing.q_type !== ThingType.poison) this.offerKey(thing);
    else openDialog(Type.AdvUseItemDlg2, thing, { callback: () => H5Console.log('A troop is poisoned') });
  }

  private _onCheckItem(event: AdvEvent) {
    openDialog(Type.AdvEventDlg, { event, canUse: false });
  }

  private offerKey(key: AdvThing) {
    const scene = this.getSceneCfg();
    // A key works only where the current scene has a portal for it. Otherwise a tip, chosen by the
    // direction of the key, is all that happens.
    const portal = scene && portalOf(scene, key);
    if (!portal) {
      services.floatTip(lang(key.q_type === ThingType.upKey ? '110031' : '110032'));
      return;
    }
    const held = this.countOf(key);
    const callback = () => {
      // Cleared before anything else, so that one use cannot lead on twice, once by the dialog and
      // once by catchUp.
      this.followUsedKey = undefined;
      // scene is the one in which the key was offered. By the time _handTp tells the scene what
      // was left, the current one has already changed.
      AdvSceneMsg.onKeyOut(() => this._handTp(wayOf(portal).scene, scene, key));
    };
    // With 1 held at the offer and 0 now, the key was used and the way is followed. With 1 still
    // held, nothing happens.
    this.followUsedKey = () => this.countOf(key) < held && callback();
    openDialog(Type.AdvUseItemDlg, key, { callback });
  }

  private countOf({ q_param }: AdvThing): number {
    return this.advNode.getExInfoOfNum(Number(q_param));
  }

  private _handTp(target: number, left: AdvSceneRow, key: AdvThing) {
    // A way without a target scene leads nowhere, so nothing changes.
    if (!target) return;
    this.changeScene(target, Arrival.key);
    AdvSceneMsg.onUseKey(target, left, key);
  }

  // what is shown

  private drawItems() {
    const { ui, advNode } = this;
    const isHeld = (event: AdvEvent) => this.countOf(tables.thingOf(event)!) > 0;
    ui.items.items = tables.getItemEvents(advNode.nowAdvId).filter(isHeld);
    // The bar's height follows its number of rows, so it is placed from the bottom again after
    // each change.
    ui.items.fitToRows();
    setBrowsScreenBottom(ui.items, FROM_BOTTOM.items);
    // The node counts in hundredths of a percent: 4250 is shown as 42.5, and an unknown value as
    // 0.
    ui.head.m_progress.text = lang('advExplored', (advNode.getNowPercent(advNode.nowAdvId) ?? 0) / 100);
  }

  private drawTotems() {
    const { ui, advNode } = this;
    ui.totems.items = thingsOf(advNode.totems);
    ui.mapBuffs.items = thingsOf(advNode.mapBuffs);
    // An empty list is hidden as a whole.
    for (const list of [ui.totems, ui.mapBuffs]) list.visible = list.numItems > 0;
  }

  private showChapter() {
    const chapter = q_advmain.find(this.advNode.nowAdvId);
    if (chapter) openDialog(Type.AdvChaterDlg, chapter);
  }

  /** As the scene counts angles: 0 faces the player. */
  private turnArrow({ x, y }: JoystickInfo) {
    // With x as the first argument, the angle is measured from straight down: (0, 1) gives 0 and
    // (1, 0) gives 90. A centred stick has no direction, so the arrow keeps its last one.
    if (x || y) this.littleMap.updateDirect((Math.atan2(x, y) * 180) / Math.PI);
  }
}
