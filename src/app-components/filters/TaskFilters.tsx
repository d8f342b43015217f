import { useState } from 'react';
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  Switch,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { face, font } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { Button } from '../Button';
import { type CardFonts, fontStyles } from '../tasks/fonts';
import { componentTheme } from '../theme';
import { toggleFilter, type TaskTypeFilter } from './filterRules';

const { string, testids } = componentTheme;
const { color } = tokens.qo;

type TaskFiltersProps = CardFonts & {
  /** Initial value; read only on mount. */
  data: readonly TaskTypeFilter[];
  onPressHandler: (action: { type: 'APPLY_FILTER'; typesList: TaskTypeFilter[] }) => void;
  buttonText?: string;
  containerStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
};

/** A switch for each task type; the first one toggles all. */
export function TaskFilters(props: TaskFiltersProps) {
  const { data, onPressHandler, buttonText = string.applyFilters } = props;
  const [typesList, setTypesList] = useState(() => [...data]);
  const { regular, bold } = fontStyles(props);
  return (
    <View style={[styles.filters, props.containerStyle]}>
      <ScrollView style={styles.list}>
        {typesList.map(({ id, name, switch: isOn }, row) => (
          <View key={String(id)} style={[styles.row, row > 0 && styles.separated]}>
            <Text style={[styles.name, regular]} testID={testids.filterScreen.taskType}>
              {name}
            </Text>
            <Switch
              aria-label={name}
              value={isOn}
              onValueChange={(value) => setTypesList(toggleFilter(typesList, row, value))}
              thumbColor={isOn ? color.informative.x700 : color.neutral.x300}
              trackColor={{ true: color.informative.x300, false: color.neutral.x400 }}
              // react-native-web's Switch has its own thumb colour when on.
              {...{ activeThumbColor: color.informative.x700 }}
              testID={testids.filterScreen.switchButton}
            />
          </View>
        ))}
      </ScrollView>
      <Button
        text={buttonText}
        onPress={() => onPressHandler({ type: 'APPLY_FILTER', typesList })}
        textStyle={[styles.buttonText, bold]}
        containerStyle={[styles.button, props.buttonStyle]}
        testID={testids.filterScreen.applyButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  filters: { flex: 1, backgroundColor: color.neutral.x100 },
  list: { flex: 1 },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 16,
    gap: 16,
  },
  separated: { borderTopWidth: 1, borderColor: color.neutral.x300 },
  name: { ...face(font.body1), flex: 1, color: color.neutral.x700 },
  button: {
    width: '80%',
    height: 48,
    marginVertical: 16,
    borderRadius: 5,
    alignSelf: 'center',
    backgroundColor: color.brand.primary,
  },
  buttonText: { ...face(font.button), color: color.neutral.x100 },
});
