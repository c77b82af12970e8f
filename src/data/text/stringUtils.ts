import * as names from '../../core/playerName';
import { fullVerPath } from '../../framework/utils/fileAddress';
import * as identity from '../../framework/utils/identity';
import * as markup from '../../framework/utils/markup';
import * as measure from '../../framework/utils/measure';
import * as plain from '../../framework/utils/text';
import * as times from '../../framework/utils/times';
import * as chatLinks from './chatLinks';
import * as icons from './icons';
import * as placeholders from './placeholders';
import * as prices from './prices';
import * as simpleItems from './simpleItems';

/** All text functions under one name. Each can be imported from its own module as well. */
export const StringUtils = {
  ...plain,
  ...markup,
  ...measure,
  ...times,
  ...identity,
  ...names,
  ...placeholders,
  ...icons,
  ...chatLinks,
  ...prices,
  ...simpleItems,
  fullVerPath,
};
