/*
 * Writes a player's head, server and name into a row, and the icon and coloured title of a report.
 * The functions keep no state and don't depend on each other. The crowning time alone comes back
 * as text, for the caller to place.
 */
import { CutName } from '../../../core/playerName';
import { sysPicture } from '../../../core/resPath';
import type { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { ownClock } from '../../../framework/utils/calendar';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { langList } from '../../../framework/utils/lang';
import { TimeUnit, timeOfDay, timestampFormat } from '../../../framework/utils/times';
import type { Component } from '../../../platform/kit/component';
import type { Loader } from '../../../platform/kit/loader';
import type { TextField } from '../../../platform/text/textField';
import { drawRoleHead } from '../players/roleHead';

// What the rows of the ladder and of the extra rank share.

const { EquiptColor, DEEP_RED, DEEP_GREEN } = GlobalConst;
/**
 * The number in the middle is a position in the list of texts '117022', not a text of its own.
 */
const REPORT_LOOKS: Readonly<Record<number, readonly [icon: string, title: number, color: string]>> = {
  0: ['jinji_icon_h4', 0, EquiptColor[3]],
  1: ['jinji_icon_h2', 2, DEEP_RED],
  10: ['jinji_icon_h3', 1, DEEP_GREEN],
  11: ['jinji_icon_h1', 3, DEEP_RED],
};

export function drawRole(
  role: RoleInfo,
  head: Component | null,
  server: { m_n1: TextField },
  name: TextField,
): void {
  // A row without a head passes null and still gets its server and name.
  if (head) drawRoleHead(head, role);
  server.m_n1.text = `S${role.showServerId}`;
  name.text = CutName(role.name);
}

export function drawReportType(type: number, icon: Loader, title: TextField): void {
  // A type without an entry takes the look of its remainder by two: 12 looks like 0, and 13 like
  // 1.
  const [picture, entry, color] = REPORT_LOOKS[type] ?? REPORT_LOOKS[type % 2];
  icon.url = sysPicture(picture);
  // A text that the language lacks leaves the title empty.
  title.text = langList('117022')[entry] ?? '';
  title.color = color;
}

/** When somebody became champion. */
export function crowningTime(time: number): string {
  const { month, day: dayOfMonth } = ownClock(time);
  const units = langList('timeUnit');
  // A language without a word for the day of a month has one for months only as a duration.
  const day = units[TimeUnit.dayOfMonth]
    ? `${month}${units[TimeUnit.month]}${dayOfMonth}${units[TimeUnit.dayOfMonth]}`
    : timestampFormat(time);
  return `${day} ${timeOfDay(time)}`;
}
