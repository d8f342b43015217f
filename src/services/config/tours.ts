type TourResources = {
  color: { brand: { primary: string } };
  strings: { goBack: string; continue: string; understood: string };
};

/** Style and labels of the guided tours on the picking and delivery screens. */
export const defaultInstructionsOptions = ({ color, strings }: TourResources) => ({
  overlay: 'svg' as const,
  arrowColor: color.brand.primary,
  tooltipStyle: { backgroundColor: color.brand.primary, borderRadius: 0, width: 300 },
  labels: {
    previous: strings.goBack,
    next: strings.continue,
    skip: '',
    finish: strings.understood,
  },
});
