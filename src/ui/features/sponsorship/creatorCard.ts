/*
 * Fills a creator's card and opens his channel, both for the list of creators and for the page of
 * the one whom the player sponsors.
 */
import { ResPath } from '../../../core/resPath';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { type Creator, SIA_API } from '../../../data/nodes/welfare/siaApi';
import { lang } from '../../../framework/utils/lang';
import { defString } from '../../../framework/utils/text';
import type { ActivityView } from '../../common/activities/activityView';

export const SPONSORS_PICTURE = `${ResPath.UIPath}hd_zb_bg.jpg`;

export function drawCreator(card: ActivityView<'CreatorRow'>, creator: Creator): void {
  card.m_n1.m_icon.url = defString(creator.imageUrl);
  card.m_n5.text = defString(creator.channelName);
  card.m_n6.text = lang('230001');
  card.m_n7.text = defString(creator.payCode);
  card.m_n8.text = defString(creator.comment);
  card.m_n3.title = lang('copyText');
  card.m_n4.m_txt.text = lang('230002');
}

/**
 * An empty address counts as none: || passes over '' as well as undefined, and the service's room
 * opens instead.
 */
export function openChannel({ channelAddress }: Creator): void {
  SDKOperate.OpenURL(channelAddress || SIA_API.roomUrl);
}
