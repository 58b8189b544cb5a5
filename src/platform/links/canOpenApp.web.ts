export const hasOtherApps = false;

/** A browser says yes to every link, also where it then does nothing. */
export const canOpenApp = async (_link: string): Promise<boolean> => false;
