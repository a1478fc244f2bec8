/** A cached file as an upload takes it. No text can be mistaken for one, whatever the seller types. */
export type FileReference = { readonly path: string }

export type DownloadRequest = { method: string; url: string; headers?: Record<string, string> }

export type Download = {
  path: string
  formDataPath: FileReference
  /** Not checked: the file holds the answer's body whatever the status. */
  status: number
  clearCachedFile(): void
}

export type MultipartPart =
  { name: string; data: string } | { name: string; data: FileReference; filename: string; type: string }

export type UploadBody = FileReference | MultipartPart[]

type UploadResponse = {
  data: string
  /** `url` is the address that answered, after redirects. */
  respInfo: { status: number; headers: Record<string, string>; url: string }
  json(): unknown
}

export type FileTransfer = {
  downloadASBlobToBase64Native(request: DownloadRequest): Promise<Download>
  /** Resolves whatever the status. */
  uploadImageFetch(
    method: string,
    url: string,
    body: UploadBody,
    headers?: Record<string, string>,
  ): Promise<UploadResponse>
  getFileLength(path: string): Promise<number>
  getImageSize(path: string): Promise<{ width: number; height: number }>
}
