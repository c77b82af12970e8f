/*
 * Holds the English and Russian wording for the places where players fight and gather: dungeons,
 * the guild's boss, the mine, the run, the maze, the voyage and others. Most entries are single
 * texts for titles, buttons, refusals and questions, some with numbered places for values, and a
 * few are lists whose parts are told apart by position. Nothing here fills the places or picks a
 * language; the table only offers both versions under one key. Because a key is the sole link
 * between an entry and its use, renaming one means changing its users too, while the wording can
 * change freely as long as the numbered places keep their meaning.
 */
import type { OwnTexts } from './ownTexts';

/**
 * `satisfies` checks the entries yet keeps the exact keys in the table's type, so a misspelt key
 * fails to compile where it is used. An entry needs both languages, and both must be texts or both
 * lists; the lengths of two lists are not compared, so keep them equal by hand. In dgaMoraSides,
 * part 0 is the player and part 1 the rival, in either language. A slash outside the braces is
 * printed: dgaBosses with 2 and 5 gives "Bosses: 2/5". In copyBuyEntry, {0}{1} touch, so a space
 * between the two values has to come with one of them.
 */
export const placeTexts = {
  // the pantheon
  pantheonFull: { en: 'All seats are open.', ru: 'Все места уже открыты.' },

  // the abyss
  abyssBuffs: { en: 'Buffs', ru: 'Чары' },
  abyssFirst: { en: 'First', ru: 'Первая' },
  abyssPassPower: { en: 'Power {0}', ru: 'Мощь {0}' },
  abyssClosedToday: { en: 'Closed today', ru: 'Сегодня закрыто' },

  // the dungeon
  dgaTroop: { en: 'Dungeon troop', ru: 'Отряд подземелья' },
  dgaNoLeader: {
    en: 'A borrowed hero can’t lead the troop. Choose one of your own as well.',
    ru: 'Чужой герой не может вести отряд. Возьмите и своего.',
  },
  dgaBosses: { en: 'Bosses: {0}/{1}', ru: 'Боссы: {0}/{1}' },
  dgaShop: { en: 'Shop', ru: 'Лавка' },
  dgaMora: { en: 'Stone, scissors, paper', ru: 'Камень, ножницы, бумага' },
  dgaMoraSides: { en: ['You', 'Your rival'], ru: ['Вы', 'Соперник'] },
  dgaTasks: { en: 'Bounties', ru: 'Награды' },

  // the adventure
  advChapter: { en: 'Chapter', ru: 'Глава' },
  advComplete: { en: 'All explored!', ru: 'Всё найдено!' },
  advExplored: { en: 'Explored: {0}%', ru: 'Пройдено: {0}%' },
  advTotems: { en: 'Totems', ru: 'Тотемы' },
  advNoSouls: { en: 'You hold no soul cards yet.', ru: 'У вас пока нет карт душ.' },
  advSoulTip: { en: 'Tap a card to learn more.', ru: 'Коснитесь карты, чтобы узнать больше.' },

  // the guild’s boss
  guildBossAskOfficer: {
    en: 'Ask the leader or a deputy to open the lair.',
    ru: 'Попросите главу или заместителя открыть логово.',
  },
  guildBossRests: {
    en: 'The boss rests until the next season.',
    ru: 'Босс отдыхает до нового сезона.',
  },
  guildBossWait: { en: 'You can fight it again in {0}.', ru: 'Новый бой через {0}.' },
  guildBossActivity: { en: 'Activity: {0} / {1}', ru: 'Активность: {0} / {1}' },

  // the daily dungeon
  dailyCopyTitle: { en: 'Daily dungeon', ru: 'Вылазка дня' },
  // also in the star maze
  copyBuyEntry: {
    en: 'No entry is left. Buy one for {0}{1}?',
    ru: 'Попыток не осталось. Купить ещё одну за {0}{1}?',
  },

  // devils
  devilChoose: { en: 'Choose', ru: 'Выбрать' },
  devilTakeBack: { en: 'Take back', ru: 'Снять выбор' },
  devilEvent: { en: 'Event', ru: 'Событие' },
  devilNew: { en: 'New', ru: 'Новый' },
  devilNone: { en: 'No devil is about. Rub the lamp!', ru: 'Демонов нет. Потрите лампу!' },
  devilNotChosen: {
    en: 'You have chosen no devil under "Your wish". Any other leaves no pieces of a hero. Make a wish all the same?',
    ru: 'Вы не выбрали демона в «Вашем желании». За случайного не дадут осколков героя. Всё равно загадать?',
  },
  devilNoneOfFriends: { en: 'Your friends have no devils now.', ru: 'У друзей сейчас нет демонов.' },
  devilPool: { en: 'Killer pool', ru: 'Охота' },

  // the mine
  mineHarvestAll: { en: 'Harvest all', ru: 'Собрать всё' },
  mineFinishOne: { en: 'Finish the digging at once for {0}?', ru: 'Закончить работу сразу за {0}?' },
  mineTalk: {
    en: ['Is a mine full? Tap it!', "Don't wait: thieves are about.", 'The legion loves our ore.'],
    ru: ['Шахта полна? Коснитесь её!', 'Не ждите: кругом воры.', 'Легион любит нашу руду.'],
  },
  mineNoHarvests: {
    en: 'No harvests are left today. You can buy more.',
    ru: 'Сборов не осталось. Можно купить ещё.',
  },
  mineNoLoot: { en: 'You can take nothing here now.', ru: 'Сейчас здесь нечего взять.' },
  mineUpgrade: { en: 'Upgrade', ru: 'Улучшить' },
  mineFinishAll: { en: 'Finish all', ru: 'Ускорить всё' },
  minePayBack: { en: 'Pay back', ru: 'Отомстить' },

  // the run
  runnerChapters: { en: 'Chapters passed: {0}/{1}', ru: 'Пройдено глав: {0}/{1}' },
  runnerStageOfChapter: { en: 'Chapter {0}, stage {1}', ru: 'Глава {0}, этап {1}' },
  runnerStage: { en: 'Stage {0}', ru: 'Этап {0}' },
  runnerDifficulty: { en: 'Foes ×{0}', ru: 'Враги ×{0}' },
  runnerOpen: { en: 'The road is open.', ru: 'Дорога открыта.' },
  runnerPassed: { en: 'Passed. You may run it again.', ru: 'Пройден. Можно пробежать снова.' },
  runnerLocked: { en: 'Pass the stage before it first.', ru: 'Сначала пройдите предыдущий этап.' },
  runnerNeedsCampaign: { en: 'Get further in the campaign first.', ru: 'Сначала продвиньтесь в походе.' },
  runnerRun: { en: 'Run', ru: 'Бежать' },
  runnerTapToStart: { en: 'Tap to start', ru: 'Коснитесь' },
  runnerDrag: { en: 'Drag to choose your way', ru: 'Ведите отряд пальцем' },
  runnerBoss: { en: 'Gatekeeper: {0}', ru: 'Привратник: {0}' },
  runnerNext: { en: 'Next stage', ru: 'Дальше' },
  runnerExit: { en: 'Leave the game', ru: 'Выйти из игры' },

  // the altar
  altarExchange: { en: 'Exchange', ru: 'Обмен' },
  altarHelp: { en: 'Tap to help', ru: 'Помочь' },
  altarNoHelp: { en: 'All is done', ru: 'Всё сделано' },

  // the soul ferry
  ferry_refresh: { en: 'Other ships', ru: 'Другие' },
  ferry_robbed: {
    en: 'There is nothing left to grab on this ship.',
    ru: 'На этом корабле больше нечего брать.',
  },

  // the star maze
  mazeDifficulty: { en: 'Difficulty', ru: 'Сложность' },
  mazeAbout: {
    en: 'Walk from star to star and find the Warden. Wounds stay until the maze ends.',
    ru: 'Идите от звезды к звезде и найдите Хранителя. Раны остаются до конца лабиринта.',
  },
  mazeBlocked: { en: 'The way is blocked!', ru: 'Путь перекрыт!' },
  mazeAskGiveUp: { en: 'Give up this maze? The entry is lost.', ru: 'Покинуть лабиринт? Попытка пропадёт.' },
  mazeBlessing: { en: 'A blessing', ru: 'Дар' },
  mazeCurse: { en: 'A curse', ru: 'Проклятие' },
  mazeGiveUp: { en: 'Give up', ru: 'Сдаться' },
  mazeOpenEveryDay: { en: 'Open every day', ru: 'Вход каждый день' },

  dungeonItemsLost: {
    en: 'What you don’t use is lost when the dungeon begins anew.',
    ru: 'Что не потратите, пропадёт, когда подземелье начнётся заново.',
  },

  // the twelve stars
  starsAllWell: { en: 'All your heroes are unhurt.', ru: 'Все герои и так невредимы.' },

  // transcending
  transcendStars: { en: 'Stars', ru: 'Звёзды' },
  transcendFirstWin: { en: 'For the first win', ru: 'За первую победу' },
  transcendStage: { en: 'Stage {0}', ru: 'Этап {0}' },
  transcendFight: { en: 'To battle', ru: 'В бой' },

  // the voyage
  voyageNoReports: { en: 'The sea has been calm.', ru: 'На море было тихо.' },
  voyageReplay: { en: 'Replay', ru: 'Повтор' },
  voyageRevenge: { en: 'Revenge', ru: 'Месть' },
  voyageAvenged: { en: 'Avenged', ru: 'Отомщён' },
} satisfies OwnTexts;
