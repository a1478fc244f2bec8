import { mkdirSync } from 'node:fs'
import path from 'node:path'
import { Faults } from './controls/Faults'
import { RequestLog } from './controls/RequestLog'
import { Accounts } from './firebase/accounts/Accounts'
import { DocumentStore } from './firebase/documents/DocumentStore'
import { Documents } from './firebase/documents/Documents'
import { removeDeletedLabels } from './firebase/functions/removeDeletedLabels'
import { PhotoStore } from './photos/PhotoStore'
import type { Region } from './Seller'
import { SiteAccounts } from './sites/frame/SiteAccounts'
import type { FactsOfSites } from './sites/frame/SiteFacts'
import { SiteListings } from './sites/frame/SiteListings'
import { Database } from './storage/Database'
import { SELLER_RECORDS_SCHEMA, SellerRecords } from './storage/SellerRecords'

/** Everything that the local back end holds. Each of its servers is a function of this. */
export class Backend {
  readonly database: Database
  readonly accounts: Accounts
  readonly documents: Record<Region, Documents>
  readonly photos: PhotoStore
  readonly siteAccounts: SiteAccounts
  readonly siteListings: SiteListings
  readonly faults = new Faults()
  readonly requests = new RequestLog()

  /** `stopping` tells those who hold requests open that the process is about to end. */
  constructor(
    dataFolder: string,
    sites: FactsOfSites,
    readonly stopping = new AbortController().signal,
  ) {
    mkdirSync(dataFolder, { recursive: true })
    this.database = new Database(path.join(dataFolder, 'tralix.sqlite'))
    this.database.define(SELLER_RECORDS_SCHEMA)
    this.accounts = new Accounts(this.database)
    this.documents = {
      us: new Documents(new DocumentStore(this.database, 'us')),
      eu: new Documents(new DocumentStore(this.database, 'eu')),
    }
    for (const documents of Object.values(this.documents)) removeDeletedLabels(documents)
    this.photos = new PhotoStore(path.join(dataFolder, 'photos'))
    this.siteAccounts = new SiteAccounts(this.database, sites)
    this.siteListings = new SiteListings(this.database, sites)
  }

  /** What a stand-in keeps for each seller beside the documents, under a name of its own choice. */
  records<Value>(kind: string): SellerRecords<Value> {
    return new SellerRecords(this.database, kind)
  }
}
