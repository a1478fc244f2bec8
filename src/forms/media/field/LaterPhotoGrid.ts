import { laterComponent } from '#/components/loaders/laterComponent'
import { laterPart } from '#/core/parts/laterPart'

/** Its libraries for dragging weigh more than the whole editor. */
export const LaterPhotoGrid = laterComponent(
  laterPart(() => import('./PhotoGrid')),
  (part) => part.PhotoGrid,
)
