/*
 * Fills a troop row with its title and power, and with the gods of an enemy group slot by slot.
 */
import type { SglZoneGodElfGroup, SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { drawSlots } from '../../common/godIcons';
import { onTap } from '../../framework/buttonEffects';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI, godItemUInil } from '../../framework/icons/heroIcon';
import { setGodTroop } from '../../framework/utils/rewards';
import type { Part } from './shipParts';

type Row = Part<'TroopRow'>;

export function headRow({ m_title, m_power }: Row, title: string, power: string): void {
  m_title.text = title;
  m_power.m_num.text = power;
}

export function drawEnemies(
  row: Row,
  { godElfs }: SglZoneGodElfGroup,
  onGod?: (god: SglZoneGodElfInfo) => void,
): void {
  // setGodTroop gets a copy, so whatever it does to the array, the list in the protocol record
  // stays as it was.
  drawSlots(row.m_gods, setGodTroop([...godElfs]), (cell, god) => {
    // Empty slots get a handler too, which then does nothing.
    onTap(cell, () => god && onGod?.(god));
    if (god) godItemUI(cell.m_icon, { ...god, click: HeroClick.none });
    else godItemUInil(cell.m_icon);
  });
}
