declare module '*.ttf' {
  const asset: number
  export default asset
}
declare module '*.woff2' {
  const asset: number
  export default asset
}
declare module '*.jpg' {
  const asset: number
  export default asset
}

/** React Native no longer has it, but the lists of its browser build do. */
declare module 'react-native-web/dist/exports/InteractionManager' {
  const InteractionManager: {setDeadline: (milliseconds: number) => void}
  export default InteractionManager
}
