import { randomUUID } from 'node:crypto';
import { record, text, type Json } from '../http/values';
import type { Task } from './defaultTasks';
import { sendMessage, type World } from './world';

const CHAT_TIMEOUT_SECONDS = 120;
const SUGGESTIONS_TIMEOUT_SECONDS = 300;
const EXTRA_SECONDS = 120;

type Behavior = {
  /** "away" lets the request time out; "unreachable" fails to open the conversation. */
  chat: 'answers' | 'away' | 'unreachable' | 'invalid_number';
  /** What the server does with the worker's pushes. */
  pushes: 'accepted' | 'refused' | 'ignored';
  /** "late" accepts with extra time; "silent" lets the time run out. */
  suggestions: 'accepts' | 'rejects' | 'late' | 'silent';
};

const replies = ['¡Perfecto, muchas gracias!', 'Sí, está bien así.', 'Aquí te espero.'];

/** Plays an order's customer, and the messaging service between them and the worker. */
export class Customer {
  readonly behavior: Behavior;
  /** Empty while no conversation is open. */
  conversationId = '';
  private replyCount = 0;
  private offered: string[] = [];
  private responses: string[] = [];
  private cancelChatTimeout = () => {};
  private cancelSuggestionsTimeout = () => {};

  constructor(
    private readonly world: World,
    private readonly task: Task,
  ) {
    const suggestions = world.customers.delayMs > 0 ? 'accepts' : 'silent';
    this.behavior = { chat: 'answers', pushes: 'accepted', suggestions };
  }

  /** The worker starts or resumes a conversation. */
  onOpen(conversationId: string) {
    const { chat } = this.behavior;
    this.afterDelay(() => {
      if (chat === 'invalid_number') return this.report('INVALID_PHONE_NUMBER');
      if (chat === 'unreachable') return this.report('FAILED_SENT_MESSAGE');
      this.conversationId = conversationId || randomUUID();
      this.report('CONVERSATION_CREATED', { settings: { timeoutValue: CHAT_TIMEOUT_SECONDS } });
      this.cancelChatTimeout = this.world.customers.schedule(
        () => this.end('timeout'),
        CHAT_TIMEOUT_SECONDS * 1000,
      );
      if (chat === 'answers') this.afterDelay(() => this.join());
    });
  }

  /** The worker wrote. */
  onMessage(messageId: string) {
    this.afterDelay(() => {
      this.report('SUCCESSFUL_SENT_MESSAGE', { messageId });
      if (this.behavior.chat !== 'answers') return;
      this.afterDelay(() => this.write(replies[this.replyCount++ % replies.length] ?? ''));
    });
  }

  /** The worker suggested replacements. */
  onSuggestions(entries: Json[]) {
    this.offered = entries.map(({ suggestions }) => text(record((suggestions as Json[])[0]).sku));
    this.responses = [];
    const { chat, suggestions } = this.behavior;
    this.afterDelay(() => {
      if (chat === 'unreachable') return this.reportSuggestions('FAILED_SENT_MESSAGE');
      if (chat === 'invalid_number') {
        this.reportSuggestions('INVALID_PHONE_NUMBER');
        return this.reportSuggestions('FAILED_SENT_MESSAGE');
      }
      this.reportSuggestions('CONVERSATION_CREATED', {
        conversationTimeout: SUGGESTIONS_TIMEOUT_SECONDS,
      });
      this.cancelSuggestionsTimeout = this.world.customers.schedule(
        () => this.timeOut(),
        SUGGESTIONS_TIMEOUT_SECONDS * 1000,
      );
      const answerNext = () => {
        if (suggestions === 'silent' || this.responses.length >= this.offered.length) return;
        const isLate = suggestions === 'late' && this.responses.length === 0;
        this.answer(suggestions === 'rejects' ? 'rejected_product' : 'accepted_product', isLate);
        this.afterDelay(answerNext, 2);
      };
      this.afterDelay(answerNext, 2);
    });
  }

  /** Takes up the conversation. */
  join() {
    this.cancelChatTimeout();
    this.conversationId ||= randomUUID();
    const botMessage = `${this.name.split(' ')[0]} ya está en el chat.`;
    this.send('CONVERSATION_STARTED', { botMessage }, { sender: this.workerId });
  }

  write(value: string, type: 'text' | 'image' | 'location' = 'text', extra: Json = {}) {
    const { phoneNumber } = this.task.pickingAndDelivery?.customerInfo ?? {};
    this.send(
      'SUCCESSFUL_SENT_MESSAGE',
      { type, value, icon: 'chat', ...extra },
      { sender: phoneNumber, senderName: this.name, senderType: 'client' },
    );
  }

  sendPhoto() {
    this.write(this.task.form?.products?.[0]?.image?.large ?? '', 'image');
  }

  sendPlace() {
    const { latitude, longitude } = this.task.pickingAndDelivery?.dropOffLocation ?? {};
    this.write(`${latitude},${longitude}`, 'location');
  }

  askForMore(paymentMethod = 'CARD') {
    const extra = { subFlow: 'upselling', paymentMethod, customerName: this.name, icon: 'cart' };
    this.write('¿Me agregas un jabón neutro, por favor?', 'text', extra);
  }

  end(reasonClose = 'closed_by_client') {
    this.cancelChatTimeout();
    if (reasonClose === 'timeout') this.report('CONVERSATION_TIMEOUT', { reasonClose });
    else this.send('CONVERSATION_FINISHED', { reasonClose });
    this.conversationId = '';
  }

  /** Answers the next suggestion, or with "rejected_all" every one. */
  answer(messageResponse = 'accepted_product', isLate = false) {
    const { offered, responses } = this;
    const sku = offered[responses.length];
    if (!sku) return;
    const event = responses.length === 0 ? 'CONVERSATION_STARTED' : 'CONVERSATION_UPDATED';
    if (messageResponse === 'rejected_all') this.responses = offered.map(() => messageResponse);
    else responses.push(messageResponse);
    this.reportSuggestions(event, {
      messageResponse,
      suggestedProduct: { sku },
      currentProduct: this.responses.length,
      extraTimeConversation: isLate ? EXTRA_SECONDS : 0,
    });
    if (this.responses.length < offered.length) return;
    this.cancelSuggestionsTimeout();
    const acceptedProducts = this.responses.filter((given) => given === 'accepted_product').length;
    this.reportSuggestions('CONVERSATION_FINISHED', {
      acceptedProducts,
      rejectedProducts: offered.length - acceptedProducts,
    });
  }

  /** The time to answer the suggestions runs out. */
  timeOut() {
    this.cancelSuggestionsTimeout();
    this.reportSuggestions('CONVERSATION_TIMEOUT', { totalAnswered: this.responses.length });
    this.offered = [];
  }

  private get name() {
    return this.task.pickingAndDelivery?.customerInfo?.name ?? '';
  }

  private get workerId() {
    return this.task.reservation?.userId ?? '';
  }

  private afterDelay(action: () => void, factor = 1) {
    this.world.customers.schedule(action, this.world.customers.delayMs * factor);
  }

  /** An event with nothing to read. */
  private report(event: string, data: Json = {}) {
    this.send(event, { ...data, hiddenMessage: true });
  }

  private reportSuggestions(event: string, data: Json = {}) {
    const common = {
      questId: this.task.id,
      totalProducts: this.offered.length,
      replacements: this.offered.map((sku) => ({ sku })),
      hiddenMessage: true,
    };
    this.send(event, { ...common, ...data }, { origin: 'stockout_replacement' });
  }

  private send(event: string, data: Json, fields: Json = {}) {
    sendMessage(this.world, this.workerId, {
      uuid: randomUUID(),
      timestamp: Math.floor(Date.now() / 1000),
      origin: 'chat',
      userId: this.workerId,
      sender: 'quorvi_bot',
      senderName: 'Quorvi',
      senderType: 'quorvi_bot',
      questId: this.task.id,
      event,
      data: { conversationId: this.conversationId, ...data },
      ...fields,
    });
  }
}

export function customerOf(world: World, questId: string): Customer {
  const { byOrder } = world.customers;
  const customer = byOrder.get(questId) ?? new Customer(world, world.tasks.getOrThrow(questId));
  byOrder.set(questId, customer);
  return customer;
}
