/*
 * Lets the worker write a text or take a photo and passes either one on as chat content. The text
 * lives in component state and is copied to a map at module level on each change, so it outlives
 * the screen but not the app's process. A photo takes a longer path: the camera closes, the file
 * is uploaded, and only then is its URL sent. One upload runs at a time, and the camera button is
 * disabled meanwhile.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { ActionBar } from '@/app-components/toast/ActionBar';
import { pause } from '@/lib/pause';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { type FormQuestion, type ImageAnswer } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';
import { ImageInput } from '@/screens/forms/shared/questions/evidence/ImageInput';
import { putImageToGCP } from '@/services/api/uploads';
import { getImageType } from '@/services/submission/photoMeta';
import { color } from '@/theme/color';
import { face, font, MAX_INPUT_FONT_SCALE } from '@/theme/font';
import { type ChatContent } from './useChat';

const MAX_LENGTH = 500;

/** iOS drops an alert that opens while the camera is still closing. */
const ALERT_DELAY_MS = 200;

/**
 * `ImageInput` is built for forms and expects a question, so the camera gets this minimal one.
 * Being a constant, it stays the same object across renders.
 */
const cameraQuestion: FormQuestion = {
  id: 0,
  response_type: 'IMAGE_LOADER',
  image_source: 'camera',
};

/** What the worker was typing, by worker and order. */
const drafts = new Map<string, string>();

type Props = { quest: Quest; isOpen: boolean; onSendMessage: (content: ChatContent) => void };

/**
 * The text field with its camera and send buttons. Owns the draft, so typing renders only this. Stays
 * mounted while no conversation is open, which keeps the draft and an open camera.
 */
export function Composer({ quest, isOpen, onSendMessage }: Props) {
  // Includes the worker's id so that someone else who opens the same order in this process does
  // not find the previous worker's draft.
  const draftKey = `${quest.reservation?.userId} ${quest.id}`;
  // The map is read only on mount. A switch to another order therefore needs a new mount, which
  // `ChatScreen` gets by using the order's id as key.
  const [text, setText] = useState(() => drafts.get(draftKey) ?? '');
  const [isCameraOpen, setCameraOpen] = useState(false);
  // `isUploading` stays true for as long as the function given to `runExclusive` is pending, which
  // drives the spinner and the disabled camera button.
  const { isBusy: isUploading, runExclusive } = useExclusive();

  // The worker may look something up in the list before sending.
  useEffect(() => void drafts.set(draftKey, text), [draftKey, text]);

  function onPressSend() {
    if (!text) return;
    onSendMessage({ type: 'text', value: text });
    // Clearing the state also clears the stored draft, because the effect above writes the empty
    // text to the map. Without this, the sent text would come back on the next visit.
    setText('');
  }

  // Uploads the photo first, because the message carries a URL and not the local file. The
  // metadata ties the upload to its brand, store and order.
  async function handleSendImage({ local }: ImageAnswer) {
    const upload = await putImageToGCP({
      uri: local,
      fileType: getImageType(local),
      metadata: {
        source: 'quorvi-chat',
        brandId: quest.brand?.id,
        storeId: quest.store?.id,
        questId: quest.id,
      },
      fileSource: 'CHAT',
    });
    // A result with no URL, or with an empty one, counts as a failure and goes on to the alert.
    // Nothing is sent in that case.
    if ('url' in upload && upload.url) return onSendMessage({ type: 'image', value: upload.url });
    await pause(ALERT_DELAY_MS);
    showAlert(strings.errorTitle, strings.errorMessage);
  }

  // Closes the camera before anything else, so the upload runs with the camera gone. Null or an
  // empty list means there is no photo, and of several photos only the first is sent.
  function onTakePhoto(photos: ImageAnswer[] | null) {
    setCameraOpen(false);
    const [photo] = photos ?? [];
    if (photo) void runExclusive(() => handleSendImage(photo));
  }

  return (
    <>
      {isOpen ? (
        <ActionBar style={styles.composer}>
          <View style={styles.field}>
            <TextInput
              aria-label={strings.write_here}
              placeholder={strings.write_here}
              placeholderTextColor={color.neutral.x500}
              value={text}
              onChangeText={setText}
              autoCorrect={false}
              maxLength={MAX_LENGTH}
              maxFontSizeMultiplier={MAX_INPUT_FONT_SCALE}
              style={styles.input}
            />
            <Pressable
              role="button"
              aria-label={strings.takePhoto}
              aria-busy={isUploading}
              disabled={isUploading}
              onPress={() => setCameraOpen(true)}
              style={styles.round}
            >
              {isUploading ? (
                <ActivityIndicator aria-hidden color={color.brand.primary} />
              ) : (
                <Icon name="camera" size={24} color={color.neutral.x600} />
              )}
            </Pressable>
          </View>
          <Pressable
            role="button"
            aria-label={strings.send}
            disabled={!text}
            onPress={onPressSend}
            style={[
              styles.round,
              { backgroundColor: text ? color.brand.primary : color.neutral.x400 },
            ]}
          >
            <Icon name="send" size={24} color={color.neutral.x100} />
          </Pressable>
        </ActionBar>
      ) : null}
      {isCameraOpen ? (
        <View style={styles.hidden}>
          <ImageInput
            openCameraOnRender
            question={cameraQuestion}
            questId={quest.id}
            onChange={onTakePhoto}
            onCancel={() => setCameraOpen(false)}
          />
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  composer: { flexDirection: 'row', gap: 8, padding: 12, backgroundColor: color.neutral.x200 },
  field: { flex: 1, flexDirection: 'row', borderRadius: 24, backgroundColor: color.neutral.x100 },
  input: {
    ...face(font.body1),
    flex: 1,
    minWidth: 0,
    paddingLeft: 20,
    borderRadius: 24,
    color: color.neutral.x700,
  },
  round: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
  },
  // Not `display: 'none'`: on phones that would also hide the camera's modal.
  hidden: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' },
});
