import { q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import { SevenDayActivityKeys } from '../../../data/nodes/functions/functionLists';
import { InnerOpenFuncId } from '../../../data/nodes/functions/innerOpenFuncId';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import type { PageArgsVO } from '../../framework/pageArgs';
import type { FrameRules } from '../../framework/pages/frameRules';
import { USUAL_MONEYS } from '../../framework/pages/frameRules';
import { numberIn } from '../../framework/screenArgs';

/** Its money is named by the server. */
const SERVER_TARGET = 3003;
/** The points of the other activities, by function. */
const points: Readonly<Record<number, number>> = { 3005: -500, 3006: -501, 3007: -502 };

/** `functionOf` has put it into the arguments, if there are any. */
export const shownFunction = (args?: PageArgsVO | null) => numberIn(args?.args) ?? InnerOpenFuncId();

/** One page serves several functions, of which more than one may run. The arguments say which is shown. */
export const sevenDayRules: FrameRules = {
  functionOf(args) {
    let key = Number(args?.args ?? Number.NaN);
    if (Number.isNaN(key)) {
      H5Console.log('每周达标活动界面参数有误！');
      key = Math.max(InnerOpenFuncId(), 0) || SevenDayActivityKeys[0];
    }
    if (args) args.args = key;
    return key;
  },
  title: (_tab, args) => q_funcopen_ProtoManger.Instance.getTitleDates(shownFunction(args)),
  moneys(_tab, args) {
    const functionId = shownFunction(args);
    const target = services.data.ActivityNode.ServerTargetTask;
    const money = functionId === SERVER_TARGET ? target?.moneyType : points[functionId];
    return money ? [...USUAL_MONEYS, money] : USUAL_MONEYS;
  },
};
