/*
 * Shows the camp war in a big or a small entry, read from services.data.campArena on each redraw.
 * leadingCamps picks the camps and campState the text, and big and small fill their widgets from
 * both. The small entry also scrolls through the camps by a timer that outlives a single redraw:
 * small starts it, and leave, or a small redraw without camps, stops it.
 */
import { hasTold } from '../../../../core/orders';
import { ResPath } from '../../../../core/resPath';
import { q_camparena_timetable } from '../../../../data/config/campWar/campArenaProtoMgr';
import { PromptProtoMgr } from '../../../../data/config/promptProtoMgr';
import { AT_PEACE } from '../../../../data/nodes/campWar/attackRules';
import { CampArenaModel } from '../../../../data/nodes/campWar/campArenaModel';
import type { CampInfo } from '../../../../data/nodes/campWar/campRecords';
import { CampUtil } from '../../../../data/nodes/campWar/campUtil';
import { ScheduleTime } from '../../../../data/nodes/schedule';
import { PageUIType } from '../../../../framework/pageUIType';
import { services } from '../../../../framework/services';
import { lang, langList } from '../../../../framework/utils/lang';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { fillZero } from '../../../../framework/utils/text';
import { secondToTimeStr } from '../../../../framework/utils/times';
import { clock } from '../../../../platform/clock';
import { ResCrossSvsInfoMsg } from '../../../../protocol/campWar';
import { openPage } from '../../../framework/openPage';
import {
  type BigEntry,
  type Hall,
  type HallMode,
  type HallView,
  type SmallEntry,
  writeState,
} from './hallMode';

/** By period. */
const TITLES = ['115004', '115005', '115006', '115006'];
/** Milliseconds for which the small entry shows each camp. */
const TURN = 3000;

/** The camp war, with the camps that lead. */
export class CampEntry implements HallMode {
  /**
   * The list that the timer scrolls. Undefined means that no timer runs, so the two must change
   * together.
   */
  private cycled?: SmallEntry['m_n2']['m_n1'];
  private turns = 0;

  watch(hall: Hall): void {
    const _reqCampArenaInfo = () => services.data.campArena.reqCampArenaInfo();
    hall.redrawOn(CampArenaModel.MSG_UPDATE_INFO, CampArenaModel.MSG_UPDATE_TIMER);
    hall.on(CampArenaModel.MSG_NEXT_PERIOD, _reqCampArenaInfo);
    hall.on(CampArenaModel.MSG_UPDATE_PERIOD, _reqCampArenaInfo);
    _reqCampArenaInfo();
  }

  leave(): void {
    // Clears by owner, which is the same object that small passes to clock.loop.
    clock.clearAll(this);
    this.cycled = undefined;
  }

  big({ m_camp: widget, m_n6: state }: BigEntry): void {
    const camps = leadingCamps();
    state.html = UBB2HTML(campState().line);
    widget.m_state.selectedIndex = camps.length ? 1 : 0;
    // A period outside TITLES gives undefined and so an empty title.
    const title = TITLES[services.data.campArena.getData().period];
    widget.m_title.text = title ? lang(title) : '';
    widget.m_list.itemRenderer = (index, row) => {
      _renderCamp(row, camps[index]);
      row.m_type.selectedIndex = 1;
    };
    widget.m_list.numItems = camps.length;
  }

  small(entry: SmallEntry): void {
    const camps = leadingCamps();
    const { label, countdown } = campState();
    const list = entry.m_n2.m_n1;
    writeState(entry, label, countdown, false);
    entry.m_n2.m_state.selectedIndex = camps.length ? 1 : 0;
    list.itemRenderer = (index, row) => _renderCamp(row, camps[index]);
    list.numItems = camps.length;
    if (!camps.length) this.leave();
    else {
      // Entries are drawn each second while a turn takes three, so the timer is started only when
      // none runs. The list is still replaced below, so that the timer follows the one drawn last.
      if (!this.cycled) clock.loop(TURN, this, this.loopListIndex);
      this.cycled = list;
    }
  }

  open(): void {
    openPage(PageUIType.campWar);
  }

  private loopListIndex(): void {
    // With three camps the turns go 1, 2, 0, 1. numItems isn't zero here, as a redraw without
    // camps stops the timer.
    this.cycled?.scrollTo(++this.turns % this.cycled.numItems, { animated: true });
  }
}

function leadingCamps(): CampInfo[] {
  const { status, campInfos } = services.data.campArena.getData();
  // The new array from filter is sorted, so the node's own campInfos keeps its order.
  return status === 0 ? campInfos.filter(camp => camp.serverId > 0).sort((a, b) => a.rank - b.rank) : [];
}

function campState(): { line: string; label: string; countdown?: string } {
  const node = services.data.campArena;
  const { status, crossServerTime: now, matchEndTime, matchCDTime } = node.getData();
  const plainly = (line: string) => ({ line, label: line });
  // The order of the tests matters: without a reply the status means nothing yet, and the weekly
  // time is given only when no countdown to the start runs and the match has ended.
  if (!hasTold(ResCrossSvsInfoMsg)) return plainly('');
  if (status !== 0) return plainly(PromptProtoMgr.Instance.getProtoText(AT_PEACE));
  const isAnnounced = node.isInMatchStartCD();
  if (!isAnnounced && now >= matchEndTime) return plainly(_getTimeTip('115001'));
  const key = isAnnounced ? '115002' : '115003';
  const countdown = secondToTimeStr(matchCDTime, true);
  // The small entry colours and places the countdown itself, so its label is the text with an
  // empty time and without colour tags: "[color=#FFFFFF]Ends in [/color]" becomes "Ends in ".
  return { line: lang(key, countdown), label: lang(key, '').replace(/\[\/?color[^\]]*\]/g, ''), countdown };
}

/** Tells when in the week the war begins. */
function _getTimeTip(key: string): string {
  const first = q_camparena_timetable.find(1);
  if (!first) return lang('109014');
  const { day, hour, minute } = ScheduleTime.fromString(first.q_startTime);
  return lang(key, `${langList('hallWeekDays')[day]} ${fillZero(hour)}:${fillZero(minute)}`);
}

function _renderCamp(row: HallView<'CampRow'>, standing: CampInfo | undefined): void {
  if (!standing) return;
  const { camp, rank, nodeNum, killNum, serverName } = standing;
  row.m_you.selectedIndex = camp === services.data.campArena.getMyCampId() ? 1 : 0;
  row.m_bg.url = ResPath.getCampBg(camp);
  row.m_rank.text = lang('place', rank);
  row.m_icon.url = ResPath.getCampIcon(camp);
  row.m_name.text = CampUtil.getCampName(camp);
  row.m_cities.text = `x${nodeNum}`;
  row.m_kills.text = `x${killNum}`;
  row.m_area.text = serverName;
}
