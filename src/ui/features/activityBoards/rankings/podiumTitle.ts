/*
 * Draws a ranking whose first three places also stand as 3D models on a podium with like buttons.
 * `draw` reads the kind, the key and the reward bands and asks for the ranking once per display;
 * messages about rankings and likes then run `_setCommon`, which rebuilds list, own row and podium
 * together. The own entry is shared state: it tells how many likes are left, so it is set before
 * the buttons are drawn. The models are rebuilt only when the avatars on the podium change.
 */
import { CutName } from '../../../../core/playerName';
import type { RankedGod } from '../../../../d3/ui/shownModels';
import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import { UIModelManager } from '../../../../d3/ui/uiModelManager';
import { type ActItem, parseItems } from '../../../../data/nodes/activities/activityRecords';
import { RankValue } from '../../../../data/nodes/activities/crossRankInfo';
import { numberAt, paramsAt, textAt } from '../../../../data/nodes/activities/widgetParams';
import type { RoleInfo } from '../../../../data/nodes/society/roleInfo';
import { lang } from '../../../../framework/utils/lang';
import { GetNumArray } from '../../../../framework/utils/text';
import type { ActivityMissionInfo } from '../../../../protocol/activities';
import {
  type CrossRankUnitInfo,
  ResCrossLikeRankMsg,
  ResCrossRankingInfoMsg,
} from '../../../../protocol/rankings';
import { type ActivityView, activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { fillList } from '../../../common/activities/rewardIcons';
import { portraitFigure } from '../../../common/players/portraitFigure';
import { showHelpDialog } from '../../../framework/utils/confirmations';
import { drawTarget, PLAIN_POINTS, rankKindOf } from './rankKinds';
import { RankPager } from './rankPager';
import { drawOwnRow, drawRankRow, isOwnRole, RankEntry } from './rankRow';

const Own = { picture: 0, time: 1, desc: 2, headings: 4, link: 5, praise: 6, ranking: 1006 } as const;
const Band = { mission: 2034, title: 0, rewards: 1, range: 1006 } as const;
/** The attach parameter of a like in a local ranking, and the milliseconds until that is fetched again. */
const LocalPraise = { param: 100000, reloadAfter: 200 } as const;

export class Title24RankReward {
  readonly rewards: readonly ActItem[];
  readonly title: string;
  readonly from: number;
  readonly to: number;

  constructor({ widgets }: ActivityMissionInfo) {
    this.rewards = parseItems(paramsAt(widgets, Band.rewards));
    this.title = textAt(widgets, Band.title);
    // Both ends belong to the band: "4,10" covers the places 4 to 10. Missing numbers become 0,
    // and a band from 0 to 0 matches no place from 1 on.
    [this.from = 0, this.to = 0] = GetNumArray(textAt(widgets, Band.range, 1));
  }

  isOnRank(rank: number): boolean {
    return this.from <= rank && rank <= this.to;
  }
}

export class Title24RankInfo extends RankEntry {
  /** Likes received. */
  getPraiseCount(): number {
    // Without such a value the text is empty, and `Number('')` makes it 0.
    return Number(this.getDynValue(RankValue.likes));
  }

  /** Likes that may still be given. */
  getHasPraiseCount(): number {
    return Number(this.getDynValue(RankValue.likesToGive));
  }
}

/** A ranking with its best three on a podium, where they can be liked. */
export class NewActivityTitle_24 extends widget(activityView('title_24')) {
  private m_type = PLAIN_POINTS;
  private m_rankKey = '';
  /**
   * Whether this display has already asked for the ranking. A reload throws the fetched pages
   * away, so a repeated `draw` must not start another; `onDisplay` lifts the block.
   */
  private isReq = false;
  private m_rankmissions: readonly Title24RankReward[] = [];
  private m_myRank?: Title24RankInfo;
  private m_cache_avatarids = '';
  private pager!: RankPager;
  private scene?: UI3DScene;

  override initLogic() {
    const { m_rewardDesc, m_myRank, m_list, m_icon, m_help } = this.ui;
    m_rewardDesc.text = lang('200101');
    m_myRank.m_myRankTitle.text = lang('jswdpm');
    this.pager = new RankPager(m_list);
    this.click(m_icon, () => this.gotoByFuncId(textAt(this.widgets, Own.link)));
    // Kinds without a help number open nothing.
    this.click(m_help, () => this.m_type.help && showHelpDialog(this.m_type.help));
    this.listen(ResCrossLikeRankMsg, () => this._setCommon());
    this.listen(ResCrossRankingInfoMsg, () => this._setCommon());
  }

  override onDisplay() {
    this.isReq = false;
    this.ui.m_list.scrollTo(0);
  }

  override onResize() {
    this.fillPage();
  }

  override onRemove() {
    super.onRemove();
    UIModelManager.Instance.leave(this.View);
    this.scene?.onDelete();
    this.scene = undefined;
    // The scene is gone, so the remembered avatars have to go too. Otherwise the same three
    // players would count as already drawn the next time, and their models would not be built
    // again.
    this.m_cache_avatarids = '';
  }

  draw() {
    const { m_time, m_desc, m_rank, m_reward, m_player, m_icon } = this.ui;
    this.m_type = rankKindOf(this.node.getActTopInfo(this.activityId)?.activityType);
    this.m_rankKey = textAt(this.widgets, Own.ranking, 1);
    this.walk({
      [Own.picture]: this.background,
      [Own.time]: this.into(m_time),
      [Own.desc]: this.into(m_desc),
    });
    [m_rank.text = '', m_reward.text = '', m_player.text = ''] = textAt(this.widgets, Own.headings).split(
      ',',
    );
    m_icon.visible = !!textAt(this.widgets, Own.link);
    if (this.m_rankKey && !this.isReq) {
      this.isReq = true;
      this._reqRanks();
    }
    // Has to be ready before `_setCommon`, which gets no entries at all without bands. As they are
    // sorted by their last place, a rank that fits two bands gets the one that ends sooner.
    this.m_rankmissions = this.missionsOf(Band.mission)
      .map(mission => new Title24RankReward(mission))
      .sort((a, b) => a.to - b.to);
    this._setCommon();
  }

  private _reqRanks(): void {
    this.pager.reload(this.m_rankKey);
  }

  private entryOf(unit: CrossRankUnitInfo | undefined): Title24RankInfo | undefined {
    if (!unit || !this.m_rankmissions.length) return undefined;
    // beyond the last band nothing is given
    const band = this.m_rankmissions.find(one => one.isOnRank(unit.rank));
    return new Title24RankInfo(unit, band?.rewards ?? []);
  }

  private _setCommon(): void {
    const { node, ui, m_rankKey, m_type } = this;
    // A count of 0 turns into undefined, with which `slice` keeps the whole ranking instead of
    // nothing.
    const showCount = numberAt(this.widgets, Own.ranking, 2) || undefined;
    const ranks = node
      .getRankInfos(m_rankKey)
      .slice(0, showCount)
      .flatMap(unit => this.entryOf(unit) ?? []);
    // Set before the stands are drawn, because `_setPraiseItem` reads the likes left from it.
    this.m_myRank = this.entryOf(node.getMyRankInfo(m_rankKey));
    fillList(ui.m_list, ranks, (row, entry) => drawRankRow(row, entry, m_type));
    drawOwnRow(ui.m_myRank, this.m_myRank, m_type, this.pager);

    const praises = [ui.m_praise0, ui.m_praise1, ui.m_praise2];
    const best = [ui.m_pm0, ui.m_pm1, ui.m_pm2].map((stand, i) => {
      // Looked up by rank and not by position, so if rank 2 is missing, the third player still
      // gets the third stand and the second stays empty.
      const entry = ranks.find(({ rank }) => rank === i + 1);
      stand.m_place.text = String(i + 1);
      stand.m_name.text = CutName(entry?.role?.name);
      stand.m_target.visible = !!entry;
      drawTarget(stand.m_target, m_type, entry?.score);
      this._setPraiseItem(praises[i], entry);
      return entry?.role;
    });
    // While there are no ranks, the models that already stand there are left alone.
    if (ranks.length) this._setGodModel(best);
  }

  private _setGodModel(best: readonly (RoleInfo | undefined)[]): void {
    // An empty place keeps its comma, so avatars 11 and 13 with a gap between them give "11,,13",
    // which differs from "11,13,". A change of place alone is therefore noticed too.
    const avatars = best.map(role => role?.avatarid).join();
    if (avatars === this.m_cache_avatarids) return;
    this.m_cache_avatarids = avatars;
    this.scene ??= new UI3DScene(this.ui.m_modelNode);
    UIModelManager.Instance.leave(this.View);
    // With gods [a, null, c] the loop starts a row at 0 and another at 2. With [a, b, c] it starts
    // just one, at 0, since the others have a neighbour before them.
    const gods = best.map(godOf);
    // an empty place ends a row of models, so each gap needs a new one
    for (const [i, god] of gods.entries())
      if (god && !gods[i - 1]) UIModelManager.Instance.showGodsNewServerRank(this.scene, gods, i);
  }

  private _setPraiseItem(button: ActivityView<'PraiseButton'>, entry: Title24RankInfo | undefined): void {
    const role = entry?.role;
    const hasPraise = this.widgets.some(({ ctrlIndex }) => ctrlIndex === Own.praise);
    // A like needs the praise widget, an own entry and somebody else's role on the stand. Where
    // entry, role or own entry is missing, the button is hidden here already, so the return below
    // leaves no stale count in view.
    button.visible = hasPraise && !!this.m_myRank && !!role && !isOwnRole(role);
    if (!entry || !role || !this.m_myRank) return;
    const mayPraise = this.m_myRank.getHasPraiseCount() > 0;
    button.m_state.selectedIndex = Number(!mayPraise);
    button.m_n1.text = String(entry.getPraiseCount());
    button.m_n2.visible = mayPraise;
    this.offers(button, () => ({
      whyNot: !mayPraise && lang('102043'),
      does: () => this._onPraise(role),
    }));
  }

  private _onPraise(role: RoleInfo): void {
    // Repeats the check for the own role at the moment of the tap, as the request is sent from
    // here.
    if (!role.id || isOwnRole(role)) return;
    if (this.m_type.isCross) this.node.reqCrossLikeRank(this.m_rankKey, role.idStr);
    else {
      this.OnMisButtonClick(this.activityId, 0, 0, true, LocalPraise.param, role.idStr);
      this.later(LocalPraise.reloadAfter, this._reqRanks);
    }
  }
}

function godOf(role: RoleInfo | undefined): RankedGod | null {
  // An empty stand or a role without a figure gives null, which `_setGodModel` treats as a gap.
  const { god, skin } = (role && portraitFigure(role)) ?? {};
  return god ? [god, skin] : null;
}
