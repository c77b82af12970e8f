/*
 * Finds the player's office by its current level and lists its attributes as "name +value" lines
 * under the office's name in a help dialog; without a matching row nothing opens.
 */
import { q_office } from '../../../data/config/achieveProtoManager';
import { getProperty } from '../../../data/config/gods/attributeTexts';
import { services } from '../../../framework/services';
import { showHelpDialog } from '../../framework/utils/confirmations';

/** Tells what the player's office grants. */
export function openGMProperty(): void {
  const office = q_office.get(services.data.CharactorInfo.guanzhiLv);
  if (!office) return;
  const lines = getProperty(office.q_attrs).map(([, name, value]) => `${name} +${value}`);
  showHelpDialog(null, office.name, lines.join('\n'));
}
