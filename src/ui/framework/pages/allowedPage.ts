import { funcHasOpen, q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import { H5Console } from '../../../framework/h5Console';
import type { PageType } from '../../../framework/pageUIType';
import type { PageArgsVO } from '../pageArgs';
import { rulesOfPage } from '../registry';
import { showFuncOpenTip } from '../utils/confirmations';

/** The page that opens when this one is asked for: most often itself, and nothing when the player may not go there. */
export function allowedPage(type: PageType, args: PageArgsVO | null): PageType | undefined {
  const rules = rulesOfPage(type);
  if (rules.isBarred?.()) return refusePage(type, '"isBarred" of its rules');
  // Who comes back has been where he wanted to be.
  if (args && !args.comeBack) rules.aim?.(args);
  const tab = args?.openFootIndex ?? 0;
  const functionId = rules.functionOf?.(args) ?? q_funcopen_ProtoManger.Instance.getKeybyType(type, tab);
  if (!funcHasOpen(functionId)) {
    if (args) args.isCloseAndOpenOtherPage = false;
    if (!functionId) missPage(type, `q_funcopen has no row with q_ui_type ${type} and q_page_foot ${tab}`);
    showFuncOpenTip(functionId);
    return undefined;
  }
  if (!rules.leadsTo) return type;
  return rules.leadsTo() ?? refusePage(type, '"leadsTo" of its rules');
}

/** Tells whoever wonders that nothing opened: this player may not go there. */
export function refusePage(type: number, reason: string): undefined {
  H5Console.warn(`Page ${type} stays closed: ${reason}`);
}

/** The same where something is missing that the page needs, whoever plays. */
export function missPage(type: number, missing: string): undefined {
  H5Console.error(`Page ${type} can't open: ${missing}`);
}
