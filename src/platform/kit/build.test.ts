/*
 * Builds views from one small package definition and checks them from outside: their members and
 * edges, what controllers change and give back, which class an address makes, how texts fit, and
 * how buttons answer the pointer. Tests make their own views, so a value set on one view doesn't
 * reach the next test. The stage and the clock are shared by all.
 */
import { expect, test, vi } from 'vitest';
import { clock } from '../clock';
import { stage } from '../node';
import { pointer } from '../pointer';
import { report } from '../report';
import { createByUrl, createView, registerClass } from './build';
import { Component } from './component';
import { definePackage } from './package';
import { skins } from './skins';

const Demo = definePackage('BuildDemo', 'builddem', {
  Panel: {
    size: [600, 400],
    children: [
      ['bg', 'loader', { fill: true }],
      ['close', 'button', { right: 10, y: 10, w: 40, h: 40 }],
      ['hint', 'text', { x: 10, y: 20, text: 'open' }],
      ['footer', 'component', { x: 20, right: 20, bottom: 0, h: 50 }],
      ['badge', 'BuildDemo/Badge', { center: 'both' }],
    ],
    controllers: [
      ['state', 'open', 'closed'],
      ['colour', 'plain', 'red'],
    ],
    gears: [
      { on: 'state', page: 1, child: 'hint', set: { text: 'closed', x: 300 } },
      { on: 'state', page: [1, 2], child: ['badge', 'footer'], set: { visible: false } },
      { on: 'colour', page: 1, child: 'hint', set: { color: '#ff0000' } },
    ],
    transitions: [['t0']],
  },
  Badge: {
    size: [100, 50],
    children: [
      ['0', 'loader'],
      ['title', 'text'],
    ],
  },
  Tab: {
    kind: 'button',
    size: [100, 50],
    children: [['bg', 'shape', { fill: true, skin: 'button' }]],
    controllers: [['state', 'other', 'chosen']],
    gears: [{ on: 'state', page: 1, child: 'bg', set: { skin: 'close' } }],
  },
  Texts: {
    size: [200, 400],
    children: [
      ['limited', 'text', { x: 0, y: 0, w: 200, h: 60, size: 24, wrap: true }],
      ['growing', 'text', { x: 0, y: 60, w: 200, h: 60, size: 24, wrap: true, grows: true }],
      ['following', 'text', { x: 0, y: 200, w: 200, size: 24, wrap: true }],
    ],
  },
  Player: {
    size: [200, 50],
    children: [
      ['medal', 'loader', { x: 10, y: 0, w: 40, h: 40, leads: 'name' }],
      ['name', 'text', { x: 60, y: 0, w: 100, h: 40 }],
    ],
  },
  Generated: {
    children: [
      ['bg', 'loader'],
      ['closeBtn', 'button'],
      ['title', 'text'],
      ['list', 'list'],
      ['n5', 'text'],
      ['sure', 'button'],
    ],
  },
});
/**
 * Merges the package into the interface for the type checker only; nothing of it is left at run
 * time.
 */
declare module './package' {
  interface Packages {
    BuildDemo: typeof Demo;
  }
}

test('a view has its parts as members, by name and by index, and keeps them at its edges', () => {
  const view = createView(Demo, 'Panel');
  expect(view.m_badge.m_title).toBe(view.m_badge.child('title'));
  expect(view.children.map(child => child.name)).toEqual(['bg', 'close', 'hint', 'footer', 'badge']);
  expect(view.m_state).toBe(view.controller('state'));
  expect(view.m_t0).toBe(view.transition(0));

  // The panel grows from 600 by 400 to 700 by 500. What is held at the right moves along: 700 - 10
  // - 40 puts the button at 650. What is held at both sides stretches: 700 - 20 - 20 makes the
  // footer 660 wide. The badge stays in the middle, at (700 - 100) / 2 and (500 - 50) / 2.
  view.setSize(700, 500);
  expect(view.m_bg).toMatchObject({ x: 0, width: 700, height: 500 });
  expect(view.m_close).toMatchObject({ x: 650, y: 10, width: 40 });
  expect(view.m_footer).toMatchObject({ x: 20, y: 450, width: 660, height: 50 });
  expect(view.m_badge).toMatchObject({ x: 300, y: 225 });
});

test('a controller moves its children at once and gives them their own values back', () => {
  const view = createView(Demo, 'Panel');
  const { m_state: state, m_colour: colour, m_hint: hint, m_badge: badge, m_footer: footer } = view;
  // Written after the view was built, so this and not `open` from the definition is the text that
  // must come back later.
  hint.text = 'welcome';
  state.selectedIndex = 1;
  colour.selectedPage = 'red';
  expect(hint).toMatchObject({ text: 'closed', x: 300, color: '#ff0000' });
  expect([badge.visible, footer.visible]).toEqual([false, false]);

  // The definition names only pages 0 and 1, yet index 2 is accepted, and the second gear covers
  // it. The first gear holds for page 1 alone, so text and x return to their own values, while the
  // colour belongs to the other controller and stays.
  state.selectedIndex = 2;
  expect(hint).toMatchObject({ text: 'welcome', x: 10, color: '#ff0000' });
  expect(badge.visible).toBe(false);

  // A gear must keep hold of its child under a new name, or the badge would stay hidden when no
  // page is selected.
  badge.name = 'called otherwise';
  state.selectedIndex = -1;
  expect(badge.visible).toBe(true);
  expect(state.selectedPage).toBe('');
  expect(state.previousIndex).toBe(2);
});

test('every form of an address makes the class that was registered last', () => {
  class Fancy extends Component {}
  const before = createView(Demo, 'Panel').m_badge;
  // This form joins the second argument of `definePackage` to the component's name without a
  // slash. It means the same badge as the next line, so the later class must win for this form
  // too.
  registerClass('ui://builddemBadge', Component);
  registerClass('ui://BuildDemo/Badge', Fancy);
  expect(before).not.toBeInstanceOf(Fancy);
  for (const url of ['BuildDemo/Badge', 'ui://BuildDemo/Badge', 'ui://builddemBadge'])
    expect(createByUrl(url)).toBeInstanceOf(Fancy);
  expect(createView(Demo, 'Panel').m_badge).toBeInstanceOf(Fancy);
});

test('an unknown package gives nothing, with one line in the log', () => {
  const error = vi.spyOn(report, 'error').mockImplementation(() => {});
  expect(createView('Nowhere', 'Panel')).toBeUndefined();
  // Here the package is known and only the component is missing, which gives a second line in the
  // log.
  expect(createView('BuildDemo', 'Nothing')).toBeUndefined();
  expect(error).toHaveBeenCalledTimes(2);
  error.mockRestore();
});

test('a wrapped text stays within the height of its place, unless it may grow', () => {
  const { m_limited: limited, m_growing: growing, m_following: following } = createView(Demo, 'Texts');
  const fields = [limited, growing, following];
  const write = (text: string) => {
    for (const field of fields) field.text = text;
    return fields.map(field => [field.height, field.runs[0].style.fontSize]);
  };
  // Without a height in its place, the third field is as high as its text, so it tells the height
  // of one line and no font measure has to be written here.
  const [line] = write('Gold')[2];
  expect(write('Gold')).toEqual([
    [60, 24],
    [60, 24],
    [line, 24],
  ]);
  // At size 24 the long text needs more than 60, as the third field shows. The first field keeps
  // its 60 and makes the letters smaller; the second grows to the height of the third.
  const [[height, size], [grown], [followed]] = write('Gold for everybody who comes');
  expect(limited.textHeight).toBeLessThanOrEqual(height);
  expect(size).toBeLessThan(24);
  expect([height, grown]).toEqual([60, followed]);
  expect(followed).toBeGreaterThan(60);
});

test('a name begins where its medal would be, if there is none', () => {
  const { m_medal, m_name } = createView(Demo, 'Player');
  // The address changes there and back, with one picture following another, so that a shift which
  // adds up or isn't undone would show. The name's own x is 60, the medal's 10.
  const places = ['', 'gold.png', 'silver.png', ''].map(url => {
    m_medal.url = url;
    return m_name.x;
  });
  expect(places).toEqual([10, 60, 60, 10]);
});

test('children without a place can be read and pressed', () => {
  const view = createView(Demo, 'Generated');
  const { m_bg: back, m_closeBtn: close, m_list: list, m_n5: text, m_sure: sure } = view;
  expect(back).toMatchObject({ width: view.width, height: view.height });
  expect(close.x + close.width).toBeGreaterThan(view.width - 20);
  // By the rules in `autoLayout` a close button or a list makes this a window 640 wide, and the
  // list gets 640 - 2 * 12 = 616 of it.
  expect(list.width).toBeGreaterThan(view.width * 0.9);
  // Below the title bar the list runs from y 56 to 256, the text from 264 to 292, and the button
  // starts at 300: a gap of 8 after each line. Buttons are placed last, wherever they stand among
  // the children.
  expect(text.y).toBeGreaterThanOrEqual(list.y + list.height);
  expect(sure.y).toBeGreaterThanOrEqual(text.y + text.height);
  expect(sure.y + sure.height).toBeLessThanOrEqual(view.height);
});

test('a tab shows what its controller says, also when its list still has it selected', () => {
  const tab = createView(Demo, 'Tab');
  const plain = tab.m_bg.style;
  tab.selected = true;
  tab.m_state.selectedIndex = 1;
  expect(tab.m_bg.style).toBe(skins.get('close').shape);
  // The tab is still selected here, and is told so once more. Its look must follow the controller
  // back to page 0 all the same.
  tab.m_state.selectedIndex = 0;
  tab.selected = true;
  expect(tab.m_bg.style).toBe(plain);
});

test('buttons switch, show their state and survive the removal of all click handlers', () => {
  const { m_close: button } = createView(Demo, 'Panel');
  // The button measures 40 by 40, so from the corner of the stage its middle lies at (20, 20),
  // where the taps go.
  stage.add(button).setPosition(0, 0);
  const taps: string[] = [];
  button.mode = 'check';
  button.on('click', () => taps.push('old'));
  // Drops every click handler at once. Switching must not depend on one of them, or the taps below
  // would no longer change `selected`.
  button.off('click');
  button.on('click', () => taps.push(`selected ${button.selected}`));
  pointer.tap(20, 20);
  pointer.tap(20, 20);
  button.enabled = false;
  pointer.tap(20, 20);
  // The first tap already reads true, so the button switches before its handlers run. The third
  // tap finds it disabled and leaves no note.
  expect(taps).toEqual(['selected true', 'selected false']);
  button.dispose();
  clock.step(16);
});
