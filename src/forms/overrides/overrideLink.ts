import { lookUp } from '#/model/lookUp'
import { type OverrideCopy, type ReadValue, staticOverrides } from '#/model/staticOverrides'
import { customEqualityCheck } from './customEqualityCheck'
import { vestiaireCopies } from './vestiaireCopies'

/** How a field hangs together with the general form. */
export interface OverrideLink {
  /** A general field can update its copies; a copy can be reset. */
  type: 'updatable' | 'resettable'
  /** The values on which `corrections` depends. */
  paths: string[]
  /** The writes that bring everything in step; none while it is. */
  corrections: (read: ReadValue) => { path: string; value: unknown }[]
}

function link(
  type: OverrideLink['type'],
  generalPath: string,
  copies: readonly OverrideCopy[],
): OverrideLink {
  return {
    type,
    paths: [generalPath, ...copies.flatMap(({ path, dependsOn = [] }) => [path, ...dependsOn])],
    corrections: (read) =>
      copies
        .map(({ path, map }) => ({ path, value: map(read(generalPath), read) }))
        .filter(({ path, value }) => !customEqualityCheck(read(path), value)),
  }
}

const LINKS = new Map(
  Object.entries(staticOverrides)
    // Most marketplaces name a brand in their own way, so a brand that differs says nothing.
    .filter(([generalPath]) => generalPath !== 'generalDetails.brand')
    .flatMap(([generalPath, copies]) => [
      [generalPath, link('updatable', generalPath, copies)] as const,
      ...copies.map((copy) => [copy.path, link('resettable', generalPath, [copy])] as const),
    ]),
)

/** `mapped` is the value that was looked up for the field, if it is Vestiaire's brand or category. */
export function overrideLink(name: string, mapped?: unknown): OverrideLink | undefined {
  const vestiaire = lookUp(vestiaireCopies, name)
  if (!vestiaire) return LINKS.get(name)
  return {
    type: 'resettable',
    paths: [vestiaire.generalPath, name],
    corrections: (read) =>
      vestiaire.isOutOfStep({ general: read(vestiaire.generalPath), mapped, copy: read(name) })
        ? [{ path: name, value: mapped }]
        : [],
  }
}
