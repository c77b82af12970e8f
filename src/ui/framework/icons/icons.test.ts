/*
 * Draws icons, price labels and rarities on real views and checks what their parts then show and
 * what a tap opens. `givenIcon` fills the config tables with a few rows, puts one item icon on the
 * stage and records the dialogs that are asked for, so a test can draw, read the parts and then
 * tap. Many tests draw on the same icon several times in a row, because icons are reused and
 * anything left from the draw before would be an error. The order of the draws within such a test
 * is therefore part of what it checks.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import { q_god_debris, q_skin } from '../../../data/config/godLookTables';
import { q_god_rune } from '../../../data/config/gods/godGrowthTables';
import { q_god, q_god_star } from '../../../data/config/godTables';
import { q_item } from '../../../data/config/itemTables';
import { q_lang } from '../../../data/config/langProtoMgr';
import { q_godrune_desc } from '../../../data/config/modeTextTables';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { createView } from '../../../platform/kit/build';
import { stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { GodInfo, GodPictorialInfo } from '../../../protocol/godRecords';
import { ItemInfo } from '../../../protocol/itemRecords';
import { ResPlayerInfoMsg } from '../../../protocol/playerInfo';
import { DefenceGod } from '../../../protocol/shownRecords';
import { CommonCom } from '../../packages/CommonCom';
import type { DialogWindowVO } from '../dialogVo';
import * as UIFactory from '../uiFactory';
import { HeroClick } from './clicks';
import { showItem } from './itemIcon';
import { Overlay } from './overlay';
import { Layout } from './parts';

const sword = 3001;
const pieces = 3002;
const ardan = 1001;

/** A player in a client with a few items and heroes, and an icon that can be tapped. */
function givenIcon() {
  // `findHero` takes a hero for the player's own if no owner is given or the owner equals this id;
  // any other owner leads to what that player has shown.
  const client = givenPlayer({ personId: 7n });
  // The units carry their own leading space, since the icon joins number and unit without one: 90
  // and " min" give "90 min".
  given(q_lang, [{ q_id: 'timeUnit', q_text: '| months| days| hours| min', q_isArr: 1 }]);
  given(q_item, [
    { q_id: -99, q_name: '?' },
    { q_id: sword, q_name: 'Sword', q_icon_id: 'sword', q_quality: 5, q_star: 2 },
    { q_id: pieces, q_name: 'Pieces', q_type: 15, q_quality: 3 },
  ]);
  // The debris row shares its id with the item of type 15. The icon takes the troop from here, so
  // it shows 4 and not the 2 of the hero below.
  given(q_god_debris, [{ q_id: pieces, q_troopId: 4 }]);
  // The initial 3 stars are what an icon falls back on when there is no record of the hero; the
  // limited flag turns on the glow frame.
  given(q_god, [
    { q_id: ardan, q_name: 'Ardan', q_icon: 'ardan', q_troopId: 2, q_initStar: 3, q_isLimited: 1 },
  ]);
  // One rarity on each side of 10, from where the label switches to its page with a star.
  given(
    q_god_star,
    [5, 10].map(q_id => ({ q_id, q_quality_name: `Rarity ${q_id}` })),
  );
  given(q_skin, [{ q_id: 8, q_icon: 'party' }]);
  const icon = stage.add(createView(CommonCom, 'ItemIconCom'));
  const dialogs: DialogWindowVO[] = [];
  // Stands in for the message sender, so dialogs are recorded instead of opened. A copy is kept,
  // so later changes to the sender's object don't alter what a test reads.
  services.sendUIMsg = (...[code, vo]) =>
    code === UIMsgType.openDialog && dialogs.push((vo as DialogWindowVO).copy());
  // Forgets earlier dialogs first, so the result is the first dialog of this very tap, or
  // undefined if it opened none.
  const tap = () => {
    dialogs.length = 0;
    pointer.tap(50, 50);
    return dialogs[0];
  };
  return { ...client, icon, tap };
}

// Every test adds its icon to the same stage, so an icon left from an earlier test could otherwise
// still lie under the tap.
beforeEach(() => stage.removeChildren());

test('an item shows what it is, and tells about itself as its click code wants', () => {
  const { icon, tap } = givenIcon();
  UIFactory.itemUI(icon, sword);
  expect(icon.m_icon_type.selectedIndex).toBe(Layout.item);
  expect(icon.m_icon.url).toContain('sword');
  expect(icon.m_stars.text).toBe('★★');
  expect(tap()).toMatchObject({ type: DialogWindowType.ItemInfoShowTips, showGetWays: true });

  UIFactory.itemUI(icon, sword, { click: 31 });
  expect(tap()).toMatchObject({ args: { itemModelId: sword }, showGetWays: false });
  // These codes leave a tap without a dialog, although the sword drawn just before did open one.
  for (const code of [11, 10, 1, 21]) {
    UIFactory.itemUI(icon, sword, { click: code });
    expect(tap()).toBeUndefined();
  }
});

test('large counts are shortened, but for diamonds', () => {
  const { icon } = givenIcon();
  const shown = [GOLD, DIAMONDS].map(currency => {
    showItem(icon, currency, 250_000);
    return icon.m_item_num.text;
  });
  expect(shown).toEqual(['250K', '250000']);
});

test('a cell that is used anew forgets what it showed and did', () => {
  const { icon, tap } = givenIcon();
  const chosen = vi.fn();
  UIFactory.itemUI(icon, sword, { click: 21 });
  UIFactory.itemUICnt(icon, 5);
  UIFactory.itemUIClick(icon, 21, null, null, {}, chosen, 'first');
  // Setting a click again must replace the earlier handler, not add to it: one tap calls `chosen`
  // once, with "second".
  UIFactory.itemUIClick(icon, 21, null, null, {}, chosen, 'second');
  tap();
  expect(chosen.mock.calls).toEqual([['second']]);

  UIFactory.godItemUI(icon, { modelId: ardan, click: HeroClick.none });
  tap();
  expect(chosen).toHaveBeenCalledTimes(1);
  expect(icon.m_icon_type.selectedIndex).toBe(Layout.hero);
  expect(icon.m_item_num.text).toBe('');

  // Turns on as many optional parts as possible (level, stars, fire, progress, red point), so that
  // the next draw has something to clear.
  UIFactory.godItemUI(icon, { modelId: ardan, click: HeroClick.none, level: 80, reincarnateLv: 2 });
  UIFactory.godItemUIProcess(icon, true, 1, 2);
  UIFactory.itemUIRedPoint(icon, true);
  UIFactory.itemUI(icon, pieces);
  expect([icon.m_ele.text, icon.m_stars.text, icon.m_level.text]).toEqual(['4', '', '']);
  // The fire sign is added as a child when first needed and is later only hidden, so the test
  // looks for an invisible child and not for a missing one.
  expect([icon.m_process_di, icon.m_god_eff_frame, icon.m_red_point, icon.child('fire')]).toMatchObject(
    Array(4).fill({ visible: false }),
  );
  UIFactory.itemUI(icon, 404);
  expect(icon.m_icon_type.selectedIndex).toBe(Layout.empty);
  // Callers go on to show all parts, also of an item that this client doesn't know.
  UIFactory.itemUIType(icon, 0);
  expect([icon.m_icon.url, icon.m_name.text]).toEqual(['', '']);
  expect(tap()).toBeUndefined();
});

test('what has no tips of its own, such as a skin among rewards, opens none of the item before', () => {
  const { icon, tap } = givenIcon();
  const drawn = [
    () => UIFactory.skinIcon(icon, 8),
    () => UIFactory.hallowsItemUI(icon, pieces),
    () => UIFactory.itemUInil(icon),
  ].map(draw => {
    // The sword is drawn first with its default click, which opens tips; each of the other draws
    // has to take that away.
    UIFactory.itemUI(icon, sword);
    draw();
    return tap();
  });
  expect(drawn).toEqual([undefined, undefined, undefined]);
});

// 5400 is no multiple of 3600, so it is told in minutes: 5400 / 60 = 90. 7200 / 3600 gives 2
// hours. 0 divides evenly too, but means no term, so text and badge stay away.
test.each([
  [5400, '90 min'],
  [7200, '2 hours'],
  [0, ''],
])('an item that lasts %i seconds says "%s"', (q_get_term, said) => {
  const { icon } = givenIcon();
  given(q_item, [{ q_id: sword, q_get_term }]);
  UIFactory.itemUI(icon, sword);
  expect(icon.m_time.text).toBe(said);
  expect(icon.m_n83.visible).toBe(!!said);
});

test("heroes are the player's own, another player's, or any of their model", () => {
  const { icon, data, tap } = givenIcon();
  const own = new GodPictorialInfo({
    godId: 5n,
    modelId: ardan,
    starCnt: 6,
    level: 80,
    keepLvl: 70,
    skinModelId: 8,
  });
  data.GodData.getGodPicInfo = id => (id === 5n ? own : undefined);
  UIFactory.godItemUI(icon, { godId: 5n });
  expect(icon.m_icon.url).toContain('party');
  // The level shown is the current 80, not the kept 70; a kept level above 0 only changes the
  // colour to orange. Six stars are written as a number, while the four further down are drawn one
  // by one.
  expect([icon.m_stars.text, icon.m_level.text, icon.m_level.color]).toEqual([
    '6★',
    '80',
    GlobalConst.ORANGE,
  ]);
  expect(icon.m_god_eff_frame.visible).toBe(true);
  expect(tap()).toMatchObject({ type: DialogWindowType.GodDetailInfoTip, args: { playerId: 7n, godId: 5n } });

  const godDetailInfo = new GodInfo({ godId: 9n, modelId: ardan, starCnt: 4, level: 12 });
  data.CharactorNode.getPlayerInfo = () =>
    new ResPlayerInfoMsg({ arenaGods: [new DefenceGod({ troopPos: 1, godDetailInfo })] });
  UIFactory.godItemUI(icon, { modelId: ardan, godId: 9n, ownerId: 8n });
  expect(icon.m_stars.text).toBe('★★★★');
  // The other player has shown no hero 10, so the model id decides: the initial 3 stars of its
  // row, and no level.
  UIFactory.godItemUI(icon, { modelId: ardan, godId: 10n, ownerId: 8n });
  expect([icon.m_stars.text, icon.m_level.text]).toEqual(['★★★', '']);
});

test('what is held over what is needed, and rarities', () => {
  const { data } = givenIcon();
  data.BagData.getData = () => [new ItemInfo({ itemModelId: sword, num: 150_000 })];
  const cost = createView(CommonCom, 'IconItem3');
  UIFactory.setIconItem3ByItem(cost, sword, 2_000_000);
  // 150,000 is less than the 2,000,000 needed, so the held count is red; the needed count is green
  // in either case.
  expect(cost.m_txt.text).toMatch(/#FF0000'>150K<.*\/.*#00FF00'>2M</);

  const rarity = createView(CommonCom, 'GodRarity');
  UIFactory.setGodRarityText(rarity, 5);
  expect([rarity.m_c1.selectedIndex, rarity.m_name.text]).toEqual([0, 'Rarity 5']);
  UIFactory.setGodRarityText(rarity, 10);
  expect([rarity.m_c1.selectedIndex, rarity.m_name2.text]).toEqual([1, 'Rarity 10']);
  expect(rarity.width).toBe(rarity.m_name2.textWidth + rarity.m_star.width);
});

// Each pair is stars and divine fire, each result the overlay of magic weapon and secret weapon: 9
// is a closed slot, 0 an open one. The magic weapon opens with 10 stars or any fire, so 5 stars
// with fire 1 keep it open. For the secret weapon 10 stars need fire 1 as well, and 5 stars need
// fire 2.
test('a weapon that a hero may not carry stays locked; divine fire takes its stars and leaves it open', () => {
  const { icon } = givenIcon();
  const overlays = [
    [5, 0],
    [10, 0],
    [10, 1],
    [5, 1],
    [5, 2],
  ].map(([starCnt, reincarnateLv]) => {
    const hero = new GodInfo({ modelId: ardan, starCnt, reincarnateLv });
    return [UIFactory.magicWeaponUI, UIFactory.secretWeaponUI].map(draw => {
      draw(icon, hero);
      return icon.m_other.selectedIndex;
    });
  });
  expect(overlays).toEqual([
    [9, 9],
    [0, 9],
    [0, 0],
    [0, 9],
    [0, 0],
  ]);
});

test('a prize that is locked keeps its colours; a locked hero and an empty place are dark', () => {
  const { icon } = givenIcon();
  // The dark layer counts only if it is both visible and not fully transparent.
  const isDark = () => icon.m_barred.visible && icon.m_barred.alpha > 0;
  showItem(icon, sword, 1);
  UIFactory.itemUIMask(icon, Overlay.locked);
  expect([icon.m_padlock.visible, isDark(), icon.m_mask.visible]).toEqual([true, false, false]);

  UIFactory.godItemUI(icon, { modelId: ardan, click: HeroClick.none });
  UIFactory.itemUIMask(icon, Overlay.locked);
  expect([icon.m_padlock.visible, isDark()]).toEqual([true, true]);
  UIFactory.itemUIMask(icon, Overlay.none);
  expect([icon.m_padlock.visible, isDark()]).toEqual([false, false]);
});

test('a rune goes by the name of its text, which other runes may share', () => {
  const { icon } = givenIcon();
  // Rune id and text id differ on purpose: looking up the text by 4 instead of by `q_textID` would
  // find no name.
  given(q_god_rune, [{ q_id: 4, q_textID: 1 }]);
  given(q_godrune_desc, [{ q_id: 1, q_runeName: 'Heart' }]);
  UIFactory.runeItemUI(icon, 4);
  expect(icon.m_name.text).toBe('Heart');
});
