import { type ComponentType } from 'react';
import {
  type Answer,
  type AnswerInputProps,
  type ImageAnswer,
  type ResponseType,
} from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { type Coordinates } from '@/model/wire';

/** Shared by all fields of a page. Memoised. */
export type PageContext = {
  userId?: string;
  /** The task id, written to photos and sent with their uploads. */
  questId?: string;
  quest?: Quest;
  isFooter: boolean;
  /** Reports whether the signature was started close enough to the customer. */
  onCheckLocation: (near: boolean) => void;
  /** Blocks submitting the page until the promise settles. */
  awaitAnswer: (work: Promise<unknown>) => void;
  /** The latest answer, also after the field was unmounted. */
  readAnswer: (questionId: number) => Answer | undefined;
};

export type FieldProps = AnswerInputProps & { page: PageContext };

/**
 * The component for each response type (see `fields/registry.tsx`). `QuestionField` wraps each in a
 * view with the test id "question-" + id. `HIDDEN_INPUT` and unknown types have no component.
 */
export type FieldRegistry = Partial<Record<ResponseType, ComponentType<FieldProps>>>;

/** `onChange` receives null, never an empty list. */
export type ImageInputProps = AnswerInputProps<ImageAnswer[]> & {
  questId?: string;
  userId?: string;
  /** Number of soft rejects. Above 0, both camera and gallery are offered. */
  countSoftReject?: number | null;
  openCameraOnRender?: boolean;
  /** Blocks submitting while picked photos are still being added. */
  awaitAnswer?: PageContext['awaitAnswer'];
  readAnswer?: PageContext['readAnswer'];
  /** Called when a capture ends without a photo. */
  onCancel?: () => void;
};

/** A customer's location, if the backend has one. */
export type Point = Coordinates | null | undefined;

export type SignaturePadProps = AnswerInputProps<ImageAnswer[]> & {
  questId?: string;
  userId?: string;
  /** The drop-off, the geocoded address and the correction of it. Null skips the check. */
  checkLocation: readonly Point[] | null;
  /** In kilometres. */
  validationDistance: number;
  validatedLocationCallback?: (near: boolean) => void;
};
