/*
 * Describes the account fields of each country as short tuples and turns them into a form on
 * request. `accountForm` picks the country's list and `questionOf` converts each tuple. Countries
 * share some of the tuples, so an edit to `holder` or `address` changes several forms at once.
 */
import type { FormQuestion, FormSchema } from '../../src/model/Form';
import type { Country } from '../../src/platform/settings.types';
import { form, options, question } from './question';

type Field = [dbField: string, title: string, choices?: string[]];

const holder: Field[] = [
  ['names', 'Nombres del titular'],
  ['lastName', 'Apellidos del titular'],
];
const bank: Field = ['bankName', 'Banco', ['Banco del Valle', 'Banco Cordillera', 'Caja Mirador']];
const accountType: Field = ['accountType', 'Tipo de cuenta', ['Ahorros', 'Corriente']];
const address: Field = ['address', 'Dirección'];
const document = (...types: string[]): Field[] => [
  ['documentType', 'Tipo de documento', types],
  ['documentId', 'Número de documento'],
];

const accountFields: Record<Country, Field[]> = {
  MX: [...holder, address],
  CO: [...holder, ...document('CC', 'CE', 'Pasaporte'), bank, accountType, address],
  CR: [...holder, ...document('Cédula', 'DIMEX'), address],
  PE: [...holder, ...document('DNI', 'CE'), accountType, address],
  CL: [...holder, ['documentId', 'RUT'], bank, accountType],
  BR: [
    ['names', 'Nome do titular'],
    ['lastName', 'Sobrenome do titular'],
    ['documentId', 'CPF'],
    ['accountType', 'Tipo de chave PIX', ['CPF', 'CNPJ', 'Telefone', 'Email', 'Chave Aleatória']],
  ],
};
/**
 * A map accepts an undefined or unknown code and finds nothing, whereas a plain object would also
 * match inherited names such as "constructor".
 */
const fieldsByCountry = new Map<unknown, Field[]>(Object.entries(accountFields));

/**
 * Ids follow the position in the list, starting at 1: in CO, `bankName` is fifth and gets id 5.
 * Inserting or reordering fields therefore renumbers the later questions.
 */
const questionOf = ([dbField, title, choices]: Field, index: number): FormQuestion =>
  question(index + 1, choices ? 'DROPDOWN' : 'TEXT_INPUT', title, {
    db_field: dbField,
    required: true,
    ...(choices && { question_options: options(...choices) }),
  });

/** The holder's part of a payout account. Its correlative is the country's code. */
export function accountForm(country: string | undefined): FormSchema | undefined {
  const fields = fieldsByCountry.get(country);
  return fields && form({ questions: fields.map(questionOf) });
}
