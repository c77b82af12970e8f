import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { View } from '../../../platform/kit/package';
import type { PageDailyCopy } from '../../packages/PageDailyCopy';
import type { Zone } from './index';

type Components = (typeof PageDailyCopy)['components'];
export type CopyView<Name extends keyof Components> = View<Components[Name]>;

export function showEntriesLeft(label: CopyView<'BuyDesp'>, zone: Zone): void {
  const copies = services.data.dailyCopyNode;
  const left = copies.getLeftCnt(zone.q_zoneid);
  // Until the server has told it nobody knows how many were used today, nor what the next one costs.
  label.visible = !!copies.getFBInfo(zone.q_zoneid);
  label.m_n1.ubb = `${lang('106002')} [color=${left > 0 ? '#00FF00' : '#FF0000'}]${left}[/color]/${zone.q_enter_num}`;
}
