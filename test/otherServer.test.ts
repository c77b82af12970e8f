import { expect, test } from 'vitest';
import { outside, play } from './headless';
import { Examiner } from './otherServer/examiner';
import { askedFeatures, featuresWithSamples, samplesOf } from './screens/features';
import { scenesOf } from './stale/visits';

// A short round. `npm run screens -- --otherServer` plays all samples, or those of some features.

/** Players to choose from, what they did, and what they sent. */
const SHORT: Readonly<Record<string, readonly string[]>> = {
  arena: ['the opponents'],
  mail: ['the mails of a kind'],
  mine: ['players to rob'],
};

const isLong = !!process.env.OTHER_SERVER;
const asked = askedFeatures();
/** The login's samples show its windows over a game that is running. */
const usual = isLong ? featuresWithSamples.filter(feature => feature !== 'login') : Object.keys(SHORT);

test('screens bear whatever else a server may tell', isLong ? { timeout: 0 } : {}, async () => {
  const examiner = new Examiner();
  // It asks for nothing twice, and loses nothing.
  outside.isGuessing = false;
  await play();
  for (const feature of asked.length ? asked : usual) {
    const scenes = scenesOf(feature, await samplesOf(feature));
    await examiner.explore(isLong ? scenes : scenes.filter(({ name }) => SHORT[feature].includes(name)));
    if (isLong) console.info(`${feature}: ${JSON.stringify(examiner.figures)}`);
  }
  expect(Object.fromEntries(examiner.faults)).toEqual({});
});
