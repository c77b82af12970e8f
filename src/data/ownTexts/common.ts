/*
 * Supplies the English and Russian wording that belongs to no single feature, such as payments,
 * refusals and empty lists, along with that of the idle fight, items, the main page and tasks. The
 * entries reach the program through `ownTexts`, which spreads this group second, right after
 * `loginTexts`; any later group that reuses one of these keys replaces the text here. Keys are
 * therefore one shared namespace: a general name like `place` or `seconds` is taken for all
 * groups. Changing a key means changing its users too, while the wording can change freely as long
 * as its placeholders and markup stay.
 */
import type { OwnTexts } from './ownTexts';

/**
 * Word forms follow the number they agree with: `quickFightPrice` gives 1 алмаз, 2 алмаза, 5
 * алмазов, and `heroesOfAll` uses value 0 three times in Russian, so 3 ends in «придёт 3 раза».
 * Where a name or picture goes in, Russian often puts it behind a colon, as in `payFor`, because
 * it can't be inflected to suit the sentence. Markup differs by entry and isn't interchangeable:
 * `goneForGood` breaks its line with `\n`, `hookBoxEmpty` with `<br/>`, and `quickFightAbout`
 * wraps the minutes in a `[color]` pair that must stay closed in both languages.
 */
export const commonTexts = {
  timeLimit: { en: ['for 7 days', 'for 30 days', 'to keep'], ru: ['за 7 дней', 'за 30 дней', 'навсегда'] },
  canNotCharge: {
    en: 'Nothing can be bought with money at the moment.',
    ru: 'Сейчас покупки за деньги недоступны.',
  },
  // pictures and numbers
  payThis: { en: 'Pay {0}?', ru: 'Заплатить {0}?' },
  payFor: { en: 'Pay {0} for {1}?', ru: 'Заплатить {0} и получить: {1}?' },
  payInstead: { en: 'Not enough {0}. Pay {1} instead?', ru: 'Не хватает {0}. Заплатить {1}?' },
  goneForGood: { en: 'Gone for good:\n• {0}', ru: 'Пропадёт навсегда:\n• {0}' },
  goOnThen: { en: 'Go on?', ru: 'Продолжить?' },
  unsavedResult: { en: 'the result that isn’t saved yet', ru: 'ещё не сохранённый результат' },
  lostTomorrow: { en: 'What you don’t use today is lost.', ru: 'Не потратите сегодня — пропадёт.' },
  stillOnItsWay: { en: 'Your last tap is still on its way ...', ru: 'Прошлое нажатие ещё в пути…' },
  lostTap: {
    en: 'Your last tap was lost with the connection. Please try again.',
    ru: 'Прошлое нажатие пропало вместе со связью. Попробуйте ещё раз.',
  },
  openBox: { en: 'Open', ru: 'Открыть' },
  chosenNow: { en: '✓ Chosen', ru: '✓ Выбрано' },
  chooseFirst: { en: 'Choose first.', ru: 'Сначала выберите.' },
  nobodyHere: { en: 'There is nobody here.', ru: 'Здесь никого нет.' },
  nothingToClaim: { en: 'There is nothing to claim now.', ru: 'Сейчас нечего забрать.' },
  mailNothingToDelete: { en: 'No letter here can go yet.', ru: 'Удалять пока нечего.' },
  mailAllRead: { en: 'You have read them all.', ru: 'Вы всё прочитали.' },
  isNeeded: { en: 'needed', ru: 'требуется' },
  noMoreToday: { en: 'No more today.', ru: 'На сегодня всё.' },
  closedNow: { en: 'Closed just now', ru: 'Сейчас закрыто' },
  emptyList: { en: 'There is nothing here yet.', ru: 'Здесь пока пусто.' },
  noChoice: { en: 'There is nothing else to choose from.', ru: 'Больше выбирать не из чего.' },
  resultReplay: { en: 'Replay', ru: 'Повтор' },
  challengeBoss: { en: 'Fight the boss', ru: 'Бой с боссом' },
  downloadApp: { en: 'Download', ru: 'Скачать' },
  chapterNotDone: {
    en: 'For all tasks of the chapter. Done so far:',
    ru: 'За все задания главы. Выполнено:',
  },
  taskNotDone: { en: 'That task isn’t done yet.', ru: 'Это задание ещё не выполнено.' },
  yoursForGood: { en: 'You have it for good already.', ru: 'Это уже ваше навсегда.' },
  chosenNowClaim: {
    en: 'Chosen. Now claim it.',
    ru: 'Выбрано. Теперь заберите награду.',
  },
  showAll: { en: 'All', ru: 'Все' },
  // a clock and the time follow
  endsIn: { en: 'Ends in {0}', ru: 'Ещё {0}' },
  // how long a button rests
  seconds: { en: '{0}s', ru: '{0} с' },

  // heroes
  godJobs: {
    en: ['Guardian', 'Fighter', 'Archer', 'Mage', 'Healer'],
    ru: ['Страж', 'Боец', 'Стрелок', 'Маг', 'Лекарь'],
  },

  // the idle fight
  officeRanks: { en: 'Ranks', ru: 'Чины' },
  officeStage: { en: 'Pass stage {0}', ru: 'Пройдите этап {0}' },
  sweepTo: { en: 'Sweep to {0}', ru: 'Зачистить до {0}' },
  quickFight: { en: 'Quick fight', ru: 'Быстрый бой' },
  quickFightAbout: {
    en: 'Get at once what your heroes would earn in [color=#8CFF50]{0} minutes[/color].',
    ru: 'Получите сразу всё, что герои добыли бы за [color=#8CFF50]{0} мин[/color]',
  },
  quickFightsLeft: { en: 'Left for today: {0}', ru: 'Осталось на сегодня: {0}' },
  quickFightPrice: {
    en: 'Spend {0} diamonds on a quick fight?',
    ru: 'Потратить {0} {0/алмаз/алмаза/алмазов} на быстрый бой?',
  },
  quickFightFree: { en: 'This quick fight is free. Begin?', ru: 'Этот быстрый бой бесплатный. Начать?' },
  noQuickFights: { en: 'No more quick fights today.', ru: 'На сегодня быстрые бои закончились.' },
  hookBoxEmpty: {
    en: 'The box is still empty.<br/>If you are in a hurry, try a quick fight!',
    ru: 'Сундук пока пуст.<br/>Если спешите, попробуйте быстрый бой!',
  },
  sameLevel: { en: 'Your level', ru: 'Ваш уровень' },

  // the server’s targets
  serverTargetLocked: { en: 'This stage opens later.', ru: 'Этот этап откроется позже.' },

  // items
  itemsOfAll: {
    en: 'You open {0} at once. The amounts are for all of them.',
    ru: 'Открываются сразу {0}, количество указано на все.',
  },
  heroesOfAll: {
    en: 'You open {0} at once, and get {0} of the hero you choose.',
    ru: 'Открываются сразу {0}: выбранный герой придёт {0} {0/раз/раза/раз}.',
  },
  // after some pieces have been put together
  piecesLeft: { en: 'Left: {0}', ru: 'Останется: {0}' },
  hcChooseGod: { en: 'Who shall it be?', ru: 'Кого выберете?' },
  batchSellTip: { en: 'Tick the qualities that you want to sell.', ru: 'Отметьте, какое качество продать.' },
  batchSellQualities: {
    en: ['Plain', 'Good', 'Rare', 'Splendid'],
    ru: ['Простое', 'Хорошее', 'Редкое', 'Отличное'],
  },

  // the main page
  centreFight: { en: 'Fight', ru: 'В бой' },
  nextOffice: { en: 'Next rank', ru: 'Новый чин' },
  perHour: { en: '{0}/h', ru: '{0}/ч' },
  eachMinute: { en: '{0}/M', ru: '{0}/мин' },
  perMinute: { en: 'Per min.', ru: 'В мин.' },
  incomePerMinute: { en: 'Income per minute', ru: 'Доход в минуту' },

  // places in rankings, and among honours
  place: { en: 'NO.{0}', ru: '№ {0}' },
  honourPlace: { en: 'No. {0}', ru: '№ {0}' },

  // tasks
  tasks_title: { en: 'Tasks', ru: 'Задания' },
  tasks_chapter: { en: 'Your story', ru: 'Задания главы' },
  tasks_none: { en: 'Nobody has an errand for you.', ru: 'Поручений для вас нет.' },
} satisfies OwnTexts;
