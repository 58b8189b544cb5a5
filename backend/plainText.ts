const SIGNS: Record<string, string> = { nbsp: ' ', lt: '<', gt: '>', quot: '"', '#39': "'", amp: '&' };

/** What people read of some HTML, in one line. */
export const plainText = (html: string): string =>
  html
    // So calendars write where a link leads.
    .replace(/<(https?:[^<>\s]*)>/g, ' $1 ')
    .replace(/<\/?(a|b|em|font|i|span|strong|u)\b[^<>]*>/gi, '')
    .replace(/<[^<>]*>/g, ' ')
    .replace(/&(nbsp|lt|gt|quot|#39|amp);/g, (_, name: string) => SIGNS[name] ?? '')
    .replace(/\s+/g, ' ')
    .trim();
