declare module '*.webp' {
  /** A reference that image views and the preloading resolve. */
  const picture: number;
  export default picture;
}
