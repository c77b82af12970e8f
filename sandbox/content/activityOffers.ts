/*
 * Fills the tables behind the offers with entries that open at a level, one help page, two prompts
 * and one text. It runs once, on import. The four function numbers are exported through
 * OfferFunction, so that other code can name an offer without repeating its number.
 */
import { q_help_content, q_help_main } from '../../src/data/config/helpProtoManager';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

export const OfferFunction = { login: 3320, track: 8010, packs: 9001, dailyPacks: 9003 } as const;

/**
 * The four entries share q_ui_type, so it is set here once. The levels differ: 1 for both kinds of
 * packs, 10 for login and track.
 */
const entry = (q_id: number, q_title: string, q_needlv: number) => ({
  q_id,
  q_title,
  q_needlv,
  q_ui_type: -1,
});
rows(q_funcopen, [
  entry(OfferFunction.login, say('Seven gifts', 'Семь даров'), 10),
  entry(OfferFunction.track, say('Bard’s tale', 'Песнь барда'), 10),
  entry(OfferFunction.packs, say('Flash packs', 'Срочные наборы'), 1),
  entry(OfferFunction.dailyPacks, say('Picks of the day', 'Выбор дня'), 1),
]);

// q_contents has to equal the q_id of a row in q_help_content, or the help finds no page.
rows(q_help_main, [{ q_id: '1015', q_contents: '101501' }]);
rows(q_help_content, [
  {
    q_id: '101501',
    q_title: say('The bard’s tale', 'Песнь барда'),
    q_content: say(
      'Your level and your deeds give the bard verses. Each chapter has a free reward, and two more for his patrons.',
      'Уровень и подвиги дают барду строфы. В каждой главе есть награда для всех и ещё две для покровителей.',
    ),
  },
]);

rows(q_prompt_def, [
  { q_id: 134001, q_text: say('Fill the empty places first.', 'Сначала заполните пустые ячейки.') },
  { q_id: 139001, q_text: say('There is nothing to claim now.', 'Сейчас нечего забрать.') },
]);

texts({
  '908': say('In this pack', 'В этом наборе'),
});
