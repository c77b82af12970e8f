/*
 * Supplies the English and Russian wording around a fight: its controls, the choice of troops,
 * replays and the result. These entries are single strings without lists or word forms, so a
 * translation only has to keep the numbered placeholders. The group is spread into `ownTexts`
 * after the login, common, player and hero texts, and would override a key of theirs. Its prefixes
 * aren't exclusive: `resultReplay` stands in `commonTexts`, so look there as well before adding
 * another `result` key.
 */
import type { OwnTexts } from './ownTexts';

/**
 * Placeholders go by number, not by their order in the sentence, so each language may place them
 * where its grammar wants: `resultShareLoss` opens with the opponent in English and ends with him
 * in Russian. The Russian share texts say «Моя победа» and «Моё поражение» with nouns, since a
 * verb in the past tense would have to show the player's gender. Where there are two values, their
 * order is fixed for both languages: `fightWave` with 2 and 3 gives "Wave 2 of 3", and
 * `fightHallowInfo` takes the name first and the seconds second. Swapping the numbers in one
 * language alone would mix them up there.
 */
export const fightTexts = {
  extraForDamage: { en: 'For all the damage that you dealt', ru: 'За нанесённый урон' },
  extraForTarget: { en: 'For a new best in this dungeon', ru: 'За новый рекорд на этой вылазке' },
  // controls
  leaveWithDamage: { en: 'Leave? Your damage counts.', ru: 'Уйти? Нанесённый урон засчитают.' },
  leaveReplay: {
    en: 'This fight has been decided. Stop watching?',
    ru: 'Этот бой уже решён. Прекратить просмотр?',
  },
  fightAuto: { en: 'Auto', ru: 'Авто' },
  fightCameraLocked: { en: 'The camera turns back by itself.', ru: 'Камера возвращается сама.' },
  fightCameraFree: {
    en: 'The camera stays where you drag it.',
    ru: 'Камера остаётся там, куда вы её повернули.',
  },
  fightHallowInfo: { en: 'Casts {0} every {1} seconds.', ru: 'Применяет «{0}» раз в {1} с.' },

  // the field
  fightWave: { en: 'Wave {0} of {1}', ru: 'Волна {0} из {1}' },
  fightMiss: { en: 'Miss', ru: 'Мимо' },

  // troops
  ladderJoined: { en: 'You are on the ladder now.', ru: 'Теперь вы на лестнице.' },
  troopHoldTip: { en: 'Hold a hero to learn more.', ru: 'Удерживайте героя, чтобы узнать больше.' },
  troopNoBorrowed: {
    en: 'Here you fight without borrowed heroes.',
    ru: 'Здесь сражаются без одолженных героев.',
  },
  troopNotSent: {
    en: 'The connection broke before your heroes could set out. Please try again.',
    ru: 'Связь прервалась, и герои не успели выступить. Попробуйте ещё раз.',
  },
  troopFallen: { en: 'This hero has fallen.', ru: 'Этот герой пал.' },
  troopNoGods: { en: 'No hero fits here.', ru: 'Подходящих героев нет.' },
  troopTrialGod: { en: 'Trial', ru: 'Проба' },
  troopReset: { en: 'Clear all', ru: 'Убрать всех' },
  troopCallFriends: { en: 'Call friends', ru: 'Позвать друзей' },
  troopSavePreset: { en: 'Save', ru: 'Сохранить' },
  troopNoPresets: { en: 'You have no presets yet.', ru: 'Шаблонов пока нет.' },
  troopToTop: { en: 'To the top', ru: 'Наверх' },
  troopDelete: { en: 'Delete', ru: 'Удалить' },
  troopRename: { en: 'Rename', ru: 'Назвать' },

  // replays
  recordMissing: {
    en: "The replay of this fight can't be loaded.",
    ru: 'Не удалось загрузить запись этого боя.',
  },
  roundBanner: { en: 'Round {0}', ru: 'Раунд {0}' },

  // results
  resultVictory: { en: 'Victory', ru: 'Победа' },
  resultDefeat: { en: 'Defeat', ru: 'Поражение' },
  resultFinish: { en: 'Fight over', ru: 'Бой окончен' },
  resultNextIn: { en: 'Next in {0}', ru: 'Дальше: {0}' },
  resultMvp: { en: 'Best hero', ru: 'Лучший герой' },
  resultShareWin: {
    en: 'I have beaten {0} in a friendly fight!',
    ru: 'Моя победа в дружеском бою: соперник {0}!',
  },
  resultShareLoss: {
    en: '{0} has beaten me in a friendly fight.',
    ru: 'Моё поражение в дружеском бою: соперник {0}.',
  },
  resultShared: { en: 'Told in the chat.', ru: 'Отправлено в чат.' },
  resultSharedBefore: { en: 'They have heard of it already.', ru: 'Там об этом уже знают.' },
  resultThen: { en: 'Won back then', ru: 'Получено тогда' },
  resultRank: { en: 'Rank', ru: 'Место' },
  resultPoints: { en: 'Points', ru: 'Очки' },
  resultRound: { en: 'Fight {0}', ru: 'Бой {0}' },
  resultDevilFallen: {
    en: 'The devil has fallen. Your share waits where you found him.',
    ru: 'Демон повержен. Ваша награда ждёт на странице демонов.',
  },
  resultDealt: { en: 'Damage dealt', ru: 'Нанесено' },
  resultTaken: { en: 'Damage taken', ru: 'Получено' },
  resultHealed: { en: 'Healing done', ru: 'Вылечено' },
  resultDetails: { en: 'Details', ru: 'Подробнее' },
  passRewards: { en: 'Stage rewards', ru: 'Награды этапов' },

  // the road
  fightNotCounted: { en: 'This fight couldn’t be counted.', ru: 'Этот бой не удалось засчитать.' },
} satisfies OwnTexts;
