import { expect, test } from 'vitest';
import { findPackage } from '../../platform/kit/package';

const files = import.meta.glob<string>(['./*.ts', '!./*.test.ts'], {
  eager: true,
  query: '?raw',
  import: 'default',
});
import.meta.glob(['./*.ts', '!./*.test.ts'], { eager: true });

test('a package brings the packages whose components it places, and these have them', () => {
  const wrong = Object.entries(files).flatMap(([file, source]) => {
    const own = file.slice(2, -3);
    const places = [...source.matchAll(/'(\w+)\/(\w+)'/g)].filter(([, name]) => name !== own);
    const used = new Set(places.map(([, name]) => name));
    const brought = new Set([...source.matchAll(/^import .*'\.\/(\w+)';/gm)].map(([, name]) => name));
    return [
      ...[...used].filter(name => !brought.has(name)).map(name => `${own} doesn't import ${name}`),
      ...[...source.matchAll(/'(\w+)\/(\w+)'/g)]
        .filter(([, name, component]) => !findPackage(name)?.components[component])
        .map(([path]) => `${own}: ${path} doesn't exist`),
      ...(findPackage(own) && !files['./types.ts'].includes(`'./${own}'`) ? [`types.ts lacks ${own}`] : []),
    ];
  });
  expect(wrong).toEqual([]);
});
