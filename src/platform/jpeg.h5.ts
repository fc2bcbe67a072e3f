import type { PickedFile } from './pictures'

export async function asJpeg(file: PickedFile): Promise<PickedFile> {
  const picture = await createImageBitmap(file as PickedFile & File)
  const canvas = document.createElement('canvas')
  Object.assign(canvas, { width: picture.width, height: picture.height })
  canvas.getContext('2d')!.drawImage(picture, 0, 0)
  const jpeg = await new Promise<Blob>((resolve) => canvas.toBlob((blob) => resolve(blob!), 'image/jpeg', 0.9))
  return Object.assign(new File([jpeg], `${file.name}.jpg`), { path: URL.createObjectURL(jpeg) })
}
