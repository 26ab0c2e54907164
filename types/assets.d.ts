/* On phones, importing one of these files returns a number that identifies the asset. Browsers get its URL. */

declare module '*.png' {
  const source: number;
  export default source;
}

declare module '*.jpg' {
  const source: number;
  export default source;
}

declare module '*.ttf' {
  const source: number;
  export default source;
}

declare module '*.mp4' {
  const source: number;
  export default source;
}

declare module '*.wasm' {
  const source: number;
  export default source;
}

declare module '*.webp' {
  const source: number;
  export default source;
}
