// Phones lie in pockets and a tablet hangs on the kitchen's wall: what is left open costs no battery.
import { expect, test } from './app.ts';

test('nothing moves or ticks on screens that are left open', async ({ open, page }) => {
  await page.addInitScript(() => {
    const ticking = new Set<unknown>();
    Object.assign(window, { ticking });
    const { setInterval: start, clearInterval: stop } = window;
    Object.assign(window, {
      setInterval: (tick: () => void, pause: number, ...inputs: unknown[]) => {
        const timer = start(tick, pause, ...inputs);
        if (pause < 1000) ticking.add(timer);
        return timer;
      },
      clearInterval: (timer: number) => {
        ticking.delete(timer);
        stop(timer);
      },
    });
  });
  const restless = () =>
    page.evaluate(
      () => document.getAnimations().length + (window as unknown as { ticking: Set<unknown> }).ticking.size,
    );
  for (const view of ['day', 'month', 'week']) {
    await open(`/today?date=2027-05-12&view=${view}`);
    await expect(page.getByRole('button', { name: /^Dentist/ }).first()).toBeVisible();
    await expect.poll(restless).toBe(0);
  }
  // Its folder shows a film beneath.
  await open('/householdplans');
  await page.getByRole('button', { name: 'Health', exact: true }).click();
  await expect(page.locator('video')).toBeVisible();
  await page.getByRole('button', { name: /^Appointments/ }).click();
  await expect(page.locator('video')).toBeHidden();
  await expect.poll(restless).toBe(0);
});
