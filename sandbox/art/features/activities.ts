/*
 * Pairs patterns for the names of activity pictures with functions that draw them from a name and
 * a seed. Icons show a single thing, while scenes look up their activity's setting and hand it to
 * backdrop. The settings and their sights are put together once, on loading; the landscape around
 * them is made when a picture is asked for.
 */
import { backdrop, between, monument, type Setting } from '../backdrop';
import {
  airship,
  altar,
  castle,
  dig,
  forge,
  house,
  observatory,
  stall,
  temple,
  townHall,
} from '../buildings';
import { box, flat, picture, put } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { shelf } from '../scenes';

const fair = (evening: Setting['evening'], sight: string): Setting => ({ evening, sight, isFestive: true });
const quiet = (evening: Setting['evening']): Setting => ({ evening, isQuiet: true });
/**
 * The two outer stalls are fixed; between() shrinks them and draws them before the middle, which
 * may cover them.
 */
const stalls = (middle: string) => between(stall('#5b7fd6'), middle, stall('#4fae8f'));

/**
 * They float up to 540 above the place, far over the usual 220 of a sight, and are joined into one
 * text to serve as one.
 */
const risingLanterns = [
  [-200, -200, 0.7],
  [110, -230, 0.9],
  [-70, -420, 1.3],
  [140, -480, 0.6],
  [-210, -540, 0.5],
]
  .map(([x, y, scale]) => put({ x, y, scale }, thing('lantern', 0)))
  .join('');

/** Where each activity takes place. Boards and games fill their page, and need no sight. */
const settings: Readonly<Record<string, Setting>> = {
  road: fair('blue', castle()),
  basket: fair('rose', monument('gift')),
  friends: fair('violet', between(house('#4fae8f'), house(), house('#5b7fd6'))),
  market: fair('green', stalls(monument('apple'))),
  plenty: fair('amber', monument('sun')),
  lantern: fair('ember', risingLanterns),
  well: fair('teal', monument('drop')),
  crier: fair('blue', townHall()),
  guests: fair('rose', temple()),
  feast: fair('violet', altar()),
  fair: fair('rose', stalls(castle('#e2574a'))),
  smithy: fair('ember', put({ scale: 2 }, forge())),
  stalls: fair('amber', stalls(stall())),
  caravan: fair('amber', dig()),
  packs: fair('violet', monument('chest')),
  deals: fair('teal', stalls(monument('ticket'))),
  supplies: fair('green', stalls(monument('bread'))),
  unique: fair('blue', monument('star')),
  news: fair('rose', stalls(airship())),
  jeweller: fair('teal', monument('gem')),
  vote: fair('blue', monument('letter')),
  flowers: fair('green', monument('flower')),
  firstWeek: fair('amber', monument('cup')),
  comet: { evening: 'blue', sight: observatory(), isQuiet: true },
  ladder: { evening: 'violet', sight: castle('#8a5bd0'), isQuiet: true },
  boss: { evening: 'ember', placeAt: 0.44 },
  dice: { evening: 'green' },
  capsules: { evening: 'rose', isFestive: true },
  wheel: quiet('rose'),
  reels: quiet('ember'),
  darts: quiet('amber'),
  cards: quiet('teal'),
  pick: quiet('teal'),
};
/**
 * An activity without a setting still gets a picture: a dimmed violet land.
 */
const settingOf = (activity: string) => settings[activity] ?? quiet('violet');

const tabs = ['scroll', 'gift', 'dice', 'leaf', 'chest'];
/**
 * Cuts up to the first "icon_" only: "icon_gift" gives "gift". A name without it stays whole.
 */
const thingIn = (name: string) => name.replace(/^.*?icon_/, '');

/**
 * The functions expect a name without its folder: "scene_road2" loses its beginning and its number
 * and gives "road". For the tabs the last character must be the digit, so "hd_class_03" takes the
 * third, the dice. Icons whose names begin with one of the five excluded words are not matched by
 * the first rule.
 */
export const pictures: readonly PictureRule[] = [
  [/activity\/icon_(?!gkgg|ggpass|SIA|syml|xgml)/, (name, seed) => icon(thing(thingIn(name), seed))],
  [/activity\/scene_/, (name, seed) => backdrop(settingOf(name.replace(/^scene_|\d+$/g, '')))(name, seed)],
  [/hd_class_0[1-5]/, (name, seed) => icon(thing(tabs[Number(name.at(-1)) - 1], seed))],
  [/libao_pic_01/, (_, seed) => icon(thing('gift', seed))],
  [/tscs_pic_bg/, backdrop({ evening: 'violet', isQuiet: true }, 692, 330)],
  [/comm\/yuanzheng_di_hong/, () => picture(10, 170, flat(box(0, 12, 6, 146, 3), '#e5484d'))],
  [/ztlb_wpk/, () => picture(472, 114, flat(box(0, 0, 472, 114, 12), '#000000', 0.2))],
  [/activity\/advert/, () => shelf(['gift', 'chest', 'coins', 'gem', 'scroll'])],
];
