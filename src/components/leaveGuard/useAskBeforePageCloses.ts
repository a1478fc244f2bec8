// A phone closes an app without asking it.
export function useAskBeforePageCloses(_isUnsaved: boolean): void {}
