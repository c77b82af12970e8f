import { Composite } from '../../framework/composite';
import { layout } from '../../framework/layout';
import { PageWarTeam } from '../../packages/PageWarTeam';
import type { Opening } from './opening';

export const FormationLayout = layout(PageWarTeam, 'WarTeamMainZ', {});
export type FormationView = ReturnType<typeof FormationLayout.create>;

/** The formation window, for its parts. */
export interface PartHost {
  readonly formation: FormationView;
  readonly opening: Opening;
  readonly isHeld: boolean;
}

/** Looks after some children of the formation window's view, and lives through the same showings. */
export abstract class WindowPart extends Composite<FormationView> {
  constructor(private readonly host: PartHost) {
    super();
  }

  override init(): this {
    this.ui = this.host.formation;
    this.setView(this.ui);
    return this;
  }

  protected get opening(): Opening {
    return this.host.opening;
  }

  protected override get locked(): boolean {
    return this.host.isHeld;
  }
}
