import { funcHasOpen, q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import type { PageArgsVO } from '../pageArgs';
import { rulesOfPage } from '../registry';
import { showFuncOpenTip } from '../utils/confirmations';

/** The page that opens when this one is asked for: most often itself, and nothing when the player may not go there. */
export function allowedPage(type: number, args: PageArgsVO | null): number | undefined {
  const rules = rulesOfPage(type);
  if (rules.isBarred?.()) return undefined;
  if (args) rules.aim?.(args);
  const functionId =
    rules.functionOf?.(args) ?? q_funcopen_ProtoManger.Instance.getKeybyType(type, args?.openFootIndex ?? 0);
  if (!funcHasOpen(functionId)) {
    if (args) args.isCloseAndOpenOtherPage = false;
    showFuncOpenTip(functionId);
    return undefined;
  }
  return rules.leadsTo ? rules.leadsTo() : type;
}
