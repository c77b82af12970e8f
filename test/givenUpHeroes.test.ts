/*
 * Runs the sample screens of the hero features, lets the server give up the own heroes that their
 * open dialogs are about, and expects those dialogs to close unless their `renewal` is `goesOn`.
 * The heroes are found by the arguments of each dialog and looked up in the client's data, so they
 * must be collected before the server speaks. The samples of a feature share one player, and each
 * gives back the heroes it took. The later tests cover a dialog about a stranger's hero and lists
 * in which a hero was already chosen.
 */
import { beforeAll, describe, expect, test } from 'vitest';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { services } from '../src/framework/services';
import { lang } from '../src/framework/utils/lang';
import type { List } from '../src/platform/kit/list';
import { ReqGodExpedStartMsg } from '../src/protocol/godExpedition';
import { GodInfo, GodPictorialInfo } from '../src/protocol/godRecords';
import { ResDecomposeGodMsg, ResGodPictorialAddMsg } from '../src/protocol/gods';
import { ItemInfo } from '../src/protocol/itemRecords';
import { ReqPantheonAddMsg } from '../src/protocol/pantheon';
import { ReqEditGodTroopMsg } from '../src/protocol/troops';
import type { WireMessage } from '../src/protocol/wire';
import { openDialog } from '../src/ui/framework/openDialog';
import { outside, type Player } from './headless';
import { samplesOf } from './screens/features';
import { Sitting, uiSystem } from './screens/sitting';
import { newVeteran } from './stories';

/*
 * An earlier order may give a hero up while a dialog about him is open. Each that was opened with his id or his record
 * closes then, but for those that tell what he has reached.
 */

/** The own heroes that a dialog was opened with. */
function heroesIn(args: unknown): bigint[] {
  // A thing may have the same id as a hero.
  if (args instanceof ItemInfo) return [];
  // Looks at the argument itself and one level into it, so in `[3, 999n]` both values are tried.
  // The 999n counts only if the client knows an own hero of that id.
  const values = args && typeof args === 'object' ? Object.values(args) : [args];
  return [args, ...values].flatMap(value => {
    const isHero = value instanceof GodInfo || value instanceof GodPictorialInfo;
    const id = isHero ? value.godId : value;
    return typeof id === 'bigint' && services.data.GodData.getGodPicInfo(id) ? id : [];
  });
}

const openDialogs = () => uiSystem().getDialogWindow()?._showingWindowArr ?? [];

for (const feature of ['heroDetail', 'heroGear', 'heroRecycling', 'heroes', 'potential']) {
  // Awaited at the top level because `test.each` needs the samples while the tests are being
  // declared.
  const samples = Object.entries(await samplesOf(feature));

  describe(feature, () => {
    let player: Player;
    beforeAll(async () => {
      player = await newVeteran();
    });

    test.each(samples)('%s', async (_, sample) => {
      const sitting = new Sitting(player);
      await sitting.run(sample);
      const about = openDialogs().filter(
        view => view.getDialog()?.renewal !== 'goesOn' && heroesIn(view.dialogVo.args).length,
      );
      // Two dialogs may be about the same hero, and one may name him twice; the set keeps each id
      // once.
      const godId = [...new Set(about.flatMap(view => heroesIn(view.dialogVo.args)))];
      // Taken while the client still has the heroes, since these records are what gives them back
      // below.
      const pictorialInfos = godId.map(id => new GodPictorialInfo(services.data.GodData.getGodPicInfo(id)));
      if (!godId.length) return sitting.end();
      outside.world.tell(player.record, new ResDecomposeGodMsg({ godId }));
      await player.wait(300);
      const left = about.filter(view => openDialogs().includes(view));
      // The next sample needs them, with their details.
      outside.world.tell(player.record, new ResGodPictorialAddMsg({ pictorialInfos }));
      for (const id of godId) services.data.GodData.reqGodInfo(id);
      await sitting.end();
      // Checked last, so that a failure leaves the next sample neither missing heroes nor an
      // unfinished sitting.
      expect(left.map(view => view.getDialog()?.constructor.name)).toEqual([]);
    });
  });
}

test('a dialog about another player’s hero stays, whoever is given up', async () => {
  const player = await newVeteran();
  const [own] = services.data.GodData.getPicData().keys();
  openDialog(DialogWindowType.GodArmLvDlg, [3, 999n]);
  outside.world.tell(player.record, new ResDecomposeGodMsg({ godId: [own] }));
  await player.wait(300);
  expect(openDialogs().map(view => view.dialogType)).toEqual([DialogWindowType.GodArmLvDlg]);
});

/** By these a player sends heroes whom he has chosen in a list. */
const ORDERS = [ReqEditGodTroopMsg, ReqPantheonAddMsg, ReqGodExpedStartMsg];

test.each([
  ['adventure', "choosing the dungeon's troop", 'godList', 'sure'],
  ['pantheon', 'who is to be lifted', 'gods', 'sure'],
  ['heroExpedition', 'who is to go', 'needGodList', '716'],
])('%s / %s: who has been given up is no longer chosen', async (feature, sample, list, order) => {
  const player = await newVeteran();
  await new Sitting(player).run((await samplesOf(feature))[sample]);
  // The hero is read from the list before he is given up, to have an id to look for in the orders.
  const [{ godId }] = (player.find(list) as List).items as GodPictorialInfo[];
  outside.world.tell(player.record, new ResDecomposeGodMsg({ godId: [godId] }));
  await player.wait(300);
  await player.taps(lang(order));
  // Each row sends a different one of the three orders. Flattening the values of a message finds
  // the id whether a field holds it alone or in a list.
  const sent = ORDERS.flatMap(type => player.sent<WireMessage>(type));
  expect(sent.flatMap(message => Object.values(message).flat())).not.toContain(godId);
});
