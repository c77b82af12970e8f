import { AchieveProtoManager } from '../../../data/config/achieveProtoManager';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import type { AttributeChange, Services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { getDialogWindowVO } from '../descriptors';
import { DialogWindowType } from '../dialogTypes';
import { RiseTextTip } from '../tips/riseTextTip';
import { serverOpenPanel } from '../utils/links';
import { showFirstRecharge } from '../utils/openings';
import * as openers from '../utils/uiOpeners';

/** The windows that the player's data opens when the server tells news. */
export const windows: Services['windows'] = {
  ...openers,
  serverOpenPanel,
  showFirstRecharge: () => showFirstRecharge(),
  officeRise: (oldLevel, newLevel) =>
    Object.assign(getDialogWindowVO(DialogWindowType.GMLevelUpWindow), {
      args: oldLevel,
      others: newLevel,
      isModal: true,
    }).copy(),
  showItems: items => RiseTextTip.Instance.createAttributePrompt(items.map(itemLine)),
  showAttributes: changes => RiseTextTip.Instance.createAttributePrompt(changes.flatMap(attributeLine)),
};

/** "Iron ore +3", in the colour of the item. */
function itemLine([itemId, count]: readonly [number, number, 1]): [text: string, color: string] {
  const { q_name, q_quality } = ItemProtoManager.Instance.getProto(itemId);
  return [`${q_name} +${count}`, GlobalConst.EquiptColor[q_quality] ?? GlobalConst.WHITE];
}

/** "Attack +12", for an attribute that has changed. */
function attributeLine({ property, from = 0, to = 0 }: AttributeChange): [text: string, color: string][] {
  const gain = to - from;
  if (!gain) return [];
  const { title, desp } = AchieveProtoManager.Instance.get_format_attdata(property.q_property_id, gain);
  return [[`${title} ${gain > 0 ? '+' : ''}${desp}`, gain > 0 ? GlobalConst.GREEN : GlobalConst.RED]];
}
