/*
 * Draws one stage of a maze run and turns the player's taps into requests. A tap changes little by
 * itself: the answer of the server reaches update through MAZE_CHANGED, and update redraws map,
 * events and boss from the data of the maze. The nodes are built again only when the maze or the
 * stage changes, and the boss model is sent only when its monster changes. Node taps, events and
 * the way to the next stage pass through goOn, which drops them while the run is being given up.
 */
import { orders } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import {
  EventType,
  type MazeStage,
  q_stars_maze_event,
  q_stars_maze_main,
  q_stars_maze_pass,
  q_stars_maze_stage,
} from '../../../data/config/stars/starCopyMgr';
import { type BuffData, ShowType } from '../../../data/nodes/stars/starCopyInfo';
import { NextStage } from '../../../data/nodes/stars/starCopyNode';
import { StargazeMapData, StargazeNode } from '../../../data/nodes/stars/stargazeMapData';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { warpWords2 } from '../../../framework/utils/text';
import {
  ResStarsMazeChooseNodeMsg,
  ResStarsMazeEnterStageMsg,
  type StarsMazeEventBean,
} from '../../../protocol/starsMaze';
import { ResBreakFightFlgMsg } from '../../../protocol/zoneFight';
import { askFirst } from '../../common/askFirst';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { mustWait } from '../../framework/utils/mustWait';
import { openStarCopyBossRewardDlg } from '../../framework/utils/uiOpeners';
import { PageStarCopy } from '../../packages/PageStarCopy';
import { drawEvent, drawMonster, slideIn } from './eventCards';
import { MapTips } from './mapTips';
import { drawBuff, MAZE_CHANGED, maze, mazePicture, tables } from './parts';
import { StargazeMapView } from './stargazeMapView';

const View = layout(PageStarCopy, 'StarCopyMapCom', {
  backdrop: 'm_n0',
  map: 'm_n1',
  close: 'm_n2',
  buffs: 'm_n3',
  buttons: 'm_n4',
  stageName: 'm_n5',
  condition: 'm_n6',
  tips: 'm_n7',
  events: 'm_n8',
  hint: 'm_n9',
  boss: 'm_n10',
  next: 'm_n11',
  radar: 'm_n12',
  skip: 'm_switch',
  hasEvents: 'm_has',
  mayGoOn: 'm_next',
});

const Radar = { ms: 600, times: 2 } as const;
const TOO_FAR = 236004;
const BOSS_MODEL = 5;

/** A stage of the star maze: its map, and what waits on the node where the player stands. */
export class StarCopyMapView extends dialog(View) {
  private readonly info = maze().getData();
  private readonly mapData = new StargazeMapData();
  private mapView!: StargazeMapView;
  private tips!: MapTips;
  private bossScene!: UI3DScene;
  /** The maze and the stage whose map is laid out. */
  private laidOut = '';
  /**
   * The monster whose model was asked for last, 0 for none.
   */
  private bossId = 0;
  private blocked = false;
  private scaning = false;
  private slidesIn = false;

  override initLogic() {
    const { ui } = this;
    this.mapView = new StargazeMapView(ui.map);
    this.mapView.onSelect(node => this.goOn(() => this.onNode(node)));
    this.tips = new MapTips(ui.tips);
    this.bossScene = new UI3DScene(ui.boss.m_n2);
    ui.boss.m_n0.url = `${ResPath.CommonUIPath}zhanmeng_bossbg.png`;
    ui.buffs.m_n3.text = lang('127002');
    ui.buffs.name = 'buffs';
    ui.buttons.m_n1.title = lang('127012');
    ui.buttons.m_n2.title = lang('mazeGiveUp');
    ui.hint.m_picture.url = `${ResPath.UIPath}paihang_hbxhh.png`;
    ui.hint.m_text.text = lang('127005');
    ui.radar.m_n2.text = lang('127015');
    ui.skip.m_n3.text = lang('107030');
    ui.buffs.m_n2.rows<BuffData>((buff, icon) => drawBuff(icon, buff));
    // The rows read blocked and slidesIn while they are drawn, so drawEvents sets both before it
    // fills the list.
    ui.events.rows<StarsMazeEventBean>((event, item, index) => {
      drawEvent(item.m_n0, event, this.blocked);
      slideIn(item, index, this.slidesIn);
      this.click(item.m_n0.m_n2, () => this.goOn(() => this.process(event)));
    });

    this.click(ui.buffs, () => openDialog(Type.StarCopyBuffDlg));
    this.click(ui.buttons.m_n1, () => this.openBag());
    this.click(ui.buttons.m_n2, () => askFirst(lang('mazeAskGiveUp'), () => maze().ReqStarsMazeGiveUp()));
    this.click(ui.next, () => this.goOn(() => maze().ReqStarsMazeEnterNextStage()));
    // The tap just asks the server; the switch is drawn again when ResBreakFightFlgMsg comes.
    this.click(ui.skip, () => services.data.arenaSeasonNode.ReqBreakFightFlg(CopyTypeName.starsMaze));
    this.listen(ResBreakFightFlgMsg, this.drawSkip);
    this.listen(MAZE_CHANGED, this.update);
  }

  /** After a lost connection the server tells first whether the chest is still there. */
  override onOpen() {
    this.offerChest();
  }

  override onDisplay() {
    this.info.isDlgOpend = true;
    if (!this.isFirstFill) this.enterAnew();
    this.drawSkip();
    this.update();
  }

  /** The page behind has just asked for the mazes: the word that the run is over may have been lost. */
  private enterAnew() {
    // Checked when the outstanding answers are in, not now: by then the window may be gone or the
    // run over, and in neither case may the request go out.
    const goOn = () => this.hasParent && this.info.stageId && maze().ReqStarsMazeEnterStage(0);
    orders.afterAnswers(goOn);
  }

  override onResize() {
    this.fillScreen();
  }

  override onRemove() {
    // With map and boss forgotten, the next showing lays the nodes out again and sends the model
    // again, which is hidden below.
    this.laidOut = '';
    this.bossId = 0;
    this.info.isDlgOpend = false;
    this.ui.radar.m_t0.stop();
    this.sendUIMsg(UIMsgType.model, { show: false, caller: this });
  }

  /** Each tip comes once, so those that the player hasn't read outlast a showing. */
  override onLeave() {
    this.tips.clear();
  }

  override onDispose() {
    super.onDispose();
    // initLogic sets mapView, so a window that is disposed of before that has none.
    this.mapView?.destroy();
  }

  /**
   * onDisplay calls this without a cause: all is drawn, but the events don't slide in and no chest
   * is offered from here.
   */
  private update(cause?: object, isNewNode = 0) {
    const { ui, info } = this;
    const row = q_stars_maze_main.find(info.fbId);
    const stage = q_stars_maze_stage.find(info.stageId);
    const isBossNext = q_stars_maze_stage.find(stage?.q_next_stage)?.q_boss_stage === 1;
    ui.buffs.m_n2.items = maze().filterBuffs;
    // If the tables have no row for the maze or the stage, the picture, the name and the map stay
    // as they were.
    if (row) ui.backdrop.url = mazePicture(`${row.q_bg}.jpg`);
    if (stage) ui.stageName.text = stage.q_stage_name;
    ui.buttons.m_n1.m_rp.visible = info.hasNewStuff;
    ui.condition.html = this.passDesc;
    ui.next.title = lang(isBossNext ? '127017' : '127004');
    if (stage) this.drawMap(stage);
    this.drawEvents(cause instanceof ResStarsMazeChooseNodeMsg && isNewNode === 1);
    // An update ends a sweep that is under way. If the flag stayed set after the stop, onNode
    // could go on ignoring taps.
    ui.radar.m_t0.stop();
    this.scaning = false;
    if (cause instanceof ResStarsMazeEnterStageMsg) this.offerChest();
  }

  private offerChest() {
    if (this.info.boxReward === 1) this.nextFrame(openStarCopyBossRewardDlg);
  }

  private get passDesc(): string {
    const condition = this.info.stageInfo?.passCondition;
    const text = q_stars_maze_pass.find(condition?.passId)?.q_desc;
    if (!condition || !text) return '';
    // The parameter is read as the key of an event: '8601' gives 8601, a text without a leading
    // number gives 0. If no event is found, a description with a {0} is left out whole, as it
    // would show a gap; one without a {0} is still shown.
    const event = q_stars_maze_event.find(Number.parseInt(condition.strParam, 10) || 0);
    if (!event && text.includes('{0}')) return '';
    return `${warpColorStr(GlobalConst.ORANGE, lang('127014'))} ${warpWords2(text, event?.q_name)}`;
  }

  private drawSkip() {
    this.ui.skip.m_switch.selectedIndex = services.data.arenaSeasonNode.GetFightSkipFlg(
      CopyTypeName.starsMaze,
    );
  }

  private drawMap({ q_stage, q_boss_stage }: MazeStage) {
    const { ui, info, mapData, mapView } = this;
    const wanted = `${info.fbId},${q_stage}`;
    // If stage 2 of maze 8501 follows stage 1, '8501,2' differs from '8501,1' and the nodes are
    // built again. The same pair keeps nodes and views and just updates their state.
    const isNew = wanted !== this.laidOut;
    if (isNew) {
      mapData.init(tables.get_nodes(info.fbId, q_stage));
      mapView.init(mapData);
    }
    this.laidOut = wanted;
    mapData.currNode = undefined;
    mapData.setExplored(maze().exploreNodes);
    mapData.selectNode(maze().nowNodeId);
    mapView.updateState();
    for (const [node, view] of mapView.nodeUIs) {
      // A node asleep is drawn as hidden, whatever waits on it.
      const showType = node.isAsleep ? ShowType.hidden : maze().getNodeShowType(node.id);
      view.m_event.selectedIndex = showType + 1;
      drawMonster(
        view.m_n2,
        showType === ShowType.monster ? info.getEventByshowType(node.id, showType) : undefined,
      );
      // A map that was just laid out jumps to the player's node; on one already shown the view
      // glides there.
      if (node.id === maze().nowNodeId) ui.map.scrollPane.scrollTo(view, { animated: !isNew });
    }
    ui.boss.visible = q_boss_stage === 1;
    ui.map.visible = !ui.boss.visible;
  }

  private drawEvents(isAnimated: boolean) {
    const { ui, info } = this;
    const events = info.getEvents(maze().nowNodeId);
    // Taken from all events of the node, hidden ones included, and needed before the list is
    // filled below.
    this.blocked = events.some(event => info.isBlockModel(event));
    this.slidesIn = isAnimated;
    // Hidden events count here too, so a node can have events while its list is empty.
    ui.hasEvents.selectedIndex = Number(events.length > 0);
    ui.events.items = events.filter(event => info.getEventShowType(event) !== ShowType.hidden);
    this.showRadar(false);
    ui.mayGoOn.selectedIndex = Number(maze().nextStageCode === NextStage.open && !this.blocked);
    this.tips.update(this.blocked);

    const boss = events
      .map(({ eventKey }) => q_stars_maze_event.find(eventKey))
      .find(row => row?.q_type === EventType.boss);
    // 0 if there is no boss or its parameter isn't a number. From 0 to 0 nothing is sent, from a
    // monster to 0 one message hides the model, and the same monster isn't sent twice in a row.
    const monsterID = Number.parseInt(boss?.q_param2 ?? '', 10) || 0;
    if (monsterID === this.bossId) return;
    this.bossId = monsterID;
    const model = {
      caller: this,
      monsterID,
      type: BOSS_MODEL,
      scene3D: this.bossScene,
      progressBarLayer: ui.boss,
    };
    this.sendUIMsg(UIMsgType.model, { ...model, show: monsterID > 0 });
  }

  private showRadar(isShown: boolean) {
    const { events, hint, radar } = this.ui;
    events.visible = !isShown;
    hint.alpha = Number(!isShown);
    radar.visible = isShown;
  }

  /** Nobody goes on in a run that he has just given up. */
  private goOn(act: () => void) {
    // While the player must wait, the act is dropped and not put off: he has to tap again.
    if (!mustWait(maze().isGivingUp)) act();
  }

  private onNode(node: StargazeNode) {
    // Measured from the goal and not from nowNodeId: while the two differ, on a slow line, a tap
    // on the node where the player still stands counts and calls him back.
    const from = this.mapData.getNode(maze().goalNodeId);
    if (this.scaning || node === from) return;
    // An explored node can be chosen from anywhere on the map. An unexplored one has to be a
    // neighbour of the goal, and the radar sweeps it before the request goes out.
    if (node.state === StargazeNode.STATE_EXPLORED) maze().ReqStarsMazeChooseNode(node.id);
    else if (from?.nears.includes(node)) this.scan(node);
    else PromptProtoMgr.ShowText(TOO_FAR);
  }

  private scan({ id }: StargazeNode) {
    const { m_t0: sweep } = this.ui.radar;
    const end = () => {
      this.scaning = false;
      // A refusal brings no update that would take the radar away.
      this.showRadar(false);
      maze().ReqStarsMazeChooseNode(id);
    };
    // Until the sweep ends or an update comes, onNode ignores further taps, so two sweeps can't
    // overlap.
    this.scaning = true;
    this.showRadar(true);
    sweep.change('dura', { ms: Radar.ms });
    sweep.play({ times: Radar.times, end });
  }

  private process(event: StarsMazeEventBean) {
    const isBoxMonster = q_stars_maze_event.find(event.eventKey)?.q_type === EventType.boxMonster;
    maze().ReqStarsMazeProcessEvent(maze().nowNodeId, event, isBoxMonster ? ['1'] : []);
  }

  private openBag() {
    // Clearing the flag and not just the dot keeps the next update from showing the dot again.
    this.info.hasNewStuff = this.ui.buttons.m_n1.m_rp.visible = false;
    openDialog(Type.StarCopyBagDlg);
  }
}
