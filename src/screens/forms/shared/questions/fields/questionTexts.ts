import { type FormQuestion } from '@/model/Form';

/** Label props shared by all fields. `isDark` means dark text, for the forms' light background. */
export const questionTexts = ({ title, helper, description }: FormQuestion) => ({
  question: title,
  helper,
  helperContent: description,
  isDark: true,
});
