import { SevenDayActivityKeys } from '../../../data/nodes/functions/functionLists';
import { services } from '../../../framework/services';

export function hasGuild(): boolean {
  return !!services.data.CharactorInfo?.guild;
}

/** The function of the seven-day activity that runs, -1 for none. */
export function InnerOpenFuncId(): number {
  const { FuncOpenData } = services.data;
  return SevenDayActivityKeys.find(key => FuncOpenData.funcHasOpen(key)) ?? -1;
}
