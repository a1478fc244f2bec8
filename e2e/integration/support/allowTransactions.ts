/** As much of an `XMLHttpRequest` as the document client's transactions use. Node.js has none. */
class RequestOverFetch {
  readyState = 0
  status = 0
  responseText = ''
  onreadystatechange?: (() => void) | null
  private target = { method: '', url: '' }
  private readonly headers = new Headers()

  open(method: string, url: string) {
    this.target = { method, url }
  }

  setRequestHeader(name: string, value: string) {
    this.headers.set(name, value)
  }

  async send(body: string) {
    const { method, url } = this.target
    const response = await fetch(url, { method, headers: this.headers, body })
    Object.assign(this, { responseText: await response.text(), status: response.status, readyState: 4 })
    this.onreadystatechange?.()
  }
}

/** Call it once the HTTP clients have been used: loaded later, they would choose it over `fetch`. */
export function allowTransactions() {
  Object.assign(globalThis, { XMLHttpRequest: RequestOverFetch })
}
