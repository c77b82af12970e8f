/*
 * Keeps one figure in the shared `uim` under a fixed index. `changeModel` waits a frame, works out
 * the look of the role, and then moves, builds or clears the figure by comparing it with the
 * remembered `cloth` and `skin`. `clearModel` forgets both, so the same look is built anew
 * afterwards.
 */
import { D3Cfg } from '../../../d3/core/d3Cfg';
import { GetGodModelDisplayId } from '../../../d3/ui/godLook';
import type { UIMCrossLadder } from '../../../d3/ui/pages/anchoredModels';
import { q_god_default_skin } from '../../../data/config/monsterTables';
import type { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { H5Console } from '../../../framework/h5Console';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { portraitFigure } from '../../common/players/portraitFigure';

/** The figure on one step of the ladder. It is built anew only when its look changes. */
export class LadderModel {
  private node?: DisplayNode;
  private cloth = '';
  private skin = '';

  constructor(
    private readonly uim: UIMCrossLadder,
    private readonly index: number,
  ) {}

  /** With the next frame; of several calls the last counts. */
  changeModel(role: RoleInfo, anchor: DisplayNode): void {
    clock.clearAll(this);
    clock.frameOnce(1, this, () => {
      const [cloth, skin] = figureOf(role);
      // Has to be compared before the next line overwrites the old look. The anchor is taken over
      // even for an equal look, as the step may now be drawn in another cell.
      const isSame = cloth === this.cloth && skin === this.skin;
      Object.assign(this, { node: anchor, cloth, skin });
      if (isSame) this.updateModelPos();
      else if (cloth) this.uim.refreshModel(this.index, cloth, skin, anchor);
      else this.clearModel();
    });
  }

  clearModel(): void {
    // Also drops a change that still waits for its frame; it would bring the figure back.
    clock.clearAll(this);
    this.cloth = this.skin = '';
    this.uim.clearIndex(this.index);
  }

  updateModelPos(): void {
    if (this.node) this.uim.updateModelpos(this.index, this.node);
  }
}

/** A player's portrait decides who stands for him. */
function figureOf(role: RoleInfo): [model: string, effects: string] {
  // Only reports the missing id; the role is still looked up.
  if (!role.avatarid) H5Console.error('!!!!!!! avatarid !!!!!!!');
  // A skin goes before the god. With neither, both strings are empty, and the empty model name
  // makes `changeModel` clear a figure that stood there.
  const { god, skin } = portraitFigure(role) ?? {};
  if (skin) return [D3Cfg.getSkinModelName(skin, true), skin.q_effect1_Out];
  return god ? [GetGodModelDisplayId(god), q_god_default_skin.find(god)?.q_effect1_scene ?? ''] : ['', ''];
}
