/** The development server leaves the backend on its own port; a built app comes from the backend itself. */
export function localBackendAddress(port: number): string {
  const { hostname, origin, protocol } = window.location;
  return process.env.NODE_ENV === 'development' ? `${protocol}//${hostname}:${port}` : origin;
}
