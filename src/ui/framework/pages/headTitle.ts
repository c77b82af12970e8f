import type { View } from '../../../platform/kit/package';
import type { CommonCom } from '../../packages/CommonCom';
import type { PageTitle } from './frameRules';

const GAP = 10;

type Head = View<(typeof CommonCom)['components']['HeadContent']>;

/** Writes the title into a head, and behind it the "?" if there is help. */
export function drawTitle(
  head: Pick<Head, 'm_Name' | 'm_wenhao' | 'm_wenhaoBox'>,
  { title, helpkey }: PageTitle,
): void {
  const { m_Name: name, m_wenhao: sign, m_wenhaoBox: button } = head;
  name.text = title.trimEnd();
  sign.visible = helpkey > 0;
  const way = name.x + name.textWidth + GAP - sign.x;
  sign.x += way;
  button.x += way;
}
