import { services } from '../../../framework/services';
import { q_office } from '../../config/achieveProtoManager';
import { q_expedition_stage } from '../../config/campaignTables';

/** What the main page tells of the way to the next office: how many of the stages before it are passed. */
export function getOfficeTaskParam(office: number): readonly [isShown: boolean, share: number, text: string] {
  const next = q_office.find(office + 1);
  if (!next) return [false, 0, ''];
  const from = q_office.find(office)?.q_stage ?? 0;
  const done = services.data.ExpeditonNode.getData()?.doneStageId ?? 0;
  const stages = q_expedition_stage.keys().filter(id => id > from && id <= next.q_stage);
  const passed = stages.filter(id => id <= done).length;
  return [stages.length > 0, passed / Math.max(stages.length, 1), `${passed}/${stages.length}`];
}
