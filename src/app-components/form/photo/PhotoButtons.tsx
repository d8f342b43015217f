/*
 * Draws a dashed box with a horizontal strip of photo thumbnails and, under it, a button that asks
 * for another photo. It keeps no state: the list comes in as a prop and each press goes out as an
 * action object through an optional handler, so the strip changes only once the parent passes a
 * new list. Preview and discard actions carry the URI of the pressed thumbnail, while a capture
 * action carries nothing.
 */
import { memo } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { CachedImage } from '@/platform/media/cachedImage';
import { face } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { type ComponentAction } from '../../actions';
import { Button } from '../../Button';
import { componentTheme } from '../../theme';
import { family } from '../formFieldStyles';

const { color, font } = tokens.qo;

type PhotoAction<Type extends string> = ComponentAction<Type, string>;

/**
 * The URI is both the picture's source and the payload of both actions, so the parent needs no
 * index to tell which photo was pressed.
 */
type ThumbnailProps = {
  uri: string;
  previewPhotoHandler?: (action: PhotoAction<'PREVIEW_PHOTO'>) => void;
  discardPhotoPressHandler?: (action: PhotoAction<'DISCARD_PHOTO'>) => void;
  onFocus?: () => void;
};

export type PhotoButtonsProps = Omit<ThumbnailProps, 'uri'> & {
  /** Unique local URIs. */
  photos?: readonly string[];
  /**
   * When it is missing or empty, the button gets the translated `addPhoto` string as its label
   * instead, so it still has a name.
   */
  buttonText?: string;
  textFont?: string;
  /**
   * Only tested for being non-empty, which turns the dashed border red; the text itself is not
   * drawn here.
   */
  error?: string;
  capturePhotoPressHandler?: (action: { type: 'CAPTURE_PHOTO' }) => void;
};

export function PhotoButtons(props: PhotoButtonsProps) {
  // With no photos the scroll view is left out altogether and the box holds just the button.
  const { photos = [], previewPhotoHandler, discardPhotoPressHandler, onFocus } = props;
  return (
    <View style={[styles.box, props.error ? styles.withError : null]}>
      {photos.length > 0 ? (
        <ScrollView horizontal keyboardShouldPersistTaps="handled">
          {photos.map((uri) => (
            <Thumbnail
              key={uri}
              uri={uri}
              previewPhotoHandler={previewPhotoHandler}
              discardPhotoPressHandler={discardPhotoPressHandler}
              onFocus={onFocus}
            />
          ))}
        </ScrollView>
      ) : null}
      <Button
        image={componentTheme.image.img.Camera}
        imageStyle={styles.camera}
        text={props.buttonText}
        label={props.buttonText ? undefined : componentTheme.string.addPhoto}
        textStyle={[styles.text, family(props.textFont)]}
        containerStyle={styles.capture}
        onPress={() => props.capturePhotoPressHandler?.({ type: 'CAPTURE_PHOTO' })}
        onFocus={onFocus}
        testID={componentTheme.testids.forms.photo}
      />
    </View>
  );
}

/**
 * Memoised so that adding or removing one photo does not redraw the others. That works only while
 * the parent keeps passing the same handler functions, because they are handed down unwrapped. The
 * two pressables are siblings rather than nested, so a press on the badge discards the photo
 * without also opening it.
 */
const Thumbnail = memo(function Thumbnail(props: ThumbnailProps) {
  const { uri, previewPhotoHandler, discardPhotoPressHandler, onFocus } = props;
  return (
    <View style={styles.thumbnail}>
      <Pressable
        role="button"
        aria-label={componentTheme.string.photo}
        onPress={() => previewPhotoHandler?.({ type: 'PREVIEW_PHOTO', payload: uri })}
        onFocus={onFocus}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <CachedImage source={uri} style={styles.picture} />
      </Pressable>
      <Pressable
        role="button"
        aria-label={componentTheme.string.deletePhoto}
        onPress={() => discardPhotoPressHandler?.({ type: 'DISCARD_PHOTO', payload: uri })}
        style={({ pressed }) => [styles.discard, pressed && styles.pressed]}
      >
        <Image
          source={componentTheme.image.icon.Delete}
          resizeMode="contain"
          style={styles.badge}
        />
      </Pressable>
    </View>
  );
});

const THUMBNAIL_SIZE = rem(86);
/**
 * Also sets the badge's offset. If rem left numbers unchanged, the touch area would be 32 + 2 × 6
 * = 44 wide and shifted out by 16 + 6 = 22, which puts its centre exactly on the picture's corner.
 */
const BADGE_SIZE = rem(32);
/** Extra touch area: the badge is small, and a mistaken press costs a photo. */
const TOUCH_PADDING = rem(6);

/**
 * The thumbnail margins leave room for the half of the badge that sticks out, which the scroll
 * view could otherwise cut off. The capture button never gets lower than 44, however small rem
 * makes it.
 */
const styles = StyleSheet.create({
  box: {
    width: '100%',
    padding: rem(10),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: rem(5),
    borderColor: color.brand.primary,
    backgroundColor: color.neutral.x100,
  },
  withError: { borderColor: color.negative.x700, marginBottom: rem(8) },
  thumbnail: { marginTop: rem(20), marginBottom: rem(16), marginHorizontal: rem(20) },
  picture: { width: THUMBNAIL_SIZE, height: THUMBNAIL_SIZE, borderRadius: rem(5) },
  pressed: { opacity: 0.5 },
  discard: {
    position: 'absolute',
    top: -BADGE_SIZE / 2 - TOUCH_PADDING,
    right: -BADGE_SIZE / 2 - TOUCH_PADDING,
    padding: TOUCH_PADDING,
  },
  badge: { width: BADGE_SIZE, height: BADGE_SIZE },
  capture: { height: Math.max(rem(40), 44) },
  camera: { width: rem(24), height: rem(24), marginRight: rem(12) },
  text: {
    ...face(font.body2),
    flexShrink: 1,
    textTransform: 'uppercase',
    color: color.brand.primary,
  },
});
