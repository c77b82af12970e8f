/*
 * Brings the activity dialogs on screen, one named entry for each picture. Some entries go by a
 * link and may tap further, others switch something on for the player and look for its text on the
 * main page. The limited packs need no activity at all, since their gifts are built here by gift
 * and handed to the dialog.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { parseItem, parseItems } from '../../../data/nodes/activities/activityRecords';
import { ButtonInfo } from '../../../data/nodes/activities/buttonInfo';
import { ActCommonGiftInfo, SlotType } from '../../../data/nodes/activities/optionalReward';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { openRestrictedBuyGiftDlg } from '../../common/activities/activityUtils';
import { openDialog } from '../../framework/openDialog';
import { link_Click } from '../../framework/utils/links';
import { backPageMain } from '../../framework/utils/uiNav';

const STONE = 1500450020;
const BEAD = 1500450201;
const GREAT_PACK = 2986n;

function gift(desc: string, title: string, state: number, more: Partial<ActCommonGiftInfo> = {}) {
  const button = { index: 1, ctrlIndex: 1, button: [], buttonInfo: new ButtonInfo([title, state]) };
  const items = parseItems([`${STONE},20`, `${BEAD},2`]);
  // Later sources win, so more can replace what all gifts share, the type included.
  const made = Object.assign(
    new ActCommonGiftInfo(SlotType.fixed, GREAT_PACK),
    { desc, limitDesc: 'Left: 1', button, items },
    more,
  );
  made.optionalReward.setItems([`${STONE},20`]);
  // Asked after the merge, because the type may have come from more. Only a type other than zero
  // gets items to choose from.
  if (made.type) made.optionalReward.setSelectItems([`1,${BEAD},2,1`], 1, 1006);
  return made;
}

/**
 * The switch is pressed and given time before the main page is entered, where the text is then
 * looked for.
 */
const popping = (what: string, seen: string) => async (player: Sitter) => {
  await player.press(`Begin or end ${what}`);
  await player.wait(500);
  backPageMain();
  await player.see(seen);
};

export const samples: Samples = {
  'the festival square': () => link_Click('Panel_1280'),
  'the seven-day login': () => link_Click('Panel_3320'),
  async 'the extra gifts of the login'(player) {
    link_Click('Panel_3320');
    await player.tap('Extra gifts');
  },
  'the level track': () => link_Click('Panel_8010'),
  async 'the offer of the level track'(player) {
    link_Click('Panel_8010');
    await player.tap('Become a patron');
  },
  'limited packs'() {
    const gifts = [
      gift('A present', 'Free', 2),
      gift('For diamonds', '', 2, { cost: parseItem('-2,200') }),
      gift('By your choice', '$4.99', 2, { isRecharge: true, type: SlotType.optional }),
      gift('Yesterday’s', '', 3),
    ];
    openRestrictedBuyGiftDlg(
      { title: 'Limited packs', bgUrl: 'res/ui/activity/advert.png', gifts },
      () => {},
    );
  },
  'pushed packs': popping('pushed packs', 'Wish parcel'),
  'the picks of the day': popping('the picks of the day', 'Morning pick'),
  async 'the great gift pack'(player) {
    await player.press('Begin or end the great gift pack');
    // The press only starts things. The dialog is given nothing but the id, so the node has to
    // know the activity before it opens.
    await player.until(() => services.data.ActivityNode.getActTopInfo(GREAT_PACK), 'the activity');
    openDialog(Type.GreatGiftPackDlg, [GREAT_PACK]);
  },
  'a guide pop-up': popping('guide pop-ups', 'To the gifts'),
};
