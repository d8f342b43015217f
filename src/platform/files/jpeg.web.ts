/** Runs `draw` on a white canvas and encodes it as a JPEG. */
export function jpegOf(
  width: number,
  height: number,
  quality: number,
  draw: (context: CanvasRenderingContext2D) => void,
): Promise<Blob> {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  const context = canvas.getContext('2d');
  if (!context) return Promise.reject(new Error('The browser cannot draw'));
  context.fillStyle = 'white';
  context.fillRect(0, 0, width, height);
  draw(context);
  return new Promise((resolve, reject) => {
    const done = (blob: Blob | null) =>
      blob ? resolve(blob) : reject(new Error('The browser made no picture'));
    canvas.toBlob(done, 'image/jpeg', quality);
  });
}
