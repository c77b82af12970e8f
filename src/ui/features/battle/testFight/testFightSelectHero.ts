import { GodProtoManager } from '../../../../data/config/gods/godProtoManager';
import type { q_god } from '../../../../data/config/godTables';
import type { Row } from '../../../../data/config/table';
import { createView } from '../../../../platform/kit/build';
import type { Component } from '../../../../platform/kit/component';
import { onTap } from '../../../framework/buttonEffects';
import { adaptScreenWH } from '../../../framework/utils/placing';
import { D3TestFight } from '../../../packages/D3TestFight';
import { showToolPage } from './toolPage';

export type GodRow = Row<typeof q_god>;

/** The buttons of the elements 1 to 5. */
const ELEMENTS = ['m_btnShui', 'm_btnHuo', 'm_btnMu', 'm_btnAn', 'm_btnGuang'] as const;
/** So much larger than the screen, the page's ground also covers a notch. */
const MARGIN = 200;
const LIGHT = 5;
const PLACES = [1, 2, 3, 4, 5, 6] as const;
const EMPTY_PLACE = '空';

/** Chooses the gods of one team of a test fight. */
export class TestFightSelectHero {
  private readonly view = createView(D3TestFight, 'SelectHeroPage');
  private readonly chosen: GodRow[];

  constructor(current: readonly GodRow[] | null, onChosen: (gods: GodRow[]) => void, opener?: Component) {
    const view = showToolPage(this.view, opener);
    adaptScreenWH(view, view.m_n8, MARGIN);
    this.chosen = [...(current ?? [])];
    view.m_list.rows((god: GodRow, { m_btn: button }) => {
      button.title = `${god.q_id}${god.q_name}`;
      onTap(button, () => this.add(god));
    });
    for (const [i, name] of ELEMENTS.entries()) onTap(view[name], () => this.showElement(i + 1));
    for (const place of PLACES) onTap(view[`m_btnSelect${place}`], () => this.remove(place));
    view.m_btnSelect6.visible = false;
    onTap(view.m_btnOk, () => {
      onChosen(this.chosen);
      view.dispose();
    });
    this.showElement(LIGHT);
    this.showChosen();
  }

  private showElement(element: number) {
    const gods = GodProtoManager.Instance.Protos_god.values();
    this.view.m_list.items = gods.filter(god => god.q_troopId === element);
    for (const [i, name] of ELEMENTS.entries()) this.view[name].selected = i + 1 === element;
  }

  private add(god: GodRow) {
    if (this.chosen.length < PLACES.length) this.chosen.push(god);
    this.showChosen();
  }

  private remove(place: number) {
    this.chosen.splice(place - 1, 1);
    this.showChosen();
  }

  private showChosen() {
    for (const place of PLACES)
      this.view[`m_btnSelect${place}`].title = this.chosen[place - 1]?.q_name ?? EMPTY_PLACE;
  }
}
