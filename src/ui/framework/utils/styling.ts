import { ResPath } from '../../../core/resPath';
import { H5Console } from '../../../framework/h5Console';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { getSpaces } from '../../../framework/utils/text';
import { clamp } from '../../../platform/clamp';
import type { Label } from '../../../platform/kit/label';
import { Loader } from '../../../platform/kit/loader';
import { textOf } from '../../../platform/kit/look';
import { showShare } from '../../../platform/kit/progressBar';
import type { DisplayNode } from '../../../platform/node';
import { TextField } from '../../../platform/text/textField';
import { appLook } from './appLook';

/** Looks of button titles by kind: green, blue, grey. Any other kind is white without an outline. */
const titleLooks = [
  { color: '#FFFFFF', stroke: 2, strokeColor: GlobalConst.GREEN_STROKE },
  { color: '#FFFFFF', stroke: 2, strokeColor: GlobalConst.BLUE_STROKE },
  { color: '#A1A1A1', stroke: 2, strokeColor: GlobalConst.GRAY_STROKE },
] as const;

export function setBtnTxt(title: DisplayNode | null | undefined, kind = 0, fontSize?: number): void {
  const field = title && textOf(title);
  if (!field) {
    H5Console.log('setBtnTxt: no text field');
    return;
  }
  Object.assign(field, titleLooks[kind] ?? { color: '#FFFFFF', stroke: 0 });
  if (fontSize) field.fontSize = fontSize;
}

const shares = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 } as const;

/** Makes a text smaller as a whole until it fits the width. One that fits keeps its size. */
export function setTextScale(title: DisplayNode | null | undefined, maxWidth: number): void {
  const field = title && textOf(title);
  if (!field || field.disposed) return;
  if (!field.anchored) field.setPivot(shares[field.align], shares[field.valign]);
  field.setScale(Math.min(maxWidth / (field.textWidth || 1), 1));
}
export const setBtnTxtScale = setTextScale;

/** Shows a bar filled to its share, cut and not squeezed. */
export function SetProcessRect(bar: DisplayNode | null | undefined, value: number, max: number): void {
  if (bar) showShare(bar, max > 0 ? clamp(value / max, 0, 1) : 0);
}

/** Takes colour out of a picture: 0 is normal, -60 dimmed, -100 grey. */
export function SetColorFilter(
  node: DisplayNode | null | undefined,
  _first: number,
  _second: number,
  saturation: number,
): void {
  if (node) node.saturation = saturation;
}

const richTexts = 'RichText';

/** A text with tags, no wider than allowed. Give it back with `GameUtils.setPool('RichText', text)`. */
export function CreateText(html: string, maxWidth = 500, color = '#ffffff', fontSize = 20): TextField {
  const text = GameUtils.getPool<TextField>(richTexts) ?? new TextField();
  Object.assign(text, { font: appLook.defautFont, fontSize, color, letterSpacing: 0, leading: 10 });
  text.wordWrap = false;
  text.autoSize = 'none';
  text.html = html;
  const isTooWide = text.textWidth > maxWidth;
  text.width = isTooWide ? maxWidth : text.textWidth;
  text.wordWrap = isTooWide;
  text.autoSize = 'height';
  return text;
}

/** Pictures of the money that the title of a button may name. */
const titleIcons: Readonly<Record<string, () => string>> = {
  '{d}': () => ResPath.getMoneySmallIcon('money_2'),
  '{g}': () => ResPath.getMoneySmallIcon('money_1'),
  '{j}': () => ResPath.getMoneySmallIcon('money_15'),
  '{s}': () => ResPath.getMoneySmallIcon('money_16'),
  '{a}': () => ResPath.getGoodsIcon('rename_card_role'),
  '{b}': () => ResPath.getGoodsIcon('rename_card_guild'),
};

export const getSmallIcon = (token: string): string | undefined => titleIcons[token]?.();

/** Titles a button with a text that names a money, as "Buy {d}100", and puts its picture there. */
export function setLvBtnComTxt(button: Label, text: string): void {
  const field = button.titleField;
  const icon = button.child('icon');
  if (!field) return;
  const start = text.indexOf('{');
  const token = start < 0 ? '' : text.slice(start, start + 3);
  const picture = getSmallIcon(token) ?? '';
  if (icon instanceof Loader) icon.url = picture;
  if (!picture) {
    field.text = text;
    return;
  }
  const widthOf = (part: string) => {
    field.text = part;
    return field.textWidth;
  };
  const space = widthOf(getSpaces(1));
  const before = widthOf(text.slice(0, start));
  const whole = widthOf(text.replace(token, getSpaces(space > 9 ? 5 : 7)));
  if (icon) icon.x = (button.width - whole) / 2 + before + space / 2;
}
