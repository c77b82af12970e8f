import { funcHasOpen, q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import { services } from '../../../framework/services';
import { toNumber } from '../../../framework/utils/text';
import type { PageArgsVO } from '../pageArgs';
import { rulesOfPage } from '../registry';
import { getPageMenuIconPath } from '../utils/pageMenus';

/** One tab in the foot of a page. */
export interface FootTab {
  /** Which tab it opens. */
  index: number;
  icon: string;
  name: string;
  functionId: number;
  isOpen: boolean;
  isShown: boolean;
  hasRP: boolean;
}

export function footTabs(pageType: number, names: readonly string[], args: PageArgsVO | null): FootTab[] {
  const { FuncOpenData, RPData } = services.data;
  const rules = rulesOfPage(pageType);
  const tabs = names.map((marked, index) => {
    const row = q_funcopen_ProtoManger.Instance.getProtobyType(pageType, index);
    const {
      functionId = row?.q_id ?? 0,
      name = _removeMark(marked),
      isOpen = FuncOpenData.funcHasOpen(rules.markedAs?.[functionId] ?? functionId),
      hasRP = RPData.hasRP(rules.markedAs?.[functionId] ?? functionId),
    } = rules.describeTab?.(index, names, args) ?? {};
    const isShielded = FuncOpenData.zandroShieldIds.includes(functionId) && FuncOpenData.isZRShield;
    const isShown = row?.q_hide_type === 1 ? isOpen : !isShielded;
    const icon = `${getPageMenuIconPath(pageType)}_${index}.png`;
    return { index, icon, name, functionId, isOpen, isShown, hasRP };
  });
  return rules.shownTabs?.(tabs) ?? tabs;
}

/** The function that keeps a tapped tab closed, or nothing. It isn't always the one whose lock is drawn. */
export function closedBy(pageType: number, tab: FootTab): number | undefined {
  const rules = rulesOfPage(pageType);
  if (rules.closedBy) return rules.closedBy(tab);
  const functionId = q_funcopen_ProtoManger.Instance.getKeybyType(pageType, tab.index);
  return funcHasOpen(functionId) ? undefined : functionId;
}

/** Tabs are named "name#function". Gives the name, or with mode 2 the function. */
export function _removeMark(name: string, mode = 1): string {
  const [text, functionId = ''] = name.split('#');
  return mode === 2 ? String(toNumber(functionId)) : text;
}
