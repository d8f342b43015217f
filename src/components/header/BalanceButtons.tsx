import { memo } from 'react';
import { TouchableOpacity, View } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { UserTypeId } from '@/model/User';
import { type Navigator, openFromPage } from '@/services/navigation/navigation';
import { useSession } from '@/services/session';
import { testids } from '@/theme/testids';
import { Text } from '../Text';
import { balanceAmount, balanceFontSize } from './balanceAmount';
import { balanceStyles } from './headerStyles';

type BalanceButtonsProps = {
  navigation?: Navigator;
  /** Called instead of opening the wallet. */
  onPress?: (navigation?: Navigator) => void;
};

/** Shows the worker's balance and opens the wallet. */
export const BalanceButtons = memo(function BalanceButtons(props: BalanceButtonsProps) {
  const { userTypeId, balance, currencySymbol } = useSession();

  const onPressBalance = () => {
    if (userTypeId === UserTypeId.TRAINEE) return;
    if (props.onPress) props.onPress(props.navigation);
    else openFromPage('Balance');
  };

  // Right after login the profile is still loading, which must not look like a zero balance.
  const amount = currencySymbol && balanceAmount(userTypeId, balance);
  return (
    <View style={balanceStyles.container}>
      <TouchableOpacity
        role="button"
        activeOpacity={0.8}
        hitSlop={hitSlopFor(30)}
        onPress={onPressBalance}
        testID={testids.taskScreen.balanceButton}
        style={balanceStyles.chip}
      >
        <Text fontFamily="bold" numberOfLines={1} textStyle={{ fontSize: balanceFontSize(amount) }}>
          {amount && `${currencySymbol} ${amount}`}
        </Text>
      </TouchableOpacity>
    </View>
  );
});
