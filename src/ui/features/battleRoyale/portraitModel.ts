import { D3Cfg } from '../../../d3/core/d3Cfg';
import { GetGodModelDisplayId } from '../../../d3/ui/godLook';
import type { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { portraitFigure } from '../../common/players/portraitFigure';

/** The hero that a player's portrait shows, and the skin that he wears. */
export function portraitModel(role: RoleInfo) {
  const figure = portraitFigure(role);
  if (!figure) return undefined;
  const { god, skin } = figure;
  return { ...figure, model: skin ? D3Cfg.getSkinModelName(skin, true) : GetGodModelDisplayId(god) };
}
