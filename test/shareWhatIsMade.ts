import type { TestProject } from 'vitest/node';
import { forget, share } from '../scripts/madeOnce.mjs';

/** Runs once, before all files of tests. Where the runner stays and watches, it runs them again after each change. */
export default function shareWhatIsMade(project: TestProject): void {
  share();
  project.onTestsRerun(forget);
}
