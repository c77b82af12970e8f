import { AwaitedNode } from '../awaitedNode';

/** The reports of the guild war. */
export class GVGReportDataNode extends AwaitedNode {
  override getData(): {
    readonly reportMix?: { readonly info: Record<'guild1' | 'guild2', { name: string; badgeQid: number }> };
  } {
    return {};
  }
}
