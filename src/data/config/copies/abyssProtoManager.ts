import { num, table, txt } from '../table';

export const q_abyss_param = table('q_abyss_param', { q_id: num, q_param: txt });

/** The rules of the abyss. So far only its parameters. */
export class AbyssProtoManager {
  static readonly Instance = new AbyssProtoManager();

  getParam(id: number): string | undefined {
    return q_abyss_param.get(id)?.q_param;
  }
}
