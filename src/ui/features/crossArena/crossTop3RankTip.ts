/*
 * Shows a season's first three on a podium, with the season's end and fireworks. The three rows
 * are created once and filled anew on each display, so drawing a row must also undo what an
 * earlier player left on it. The array of places fixes the order on screen, and each row is
 * matched to its place by index.
 */
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang, langList } from '../../../framework/utils/lang';
import { serverLabel } from '../../../framework/utils/text';
import { formatTimes, timestampFormat } from '../../../framework/utils/times';
import { createView } from '../../../platform/kit/build';
import { drawPlayerHead } from '../../common/players/roleHead';
import { dialog } from '../../framework/dialog';
import { setIconItem3 } from '../../framework/icons/labels';
import { itemRoleHeadnil, setGuildItem } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { PageArena } from '../../packages/PageArena';
import type { Part } from './players';

const View = layout(PageArena, 'Top3', {
  heading: 'm_heading',
  podium: 'm_podium',
  effects: 'm_effects',
  places: 'm_places',
  date: 'm_date',
  note: 'm_note',
  close: 'm_close',
});

/** From left to right. */
const PLACES = [2, 1, 3];
const LOWER_BY = 84;
/**
 * Milliseconds after display, and the offset handed to the effect with the podium as its sprite.
 */
const FIREWORKS = [
  { after: 500, x: -250, y: 0 },
  { after: 650, x: -370, y: -90 },
  { after: 800, x: 140, y: -130 },
  { after: 950, x: -100, y: -245 },
];

/** The best three of a season. */
export class CrossTop3RankTip extends dialog(View) {
  override readonly renewal = 'goesOn';
  private readonly node = services.data.crossArenaNode;
  /**
   * Parallel to PLACES: index 0 holds the second place, index 1 the first.
   */
  private rows: Part<'TopPlace'>[] = [];
  private scene!: UI3DScene;

  override initLogic() {
    const { ui } = this;
    ui.heading.text = lang('113023');
    this.closesAnywhere(ui.note);
    ui.podium.url = ResPath.GVGIconPath('pk_top3');
    this.scene = new UI3DScene(ui.effects);
    this.rows = PLACES.map((place, index) => {
      const row = createView(PageArena, 'TopPlace');
      // Columns are one row width apart, and only the winner stands at the top: place 1 has index
      // 1 and sits at one width and 0, place 3 has index 2 and sits at two widths and 84.
      row.setPosition(index * row.width, place === 1 ? 0 : LOWER_BY);
      ui.places.add(row);
      return row;
    });
  }

  override onDisplay() {
    // A missing or zero end time falls back to the present server time, so the date line is never
    // built from 0.
    const end = Number(this.node.endTime) || GameUtils.ServerTime;
    this.ui.date.ubb = lang('109031', timestampFormat(end), formatTimes(end));
    for (const [index, place] of PLACES.entries()) this.playerRender(place, this.rows[index]);
    // The rest pattern leaves just x and y in at, which is what the effect call takes.
    for (const { after, ...at } of FIREWORKS)
      this.later(after, () => this.scene.loadEffectAtSprite('Effect_trojanFireworks', this.ui.podium, at));
  }

  override onRemove() {
    this.scene.clearEffect();
  }

  /**
   * Fills one row from the map keyed by place. Without a player it shows the placeholder name and
   * head and returns before the server, score and guild are set.
   */
  private playerRender(place: number, row: Part<'TopPlace'>) {
    const player = this.node.topData.get(place)?.playerInfo;
    // Places count from 1, controller pages and the text list from 0.
    row.m_index.selectedIndex = place - 1;
    row.m_c1.selectedIndex = player ? 1 : 0;
    row.m_backing.url = `${ResPath.peakTopPath}pk_pm_di${place}.png`;
    row.m_title.text = langList('109030')[place - 1] ?? '';
    row.m_name.text = player ? CutName(player.name) : lang('111032');
    if (!player) {
      itemRoleHeadnil(row.m_head);
      // The row may still carry the click of a player drawn earlier, which would open that
      // player's details from an empty place.
      row.m_head.off('click');
      return;
    }
    drawPlayerHead(row.m_head, player);
    row.m_server.m_n1.text = serverLabel(player.serverId);
    setIconItem3(row.m_score, ResPath.crossAreanScoreIcon(), player.score);
    setGuildItem(row.m_guild, CutName(player.guilName), player.guildBadgeId);
    // The id is compared at the moment of the click; on the player's own head nothing is
    // requested.
    this.click(row.m_head, () => {
      if (player.playerId !== services.data.CharactorInfo.personId)
        this.node.ReqCrossPlayerInfo(player.playerId, player.serverId);
    });
  }
}
