/*
 * Supplies the wording of the peak arena in English and Russian: page texts, short prompts and one
 * help page. Page texts go to `texts` under string keys, while prompts and help go through `rows`
 * into config tables, prompts under numeric ids and help under string ids. An entry is either one
 * text or a list of texts, and it holds only words: the numbers of players, chips or levels come
 * in through placeholders such as `{0}`.
 */
import { q_help_content, q_help_main } from '../../src/data/config/helpProtoManager';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

// In a list the position tells the texts apart, so `113001` has to keep its three countdown
// captions in this order. The entries of `113006` join a caption and a picture name with a comma,
// so the captions should have none of their own. `{0/игрока/игроков/игроков}` repeats the number
// of `{0}` to carry three Russian word forms, for one, few and many. The schedule texts must agree
// with each other: 64 players in eight groups make 8 each, three daily rounds leave one winner per
// group, and three more bring those eight down to one champion.
texts({
  '109011': [say('Damage record', 'Запись урона'), say('Fight {0}', 'Бой {0}')],
  '111031': say('Free pass', 'Без боя'),
  '111036': say('Fights of the match', 'Бои матча'),
  // Before how long a duel lasted.
  '111037': say('Time', 'Время'),
  '113001': [
    say('until bets close', 'до конца ставок'),
    say('until the fights', 'до боёв'),
    say('this round', 'до конца раунда'),
  ],
  '113002': [say('Honours', 'Почести'), say('Matches', 'Матчи')],
  '113003': [
    say('Honour hall', 'Зал почёта'),
    say('The eight best of the last season', 'Восемь лучших прошлого сезона'),
    say('To the matches', 'К матчам'),
  ],
  '113004': [say('Guess the winner', 'Угадайте победителя')],
  '113006': [
    `${say('This match', 'Этот матч')},df_icon_match.png`,
    `${say('My guesses', 'Ваши догадки')},df_icon_past.png`,
  ],
  '113007': [say('Bet', 'Ставка'), say('Support', 'Поддержать')],
  '113008': say(
    'One bet in each round. Below the odds stands how many chips lie on a player.',
    'Одна ставка за раунд. Под коэффициентом — сколько фишек поставлено на игрока.',
  ),
  '113010': [say('Rewards', 'Награды'), say('as it stands now', 'на данный момент')],
  '113014': say('No match takes bets just now.', 'Сейчас ставки не принимаются.'),
  '113015': say('No bets yet.', 'Ставок пока нет.'),
  '113016': say('Troops', 'Отряды'),
  '113018': say('Season ends in', 'До конца сезона'),
  '113019': say('Season begins in', 'До начала сезона'),
  '113020': say('Next season in', 'До нового сезона'),
  '113021': say('Season {0}', 'Сезон {0}'),
  '113024': say('The featured match has been fought. Watch it?', 'Главный матч сыгран. Посмотреть?'),
  '113025': say('The peak arena takes bets now.', 'Арена вершины принимает ставки.'),
  '113026': say('Who will win?', 'Кто победит?'),
  '113027': say(
    'One bet in each round. If you are right, you get your chips back times the odds.',
    'Одна ставка за раунд. Угадаете — фишки вернутся, умноженные на коэффициент.',
  ),
  '113028': say('My bets', 'Ваши ставки'),
  '113029': say('How a season runs', 'Как идёт сезон'),
  '113030': say('The draw', 'Жеребьёвка'),
  '113031': say('Sunday, 22:00', 'Воскресенье, 22:00'),
  '113032': say(
    'The 64 best of a zone are drawn into eight groups. Main troops stand in for empty peak troops.',
    '64 лучших в зоне делятся на восемь групп. Пустой отряд вершины заменит основной.',
  ),
  '113033': say('The groups', 'Группы'),
  '113034': say('Monday to Wednesday', 'С понедельника по среду'),
  '113035': say(
    'A round each day: prepare, bet, fight. Who loses is out.',
    'Раунд в день: подготовка, ставки, бой. Проигравший выбывает.',
  ),
  '113036': say('The finals', 'Финалы'),
  '113037': say('Thursday to Saturday', 'С четверга по субботу'),
  '113038': say('The winners of the groups fight for the crown.', 'Победители групп бьются за корону.'),
  '113039': say('The honours', 'Почести'),
  '113040': say('Saturday, 22:00', 'Суббота, 22:00'),
  '113041': say('The eight best enter the honour hall.', 'Восемь лучших входят в зал почёта.'),
  '113042': say('Up to {0} letters', 'До {0} {0/знака/знаков/знаков}'),
  '113043': say('A comment has at most {0} letters.', 'В реплике не больше {0} {0/знака/знаков/знаков}.'),
  '113044': say('Send', 'Отправить'),
  '113045': say('Schedule', 'Расписание'),
  '113047': say('Peak arena', 'Арена вершины'),
  '113048': say('Your best place', 'Ваше лучшее место'),
  '113049': say(
    'Each week the 64 best of a zone fight for the crown, all with heroes of the same level.',
    'Каждую неделю 64 лучших в зоне бьются за корону героями одного уровня.',
  ),
  '113050': [
    say('The featured match', 'Главный матч'),
    say('The group rounds', 'Групповой этап'),
    say('The last eight', 'Восемь лучших'),
    say('Your matches', 'Ваши матчи'),
  ],
  '113051': say('Free in each round: {0}{1}', 'Бесплатно в каждом раунде: {0}{1}'),
  '113052': say('Your comment', 'Ваша реплика'),
  '113053': say('You made no bet on this match.', 'На этот матч вы не ставили.'),
  '113054': say('You guessed right!', 'Вы угадали!'),
  '113055': say('Not this time.', 'Не в этот раз.'),
  '113056': say('The pairs are drawn. Bets open soon.', 'Пары известны. Ставки скоро откроются.'),
  '113057': say('Unmute', 'Вернуть реплики'),
  '113058': say('Mute', 'Скрыть реплики'),
  '113059': say('Comment', 'Реплика'),
  '113060': say('Odds', 'Коэф.'),
  '113061': say('Champion', 'Чемпион'),
  '113062': say('Group winner', 'Победитель'),
  '113071': say('This match had no fights.', 'В этом матче не было боёв.'),
  '113074': say('Troops cannot be changed now.', 'Сейчас отряды менять нельзя.'),
  '113081': say('See the bracket', 'К сетке'),
  '113082': say('You are among the best {0}!', 'Вы среди {0} лучших!'),
  '113083': say('You are in the semi-final!', 'Вы в полуфинале!'),
  '113084': say('You are in the final!', 'Вы в финале!'),
  '113085': say('You are the champion!', 'Вы чемпион!'),
  '113086': say('You missed the best {0}.', 'Вы не вошли в число {0} лучших.'),
  '113087': say('You missed the final.', 'Вы не вышли в финал.'),
  '113088': say('You are the runner-up.', 'Вы на втором месте.'),
  '113089': say(
    'The round is over: of {0} players, {1} go on.',
    'Раунд окончен: из {0} {0/игрока/игроков/игроков} осталось {1}.',
  ),
  '113090': say('The semi-final is over.', 'Полуфинал окончен.'),
  '113091': say('The final is over.', 'Финал окончен.'),
});

// These are kept by numeric `q_id`, apart from the page texts above, even where the wording is
// nearly the same: `111007` and `113014` share one Russian sentence. `111019` and `111020` give
// different reasons for the same refusal, fights in one case and betting in the other, so they
// should not be merged. `111006` needs the level for its `{0}`; the others take no values.
rows(q_prompt_def, [
  { q_id: 111006, q_text: say('Bets open at level {0}.', 'Ставки доступны с уровня {0}.') },
  { q_id: 111007, q_text: say('No bets are taken now.', 'Сейчас ставки не принимаются.') },
  { q_id: 111015, q_text: say('There is no report yet.', 'Записей пока нет.') },
  {
    q_id: 111019,
    q_text: say('Troops stay as they are during the fights.', 'Во время боёв отряды менять нельзя.'),
  },
  {
    q_id: 111020,
    q_text: say('Troops stay as they are while bets are taken.', 'Во время ставок отряды менять нельзя.'),
  },
  { q_id: 111023, q_text: say('You have bet in this round already.', 'В этом раунде вы уже ставили.') },
  { q_id: 111025, q_text: say('The finals have not begun.', 'Финалы ещё не начались.') },
]);

// The help entry and its text live in two tables. `q_contents` names the `q_id` of the row below,
// so `10711` has to change in both places or the entry points at nothing.
rows(q_help_main, [{ q_id: '1071', q_contents: '10711' }]);
// The payout described here counts the stake as part of the winnings: 100 chips at odds of 2 bring
// back 200 in all, not 200 on top of the stake. Text `113027` tells the player the same in other
// words, as does the limit of one bet in each round in `113008`, so a change to the betting rules
// touches several texts at once.
rows(q_help_content, [
  {
    q_id: '10711',
    q_title: say('Bets', 'Ставки'),
    q_content: say(
      'One match of each round takes bets. Claim your free chips, choose a side, and win your stake times its odds. Winnings are paid when the round is over. When the season ends, your chips become peak crystals, which come by mail.',
      'В каждом раунде ставки принимает один матч. Заберите бесплатные фишки, выберите сторону и выиграйте ставку, умноженную на коэффициент. Выигрыш выплачивается, когда раунд окончен. В конце сезона фишки станут кристаллами вершины и придут письмом.',
    ),
  },
]);
