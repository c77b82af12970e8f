/*
 * Shows the models of the gods on the altar and writes level and name on the label of each slot.
 * Scene and models are made at the first call and used again afterwards.
 */
import { UIMSacrifice } from '../../../d3/ui/pages/uimSacrifice';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { q_sacrifice_god } from '../../../data/config/holyLand/sacrificeProtoMgr';
import { LvStr } from '../../../framework/utils/text';
import type { DisplayNode } from '../../../platform/node';
import type { SacrificeView } from './sacrificeUtils';

/** The gods who stand on the altar, with their names. */
export class SacrificeGodModel {
  private scene: UI3DScene | undefined;
  private models: UIMSacrifice | undefined;

  constructor(
    private readonly node: DisplayNode,
    private readonly names: readonly SacrificeView<'GodModel'>[],
  ) {}

  setModelInfo(levels: readonly number[]): void {
    // Levels missing from the table are dropped and the rest close up: with 4 unknown, levels 3,
    // 4, 5 fill slots 0 and 1 with 3 and 5. Gods beyond the number of labels are left out.
    const gods = levels.flatMap(level => q_sacrifice_god.get(level) ?? []).slice(0, this.names.length);
    for (const [slot, label] of this.names.entries()) {
      const god = gods.at(slot);
      label.visible = !!god;
      if (god) label.m_name.text = `${LvStr}${god.q_id} ${god.q_name}`;
    }
    this.scene ??= new UI3DScene(this.node);
    this.models ??= new UIMSacrifice();
    this.models.showSacrificeGods(
      this.scene,
      gods.map(god => god.q_modelOut),
    );
  }

  clearGodModel(): void {
    this.models?.clear();
  }
}
