/*
 * Runs a small support chat in which each worker message gets an automatic reply. Opening the
 * widget creates or resumes a conversation and puts its token into the page; the other routes find
 * the conversation by that token and return it whole. Conversations live in the world's map, so
 * the widget must be opened before context or messages can be posted.
 */
import { randomBytes } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { supportInboxes } from '../../credentials';
import { notFound } from '../../http/refusal';
import { record, text } from '../../http/values';
import { widgetPage, widgetTexts } from '../../world/supportChat';
import type { World } from '../../world/world';

type WidgetRoute = {
  Querystring: { website_token?: string; locale?: string; cw_conversation?: string };
};
type ConversationRoute = { Params: { token: string } };

/** The support chat service: its widget page, and the calls that the page makes. */
export function supportChatRoutes(app: FastifyInstance, { conversations }: World) {
  function conversationOf(token: string) {
    const conversation = conversations.get(token);
    if (!conversation) throw notFound('The conversation does not exist');
    return conversation;
  }

  app.get<WidgetRoute>('/help/widget', (request, reply) => {
    const { website_token: inbox = '', locale } = request.query;
    if (!Object.values(supportInboxes).includes(inbox)) throw notFound('Unknown website token');
    let token = request.query.cw_conversation ?? '';
    // A token is resumed only in the inbox where it began. Otherwise a new conversation replaces
    // it, so the page always receives a token that the later calls can find.
    if (conversations.get(token)?.inbox !== inbox) {
      token = randomBytes(16).toString('hex');
      conversations.set(token, { inbox, context: {}, messages: [] });
    }
    return reply.type('text/html; charset=utf-8').send(widgetPage(token, locale));
  });

  app.post<ConversationRoute>('/help/conversations/:token/context', (request) => {
    const conversation = conversationOf(request.params.token);
    const body = record(request.body);
    // Stored by event name: a repeated event replaces its earlier body, and other events stay.
    conversation.context = { ...conversation.context, [text(body.event)]: body };
    return conversation;
  });

  app.post<ConversationRoute>('/help/conversations/:token/messages', (request) => {
    const conversation = conversationOf(request.params.token);
    // The reply's language follows the latest "set-locale" event, if there was one.
    const { reply } = widgetTexts(text(conversation.context['set-locale']?.locale));
    conversation.messages.push(
      { from: 'worker', text: text(record(request.body).text) },
      { from: 'agent', text: reply },
    );
    return conversation;
  });
}
