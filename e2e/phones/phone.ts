/** What a walk is given: the build's settings, what the phone has stored, and parameters for the screens. */
export interface Phone {
  platform: 'android' | 'ios';
  manifest: object;
  stored: Record<string, string>;
  params: { any: object; [route: string]: object };
}

export const phone = JSON.parse(process.env.PHONE ?? '') as Phone;
