/*
 * Draws the parts that the lending screens have in common: a hero with icon, name and power, and a
 * member with name, office and marks. The functions keep no state and write only to the components
 * they are given. The two for rows write the empty case as well, so a row that is drawn again
 * keeps nothing of its former entry.
 */
import { CutName } from '../../../../core/playerName';
import { q_god } from '../../../../data/config/godTables';
import { type Mercenary, MercKey, type Plug } from '../../../../data/nodes/guild/mercenary';
import { toNumber } from '../../../../framework/utils/text';
import type { Component } from '../../../../platform/kit/component';
import type { MercSimpleInfo } from '../../../../protocol/mercenaries';
import { HeroClick } from '../../../framework/icons/clicks';
import { godItemUI, godItemUInil, textGodQuality } from '../../../framework/icons/heroIcon';
import { setGMIcon } from '../../../framework/icons/portraits';
import type { GuildView } from '../parts';

export type LentRow = GuildView<'LentRow'>;

export function drawMercIcon(
  icon: Component,
  { godModelId, lv, starLv, reincarnateLv }: MercSimpleInfo,
): void {
  // The icon gets no click of its own; the screens attach theirs to the icon or to the whole row.
  godItemUI(icon, { modelId: godModelId, click: HeroClick.none, level: lv, starCnt: starLv, reincarnateLv });
}

export function drawMercenary(row: LentRow, merc: Mercenary | undefined): void {
  row.m_power.m_Power.text = merc ? String(merc.fightPower) : '';
  // A model without an entry in the table gives an empty name instead of an error.
  row.m_name.ubb = merc
    ? textGodQuality(merc.sInfo.starLv, q_god.get(merc.sInfo.godModelId)?.q_name ?? '')
    : '';
  if (merc) drawMercIcon(row.m_icon, merc.sInfo);
  else godItemUInil(row.m_icon);
}

/** Names the hero's owner, who holds him or who wants him. */
export function drawMember(
  row: LentRow,
  caption: string,
  plug: Plug,
  who: 'owner' | 'borrower' | 'applicant',
): void {
  // The keys are built from `who`: 'owner' reads `owner`, `ownerOffice` and `ownerMarks` of
  // `MercKey`. Another kind of member would need all three keys there.
  const name = plug[MercKey[who]];
  const office = toNumber(plug[MercKey[`${who}Office`]]);
  row.m_caption.text = name ? caption : '';
  row.m_person.text = CutName(name);
  // An office without a name stays hidden, as for a hero whom nobody has borrowed.
  row.m_office.visible = !!name && office > 0;
  setGMIcon(row.m_office, office, toNumber(plug[MercKey[`${who}Marks`]]));
}
