/*
 * Draws the card of one hero's magic weapon, with buttons for reset, transform and upgrade unless
 * it is there to be looked at only. Filling it settles which record of the hero to show, and
 * refresh then rebuilds the whole card from that record. Replies about the weapon cause a refresh,
 * and so does each second of a running cool-down. The buttons close the card and open the window
 * for the change.
 */
import { GlobalProto } from '../../../../data/config/globalProto';
import { getProperty } from '../../../../data/config/gods/attributeTexts';
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { q_god } from '../../../../data/config/godTables';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { SECOND } from '../../../../framework/utils/durations';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import { lang } from '../../../../framework/utils/lang';
import { toDateTime } from '../../../../framework/utils/times';
import {
  ResGodMagicResetMsg,
  ResGodMagicSaveMsg,
  ResGodMagicUpgradeMsg,
} from '../../../../protocol/godEquip';
import type { AffixAttribute, GodInfo, GodPictorialInfo } from '../../../../protocol/godRecords';
import { drawGod } from '../../../common/godIcons';
import { magicWeaponUI } from '../../../framework/icons/gearIcons';
import { openDialog } from '../../../framework/openDialog';
import { warpColorStrByQuality } from '../../../framework/utils/itemTexts';
import { GearPart, partLine } from '../equipment/slots';
import type { CardButton } from '../shared/gearCard';
import { GearCard } from '../shared/gearCard';
import { attributeLine, labelled } from '../shared/parts';

const gear = GodEquipProtoManager.Instance;

type Hero = GodInfo | GodPictorialInfo;

export const MagicCard = { own: 0, lookOnly: 1 } as const;
export const MagicChange = { transform: 0, upgrade: 1 } as const;

const TRANSFORM_QUALITY = 5;
/** Seconds between two resets. */
const RESET_COOL_DOWN = 1022004;

/**
 * One attribute can yield several rows from getProperty, or none, so the number of lines may
 * differ from the number of attributes.
 */
export const affixLines = (attrs: readonly AffixAttribute[]): string[] =>
  attrs.flatMap(({ type, value }) => getProperty(`${type},${value}`)).map(attributeLine);

/**
 * Zero or less means that the wait is over. With a configured wait of 3600, 600 seconds passed
 * leave 3000, and 4000 passed give -400.
 */
function secondsUntilReset(): number {
  const passed = GameUtils.ServerUnix - services.data.CharactorAllInfo.magicWeaponResetTime;
  return GlobalProto.Instance.getValueByNumber(RESET_COOL_DOWN) - passed;
}

/** The card of a hero's magic weapon. */
export class MagicWeaponDlg extends GearCard {
  private god: Hero | undefined;
  private type: number = MagicCard.own;
  private isCoolingDown = false;

  override initLogic() {
    super.initLogic();
    for (const change of [ResGodMagicSaveMsg, ResGodMagicUpgradeMsg, ResGodMagicResetMsg])
      this.listen(change, () => this.refresh());
    // The refresh that finds the wait over clears the flag, after showing the reset button once
    // more, and so ends these ticks.
    this.every(SECOND, () => this.isCoolingDown && this.refresh());
  }

  override fill([god, type]: readonly [god: Hero, type: number]) {
    const show = (current: Hero) => {
      // The answer may come after the card was filled with another hero; it is then dropped, or it
      // would replace the newer one.
      if (this.args[0] !== god) return;
      this.god = current;
      this.refresh();
    };
    // Set before show, which in the look-only case runs at once and reads it in refresh.
    this.type = type;
    if (type === MagicCard.lookOnly) show(god);
    else GodDataCtrl.Instance.drawGodInfo(god.godId, show);
  }

  override refresh() {
    const { god, ui } = this;
    // A reply can trigger a refresh before the hero's data has arrived.
    if (!god) return;
    const { modelId, attrs } = god.magicweapon;
    const { q_quality: quality = 0, q_name = '' } = gear.getMagicWeapon(modelId) ?? {};
    const name = warpColorStrByQuality(quality, q_name);
    const score = labelled(lang('108109'), q_god.get(god.modelId)?.q_name ?? '');
    this.begin({ quality, name, part: partLine(GearPart.magicWeapon), score })
      .heading(lang('108110'))
      .lines(affixLines(attrs));
    magicWeaponUI(ui.icon, god);
    drawGod(ui.god, god);
    // Made visible by hand and not through add, so end leaves it where it stands. It has to come
    // after begin, which hides it.
    ui.god.visible = true;
    // Cleared on each pass, as only resetButton sets it; a card without buttons thus doesn't
    // refresh every second.
    this.isCoolingDown = false;
    if (this.type !== MagicCard.lookOnly) {
      const transform = { title: lang('108104'), act: () => this.change(god, MagicChange.transform) };
      // The order matters: addButtons makes the last one gold if it has no look of its own, and
      // transform blue in the middle. Below TRANSFORM_QUALITY two buttons share the width.
      this.addButtons([
        this.resetButton(god),
        ...(quality >= TRANSFORM_QUALITY ? [transform] : []),
        this.upgradeButton(god),
      ]);
    }
    this.end();
  }

  private upgradeButton(god: Hero): CardButton {
    const act = () => this.change(god, MagicChange.upgrade);
    return gear.magicWeaponIsFull(god.magicweapon.modelId)
      ? { title: lang('fullLevel'), look: 'grey', act }
      : { title: lang('LevelUp'), act };
  }

  private resetButton(god: Hero): CardButton {
    const mayReset = gear.canMagicReset(god.magicweapon.modelId);
    // A weapon that can't be reset shows the plain title in grey, without a countdown, even if the
    // hero's last reset was a moment ago.
    this.isCoolingDown = mayReset && secondsUntilReset() > 0;
    return {
      title: this.isCoolingDown ? toDateTime(secondsUntilReset()) : lang('ReSet'),
      look: mayReset && !this.isCoolingDown ? 'blue' : 'grey',
      act: () => {
        this.onHideSelf();
        openDialog(DialogWindowType.GodMagicResetDlg, [god]);
      },
    };
  }

  private change(god: Hero, type: number) {
    this.onHideSelf();
    openDialog(DialogWindowType.MagicWeaponUpDlg, [god, type], { isModal: true });
  }
}
