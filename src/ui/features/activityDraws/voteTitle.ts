/*
 * Shows the questions of a vote as a list of rows, each with its own inner list of options, and
 * one button that sends all answers together. A refresh builds a new Title29Info from the
 * activity's data, takes over the picks made so far and then fills the list. A tap on an option
 * changes the mark in that object and redraws the list, so the rows hold no state of their own.
 * The button's offer is computed from the current info whenever it is asked for, which lets it
 * follow each pick.
 */
import { drawButton } from '../../common/activities/activityUtils';
import { type ActivityView, activityView } from '../../common/activities/activityView';
import { widget } from '../../common/activities/newActivityCom';
import { fillList } from '../../common/activities/rewardIcons';
import { onTap } from '../../framework/buttonEffects';
import { drawOffer, type Offer, takeUp } from '../../framework/offers';
import { SetProcessRect } from '../../framework/utils/styling';
import { WHOLE_PAGE } from '../../packages/newActivity/gameParts';
import { clearBackground, intoPicture } from './parts';
import { TicketType, Title29Info, type Title29Item, type Title29Option } from './voteInfo';

const ANSWER_ALL = 230005;
/** Pages of an option's `isTick`. */
const Tick = { open: 0, over: 1, own: 2 } as const;
const BUTTON_Y = 840;
const GAP = 12;

/** Questions to all players, and how they have answered. */
export class NewActivityTitle_29 extends widget(activityView('title_29')) {
  private info = new Title29Info();

  override initLogic() {
    this.ui.m_list.rows<Title29Item>((question, row) => this.drawQuestion(question, row));
    this.clickSilently(this.ui.m_button, this.vote);
    drawOffer(this.ui.m_button, () => this.offer);
  }

  override onOpen() {
    // Drops the picks of the last opening; otherwise the next draw would carry them over through
    // keepChoices.
    this.info = new Title29Info();
  }

  override onDisplay() {
    clearBackground();
  }

  override onResize() {
    this.fillPage();
    // Keeps the button's distance from the bottom edge: on a page 60 taller than WHOLE_PAGE it
    // stands at 900 instead of 840.
    this.ui.m_button.y = BUTTON_Y + this.View!.height - WHOLE_PAGE[1];
  }

  draw() {
    const { m_bg, m_time, m_desc, m_list, m_button } = this.ui;
    this.walk({ 0: intoPicture(m_bg), 1: this.into(m_time), 2: this.into(m_desc) });
    const earlier = this.info;
    this.info = new Title29Info(this.activityId);
    // Must come before the items are handed to the list, or the rows would be drawn without the
    // player's picks.
    this.info.keepChoices(earlier);
    m_list.items = this.info.m_items;
    m_button.visible = !!this.info.m_button;
    drawButton(m_button, this.info.m_button?.buttonInfo.text ?? '', !this.info.hasVoted);
  }

  private drawQuestion(question: Title29Item, row: ActivityView<'VoteQuestion'>): void {
    const { m_desc, m_options } = row;
    m_desc.text = question.m_title;
    // The title may wrap, so the options start below its real height. The row's height can be set
    // only after the inner list has been fitted to its rows.
    m_options.y = m_desc.y + m_desc.height + m_desc.leading + GAP;
    m_options.scrollPane.touch = false;
    fillList(m_options, question.m_options, (optionRow, option) =>
      this.drawOption(optionRow, option, question),
    );
    m_options.fitToRows();
    row.height = m_options.y + m_options.height + GAP;
  }

  private drawOption(row: ActivityView<'VoteOption'>, option: Title29Option, question: Title29Item): void {
    const { m_desc, m_ticket, m_ticketType, isOwn } = option;
    const all = question.m_allTicket;
    row.m_desc.text = m_desc;
    const hasVoted = m_ticketType === TicketType.voted;
    const result = isOwn ? Tick.own : Tick.over;
    // The tick page tells the result after the vote; before it, the pick is shown by m_select
    // instead.
    row.m_isTick.selectedIndex = hasVoted ? result : Tick.open;
    row.m_select.m_c1.selectedIndex = Number(m_ticketType === TicketType.chosen);
    // Each share is rounded by itself, so the sum may miss 100: one vote for each of three options
    // shows 33% three times. Without votes it is 0%, which avoids a division by zero.
    row.m_percent.text = `${all > 0 ? Math.round((100 * m_ticket) / all) : 0}%`;
    SetProcessRect(row.m_progress.m_fg, m_ticket, all);
    row.m_click.touchable = !hasVoted;
    row.m_click.name = `option${question.m_index}_${option.m_index}`;
    onTap(row.m_click, () => {
      question.setOptionSelect(option);
      this.ui.m_list.redraw();
    });
  }

  private get offer(): Offer {
    const { m_id, m_button } = this.info;
    return {
      whyNot: this.info.getNoTicketItemIndex() >= 0 && ANSWER_ALL,
      does: () =>
        m_button &&
        this.OnMisButtonClick(m_id, m_button.index, m_button.ctrlIndex, true, -1, this.info.getTicketParam()),
    };
  }

  private vote(): void {
    const open = this.info.getNoTicketItemIndex();
    // Brings the first unanswered question into view. The offer is still taken up afterwards, so
    // that its whyNot can tell the reason.
    if (open >= 0) this.ui.m_list.scrollTo(open, { animated: true });
    takeUp(() => this.offer);
  }
}
