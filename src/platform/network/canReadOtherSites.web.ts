/** Browsers keep the pages of other sites from it. */
export const canReadOtherSites = false;
