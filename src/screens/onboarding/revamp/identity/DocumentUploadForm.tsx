/*
 * Renders the photo and expiry date inputs that a worker has to fill in. The validations decide
 * which of them appear, by way of `requiredPhotos` and `shownDates`, while values, errors and
 * changes pass through the `form` of the parent. While the upload runs, a bar below the inputs
 * shows how far it is.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { ProgressBar } from '@/app-components/products/ProgressBar';
import { Datepicker } from '@/components/date/Datepicker';
import { Text } from '@/components/Text';
import { strings, type TextKey } from '@/locales';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';
import { DocumentPhotoInput } from '../../shared/DocumentPhotoInput';
import { ErrorAnchor } from '../../shared/errorAnchors';
import { type FormFields } from '../../shared/useFormFields';
import {
  type DateKey,
  type DocumentUpload,
  type PhotoKey,
  requiredPhotos,
  shownDates,
} from './documentRules';
import { type Validations } from './identityRules';

const ids = testids.onboardingRevamp.documentsScreen;

type Props = {
  /**
   * Owned by the parent; this component keeps no copy, so an input shows a new value only after
   * `change` has updated the form.
   */
  form: FormFields<DocumentUpload>;
  validations: Validations;
  isLoading: boolean;
  /**
   * Measured against the number of required photos: if five are required, the bar is full at 5.
   */
  imageProgress: number;
};

export function DocumentUploadForm({ form, validations, isLoading, imageProgress }: Props) {
  const { values, errors, change } = form;
  // Used twice: to choose the inputs and as the total of the progress bar, so the two cannot
  // disagree.
  const photos = requiredPhotos(validations);
  const dates = shownDates(validations);

  // Returns null for a photo that is not required, so the list below can name each one without
  // conditions. Only the selfie gets an example picture above its input.
  const renderImageInput = (key: PhotoKey, title: TextKey) =>
    photos.includes(key) ? (
      <View testID={ids.photo(key)}>
        <Text size="medium" textStyle={styles.title}>
          {strings[title]}
        </Text>
        {key === 'selfie' ? (
          <Image aria-hidden source={image.img.Onboarding.selfieHelper} style={styles.example} />
        ) : null}
        <DocumentPhotoInput
          photo={values[key]}
          error={errors[key]}
          onChange={(photo) => change(key, photo)}
        />
      </View>
    ) : null;

  // Works like the photo inputs, but for dates. The same error goes to the anchor around the field
  // and to the picker, which shows it. Today's date is passed just while no value is set, so it
  // does not compete with a chosen one.
  const renderDate = (key: DateKey, testID: string) =>
    dates.includes(key) ? (
      <ErrorAnchor error={errors[key]}>
        <Datepicker
          isDark
          title={strings[key]}
          titleFontFamily="regular"
          // The picker's own default is a birthday, decades before any expiry date.
          customProps={values[key] ? undefined : { date: new Date() }}
          date={values[key]}
          error={errors[key]}
          getDate={(date) => change(key, date)}
          containerStyle={styles.block}
          testID={testID}
        />
      </ErrorAnchor>
    ) : null;

  // The order of these calls is the order on the screen, whatever order the rules list the keys
  // in. A new photo key needs a line here too, or it would be required without an input to fill
  // it. The warning about the selfie stands outside the conditions and shows in each case.
  return (
    <>
      {renderImageInput('documentFrontPic', 'documentFrontPicture')}
      {renderImageInput('documentBackPic', 'documentBackPicture')}
      {renderDate('documentEndDate', ids.inputDocumentEndDate)}
      {renderImageInput('selfie', 'selfiePicture')}
      <View style={[styles.block, styles.warning]}>
        <Icon name={icons.alertCircle} size={16} color={color.warning.x700} />
        <Text color="orange" textStyle={styles.warningText}>
          {strings.selfieHelper}
        </Text>
      </View>
      {renderImageInput('vehiclePicture', 'vehiclePicture')}
      {renderImageInput('driverLicense', 'driverLicensePicture')}
      {renderDate('licenseEndDate', ids.inputEnsuranceEndDate)}
      {renderImageInput('propertieCard', 'propertieCardPicture')}
      {renderImageInput('ensurancePic', 'ensurancePicture')}
      {renderImageInput('marchamoPic', 'marchamoPicture')}
      {renderImageInput('circulationPermit', 'circulationPermitPicture')}
      {renderImageInput('vaccinationCard', 'vaccinationCardPicture')}
      {renderImageInput('rtv', 'rtvPicture')}
      {isLoading ? (
        <View style={styles.block}>
          <ProgressBar
            progress={imageProgress}
            total={photos.length}
            barColor={color.brand.primary}
            height={8}
          />
        </View>
      ) : null}
    </>
  );
}

/**
 * The negative margin of `warning` draws it closer to the selfie input above, by half the space
 * that `block` leaves below an element.
 */
const styles = StyleSheet.create({
  title: { marginHorizontal: rem(24), marginBottom: 8 },
  example: { alignSelf: 'center', width: 180, height: 170, marginBottom: 8 },
  block: { marginHorizontal: rem(24), marginBottom: rem(24) },
  warning: { flexDirection: 'row', gap: 8, marginTop: -rem(12) },
  warningText: { flex: 1 },
});
