/*
 * Shows up to eight dragons as cards, owned or not, over a tiled background that is fitted to the
 * window. Displaying the page picks and orders the dragons from the tables, draws what is already
 * known and then asks the server for the panel. Later updates of dragons or gods come through the
 * listeners and draw the same cards again. A tap opens the dragon's dialog along with the whole
 * row of dragons.
 */
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { DragonDataModel } from '../../../data/nodes/holyLand/dragonDataModel';
import { DragonMainInfo, DragonMainInfoParam } from '../../../data/nodes/holyLand/dragonMainInfo';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import * as DragonUtils from '../../common/dragons/dragonUtils';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import { adaptScreenY } from '../../framework/utils/placing';
import { PageDragon } from '../../packages/PageDragon';
import { node, owned, type Part, redPoints, tables } from './parts';

const View = layout(PageDragon, 'DragonEnter', { tiles: 'm_bgList', cards: 'm_cards', preview: 'm_preview' });

/** The cards stand in the middle between these. */
const BANDS = { top: 56, bottom: 132 };
const MASK_ALPHA = 0.5;

/** The holy land's tab with a card for each dragon. */
export class DragonEnter extends page(View) {
  /** Those that have a card. */
  private m_dragons: number[] = [];

  override initLogic(): void {
    const { tiles, cards, preview } = this.ui;
    cards.m_bg1.url = `${ResPath.CommonUIPath}jl_bg4.png`;
    tiles.itemRenderer = (_, tile) => {
      tile.m_bg.url = `${ResPath.CommonUIPath}jl_bg1${ResPath.FileType[1]}`;
    };
    preview.m_title.text = lang('128023');
    this.click(preview, DragonUtils.openAllPreviewDlg);
    adaptScreenY(this.View!, preview, preview.y);
    // Cards stay hidden until `refresh` fills them, so places beyond the number of dragons never
    // show an empty card.
    for (const card of this.cards) card.visible = false;
    this.listen(DragonDataModel.DRAGON_UPDATE_INFO, () => this.refresh());
    this.listen(services.data.onChangGod, () => this.refresh());
  }

  override onDisplay(): void {
    // Lowest quality first, then lowest id: ids 5, 7 and 9 with qualities 2, 1 and 1 come out as
    // 7, 9, 5. The cut to the number of cards lets `refresh` use the place as an index into them.
    this.m_dragons = tables.dragons
      .sort((a, b) => a.q_quality - b.q_quality || a.q_id - b.q_id)
      .slice(0, this.cards.length)
      .map(dragon => dragon.q_id);
    // Needs the ids chosen above. An update that arrives before the first display finds none and
    // so draws no card.
    this.refresh();
    node().reqOpenPanel();
  }

  override onResize(): void {
    super.onResize();
    const { WINDOW_WIDTH, WINDOW_DESIGN_WIDTH, WINDOW_HIGHT } = ScreenConfig;
    const { tiles, cards } = this.ui;
    // Enough tiles to cover the width: a window of 1500 with a design width of 720 needs three,
    // 2160 in all.
    tiles.numItems = Math.ceil(WINDOW_WIDTH / WINDOW_DESIGN_WIDTH);
    tiles.width = tiles.numItems * WINDOW_DESIGN_WIDTH;
    // Moves the tiles left by half of what the window has beyond the design width, 390 in that
    // example.
    tiles.x = -(WINDOW_WIDTH - WINDOW_DESIGN_WIDTH) / 2;
    // The middle of the space between the bands: for a height of 1280, (1280 - 56 - 132) / 2 + 56
    // = 602.
    cards.y = (WINDOW_HIGHT - BANDS.top - BANDS.bottom) / 2 + BANDS.top;
  }

  override refresh(): void {
    // Set before the check below, so the button is brought up to date even while the cards still
    // have to wait.
    this.ui.preview.visible = owned().hasDragonActive();
    // Until then those of the player would seem to be eggs.
    if (!node().knowsDragons) return;
    this.m_dragons.forEach((id, place) => {
      const card = this.cards[place];
      card.visible = true;
      setItemInfo(card, id);
      this.click(card, () => this.open(id));
    });
  }

  private get cards(): Part<'DragonItem'>[] {
    const { m_n0, m_n1, m_n2, m_n3, m_n4, m_n5, m_n6, m_n7 } = this.ui.cards;
    return [m_n0, m_n1, m_n2, m_n3, m_n4, m_n5, m_n6, m_n7];
  }

  private open(id: number): void {
    // Taken off its class and also passed straight to `map`, so it is called without `this` and
    // gets the index as a second argument. It must go on working under both conditions.
    const { getDragonMainParam } = DragonMainInfo;
    const dragons = this.m_dragons.map(getDragonMainParam);
    DragonUtils.openDragonMainDlg(DragonMainInfoParam.getParam(getDragonMainParam(id), dragons));
  }
}

function setItemInfo(card: Part<'DragonItem'>, id: number): void {
  const dragon = owned().getDragonInfo(id);
  const { normal, notOwned } = DragonUtils.DragonItemType;
  card.m_mask.alpha = MASK_ALPHA;
  // A dragon that is not owned has no info, so its card takes the other type and goes without
  // level and stars.
  DragonUtils.setDragonItem(card, id, dragon ? normal : notOwned, dragon?.level, dragon?.stars, true);
  DragonUtils.setDragonItemPiece(card, id);
  DragonUtils.setDragonItemRp(card, redPoints.getDragonRp(id));
}
