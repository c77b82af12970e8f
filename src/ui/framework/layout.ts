import { createView } from '../../platform/kit/build';
import type { Component } from '../../platform/kit/component';
import type { ComponentSource, PackageSource, View } from '../../platform/kit/package';

type Members<V> = Extract<keyof V, `m_${string}`>;

/** A component of a package, with the names by which its screen calls its parts. */
export interface Layout<Ui = unknown, V = Component> {
  create(): V & Component;
  /** The named parts of a view that `create` made, or that stands in another view. */
  parts(view: V): Ui;
}

/**
 * Names the parts of a component that a screen uses, so that the package's own names stand in one
 * place: `layout(PageSelectMap, 'WorldLevel', { title: 'm_n2', body: 'm_n3' })`.
 */
export function layout<
  C extends Record<string, ComponentSource>,
  Name extends Extract<keyof C, string>,
  const Names extends Record<string, Members<View<C[Name]>>>,
>(
  source: PackageSource<C>,
  component: Name,
  names: Names,
): Layout<{ readonly [K in keyof Names]: View<C[Name]>[Names[K]] }, View<C[Name]>> {
  type V = View<C[Name]>;
  return {
    create: () => createView(source, component) as V & Component,
    parts: view =>
      Object.fromEntries(Object.entries(names).map(([own, member]) => [own, view[member]])) as {
        readonly [K in keyof Names]: V[Names[K]];
      },
  };
}
