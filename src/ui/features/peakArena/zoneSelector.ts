/*
 * Opens and closes a list of zones below a button and reports the zone that is tapped. The
 * controller m_show holds whether it is open, and every slide sets it at once, so a tap in
 * mid-slide turns the panel round. Choosing only calls the callback: closing the list and setting
 * the shown name are left to the owner.
 */
import { stopTweens, tween } from '../../../platform/tween';
import type { TopArenaZone } from '../../../protocol/topArena';
import { PeakUtils } from '../../common/peakArena/peakUtils';
import { onPress } from '../../framework/buttonEffects';
import type { Part } from './parts';

/** Milliseconds. */
const SLIDE_PER_ZONE = 25;

/** The name of the zone that is shown, with the list of all zones that slides out below it. */
export class ZoneSelector {
  private zones: readonly TopArenaZone[] = [];
  private ownZone = 0;

  constructor(
    private readonly view: Part<'ZoneSelector'>,
    choose: (zoneId: number) => void,
  ) {
    onPress(view.m_toggle, () => this.slide(!this.isOpen));
    view.m_drop.m_panel.m_zones.rows<TopArenaZone>(({ id, name }, row, index) => {
      row.m_name.text = name;
      row.m_line.visible = index < this.zones.length - 1;
      row.m_own.visible = id === this.ownZone;
      onPress(row, () => choose(id));
    });
  }

  set shownName(name: string) {
    this.view.m_toggle.title = name;
  }

  setZones(zones: readonly TopArenaZone[], ownZone: number): void {
    const { m_drop: drop } = this.view;
    // Both fields must be set before the items, because drawing a row reads them for the dividing
    // line and the own-zone mark.
    this.zones = zones;
    this.ownZone = ownZone;
    drop.height = drop.m_panel.height = PeakUtils.getListHeight(drop.m_panel.m_zones, zones.length);
    drop.m_panel.m_zones.items = zones;
  }

  close(): void {
    if (this.isOpen) this.slide(false);
  }

  private get isOpen(): boolean {
    return this.view.m_show.selectedIndex === 1;
  }

  private slide(opens: boolean): void {
    const { m_drop: drop, m_show } = this.view;
    const { m_panel: panel } = drop;
    m_show.selectedIndex = Number(opens);
    stopTweens(panel);
    // A hidden panel starts from above its frame; one still moving goes on from where it is.
    if (!drop.visible) panel.y = -panel.height;
    drop.visible = true;
    // Eight zones take 8 * 25 = 200 milliseconds; an empty list counts as one zone. The drop stays
    // visible until a closing slide is complete.
    tween(panel, { y: opens ? 0 : -panel.height }, SLIDE_PER_ZONE * Math.max(this.zones.length, 1), {
      complete: () => {
        drop.visible = opens;
      },
    });
  }
}
