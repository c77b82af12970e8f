/*
 * Fills the tables for VIP levels, the first payment and all sorts of packs while the module
 * loads. Whatever costs money is registered through product, and the id that it returns goes into
 * the table that offers the goods. Each offer hands the same reward string to product and to its
 * own row, so that what is shown and what is paid for agree. Goods are written as 'id,count', with
 * semicolons between them. The exported packs and ids let other modules refer to the same offers.
 */
import { q_giftpack } from '../../src/data/config/giftPackProtoManager';
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_vip_desc } from '../../src/data/config/modeTextTables';
import { q_freegift, q_monthly_gift, q_novice_gift, q_weekly_gift } from '../../src/data/config/moneyTables';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import {
  q_first_charge,
  q_first_charge_gift,
  q_first_charge_show,
} from '../../src/data/config/reFirstManager';
import { q_getvip, q_vip_text } from '../../src/data/config/vipProtoManager';
import { goldenCard } from './cards';
import { HORN } from './chat';
import { rows } from './content';
import { heroes } from './heroes';
import { items } from './items';
import { listAfterDiamonds, PACK, product } from './products';
import { LEVELS } from './recharge';
import { say } from './say';
import { texts } from './texts';

// What paying players get: the rights of VIP levels, the rewards of a first payment, and packs.

export const PaidFunction = {
  firstPayment: 117,
  starterPack: 1170,
  officeGift: 206,
  timedPacks: 601,
} as const;

// All three open at level 12. The first payment has a number in PaidFunction too, but gets no row
// here.
rows(
  q_funcopen,
  (
    [
      [PaidFunction.starterPack, say('Starter pack', 'Набор новичка')],
      [PaidFunction.officeGift, say('Free VIP', 'Подарок VIP')],
      [PaidFunction.timedPacks, say('Rare offers', 'Редкие наборы')],
    ] as const
  ).map(([q_id, q_title]) => ({ q_id, q_title, q_needlv: 12, q_ui_type: -1 })),
);

// VIP

const levels = Array.from({ length: LEVELS }, (_, level) => level);

/**
 * Each right names the first level that has it. Texts with a {0} also name the column that holds
 * their number, and the idle rewards are marked as a ratio; rights without a number leave both
 * out.
 */
const rights: readonly (readonly [from: number, text: string, column?: string, ratio?: 1])[] = [
  [1, say('Idle rewards +{0}%', 'Добыча в пути +{0}%'), 'q_hook_pro', 1],
  [1, say('Idle time +{0} min', 'Время добычи +{0} мин'), 'q_hook_inc_min'],
  [1, say('Hero places +{0}', 'Мест для героев +{0}'), 'q_godbag_add'],
  [0, say('Speed-ups of the altar a day: {0}', 'Ускорений алтаря в день: {0}'), 'q_sacrifice2'],
  [1, say('Runs for sale in each dungeon: {0}', 'Вылазок каждого вида за алмазы: {0}'), 'q_buyExpFb'],
  [1, say('Sweeps in the abyss', 'Зачистка бездны')],
  [2, say('Sweeps in dungeons', 'Зачистка на вылазках')],
  [3, say('Forging with one tap', 'Ковка одним нажатием')],
];
// The levels are listed one by one: a right from 2 on gives '2,3,4' and so forth up to LEVELS - 1.
// Cutting by index works because each level stands at its own index. Ids follow the order of the
// rights, so a new one in the middle shifts those after it.
rows(
  q_vip_text,
  rights.map(([from, q_text, q_value = '', q_ratio = 0], i) => ({
    q_id: i + 1,
    q_vipLv: levels.slice(from).join(),
    q_text,
    q_value,
    q_ratio,
  })),
);

const ranks = [
  say('Guest', 'Гость'),
  say('Friend', 'Друг'),
  say('Patron', 'Меценат'),
  say('Royalty', 'Знать'),
];
// Level 0 is a guest, 1 to 5 a friend, 6 to 10 a patron and 11 to 15 royalty. A level above 15
// would find no rank, so more levels need more ranks. Ids are one higher than the level.
rows(
  q_vip_desc,
  levels.map(level => ({ q_id: level + 1, q_desc: ranks[Math.ceil(level / 5)] })),
);

const VIP_GIFT = 1500510020;
// The casket must exist as an item, because the gift below hands it out by its id.
items({
  [VIP_GIFT]: {
    name: say('VIP casket', 'Ларец VIP'),
    icon: 'gift-violet',
    quality: 5,
    about: say('A token of esteem for those of rank.', 'Знак уважения к чину.'),
    holds: '-2,100',
  },
});
// Needs VIP 3 and gives three kinds of goods: one casket, 50000 of -1 and one of 1500450202.
rows(q_getvip, [{ q_id: 1, q_need_lv: 3, q_award: `${VIP_GIFT},1;-1,50000;1500450202,1` }]);

const SPEAKER = 54;
/**
 * Shared by the product and its place in the shop, so both promise the same ten horns. The price
 * of 99 cents, however, is written twice in the next line and has to be changed in both places.
 */
const horns = { q_reward: `${HORN},10`, q_display_id: 1203 };
listAfterDiamonds(product(9601, say('Horns', 'Рупоры'), 99, horns), 99, { q_type: SPEAKER, ...horns });

// the first payment

/** Three days for whoever buys anything, and three more from VIP 3 on. */
const firstRewards = [
  ['1500450202,2;-1,20000', '1500470002,1;-1,30000', '1500450202,3;-1,50000'],
  ['1500450202,5;-2,100', '1500450020,300;-2,100', '1500450202,10;-2,200'],
];
// Ids run on through both lists: the third day of the second list gets 1 × 3 + 2 + 1 = 6. This
// needs lists of equal length, or ids would clash or leave gaps. The first list needs VIP 0, the
// second VIP 3, and types and days count from 1.
rows(
  q_first_charge,
  firstRewards.flatMap((days, type) =>
    days.map((q_reward, day) => ({
      q_id: type * days.length + day + 1,
      q_type: type + 1,
      q_reward_type: 1,
      q_reward_days: day + 1,
      q_need_vip: type * 3,
      q_reward,
    })),
  ),
);
rows(q_first_charge_show, [
  {
    q_id: 1,
    q_pic1: 'sc_first_stage',
    q_pic2: 'sc_first_caption',
    q_model_id: 'M_knight_1',
    q_model_pos: '1,-1',
    q_camera_pos: '-13,-5',
    q_effect_id: 'UIEffect_birth0',
  },
]);
rows(q_globalcfg, [
  { q_id: '1013003', q_val: '30' },
  { q_id: '1013004', q_val: '127' },
]);

/**
 * Used for the product and for the row that presents it, so the two cannot drift apart.
 */
const starterGoods = '-2,300;1500450202,3;-1,100000';
export const STARTER_PACK = product(9602, say('Starter pack', 'Набор новичка'), 99, {
  q_reward: starterGoods,
});
rows(q_first_charge_gift, [
  {
    q_id: 1,
    q_reward: starterGoods,
    q_recharge_id: STARTER_PACK,
    q_recharge_type: PACK,
    q_bg: 'hd_starter_pack',
  },
]);

// packs

function pack(id: number, cents: number, q_count: number, q_reward: string) {
  // q_id is what product returns, while the number passed in also becomes q_index. Free packs take
  // the same way with a price of 0 cents, so they have a product as well.
  return {
    q_id: product(id, say('Gift pack', 'Подарочный набор'), cents, { q_reward, q_index: id }),
    q_count,
    q_reward,
  };
}

/** By the type of their page. The first of each is free. */
export const packPages: Readonly<Record<number, readonly ReturnType<typeof pack>[]>> = {
  1: [
    pack(9611, 0, 1, '-1,10000'),
    pack(9612, 299, 3, '-2,180;1500450202,2'),
    pack(9613, 999, 2, '-2,680;1500450202,6;-1,200000'),
  ],
  2: [
    pack(9621, 0, 1, '-2,30'),
    pack(9622, 1999, 3, '-2,1280;1500450202,10'),
    pack(9623, 4999, 1, '-2,3280;1500450202,30;1500450020,1000'),
  ],
};
/** Until his first week is over, a newcomer finds these in the place of the weekly packs. */
export const firstWeekPacks = [
  packPages[1][0],
  pack(9614, 99, 1, '-2,120;1500450202,3'),
  pack(9615, 499, 1, '-2,400;1500450202,5;1500450020,100'),
];
// The free packs are the first of each page, which is why the tables below leave the first one out
// with slice(1). A paid pack put in first place would land among the free ones.
rows(q_freegift, [packPages[1][0], packPages[2][0]]);
// The free pack of the first week is the very object from the weekly page, already listed above,
// so only the two paid ones are added here.
rows(q_novice_gift, firstWeekPacks.slice(1));
rows(q_weekly_gift, packPages[1].slice(1));
rows(q_monthly_gift, packPages[2].slice(1));

/**
 * These numbers are the row ids in q_giftpack and also set the product ids: the hero pack is 9630
 * + 3 = 9633. A new number must not lead to a product id that is already taken.
 */
export const TimedPack = { level: 1, stage: 2, hero: 3 } as const;
// Only the hero pack has a trigger value, the id of the first hero in the list, so putting another
// hero first moves the offer to that one. Prices are in cents.
rows(
  q_giftpack,
  (
    [
      [
        TimedPack.level,
        'Level',
        0,
        say('Rising star', 'Восходящая звезда'),
        499,
        '-2,300;-12,50000;-1,100000',
      ],
      [TimedPack.stage, 'Stage', 0, say("Pathfinder's pack", 'Набор следопыта'), 999, '-2,680;1500450202,5'],
      [
        TimedPack.hero,
        'GodStar',
        heroes[0].id,
        say("Hero's dowry", 'Приданое героя'),
        1499,
        '-2,980;1500450020,500',
      ],
    ] as const
  ).map(([q_id, q_trigger_type, q_trigger_value, q_name, cents, q_reward]) => ({
    q_id,
    q_trigger_type,
    q_trigger_value,
    q_name,
    q_reward,
    q_recharge_id: product(9630 + q_id, q_name, cents, { q_reward }),
  })),
);

// The price is read from the card itself, so both languages follow when it changes.
rows(q_prompt_def, [
  {
    q_id: 69063,
    q_text: say(
      `The golden month card brings this. It takes ${goldenCard.q_cost_diamond} bought diamonds in all: passes are something else.`,
      `Это даёт золотая карта месяца. Для неё нужны купленные алмазы (всего ${goldenCard.q_cost_diamond}), а не пропуск.`,
    ),
  },
]);

// Keys of pages hold lists whose order counts. Where a dollar sign stands before a placeholder in
// backticks, the backslash keeps {0} as text; without it the 0 would be put in at once.
// Translations may turn placeholders around, as in 102208, where the Russian text names the count
// {2} before {1}.
texts({
  recharge: say('Top up', 'Купить алмазы'),
  PageVip_1: [
    say('Gift of this level', 'Набор уровня'),
    say('Was', 'Было'),
    say('Now', 'Сейчас'),
    say('Buy', 'Купить'),
  ],
  PageVip_2: [
    say('Bonus', 'Бонус'),
    say('You are at the highest level.', 'У вас наивысший уровень.'),
    'VIP',
    say('Left:{0}', 'Осталось:\u00a0{0}'),
  ],
  324: say('You have bought this gift.', 'Этот набор уже куплен.'),
  587: say('Rights of VIP {0}', 'Привилегии VIP {0}'),
  601: say('First gift', 'За любую покупку'),
  602: say('VIP 3 gift', 'За VIP 3'),
  603: say('Day {0}', 'День {0}'),
  605: say(`One gift a day. Paid so far: $\{0}`, `Один подарок в день. Уже оплачено: $\{0}`),
  606: say('First', '×2'),
  607: say('Third gift', 'Третий'),
  608: say('Fourth gift', 'Четвёртый'),
  904: say(
    'A hero of rarity {0} has unlocked a rare offer. Take a look?',
    'Герой качества «{0}» открыл редкий набор. Взглянуть?',
  ),
  2511: say('More from the golden month card', 'Бонус к золотой карте месяца'),
  102114: say(' a month', ' в месяц'),
  102115: say('Subscribed', 'Оформлено'),
  102207: say('VIP gift, free of charge', 'Бесплатный подарок VIP'),
  102208: say('{0} holds {1} × {2}', '{0}. Внутри: {2} × {1}'),
  102210: say('Reach the rank of {0} to claim it.', 'Получите чин «{0}», чтобы забрать.'),
  102211: say('New VIP level', 'Новый уровень VIP'),
  102212: say('Your rights now', 'Ваши привилегии'),
  102213: say('The VIP page has a new pack at a low price.', 'На странице VIP есть новый набор со скидкой.'),
  102214: say('See VIP', 'Посмотреть VIP'),
  102215: say('Your {0} is ready.', 'Можно забрать: {0}.'),
  102216: say(
    'Diamonds that you buy, also in packs, raise your VIP level.',
    'Купленные алмазы, в том числе в наборах, повышают уровень VIP.',
  ),
  121003: say('Brings the first black card of the altar.', 'Даёт первую чёрную карту призыва.'),
  121004: say('Brings the second black card of the altar.', 'Даёт вторую чёрную карту призыва.'),
  121005: say('Brings the highest black card of the altar.', 'Даёт высшую чёрную карту призыва.'),
  215003: say('Buy this gift for {0}{1}?', 'Купить набор за {0}{1}?'),
});
