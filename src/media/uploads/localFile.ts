import { getImageSize } from '@/design/images/getImageSize';

export const UNREADABLE = "This photo can't be read. Please try another one.";

/** Some photos that were copied from a phone can be shown by no browser. */
export const canRead = async (uri: string): Promise<boolean> => (await getImageSize(uri)).width > 0;

/** A local image as uploads need it. */
export interface PreparedImage {
  file: File;
  filesize: number;
  contentType: string;
  pictureUri: string;
}

/** What the image editor wrote is a PNG, also where its address names no type, as in a browser. */
export function getImagePartsForPlatform({ uri }: { uri: string }) {
  const type = /^\w+:.*\.(\w+)$/.exec(uri)?.[1] ?? 'png';
  return { pictureUri: uri, fileName: `photo.${type}`, contentType: `image/${type}` };
}

// fetch doesn't read local files on every phone.
export const uriToBlob = (uri: string) =>
  new Promise<Blob>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.onload = () => resolve(request.response);
    request.onerror = () => reject(new Error('uriToBlob failed'));
    request.responseType = 'blob';
    request.open('GET', uri, true);
    request.send(null);
  });

export async function prepareImage(image: { uri: string }): Promise<PreparedImage> {
  const { pictureUri, fileName, contentType } = getImagePartsForPlatform(image);
  const file = new File([await uriToBlob(pictureUri)], fileName, { type: contentType });
  return { file, filesize: file.size, contentType, pictureUri };
}
