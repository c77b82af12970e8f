/*
 * Gathers the trigger types from server messages in a set, where each stays until a caller removes
 * it.
 */
import { ResStoryTriggerByServerMsg } from '../../../protocol/story';
import { DataNode } from '../dataNode';

/** Parts of the tutorial that the server wants to begin. */
export class GuideDataNode extends DataNode {
  private readonly triggerTypes = new Set<number>();

  init(): void {
    this.onQuietly(ResStoryTriggerByServerMsg, ({ triggerType }) => {
      for (const type of triggerType) this.triggerTypes.add(type);
    });
  }

  override getData(): readonly number[] {
    // A copy, so a caller may call removeType while looping over it.
    return [...this.triggerTypes];
  }

  hasTriggerType(type: number): boolean {
    return this.triggerTypes.has(type);
  }

  removeType(type: number): void {
    this.triggerTypes.delete(type);
  }
}
