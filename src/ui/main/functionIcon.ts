import { ResPath } from '../../core/resPath';
import { getFuncName, q_funcopen_ProtoManger } from '../../data/config/qFuncopenProtoManger';
import { services } from '../../framework/services';
import type { ActivityInfo } from '../../protocol/activities';
import { getIcon } from '../framework/utils/functionIcons';

// How the main page shows a function. Behind some functions stand activities, which bring their own icon and name.

const activityOf = (functionId: number, showsActivity: (id: number) => boolean): ActivityInfo | undefined => {
  const { ActivityNode } = services.data;
  if (q_funcopen_ProtoManger.Instance.isActIcon(functionId))
    return ActivityNode.getActTopInfoByKey(functionId);
  return showsActivity(functionId) ? ActivityNode.GetActivitiesByPanel(functionId)?.[0] : undefined;
};

const everyFunction = (_functionId: number): boolean => true;

/** `showsActivity` says whose first activity stands for them; activity icons always do so. */
export function functionIcon(functionId: number, showsActivity = everyFunction): string {
  const name = activityOf(functionId, showsActivity)?.funcIcon || getIcon(functionId);
  return name && ResPath.getMainIcon(name);
}

export function functionName(functionId: number, showsActivity = everyFunction): string {
  return activityOf(functionId, showsActivity)?.displayName ?? getFuncName(functionId);
}
