/*
 * Shows two lists of altar events, newest first: the general log, and the entries about the player
 * himself, whose rows carry a button for visiting the other player. Opening draws whatever log
 * altar() already holds and then asks for a fresh one; the reply message redraws both lists from
 * the same data. A visit is requested from the server, and the player in its reply becomes the
 * answer of the dialog.
 */
import { ResPath } from '../../../core/resPath';
import { ifStillHere } from '../../../core/whereabouts';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { lang } from '../../../framework/utils/lang';
import {
  type ResSacrificeGotoOtherMsg,
  ResSacrificeLogMsg,
  type SacrificeLogBean,
  type SacrificeLogSelfBean,
} from '../../../protocol/sacrifice';
import { logName, logTime, newestFirst } from '../../common/players/visitLog';
import { dialog } from '../../framework/dialog';
import { ownId } from '../../framework/icons/clicks';
import { layout } from '../../framework/layout';
import { PageSacrifice } from '../../packages/PageSacrifice';
import { drawPlayer } from './parts';
import { altar, altarNode, minutesOf, Prompt, type SacrificeView, setGodCard } from './sacrificeUtils';

const View = layout(PageSacrifice, 'SacrificeLogDlg', {
  frame: 'm_bgCom',
  events: 'm_events',
  eventsTitle: 'm_eventTitle',
  noEvents: 'm_eventNothing',
  helps: 'm_logs',
  helpsTitle: 'm_personalTitle',
  noHelps: 'm_logNothing',
});

type Entry = SacrificeLogBean | SacrificeLogSelfBean;

/** What has happened at the altars. The callback gets the altar that the player wants to visit. */
export class SacrificeLogDlg extends dialog(View) {
  override readonly renewal = 'showsAnew';
  protected override answersFirst = true;

  override initLogic() {
    const { events, eventsTitle, noEvents, helps, helpsTitle, noHelps } = this.ui;
    this.title = lang('118010');
    eventsTitle.text = lang('123016');
    helpsTitle.text = lang('123017');
    noEvents.m_pic.url = noHelps.m_pic.url = `${ResPath.UIPath}paihang_hbxhh.png`;
    noEvents.m_content.text = lang('123019');
    noHelps.m_content.text = lang('123020');
    events.rows<SacrificeLogBean>((entry, row) => {
      row.m_title.html = lang('123009', '', drawEntry(entry, row));
      setGodCard(row.m_god, entry.modelId);
    });
    helps.rows<SacrificeLogSelfBean>((entry, row) => {
      // drawEntry fills the row's head and time as a side effect and returns the name for the
      // sentence. The saved seconds become minutes rounded up, so 61 seconds read as 2.
      row.m_title.html = lang('123010', '', drawEntry(entry, row), minutesOf(entry.speedupTime));
      row.m_goto.title = lang('123003');
      this.click(row.m_goto, () => this._onGoto(entry.role.roleId));
    });
    this.listen(ResSacrificeLogMsg, () => this._setCommon());
  }

  override onDisplay() {
    this._setCommon();
    altarNode().reqSacrificeLog();
  }

  private _setCommon() {
    const { events, noEvents, helps, noHelps } = this.ui;
    const { log } = altar();
    events.items = newestFirst(log?.logs);
    helps.items = newestFirst(log?.selfLogs);
    // numItems is read after the items above are set. Without a log both notices stay hidden, so
    // an unanswered request doesn't look like an empty history; a log with zero entries shows
    // them.
    noEvents.visible = !!log && !events.numItems;
    noHelps.visible = !!log && !helps.numItems;
  }

  private _onGoto(playerId: bigint) {
    // The player's own id ends here with a prompt, and no request is sent.
    if (playerId === ownId()) return PromptProtoMgr.ShowText(Prompt.thatIsYou);
    const visit = ifStillHere(
      this.ifStillThis(({ player }: ResSacrificeGotoOtherMsg) => this.answer(player)),
    );
    altarNode().reqSacrificeGotoOther(playerId, visit);
  }
}

/** Draws who and when, and gives the name as the entry's sentence wants it. */
function drawEntry({ role, time }: Entry, row: SacrificeView<'LogItem'> | SacrificeView<'LogItem2'>) {
  const { name } = drawPlayer(row.m_head, row.m_gm, role);
  row.m_time.text = logTime(time);
  return logName(name);
}
