import type { Button } from '../../platform/kit/button';
import type { Controller } from '../../platform/kit/controller';
import type { TextField } from '../../platform/text/textField';

type TwoTitles = Button & { readonly m_n0: TextField; readonly m_type: Controller };

/** Titles a button that has a second, smaller label for a title that is too long for it. */
export function setFittingTitle(button: TwoTitles, title: string): void {
  button.title = button.m_n0.text = title;
  button.m_type.selectedIndex = (button.titleField?.textWidth ?? 0) < button.width ? 0 : 1;
}
