/*
 * Fills a folding menu with those functions that have an action. Actions must be registered with
 * setDic before setFuncs is called, because a type without one is left out. The model id is stored
 * before the rows are filled, since drawing a row reads it for the red point.
 */
import { GodRedPointCtrl } from '../../../data/gods/godRedPointCtrl';
import { langList } from '../../../framework/utils/lang';
import { onPress } from '../../framework/buttonEffects';
import type { GodView } from './parts';

export const GodFunc = { reset: 0, shiftBack: 1, strategy: 2, share: 3 } as const;

/** The menu of what else can be done with a hero. Its button, a choice and another tab fold it again. */
export class GodFuncTalk {
  private readonly actions = new Map<number, () => void>();
  private modelId = 0;

  constructor(private readonly view: GodView<'FuncTalk'>) {
    view.m_funcs.rows<number>((type, row) => {
      row.m_type.selectedIndex = type;
      row.m_title.text = langList('godFuncs')[type] ?? '';
      row.m_rp.visible =
        type === GodFunc.strategy &&
        this.modelId > 0 &&
        GodRedPointCtrl.Instance.hasGodIntroducePicRp(this.modelId);
      onPress(row, () => {
        // Folds first, so that the action finds the menu closed.
        this.setShowFunc(false);
        this.actions.get(type)?.();
      });
    });
  }

  init(): void {
    this.view.m_funcs.items = [];
    this.setShowFunc(false);
  }

  setDic(type: number, action: () => void): void {
    this.actions.set(type, action);
  }

  /** The menu grows upwards, from its button. */
  setFuncs(types: readonly number[], modelId: number): void {
    const { view } = this;
    const { m_funcs } = view;
    // Taken before the height changes. With y 500 and height 100 the bottom is 600; a new height
    // of 180 then gives y 420.
    const bottom = view.y + view.height;
    this.modelId = modelId;
    m_funcs.items = types.filter(type => this.actions.has(type));
    m_funcs.fitToRows();
    view.height = m_funcs.height + 2 * m_funcs.y;
    view.y = bottom - view.height;
  }

  onShowFunc(): void {
    this.setShowFunc(!this.view.visible);
  }

  setShowFunc(show: boolean): void {
    this.view.visible = show;
  }
}
