import { langList } from '../../../framework/utils/lang';
import { rich, split, warpWords } from '../../../framework/utils/text';
import { getRarityNameGlobal } from '../../gods/godTexts';
import { getDragonColorText } from '../../nodes/holyLand/dragonUtils';
import { matchColorString } from '../../text/placeholders';
import { AdvProtoMgr } from '../adventure/advProtoMgr';
import { GlobalProto } from '../globalProto';
import { groupBy, num, type Row, table, txt } from '../table';
import { TsrProtoMgr } from '../voyage/tsrProtoMgr';

/** The kind of red packets that are bought with money. */
export const PAID_PACKET = 0;

export const q_red_envelopes = table('q_red_envelopes', {
  q_id: num,
  q_type: num,
  q_name: txt,
  q_desc: txt,
  q_productid: num,
  /** How often a player may send it. */
  q_sent_num: num,
  /** What is in it: "item,amount" */
  q_red_envelopes: txt,
  /** Its shares. */
  q_num: num,
  /** For who pays: "item,count;item,count" */
  q_reward: txt,
  /** For how many seconds it can be grabbed. */
  q_time: num,
});
export type PacketModel = Row<typeof q_red_envelopes>;

/** What is said of a type of tasks. */
export const q_redenvel_desc = table('q_redenvel_desc', { q_id: num, q_desc: txt });

/** The tasks that earn a red packet. */
export const q_redenvel_conditions = table('q_redenvel_conditions', {
  q_id: num,
  q_activetype: num,
  q_red_id: num,
  /** "value,value" */
  q_value: txt,
  q_red_sort: num,
  q_type: num,
});
export type PacketTask = Row<typeof q_redenvel_conditions>;

const tasksByType = q_redenvel_conditions.derive(all => groupBy(all, task => task.q_activetype));

function colouredGrade(index: number): string {
  const [name = '', , color = 'FFFFFF'] = split(langList('127001')[index], '_');
  return `[color=#${color}]${name}[/color]`;
}

const colourName = (colour: number) => GlobalProto.Instance.getColorName(colour);

/** By the type of a task: which of its values is no plain number, and how it is worded. */
const WORDED: Readonly<Record<number, readonly [place: number, word: (value: number) => string]>> = {
  4: [1, getDragonColorText],
  7: [1, colourName],
  12: [0, chapter => TsrProtoMgr.Instance.getChapterTitle(chapter)],
  13: [0, colouredGrade],
  17: [1, getRarityNameGlobal],
  18: [1, colourName],
  19: [0, chapter => AdvProtoMgr.Instance.getChapterTitle(chapter)],
};

export class GuildPkgManager {
  static readonly Instance = new GuildPkgManager();

  get Protos(): readonly PacketModel[] {
    return q_red_envelopes.values();
  }

  get q_redenvel_conditions_proto_types(): ReadonlyMap<number, readonly PacketTask[]> {
    return tasksByType();
  }

  taskId2ModelId(taskId: number): number {
    return q_redenvel_conditions.get(taskId)?.q_red_id ?? 0;
  }

  /** May hold markup. */
  getTaskDesp(taskId: number): string {
    const task = q_redenvel_conditions.get(taskId);
    const template = task && q_redenvel_desc.get(task.q_activetype)?.q_desc;
    if (!template) return '';
    const [place, word] = WORDED[task.q_activetype] ?? [];
    const values = split(task.q_value, ',').map((value, i) =>
      i === place ? rich(word(Number(value))) : value,
    );
    return matchColorString(warpWords(template, values));
  }
}
