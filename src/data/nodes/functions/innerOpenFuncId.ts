import { services } from '../../../framework/services';
import { SevenDayActivityKeys } from './functionLists';

/** The function of the seven-day activity that runs, -1 for none. */
export function InnerOpenFuncId(): number {
  const { FuncOpenData } = services.data;
  return SevenDayActivityKeys.find(key => FuncOpenData.funcHasOpen(key)) ?? -1;
}
