// A browser has no such key, and its `BackHandler` logs an error when it is asked.
export function useBackKey(_onPress: () => void): void {}
