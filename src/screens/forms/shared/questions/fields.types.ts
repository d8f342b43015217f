import { type ComponentType } from 'react';
import { type AnswerInputProps, type ImageAnswer, type ResponseType } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { type Coordinates } from '@/model/wire';

/** What a page's inputs share. One object for as long as none of it changes. */
export type PageContext = {
  userId?: string;
  /** The task's id; stamped into photos and sent with them. */
  questId?: string;
  quest?: Quest;
  isFooter: boolean;
  /** Whether a signature was opened from near enough to the customer's. */
  onCheckLocation: (near: boolean) => void;
  /** The page goes on only when this work has ended and left its answer. */
  awaitAnswer: (work: Promise<unknown>) => void;
};

export type FieldProps = AnswerInputProps & { page: PageContext };

/**
 * Draws the question of one type. The engine keeps these in `fields/registry.tsx` and puts each
 * into a box with the test id "question-" + id, so inputs need no id of their own.
 * `HIDDEN_INPUT` has none, nor has a type that is newer than this app.
 */
export type FieldRegistry = Partial<Record<ResponseType, ComponentType<FieldProps>>>;

/** `evidence/ImageInput.tsx`. Reports null, never an empty list. */
export type ImageInputProps = AnswerInputProps<ImageAnswer[]> & {
  questId?: string;
  userId?: string;
  /** How often the task was sent back; above 0, both sources are offered. */
  countSoftReject?: number | null;
  openCameraOnRender?: boolean;
  /** Told of photos that take a while, without which the answer is not whole. */
  awaitAnswer?: PageContext['awaitAnswer'];
  /** A capture ended without a photo. */
  onCancel?: () => void;
};

/** A customer's place, as far as the backend knows it. */
export type Point = Coordinates | null | undefined;

/** `evidence/SignaturePad.tsx`. */
export type SignaturePadProps = AnswerInputProps<ImageAnswer[]> & {
  questId?: string;
  userId?: string;
  /** The drop-off point and the one found by its address; null: nothing is checked. */
  checkLocation: [Point, Point] | null;
  /** Kilometres. */
  validationDistance: number;
  validatedLocationCallback?: (near: boolean) => void;
};
