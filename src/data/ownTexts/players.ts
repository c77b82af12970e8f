/*
 * Holds the English and Russian wording for what concerns players themselves and their dealings
 * with others: chat, guild, adverts, communities, a player's card, rankings and settings. Like any
 * plain table it keeps no state and needs no order of calls; a text is picked by key and language,
 * and its numbered places wait for values. Some texts also agree with a count by listing word
 * forms inside a place. The labels of the settings are the exception to one key for one text: they
 * form a single list in which the position alone tells what a label belongs to, so there the order
 * matters as much as the words.
 */
import type { OwnTexts } from './ownTexts';

/**
 * The 20 parts of settingsLabels are known by index, the same in both languages: 16 is "On" and
 * "Да", 17 is "Off" and "Нет". Taking out "Sound" at 5 would move "Off" to 16 and mislabel all
 * that follows, so change parts in place, in both lists. In guildPacketShares the Russian forms
 * follow "на", hence "на 1 участника", but "на 2 участников" and "на 5 участников"; the third
 * repeats the second on purpose. Waits such as guildHelpWait name no unit, so {0} must bring its
 * own: "5 min" gives "You may ask again in 5 min."
 */
export const playerTexts = {
  // the chat
  chatNotice: { en: 'Town crier', ru: 'Глашатай' },
  chatReadOnly: { en: 'Only the town crier speaks here.', ru: 'Здесь говорит только глашатай.' },
  chatWait: { en: 'Please wait a little: {0}', ru: 'Подождите немного: {0}' },
  chatHowPrivate: {
    en: "Tap somebody's face to write to them.",
    ru: 'Коснитесь портрета игрока, чтобы написать ему.',
  },
  chatSameWords: { en: 'This needs no translation.', ru: 'Здесь нечего переводить.' },
  chatNoTranslation: { en: 'That could not be translated.', ru: 'Перевести не удалось.' },

  // the guild
  guildRename: { en: 'Rename', ru: 'Название' },
  guildHelperGone: {
    en: '{0} has gone home. There is an empty place in your troops: {1}.',
    ru: '{0} больше не с вами. Освободилось место в отрядах: {1}.',
  },
  guildTalk: { en: 'Chat', ru: 'Чат' },
  guildGreet: { en: 'Welcome!', ru: 'Привет!' },
  guildGrab: { en: 'Tap to open', ru: 'Коснитесь, чтобы открыть' },
  guildPacketShares: {
    en: 'shared by {0} {0/member/members}',
    ru: 'на {0} {0/участника/участников/участников}',
  },
  guildPacketExpired: { en: 'Expired', ru: 'Срок истёк' },
  guildGrabbed: { en: 'Who got how much?', ru: 'Кому сколько?' },
  guildTributeChoice: { en: 'Choose {0} of {1}.', ru: 'Выберите {0} из {1}.' },
  guildTributeWaits: { en: 'Tomorrow', ru: 'Завтра' },
  guildTributesPaid: {
    en: 'You have paid {0} {0/tribute/tributes} today. This one must wait until tomorrow.',
    ru: 'Сегодня вы уже внесли дань: {0}. Эту можно внести завтра.',
  },
  guildHelpWait: { en: 'You may ask again in {0}.', ru: 'Снова попросить можно через {0}.' },
  guildGiveWait: { en: 'You may give again in {0}.', ru: 'Снова дать можно через {0}.' },
  givesHeroAway: {
    en: 'What stays with you makes one hero fewer. Give the pieces anyway?',
    ru: 'Оставшихся осколков хватит на одного героя меньше. Всё равно отдать?',
  },
  guildOffered: { en: 'Heroes that the members lend', ru: 'Герои участников' },
  guildBorrowed: { en: 'Your helper', ru: 'Ваш помощник' },
  guildHelperFights: {
    en: '{0} {0/fight/fights} in each mode',
    ru: 'В каждом режиме — {0} {0/бой/боя/боёв}',
  },
  guildNoHelper: {
    en: 'Choose a hero below and ask the owner.',
    ru: 'Выберите героя ниже и попросите его у хозяина.',
  },

  // apps, adverts, communities
  copyText: { en: 'Copy', ru: 'Копировать' },
  pasteText: { en: 'Paste', ru: 'Вставить' },
  adRewards: {
    en: 'Each advert brings a turn of the capsule machine, and:',
    ru: 'Каждая реклама даёт оборот автомата и ещё:',
  },
  adTaskRewards: {
    en: 'Watch {0} adverts for all of this',
    ru: 'Посмотрите {0} {0/ролик/ролика/роликов} и получите всё это',
  },
  adWatch: { en: 'Watch an advert', ru: 'Смотреть рекламу' },
  adsLeft: { en: 'Adverts left: {0}/{1}', ru: 'Осталось роликов: {0}/{1}' },
  adsAgainIn: { en: 'New adverts in {0}', ru: 'Новая реклама через {0}' },
  adNotWatched: { en: 'The advert was not watched to its end.', ru: 'Реклама не досмотрена.' },
  aboutApp: {
    en: 'The app starts faster, and a gift waits in it!',
    ru: 'Приложение быстрее, и в нём ждёт подарок!',
  },
  aboutVipLine: {
    en: 'Our VIP players have a line of their own. Tap the address to copy it.',
    ru: 'У наших VIP своя линия. Коснитесь адреса, чтобы скопировать его.',
  },
  aboutAuthorizing: {
    en: 'Let the game see your name and picture, and take a gift.',
    ru: 'Разрешите игре видеть ваше имя и фото и получите подарок.',
  },
  aboutBigPlayers: {
    en: "A gift for coming by the big players' programme.",
    ru: 'Подарок за вход через программу для почётных игроков.',
  },
  aboutDiscord: {
    en: 'Meet other players, and those who make the game.',
    ru: 'Встретьте других игроков и создателей игры.',
  },
  aboutPublicAccount: {
    en: 'Follow our public account for news and gift codes.',
    ru: 'Подпишитесь на наш канал: там новости и промокоды.',
  },
  aboutVipService: {
    en: 'You have a helper of your own now, for every question.',
    ru: 'Теперь у вас есть личный помощник по всем вопросам.',
  },

  // a player’s card
  cardApplied: { en: 'You have asked to be friends.', ru: 'Заявка в друзья отправлена.' },
  cardBlocked: {
    en: 'You will hear no more of this player.',
    ru: 'Сообщений этого игрока вы больше не увидите.',
  },
  cardHandOver: { en: 'Let {0} lead the guild in your place?', ru: 'Передать гильдию игроку {0}?' },
  cardExpel: { en: 'Expel {0} from the guild?', ru: 'Исключить игрока {0} из гильдии?' },
  complaintLost: {
    en: 'The report did not arrive. Please try again.',
    ru: 'Жалоба не дошла. Попробуйте ещё раз.',
  },

  // rankings
  rankFloor: { en: 'Floor {0}', ru: 'Этаж {0}' },

  // settings
  languageLater: {
    en: 'The game speaks it from the next start on.',
    ru: 'Игра заговорит на нём при следующем запуске.',
  },
  changeName: { en: 'New name', ru: 'Новое имя' },
  fanGroup: { en: 'Fans', ru: 'Фанаты' },
  settingsLabels: {
    en: [
      'ID',
      'Guild',
      'Change account',
      'Help',
      'No guild',
      'Sound',
      'Movement',
      'Notices',
      'Language',
      'Music',
      'Effects',
      'Save battery',
      'Smooth',
      '',
      '',
      'Heavy blows shake the screen',
      'On',
      'Off',
      'Moving background',
      'Help',
    ],
    ru: [
      'ID',
      'Гильдия',
      'Аккаунт',
      'Помощь',
      'Нет',
      'Звук',
      'Анимация',
      'Уведомления',
      'Язык',
      'Музыка',
      'Эффекты',
      'Экономно',
      'Плавно',
      '',
      '',
      'Тряска экрана',
      'Да',
      'Нет',
      'Подвижный фон',
      'Помощь',
    ],
  },
  changeAccount: {
    en: 'Leave the game and log in with another account?',
    ru: 'Выйти из игры и войти в другой аккаунт?',
  },
  returnLoan: {
    en: 'Send {0} home? To borrow this hero again, you would have to apply anew.',
    ru: 'Вернуть героя ({0})? Чтобы одолжить его снова, понадобится новая заявка.',
  },
  copyId: { en: 'Copy ID', ru: 'Копировать' },
  idCopied: { en: 'Copied.', ru: 'Скопировано.' },
  showOwnVip: { en: 'Show it', ru: 'Показывать' },
} satisfies OwnTexts;
