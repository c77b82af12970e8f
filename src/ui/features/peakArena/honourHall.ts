/*
 * Shows the honour hall, a page of ranked places for a chosen zone, with likes, a season countdown
 * and ways to the matches, ranking, rewards and shop. onDisplay sends the requests; the answers
 * reach the page as messages that call refresh, which redraws the zone selector and the places
 * from the node. The countdown has its own path, so that a timer message doesn't redraw the
 * places. Choosing a zone just sends a request, and the page follows the node's current zone.
 */
import { hasTold } from '../../../core/orders';
import { TopArenaProtoMgr } from '../../../data/config/peakArena/topArenaProtoMgr';
import { RankKind } from '../../../data/nodes/arenas/rankKind';
import { ENTRANTS } from '../../../data/nodes/peakArena/bracket';
import { TopArenaModel } from '../../../data/nodes/peakArena/topArenaModel';
import { TopHonorModel } from '../../../data/nodes/peakArena/topHonorDataNode';
import type { PageType } from '../../../framework/pageUIType';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { lang, langList } from '../../../framework/utils/lang';
import { ResTopArenaInfoMsg, ResTopHonorInfoMsg } from '../../../protocol/topArena';
import { PeakUtils } from '../../common/peakArena/peakUtils';
import { visitShop } from '../../common/visitShop';
import { setTap } from '../../framework/icons/clicks';
import { layout } from '../../framework/layout';
import { openAnyPage } from '../../framework/openPage';
import { page } from '../../framework/page';
import type { PageArgsVO } from '../../framework/pageArgs';
import { link_Click } from '../../framework/utils/links';
import { openPeakRewardDlg } from '../../framework/utils/uiOpeners';
import { PagePeakArena } from '../../packages/PagePeakArena';
import { drawPlayer, fullHeight, type Part, peakPicture, seasonCountdown } from './parts';
import { ZoneSelector } from './zoneSelector';

const View = layout(PagePeakArena, 'PeakPage_0', {
  zones: 'm_n12',
  season: 'm_n14',
  countdown: 'm_n8',
  countdownBack: 'm_n15',
  caption: 'm_n10',
  enter: 'm_n9',
  redPoint: 'm_n13',
  buttons: 'm_n11',
});
const Place = layout(PagePeakArena, 'HeadCom_0', {
  picture: 'm_n0',
  head: 'm_n2',
  name: 'm_n3',
  number: 'm_n4',
  office: 'm_n5',
  guild: 'm_n6',
  vacancy: 'm_n7',
  nobody: 'm_n8',
  server: 'm_n9',
  like: 'm_n11',
});

const PEAK_SHOP = 19;
const LEAST_HEIGHT = 1280;

/** The eight best of the last season, zone by zone. */
export class Peak_Arena_0 extends page(View) {
  private selectCom!: ZoneSelector;
  /**
   * Set by fill and read when the enter button is pressed, so the button follows the latest
   * opening although its handler is set once.
   */
  private closeBack2Entrance = false;

  override initLogic() {
    const { zones, caption, enter, buttons } = this.ui;
    this.selectCom = new ZoneSelector(zones, zoneId => services.data.topHonor.reqTopHonorZone(zoneId));
    caption.text = PeakUtils.GetLangText_113003(1);
    enter.title = PeakUtils.GetLangText_113003(2);
    this.click(enter, () =>
      link_Click('Panel_1707', this.closeBack2Entrance ? PageUIType.crossSports : undefined),
    );
    // The position in this list also picks the title from peakHallButtons, so both must keep the
    // same order.
    const sideButtons = [
      [buttons.m_n0, 'df_icon_rank.png', () => visit(PageUIType.rank, 1, RankKind.peak)],
      [buttons.m_n1, 'df_icon_reward.png', openPeakRewardDlg],
      [buttons.m_n2, 'df_icon_shop.png', openShop],
    ] as const;
    sideButtons.forEach(([button, picture, open], index) => {
      button.title = langList('peakHallButtons')[index];
      button.m_icon.url = peakPicture(picture);
      this.click(button, open);
    });
    this.listen(TopHonorModel.MSG_UPDATE_LIKE, this.refresh);
    this.listen(TopHonorModel.MSG_CAN_LIKECNT, this.refresh);
    this.listen(TopHonorModel.MSG_UPDATE_HONOR, this.refresh);
    // The arena's info holds both the season number, drawn by refresh, and the red point, drawn by
    // showCountdown, so both run.
    this.listen(TopArenaModel.MSG_UPDATE_INFO, () => {
      this.refresh();
      this.showCountdown();
    });
    this.listen(TopArenaModel.MSG_UPDATE_TIMER, this.showCountdown);
  }

  override onDisplay() {
    this.sendUIMsg(UIMsgType.background, peakPicture('df_bg1.png'), { AniBg: true });
    // currZoneId is read before the requests go out, so the check at the end uses the zone that
    // was shown last.
    const { topHonor } = services.data;
    const { currZoneId, myZoneId } = topHonor.getData();
    topHonor.reqTopHonorInfo();
    // The login asks as well, but late: after a lost connection the season would be missing for two seconds.
    if (!hasTold(ResTopArenaInfoMsg)) PeakUtils.ReqTopArenaInfo();
    // That shows the own zone.
    if (!this.isFirstFill && currZoneId !== myZoneId) topHonor.reqTopHonorZone(currZoneId, true);
  }

  override onResize() {
    // Follows the screen's full height but doesn't go below 1280, so a low screen doesn't squeeze
    // the places.
    this.View!.height = Math.max(fullHeight(), LEAST_HEIGHT);
  }

  /**
   * An argument of 1 makes the enter button pass on the hall of the arenas as the page to go back
   * to. Any other opening, or none, passes undefined. The countdown is drawn at once, the places a
   * frame later.
   */
  override fill(opening: PageArgsVO | null) {
    this.closeBack2Entrance = opening?.args === 1;
    this.nextFrame(this.refresh);
    this.showCountdown();
  }

  override refresh() {
    const { topHonor, topArena } = services.data;
    const { currZoneId, prevZoneList, myZoneId } = topHonor.getData();
    this.selectCom.shownName = topHonor.ZoneName(currZoneId);
    this.selectCom.setZones(prevZoneList, myZoneId);
    // Each redraw closes the selector, also the one that follows a choice of zone.
    this.selectCom.close();
    // Each position needs a child named n0, n1 and so on in the view, up to ENTRANTS - 1.
    for (let position = 0; position < ENTRANTS; position++)
      this.drawPlace(this.View!.child(`n${position}`) as Part<'HeadCom_0'>, position);
    // Stays blank until the arena's info has come, so that no unfilled season number appears.
    this.ui.season.text = hasTold(ResTopArenaInfoMsg) ? lang('113021', topArena.getData().seasonCount) : '';
  }

  /**
   * An empty text also hides the panel behind the countdown. The red point is independent of it
   * and follows the node's counter.
   */
  private showCountdown() {
    const { redPoint, countdown, countdownBack } = this.ui;
    const text = seasonCountdown('113019', '<br>');
    redPoint.visible = services.data.topArena.getData().redpoint > 0;
    countdown.html = text;
    countdownBack.visible = !!text;
  }

  private drawPlace(view: Part<'HeadCom_0'>, position: number) {
    const { topHonor } = services.data;
    const { playerList, currZoneId } = topHonor.getData();
    const ui = Place.parts(view);
    // Positions count from 0 and places from 1. The list of players goes by position, while the
    // like count and the like request go by place: position 0 is place 1.
    const place = position + 1;
    const player = playerList.at(position);
    const canLike = !!player && topHonor.canLike(player);
    ui.picture.url = peakPicture('df_k1.png');
    ui.number.text = lang('honourPlace', place);
    ui.vacancy.text = lang('111032');
    for (const part of [ui.head, ui.server, ui.guild, ui.name, ui.office]) part.visible = !!player;
    // The signs of a vacancy wait for the answer, so that a place isn't called vacant while the
    // list is still loading.
    ui.vacancy.visible = ui.nobody.visible = !player && hasTold(ResTopHonorInfoMsg);
    if (player) drawPlayer(ui, player.info);
    setTap(ui.head, player && (() => PeakUtils.ShowPlayer(player)));
    view.m_NO1.selectedIndex = Number(place === 1);
    // The like button belongs to the first lickIndex positions that have a player: with a
    // lickIndex of 3, to places 1 to 3.
    view.m_Like.selectedIndex = Number(!!player && position < TopArenaProtoMgr.Instance.lickIndex);
    ui.like.m_state.selectedIndex = Number(canLike);
    ui.like.title = String(topHonor.getLikeCount(place));
    // Only a like that can be given is touchable; otherwise the button still shows its count.
    ui.like.touchable = canLike;
    // The zone is the one this drawing used, so a like goes to the player who was on view.
    this.click(ui.like, () => topHonor.reqTopArenaLikeRank(currZoneId, place));
  }
}

function openShop(): void {
  visitShop(PEAK_SHOP);
}

/**
 * Wraps the argument in an object, the form in which a page receives it as args in its opening.
 */
function visit(type: PageType, tab: number, args: number): void {
  openAnyPage(type, tab, { args });
}
