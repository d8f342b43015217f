import { Field } from '../Field';
import { type QuestionProps } from '../fieldProps';
import { PhotoButtons, type PhotoButtonsProps } from './PhotoButtons';

type PhotoProps = QuestionProps & {
  photoData?: PhotoButtonsProps['photos'];
  capturePhoto?: PhotoButtonsProps['capturePhotoPressHandler'];
  previewPhoto?: PhotoButtonsProps['previewPhotoHandler'];
  discardPhoto?: PhotoButtonsProps['discardPhotoPressHandler'];
  buttonText?: string;
  buttonFont?: string;
  onFocus?: () => void;
  error?: string;
  /** Font family of the help link and its modal. */
  inputFont?: string;
};

/** Photo evidence field. The parent owns the camera, the photos and their limit. */
export function Photo({ inputFont, ...props }: PhotoProps) {
  return (
    <Field {...props} helperFont={inputFont} errorStyle={props.questionFont}>
      <PhotoButtons
        photos={props.photoData}
        buttonText={props.buttonText}
        textFont={props.buttonFont}
        error={props.error}
        capturePhotoPressHandler={props.capturePhoto}
        previewPhotoHandler={props.previewPhoto}
        discardPhotoPressHandler={props.discardPhoto}
        onFocus={props.onFocus}
      />
    </Field>
  );
}
