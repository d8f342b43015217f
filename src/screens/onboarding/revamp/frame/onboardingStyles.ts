/*
 * Holds the styles that the onboarding screens share, one sheet for page areas and one for the
 * parts of the bottom bar.
 */
import { StyleSheet } from 'react-native';
import { color } from '@/theme/color';
import { CONTENT_SPACING } from '@/theme/screenMetrics';

export const onboardingScreenStyles = StyleSheet.create({
  root: { flex: 1, backgroundColor: color.neutral.x200 },
  page: { flexGrow: 1, gap: 12, padding: 16, paddingVertical: 24 },
  videoPlayerContainer: { flex: 1, width: '100%', backgroundColor: color.neutral.x700 },
});

/**
 * `Footer` and `VideoPage` both use `footer`, so a change here moves both bars.
 */
export const onboardingComponentStyles = StyleSheet.create({
  footer: {
    paddingHorizontal: 16,
    paddingTop: 15,
    paddingBottom: CONTENT_SPACING,
    backgroundColor: color.neutral.x100,
  },
  wideButton: { alignSelf: 'stretch' },
});
