/*
 * Provides the transport document of a task as a PDF, in two requests. The first returns a link,
 * and the second draws the document from the task's current data each time the link is opened.
 * Both go through withDocument, which refuses unknown tasks and those without cartaPorte.
 */
import type { FastifyInstance } from 'fastify';
import { notFound } from '../../http/refusal';
import { under } from '../../paths';
import type { Task } from '../../world/defaultTasks';
import type { World } from '../../world/world';

type IdRoute = { Params: { id: string } };

/** Two pages: the parties, then the goods. */
async function drawDocument({ store, brand, form, pickingAndDelivery: order }: Task) {
  // Imported here so that pdf-lib loads only when a document is first drawn.
  const { PDFDocument, PageSizes, StandardFonts } = await import('pdf-lib');
  const pdf = await PDFDocument.create();
  const font = await pdf.embedFont(StandardFonts.HelveticaBold);
  // Each key is a page's title, and the order of the keys is the order of the pages.
  const pages = {
    'Carta porte': [
      `Pedido: ${order?.externalOrderId}`,
      `Remitente: ${brand?.name}`,
      `Origen: ${store?.name}`,
      `Destinatario: ${order?.customerInfo?.name}`,
      `Destino: ${order?.customerInfo?.address}`,
    ],
    Mercancías: (form?.products ?? []).map(({ quantity, name }) => `${quantity} x ${name}`),
  };
  for (const [title, lines] of Object.entries(pages)) {
    const sheet = pdf.addPage(PageSizes.Letter);
    sheet.drawText(title, { x: 56, y: 710, size: 32, font });
    sheet.drawText(lines.join('\n'), { x: 56, y: 660, size: 16, lineHeight: 28 });
  }
  // pdf-lib saves to a plain byte array, which is wrapped in a Buffer for the reply.
  return Buffer.from(await pdf.save());
}

export function transportDocumentRoutes(app: FastifyInstance, world: World) {
  function withDocument(id: string): Task {
    const task = world.tasks.getOrThrow(id);
    if (!task.cartaPorte) throw notFound('The task has no transport document');
    return task;
  }

  // The link repeats the protocol and host of the request, so it leads back to the address at
  // which the app reached this server.
  app.get<IdRoute>(under('kelo', 'external-files-source/:id'), ({ params, protocol, host }) => ({
    url: `${protocol}://${host}/documents/${withDocument(params.id).id}`,
  }));

  app.get<IdRoute>('/documents/:id', async ({ params }, reply) => {
    const bytes = await drawDocument(withDocument(params.id));
    return reply.type('application/pdf').send(bytes);
  });
}
