import { ResPath } from '../../../core/resPath';
import { q_super_challenge_range, q_super_levelaward } from '../../../data/config/arenas/extraRankProtoMgr';

/** Shows a grade; its level stands in two fields. */
export interface GradeWidget {
  title: string;
  icon: string;
  readonly m_n1: { text: string };
  readonly m_n2: { text: string };
}

/** What all screens show of the extra rank. */
export class ExRankUtils {
  /** A title that is given wins over the name of the grade's group. */
  static SetGradeIcon(widget: GradeWidget, grade: number, title = '', showName = false): void {
    widget.title = title;
    const row = q_super_challenge_range.find(grade);
    if (!row) return;
    widget.m_n1.text = widget.m_n2.text = row.q_level;
    const group = q_super_levelaward.find(row.q_biglevel);
    if (!group) return;
    widget.icon = ResPath.getGradeIcon(group.q_icon);
    if (!title && showName) widget.title = group.q_name;
  }
}
