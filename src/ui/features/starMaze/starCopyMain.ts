/*
 * Shows the mazes as a ring of cards and offers the way into the one in the middle. The key of
 * that maze is what the rest hangs on: a turn of the ring, or a message that moves it, goes
 * through choose, which sets the key and redraws the entries and the button. Showing the page
 * draws what is known at once and then asks the server for the mazes; the answer comes back
 * through MAZE_CHANGED. While a run goes on, no maze but its own can be entered.
 */
import { hasTold } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { funcHasOpen, getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { q_stars_maze_main } from '../../../data/config/stars/starCopyMgr';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { lang, langList } from '../../../framework/utils/lang';
import { getOpenDayDesc } from '../../../framework/utils/times';
import * as wire from '../../../protocol/starsMaze';
import { onTap } from '../../framework/buttonEffects';
import { layout } from '../../framework/layout';
import { openPage } from '../../framework/openPage';
import { page } from '../../framework/page';
import { link_Click } from '../../framework/utils/links';
import { CARD_STEP, PageStarCopy } from '../../packages/PageStarCopy';
import { MazeCarousel } from './mazeCarousel';
import { countText, MAZE_CHANGED, maze, mazePicture, type Part, tables } from './parts';

const View = layout(PageStarCopy, 'StarCopyMainCom', {
  backdrop: 'm_n0',
  ring: 'm_n1',
  rays: 'm_n2',
  enter: 'm_n3',
  tickets: 'm_n4',
  constellation: 'm_n5',
  pass: 'm_n6',
});

const Func = { constellation: 6002, pass: 811 } as const;
const CONSTELLATION_TAB = 1;
const PLUS_FROM = 71;
/** After these the maze of the run comes into the middle. */
const MOVING = [
  wire.ResStarsMazePanelMsg,
  wire.ResStarsMazeEndStageMsg,
  wire.ResStarsMazeNowStageIdChangeMsg,
];

/** The mazes to turn through, and the way into the one in the middle. */
export class StarCopyMain extends page(View) {
  private keys: readonly number[] = [];
  private key = 0;
  /** Whether the player has been led to a maze, or has turned to one himself. */
  private isLed = false;
  private carousel!: MazeCarousel;

  override initLogic() {
    const { backdrop, ring, rays, enter, tickets, constellation, pass } = this.ui;
    backdrop.m_n0.url = mazePicture('xzmg_bg2.jpg');
    rays.m_n0.url = rays.m_n1.url = mazePicture('xzmg_light.png');
    tickets.m_n2.text = lang('101067');
    constellation.m_icon.url = `${ResPath.getMenuIcon('menu_holyland_1')}.png`;
    constellation.m_menuName.text = langList('MenuPageHolyLand')[CONSTELLATION_TAB] ?? '';
    pass.title = getFuncName(Func.pass);
    ring.m_n0.itemRenderer = (index, card) => this.drawCard(this.keys[index], card);
    // Marks the player as led, so that a later answer about the mazes doesn't turn the ring away
    // from his card.
    this.carousel = new MazeCarousel(ring.m_n0, CARD_STEP, index => {
      this.isLed = true;
      this.choose(index);
    });

    // Whether a run goes on.
    this.hideUntilTold(wire.ResStarsMazePanelMsg, enter);
    this.click(enter, () => {
      // A run that goes on is entered by its stage; without one the maze in the middle is asked
      // for by its key.
      const { stageId } = maze().getData();
      if (stageId) maze().ReqStarsMazeEnterStage(stageId);
      else maze().ReqStarsMazeEnterFb(this.key);
    });
    this.offers(tickets, () => maze().tickets, tickets.m_n1);
    this.click(constellation, openConstellation);
    this.click(pass, () => link_Click('Panel_128_811_2'));
    this.listen(MAZE_CHANGED, this.onChange);
    this.listen(services.data.onFuncOpenChange, this.drawPass);
    this.listen(services.data.onRPDataChange, this.drawPass);
  }

  override onOpen() {
    this.key = 0;
    this.isLed = false;
  }

  override onDisplay() {
    // The renderer of the cards reads keys, so they have to be there before numItems is set.
    this.keys = tables.mainKeys;
    this.ui.rays.rotation = 0;
    this.ui.ring.m_n0.numItems = this.keys.length;
    this.drawPass();
    // After onOpen the key is 0 and indexOf gives -1, so the first card is taken. A page shown
    // again without being opened anew keeps its maze.
    this.turnTo(Math.max(this.keys.indexOf(this.key), 0));
    maze().ReqStarsMazePanel();
  }

  override onRemove() {
    this.carousel.stop();
    maze().getData().clearGodAttributes();
  }

  private turnTo(index: number) {
    this.carousel.centre(index);
    this.choose(index);
  }

  override refresh() {
    const { enter, tickets, constellation } = this.ui;
    const { fbId, stageId } = maze().getData();
    const continues = !!stageId && fbId === this.key;
    const isKnown = hasTold(wire.ResStarsMazePanelMsg);
    tickets.m_n3.html = isKnown ? `${countText(maze().leftCnt)}/${tables.freeCnt}` : '';
    // The text has to be set before its width is read. If it ends at 60, the button stands at 71
    // and not at 61; if it ends at 80, at 81.
    tickets.m_n1.x = Math.max(tickets.m_n3.x + tickets.m_n3.textWidth + 1, PLUS_FROM);
    constellation.visible = funcHasOpen(Func.constellation);
    enter.title = lang(continues ? '127008' : '110218');
    // With a run in maze 8501 the button is dead on 8502, even if that maze is open.
    enter.touchable = stageId ? continues : maze().hasOpen(this.key);
    enter.m_c1.selectedPage = enter.touchable ? 'active' : 'disabled';
    // A maze may open while the page is shown.
    if (!stageId) this.later(SECOND, this.refresh);
  }

  private choose(index: number) {
    this.key = this.keys[index] ?? 0;
    this.refresh();
  }

  private onChange(cause: object) {
    const { fbId } = maze().getData();
    // With a run this is its maze, without one the first that is open. If neither is found, -1
    // becomes the first card below.
    const index = this.keys.findIndex(key => (fbId > 0 ? key === fbId : maze().hasOpen(key)));
    // Without a run the panel message may move the ring just once, or it would undo the player's
    // own turn. The two messages about a stage move it each time.
    const isAskedAgain = this.isLed && fbId <= 0 && cause instanceof wire.ResStarsMazePanelMsg;
    if (isAskedAgain || !MOVING.some(type => cause instanceof type)) return this.refresh();
    this.isLed = true;
    this.turnTo(Math.max(index, 0));
  }

  private drawPass() {
    const { FuncOpenData, RPData } = services.data;
    this.ui.pass.visible = FuncOpenData.funcHasOpen(Func.pass);
    this.ui.pass.m_rp.visible = RPData.hasRP(Func.pass);
  }

  private drawCard(key: number, { m_n0: card }: Part<'StarCopyCardCom'>) {
    const row = q_stars_maze_main.drawn(key);
    card.name = `maze${key}`;
    card.m_n0.url = mazePicture(`${row.q_pic}.png`);
    card.m_n1.text = row.q_name;
    card.m_n2.text = row.q_open_time
      ? lang('127009', getOpenDayDesc(row.q_open_time, '、')[0])
      : lang('mazeOpenEveryDay');
    onTap(card, () => {
      // With three cards and the last one in the middle, (2 + 1) % 3 gives 0, so the first card is
      // its right neighbour.
      const right = this.keys[(this.keys.indexOf(this.key) + 1) % this.keys.length];
      this.playBtnSound();
      if (key !== this.key) this.carousel.turn(key === right ? 1 : -1);
    });
  }
}

function openConstellation() {
  openPage(PageUIType.holyLand, CONSTELLATION_TAB);
}
