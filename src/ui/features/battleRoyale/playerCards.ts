/*
 * Fills the views that present players and their troops: a large card, a small block that can be
 * tapped, and rows of fighters under a heading. The functions keep no state; they write into the
 * view they are given, so a view can be filled again for someone else. The two troop functions
 * differ in their source, the player's own data or a record from the server, and both end in the
 * same heading and the same slots.
 */
import { GameConfig } from '../../../core/gameConfig';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { playButtonSound } from '../../../core/soundType';
import type { Monster } from '../../../data/config/battleRoyale/rules';
import type { BattleRoyaleTeamInfo } from '../../../data/nodes/battleRoyale/teamInfo';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { LvStr, serverLabel, shortNumberByUnit } from '../../../framework/utils/text';
import type { GodTroopSimpleShowGroup } from '../../../protocol/zoneRecords';
import { drawGod, type ShownGod, slotWidth } from '../../common/godIcons';
import { drawRoleHead } from '../../common/players/roleHead';
import { onTap } from '../../framework/buttonEffects';
import { qqBlueIcon } from '../../framework/icons/avatars';
import { monsterHead } from '../../framework/icons/heroIcon';
import { itemUIMask } from '../../framework/icons/overlay';
import { setGMIcon, setGuildItem } from '../../framework/icons/portraits';
import { setTextScale } from '../../framework/utils/styling';
import { BattleRoyaleUtils } from './battleRoyaleUtils';
import type { ViewOf } from './map/views';

const SLOTS = 5;
const NAME_WIDTH = 230;
const SHORT_NAME = 8;

/** The pages of a troop row's controller. */
export const Know = { hidden: 0, known: 1, none: 2 } as const;

export const ownRole = () => new RoleInfo(services.data.CharactorInfo, GameConfig.Server?.serverID);

export const shortName = (role: RoleInfo) => CutName(role.name, false, SHORT_NAME);
/**
 * Brings a list to exactly five entries: two gods are followed by three undefined ones, and a
 * sixth would be cut off.
 */
export const inSlots = <God>(gods: readonly God[]) => Array.from({ length: SLOTS }, (_, slot) => gods[slot]);
/**
 * Empty places count as 0, so powers of 100, null and 50 add up to 150.
 */
export const powerOf = (fighters: readonly ({ fightPower: number } | null | undefined)[]) =>
  fighters.reduce((sum, fighter) => sum + (fighter?.fightPower ?? 0), 0);

/**
 * The power is worked out from the role unless the caller passes a figure of its own.
 */
export function showPlayerCard(
  card: ViewOf<'PlayerCard'>,
  role: RoleInfo,
  power = BattleRoyaleUtils.getPower(role),
): void {
  drawRoleHead(card.m_head, role);
  card.m_name.text = `${LvStr}${role.level} ${CutName(role.name)}`;
  // Fits the text to the width, so it has to follow the assignment of the name.
  setTextScale(card.m_name, NAME_WIDTH);
  card.m_power.m_Power.text = String(power);
  card.m_server.m_n1.text = serverLabel(role.serverId);
  card.m_sex.url = ResPath.getSexIconUrl(role.sex);
  // Without a guild job the text is emptied, so that a card filled again doesn't keep the previous
  // player's.
  card.m_job.text = role.guildJob ? BattleRoyaleUtils.getGuildJobTxt(role.guildJob) : '';
  setGMIcon(card.m_gm, role.officeRank);
  setGuildItem(card.m_guild, role.guildName, role.guildBadge);
}

/** A tap on it opens the player's card. */
export function showPlayerBlock(block: ViewOf<'PlayerBlock'>, role: RoleInfo): void {
  drawRoleHead(block.m_head, role);
  block.m_name.text = shortName(role);
  block.m_server.m_n1.text = serverLabel(role.serverId);
  block.m_power.m_Power.text = String(BattleRoyaleUtils.getPower(role));
  setGMIcon(block.m_gm, role.officeRank);
  qqBlueIcon(block.m_blue, role.isBlue, role.blueLv, role.superBlue, role.yearBlue);
  setGuildItem(block.m_guild, role.guildName, role.guildBadge);
  onTap(block, () => {
    playButtonSound();
    BattleRoyaleUtils.openPlayerTips(role);
  });
}

type Cells = ViewOf<'TeamRow'>['m_gods'];

export function showMonsters(cells: Cells, monsters: readonly Monster[]): void {
  // The way to draw a cell is set before the items are assigned, here and in showGods.
  cells.rows<Monster>(({ modelId, level }, cell, index) => {
    cell.width = slotWidth(index);
    itemUIMask(cell.m_icon, 0);
    monsterHead(cell.m_icon, modelId, level);
  });
  // Unlike gods, monsters are not padded to five: three of them make three cells.
  cells.items = monsters;
}

export function showGods(cells: Cells, gods: readonly (ShownGod | null | undefined)[]): void {
  cells.rows<ShownGod | undefined>((god, cell, index) => {
    cell.width = slotWidth(index);
    drawGod(cell.m_icon, god);
  });
  // Padding keeps the row at five cells; for a place without a god the drawing function receives
  // undefined.
  cells.items = inSlots(gods);
}

/** The line above the fighters of a troop. */
export function showTeamHead(row: ViewOf<'TeamRow'>, name: string, power: number, state = ''): void {
  // Switches the row to the page for a troop whose fighters are known, whatever page it had.
  row.m_know.selectedIndex = Know.known;
  row.m_name.text = name;
  row.m_stateText.text = state;
  // Shortened with a unit here, whereas the cards above print the whole number.
  row.m_power.m_Power.text = shortNumberByUnit(power);
}

export function showOwnTeam(row: ViewOf<'TeamRow'>, team: BattleRoyaleTeamInfo): void {
  // The troop's number is its place among the ids, counted from 1: the second id gives 2. An id
  // that isn't among them would give 0.
  const number = BattleRoyaleUtils.teamIds.indexOf(team.troopIdx) + 1;
  const gods = team.getGods();
  showTeamHead(row, lang('115055', number), powerOf(gods), BattleRoyaleUtils.getFightStateTxt(team.state));
  showGods(row.m_gods, gods);
}

/** A troop as the server has told it. */
export function showToldTeam(
  row: ViewOf<'TeamRow'>,
  name: string,
  troop: GodTroopSimpleShowGroup | undefined,
  state = '',
): void {
  // Without a troop the row still appears, with a power of 0 and five empty slots.
  const gods = troop?.showInfo ?? [];
  showTeamHead(
    row,
    name,
    gods.reduce((sum, god) => sum + Number(god.godFightPower), 0),
    state,
  );
  showGods(row.m_gods, gods);
}
