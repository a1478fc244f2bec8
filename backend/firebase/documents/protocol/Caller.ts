import type { Backend } from '../../../Backend'
import type { Region, Seller } from '../../../Seller'
import { RpcError } from '../../RpcError'
import type { DocumentStore, StoredDocument } from '../DocumentStore'
import { assertDocumentPath } from '../Documents'
import { formatTime } from '../times'

/** Whoever is at the other end of a channel or a request, and the rules of access that hold for them. */
export class Caller {
  readonly store: DocumentStore
  private readonly root: string
  private readonly seller?: Seller

  /** `database` reads `projects/{project}/databases/{region}`. Without a token the caller is signed out. */
  constructor(
    private readonly backend: Backend,
    region: Region,
    database: string,
    authorization?: string | null,
  ) {
    if (!database.endsWith(`/databases/${region}`)) {
      throw new RpcError('NOT_FOUND', `This port serves the database "${region}", not ${database}.`)
    }
    const account = authorization ? backend.accounts.findByAuthorization(authorization) : undefined
    // On this the client fetches a new token and tries again.
    if (authorization && !account) throw new RpcError('UNAUTHENTICATED', 'The ID token is not valid.')
    this.seller = account?.region === region ? account : undefined
    this.store = backend.documents[region].store
    this.root = `${database}/documents`
  }

  /** The path behind the name of a document or a collection that the caller may read. */
  pathToRead(name: string): string {
    const path = this.pathOf(name)
    if (!this.owns(path) && path.split('/')[0] !== 'config') throw denied()
    return path
  }

  pathToWrite(name: string): string {
    const path = this.pathOf(name)
    if (!this.seller || !this.owns(path) || this.backend.faults.refusesWrite(this.seller.uid, path)) {
      throw denied()
    }
    assertDocumentPath(path)
    return path
  }

  nameOf(path: string): string {
    return `${this.root}/${path}`
  }

  describe({ path, fields, created, updated }: StoredDocument) {
    return {
      name: this.nameOf(path),
      fields,
      createTime: formatTime(created),
      updateTime: formatTime(updated),
    }
  }

  private owns(path: string): boolean {
    const [collection, uid] = path.split('/')
    return this.seller !== undefined && collection === 'users' && uid === this.seller.uid
  }

  private pathOf(name: string): string {
    if (!name.startsWith(`${this.root}/`)) throw denied()
    return name.slice(this.root.length + 1)
  }
}

const denied = () => new RpcError('PERMISSION_DENIED', 'Missing or insufficient permissions.')
