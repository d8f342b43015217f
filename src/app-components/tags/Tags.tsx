import { StyleSheet, View } from 'react-native';
import { byPriority, type TagRecord } from './byPriority';
import { Tag } from './Tag';

export function Tags({ tags }: { tags: readonly TagRecord[] }) {
  return (
    <View style={styles.row}>
      {byPriority(tags).map(({ name, icon, variant, onRemoveTag }, position) => (
        <Tag
          key={position}
          title={name ?? undefined}
          icon={icon ?? undefined}
          variant={variant ?? undefined}
          onRemoveTag={onRemoveTag}
          containerStyle={styles.tag}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  tag: { marginRight: 8, marginVertical: 4 },
});
