/*
 * Compares two grades right by right and shows the values before and after. The old grade comes as
 * the dialog's argument, the new one in `dataVO.others`. `fill` needs both, builds the rows from
 * them and then sets `GMLvUpVO` to null. The heading's effect follows the dialog's display and
 * removal.
 */
import { AchieveProtoManager } from '../../../data/config/achieveProtoManager';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetAttrFontStyle } from '../../../framework/utils/markup';
import { dialog } from '../../framework/dialog';
import { setGMIcon } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { HappyGetKuang } from '../../framework/widgets/happyGetKuang';
import { PageOffice } from '../../packages/PageOffice';

const View = layout(PageOffice, 'Rise', {
  head: 'm_head',
  icon: 'm_icon',
  label: 'm_label',
  changes: 'm_changes',
  goOn: 'm_goOn',
});

interface Change {
  id: number;
  before: number;
  after: number;
}

const protos = AchieveProtoManager.Instance;

/** The rights of two grades side by side. What a grade doesn't grant is 0. */
function changesBetween(oldGrade: number, newGrade: number): Change[] {
  const rightsOf = (grade: number) =>
    new Map(protos.getRightsByLv(grade).map(({ id, value }) => [id, value]));
  const [before, after] = [rightsOf(oldGrade), rightsOf(newGrade)];
  // Joins the ids of both grades, so a right that is new or lost gets a row too. If the old grade
  // has 2 with value 5, and the new one has 2 with 7 and 9 with 1, the rows are 2: 5 to 7 and 9: 0
  // to 1. The comparison is numeric because the default sort goes by text and would put 10 before
  // 2.
  const ids = [...new Set([...before.keys(), ...after.keys()])].sort((a, b) => a - b);
  return ids.map(id => ({ id, before: before.get(id) ?? 0, after: after.get(id) ?? 0 }));
}

/** Tells that the player's office has risen. */
export class GMLevelUpWindow extends dialog(View) {
  override readonly renewal = 'goesOn';
  private head!: HappyGetKuang;

  override initLogic() {
    const { head, label, changes, goOn } = this.ui;
    this.head = new HappyGetKuang(head);
    this.head.setTitle(lang('5790'));
    label.text = lang('5791');
    this.closesAnywhere(goOn);
    changes.rows<Change>(({ id, before, after }, row) => {
      const { title, desp } = protos.get_format_attdata(id, after);
      row.m_name.html = GetAttrFontStyle(title);
      row.m_before.text = protos.get_format_attdata(id, before).desp;
      row.m_after.text = desp;
    });
  }

  override onDisplay() {
    this.head.playSoon();
  }

  override fill(oldGrade: number) {
    const newGrade = Number(this.dataVO?.others);
    this.ui.changes.items = changesBetween(oldGrade, newGrade);
    setGMIcon(this.ui.icon, newGrade);
    services.data.CharactorNode.GMLvUpVO = null;
  }

  override onRemove() {
    this.head.clearEffect();
  }
}
