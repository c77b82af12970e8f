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
    const { q_level, q_biglevel } = q_super_challenge_range.drawn(grade);
    const { q_icon, q_name } = q_super_levelaward.drawn(q_biglevel);
    widget.m_n1.text = widget.m_n2.text = q_level;
    widget.icon = ResPath.getGradeIcon(q_icon);
    widget.title = title || (showName ? q_name : '');
  }
}
