/** On a slow line the app starts without it, and shows it later. */
const PATIENCE_MS = 12_000;

/** By the browser's own means: a library for it would keep the first screen waiting. */
export async function loadFont(family: string, file: unknown): Promise<void> {
  const font = new FontFace(family, `url(${JSON.stringify(String(file))})`);
  document.fonts.add(font);
  await Promise.race([font.load(), new Promise((start) => setTimeout(start, PATIENCE_MS))]);
}
