import { createView } from '../../../platform/kit/build';
import type { View } from '../../../platform/kit/package';
import type { Layout } from '../../framework/layout';
import { PageNewActivity } from '../../packages/PageNewActivity';

type Components = (typeof PageNewActivity)['components'];
export type ActivityView<Name extends keyof Components> = View<Components[Name]>;

/** The layout of a widget that calls its parts as the package does: `widget(activityView('title_9'))`. */
export function activityView<Name extends keyof Components>(name: Name): Layout<ActivityView<Name>> {
  return {
    create: () => createView(PageNewActivity, name) as never,
    parts: view => view as never,
  };
}
