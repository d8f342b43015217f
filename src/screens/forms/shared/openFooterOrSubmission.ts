import { type TaskPageParams } from '@/model/routeParams/task';
import { type ScreenNavigation } from '@/services/navigation/screen.types';

/** From the work itself to what is asked after it, or else to the hand-in. */
export function openFooterOrSubmission(navigation: ScreenNavigation, params: TaskPageParams): void {
  const { schema, quest, onNavigateBack } = params;
  const route = schema.footer_questions?.length ? 'FormFooter' : 'FormSubmission';
  navigation.navigate(route, { schema, quest, onNavigateBack });
}
