import axios from 'axios'
import { useEffect, useState } from 'react'
import { unlessStale } from '#/core/hooks/unlessStale'
import { cachedFiles } from '#/marketplaces/files/cachedFiles'
import { deviceFileTransfer } from '#/marketplaces/files/deviceFileTransfer'
import type { SourcePicture } from './EditedPictureProps'
import { type EditedPhoto, PhotoEditor } from './PhotoEditor'

interface Session {
  address: string
  onDone: (edited?: EditedPhoto) => void
  onError: (error: unknown) => void
}

/** The picture is fetched first: one that had not arrived would be saved as a blank square. */
async function download(address: string): Promise<SourcePicture> {
  const { data } = await axios.get<ArrayBuffer>(address, { responseType: 'arraybuffer' })
  const uri = await cachedFiles.write(new Uint8Array(data))
  return { uri, ...(await deviceFileTransfer.getImageSize(uri)) }
}

function EditorSession({ address, onDone, onError }: Session) {
  const [picture, setPicture] = useState<SourcePicture>()
  useEffect(() => unlessStale(download(address), setPicture, onError), [address, onError])
  useEffect(() => picture && (() => cachedFiles.remove(picture.uri)), [picture])
  return <PhotoEditor picture={picture} onDone={onDone} onError={onError} />
}

/** `openEditor` gives the edited photo, or nothing when the seller changed nothing. The caller draws `editor`. */
export function usePhotoEditor() {
  const [session, setSession] = useState<Session>()

  const openEditor = (address: string) =>
    new Promise<EditedPhoto | undefined>((onDone, onError) =>
      setSession({ address, onDone, onError }),
    ).finally(() => setSession(undefined))

  return { openEditor, editor: session && <EditorSession {...session} /> }
}
