/** A phone shows its splash screen until the version is checked, so there the check goes first. */
export async function afterFirstScreen(): Promise<void> {}
