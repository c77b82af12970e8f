import { GlobalConst } from '../../../framework/utils/globalConst';
import { clamp } from '../../../platform/clamp';
import { clock } from '../../../platform/clock';
import type { Component } from '../../../platform/kit/component';
import { SkinShape } from '../../../platform/kit/skins';
import { Shape } from '../../../platform/leaves';
import type { DisplayNode } from '../../../platform/node';
import { TextField } from '../../../platform/text/textField';
import { partsOf, show, write } from './parts';

// Small signs on an icon. Those that the icon's layout lacks are made when they are first needed.

export function itemUIRedPoint(icon: Component, visible: boolean): void {
  if (partsOf(icon).m_red_point) show(icon, visible, 'm_red_point');
  else if (visible || icon.child('redPoint')) {
    mark(icon, 'redPoint', 'redPoint', { x: icon.width - 20, y: 0, size: 20 }).visible = visible;
  }
}

/** The sign of a reward in whose place another one can be chosen. */
export function showChangeIcon(icon: Component, visible: boolean): void {
  show(icon, visible, 'm_cz');
}

/** For which aim of an activity a reward counts, from 1 on. */
export function setProfitTarget(icon: Component, target?: number | null): void {
  numbered(icon, 'target', 'badge', target, { x: 2, y: 38, size: 26 });
}

/** The divine fire of a hero. */
export function godItemUIFireMark(icon: Component, reincarnationLevel?: number | null): void {
  numbered(icon, 'fire', 'fire', reincarnationLevel, { x: icon.width - 34, y: 30, size: 30 });
}

/** An arm's enchantment, in the colour of its grade. */
export function setEnchantmentMark(icon: Component, grade = 0): void {
  if (!grade && !icon.child('enchantment')) return;
  const sign = mark(icon, 'enchantment', '', { x: 4, y: icon.height - 38, size: 34 });
  sign.visible = grade > 0;
  if (grade) sign.skin = `enchanted${clamp(grade, 4, 6)}`;
}

/** A hero that is only lent for a try. */
export function setTryFlagShow(icon: Component, visible: boolean): void {
  if (visible || icon.child('try')) {
    mark(icon, 'try', 'clock', { x: 4, y: icon.height - 34, size: 28 }).visible = visible;
  }
}

/** A red label with a word. */
export function setRedPart(icon: Component, text: string, visible: boolean): void {
  const known = icon.child('redPart');
  if (!visible && !known) return;
  const label = mark(icon, 'redPart', 'badge', { x: 0, y: 0, size: 24 });
  const word = textOn(label);
  write(word, text);
  label.setSize(word.textWidth + 16, 24);
  word.setSize(label.width, 24);
  label.visible = visible;
}

/** Colours of the places for magic weapon, artifact and secret weapon. */
const gearColors = [GlobalConst.PURPLE, GlobalConst.ORANGE, GlobalConst.CYAN] as const;

/** The frame of a place for a hero's special gear: 1 magic weapon, 2 artifact, 3 secret weapon. */
export function itemGodEquipKuang(icon: Component, kind?: number | null): void {
  const known = icon.child('gearFrame') as Shape | undefined;
  const borderColor = kind ? gearColors[kind - 1] : undefined;
  if (!known && !borderColor) return;
  const frame = known ?? icon.add(new Shape());
  frame.name = 'gearFrame';
  frame.visible = !!borderColor;
  frame.setSize(icon.width, icon.width);
  if (borderColor) frame.style = { radius: 12, border: 3, borderColor };
}

/** The glow around a limited hero. */
export function setGodLimitEffect(frame: DisplayNode | null | undefined, isLimited?: boolean | null): void {
  if (frame) frame.visible = !!isLimited;
}

const beatTime = 600;
const faintest = 0.3;

/** Lets the selection frame pulse until `clearSleTween`, as long as somebody can see it. */
export function itemSleTween(icon: Component): void {
  const { m_sel_frame: frame } = partsOf(icon);
  if (!frame) return;
  frame.visible = true;
  const start = clock.now;
  const beat = () => {
    if (!frame.isOnStage) return;
    const phase = (((clock.now - start) / beatTime) * Math.PI) % (2 * Math.PI);
    frame.alpha = faintest + ((1 - faintest) * (1 + Math.cos(phase))) / 2;
  };
  const run = () => clock.frameLoop(1, frame, beat);
  clearSleTween(icon);
  frame.on('onStage', run, pulse);
  frame.on('offStage', () => clock.clearAll(frame), pulse);
  if (frame.isOnStage) run();
}

export function clearSleTween(icon: Component): void {
  const { m_sel_frame: frame } = partsOf(icon);
  if (!frame) return;
  frame.offOwner(pulse);
  clock.clearAll(frame);
  frame.alpha = 1;
}
/** Owns what the pulse hears of its frame. */
const pulse = {};

interface Spot {
  x: number;
  y: number;
  size: number;
}

function numbered(icon: Component, name: string, skin: string, value: number | null | undefined, spot: Spot) {
  if (!value && !icon.child(name)) return;
  const sign = mark(icon, name, skin, spot);
  sign.visible = !!value;
  if (value) write(textOn(sign), value);
}

function mark(icon: Component, name: string, skin: string, { x, y, size }: Spot): SkinShape {
  const known = icon.child(name);
  if (known instanceof SkinShape) return known;
  const sign = icon.add(new SkinShape());
  sign.name = name;
  sign.skin = skin;
  sign.setPosition(x, y);
  sign.setSize(size, size);
  return sign;
}

function textOn(sign: SkinShape): TextField {
  const [known] = sign.children;
  if (known instanceof TextField) return known;
  const text = sign.add(new TextField());
  text.fontSize = 15;
  text.bold = true;
  text.color = GlobalConst.WHITE;
  text.stroke = 2;
  text.strokeColor = '#3a1206';
  text.align = 'center';
  text.valign = 'middle';
  text.setSize(sign.width, sign.height);
  return text;
}
