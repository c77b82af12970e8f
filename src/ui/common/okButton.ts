import { lang } from '../../framework/utils/lang';
import type { View } from '../../platform/kit/package';
import type { TextField } from '../../platform/text/textField';
import type { AlertOKArgs } from '../framework/alerts';
import type { AppPreload } from '../packages/AppPreload';
import { alignMessage } from './messageMarkup';

const usualWidth = 306;

/** The one button of a message: its text, width and colour. */
export function showOKButton(
  button: View<(typeof AppPreload)['components']['Button']>,
  { okTitle, btnWidth, buttonType = 0 }: Pick<AlertOKArgs, 'okTitle' | 'btnWidth' | 'buttonType'>,
): void {
  button.title = okTitle || lang('469');
  const middle = button.x + button.width / 2;
  button.width = btnWidth || usualWidth;
  button.x = middle - button.width / 2;
  button.m_color.selectedIndex = buttonType < 2 ? 1 - buttonType : buttonType;
}

/** Aligns a message as the opener wants it, else by its width. */
export function alignAs(others: unknown, field: TextField, centresShort: boolean): void {
  if (others) field.align = (others as { align?: TextField['align'] }).align ?? 'center';
  else alignMessage(field, centresShort);
}
