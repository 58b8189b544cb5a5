import type { Page } from '@playwright/test';
import axe from 'axe-core';

const GIVEN = [
  // The theme's colours.
  'color-contrast',
  // A name may leave out what stands beside it: "School", not "School 4 people".
  'label-content-name-mismatch',
  // Browsers let keys scroll by themselves.
  'scrollable-region-focusable',
];

/** What keeps people with a screen reader or a keyboard from using what is shown: each kind once, with its first place. */
export async function findBarriers(page: Page): Promise<string[]> {
  await page.evaluate(axe.source);
  return page.evaluate(async (given) => {
    const { axe: scan } = globalThis as unknown as { axe: typeof axe };
    const rules = Object.fromEntries(given.map((rule) => [rule, { enabled: false }]));
    const { violations } = await scan.run({ rules });
    return violations
      .filter(({ impact }) => impact === 'critical' || impact === 'serious')
      .map(({ help, nodes }) => `${help}: ${nodes[0]?.html}`);
  }, GIVEN);
}
