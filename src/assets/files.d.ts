// References to files that ship with the app, as image and video views take them.
declare module '*.webp' {
  const picture: number;
  export default picture;
}

declare module '*.mp4' {
  const clip: number;
  export default clip;
}
