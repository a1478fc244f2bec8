export const RECORDING_SERVICES = ['analytics', 'logs', 'monitoring', 'chat', 'surveys'] as const

export type RecordingService = (typeof RECORDING_SERVICES)[number]

export interface ServiceRecord {
  time?: string
  type?: string
  userId?: string
  /** Log records name their seller here. */
  traces?: { userUid?: string }
  [field: string]: unknown
}

const MAX_RECORDS = 5000

/** The newest records that one service was sent, kept until the back end stops. */
export class Inbox {
  private records: ServiceRecord[] = []

  add(records: ServiceRecord[]): void {
    this.records = this.records.concat(records).slice(-MAX_RECORDS)
  }

  /** Oldest first; without a seller, everybody's. */
  list(uid?: string): ServiceRecord[] {
    return this.records.filter(({ userId, traces }) => !uid || userId === uid || traces?.userUid === uid)
  }
}
