/** A phone has nothing to download, and shows its splash screen until the version is checked. */
export async function afterFirstScreen(): Promise<void> {}
