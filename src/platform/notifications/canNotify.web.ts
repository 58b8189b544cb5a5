/** Browsers refuse, without a question, what a page without https asks for. */
export const canNotify = (): boolean => window.isSecureContext;
