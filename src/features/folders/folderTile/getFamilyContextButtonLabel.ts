/** Who is in a folder, or for somebody alone in it, what could be done about that. */
export function getFamilyContextButtonLabel(count: number, seenAddFamily: boolean | null | undefined) {
  if (count !== 1) return `${count} people`;
  return seenAddFamily === true ? 'Just me' : 'Add family';
}
