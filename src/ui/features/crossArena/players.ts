/*
 * Fills the two parts that show a cross arena player: the badge of his grade, and the line with
 * his head, server, name and power. The view types are derived from the package's own components,
 * so a part name that the package lacks fails to compile.
 */
import { CutName } from '../../../core/playerName';
import { CrossArenaProtoManager } from '../../../data/config/arenas/crossArenaProtoManager';
import { serverLabel } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import type { CrossArenaPlayerSimple } from '../../../protocol/crossArena';
import { drawPlayerHead } from '../../common/players/roleHead';
import { qqBlueIcon } from '../../framework/icons/avatars';
import { setGMIcon } from '../../framework/icons/portraits';
import type { PageArena } from '../../packages/PageArena';

type Components = (typeof PageArena)['components'];
export type Part<Name extends keyof Components> = View<Components[Name]>;

export const NameLength = { short: 6, long: 8 } as const;

/** A grade without a level shows the stars beyond its beginning. Gives the grade's name. */
export function drawBadge(
  { m_icon, m_level, m_stars }: Part<'Badge'>,
  grade: number,
  perForce: number,
): string {
  // Level and stars exclude each other: with an empty level and star 3 the badge reads X3, with a
  // level the stars stay hidden, and with neither a level nor a star above 0 both are hidden.
  const { icon, level, name, star } = CrossArenaProtoManager.Instance.GetGradeParam(grade, perForce);
  m_icon.url = icon;
  m_level.text = level;
  m_level.visible = !!level;
  m_stars.text = `X${star}`;
  m_stars.visible = !level && star > 0;
  return name;
}

export function drawPlayer(
  view: Part<'Player'>,
  player: CrossArenaPlayerSimple,
  nameLength: number = NameLength.long,
): void {
  drawPlayerHead(view.m_head, player);
  // A player whose server id is 0 or less shows no server label, though its text is still written
  // below.
  view.m_server.visible = player.serverId > 0;
  view.m_server.m_n1.text = serverLabel(player.serverId);
  view.m_name.text = CutName(player.name, false, nameLength);
  view.m_power.m_Power.text = String(player.teamFightPower);
  setGMIcon(view.m_office, player.truncheonLv);
  qqBlueIcon(view.m_blue, player.isblue, player.blueLevel, player.blueLuxury, player.blueYear);
}
