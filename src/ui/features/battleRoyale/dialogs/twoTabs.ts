import { lang } from '../../../../framework/utils/lang';
import type { Controller } from '../../../../platform/kit/controller';
import { TabCom } from '../../../framework/widgets/tabCom';
import { TabItemInfo, TabUI, TabUIParam } from '../../../framework/widgets/tabUI';
import { BattleRoyaleUtils } from '../battleRoyaleUtils';

export const Side = { personal: 0, guild: 1 } as const;

/** The tabs of the player and of his guild. They turn a controller to the page of their number. */
export class TwoTabs {
  private readonly tabs: TabCom;

  constructor(
    view: ConstructorParameters<typeof TabCom>[0],
    private readonly pages: Controller,
    onChange: () => void,
  ) {
    this.tabs = new TabCom(view);
    this.tabs.tabUI.on(TabUI.MSG_ITEM_CHANGED, this, (index: number) => {
      pages.selectedIndex = index;
      onChange();
    });
  }

  /** Selects the first. */
  show(...tabs: readonly (readonly [icon: string, textKey: string])[]): void {
    const items = tabs.map(([icon, key]) => new TabItemInfo(BattleRoyaleUtils.atlasUrl + icon, lang(key)));
    this.pages.selectedIndex = Side.personal;
    this.tabs.setParam(new TabUIParam(Side.personal, items));
  }
}
