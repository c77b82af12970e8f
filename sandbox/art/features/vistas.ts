/*
 * Turns a table of page names into rules for square lands of 720, each with its evening colour
 * and, except for the adverts, a sight.
 */
import { between, monument, openLand, type Setting } from '../backdrop';
import { airship, arena, house, stall, temple, tower } from '../buildings';
import type { PictureRule } from '../pictureRule';

/** The lands at the foot of the pages whose tiles roll. */
const vistas: Readonly<Record<string, Setting>> = {
  mail: { evening: 'blue', sight: between(house(), airship(), house('#4fae8f')) },
  heroes: { evening: 'violet', sight: between(tower(), temple(), tower()) },
  arena: { evening: 'ember', sight: arena() },
  goals: { evening: 'green', sight: monument('star') },
  welfare: { evening: 'rose', sight: between(stall(), monument('gift'), stall('#5b7fd6')) },
  adverts: { evening: 'teal' },
};

/**
 * The key becomes part of the pattern, so renaming one changes which picture it answers for.
 */
export const pictures: readonly PictureRule[] = Object.entries(vistas).map(([name, setting]) => [
  new RegExp(`vista_${name}`),
  openLand(setting, 720, 720),
]);
