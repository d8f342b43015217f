import type { Json } from '../http/values';

export type Conversation = {
  /** The website token, which selects the inbox. */
  inbox: string;
  /** The latest message of each kind that the app posted into the page, by event name. */
  context: Record<string, Json>;
  messages: { from: 'worker' | 'agent'; text: string }[];
};

const spanish = {
  greeting: 'Hola',
  intro: 'Escríbenos y te contestamos aquí mismo.',
  message: 'Escribe tu mensaje',
  send: 'Enviar',
  close: 'Cerrar chat',
  link: 'Preguntas frecuentes',
  reply: 'Gracias por escribirnos. Ya estamos revisando tu caso.',
};

const portuguese: typeof spanish = {
  greeting: 'Olá',
  intro: 'Escreva para nós e respondemos aqui mesmo.',
  message: 'Escreva sua mensagem',
  send: 'Enviar',
  close: 'Fechar chat',
  link: 'Perguntas frequentes',
  reply: 'Obrigado pelo contato. Já estamos analisando o seu caso.',
};

export const widgetTexts = (locale = '') => (locale.startsWith('pt') ? portuguese : spanish);

/** Speaks the chat service's protocol, in a WebView and in an iframe. `token` is hexadecimal. */
export function widgetPage(token: string, locale?: string) {
  const texts = widgetTexts(locale);
  return `<!doctype html>
<meta charset="utf-8" />
<meta name="viewport" content="width=device-width, initial-scale=1" />
<title>Chat</title>
<style>
  body { display: flex; flex-direction: column; gap: 12px; height: 100vh; box-sizing: border-box;
    margin: 0; padding: 16px; font: 15px/1.4 system-ui, sans-serif; color: #22242e; }
  h1, p { margin: 0; } h1 { font-size: 20px; }
  nav, form { display: flex; gap: 8px; justify-content: space-between; align-items: center; }
  ul { flex: 1; display: flex; flex-direction: column; gap: 8px; margin: 0; padding: 0; overflow: auto; }
  li { max-width: 75%; padding: 8px 12px; border-radius: 12px; list-style: none;
    overflow-wrap: anywhere; align-self: flex-start; background: #eef0f5; }
  li.worker { align-self: flex-end; background: #1f5fd6; color: #fff; }
  input { flex: 1; min-width: 0; } input, button { padding: 10px; font: inherit; }
</style>
<h1>${texts.greeting}</h1>
<p>${texts.intro}</p>
<nav>
  <a href="/pages/chat/faq" target="_blank" rel="noopener">${texts.link}</a>
  <button id="close">${texts.close}</button>
</nav>
<ul></ul>
<form>
  <input required aria-label="${texts.message}" placeholder="${texts.message}" />
  <button>${texts.send}</button>
</form>
<script>
  const prefix = 'chatwoot-widget:';
  const $ = (selector) => document.querySelector(selector);

  function tellApp(message) {
    const text = prefix + JSON.stringify(message);
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else parent.postMessage(text, '*');
  }

  // Queued, so that a slow response cannot overwrite a later one.
  let queue = Promise.resolve();
  function post(path, body) {
    const headers = { 'content-type': 'application/json' };
    queue = queue
      .then(() => fetch('conversations/${token}/' + path, { method: 'POST', headers, body }))
      .then((response) => response.json())
      .then(render)
      .catch(console.error);
  }

  function render({ context, messages }) {
    const user = context['set-user']?.user;
    if (user) $('h1').textContent = '${texts.greeting}, ' + user.name + ' (' + user.identifier + ')';
    $('ul').replaceChildren(
      ...messages.map(({ from, text }) =>
        Object.assign(document.createElement('li'), { className: from, textContent: text }),
      ),
    );
    $('ul').lastChild?.scrollIntoView();
  }

  addEventListener('message', ({ data }) => {
    if (typeof data === 'string' && data.startsWith(prefix)) post('context', data.slice(prefix.length));
  });
  $('form').onsubmit = (event) => {
    event.preventDefault();
    post('messages', JSON.stringify({ text: $('input').value }));
    $('input').value = '';
  };
  $('#close').onclick = () => tellApp({ type: 'close-widget' });
  tellApp({ event: 'loaded', config: { authToken: '${token}' } });
</script>
`;
}
