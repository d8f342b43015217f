/*
 * Draws a PDF in the browser as a scrolling column of canvases, one per page. An effect opens the
 * document and renders its pages one after another into a container whose children React does not
 * manage. The placeholder goes away once a first page is there. Cleanup ends the loop, empties the
 * container and destroys the loading task.
 */
import type * as PdfJs from 'pdfjs-dist';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatest } from '@/lib/useLatest';
import { assertHttpUrl } from './pdfUrl';
import { type PdfView as PdfViewType } from './pdfView.types';

/** Pages are drawn at least this much finer than shown, so that they stay sharp when zoomed. */
const MIN_PIXEL_RATIO = 2;

/** PDF.js is an ES module with a worker, served next to the bundle by `scripts/web-build.mjs`. */
async function loadPdfJs() {
  const path = '/pdf/pdf.min.mjs';
  const pdfJs = (await import(/* @metro-ignore */ path)) as typeof PdfJs;
  // PDF.js needs this to start its worker, so it is set before the caller can reach `getDocument`.
  pdfJs.GlobalWorkerOptions.workerSrc = '/pdf/pdf.worker.min.mjs';
  return pdfJs;
}

async function renderPage(page: PdfJs.PDFPageProxy, width: number) {
  // For a width of 400 at a device ratio of 1, this gives 800 pixels; a page 600 wide at scale 1
  // is then drawn at a scale of about 1.33.
  const pixels = width * Math.max(window.devicePixelRatio, MIN_PIXEL_RATIO);
  const viewport = page.getViewport({ scale: pixels / page.getViewport({ scale: 1 }).width });
  const canvas = document.createElement('canvas');
  canvas.width = viewport.width;
  canvas.height = viewport.height;
  canvas.style.cssText = 'display: block; width: 100%; margin-bottom: 8px';
  const canvasContext = canvas.getContext('2d');
  if (!canvasContext) throw new Error('The page is too large for a canvas');
  await page.render({ canvasContext, viewport }).promise;
  return canvas;
}

export const PdfView: PdfViewType = ({ url, title, placeholder, onError }) => {
  const pages = useRef<HTMLDivElement>(null);
  const [hasPage, setHasPage] = useState(false);
  const latestOnError = useLatest(onError);

  useEffect(() => {
    // Kept in a variable, because React has already cleared the ref when the cleanup runs on
    // unmount.
    const container = pages.current;
    let isCancelled = false;
    let task: PdfJs.PDFDocumentLoadingTask | undefined;

    async function render() {
      assertHttpUrl(url);
      const { getDocument } = await loadPdfJs();
      // If cleanup ran during the import, `task` was still undefined then, and a task started now
      // would never be destroyed.
      if (isCancelled) return;
      // A document must not be able to run code through its fonts.
      task = getDocument({ url, isEvalSupported: false });
      const pdf = await task.promise;
      for (let number = 1; number <= pdf.numPages; number += 1) {
        const canvas = await renderPage(await pdf.getPage(number), window.innerWidth);
        // A page that finishes after cleanup would otherwise be added to a container that may
        // already be showing the next document.
        if (isCancelled) return;
        canvas.role = 'img';
        canvas.ariaLabel = `${title} ${number}/${pdf.numPages}`;
        container?.append(canvas);
        setHasPage(true);
      }
    }
    // Destroying the task can make pending work reject, so errors after cancellation are dropped.
    render().catch((error: unknown) => isCancelled || latestOnError.current(error));

    return () => {
      isCancelled = true;
      container?.replaceChildren();
      void task?.destroy();
    };
  }, [latestOnError, title, url]);

  return (
    <View style={styles.fill}>
      <div ref={pages} tabIndex={0} style={{ position: 'absolute', inset: 0, overflowY: 'auto' }} />
      {hasPage ? null : placeholder}
    </View>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
