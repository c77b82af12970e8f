/*
 * Supplies the English and Russian wording for whatever makes heroes stronger or uses them up:
 * dragons, gear, stars, skins, potential, the pantheon, exchange and recycling. Many entries are
 * warnings or refusals that spell out a rule of the game, so a change of that rule has to be
 * carried into both languages here. The object joins the other groups in `ownTexts`, after the
 * player texts and before the fight texts. A prefix may span groups: `statueNothing` stands here,
 * while the other `statue` keys are in `arenaTexts`, and equal names would leave just the later
 * one.
 */
import type { OwnTexts } from './ownTexts';

/**
 * Some rules are written out as figures, not placeholders: 6 stars in `dragonTrainTip`, 4 or 5 in
 * `exchangeNobody`, three skins in `skinCompoundTip`. Entries such as `lastOfKind` and `skinNamed`
 * begin in lower case and have no full stop, so they fit inside another text. In `armOutgrows`
 * value 0 stands between two sentences and so must be a whole sentence itself, or empty.
 * `heroesUsedUp` has two English forms, "1 hero is" and "3 heroes are", while Russian avoids them
 * with a colon. The `godExtract` numbers follow `ExtractLabel`: keep their gaps, as renumbering
 * would attach texts to the wrong labels.
 */
export const heroTexts = {
  // dragons
  dragonTabs: { en: ['Growth', 'Skills', 'Training'], ru: ['Рост', 'Навыки', 'Уроки'] },
  dragonTrainTip: {
    en: 'Heroes of 6 stars can train. More stars give more.',
    ru: 'Учат герои от 6 звёзд. Больше звёзд — больше пользы.',
  },
  dragonTrainBest: { en: 'at best +{0}', ru: 'не выше +{0}' },
  dragonTrainInTurn: { en: 'Open the place before it first.', ru: 'Сначала откройте предыдущее место.' },
  dragonSkillFrom: {
    en: 'Opens with level {0} of the active skill.',
    ru: 'Откроется с уровнем {0} активного навыка.',
  },
  dragonFightTip: {
    en: 'Tap a dragon to take it along or to leave it.',
    ru: 'Коснитесь дракона, чтобы взять или оставить его.',
  },
  dragonTooYoung: { en: 'It needs more stars to fight.', ru: 'Для боя ему нужно больше звёзд.' },
  dragonPlacesFull: { en: 'All three places are taken.', ru: 'Все три места заняты.' },

  dragonQuality1: { en: 'Rare', ru: 'Редкий' },
  dragonQuality2: { en: 'Epic', ru: 'Эпический' },
  dragonQuality3: { en: 'Legendary', ru: 'Легендарный' },
  dragonQuality4: { en: 'Mythic', ru: 'Мифический' },

  // gear
  resonanceReached: { en: 'Resonance {0} is reached!', ru: 'Достигнут резонанс {0}!' },
  secretNextStep: { en: 'The skill grows at level {0}.', ru: 'Навык вырастет на уровне {0}.' },
  fireLevel: { en: '{0} of divine fire', ru: '{0} огня богов' },
  armTotalLevel: { en: 'Level of all arms: {0}', ru: 'Общий уровень: {0}' },
  armsNoBetter: {
    en: 'Your bag has no better arms for this hero.',
    ru: 'Лучшего оружия для героя в сумке нет.',
  },
  armsNoneWorn: { en: 'This hero wears no arms.', ru: 'На герое нет оружия.' },
  armLevels: { en: 'Level of all arms', ru: 'Общий уровень' },
  armSlotOpens: {
    en: 'This slot opens when the hero reaches level {0}.',
    ru: 'Ячейка откроется на уровне героя {0}.',
  },
  armSameSkill: {
    en: 'The hero already wears an arm with this skill.',
    ru: 'Герой уже носит оружие с этим навыком.',
  },
  armOutgrows: {
    en: 'The hero can’t wear the next level yet. {0} Until then it lies in your bag. Go on?',
    ru: 'Оружие следующего уровня герою пока не надеть. {0} До тех пор оно полежит в сумке. Продолжить?',
  },
  armInBag: { en: 'The new arm is in your bag.', ru: 'Новое оружие — в сумке.' },
  heroesUsedUp: { en: '{0} {0/hero is/heroes are} used up', ru: 'Будет потрачено героев: {0}' },
  lastOfKind: { en: 'your last {0}', ru: 'последний герой «{0}»' },
  skillNamed: { en: 'the skill “{0}”', ru: 'навык «{0}»' },
  attributesNamed: { en: 'the weapon’s attributes “{0}”', ru: 'свойства оружия «{0}»' },
  enchantmentNamed: { en: 'the enchantment “{0}”', ru: 'чары «{0}»' },
  enchantByArms: { en: 'Use other arms', ru: 'За другое оружие' },
  artifactsLeftBetter: {
    en: 'The rest is worth more. Tap what you can spare.',
    ru: 'Остальные ценнее. Выберите сами, что не жаль.',
  },
  armsLeftEnchanted: {
    en: 'The rest is enchanted. Tap what you can spare.',
    ru: 'На остальных чары. Выберите сами, что не жаль.',
  },
  weaponDrawsAnew: {
    en: 'The next level draws new attributes, which may be weaker. Go on?',
    ru: 'На новом уровне выпадут другие свойства — возможно, слабее. Продолжить?',
  },
  weaponChanged: { en: 'Weapon attributes', ru: 'Свойства оружия' },
  weaponHad: { en: 'Before: {0}', ru: 'Было: {0}' },
  weaponHas: { en: 'Now: {0}', ru: 'Стало: {0}' },
  weaponCannotKeep: {
    en: 'The next level can’t have these attributes.',
    ru: 'На следующем уровне таких свойств нет.',
  },
  armOfNextLevel: {
    en: 'An arm of the next level, of any kind',
    ru: 'Оружие следующего уровня, вид случаен',
  },

  // the growth guide
  growthGuide: { en: 'Growth guide', ru: 'Как стать сильнее' },

  // hallows
  spiritNeeds: { en: 'It needs this first: {0}.', ru: 'Сначала нужно: {0}.' },
  hallowStage: { en: 'Stage {0}', ru: 'Ступень {0}' },

  // a hero’s pages
  godSideButtons: { en: ['Skins', 'Potential', 'More'], ru: ['Облики', 'Потенциал', 'Ещё'] },
  godFuncs: { en: ['Reset', 'Return', 'Story', 'Share'], ru: ['Сброс', 'Вернуть', 'История', 'Поделиться'] },
  chooseMaterial: { en: 'Choose heroes', ru: 'Выбор героев' },
  fillMaterial: { en: 'Choose for me', ru: 'Выбрать за меня' },
  materialTip: { en: 'The heroes you choose are used up.', ru: 'Выбранные герои будут потрачены.' },
  noMaterial: { en: 'You have no hero who fits here.', ru: 'У вас нет подходящих героев.' },
  materialChosen: { en: 'Chosen: {0}/{1}', ru: 'Выбрано: {0}/{1}' },
  materialFull: { en: 'That is enough already.', ru: 'Уже достаточно.' },
  goldExchange: { en: 'Gold', ru: 'Золото' },
  goldExchangeTip: { en: 'The offers come anew every day.', ru: 'Предложения обновляются каждый день.' },
  goldExchangeLeft: { en: 'Left today: {0}', ru: 'Осталось сегодня: {0}' },
  goldExchangeOver: { en: 'Come back tomorrow.', ru: 'Приходите завтра.' },

  // exchange
  exchangeGod: { en: 'Find another', ru: 'Найти другого' },
  exchangeChoose: { en: 'Choose a hero below', ru: 'Выберите героя' },
  exchangeNobody: { en: 'It takes a hero of 4 or 5 stars.', ru: 'Нужен герой с 4 или 5 звёздами.' },
  exchangeKeep: { en: 'Keep this one', ru: 'Не менять' },
  exchangeTake: { en: 'Take this one', ru: 'Обменять' },
  exchangeDecide: { en: 'Choose one of the two first.', ru: 'Сначала выберите одного из двух.' },

  // expeditions
  expeditionLimit: {
    en: 'No more than {0} expeditions at a time. Finish one first.',
    ru: 'Не больше {0} {0/экспедиции/экспедиций/экспедиций} сразу. Сначала завершите одну.',
  },

  // recycling
  // by the numbers of `ExtractLabel`
  godExtract0: {
    en: 'Heroes whom you no longer need fly home, and leave you a parting gift.',
    ru: 'Ненужные герои улетают домой и оставляют прощальный подарок.',
  },
  godExtract2: { en: 'Below 3★', ru: 'Ниже 3★' },
  godExtract3: { en: 'Clear', ru: 'Очистить' },
  godExtract4: { en: 'Dismiss', ru: 'Отпустить' },
  godExtract5: { en: 'Shop', ru: 'Лавка' },
  godExtract6: { en: 'Choose heroes first.', ru: 'Сначала выберите героев.' },
  godExtract7: { en: 'Preview', ru: 'Просмотр' },
  godExtract10: { en: 'Parting gifts', ru: 'Прощальные подарки' },
  extractMost: { en: 'No more than {0} at a time.', ru: 'Не больше {0} за раз.' },
  resetsLeft: { en: 'Resets left: {0}', ru: 'Осталось сбросов: {0}' },
  resetsNothing: { en: 'Nothing was spent on this hero.', ru: 'На этого героя ничего не потрачено.' },
  materialBusy: { en: 'None of these heroes is free.', ru: 'Среди этих героев нет свободных.' },
  statueNothing: { en: 'Your spare heroes are too few for that.', ru: 'Свободных героев для этого мало.' },

  // the pantheon
  pantheonAwaken: { en: 'Awaken', ru: 'Пробудить' },
  pantheonAsleep: {
    en: 'The resonance wakes when all five have reached level {0}.',
    ru: 'Резонанс проснётся, когда все пятеро достигнут уровня {0}.',
  },
  pantheonForFire: {
    en: 'Only heroes with divine fire can take it, and not your five best.',
    ru: 'Занять его могут лишь герои с огнём богов, кроме пятёрки лучших.',
  },
  pantheonSinks: {
    en: 'This is one of your five best heroes. Those in the pantheon will lose levels, too.',
    ru: 'Это один из пяти ваших лучших героев. Герои в пантеоне тоже потеряют уровни.',
  },
  pantheonNobody: {
    en: 'You have no hero for this seat. It is for those without divine fire, but not for your five best.',
    ru: 'Занять место некому. Оно для героев без огня богов, кроме пятёрки лучших.',
  },
  pantheonNobodyWithFire: {
    en: 'You have no hero for this seat. It is for those with divine fire, but not for your five best.',
    ru: 'Занять место некому. Оно для героев с огнём богов, кроме пятёрки лучших.',
  },
  pantheonTalk: {
    en: ['Sit with us and grow.', 'We share what we learn.', 'Mind the marble!'],
    ru: ['Садитесь с нами и растите.', 'Что знаем мы, знают все.', 'Берегите мрамор!'],
  },

  // potential
  potentialAll: { en: 'All attributes', ru: 'Все свойства' },
  potentialOne: { en: 'One attribute', ru: 'Одно свойство' },
  potentialUseBook: { en: 'Use a book to learn {0}?', ru: 'Изучить навык «{0}» по книге?' },
  potentialOldSkill: { en: 'Present skill', ru: 'Сейчас' },
  potentialNewSkill: { en: 'New skill', ru: 'Новый навык' },
  potentialKeep: { en: 'Keep this one', ru: 'Оставить этот' },
  potentialTake: { en: 'Take this one', ru: 'Взять этот' },
  potentialStop: { en: 'Stop', ru: 'Стоп' },

  combineArms: { en: 'Combine {0} arms', ru: 'Соединить {0} шт.' },
  presetNamed: { en: 'the preset “{0}”', ru: 'шаблон «{0}»' },

  // divine fire
  rebornNote: {
    en: 'Back at level 1, and able to grow further than before.',
    ru: 'Снова уровень 1, но расти можно дальше прежнего.',
  },

  // small windows
  heroInfo: { en: 'Hero', ru: 'Герой' },
  shareCup: { en: 'Share', ru: 'Поделиться' },
  cupStory: { en: 'Its story', ru: 'История' },
  cupWays: { en: 'How to win it', ru: 'Как получить' },
  tapChest: { en: 'Tap to open', ru: 'Коснитесь, чтобы открыть' },

  // stars
  levelAfterBreaches: { en: 'Highest level after breakthroughs', ru: 'Предел уровня после прорывов' },

  // skins
  skinWornWhere: {
    en: 'Your heroes change skins on their own pages.',
    ru: 'Герой меняет облик на своей странице.',
  },
  skinCompoundTip: {
    en: 'Three spare skins make one, drawn by lot.',
    ru: 'Из трёх лишних обликов выйдет один случайный.',
  },
  skinNamed: { en: 'the skin “{0}”', ru: 'облик «{0}»' },
  skinCompoundEmpty: { en: 'You have no spare skins.', ru: 'Лишних обликов нет.' },
} satisfies OwnTexts;
