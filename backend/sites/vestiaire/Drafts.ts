/*
 * Keeps a seller's drafts within the shared listings, the whole draft as the `sent` value of a
 * listing with the same identifier. Drafts are opened, looked up by id and replaced by changed
 * copies; none is removed, as a deleted one is merely hidden from lookups.
 */
import type { Kind } from '../../catalogue/tables/goods'
import type { SiteAccount } from '../frame/SiteAccounts'
import type { SiteListings } from '../frame/SiteListings'
import { vestiaireTree } from './vestiaireTree'

export interface Draft {
  id: string
  categoryId: string
  /** Its name. */
  brand: string
  /** By their names, without "preduct_". */
  fields: Record<string, string | string[]>
  /** Identifiers, by the photo's number. */
  photos: Record<number, string>
  /**
   * What `receivePhoto` returned for the uploaded invoice.
   */
  invoice?: string
  state: 'open' | 'submitted' | 'deleted'
}

/** An account's drafts. Each is a listing without a page, apart from the product that it may become. */
export class Drafts {
  constructor(
    private readonly listings: SiteListings,
    private readonly account: SiteAccount,
  ) {}

  open(subject: Pick<Draft, 'categoryId' | 'brand'>): Draft {
    const draft: Draft = {
      ...subject,
      id: this.listings.newId('vestiaire'),
      fields: {},
      photos: {},
      state: 'open',
    }
    this.listings.create(this.account, draft.id, { sent: draft })
    return draft
  }

  /** Submitted ones too. */
  find(id: unknown): Draft | undefined {
    const listing = this.listings.find('vestiaire', String(id))
    // Another seller's draft looks the same as an unknown one.
    const draft = listing?.seller === this.account.username ? (listing.sent as Draft | undefined) : undefined
    // A draft carries the id of its own listing, which tells it from other data in `sent`. Without
    // a listing both ids are undefined, and so is the result.
    return draft?.id === listing?.id && draft?.state !== 'deleted' ? draft : undefined
  }

  /**
   * For steps that alter a draft, which a submitted one no longer allows.
   */
  findOpen(id: unknown): Draft | undefined {
    const draft = this.find(id)
    return draft?.state === 'open' ? draft : undefined
  }

  /**
   * Stores a copy and leaves `draft` as it was, so a second change must start from a fresh lookup
   * or it drops the first. The merge is shallow: a new `fields` replaces the old one whole.
   */
  change(draft: Draft, change: Partial<Draft>): void {
    const sent = { ...draft, ...change }
    const listing = this.listings.find('vestiaire', draft.id)
    if (listing) this.listings.update(listing, { sent, status: sent.state === 'open' ? 'draft' : 'delisted' })
  }
}

export function kindOf({ categoryId }: Draft): Kind {
  const kind = vestiaireTree.kindOf(categoryId)
  if (!kind) throw new Error(`The category ${categoryId} has left the catalogue.`)
  return kind
}
