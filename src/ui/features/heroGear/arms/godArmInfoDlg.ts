/*
 * Shows an arm's card, with buttons that depend on where the arm is. The mode in the arguments
 * decides it: a viewed arm has no actions, one in the bag can be broken up, and a worn one can be
 * changed. Both of the latter can be baptized, and enchanted if their kind allows it. The same
 * arguments tell `hasGone` whether the card still makes sense.
 */
import type { Arm } from '../../../../data/config/godLookTables';
import { q_godemblem } from '../../../../data/config/godLookTables';
import { GodArmProtoMgr } from '../../../../data/config/gods/godArmProtoMgr';
import { ItemProtoManager, inBag } from '../../../../data/config/itemProtoManager';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { GodInfo } from '../../../../protocol/godRecords';
import { ItemInfo } from '../../../../protocol/itemRecords';
import { openDialog } from '../../../framework/openDialog';
import { openGodAramEnchantment2Dlg } from '../../../framework/utils/uiOpeners';
import type { CardButton } from '../shared/gearCard';
import { GearCard } from '../shared/gearCard';
import { ArmTextList, armHead, elementBonus, enchantText, gradeColor, isSpecial, writeArm } from './armTexts';

const arms = GodArmProtoMgr.Instance;

/**
 * `bag` and `worn` bring buttons and tie the card to the arm's presence; `view` does neither.
 */
export const ArmMode = { view: 0, bag: 1, worn: 2 } as const;

/** A worn arm comes with the record of its hero and its slot. The flags are 1 or 0. */
export type GodArmInfoArgs = readonly [
  mode: number,
  showWays: number,
  armId: number,
  itemId: bigint,
  god?: unknown,
  slot?: unknown,
  onEnchant?: number,
];

/** Tells about an arm, and starts what can be done with it. */
export class GodArmInfoDlg extends GearCard {
  /** It was used, or taken off. */
  override hasGone() {
    const [mode, , armId, , god, slot] = this.args;
    // In the bag any arm of this model will do, as the item id isn't looked at.
    if (mode === ArmMode.bag) return !inBag(armId);
    const isWorn = () =>
      god instanceof GodInfo && services.data.GodArmData.getArm(god.godId, Number(slot ?? 0)) === armId;
    // A card that is only for viewing never counts as gone.
    return mode === ArmMode.worn && !isWorn();
  }

  override fill([mode, showWays, armId, , god, slot, onEnchant]: GodArmInfoArgs) {
    const arm = q_godemblem.find(armId);
    // An unknown arm has no card. Hiding waits for the next frame, so it doesn't happen in the
    // middle of filling.
    if (!arm) return this.nextFrame(() => this.onHideSelf());
    const texts = writeArm(this.beginItem(armId, armHead(arm)), arm);
    if (isSpecial(arm)) {
      const promise = { title: lang('114049'), desc: warpColorStr(gradeColor(arm), lang('114053')) };
      // With `onEnchant` 1 the arm stands for a result that isn't settled yet: a general promise
      // is shown, and its own enchantment is left out below.
      new ArmTextList(texts).setInfo([elementBonus(arm), onEnchant === 1 ? promise : undefined]);
      if (onEnchant !== 1 && arms.isEnchant(armId))
        texts.heading(lang('114049')).enchantment(enchantText(arm), arms.getEnchantBgQualityIdx(armId));
    }
    if (mode === ArmMode.bag) this.addActions(arm);
    // Hero and slot arrive as unknown, so they are narrowed here; a record of another type counts
    // as no hero.
    if (mode === ArmMode.worn)
      this.addActions(arm, { god: god instanceof GodInfo ? god : undefined, slot: Number(slot ?? 0) });
    // Ways to get the arm are listed for the bag at all times, and in the other modes only on
    // request.
    if (mode === ArmMode.bag || showWays === 1) this.addWays(armId);
    this.end();
  }

  private addActions({ q_Id: armId, q_type }: Arm, worn?: { god?: GodInfo; slot: number }) {
    const { god, slot = 0 } = worn ?? {};
    // Makes a button that hides this card before it opens the next dialog.
    const leading = (title: string, open: () => void): CardButton => ({
      title,
      act: () => {
        this.onHideSelf();
        open();
      },
    });
    const first = worn
      ? leading(
          lang('106425'),
          () => god && slot && openDialog(DialogWindowType.GodArmChangeTips, [god, slot, q_type, armId]),
        )
      : leading(lang('114002'), () =>
          openDialog(DialogWindowType.GodArmDecompDlg, [
            new ItemInfo(ItemProtoManager.Instance.getItemByMId(armId).item_s),
          ]),
        );
    const baptize = leading(lang('114003'), () =>
      openDialog(DialogWindowType.GodArmBaptize, [armId, god, slot], { isModal: true }),
    );
    const enchant = leading(lang('114048'), () => openGodAramEnchantment2Dlg(armId, god, slot));
    // Outside `worn`, `god` is undefined and `slot` is 0, which the dialogs for baptizing and
    // enchanting receive as they are.
    this.addButtons([first, baptize, ...(arms.isCanEnchant(armId) ? [enchant] : [])]);
  }
}
