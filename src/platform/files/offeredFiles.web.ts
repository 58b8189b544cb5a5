import type { OfferedFile } from './offeredFiles';

/** Files that are dropped on the page or pasted into it. */
export function onOfferedFiles(take: (files: OfferedFile[]) => void): () => void {
  const offer = (event: Event, data: DataTransfer | null) => {
    const files = [...(data?.files ?? [])];
    if (files.length === 0) return;
    event.preventDefault();
    take(
      files.map((file) => ({
        uri: URL.createObjectURL(file),
        name: file.name,
        size: file.size,
        mimeType: file.type,
      })),
    );
  };
  const paste = (event: ClipboardEvent) => offer(event, event.clipboardData);
  const drop = (event: DragEvent) => offer(event, event.dataTransfer);
  // Without this the browser opens the file in place of the app.
  const allow = (event: DragEvent) => event.preventDefault();
  window.addEventListener('paste', paste);
  window.addEventListener('drop', drop);
  window.addEventListener('dragover', allow);
  return () => {
    window.removeEventListener('paste', paste);
    window.removeEventListener('drop', drop);
    window.removeEventListener('dragover', allow);
  };
}
