/*
 * Shapes the data for a photo's way to Grailed: the signed form that comes back, the multipart
 * upload made from it, and the record that the listing body holds.
 */
import { mixed, object, string } from 'yup'
import type { MultipartPart } from '#/marketplaces/files/FileTransfer'
import { type Photo, photoPart } from '#/marketplaces/files/uploadPhotos'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { isRecord } from '#/model/storedValues'
import { PAGE_HEADERS } from './requests'

const presignAnswer = object({
  data: object({ fields: mixed(isRecord).required(), image_url: string().required() }),
})

export const readPresign = (body: unknown) => readAnswer(presignAnswer, body)?.data

/**
 * The user-agent header is left out when none is known, instead of being sent empty.
 */
export const bucketHeaders = (userAgent?: string) => ({
  ...PAGE_HEADERS,
  ...(userAgent && { 'user-agent': userAgent }),
})

/** The bucket reads nothing that comes after the file. */
export const bucketForm = (fields: Record<string, unknown>, photo: Photo): MultipartPart[] => [
  ...Object.entries(fields).map(([name, value]) => ({ name, data: String(value) })),
  { name: 'Content-Type', data: 'image/jpeg' },
  photoPart('file', photo),
]

/**
 * The url is the image_url of the signed form, not the address to which the file was uploaded.
 */
export const toPhotoRecord = (url: string, { width, height }: { width: number; height: number }) => ({
  id: null,
  url,
  rotate: 0,
  width,
  height,
})

export type PhotoRecord = ReturnType<typeof toPhotoRecord>
