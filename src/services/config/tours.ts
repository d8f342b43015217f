type TourResources = {
  color: { brand: { primary: string } };
  strings: { goBack: string; continue: string; understood: string };
};

/** Style and labels of the guided tours on the picking and delivery screens. */
export const defaultInstructionsOptions = ({ color, strings }: TourResources) => ({
  arrowColor: color.brand.primary,
  tooltipStyle: { backgroundColor: color.brand.primary, borderRadius: 0, width: 300 },
  labels: {
    previous: strings.goBack,
    next: strings.continue,
    finish: strings.understood,
  },
});
