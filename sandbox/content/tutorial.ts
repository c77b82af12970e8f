import { type GuideStep, q_guide } from '../../src/data/config/guideTables';
import { rows } from './content';
import { say } from './say';
import { fenna, type Line, talkOf } from './talks';

// The first day in Greenland: whoever is new is led through his bag, the market and a first summon, into a first
// fight and to his first boss. After the second he learns how heroes grow and where his tasks are; later the chest.

interface Step {
  /** A talk. All other steps point at something, with Fenna's words. */
  talk?: readonly Line[];
  says?: string;
  /** What to press, by its name on the screen. */
  press?: string;
  /** A building of the town in its place, by function. */
  building?: number;
  /** The step is done when the game tells of this, and not already with the press. */
  done?: number;
  /** The page on which it happens: it opens for whoever comes back in the middle. */
  page?: number;
  /** Where Fenna speaks, so that she hides nothing: so far below the middle of the screen. */
  at?: number;
  /** The hand comes from above, as there is no room below. */
  fromAbove?: true;
  /** A window has darkened the rest already. */
  inWindow?: true;
  /** It needs the road, to which the step before it leads. */
  onRoad?: true;
  /** A fight of the story begins when the step is left. */
  startsStory?: true;
  /** The step doesn't follow the one before it, but waits for its moment: a kind of trigger, and its number. */
  waitsFor?: readonly [type: number, which: number];
  /** The step before it leads to it as well. */
  follows?: true;
  /** Whoever's best hero is above this level knows the lesson, and goes on with the next one. */
  knownAbove?: number;
  /** It needs what the step before it has opened, so whoever comes back in the middle goes without it. */
  passing?: true;
}

const Page = { bag: 3, shop: 4, summon: 14 };
const TriggerType = { target: 2, server: 4, building: 5, code: 6, stage: 7 };
const Done = { bagOpened: 100026, pageClosed: 100003, resultClosed: 200042 };
const SUMMON = 101;
const [SECOND_STAGE, THIRD_STAGE, FOURTH_STAGE, FIFTH_STAGE] = [10002, 10003, 10004, 10005];
/** The kind of lesson that the client begins over the result of a lost boss fight, if the server has asked for it. */
export const FIRST_DEFEAT = 11;
const back = { press: 'Head/LeavePageBox', done: Done.pageClosed };

const lessons: readonly Step[] = [
  {
    talk: [
      [
        say(
          'There you are, {0}! We have been waiting for ages. Well, since breakfast.',
          'Вот и вы, {0}! Мы ждём вас целую вечность. Ну ладно, с завтрака.',
        ),
        fenna,
      ],
      [say('For me? I only wanted to ask the way.', 'Меня? Мне бы только дорогу спросить.')],
      [
        say(
          'That is how all great journeys begin. Here, a chest for you. It rattles, so it must be good!',
          'Так начинаются все великие путешествия. Держите сундук. Он гремит, значит, внутри что-то хорошее!',
        ),
        fenna,
      ],
    ],
  },
  {
    says: say(
      'I have put the chest into your bag. Go on, the bag does not bite.',
      'Сундук уже в вашей сумке. Смелее, сумка не кусается.',
    ),
    press: 'footerGroup/icon2',
    done: Done.bagOpened,
    fromAbove: true,
  },
  {
    says: say('There it is! Tap the chest.', 'Вот он! Коснитесь сундука.'),
    press: 'Items#0',
    page: Page.bag,
  },
  {
    says: say('Open it! I can hardly wait.', 'Открывайте! Мне уже не терпится.'),
    press: 'SliderPart/QD',
    at: 400,
    inWindow: true,
  },
  {
    ...back,
    says: say(
      'Gold! Let us spend it before it gets too heavy.',
      'Золото! Давайте потратим его, пока оно не оттянуло карман.',
    ),
    page: Page.bag,
  },
  {
    says: say(
      'The shop is over here. Let us see what it has today.',
      'Лавка вот здесь. Посмотрим, что там сегодня.',
    ),
    press: 'footerGroup/icon4',
    fromAbove: true,
  },
  {
    says: say(
      'Experience for heroes! Take that, you can always use it.',
      'Опыт для героев! Берите, он всегда пригодится.',
    ),
    press: 'listBuy#0',
    fromAbove: true,
    page: Page.shop,
    at: 200,
  },
  {
    says: say('A hero of yours can grow with it right away.', 'С ним любой герой сразу станет сильнее.'),
    press: 'QD',
    at: 400,
    inWindow: true,
  },
  {
    ...back,
    says: say(
      'Come back whenever your purse feels heavy. Now to the town!',
      'Заходите, когда кошелёк станет тяжёлым. А теперь в город!',
    ),
    page: Page.shop,
  },
  {
    says: say(
      'This is Greenland, and that is its altar. Whoever is called there comes to help.',
      'Это Зеленоземье, а вон там призывают героев. Позовите — и кто-нибудь придёт на помощь.',
    ),
    building: SUMMON,
    fromAbove: true,
    at: -200,
  },
  {
    says: say(
      'One call a day costs nothing. Who will it be?',
      'Один призыв в день бесплатный. Кто же придёт?',
    ),
    press: 'oneBtn2',
    page: Page.summon,
    at: 290,
  },
  {
    ...back,
    says: say(
      'A new friend! There will be a place in your troop later. Now outside, quick!',
      'Новый друг! Место в отряде ещё найдётся. А теперь скорее наружу!',
    ),
    page: Page.summon,
    at: 290,
  },
  {
    talk: [
      [say('Do you hear that squelching? Jellies at the gate!', 'Слышите хлюпанье? Слизни у ворот!'), fenna],
      [say('Friends, with me!', 'Друзья, за мной!')],
    ],
    startsStory: true,
  },
  {
    waitsFor: [TriggerType.code, Done.resultClosed],
    talk: [
      [
        say(
          'They are gone. But their boss sits on the road, and lets nobody pass.',
          'Они ушли. Но их босс сидит на дороге и никого не пропускает.',
        ),
        fenna,
      ],
    ],
  },
  {
    says: say('This is the way to the road.', 'Дорога вот здесь.'),
    press: 'footerGroup/n322',
    fromAbove: true,
  },
  {
    says: say(
      'Your heroes deal with the small ones by themselves. The boss you must call out!',
      'С мелочью герои справятся сами. А босса нужно вызвать!',
    ),
    press: 'bossButton',
    at: -380,
    fromAbove: true,
    onRoad: true,
  },
  {
    says: say('All five are in their places. At him!', 'Все пятеро на местах. В атаку!'),
    press: 'fight',
    at: 140,
    fromAbove: true,
    inWindow: true,
  },
  {
    waitsFor: [TriggerType.stage, SECOND_STAGE],
    // He may stand before a breakthrough, for which he has no stones.
    knownAbove: 9,
    talk: [
      [
        say(
          'Two bosses in one day! But each is stronger than the last, so your heroes must grow too.',
          'Два босса за день! Но каждый сильнее прежнего, так что и героям пора расти.',
        ),
        fenna,
      ],
    ],
    passing: true,
  },
  {
    says: say('Your heroes live here.', 'Ваши герои живут здесь.'),
    press: 'footerGroup/icon1',
    fromAbove: true,
    passing: true,
  },
  { says: say('Begin with this one.', 'Начните с этого героя.'), press: 'card0', at: 200, passing: true },
  {
    says: say(
      'Gold and experience make a hero stronger. Try it!',
      'Золото и опыт делают героя сильнее. Попробуйте!',
    ),
    press: 'upLvlBtn',
    at: -200,
    fromAbove: true,
    inWindow: true,
    passing: true,
  },
  {
    says: say('The bosses have left us some gear, too.', 'А ещё боссы оставили нам снаряжение.'),
    press: 'tabs/tab1',
    at: 100,
    fromAbove: true,
    inWindow: true,
    passing: true,
  },
  {
    says: say('One tap, and it all fits.', 'Одно касание, и всё надето.'),
    press: 'wear',
    at: -200,
    fromAbove: true,
    inWindow: true,
    passing: true,
  },
  {
    says: say('Splendid! The others will want the same.', 'Красота! Остальные захотят того же.'),
    press: 'LeavePageBox',
    at: 200,
    inWindow: true,
    passing: true,
  },
  {
    says: say(
      'That takes gold, and I know where to get it.',
      'На это нужно золото, и я знаю, где его взять.',
    ),
    press: back.press,
    at: 200,
    passing: true,
  },
  {
    waitsFor: [TriggerType.stage, THIRD_STAGE],
    follows: true,
    talk: [
      [
        say(
          'Bosses are not the only ones who pay. The people here have small wishes, too.',
          'Платят не только боссы. У здешних жителей тоже есть маленькие желания.',
        ),
        fenna,
      ],
    ],
    passing: true,
  },
  {
    says: say(
      'Whenever you wonder what to do next, look here.',
      'Если не знаете, что делать дальше, загляните сюда.',
    ),
    press: 'chaterTaskIcon',
    at: 100,
    passing: true,
  },
  {
    // Nothing to press: he may have claimed all that there is.
    talk: [
      [say('Each wish that you grant is paid here.', 'За каждое исполненное желание платят здесь.'), fenna],
      [
        say(
          'Now raise the other four, and on to the next boss. A red point marks what is new or waits for you.',
          'Теперь усильте ещё четверых и идите к боссу. Красная точка отмечает новое и то, что вас ждёт.',
        ),
        fenna,
      ],
    ],
    passing: true,
  },
  {
    waitsFor: [TriggerType.server, FIRST_DEFEAT],
    talk: [
      [
        say(
          'Ouch! Never mind, a defeat costs nothing. Raise all five heroes, give them gear, and try again.',
          'Ой! Не беда, поражение ничего не стоит. Усильте всех пятерых, выдайте снаряжение и попробуйте снова.',
        ),
        fenna,
      ],
    ],
    passing: true,
  },
  {
    waitsFor: [TriggerType.stage, FOURTH_STAGE],
    talk: [
      [
        say(
          'Your heroes gather loot all the time, even while you sleep.',
          'Герои собирают добычу всё время, даже пока вы спите.',
        ),
        fenna,
      ],
    ],
    passing: true,
  },
  {
    says: say(
      'It all goes into this chest. Look in whenever you run short.',
      'Всё попадает в этот сундук. Заглядывайте, если чего-то не хватает.',
    ),
    press: 'rewardBox/box',
    at: -200,
    fromAbove: true,
    passing: true,
  },
  {
    waitsFor: [TriggerType.stage, FIFTH_STAGE],
    talk: [
      [
        say(
          'That was all I know. The rest you will find out by yourself.',
          'Это всё, что я знаю. Остальное узнаете сами.',
        ),
        fenna,
      ],
      [say('And the way that I wanted to ask for?', 'А как же моя дорога?')],
      [say('You are on it, {0}. Good luck!', 'Вы уже на ней, {0}. Удачи!'), fenna],
    ],
    passing: true,
  },
];

/** What the server gives for a lesson: the chest comes with the first talk. */
export const presents: Readonly<Record<number, string>> = { 1: '1500470001,1' };

const GuideType = { talk: 0, both: 3 };
const MIDDLE = 1;
const HALF_BOX = 320;
const FIRST_STORY = '10,0';

/** A condition: the strongest hero has a level above this one. */
const bestHeroAbove = (level: number) => `24,1,${level},1`;

const stepId = (index: number) => (index < lessons.length ? (index + 1) * 100 : 0);
/**
 * A group is remembered when it is done, and a reload in its middle begins it anew. So a step shares the group of the
 * one that opens what it needs, and one that waits for its moment that of the forced one behind it.
 */
function groupId(index: number): number {
  const { waitsFor, passing, inWindow, onRoad } = lessons[index];
  if (passing) return index + 1;
  return inWindow || onRoad ? groupId(index - 1) : index + (waitsFor ? 2 : 1);
}

function rowOf({
  talk,
  says,
  press,
  building,
  done,
  page,
  at = 0,
  fromAbove,
  inWindow,
  waitsFor: [q_triggerType, q_triggerOperate] = [0, 0],
}: Step): Partial<GuideStep> {
  if (talk) return { q_guideType: GuideType.talk, q_triggerType, q_triggerOperate };
  return {
    q_guideType: GuideType.both,
    q_triggerType: building ? TriggerType.building : done ? TriggerType.code : TriggerType.target,
    q_triggerOperate: building ?? done ?? 0,
    q_target: press,
    q_openUI: page ? `0,${page}` : '',
    q_director: fromAbove ? 180 : 0,
    q_arrowAnim: 1,
    q_mask: inWindow ? '0.2' : '0.6',
    q_tipsPicture: fenna.face,
    q_tipsDesc: says,
    q_xMatchYype: MIDDLE,
    q_yMatchYype: MIDDLE,
    q_tipsOffset: `${-HALF_BOX},${at}`,
  };
}

rows(
  q_guide,
  lessons.map((step, i) => ({
    ...rowOf(step),
    q_guideId: stepId(i),
    q_groupId: groupId(i),
    q_nextId: lessons[i + 1]?.waitsFor && !lessons[i + 1].follows ? 0 : stepId(i + 1),
    ...(step.knownAbove && {
      q_skipCond: bestHeroAbove(step.knownAbove),
      q_skipId: String(stepId(lessons.findIndex((later, at) => at > i && later.waitsFor))),
    }),
    // Its window closes when the line breaks.
    q_linkReId: step.inWindow && !step.passing ? stepId(i - 1) : 0,
    q_isMustGuide: step.passing || step.waitsFor ? 1 : 0,
    q_afterBehavior: step.startsStory ? FIRST_STORY : '',
    q_talkId: step.talk ? talkOf(stepId(i) + 1, groupId(i), step.talk) : 0,
  })),
);
