/*
 * Gathers the texts, drawing helpers and tap actions that the guild's views have in common.
 * Nothing is stored here: the own guild, the player's id and the chat wait are read afresh on each
 * call. recruit starts the chat wait once the server has answered, and drawRecruitButton turns the
 * wait in GlobalConst into the button's look.
 */
import { askServer } from '../../../core/orders';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { setChatCD } from '../../../data/chatCooldown';
import { GuildInfoManager } from '../../../data/config/guild/guildTables';
import type { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import type { View } from '../../../platform/kit/package';
import { type GuildSimpleInfo, ReqGuildRecruitMsg, ResGuildRecruitMsg } from '../../../protocol/guild';
import { drawRoleHead, THAT_IS_YOU } from '../../common/players/roleHead';
import { qqBlueIcon } from '../../framework/icons/avatars';
import { setGMIcon } from '../../framework/icons/portraits';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import type { AppPreload } from '../../packages/AppPreload';
import type { PageGuild } from '../../packages/PageGuild';

/**
 * Name is checked against the components of PageGuild, so a misspelt one fails to compile.
 */
export type GuildView<Name extends keyof (typeof PageGuild)['components']> = View<
  (typeof PageGuild)['components'][Name]
>;

/**
 * Undefined as long as there is no mGuildData, which callers have to allow for.
 */
export const ownGuild = (): GuildSimpleInfo | undefined => services.data.GuildData.mGuildData?.simpleInfo;

export const leaderLine = ({ masterName }: GuildSimpleInfo): string =>
  `${lang('516')} ${CutName(masterName)}`;

/**
 * With 12 members and room for 30 this reads 12/30.
 */
export const membersText = ({ memberNum, guildLevel }: GuildSimpleInfo): string =>
  `${memberNum}/${GuildInfoManager.Instance.maxMemberNum(guildLevel)}`;

/**
 * True from the last place on, so 30 of 30 has no room. The maximum is the one membersText shows,
 * and it depends on the guild's level.
 */
export const hasNoRoom = ({ memberNum, guildLevel }: GuildSimpleInfo): boolean =>
  memberNum >= GuildInfoManager.Instance.maxMemberNum(guildLevel);

export function drawHomeButton(button: GuildView<'HomeButton'>, title: string, icon: string): void {
  button.title = title;
  // An empty icon passes through as it is, instead of becoming a path that ends in a bare .png.
  button.m_icon.url = icon && `${ResPath.sysUrl}${icon}.png`;
}

/**
 * Takes either kind of row, because both have the fields used here.
 */
export function drawPerson(row: GuildView<'ApproveItem'> | GuildView<'MemberRow'>, role: RoleInfo): void {
  drawRoleHead(row.m_photo, role);
  row.m_name.text = CutName(role.name);
  qqBlueIcon(row.m_blue, role.isBlue, role.blueLv, role.superBlue, role.yearBlue);
  setGMIcon(row.m_officer, role.officeRank);
}

/** Where a player's card is opened from. That of a member offers what officers may do to him. */
export const CardSource = { members: 1, applicants: 2, redPacket: 8 } as const;

export function lookAt(id: bigint, source: number): void {
  // The player's own id gets a prompt in place of a card.
  if (id === services.data.CharactorInfo.personId) services.showPrompt(THAT_IS_YOU);
  else CheckPlayer(id, source);
}

/** The call for members goes to the world's chat, and shares its wait. */
export function drawRecruitButton(button: View<(typeof AppPreload)['components']['Button']>): void {
  // A wait of 12 adds (12) to the title, turns the button grey and blocks taps, while 0 makes it
  // blue and open to taps. The number is read once, so the button has to be drawn again as the
  // wait runs down.
  const wait = GlobalConst.chatCoolTime;
  button.title = lang('99') + (wait > 0 ? `(${wait})` : '');
  button.m_color.selectedPage = wait > 0 ? 'grey' : 'blue';
  button.touchable = wait <= 0;
}

export function recruit(): void {
  // The wait begins though the window has closed meanwhile.
  askServer(recruit, new ReqGuildRecruitMsg(), ResGuildRecruitMsg, () => {
    // Runs with the answer, so a call that gets none starts no wait.
    setChatCD();
    services.floatTip(lang('523'));
  });
}

/** Shows the prompt of a box while it is empty and nobody writes in it. */
export function followFocus(
  { m_text: field, m_prompt: prompt }: GuildView<'TextBox'>,
  onBlur?: () => void,
): void {
  // Only focus and blur change the prompt, so code that fills the field itself has to set the
  // prompt too.
  field.on('focus', () => {
    prompt.visible = false;
  });
  field.on('blur', () => {
    // The prompt is settled before onBlur runs, and comes back only over an empty field.
    prompt.visible = !field.text;
    onBlur?.();
  });
}
