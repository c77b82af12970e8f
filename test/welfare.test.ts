import { expect, test } from 'vitest';
import { offers } from '../sandbox/content/offers';
import { showMoneyTxtById } from '../src/data/text/prices';
import { services } from '../src/framework/services';
import { play } from './headless';

const gold = () => Number(services.data.CharactorInfo.gold);

test('in the welfare hub the veteran takes a meal, finds back what he missed, buys the life card and claims from it', async () => {
  const veteran = await play({ account: 'veteran' });
  await veteran.tap('Benefits');
  await veteran.tap('Claim');
  const meals = services.data.DailyLoginGfitData;
  await veteran.until(() => [1, 2, 3].some(id => meals.getState(id) === 2), 'the meal');

  await veteran.tap('Find back');
  await veteran.until(() => veteran.find('90'), 'the price of everything');
  const before = gold();
  await veteran.tap('Find all back');
  await veteran.until(() => !veteran.find('Quick fights'), 'an empty list');
  expect(gold()).toBe(before + 80_000);

  await veteran.tap('Life card');
  await veteran.tap(showMoneyTxtById(offers.lifeCard.id));
  await veteran.tap('Claim');
  await veteran.until(() => veteran.find('Claimed'), "the card's rewards");
  expect(gold()).toBe(before + 90_000);
});
