import { featuresWithSamples, samplesOf } from '../screens/features';

/** The sample that a wish such as "shop" or "shop/buy" means, or what there is to wish for. */
export async function choose(wish = ''): Promise<{ feature: string; sample: string } | string> {
  const [feature, ...rest] = wish.split('/');
  const words = rest.join('/');
  const names = Object.keys(await samplesOf(feature));
  if (!names.length) return `Name a feature that has samples: ${featuresWithSamples.join(' ')}`;
  if (!words || names.includes(words)) return { feature, sample: words || names[0] };
  const fitting = names.filter(name => name.includes(words));
  if (fitting.length === 1) return { feature, sample: fitting[0] };
  return `Name one sample of ${feature}:\n${names.map(name => `  ${feature}/${name}`).join('\n')}`;
}
