/*
 * Builds the vehicle form in the language of the country. The texts live in two tables of the same
 * shape, and one list of questions serves both, so ids, conditions and db_field names cannot
 * differ between languages.
 */
import type { FormSchema } from '../../src/model/Form';
import { onboardingOptions } from '../world/onboarding/onboardingOptions';
import { form, options, photo, question } from './question';

/**
 * The affirmative answer has to stay first: it gets option id 1, which the condition of the policy
 * question tests.
 */
const spanish = {
  type: '¿Qué vehículo tienes?',
  plate: 'Número de placa',
  insurance: '¿Tienes seguro vigente?',
  answers: ['Sí', 'No'],
  policy: 'Número de póliza',
  license: 'Foto de tu licencia de conducir',
  helper: 'Tomar foto',
  description: 'Con buena luz y todos los datos a la vista.',
};

/**
 * The type makes the compiler reject a missing or misspelt key, but not a different number or
 * order of answers.
 */
const portuguese: typeof spanish = {
  type: 'Qual é o seu veículo?',
  plate: 'Número da placa',
  insurance: 'Você tem seguro vigente?',
  answers: ['Sim', 'Não'],
  policy: 'Número da apólice',
  license: 'Foto da sua carteira de motorista',
  helper: 'Tirar foto',
  description: 'Com boa luz e todos os dados à vista.',
};

/** The sign-up's vehicle form. Each `db_field` becomes a field of the profile's vehicle. */
export function vehicleForm(country: string | undefined): FormSchema | undefined {
  // A country without onboarding options has no vehicle form.
  if (!onboardingOptions[country ?? '']) return undefined;
  // Only BR gets Portuguese. The helper and description are split off because they go to the photo
  // question alone, replacing its Spanish defaults.
  const { helper, description, ...texts } = country === 'BR' ? portuguese : spanish;
  return form({
    questions: [
      question(1, 'VEHICLE', texts.type, { db_field: 'type', required: true }),
      question(2, 'TEXT_INPUT', texts.plate, { db_field: 'licensePlateNumber', required: true }),
      question(3, 'DROPDOWN', texts.insurance, {
        db_field: 'hasInsurance',
        required: true,
        question_options: options(...texts.answers),
      }),
      question(4, 'TEXT_INPUT', texts.policy, {
        db_field: 'insurancePolicy',
        required: true,
        condition: '{3} == 1',
      }),
      photo(5, texts.license, { db_field: 'licenseId', image_source: 'both', helper, description }),
    ],
  });
}
