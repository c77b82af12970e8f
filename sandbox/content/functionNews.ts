/*
 * Holds the announcements for functions that open with a window of their own, each a picture and a
 * text in two languages, under the number of the function. functions.ts looks every function up
 * here by that number. An entry fills the notice icon, sets the notice level to the level that
 * opens the function, and switches q_opendoor to 1. A function without an entry gets an empty icon
 * and zeros. A number that is not in the list of functions.ts has no effect there, because that
 * list is what is walked through.
 */
import { say } from './say';

/**
 * One announcement. Pictures may repeat: 'map' serves both 4001 and 1600. The text is used twice
 * by functions.ts, as the description and as the line shown on opening, and it goes before any
 * entry for the same number in purposes.
 */
interface News {
  picture: string;
  /** What it is for, and where to find it. */
  about: string;
}

/**
 * Builds one entry from a picture and the two wordings, English first. Keys that are whole numbers
 * are listed by JavaScript in rising order, whatever order they are written in, so 126 comes
 * before 4001 in any loop over the record. The place of an entry below therefore decides nothing
 * for code that looks it up by number.
 */
const tell = (picture: string, english: string, russian: string): News => ({
  picture,
  about: say(english, russian),
});

/**
 * The functions whose opening is announced, in their order. Each costs the player a window, so a level has one of
 * them, seldom two. All others open quietly.
 */
export const news: Readonly<Record<number, News>> = {
  4001: tell(
    'map',
    'They tell you what to do next, and pay for it. On the right of the road.',
    'Подскажут, что делать дальше, и наградят. Ищите справа на экране похода.',
  ),
  230: tell(
    'scroll',
    'Small deeds for every day and week. At the foot of the screen.',
    'Небольшие дела на каждый день и неделю. Ищите внизу экрана.',
  ),
  128: tell(
    'chest',
    'A gift for every day on which you come. On the right of the city.',
    'Подарок за каждый день в игре. Ищите справа в городе.',
  ),
  126: tell(
    'hourglass',
    'The loot of two hours at once, free once a day. At the foot of the road.',
    'Добыча двух часов сразу, раз в день бесплатно. Ищите внизу на экране похода.',
  ),
  149: tell(
    'key',
    'Short fights for gold and experience. On the left of the city.',
    'Короткие бои за золото и опыт. Ищите слева в городе.',
  ),
  163: tell(
    'flag-blue',
    'Find companions, and beat bosses together. At the foot of the screen.',
    'Найдите соратников и бейте боссов вместе. Ищите внизу экрана.',
  ),
  700: tell(
    'swords',
    'Try your troop against other players. On an island above the city.',
    'Испытайте отряд против других игроков. Ищите на острове над городом.',
  ),
  503: tell(
    'hammer',
    'Makes better gear out of what you can spare. In the city.',
    'Куёт из лишнего снаряжения лучшее. Ищите в городе.',
  ),
  129: tell(
    'bell',
    'Games and prizes that come and go. On the right of the city.',
    'Игры и призы, которые приходят и уходят. Ищите справа в городе.',
  ),
  604: tell(
    'boots',
    'Heroes who have nothing to do bring treasures home. In the city.',
    'Свободные герои привезут сокровища. Ищите в городе.',
  ),
  157: tell(
    'rune',
    'Floor after floor, each with its prize. On an island above the city.',
    'Этаж за этажом, и на каждом награда. Ищите на острове над городом.',
  ),
  158: tell(
    'star',
    'Climb from sign to sign. On an island above the city.',
    'Поднимайтесь от знака к знаку. Ищите на острове над городом.',
  ),
  1147: tell(
    'lantern',
    'Hunt them alone, or call your friends. On an island above the city.',
    'Охотьтесь в одиночку или с друзьями. Ищите на острове над городом.',
  ),
  1600: tell(
    'map',
    'Explore old ruins, step by step. On an island above the city.',
    'Исследуйте старые руины шаг за шагом. Ищите на острове над городом.',
  ),
  605: tell(
    'crown',
    'Your best heroes lend their level to others. Among your heroes.',
    'Лучшие герои делятся уровнем с другими. Ищите в разделе героев.',
  ),
  422: tell(
    'dice',
    'Turn the wheel, and see what it brings. In the city.',
    'Крутите колесо и ждите удачи. Ищите в городе.',
  ),
  602: tell(
    'sun',
    'Its strength goes to your heroes. In the city.',
    'Её сила достаётся вашим героям. Ищите в городе.',
  ),
  156: tell(
    'lantern',
    'Send ferries on their way, and waylay those of others.',
    'Отправляйте паромы и подстерегайте чужие.',
  ),
  702: tell(
    'flag',
    'Here the great wars are fought. On the highest island.',
    'Здесь идут великие войны. Ищите на самом высоком острове.',
  ),
  1614: tell(
    'star',
    'Find a way between the stars. Among the adventures.',
    'Найдите путь среди звёзд. Ищите в разделе приключений.',
  ),
  5002: tell(
    'gem',
    'Summon heroes of the element that you choose. On the left of the city.',
    'Призывайте героев выбранной стихии. Ищите слева в городе.',
  ),
  1605: tell('star', 'A long road for your strongest heroes.', 'Долгий путь для сильнейших героев.'),
  171: tell(
    'gem-red',
    'One more thing for your heroes to wear. On the page of each hero.',
    'Ещё одно снаряжение для героев. Ищите на странице каждого героя.',
  ),
};
