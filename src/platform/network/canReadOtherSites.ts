/** Whether the app may fetch a page of any site by itself. */
export const canReadOtherSites = true;
