/*
 * Builds components of a small package before and after their class is registered, and checks that
 * the names given to `_gu` become members. The order matters: `before` has to be built while
 * nothing is bound.
 */
import { expect, test } from 'vitest';
import { createView } from '../platform/kit/build';
import { Component } from '../platform/kit/component';
import { definePackage } from '../platform/kit/package';
import { _gb, _gu } from './uiBind';

definePackage('BindTest', 'bindtest', {
  BuffIcon: {
    children: [
      ['n1', 'loader'],
      ['n2', 'image'],
      ['n3', 'text'],
    ],
    controllers: [['c1', 'small', 'large']],
    transitions: [['t0']],
  },
  Row: { children: [['n1', 'BindTest/BuffIcon']] },
});

/**
 * Names go by position: `m_icon` is n1, `m_ban` is n2 and `m_size` is c1. The third child and the
 * transition get no member.
 */
const BuffIcon = _gu(
  Component,
  'BindTest',
  'BuffIcon',
  'ui://bindtestBuffIcon',
  ['m_icon', 'm_ban'],
  ['m_size'],
);

test('a bound component has its members by their place, wherever it stands', () => {
  const before = createView('BindTest', 'BuffIcon');
  expect(before).not.toBeInstanceOf(BuffIcon);

  const binder = _gb([BuffIcon]);
  binder.bindAll();
  // Binding again registers the same class under the same URL, and a binder without classes has
  // nothing to register.
  binder.bindAll();
  _gb().bindAll();
  expect(before).not.toHaveProperty('m_icon');

  const icon = createView('BindTest', 'Row')!.children[0] as Component;
  for (const view of [icon, BuffIcon.createInstance()!]) {
    expect(view).toBeInstanceOf(BuffIcon);
    const [m_icon, m_ban] = view.children;
    expect(view).toMatchObject({ m_icon, m_ban, m_size: view.controllers[0] });
  }
});
