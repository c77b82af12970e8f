/*
 * Shows three read-only lists of the adventure: the gods who can fight, the stories told so far
 * and the totems in effect. The first two read the adventure node in refresh, while the totems are
 * handed in by the opener. Row renderers are set up once in initLogic, and assigning items later
 * feeds them. The journal nests one list in another, so its rows are measured from the inside out.
 */
import { ResPath } from '../../../../core/resPath';
import type { AdvThing } from '../../../../data/config/adventure/advTables';
import { q_advstory } from '../../../../data/config/guideTables';
import { ModeTextProtoManager } from '../../../../data/config/modeTextProtoManager';
import { groupBy } from '../../../../data/config/table';
import { changeGodInfo } from '../../../../data/gods/godRecordCopies';
import { get_canFight_Gods } from '../../../../data/troops/fightingGods';
import { TroopIndex } from '../../../../data/troops/troopIndex';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { warpWords2 } from '../../../../framework/utils/text';
import { formatTimes, timestampFormat } from '../../../../framework/utils/times';
import type { GodAdventureStory } from '../../../../protocol/godAdventure';
import type { GodPictorialInfo } from '../../../../protocol/godRecords';
import { drawGod, drawHealth } from '../../../common/godIcons';
import { dialog } from '../../../framework/dialog';
import { ownId } from '../../../framework/icons/clicks';
import { layout } from '../../../framework/layout';
import { openGodDetailDialog, openGodDetailDlg } from '../../../framework/utils/heroDialogs';
import { PageAdventure } from '../../../packages/PageAdventure';
import { thingTexts } from '../parts';

const BagView = layout(PageAdventure, 'AdvGodBagDlg', { frame: 'm_n0', gods: 'm_gods' });
const JournalView = layout(PageAdventure, 'AdvJournalDlg', { frame: 'm_n0', days: 'm_list' });
const TotemsView = layout(PageAdventure, 'AdvTotemsDlg', {
  close: 'm_Close',
  heading: 'm_title',
  totems: 'm_totems',
});

const node = () => services.data.AdventureData;

/** The gods who may fight in the adventure, with their wounds. */
export class AdvGodBagDlg extends dialog(BagView) {
  override initLogic() {
    this.title = lang('jitanylTitle');
    this.ui.gods.rows<GodPictorialInfo>((god, icon) => {
      drawGod(icon, god);
      drawHealth(icon, node().getGodHp(god.godId));
      this.click(icon, () => showDetails(god));
    });
  }

  override refresh() {
    // Lent gods are appended to the player's own in a fresh array, so sorting leaves the sources
    // as they were. Level decides first, then stars, fight power and model id.
    this.ui.gods.items = [...get_canFight_Gods(TroopIndex.adventure, false), ...node().tempGodPics].sort(
      (a, b) =>
        b.level - a.level || b.starCnt - a.starCnt || b.fightPower - a.fightPower || b.modelId - a.modelId,
    );
  }
}

/**
 * A lent god has its record in the adventure node and is shown from that; any other is looked up
 * under the player's own id.
 */
function showDetails({ godId, modelId }: GodPictorialInfo) {
  const lent = node().getTempGod(godId);
  if (lent) openGodDetailDlg(changeGodInfo(lent));
  else openGodDetailDialog({ ownerId: ownId(), godId, modelId });
}

/**
 * One entry of the grouped journal: the formatted date and the lines that share it.
 */
type Day = readonly [date: string, lines: readonly GodAdventureStory[]];

/** What has been said in the chapter, the latest first. */
export class AdvJournalDlg extends dialog(JournalView) {
  override initLogic() {
    this.title = lang('110011');
    this.ui.days.rows<Day>(([date, lines], day) => {
      const { m_n1: list } = day;
      day.m_n2.text = date;
      list.rows<GodAdventureStory>((line, row) => {
        row.m_time.text = formatTimes(momentOf(line));
        row.m_talk.html = wordsOf(line);
        // The height follows from the text just set, so this has to come after the html
        // assignment.
        row.height = row.m_talk.height;
      });
      list.items = lines;
      // The inner list must take its full height before the day is measured, or the day would be
      // cut to the list's former size.
      list.fitToRows();
      day.height = list.y + list.height;
    });
  }

  override refresh() {
    // The filter yields a new array, so the reversal below doesn't turn round the node's own list.
    const lines = node().chaterInfo.doneStorys.filter(({ id }) => !node().isIgnoreStory(q_advstory.find(id)));
    // The sort is stable, so reversing first puts the later of two lines with the same time on
    // top: A and B, both at second 50, come out as B, A.
    const latestFirst = lines.reverse().sort((a, b) => momentOf(b) - momentOf(a));
    this.ui.days.items = [...groupBy(latestFirst, dateOf)];
  }
}

/**
 * The message counts in seconds, the formatters take milliseconds: 50 becomes 50000.
 */
const momentOf = ({ time }: GodAdventureStory) => Number(time) * 1000;

const dateOf = (line: GodAdventureStory) => timestampFormat(momentOf(line));

/**
 * A story without a table row or text gives an empty line instead of failing. The player's name
 * goes in before the markup is turned into HTML.
 */
function wordsOf({ id }: GodAdventureStory): string {
  const words = ModeTextProtoManager.Instance.getAdvStorysDesc(q_advstory.find(id)?.q_textID)?.q_talk ?? '';
  return UBB2HTML(warpWords2(words, services.data.CharactorInfo.name));
}

/** What the totems that are in effect do. */
export class AdvTotemsDlg extends dialog(TotemsView) {
  override initLogic() {
    this.ui.heading.text = lang('advTotems');
    this.ui.totems.rows<AdvThing>((totem, row) => {
      const { name, desc } = thingTexts(totem);
      row.m_totem.m_icon.url = ResPath.getAdvTotemIcon(totem.q_bufficon);
      row.m_title.text = name;
      row.m_desc.html = desc;
    });
  }

  override fill(totems: readonly AdvThing[]) {
    this.ui.totems.items = totems;
  }
}
