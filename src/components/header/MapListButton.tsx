import { TouchableOpacity } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { strings } from '@/locales';
import { analyticsTrack } from '@/services/analytics';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { testids } from '@/theme/testids';
import { Text } from '../Text';
import { mapListStyles } from './headerStyles';

/** Toggles the stores between map and list. Its label names the view that it switches to. */
export function MapListButton() {
  const { showStoresAs, updateStoresVisibility } = useSession();
  const other = showStoresAs === 'MAP' ? 'LIST' : 'MAP';

  const onPressToggle = () => {
    updateStoresVisibility(other);
    analyticsTrack('view_tasks_list', { visualizationType: other });
  };

  return (
    <TouchableOpacity
      role="button"
      hitSlop={hitSlopFor(20)}
      onPress={onPressToggle}
      testID={testids.taskScreen.mapOrListButton}
      style={mapListStyles.container}
    >
      <Icon
        name={other === 'LIST' ? icons.filterVariant : 'map'}
        size={16}
        color={color.neutral.x100}
        style={mapListStyles.icon}
      />
      <Text size="medium" color="white">
        {(other === 'LIST' ? strings.list : strings.map).toUpperCase()}
      </Text>
    </TouchableOpacity>
  );
}
