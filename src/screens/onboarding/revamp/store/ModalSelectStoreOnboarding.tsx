import { ScrollView, StyleSheet, View } from 'react-native';
import { NavHeader } from '@/components/header/NavHeader';
import { RadioList } from '@/components/inputs/RadioList';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { type StoreSuggestion } from '@/model/Onboarding';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';
import { BackButton } from '../../shared/BackButton';
import { onboardingScreenStyles } from '../frame/onboardingStyles';

/** Lists the suggested stores with their jobs. A tap chooses at once. */
export function ModalSelectStoreOnboarding({ navigation, route }: ScreenProps<'ModalSelectStore'>) {
  // In the sign-up stack only the store selection opens this route, with full suggestions.
  const suggestions = route.params.stores as readonly StoreSuggestion[];
  const items = suggestions.map((suggestion) => {
    const { brand, retailer, name } = suggestion.store;
    return { caption: `${brand.vertical} - ${retailer.name} ${name}`, value: suggestion };
  });

  function onChoose(suggestion: StoreSuggestion) {
    // A second tap during the closing animation would pop the next screen.
    if (!navigation.isFocused()) return;
    navigation.goBack();
    route.params.onSelectOption(suggestion);
  }

  return (
    <View style={onboardingScreenStyles.root}>
      <NavHeader
        title={strings.storeSelection}
        leftButton={<BackButton goBack={navigation.goBack} />}
        rightButtons="none"
        backgroundColors={color.brand.primary}
      />
      <ScrollView contentContainerStyle={onboardingScreenStyles.page}>
        <Text size="medium" fontFamily="bold">
          {strings.chosseTheStoreToWork}
        </Text>
        <RadioList
          isDark
          items={items}
          getChoice={onChoose}
          itemContainerStyle={styles.row}
          testID={testids.modalSelectStore.storeList}
        />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 10, borderBottomWidth: 1, borderColor: color.neutral.x300 },
});
