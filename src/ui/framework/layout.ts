import { createView } from '../../platform/kit/build';
import type { Component } from '../../platform/kit/component';
import type { ComponentSource, PackageSource, View } from '../../platform/kit/package';

type Members<V> = Extract<keyof V, `m_${string}`>;

/** A view with the names by which its screen calls its parts. */
export interface Layout<V, Ui> {
  create(): V & Component;
  /** Finds the named parts in a view made by `create`, or in one that stands in another view. */
  parts(view: V & Component): Ui;
}

export type UiOf<L> = L extends Layout<never, infer Ui> ? Ui : L extends Layout<infer _V, infer Ui> ? Ui : never;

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
): Layout<View<C[Name]>, { readonly [K in keyof Names]: View<C[Name]>[Names[K]] }> {
  return {
    create: () => createView(source.name, component) as View<C[Name]> & Component,
    parts: view =>
      Object.fromEntries(Object.entries(names).map(([own, member]) => [own, view[member]])) as {
        readonly [K in keyof Names]: View<C[Name]>[Names[K]];
      },
  };
}
