/*
 * Shows the hint, followed by the button that starts sending the suggested replacements, wrapped
 * in a one-step tour. It keeps no state and decides nothing itself: the hint, the disabled state
 * and the press handler come in as props, so the rules behind them can change without touching
 * this component.
 */
import { StyleSheet } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { TourStep } from '@/app-components/tour/TourStep';
import { strings } from '@/locales';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { TextInformation } from '../shared/TextInformation';

type Props = {
  hint: string | undefined;
  /**
   * Reaches the button alone; the hint and the tour step render either way.
   */
  isDisabled: boolean;
  /** Off while the batch tour runs, which would otherwise include this step. */
  hasTooltip: boolean;
  onPressValidate: () => void;
};

/** Takes the place of "Go to review" in the pending tab. */
export const SuggestionArea = ({ hint, isDisabled, hasTooltip, onPressValidate }: Props) => (
  <>
    <TextInformation text={hint} />
    <TourStep
      name="save_replacement_instructions"
      order={1}
      title={strings.validateReplacements}
      text={strings.stockoutReplacementTooltipBody}
      active={hasTooltip}
    >
      <QoButton
        label={strings.validateReplacements}
        iconSource={image.icon.ChatBubble}
        disabled={isDisabled}
        onPress={onPressValidate}
        containerStyle={styles.button}
        testID={testids.pickingList.validateReplacements}
      />
    </TourStep>
  </>
);

const styles = StyleSheet.create({ button: { alignSelf: 'stretch' } });
