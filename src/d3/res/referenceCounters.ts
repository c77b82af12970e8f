import { JQ_Map } from '../../framework/jqMap';

/** How many users a named resource has. */
export class ReferenceRes {
  count = 0;

  constructor(readonly baseResName: string) {}
}

type Release = (name: string) => void;

/** Counts users by name. Nothing is freed before somebody asks for the collection. */
export class ReferenceCounter {
  /** Frees what belongs to a name. Whoever knows how puts it here. */
  release: Release = () => {};
  protected readonly counted = new JQ_Map<string, ReferenceRes>();

  addReference(name: string, amount = 1) {
    this.entry(name).count += amount;
  }

  /** Gives the new count, -1 for a name that was never counted. */
  removeReference(name: string, amount = 1): number {
    const resource = this.counted.get(name);
    if (!resource) return -1;
    resource.count -= amount;
    return resource.count;
  }

  getReference(name: string): number {
    return this.counted.get(name)?.count ?? 0;
  }

  /** Enters a name without a user. */
  markReference(name: string) {
    this.entry(name);
  }

  /** Frees every name without users, except those to be spared. */
  GC(spared: readonly string[] = []) {
    this.counted.forEach((resource, name) => {
      if (resource.count !== 0 || spared.includes(name)) return;
      this.release(name);
      this.counted.delete(name);
    });
  }

  protected entry(name: string): ReferenceRes {
    let resource = this.counted.get(name);
    if (!resource) this.counted.set(name, (resource = new ReferenceRes(name)));
    return resource;
  }
}

/** Models that are out of the pool. */
export const ModelReferenceCounter = new ReferenceCounter();
/** Scenes by the fights in them. */
export const SceneReferenceCounter = new ReferenceCounter();
/** Effects that dragons and skins show for as long as they are there. */
export const D3ResCounter = new ReferenceCounter();

/**
 * Skill effects by the part of their name before "@", which all effects of a god's skills share. Nobody gives
 * them back one by one: the collection frees the skills of every god that was seen.
 */
class SkillCounter extends ReferenceCounter {
  private readonly models = new JQ_Map<string, number>();

  /** The first model seen with a prefix is kept. */
  override addReference(prefix: string, amount = 1, modelId = 0) {
    super.addReference(prefix, amount);
    if (!this.models.has(prefix)) this.models.set(prefix, modelId);
  }

  override removeReference(prefix: string, amount = 1): number {
    const count = super.removeReference(prefix, amount);
    if (count === 0) this.counted.delete(prefix);
    return count;
  }

  getTSModelIDFromSkillName(prefix: string): number | undefined {
    return this.models.get(prefix);
  }

  override GC() {
    for (const prefix of this.counted.keys()) this.release(prefix);
  }
}

export const SkillReferenceCounter = new SkillCounter();
