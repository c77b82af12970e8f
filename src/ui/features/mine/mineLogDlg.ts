/*
 * Shows two logs, newest first: events in the mines and thefts from the player. Displaying the
 * dialog draws the log that the node already has and asks for a new one, whose arrival draws both
 * lists again. The button on a theft requests the thief's present mines, and the dialog answers
 * with them, so its opener needs no further request.
 */
import { ResPath } from '../../../core/resPath';
import { ifStillHere } from '../../../core/whereabouts';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { MinePrompt } from '../../../data/nodes/copies/mineDataNode';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import {
  type MineLogBean,
  type MineLogSelfBean,
  ResMineLogMsg,
  type ResMinePlayerMsg,
} from '../../../protocol/mine';
import { logName, logTime, newestFirst } from '../../common/players/visitLog';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { ownId } from '../../framework/icons/clicks';
import { setGMIcon } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { PageMine } from '../../packages/PageMine';
import { drawMiner, type MineView, mineNode, productIcon } from './parts';

const View = layout(PageMine, 'MineLogDlg', {
  frame: 'm_bgCom',
  events: 'm_events',
  eventsTitle: 'm_eventTitle',
  noEvents: 'm_eventNothing',
  thefts: 'm_logs',
  theftsTitle: 'm_personalTitle',
  noThefts: 'm_logNothing',
});

type Entry = MineLogBean | MineLogSelfBean;

/** What has happened in the mines, and who has robbed the player. The callback gets the mines of a thief. */
export class MineLogDlg extends dialog(View) {
  override readonly renewal = 'showsAnew';
  protected override answersFirst = true;

  override initLogic() {
    const { frame, events, eventsTitle, noEvents, thefts, theftsTitle, noThefts } = this.ui;
    this.title = lang('118010');
    onTap(frame, () => this.onHideSelf());
    eventsTitle.text = lang('118015');
    theftsTitle.text = lang('118016');
    noEvents.m_pic.url = noThefts.m_pic.url = `${ResPath.UIPath}paihang_hbxhh.png`;
    noEvents.m_content.text = lang('118021');
    noThefts.m_content.text = lang('118022');
    // `drawEntry` does two things within the call of `lang`: it fills the row's head, rank and
    // time, and it returns the name that goes into the sentence.
    events.rows<MineLogBean>((entry, row) => {
      const level = rich(warpColorStr(GlobalConst.ORANGE, entry.mineLvl));
      row.m_title.html = lang('118011', '', drawEntry(entry, row), level);
    });
    thefts.rows<MineLogSelfBean>((entry, row) => {
      row.m_title.html = lang('118012', '', drawEntry(entry, row));
      row.m_item.m_icon.url = productIcon(entry.index);
      row.m_item.m_num.text = String(entry.num);
      row.m_goto.title = lang('minePayBack');
      // Goes by the role's id alone; the mines aren't part of the entry and are fetched at the
      // tap.
      this.click(row.m_goto, () => this._onGoto(entry.role.roleId));
    });
    this.listen(ResMineLogMsg, () => this._setCommon());
  }

  override onDisplay() {
    // Drawn before the request so that a log from an earlier time is visible while the new one is
    // on its way.
    this._setCommon();
    mineNode().reqMineLog();
  }

  private _setCommon() {
    // The reply can come after the dialog has been disposed of, when there are no lists left to
    // fill.
    if (this.isDispose) return;
    const { events, noEvents, thefts, noThefts } = this.ui;
    const log = mineNode().mineLogInfo();
    events.items = newestFirst(log?.logs);
    thefts.items = newestFirst(log?.selfLogs);
    // "Nothing here" needs a log that is present and empty. Before the first reply there is none,
    // and both notices stay hidden instead of claiming that nothing has happened.
    noEvents.visible = !!log && !events.numItems;
    noThefts.visible = !!log && !thefts.numItems;
  }

  private _onGoto(playerId: bigint) {
    // The player's own id gets a prompt and no request, so the dialog never answers with his own
    // mines as a target.
    if (playerId === ownId()) return PromptProtoMgr.ShowText(MinePrompt.thatIsYou);
    // The reply comes some time after the tap, so it passes through both checks before it may
    // become the dialog's answer.
    const visit = ifStillHere(
      this.ifStillThis(({ minePlayer }: ResMinePlayerMsg) => this.answer(minePlayer)),
    );
    mineNode().reqMinePlayer(playerId, visit);
  }
}

/** Draws who and when, and gives the name as the entry's sentence wants it. */
function drawEntry({ role, time }: Entry, row: MineView<'MineLogItem'> | MineView<'MineLogItem2'>) {
  // Serves both kinds of rows, which share head, rank and time. What only a theft has, its
  // product, number and button, is filled in by the caller.
  const { name, officeRank, totalMarkLv } = drawMiner(row.m_head, role);
  setGMIcon(row.m_gm, officeRank, totalMarkLv);
  row.m_time.text = logTime(time);
  return logName(name);
}
