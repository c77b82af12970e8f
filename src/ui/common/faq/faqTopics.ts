import { groupBy } from '../../../data/config/table';
import { defString } from '../../../framework/utils/text';

/** Both texts are bracket markup. */
export interface Topic {
  title: string;
  content: string;
}

interface Question {
  model?: unknown;
  quest?: unknown;
  answer?: unknown;
}

const withLineFeeds = (text: string) => text.replace(/<br\/?>/gi, '\n');

/** The questions of the server's reply by topic, in the order in which topics first occur. */
export function topicsOf(reply: unknown): Topic[] {
  const list = (reply as { list?: unknown } | null)?.list;
  const questions: Question[] = Array.isArray(list) ? list.filter(Boolean) : [];
  return [...groupBy(questions, ({ model }) => defString(model))].map(([topic, entries]) => ({
    title: withLineFeeds(topic),
    content: withLineFeeds(
      entries.map(({ quest, answer }) => `${defString(quest)}\n${defString(answer)}`).join('\n\n\n'),
    ),
  }));
}
