/*
 * Brings a veteran to a screen, lets the world tell him a message and checks what becomes of it on
 * the screen or in the data. `goTo`, `tell` and `isSeen` work on the player and the sitting that
 * are made anew before each test. The table of cases runs through all three in a fixed order, and
 * the single tests below take what they need. The last test plays nothing: it compares the names
 * of messages in the source files.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { stories } from '../sandbox/content/adventure/stories';
import { cartoons } from '../sandbox/content/portraits';
import { skins } from '../sandbox/content/skins';
import { GameConfig } from '../src/core/gameConfig';
import { SDKOperate } from '../src/core/shell/sdkOperate';
import { UIMBattleRoyale } from '../src/d3/ui/pages/uimBattleRoyale';
import { advScene } from '../src/fight/explore/adventure/advSceneMsg';
import { cfg } from '../src/framework/cfg';
import { services } from '../src/framework/services';
import { SECOND } from '../src/framework/utils/durations';
import { Loader } from '../src/platform/kit/loader';
import { stage } from '../src/platform/node';
import * as wire from '../src/protocol';
import { messageClasses } from '../src/protocol/register';
import type { WireMessage } from '../src/protocol/wire';
import { cashier, outside, type Player } from './headless';
import { type News, news } from './rareNewsCases';
import { samplesOf } from './screens/features';
import { Sitting } from './screens/sitting';
import { shownNodes } from './shownNodes';
import { failOnLoggedErrors, newVeteran } from './stories';

/*
 * What another server may tell at any time, and this sandbox never does: each message with believable contents, and
 * what a player sees of it. Most are a case of `rareNewsCases.ts`; here stand those that need a story.
 */

/** So long a player waits at most for what he was told. */
const PATIENCE = 5 * SECOND;

let player: Player;
let sitting: Sitting;

/** Goes to a screen by samples of a feature, one after the other. */
async function goTo([feature, ...names]: News['on']) {
  const samples = await samplesOf(feature);
  for (const [i, name] of names.entries()) {
    // Each sample but the last is ended before the next one runs. The last stays open, for its
    // screen is what the test looks at.
    if (i > 0) await sitting.end();
    await sitting.run(samples[name]);
  }
}

/**
 * The second that passes lets the client take in the messages, so a test may look at the result
 * right after the call.
 */
async function tell(...messages: WireMessage[]) {
  outside.world.tell(player.record, ...messages);
  await player.wait(SECOND);
}

/**
 * A path below `res/` must be the picture of a loader on show. Other texts must fill a whole piece
 * between two bars: `77` isn't found in `177`. For a part of a piece, a case has to bring its own
 * function.
 */
function isSeen(seen: News['seen']): boolean {
  if (typeof seen === 'function') return !!seen(player);
  if (!seen.startsWith('res/')) return player.text().split(' | ').includes(seen);
  return shownNodes(stage).some(node => node instanceof Loader && node.url === seen);
}

// What one is told stays with him, and what a login tells would come after it.
beforeEach(async () => {
  player = await newVeteran();
  await player.settle();
  sitting = new Sitting(player);
});
// Ends the sample that the test has left open.
failOnLoggedErrors(async () => {
  await sitting.end();
});

test.each(Object.entries(news))('%s', async (_, { press, on, before, told, seen }) => {
  // Comes before the way to the screen, so that the screen opens with what the button has brought
  // about.
  if (press) await player.press(press);
  await goTo(on);
  if (before) await tell(before());
  // Without this a case would also pass if its message did nothing, because the screen showed the
  // same before.
  expect(isSeen(seen), 'It is seen before it is told.').toBe(false);
  // A message is built only here, after `before` has been heard, so it can be made from the data
  // as they are by then.
  if (typeof told === 'string') await player.press(told);
  else await tell(told());
  await player.until(() => isSeen(seen), 'the news', PATIENCE);
});

test('what no screen reads disturbs none', async () => {
  await goTo(['heroDetail', 'a young hero']);
  // Behind the window heroes fight on, above the footer.
  const inFront = () => player.text().split('To the').at(-1);
  // Takes what follows the last `To the`, and the whole text if that never occurs.
  const before = inFront();
  const item = new wire.ItemInfo({ itemId: 1n, itemModelId: 1500460001, num: 1 });
  const { personId } = services.data.CharactorInfo;
  await tell(
    new wire.WearEquipItemMsg({ item }),
    new wire.UnwearEquipItemMsg({ item }),
    new wire.ResPlayerAttributeChangeMsg({ personId }),
    new wire.ResPlayerMaxSpChangeMsg({ maxSp: 100 }),
    new wire.ResGodStarExpChangeMsg({ godId: 1n, starExp: 5 }),
    new wire.ResCompoundMsg(),
    new wire.ResProhibitMsg({ proleId: 77n }),
    new wire.ResTaskStageMsg({ taskStage: 3 }),
    new wire.ResResourceInfoMsg(),
    new wire.ResVipBossPanelInfoMsg({ challengcnt: 1 }),
    new wire.ResVipBossDropsMsg(),
    new wire.ResReviveInformMsg({ qid: 1, reviveInform: 1 }),
    new wire.ResSglZonePlayerAbilityMsg(),
    new wire.ResAvatarDragonChangeMsg({ avatarDragonMid: 1 }),
    new wire.ResInvitationInfoMsg({ invitationCode: 'abcy' }),
    new wire.ResBeInvitedRoleInfoMsg({ from: 1 }),
    new wire.ResSglMeetNtfyMsg(),
    new wire.PersonalNoticeActivityMsg({ type: 1, content: 'A feast begins' }),
    new wire.ChangeFacadeMsg({ playerId: 77n }),
    new wire.ResSglByeNtfyMsg({ meetObjId: [77n] }),
    new wire.ResSglPlayerElfsMsg({ zoneModelId: 1001, playerElfs: [new wire.SglZonePlayerElfInfo()] }),
  );
  // One comparison for the whole list: if it fails, the messages have to be tried one by one to
  // find the culprit.
  expect(inFront()).toBe(before);
});

test('a story that the player passes over leaves his journal', async () => {
  await goTo(['adventure', 'the journal']);
  const line = /A hallow lies somewhere/;
  expect(player.text()).toMatch(line);
  // The journal is closed while the message comes and then opened again, so this tries what it
  // shows on opening.
  await player.taps('×');
  await tell(new wire.ResGodAdventureIgnoreStoryGroupChangeMsg({ ignoreStoryGroups: [stories.arrival] }));
  await player.taps('Journal');
  expect(player.text()).not.toMatch(line);
});

test('a small likeness explores the ruins in its own skin', async () => {
  const [{ id: cartoonSkinId }] = skins;
  await tell(
    new wire.ResPlayerAvatarInfoMsg({ avatar: cartoons[0].id, avatarFrame: 2001 }),
    new wire.ResPlayerAvatarCartoonSkinChangeMsg({ cartoonSkinId }),
  );
  await goTo(['adventure', 'the outer court']);
  // The scene is asked and not the screen, as a skin can't be read from the text.
  expect(advScene()?.gods.getMainGod()?.identity.getGodInfo()).toMatchObject({ skinModelId: cartoonSkinId });
});

test('a small likeness stands in its own skin in the lobby of the battle of islands', async () => {
  // His portrait changes by itself.
  cashier.lookAway();
  const [{ id: cartoonSkinId }] = skins;
  // The real method still runs; the spy merely keeps its arguments. The second one of the last
  // call tells which skin is worn.
  const stands = vi.spyOn(UIMBattleRoyale.prototype, 'refreshModel');
  await goTo(['battleRoyale', 'the lobby']);
  await tell(
    new wire.ResPlayerAvatarInfoMsg({ avatar: cartoons[0].id, avatarFrame: 2001 }),
    new wire.ResPlayerAvatarCartoonSkinChangeMsg({ cartoonSkinId }),
    new wire.ResBRRankMsg(),
  );
  expect(stands.mock.lastCall?.[1]).toMatchObject({ q_id: cartoonSkinId });
});

test('an iOS mini game sells as soon as the server lets it, and no longer', async () => {
  Object.assign(GameConfig, { IS_MINI_IOS: true, ios_pay_enabled: false });
  // The configuration is one object for all tests, so both switches are put back even if this one
  // fails.
  onTestFinished(() => void Object.assign(GameConfig, { IS_MINI_IOS: false, ios_pay_enabled: true }));
  await goTo(['main', 'the city']);
  const sells = async (closeState: number) => {
    // The state is told for a package, so the message must name the client's own.
    const ours = new wire.CloseRechargeState({ packageId: String(cfg.packageId), closeState });
    await tell(new wire.ResRechargeCloseStateMsg({ closeInfos: [ours] }));
    return !!player.find('First gift');
  };
  // State 1 takes the button away and 0 brings it. The calls are awaited in turn, so the last one
  // proves that a button already on show goes again.
  expect([await sells(1), await sells(0), await sells(1)]).toEqual([false, true, false]);
});

test('whose draw the server liked is asked to rate the game when he leaves the altar', async () => {
  const asks = vi.spyOn(SDKOperate, 'scoreHandle').mockImplementation(() => {});
  await goTo(['summon', 'ten heroes']);
  await tell(new wire.ResSystemDotMsg({ dotPoint: 2 }));
  // The message alone mustn't ask yet; the end of the sitting, which leaves the altar, does.
  expect(asks).not.toHaveBeenCalled();
  await sitting.end();
  expect(asks).toHaveBeenCalledOnce();
});

test('whatever the client hears is sent by the sandbox or tried here', () => {
  // A place that ends in `.ts` is taken as a file, any other as a folder read to its depths. Paths
  // that begin with `protocol` are left out: there the messages are declared, so each would seem
  // to be heard.
  const wordsOf = (...places: string[]) => {
    const files = places.flatMap(place =>
      place.endsWith('.ts')
        ? place
        : readdirSync(place, { recursive: true, encoding: 'utf8' })
            .filter(
              name => name.endsWith('.ts') && !name.endsWith('.test.ts') && !name.startsWith('protocol'),
            )
            .map(name => join(place, name)),
    );
    // Reads plain text, so a name counts wherever it stands, even in a comment. That is how the
    // remark below takes its message off the list, and why naming one here in passing would hide
    // that it is untried.
    return new Set(files.flatMap(file => readFileSync(file, 'utf8').match(/\b\w+Msg\b/g) ?? []));
  };
  const heard = wordsOf('src');
  const tried = wordsOf('sandbox', 'test/rareNewsCases.ts', 'test/rareNews.test.ts');
  // ResItemInfosMsg is only logged, as an error.
  const untried = messageClasses
    .map(({ name }) => name)
    .filter(name => !name.startsWith('Req') && heard.has(name) && !tried.has(name));
  expect(untried).toEqual([]);
});
