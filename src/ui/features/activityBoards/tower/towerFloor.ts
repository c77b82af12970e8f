/*
 * Draws one floor of a tower and the plate of whoever holds it. The two functions work separately:
 * one sets the building's size, pictures and number from a unit that may be absent, the other
 * looks up a player or guild by ranking key and unit id and fills the plate. Neither keeps any
 * state.
 */
import { CutName } from '../../../../core/playerName';
import { ResPath } from '../../../../core/resPath';
import type { RoleInfo } from '../../../../data/nodes/society/roleInfo';
import { services } from '../../../../framework/services';
import type { CrossRankUnitInfo } from '../../../../protocol/rankings';
import type { ActivityView } from '../../../common/activities/activityView';
import { drawRoleHead } from '../../../common/players/roleHead';
import { setTap } from '../../../framework/icons/clicks';
import { itemRoleHeadnil, setGMIcon } from '../../../framework/icons/portraits';

export type Floor = ActivityView<'TowerFloorItem'>;

/**
 * The empty allowance comes off either height: a ground floor measures 491 with a unit and 411
 * without, an upper one 282 or 202.
 */
const Height = { ground: 491, upper: 282, lessWhenEmpty: 80 } as const;

const picture = (name: string) => `${ResPath.CommonUIPath}${name}.png`;

/** Without a unit it is the air above the tower. */
export function drawFloor(floor: Floor, number: number, unit: CrossRankUnitInfo | undefined): void {
  const isGround = number === 1;
  floor.height = (isGround ? Height.ground : Height.upper) - (unit ? 0 : Height.lessWhenEmpty);
  floor.m_floor.selectedIndex = Number(!isGround);
  floor.m_build.selectedIndex = 0;
  floor.m_n1.url = picture('bbt_jz1');
  floor.m_n2.url = picture('bbt_jz2');
  for (const window of [floor.m_n5, floor.m_n6, floor.m_n7, floor.m_n8]) window.url = picture('bbt_jz3');
  floor.m_n10.text = floor.name = String(number);
  // The height and pictures are set even when there is no unit; the floor is merely hidden.
  floor.visible = !!unit;
}

/** The player or the guild that has built a floor. */
export function drawHolder(
  { m_n0: head, m_n1: server, m_n2: guildBox, m_n3: office, m_n4: name }: Floor['m_n4'],
  rankKey: string,
  unitId: string,
  onTap: (role: RoleInfo) => void,
): void {
  const node = services.data.ActivityNode;
  const role = node.getRoleInfo(rankKey, unitId);
  const guild = node.getGuildInfo(rankKey, unitId);
  // A role takes precedence over a guild: if both exist, name and badge come from the role, even
  // when its guild name is empty.
  const [guildName, medal] = role ? [role.guildName, role.guildBadge] : [guild?.guildName, guild?.badgeId];
  if (role) drawRoleHead(head, role);
  else itemRoleHeadnil(head);
  setTap(head, role && (() => onTap(role)));
  setGMIcon(office, role?.officeRank ?? 0, role?.totalMarkLv);
  server.visible = !!role;
  server.m_n1.text = role ? `S${role.showServerId}` : '';
  name.text = CutName(role?.name);
  // A player without a guild has no name here, so the whole box disappears and its picture is
  // cleared.
  guildBox.visible = !!guildName;
  guildBox.m_n0.url = guildName ? ResPath.getMedal(medal ?? 0) : '';
  guildBox.m_n1.text = CutName(guildName);
}
