import { type TaskPageParams } from '@/model/routeParams/task';
import { type ScreenNavigation } from '@/services/navigation/screen.types';

/** Opens the footer questions, or the submission screen if the schema has none. */
export function openFooterOrSubmission(navigation: ScreenNavigation, params: TaskPageParams): void {
  const { schema, quest, onNavigateBack } = params;
  const route = schema.footer_questions?.length ? 'FormFooter' : 'FormSubmission';
  navigation.navigate(route, { schema, quest, onNavigateBack });
}
