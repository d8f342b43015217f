import { useEffect, useState } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { strings } from '@/locales';
import { type Coordinates } from '@/model/wire';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';
import { deliveryStyles } from '../shared/deliveryStyles';
import { type Prediction, searchPlaces } from './addressApi';

const TYPING_PAUSE_MS = 300;

type Props = {
  countryCode: string;
  /** Where to search first. */
  near?: Coordinates | null;
  onChoose: (prediction: Prediction) => void;
};

/** An address field that suggests places as the worker types. */
export function PlaceSearch({ countryCode, near, onChoose }: Props) {
  const [text, setText] = useState('');
  const [query, setQuery] = useState('');
  const [predictions, setPredictions] = useState<Prediction[]>([]);
  const requests = useLatestRequest();

  useEffect(() => {
    const isLatest = requests.begin();
    if (!query) return undefined;
    const timer = setTimeout(() => {
      void searchPlaces(query, countryCode, near).then(
        (found) => isLatest() && setPredictions(found),
      );
    }, TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [query, countryCode, near, requests]);

  function show(newText: string, newQuery: string) {
    setText(newText);
    setQuery(newQuery);
    if (!newQuery) setPredictions([]);
  }

  function onPressPrediction(prediction: Prediction) {
    Keyboard.dismiss();
    show(prediction.description, '');
    onChoose(prediction);
  }

  return (
    <View style={styles.box}>
      <TextInput
        aria-label={strings.search_address}
        placeholder={strings.search_address}
        placeholderTextColor={color.neutral.x500}
        value={text}
        onChangeText={(typed) => show(typed, typed.trim())}
        autoCorrect={false}
        selectTextOnFocus
        returnKeyType="search"
        testID={testids.searchAddressScreen.googlePlacesAutocompleteInput}
        style={[deliveryStyles.body1, styles.input]}
      />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.predictions}>
        {predictions.map((prediction) => (
          <Pressable
            key={prediction.place_id}
            role="button"
            onPress={() => onPressPrediction(prediction)}
            style={styles.prediction}
          >
            <Text style={deliveryStyles.body2}>{prediction.description}</Text>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.neutral.x400,
    backgroundColor: color.neutral.x100,
  },
  input: { height: 48, paddingHorizontal: 12, borderRadius: 8 },
  predictions: { maxHeight: 220 },
  prediction: { padding: 12, borderTopWidth: 1, borderColor: color.neutral.x300 },
});
