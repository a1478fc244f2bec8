// The bundler turns a picture file into a reference that `expo-image` takes as its source.

declare module '*.svg' {
  const asset: number
  export default asset
}

declare module '*.jpg' {
  const asset: number
  export default asset
}

declare module '*.png' {
  const asset: number
  export default asset
}
