/*
 * Turns a log entry of the war into what a row shows: an icon, the two fighters and a sentence.
 * The kind of event decides all three, and a kind not handled here gives empty strings instead of
 * an error.
 */
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { type CampLog, LogKind } from '../../../data/nodes/campWar/campRecords';
import { CampUtil } from '../../../data/nodes/campWar/campUtil';
import { lang } from '../../../framework/utils/lang';
import { cityName, war } from './parts';

const ICONS: Readonly<Record<number, string>> = {
  [LogKind.attackWon]: 'slz_icon_js',
  [LogKind.defenceWon]: 'jinji_icon_h3',
  [LogKind.captured]: 'slz_icon_zl',
  [LogKind.streakOfCities]: 'jinji_icon_h4',
};
export const getIcon = ({ eventType }: CampLog): string =>
  ICONS[eventType] ? `${ResPath.sysUrl}${ICONS[eventType]}.png` : '';

/**
 * A capture or a streak isn't a duel, though duellists can be called for those too.
 */
export const isDuel = ({ eventType }: CampLog): boolean =>
  eventType === LogKind.attackWon || eventType === LogKind.defenceWon;

/** The two of a duel, the winner first. */
export function duellists(line: CampLog) {
  // The picture ids may be absent from an entry and then count as 0.
  const { attackAvatarId = 0, attackAvFrameId = 0, defendAvatarId = 0, defendAvFrameId = 0 } = line;
  const both = [
    {
      name: CutName(line.attacker, true),
      camp: line.attackCamp,
      avatar: attackAvatarId,
      frame: attackAvFrameId,
    },
    {
      name: CutName(line.defender, true),
      camp: line.defendCamp,
      avatar: defendAvatarId,
      frame: defendAvFrameId,
    },
  ];
  // Only a won defence turns the pair round. In the other kinds the attacker stays first, which
  // textOfLine relies on when it names who took a city.
  return line.eventType === LogKind.defenceWon ? both.reverse() : both;
}

/** With markup. */
export function textOfLine(line: CampLog): string {
  const [first, second] = duellists(line);
  const city = cityName(war().getCampNode(line.cityId));
  // An entry without parameters gives an empty count, which only the streak text uses.
  const [count = ''] = line.params;
  switch (line.eventType) {
    case LogKind.attackWon:
      return lang('115301', first.name, second.name);
    case LogKind.defenceWon:
      return lang('115302', first.name, second.name);
    case LogKind.captured:
      return lang('115303', first.name, city);
    case LogKind.streakOfCities:
      return lang('115304', first.name, city, CampUtil.getDoorWord(count), count);
    default:
      return '';
  }
}
