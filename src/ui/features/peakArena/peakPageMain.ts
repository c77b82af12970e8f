/*
 * Holds four views under four tags and keeps one of them in the frame at a time. A tag click or
 * `performDisplay` leads to `changePage`, which swaps the view through `showView` if the index
 * differs and then refreshes it. Server messages go to whichever view is current, by way of the
 * getters `guess`, `match` and `mine`, of which at most one is defined. `chosen` outlives the
 * removal of the page, whereas `_currentPage` and `_currentIndex` are reset by it.
 */
import { ResPath } from '../../../core/resPath';
import { MatchStage } from '../../../data/nodes/peakArena/topArenaModel';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { langList } from '../../../framework/utils/lang';
import { OpenPeakPageArgs, UIIndex } from '../../common/notices/reminders';
import type { Composite } from '../../framework/composite';
import type { PageArgsVO } from '../../framework/pageArgs';
import { createPage, PageComposite } from '../../framework/pages/pageComposite';
import { type Part, peakPicture } from './parts';
import { PeakPageGuess } from './peakPageGuess';
import { PeakPageMatch } from './peakPageMatch';
import { PeakPageMine } from './peakPageMine';

const FIRST_FINAL_PERIOD = 4;
const NO_FINALS_YET = 111025;

/** By `UIIndex`. */
const VIEWS = [PeakPageGuess, PeakPageMatch, PeakPageMatch, PeakPageMine];
/**
 * In the order of `VIEWS`. Being a function, it reads the paths when a view is shown and not when
 * the module loads.
 */
const backgrounds = () => [
  `${ResPath.UIPath}df_jc_bg1.png`,
  peakPicture('df_bg2.png'),
  peakPicture('df_bg3.png'),
  '',
];

/** The four views of a running season under their tags. The page body hands it its view. */
export class PeakPageMain extends PageComposite {
  /** The view that was shown last, also while the page is taken away to be shown anew. */
  private chosen?: number;

  /**
   * A function, so that a tag click gets the arguments stored at that moment.
   */
  constructor(private readonly storedArgs: () => PageArgsVO | null) {
    super();
  }

  override init(): void {}

  override initLogic(): void {
    this.tags.forEach((tag, index) => {
      tag.title = langList('peakTags')[index];
      this.click(tag, () => {
        // Period 3 brings the prompt and leaves the view as it is; period 4 is the first that
        // opens the finals.
        const isTooEarly = services.data.topArena.getData().period < FIRST_FINAL_PERIOD;
        if (index === UIIndex.FINALFIGHT && isTooEarly) services.showPrompt(NO_FINALS_YET);
        else this.changePage(index, this.storedArgs());
      });
    });
  }

  override performDisplay(args: PageArgsVO | null): void {
    const { redpoint_guess, redpoint_team } = services.data.topArena.getData();
    const named = args?.args instanceof OpenPeakPageArgs ? args.args.openTagIndex : undefined;
    // A tag named in the arguments wins, then the view shown last, then the one that suits the
    // stage. `??` is needed here because index 0 is a valid view.
    this.changePage(named ?? this.chosen ?? viewOfStage(), args);
    this.tags[UIIndex.GUESS].m_rp.visible = redpoint_guess === 1;
    this.tags[UIIndex.MINEFIGHT].m_rp.visible = redpoint_team === 1;
  }

  override changePage(index: number, args: PageArgsVO | null = null): void {
    // The same index keeps the view in place and only refreshes it.
    if (index !== this._currentIndex) this.showView(index);
    // `match` is read after the swap, so it tells what the new view is. A bracket view gets the
    // index instead of the arguments, because it serves two tags and learns from the index whether
    // to show the finals.
    this._currentPage?.performDisplay(this.match ? index : args);
    // So the next refresh keeps the view, and a report is offered once.
    if (args?.args instanceof OpenPeakPageArgs)
      Object.assign(args.args, { openTagIndex: index, openGuessFightDetail: false });
  }

  /**
   * Views are created on first use and then kept by index. Tags 1 and 2 share a class but get an
   * instance each, so the group chosen in one does not disturb the other.
   */
  override getPage(index: number): Composite {
    const view = this._pages.get(index) ?? createPage(VIEWS[index]);
    this._pages.set(index, view);
    return view;
  }

  override onResize(): void {
    this._currentPage?.onResize();
  }

  /**
   * Also called by `showView` to take out the old view. The instance stays in `_pages` for reuse,
   * and the index -1 makes the next `changePage` put a view in again, even the same one.
   */
  override onRemove(): void {
    this._currentPage?.View?.removeSelf();
    this._currentPage = null;
    this._currentIndex = -1;
  }

  /** The next showing begins with the view that suits the match. */
  forgetChoice(): void {
    this.chosen = undefined;
  }

  /**
   * The first line redraws the guess view or the player's own matches; the second does something
   * only if a bracket is shown, and then redraws just its players.
   */
  ON_MSG_UPDATE_GUESS(): void {
    (this.guess ?? this.mine)?.performDisplay();
    this.match?.MSG_UPDATE_PLAYER();
  }

  ON_MSG_GUESS_BET(): void {
    this.guess?.performDisplay();
  }

  ON_MSG_UPDATE_INFO(): void {
    (this.guess ?? this.mine)?.performDisplay();
    this.match?.MSG_UPDATE_INFO();
  }

  ON_MSG_UPDATE_ACTIVE(): void {
    this.ON_MSG_UPDATE_INFO();
  }

  ON_MSG_UPDATE_GROUP(): void {
    (this.guess ?? this.mine)?.performDisplay();
    this.match?.MSG_UPDATE_GROUP();
  }

  ON_MSG_UPDATE_BULLET_STATE(): void {
    this.showComments();
    this.guess?.updateBulletState();
    this.mine?.performDisplay();
  }

  ON_MSG_UPDATE_GUESS_FREE_CHIP(): void {
    this.guess?.ON_MSG_UPDATE_GUESS_FREE_CHIP();
  }

  /**
   * The old view goes first, since `onRemove` clears the two fields set below. `showComments` has
   * to follow them, because it asks through `guess` which view is current.
   */
  private showView(index: number): void {
    const { frame } = this;
    this.onRemove();
    const shown = this.getPage(index);
    this._currentPage = shown;
    this._currentIndex = this.chosen = index;
    shown.View!.y = frame.m_n6.y;
    frame.add(shown.View!, 0);
    frame.m_n5.text = langList('113050')[index];
    frame.m_c1.selectedIndex = index;
    for (const [own, tag] of this.tags.entries()) tag.m_state.selectedIndex = Number(own === index);
    this.showComments();
    this.sendUIMsg(UIMsgType.background, backgrounds()[index], { AniBg: true });
  }

  /** They fly where they can be muted. In the other views they would cover names and results. */
  private showComments(): void {
    this.frame.m_n7.visible = !!this.guess && services.data.topGuess.getData().enableBullet;
  }

  private get frame() {
    return this.View as Part<'HasMatch'>;
  }
  private get tags() {
    const { m_n1, m_n2, m_n3, m_n4 } = this.frame;
    return [m_n1, m_n2, m_n3, m_n4];
  }
  /**
   * A view that is not shown yields undefined, so messages pass it by. It catches up when
   * `changePage` refreshes it.
   */
  private get guess() {
    return this._currentPage instanceof PeakPageGuess ? this._currentPage : undefined;
  }
  private get match() {
    return this._currentPage instanceof PeakPageMatch ? this._currentPage : undefined;
  }
  private get mine() {
    return this._currentPage instanceof PeakPageMine ? this._currentPage : undefined;
  }
}

/**
 * Outside any stage the player sees his own matches, and between fights the bets. During fights
 * periods 5 and 6 open the finals and the others the groups. Period 4 thus starts with the groups,
 * although the finals tag can already be clicked.
 */
function viewOfStage(): UIIndex {
  const { topArena } = services.data;
  const { period } = topArena.getData();
  if (topArena.nowMatchStage === MatchStage.none) return UIIndex.MINEFIGHT;
  if (topArena.nowMatchStage !== MatchStage.fight) return UIIndex.GUESS;
  return period === 5 || period === 6 ? UIIndex.FINALFIGHT : UIIndex.TEAMFIGHT;
}
