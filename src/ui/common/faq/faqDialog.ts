/*
 * Shows questions and answers as a folding list, fetched from the server by a command that the
 * subclass names. The first display starts the request behind a waiting cover; the answer fills
 * `topics`, and `showTopics` builds the tree from them. Later displays reuse what was fetched. The
 * tree calls `draw` for a row, and a tap on its head toggles the node. Closing empties the tree
 * but keeps the topics.
 */
import { GameConfig } from '../../../core/gameConfig';
import { cfg } from '../../../framework/cfg';
import { HTTP, type HTTPResult } from '../../../framework/http';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { clock } from '../../../platform/clock';
import type { View as ViewOf } from '../../../platform/kit/package';
import { TreeList, type TreeNode } from '../../../platform/kit/treeList';
import { stopTweens } from '../../../platform/tween';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { type Foldable, resetFolding, setFolded } from '../../framework/widgets/folding';
import { rollTitle } from '../../framework/widgets/rollTitle';
import { Login } from '../../packages/Login';
import { type Topic, topicsOf } from './faqTopics';

const View = layout(Login, 'NoticePanel', { frame: 'm_bg', sure: 'm_n12', list: 'm_list', size: 'm_size' });
type Row = ViewOf<(typeof Login)['components']['NoticeItem']>;

const QUESTIONS = 1;
const TEXT_WIDTH = 590;
/** Milliseconds for which the screen is covered at most. Questions that come later fill the open list. */
const PATIENCE = 5000;

const foldable = (row: Row): Foldable => ({
  row,
  headHeight: row.m_bg.height,
  box: row.m_content,
  body: row.m_content.m_text,
});

/** What players ask most, by topic. One topic is open at a time. */
export abstract class FaqDialog extends dialog(View) {
  /** What the login server is asked. */
  protected abstract readonly command: string;
  /**
   * Made in `initLogic`, which has to run before the dialog is displayed or removed.
   */
  private tree!: TreeList<Topic, Row>;
  /** Fetched once; what has failed is asked for again at the next opening. */
  private topics: readonly Topic[] = [];
  /**
   * Keeps a dialog that is closed and reopened during a request from sending a second one; the
   * first answer will serve it.
   */
  private isAsking = false;

  override initLogic() {
    const { sure, list, size } = this.ui;
    size.selectedIndex = QUESTIONS;
    this.title = lang('107408');
    sure.title = lang('sure');
    this.click(sure, () => this.onHideSelf());
    this.tree = new TreeList(list, (node, row) => this.draw(node, row));
    // A row may be used for another topic later, so a title still rolling and a half-open fold
    // must end here, or they would go on under the new content.
    list.recycled = (_, row) => {
      stopTweens(row.m_title.m_text);
      resetFolding(foldable(row));
    };
  }

  /** The server has no part in it, and the topic that is being read stays open. */
  override readonly renewal = 'goesOn';

  override onDisplay() {
    if (this.topics.length) this.showTopics();
    else if (!this.isAsking) this.fetchTopics();
  }

  override onRemove() {
    // `topics` stays filled, so the next opening shows the list without asking the server.
    this.tree.clear();
  }

  /** An empty window would say that there are no answers. */
  protected onFailed(): void {
    services.floatTip(lang('NetCrash'));
  }

  private fetchTopics() {
    const { dataUrl = '', packageId, language } = cfg;
    let isCovered = true;
    this.isAsking = true;
    // Called by both the timer and the answer, whichever is first. `isCovered` makes the second
    // call do nothing: if the answer takes 7 seconds, the cover goes after 5, and the late answer
    // can't lift a cover that something else has put up since.
    const uncover = () => {
      if (isCovered) services.modalWait(false);
      isCovered = false;
    };
    const take = (result: HTTPResult) => {
      this.isAsking = false;
      uncover();
      // Two separate signs are read: `code` 0 means that there are topics to take, while a `state`
      // other than 200 tells the player of a failure. On a failure `topics` stays empty, so the
      // next opening asks again.
      if (result.code === 0) this.topics = topicsOf(result.data);
      if (result.state !== 200) this.onFailed();
      // The dialog may have been closed while waiting. The topics are kept then, and `onDisplay`
      // shows them next time.
      if (this.hasParent) this.showTopics();
    };
    services.modalWait(true);
    clock.once(PATIENCE, {}, uncover);
    new HTTP(GameConfig.TRY_RECONNECT_CNT).post(
      dataUrl,
      this.command,
      { uid: GameConfig.uid, packageId, language },
      null,
      take,
    );
  }

  private showTopics() {
    // Emptied first, so that showing the topics twice doesn't double them.
    this.tree.clear();
    for (const topic of this.topics) this.tree.add(topic);
  }

  private draw(node: TreeNode<Topic>, row: Row) {
    const text = row.m_content.m_text;
    row.name = `topic${this.tree.nodes.indexOf(node)}`;
    onTap(row.m_bg, () => {
      this.playBtnSound();
      this.tree.toggle(node, true);
    });
    // Title and arrow take no taps themselves, as the handler sits on the background.
    row.m_title.touchable = row.m_arrow.touchable = false;
    row.m_arrow.rotation = node.expanded ? 90 : 0;
    row.m_fold.selectedIndex = Number(node.expanded);
    rollTitle(row.m_title, node.data.title, node.expanded);
    text.width = TEXT_WIDTH;
    // Width and text are set before `setFolded` gets the row, because this text is the body that
    // it folds.
    text.html = UBB2HTML(node.data.content);
    // The callback brings the topic's head into view, since an opened answer can be longer than
    // the window.
    setFolded(foldable(row), node.expanded, () => this.tree.scrollTo(node, { first: true }));
  }
}
