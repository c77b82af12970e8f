/*
 * Turns the numbers that other rows carry into texts, by looking them up in the tables of
 * `modeTextTables`. Simple tables give their one text, richer ones the whole row, and where a row
 * holds several texts an optional argument picks the column. Questions about the shop go on to
 * `shopPages`. The manager keeps no texts of its own: each call looks into the table again.
 */
import * as texts from './modeTextTables';
import { isShopPageOpen, type ShopTab, shopPageHasRP, shopPlace, shopTabs } from './shopPages';
import type { Id } from './table';

/** Gives the text of a number, "" for a number without one. */
const textOf = (from: { find(id: Id): { q_desc: string } | undefined }) => (id: Id) =>
  from.find(id)?.q_desc ?? '';

/** Names and descriptions of modes and objects. Rows of other tables carry their numbers. */
export class ModeTextProtoManager {
  /**
   * Created while the class is being defined, which runs all the field initialisers below.
   * `textOf` therefore has to stay above the class, and the tables must exist by then, though
   * their rows are only looked up on a call.
   */
  static readonly Instance = new ModeTextProtoManager();

  /**
   * These fields don't use `this` and can be passed on as callbacks. Since a missing row gives "",
   * a caller can't tell it from a row with an empty text.
   */
  readonly get_q_cfgzone_desc = textOf(texts.q_cfgzone_desc);
  readonly get_q_special_troop_desc = textOf(texts.q_special_troop_desc);
  readonly get_q_privilege_desc = textOf(texts.q_privilege_desc);
  readonly get_q_invitetask_desc = textOf(texts.q_invitetask_desc);
  readonly get_q_friendtask_desc = textOf(texts.q_friendtask_desc);
  readonly get_q_daily_task_desc = textOf(texts.q_daily_task_desc);
  readonly get_q_weekly_task_desc = textOf(texts.q_weekly_task_desc);
  readonly get_q_tasktype_desc = textOf(texts.q_tasktype_desc);
  readonly get_q_god_nimbus_desc = textOf(texts.q_god_nimbus_desc);
  readonly get_q_vip_desc = textOf(texts.q_vip_desc);
  readonly get_q_getways_desc = textOf(texts.q_getways_desc);
  readonly get_q_chaptertask_desc = textOf(texts.q_chaptertask_desc);
  readonly get_q_itemtype_desc = textOf(texts.q_itemtype_desc);
  readonly get_q_adgift_desc = textOf(texts.q_adgift_desc);
  readonly get_q_guildjournal_desc = textOf(texts.q_guildjournal);
  readonly get_q_holyrelic_halo_desc = textOf(texts.q_holyrelic_halo_desc);
  readonly get_q_holyrelic_skill_desc = textOf(texts.q_holyrelic_skill_desc);
  readonly get_q_mail_topic_desc = textOf(texts.q_mail_topic_desc);
  readonly get_q_battle_royale_desc = textOf(texts.q_battle_royale_desc);
  readonly get_q_title_desc = textOf(texts.q_title_desc);
  readonly get_starmaze_buff_desc = textOf(texts.q_starmaze_buff_desc);
  /**
   * Gives only the text; `get_q_emblem_enchant_desc` below reads the same table but hands out the
   * row with its icon.
   */
  readonly getEmblemEnchantDesc = textOf(texts.q_emblem_enchant_desc);

  /**
   * From here on the whole row is returned, or `undefined` without one, so callers must check.
   * `find` is detached from its table here and must not depend on `this`.
   */
  readonly getAdvBuffDesc = texts.q_god_adventure_desc.find;
  readonly getAdvMainDesc = texts.q_advmain_desc.find;
  readonly getAdvThingsDesc = texts.q_advthings_desc.find;
  readonly getAdvStorysDesc = texts.q_advstory_desc.find;
  readonly getGodRuneDesc = texts.q_godrune_desc.find;
  readonly getDgaItemDesc = texts.q_dungeon_desc.find;
  readonly getQuizDesc = texts.q_quiz_desc.find;
  readonly getGodSkinDesc = texts.q_skin_desc.find;
  readonly get_q_emblem_enchant_desc = texts.q_emblem_enchant_desc.find;

  /** What is said of a closed function ("text|text"); with 1 what an open one does. */
  get_q_funcopen_desc(id: Id, column?: 1): string {
    const row = texts.q_funcopen_desc.find(id);
    // Only a missing value becomes "". An empty `q_open_desc` stays empty and doesn't fall back to
    // `q_desc`.
    return (column ? row?.q_open_desc : row?.q_desc) ?? '';
  }

  get_q_portrait_desc(id: Id, column?: 2): string {
    const row = texts.q_portrait_desc.find(id);
    return (column ? row?.q_desc2 : row?.q_desc) ?? '';
  }

  /** What a skill does at a level of 1 to 3, or in general. */
  get_q_skill_desc(id: Id, level?: number): string {
    const row = texts.q_skill_desc.find(id);
    // Level 2 reads `q_desc_lv2`; 0 counts as no level and gives the general text. A level without
    // a text gives "", not the general one.
    return (level ? row?.[`q_desc_lv${level}`] : row?.q_desc) ?? '';
  }

  /** An item's description; with 1 how it is used, with 0 the title of its button ("" for no button). */
  get_q_item_desc(id: Id, column?: 0 | 1): string {
    const row = texts.q_item_desc.find(id);
    // Compared with `undefined` because 0 is a column of its own here, unlike in the methods
    // above.
    if (column === undefined) return row?.q_desc ?? '';
    return (column === 1 ? row?.q_use_desc : row?.q_button) ?? '';
  }

  get_q_holyrelic_desc(id: Id, column = 0): string {
    // This table numbers its descriptions from a suffix, so the default reads `q_desc0`.
    return texts.q_holyrelic_desc.find(id)?.[`q_desc${column}`] ?? '';
  }

  /** A trophy's name; with 1 its description. */
  get_q_trophy_desc(id: Id, column?: 1): string {
    const row = texts.q_trophy_desc.find(id);
    // The name is the default here, and the description has to be asked for.
    return (column ? row?.q_desc : row?.q_name) ?? '';
  }

  get_q_secret_weapon_name(id: Id): string {
    return texts.q_secret_weapon_desc.find(id)?.q_name ?? '';
  }
  readonly get_q_secret_weapon_desc = textOf(texts.q_secret_weapon_desc);
  get_q_secret_weapon_skill_desc(id: Id, index: number): string {
    // The index becomes part of the column name: 2 reads `q_skill_desc2`.
    return texts.q_secret_weapon_desc.find(id)?.[`q_skill_desc${index}`] ?? '';
  }

  // the shop's pages, counted from 0

  shopPageKeys(page: number): number[] {
    return shopTabs(page).map(tab => tab.funcKey);
  }
  readonly get_shop_tag_list = shopTabs;
  get_shop_type(page: number, tagIndex: number): number | undefined {
    // A `tagIndex` beyond the page's tabs gives `undefined` instead of failing.
    return shopTabs(page)[tagIndex]?.shopType;
  }
  get_shop_data(page: number, tagIndex: number): ShopTab | undefined {
    return shopTabs(page)[tagIndex];
  }
  /**
   * Gives `page` and `tagIndex` together, in the form that `get_shop_type` and `get_shop_data`
   * take them.
   */
  readonly get_shop_page_tag = shopPlace;
  readonly isShopOpen = isShopPageOpen;
  readonly shopHasRP = shopPageHasRP;
  /** The function whose hint a closed page shows. */
  getShopKey(page: number): number | undefined {
    // The first tab stands for the page: with the keys 201 and 202 it is 201. A page without tabs
    // gives `undefined`.
    return shopTabs(page)[0]?.funcKey;
  }
}
