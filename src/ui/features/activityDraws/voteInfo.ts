/*
 * Turns the widgets of a vote into questions with options, and holds the answers picked on screen
 * until they are sent. Title29Info reads the button first, because its state decides whether the
 * options start as open or as voted. A pick marks one option of its question as chosen, and
 * getTicketParam gathers these marks into the text for the server. The marks live in these objects
 * alone, so after a rebuild keepChoices has to carry them over from the earlier Title29Info.
 */
import { ButtonState } from '../../../data/nodes/activities/activityKinds';
import { getBodyMissions } from '../../../data/nodes/activities/activityRecords';
import type { ActButtonInfo } from '../../../data/nodes/activities/buttonInfo';
import { buttonAt, numberAt, textAt } from '../../../data/nodes/activities/widgetParams';
import { numberPairs, split, toNumber } from '../../../framework/utils/text';
import type { WidgetInfo } from '../../../protocol/activities';

export const TicketType = { open: 0, chosen: 1, voted: 2 } as const;
const Mission = { button: 2074, question: 2075 } as const;
/** Not every server tells the option for which the player has voted. */
const QuestionWidget = { number: 1, text: 2, options: 3, votes: 4, own: 5 } as const;

export interface Title29Option {
  readonly m_index: number;
  readonly m_desc: string;
  readonly m_ticket: number;
  readonly isOwn: boolean;
  m_ticketType: number;
}

/** A question. */
export class Title29Item {
  readonly m_index: number;
  readonly m_title: string;
  readonly m_options: readonly Title29Option[];
  readonly m_allTicket: number;

  constructor(widgets: readonly WidgetInfo[], m_ticketType: number) {
    const own = numberAt(widgets, QuestionWidget.own);
    const votes = numberPairs(textAt(widgets, QuestionWidget.votes, 1));
    this.m_index = numberAt(widgets, QuestionWidget.number);
    this.m_title = textAt(widgets, QuestionWidget.text);
    this.m_options = split(textAt(widgets, QuestionWidget.options), '|')
      .filter(Boolean)
      .map(entry => {
        // The first & ends the number, and later ones belong to the text: "3&Salt & pepper" gives
        // 3 and "Salt & pepper".
        const [number, ...words] = entry.split('&');
        const m_index = toNumber(number);
        // When an option is listed twice the last count wins; an option without an entry has 0
        // votes.
        const m_ticket = votes.findLast(([option]) => option === m_index)?.[1] ?? 0;
        return { m_index, m_desc: words.join('&'), m_ticket, m_ticketType, isOwn: m_index === own };
      });
    this.m_allTicket = this.m_options.reduce((sum, option) => sum + option.m_ticket, 0);
  }

  get chosen(): Title29Option | undefined {
    return this.m_options.find(option => option.m_ticketType === TicketType.chosen);
  }

  /**
   * Keeps one answer per question by rewriting the mark of every option. It would overwrite voted
   * marks too, so it may be called only while the vote is open.
   */
  setOptionSelect({ m_index }: Title29Option): void {
    for (const option of this.m_options)
      option.m_ticketType = option.m_index === m_index ? TicketType.chosen : TicketType.open;
  }
}

/** The questions of a vote, with what the player has chosen. */
export class Title29Info {
  readonly m_button?: ActButtonInfo;
  readonly m_items: readonly Title29Item[];

  constructor(readonly m_id = 0n) {
    this.m_button = buttonAt(getBodyMissions(m_id, Mission.button)[0], 1);
    const state = this.hasVoted ? TicketType.voted : TicketType.open;
    this.m_items = getBodyMissions(m_id, Mission.question).map(
      ({ widgets }) => new Title29Item(widgets, state),
    );
  }

  get hasVoted(): boolean {
    return this.m_button?.buttonInfo.state === ButtonState.done;
  }

  /** Others vote meanwhile: their votes must not take away what the player has chosen so far. */
  keepChoices({ m_items }: Title29Info): void {
    if (this.hasVoted) return;
    for (const item of this.m_items) {
      // Questions are matched by number, not by place in the list. If the chosen option is no
      // longer offered, the question ends up open.
      const chosen = m_items.find(({ m_index }) => m_index === item.m_index)?.chosen;
      if (chosen) item.setOptionSelect(chosen);
    }
  }

  /** "question&option|question&option|" */
  getTicketParam(): string {
    // With option 2 chosen for question 1 and nothing for question 2 this gives "1&2|2&0|".
    return this.m_items.map(item => `${item.m_index}&${item.chosen?.m_index ?? 0}|`).join('');
  }

  /** The first question without an answer; -1 when there is none. */
  getNoTicketItemIndex(): number {
    // A question without options counts as unanswered. Voted options are not open, so they count
    // as answered.
    return this.m_items.findIndex(({ m_options }) =>
      m_options.every(option => option.m_ticketType === TicketType.open),
    );
  }
}
