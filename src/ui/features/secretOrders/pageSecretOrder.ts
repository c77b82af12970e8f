/*
 * Draws one secret order with its head, tabs, reward track and countdown, and sends the requests
 * to load and to claim. `performDisplay` takes either a function key, which sets `key` and `type`
 * and asks for the first page, or a change notice; both end in a deferred `drawCurrent`. That
 * method picks the page and passes it to `draw`, which stores `page` and `levels` before the parts
 * that read them are drawn. A tapped tab goes to `draw` directly, without a new request. The
 * timer, the buttons and the row renderer read the same fields later, so these must always
 * describe the page on show.
 */
import { ResPath } from '../../../core/resPath';
import { OrderKey, type OrderLevel, SecretOrderMgr } from '../../../data/config/secretOrderMgr';
import { PaidLine } from '../../../data/nodes/activities/secretDataNode';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang, langList } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { LvStr } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import { ResSecretPanelMsg } from '../../../protocol/secretOrder';
import { fillList } from '../../common/activities/rewardIcons';
import { welfarePanel } from '../../common/welfarePanel';
import { layout } from '../../framework/layout';
import { showHelpDialog } from '../../framework/utils/confirmations';
import { buySecretOrderDlg } from '../../framework/utils/uiOpeners';
import { PageSecretOrder as Package } from '../../packages/PageSecretOrder';
import { drawLevel, scoreIcon } from './levelRow';
import { orders, scoreText } from './orders';

const View = layout(Package, 'SecretOrderCom', {
  picture: 'm_n0',
  clockMark: 'm_n1',
  help: 'm_n2',
  icon: 'm_n4',
  tabs: 'm_n6',
  area: 'm_n8',
  unlock: 'm_n10',
  claimAll: 'm_n11',
  score: 'm_n12',
  level: 'm_n13',
  levelLabel: 'm_n14',
  stageLabel: 'm_n15',
  stage: 'm_n16',
  time: 'm_n17',
  needHead: 'm_n18',
  normalHead: 'm_n19',
  paidHead: 'm_n20',
  warning: 'm_n21',
  kind: 'm_type',
  buttons: 'm_button',
});

/**
 * Distance from one level to the next. The progress bar and the scroll position are both reckoned
 * from it, so it has to match the height of the rows.
 */
const ROW_HEIGHT = 135;
const ROWS_PER_FRAME = 3;
/** The levels begin 461 or 527 below the top of the page, of which the hub's own head takes 230. */
const AreaTop = { onePage: 231, pages: 297 } as const;
/**
 * Height kept free under the track for the buttons.
 */
const BUTTON_ROOM = 92;
const ENDS_SOON = 259_200;
const NOTHING_TO_CLAIM = 139001;

/** A secret order: the levels of a game mode, each with a free reward and paid ones. */
export class PageSecretOrder extends welfarePanel(View) {
  key = 0;
  /**
   * Derived from `key`. While it is 0 nothing is requested and `draw` returns at once.
   */
  type = 0;
  page = 0;
  /** The tab that the player has tapped. Without one the page is shown on which he has come so far. */
  private chosen?: number;
  /**
   * Whether the page last accepted by `drawCurrent` had data. It lets a loss of data be told from
   * data that has not come yet.
   */
  private isTold = false;
  private levels: readonly OrderLevel[] = [];

  private get node() {
    return services.data.secretNode;
  }

  override initLogic() {
    const { help, area, unlock, claimAll, levelLabel, stageLabel, normalHead, paidHead } = this.ui;
    unlock.title = lang('secret_order1');
    claimAll.title = lang('736');
    levelLabel.text = lang('secret_order8');
    stageLabel.text = lang('secret_order5');
    normalHead.text = lang('secret_order9');
    paidHead.text = lang('secret_order10');
    // The renderer looks up `this.levels` at the moment a row is drawn, so `levels` has to be
    // replaced before the number of rows is set.
    area.m_n2.itemRenderer = (index, row) => drawLevel(row, this.levels[index], this);
    this.click(help, this.explain);
    this.click(unlock, this.offerPaidLine);
    this.offers(claimAll, () => ({
      whyNot: !this.node.checkReward(this.type, this.page) && NOTHING_TO_CLAIM,
      does: () => this.claimAll(),
    }));
    this.listen(services.data.onSecretOrderChange, this.performDisplay);
    this.every(1000, this.showTime);
    // Both are passed as functions so that they use the type and page on show at that moment, not
    // those of the start, when `type` is still 0.
    this.whenOver(
      () => this.node.getTime(this.type, this.page),
      () => this.node.ReqSecretPanel(this.type, this.page),
    );
  }

  override onResize() {
    super.onResize();
    const { area } = this.ui;
    // The top depends on the type, which is why `performDisplay` calls `onResize` again once the
    // type is known. On a view 1000 high the track gets 1000 - 231 - 92 = 677, or 611 where there
    // are tabs.
    area.y = this.node.ismultipage(this.type) ? AreaTop.pages : AreaTop.onePage;
    area.height = this.View!.height - area.y - BUTTON_ROOM;
  }

  /** A number is the function of an order; anything else tells that the orders have changed. */
  override performDisplay(value?: unknown) {
    if (typeof value === 'number') {
      this.key = value;
      this.type = this.node.key2Type(value);
      this.onResize();
      // A key without a type sends no request. The first shown page is asked for, though
      // `drawCurrent` may settle on another.
      if (this.type) this.node.ReqSecretPanel(this.type, this.node.getShowPages(this.type)[0]);
    }
    clock.callLater(this, this.drawCurrent);
  }

  /** After a new login the page stays as it is until the server has told of it anew. */
  private drawCurrent() {
    // The tapped tab wins over the page of the present progress, so a change notice doesn't throw
    // the player back to another tab.
    const page = this.chosen ?? this.node.getNowPages(this.type);
    const isTold = !!this.node.getInfo(this.type, page);
    // Leaves before `isTold` is overwritten. If it were cleared here, the next notice without data
    // would pass this check and blank the page.
    if (this.isTold && !isTold) return;
    this.isTold = isTold;
    const { score, stage, level, area, claimAll } = this.ui;
    // Hidden by alpha until there is data, since zeros would look like real progress.
    for (const count of [score, stage, level]) count.alpha = Number(isTold);
    // Its rewards would all seem to be locked, and none to be due.
    area.alpha = claimAll.alpha = Number(isTold || this.hasHeard(ResSecretPanelMsg));
    this.draw(page);
  }

  private draw(page: number) {
    // Drawing was deferred, so the page may have been disposed of or taken off the stage in the
    // meantime.
    if (this.isDispose || !this.View?.isOnStage || !this.type) return;
    const { node, type } = this;
    const { unlock, claimAll, buttons } = this.ui;
    // Set before anything is drawn: the tabs compare themselves with `page`, and the head, track
    // and timer look up their values by it.
    this.page = page;
    this.levels = node.getProtos(type, page);
    this.drawHead();
    this.drawTabs();
    this.drawLevels();
    // Index 1 stands for a paid line that is still locked, 0 for the other states.
    buttons.selectedIndex = Number(node.extarOpen(type, page) === PaidLine.locked);
    unlock.m_rp.visible = false;
    claimAll.m_rp.visible = node.checkReward(type, page);
    // Reads the mark set on the line above, so the order matters: blue while something can be
    // claimed, gold otherwise.
    unlock.m_color.selectedPage = claimAll.m_rp.visible ? 'blue' : 'gold';
    this.showTime();
  }

  private drawHead() {
    const { node, key, type, page } = this;
    const { picture, icon, score, stage, level, needHead, kind } = this.ui;
    // The first value is the progress, which `drawLevels` uses. The defaults give level 0 and a
    // need of 0 when the values are missing.
    const [, reached = 0, nextNeed = 0] = node.getValues(type, page);
    const own = scoreText(key, node.getValue(type, page));
    // For this order the level is shown by the `q_lv` of its table row. For the others the result
    // is false, so the plain number is used below, as it also is when no row is found.
    const rank =
      key === OrderKey.superRank && SecretOrderMgr.Instance.q_super_rank_sectet_protos.find(reached)?.q_lv;
    // With pages only the own score is written. Otherwise the next need follows: a score of 120
    // with a need of 200 reads "120/200".
    score.text = stage.text = node.ismultipage(type) ? own : `${own}/${nextNeed}`;
    kind.selectedIndex = Number(node.ismultipage(type));
    picture.url = ResPath.UIPath + orders[key]?.picture;
    icon.url = scoreIcon(key);
    level.text = LvStr + (rank || reached);
    if (key === OrderKey.abyss) needHead.text = lang('secret_order6');
    else needHead.text = key === OrderKey.expedition ? lang('secret_order4') : lang('secret_order8');
  }

  private drawTabs() {
    const titles = langList('secret_order11');
    fillList(this.ui.tabs, this.node.getShowPages(this.type), (tab, page) => {
      // Pages count from 1 and titles from 0, so page 1 takes the first title. A page without a
      // title gets an empty one.
      tab.title = titles[page - 1] ?? '';
      tab.m_chosen.selectedIndex = Number(page === this.page);
      this.click(tab, () => {
        if (page === this.page) return;
        // Remembered so that later notices keep this tab, until everything is claimed.
        this.chosen = page;
        this.draw(page);
      });
    });
  }

  private drawLevels() {
    const { area } = this.ui;
    const { m_n0: backs, m_n1: bar, m_n2: rows } = area;
    const [progress = 0] = this.node.getValues(this.type, this.page);
    // The backs get their full number at once, while the rows are still being added when the area
    // is scrolled at the end.
    backs.numItems = this.levels.length;
    backs.fitToRows();
    bar.visible = this.levels.length > 1;
    // The bar runs between levels, so it spans one gap fewer than there are levels: five levels
    // give 135 × 4 = 540, and a progress of 0.5 fills 270 of it. The lower bound keeps an empty
    // list from giving a negative height.
    bar.height = ROW_HEIGHT * Math.max(this.levels.length - 1, 0);
    bar.m_bar_v.height = bar.height * progress;
    bar.m_bar_v.visible = progress > 0;
    rows.visible = false;
    // Emptied first because `addRows` counts on from the present number. Without this, rows of the
    // former page would stay and not be drawn anew.
    rows.numItems = 0;
    this.addRows();
    area.scrollPane.setPos(0, ROW_HEIGHT * this.node.getPageIndex(this.type, this.page));
  }

  /** A long track would cost a frame if it were filled at once. */
  private addRows() {
    const { m_n2: rows } = this.ui.area;
    // Seven levels are reached in the steps 3, 6 and 7. The minimum keeps the count from passing
    // the end, where the renderer would find no level.
    rows.numItems = Math.min(rows.numItems + ROWS_PER_FRAME, this.levels.length);
    // The rows stay hidden until the last one is there. An empty list is complete at once, so no
    // further frame is asked for.
    rows.visible = rows.numItems === this.levels.length;
    if (rows.visible) rows.fitToRows();
    else this.nextFrame(this.addRows);
  }

  private showTime() {
    const { clockMark, time, warning } = this.ui;
    const left = this.node.getTime(this.type, this.page);
    // The bound itself counts as soon. Once the time is up, neither the warning nor the clock is
    // shown.
    const endsSoon = left > 0 && left <= ENDS_SOON;
    clockMark.visible = time.visible = left > 0;
    warning.visible = endsSoon;
    time.html = warpColorStr(endsSoon ? GlobalConst.HIGH_YELLOW : GlobalConst.DEEP_GREEN, toDateTime(left));
  }

  private explain() {
    const help = orders[this.key]?.help;
    if (help) showHelpDialog(help);
  }

  private offerPaidLine() {
    // Asked again at the click, as the line may have been bought since the last drawing.
    if (this.node.extarOpen(this.type, this.page) === PaidLine.locked) buySecretOrderDlg(this.key, this.page);
  }

  /**
   * Nothing is redrawn here. The page changes when the notice about the orders arrives and
   * `drawCurrent` runs without a chosen tab.
   */
  private claimAll() {
    this.node.ReqSecretOneKeyReward(this.type, this.page);
    // A page without further rewards makes room for the next.
    this.chosen = undefined;
  }
}
