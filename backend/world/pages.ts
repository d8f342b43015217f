export const page = (title: string, body: string) => `<!doctype html>
<html lang="es">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${title}</title>
    <style>
      body { font: 16px/1.5 system-ui, sans-serif; margin: 20px; color: #22242e; }
      h1 { font-size: 22px; }
      label { display: block; margin: 16px 0 4px; }
      input, textarea { width: 100%; box-sizing: border-box; padding: 10px; font: inherit; }
      button { margin-top: 20px; padding: 12px 20px; font: inherit; }
    </style>
  </head>
  <body>
    <h1>${title}</h1>
    ${body}
  </body>
</html>
`;

/** HTML pages that forms and tasks show in the app, by file name. */
export const pages: Record<string, string | undefined> = {
  'shelf-instructions.html': page(
    'Antes de empezar',
    `<p>Ubica el anaquel de café y té.</p>
     <ol>
       <li>Retira lo que esté caducado.</li>
       <li>Acomoda los frentes hacia adelante.</li>
       <li>Toma una foto de todo el anaquel.</li>
     </ol>`,
  ),
  'audit-instructions.html': page(
    'Revisa el anaquel',
    `<p>Anota lo que encuentres tal como está, antes de acomodar.</p>
     <ol>
       <li>Busca el producto en el anaquel, las cabeceras y las islas.</li>
       <li>Cuenta las piezas, también las de atrás.</li>
       <li>Copia el precio de la etiqueta, no el del empaque.</li>
       <li>Revisa la caducidad de cada pieza.</li>
     </ol>`,
  ),
  'order-instructions.html': page(
    'Surte el pedido',
    `<ol>
       <li>Recorre la tienda por pasillos y escanea cada producto.</li>
       <li>Revisa la caducidad y que el empaque esté en buen estado.</li>
       <li>Si algo se agotó, propón un reemplazo al cliente.</li>
       <li>Deja lo refrigerado para el final.</li>
     </ol>`,
  ),
  'visit-instructions.html': page(
    'Tu visita',
    '<p>Compra como cualquier cliente. No digas que haces una evaluación.</p>',
  ),
  'bellvo-training.html': page(
    'Entrenamiento',
    '<p>Así se ve un pedido. Recorre la tienda, toma cada producto y escanéalo.</p>',
  ),
};

/** A task's external web form. The app prefills and locks the first two fields. */
export const webForm = page(
  'Encuesta externa',
  `<form method="post" action="/web-form">
     <label>Tarea</label><input name="quest" /><span> (no cambiar)</span>
     <label>Teléfono</label><input name="phone" /><span> (no cambiar)</span>
     <label>¿Qué encontraste?</label><textarea name="answer" rows="4"></textarea>
     <button>Enviar</button>
   </form>
   <script>
     new URLSearchParams(location.search).forEach((value, name) => {
       const field = document.getElementsByName(name)[0];
       if (field) field.value = value;
     });
   </script>`,
);

export const webFormThanks = page('Gracias', '<p>Recibimos tus respuestas.</p>');

export const coursePage = page(
  'Curso',
  `<p>Lee con calma y confirma al terminar.</p>
   <form method="post"><button>Terminé el curso</button></form>`,
);

export const courseDone = page('Curso terminado', '<p>Ya puedes volver al app.</p>');
