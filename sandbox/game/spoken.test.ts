/*
 * Checks that only what the server itself says is translated, in a copy, and that known texts are
 * found inside longer ones. The content is imported just for what loading it does.
 */
import { expect, test } from 'vitest';
import { ActivityInfo, ResActivitiesInfoMsg } from '../../src/protocol/activities';
import { PersonalNoticeMsg } from '../../src/protocol/notice';
import '../content';
import { translator } from '../content/languages';
import { NoticeInWords } from './refuse';
import { inLanguage } from './spoken';

test('the server speaks the language of the player, and leaves keys and what it keeps as they are', () => {
  const flowers = new ActivityInfo({ displayName: 'Flowers', activityType: 'Flowers' });
  const message = new ResActivitiesInfoMsg({ activities: [flowers] });
  expect(inLanguage(message, 'ru').activities[0]).toMatchObject({
    displayName: 'Цветы',
    activityType: 'Flowers',
  });
  // The original must stay English, since translating makes a copy of the records.
  expect(flowers.displayName).toBe('Flowers');
  // For English the very same object comes back, not an equal copy.
  expect(inLanguage(message, 'en')).toBe(message);
});

test('things that are named in a notice are translated, and players’ names are not', () => {
  const gain = new NoticeInWords({ values: ['Gold × 2000, Honour × 5'] });
  expect(inLanguage(gain, 'ru').values).toEqual(['Золото × 2000, Честь × 5']);
  // The same word in a class that isn't listed as speech stays, as it may be somebody's name.
  expect(inLanguage(new PersonalNoticeMsg({ values: ['Gold'] }), 'ru').values).toEqual(['Gold']);
});

test('a text may stand among signs, numbers and other texts', () => {
  const translate = translator('ru');
  expect(translate('1_Claim all')).toBe('1_Забрать всё');
  // The numbers and the signs & and | survive, and each text between them is translated by itself.
  expect(translate('1&The knight|2&Honey cakes')).toBe('1&Рыцарь|2&Медовики');
  expect(translate('#clock# Ends in {0}')).toBe('#clock# Ещё {0}');
  expect(translate('2 diamonds')).toBe('2 алмаза');
});
