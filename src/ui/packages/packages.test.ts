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
    const own = findPackage(file.slice(2, -3));
    if (!own) return [];
    const placed = Object.values(own.components)
      .flatMap(({ children }) => children.flatMap(([, kind, place]) => [kind, place?.item ?? '']))
      .filter(path => path.includes('/'));
    const from = new Set(placed.map(path => path.split('/')[0]));
    const brought = [own.name, ...[...source.matchAll(/^import .*'\.\/(\w+)';/gm)].map(([, name]) => name)];
    const isThere = (path: string) => findPackage(path.split('/')[0])?.components[path.split('/')[1]];
    return [
      ...[...from].filter(name => !brought.includes(name)).map(name => `${own.name} doesn't import ${name}`),
      ...placed.filter(path => !isThere(path)).map(path => `${own.name}: ${path} doesn't exist`),
      ...(files['./types.ts'].includes(`'./${own.name}'`) ? [] : [`types.ts lacks ${own.name}`]),
    ];
  });
  expect(wrong).toEqual([]);
});
