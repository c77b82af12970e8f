/*
 * Checks the packages of this folder as data, without drawing them: the components they place, the
 * names within a component, and the skins. Each test turns its faults into sentences and expects
 * none, so a failure lists them all at once.
 */
import { expect, test } from 'vitest';
import { findPackage, type Gear } from '../../platform/kit/package';
import { gameTheme } from '../framework/gameTheme';
import { theme } from '../framework/theme';

/**
 * The sources as text, since imports can't be seen in the loaded modules. The pattern leaves out
 * subfolders.
 */
const files = import.meta.glob<string>(['./*.ts', '!./*.test.ts'], {
  eager: true,
  query: '?raw',
  import: 'default',
});
// Runs the modules for their effect, so that findPackage knows the packages; the result isn't
// needed.
import.meta.glob(['./*.ts', '!./*.test.ts'], { eager: true });

test('a package brings the packages whose components it places, and these have them', () => {
  const wrong = Object.entries(files).flatMap(([file, source]) => {
    // './parts.ts' becomes 'parts', which is no package and is skipped.
    const own = findPackage(file.slice(2, -3));
    if (!own) return [];
    const placed = Object.values(own.components)
      .flatMap(({ children }) => children.flatMap(([, kind, place]) => [kind, place?.item ?? '']))
      .filter(path => path.includes('/'));
    const from = new Set(placed.map(path => path.split('/')[0]));
    // Finds imports that stand on one line and name a file right in this folder; one from
    // './newActivity/titles' doesn't count.
    const brought = [own.name, ...[...source.matchAll(/^import .*'\.\/(\w+)';/gm)].map(([, name]) => name)];
    const isThere = (path: string) => findPackage(path.split('/')[0])?.components[path.split('/')[1]];
    return [
      ...[...from].filter(name => !brought.includes(name)).map(name => `${own.name} doesn't import ${name}`),
      ...placed.filter(path => !isThere(path)).map(path => `${own.name}: ${path} doesn't exist`),
      ...(source.includes(`${own.name}: typeof ${own.name};`) ? [] : [`${own.name} doesn't declare itself in Packages`]),
    ];
  });
  expect(wrong).toEqual([]);
});

test('each name stands once in a component, and gears and transitions find what they name', () => {
  const packages = Object.keys(files).flatMap(file => findPackage(file.slice(2, -3)) ?? []);
  const wrong = packages.flatMap(({ name, components }) =>
    Object.entries(components).flatMap(([component, { children, controllers = [], gears = [], transitions = [] }]) => {
      const names = [...children, ...controllers, ...transitions].map(([part]) => part);
      const named = [...gears.flatMap(gear => gear.child), ...transitions.flatMap(([, movement]) => movement?.steps?.flatMap(step => step.child ?? []) ?? [])];
      const hasPages = ({ on, page }: Gear) => {
        // ['bind', 'none', 'bound'] leaves two pages, so page 1 passes and page 2 fails. An
        // unknown controller leaves none, so its gears are reported, too.
        const [, ...pages] = controllers.find(([controller]) => controller === on) ?? [];
        return [page].flat().every(index => index < pages.length);
      };
      return [
        ...names.filter((part, i) => names.indexOf(part) < i).map(part => `${part} stands twice`),
        ...named.filter(child => !children.some(([part]) => part === child)).map(child => `${child} doesn't exist`),
        ...gears.filter(gear => !hasPages(gear)).map(gear => `${gear.on} has no page ${gear.page}`),
      ].map(fault => `${name}/${component}: ${fault}`);
    }),
  );
  expect(wrong).toEqual([]);
});

test('packages name skins that there are, and those of the login screen the ones that come with it', () => {
  const wrong = Object.keys(files).flatMap(file => {
    const { name, components = {} } = findPackage(file.slice(2, -3)) ?? {};
    // The login screen must do with the skins of the smaller set.
    const known = name === 'AppPreload' || name === 'Login' ? theme : gameTheme;
    const named = Object.values(components).flatMap(({ children, gears = [] }) => [
      ...children.map(([, , place]) => place?.skin),
      ...gears.map(({ set }) => set.skin),
    ]);
    return [...new Set(named)].filter(skin => skin && !known[skin]).map(skin => `${name}: ${skin}`);
  });
  expect(wrong).toEqual([]);
});
