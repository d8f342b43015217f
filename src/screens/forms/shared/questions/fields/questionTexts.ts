import { type FormQuestion } from '@/model/Form';

/** What every field of a form tells above its input. Forms lie on light screens. */
export const questionTexts = ({ title, helper, description }: FormQuestion) => ({
  question: title,
  helper,
  helperContent: description,
  isDark: true,
});
