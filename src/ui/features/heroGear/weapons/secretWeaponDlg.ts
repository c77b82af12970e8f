/*
 * Shows one hero's secret weapon as a card of texts, with buttons for reset and upgrade when it is
 * the player's own. Filling settles which record to show and stores it in god, and refresh builds
 * the whole card from that field. Upgrade and reset replies replace the record and go through the
 * same refresh.
 */
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { ResGodSecretResetMsg, ResGodSecretUpgradeMsg } from '../../../../protocol/godEquip';
import { GodInfo, type GodPictorialInfo } from '../../../../protocol/godRecords';
import { openDialog } from '../../../framework/openDialog';
import { GearPart, partLine } from '../equipment/slots';
import { GearCard } from '../shared/gearCard';
import { drawSecretWeapon, secretWeaponAt, skillSteps } from './secretWeapon';

const DESCRIPTION_GAP = 20;

/** The card of a hero's secret weapon. With `others` true it is only looked at. */
export class SecretWeaponDlg extends GearCard {
  private god: GodInfo | undefined;

  override initLogic() {
    super.initLogic();
    // Replies about another hero are passed over, and so are those that come before a hero is set.
    // The record is taken anew from the player's data; if it is not there, the card keeps the one
    // it has.
    const changed = ({ godId }: { godId: bigint }) => {
      if (godId !== this.god?.godId) return;
      this.god = services.data.GodData.getGodInfo(godId) ?? this.god;
      this.refresh();
    };
    this.listen(ResGodSecretUpgradeMsg, reply => changed(reply));
    this.listen(ResGodSecretResetMsg, reply => changed(reply));
  }

  override fill(god: GodInfo | GodPictorialInfo) {
    // A pictorial record ends here, before anything is asked or drawn.
    if (!(god instanceof GodInfo)) return;
    const show = (current: GodInfo) => {
      // The answer may come after the card was filled with another record. The args then hold a
      // different object, and the late answer is dropped.
      if (this.args !== god) return;
      this.god = current;
      this.refresh();
    };
    // Another player's hero is shown from the record as given; for an own hero the controller
    // supplies it.
    if (this.dataVO?.others === true) show(god);
    else GodDataCtrl.Instance.drawGodInfo(god.godId, show);
  }

  override refresh() {
    const { god } = this;
    if (!god) return;
    const level = god.secretweapon.lvId;
    const { quality, name, about, attributes } = secretWeaponAt(god, level);
    // Texts and buttons are added between begin and end, in the order in which they are to stand.
    const texts = this.begin({ quality, name, part: partLine(GearPart.secretWeapon) });
    drawSecretWeapon(this.ui.icon, god);
    texts.heading(lang('102025')).lines(attributes).heading(lang('108119'));
    for (const { text } of skillSteps(god)) texts.paragraph(text);
    texts.paragraph(about, DESCRIPTION_GAP);
    if (this.dataVO?.others !== true) this.addActions(god, level);
    this.end();
  }

  private addActions(god: GodInfo, level: number) {
    // The weapon can rise only while the table has a row for the next level. If the last row is
    // 50, level 49 gives a gold button and level 50 a grey one.
    const rises = !!GodEquipProtoManager.Instance.get_q_secret_weapon_lv(level + 1);
    this.addButtons([
      {
        title: lang('ReSet'),
        look: level > 1 ? 'blue' : 'grey',
        act: () => openDialog(DialogWindowType.SecretWeaponResetDlg, god),
      },
      {
        title: rises ? lang('117013') : lang('fullLevel'),
        look: rises ? 'gold' : 'grey',
        act: () => openDialog(DialogWindowType.SecretWeaponUpDlg, god),
      },
    ]);
  }
}
