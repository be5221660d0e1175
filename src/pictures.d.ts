declare module '*.png' {
  const picture: number;
  export default picture;
}

declare module '*.webp' {
  const picture: number;
  export default picture;
}

declare module '*.mp4' {
  const video: number;
  export default video;
}
