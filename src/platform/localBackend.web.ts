/** The development server leaves the backend on its own port; a built app comes from the backend itself. */
export function localBackendAddress(port: number): string {
  const { hostname, origin, protocol } = window.location;
  return __DEV__ && process.env.NODE_ENV !== 'test' ? `${protocol}//${hostname}:${port}` : origin;
}
