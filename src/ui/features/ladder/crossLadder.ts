/*
 * Draws the ladder page: a list of steps, a figure for each player in it, and the buttons,
 * counters and times around them. The node's event leads to `redraw`, which renews the buttons at
 * once and puts `updatePlayer` off to the next frame, so several events of one frame fill the list
 * once. Filling the list runs `onRenderPlayer`, which hands role and anchor to the `LadderModel`
 * of the same index. The figures belong to `uim` and not to the cells, so they must be moved when
 * the list scrolls and cleared when the page goes.
 */
import { hasTold } from '../../../core/orders';
import { commonPicture } from '../../../core/resPath';
import { UIMCrossLadder } from '../../../d3/ui/pages/anchoredModels';
import { CrossLadderNode } from '../../../data/nodes/arenas/crossLadderNode';
import type { LadderPlayer } from '../../../data/nodes/arenas/ladderData';
import { RankKind } from '../../../data/nodes/arenas/rankKind';
import { RobotKind } from '../../../data/nodes/player/robots';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { countInColour } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { ResCrossLadderPanelInfoMsg, ResCrossLadderRefreshMsg } from '../../../protocol/crossLadder';
import { type LadderPart, layTiles, wireColumn, wireSecretOrder } from '../../common/arenas/crossModes';
import { drawRole } from '../../common/arenas/crossRows';
import { onTap } from '../../framework/buttonEffects';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import {
  openLadderChampDlg,
  openLadderReportDlg,
  openLadderRewardDlg,
} from '../../framework/utils/uiOpeners';
import { PageCrossLadder } from '../../packages/PageCrossLadder';
import { LadderModel } from './ladderModel';

const View = layout(PageCrossLadder, 'LadderMain', {
  steps: 'm_n0',
  scene: 'm_n1',
  column: 'm_n2',
  backdrop: 'm_n3',
  defence: 'm_n5',
  refresh: 'm_n6',
  time: 'm_n7',
  count: 'm_n8',
  secret: 'm_n9',
  tiles: 'm_n10',
});

/** The source of a player's card that offers to fight and to sweep. */
export const FROM_LADDER = 12;
const SHOP = 17;
const SECRET_ORDER = 810;
/**
 * Role ids are bigints, hence the `n`. Someone on the podium with a lower id gets no likes.
 */
const FIRST_PLAYER_ID = 2_000_000_000n;
const PODIUM = 3;
/**
 * Page numbers of `m_like`, which the cell and its name plate both have.
 */
const Like = { none: 0, given: 1, open: 2 } as const;
/** The shape by which the name plate is placed, how far beside its middle, and how low. */
const PLATES = [
  ['m_n2', 4, 340],
  ['m_n4', 7, 288],
  ['m_n4', 10, 285],
  ['m_n7', 7, 283],
] as const;

/** The ladder: the best three, and below them those whom the player may challenge. */
export class CrossLadder extends page(View) {
  private readonly node = services.data.LadderNode;
  private uim!: UIMCrossLadder;
  /**
   * Indexed like the steps. It doesn't shrink with the list: surplus figures are cleared, but
   * their objects stay for a longer list.
   */
  private models: LadderModel[] = [];
  /**
   * Does nothing until `initLogic` puts in the function that `wireSecretOrder` returns.
   */
  private showSecret = () => {};
  /**
   * A wish that waits for `updatePlayer`, since the list has to hold the new players before it can
   * scroll to one of them.
   */
  private scrollsToPlayer = false;
  /** A list leads to the player's own step when that is another one than before, else it leaves him where he looks. */
  private ownRank?: number;

  override initLogic() {
    const { ui, node } = this;
    const click = this.click.bind(this);
    this.uim = new UIMCrossLadder(ui.scene);
    ui.steps.scrollsToTapped = false;
    ui.steps.rows<LadderPlayer>((player, cell, index) => this.onRenderPlayer(player, cell, index));
    ui.steps.on('scroll', this.updateModelPos, this);
    ui.backdrop.url = commonPicture('bg002_black.png');
    wireColumn(ui.column, click, {
      rankKind: RankKind.ladder,
      shop: SHOP,
      champions: openLadderChampDlg,
      rewards: openLadderRewardDlg,
      reports: openLadderReportDlg,
    });
    ui.defence.title = lang('115009');
    click(ui.defence, () => node.ReqCrossLadderSelectGod());
    click(ui.refresh, () => node.ReqCrossLadderRefresh());
    click(ui.count, () => node.buyTicket());
    this.showSecret = wireSecretOrder(ui.secret, click, SECRET_ORDER);

    this.listen(CrossLadderNode.UPDATE_CROSS_LADDER_INFO, this.redraw);
    // The field's value is handed over here, so the real function must already have replaced the
    // empty one.
    this.listen(services.data.onFuncOpenChange, this.showSecret);
    this.listen(services.data.onRPDataChange, this.showSecret);
    this.every(1000, this.setTime);
    this.whenOver(() => node.getData().secondsToNext, this.askForAll);
  }

  override onOpen() {
    // No rank equals `undefined`, not even the 0 of a player who is missing from the list, so the
    // first list after an opening scrolls.
    this.ownRank = undefined;
  }

  /**
   * What the node already holds is drawn first; the answers to the requests redraw it later.
   */
  override onDisplay() {
    this.showSecret();
    this.redraw();
    this.askForAll();
  }

  override onRemove() {
    // The models go before `uim`, because clearing one calls `uim` and also cancels a change still
    // waiting for its frame. `splice(0)` leaves the array empty, so no later call finds an old
    // model.
    for (const model of this.models.splice(0)) model.clearModel();
    this.uim.clear();
    this.uim.onDelete();
  }

  override onResize() {
    super.onResize();
    layTiles(this.ui.tiles, commonPicture('kftt_bg.jpg'));
    this.nextFrame(this.updateModelPos);
  }

  private askForAll() {
    this.node.ReqCrossLadderInfo();
    this.node.ReqCrossLadderTaskInfo();
    this.node.ReqCrossLadderPanelInfo();
    // The hallows have a node of their own, so the answer comes back by a callback instead of the
    // ladder's event.
    services.data.HallowsNode.ReqHolyInfo(() => this.redraw());
  }

  private redraw(message?: object) {
    // Answers may arrive when the page is off the stage. Leaving here also keeps `ownRank` and the
    // wish to scroll as they were.
    if (!this.View?.isOnStage) return;
    const { ui, node } = this;
    const { freshCD, beChalled } = node.getData();
    this.setTime();
    const challenges = rich(countInColour(node.leftCnt));
    // Before the panel's message has come the count isn't known, and the text stays empty.
    ui.count.m_n1.ubb = hasTold(ResCrossLadderPanelInfoMsg)
      ? lang('129001', challenges, node.mgr.q_ladder_main?.q_free_num ?? 0)
      : '';
    ui.refresh.m_color.selectedPage = freshCD > 0 ? 'disabled' : 'blue';
    ui.refresh.title = freshCD > 0 ? `${lang('106992')}(${lang('seconds', freshCD)})` : lang('106992');
    ui.refresh.touchable = freshCD <= 0;
    ui.column.m_n6.m_rp.visible = node.canGetReward;
    ui.column.m_n9.m_rp.visible = beChalled === 1;
    // Another event of the same frame must not take the scrolling away.
    this.scrollsToPlayer ||= message instanceof ResCrossLadderRefreshMsg;
    // With `ownRank` at 7, a list that still says 7 doesn't scroll and one that says 5 does. A
    // player without an entry counts as 0.
    if (message instanceof ResCrossLadderPanelInfoMsg) {
      const rank = node.myPlayer?.rank ?? 0;
      this.scrollsToPlayer ||= rank !== this.ownRank;
      this.ownRank = rank;
    }
    clock.clear(this, this.updatePlayer);
    this.nextFrame(this.updatePlayer);
  }

  private setTime() {
    this.ui.time.m_n1.ubb = this.node.seasonTime;
  }

  private updatePlayer() {
    const { Players: players } = this.node;
    this.ui.steps.items = players;
    // With 8 models and 5 players, the figures 5 to 7 are cleared; otherwise they would stand on
    // steps that are gone.
    for (const model of this.models.slice(players.length)) model.clearModel();
    // When the player isn't among them, `findIndex` gives -1 and `Math.max` turns it into 0, the
    // first step.
    if (this.scrollsToPlayer && players.length)
      this.ui.steps.scrollTo(
        Math.max(
          players.findIndex(one => one.isMe),
          0,
        ),
      );
    this.scrollsToPlayer = false;
  }

  private updateModelPos() {
    for (const model of this.models) model.updateModelPos();
  }

  private onRenderPlayer(player: LadderPlayer, cell: LadderPart<'Player'>, index: number) {
    const { roleInfo: role, isMe, rank } = player;
    const plate = cell.m_n10;
    const showCard = () =>
      CheckPlayer(role.id, FROM_LADDER, {
        record: player,
        serverId: role.serverId,
        reqType: RobotKind.ladder,
        showTab: true,
        rTitle: lang('deftroop'),
      });
    cell.name = `step${index}`;
    onTap(cell.m_n1, showCard);
    onTap(cell.m_figure, showCard);
    drawRole(role, null, plate.m_n0, plate.m_n3);
    plate.m_n1.m_Power.text = String(player.troopPower);
    cell.m_n9.visible = isMe;
    cell.m_n11.text = rank > 0 ? String(rank) : lang('129012');
    // The first three steps have pages 0 to 2 of their own. Below them two pages alternate: index
    // 3 takes 3, index 4 takes 4, index 5 takes 3 again.
    cell.m_index.selectedIndex = index < PODIUM ? index : index % 2 ? 3 : 4;

    // The player's own entry counts as liked, which keeps him from liking himself.
    const isLiked = isMe || this.node.likeClicked(role.id);
    const hasLikes = index < PODIUM && role.id >= FIRST_PLAYER_ID;
    cell.m_like.selectedIndex = plate.m_like.selectedIndex = hasLikes
      ? isLiked
        ? Like.given
        : Like.open
      : Like.none;
    plate.m_n2.title = String(player.likeNum);
    // A cell can be drawn again for another player or after a like, so an earlier handler has to
    // be taken off.
    if (isLiked) plate.m_n2.off('click');
    else this.click(plate.m_n2, () => this.node.ReqCrossLadderLike(role.id));

    // Other steps let `m_n0` reach down past their own cell: with a cell of 200, an `m_n1` of 60
    // and `m_n0` at 100 it becomes 200 + 60 - 100 = 160 high. The last one ends with its `m_n1`,
    // as no step follows.
    const isLast = index === this.ui.steps.items.length - 1;
    cell.m_n0.height =
      (isLast ? cell.m_n1.y + cell.m_n1.height : cell.height + cell.m_n1.height) - cell.m_n0.y;
    // From index 3 on, the last entry of `PLATES` serves. On the first step, a shape at 100 with a
    // width of 60 and a plate of 40 give x = 100 + 10 + 4 = 114, and y = 340.
    const [shape, beside, y] = PLATES[Math.min(index, PODIUM)];
    plate.setPosition(cell[shape].x + (cell[shape].width - plate.width) / 2 + beside, y);
    // Made once for an index and then kept, since the model compares the new look with the one it
    // remembers.
    this.models[index] ??= new LadderModel(this.uim, index);
    this.models[index].changeModel(role, cell.m_n8);
  }
}
