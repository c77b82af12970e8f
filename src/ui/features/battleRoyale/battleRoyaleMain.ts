/*
 * Joins the map scene and the instruments over it into one view and passes its own showing and
 * removal on to both. The scene has to be built first, because the page takes it in its
 * constructor and sets up the small map with it. From its set-up until its disposal the view can
 * be reached through a static field.
 */
import type { Tile } from '../../../data/config/battleRoyale/rules';
import { MapEvent } from '../../../data/nodes/battleRoyale/mapEvent';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import { playMapMusic } from '../../main/mapMusic';
import { PageBattleRoyale } from '../../packages/PageBattleRoyale';
import { BattleRoyalePage } from './battleRoyalePage';
import { BattleRoyaleScene } from './map/scene';

const View = layout(PageBattleRoyale, 'BattleRoyaleMain', { map: 'm_map', pos: 'm_pos', headUp: 'm_page' });

/** The map, and the head-up page over it. */
export class BattleRoyaleMain extends page(View) {
  /** The battle goes on, and its node follows it over a lost connection. */
  override readonly renewal = 'goesOn';
  static instance?: BattleRoyaleMain;

  m_scene!: BattleRoyaleScene;
  m_page!: BattleRoyalePage;

  get chatWnd() {
    return this.m_page.getChatWnd();
  }

  override initLogic() {
    this.m_scene = new BattleRoyaleScene(this.ui.map);
    this.m_page = new BattleRoyalePage(this.ui.headUp, this.m_scene);
    BattleRoyaleMain.instance = this;
    this.own(this.m_page);
    this.listen(MapEvent.CENTRE_POS, (tile: Tile) => this.m_scene.ctrl.showPos(this.ui.pos, tile));
  }

  override onDispose() {
    BattleRoyaleMain.instance = undefined;
  }

  override onDisplay() {
    this.m_scene.onDisplay();
    this.m_page.onDisplay();
    // A place that was written here during an earlier showing would otherwise still be read.
    this.ui.pos.text = '';
  }

  override onRemove() {
    this.m_scene.onRemove();
    this.m_page.onRemove();
    playMapMusic(true);
  }
}
