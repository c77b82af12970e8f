/*
 * Holds the game's own wording for paid cards, draws, login gifts, funds, summons and purchases,
 * in English and Russian. It is plain data without logic: an entry is found by its key, then by
 * language, and its text may carry numbered places such as {0} for values put in later. The
 * numbers tie a text to its arguments, so both languages must mean the same value by the same
 * number, while each may put them in its own order. The table is checked against the shared shape
 * when it compiles, and the import is of a type alone, so it brings in nothing at run time.
 */
import type { OwnTexts } from './ownTexts';

export const offerTexts = {
  // cards that pay day by day
  vipNeeds: { en: 'Top up {0} to reach VIP\u00a0{1}', ru: 'До VIP\u00a0{1} осталось купить {0}' },
  cardDaily: { en: '{0} a day', ru: '{0} в день' },
  cardTerm: { en: '{0}: {1} days, from tomorrow', ru: '{0}: {1} {1/день/дня/дней}, старт завтра' },
  cardBought: {
    en: '{0}: it runs for {1} days, and brings you {2} diamonds each morning, from tomorrow on.',
    ru: '{0}: срок {1} {1/день/дня/дней}. С завтрашнего дня вы каждое утро получаете {2} {2/алмаз/алмаза/алмазов}.',
  },

  // draws
  drawShown: {
    en: '{0/This hero/These heroes} {1}%, others {2}%, goods {3}%',
    ru: '{0/Этот герой/Эти герои/Эти герои} {1}%, другие {2}%, вещи {3}%',
  },
  drawHeroes: { en: 'Heroes {0}%, goods {1}%', ru: 'Герои {0}%, вещи {1}%' },
  skinIsWorn: { en: '{0} will have to take it off.', ru: 'Облик придётся снять с героя: {0}.' },
  wheelIsTurning: { en: 'The wheel is still turning.', ru: 'Колесо ещё крутится.' },
  limitDrawChoose: {
    en: 'Choose the hero whom the comet brings',
    ru: 'Выберите героя, которого принесёт комета',
  },
  limitDrawNobody: { en: 'Who is it to be?', ru: 'Кого выберете?' },
  ladderGoal: { en: 'Goal', ru: 'Цель' },
  ladderPack: { en: 'Pack', ru: 'Набор' },

  // the seven days’ logins
  sevenLoginFree: { en: 'For coming', ru: 'За вход' },
  sevenLoginPaid: { en: 'Extra gifts', ru: 'Особые дары' },

  // boards
  diceSource: { en: 'You get dice under “{0}”.', ru: 'Кубики ждут в разделе «{0}».' },
  activityOver: { en: 'This event is over.', ru: 'Событие закончилось.' },
  ladderStageLocked: { en: 'Pass the stage before it first.', ru: 'Сначала пройдите предыдущий этап.' },

  // cards and funds
  subscriptionSettings: { en: 'Settings', ru: 'Настройки' },
  gloryAbout: {
    en: 'Buy the card, and claim a gift on each of seven days.',
    ru: 'Купите карту и забирайте дары семь дней подряд.',
  },
  fundAbout: {
    en: 'Pay once, and claim more diamonds every day.',
    ru: 'Заплатите один раз и забирайте всё больше алмазов.',
  },
  fundPreview: { en: 'All rewards', ru: 'Все награды' },
  investNormal: {
    en: 'Invest once, and claim diamonds as your level rises.',
    ru: 'Вложите один раз и забирайте алмазы с ростом уровня.',
  },
  investHigh: {
    en: 'The high plan: twice the diamonds, at high levels.',
    ru: 'Большой вклад: вдвое больше алмазов на высоких уровнях.',
  },
  investLevel: { en: 'Level {0}', ru: 'Уровень {0}' },

  // the summon of elements
  elementOdds: { en: 'The chances of each draw.', ru: 'Шансы каждого призыва.' },
  elementRaised: { en: 'Raised for now: {0}', ru: 'Сейчас повышены: {0}' },
  elementDouble: { en: 'Double chances: {0}', ru: 'Двойные шансы: {0}' },

  // rewards for being online
  onlineSeries: { en: 'Time gifts', ru: 'Дары времени' },
  onlineCounter: { en: 'Hourglass', ru: 'Песочные часы' },
  onlineDaily: { en: 'A day online', ru: 'День в игре' },
  onlineMore: { en: 'Upgraded', ru: 'Улучшенный' },
  signMakeUp: {
    en: 'Make up for this day for {0} diamonds?',
    ru: 'Отметить этот день за {0} {0/алмаз/алмаза/алмазов}?',
  },
  signNextDay: { en: 'The next day begins in', ru: 'До нового дня' },

  // the summon
  summonOne: { en: 'Summon ×1', ru: 'Призыв ×1' },
  summonTen: { en: 'Summon ×10', ru: 'Призыв ×10' },
  summonPower: {
    en: 'Summon power: a full bar calls a legend',
    ru: 'Сила призыва: полная шкала призовёт легенду',
  },
  summonScore: { en: 'Summon score', ru: 'Очки призыва' },
  summonDoubled: { en: 'Double chance of five stars for {0}', ru: 'Двойной шанс на 5 звёзд: {0}' },

  // the treasure hunt
  huntWon: { en: '{0} has won {1}', ru: '{0} получает: {1}' },
  huntLuck: { en: 'Luck', ru: 'Удача' },
  huntBox: { en: 'Opens at {0} luck.', ru: 'Откроется при удаче {0}.' },

  // purchases
  purchaseDone: { en: '“{0}” is yours. Thank you!', ru: 'Теперь у вас есть «{0}». Спасибо!' },
  paymentArrived: {
    en: 'Your payment has arrived, and what you have paid for is yours. Thank you!',
    ru: 'Платёж получен: всё, что вы купили, теперь ваше. Спасибо!',
  },
  blueVipOpen: { en: 'Become a member', ru: 'Вступить' },
  blueVipContinue: { en: 'Renew', ru: 'Продлить' },
  firstPayment: { en: 'Gifts for any purchase', ru: 'Подарки за любую покупку' },
  starterPack: { en: 'Starter pack', ru: 'Набор новичка' },
  timedPacks: { en: 'Rare offers', ru: 'Редкие наборы' },
} satisfies OwnTexts;
