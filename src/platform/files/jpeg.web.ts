/** A JPEG of what is drawn onto a white page. */
export function jpegOf(
  width: number,
  height: number,
  quality: number,
  draw: (page: CanvasRenderingContext2D) => void,
): Promise<Blob> {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  const page = canvas.getContext('2d');
  if (!page) return Promise.reject(new Error('The browser cannot draw'));
  page.fillStyle = 'white';
  page.fillRect(0, 0, width, height);
  draw(page);
  return new Promise((resolve, reject) => {
    const done = (picture: Blob | null) =>
      picture ? resolve(picture) : reject(new Error('The browser made no picture'));
    canvas.toBlob(done, 'image/jpeg', quality);
  });
}
