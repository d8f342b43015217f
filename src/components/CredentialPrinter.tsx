import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatest } from '@/lib/useLatest';
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { pdfExport } from '@/platform/files/pdfExport';
import { permission } from '@/services/device/permissions';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';

export const CREDENTIAL_FILE_NAME = 'Quorvi-Credential';

const PAGE_WIDTH = 2 * dims.screenWidth;

type Props = {
  /** Each change to true starts one export. */
  pressedPrintButton: boolean;
  /** Called once per export, without a path if it failed. */
  onPrintCompleted: (path?: string) => void;
  children: ReactNode;
};

const isAllowed = async () =>
  !pdfExport.needsPhotoPermission ||
  (await permission('check', 'photo')) === 'granted' ||
  (await permission('request', 'photo')) === 'granted';

async function print(page: View): Promise<string | undefined> {
  if (!(await isAllowed())) {
    showAlert('', strings.permissionsTitle);
    return undefined;
  }
  const maxSize = { width: PAGE_WIDTH, height: 2.5 * dims.screenWidth };
  return pdfExport.create(page, { name: CREDENTIAL_FILE_NAME, maxSize });
}

/** Lays its children out on an off-screen page, and turns that page into a PDF on request. */
export function CredentialPrinter({ pressedPrintButton, onPrintCompleted, children }: Props) {
  const page = useRef<View>(null);
  const complete = useLatest(onPrintCompleted);

  useEffect(() => {
    if (!pressedPrintButton || !page.current) return undefined;
    let isWanted = true;
    void print(page.current)
      .catch(() => undefined)
      .then((path) => isWanted && complete.current(path));
    return () => void (isWanted = false);
  }, [pressedPrintButton, complete]);

  return (
    <View aria-hidden style={styles.clip}>
      {/* Android would flatten a layout-only view away, leaving nothing to capture. */}
      <View ref={page} collapsable={false} style={styles.page}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Without it the page would extend a browser's scrollable area.
  clip: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' },
  page: {
    position: 'absolute',
    left: dims.screenWidth,
    top: dims.screenHeight,
    width: PAGE_WIDTH,
    height: 2.62 * dims.screenWidth,
    paddingTop: 0.03 * PAGE_WIDTH,
    paddingLeft: 0.03 * PAGE_WIDTH,
    paddingRight: 0.53 * PAGE_WIDTH,
    backgroundColor: color.neutral.x100,
  },
});
