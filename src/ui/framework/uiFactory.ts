import * as alerts from './alerts';
import { gather } from './gather';
import * as clicks from './icons/clicks';
import * as gear from './icons/gearIcons';
import * as heroes from './icons/heroIcon';
import * as items from './icons/itemIcon';
import * as labels from './icons/labels';
import * as marks from './icons/marks';
import * as overlays from './icons/overlay';
import * as portraits from './icons/portraits';

/** Opens the common dialogs, and fills icons. */
export const UIFactory = gather(alerts, items, heroes, gear, clicks, overlays, marks, portraits, labels);
