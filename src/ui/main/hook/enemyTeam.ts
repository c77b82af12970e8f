import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { D3ProtoManager } from '../../../data/config/d3ProtoManager';
import { EnemyInfo } from '../../../data/enemyInfo';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { split } from '../../../framework/utils/text';
import { GodPictorialInfo } from '../../../protocol/godRecords';
import type { EnemyTeam } from '../mainPageApi';

const PLACES = 5;

/** The monsters of a troop. "group,level,factor;..." names them, and each group "model,count;..." its models. */
export function enemyList(build: { readonly q_mon_info: string }, troopIndex: number): EnemyTeam {
  const [group, level = 0, factor = 0] = split(split(build.q_mon_info, ';')[troopIndex], ',').map(Number);
  const models = split(D3ProtoManager.Instance.getMonsterGroupProto(group)?.q_monGroup, ';').flatMap(
    entry => {
      const [model, count = 1] = split(entry, ',').map(Number);
      return Array<number | undefined>(count).fill(model || undefined);
    },
  );
  return [models, level, factor];
}

/** Who waits in the next stage of the campaign. */
export function getEnemyInfo(troopIndex: number): EnemyInfo | undefined {
  const stageId = services.data.getExpeditonData()?.nStageId;
  if (!stageId) {
    H5Console.error('关卡id为空！');
    return undefined;
  }
  const build = D3ProtoManager.Instance.getExpeditionMonBuildProto(stageId);
  if (!build) return undefined;
  const [models, level, factor] = enemyList(build, troopIndex);
  const monsters = Array.from({ length: PLACES }, (_, place) => {
    const modelId = models[place];
    if (!modelId) return undefined;
    return Object.assign(new GodPictorialInfo(), {
      modelId,
      level: build.q_show_lv,
      reincarnateLv: build.q_god_fire_lv,
      fightPower: CopyAllProtoManager.getMonsterPower(modelId, level, factor),
    });
  });
  return Object.assign(new EnemyInfo(), { type: 1, monsters });
}
