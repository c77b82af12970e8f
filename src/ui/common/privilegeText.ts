/*
 * Builds the markup of one card as a single string: the picture, the title with the ownership
 * state set into it, a line break and the explanation.
 */
import { ResPath } from '../../core/resPath';
import { GiftPackProtoManager } from '../../data/config/giftPackProtoManager';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { inColor } from '../../framework/utils/markup';
import { rich } from '../../framework/utils/text';
import { colours } from '../framework/theme';

/** What a privilege card grants, under its picture, its name and whether the player has it. */
export function privilegeText(card: number, title: string, about: string): string {
  const state = services.data.GiftPackNode.hasPrivileCard(card)
    ? inColor(colours.good, lang('733'))
    : inColor(colours.bad, lang('732'));
  const row = GiftPackProtoManager.Instance.privilegeProtos.find(({ q_id }) => q_id === card);
  // A card without a row in the table gets no picture, and the text then starts with its title.
  const picture = row ? `[img=88,88,0,middle]${ResPath.getActivityIcon(row.q_icon)}[/img] ` : '';
  return `${picture}${inColor(colours.gold, lang(title, rich(state)))}\r\n${lang(about)}`;
}
