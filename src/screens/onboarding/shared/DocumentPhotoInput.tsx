import { useMemo } from 'react';
import { type FormQuestion, type ImageAnswer } from '@/model/Form';
import { ImageInput } from '@/screens/forms/shared/questions/evidence/ImageInput';
import { ErrorAnchor } from './errorAnchors';

/** Without an `image_source`, the input offers both camera and gallery. */
const question: FormQuestion = { id: 0, response_type: 'IMAGE_LOADER', required: true };

type Props = {
  photo: ImageAnswer | null | undefined;
  error?: string;
  /** Null when the photo is discarded. */
  onChange: (photo: ImageAnswer | null) => void;
};

/** Holds a single photo: to take another, the worker discards it first. */
export function DocumentPhotoInput({ photo, error, onChange }: Props) {
  const answer = useMemo(() => (photo ? [photo] : []), [photo]);
  return (
    <ErrorAnchor error={error}>
      <ImageInput
        question={question}
        userId=""
        questId=""
        countSoftReject={0}
        answer={answer}
        error={error}
        onChange={(photos) => onChange(photos?.[0] ?? null)}
      />
    </ErrorAnchor>
  );
}
