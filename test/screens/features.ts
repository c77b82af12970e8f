import type { Samples } from './sample';

const files = import.meta.glob<Samples>('../../src/ui/**/samples.ts', { import: 'samples' });

/** A feature is called as the folder that holds its `index.ts` and its `samples.ts`. */
export const featureOf = (file: string): string => file.split('/').at(-2)!;

export const featuresWithSamples = Object.keys(files).map(featureOf);

export async function samplesOf(feature: string): Promise<Samples> {
  const file = Object.keys(files).find(one => featureOf(one) === feature);
  return file ? files[file]() : {};
}

/** The features that somebody has named for this run; none for all. */
export function askedFeatures(known: readonly string[] = featuresWithSamples): string[] {
  const asked = process.env.FEATURES?.split(' ').filter(Boolean) ?? [];
  const strangers = asked.filter(feature => !known.includes(feature));
  if (strangers.length) throw new Error(`There is no feature ${strangers}. There are: ${known.join(' ')}`);
  return asked;
}
