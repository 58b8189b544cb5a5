/** Has the browser ask before it reloads or closes the page, until the function that it gives is called. */
export function keepPage(): () => void {
  const ask = (event: Event) => event.preventDefault();
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
}
