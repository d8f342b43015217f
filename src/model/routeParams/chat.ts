import { type FormSchema } from '../Form';
import { type Quest } from '../Quest';
import { type TaskPageParams } from './task';

export type ChatRouteParams = {
  ChatSelectorScreen: {
    quest?: Quest;
    schema?: FormSchema;
    batchedQuests: Quest[];
    schemas?: FormSchema[];
  };
  ChatScreen: Partial<TaskPageParams> & { quest: Quest };
};
