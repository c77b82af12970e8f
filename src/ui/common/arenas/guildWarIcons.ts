import { ResPath } from '../../../core/resPath';
import { q_gvg_timetable } from '../../../data/config/guildWar/gvgMatchProtoMgr';

export const cheerIconURL = (): string => ResPath.GVGIconPath('gvg_cheer');

/** The sign of a period of the guild war; none outside of them. */
export function guildWarPeriodIcon(period: number): string {
  const icon = q_gvg_timetable.get(period)?.q_icon;
  return icon ? ResPath.GVGIconPath(icon) : '';
}
