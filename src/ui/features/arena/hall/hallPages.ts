/*
 * Two pages that differ only in the mModelType by which ArenaHallPanel chooses its rows.
 */
import { ArenaHallPanel } from './arenaHallPanel';
import { HallKind } from './hallMode';

export class Page_Arena extends ArenaHallPanel {
  protected readonly mModelType = HallKind.arenas;
}

export class Page_Cross_Sports extends ArenaHallPanel {
  protected readonly mModelType = HallKind.crossServer;
}
