import type { Samples } from './sample';

const files = import.meta.glob<Samples>('../../src/ui/**/samples.ts', { import: 'samples' });

/** A feature is called as the folder that holds its `index.ts` and its `samples.ts`. */
export const featureOf = (file: string): string => file.split('/').at(-2)!;

export const featuresWithSamples = Object.keys(files).map(featureOf);

export async function samplesOf(feature: string): Promise<Samples> {
  const file = Object.keys(files).find(one => featureOf(one) === feature);
  return file ? files[file]() : {};
}
