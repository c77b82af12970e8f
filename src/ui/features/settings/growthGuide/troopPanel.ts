/*
 * Shows the main troop as a row of slots, one of them selected, with the selected god's name and
 * the total score below. `reload` takes the stored troop, corrects the selection and fills the
 * slots, while `refresh` renews only the name and the score. The owner calls `reload` when the
 * troop may have changed and `refresh` when new scores have come. A tap on a god changes the
 * selection and is reported through `onSelected`.
 */
import { CopyAllProtoManager } from '../../../../data/config/copyAllProtoManager';
import { GodProtoManager } from '../../../../data/config/gods/godProtoManager';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { HOOK_TROOP, HookDataCtrl } from '../../../../fight/hook/hookDataCtrl';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { HeroClick, setTap } from '../../../framework/icons/clicks';
import { godItemUI, godItemUInil, godItemUIType } from '../../../framework/icons/heroIcon';
import { drawScore, type Part } from './score';

/**
 * The type of an icon in the slot list, taken from the second parameter of the drawing function
 * that `rows` expects.
 */
type Icon = Parameters<Parameters<Part<'TroopPanel'>['m_n3']['rows']>[0]>[1];

/**
 * Marks an empty slot and also an absent selection. Being 0n it is falsy, which `reload` relies
 * on.
 */
const NOBODY = 0n;

/** The god of a slot, where one stands there whom the tables know. */
function godOf(godId: bigint) {
  const god = GodDataCtrl.Instance.getGodPicByGodId(godId);
  const proto = god && GodProtoManager.Instance.getProto_god(god.modelId);
  // Gives a falsy value when the god or its table row is missing, so callers use `?.` and need no
  // separate checks.
  return god && proto && { god, name: proto.q_name };
}

/** The player's main troop, and the total of all his scores. */
export class TroopPanel {
  private selected = NOBODY;

  constructor(
    private readonly view: Part<'TroopPanel'>,
    private readonly onSelected: () => void,
  ) {
    view.m_title.text = lang('atktroop_1');
    view.m_n3.scrollPane.touch = false;
    view.m_n3.rows<bigint>((godId, icon) => this.drawSlot(godId, icon));
  }

  forgetChoice(): void {
    this.selected = NOBODY;
  }

  reload(): void {
    const troop = HookDataCtrl.Instance.storedTroop;
    // At least as many slots as gods may fight: a troop of three with room for five gives two
    // empty slots at the end. A longer troop is still shown whole.
    const length = Math.max(troop.length, CopyAllProtoManager.Instance.get_max_fight_god_num(HOOK_TROOP));
    // The choice is kept while that god is in the troop. Otherwise it falls to the first one, or
    // to nobody in an empty troop. This comes before the slots are filled, because they compare
    // themselves with it.
    if (!this.selected || !troop.includes(this.selected)) this.selected = troop[0] ?? NOBODY;
    this.view.m_n3.items = Array.from({ length }, (_, place) => troop[place] ?? NOBODY);
    this.refresh();
  }

  refresh(): void {
    const scores = [...services.data.CharactorNode.strongerScores.values()];
    // Starts from 0, so the total is 0 before there are scores.
    const total = (field: 'myscore' | 'svrScore') => scores.reduce((sum, score) => sum + score[field], 0);
    const name = godOf(this.selected)?.name;
    this.view.m_n4.text = name ? `${lang('625')}  ${name}` : '';
    drawScore(this.view.m_n7, total('myscore'), total('svrScore'));
  }

  private drawSlot(godId: bigint, icon: Icon): void {
    const god = godOf(godId)?.god;
    if (!god) {
      // Clears the icon and sets no tap, so an empty slot offers nothing to select.
      godItemUInil(icon);
      return;
    }
    godItemUI(icon, {
      modelId: god.modelId,
      godId,
      click: HeroClick.none,
      level: god.level,
      starCnt: god.starCnt,
    });
    godItemUIType(icon, 1);
    icon.m_sel_frame.visible = godId === this.selected;
    setTap(icon, () => this._onChangeSelectedGod(godId));
  }

  private _onChangeSelectedGod(godId: bigint): void {
    // Set before the redraw, in which each slot compares itself with it to show or hide its frame.
    this.selected = godId;
    this.view.m_n3.redraw();
    this.refresh();
    // Called last, when the panel already shows the new choice.
    this.onSelected();
  }
}
