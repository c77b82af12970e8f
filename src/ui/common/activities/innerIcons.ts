/*
 * Describes the functions in a hub's icon row, draws that row, and gathers the icons of the common
 * functions that are open. The row is given its chosen index and its icons from outside; a tap on
 * another icon moves the choice, tells the callback and draws the row again.
 */
import { ResPath } from '../../../core/resPath';
import { funcHasOpen, q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import { InnerActivityCommonKeys } from '../../../data/nodes/functions/functionLists';
import { services } from '../../../framework/services';
import { langList } from '../../../framework/utils/lang';
import type { List } from '../../../platform/kit/list';
import { onTap } from '../../framework/buttonEffects';
import type { ActivityView } from './activityView';

/**
 * A shorter row is filled up with empty slots: 4 icons make 6 slots, 8 make 8.
 */
const LEAST_SLOTS = 6;

/** A function in the icon row of a hub. */
export class InnerIcon {
  constructor(
    readonly funcId: number,
    readonly url: string,
    readonly name: string,
    readonly isPay = false,
  ) {}

  /**
   * Read afresh at each drawing, so a `redraw` is enough when the red points change.
   */
  get hasRp(): boolean {
    return services.data.RPData.hasRP(this.funcId);
  }
}

/** The icons of a hub, and which of them is chosen. */
export class InnerActivityParam {
  selectedIndex = 0;
  icons: readonly InnerIcon[] = [];
}

/** The icon row of the view `InnerActivityMain`. */
export class InnerIconList {
  private icons: readonly InnerIcon[] = [];
  private onClick?: (index: number, icon: InnerIcon) => void;
  /**
   * A place in the row, not a function id. With -1 no icon is highlighted, and each of them can be
   * tapped.
   */
  private chosen = 0;

  constructor(private readonly list: List<ActivityView<'iconItem'>>) {
    list.itemRenderer = (index, slot) => this.draw(index, slot);
  }

  setData(icons: readonly InnerIcon[], onClick: (index: number, icon: InnerIcon) => void): void {
    this.icons = icons;
    this.onClick = onClick;
    this.redraw();
  }

  /** Draws nothing. */
  setDefualIndex(index: number): void {
    this.chosen = index;
  }

  redraw(): void {
    this.list.numItems = Math.max(this.icons.length, LEAST_SLOTS);
  }

  private draw(index: number, slot: ActivityView<'iconItem'>): void {
    // Past the last icon this is undefined, and the slot is blanked and made untouchable.
    const icon = this.icons.at(index);
    slot.m_icon.url = icon?.url ?? '';
    slot.m_icon.visible = slot.touchable = !!icon;
    slot.m_activityid.text = icon?.name ?? '';
    slot.m_ResPoint.visible = !!icon?.hasRp;
    slot.m_orangeBtn.visible = slot.m_n17.visible = !!icon && index === this.chosen;
    onTap(slot, () => {
      if (!icon || index === this.chosen) return;
      // Set before the callback, so that a redraw from there would already show the new choice.
      this.chosen = index;
      this.onClick?.(index, icon);
      this.redraw();
    });
  }
}

export const InnerActivityUtils = {
  get InnerOpenCommonFuncIds(): number[] {
    return InnerActivityCommonKeys.filter(id => funcHasOpen(id));
  },

  getInnerIcons(): InnerIcon[] {
    // An open function without an entry in the text table gets no icon.
    return this.InnerOpenCommonFuncIds.flatMap(id => {
      const [, icon, pays] = this.getInnerCommonTopData(id);
      if (icon === undefined) return [];
      const { title } = q_funcopen_ProtoManger.Instance.getTitleDates(id);
      return new InnerIcon(id, ResPath.getActivityIcon(icon), title, pays === '1');
    });
  },

  /** Function, icon and whether it costs money. */
  getInnerCommonTopData(funcId: number): string[] {
    // Entries have the form `id,icon,pays`. For an unknown function the result is empty, so the
    // caller's parts are undefined.
    return (
      langList('814')
        .map(entry => entry.split(','))
        .find(([id]) => Number(id) === funcId) ?? []
    );
  },
};
