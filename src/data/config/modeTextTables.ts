/*
 * Declares the text tables that `ModeTextProtoManager` reads, each with its name and the kind of
 * each column. Rows are found by `q_id`, the number that other rows refer to. Tables of the same
 * shape share a set of columns, which must be defined above them. Changing a shared set changes
 * every table built on it.
 */
import { num, numbered, table, txt } from './table';

// Texts that rows of other tables name by number.

const oneText = { q_id: num, q_desc: txt };
/**
 * For tables with a name beside the description; some below spread it and add columns.
 */
const namedText = { q_id: num, q_name: txt, q_desc: txt };

/**
 * The tables with just `oneText` are read through `textOf`, which needs a `q_desc` that is a
 * string.
 */
export const q_cfgzone_desc = table('q_cfgzone_desc', oneText);
export const q_special_troop_desc = table('q_special_troop_desc', oneText);
export const q_privilege_desc = table('q_privilege_desc', oneText);
export const q_invitetask_desc = table('q_invitetask_desc', oneText);
export const q_friendtask_desc = table('q_friendtask_desc', oneText);
export const q_daily_task_desc = table('q_daily_task_desc', oneText);
export const q_weekly_task_desc = table('q_weekly_task_desc', oneText);
export const q_tasktype_desc = table('q_tasktype_desc', oneText);
export const q_god_nimbus_desc = table('q_god_nimbus_desc', oneText);
export const q_vip_desc = table('q_vip_desc', oneText);
export const q_getways_desc = table('q_getways_desc', oneText);
export const q_chaptertask_desc = table('q_chaptertask_desc', oneText);
export const q_itemtype_desc = table('q_itemtype_desc', oneText);
export const q_adgift_desc = table('q_adgift_desc', oneText);
export const q_guildjournal = table('q_guildjournal', oneText);
export const q_holyrelic_halo_desc = table('q_holyrelic_halo_desc', oneText);
export const q_holyrelic_skill_desc = table('q_holyrelic_skill_desc', oneText);
export const q_mail_topic_desc = table('q_mail_topic_desc', oneText);
export const q_battle_royale_desc = table('q_battle_royale_desc', oneText);
export const q_title_desc = table('q_title_desc', oneText);
export const q_starmaze_buff_desc = table('q_starmaze_buff_desc', oneText);

/** `q_desc` while the function is closed: "text|text", with "\n" for a line break. */
export const q_funcopen_desc = table('q_funcopen_desc', { q_id: num, q_desc: txt, q_open_desc: txt });
/**
 * `q_desc2` is a single column of its own, read when `get_q_portrait_desc` is given 2.
 */
export const q_portrait_desc = table('q_portrait_desc', { q_id: num, q_desc: txt, q_desc2: txt });
/** The skill itself, and what its levels 1 to 3 do. */
export const q_skill_desc = table('q_skill_desc', { q_id: num, q_desc: txt, q_desc_lv: numbered(txt) });
export const q_item_desc = table('q_item_desc', { q_id: num, q_desc: txt, q_use_desc: txt, q_button: txt });
/**
 * `numbered` stands for columns that share a beginning, such as `q_desc0` and `q_desc1`. There is
 * no plain `q_desc`, so `textOf` can't serve this table.
 */
export const q_holyrelic_desc = table('q_holyrelic_desc', { q_id: num, q_desc: numbered(txt) });
export const q_trophy_desc = table('q_trophy_desc', namedText);
/**
 * One row holds the weapon's name, its description and the texts of its skills, which three
 * methods of the manager read separately.
 */
export const q_secret_weapon_desc = table('q_secret_weapon_desc', {
  ...namedText,
  q_skill_desc: numbered(txt),
});

/**
 * This table and the next have no `q_desc`. Their rows are handed out whole, so callers depend on
 * these column names as they are spelt.
 */
export const q_god_adventure_desc = table('q_god_adventure_desc', {
  q_id: num,
  q_buffName: txt,
  q_buffDesc: txt,
  q_buffDescadd: txt,
});
export const q_advmain_desc = table('q_advmain_desc', {
  q_id: num,
  q_chapter_name: txt,
  q_chapter_desc: txt,
});
export const q_advthings_desc = table('q_advthings_desc', { ...namedText, q_buttonName: txt });
export const q_advstory_desc = table('q_advstory_desc', { q_id: num, q_name: txt, q_talk: txt });
export const q_godrune_desc = table('q_godrune_desc', { q_id: num, q_runeName: txt, q_runeDesc: txt });
export const q_dungeon_desc = table('q_dungeon_desc', { ...namedText, q_buttonName: txt });
/**
 * The answers are three separate columns, not one text to split, and these columns don't mark
 * which one is right.
 */
export const q_quiz_desc = table('q_quiz_desc', {
  q_id: num,
  q_question_desc: txt,
  q_answer1: txt,
  q_answer2: txt,
  q_answer3: txt,
});
export const q_skin_desc = table('q_skin_desc', namedText);
/**
 * Keeps `q_desc` from `oneText`, so the same table can serve both as a plain text and as a whole
 * row with the icon.
 */
export const q_emblem_enchant_desc = table('q_emblem_enchant_desc', { ...oneText, q_icon: txt });
