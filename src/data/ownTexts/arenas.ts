/*
 * Supplies the English and Russian wording for the arenas, the wars, the battle of islands and the
 * statues: captions, button labels, refusals and questions. It is plain data: an entry pairs `en`
 * with `ru`, and `index.ts` spreads the object into `ownTexts`, where all groups meet. If two
 * groups there share a key, the one spread later wins; this group comes after all the others but
 * `offerTexts`, so a reused name would replace a text of an earlier group. Prefixes such as
 * `royale`, `gvg` and `peak` help to keep the names apart.
 */
import type { OwnTexts } from './ownTexts';

/**
 * In a list the position carries the meaning, so both languages need the same length and order:
 * `arenaModes` has nine names in each, and `hallWeekDays` starts with Sunday as `Date.getDay()`
 * does, so index 3 is "Wed." and «Ср». A number in braces marks the place of a value, and
 * `{1/звезды/звёзд/звёзд}` offers word forms to go with value 1: 1 звезды, 2 звёзд, 5 звёзд, the
 * case that «не меньше» demands. `gvgFull` does so with value 0: «не больше 3 отрядов». The price
 * in `statueCost` is part of the text: 4 gives "Tickets: 4/1".
 */
export const arenaTexts = {
  campNextWar: { en: 'Next war in', ru: 'До новой войны' },
  campRested: { en: 'Your heroes have all their energy.', ru: 'Герои полны сил.' },

  // the arena
  honourShop: { en: 'Shop', ru: 'Лавка' },
  arenaBoxTaken: { en: 'This chest is empty already.', ru: 'Этот сундук уже пуст.' },
  arenaChallenge: { en: 'Challenge', ru: 'Вызвать' },
  arenaOpponents: { en: 'Opponents', ru: 'Соперники' },
  arenaOwnPlace: { en: 'Rank: {0}   Points: {1}', ru: 'Место: {0}   Очки: {1}' },

  // the hall of arenas
  arenaModes: {
    en: [
      'Arena',
      'Statues',
      'Cross arena',
      'Peak arena',
      'War of camps',
      'Guild war',
      'Ladder',
      'Masters',
      'Battle of islands',
    ],
    ru: [
      'Арена',
      'Статуи',
      'Арена миров',
      'Арена вершины',
      'Война лагерей',
      'Война гильдий',
      'Лестница',
      'Мастера',
      'Битва островов',
    ],
  },
  hallWeekDays: {
    en: ['Sun.', 'Mon.', 'Tue.', 'Wed.', 'Thu.', 'Fri.', 'Sat.'],
    ru: ['Вс', 'Пн', 'Вт', 'Ср', 'Чт', 'Пт', 'Сб'],
  },

  // the battle of islands
  royaleTooLate: { en: 'It is too late for that.', ru: 'Уже слишком поздно.' },
  royaleRecall: { en: 'Recall', ru: 'Отозвать' },
  royaleUndefended: { en: 'Nobody defends your castle.', ru: 'Ваш замок никто не обороняет.' },
  royaleDetails: { en: 'Details', ru: 'Подробнее' },
  royaleNoFight: {
    en: 'Nobody defended the castle, so there was no fight.',
    ru: 'Замок никто не оборонял, боя не было.',
  },
  royaleWon: { en: 'Won', ru: 'Победа' },
  royaleLost: { en: 'Lost', ru: 'Поражение' },
  royaleReplay: { en: 'Watch the fight', ru: 'Смотреть бой' },
  royaleNoAnswers: {
    en: 'The answers could not be loaded. Try again later.',
    ru: 'Не удалось загрузить ответы. Попробуйте позже.',
  },
  royaleColumns: { en: ['Wins', 'Razed', 'Crystal'], ru: ['Победы', 'Взято', 'Добыча'] },
  royalePlace: { en: '({0}, {1})', ru: '({0}, {1})' },
  royaleCastlesLeft: { en: 'Castles left: {0}', ru: 'Осталось замков: {0}' },
  royaleSides: { en: 'Castles {0}  Guilds {1}', ru: 'Замки {0} Гильдии {1}' },
  royaleStage: { en: 'Stage {0}', ru: 'Этап {0}' },
  royaleSoon: { en: 'Begins in', ru: 'До начала' },
  royaleGained: { en: 'Gained: {0}', ru: 'Получено: {0}' },
  royaleJoin: {
    en: 'Tap a free place in the outer ring to found your castle.',
    ru: 'Коснитесь места во внешнем кольце, чтобы построить замок.',
  },
  royaleTimeToFound: { en: 'Found your castle! Time left: {0}', ru: 'Постройте замок! Осталось: {0}' },
  royaleStormThere: {
    en: 'The storm will soon reach that place too.',
    ru: 'Буря скоро дойдёт и туда.',
  },
  royaleSetTroops: {
    en: 'Your castle stands! Arrange your troops now?',
    ru: 'Замок построен! Расставить отряды?',
  },
  royaleMine: { en: 'Crystal mine, level {0}', ru: 'Шахта кристаллов, ур. {0}' },
  royaleRogues: { en: 'Rogue camp', ru: 'Лагерь разбойников' },
  royaleCastle: { en: 'Castle', ru: 'Замок' },
  royaleMap: { en: 'Map of the battle', ru: 'Карта битвы' },
  royaleGo: { en: 'Go there', ru: 'Перейти' },
  royaleLegend: {
    en: ['Your castle', 'Your troops', 'Allies'],
    ru: ['Ваш замок', 'Ваши отряды', 'Союзники'],
  },
  royaleRewards: { en: 'Rewards of a season', ru: 'Награды сезона' },
  royaleRewardOf: { en: ['Lords', 'Guilds'], ru: ['Лорды', 'Гильдии'] },
  royaleTeamStates: {
    en: ['Idle', 'Defending', 'Marching', 'Mining', 'Helping', 'Fighting'],
    ru: ['Свободен', 'В обороне', 'В пути', 'Добывает', 'Помогает', 'В бою'],
  },
  royaleLobbyMenu: { en: ['Ranks', 'Rewards', 'Shop', 'FAQ'], ru: ['Места', 'Награды', 'Лавка', 'Вопросы'] },
  royaleMapMenu: {
    en: ['Situation', 'Records', 'Gains', 'Ranks', 'Rewards'],
    ru: ['Сводка', 'Бои', 'Усиления', 'Места', 'Награды'],
  },

  // the war of camps
  campButtons: {
    en: ['Ranking', 'Rewards', 'Journal', 'Shop', 'Guard’s pay'],
    ru: ['Рейтинг', 'Награды', 'Летопись', 'Лавка', 'Жалованье'],
  },
  campBoxEmpty: { en: 'Stationed troops fill this box.', ru: 'Этот сундук наполняют отряды в гарнизонах.' },

  // the cross arena
  crossColumn: {
    en: ['Winners', 'Rewards', 'Ranking', 'Shop', 'Reports'],
    ru: ['Лучшие', 'Награды', 'Рейтинг', 'Лавка', 'Записи'],
  },
  crossPlace: { en: 'Place', ru: 'Место' },
  crossScorePlace: { en: 'By score: {0}', ru: 'По очкам: {0}' },
  crossFightsLeft: { en: 'Free fights: {0}  Tickets: {1}', ru: 'Боёв: {0}  Билетов: {1}' },

  // the guild war
  gvgDetails: { en: 'Details', ru: 'Подробнее' },
  gvgSend: { en: 'Send in', ru: 'В бой' },
  gvgWithdraw: { en: 'Withdraw', ru: 'Отозвать' },
  gvgHide: { en: 'Hide', ru: 'Скрыть' },
  gvgReveal: { en: 'Reveal', ru: 'Показать' },
  gvgMove: { en: 'Move', ru: 'Сдвинуть' },
  gvgEdit: { en: 'Change', ru: 'Изменить' },
  gvgFull: { en: 'At most {0} troops fight.', ru: 'Сражается не больше {0} {0/отряда/отрядов/отрядов}.' },
  gvgSignUpOpens: { en: 'Sign-up opens: {0}.', ru: 'Приём заявок начнётся: {0}.' },
  gvgSignedUp: { en: 'Your guild has signed up.', ru: 'Гильдия подала заявку.' },
  gvgStageEnds: { en: 'This stage ends in {0}', ru: 'До конца этапа: {0}' },
  gvgNoOpponent: { en: 'No opponent yet', ru: 'Соперника пока нет' },

  // the peak arena
  peakStages: { en: ['Preparing', 'Betting', 'Fighting'], ru: ['Подготовка', 'Ставки', 'Бои'] },
  peakTags: { en: ['Guess', 'Groups', 'Finals', 'Mine'], ru: ['Ставки', 'Группы', 'Финалы', 'Ваши'] },
  peakHallButtons: { en: ['Ranking', 'Rewards', 'Shop'], ru: ['Рейтинг', 'Награды', 'Лавка'] },
  peakOverview: { en: 'Overview', ru: 'Обзор' },
  peakReport: { en: 'Details', ru: 'Подробнее' },
  peakWatch: { en: 'Watch', ru: 'Смотреть' },
  peakFighting: { en: 'Live', ru: 'Идёт бой' },
  peakNoMatches: { en: 'You have no matches in this season.', ru: 'В этом сезоне у вас нет матчей.' },
  peakWatching: { en: 'You are watching', ru: 'Вы зритель' },
  peakOut: { en: 'You are out', ru: 'Вы выбыли' },
  peakIn: { en: 'You are still in', ru: 'Вы в игре' },
  peakTroop: { en: 'Troop {0}', ru: 'Отряд {0}' },
  peakHide: { en: 'Hidden', ru: 'Скрыт' },
  peakEdit: { en: 'Change', ru: 'Изменить' },
  peakTroopRules: {
    en: 'Every hero fights at level {0} in standard gear, and needs {1} stars.',
    ru: 'Все герои бьются на уровне {0} в обычном снаряжении. Нужно не меньше {1} {1/звезды/звёзд/звёзд}.',
  },

  // statues
  statueTitle: { en: 'Statues', ru: 'Статуи' },
  statueChallenge: { en: 'Challenge', ru: 'Бросить вызов' },
  statueBonuses: { en: 'The title gives', ru: 'Титул даёт' },
  statueBonusesHold: {
    en: 'All your heroes have this in fights while you hold the statue.',
    ru: 'Действует в бою на всех героев, пока статуя ваша.',
  },
  statueGuardedBy: { en: 'You fight the guardian: {0}', ru: 'Ваш противник — страж: {0}' },
  statueCost: { en: 'Tickets: {0}/1', ru: 'Билеты: {0}/1' },
  statueWait: { en: 'Rest', ru: 'Отдых' },
  statueTooSoon: { en: 'Your heroes rest for another {0}.', ru: 'Героям отдыхать ещё {0}.' },
  statueLeaving: {
    en: 'You hold {0}. If you win here, you leave it. Go on?',
    ru: 'Сейчас вы держите статую «{0}». После победы здесь вы её оставите. Продолжить?',
  },
  statueTicketsForSale: { en: 'Tickets for sale today: {0}', ru: 'Сегодня можно купить билетов: {0}' },
  statueSoldOut: { en: 'No more tickets today.', ru: 'На сегодня билеты закончились.' },
} satisfies OwnTexts;
