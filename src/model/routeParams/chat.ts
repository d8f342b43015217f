import { type FormSchema } from '../Form';
import { type Quest } from '../Quest';

/** An order with its colour in the batch. */
export type ChatQuest = Quest & { color?: string };

export type ChatRouteParams = {
  ChatSelectorScreen: {
    quest?: Quest;
    schema?: FormSchema;
    batchedQuests: ChatQuest[];
    schemas?: FormSchema[];
  };
  ChatScreen: { quest: ChatQuest };
};
