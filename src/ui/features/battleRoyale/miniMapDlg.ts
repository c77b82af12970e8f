/*
 * Lets the player pick a tile on the mini map or type its coordinates, and sends the choice on as
 * an event. The dialog does not draw the map: it passes its panel along with SHOW_MINI_MAP and
 * sends HIDE_MINI_MAP when it is removed. A position that arrives with SEARCH_POS just fills the
 * two inputs; MINIMAP_LOCATION goes out when the button is pressed.
 */
import { ResPath } from '../../../core/resPath';
import { MapEvent } from '../../../data/nodes/battleRoyale/mapEvent';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { lang, langList } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageBattleRoyale } from '../../packages/PageBattleRoyale';
import { clampTile } from './map/geometry';

const View = layout(PageBattleRoyale, 'BattleRoyaleMiniMapDlg', {
  frame: 'm_bgCom',
  panel: 'm_panel',
  castle: 'm_node_0',
  troops: 'm_node_1',
  allies: 'm_node_2',
  x: 'm_xInput',
  y: 'm_yInput',
  go: 'm_go',
});

/** Holds the mini map, and leads to a tile that was tapped there or typed in. */
export class BattleRoyaleMiniMapDlg extends dialog(View) {
  override initLogic() {
    const { panel, castle, troops, allies, x, y, go } = this.ui;
    this.title = lang('royaleMap');
    panel.m_map.m_picture.url = `${ResPath.BattleRoyaleUrl}cs_mini_map.png`;
    for (const [i, legend] of [castle, troops, allies].entries()) legend.text = langList('royaleLegend')[i];
    go.title = lang('royaleGo');
    this.click(go, () => this.goThere());
    this.listen(MapEvent.SEARCH_POS, (tileX: number, tileY: number) => {
      x.text = String(tileX);
      y.text = String(tileY);
    });
    // After a lost connection the map is drawn anew.
    this.listen(MapEvent.MAP_VIEW_SYNC, () => this.showMap());
  }

  override onDisplay() {
    this.ui.x.text = this.ui.y.text = '';
    this.showMap();
  }

  override onRemove() {
    MsgDispatcher.Instance.sendEvent(MapEvent.HIDE_MINI_MAP);
  }

  private showMap() {
    MsgDispatcher.Instance.sendEvent(MapEvent.SHOW_MINI_MAP, this.ui.panel);
  }

  private goThere() {
    // Reads leading digits, so "12a" counts as 12, while an empty input gives NaN.
    const [x, y] = [this.ui.x, this.ui.y].map(input => Number.parseInt(input.text, 10));
    const tile = clampTile({ x, y });
    // The sum is NaN as soon as one of the two is, so a half-filled form sends nothing. The dialog
    // closes either way.
    if (!Number.isNaN(x + y)) MsgDispatcher.Instance.sendEvent(MapEvent.MINIMAP_LOCATION, tile.x, tile.y);
    this.onHideSelf();
  }
}
