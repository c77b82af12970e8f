/*
 * Fills tables on import with what events share: products for money, functions that lead to their
 * pages, prompts and texts. The list of prices is the one source for the products: the rows of
 * q_recharge are made from it, and its keys are the prices that other code may name.
 */
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_recharge } from '../../src/data/config/moneyTables';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { PageUIType } from '../../src/framework/pageUIType';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

/** What money buys in activities, by its price in cents. The activity says what the buyer gets. */
export const activityProducts = { 99: 2901, 499: 2902, 549: 2904, 999: 2903 } as const;
/**
 * Allows just 99, 499, 549 and 999, so a price without a product does not compile.
 */
export type Cents = keyof typeof activityProducts;

rows(
  q_recharge,
  Object.entries(activityProducts).map(([price, q_id]) => {
    // Object keys come back as text, while the costs are numbers. The same figure goes into all
    // four cost fields, so 499 is the price in each currency.
    const cents = Number(price);
    const q_name = say('Event pack', 'Набор к празднику');
    return {
      q_id,
      q_type: 29,
      q_name,
      q_title: q_name,
      q_cost: cents,
      q_cost_dollar: cents,
      q_cost_euro: cents,
      q_cost_sur: cents,
    };
  }),
);

/**
 * Shared by 1292 and 1293, which therefore have the same page type; the other functions take
 * theirs from PageUIType.
 */
const HUB = 29;
rows(q_funcopen, [
  // Month cards lead here, which are switched on by diamonds. Who looks for the events has another link to them.
  { q_id: 1291, q_title: say('Events', 'События'), q_needlv: 3, q_ui_type: PageUIType.vip },
  { q_id: 1292, q_title: say('Offers', 'Предложения'), q_needlv: 3, q_ui_type: HUB },
  { q_id: 1293, q_title: say('Games', 'Игры'), q_needlv: 3, q_ui_type: HUB },
  { q_id: 1290, q_title: say('The fair', 'Ярмарка'), q_needlv: 3, q_ui_type: PageUIType.moreActivities },
  {
    q_id: 1298,
    q_title: say('Town events', 'События города'),
    q_needlv: 3,
    q_ui_type: PageUIType.serverActivities,
  },
]);

// The VIP level from which all packs can be bought at once.
rows(q_globalcfg, [{ q_id: '1380001', q_val: '2' }]);

// The number in braces is the position of a value that is put in when the prompt is shown.
rows(q_prompt_def, [
  { q_id: 128000, q_text: say('None are left.', 'Больше не осталось.') },
  { q_id: 128002, q_text: say('That event is not running.', 'Это событие сейчас не идёт.') },
  { q_id: 141001, q_text: say('Choose a set first.', 'Сначала выберите комплект.') },
  { q_id: 230004, q_text: say('This needs VIP {0}.', 'Нужен VIP {0}.') },
]);

// The text 106430 shows only the values at positions 1 and 3. They must keep these numbers, as
// counting them anew from 0 would show other values.
texts({
  '108001': say('What do you offer?', 'Что отдадите?'),
  '108002': say('Tap what you want to give away.', 'Выберите, что хотите отдать.'),
  '108003': say('Choose what to give first.', 'Сначала выберите, что отдать.'),
  '103022': say('You have chosen enough.', 'Выбрано достаточно.'),
  '106430': say(
    'Exchange these things, and pay {1} gold and {3} diamonds?',
    'Обменять вещи и заплатить {1} золота и {3} {3/алмаз/алмаза/алмазов}?',
  ),
  '106431': say('Choose a set', 'Выберите комплект'),
  '100103': say('The trading post', 'Лавка менялы'),
  '100104': say('The caravan looks for {0}.', 'Караван ищет: {0}.'),
  '1102': say('Left:', 'Осталось:'),
  DayX: say('Day {0}', 'День {0}'),
});
