/*
 * Defines two activities, one that gives a hero another model at the cost of a copy, and one that
 * swaps a skin for another of equal quality. Both put their transfer behind a shared limiter,
 * which draws the button and the count, refuses when none are left and tallies only a transfer
 * that returns true. The transfers therefore finish their checks before they change the hero or
 * the skins.
 */
import { q_skin } from '../../src/data/config/godLookTables';
import type { ReqMissionDoMsg } from '../../src/protocol/activities';
import { ResGodTransferMsg } from '../../src/protocol/godArms';
import { picture } from './activities/prizes';
import { activity, tally } from './activities/running';
import { endsIn, missionButton, stateOf, text } from './activities/widgets';
import type { Turn } from './handlers';
import { attributeNews, camp, details, findHero } from './heroes';
import { handBack } from './heroGear';
import { dismiss, unlocked } from './heroRecycling';
import { refuse } from './refuse';
import { giveSkin, wardrobe } from './skins';

// The activities that turn a hero or a skin into another one.

const LIMIT = 3;
const LEGEND_STARS = 5;
const COPIES = 1;
const WITH_LIGHT_AND_DARK = 1;

function transferHero(turn: Turn, { attachParam: model, aParamStr }: ReqMissionDoMsg): boolean {
  // The first number is the hero to change and the rest are the copies to spend: `7,8` gives hero
  // 7 and the copy 8.
  const [godId, ...costGodIds] = (aParamStr.match(/\d+/g) ?? []).map(BigInt);
  const hero = findHero(turn.player, godId);
  const copies = unlocked(turn, costGodIds) ?? [];
  // If `unlocked` yields nothing the list is empty, its length is not COPIES, and the transfer
  // fails.
  const fit =
    copies.length === COPIES && copies.every(copy => copy.model === model && copy.stars === LEGEND_STARS);
  if (!hero || hero.isLocked || hero.model === model || !fit) return false;
  const items = handBack(turn, dismiss(turn, copies), { shownBy: ResGodTransferMsg });
  // The same hero object is kept, so its id and its stars survive the change of model.
  Object.assign(hero, { model, skin: undefined });
  turn.send(new ResGodTransferMsg({ state: 1, godId, costGodIds, detail: [details(hero)], items }));
  return true;
}

function transferSkin(turn: Turn, { attachParam: target, aParamStr }: ReqMissionDoMsg): boolean {
  const source = Number(aParamStr);
  const { [source]: count, [target]: had } = wardrobe(turn.player);
  // The target must not be owned yet. This also rules out turning a skin into itself.
  if (!count || had || q_skin.get(target)?.q_quality !== q_skin.get(source)?.q_quality) return false;
  // Heroes take the old skin off before it leaves the wardrobe, or they would go on wearing one
  // that is gone.
  for (const hero of camp(turn.player).heroes.filter(({ skin }) => skin === source)) {
    hero.skin = 0;
    turn.send(attributeNews(hero));
  }
  // The whole stock moves at once: 2 of the source become 2 of the target, for one transfer.
  giveSkin(turn, source, -count);
  giveSkin(turn, target, count);
  return true;
}

/** Its button and its count are the widgets from `ctrlIndex` on. */
function limited(turn: Turn, name: string, ctrlIndex: number, transfer: typeof transferHero) {
  const done = tally(turn, name);
  const left = LIMIT - done.value;
  return {
    widgets: [
      missionButton(ctrlIndex, stateOf(true, !left), 'Transfer'),
      text(ctrlIndex + 1, 'Transfers left: {0}', left),
    ],
    press(request: ReqMissionDoMsg) {
      if (left > 0 && transfer(turn, request)) done.value++;
      else refuse(turn);
    },
  };
}

activity({
  id: 3110,
  name: 'Hero transfer',
  icon: 'hourglass',
  tab: 3,
  modelType: 1027,
  widgets: turn => [
    picture(0, 'heroTransfer'),
    endsIn(1, turn),
    text(2, WITH_LIGHT_AND_DARK),
    text(3, LEGEND_STARS),
  ],
  missions(turn) {
    // Texts 1 and 2 come first here, so the button is widget 3 and the count widget 4.
    const { widgets, press } = limited(turn, 'hero transfers', 3, transferHero);
    return [{ modelType: 2072, widgets: [text(1, COPIES), text(2, LEGEND_STARS), ...widgets], press }];
  },
});

activity({
  id: 3111,
  name: 'Skin transfer',
  icon: 'cloak',
  tab: 3,
  modelType: 1028,
  widgets: turn => [picture(0, 'skinTransfer'), endsIn(1, turn), text(2, 5), text(3, '1,2,3,4,5')],
  missions: turn => [{ modelType: 2073, ...limited(turn, 'skin transfers', 1, transferSkin) }],
});
