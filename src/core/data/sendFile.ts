/** The last bytes can be long on their way on a slow line, and nothing tells of them. */
const PATIENCE_MS = 120_000;

/** Puts a file at an address that takes it, as long as it gets on. Tells of its progress, which fetch can't. */
export const sendFile = (url: string, body: Blob, onProgress?: (part: number) => void) =>
  new Promise<{ isTaken: boolean; status: number; text: string }>((resolve, reject) => {
    const request = new XMLHttpRequest();
    let patience: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(patience);
      patience = setTimeout(() => request.abort(), PATIENCE_MS);
    };
    const fail = () => {
      clearTimeout(patience);
      reject(new Error('The file could not be sent'));
    };
    request.upload.onprogress = ({ loaded, total }) => {
      wait();
      if (total) onProgress?.(loaded / total);
    };
    request.onload = () => {
      clearTimeout(patience);
      const { status, responseText } = request;
      resolve({ isTaken: status >= 200 && status < 300, status, text: responseText });
    };
    request.onerror = fail;
    request.onabort = fail;
    request.open('PUT', url);
    request.send(body);
    wait();
  });
