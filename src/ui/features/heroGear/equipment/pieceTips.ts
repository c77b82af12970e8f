/*
 * Holds what the cards of single pieces share: reading the arguments, finding the hero and
 * offering the buttons that suit the mode. fill stores the arguments in fields and then calls
 * refresh, where a subclass writes its text from them. The buttons close the card and open another
 * dialog, or send an order.
 */
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { H5Console } from '../../../../framework/h5Console';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { GodInfo, type GodPictorialInfo } from '../../../../protocol/godRecords';
import { ItemInfo } from '../../../../protocol/itemRecords';
import { openDialog } from '../../../framework/openDialog';
import { link_Click } from '../../../framework/utils/links';
import { uiState } from '../../../framework/utils/uiState';
import type { CardButton } from '../shared/gearCard';
import { GearCard } from '../shared/gearCard';
import { itemRow } from '../shared/parts';
import { GearPart, whyNoArtifacts } from './slots';

/**
 * Of these modes, bag and worn lead to buttons in actions; the others give an empty list.
 */
export const TipsMode = { bag: 0, worn: 1, view: 2, viewWithoutWays: 3 } as const;

/** The hero is given by its id or by its record; anything else is passed over. */
export type PieceTipsArgs = readonly [mode: number, item: ItemInfo, god?: unknown];

const COLLECTION = 'Panel_132';

/** What the cards of equipment and artifacts share: whose piece it is, and what can be done with it. */
export abstract class PieceTips extends GearCard {
  protected mode: number = TipsMode.view;
  protected m_itemInfo = new ItemInfo();
  protected m_godId: bigint | undefined;
  protected m_godInfo: GodInfo | undefined;

  /**
   * The hero counts here only for a worn piece and only when he was given by id, not by record.
   */
  override get heroId() {
    const [mode, , god] = this.args;
    return mode === TipsMode.worn && typeof god === 'bigint' ? god : undefined;
  }

  /** The hero has taken it off. */
  override hasGone() {
    const { mode, ownGod, m_itemInfo } = this;
    // While the hero's record is unknown the piece doesn't count as gone, so the card isn't closed
    // for lack of data.
    return mode === TipsMode.worn && !!ownGod && !ownGod.equips.includes(m_itemInfo.itemModelId);
  }

  override fill([mode, item, god]: PieceTipsArgs) {
    if (mode === undefined || !item) {
      H5Console.error(`GodEquipTips performDisplay 参数错误 ：${mode} ${item?.itemModelId}`);
      return this.nextFrame(() => this.onHideSelf());
    }
    this.mode = mode;
    this.m_itemInfo = item;
    // Both fields are set on each filling, so a hero from an earlier one can't linger. At most one
    // of them has a value.
    this.m_godId = typeof god === 'bigint' ? god : undefined;
    this.m_godInfo = god instanceof GodInfo ? god : undefined;
    this.refresh();
  }

  /**
   * Looked up anew at each reading, so hasGone sees what the hero wears now. It goes by id, and a
   * hero given as a record is found in m_godInfo instead.
   */
  protected get ownGod(): GodPictorialInfo | undefined {
    return GodDataCtrl.Instance.getGodPicByGodId(this.m_godId);
  }

  protected get kind(): number {
    return itemRow(this.m_itemInfo.itemModelId).q_kind;
  }

  /** None for a piece that is only looked at. */
  protected get actions(): CardButton[] {
    if (this.mode === TipsMode.bag) {
      return [
        { title: lang('Sell'), act: () => this.sell() },
        {
          title: lang('106423'),
          // False lets the tap through. A text is given just for artifacts while these are closed;
          // other kinds pass.
          whyNot: () => this.kind === GearPart.artifact && whyNoArtifacts(),
          act: () => this.findWearer(),
        },
      ];
    }
    if (this.mode !== TipsMode.worn) return [];
    return [
      { title: lang('106425'), act: () => this.replace() },
      { title: lang('106426'), look: 'blue', act: () => this.takeOff() },
    ];
  }

  private sell() {
    this.onHideSelf();
    openDialog(DialogWindowType.GodEquipSellTips, [this.m_itemInfo]);
  }

  private findWearer() {
    this.onHideSelf();
    uiState.isInitTopIndex = true;
    link_Click(COLLECTION);
  }

  private replace() {
    // Without an id there is no hero to change, and the card stays open.
    if (!this.m_godId) return;
    this.onHideSelf();
    openDialog(DialogWindowType.GodEquipChangeTips, [this.m_godId, this.kind, this.m_itemInfo], {
      isFullScreen: true,
    });
  }

  private takeOff() {
    // Doesn't hide the card at once, unlike replace: closesThis goes along with the request.
    if (this.m_godId) services.data.GodEquipData.sendDemountMsg(this.m_godId, this.kind, this.closesThis);
  }
}
