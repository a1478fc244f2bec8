/** For `onPress` the library hands a browser handlers that it does not know. Unless null, it replaces `onClick`. */
export const pressableShape = (onClick: () => void) => ({ onClick, onPress: null })
