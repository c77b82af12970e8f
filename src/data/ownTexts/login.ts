/*
 * Supplies the English and Russian wording for signing in, choosing a server and losing the
 * connection, together with the patterns for dates, times and large numbers. `ownTexts` spreads
 * this group first, so any later group that reuses a key here wins. The patterns differ between
 * the languages in order and spacing as well as in words, so code that fills them should leave
 * both to the text.
 */
import type { OwnTexts } from './ownTexts';

export const loginTexts = {
  // year, month and day; month, day and what may stand between them
  date: { en: '{0}-{1}-{2}', ru: '{2}.{1}.{0}' },
  dayOfYear: { en: '{0}{2}{1}', ru: '{1}.{0}' },
  // between days and hours, as in "2d11:59:52"
  dayMark: { en: 'd', ru: '\u00a0д\u00a0' },
  // behind thousands, millions, billions and trillions
  numberUnits: { en: ['K', 'M', 'B', 'T'], ru: ['к', '\u00a0млн', '\u00a0млрд', '\u00a0трлн'] },
  serverNumber: { en: 'Server', ru: 'Сервер' },
  recentAccounts: { en: 'Recent', ru: 'Недавние' },
  nothingKept: {
    en: 'This browser remembers nothing. To come back to your game, write down the name of your account.',
    ru: 'Этот браузер ничего не запоминает. Чтобы вернуться в свою игру, запишите имя аккаунта.',
  },
  myServers: { en: 'My worlds', ru: 'Ваши серверы' },
  awaitsServer: { en: 'Waiting for the server ...', ru: 'Ждём ответа сервера…' },
  noNetwork: {
    en: 'No network. The game goes on when it is back.',
    ru: 'Нет сети. Игра продолжится, когда она появится.',
  },
  playsElsewhere: {
    en: 'You are playing on another device or in another tab now. To go on here, try again.',
    ru: 'Теперь вы играете на другом устройстве или в другой вкладке. Чтобы продолжить здесь, попробуйте ещё раз.',
  },
  NewRelease: {
    en: 'There is a new version of the game. It has to be loaded again.',
    ru: 'Вышла новая версия игры. Её нужно загрузить заново.',
  },
  noServers: {
    en: 'There is no server to play on just now. Please come back later.',
    ru: 'Сейчас нет ни одного открытого сервера. Загляните позже.',
  },
  opensIn: {
    en: ['The gates open in', 'days', 'hours', 'minutes', 'seconds'],
    ru: ['Ворота откроются через', 'дней', 'часов', 'минут', 'секунд'],
  },
} satisfies OwnTexts;
