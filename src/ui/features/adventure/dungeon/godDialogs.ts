/*
 * Two windows over the troop that listedTroop returns: one chooses the god who fights, the other
 * shows the gods and opens their details. Both hand the list to rows that draw each god with his
 * health, and both refresh on the same health news. In the first, a click moves a local choice,
 * and the server hears of it on confirmation. The window counts as done once the fight god on
 * record is the confirmed one.
 */
import { TroopIndex } from '../../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../../data/troops/warTeamMsg';
import { lang } from '../../../../framework/utils/lang';
import type { GodPictorialInfo } from '../../../../protocol/godRecords';
import { ResSglZoneGodsAbilityMsg } from '../../../../protocol/zoneFight';
import { drawGod, drawHealth } from '../../../common/godIcons';
import { dialog } from '../../../framework/dialog';
import { ownId } from '../../../framework/icons/clicks';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { layout } from '../../../framework/layout';
import { openGodDetailDialog } from '../../../framework/utils/heroDialogs';
import { PageAdventure } from '../../../packages/PageAdventure';
import { PageDungeon } from '../../../packages/PageDungeon';
import { DgaUtils, healthOf, listedTroop } from './dgaUtils';

const FightGodView = layout(PageDungeon, 'DgaFightGodsDlg', {
  frame: 'm_n0',
  gods: 'm_gods',
  sure: 'm_button',
  tip: 'm_tip',
});
const TroopView = layout(PageAdventure, 'AdvGodBagDlg', { frame: 'm_n0', gods: 'm_gods' });

/**
 * A god with no hit points left can neither be picked nor confirmed.
 */
const isAlive = (godId: bigint) => healthOf(godId).hp > 0;

/** Picks the god who walks and fights, among the living ones of the troop. */
export class DgaFightGodsDlg extends dialog(FightGodView) {
  /**
   * 0n stands for no god in both fields, and the checks rely on its being falsy.
   */
  private selected = 0n;
  private confirmed = 0n;

  override initLogic() {
    const { gods, sure, tip } = this.ui;
    this.title = lang('jitanylTitle');
    sure.title = lang('sure');
    tip.html = lang('110221');
    gods.rows<GodPictorialInfo>((god, icon, index) => {
      icon.name = `god${index}`;
      drawGod(icon, god);
      drawHealth(icon, healthOf(god.godId));
      itemUIMask(icon, god.godId === this.selected ? Overlay.ticked : Overlay.none);
      this.click(icon, () => this.choose(god.godId));
    });
    // The choice is tested again here, since a god who was alive when picked may have died since;
    // with 0n or a dead god the button gives the reason instead of confirming.
    this.offers(sure, () => ({
      whyNot: !(this.selected && isAlive(this.selected)) && lang('chooseFirst'),
      does: () => this.confirm(),
    }));
    this.listen(ResSglZoneGodsAbilityMsg, this.refresh);
  }

  override onOpen() {
    // Without this reset, a confirmation from an earlier opening would make hasGone true at once
    // if that god still fights.
    this.confirmed = 0n;
  }

  override hasGone() {
    return !!this.confirmed && DgaUtils.dgaFightGodId() === this.confirmed;
  }

  override refresh() {
    const troop = listedTroop();
    // News of health keeps the player's choice; the first fill, or a chosen god who is no longer
    // listed, brings back the current fight god.
    if (this.isFirstFill || !troop.some(({ godId }) => godId === this.selected))
      this.selected = DgaUtils.dgaFightGodId();
    this.ui.gods.items = troop;
  }

  private choose(godId: bigint) {
    if (godId === this.selected || !isAlive(godId)) return;
    this.selected = godId;
    this.ui.gods.redraw();
  }

  private confirm() {
    // Kept apart from the selection, so that a later click doesn't change what hasGone waits for.
    this.confirmed = this.selected;
    WarTeamMsg.Instance.sendEditGodTeam(
      TroopIndex.dungeonGod,
      [this.selected],
      this.ifStillThis(() => this.answer()),
    );
  }
}

/** The troop with its wounds. */
export class DgaGodsDlg extends dialog(TroopView) {
  override initLogic() {
    this.title = lang('jitanylTitle');
    this.ui.gods.rows<GodPictorialInfo>((god, icon) => {
      drawGod(icon, god);
      drawHealth(icon, healthOf(god.godId));
      this.click(icon, () =>
        openGodDetailDialog({ ownerId: ownId(), godId: god.godId, modelId: god.modelId }),
      );
    });
    this.listen(ResSglZoneGodsAbilityMsg, this.refresh);
  }

  override refresh() {
    this.ui.gods.items = listedTroop();
  }
}
