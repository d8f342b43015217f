/*
 * Supplies the building blocks of the forms: question() and form() fill in defaults, and the other
 * helpers preset question() for one response type.
 */
import type { FormQuestion, FormSchema, ResponseType } from '../../src/model/Form';

/**
 * Overrides are spread last, so they win over every default, even over the id and title arguments.
 */
export function question(
  id: number,
  type: ResponseType,
  title: string,
  overrides: Partial<FormQuestion> = {},
): FormQuestion {
  return {
    id,
    title,
    response_type: type,
    condition: '',
    required: false,
    question_number: id,
    sections_id: 1,
    db_field: '',
    ...overrides,
  };
}

/**
 * Ids are strings counted from 1: options('Sí', 'No') gives ids '1' and '2'. Conditions compare
 * against these ids, so the argument order matters.
 */
export const options = (...values: string[]) =>
  values.map((value, index) => ({ id: String(index + 1), value }));

export function form(parts: Partial<FormSchema>): FormSchema {
  return {
    header_questions: [],
    questions: [],
    footer_questions: [],
    products: [],
    has_products: false,
    provider_id: '',
    ...parts,
  };
}

/** An instructions page. Header and footer pages start at one of these or at a signature. */
export const instructions = (id: number, title: string, page: string) =>
  question(id, 'HTML', title, { html_content: page, featured: true });

/**
 * Takes no overrides, so a signature made here is always required.
 */
export const signature = (id: number, title = 'Firma del encargado') =>
  question(id, 'SIGNATURE_PAD', title, {
    required: true,
    helper: '¿Quién firma?',
    description: 'El encargado de la tienda en turno.',
  });

/**
 * Required unless the overrides say otherwise, as the ticket photo of an order does.
 */
export const photo = (id: number, title: string, overrides: Partial<FormQuestion> = {}) =>
  question(id, 'IMAGE_LOADER', title, {
    helper: 'Tomar foto',
    description: 'Con buena luz y sin personas.',
    image_source: 'camera',
    required: true,
    ...overrides,
  });

export const appVersion = (id: number) =>
  question(id, 'HIDDEN_INPUT', 'Versión', { description: 'custom', helper: 'app_version' });
